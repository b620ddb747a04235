/*
 * Shows a code field of at most four characters beside a button that asks for a new code. It keeps
 * no state and runs no timer: the owner counts down, passes each second in, and gets typing and
 * presses back through callbacks.
 */
import * as React from "react";
import { type StyleProp, StyleSheet, Text, TouchableOpacity, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens } from "../../resource/dimens";
import { LineField } from "./LineField";

interface VerficationCodeProps {
  value: string;
  disabled: boolean;
  /** Seconds until a new code can be asked for. */
  codeCountDown: number;
  onToGetVerificationCode: () => void;
  codeChangeTextEvent?: (code: string) => void;
  viewStyle?: StyleProp<ViewStyle>;
}

const texts = { placeholder: "请输入验证码", send: "获取验证码", resend: "秒后重发" };
const reach = { top: 10, bottom: 10, left: 10, right: 10 };

/** The SMS code, and the button that sends one. */
export function VerficationCode({ value, disabled, codeCountDown, ...rest }: VerficationCodeProps) {
  // The countdown changes only the words: 0 gives the plain request, 59 gives "59秒后重发". It doesn't
  // lock the button, so the owner has to set `disabled` for as long as it counts.
  return (
    <LineField
      value={value}
      placeholder={texts.placeholder}
      keyboardType="numeric"
      textContentType="oneTimeCode"
      maxLength={4}
      onChangeText={rest.codeChangeTextEvent}
      viewStyle={rest.viewStyle}
    >
      <TouchableOpacity
        accessibilityRole="button"
        disabled={disabled}
        hitSlop={reach}
        onPress={rest.onToGetVerificationCode}
      >
        <Text style={[styles.button, disabled && styles.disabled]}>
          {codeCountDown === 0 ? texts.send : `${codeCountDown}${texts.resend}`}
        </Text>
      </TouchableOpacity>
    </LineField>
  );
}

const styles = StyleSheet.create({
  button: { fontSize: dimens.fontSize14, color: colors.colorTheme },
  disabled: { color: colors.colorFontRemark },
});
