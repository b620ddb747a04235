/*
 * Lays a small menu over a dimmed page and reports either a cancel or the index of the chosen
 * entry. It never hides itself: the owner has to change `show` after either event. The texts serve
 * as keys, so they must differ, and their order decides what each index means to the owner.
 */
import * as React from "react";
import { Modal, Pressable, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors, dimens, scale, strings } from "./resource";

const close = "关闭";

interface AddModalProps {
  show: boolean;
  /** A press beside the menu, or the system's back key. */
  onCancle: () => void;
  /** An entry was chosen, by its place in `strings.addArr`. */
  onGoToPange: (index: number) => void;
}

/** The menu under the "+" of the tabs. */
export const AddModal = ({ show, onCancle, onGoToPange }: AddModalProps) => (
  <Modal visible={show} transparent animationType="none" statusBarTranslucent onRequestClose={onCancle}>
    <Pressable accessibilityRole="button" accessibilityLabel={close} onPress={onCancle} style={styles.backdrop} />
    <View role="menu" style={styles.menu}>
      {strings.addArr.map((text, i) => (
        <TouchableOpacity key={text} accessibilityRole="menuitem" onPress={() => onGoToPange(i)} style={styles.entry}>
          <Text style={styles.text}>{text}</Text>
        </TouchableOpacity>
      ))}
    </View>
  </Modal>
);

/**
 * The height fits three entries: 3 × 46 plus 2 × 6 of padding is 150, so another entry needs a
 * taller menu. The opacity belongs to the backdrop, a sibling of the menu, which therefore stays
 * opaque.
 */
const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.modalBackgroundColor, opacity: 0.5 },
  menu: {
    position: "absolute",
    top: scale(72),
    right: scale(16),
    width: scale(156),
    height: scale(150),
    paddingVertical: scale(6),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  entry: { height: scale(46), justifyContent: "center", paddingHorizontal: scale(20) },
  text: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
});
