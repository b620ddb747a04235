import * as React from "react";
import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { colors } from "./resource";

interface PressProps extends Omit<PressableProps, "style"> {
  style?: StyleProp<ViewStyle>;
  /** Looks pressed without a finger, too: until what was asked for is done. */
  isHeld?: boolean;
}

/** The touch area of a card: darker under the finger, whatever the card's colour or picture. */
export const Press = ({ style, isHeld, ...rest }: PressProps) => (
  <Pressable {...rest} style={({ pressed }) => [style, (pressed || isHeld) && styles.pressed]} />
);

const styles = StyleSheet.create({ pressed: { backgroundColor: colors.pressed } });
