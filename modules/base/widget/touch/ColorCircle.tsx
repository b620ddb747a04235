/*
 * Draws a ring with a colour gradient and a dot on it that a finger moves to choose a fraction. A
 * touch goes from `TouchSurface` to the base class, which calls `follow` to move the dot and get
 * the fraction, then keeps that fraction in steps. Values that come from elsewhere reach the dot
 * through `place`. Both ways share `pointAt` and the remembered half of the ring.
 */
import { Observer } from "mobx-react";
import * as React from "react";
import { Animated, StyleSheet, View } from "react-native";
import Svg, { Circle, Defs, LinearGradient, Stop } from "react-native-svg";
import { colors } from "../../resource/colors";
import { scale } from "../../resource/dimens";
import { type ColorStops, colorAt } from "../../util/color";
import { roundTo } from "../../util/progress";
import { useNativeDriver } from "../layout/nativeDriver";
import { ProgressControl, type ProgressControlProps } from "./ProgressControl";
import { type Point, TouchSurface } from "./TouchSurface";

export interface ColorCircleProps extends ProgressControlProps {
  enable: boolean;
  /** The finger has gone. */
  onEnd?: (progress: number) => void;
  /** The owner's read-out, in the middle. */
  renderInner?: (progress: number) => React.ReactNode;
}

/** A ring from warm at the top, 0, to cool at the bottom, 1, the same on both sides. */
export class ColorCircle extends ProgressControl<ColorCircleProps> {
  static readonly defaultProps = { initProgress: 1, step: 0.01, enable: true, accessibilityLabel: "色温" };

  /** The half on which the dot stands: -1 left, 1 right. */
  private side = -1;
  /**
   * Must stay below `side`: fields are set in order, and `pointAt` reads it. The state is already
   * there, set by the base constructor.
   */
  private readonly dot = new Animated.ValueXY(this.pointAt(Math.PI * this.state.progress), {
    useNativeDriver,
  });

  protected override isEnabled() {
    return this.props.enable;
  }

  protected override follow({ x, y }: Point) {
    const across = x - RADIUS;
    const up = RADIUS - y;
    if (across === 0 && up === 0) return; // the centre lies in no direction
    this.side = across > 0 ? 1 : -1;
    // Dropping the sign of `across` makes both halves count alike, from 0 at the top to pi at the
    // bottom. A finger 30 right of the centre and 30 below it gives atan2(30, -30), three quarters
    // of pi, so 0.75.
    const angle = Math.atan2(Math.abs(across), up);
    this.dot.setValue(this.pointAt(angle));
    return roundTo(angle / Math.PI, 5);
  }

  /**
   * A fraction doesn't say which half is meant, so the dot stays on the half last touched, or on
   * the left before any touch.
   */
  protected override place(progress: number) {
    this.dot.setValue(this.pointAt(Math.PI * progress));
  }

  protected override report(progress: number) {
    this.props.onEnd?.(progress);
  }

  /** The dot's place at an angle from the top. */
  private pointAt(angle: number): Point {
    // The minus before the cosine is there because y grows downwards. At a quarter turn on the
    // left half the dot stands at x = RADIUS - ORBIT, y = RADIUS.
    return { x: RADIUS + this.side * ORBIT * Math.sin(angle), y: RADIUS - ORBIT * Math.cos(angle) };
  }

  override render() {
    const { enable, renderInner } = this.props;
    const { progress } = this.state;
    const palette = enable ? lively : pale;
    return (
      <View {...this.accessibility} style={styles.ring}>
        <Shade palette={palette} />
        <View style={styles.inner}>{renderInner && <Observer>{() => <>{renderInner(progress)}</>}</Observer>}</View>
        {enable && (
          <Animated.View style={[styles.dot, { transform: this.dot.getTranslateTransform() }]}>
            <Svg width={DOT} height={DOT}>
              <Circle cx={DOT / 2} cy={DOT / 2} r={DOT / 2} fill={colors.white} />
              <Circle cx={DOT / 2} cy={DOT / 2} r={DOT / 2 - scale(2)} fill={colorAt(palette, progress)} />
            </Svg>
          </Animated.View>
        )}
        <TouchSurface {...this.touch} style={StyleSheet.absoluteFill} />
      </View>
    );
  }
}

/**
 * Both palettes are constants, so `memo` spares the gradient a redraw while the dot moves. The id
 * keeps the gradients of several rings on one page apart.
 */
const Shade = React.memo(function Shade({ palette }: { palette: ColorStops }) {
  const id = React.useId();
  return (
    <Svg width={2 * RADIUS} height={2 * RADIUS}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          {palette.map((color, i) => (
            <Stop key={color} offset={i / 2} stopColor={color} />
          ))}
        </LinearGradient>
      </Defs>
      <Circle cx={RADIUS} cy={RADIUS} r={RADIUS} fill={`url(#${id})`} />
    </Svg>
  );
});

/**
 * Three colours each, because the stops stand at i / 2: 0, 0.5 and 1. They must differ within a
 * palette, since each colour is also its stop's key.
 */
const lively: ColorStops = ["#FFB48D", "#F2F7FC", "#9FCFFF"];
const pale: ColorStops = ["#FBF3EF", "#F2F7FC", "#E8F2FC"];

const RADIUS = scale(236) / 2;
const INNER = scale(150);
/** Distance of the dot from the centre. */
const ORBIT = INNER / 2 + scale(20);
/**
 * Before scaling, the dot reaches from 86 to 104 off the centre, which lies within the visible
 * ring, from 75 to 118.
 */
const DOT = scale(18);

const styles = StyleSheet.create({
  ring: { width: 2 * RADIUS, height: 2 * RADIUS, borderRadius: RADIUS, overflow: "hidden" },
  inner: {
    position: "absolute",
    left: RADIUS - INNER / 2,
    top: RADIUS - INNER / 2,
    width: INNER,
    height: INNER,
    borderRadius: INNER / 2,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: colors.white,
  },
  dot: {
    position: "absolute",
    left: -DOT / 2,
    top: -DOT / 2,
    borderRadius: DOT / 2,
    // in the middle of its way the ring is as white as the dot's rim
    boxShadow: "0 2px 4px rgba(46, 48, 58, 0.5)",
  },
});
