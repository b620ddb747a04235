/*
 * Lets the user choose the devices of one slot and hands the choice back to the scheme draft.
 * Opening the page puts the route parameters into the picker store and then loads the rooms; the
 * choice view works on that store's selection. The foot button writes the chosen devices into the
 * configuration store, and only then goes back.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import type { LightBoxSpace, SlotDevice, VirtualDeviceAction } from "../../../base/cloud/api/lightBox";
import { BasePage } from "../../../base/page/BasePage";
import { dimens, scale } from "../../../base/resource/dimens";
import { CardText } from "../../../base/widget/row/CardText";
import { LoadView } from "../../../base/widget/state/LoadView";
import { NoDataWidget } from "../../../base/widget/state/NoDataWidget";
import { FootButton } from "../../../base/widget/button/FootButton";
import { SlotChoice } from "../SlotChoice";
import type { LightBoxConfigSource } from "./LightBoxConfigStore";
import type { LightBoxDeviceSource } from "./LightBoxDeviceStore";
import { strings } from "./strings";

interface Stores {
  LightBoxDeviceStore: LightBoxDeviceSource;
  LightBoxConfigStore: LightBoxConfigSource;
}

interface Params {
  data: LightBoxSpace;
  item: VirtualDeviceAction;
  /** Those of all other slots. */
  disableDevices?: SlotDevice[];
}

/** Chooses the devices of a slot, for the configuration page below it. */
export class LightBoxDeviceList extends BasePage<Stores, Params> {
  protected override readonly pageTitle = strings.fill;
  private readonly store = this.props.LightBoxDeviceStore;

  override onOpen(): void {
    const { data: spaceInfo, item: virtualDevice, disableDevices } = this.props.route.params;
    this.holdStore(this.store, () => {
      // The order matters: `getDeviceList` reads the device type from the slot that `initData`
      // stores, and without a type its load fails.
      this.store.initData({ spaceInfo, virtualDevice, addDevices: virtualDevice.slotDevices, disableDevices });
      return this.store.getDeviceList();
    });
  }

  /**
   * The chosen devices replace the slot's whole list, so an empty choice empties the slot. The
   * draft finds the slot by space id and slot id, and stays as it is if either is unknown to it.
   */
  private readonly handBack = () => {
    const { spaceInfo, virtualDevice, selection } = this.store;
    if (!spaceInfo || !virtualDevice) return;
    this.props.LightBoxConfigStore.saveSelectDevice(spaceInfo.spaceId, virtualDevice.virtualDeviceId, selection.chosen);
    this.goBackOnce();
  };

  override renderContent(): React.ReactNode {
    const { deviceList, selection } = this.store;
    const name = this.props.route.params.item.virtualDeviceName;
    // An empty list counts as content here, so that the slot's name and the foot button stay on
    // the page and only the rooms give way to `NoDataWidget`.
    return (
      <LoadView of={deviceList} isEmpty={() => false}>
        {(list) => (
          <>
            <CardText leftTitle={strings.slot} title={name} hiddenRightRowIcon viewStyle={styles.slot} />
            <View style={styles.rooms}>
              {list.length === 0 ? (
                <NoDataWidget />
              ) : (
                <SlotChoice
                  rooms={list}
                  selection={selection}
                  find={(device) => this.store.sendTest(false, device)}
                  tabsWidth={TABS}
                  showBottom={false}
                  contentInsetBottom={0}
                />
              )}
            </View>
            <FootButton title={strings.next} onPress={this.handBack} />
          </>
        )}
      </LoadView>
    );
  }
}

const TABS = scale(60);

const styles = StyleSheet.create({
  slot: { alignSelf: "center", marginVertical: dimens.upAndDownSpacing },
  rooms: { flex: 1, overflow: "hidden" },
});
