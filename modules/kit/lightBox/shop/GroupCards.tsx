/*
 * Builds two of the layouts for a group of schemes. stacked takes a function that draws the inside
 * of one card and returns a component with the group's heading and its cards, so MoodGroup and
 * NaturalGroup differ only in what a card contains. Both take the same props, which lets a page
 * swap one for the other, and a card passes its tap on through onOpen.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import type { LightBoxScheme } from "../../../base/cloud/api/lightBox";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { Cover, onPicture, SchemeCard, SpacePills } from "./parts";
import type { GroupProps } from "./SceneCell";
import { strings } from "./strings";

/**
 * Used for a missing background colour and for an empty one alike.
 */
const PLAIN_CARD = "rgba(118, 118, 128, 0.08)";
/** Characters on the first line of a natural light's description. */
const FIRST_LINE = 12;

/** A group whose cards stand one under the other, each in its scheme's colour. */
const stacked = (draw: (scheme: LightBoxScheme) => React.ReactNode) =>
  function StackedGroup({ group, onOpen }: GroupProps) {
    return (
      <View style={styles.group}>
        <View style={styles.head}>
          <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
            {group.name}
          </Text>
          <Text numberOfLines={2} style={styles.desc}>
            {group.desc}
          </Text>
        </View>
        {group.schemes.map((scheme, i) => (
          <SchemeCard
            key={i}
            scheme={scheme}
            onOpen={onOpen}
            style={[styles.card, { backgroundColor: scheme.backgroundColor || PLAIN_CARD }]}
          >
            {draw(scheme)}
          </SchemeCard>
        ))}
      </View>
    );
  };

/**
 * stacked is called once, at module level. A call during rendering would give React a new
 * component type each time and mount the cards afresh. The pill shows a fixed text; the rooms
 * stand at the picture's lower edge, ["客厅", "卧室"] as "客厅·卧室".
 */
export const MoodGroup = stacked(({ coverImage, spaces, name, desc }) => (
  <>
    <View>
      <Cover uri={coverImage} style={styles.wide} />
      <View style={styles.overlay}>
        <SpacePills spaces={[strings.acrossRooms]} style={onPicture} />
        <Text numberOfLines={1} style={styles.spaces}>
          {spaces?.join("·")}
        </Text>
      </View>
    </View>
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Text numberOfLines={2} style={styles.desc}>
        {desc}
      </Text>
    </View>
  </>
));

/**
 * The description is cut into lines by hand, because its length decides how much height the name
 * and the pills may take. With 12 characters it fills one line and the box may grow to 48; with 13
 * it is split into 12 and 1, and the box is held to 24, so pills that wrap onto a second row are
 * cut off.
 */
export const NaturalGroup = stacked(({ coverImage, spaces, name, desc }) => {
  // Array.from splits by code point, so the cut after the twelfth can't tear a surrogate pair
  // apart, as slicing the string could. A missing description gives two empty lines.
  const letters = Array.from(desc ?? "");
  return (
    <>
      <Cover uri={coverImage} style={styles.square} />
      <View style={[styles.texts, styles.besideSquare]}>
        <View style={[styles.nameBox, { maxHeight: scale(letters.length > FIRST_LINE ? 24 : 48) }]}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <SpacePills spaces={spaces} style={styles.pill} />
        </View>
        <View>
          {[letters.slice(0, FIRST_LINE), letters.slice(FIRST_LINE)].map((line, i) => (
            <Text key={i} numberOfLines={1} style={styles.desc}>
              {line.join("")}
            </Text>
          ))}
        </View>
      </View>
    </>
  );
});

/**
 * paddingLeft in besideSquare wins over the paddingHorizontal of texts: 4 plus the square's own
 * margin of 10 makes the same 14 as beside the wide picture. nameBox needs its hidden overflow, or
 * maxHeight wouldn't clip the pills.
 */
const styles = StyleSheet.create({
  group: { gap: scale(10), paddingHorizontal: dimens.outEdgeDistance, paddingVertical: scale(11) },
  head: { gap: scale(2) },
  title: { fontSize: dimens.fontSize18, fontWeight: "bold", color: colors.colorFontMain },
  desc: { fontSize: dimens.fontSize12, lineHeight: dimens.setSpText(18), color: colors.colorFontSubMain },
  card: { flexDirection: "row", alignItems: "center", overflow: "hidden", borderRadius: dimens.borderRadius },
  wide: { width: scale(164), height: scale(128) },
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: "flex-start",
    justifyContent: "space-between",
    padding: scale(10),
  },
  spaces: {
    fontSize: dimens.fontSize12,
    color: colors.white,
    textShadowColor: "rgba(0, 0, 0, 0.6)",
    textShadowRadius: scale(4),
  },
  square: { width: scale(88), height: scale(88), margin: scale(10), borderRadius: scale(12) },
  texts: { flex: 1, gap: scale(6), paddingHorizontal: scale(14) },
  besideSquare: { paddingLeft: scale(4) },
  nameBox: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: scale(6), overflow: "hidden" },
  name: {
    fontSize: dimens.fontSize16,
    lineHeight: dimens.setSpText(24),
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  pill: { marginVertical: scale(3), backgroundColor: "rgba(255, 255, 255, 0.8)" },
});
