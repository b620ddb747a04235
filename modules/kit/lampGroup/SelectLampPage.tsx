/*
 * Opens the flow in which a lamp group is made. It resets both stores, loads the lamps by room,
 * and links the phone to the mesh if the gateway isn't online; a link that fails leads back. Ticks
 * live in the store's selection, so the next page needs no list handed over: binding starts here,
 * and the save page replaces this one while it runs.
 */
import type * as React from "react";
import { MESHBLUTOOTHLINKSTATUS } from "../../base/constant/link";
import { CommonModal } from "../../base/plugin/CommonModal";
import { scale } from "../../base/resource/dimens";
import { LoadView } from "../../base/widget/state/LoadView";
import { GroupFlowPage } from "./GroupFlowPage";
import type { ListedLamp } from "./members";
import { type EntryLook, SelectionList } from "./SelectionList";
import { strings } from "./strings";

/** Chooses the lamps of a new group. */
export class SelectLampPage extends GroupFlowPage {
  protected override readonly pageTitle = strings.title;

  /**
   * The order counts: both stores are emptied first, then `flow` is taken from the group store, so
   * that it stands for the new use and not the last one. Loading comes after that, since its
   * callback may already link or go back.
   */
  override onOpen(): void {
    const { ManualGroupStore, MeshConnectStore, route } = this.props;
    MeshConnectStore.clearData();
    MeshConnectStore.initData();
    MeshConnectStore.setBlutoothLinkStatus(route.params.meshBlutoothLink);
    ManualGroupStore.clearData();
    this.flow = ManualGroupStore.flow;
    ManualGroupStore.getDeviceList(() => this.linkIfNeeded(() => this.goBackOnce()));
    super.onOpen();
  }

  /** The user may come back from the phone's settings, with Bluetooth on. */
  override onAppActive(): void {
    // Before the list has loaded, `gatewayStatus` is undefined and would pass for a gateway that
    // is offline. An attempt under way isn't doubled either.
    const { ManualGroupStore, MeshConnectStore } = this.props;
    const isLinking = MeshConnectStore.meshBlutoothLink === MESHBLUTOOTHLINKSTATUS.link_linking;
    if (ManualGroupStore.deviceList.isLoaded && !isLinking) this.linkIfNeeded(() => this.goBack());
  }

  protected override leave(): void {
    this.props.navigation.goBack();
  }

  /** Without a gateway only the phone reaches the lamps. */
  private linkIfNeeded(onFailure: () => void): void {
    const { ManualGroupStore, MeshConnectStore } = this.props;
    if (ManualGroupStore.gatewayStatus !== "ONLINE") MeshConnectStore.startLinkMeshBlutooth().catch(onFailure);
  }

  /**
   * Clearing `flow` does two things: a second tap returns at once, and `onClose` leaves stores and
   * link alone for the next page. It happens only after the check for ticks, so the user can still
   * choose and press again. `startBind` isn't awaited, but it adds the chosen lamps before its
   * first await, so they are there when the save page renders.
   */
  private readonly goSaveLampGroup = (): void => {
    const { ManualGroupStore, MeshConnectStore, navigation, route } = this.props;
    if (!this.flow) return;
    if (ManualGroupStore.selection.count === 0) return CommonModal.showShort(strings.tickFirst);
    this.flow = undefined;
    void ManualGroupStore.startBind(MeshConnectStore.linkSuccess);
    navigation.replace("SaveLampPage", route.params);
  };

  /**
   * A lamp that names no property for it gets no `onFind`, and so no button.
   */
  private readonly lookOf = (lamp: ListedLamp): EntryLook => {
    const { ManualGroupStore, MeshConnectStore } = this.props;
    const find = () => void ManualGroupStore.sendSearch(MeshConnectStore.linkSuccess, lamp);
    const { icon: picture, deviceNickName: name, roomName: room } = lamp;
    return { picture, name, room, onFind: lamp.lookingDeviceThingProperty ? find : undefined };
  };

  override renderContent(): React.ReactNode {
    const { deviceList, selection } = this.props.ManualGroupStore;
    return (
      <LoadView of={deviceList}>
        {(rooms) => (
          <SelectionList
            rooms={rooms}
            selection={selection}
            lookOf={this.lookOf}
            showSelectAll
            contentInsetBottom={scale(92)}
            bottomTip={() => strings.selectDevices(selection.count)}
            bottomBtnText={strings.nextStep}
            onBottomClick={this.goSaveLampGroup}
          />
        )}
      </LoadView>
    );
  }
}
