/*
 * Lets the user tick the devices for a key's scene, room by room. Opening the page gives the store
 * the switch's id and the devices already in the scene; the store loads the list and keeps the
 * ticks. Confirming hands the whole selection to the callback from the route and goes back. Ticks
 * and room live in the store, so changing rooms doesn't lose a choice made in another one.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { FlatList } from "react-native";
import { BasePage } from "../../../../base/page/BasePage";
import type { NavigationBarProps } from "../../../../base/widget/layout/NavigationBar";
import { DeviceChoice } from "../../../../base/widget/list/DeviceChoice";
import { RoomPanes } from "../../../../base/widget/list/RoomPanes";
import { ListEmpty } from "../../../../base/widget/state/ListEmpty";
import { LoadView } from "../../../../base/widget/state/LoadView";
import { confirmBar } from "../../confirmBar";
import { strings } from "../../resource/strings";
import type { SwitchStores } from "../../stores";
import { keyOf, type SwitchSceneDevice } from "./model";
import type { SceneChooseDeviceStore } from "./SceneChooseDeviceStore";

interface Params {
  /** The switch. */
  iotId?: string;
  /** Those that are in the scene already. */
  deviceList?: readonly SwitchSceneDevice[];
  /**
   * Gets the full new selection, not just the additions: a device missing from it is meant to
   * leave the scene.
   */
  chooseDeviceCallback?: (devices: SwitchSceneDevice[]) => void;
}

/** "选择设备" for a key's own scene. */
export class SceneChooseDevice extends BasePage<SwitchStores, Params> {
  private readonly store = this.props.bundleModal.SceneChooseDeviceStore;

  override navigationOptions(): NavigationBarProps {
    // The second argument turns true once the list holds at least one device.
    return confirmBar(strings.sceneChooseDevice.title, this.store.deviceList.value.length > 0);
  }

  override onOpen(): void {
    // The defaults let the page open without params, with nothing ticked.
    const { iotId = "", deviceList = [] } = this.props.route.params;
    this.holdStore(this.store, () => this.store.initData(iotId, deviceList));
  }

  /** Without the list the choice would be empty, and the scene would lose all its devices. */
  override onRightPress(): void {
    if (!this.store.deviceList.isLoaded) return;
    this.props.route.params.chooseDeviceCallback?.(this.store.selectedDeviceList);
    this.goBackOnce();
  }

  override renderContent(): React.ReactNode {
    return (
      <LoadView of={this.store.deviceList} empty={<ListEmpty noDataText={strings.noDeviceData} />}>
        {() => this.renderRooms()}
      </LoadView>
    );
  }

  private renderRooms(): React.ReactNode {
    const { store } = this;
    const { roomList, selectRoomId, roomFilterDeviceList } = store;
    // RoomPanes works with places in the list, the store with room ids, so both directions are
    // translated here; a selected id that isn't in roomList gives -1. Keying the list by the room
    // mounts a new one for each, which starts at its top instead of at the last room's scroll
    // position.
    return (
      <RoomPanes
        rooms={roomList.map(({ roomName }) => roomName ?? "")}
        current={roomList.findIndex(({ roomId }) => roomId === selectRoomId)}
        onRoom={(index) => store.onRoomClick(roomList[index]!.roomId)}
        inset={0}
      >
        {(width, inset) => (
          <FlatList
            key={selectRoomId}
            data={roomFilterDeviceList}
            keyExtractor={keyOf}
            renderItem={({ item }) => <Entry store={store} device={item} width={width} />}
            contentContainerStyle={{ paddingBottom: inset }}
          />
        )}
      </RoomPanes>
    );
  }
}

interface EntryProps {
  store: SceneChooseDeviceStore;
  device: SwitchSceneDevice;
  width: number;
}

/**
 * Each row is an observer of its own and reads the selection itself, so a tick shows without new
 * data for the list.
 */
const Entry = observer(function Entry({ store, device, width }: EntryProps) {
  return (
    <DeviceChoice
      width={width}
      picture={device.purposeImageUrl}
      name={device.nickName}
      room={device.roomName}
      isChosen={store.selection.isChosen(device)}
      onChoose={() => store.selection.toggle(device)}
      buttonText={strings.find}
      onButton={() => store.findDevice(device)}
    />
  );
});
