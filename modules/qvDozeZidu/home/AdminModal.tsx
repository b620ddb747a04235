/*
 * Draws a dimmed cover with a white box in its middle: a title, a list of tips and one button
 * whose press runs the caller's callback. It keeps no state and can't close itself, so the parent
 * ends it by no longer rendering it. The first tip takes the main font colour, the later ones the
 * subdued one.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { BigButton } from "../../base/widget/button/BigButton";
import { colors, dimens, scale, strings as common } from "../resource";
import { strings } from "./strings";

/**
 * Read once, when the module loads. Each tip's text is also its React key, so no two tips may be
 * alike.
 */
const { title, tips } = strings.addAdminTip;

/** Asks for an administrator. No window, so that the wizard opens above it; it covers its page and takes every touch. */
export const AdminModal = ({ sure }: { sure: () => void }) => (
  <View accessibilityViewIsModal onStartShouldSetResponder={() => true} style={[StyleSheet.absoluteFill, styles.cover]}>
    <View style={styles.box}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {tips.map((tip, i) => (
        <Text key={tip} style={[styles.tip, i === 0 && styles.lead]}>
          {tip}
        </Text>
      ))}
      <BigButton title={common.sure} viewStyle={styles.below} buttonStyle={styles.button} onPressEvent={sure} />
    </View>
  </View>
);

/**
 * The absolute fill takes the cover out of the page's layout, so nothing beneath it moves when it
 * comes or goes.
 */
const styles = StyleSheet.create({
  cover: { zIndex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "rgba(0,0,0,0.3)" },
  box: { width: scale(295), padding: scale(24), borderRadius: dimens.borderRadius, backgroundColor: colors.white },
  title: {
    marginBottom: scale(16),
    textAlign: "center",
    fontSize: dimens.fontSize18,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  tip: { lineHeight: dimens.setSpText(26), fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  lead: { color: colors.colorFontMain },
  below: { marginTop: scale(20) },
  button: { width: scale(247) },
});
