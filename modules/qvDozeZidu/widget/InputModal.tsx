import * as React from "react";
import { KeyboardAvoidingView, StyleSheet } from "react-native";
import { CardInput } from "../../base/widget/row/CardInput";
import { CardDialog } from "../../base/widget/sheet/CardDialog";
import { ModalWindow } from "../../base/widget/sheet/ModalWindow";
import { colors, dimens } from "../resource";

const texts = { title: "请输入名称", placeholder: "修改名称" };

interface InputModalProps {
  visible: boolean;
  /** What the field holds at each opening. */
  value: string;
  onSure: (text: string) => void;
  onCancel: () => void;
}

/** Asks for a name. Its owner checks the name, and hides the dialog. */
export const InputModal = ({ visible, ...card }: InputModalProps) => (
  <ModalWindow visible={visible} from="middle">
    <KeyboardAvoidingView behavior={dimens.isIOS ? "padding" : undefined} style={styles.window}>
      <NameCard {...card} />
    </KeyboardAvoidingView>
  </ModalWindow>
);

function NameCard({ value, onSure, onCancel }: Omit<InputModalProps, "visible">) {
  const [text, setText] = React.useState(value);
  return (
    <CardDialog title={texts.title} onSure={() => onSure(text)} onCancel={onCancel}>
      <CardInput value={text} placeholder={texts.placeholder} onChangeEvent={setText} viewStyle={styles.field} />
    </CardDialog>
  );
}

const { scale } = dimens;
const styles = StyleSheet.create({
  window: { flex: 1, alignItems: "center", justifyContent: "center" },
  field: { width: "100%", marginTop: scale(16), borderRadius: scale(10), backgroundColor: colors.colorBackground },
});
