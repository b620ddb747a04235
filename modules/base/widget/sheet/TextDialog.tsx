import * as React from "react";
import { StyleSheet, TextInput, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";
import { AboveKeyboard } from "../layout/AboveKeyboard";
import { CardDialog } from "./CardDialog";
import { ModalWindow } from "./ModalWindow";

export interface TextDialogProps {
  visible: boolean;
  title: string;
  placeholder: string;
  /** Stands in the field at each opening. Without it, what was typed before a cancel is there again. */
  value?: string;
  /** For use inside a sheet: it lies over the sheet's own window, as iOS shows no second window above it. */
  isOverlay?: boolean;
  onCancel: () => void;
  /** Receives the text as it was typed, also an empty one. */
  onSure: (text: string) => void;
}

/** Android shows no keyboard for a window that isn't yet in front, which it is some frames after it shows. */
const IN_FRONT_MS = 100;

/** Asks for a text in a dialog of the page's own. Its owner checks the text, and hides the dialog. */
export function TextDialog({ visible, title, placeholder, value, isOverlay, onCancel, onSure }: TextDialogProps) {
  const [text, setText] = React.useState(value ?? "");
  const field = React.useRef<React.ComponentRef<typeof TextInput>>(null);
  const [wasVisible, setWasVisible] = React.useState(visible);
  if (wasVisible !== visible) {
    setWasVisible(visible);
    if (visible && value !== undefined) setText(value);
  }
  const card = (
    <AboveKeyboard style={styles.window}>
      <CardDialog
        title={title}
        onCancel={onCancel}
        onSure={() => {
          onSure(text);
          setText("");
        }}
      >
        <TextInput
          ref={field}
          autoFocus={isOverlay}
          accessibilityLabel={placeholder}
          value={text}
          onChangeText={setText}
          placeholder={placeholder}
          placeholderTextColor={colors.colorFontRemark}
          returnKeyType="done"
          style={styles.field}
        />
      </CardDialog>
    </AboveKeyboard>
  );
  if (isOverlay)
    return (
      visible && (
        <View accessibilityViewIsModal style={styles.overlay}>
          {card}
        </View>
      )
    );
  return (
    <ModalWindow
      visible={visible}
      from="middle"
      onCancel={onCancel}
      onShow={() => setTimeout(() => field.current?.focus(), IN_FRONT_MS)}
    >
      {card}
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: colors.modalBackgroundColor },
  window: { alignItems: "center", justifyContent: "center" },
  field: {
    height: scale(50),
    marginTop: scale(16),
    paddingHorizontal: scale(12),
    borderRadius: scale(10),
    fontSize: dimens.fontSize14,
    color: colors.colorFontMain,
    backgroundColor: colors.colorBackground,
  },
});
