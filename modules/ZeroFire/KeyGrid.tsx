/*
 * Draws the keys of a switch side by side and reports a tap by the key's `element`; what follows
 * is up to the caller. `element` also serves as the React key, so it must be unique in the list. A
 * key whose name is missing or empty shows the text for unnamed ones.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import type { SwitchKeyEntry } from "./Api";
import { colors, dimens, images, scale, strings } from "./resource";

/** The face of a switch: its keys share the width. */
export const KeyGrid = ({ keys, onKey }: { keys: readonly SwitchKeyEntry[]; onKey: (element: string) => void }) => (
  <View style={styles.plate}>
    {keys.map(({ element, nickName }) => (
      <TouchableOpacity
        key={element}
        accessibilityRole="button"
        activeOpacity={0.8}
        onPress={() => onKey(element)}
        style={styles.key}
      >
        <Image source={images.switch_one()} resizeMode="stretch" style={styles.face} />
        <Image source={images.icon_switch_edit()} style={styles.mark} />
        <Text numberOfLines={3} style={styles.name}>
          {nickName || strings.unnamed}
        </Text>
      </TouchableOpacity>
    ))}
  </View>
);

/**
 * With a scale of 1, two keys get (220 - 1) / 2 = 109.5 points each. The face is positioned
 * absolutely and takes no room, so the mark and the name lie on it instead of below.
 */
const styles = StyleSheet.create({
  plate: {
    width: scale(220),
    height: scale(210),
    flexDirection: "row",
    // less than a whole point would vanish on a narrow screen
    columnGap: Math.max(1, scale(1)),
    overflow: "hidden",
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
    boxShadow: "0 10px 28px rgba(46, 48, 58, 0.22)",
  },
  key: { flex: 1, alignItems: "center" },
  face: { position: "absolute", width: "100%", height: "100%" },
  mark: { width: scale(12), height: scale(12), marginTop: scale(80) },
  name: {
    marginTop: scale(10),
    paddingHorizontal: scale(6),
    textAlign: "center",
    fontSize: dimens.fontSize14,
    color: colors.white,
  },
});
