import * as React from "react";
import { Image, type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from "react-native";
import { scale } from "../../base/resource/dimens";
import { images } from "../../base/resource/images";

const BACK = "返回";
/** Behind something white that lies on a picture, which may be just as bright. */
export const SHADE = "rgba(0, 0, 0, 0.35)";

/** The way back from a page that begins with a picture. */
export const BackOnPicture = ({ onPress, style }: { onPress: () => void; style?: StyleProp<ViewStyle> }) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={BACK}
    hitSlop={scale(20)}
    onPress={onPress}
    style={[styles.back, style]}
  >
    <Image source={images.icon_white_back()} style={styles.arrow} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  back: {
    alignSelf: "flex-start",
    marginLeft: scale(9),
    marginVertical: scale(5),
    padding: scale(3),
    borderRadius: scale(15),
    backgroundColor: SHADE,
  },
  arrow: { width: scale(24), height: scale(24) },
});
