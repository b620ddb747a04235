/*
 * Draws one row of a list of devices that are being bound: picture, names and a state line on the
 * left, buttons on the right. The status picks words and colour from one table and decides about
 * the buttons: by default none while the device waits, a retry in the find button's place after a
 * failure, the caller's own once it has joined. The left part and the row's style are exported
 * too, so that another row can set different controls beside the same picture and text.
 */
import * as React from "react";
import { type ColorValue, Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images } from "../../base/resource/images";
import { FindAndRemove } from "../../base/widget/row/RowFindAndRemove";
import { DEVICE_STATUS, type DeviceStatus } from "../../base/constant/link";
import { strings } from "./strings";

const { NEED_BIND, BIND_SUCCESS, BIND_FAIL } = DEVICE_STATUS;

export interface DeviceItemProps {
  name?: string;
  roomName?: string;
  /** Address of the device's picture. */
  icon?: string;
  /**
   * Left out, it counts as BIND_SUCCESS.
   */
  status?: DeviceStatus;
  /**
   * Follows the failure words with no separator between them. It shows only for BIND_FAIL, and not
   * where `stateText` is given.
   */
  failureReason?: string;
  /** In place of the words for its state. */
  stateText?: string;
  onFind?: () => void;
  onRemove?: () => void;
  onRetry?: () => void;
  findTxt?: string;
  removeTxt?: string;
  canTest?: boolean;
  canRemove?: boolean;
  /** For a list whose records bring no picture. */
  hidesIcon?: boolean;
  /** "重试" and "移除" also while it waits. */
  actsWhileWaiting?: boolean;
  viewStyle?: StyleProp<ViewStyle>;
}

/**
 * Keyed by DeviceStatus, so a new status doesn't compile until it has its words and colour here.
 */
const STATES: Record<DeviceStatus, { text: string; color: ColorValue }> = {
  [NEED_BIND]: { text: strings.adding, color: colors.colorTheme },
  [BIND_SUCCESS]: { text: strings.added, color: "rgba(78, 192, 93, 1)" },
  [BIND_FAIL]: { text: strings.failureReason, color: colors.red },
};

/** The row of a device in a bind loop: what has become of it, and what can be done about that. */
export function DeviceItem({ status = BIND_SUCCESS, failureReason = "", ...row }: DeviceItemProps) {
  const { text, color } = STATES[status];
  // Spread after the caller's properties, so these win: with BIND_FAIL the find button reads
  // "retry" and calls `onRetry`, even where the caller passed `canTest` as false because the lamp
  // has no way to show itself.
  const buttons = status === BIND_SUCCESS ? {} : { findTxt: strings.retry, onFind: row.onRetry, canTest: true };
  return (
    <View style={[styles.row, row.viewStyle]}>
      <BoundDevice
        {...row}
        state={row.stateText ?? (status === BIND_FAIL ? text + failureReason : text)}
        color={color}
      />
      {(status !== NEED_BIND || row.actsWhileWaiting) && (
        <FindAndRemove {...row} {...buttons} findViewStyle={styles.find} />
      )}
    </View>
  );
}

type BoundDeviceProps = Pick<DeviceItemProps, "name" | "roomName" | "icon" | "hidesIcon"> & {
  /**
   * Undefined leaves the line out; an empty string still keeps its place.
   */
  state?: string;
  color: ColorValue;
};

/** The left part of a `boundRow`: picture, names, and the line that tells the state. */
export const BoundDevice = ({ name, roomName, icon, hidesIcon, state, color }: BoundDeviceProps) => (
  <>
    {!hidesIcon && <Image source={icon ? { uri: icon } : images.default()} style={styles.icon} />}
    <View style={styles.texts}>
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.room}>
          {roomName}
        </Text>
      </View>
      {state !== undefined && (
        <Text accessibilityLiveRegion="polite" numberOfLines={2} style={[styles.state, { color }]}>
          {state}
        </Text>
      )}
    </View>
  </>
);

const styles = StyleSheet.create({
  row: {
    minHeight: scale(68),
    flexDirection: "row",
    alignItems: "center",
    columnGap: scale(12),
    paddingHorizontal: scale(16),
    paddingVertical: scale(10),
  },
  icon: { width: scale(32), height: scale(32) },
  texts: { flex: 1, rowGap: scale(4) },
  names: { flexDirection: "row", alignItems: "baseline", columnGap: scale(6) },
  name: { flexShrink: 1, fontSize: dimens.fontSize14, color: colors.colorFontMain },
  room: { flexShrink: 0, maxWidth: "40%", fontSize: dimens.fontSize12, color: colors.colorFontRemark },
  state: { fontSize: dimens.fontSize12 },
  find: { backgroundColor: colors.colorBackground },
});

export const boundRow = styles.row;
