import { GatewayAddSubDevice } from "../../base/page/device/GatewayAddSubDevice";
import { panelPages } from "../../base/page/device/panelPages";
import { DeviceSetWIFIPage } from "./DeviceSetWIFIPage";
import { GatewayMoreSet } from "./GatewayMoreSet";
import { NetworkDetailsPage } from "./NetworkDetailsPage";
import { SubDeviceManagementPage } from "./SubDeviceManagementPage";

/** The pages of every gateway, beside its first one. They work on `gatewayStores`. */
export const gatewayPages = {
  ...panelPages,
  DeviceMoreSet: GatewayMoreSet,
  SubDeviceManagementPage,
  GatewayAddSubDevice,
  NetworkDetailsPage,
  DeviceSetWIFIPage,
};
