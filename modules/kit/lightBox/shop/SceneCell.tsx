/*
 * Draws one group of schemes as a title row with a sideways strip of upright cards beneath it. The
 * parent gives the group and a callback; a tap on a card passes through SchemeCard, which hands
 * the scheme back to that callback. Whether the strip is open is state of this component alone:
 * the parent is not told of it, and it is lost when the component unmounts.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import type { LightBoxScheme } from "../../../base/cloud/api/lightBox";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { images } from "../../../base/resource/images";
import { SideScroll } from "../../../base/widget/layout/Pager";
import type { SchemeGroup } from "./LightBoxStore";
import { Cover, onPicture, SchemeCard, SpacePills } from "./parts";
import { strings } from "./strings";

export interface GroupProps {
  /**
   * The title shows count as it is given, which need not equal schemes.length: a group with a
   * count and no schemes still gets its title.
   */
  group: SchemeGroup;
  /**
   * Receives the scheme object itself, not its id.
   */
  onOpen: (scheme: LightBoxScheme) => void;
}

/** A group of space light: upright cards side by side, under a title that folds them away. */
export function SceneCell({ group: { name, count, schemes }, onOpen }: GroupProps) {
  // Open on each mount. Folding takes the strip out of the tree instead of hiding it, so its cards
  // are mounted anew when it opens again.
  const [isOpen, setOpen] = React.useState(true);
  return (
    <View>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={styles.head}
      >
        <Text numberOfLines={1} style={styles.title}>
          {strings.groupTitle(name, count)}
        </Text>
        <Image source={isOpen ? images.icon_mine_next() : images.icon_mine_next_down()} style={styles.arrow} />
      </TouchableOpacity>
      {isOpen && (
        <SideScroll contentContainerStyle={styles.row}>
          {schemes.map((scheme, i) => (
            <SchemeCard key={i} scheme={scheme} onOpen={onOpen} style={styles.card}>
              <Cover uri={scheme.coverImage} style={styles.cover} />
              <View style={styles.pills}>
                <SpacePills spaces={scheme.spaces} style={onPicture} />
              </View>
              <Text numberOfLines={1} style={styles.name}>
                {scheme.name}
              </Text>
              <Text numberOfLines={1} style={styles.area}>
                {scheme.surfaceArea}
              </Text>
            </SchemeCard>
          ))}
        </SideScroll>
      )}
    </View>
  );
}

/**
 * Shared by the title row and the strip's content, so that the title and the first card start at
 * the same left edge.
 */
const { outEdgeDistance } = dimens;
/**
 * The card and its cover must keep the same width, 136, so that the name and area are cut off
 * where the picture ends. The pills lie over the cover, 8 in from either side, which leaves them
 * 136 - 16 = 120 before they wrap.
 */
const styles = StyleSheet.create({
  head: { height: scale(48), flexDirection: "row", alignItems: "center", paddingHorizontal: outEdgeDistance },
  title: { flex: 1, fontSize: dimens.fontSize18, fontWeight: "bold", color: colors.colorFontMain },
  arrow: { width: scale(16), height: scale(16) },
  row: { gap: scale(10), paddingHorizontal: outEdgeDistance, paddingBottom: scale(10) },
  card: { width: scale(136) },
  cover: { width: scale(136), height: scale(172), borderRadius: dimens.borderRadius },
  pills: {
    position: "absolute",
    top: scale(8),
    left: scale(8),
    right: scale(8),
    flexDirection: "row",
    flexWrap: "wrap",
    gap: scale(4),
  },
  name: { marginTop: scale(8), fontSize: dimens.fontSize14, fontWeight: "bold", color: colors.colorFontMain },
  area: { marginTop: scale(2), fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
});
