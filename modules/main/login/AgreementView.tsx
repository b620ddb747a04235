/*
 * Draws a checkbox beside the agreement sentence, in which the two document titles can be pressed
 * as links. It holds no state of its own: the tick shows `value`, and a press is only passed on
 * through `onChange`, so the owner has to store the answer and hand it back.
 */
import * as React from "react";
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from "react-native";
import { colors, dimens, strings } from "../resource";
import { Checkbox } from "./Checkbox";

interface AgreementViewProps {
  value: boolean;
  onChange: (value: boolean) => void;
  userAgreementOnPressEvent: () => void;
  privacyAgreementOnPressEvent: () => void;
  viewStyle?: StyleProp<ViewStyle>;
  tipStyle?: StyleProp<TextStyle>;
  /**
   * Applies to the two linked titles, while `tipStyle` applies to the sentence around them.
   */
  agreementStyle?: StyleProp<TextStyle>;
}

/** "我已阅读并同意《用户协议》和《隐私政策》", to be ticked. */
export function AgreementView({ value, onChange, tipStyle, agreementStyle, ...rest }: AgreementViewProps) {
  // The caller's style stands last and so wins over the default colour.
  const title = [styles.title, agreementStyle];
  return (
    <View style={[styles.row, rest.viewStyle]}>
      <Checkbox
        isCanClick
        label={strings.agreementBefore}
        value={value}
        onPressEvent={onChange}
        viewStyle={styles.tick}
      />
      <Text style={[styles.tip, tipStyle]}>
        {strings.agreementBefore}
        <Text accessibilityRole="link" style={title} onPress={rest.userAgreementOnPressEvent}>
          {strings.agreementFirstTitle}
        </Text>
        {strings.agreementMidTitle}
        <Text accessibilityRole="link" style={title} onPress={rest.privacyAgreementOnPressEvent}>
          {strings.agreementSecondTitle}
        </Text>
      </Text>
    </View>
  );
}

/**
 * `title` sets only a colour, because nested text takes its size and line height from the text
 * around it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  tick: { marginRight: dimens.scale(6) },
  tip: { fontSize: dimens.fontSize12, lineHeight: dimens.scale(24), color: colors.colorFontRemark },
  title: { color: colors.colorFontMain },
});
