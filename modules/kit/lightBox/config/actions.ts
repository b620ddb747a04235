import { listOf } from "../../../base/cloud/answers";
import type { SlotDevice, ThingPropertyValue } from "../../../base/cloud/api/lightBox";
import type { Id, SceneItem } from "../../../base/cloud/records";
import type { ThingPropertyMap } from "../../../base/host/types";
import { suffixOf } from "../../../base/util/elements";

// How the values of a slot reach its devices.

/** Without the number of an element: "PowerSwitch" of "PowerSwitch_1". */
export function getProperty(identifier: string): string {
  const parts = identifier.split("_");
  return parts.length === 2 ? parts[0]! : identifier;
}

/** With the number of an element: "BrightValue_3" for the element "PowerSwitch_3". */
export function getPropertyByElement(identifier: string, elementId?: string): string {
  const suffix = suffixOf(elementId);
  return suffix ? getProperty(identifier) + suffix : identifier;
}

/** Only loops and wall keys have each property once for each element. */
export const numberedElement = ({ kelvoFlag, switchFlag, elementId }: SlotDevice): string | undefined =>
  kelvoFlag || switchFlag ? elementId : undefined;

export const propertyMap = (values?: readonly ThingPropertyValue[], elementId?: string): ThingPropertyMap =>
  Object.fromEntries(
    listOf(values).flatMap(({ identifier, value }) =>
      value == null ? [] : [[getPropertyByElement(identifier, elementId), value]],
    ),
  );

/** One action of a scene for each value. By `virtualDeviceId` the cloud finds the slot again when the scene is edited. */
export const deviceActions = (slotId: Id, device: SlotDevice, values?: readonly ThingPropertyValue[]): SceneItem[] =>
  listOf(values).map(({ identifier, dataType, value, desc }) => ({
    uri: "a_device",
    params: {
      virtualDeviceId: slotId,
      dataType,
      propertyValue: value,
      iotId: device.iotId,
      propertyName: getPropertyByElement(identifier, numberedElement(device)),
      pId: device.productId,
      productKey: device.productKey,
      deviceName: device.deviceName,
      roomId: device.roomId,
      roomName: device.roomName,
      purposeName: device.nickName,
      purposeImage: device.purposeImage,
      productId: device.productId,
      elementId: device.elementId,
      hasSearchBtn: device.hasSearchButton,
      searchProperty: device.searchProperty,
      description: desc,
    },
  }));
