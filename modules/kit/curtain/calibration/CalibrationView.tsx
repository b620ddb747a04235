/*
 * Shows a curtain motor as a picture with optional words below it. A single Animated.Value carries
 * the opening to CurtainDrawing: it rests at 50, or an endless animation moves it while isRunning
 * is set. The motion doesn't follow the motor's real position, which isn't read here.
 */
import * as React from "react";
import { Animated, Easing, StyleSheet, Text, View } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { useNativeDriver } from "../../../base/widget/layout/nativeDriver";
import type { CurtainStore } from "../CurtainStore";
import { CurtainDrawing } from "../picture/CurtainDrawing";

interface CalibrationViewProps {
  curtain: CurtainStore;
  /** The curtain runs to and fro. */
  isRunning?: boolean;
  text?: string;
  remark?: string;
}

const HALF_OPEN = 50;
/** At this angle the vanes are easy to tell. */
const SLANTED = 45;

/** The curtain as a picture, with a few words under it. */
export function CalibrationView({ curtain, isRunning, text, remark }: CalibrationViewProps) {
  // Made once: a later change of isRunning doesn't set it back to 0 or 50.
  const [opening] = React.useState(() => new Animated.Value(isRunning ? 0 : HALF_OPEN));
  React.useEffect(() => {
    if (!isRunning) return undefined;
    const timing = { duration: 2000, easing: Easing.inOut(Easing.quad), isInteraction: false, useNativeDriver };
    // Each way takes 2 s. A round ends at 0, where it began, so the next one starts without a
    // jump. As an interaction, an endless loop would hold up work that waits for interactions to
    // end.
    const toAndFro = Animated.loop(
      Animated.sequence([100, 0].map((toValue) => Animated.timing(opening, { ...timing, toValue }))),
    );
    toAndFro.start();
    return () => toAndFro.stop();
  }, [isRunning, opening]);
  return (
    <View style={styles.column}>
      <CurtainDrawing type={curtain.type} opening={opening} angle={curtain.definition.hasVanes ? SLANTED : undefined} />
      <View style={styles.words}>
        {!!text && <Text style={styles.text}>{text}</Text>}
        {!!remark && <Text style={styles.remark}>{remark}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: "center", paddingTop: scale(80) },
  words: { width: scale(280), marginTop: scale(40), gap: scale(8) },
  text: { textAlign: "center", fontSize: dimens.fontSize18, color: colors.colorFontMain },
  remark: {
    textAlign: "center",
    fontSize: dimens.fontSize14,
    lineHeight: dimens.setSpText(22),
    color: colors.colorFontSubMain,
  },
});
