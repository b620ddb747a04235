import * as React from "react";
import { StyleSheet, TextInput } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens } from "../../base/resource/dimens";
import { AboveKeyboard } from "../../base/widget/layout/AboveKeyboard";
import { CardDialog } from "../../base/widget/sheet/CardDialog";
import { ModalWindow } from "../../base/widget/sheet/ModalWindow";
import { strings } from "./resource/strings";

interface InputModalProps {
  visible: boolean;
  title?: string;
  placeholder?: string;
  onCancel: () => void;
  /** Receives the text as it was typed, also an empty one. */
  onSure: (text: string) => void;
}

/** Asks for a name, by default that of a light to be saved. What was typed before a cancel is there again next time. */
export function InputModal({
  visible,
  title = strings.nameOfLight,
  placeholder = strings.askNameOfLight,
  onCancel,
  onSure,
}: InputModalProps) {
  const [text, setText] = React.useState("");
  return (
    <ModalWindow visible={visible} from="middle">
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
            autoFocus
            value={text}
            onChangeText={setText}
            placeholder={placeholder}
            placeholderTextColor={colors.colorFontRemark}
            returnKeyType="done"
            style={styles.field}
          />
        </CardDialog>
      </AboveKeyboard>
    </ModalWindow>
  );
}

const { scale } = dimens;
const styles = StyleSheet.create({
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
