import type * as React from "react";
import { Keyboard, StyleSheet, Text } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { PRIVACY_POLICY, USER_AGREEMENT, type WebDocument } from "../../util/h5";
import { Ground } from "../layout/Ground";
import { AgreementView } from "./AgreementView";

interface AccountFormProps {
  title: string;
  /** Fields and buttons, between the title and the consent. */
  children: React.ReactNode;
  isAgreed: boolean;
  onAgree: (isAgreed: boolean) => void;
  /** The user wants to read what is agreed to. */
  onRead: (page: WebDocument) => void;
  agreementLinks?: readonly [agreement: string, privacy: string];
}

/** The frame of the pages on which the user signs in or sets a password. A tap beside the fields hides the keyboard. */
export const AccountForm = ({ title, children, isAgreed, onAgree, onRead, agreementLinks }: AccountFormProps) => (
  <Ground style={styles.page} onPress={Keyboard.dismiss}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
    <AgreementView
      value={isAgreed}
      titles={agreementLinks}
      onChange={onAgree}
      userAgreementOnPressEvent={() => onRead(USER_AGREEMENT)}
      privacyAgreementOnPressEvent={() => onRead(PRIVACY_POLICY)}
      viewStyle={styles.agreement}
    />
  </Ground>
);

/** Why the last attempt has failed. Below the last field it keeps its room also while it is empty. */
export const FormError = ({ text, isBetweenFields }: { text: string; isBetweenFields?: boolean }) => (
  <Text accessibilityLiveRegion="polite" style={[styles.error, !isBetweenFields && styles.aboveButton]}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center" },
  title: {
    width: scale(298),
    marginTop: scaleHeight(28),
    marginBottom: scaleHeight(32),
    fontSize: dimens.fontSize28,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  error: {
    width: scale(298),
    minHeight: scaleHeight(20),
    marginTop: scaleHeight(8),
    fontSize: dimens.fontSize12,
    lineHeight: dimens.setSpText(20),
    color: colors.red,
  },
  aboveButton: { marginBottom: scaleHeight(20) },
  agreement: { marginBottom: scaleHeight(24) },
});
