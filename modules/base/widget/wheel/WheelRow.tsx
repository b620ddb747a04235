import * as React from "react";
import { Animated, type StyleProp, StyleSheet, Text, type TextStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";

/** Angle between two neighbouring entries on the drum, in radians. */
const ANGLE = 0.34;
/** Every half entry up to the third beyond the band. */
const distances = Array.from({ length: 13 }, (_, i) => i / 2 - 3);
/** How the drum looks from the front at these distances. */
const places = distances.map((distance) => Math.sin(distance * ANGLE) / ANGLE);
const heights = distances.map((distance) => Math.cos(distance * ANGLE));
const widths = distances.map((distance) => 1 - 0.04 * Math.abs(distance));
const opacities = distances.map((distance) => (1 - Math.abs(distance) / 3) ** 1.4);

interface WheelRowProps {
  text: string;
  index: number;
  /** Position of the whole wheel, in entries. */
  position: Animated.Value;
  height: number;
  textStyle?: StyleProp<TextStyle>;
}

/** One entry on the drum: it moves, fades and shrinks with the wheel's position, without being drawn anew. */
export const WheelRow = React.memo(function WheelRow({ text, index, position, height, textStyle }: WheelRowProps) {
  const motion = React.useMemo(() => {
    const along = (outputRange: number[]) =>
      position.interpolate({
        inputRange: distances.map((distance) => index + distance),
        outputRange,
        extrapolate: "clamp",
      });
    return {
      opacity: along(opacities),
      transform: [
        // further along the list is further down, so the wheel's own progress moves an entry up
        { translateY: along(places.map((place) => -place * height)) },
        { scaleX: along(widths) },
        { scaleY: along(heights) },
      ],
    };
  }, [index, position, height]);

  return (
    <Animated.View style={[styles.row, { height, marginTop: -height / 2 }, motion]}>
      <Text numberOfLines={1} style={[styles.text, textStyle]}>
        {text}
      </Text>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  row: { position: "absolute", top: "50%", left: scale(8), right: scale(8), justifyContent: "center" },
  text: { textAlign: "center", color: colors.colorFontMain, fontSize: dimens.fontSize16 },
});
