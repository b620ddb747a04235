/*
 * Draws one role as a card that behaves like a radio button. It holds no state: a press only calls
 * `onPressEvent`, and frame and tick change once the parent passes a new `isChecked`. The parent
 * therefore has to see to it that one choice replaces another.
 */
import * as React from "react";
import { Image, type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from "react-native";
import { colors, dimens, images, scale } from "../resource";
import type { Role } from "./roles";

/**
 * The card has no use for `roleType`; the page that lists the roles takes it as the key.
 */
interface RoleItemProps extends Omit<Role, "roleType"> {
  /**
   * Applied last, so it wins over the card's own styles and over the frame of a chosen card.
   */
  viewStyle?: StyleProp<ViewStyle>;
  onPressEvent: () => void;
}

/** What somebody who is invited may become, to choose. */
export const RoleItem = ({ title, remarkOne, remarkTheme, remarkTwo, ...props }: RoleItemProps) => (
  <TouchableOpacity
    accessibilityRole="radio"
    accessibilityLabel={title}
    aria-checked={props.isChecked}
    onPress={props.onPressEvent}
    style={[styles.card, props.isChecked && styles.chosen, props.viewStyle]}
  >
    <View style={styles.texts}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.remark}>
        {remarkOne}
        <Text style={styles.theme}>{` ${remarkTheme} `}</Text>
        {remarkTwo}
      </Text>
    </View>
    {props.isChecked && <Image source={images.agreeSelectIcon()} style={styles.tick} />}
  </TouchableOpacity>
);

/**
 * `chosen` is laid over `card` and replaces nothing but the border colour.
 */
const styles = StyleSheet.create({
  card: {
    width: scale(343),
    flexDirection: "row",
    alignItems: "center",
    marginTop: dimens.upAndDownSpacing,
    padding: dimens.innerEdgeDistance,
    // the frame is there before it shows: nothing moves
    borderWidth: scale(1.5),
    borderColor: colors.white,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  chosen: { borderColor: colors.colorTheme },
  texts: { flex: 1 },
  title: dimens.Font(dimens.fontSize16, colors.colorFontMain, dimens.setSpText(24)),
  remark: { marginTop: scale(4), ...dimens.Font(dimens.fontSize12, colors.colorFontSubMain, dimens.setSpText(20)) },
  theme: { color: colors.colorTheme },
  tick: { width: scale(24), height: scale(24), marginLeft: scale(12) },
});
