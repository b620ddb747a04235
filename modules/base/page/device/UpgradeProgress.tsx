/*
 * Turns a percentage into one of three views: a word for the beginning, a word for installing, or
 * a bar with its number. The two ends are tested first, so the bar is left with the values between
 * them, and with 0 if the caller wants that.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";
import { strings } from "../../resource/strings";

const { ota: texts } = strings;
const PROGRESS = "升级进度";

interface UpgradeProgressProps {
  /**
   * Compared with exactly 0 and 100 and printed as it is, so callers should pass a whole number.
   */
  percent: number;
  /** For a line of a list. */
  isSmall?: boolean;
  /** An empty bar stands for 0, not the word for a beginning. */
  showsZero?: boolean;
}

/** How far a device is with its new firmware. */
export function UpgradeProgress({ percent, isSmall, showsZero }: UpgradeProgressProps) {
  // The small style comes last and so overrides the font size of the first.
  const state = [styles.state, isSmall && styles.small];
  if (percent === 0 && !showsZero) return <Text style={state}>{texts.upgrading}</Text>;
  if (percent === 100) return <Text style={state}>{texts.installing}</Text>;
  // At 45 the filled part takes 45% of the track, which is 36 of its 80 units.
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={PROGRESS}
      aria-valuenow={percent}
      style={styles.progress}
    >
      <View style={[styles.bar, isSmall && styles.short]}>
        <View style={[styles.filled, { width: `${percent}%` }]} />
      </View>
      <Text style={[styles.percent, isSmall && styles.smallPercent]}>{`${percent}%`}</Text>
    </View>
  );
}

/**
 * The number has a fixed width and is set to the right, so the bar stays in place when 9% becomes
 * 10%.
 */
const styles = StyleSheet.create({
  state: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  progress: { flexDirection: "row", alignItems: "center" },
  bar: {
    width: scale(80),
    height: scale(4),
    borderRadius: scale(2),
    backgroundColor: colors.colorBackground,
    overflow: "hidden",
  },
  small: { fontSize: dimens.fontSize12 },
  short: { width: scale(52) },
  smallPercent: { width: scale(32), fontSize: dimens.fontSize12 },
  filled: { height: "100%", borderRadius: scale(2), backgroundColor: colors.colorTheme },
  percent: { width: scale(40), textAlign: "right", fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
