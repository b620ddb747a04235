/*
 * Shows one temporary password with a button to copy it and one to share it. The kind selects from
 * `KINDS` the prefix for the clipboard and the function that builds the shared text, so a caller
 * passes just the kind and the digits. Whether the share sheet is open is the card's own state:
 * the button sets it, and the sheet's `onHide` clears it. As an observer the card renders again
 * when an observable name in the shared text changes.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { copyText } from "../../base/dialog/copyText";
import { UserStore } from "../../base/store/UserStore";
import { PillButton } from "../../base/widget/button/PillButton";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CYCLETIP, ONETIMETIP } from "../constant/keys";
import { LockDetailStore } from "../core/LockDetailStore";
import { colors, dimens, scale } from "../resource";
import { ShareModal } from "./ShareModal";
import { strings } from "./strings";

/**
 * The keys are also the allowed values of the `kind` prop, so a new kind needs both its prefix and
 * its text here.
 */
const KINDS = {
  oneTime: { prefix: ONETIMETIP, tip: strings.shareOnePassTip },
  periodic: { prefix: CYCLETIP, tip: strings.shareCyclePassTip },
};

interface PasswordCardProps {
  kind: keyof typeof KINDS;
  /**
   * A string and not a number, since a number would lose leading zeros.
   */
  password: string;
  /** Each digit in a box of its own. */
  isBoxed?: boolean;
}

/** A temporary password, with the only two ways by which the user can take it out of the app. */
export const PasswordCard = observer(function PasswordCard({ kind, password, isBoxed }: PasswordCardProps) {
  const [isSharing, setSharing] = React.useState(false);
  const { prefix, tip } = KINDS[kind];
  // Nothing is put between the two, so any separator has to be part of the prefix.
  const copy = () => copyText(prefix + password, strings.copySuccess);
  // The sheet stays in the tree and is switched by `visible`, so its text is built at each render,
  // also while it is hidden. A missing user name becomes an empty string there instead of the word
  // "undefined".
  return (
    <CardGroup>
      <View style={styles.card}>
        {isBoxed ? <CodeInput code={password} /> : <Text style={styles.digits}>{password}</Text>}
        <View style={styles.buttons}>
          <PillButton title={strings.copy} onPress={copy} style={[styles.button, styles.plain]} />
          <PillButton isFilled title={strings.share} onPress={() => setSharing(true)} style={styles.button} />
        </View>
        <ShareModal
          visible={isSharing}
          text={tip(UserStore.userInfo.userName ?? "", LockDetailStore.deviceNickName, password)}
          onHide={() => setSharing(false)}
        />
      </View>
    </CardGroup>
  );
});

/**
 * `padEnd` fills up with spaces but doesn't cut: "1234" gives six boxes with the last two blank,
 * and eight digits give eight boxes.
 */
const BOXES = 6;

/** Only shows: nothing is typed into it. A longer code gets more boxes. */
const CodeInput = ({ code }: { code: string }) => (
  <View accessible accessibilityLabel={code} style={styles.boxes}>
    {Array.from(code.padEnd(BOXES), (digit, i) => (
      <View key={i} style={styles.box}>
        <Text style={styles.digit}>{digit}</Text>
      </View>
    ))}
  </View>
);

/**
 * Shared by the plain and the boxed form. `as const` keeps "bold" a literal type; widened to
 * string it wouldn't fit a font weight.
 */
const digit = { fontSize: dimens.fontSize28, fontWeight: "bold", color: colors.colorFontMain } as const;
/**
 * Six boxes take 6 × 44 + 5 × 6 = 294 of the card's 343, before scaling. Eight would take 8 × 44 +
 * 7 × 6 = 394, which is why `box` may shrink.
 */
const styles = StyleSheet.create({
  card: { width: scale(343), paddingVertical: scale(28), paddingHorizontal: dimens.innerEdgeDistance },
  digits: { ...digit, textAlign: "center", letterSpacing: scale(5) },
  digit,
  boxes: { flexDirection: "row", justifyContent: "center", gap: scale(6) },
  box: {
    width: scale(44),
    height: scale(54),
    flexShrink: 1,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: scale(10),
    backgroundColor: colors.colorBackground,
  },
  buttons: { flexDirection: "row", justifyContent: "center", gap: scale(16), marginTop: scale(24) },
  button: { width: scale(120), height: scale(40), borderRadius: scale(20) },
  plain: { backgroundColor: colors.colorBackground },
});
