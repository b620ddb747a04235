import * as React from "react";
import { Image, StyleSheet, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images } from "../resource/images";
import { click, Ruler } from "./Ruler";

const { hairlineWidth } = dimens;

const WIDTH = scale(343);
const TICKS = 89;
/** Between two ticks. One step of the knob is this much, not the whole pitch. */
const GAP = scale(10);
const PITCH = GAP + 2 * hairlineWidth;

interface DimmerSliderProps {
  /** Both with a whole number of steps, at least 1. */
  onAdd: (steps: number) => void;
  onReduce: (steps: number) => void;
}

/** The knob on the panel: pulled to the right it adds light, to the left it takes some away. */
export function DimmerSlider({ onAdd, onReduce }: DimmerSliderProps) {
  const report = (way: number) => {
    const steps = Math.round(Math.abs(way) / GAP);
    if (steps === 0) return;
    (way > 0 ? onAdd : onReduce)(steps);
    click();
  };
  return (
    <Ruler ticks={ticks} period={PITCH} reach={(TICKS * PITCH - WIDTH) / 2} onRest={report} style={styles.strip}>
      <Image source={images.sliderMark()} style={styles.mark} />
      <View style={styles.centre} />
      <Image source={images.sliderReduce()} style={[styles.end, { left: dimens.innerEdgeDistance }]} />
      <Image source={images.sliderAdd()} style={[styles.end, { right: dimens.innerEdgeDistance }]} />
    </Ruler>
  );
}

const styles = StyleSheet.create({
  // the ticks stand in the middle of what the padding leaves
  strip: { width: WIDTH, height: scale(66), paddingBottom: scale(26) },
  tick: {
    width: 2 * hairlineWidth,
    height: scale(10),
    marginHorizontal: GAP / 2,
    backgroundColor: colors.colorFontSubMain,
  },
  mark: { position: "absolute", top: 0, width: scale(7), height: scale(6) },
  centre: {
    position: "absolute",
    top: scale(9),
    width: 3 * hairlineWidth,
    height: scale(22),
    backgroundColor: colors.colorFontSubMain,
  },
  end: { position: "absolute", bottom: scale(14), width: scale(18), height: scale(18) },
});

const ticks = Array.from({ length: TICKS }, (_, i) => <View key={i} style={styles.tick} />);
