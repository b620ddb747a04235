import * as React from "react";
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  TouchableOpacity,
  type ViewStyle,
} from "react-native";
import { scale } from "../../resource/dimens";
import { FINGER } from "../touch/reach";

interface IconButtonProps {
  label: string;
  icon: ImageSourcePropType;
  /** Of the picture, in design units. */
  size?: number;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/** A small picture that takes a finger around it too, and no more room than the picture. */
export function IconButton({ label, icon, size = 16, onPress, style, iconStyle }: IconButtonProps) {
  const side = scale(size);
  const around = Math.max(0, (FINGER - side) / 2);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={[{ padding: around, margin: -around }, style]}
    >
      <Image source={icon} style={[{ width: side, height: side }, iconStyle]} />
    </TouchableOpacity>
  );
}
