import * as React from "react";
import { KeyboardAvoidingView, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { dimens } from "../resource/dimens";

interface AboveKeyboardProps {
  style?: StyleProp<ViewStyle>;
  children: React.ReactNode;
}

/**
 * Ends where the keyboard begins, so that the button below a text field can be pressed. An iPhone lays the keyboard over
 * the page; an Android host makes the page shorter by itself.
 */
export const AboveKeyboard = ({ style, children }: AboveKeyboardProps) => (
  <KeyboardAvoidingView behavior={dimens.isIOS ? "padding" : undefined} style={[styles.fill, style]}>
    {children}
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
