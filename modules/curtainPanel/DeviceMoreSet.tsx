/*
 * Adds the panel's own rows to the settings page: the way to the curtains bound to each key, and
 * the indicator light. Which rows appear depends on the store, by the user's role, the number of
 * keys and the kind of power supply.
 */
import type * as React from "react";
import { StyleSheet } from "react-native";
import { DeviceMoreSet as PanelMoreSet } from "../base/page/device/panelPages";
import { scale } from "../base/resource/dimens";
import { CardGroup } from "../base/widget/row/CardGroup";
import { CardText } from "../base/widget/row/CardText";
import { IndicatorRow } from "../kit/indicator/IndicatorRow";
import type { CurtainPanelStore } from "./DeviceDetailStore";
import { strings } from "./strings";

export class DeviceMoreSet extends PanelMoreSet<CurtainPanelStore> {
  override renderContentTwo(): React.ReactNode {
    const store = this.initData();
    if (store.isVisitor()) return null;
    const keys = store.panelList.length;
    // Returns a handler, so navigation waits for the press. The index is the key's place in
    // `panelList`: 0 for the left or only key, 1 for the right one. With two keys the title row
    // gets no handler.
    const bind = (index: number) => () => this.props.navigation.navigate("BindListPage", { index });
    return (
      <>
        <CardGroup>
          {keys === 1 && <CardText leftTitle={strings.bindCurtain} onPressEvent={bind(0)} />}
          {keys === 2 && <CardText leftTitle={strings.bindCurtain} rightIconStyle={styles.down} />}
          {keys === 2 &&
            strings.keyNames.map((name, index) => (
              <CardText key={name} leftTitle={name} leftTitleStyle={styles.key} onPressEvent={bind(index)} />
            ))}
        </CardGroup>
        {!store.isLowPower && <IndicatorRow store={store} />}
      </>
    );
  }
}

const styles = StyleSheet.create({
  down: { transform: [{ rotate: "90deg" }] },
  key: { marginLeft: scale(12) },
});
