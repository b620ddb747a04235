/*
 * Draws a scene's name over its cover, with the whole card as touch area. `onEditPressed` chooses
 * between two forms: with it a corner for editing lies on the card, without it an arrow follows
 * the name. The card holds no state and leaves both presses to the caller.
 */
import * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { Press } from "../Press";
import { colors, dimens, images, scale, scaleHeight } from "../resource";
import { HALF_LINE } from "../Section";
import { EditCorner } from "./EditCorner";

interface CardHomeSceneProps {
  ref?: React.Ref<View>;
  name?: string;
  /** The address of its cover. */
  icon?: string;
  /**
   * Before scaling: the number goes through `scaleHeight` here, so callers pass it unscaled.
   */
  height?: number;
  onPressed: () => void;
  /** Without it the card has an arrow, and leads somewhere. */
  onEditPressed?: () => void;
}

/** A scene on its cover. */
export function CardHomeScene({ ref, name = "", icon, height = 64, onPressed, onEditPressed }: CardHomeSceneProps) {
  // The order matters: the cover is placed absolutely and drawn first, so that name, touch area
  // and corner lie above it.
  return (
    <View ref={ref} style={[styles.card, { height: scaleHeight(height) }]}>
      <Image source={icon ? { uri: icon } : images.scene()} style={styles.cover} />
      <Press accessibilityRole="button" accessibilityLabel={name} onPress={onPressed} style={styles.body}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {!onEditPressed && <Image source={images.iconNext()} style={styles.next} />}
      </Press>
      {onEditPressed && <EditCorner name={name} icon={images.homeIntoIcon()} onPress={onEditPressed} />}
    </View>
  );
}

/**
 * Two cards of this width take 96.8% of a line, and the rest is the gap between them. The shadow
 * keeps the white name legible on a bright cover.
 */
const styles = StyleSheet.create({
  // the colour under a cover that is still on its way
  card: {
    width: HALF_LINE,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.colorFontRemark,
    overflow: "hidden",
  },
  cover: { position: "absolute", width: "100%", height: "100%" },
  body: { flex: 1, flexDirection: "row", alignItems: "center", paddingHorizontal: scale(14) },
  name: {
    maxWidth: scale(110),
    fontSize: dimens.fontSize16,
    fontWeight: "500",
    color: colors.white,
    textShadowColor: "rgba(0, 0, 0, 0.25)",
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
  next: { width: scale(16), height: scale(16), marginLeft: scale(4) },
});
