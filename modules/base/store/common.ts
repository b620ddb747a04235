import { ChangeDeviceUseRoomStore } from "./ChangeDeviceUseRoomStore";
import { ChangeGatewayStore } from "./ChangeGatewayStore";
import { DailyRecordStore } from "./DailyRecordStore";
import { DeviceReplaceStore } from "./DeviceReplaceStore";
import { GatewayAddDeviceStore } from "./GatewayAddDeviceStore";
import { OTAStore } from "./upgrade/OTAStore";

/** What the shared device pages find in their properties: a device's bundle offers it under this name. */
export const common = {
  ChangeDeviceUseRoomStore,
  ChangeGatewayStore,
  DailyRecordStore,
  DeviceReplaceStore,
  GatewayAddDeviceStore,
  OTAStore,
};
