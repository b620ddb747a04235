/*
 * Rotates an image without end through one animated value, which an effect starts on mount and
 * stops on unmount.
 */
import * as React from "react";
import { Animated, Easing, type ImageSourcePropType, type ImageStyle } from "react-native";
import { useNativeDriver } from "../layout/nativeDriver";

interface TurningProps {
  source: ImageSourcePropType;
  /** Of one full turn. */
  turnMs: number;
  style: ImageStyle;
}

/** A picture that turns evenly for as long as it is shown. */
export function Turning({ source, turnMs: duration, style }: TurningProps) {
  const [turn] = React.useState(() => new Animated.Value(0));
  React.useEffect(() => {
    const spin = Animated.loop(Animated.timing(turn, { toValue: 1, duration, easing: Easing.linear, useNativeDriver }));
    spin.start();
    // A new `turnMs` also comes through here, so that the old loop stops before the next one
    // starts.
    return () => spin.stop();
  }, [turn, duration]);
  // 0 and 360 degrees look alike, which hides the jump back between rounds.
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ["0deg", "360deg"] });
  return <Animated.Image source={source} style={[style, { transform: [{ rotate }] }]} />;
}
