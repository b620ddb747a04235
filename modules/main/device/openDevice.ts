import type { DeviceLaunchParams } from "../../base/page/device/BaseDeviceDetail";
import type { RoomDevice } from "../cloud";
import { openBundle } from "../../base/bundle/openBundle";

/** The cloud names the bundle of each product; a card opens these alone. */
const BUNDLENAMELIST = [
  "main",
  "deviceFrame",
  "mine",
  "family",
  "SmartConfig",
  "SingleLamp",
  "ZeroFire",
  "Scene",
  "GatewayScreenPanel",
  "MeshDimmerSwitch",
  "MeshSceneSwitch",
  "Sensor",
  "SocketGateWayMesh",
  "QvKelvo",
  "curtainPanel",
  "qvCurtainMesh",
  "RGBLamp",
  "qvDozeZidu",
  "airCondition",
  "FantasyCurtain",
  "qvMeshSocket",
];

/** Opens the panel of a card's device, if it has one. */
export function openDevice(device: RoomDevice): void {
  if (BUNDLENAMELIST.includes(device.product?.skipConfig ?? "")) openPanel(device, device.deviceEntity);
}

/** Opens the bundle that the cloud names for the device, whichever it is. */
export function openPanel(
  { iotId, elementIdentifier, isOwner, product = {} }: RoomDevice,
  deviceEntity?: boolean,
): void {
  const { skipConfig, productKey, globalProductId, netType } = product;
  const params: DeviceLaunchParams = {
    iotId,
    productKey,
    globalProductId,
    elementIdentifier,
    isOwner,
    netType,
    deviceEntity,
  };
  openBundle(skipConfig ?? "", params);
}
