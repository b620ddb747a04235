import * as React from "react";
import { Image, type ImageSourcePropType, StyleSheet, TouchableOpacity } from "react-native";
import { dimens } from "../resource/dimens";

interface IconButtonProps {
  label: string;
  icon: ImageSourcePropType;
  onPress: () => void;
}

/** A picture of 16 units that takes a finger 14 units around it, and no more room than the picture. */
export function IconButton({ label, icon, onPress }: IconButtonProps) {
  return (
    <TouchableOpacity accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={styles.reach}>
      <Image source={icon} style={styles.icon} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  reach: { padding: 14, margin: -14 },
  icon: { width: dimens.scale(16), height: dimens.scale(16) },
});
