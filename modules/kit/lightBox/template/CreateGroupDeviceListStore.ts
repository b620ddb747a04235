import { listOf } from "../../../base/cloud/answers";
import type { SlotDevice } from "../../../base/cloud/api/lightBox";
import { getBindAbleDevice } from "../../../base/cloud/api/lightTemplate";
import { Loadable } from "../../../base/store/Loadable";
import { createStore, Store } from "../../../base/store/Store";
import type { RoomOfDevices } from "../../../base/store/withAllRooms";
import { elementKey, Selection } from "../../lampGroup/Selection";
import { findSlotDevice, type SlotEntry, slotRooms, slotRules } from "../slots";

export interface PickerStart {
  /** Ticked at first. */
  addDevices?: readonly SlotDevice[];
  /** What the template uses already. */
  disableDevices?: readonly SlotDevice[];
}

/** The lamps that fit one virtual device, and which of them are ticked. */
class CreateGroupDeviceListSource extends Store {
  readonly deviceList = new Loadable<RoomOfDevices<SlotEntry>[]>([]);
  readonly selection = new Selection(slotRules((device) => this.disableDevices.has(elementKey(device))));

  private disableDevices = new Set<string>();

  initData({ addDevices, disableDevices }: PickerStart): void {
    this.disableDevices = new Set(listOf(disableDevices).map(elementKey));
    this.selection.set(listOf(addDevices), true);
  }

  async getDeviceList(virtualDeviceType: string): Promise<void> {
    await this.deviceList.load(async () => {
      const rooms = listOf((await getBindAbleDevice(virtualDeviceType)).result?.roomDevices);
      return slotRooms(rooms.map((room) => ({ ...room, lightGroups: [] })));
    });
  }

  sendTest(isLinked: boolean, device: SlotDevice): Promise<void> {
    return findSlotDevice(device, isLinked);
  }
}

export const CreateGroupDeviceListStore = createStore(CreateGroupDeviceListSource);
