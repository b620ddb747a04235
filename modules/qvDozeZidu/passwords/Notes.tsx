/*
 * Draws lines of small text one below the other, indented by the outer plus the inner distance of
 * the cards. Each line serves as its own React key, so a list must not hold the same text twice.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors, dimens, scale } from "../resource";

/** Small print, in line with the texts of the cards. */
export const Notes = ({ lines }: { lines: string[] }) => (
  <View style={styles.notes}>
    {lines.map((line) => (
      <Text key={line} style={styles.line}>
        {line}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  notes: { marginTop: scale(16), marginHorizontal: dimens.outEdgeDistance + dimens.innerEdgeDistance },
  line: { fontSize: dimens.fontSize14, lineHeight: dimens.setSpText(24), color: colors.colorFontSubMain },
});
