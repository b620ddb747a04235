/*
 * Draws one pressable tile with an icon, a name and a remark under it. It keeps no state: whoever
 * renders it passes the texts and decides what a press does.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity } from "react-native";
import { colors } from "../base/resource/colors";
import { dimens, scale } from "../base/resource/dimens";
import { images } from "../kit/aircon/resource/images";
import { strings } from "./strings";

interface AirConditionItemProps {
  /**
   * Missing and empty count alike, because the fallbacks use `||`: a unit with neither name nor
   * room shows 空调 and 次卧. The icon falls back in the same way.
   */
  title?: string;
  /** Address of the icon. */
  imageSrc?: string;
  remark?: string;
  /**
   * Called without the touch event, so a handler can't come to depend on it.
   */
  onPressEvent: () => void;
}

/** The tile of one indoor unit. Two fit in a row. */
export function AirConditionItem({ title, imageSrc, remark, onPressEvent }: AirConditionItemProps) {
  return (
    <TouchableOpacity accessibilityRole="button" onPress={() => onPressEvent()} style={styles.tile}>
      <Image source={imageSrc ? { uri: imageSrc } : images.iconAc()} style={styles.icon} />
      <Text numberOfLines={1} style={styles.title}>
        {title || strings.unitName}
      </Text>
      <Text numberOfLines={1} style={styles.remark}>
        {remark || strings.unitRoom}
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  tile: {
    width: scale(165),
    padding: dimens.innerEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  icon: { width: scale(44), height: scale(44) },
  title: { marginTop: scale(10), fontSize: dimens.fontSize16, color: colors.colorFontMain },
  remark: { marginTop: scale(4), fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
});
