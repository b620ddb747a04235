/*
 * Draws 300 alternating ticks on a `Ruler` and turns the distance at which it rests into steps for
 * `add` or `reduce`.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { scale } from "../../base/resource/dimens";
import { click, Ruler } from "./Ruler";

const TICKS = 300;
const SHOWN = 34;
const GAP = scale(6);
const PITCH = GAP + 1;

/** An endless ruler of short and long ticks. It reports every turn, also one of no step. No page draws it. */
export function BrightnessRuler({ add, reduce }: Partial<Record<"add" | "reduce", (steps: number) => void>>) {
  const report = (way: number) => {
    // The distance is divided by the gap, not the pitch. If the gap is 6, one period is 14, and 14
    // / 6 rounds to 2 steps. A `way` of 0 goes to `reduce`.
    (way > 0 ? add : reduce)?.(Math.round(Math.abs(way) / GAP));
    click();
  };
  const ticks = Array.from({ length: TICKS }, (_, i) => (
    <View key={i} style={[styles.tick, i % 2 === 1 && styles.long]} />
  ));
  // The period is two pitches, since a jump back by one would swap short and long ticks.
  return (
    <Ruler ticks={ticks} period={2 * PITCH} reach={((TICKS - SHOWN) * PITCH) / 2} onRest={report} style={styles.strip}>
      <View style={styles.centre} />
    </Ruler>
  );
}

const styles = StyleSheet.create({
  strip: { width: SHOWN * PITCH, height: scale(36), alignSelf: "center", backgroundColor: colors.white },
  tick: { width: 1, height: scale(11), marginRight: GAP, backgroundColor: "#D5D5D5" },
  long: { height: scale(19) },
  centre: { position: "absolute", width: scale(1), height: "100%", backgroundColor: colors.colorTheme },
});
