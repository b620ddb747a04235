/*
 * Draws the two-answer card that dialogs place inside their own window, so it knows nothing of
 * being shown or hidden. Title, message and `children` are stacked above a row of two answers, and
 * a press on either one only calls the owner's handler. It keeps no state, and the card stays
 * until whoever mounted it takes it away.
 */
import * as React from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { Answer, CANCEL, CONFIRM, type TwoAnswers } from "./Answer";

interface CardDialogProps extends Omit<TwoAnswers, "visible"> {
  /**
   * An absent or empty message drops its whole row, top margin included, unless `scrolls` keeps
   * the box standing.
   */
  message?: string;
  /** Keeps the card low: the message scrolls in a box of its own, which stands there before it has come. */
  scrolls?: boolean;
  /** Below title and message. */
  children?: React.ReactNode;
}

/** The card in the middle of a dialog: title, message and two answers. */
export function CardDialog({
  title = "",
  message,
  leftText = CANCEL,
  rightText = CONFIRM,
  onCancel,
  onSure,
  scrolls = false,
  children,
}: CardDialogProps) {
  // Built once, since both the plain and the scrolling form hold the same text.
  const text = <Text style={styles.message}>{message}</Text>;
  return (
    <View style={styles.card}>
      <View style={styles.words}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {(scrolls || Boolean(message)) && (
          <View style={styles.below}>{scrolls ? <ScrollView style={styles.box}>{text}</ScrollView> : text}</View>
        )}
        {children}
      </View>
      <View style={styles.answers}>
        <Answer text={leftText} onPress={onCancel} style={[styles.answer, styles.left]} textStyle={styles.cancel} />
        <Answer text={rightText} onPress={onSure} style={styles.answer} textStyle={styles.sure} />
      </View>
    </View>
  );
}

const line = { borderColor: colors.colorBorder };
const answerText = { fontSize: dimens.fontSize16 };

/**
 * Each answer is half of the card's width, so the right border of the left one is the divider in
 * the middle: at `scale(270)`, half is `scale(135)`.
 */
const styles = StyleSheet.create({
  card: { width: scale(270), borderRadius: dimens.borderRadius, backgroundColor: colors.white },
  words: { margin: scale(16) },
  title: { textAlign: "center", color: colors.colorFontMain, fontSize: dimens.fontSize18, fontWeight: "bold" },
  below: { marginTop: scaleHeight(22) },
  box: { maxHeight: scale(100) },
  message: { color: colors.colorFontMain, fontSize: dimens.fontSize14, lineHeight: dimens.setSpText(21) },
  answers: { flexDirection: "row" },
  answer: {
    ...line,
    width: "50%",
    height: scaleHeight(50),
    alignItems: "center",
    justifyContent: "center",
    borderTopWidth: dimens.hairlineWidth,
  },
  left: { ...line, borderRightWidth: dimens.hairlineWidth },
  cancel: { ...answerText, color: colors.colorFontMain },
  sure: { ...answerText, color: colors.colorTheme },
});
