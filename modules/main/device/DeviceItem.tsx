/*
 * Draws one `DeviceCard` and passes the user's taps on. What it shows comes from the card's
 * observable state, so a push or a reload redraws this item without its list. A tap on the body
 * hands the card to `controllerEvent` and changes nothing here by itself: picture and text follow
 * once the card's data does. The arrow works apart from that, also for a device that is offline or
 * has nothing to switch.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { DebounceTouchableOpacity } from "../../base/widget/button/DebounceTouchableOpacity";
import { Press } from "../Press";
import { colors, dimens, images, scale, strings } from "../resource";
import type { DeviceCard } from "./DeviceCard";
import { openDevice } from "./openDevice";

const texts = { online: "在线", open: (name: string) => `${name}详情` };

/**
 * The card's style uses the same constant, so a layout that counts on it stays in step with what
 * is drawn.
 */
export const CARD_HEIGHT = scale(113);

/**
 * The order matters. `isOn` comes from the last known property and can still be true for an
 * offline device, so offline is asked first. Undefined, as for a sensor, must be told from false
 * before the check for off. A BrightValue of 750 gives a brightness of 75 and adds "75%"; 0 adds
 * nothing.
 */
function statusText({ isOnline, isOn, brightness }: DeviceCard): string {
  if (!isOnline) return strings.familyMain.offline;
  if (isOn === undefined) return texts.online;
  if (!isOn) return strings.familyMain.off;
  return strings.familyMain.on + (brightness ? `${brightness}%` : "");
}

interface DeviceItemProps {
  ref?: React.Ref<View>;
  /**
   * The store keeps the same object when the list is loaded again, so news arrives through its
   * observables and not through a new prop.
   */
  card: DeviceCard;
  /** The card's body was pressed. */
  controllerEvent: (card: DeviceCard) => void;
}

/** A device in the list: a tap on it switches the device, its arrow opens the panel. */
export const DeviceItem = observer(function DeviceItem({ ref, card, controllerEvent }: DeviceItemProps) {
  const { data, isOnline, canSwitch, isSwitching } = card;
  // The comparison with true turns an undefined `isOn` into a plain false, which `aria-checked`
  // needs for a switch of unknown state.
  const isLit = isOnline && card.isOn === true;
  const status = statusText(card);
  // Offline devices and those without a switch get the closed picture too.
  const picture = isLit ? data.openIconUrl : data.closeIconUrl;
  return (
    <View ref={ref} style={[styles.card, !isOnline && styles.offline]}>
      <Press
        accessibilityRole={canSwitch ? "switch" : undefined}
        accessibilityLabel={data.nickName}
        aria-checked={canSwitch ? isLit : undefined}
        aria-busy={isSwitching}
        aria-valuetext={status}
        disabled={!canSwitch}
        onPress={() => controllerEvent(card)}
        isHeld={isSwitching}
        style={styles.body}
      >
        <Image source={{ uri: picture }} style={styles.picture} />
        <Text numberOfLines={1} style={styles.name}>
          {data.nickName}
        </Text>
        <Text numberOfLines={1} style={[styles.status, isLit && styles.lit]}>
          {status}
        </Text>
      </Press>
      <DebounceTouchableOpacity
        accessibilityLabel={texts.open(data.nickName)}
        onPress={() => openDevice(data)}
        style={styles.arrowReach}
      >
        <Image source={images.moreActionIcon()} style={styles.arrow} />
      </DebounceTouchableOpacity>
    </View>
  );
});

/**
 * `arrowReach` lies over the body's corner and takes the taps there. Before scaling it measures 34
 * + 18 + 14 = 66 across and 14 + 18 + 20 = 52 down, around an arrow of 18.
 */
const styles = StyleSheet.create({
  card: {
    width: scale(167),
    height: CARD_HEIGHT,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
    overflow: "hidden",
  },
  offline: { opacity: 0.5 },
  body: { flex: 1, padding: scale(14), paddingBottom: scale(12) },
  picture: { width: scale(32), height: scale(32) },
  name: {
    marginTop: "auto",
    fontSize: dimens.fontSize14,
    lineHeight: dimens.setSpText(20),
    color: colors.colorFontMain,
  },
  status: { fontSize: dimens.fontSize12, lineHeight: dimens.setSpText(18), color: colors.colorFontSubMain },
  lit: { color: colors.textOn },
  // larger than the arrow, for the finger
  arrowReach: {
    position: "absolute",
    top: 0,
    right: 0,
    paddingTop: scale(14),
    paddingRight: scale(14),
    paddingBottom: scale(20),
    paddingLeft: scale(34),
  },
  arrow: { width: scale(18), height: scale(18) },
});
