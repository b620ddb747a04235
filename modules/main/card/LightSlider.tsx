import { clamp } from "es-toolkit/math/clamp";
import * as React from "react";
import { Animated, StyleSheet, View } from "react-native";
import Svg, { Defs, LinearGradient, Rect, Stop } from "react-native-svg";
import { roundTo } from "../../base/util/progress";
import { useNativeDriver } from "../../base/widget/layout/nativeDriver";
import { ProgressControl, type ProgressControlProps } from "../../base/widget/touch/ProgressControl";
import { type Point, TouchSurface } from "../../base/widget/touch/TouchSurface";
import { colors, dimens, scale } from "../resource";

interface LightSliderProps extends ProgressControlProps {
  enabled: boolean;
  /** The finger has gone. */
  onRelease: (progress: number) => void;
  /** The owner's row above the track. */
  renderTop: (progress: number) => React.ReactNode;
}

/** A broad track that fills with light; empty while disabled. Fingers that scroll the page pass over it. */
export class LightSlider extends ProgressControl<LightSliderProps> {
  static readonly defaultProps = { step: 0.01 };

  /** Width of the light. */
  private readonly width = new Animated.Value(LENGTH * this.state.progress, { useNativeDriver });

  protected override isEnabled() {
    return this.props.enabled;
  }

  /** Lamps count in other steps: what they make of the user's own value doesn't move the slider once more. */
  protected override given({ enabled, initProgress }: LightSliderProps) {
    if (!enabled) return 0;
    const isNear = Math.abs(initProgress - this.state?.progress) < 0.0199; // there is no state at first
    return isNear ? undefined : initProgress;
  }

  protected override follow({ x }: Point) {
    const width = clamp(x, 0, LENGTH);
    this.width.setValue(width);
    return roundTo(width / LENGTH, 4);
  }

  protected override place(progress: number) {
    this.width.setValue(LENGTH * progress);
  }

  protected override report(progress: number) {
    this.props.onRelease(progress);
  }

  override render() {
    const { enabled, renderTop } = this.props;
    return (
      <View>
        {renderTop(this.state.progress)}
        <View {...this.accessibility} style={styles.box}>
          <View style={styles.track}>
            <Animated.View style={[styles.light, { transform: [{ translateX: this.width }] }]}>
              {gradient}
            </Animated.View>
            {enabled && <Animated.View style={[styles.thumb, { transform: [{ translateX: this.thumb }] }]} />}
          </View>
          <TouchSurface {...this.touch} isOnScrollingPage style={styles.touch} />
        </View>
      </View>
    );
  }

  /** At the end of the light, but never beyond those of the track. */
  private readonly thumb = this.width.interpolate({
    inputRange: [0, 2 * MARGIN, LENGTH],
    outputRange: [MARGIN, MARGIN, LENGTH - MARGIN],
  });
}

const gradient = (
  <Svg width="100%" height="100%">
    <Defs>
      <LinearGradient id="lamplight">
        <Stop offset="0" stopColor="#FFC978" />
        <Stop offset="1" stopColor={colors.colorTheme} />
      </LinearGradient>
    </Defs>
    <Rect width="100%" height="100%" fill="url(#lamplight)" />
  </Svg>
);

/** Of the track: it fills the room's card. */
const LENGTH = dimens.screenWidth - scale(72);
const HEIGHT = scale(30);
/** Between the thumb and the ends. */
const MARGIN = scale(8);

const styles = StyleSheet.create({
  box: { width: LENGTH, height: HEIGHT },
  track: { flex: 1, borderRadius: scale(6), backgroundColor: colors.lightSliderBg, overflow: "hidden" },
  light: {
    position: "absolute",
    left: -LENGTH,
    width: LENGTH,
    height: "100%",
    borderRadius: scale(5),
    overflow: "hidden",
  },
  thumb: {
    position: "absolute",
    top: scale(8),
    width: scale(4),
    height: scale(14),
    borderRadius: scale(2),
    backgroundColor: colors.white,
    boxShadow: "0 0 2px rgba(23, 28, 38, 0.3)",
  },
  touch: { position: "absolute", left: 0, right: 0, top: (HEIGHT - 44) / 2, bottom: (HEIGHT - 44) / 2 },
});
