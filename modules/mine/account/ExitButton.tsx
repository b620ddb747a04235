import * as React from "react";
import { StyleSheet } from "react-native";
import { BigWhiteButton } from "../../base/widget/button/BigWhiteButton";
import { colors, scale } from "../resource";

/** A way out of the account, below the card of its page. */
export const ExitButton = ({ title, onPress }: { title: string; onPress: () => unknown }) => (
  <BigWhiteButton title={title} viewStyle={styles.box} titleStyle={styles.title} onPressEvent={() => void onPress()} />
);

const styles = StyleSheet.create({ box: { marginTop: scale(32) }, title: { color: colors.red } });
