/*
 * Draws a `CardTick` with a red mark in front while deleting. The fixed props follow the spread
 * and so win over the caller's, but the caller's title style comes last and wins over the one
 * here.
 */
import { StyleSheet } from "react-native";
import { CardTick, type CardTickProps } from "../../base/widget/row/CardTick";
import { images, scale } from "../resource";

/** A message or a feedback in its list. */
export const DeletableRow = ({ isDeleting, ...card }: CardTickProps & { isDeleting: boolean }) => (
  <CardTick
    {...card}
    size="big"
    hiddenRightIcon
    leftIcon={isDeleting ? images.red_delete_icon() : undefined}
    leftIconStyle={styles.mark}
    titleStyle={[styles.rightText, card.titleStyle]}
  />
);

const styles = StyleSheet.create({
  mark: { width: scale(24), height: scale(24), marginRight: scale(12) },
  rightText: { flexShrink: 0, minWidth: 0 },
});
