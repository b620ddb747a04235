/*
 * Draws one pressable tile, an optional picture above a one-line name. It keeps no state: the
 * caller's `isActive` turns on the white background and the darker name, and also tells a screen
 * reader that the tile is selected. An empty or absent `picture` leaves out the image, so the name
 * moves up.
 */
import { Image, type StyleProp, StyleSheet, Text, TouchableOpacity, type ViewStyle } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";

interface ModeTileProps {
  name: string;
  /** An address; may be empty. */
  picture?: string;
  isActive: boolean;
  onPress: () => void;
  /**
   * Stands last in the tile's style list and so wins: ModeTiles narrows `scale(102)` to
   * `scale(80)` this way.
   */
  style?: StyleProp<ViewStyle>;
}

/** A light mode in a strip of them. */
export const ModeTile = ({ name, picture, isActive, onPress, style }: ModeTileProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    aria-selected={isActive}
    onPress={onPress}
    style={[styles.tile, isActive && styles.active, style]}
  >
    {!!picture && <Image source={{ uri: picture }} style={styles.picture} />}
    <Text numberOfLines={1} style={[styles.name, isActive && styles.activeName]}>
      {name}
    </Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  tile: { width: scale(102), paddingVertical: scale(12), alignItems: "center", borderRadius: dimens.borderRadius },
  active: { backgroundColor: colors.white },
  picture: { width: scale(44), height: scale(44) },
  name: {
    marginTop: scale(8),
    paddingHorizontal: scale(8),
    fontSize: dimens.fontSize12,
    color: colors.colorFontSubMain,
  },
  activeName: { color: colors.colorFontMain },
});
