import * as React from "react";
import { Image, type ImageSourcePropType, StyleSheet, TouchableOpacity } from "react-native";
import { scale } from "../resource";

const texts = { edit: (name: string) => `编辑${name}` };

interface EditCornerProps {
  /** What is edited. */
  name: string;
  icon: ImageSourcePropType;
  onPress: () => void;
}

/** The way from a card to its editor, in the card's upper right corner. */
export const EditCorner = ({ name, icon, onPress }: EditCornerProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={texts.edit(name)}
    onPress={onPress}
    style={styles.reach}
  >
    <Image source={icon} style={styles.icon} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  // larger than the icon, for the finger
  reach: {
    position: "absolute",
    top: 0,
    right: 0,
    paddingTop: scale(8),
    paddingRight: scale(8),
    paddingBottom: scale(20),
    paddingLeft: scale(20),
  },
  icon: { width: scale(20), height: scale(20) },
});
