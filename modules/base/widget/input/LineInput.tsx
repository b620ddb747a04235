import * as React from "react";
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from "react-native";
import { colors } from "../../resource/colors";

/** What `RowInput` and `CardInput` take. */
export interface LineInputProps {
  viewStyle?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
  /** Further settings of the field; the properties named here win over them. */
  textInputProps?: TextInputProps;
  /** The text at first. */
  defaultValue?: string;
  placeholder?: string;
  maxLength?: number;
  /** Gets the whole new text. */
  onChangeEvent?: (text: string) => void;
}

interface FieldProps {
  input: LineInputProps;
  look: TextStyle;
  /** The text to show, if the line holds it; else the field keeps its own. */
  value?: string;
  onChange: (text: string) => void;
}

/** The one-line text field of a row or card. */
export function LineInput({ input, look, value, onChange }: FieldProps) {
  const { placeholder = "请输入...", defaultValue = "" } = input;
  return (
    <TextInput
      accessibilityLabel={placeholder}
      placeholderTextColor={colors.order.inputPlaceholder}
      style={[styles.field, look, input.textInputStyle]}
      {...input.textInputProps}
      value={value ?? input.textInputProps?.value}
      defaultValue={value === undefined ? defaultValue : undefined}
      placeholder={placeholder}
      maxLength={input.maxLength}
      onChangeText={onChange}
    />
  );
}

// Android would add a padding of its own, which leaves too little height for the text
const styles = StyleSheet.create({ field: { padding: 0 } });
