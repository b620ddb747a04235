/*
 * Draws the slider that sets a schedule's opening, and converts between the caller's whole percent
 * and the slider's fraction. A `percent` of 40 goes in as 0.4; a release at 0.4 comes back through
 * `onChange` as 40. `onChange` is tied to the release alone, so the caller hears of the final
 * position and not of each step of a drag.
 */
import * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { colors } from "../base/resource/colors";
import { dimens, scale } from "../base/resource/dimens";
import { LightSlider } from "../base/widget/touch/LightSlider";
import type { ActionControlsProps } from "../kit/curtain/definition";
import { images } from "../kit/curtain/resource/images";
import { strings } from "../kit/curtain/resource/strings";

/** Rounded, never cut: 0.29 times 100 is just below 29. */
const percentOf = (fraction: number) => Math.round(fraction * 100);

/**
 * Rounds as the release does, so the number shown for a fraction is the one reported: 0.504 shows
 * 50% and gives 50.
 */
const renderTop = (fraction: number) => (
  <View style={styles.ends}>
    <Image source={images.iconCurtainOpen()} style={styles.sign} />
    <Text style={styles.percent}>{`${percentOf(fraction)}%`}</Text>
  </View>
);

/** The opening to which a schedule drives the curtain: closed at the left, open at the right. */
export const OpeningSlider = ({ percent, onChange }: ActionControlsProps) => (
  <View style={styles.column}>
    <LightSlider
      accessibilityLabel={strings.opening}
      initProgress={percent / 100}
      onRelease={(fraction) => onChange({ percent: percentOf(fraction) })}
      renderTop={renderTop}
    />
    <View style={styles.ends}>
      <Image source={images.curtainClose()} style={styles.end} />
      <Image source={images.curtainOpen()} style={styles.end} />
    </View>
  </View>
);

/**
 * `ends` lays out both the row above the slider and the one below, so changing it moves both.
 * `tabular-nums` keeps the digits equally wide, so the text doesn't jitter as the number changes.
 */
const styles = StyleSheet.create({
  column: { alignSelf: "center", paddingVertical: scale(48) },
  ends: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", marginVertical: scale(8) },
  sign: { width: scale(24), height: scale(24) },
  percent: { fontSize: dimens.fontSize18, fontVariant: ["tabular-nums"], color: colors.colorFontMain },
  end: { width: scale(32), height: scale(32) },
});
