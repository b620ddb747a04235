/*
 * Puts `BigButton` on a white ground with scaled padding above and below; title and press handler
 * pass straight through, so the page decides what a press does.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens } from "../../../base/resource/dimens";
import { BigButton } from "../../../base/widget/button/BigButton";

/** The white bar with the button that ends a page. */
export const FootBar = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <BigButton title={title} onPressEvent={onPress} viewStyle={styles.bar} />
);

const styles = StyleSheet.create({ bar: { paddingVertical: dimens.scale(12), backgroundColor: colors.white } });
