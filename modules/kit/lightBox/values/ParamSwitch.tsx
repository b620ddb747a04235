/*
 * Holds the switch's own on/off state, seeded from `param.initValue` when it mounts. A press flips
 * that state and reports the new one through `onChange` as 1 or 0; mounting reports nothing, so an
 * untouched switch leaves the value to its owner.
 */
import * as React from "react";
import { StyleSheet, TouchableOpacity, View } from "react-native";
import { colors } from "../../../base/resource/colors";
import { scale } from "../../../base/resource/dimens";
import { reachOf } from "../../../base/widget/touch/reach";
import type { EditParam } from "./translate";

/** The editor's large switch: 1 for on, 0 for off. */
export function ParamSwitch({ param, onChange }: { param: EditParam; onChange: (value: number) => void }) {
  // The initial value is read once: a later change of `param` doesn't move the knob without a
  // remount. A missing value or 0 starts off, other numbers on.
  const [isOn, setOn] = React.useState(Boolean(param.initValue));
  return (
    <TouchableOpacity
      accessibilityRole="switch"
      accessibilityLabel={param.title}
      aria-checked={isOn}
      activeOpacity={1}
      hitSlop={reachOf(HEIGHT)}
      onPress={() => {
        setOn(!isOn);
        onChange(isOn ? 0 : 1);
      }}
      style={[styles.track, isOn && styles.on]}
    >
      <View style={styles.knob} />
    </TouchableOpacity>
  );
}

const HEIGHT = scale(32);

const styles = StyleSheet.create({
  track: {
    width: scale(60),
    height: HEIGHT,
    padding: scale(4),
    borderRadius: HEIGHT / 2,
    backgroundColor: colors.colorBackground,
  },
  on: { alignItems: "flex-end", backgroundColor: colors.colorTheme },
  knob: {
    width: scale(24),
    height: scale(24),
    borderRadius: scale(12),
    backgroundColor: colors.white,
    boxShadow: "0 1px 3px rgba(46, 48, 58, 0.25)",
  },
});
