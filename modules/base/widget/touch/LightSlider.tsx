/*
 * Draws a horizontal track that is filled up to a thumb, and turns the finger's place along it
 * into a fraction. The base class keeps the stepped value and calls `follow` for touches and
 * `place` for other changes. Both set one animated distance, which moves the thumb and the filling
 * together, so these can't drift apart.
 */
import { clamp } from "es-toolkit/math/clamp";
import { Observer } from "mobx-react";
import * as React from "react";
import { Animated, StyleSheet, View } from "react-native";
import { colors } from "../../resource/colors";
import { scale, scaleHeight } from "../../resource/dimens";
import { roundTo } from "../../util/progress";
import { useNativeDriver } from "../layout/nativeDriver";
import { ProgressControl, type ProgressControlProps } from "./ProgressControl";
import { type Point, TouchSurface } from "./TouchSurface";

export interface LightSliderProps extends ProgressControlProps {
  enabled: boolean;
  /** While disabled, the read-out follows the owner's value too. */
  followsWhileOff?: boolean;
  /** The finger has gone. */
  onRelease?: (progress: number) => void;
  /** The owner's read-out, above the track. */
  renderTop?: (progress: number) => React.ReactNode;
}

/** A thin track with a thumb. While disabled it shows no thumb, and no new values unless told to. */
export class LightSlider extends ProgressControl<LightSliderProps> {
  static readonly defaultProps = { initProgress: 0, step: 0.01, enabled: true, accessibilityLabel: "亮度" };

  /** Distance of the thumb from the left end. */
  private readonly thumb = new Animated.Value(LENGTH * this.state.progress, { useNativeDriver });

  protected override isEnabled() {
    return this.props.enabled;
  }

  /**
   * The base constructor calls this before the fields here exist, so it may use nothing but its
   * argument. Mounted disabled with 0.6, the slider starts at 0; once enabled, the answer changes
   * from undefined to 0.6 and the base class takes it.
   */
  protected override given({ enabled, followsWhileOff, initProgress }: LightSliderProps) {
    return enabled || followsWhileOff ? initProgress : undefined;
  }

  protected override follow(finger: Point) {
    // The touch area begins MARGIN left of the track, hence the subtraction. A touch at MARGIN +
    // LENGTH / 4 gives 0.25, and one beyond an end counts as that end.
    const x = clamp(finger.x - MARGIN, 0, LENGTH);
    this.thumb.setValue(x);
    return roundTo(x / LENGTH, 3);
  }

  protected override place(progress: number) {
    this.thumb.setValue(LENGTH * progress);
  }

  protected override report(progress: number) {
    this.props.onRelease?.(progress);
  }

  override render() {
    const { enabled, renderTop } = this.props;
    // The filling is as long as the track and starts wholly left of it, where the track clips it.
    // Shifted by LENGTH / 4, it shows a quarter. The thumb is drawn outside the track, which would
    // clip it too.
    const atThumb = { transform: [{ translateX: this.thumb }] };
    return (
      <View>
        {renderTop && <Observer>{() => <>{renderTop(this.state.progress)}</>}</Observer>}
        <View {...this.accessibility} style={styles.box}>
          <View style={styles.track}>{enabled && <Animated.View style={[styles.filled, atThumb]} />}</View>
          {enabled && <Animated.View style={[styles.thumb, atThumb]} />}
          <TouchSurface {...this.touch} style={styles.touch} />
        </View>
      </View>
    );
  }
}

const LENGTH = scale(272);
const HEIGHT = scaleHeight(30);
const THUMB = scale(10);
/** The finger may miss the track's ends by so much. */
const MARGIN = 16;

/**
 * The touch area is at least 44 high: with a HEIGHT of 30 it reaches 7 beyond the box above and
 * below, and from 44 on it matches the box.
 */
const styles = StyleSheet.create({
  box: { width: LENGTH, height: HEIGHT, justifyContent: "center" },
  track: { height: scaleHeight(2), overflow: "hidden", backgroundColor: "rgba(0, 0, 0, 0.10)" },
  filled: { width: LENGTH, height: "100%", marginLeft: -LENGTH, backgroundColor: "rgba(0, 0, 0, 1)" },
  thumb: {
    position: "absolute",
    left: -THUMB / 2,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    backgroundColor: colors.colorFontMain,
  },
  touch: {
    position: "absolute",
    left: -MARGIN,
    right: -MARGIN,
    top: Math.min(0, (HEIGHT - 44) / 2),
    bottom: Math.min(0, (HEIGHT - 44) / 2),
  },
});
