/*
 * Draws a product, or a kind of product, as a pressable tile with a picture, a name and an
 * optional remark, and the wrapping row that holds such tiles. It keeps no state: the pages of
 * this folder pass in what to show and what a press does.
 */
import * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { DebounceTouchableOpacity } from "../../base/widget/button/DebounceTouchableOpacity";
import { colors, dimens, scale } from "../resource";

interface ProductTileProps {
  picture?: string;
  name: string;
  /** Under the name. */
  remark?: string;
  onPress: () => void;
}

/**
 * A missing remark adds nothing to the spoken label, and no line below the name. An empty one
 * would still take a line, since it is compared with undefined.
 */
export const ProductTile = ({ picture, name, remark, onPress }: ProductTileProps) => (
  <DebounceTouchableOpacity accessibilityLabel={name + (remark ?? "")} onPress={onPress} style={styles.tile}>
    <Image source={{ uri: picture }} resizeMode="contain" style={styles.picture} />
    <Text numberOfLines={2} style={styles.name}>
      {name}
    </Text>
    {remark !== undefined && <Text style={styles.name}>{remark}</Text>}
  </DebounceTouchableOpacity>
);

/** Three to a row. */
export const Tiles = ({ children }: React.PropsWithChildren) => <View style={styles.tiles}>{children}</View>;

/**
 * Three tiles and two gaps take 3 × 108.6 + 2 × 8 = 341.8 units, to which the padding on both
 * sides is added. Whoever changes one of these widths has to do the sum again.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: "row", flexWrap: "wrap", gap: scale(8), paddingHorizontal: dimens.outEdgeDistance },
  tile: {
    // three leave a unit to spare: in an exact fit, rounding wraps the third on some screens
    width: scale(108.6),
    minHeight: scale(132),
    alignItems: "center",
    paddingTop: scale(14),
    paddingBottom: scale(10),
    paddingHorizontal: scale(6),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.colorBackground,
  },
  picture: { width: scale(72), height: scale(72), marginBottom: scale(8) },
  name: {
    fontSize: dimens.fontSize14,
    lineHeight: dimens.setSpText(20),
    textAlign: "center",
    color: colors.colorFontMain,
  },
});
