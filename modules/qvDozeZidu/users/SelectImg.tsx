/*
 * Offers a fixed row of pictures in a sheet and reports the address of the one that is tapped. It
 * keeps no state: the owner passes visible, and has to change it in answer to onItem or onClose.
 */
import * as React from "react";
import { Image, StyleSheet, TouchableOpacity, View } from "react-native";
import { IMAGE_SERVER } from "../../base/util/settings";
import { Sheet } from "../../base/widget/sheet/Sheet";
import { colors, scale, strings as common } from "../resource";
import { strings } from "./strings";

/**
 * The files run from 5 down to 1 while the labels count up from 1, so the picture labelled with 1
 * is file 5.
 */
const AVATARS = [5, 4, 3, 2, 1].map((number) => `${IMAGE_SERVER}doorlock/%E5%A4%B4%E5%83%8F${number}.png`);

interface SelectImgProps {
  visible: boolean;
  /**
   * Gets the full address; the tap doesn't call onClose as well.
   */
  onItem: (address: string) => void;
  /** Both buttons, and a tap outside. */
  onClose: () => void;
}

/** A sheet with the pictures that a user can have. Its owner hides it. */
export const SelectImg = ({ visible, onItem, onClose }: SelectImgProps) => (
  <Sheet
    ruled
    visible={visible}
    title={strings.userHead}
    rightText={common.sure}
    onSure={onClose}
    onCancel={onClose}
    onOutside={onClose}
  >
    <View style={styles.row}>
      {AVATARS.map((uri, i) => (
        <TouchableOpacity
          key={uri}
          accessibilityRole="button"
          accessibilityLabel={`${strings.userHead}${i + 1}`}
          onPress={() => onItem(uri)}
        >
          <Image source={{ uri }} style={styles.avatar} />
        </TouchableOpacity>
      ))}
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-evenly", paddingVertical: scale(32) },
  avatar: { width: scale(56), height: scale(56), borderRadius: scale(28), backgroundColor: colors.colorBackground },
});
