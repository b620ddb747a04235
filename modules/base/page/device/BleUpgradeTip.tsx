/*
 * Shows a fixed notice for a local upgrade, with the three things the user must keep to set off by
 * colour.
 */
import * as React from "react";
import { StyleSheet, Text } from "react-native";
import { colors } from "../../resource/colors";
import { dimens } from "../../resource/dimens";

/**
 * A Text nested in a Text flows within the sentence and inherits its size and line height, so this
 * style needs a colour alone.
 */
const duty = (text: string) => <Text style={styles.duty}>{text}</Text>;

/** What the user must see to while the phone itself upgrades a device. */
export const BleUpgradeTip = () => (
  <Text style={styles.tip}>
    {"本地升级，需要您在升级过程中，保持"}
    {duty("APP运行中")}
    {"、"}
    {duty("手机静置")}
    {"、并"}
    {duty("靠近待升级设备。")}
    {"否则可能由于连接的问题，导致升级失败。"}
  </Text>
);

const styles = StyleSheet.create({
  tip: {
    marginTop: dimens.upAndDownSpacing,
    marginHorizontal: dimens.outEdgeDistance + dimens.innerEdgeDistance,
    fontSize: dimens.fontSize12,
    lineHeight: dimens.setSpText(20),
    color: colors.colorFontRemark,
  },
  duty: { color: colors.colorFontMain },
});
