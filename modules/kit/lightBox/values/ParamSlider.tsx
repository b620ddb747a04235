/*
 * Lets a number be set by sliding along a track. `ParamSlider` converts between the parameter's
 * own range and a progress from 0 to 1; `Track` knows only progress and fills in the drawing and
 * touch steps of `ProgressControl`. The parent hears of a value when the control reports it, not
 * while the finger moves.
 */
import * as React from "react";
import { Animated, StyleSheet, Text, View } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { clampProgress, roundTo } from "../../../base/util/progress";
import { useNativeDriver } from "../../../base/widget/layout/nativeDriver";
import { ProgressControl, type ProgressControlProps } from "../../../base/widget/touch/ProgressControl";
import { type Point, TouchSurface } from "../../../base/widget/touch/TouchSurface";
import { strings } from "./strings";
import { type EditParam, HUNDRED } from "./translate";

interface ParamSliderProps {
  param: EditParam;
  onChange: (value: number) => void;
}

/** A wide track with its number in it. The start value may lie between two steps; only a touch moves it onto one. */
export function ParamSlider({ param, onChange }: ParamSliderProps) {
  // What the parameter states itself wins over HUNDRED, and a missing start value means the lower
  // end.
  const { min, max, step, initValue = min } = { ...HUNDRED, ...param };
  // For min 20, max 80, step 6 and a start of 50, the range is 60, the progress 0.5 and the step
  // 0.1. Reporting 0.25 hands back 20 + 15 = 35.
  const range = max - min;
  return (
    <Track
      accessibilityLabel={param.title}
      initProgress={(initValue - min) / range}
      step={step / range}
      textOf={param.identifier === "Gradual" ? strings.seconds : (percent) => `${percent}%`}
      onRelease={(progress) => onChange(min + Math.round(progress * range))}
    />
  );
}

interface TrackProps extends ProgressControlProps {
  /**
   * Gets the share of the track in whole percent, not the parameter's value.
   */
  textOf: (percent: number) => string;
  onRelease: (progress: number) => void;
}

class Track extends ProgressControl<TrackProps> {
  private readonly fill = new Animated.Value(WIDTH * this.state.progress, { useNativeDriver });
  /** Where the finger came down, while it is down. */
  private cameDown?: number;

  protected override isEnabled() {
    return true;
  }

  /** A finger that has moved snaps to an end within one step of it. */
  protected override follow({ x }: Point) {
    const { step } = this.props;
    // Keeps the first x of a touch. It must be set before the comparison below, so that the first
    // contact never counts as a move.
    this.cameDown ??= x;
    let progress = roundTo(clampProgress(x / WIDTH), 5);
    // With a step of 0.1, a moved finger at 0.05 gives 0 and at 0.95 gives 1; without a move both
    // stay as they are.
    if (x !== this.cameDown && (progress < step || progress > 1 - step)) progress = Math.round(progress);
    this.place(progress);
    return progress;
  }

  protected override place(progress: number) {
    // The fill is as wide as the track and starts wholly left of it, so progress 0 hides it and 1
    // covers the track.
    this.fill.setValue(WIDTH * progress);
  }

  protected override report(progress: number) {
    // Without this the next touch would be measured against the old starting point and could snap
    // at once.
    this.cameDown = undefined;
    this.props.onRelease(progress);
  }

  override render() {
    const text = this.props.textOf(Math.round(100 * this.state.progress));
    return (
      <View {...this.accessibility} aria-valuetext={text}>
        <View style={styles.track}>
          <Animated.View style={[styles.fill, { transform: [{ translateX: this.fill }] }]} />
          <Text style={styles.number}>{text}</Text>
        </View>
        <TouchSurface {...this.touch} style={styles.touch} />
      </View>
    );
  }
}

const WIDTH = scale(300);
const HEIGHT = scale(32);

/**
 * The track clips the fill that sticks out on its left. The touch area is its sibling, not its
 * child, so it can reach beyond the track above and below without being clipped.
 */
const styles = StyleSheet.create({
  track: {
    width: WIDTH,
    height: HEIGHT,
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: HEIGHT / 2,
    backgroundColor: colors.colorBackground,
  },
  fill: { position: "absolute", left: -WIDTH, width: WIDTH, height: HEIGHT, backgroundColor: colors.colorTheme },
  number: { marginRight: scale(12), textAlign: "right", fontSize: dimens.fontSize14, color: colors.colorFontMain },
  touch: { position: "absolute", left: 0, right: 0, top: -scale(8), bottom: -scale(8) },
});
