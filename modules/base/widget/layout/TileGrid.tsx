import * as React from "react";
import { StyleSheet, View } from "react-native";
import { dimens, scale } from "../../resource/dimens";

/** Tiles side by side, together as wide as a card. */
export const TileGrid = ({ children }: React.PropsWithChildren) => <View style={styles.grid}>{children}</View>;

const styles = StyleSheet.create({
  grid: {
    width: scale(343),
    marginTop: dimens.upAndDownSpacing,
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    rowGap: dimens.upAndDownSpacing,
  },
});
