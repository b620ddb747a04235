/*
 * Renders one motor as a checkbox row that keeps no state of its own: text, colour and tick all
 * follow from the motor's status and its failure reason. A tap on the row calls `onSelect`, and a
 * failed motor also gets a button that calls `onRetry`.
 */
import * as React from "react";
import { Image, StyleSheet, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { scale } from "../../base/resource/dimens";
import { images } from "../../base/resource/images";
import { PillButton } from "../../base/widget/button/PillButton";
import { TouchBox } from "../../base/widget/button/TouchBox";
import { BoundDevice, boundRow } from "../../kit/lampGroup/DeviceItem";
import { strings } from "../strings";
import { MOTOR_STATUS, hasFailed, isTicked, type MotorEntry, type MotorStatus } from "./status";

/**
 * A failure's text ends in a comma because the reason is appended to it: "绑定失败, " and "设备忙" give
 * "绑定失败, 设备忙". BIND_SUCCESS has no text; its tick says enough.
 */
const TEXTS: Partial<Record<MotorStatus, string>> = {
  [MOTOR_STATUS.NEED_BIND]: strings.toBind,
  [MOTOR_STATUS.NEED_UNBIND]: strings.toUnbind,
  [MOTOR_STATUS.BINDING]: strings.binding,
  [MOTOR_STATUS.UNBINDING]: strings.unbinding,
  [MOTOR_STATUS.BIND_FAIL]: `${strings.notBound}, `,
  [MOTOR_STATUS.UNBIND_FAIL]: `${strings.notUnbound}, `,
};

interface DeviceItemProps {
  motor: MotorEntry;
  onSelect: () => void;
  onRetry: () => void;
}

/** The row of a motor: what is to become of it, or why that failed. */
export function DeviceItem({ motor, onSelect, onRetry }: DeviceItemProps) {
  // The empty default keeps `concat` from writing "undefined" behind the text of a motor without a
  // reason.
  const { DEVICE_STATUS: status, failureReason = "" } = motor;
  const isTick = isTicked(status);
  return (
    <TouchBox onPressEvent={onSelect} style={[boundRow, styles.row]}>
      <View accessible accessibilityRole="checkbox" aria-checked={isTick} style={styles.label}>
        <BoundDevice
          name={motor.nickName}
          roomName={motor.roomName}
          icon={motor.iconUrl}
          state={status && TEXTS[status]?.concat(failureReason)}
          color={hasFailed(status) ? colors.red : colors.colorTheme}
        />
      </View>
      {hasFailed(status) && <PillButton title={strings.retry} onPress={onRetry} style={styles.retry} />}
      <Image source={isTick ? images.agreeSelectIcon() : images.agreeUnSelectIcon()} style={styles.tick} />
    </TouchBox>
  );
}

const styles = StyleSheet.create({
  row: { width: scale(343) },
  label: { flex: 1, flexDirection: "row", alignItems: "center", columnGap: scale(12) },
  retry: { backgroundColor: colors.colorBackground },
  tick: { width: scale(24), height: scale(24) },
});
