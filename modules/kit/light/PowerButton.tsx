import * as React from "react";
import { Image, StyleSheet, TouchableOpacity, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { scale } from "../../base/resource/dimens";
import { images } from "./resource/images";
import { strings } from "./resource/strings";

interface PowerButtonProps {
  isOn: boolean;
  /** Without it the button only shows that the light is on. */
  onPress?: () => void;
  diameter: number;
  /** How far a finger may miss it. */
  reach?: number;
}

/** The switch in the middle of a light control. */
export const PowerButton = React.memo(function PowerButton({ isOn, onPress, diameter, reach = 0 }: PowerButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="switch"
      accessibilityLabel={strings.power}
      aria-checked={isOn}
      disabled={!onPress}
      onPress={() => onPress?.()}
      style={{ padding: reach, borderRadius: diameter / 2 + reach }}
    >
      <View style={[styles.disc, { width: diameter, height: diameter, borderRadius: diameter / 2 }]}>
        <Image source={isOn ? images.icon_switch_on() : images.icon_switch_off()} style={styles.icon} />
      </View>
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({
  disc: {
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.white,
    boxShadow: "0 2px 12px rgba(46, 48, 58, 0.12)",
  },
  icon: { width: scale(42), height: scale(42) },
});
