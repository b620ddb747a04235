import type { Navigation } from "../../base/page/Navigation";
import type { ScannedDevice } from "../product";
import type { RoadStores } from "../road/Road";

/** Several devices that are added in one go. */
class BatchStore {
  deviceList: ScannedDevice[] = [];

  startBindDevice(navigation: Navigation, devices: ScannedDevice[], _stores: RoadStores): void {
    this.deviceList = devices;
    navigation.navigate("MultiConnectDevicePage", { store: this });
  }
}

export const MultiBindDeviceStore = new BatchStore();
