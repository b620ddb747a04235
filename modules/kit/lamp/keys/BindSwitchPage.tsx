/*
 * Draws a wall key as a row and passes its taps to BindSwitchStore, which binds or releases the
 * key and keeps the choice. The list and its rooms come from ChoicePage; this class supplies the
 * store, the title bar and the row.
 */
import type * as React from "react";
import { DeviceChoice } from "../../../base/widget/list/DeviceChoice";
import type { NavigationBarProps } from "../../../base/widget/layout/NavigationBar";
import { ChoicePage } from "../../lampGroup/ChoicePage";
import type { BindableSwitchKey } from "../Api";
import { strings } from "../resource";
import type { LampStores } from "../stores";
import type { BindSwitchStore } from "./BindSwitchStore";

/** Ties wall keys to the panel's lamp or light group. */
export class BindSwitchPage extends ChoicePage<LampStores, BindableSwitchKey> {
  override initData(): BindSwitchStore {
    return this.props.lamp.BindSwitchStore;
  }

  override navigationOptions(): NavigationBarProps {
    return { title: strings.bindSwitch.title, rightText: strings.done };
  }

  /**
   * There is nothing to save here: each tap on a key has already been carried out by the store, so
   * this only leaves the page.
   */
  override onRightPress(): void {
    this.props.navigation.goBack();
  }

  override drawEntry(key: BindableSwitchKey, width: number): React.ReactElement {
    // The button gets its label only if the key's record tells how to find it.
    return (
      <DeviceChoice
        width={width}
        picture={key.image}
        name={key.nickName}
        room={key.roomName}
        isChosen={key.selected}
        onChoose={() => void this.initData().toggle(key)}
        buttonText={key.lookingDeviceThingProperty && strings.search}
        onButton={() => void this.initData().find(key)}
      />
    );
  }
}
