/*
 * Draws one row with the picture and name of a device and, at its end, either the progress of the
 * upgrade or a button that asks for it. The row keeps no state: the page passes in the task and
 * the progress, and a press goes back to it through onClickUpgrade.
 */
import * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { TASK_PROVIDER_MODE } from "../../constant/upgrade";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { strings } from "../../resource/strings";
import type { ShownTask } from "../../store/upgrade/UpgradeProvider";
import { PillButton } from "../../widget/button/PillButton";
import { UpgradeProgress } from "./UpgradeProgress";

const { ota: texts } = strings;

interface TaskViewProps {
  task?: Partial<ShownTask>;
  /** Percent. */
  progress?: number;
  upgrading?: boolean;
  onClickUpgrade?: () => void;
}

/** A device with new firmware waiting for it, or on its way. */
export function TaskView({ task = {}, progress = 0, upgrading = false, onClickUpgrade }: TaskViewProps) {
  // A sleeping device matters here just for an upgrade over BLE: that mode with lowPowerDevice 1
  // gives the title toActivate, while 0 or another mode gives upgrade.
  const mustBeWoken = task.provider?.mode === TASK_PROVIDER_MODE.BLE && task.lowPowerDevice === 1;
  // Progress is cut, not rounded: 99.7 becomes 99, so the word for installing can't appear before
  // a full 100, and 0.6 still counts as 0.
  return (
    <View style={styles.row}>
      <Image source={{ uri: task.productImage }} style={styles.picture} />
      <Text numberOfLines={1} style={styles.name}>
        {task.deviceNickName}
      </Text>
      {upgrading ? (
        <UpgradeProgress percent={Math.trunc(progress)} />
      ) : (
        <PillButton
          isDebounced
          isFilled
          title={mustBeWoken ? texts.toActivate : texts.upgrade}
          onPress={() => onClickUpgrade?.()}
        />
      )}
    </View>
  );
}

/**
 * The name takes the width that picture and button leave, and a long one is cut to a single line.
 */
const styles = StyleSheet.create({
  row: {
    width: scale(343),
    height: scaleHeight(60),
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "center",
    marginTop: dimens.upAndDownSpacing,
    paddingHorizontal: dimens.innerEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  picture: { width: scale(28), height: scale(28), marginRight: scale(12) },
  name: { flex: 1, marginRight: scale(12), fontSize: dimens.fontSize16, color: colors.colorFontMain },
});
