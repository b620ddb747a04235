/*
 * Draws a line for a four-digit SMS code, with a button at its end that asks for one. The
 * countdown and the disabled state come from the caller, and typing and presses go back to it
 * through callbacks.
 */
import * as React from "react";
import { type StyleProp, StyleSheet, Text, TouchableOpacity, type ViewStyle } from "react-native";
import { colors, dimens, strings } from "../resource";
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

/**
 * Widens the touch area by 10 on each side, as the button is only as large as its text.
 */
const reach = { top: 10, bottom: 10, left: 10, right: 10 };

/** The SMS code, and the button that sends one. */
export function VerficationCode({ value, disabled, codeCountDown, ...rest }: VerficationCodeProps) {
  // The count alters only the label: 0 shows the request text, 59 shows "59秒后重发". It blocks no
  // presses, so the caller must also pass disabled while it runs.
  return (
    <LineField
      value={value}
      placeholder={strings.please_input_code}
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
          {codeCountDown === 0 ? strings.get_sms_code : `${codeCountDown}${strings.second_resend}`}
        </Text>
      </TouchableOpacity>
    </LineField>
  );
}

const styles = StyleSheet.create({
  button: { fontSize: dimens.fontSize14, color: colors.colorTheme },
  disabled: { color: colors.colorFontRemark },
});
