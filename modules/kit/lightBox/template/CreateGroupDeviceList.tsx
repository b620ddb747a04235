/*
 * Lets the user pick lamps for one virtual device and hands them to the editor's store. On
 * opening, the list store takes the route's params and loads the lamps for the device's type;
 * SlotChoice then works on that store's selection. The right-hand button of the navigation bar
 * passes the chosen lamps on and closes the page, while the binding runs in the editor's store.
 */
import * as React from "react";
import type { Id } from "../../../base/cloud/records";
import { BasePage } from "../../../base/page/BasePage";
import { dimens, scale } from "../../../base/resource/dimens";
import type { NavigationBarProps } from "../../../base/widget/layout/NavigationBar";
import { LoadView } from "../../../base/widget/state/LoadView";
import { SlotChoice } from "../SlotChoice";
import type { PickerStart } from "../SlotPicker";
import type { CreateGroupDeviceListStore } from "./CreateGroupDeviceListStore";
import type { EditorStores } from "./CreateGroupTemplate";
import { strings } from "./strings";

/** Chooses lamps for one virtual device. The editor binds them, while the user is back on its page. */
export class CreateGroupDeviceList extends BasePage<
  EditorStores & { CreateGroupDeviceListStore: typeof CreateGroupDeviceListStore },
  PickerStart & { virtualDeviceType: string; virtualDeviceId: Id }
> {
  override navigationOptions(): NavigationBarProps {
    return { title: strings.chooseDevice, rightText: strings.nextStep, leftRightWidth: scale(72) };
  }

  override onOpen(): void {
    const { CreateGroupDeviceListStore: store, route } = this.props;
    // The params go in before the list is asked for, so that the picker starts from this visit's
    // lamps and not from those of the one before.
    this.holdStore(store, () => {
      store.initData(route.params);
      return store.getDeviceList(route.params.virtualDeviceType);
    });
  }

  override onRightPress(): void {
    const { CreateGroupDeviceListStore: store, CreateGroupTemplateStore: editor, MeshConnectStore: mesh } = this.props;
    // Not awaited: the page closes at once and the editor's store shows the progress. The choice
    // is read before the page goes back. An empty choice binds nothing, but the page still closes.
    void editor.saveSelectDevice(mesh.linkSuccess, this.props.route.params.virtualDeviceId, store.selection.chosen);
    this.goBackOnce();
  }

  /**
   * The picker's own bottom part is off, since the navigation bar confirms the choice. The mesh
   * link is read inside the callback, so a search uses the link as it is at the tap.
   */
  override renderContent(): React.ReactNode {
    const { CreateGroupDeviceListStore: store, MeshConnectStore: mesh } = this.props;
    return (
      <LoadView of={store.deviceList}>
        {(rooms) => (
          <SlotChoice
            rooms={rooms}
            selection={store.selection}
            find={(device) => store.sendTest(mesh.linkSuccess, device)}
            showBottom={false}
            contentInsetBottom={dimens.upAndDownSpacing}
          />
        )}
      </LoadView>
    );
  }
}
