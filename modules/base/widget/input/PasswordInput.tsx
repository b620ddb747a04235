/*
 * Puts a line for a password together with a checkbox that shows or hides it. Both the text and
 * its visibility belong to the owner: a press on the checkbox is only reported, and nothing
 * changes until new props arrive.
 */
import * as React from "react";
import type { KeyboardTypeOptions, StyleProp, ViewStyle } from "react-native";
import { images } from "../../resource/images";
import { Checkbox } from "./Checkbox";
import { LineField } from "./LineField";

interface PasswordInputProps {
  ShowPassword: boolean;
  onShowPwdPressEvent: () => void;
  value?: string;
  placeholder?: string;
  keyboardType?: KeyboardTypeOptions;
  codeChangeTextEvent?: (password: string) => void;
  viewStyle?: StyleProp<ViewStyle>;
}

const texts = { show: "显示密码", placeholder: "请输入密码" };

export function PasswordInput({ ShowPassword, placeholder = texts.placeholder, ...rest }: PasswordInputProps) {
  // Correction and capitals are off because they would alter a password while it is typed. Input
  // ends at 12 characters.
  return (
    <LineField
      value={rest.value}
      placeholder={placeholder}
      keyboardType={rest.keyboardType}
      maxLength={12}
      secureTextEntry={!ShowPassword}
      autoCapitalize="none"
      autoCorrect={false}
      onChangeText={rest.codeChangeTextEvent}
      viewStyle={rest.viewStyle}
    >
      <Checkbox
        isCanClick
        label={texts.show}
        value={ShowPassword}
        iconSelect={images.eyesOpenIcon()}
        iconUnSelect={images.eyesCloseIcon()}
        onPressEvent={rest.onShowPwdPressEvent}
      />
    </LineField>
  );
}
