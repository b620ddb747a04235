/*
 * Draws the upper part of a step, as a picture with words below it: `Progress` while a device is
 * being added, `Verdict` for the result. Both take out the picture and pass the other props to the
 * same `Headline`, so the words look alike. These are polite live regions: on Android, a text that
 * changes is read out without interrupting other speech.
 */
import * as React from "react";
import { Image, type ImageSourcePropType, StyleSheet, Text } from "react-native";
import { colors, dimens, scale } from "../resource";
import { Scanning } from "./Scanning";

interface Words {
  text: string;
  /**
   * Left out, no second line is drawn and no space is kept for it.
   */
  tip?: string;
}

/** A device is on its way, and how far it is. */
export const Progress = ({ picture, ...words }: Words & { picture?: string }) => (
  <>
    <Scanning picture={picture} />
    <Headline {...words} />
  </>
);

/** How it went. */
export const Verdict = ({ picture, ...words }: Words & { picture: ImageSourcePropType }) => (
  <>
    <Image source={picture} style={styles.picture} />
    <Headline {...words} />
  </>
);

/** Large enough to be read from a chair under the lamp. */
const Headline = ({ text, tip }: Words) => (
  <>
    <Text accessibilityRole="header" accessibilityLiveRegion="polite" style={styles.headline}>
      {text}
    </Text>
    {tip && (
      <Text accessibilityLiveRegion="polite" style={styles.tip}>
        {tip}
      </Text>
    )}
  </>
);

const styles = StyleSheet.create({
  picture: { width: scale(120), height: scale(120) },
  headline: { marginTop: scale(28), fontSize: dimens.fontSize24, fontWeight: "bold", color: colors.colorFontMain },
  tip: {
    marginTop: scale(12),
    fontSize: dimens.fontSize16,
    lineHeight: dimens.setSpText(24),
    textAlign: "center",
    color: colors.colorFontSubMain,
  },
});
