/*
 * Shows two password fields above a button and hands the button's handler a function, `read`,
 * instead of the text. The check thus runs only when the handler asks for the password, and a
 * false answer means that the user has been told already. The upper limit and the digits are
 * enforced while he types, the lower limit and the match in `read`.
 */
import * as React from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { CommonModal } from "../../base/plugin/CommonModal";
import { BigButton } from "../../base/widget/button/BigButton";
import { PasswordInput } from "../../base/widget/input/PasswordInput";
import { Ground } from "../../base/widget/layout/Ground";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { dimens, scale } from "../resource";
import { strings } from "./strings";

const SHORTEST = 6;

interface DoubleInputProps {
  caption?: string;
  placeholder?: string;
  button: string;
  /** `read` gives the password; or it tells the user what is wrong, and gives false. */
  onPress: (read: () => string | false) => unknown;
}

/** A new password of 6 to 12 digits, typed twice, above the button that takes it. */
export function DoubleInput({ caption, placeholder = strings.passRule, button, onPress }: DoubleInputProps) {
  const [first, setFirst] = React.useState("");
  const [second, setSecond] = React.useState("");
  const read = () => {
    // Length is checked before equality: 12345 and 123456 bring the rule about the length, 123456
    // and 123457 the notice that they differ.
    const isShort = first.length < SHORTEST || second.length < SHORTEST;
    if (!isShort && first === second) return first;
    CommonModal.showShort(isShort ? strings.passRule : strings.passDiffers);
    return false;
  };
  return (
    <Ground onPress={() => Keyboard.dismiss()} style={styles.page}>
      {!!caption && <Caption text={caption} />}
      <CardGroup>
        <Field placeholder={placeholder} value={first} onChange={setFirst} />
        <Field placeholder={strings.passAgain} value={second} onChange={setSecond} />
      </CardGroup>
      {/* near the fields, where the keyboard leaves it free */}
      <BigButton title={button} viewStyle={styles.button} onPressEvent={() => void onPress(read)} />
    </Ground>
  );
}

/**
 * Each field keeps for itself whether its text is shown. It passes a change on only if the whole
 * text is 0 to 12 digits, so a letter or a thirteenth digit leaves `value` as it was, while
 * clearing the field still works.
 */
function Field({
  placeholder,
  value,
  onChange,
}: {
  placeholder: string;
  value: string;
  onChange: (to: string) => void;
}) {
  const [isShown, setShown] = React.useState(false);
  return (
    <View style={styles.card}>
      <PasswordInput
        value={value}
        placeholder={placeholder}
        keyboardType="number-pad"
        ShowPassword={isShown}
        onShowPwdPressEvent={() => setShown(!isShown)}
        codeChangeTextEvent={(text) => /^\d{0,12}$/.test(text) && onChange(text)}
        viewStyle={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  card: { width: scale(343), paddingHorizontal: dimens.innerEdgeDistance },
  field: { width: "100%", borderBottomWidth: 0 },
  button: { marginTop: scale(40) },
});
