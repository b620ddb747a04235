import { uniqBy } from "es-toolkit/array/uniqBy";
import { listOf } from "../../base/cloud/answers";
import { showFailure } from "../../base/dialog/runAction";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { elementKey, Selection } from "../../base/store/Selection";
import * as Api from "./Api";
import {
  ALL_ROOMS,
  type BindableDevice,
  type BindableRoom,
  DEVICE_COMPONENT_TYPE,
  type ScreenWidgetsBody,
  type WidgetDeviceEntry,
} from "./records";

export interface WidgetDeviceRoom {
  roomName: string;
  holdsAll: boolean;
  roomDevices: WidgetDeviceEntry[];
}

/** Only a bus controller has loops. One without any is chosen like a plain device. */
export const loopsOf = ({ isKelvo, kelvoLoops }: WidgetDeviceEntry): BindableDevice[] => (isKelvo && kelvoLoops) || [];

/** Light groups first, then bus controllers, then the others. */
function dealDeviceLightGroup({ lightGroupDevices, kelvoDevices, normalDevices }: BindableRoom): WidgetDeviceEntry[] {
  const entries = (devices: BindableRoom["normalDevices"], show: boolean, isKelvo: boolean) =>
    listOf(devices).map((device) => ({
      ...device,
      ...(device.lightMembers && { lightMembers: listOf(device.lightMembers) }),
      ...(device.kelvoLoops && { kelvoLoops: listOf(device.kelvoLoops) }),
      show,
      isKelvo,
    }));
  return [
    ...entries(lightGroupDevices, true, false),
    ...entries(kelvoDevices, true, true),
    ...entries(normalDevices, false, false),
  ];
}

/** The devices that can be put on the screen, and those that are ticked. */
export class SelectDeviceSource extends Store {
  readonly newDeviceList = new Loadable<readonly WidgetDeviceRoom[]>([]);
  readonly selection = new Selection<BindableDevice>({ keyOf: elementKey });

  bindWightComponentsWithRoomInfo(iotId: string): void {
    void this.newDeviceList.load(
      async () =>
        listOf((await Api.bindWightComponentsWithRoomInfo(iotId, DEVICE_COMPONENT_TYPE)).result).map((room) => ({
          roomName: room.roomName,
          holdsAll: room.roomId === ALL_ROOMS,
          roomDevices: dealDeviceLightGroup(room),
        })),
      { onFailed: showFailure },
    );
  }

  /** The row has folded or unfolded by itself; noted for when it is drawn anew. */
  onExpandPressed(entry: WidgetDeviceEntry, show: boolean): void {
    entry.show = show;
  }

  /** What is ticked, in the order of the room of all devices, which alone counts. */
  getDevicesWightParams(): ScreenWidgetsBody {
    const entries = this.newDeviceList.value.find(({ holdsAll }) => holdsAll)?.roomDevices ?? [];
    const chosen = entries
      .flatMap((entry) => (loopsOf(entry).length > 0 ? loopsOf(entry) : [entry]))
      .filter((device) => this.selection.isChosen(device));
    const deviceWidgets = uniqBy(chosen, elementKey).map((device) => ({ ...device, select: true as const }));
    return { deviceWidgets, sceneWidgets: [], manualSceneWidgets: [] };
  }
}

export const SelectDeviceStore = createStore(SelectDeviceSource);
