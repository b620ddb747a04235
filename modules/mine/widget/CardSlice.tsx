import type * as React from "react";
import { StyleSheet, View } from "react-native";
import { colors, dimens } from "../resource";

export interface RowPlace {
  isFirst: boolean;
  isLast: boolean;
}

/** A row of a long list that reads as one card: only the first and the last have round corners. */
export const CardSlice = ({ isFirst, isLast, children }: React.PropsWithChildren<RowPlace>) => (
  <View style={[styles.slice, isFirst && styles.first, isLast && styles.last]}>{children}</View>
);

const { borderRadius } = dimens;
const styles = StyleSheet.create({
  slice: { width: dimens.scale(343), alignSelf: "center", backgroundColor: colors.white },
  first: { marginTop: dimens.upAndDownSpacing, borderTopLeftRadius: borderRadius, borderTopRightRadius: borderRadius },
  last: { borderBottomLeftRadius: borderRadius, borderBottomRightRadius: borderRadius },
});
