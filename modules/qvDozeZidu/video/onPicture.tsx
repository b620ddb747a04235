/*
 * Draws three overlays: the quality switch, the clock of a recording and the thumbnail of a
 * snapshot. The switch keeps only whether its list is open; the quality comes in as a prop and a
 * choice goes out through onClick, so the name changes only when the owner passes a new value. The
 * clock needs no input, since it counts from its own mounting. Mounting it anew starts it at zero.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { phone } from "../../base/phone";
import { type Option, VIDEOQUALITY } from "../constant/options";
import { colors, dimens, scale } from "../resource";
import { durationText, getName } from "../util/values";
import { BAR_HEIGHT } from "./BottomBar";
import { strings } from "./strings";

// What lies on the picture of the live view.

interface VideoClaritySwitchProps {
  /**
   * The raw value, which getName looks up in VIDEOQUALITY. Only undefined falls back to 2; null is
   * looked up as it is.
   */
  StreamVideoQuality?: unknown;
  onClick: (quality: Option) => unknown;
}

/** The name of the quality; a tap opens the list of all, which only a choice closes. */
export function VideoClaritySwitch({ StreamVideoQuality = 2, onClick }: VideoClaritySwitchProps) {
  const [isOpen, setIsOpen] = React.useState(false);
  const shown = getName(StreamVideoQuality, VIDEOQUALITY);
  // The list closes before the choice is handed on, so it is gone even if the quality is refused
  // later.
  const choose = (quality: Option) => {
    setIsOpen(false);
    onClick(quality);
  };
  return (
    <View style={styles.qualities}>
      {isOpen ? (
        VIDEOQUALITY.map((quality, i) => (
          <TouchableOpacity
            key={quality.value}
            accessibilityRole="radio"
            aria-checked={quality.name === shown}
            onPress={() => choose(quality)}
            style={[styles.quality, i > 0 && styles.line]}
          >
            <Text style={[styles.text, quality.name === shown && styles.chosen]}>{quality.name}</Text>
          </TouchableOpacity>
        ))
      ) : (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={strings.quality}
          aria-valuetext={shown}
          onPress={() => setIsOpen(true)}
          style={styles.quality}
        >
          <Text style={styles.text}>{shown}</Text>
        </TouchableOpacity>
      )}
    </View>
  );
}

/** For how long it has been shown, by the clock. */
export function RecordTime() {
  const [seconds, setSeconds] = React.useState(0);
  React.useEffect(() => {
    const start = Date.now();
    // The seconds come from the clock and not from counted ticks, so late ticks don't add up to an
    // error: a tick 65,020 ms after the start shows 65.
    const ticker = setInterval(() => setSeconds(Math.round((Date.now() - start) / 1000)), 1000);
    // Without this the ticker would go on setting state after the clock has left the screen.
    return () => clearInterval(ticker);
  }, []);
  return (
    <View style={styles.recording}>
      <View style={styles.dot} />
      <Text style={styles.text}>{durationText(seconds)}</Text>
    </View>
  );
}

export const Thumbnail = ({ path }: { path: string }) => (
  <Image accessibilityLabel={strings.thumbnail} source={{ uri: phone.fileAddress(path) }} style={styles.thumbnail} />
);

const EDGE = scale(16);
/**
 * The const assertion keeps "absolute" a literal type, which the styles that spread this object
 * need.
 */
const pill = { position: "absolute", borderRadius: scale(20), backgroundColor: "rgba(0, 0, 0, 0.5)" } as const;
const styles = StyleSheet.create({
  text: { fontSize: dimens.fontSize14, fontVariant: ["tabular-nums"], color: colors.white },
  chosen: { color: colors.colorTheme },
  qualities: { ...pill, right: EDGE, bottom: BAR_HEIGHT + EDGE },
  quality: { width: scale(64), height: scale(40), alignItems: "center", justifyContent: "center" },
  line: { borderTopWidth: dimens.hairlineWidth, borderTopColor: "rgba(255, 255, 255, 0.4)" },
  recording: {
    ...pill,
    left: EDGE,
    top: EDGE,
    height: scale(28),
    paddingHorizontal: scale(12),
    flexDirection: "row",
    alignItems: "center",
  },
  dot: {
    width: scale(8),
    height: scale(8),
    marginRight: scale(6),
    borderRadius: scale(4),
    backgroundColor: colors.red,
  },
  thumbnail: {
    position: "absolute",
    left: EDGE,
    bottom: BAR_HEIGHT + EDGE,
    width: scale(88),
    height: scale(56),
    borderRadius: scale(6),
    borderWidth: 1,
    borderColor: colors.white,
  },
});
