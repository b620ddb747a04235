/*
 * Draws a bold title that screen readers announce as a heading.
 */
import * as React from "react";
import { StyleSheet, Text } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";

/** What stands above the fields of one kind. */
export const SectionHeader = ({ text }: { text: string }) => (
  <Text accessibilityRole="header" style={styles.header}>
    {text}
  </Text>
);

/**
 * The space above is twice the space below, which ties the title to the fields that follow it.
 */
const styles = StyleSheet.create({
  header: {
    marginTop: scale(24),
    marginBottom: scale(12),
    fontSize: dimens.fontSize16,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
});
