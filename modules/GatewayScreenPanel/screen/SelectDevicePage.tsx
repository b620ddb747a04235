/*
 * Loads the rooms with their devices when it opens, and draws their entries through `DeviceEntry`,
 * whose ticks land in the store's selection. Finishing takes the body that the store builds from
 * that selection.
 */
import * as React from "react";
import { dimens } from "../../base/resource/dimens";
import { GroupDeviceList } from "../../base/widget/list/GroupDeviceList";
import { LoadView } from "../../base/widget/state/LoadView";
import { AddingPage } from "./AddingPage";
import { DeviceEntry } from "./DeviceEntry";
import type { ScreenWidgetsBody, WidgetDeviceEntry } from "./records";
import { ScreenEmpty } from "./ScreenEmpty";
import type { SelectDeviceSource } from "./SelectDeviceStore";
import { screenSetting } from "./strings";

/** Chooses devices, light groups and loops for the screen, room by room. */
export class SelectDevicePage extends AddingPage<{ SelectDeviceStore: SelectDeviceSource }> {
  protected override readonly pageTitle = screenSetting.addDevice;

  override onOpen(): void {
    const { SelectDeviceStore, route } = this.props;
    this.holdStore(SelectDeviceStore, () => SelectDeviceStore.bindWightComponentsWithRoomInfo(route.params.iotId));
  }

  /** An empty choice is sent too. */
  protected override choice(): ScreenWidgetsBody {
    // With no ticks the store still gives a body, of three empty lists, so there is no undefined
    // case here as in the scene chooser.
    return this.props.SelectDeviceStore.getDevicesWightParams();
  }

  override renderContent(): React.ReactNode {
    const { SelectDeviceStore } = this.props;
    // The selection knows a device by its `elementKey`, so one that is ticked in one room shows
    // its tick in another room that lists it too.
    return (
      <LoadView of={SelectDeviceStore.newDeviceList} empty={<ScreenEmpty text={screenSetting.deviceListEmpty} />}>
        {(rooms) => (
          <GroupDeviceList<WidgetDeviceEntry>
            deviceList={rooms}
            showBottom={false}
            roomPause={500}
            contentInsetBottom={dimens.upAndDownSpacing}
            customDeviceItem={(entry, width) => <DeviceEntry store={SelectDeviceStore} entry={entry} width={width} />}
          />
        )}
      </LoadView>
    );
  }
}
