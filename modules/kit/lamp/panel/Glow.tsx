import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Circle, Defs, RadialGradient, Stop } from "react-native-svg";
import { colorAt } from "../../../base/util/color";
import { hsv2Hex } from "../../light/hsv";
import { WHITES } from "../../light/scales";
import type { LampDetailStore } from "../LampDetailStore";
import { scale } from "../resource";

/** The lamp's own light, around its controls. */
export const Glow = observer(function Glow({ lamp }: { lamp: LampDetailStore }) {
  const id = React.useId();
  if (!lamp.isOn) return null;
  const color = lamp.isRGBMode ? hsv2Hex({ ...lamp.hsvColor, v: 100 }) : colorAt(WHITES, lamp.colorPer);
  return (
    <View pointerEvents="none" style={[styles.glow, { opacity: 0.2 + 0.6 * lamp.lightPer }]}>
      <Svg width={2 * RADIUS} height={2 * RADIUS}>
        <Defs>
          <RadialGradient id={id} cx="50%" cy="50%" r="50%">
            {fade.map(([offset, stopOpacity]) => (
              <Stop key={offset} offset={offset} stopColor={color} stopOpacity={stopOpacity} />
            ))}
          </RadialGradient>
        </Defs>
        <Circle cx={RADIUS} cy={RADIUS} r={RADIUS} fill={`url(#${id})`} />
      </Svg>
    </View>
  );
});

/** Opacity by distance from the middle. It begins under wheel or arcs. */
const fade = [
  [0.44, 0],
  [0.5, 0.9],
  [0.6, 0.6],
  [0.7, 0.32],
  [0.8, 0.13],
  [0.9, 0.03],
  [1, 0],
] as const;

const RADIUS = scale(220);

const styles = StyleSheet.create({
  // the controls stand below a line for the value under a finger
  glow: { position: "absolute", marginTop: scale(11) },
});
