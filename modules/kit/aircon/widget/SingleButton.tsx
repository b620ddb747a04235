/*
 * Draws a card with a title on the left and a round switch on the right, lit while the value is 1.
 * A press only calls the owner: the look changes when a new value comes in.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { images } from "../resource/images";
import { cardStyles, type ControlCardProps } from "./ControlCard";

interface SingleButtonProps extends Omit<ControlCardProps, "remark"> {
  /** 1 is on. */
  switchValue?: number;
  /**
   * It gets no value, so the owner has to work out the next state itself.
   */
  onPressEvent: () => void;
}

/** The card with a unit's power button. */
export function SingleButton({ title, switchValue, onPressEvent, viewStyle }: SingleButtonProps) {
  // Nothing, 0 and every other number count as off.
  const isOn = switchValue === 1;
  return (
    <View style={[cardStyles.card, styles.card, viewStyle]}>
      <Text style={cardStyles.title}>{title}</Text>
      <TouchableOpacity
        accessibilityRole="switch"
        accessibilityLabel={title}
        aria-checked={isOn}
        onPress={() => onPressEvent()}
        style={[styles.button, isOn && styles.lit]}
      >
        <Image source={images.iconSwitchOn()} style={styles.icon} />
      </TouchableOpacity>
    </View>
  );
}

/**
 * The button is a circle because its radius is half its size: 24 for the icon and twice 11 of
 * padding make 46.
 */
const styles = StyleSheet.create({
  card: {
    height: scale(68),
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: dimens.innerEdgeDistance,
  },
  button: { padding: scale(11), borderRadius: scale(23), backgroundColor: "rgba(23,28,38,0.2)" },
  lit: { backgroundColor: colors.colorTheme },
  icon: { width: scale(24), height: scale(24) },
});
