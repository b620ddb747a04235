/*
 * Fills the custom slot of `CardBase` with a device's state and, if the caller wants it, a button
 * to find the device. The base class gets the other props unchanged.
 */
import * as React from "react";
import { StyleSheet, Text } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { PillButton } from "../../base/widget/button/PillButton";
import { CardBase, type CardBaseProps } from "../../base/widget/row/CardBase";
import { strings } from "./resource/strings";

const texts = strings.subDevices;

interface SubDeviceCardProps extends CardBaseProps {
  isOnline: boolean;
  /** Without it the card has no "查找". */
  onFind?: () => void;
}

export class SubDeviceCard extends CardBase<SubDeviceCardProps> {
  override customComponent(): React.ReactNode {
    const { isOnline, onFind } = this.props;
    // The button hangs on `onFind` alone, so an offline device keeps it as long as a handler is
    // passed.
    return (
      <>
        {onFind && <PillButton title={texts.find} onPress={onFind} style={styles.find} />}
        <Text style={[styles.status, isOnline && styles.online]}>{isOnline ? texts.online : texts.offline}</Text>
      </>
    );
  }
}

/**
 * `online` comes after `status` in the style array: its colour wins, while margin and size stay.
 */
const styles = StyleSheet.create({
  find: { marginLeft: scale(8), backgroundColor: colors.colorBackground },
  status: { marginLeft: scale(12), fontSize: dimens.fontSize14, color: colors.colorFontRemark },
  online: { color: colors.colorFontMain },
});
