/*
 * Keeps the space and slot that a device choice belongs to, next to the selection of the picker it
 * extends, and loads the rooms with the devices offered for the slot's type.
 */
import { recordOf } from "../../../base/cloud/answers";
import { getLightBoxDevice, type LightBoxSpace, type VirtualDeviceAction } from "../../../base/cloud/api/lightBox";
import { createStore } from "../../../base/store/Store";
import { refuse } from "../../../base/util/Outcome";
import { type PickerStart, SlotPicker } from "../SlotPicker";
import { slotRooms } from "../slots";

/** The choice of devices for one slot of a static scheme. */
export class LightBoxDeviceSource extends SlotPicker {
  spaceInfo?: LightBoxSpace = undefined;
  virtualDevice?: VirtualDeviceAction = undefined;

  override initData(start: PickerStart & { spaceInfo?: LightBoxSpace; virtualDevice?: VirtualDeviceAction }): void {
    super.initData(start);
    this.spaceInfo = start.spaceInfo;
    this.virtualDevice = start.virtualDevice;
  }

  /**
   * Needs `initData` first. A missing type is refused inside the load, so it ends as a failed load
   * and no request is sent.
   */
  async getDeviceList(): Promise<void> {
    const type = this.virtualDevice?.virtualDeviceType;
    await this.deviceList.load(async () => {
      const { result } = await getLightBoxDevice(type ?? refuse());
      return slotRooms(recordOf(result).roomDevices);
    });
  }
}

export const LightBoxDeviceStore = createStore(LightBoxDeviceSource);
