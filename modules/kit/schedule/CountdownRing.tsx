/*
 * Shows the time left of a running countdown as figures inside a progress ring, with a remark
 * below them. It takes the observable object and not its numbers: a parent that read `leftTime`
 * itself in an observed render would be redrawn with each second.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale, scaleHeight } from "../../base/resource/dimens";
import { ProgressRing } from "../../base/widget/state/ProgressRing";
import { strings } from "./resource/strings";
import type { RunningCountdown } from "./RunningCountdown";
import { SecondToHMS } from "./times";

interface CountdownRingProps {
  running: RunningCountdown;
  /** Under the figures: when the action runs. */
  remark: string;
}

/** A ring that empties round the time left. It alone reads the seconds, so that they don't redraw its page. */
export const CountdownRing = observer(function CountdownRing({ running, remark }: CountdownRingProps) {
  // With 45 of 60 seconds left the ring stands at 75 percent. Before a start both times are 0, and
  // the test of `totalTime` avoids dividing by it.
  const { leftTime, totalTime } = running;
  return (
    <View style={styles.place}>
      <ProgressRing
        label={strings.countdown}
        percent={totalTime ? (leftTime / totalTime) * 100 : 0}
        size={scale(276)}
        stroke={scale(5)}
      >
        <Text style={styles.figures}>{SecondToHMS(leftTime)}</Text>
        <Text style={styles.remark}>{remark}</Text>
      </ProgressRing>
    </View>
  );
});

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: "center", paddingTop: scaleHeight(96) },
  figures: {
    fontSize: dimens.fontSize48,
    fontWeight: "bold",
    fontVariant: ["tabular-nums"],
    color: colors.colorFontMain,
  },
  remark: { marginTop: scale(8), fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
