/*
 * Draws a wide picture with a title and a line of text over it, and turns the whole of it into one
 * button. It holds no state: a press goes straight to the navigation that the caller hands in,
 * which opens LightBoxListPage.
 */
import * as React from "react";
import { ImageBackground, Pressable, StyleSheet, Text } from "react-native";
import type { Navigation } from "../base/page/Navigation";
import { colors, dimens, images, scale, strings } from "./resource";

/** The way to the light shop. */
export const LightBoxBanner = ({ navigation }: { navigation: Navigation }) => (
  <Pressable
    accessibilityRole="button"
    onPress={() => navigation.navigate("LightBoxListPage")}
    style={({ pressed }) => [styles.banner, pressed && styles.pressed]}
  >
    <ImageBackground source={images.lightBoxBg()} style={styles.picture}>
      <Text style={styles.title}>{strings.lightBoxTitle}</Text>
      <Text style={styles.text}>{strings.lightBoxDes}</Text>
    </ImageBackground>
  </Pressable>
);

/**
 * The banner clips what it holds, or the picture's square corners would stick out of the rounded
 * ones.
 */
const styles = StyleSheet.create({
  banner: { width: "100%", height: scale(96), borderRadius: dimens.borderRadius, overflow: "hidden" },
  pressed: { opacity: 0.8 },
  picture: { flex: 1, justifyContent: "center", paddingLeft: scale(20), rowGap: scale(6) },
  title: { fontSize: dimens.fontSize20, fontWeight: "bold", color: colors.white },
  text: { fontSize: dimens.fontSize12, color: colors.white },
});
