import * as React from "react";
import { KeyboardAvoidingView, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";

interface AboveKeyboardProps {
  style?: StyleProp<ViewStyle>;
  children: React.ReactNode;
}

/** Ends where the keyboard begins, so that the button below a text field can be pressed. */
export function AboveKeyboard({ style, children }: AboveKeyboardProps) {
  // A page that begins behind the status bar also ends behind the keyboard; any other becomes shorter by itself.
  const isCovered = (React.useContext(SafeAreaInsetsContext)?.top ?? 0) > 0;
  return (
    <KeyboardAvoidingView behavior={isCovered ? "padding" : undefined} style={[styles.fill, style]}>
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
