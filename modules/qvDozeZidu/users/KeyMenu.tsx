import * as React from "react";
import { Modal, Pressable, StyleSheet, View } from "react-native";
import { Answer } from "../../base/widget/sheet/Answer";
import { colors, dimens, scale } from "../resource";
import { strings } from "./strings";

const ENTRY_HEIGHT = scale(44);

interface KeyMenuProps {
  /** The height on the screen of the row that was tapped. */
  y: number;
  entries: { title: string; onPress: () => void }[];
  /** Also before an entry's own action. */
  onClose: () => void;
}

/** What can be done with a key: a small panel level with its row. */
export function KeyMenu({ y, entries, onClose }: KeyMenuProps) {
  const lowest = dimens.screenHeight - (entries.length + 1) * ENTRY_HEIGHT;
  return (
    <Modal visible transparent animationType="none" onRequestClose={onClose}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={strings.closeMenu}
        onPress={onClose}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.panel, { top: Math.min(y - ENTRY_HEIGHT / 2, lowest) }]}>
        {entries.map(({ title, onPress }, i) => (
          <Answer
            key={title}
            text={title}
            style={[styles.entry, i > 0 && styles.line]}
            textStyle={styles.title}
            onPress={() => {
              onClose();
              onPress();
            }}
          />
        ))}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: "absolute",
    // clear of the arrow that opened it
    right: scale(68),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.colorFontMain,
  },
  entry: { height: ENTRY_HEIGHT, justifyContent: "center", paddingHorizontal: scale(16) },
  line: { borderTopWidth: dimens.hairlineWidth, borderTopColor: colors.colorFontSubMain },
  title: { fontSize: dimens.fontSize14, color: colors.white },
});
