/*
 * Shows the offer in a window: picture with greeting, the terms, a button to claim and one to
 * close. It keeps no state; both buttons only call back, and the window goes when the parent sets
 * visible to false. A failed claim can therefore leave it open for another try.
 */
import * as React from "react";
import { ImageBackground, StyleSheet, Text, View } from "react-native";
import { BigButton } from "../../base/widget/button/BigButton";
import { IconButton } from "../../base/widget/button/IconButton";
import { ModalWindow } from "../../base/widget/sheet/ModalWindow";
import { colors, dimens, images, scale } from "../resource";
import { strings } from "./strings";

/**
 * The offer text comes as a list of pieces in which plain and emphasised ones alternate: indexes
 * 1, 3 and so on get the theme colour. The index can serve as key because the pieces are never
 * reordered.
 */
const { free } = strings;
/**
 * Stands in for months and days alike when a number is missing, null or 0. Terms of 6 months
 * without days give offer(6, 3).
 */
const USUAL = 3;

interface FreeModalProps {
  visible: boolean;
  month?: number | null;
  /** For how many days recordings are kept. */
  day?: number | null;
  onClick: () => void;
  onClose: () => void;
}

/** Offers a free storage plan. Only its own buttons end it. */
export const FreeModal = ({ visible, month, day, onClick, onClose }: FreeModalProps) => (
  <ModalWindow visible={visible} from="middle">
    <View style={styles.window}>
      <View style={styles.card}>
        <ImageBackground source={images.pic_bg()} style={styles.picture}>
          <Text accessibilityRole="header" style={styles.greeting}>
            {free.greeting}
          </Text>
        </ImageBackground>
        <Text style={styles.offer}>
          {free.offer(month || USUAL, day || USUAL).map((piece, i) => (
            <Text key={i} style={i % 2 === 1 && styles.emphasis}>
              {piece}
            </Text>
          ))}
        </Text>
        <BigButton title={free.claim} buttonStyle={styles.claim} onPressEvent={onClick} />
        <Text style={styles.remark}>{free.remark}</Text>
        <IconButton label={free.close} icon={images.lineClose()} size={20} onPress={onClose} style={styles.close} />
      </View>
    </View>
  </ModalWindow>
);

/**
 * The negative margin lifts the picture above the card's upper edge: of its 120 units of height 46
 * stick out and 74 lie inside, where the greeting sits at the bottom.
 */
const styles = StyleSheet.create({
  window: { flex: 1, alignItems: "center", justifyContent: "center" },
  card: {
    width: scale(295),
    alignItems: "center",
    paddingBottom: scale(20),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  picture: { width: scale(220), height: scale(120), marginTop: scale(-46), justifyContent: "flex-end" },
  greeting: {
    marginBottom: scale(8),
    lineHeight: dimens.setSpText(34),
    textAlign: "center",
    fontSize: dimens.fontSize18,
    fontWeight: "bold",
    color: colors.white,
  },
  offer: {
    marginVertical: scale(20),
    lineHeight: dimens.setSpText(30),
    textAlign: "center",
    fontSize: dimens.fontSize18,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  emphasis: { color: colors.colorTheme },
  claim: { width: scale(231) },
  remark: { marginTop: scale(12), fontSize: dimens.fontSize12, color: colors.colorFontRemark },
  close: { position: "absolute", top: scale(14), left: scale(14) },
});
