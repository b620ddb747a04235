/*
 * Shows a schedule as a big card with time, remark and switch, and keeps no state: a flip only
 * calls `onSwitch`, and `status` has to come back changed from the owner.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { CardSwitch } from "../../base/widget/row/CardSwitch";

interface ScheduleRowProps {
  time?: string;
  /** Days and action in words. */
  remark: string;
  /**
   * Both 0 and undefined grey the time; the switch gets the value as it is.
   */
  status?: number;
  onPress: () => void;
  onSwitch: () => void;
}

/** A clock schedule in its list. */
export const ScheduleRow = ({ time, remark, status, onPress, onSwitch }: ScheduleRowProps) => (
  <CardSwitch
    size="big"
    leftTitle={time}
    leftTitleStyle={[styles.time, !status && styles.disabled]}
    leftRemarkText={remark}
    leftRemarkTextStyle={styles.remark}
    onPressEvent={onPress}
    switchValue={status}
    switchOnPressEvent={onSwitch}
  />
);

const styles = StyleSheet.create({
  time: { fontSize: dimens.fontSize24, lineHeight: dimens.setSpText(30), fontVariant: ["tabular-nums"] },
  disabled: { color: colors.colorFontRemark },
  remark: { marginTop: scale(2) },
});
