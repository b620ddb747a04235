/*
 * Shows the colour circle and the light slider, each once in use and once switched off. A released
 * control hands its progress to `set`, and it returns as `initProgress`. The small functions turn
 * that progress, a fraction from 0 to 1, into the text that the control displays.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { ColorCircle } from "../../modules/base/widget/touch/ColorCircle";
import { LightSlider } from "../../modules/base/widget/touch/LightSlider";
import { Sample } from "./Sample";

const percent = (progress: number) => <Text style={styles.readOut}>{`${Math.round(progress * 100)}%`}</Text>;
/**
 * Spreads the fraction over 3000 to 5700 K: the starting 0.25 reads 3675K. The circle's step of
 * 0.01852 is 1/54 of the range, so one step is about 50 K.
 */
const kelvin = (progress: number) => <Text style={styles.readOut}>{`${Math.round(3000 + progress * 2700)}K`}</Text>;
const off = () => <Text style={styles.readOut}>关闭</Text>;

export function Touch() {
  return (
    <>
      <Sample name="ColorCircle" start={0.25}>
        {({ value, set }) => (
          <ColorCircle initProgress={value} step={0.01852} onEnd={set} renderInner={kelvin} accessibilityLabel="色温" />
        )}
      </Sample>
      <Sample name="ColorCircle, off">{() => <ColorCircle enable={false} renderInner={off} />}</Sample>
      <Sample name="LightSlider" start={0.35}>
        {({ value, set }) => <LightSlider initProgress={value} step={0.05} onRelease={set} renderTop={percent} />}
      </Sample>
      <Sample name="LightSlider, off">
        {() => (
          <View style={styles.white}>
            <LightSlider enabled={false} initProgress={0.35} renderTop={percent} />
          </View>
        )}
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  readOut: { textAlign: "center", color: "#171c26", fontSize: 16 },
  white: { padding: 12, borderRadius: 16, backgroundColor: "#fff" },
});
