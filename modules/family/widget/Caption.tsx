/*
 * Draws a heading that screen readers announce as a header; its side margins add the outer and the
 * inner edge distance, so it starts further in than the outer edge alone.
 */
import * as React from "react";
import { StyleSheet, Text } from "react-native";
import { colors, dimens } from "../resource";

/** What the cards below it are. */
export const Caption = ({ children }: { children: string }) => (
  <Text accessibilityRole="header" style={styles.text}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  text: {
    alignSelf: "flex-start",
    marginTop: dimens.upAndDownSpacing,
    marginHorizontal: dimens.outEdgeDistance + dimens.innerEdgeDistance,
    ...dimens.Font(dimens.fontSize14, colors.colorFontSubMain, dimens.scale(20)),
  },
});
