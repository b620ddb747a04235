/*
 * Offers a sheet from which a given text goes out by text message or by QQ. It draws the entries
 * of `CHANNELS` in their order, and a tap hands the text to that channel's `send`. Only a truthy
 * result leads to `onHide`. The sheet can't close itself: its owner holds `visible` and has to
 * change it in `onHide`.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { once } from "../../base/util/once";
import { WideButton } from "../../base/widget/button/WideButton";
import { useFoot } from "../../base/widget/layout/PageScroll";
import { Sheet } from "../../base/widget/sheet/Sheet";
import { colors, dimens, scale, strings as common } from "../resource";
import { sendByQQ, sendBySms } from "./sendText";
import { strings } from "./strings";

/**
 * `send` has to resolve to something truthy on success, as the closing depends on it. `picture` is
 * a function, so the image is required when the channel is drawn and not when the module loads.
 * The name is both the React key and part of the key for `once`, so it must be unique.
 */
const CHANNELS = [
  { name: strings.shortMessage, picture: () => require("../resource/keys/short_message.png"), send: sendBySms },
  { name: strings.qq, picture: () => require("../resource/keys/qq.png"), send: sendByQQ },
];

/** Hands a text to another app. It stays when that fails. */
export function ShareModal({ visible, text, onHide }: { visible: boolean; text: string; onHide: () => void }) {
  // A hook, so it has to run at every render, also while the sheet is hidden. Its value goes
  // inline beside `styles.sheet`, which is created once and can't hold it.
  const paddingBottom = useFoot();
  // The cancel button calls `onHide` directly, outside of `once`, so it doesn't wait for a send
  // that is still running.
  const sheet = (
    <View style={[styles.sheet, { paddingBottom }]}>
      <Text accessibilityRole="header" style={styles.title}>
        {strings.shareTo}
      </Text>
      <View style={styles.channels}>
        {CHANNELS.map(({ name, picture, send }) => (
          <TouchableOpacity
            key={name}
            accessibilityRole="button"
            onPress={() => void once(`share by ${name}`, async () => (await send(text)) && onHide())}
          >
            <Image source={picture()} style={styles.picture} />
            <Text style={styles.name}>{name}</Text>
          </TouchableOpacity>
        ))}
      </View>
      <WideButton title={common.cancel} buttonStyle={styles.cancel} titleStyle={styles.word} onPressEvent={onHide} />
    </View>
  );
  return <Sheet visible={visible} custom={sheet} />;
}

const { borderRadius } = dimens;
/**
 * `cancel` and `word` give the shared wide button a plain background and the main text colour, so
 * that it stands behind the channels.
 */
const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: borderRadius, borderTopRightRadius: borderRadius, backgroundColor: colors.white },
  title: { marginTop: scale(16), textAlign: "center", fontSize: dimens.fontSize16, color: colors.colorFontMain },
  channels: { flexDirection: "row", justifyContent: "space-evenly", paddingVertical: scale(24) },
  picture: { width: scale(52), height: scale(52) },
  name: { marginTop: scale(8), textAlign: "center", fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
  cancel: {
    width: scale(298),
    marginBottom: scale(16),
    borderRadius: scale(25),
    backgroundColor: colors.colorBackground,
  },
  word: { color: colors.colorFontMain },
});
