/*
 * Draws the battery line and, below it, a round button with the lock's state. The raw property
 * values are first turned into numbers, and each part appears only if its number makes sense, so a
 * lock can show a battery without a state or the reverse. The button works only for a locked lock
 * with a Bluetooth link; the press itself is left to the caller.
 */
import * as React from "react";
import { Image, ImageBackground, Pressable, StyleSheet, Text, View } from "react-native";
import { LOCK_STATE } from "../constant/commands";
import { colors, dimens, images, scale } from "../resource";
import { wholeNumber } from "../util/values";
import { strings } from "./strings";

interface LockStatusProps {
  /**
   * Comes straight from the lock's properties, so it may be absent or of another type.
   */
  lockState: unknown;
  /** Percent. */
  battery: unknown;
  /** The phone is linked: only then can it open the lock. */
  bluetoothStatus: boolean;
  onOpen: () => void;
}

/** Battery and state of the lock. What the lock hasn't reported is left out, never guessed. */
export function LockStatus({ lockState, battery, bluetoothStatus, onOpen }: LockStatusProps) {
  const state = wholeNumber(lockState);
  // An unreported value fails the test for 0 or more and drops the battery line. The bar is capped
  // at its full width: 76 fills 76 hundredths of it, 120 fills it just once over.
  const percent = wholeNumber(battery);
  // A state without a text gives undefined, which removes button, title and tip together.
  const title = strings.states[state];
  // Only this state gets the green disc and the closed lock. Each other state that has a text,
  // such as a door left open, is drawn in yellow and can't be pressed.
  const isLocked = state === LOCK_STATE.LOCKCLOSE;
  const canOpen = isLocked && bluetoothStatus;
  return (
    <View style={styles.status}>
      <View style={styles.battery}>
        {percent >= 0 && (
          <>
            <ImageBackground source={images.icon_battery()} style={styles.batteryIcon}>
              <View style={[styles.level, { width: (LEVEL_WIDTH * Math.min(percent, 100)) / 100 }]} />
            </ImageBackground>
            <Text style={styles.charge}>{strings.battery(battery)}</Text>
          </>
        )}
      </View>
      {title !== undefined && (
        <>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={strings.open}
            disabled={!canOpen}
            onPress={() => onOpen()}
          >
            <ImageBackground source={isLocked ? images.pic_bg_green() : images.pic_bg_yellow()} style={styles.disc}>
              <Image source={isLocked ? images.lock() : images.lock_on()} style={styles.lock} />
            </ImageBackground>
          </Pressable>
          <Text accessibilityLiveRegion="polite" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.tip}>{canOpen ? strings.openTip : ""}</Text>
        </>
      )}
    </View>
  );
}

/** The room inside the battery's outline. */
const LEVEL_WIDTH = scale(10);
/**
 * The minimum height keeps the room while nothing is reported yet, and the tip keeps its height
 * when its text is empty. The battery bar is centred in its icon: 7.7 above, 4.6 high, which
 * leaves 7.7 of 20 below.
 */
const styles = StyleSheet.create({
  status: { minHeight: scale(288), alignItems: "center" },
  battery: { height: scale(20), flexDirection: "row", alignItems: "center" },
  batteryIcon: { width: scale(20), height: scale(20), marginRight: scale(4) },
  level: {
    height: scale(4.6),
    marginTop: scale(7.7),
    marginLeft: scale(4.6),
    backgroundColor: colors.colorFontSubMain,
  },
  charge: { fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
  disc: { width: scale(208), height: scale(208), alignItems: "center", justifyContent: "center" },
  lock: { width: scale(64), height: scale(64) },
  title: {
    lineHeight: dimens.setSpText(32),
    fontSize: dimens.fontSize24,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  tip: {
    height: scale(24),
    lineHeight: dimens.setSpText(24),
    fontSize: dimens.fontSize12,
    color: colors.colorFontSubMain,
  },
});
