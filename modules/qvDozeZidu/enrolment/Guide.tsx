/*
 * Lays out one step as a scrolling column: a stage for the picture or the children, up to three
 * texts, and up to two buttons. It holds no state, so a caller moves on by rendering it with other
 * props. A part whose prop is missing or an empty string isn't rendered.
 */
import * as React from "react";
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from "react-native";
import { BigButton } from "../../base/widget/button/BigButton";
import { PillButton } from "../../base/widget/button/PillButton";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { colors, dimens, scale, scaleHeight } from "../resource";
import { strings } from "./strings";

interface GuideProps {
  /**
   * Wins over `children` when both are given.
   */
  picture?: ImageSourcePropType;
  /** In place of the picture. */
  children?: React.ReactNode;
  /**
   * Heading, remark and hint share a polite live region: on Android a change is read out without
   * cutting off other speech.
   */
  heading?: string;
  remark?: string;
  /** In the theme's colour. */
  hint?: string;
  button?: string;
  /**
   * Its result is dropped: a promise isn't awaited, so the caller must handle a rejection.
   */
  onPress?: () => unknown;
  /** Offers "跳过" below the button. */
  onSkip?: () => void;
}

/** One step of adding a key: a picture, what to do, and the button that goes on. */
export const Guide = ({ picture, children, heading, remark, hint, button, onPress, onSkip }: GuideProps) => (
  <PageScroll bounces={false} contentContainerStyle={styles.page}>
    <View style={styles.stage}>{picture ? <Image source={picture} style={styles.picture} /> : children}</View>
    <View accessibilityLiveRegion="polite" style={styles.words}>
      {!!heading && <Text style={styles.heading}>{heading}</Text>}
      {!!remark && <Text style={styles.remark}>{remark}</Text>}
      {!!hint && <Text style={[styles.remark, styles.hint]}>{hint}</Text>}
    </View>
    {!!button && <BigButton title={button} onPressEvent={() => void onPress?.()} />}
    {onSkip && <PillButton title={strings.skip} onPress={onSkip} style={styles.skip} />}
  </PageScroll>
);

/**
 * The stage is at least as high as the picture, so smaller children in its place don't pull the
 * words upwards.
 */
const styles = StyleSheet.create({
  page: { alignItems: "center" },
  stage: { minHeight: scale(220), marginTop: scaleHeight(36), alignItems: "center", justifyContent: "center" },
  picture: { width: scale(220), height: scale(220) },
  words: { flexGrow: 1, padding: scale(20), gap: scale(10) },
  heading: { textAlign: "center", fontSize: dimens.fontSize18, fontWeight: "bold", color: colors.colorFontMain },
  remark: {
    textAlign: "center",
    fontSize: dimens.fontSize14,
    lineHeight: dimens.setSpText(22),
    color: colors.colorFontSubMain,
  },
  hint: { color: colors.colorTheme },
  skip: { marginTop: scale(12), backgroundColor: colors.transparent },
});
