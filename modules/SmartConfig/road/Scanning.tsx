import * as React from "react";
import { Animated, Easing, Image, StyleSheet, View } from "react-native";
import { useNativeDriver } from "../../base/widget/layout/nativeDriver";
import { colors, images, scale } from "../resource";

const SPREAD_MS = 3000;
const RINGS = [0, 1 / 3, 2 / 3];

/** Rings that spread from the phone while it looks for devices, or from the device that it is adding. */
export function Scanning({ picture, isStill = false }: { picture?: string; isStill?: boolean }) {
  const [time] = React.useState(() => new Animated.Value(0));
  React.useEffect(() => {
    const spread = Animated.loop(
      Animated.timing(time, { toValue: 1, duration: SPREAD_MS, easing: Easing.linear, useNativeDriver }),
    );
    if (!isStill) spread.start();
    return () => spread.stop();
  }, [time, isStill]);
  return (
    <View style={styles.field}>
      {RINGS.map((start) => (
        <Animated.View key={start} style={[styles.ring, ringAt(time, start)]} />
      ))}
      <Image source={picture ? { uri: picture } : images.scanning()} style={styles.middle} />
    </View>
  );
}

/** Grows out of the middle and fades; `start` is how far it is when the others begin. */
function ringAt(time: Animated.Value, start: number) {
  const end = 1 - start;
  const inputRange = start === 0 ? [0, 1] : [0, end, end + 0.0001, 1];
  const along = (from: number, to: number) => {
    const at = (part: number) => from + (to - from) * part;
    return time.interpolate({ inputRange, outputRange: start === 0 ? [from, to] : [at(start), to, from, at(start)] });
  };
  return { opacity: along(0.5, 0), transform: [{ scale: along(0.36, 1) }] };
}

const SIZE = scale(260);
const styles = StyleSheet.create({
  field: { width: SIZE, height: SIZE, alignItems: "center", justifyContent: "center" },
  ring: {
    position: "absolute",
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: colors.colorTheme,
  },
  middle: { width: scale(112), height: scale(112) },
});
