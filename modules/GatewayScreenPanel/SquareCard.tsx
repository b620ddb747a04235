/*
 * Draws a pressable card with a picture above a title and a remark. It keeps no state: the texts,
 * the picture and the press all come from the entry it is given. Each text is held to one line, so
 * a long one is cut and cards in a row keep their shape.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity } from "react-native";
import { colors } from "../base/resource/colors";
import { dimens, scale } from "../base/resource/dimens";
import type { Entry } from "../kit/gateway/GatewayPage";

/** A card of the first page; two stand side by side. */
export const SquareCard = ({ leftIcon, leftTitle, leftRemarkText, onPressEvent }: Entry) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={0.7} onPress={onPressEvent} style={styles.card}>
    <Image source={leftIcon} style={styles.picture} />
    <Text numberOfLines={1} style={styles.title}>
      {leftTitle}
    </Text>
    <Text numberOfLines={1} style={styles.remark}>
      {leftRemarkText}
    </Text>
  </TouchableOpacity>
);

/**
 * The card has a least height, not a fixed one, so it can grow when its texts need more room.
 */
const styles = StyleSheet.create({
  card: {
    width: scale(165),
    minHeight: scale(100),
    padding: scale(12),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  picture: { width: scale(32), height: scale(32), marginBottom: scale(6) },
  title: {
    fontSize: dimens.fontSize14,
    lineHeight: dimens.setSpText(20),
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  remark: { fontSize: dimens.fontSize12, lineHeight: dimens.setSpText(18), color: colors.colorFontSubMain },
});
