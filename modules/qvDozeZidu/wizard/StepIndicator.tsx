/*
 * Draws the wizard's progress as a row of equally wide steps, each with a numbered circle and its
 * name below. The names are also the React keys, so no two may be alike.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors, dimens, scale } from "../resource";

/** Numbered circles on a line, coloured up to `step`, which counts from 1. */
export function StepIndicator({ names, step }: { names: string[]; step: number }) {
  const colorOf = (number: number) => (number <= step ? colors.colorTheme : colors.colorFontRemark);
  // Each step draws half a line on either side of its circle. The halves between circles 1 and 2
  // both get `towards` 2 and so change colour together; with 3 names and step 2 they are coloured,
  // those towards 3 are not. The outermost halves, 1 and 4, stay without colour but keep their
  // width, which centres the circles.
  const line = (towards: number) => (
    <View style={[styles.line, towards > 1 && towards <= names.length && { backgroundColor: colorOf(towards) }]} />
  );
  return (
    <View style={styles.steps}>
      {names.map((name, i) => (
        <View key={name} accessible aria-selected={i + 1 === step} style={styles.step}>
          <View style={styles.track}>
            {line(i + 1)}
            <View style={[styles.circle, { backgroundColor: colorOf(i + 1) }]}>
              <Text style={styles.number}>{i + 1}</Text>
            </View>
            {line(i + 2)}
          </View>
          <Text style={[styles.name, { color: colorOf(i + 1) }]}>{name}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  steps: { flexDirection: "row", paddingHorizontal: dimens.outEdgeDistance, paddingVertical: scale(12) },
  step: { flex: 1 },
  track: { flexDirection: "row", alignItems: "center", gap: scale(6) },
  line: { flex: 1, height: scale(1) },
  circle: {
    width: scale(24),
    height: scale(24),
    borderRadius: scale(12),
    alignItems: "center",
    justifyContent: "center",
  },
  number: { fontSize: dimens.fontSize14, color: colors.white },
  name: { marginTop: scale(6), textAlign: "center", fontSize: dimens.fontSize12 },
});
