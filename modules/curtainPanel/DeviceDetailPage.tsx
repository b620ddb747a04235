/*
 * Draws the page of a wall panel for curtains, with one row of buttons for each key. The store
 * supplies the keys and their buttons, and a press hands the button back to it, to be written to
 * the panel. Keys and names are matched by position alone.
 */
import type * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { PanelPage } from "../base/page/device/panelPages";
import { colors } from "../base/resource/colors";
import { dimens, scale } from "../base/resource/dimens";
import { CommandRow } from "../kit/curtain/CurtainButtons";
import { CONTROL, type CurtainCommand } from "../kit/curtain/properties";
import type { PanelProperty } from "./cloud";
import type { CurtainPanelStore } from "./DeviceDetailStore";
import { strings } from "./strings";

/**
 * Compares as numbers, so "1" and 1 count the same. A value that is neither open nor close, even
 * one that is no number, ends as "pause".
 */
function commandOf({ value }: PanelProperty): CurtainCommand {
  if (Number(value) === CONTROL.open) return "open";
  return Number(value) === CONTROL.close ? "close" : "pause";
}

/** The panel, and the buttons of its keys. One that sleeps on its battery would not hear them. */
export class DeviceDetailPage extends PanelPage<CurtainPanelStore> {
  override renderMeshChildRenView(): React.ReactNode {
    const store = this.initData();
    if (store.isLowPower) return null;
    // Keys beyond the known names are dropped, so each row that is drawn has a name to show.
    const keys = store.panelList.slice(0, strings.keyNames.length);
    return keys.map(({ panelPropertyList }, position) => (
      <View key={position} style={styles.key}>
        {keys.length > 1 && <Text style={styles.name}>{strings.keyNames[position]}</Text>}
        <CommandRow
          buttons={(panelPropertyList ?? []).map((button) => ({
            name: button.name ?? "",
            command: commandOf(button),
            // Sends the button's own identity and value. The command worked out above goes to the
            // row only, so it has no influence on what is written.
            onPress: () => store.controllerCurtain(button),
          }))}
        />
      </View>
    ));
  }
}

const styles = StyleSheet.create({
  key: { marginTop: scale(20), rowGap: scale(8) },
  name: { marginLeft: dimens.innerEdgeDistance, fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
