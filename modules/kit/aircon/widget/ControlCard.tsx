/*
 * Frames a control in a card, with the title and the current value above whatever children it is
 * given. The frame and the title's look are exported for cards that are laid out differently; the
 * padding and the top line stay private to this one.
 */
import * as React from "react";
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";

export interface ControlCardProps {
  title?: string;
  remark?: string;
  viewStyle?: StyleProp<ViewStyle>;
}

/** The white card of a control: its name and its value on the top line, the control below. */
export function ControlCard({ title, remark, viewStyle, children }: React.PropsWithChildren<ControlCardProps>) {
  // Later styles win, so viewStyle can override the frame as well as the padding.
  return (
    <View style={[cardStyles.card, styles.card, viewStyle]}>
      <View style={styles.line}>
        <Text style={cardStyles.title}>{title}</Text>
        <Text numberOfLines={1} style={styles.remark}>
          {remark}
        </Text>
      </View>
      {children}
    </View>
  );
}

export const cardStyles = StyleSheet.create({
  card: {
    width: scale(343),
    alignSelf: "center",
    marginBottom: dimens.upAndDownSpacing,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  title: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
});

/**
 * The remark takes the room that the title leaves and is cut to one line, so a long value doesn't
 * make the card higher.
 */
const styles = StyleSheet.create({
  card: { paddingTop: scale(14), paddingBottom: scale(12) },
  line: {
    flexDirection: "row",
    alignItems: "center",
    columnGap: scale(12),
    paddingHorizontal: dimens.innerEdgeDistance,
  },
  remark: { flex: 1, textAlign: "right", fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
});
