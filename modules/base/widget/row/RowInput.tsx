/*
 * Shows a text field in a row as wide as the screen. It holds no text itself and passes each
 * change straight to the caller.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { LineInput, type LineInputProps } from "../input/LineInput";

export function RowInput(props: LineInputProps) {
  // The field gets the props whole, and no separate `value` as in `CardInput`, which also has a
  // button to clear it.
  return (
    <View style={[styles.row, props.viewStyle]}>
      <LineInput input={props} look={styles.field} onChange={(text) => props.onChangeEvent?.(text)} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    width: dimens.screenWidth,
    height: scaleHeight(60),
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: scale(15),
    backgroundColor: colors.white,
  },
  field: { flex: 1, alignSelf: "stretch", fontSize: dimens.fontSize12, color: colors.colorFontRemark },
});
