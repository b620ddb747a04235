import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../base/resource/colors";
import { scale } from "../../base/resource/dimens";
import { CardText } from "../../base/widget/row/CardText";
import type { SwitchKeyRecord } from "./keys";
import { strings } from "./resource/strings";

interface KeyCardProps {
  of: SwitchKeyRecord;
  /** The name of what it is bound to. */
  duty?: string;
  onPress?: () => void;
}

/** A key or the knob: where it lies on the switch, and what it does. */
export const KeyCard = ({ of: { iconVo }, duty, onPress }: KeyCardProps) => (
  <CardText
    size="big"
    leftIcon={iconVo?.iconImage ? { uri: iconVo.iconImage } : undefined}
    leftIconStyle={styles.picture}
    leftTitle={iconVo?.iconName}
    leftRemarkText={iconVo?.iconDesc}
    title={duty ?? strings.notBind}
    titleStyle={duty !== undefined && styles.bound}
    hiddenRightRowIcon={!onPress}
    onPressEvent={onPress}
  />
);

const styles = StyleSheet.create({
  picture: { width: scale(40), height: scale(40), marginRight: scale(12) },
  bound: { color: colors.colorFontSubMain },
});
