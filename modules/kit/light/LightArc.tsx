import { clamp } from "es-toolkit/math/clamp";
import * as React from "react";
import { Animated, Image, type ImageSourcePropType, StyleSheet, Text, View } from "react-native";
import Svg, { Defs, LinearGradient, Path, Stop } from "react-native-svg";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { roundTo } from "../../base/util/progress";
import { ProgressControl, type ProgressControlProps } from "../../base/widget/touch/ProgressControl";
import { type Point, TouchSurface } from "../../base/widget/touch/TouchSurface";

interface LightArcProps extends ProgressControlProps {
  /** The upper half of the circle, else the lower. */
  isUpper: boolean;
  enabled: boolean;
  track: Shades;
  /** Covers the track up to the dot. */
  filling?: Shades;
  /** Stands at the left end, where the value is 0. */
  icon: ImageSourcePropType;
  dotColor: (progress: number) => string;
  /** Stands above the circle while a finger is on the arc. */
  readOut: (progress: number) => string;
  /** The finger has gone. */
  onEnd: (progress: number) => void;
}

/** Half a circle round a switch. A finger sets it by its direction from the middle, however far away it is. */
export class LightArc extends ProgressControl<LightArcProps> {
  /**
   * The dot's, in degrees from the left end of the diameter. Not given to the system's own thread: that would report each
   * angle once more, when the finger has gone on, and the filling would tremble.
   */
  private readonly angle = new Animated.Value(angleOf(this.state.progress));

  protected override isEnabled() {
    return this.props.enabled;
  }

  protected override follow({ x, y }: Point) {
    const left = dimens.screenWidth / 2 - x;
    // beyond the diameter a finger is at the nearer end
    const away = Math.max(0, this.props.isUpper ? HEIGHT - y : y);
    if (left === 0 && away === 0) return; // the middle lies in no direction
    const progress = Math.atan2(away, left) / Math.PI;
    this.place(progress);
    return progress;
  }

  protected override place(progress: number) {
    this.angle.setValue(angleOf(progress));
  }

  protected override report(progress: number) {
    this.props.onEnd(roundTo(progress, 5));
  }

  override render() {
    const { isUpper, enabled, track, filling, icon, dotColor, readOut } = this.props;
    const { progress, isHeld } = this.state;
    const start = pointAt(ENDS[0], isUpper);
    const rotate = this.angle.interpolate({
      inputRange: [0, 180],
      outputRange: ["0deg", isUpper ? "180deg" : "-180deg"],
    });
    return (
      <View {...this.accessibility} style={styles.half}>
        <View pointerEvents="none" style={[styles.middle, isUpper && styles.below]}>
          <Arc isUpper={isUpper} shades={track} end={ENDS[1]} />
          {enabled && filling && (
            <Filling isUpper={isUpper} shades={filling} angle={this.angle} first={angleOf(progress)} />
          )}
          <Image
            source={icon}
            style={[styles.icon, { transform: [{ translateX: start.x }, { translateY: start.y }] }]}
          />
          {enabled && (
            <Animated.View style={[styles.dot, { transform: [{ rotate }, { translateX: -RADIUS }] }]}>
              <View style={[styles.core, { backgroundColor: dotColor(progress) }]} />
            </Animated.View>
          )}
          {isHeld && <Text style={styles.readOut}>{readOut(progress)}</Text>}
        </View>
        <TouchSurface {...this.touch} style={StyleSheet.absoluteFill} />
      </View>
    );
  }
}

/** From left to right, evenly spaced. */
export type Shades = readonly { color: string; opacity?: number }[];

interface ArcProps {
  isUpper: boolean;
  shades: Shades;
  /** In degrees, as the dot's angle. */
  end: number;
}

const Arc = React.memo(function Arc({ isUpper, shades, end }: ArcProps) {
  const id = React.useId();
  const [from, to] = [pointAt(ENDS[0], isUpper), pointAt(end, isUpper)];
  return (
    <Svg width={SIZE} height={SIZE} viewBox={`${-SIZE / 2} ${-SIZE / 2} ${SIZE} ${SIZE}`} style={styles.drawing}>
      <Defs>
        <LinearGradient id={id} gradientUnits="userSpaceOnUse" x1={from.x} x2={to.x} y1={0} y2={0}>
          {shades.map(({ color, opacity = 1 }, i) => (
            <Stop key={i} offset={i / (shades.length - 1 || 1)} stopColor={color} stopOpacity={opacity} />
          ))}
        </LinearGradient>
      </Defs>
      <Path
        d={`M${from.x} ${from.y} A${RADIUS} ${RADIUS} 0 0 ${isUpper ? 1 : 0} ${to.x} ${to.y}`}
        stroke={`url(#${id})`}
        strokeWidth={THICKNESS}
        strokeLinecap="round"
        fill="none"
      />
    </Svg>
  );
});

interface FillingProps extends Omit<ArcProps, "end"> {
  angle: Animated.Value;
  first: number;
}

/** The only part that is drawn anew as the finger moves. */
function Filling({ angle, first, ...arc }: FillingProps) {
  const [end, setEnd] = React.useState(first);
  React.useEffect(() => {
    const listener = angle.addListener(({ value }) => setEnd(value));
    return () => angle.removeListener(listener);
  }, [angle]);
  return <Arc {...arc} end={end} />;
}

const SIZE = scale(250);
const THICKNESS = scale(30);
/** Of the line in the middle of the arc. */
const RADIUS = (SIZE - THICKNESS) / 2;
/** Height of the touch area. */
const HEIGHT = SIZE / 2 + scale(10);
const DOT = scale(32);
const ICON = scale(24);

/** The two arcs don't touch. */
const ENDS = [10, 170] as const;
const angleOf = (progress: number) => clamp(progress * 180, ENDS[0], ENDS[1]);

/** Counted from the middle of the circle. */
const pointAt = (angle: number, isUpper: boolean): Point => ({
  x: -RADIUS * Math.cos((angle * Math.PI) / 180),
  y: (isUpper ? -1 : 1) * RADIUS * Math.sin((angle * Math.PI) / 180),
});

const styles = StyleSheet.create({
  half: { width: dimens.screenWidth, height: HEIGHT },
  middle: { position: "absolute", left: dimens.screenWidth / 2, top: 0 },
  below: { top: HEIGHT },
  drawing: { position: "absolute", left: -SIZE / 2, top: -SIZE / 2 },
  icon: { position: "absolute", left: -ICON / 2, top: -ICON / 2, width: ICON, height: ICON },
  dot: {
    position: "absolute",
    left: -DOT / 2,
    top: -DOT / 2,
    width: DOT,
    height: DOT,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: DOT / 2,
    backgroundColor: colors.white,
    // the track may be as white as the dot's rim; on all sides alike, for the dot turns as it goes
    boxShadow: "0 0 4px rgba(46, 48, 58, 0.4)",
  },
  core: { width: scale(24), height: scale(24), borderRadius: scale(12) },
  readOut: {
    position: "absolute",
    top: -HEIGHT - scale(24),
    width: scale(100),
    left: -scale(50),
    textAlign: "center",
    fontSize: dimens.fontSize16,
    color: colors.colorFontMain,
  },
});
