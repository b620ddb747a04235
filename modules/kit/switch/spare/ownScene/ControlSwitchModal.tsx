/*
 * Offers on and off for one device of a scene, where the tap itself is the choice: it builds the
 * action, hands it over and asks to close, with no confirming step. The owner keeps the
 * visibility, the device and the scene, and the sheet only reports back.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../../../base/resource/colors";
import { dimens, scale } from "../../../../base/resource/dimens";
import { CardGroup } from "../../../../base/widget/row/CardGroup";
import { Answer } from "../../../../base/widget/sheet/Answer";
import { Sheet } from "../../../../base/widget/sheet/Sheet";
import { strings } from "../../resource/strings";
import { actionsOf, type SwitchSceneAction, type SwitchSceneDevice } from "./model";

/** Of a sheet that sets what one device does in the scene. */
export interface ActionSheetProps {
  visible: boolean;
  /**
   * May be missing; a choice then only closes the sheet.
   */
  data?: SwitchSceneDevice;
  closeFunc: () => void;
  /**
   * Called before `closeFunc`, so the owner still has the sheet open when the actions arrive.
   */
  onChangeAction: (device: SwitchSceneDevice, actions: SwitchSceneAction[]) => void;
}

/** "开" or "关" for a wall key or a socket. */
export function ControlSwitchModal({ visible, data, closeFunc, onChangeAction }: ActionSheetProps) {
  const row = (text: string, value: 0 | 1) => {
    const choose = () => {
      // An empty `propertyName` falls through to `identifier` just as a missing one does: with
      // only the identifier "Key_1", the off row passes { Key_1: 0 }.
      if (visible && data)
        onChangeAction(data, actionsOf(data, { [data.propertyName || data.identifier || ""]: value }));
      closeFunc();
    };
    return <Answer text={text} onPress={choose} style={styles.row} textStyle={styles.text} />;
  };
  const card = (
    <CardGroup viewStyle={styles.card}>
      {row(strings.switchOpen, 1)}
      {row(strings.switchClose, 0)}
    </CardGroup>
  );
  return <Sheet visible={visible} underStatusBar onBack={closeFunc} custom={card} />;
}

const styles = StyleSheet.create({
  card: { marginBottom: scale(30) },
  row: { width: scale(355), height: scale(72), alignItems: "center", justifyContent: "center" },
  text: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
});
