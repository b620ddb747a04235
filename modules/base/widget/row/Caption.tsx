import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";

interface CaptionProps {
  text: string;
  /** At the other end of the line: what can be done with the cards. */
  children?: React.ReactNode;
}

/** What the cards below it are. */
export const Caption = ({ text, children }: CaptionProps) => (
  <View style={styles.line}>
    <Text accessibilityRole="header" style={styles.text}>
      {text}
    </Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  line: {
    // a button reaches beyond the line
    height: scale(20),
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "stretch",
    justifyContent: "space-between",
    marginTop: scale(16),
    marginHorizontal: dimens.outEdgeDistance + dimens.innerEdgeDistance,
  },
  text: { fontSize: dimens.fontSize14, lineHeight: dimens.setSpText(20), color: colors.colorFontSubMain },
});
