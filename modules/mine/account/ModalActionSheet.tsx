/*
 * Draws the given actions as one card and a closing button in bold as a second card below, both
 * inside a Sheet. It keeps no state: a press is only reported through the callbacks, and the
 * caller must change `visible` to close the sheet.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { BigButton } from "../../base/widget/button/BigButton";
import { useFoot } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CANCEL } from "../../base/widget/sheet/Answer";
import { Sheet } from "../../base/widget/sheet/Sheet";
import { colors, dimens, scale } from "../resource";

interface ModalActionSheetProps {
  visible: boolean;
  /**
   * The titles serve as React keys and as the answer given to `actionOnPress`, so they must differ
   * from one another.
   */
  actions: readonly string[];
  /**
   * An empty title falls back to `CANCEL`, just as a missing one does.
   */
  buttonTitle?: string;
  actionOnPress?: (action: string) => void;
  buttonOnPress?: () => void;
  /**
   * Called for a press outside the cards and for the back button alike.
   */
  modalMaskOnPress?: () => void;
}

/** A sheet of choices that the program draws itself. Spare: the pages use the host's. */
export function ModalActionSheet({ visible, actions, buttonTitle, ...events }: ModalActionSheetProps) {
  const foot = useFoot();
  const row = (title: string, onPress?: () => void, isBold?: boolean) => (
    <BigButton
      key={title}
      title={title}
      buttonStyle={styles.row}
      titleStyle={[styles.title, isBold && styles.bold]}
      onPressEvent={onPress}
    />
  );
  const cards = (
    <View style={{ marginBottom: foot + dimens.upAndDownSpacing }}>
      <CardGroup>{actions.map((action) => row(action, () => events.actionOnPress?.(action)))}</CardGroup>
      <CardGroup>{row(buttonTitle || CANCEL, events.buttonOnPress, true)}</CardGroup>
    </View>
  );
  return (
    <Sheet visible={visible} custom={cards} onOutside={events.modalMaskOnPress} onBack={events.modalMaskOnPress} />
  );
}

const styles = StyleSheet.create({
  row: { width: scale(343), backgroundColor: colors.white },
  title: { color: colors.colorFontMain },
  bold: { fontWeight: "bold" },
});
