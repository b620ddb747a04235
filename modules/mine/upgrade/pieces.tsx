/*
 * Small views drawn from their props alone, without state of their own. They share the one style
 * sheet at the end, and two of them fetch their picture through a function of `images` at each
 * draw.
 */
import * as React from "react";
import { Image, StyleSheet, Text } from "react-native";
import { BigButton } from "../../base/widget/button/BigButton";
import { colors, dimens, images, scale, scaleHeight } from "../resource";
import { texts } from "./strings";

// What the two tabs and the history share.

export const ProductPicture = ({ address }: { address?: string }) => (
  <Image source={address ? { uri: address } : images.default()} style={styles.picture} />
);

/** Stands at the end of a row, in place of its button. */
export const TaskState = ({ text }: { text: string }) => <Text style={styles.state}>{text}</Text>;

/**
 * The label says in words what the picture shows, since an image has no text for a screen reader.
 */
export const NothingToUpgrade = () => (
  <Image accessibilityLabel="暂无可升级设备" source={images.upgradeEmpty()} style={styles.nothing} />
);

/**
 * While busy it can't be clicked and changes both title and colour. A promise from `onPress` is
 * dropped, so the caller handles its failures.
 */
export const UpgradeAllButton = ({ isBusy, onPress }: { isBusy: boolean; onPress: () => unknown }) => (
  <BigButton
    title={isBusy ? texts.upgrading : texts.upgradeAll}
    isCanClick={!isBusy}
    viewStyle={styles.button}
    buttonStyle={isBusy && styles.busy}
    onPressEvent={() => void onPress()}
  />
);

/**
 * Stands above the styles because they read it while the module loads.
 */
export const BUTTON_HEIGHT = scaleHeight(74);

const styles = StyleSheet.create({
  picture: { width: scale(32), height: scale(32) },
  state: { fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
  nothing: { width: dimens.screenWidth, height: scale(260), marginTop: scaleHeight(44) },
  button: { width: "100%", height: BUTTON_HEIGHT },
  busy: { backgroundColor: colors.colorBorder },
});
