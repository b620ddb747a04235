import * as React from "react";
import { StyleSheet } from "react-native";
import { dimens } from "../../base/resource/dimens";
import { BigButton } from "../../base/widget/button/BigButton";

/** The button that stays at the lower end of a schedule's page. */
export const FootButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <BigButton title={title} onPressEvent={onPress} viewStyle={styles.foot} />
);

const styles = StyleSheet.create({ foot: { paddingTop: dimens.upAndDownSpacing, paddingBottom: dimens.scale(16) } });
