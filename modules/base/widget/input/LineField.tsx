import * as React from "react";
import { type StyleProp, StyleSheet, TextInput, type TextInputProps, View, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";

interface LineFieldProps extends TextInputProps {
  viewStyle?: StyleProp<ViewStyle>;
  /** What stands at the right end of the line. */
  children: React.ReactNode;
}

/** One line to type in, as wide and high as the phone number above it. */
export function LineField({ viewStyle, children, placeholder, ...input }: LineFieldProps) {
  return (
    <View style={[styles.row, viewStyle]}>
      <TextInput
        {...input}
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        placeholderTextColor={colors.order.inputPlaceholder}
        style={styles.input}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    width: scale(298),
    height: scaleHeight(60),
    borderBottomWidth: dimens.hairlineWidth,
    borderColor: colors.colorBorder,
  },
  // without a padding given, Android adds one of its own
  input: { flex: 1, alignSelf: "stretch", padding: 0, fontSize: dimens.fontSize16, color: colors.colorFontMain },
});
