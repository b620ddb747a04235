import type { DeviceLaunchParams } from "../../base/page/device/BaseDeviceDetail";
import type { RoomDevice } from "../cloud";
import { openBundle } from "../../base/bundle/openBundle";
import { BUNDLE_NAMES } from "../../base/constant/bundleNames";

/** The cloud names the bundle of each product; a card opens these alone. */
const BUNDLENAMELIST: readonly string[] = [...BUNDLE_NAMES, "deviceFrame"];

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
