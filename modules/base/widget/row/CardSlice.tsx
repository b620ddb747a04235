import type * as React from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";

export interface RowPlace {
  isFirst: boolean;
  isLast: boolean;
}

interface CardSliceProps extends RowPlace {
  viewStyle?: StyleProp<ViewStyle>;
  children?: React.ReactNode;
}

/** A row of a long list that reads as one card: only the first and the last have round corners. */
export const CardSlice = ({ isFirst, isLast, viewStyle, children }: CardSliceProps) => (
  <View style={[styles.slice, isFirst && styles.first, isLast && styles.last, viewStyle]}>{children}</View>
);

const { borderRadius } = dimens;
const styles = StyleSheet.create({
  slice: { width: scale(343), alignSelf: "center", backgroundColor: colors.white },
  first: { marginTop: dimens.upAndDownSpacing, borderTopLeftRadius: borderRadius, borderTopRightRadius: borderRadius },
  last: { borderBottomLeftRadius: borderRadius, borderBottomRightRadius: borderRadius },
});
