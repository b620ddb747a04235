/*
 * Lays out a device's icon and name with up to two buttons, one to find it and one to remove it.
 * `RowFindAndRemove` draws the whole row and hands its props on to `FindAndRemove`, which other
 * rows can use alone. Neither keeps state: a press just calls the caller's handler, if there is
 * one.
 */
import * as React from "react";
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { PillButton } from "../button/PillButton";

export interface RowFindAndRemoveProps {
  name?: string;
  icon?: ImageSourcePropType;
  onFind?: () => void;
  onRemove?: () => void;
  findTxt?: string;
  removeTxt?: string;
  viewStyle?: StyleProp<ViewStyle>;
  /**
   * Applies to the find button only; the remove button keeps its fixed style.
   */
  findViewStyle?: StyleProp<ViewStyle>;
  /**
   * Governs the find button: `false` takes it away, and leaving it out shows it.
   */
  canTest?: boolean;
  canRemove?: boolean;
}

/** A device that can be made to show itself, and taken off the list. */
export function RowFindAndRemove(props: RowFindAndRemoveProps) {
  const { name, icon } = props;
  return (
    <View style={[styles.row, props.viewStyle]}>
      {icon && <Image source={icon} style={styles.icon} />}
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <FindAndRemove {...props} />
    </View>
  );
}

/** Its two buttons, for a row that says more of its device. */
export function FindAndRemove(props: Omit<RowFindAndRemoveProps, "name" | "icon" | "viewStyle">) {
  // The defaults step in only for props that are undefined, so an empty title passed on purpose
  // stays empty.
  const { findTxt = "查找", removeTxt = "移除", canTest = true, canRemove = true } = props;
  // Each `reach` leaves out the side that faces the other button, so the two don't both extend
  // into the gap between them. The fragment adds no box of its own: the buttons become direct
  // children of the caller's row, which has to set the direction and spacing, as `columnGap` does
  // here.
  return (
    <>
      {canTest && (
        <PillButton
          title={findTxt}
          onPress={() => props.onFind?.()}
          reach={{ top: 20, bottom: 20, left: 20 }}
          style={[styles.button, props.findViewStyle]}
          textStyle={styles.buttonText}
        />
      )}
      {canRemove && (
        <PillButton
          title={removeTxt}
          onPress={() => props.onRemove?.()}
          reach={{ top: 20, bottom: 20, right: 20 }}
          style={[styles.button, styles.remove]}
          textStyle={[styles.buttonText, styles.removeText]}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    height: scaleHeight(60),
    flexDirection: "row",
    alignItems: "center",
    columnGap: scale(12),
    paddingHorizontal: scale(16),
    borderTopWidth: dimens.hairlineWidth,
    borderTopColor: colors.colorBorder,
    backgroundColor: colors.colorBackground,
  },
  icon: { width: scale(32), height: scale(32) },
  name: { flex: 1, fontSize: dimens.fontSize14, color: colors.colorFontMain },
  button: {
    width: scale(48),
    height: scaleHeight(26),
    paddingHorizontal: 0,
    borderRadius: dimens.borderRadius,
  },
  remove: { backgroundColor: "rgba(254, 56, 36, 0.09)" },
  buttonText: { fontSize: dimens.fontSize12 },
  removeText: { color: colors.red },
});
