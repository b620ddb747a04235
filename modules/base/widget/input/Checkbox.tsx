/*
 * Shows one of two pictures for its value and, if it may be pressed, reports the opposite value
 * without keeping any state.
 */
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
import { images } from "../../resource/images";

interface CheckboxProps {
  label: string;
  value: boolean;
  /** Without it the box is a picture alone. */
  isCanClick?: boolean;
  /** Gets the opposite of `value`. */
  onPressEvent?: (value: boolean) => void;
  iconSelect?: ImageSourcePropType;
  iconUnSelect?: ImageSourcePropType;
  viewStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/**
 * Not scaled, unlike the picture: where scale leaves 20 as it is, the finger has 12 + 20 + 12 = 44
 * units each way.
 */
const reach = { top: 12, bottom: 12, left: 12, right: 12 };
const size = { width: scale(20), height: scale(20) };

export function Checkbox({ label, value, isCanClick, onPressEvent, ...look }: CheckboxProps) {
  const source = value
    ? (look.iconSelect ?? images.agreeSelectIcon())
    : (look.iconUnSelect ?? images.agreeUnSelectIcon());
  const icon = <Image source={source} style={[size, look.iconStyle]} />;
  // Here only the picture and iconStyle count: label, viewStyle and onPressEvent have no effect.
  if (!isCanClick) return icon;
  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={value}
      hitSlop={reach}
      style={look.viewStyle}
      onPress={() => onPressEvent?.(!value)}
    >
      {icon}
    </TouchableOpacity>
  );
}
