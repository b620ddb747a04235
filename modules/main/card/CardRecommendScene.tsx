/*
 * Draws a recommended scene as a row: picture, name with a short tag below, a status text and an
 * arrow. The status changes the wording and nothing else, so the row can be pressed whether or not
 * the scene has been taken over. What a press does is up to the caller.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors, dimens, images, scale, scaleHeight, strings } from "../resource";

export interface RecommendedScene {
  /**
   * The fields are optional: without an icon the default picture is shown, and without a
   * description the tag is left out.
   */
  name?: string;
  /** The address of its picture. */
  icon?: string;
  /** What it is good for, in a few words. */
  desc?: string;
  /** 0 while the user hasn't taken it over. */
  openStatus?: number;
}

/**
 * The callback gets no scene, so the caller has to bind it to the right one.
 */
interface CardRecommendSceneProps {
  data: RecommendedScene;
  onPressed: () => void;
}

/** A scene that the cloud recommends, and whether the home has it already. */
export const CardRecommendScene = ({ data, onPressed }: CardRecommendSceneProps) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPressed} style={styles.card}>
    <Image source={data.icon ? { uri: data.icon } : images.default()} style={styles.picture} />
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.name}>
        {data.name}
      </Text>
      {data.desc && (
        <Text numberOfLines={1} style={styles.tag}>
          {data.desc}
        </Text>
      )}
    </View>
    <Text style={styles.status}>{data.openStatus === 0 ? strings.sceneMain.goAndOpen : strings.sceneMain.hasOpen}</Text>
    <Image source={images.iconHomeIlluminationRight()} style={styles.arrow} />
  </TouchableOpacity>
);

/**
 * The texts take the width that picture, status and arrow leave, and a long name is cut there
 * instead of pushing these out. Aligned to the start, the tag is as wide as its words. It clips
 * itself because iOS would otherwise draw its background with square corners.
 */
const styles = StyleSheet.create({
  card: {
    width: "100%",
    height: scaleHeight(80),
    flexDirection: "row",
    alignItems: "center",
    paddingLeft: scale(16),
    paddingRight: scale(12),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  picture: { width: scale(44), height: scale(44), borderRadius: scale(8) },
  texts: { flex: 1, alignItems: "flex-start", marginHorizontal: scale(12), rowGap: scale(4) },
  name: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  tag: {
    paddingHorizontal: scale(6),
    paddingVertical: scale(2),
    borderRadius: scale(4),
    fontSize: dimens.fontSize12,
    color: colors.colorFontSubMain,
    backgroundColor: colors.cardTipBackground,
    overflow: "hidden",
  },
  status: { fontSize: dimens.fontSize14, color: colors.cardBtnTextColor },
  arrow: { width: scale(16), height: scale(16) },
});
