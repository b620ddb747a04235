/*
 * Draws one line, as wide as the screen, with an icon and a short text for one of two connections.
 * It keeps no state, and follows the flag that its owner passes.
 */
import * as React from "react";
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";
import { images } from "../../resource/images";

export interface StatusItemProps {
  /** Through the cloud, else over Bluetooth. */
  lineStatus?: boolean;
  viewStyle?: StyleProp<ViewStyle>;
}

/** Says by which transport the phone reaches the device. */
export function StatusItem({ lineStatus = true, viewStyle }: StatusItemProps) {
  // The flag picks icon and text separately, so a change to one choice needs the same change in
  // the other. Left out, it counts as true.
  return (
    <View style={[styles.line, viewStyle]}>
      <Image source={lineStatus ? images.wifiIcon() : images.bluetoothIcon()} style={styles.icon} />
      <Text style={styles.text}>{lineStatus ? "云端在线" : "蓝牙直连"}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { width: dimens.screenWidth, flexDirection: "row", alignItems: "center", paddingHorizontal: scale(20) },
  icon: { width: scale(16), height: scale(16), marginRight: scale(6) },
  text: { fontSize: dimens.fontSize12, color: colors.colorFontMain },
});
