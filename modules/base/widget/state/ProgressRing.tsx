import { clamp } from "es-toolkit/math/clamp";
import * as React from "react";
import { Animated, Easing, StyleSheet, View } from "react-native";
import Svg, { Circle, type CircleProps } from "react-native-svg";
import { colors } from "../../resource/colors";

interface ProgressRingProps {
  /** What it measures, for those who can't see it. */
  label: string;
  /** The filled share, clockwise from the top. */
  percent: number;
  /** Outer diameter. */
  size: number;
  stroke: number;
  /** Stands in the middle. */
  children?: React.ReactNode;
}

const TRACK = "#E3E3E8";
/** A smaller step, in percent, is no more than a pixel or two: not worth the frames of a glide. */
const SMALL_STEP = 0.25;

/** `Animated` adds `collapsable`, which a browser doesn't know as an attribute. */
class Arc extends React.Component<CircleProps & { collapsable?: boolean }> {
  override render() {
    const { collapsable: _, ...circle } = this.props;
    return <Circle {...circle} />;
  }
}
const AnimatedArc = Animated.createAnimatedComponent(Arc);

/** A ring in the theme colour that glides to each new share. */
export function ProgressRing({ label, percent, size, stroke, children }: ProgressRingProps) {
  const share = clamp(percent || 0, 0, 100);
  const [shown] = React.useState(() => new Animated.Value(share));
  const last = React.useRef(share);
  React.useLayoutEffect(() => {
    const duration = Math.abs(share - last.current) < SMALL_STEP ? 0 : 400;
    last.current = share;
    // the system's own thread can't move the dashes of a line
    const glide = Animated.timing(shown, { toValue: share, duration, easing: Easing.linear, useNativeDriver: false });
    glide.start();
    return () => glide.stop();
  }, [share, shown]);

  const middle = size / 2;
  const r = middle - stroke / 2;
  const length = 2 * Math.PI * r;
  const circle = { cx: middle, cy: middle, r, fill: "none", strokeWidth: stroke };
  return (
    <View style={[styles.ring, { width: size, height: size }]}>
      <View
        accessible
        accessibilityRole="progressbar"
        accessibilityLabel={label}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(share)}
        style={StyleSheet.absoluteFill}
      >
        <Svg width={size} height={size}>
          <Circle {...circle} stroke={TRACK} />
          <AnimatedArc
            {...circle}
            stroke={colors.colorTheme}
            strokeLinecap={share > 0 ? "round" : "butt"}
            strokeDasharray={[length, length]}
            strokeDashoffset={shown.interpolate({ inputRange: [0, 100], outputRange: [length, 0] })}
            transform={`rotate(-90 ${middle} ${middle})`}
          />
        </Svg>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ ring: { alignItems: "center", justifyContent: "center" } });
