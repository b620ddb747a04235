/*
 * Shows the pictures of a `ScenePictures` store as a wrapping grid, either as wide covers with
 * names or as small square tiles. `LoadView` follows the store's `list` and hands over the
 * pictures, each of which becomes a radio button around its cell. The grid keeps no choice of its
 * own: a press goes to `onChoose`, and the tick moves when the caller passes a new `chosen`.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images } from "../../base/resource/images";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { LoadView } from "../../base/widget/state/LoadView";
import type { ScenePicture, ScenePictures } from "./pictures";

interface PictureGridProps {
  pictures: ScenePictures;
  /** The address of the picture that is ticked. */
  chosen?: string;
  /** Four small tiles to a row, in place of two covers with their names. */
  asTiles?: boolean;
  onChoose: (picture: ScenePicture) => void;
}

/** The content of a page on which a scene's picture is chosen, in all its states. */
export const PictureGrid = ({ pictures, chosen, asTiles, onChoose }: PictureGridProps) => (
  <LoadView of={pictures.list}>
    {(list) => (
      <PageScroll>
        <View style={styles.grid}>
          {list.map((picture, i) => {
            const Cell = asTiles ? LightSceneCircleIcon : SceneCircleIcon;
            // The type promises a text, but the list comes from the cloud, so the kind of value is
            // checked before `trim`. A picture without an address leaves an empty space of the
            // same size, which can't be pressed and keeps the others in their places.
            const isBlank = typeof picture.url !== "string" || picture.url.trim() === "";
            if (isBlank) return <View key={i} style={asTiles ? styles.tileSize : styles.coverSize} />;
            return (
              <TouchableOpacity
                key={i}
                accessibilityRole="radio"
                accessibilityLabel={picture.name}
                aria-checked={picture.url === chosen}
                activeOpacity={asTiles ? 1 : 0.6}
                onPress={() => onChoose(picture)}
              >
                <Cell {...picture} isChecked={picture.url === chosen} />
              </TouchableOpacity>
            );
          })}
        </View>
      </PageScroll>
    )}
  </LoadView>
);

type CellProps = ScenePicture & { isChecked: boolean };

/**
 * The image comes first and fills the cover, so name and tick are drawn over it. The name takes
 * the free width and pushes the tick to the right end.
 */
const SceneCircleIcon = ({ url, name, isChecked }: CellProps) => (
  <View style={[styles.coverSize, styles.cover]}>
    <Image source={{ uri: url }} style={StyleSheet.absoluteFill} />
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    {isChecked && <Image source={images.agreeSelectIcon()} style={styles.tick} />}
  </View>
);

/**
 * The name isn't drawn here; it serves only as the accessibility label.
 */
const LightSceneCircleIcon = ({ url, isChecked }: CellProps) => (
  <View style={[styles.tileSize, styles.tile]}>
    <Image source={{ uri: url }} style={styles.sign} />
    {isChecked && <Image source={images.agreeSelectIcon()} style={[styles.tick, styles.corner]} />}
  </View>
);

/**
 * Both layouts fill the same width before scaling: two covers make 2 × 164 + 14 = 342, four tiles
 * 4 × 75 + 3 × 14 = 342. Change a size or `columnGap` and the number in a row may change. `corner`
 * lets the tick stick out of its tile by 4, so `tile` must not get the `overflow: "hidden"` that
 * `cover` has.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: "row",
    flexWrap: "wrap",
    columnGap: scale(14),
    rowGap: scale(12),
    paddingTop: scale(12),
    paddingLeft: dimens.outEdgeDistance,
  },
  coverSize: { width: scale(164), height: scale(64) },
  cover: {
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: scale(14),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.colorFontRemark,
    overflow: "hidden",
  },
  name: { flex: 1, fontSize: dimens.fontSize16, color: colors.white },
  tileSize: { width: scale(75), height: scale(75) },
  tile: {
    alignItems: "center",
    justifyContent: "center",
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  sign: { width: scale(48), height: scale(48) },
  tick: { width: scale(24), height: scale(24) },
  corner: { position: "absolute", right: -scale(4), bottom: -scale(4) },
});
