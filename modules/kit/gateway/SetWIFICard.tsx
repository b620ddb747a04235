/*
 * Draws one touchable strip with a mark, the offline text, the call to connect and an arrow. It
 * keeps no state and doesn't look at the gateway: the caller decides when the strip is there and
 * what a press does.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images } from "./resource/images";
import { strings } from "./resource/strings";

/** The banner of a gateway that is offline. */
export const SetWIFICard = ({ onPressEvent }: { onPressEvent: () => void }) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={0.7} onPress={onPressEvent} style={styles.banner}>
    <Image source={images.iconFail()} style={styles.mark} />
    <Text style={styles.text}>{strings.banner.offline}</Text>
    <Text style={styles.action}>{strings.banner.connect}</Text>
    <Image source={images.iconNext()} style={styles.arrow} />
  </TouchableOpacity>
);

/**
 * `flex: 1` gives the text all the width that the other three leave, which pushes the action and
 * the arrow to the right edge. Without it they would follow right after the text.
 */
const styles = StyleSheet.create({
  banner: {
    width: scale(343),
    height: scale(50),
    alignSelf: "center",
    marginBottom: dimens.upAndDownSpacing,
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: dimens.innerEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.modalBackgroundColor,
  },
  mark: { width: scale(20), height: scale(20) },
  text: { flex: 1, marginLeft: scale(8), fontSize: dimens.fontSize14, color: colors.white },
  action: { fontSize: dimens.fontSize12, color: colors.white },
  arrow: { width: scale(15), height: scale(15) },
});
