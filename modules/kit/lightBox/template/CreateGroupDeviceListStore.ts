import { listOf } from "../../../base/cloud/answers";
import { getBindAbleDevice } from "../../../base/cloud/api/lightTemplate";
import { createStore } from "../../../base/store/Store";
import { SlotPicker } from "../SlotPicker";
import { slotRooms } from "../slots";

/** The choice of lamps for one virtual device of a template. Lamp groups are not offered. */
class CreateGroupDeviceListSource extends SlotPicker {
  async getDeviceList(virtualDeviceType: string): Promise<void> {
    await this.deviceList.load(async () => {
      const rooms = listOf((await getBindAbleDevice(virtualDeviceType)).result?.roomDevices);
      return slotRooms(rooms.map((room) => ({ ...room, lightGroups: [] })));
    });
  }
}

export const CreateGroupDeviceListStore = createStore(CreateGroupDeviceListSource);
