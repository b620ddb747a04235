/*
 * Draws a password line with a checkbox that shows or hides the text. It keeps no state: the text
 * and its visibility both come from the caller, which has to change them when the callbacks fire.
 */
import * as React from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { images, strings } from "../resource";
import { Checkbox } from "./Checkbox";
import { LineField } from "./LineField";

interface PasswordInputProps {
  ShowPassword: boolean;
  onShowPwdPressEvent: () => void;
  value?: string;
  placeholder?: string;
  codeChangeTextEvent?: (password: string) => void;
  viewStyle?: StyleProp<ViewStyle>;
}

const SHOW = "显示密码";

export function PasswordInput({ ShowPassword, placeholder = strings.please_input_pwd, ...rest }: PasswordInputProps) {
  // The cap of 12 is the upper end of the "6-12位新密码" placeholder; the lower end isn't checked
  // here.
  return (
    <LineField
      value={rest.value}
      placeholder={placeholder}
      maxLength={12}
      secureTextEntry={!ShowPassword}
      autoCapitalize="none"
      autoCorrect={false}
      onChangeText={rest.codeChangeTextEvent}
      viewStyle={rest.viewStyle}
    >
      <Checkbox
        isCanClick
        label={SHOW}
        value={ShowPassword}
        iconSelect={images.eyesOpenIcon()}
        iconUnSelect={images.eyesCloseIcon()}
        onPressEvent={rest.onShowPwdPressEvent}
      />
    </LineField>
  );
}
