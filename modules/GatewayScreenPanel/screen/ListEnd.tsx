import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import type { InitProps } from "../../base/page/BasePage";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { useFoot } from "../../base/widget/layout/PageScroll";

/** For a page whose list passes behind the home indicator. */
export const OPEN_BELOW: InitProps = { edges: ["top", "left", "right"] };

/** The tip under such a list. It comes to rest above the home indicator. */
export function ListEnd({ tip, children }: { tip: string; children?: React.ReactNode }) {
  return (
    <View style={[styles.end, { marginBottom: useFoot() }]}>
      <Text style={styles.tip}>{tip}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  end: { alignItems: "center", paddingVertical: scale(20) },
  tip: { textAlign: "center", fontSize: dimens.fontSize12, color: colors.colorFontRemark },
});
