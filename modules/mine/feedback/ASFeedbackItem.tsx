/*
 * Draws a tappable tile with a picture and, below it, an optional name of at most two lines. It
 * keeps no state and leaves the meaning of a tap to its parent.
 */
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  type ViewStyle,
} from "react-native";
import { colors, dimens, images, scale } from "../resource";

interface ASFeedbackItemProps {
  /**
   * An empty address counts as none: the picture then falls back to imageSrc, and after that to
   * the default image.
   */
  imageUrl?: string;
  /** Where there is no address. */
  imageSrc?: ImageSourcePropType;
  name?: string;
  /**
   * Called without the press event.
   */
  onPressEvent: () => void;
  /**
   * Comes after the tile's own style, so its values win.
   */
  viewStyle?: StyleProp<ViewStyle>;
}

/** A tile for something that feedback can be about. */
export const ASFeedbackItem = ({ imageUrl, imageSrc, name, onPressEvent, viewStyle }: ASFeedbackItemProps) => (
  <TouchableOpacity accessibilityRole="button" onPress={() => onPressEvent()} style={[styles.tile, viewStyle]}>
    <Image
      source={imageUrl ? { uri: imageUrl } : (imageSrc ?? images.default())}
      resizeMode="contain"
      style={styles.picture}
    />
    {Boolean(name) && (
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
    )}
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  tile: {
    width: scale(107),
    minHeight: scale(112),
    alignItems: "center",
    paddingHorizontal: scale(6),
    paddingVertical: scale(14),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  picture: { width: scale(56), height: scale(56) },
  name: { marginTop: scale(8), textAlign: "center", fontSize: dimens.fontSize12, color: colors.colorFontMain },
});
