import { action } from "mobx";
import { listOf, recordOf } from "../../../base/cloud/answers";
import { getLightBoxDevice, type SlotDevice, type VirtualDeviceAction } from "../../../base/cloud/api/lightBox";
import { Loadable } from "../../../base/store/Loadable";
import { createStore, Store } from "../../../base/store/Store";
import type { RoomOfDevices } from "../../../base/store/withAllRooms";
import { elementKey, Selection } from "../../lampGroup/Selection";
import { type SlotEntry, slotRooms, slotRules } from "../slots";

/** The choice of devices for one slot of a static scheme. */
export class LightBoxDeviceSource extends Store {
  readonly rooms = new Loadable<RoomOfDevices<SlotEntry>[]>([]);
  /** Keys of the devices in other slots. */
  private disableDevices = new Set<string>();
  readonly selection = new Selection(slotRules((device) => this.disableDevices.has(elementKey(device))));
  private slotType = "";

  @action initData(slot: VirtualDeviceAction, disableDevices?: readonly SlotDevice[]): void {
    this.slotType = slot.virtualDeviceType;
    // before the locks: the slot keeps a device that the cloud has put into another one too
    this.selection.set(listOf(slot.slotDevices), true);
    this.disableDevices = new Set(listOf(disableDevices).map(elementKey));
  }

  async getDeviceList(): Promise<void> {
    await this.rooms.load(async () => slotRooms(recordOf((await getLightBoxDevice(this.slotType)).result).roomDevices));
  }
}

export const LightBoxDeviceStore = createStore(LightBoxDeviceSource);
