/*
 * Shows a checkbox beside a sentence with two links in it. The owner holds the ticked state: the
 * checkbox reports the opposite of value, and the tick changes only when the owner passes that
 * back. The links only call their handlers and leave the tick alone.
 */
import * as React from "react";
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";
import { Checkbox } from "./Checkbox";

interface AgreementViewProps {
  value: boolean;
  onChange: (value: boolean) => void;
  userAgreementOnPressEvent: () => void;
  privacyAgreementOnPressEvent: () => void;
  /** How the two links read. */
  titles?: readonly [agreement: string, privacy: string];
  viewStyle?: StyleProp<ViewStyle>;
  tipStyle?: StyleProp<TextStyle>;
  agreementStyle?: StyleProp<TextStyle>;
}

/**
 * "as const" makes titles a pair of fixed length, as the property of the same name demands, so it
 * can serve as its default.
 */
const texts = { before: "我已阅读并同意", and: "和", titles: ["《用户协议》", "《隐私政策》"] } as const;

/** "我已阅读并同意《用户协议》和《隐私政策》", to be ticked. */
export function AgreementView({
  value,
  onChange,
  titles = texts.titles,
  tipStyle,
  agreementStyle,
  ...rest
}: AgreementViewProps) {
  // Shared by both links. They are nested in the sentence's Text and take over its size and line
  // height, so only the colour has to be set; agreementStyle comes last and wins.
  const title = [styles.title, agreementStyle];
  // Only the box and its touch margin tick; a tap on the plain words of the sentence does nothing.
  return (
    <View style={[styles.row, rest.viewStyle]}>
      <Checkbox isCanClick label={texts.before} value={value} onPressEvent={onChange} viewStyle={styles.tick} />
      <Text style={[styles.tip, tipStyle]}>
        {texts.before}
        <Text accessibilityRole="link" style={title} onPress={rest.userAgreementOnPressEvent}>
          {titles[0]}
        </Text>
        {texts.and}
        <Text accessibilityRole="link" style={title} onPress={rest.privacyAgreementOnPressEvent}>
          {titles[1]}
        </Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  tick: { marginRight: scale(6) },
  tip: { fontSize: dimens.fontSize12, lineHeight: dimens.setSpText(24), color: colors.colorFontRemark },
  title: { color: colors.colorFontMain },
});
