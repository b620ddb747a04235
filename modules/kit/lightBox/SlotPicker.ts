import { action } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { SlotDevice } from "../../base/cloud/api/lightBox";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import type { RoomOfDevices } from "../../base/store/withAllRooms";
import { elementKey, Selection } from "../../base/store/Selection";
import { findSlotDevice, type SlotEntry, slotRules } from "./slots";

export interface PickerStart {
  /** Ticked at first. */
  addDevices?: readonly SlotDevice[];
  /** In use elsewhere in the scheme or the template. */
  disableDevices?: readonly SlotDevice[];
}

/** The devices that fit one slot of a scheme or a template, and which of them are ticked. */
export class SlotPicker extends Store {
  readonly deviceList = new Loadable<RoomOfDevices<SlotEntry>[]>([]);
  readonly selection = new Selection(slotRules((device) => this.disableDevices.has(elementKey(device))));
  private disableDevices = new Set<string>();

  @action initData({ addDevices, disableDevices }: PickerStart): void {
    // before the locks: the slot keeps a device that the cloud has put into another one too
    this.selection.set(listOf(addDevices), true);
    this.disableDevices = new Set(listOf(disableDevices).map(elementKey));
  }

  sendTest(isLinked: boolean, device: SlotDevice): Promise<void> {
    return findSlotDevice(device, isLinked);
  }
}
