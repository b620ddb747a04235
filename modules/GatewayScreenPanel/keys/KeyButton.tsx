import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images } from "../resource/images";

interface KeyButtonProps {
  /** Of the key, for those who can't see which one it is. */
  name: string;
  /** What it drives. */
  duty: string;
  onPress: () => void;
}

/** A key, drawn as it sits on the gateway. */
export const KeyButton = ({ name, duty, onPress }: KeyButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={`${name}: ${duty}`}
    activeOpacity={0.8}
    onPress={onPress}
    style={styles.key}
  >
    <Image source={images.iconBall()} style={styles.mark} />
    <Text numberOfLines={1} style={styles.duty}>
      {duty}
    </Text>
    <Image source={images.switchEdit()} style={styles.mark} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  key: {
    height: scale(56),
    flexDirection: "row",
    alignItems: "center",
    columnGap: scale(10),
    paddingHorizontal: scale(16),
    backgroundColor: "#454d60",
  },
  mark: { width: scale(16), height: scale(16) },
  duty: { flex: 1, fontSize: dimens.fontSize14, color: colors.white },
});
