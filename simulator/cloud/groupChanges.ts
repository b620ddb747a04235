import type { DeviceOutcome } from "../../modules/base/cloud/api/meshGroup";
import type { ElementRef } from "../../modules/base/cloud/records";
import type { FaultInfo } from "../../modules/base/dialog/ErrorCode";
import { getTestElement } from "../../modules/base/util/elements";
import { busOf, isBus, loopNumOf, loopsOf } from "../home/Bus";
import type { Device } from "../home/Device";
import type { Home } from "../home/Home";
import { nameOf } from "../home/KeyBindings";
import { type DeviceElement, JOIN_FAULTS } from "../home/MeshGroups";
import type { World } from "../home/World";
import { picture } from "../pictures";
import { deviceOf } from "./area";
import { placeOf } from "./rooms";

// What the paths for lamp groups and for keys share.

const DONE: FaultInfo = { statusCode: 0, faultTypeName: "" };
const OFFLINE: FaultInfo = { statusCode: 3, faultTypeName: "设备离线", repairTypeDesc: "请检查设备是否通电" };
export const FAULTS: FaultInfo[] = [
  OFFLINE,
  { statusCode: JOIN_FAULTS.设备忙, faultTypeName: "设备忙", repairTypeDesc: "请稍后再试" },
  { statusCode: JOIN_FAULTS.分组已满, faultTypeName: "分组已满", repairTypeDesc: "请先将设备移出其他分组" },
];

export const elementOf = ({ iotId, elementId }: ElementRef, world: World): DeviceElement => ({
  device: deviceOf({ params: { iotId } }, world),
  elementId,
});

interface Change {
  /** The phone has no link to the mesh and leaves the work to the cloud; else it has done it already. */
  cloudOnLine: boolean;
  joining?: DeviceElement[];
  leaving?: DeviceElement[];
}

/**
 * Tells what became of each element, and makes the change if none stands in its way: the cloud alone doesn't get to a
 * device that is offline, and a device may refuse to join. What `make` answers is part of the result.
 */
export async function changeGroups(
  { meshGroups }: World,
  { cloudOnLine, joining = [], leaving = [] }: Change,
  make: () => object | void,
): Promise<{ detail: DeviceOutcome[] }> {
  if (cloudOnLine && joining.length > 0) await meshGroups.joining();
  const faultOf = (element: DeviceElement) => {
    if (!cloudOnLine) return DONE;
    if (!element.device.canBeReachedByCloud) return OFFLINE;
    const refusal = joining.includes(element) && meshGroups.refusals.get(element.device);
    return FAULTS.find(({ faultTypeName }) => faultTypeName === refusal) ?? DONE;
  };
  const detail = [...joining, ...leaving].map((one) => ({ nickName: one.device.nickName, fault: faultOf(one) }));
  return { ...(detail.every(({ fault }) => fault === DONE) && make()), detail };
}

const find = (elementId: string) => ({ name: getTestElement(elementId), value: 2 });

/** A lamp, a light group or a track-light controller in a chooser. */
export function lampEntry(device: Device, isSelected: (lamp: DeviceElement) => boolean) {
  const entryOf = (elementId: string) => ({
    iotId: device.iotId,
    elementId,
    deviceName: device.deviceName,
    deviceNickName: nameOf({ device, elementId }),
    icon: picture(`small/${device.product.pictures.open}`),
    roomName: placeOf(device).roomName,
    selected: isSelected({ device, elementId }),
    lookingDeviceThingProperty: find(elementId),
  });
  const entry = entryOf(device.element().id);
  if (device.product.part === "lamp group") return { ...entry, lightGroup: true, groupAddress: device.deviceName };
  const subSmartLamps = loopsOf(device).map((loop) => ({
    ...entryOf(loop),
    kelvo: true,
    kelvoLightNum: busOf(device).lightsOf(loopNumOf(loop)).length,
  }));
  return !isBus(device) ? entry : { ...entry, selected: false, kelvo: true, subSmartLamps };
}

/** Keys in a chooser, under the room of their switch. */
export const keysByRoom = (home: Home, keys: DeviceElement[], isSelected: (key: DeviceElement) => boolean) =>
  home.rooms.flatMap(({ id: roomId, name: roomName }) => {
    const devices = keys
      .filter(({ device }) => device.element().roomId === roomId)
      .map(({ device, elementId }) => ({
        iotId: device.iotId,
        elementId,
        deviceName: device.deviceName,
        nickName: device.element(elementId).name,
        image: picture(`small/${device.picturesOf(device.element(elementId)).open}`),
        roomName: home.room(device.element(elementId).roomId).name,
        selected: isSelected({ device, elementId }),
        lookingDeviceThingProperty: find(elementId),
      }));
    return devices.length > 0 ? [{ roomId, roomName, devices }] : [];
  });
