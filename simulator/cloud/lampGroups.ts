import type { DeviceOutcome } from "../../modules/base/cloud/api/meshGroup";
import type { ElementRef } from "../../modules/base/cloud/records";
import type { FaultInfo } from "../../modules/base/dialog/ErrorCode";
import { MESH_GROUP_TYPE } from "../../modules/base/host/mesh";
import { getKeyElement, getTestElement } from "../../modules/base/util/elements";
import type { Device } from "../home/Device";
import type { World } from "../home/World";
import { picture } from "../pictures";
import { type Area, deviceOf } from "./area";
import { byRoom, placeOf } from "./rooms";

const OFFLINE: FaultInfo = { statusCode: 3, faultTypeName: "设备离线", repairTypeDesc: "请检查设备是否通电" };
const FAULTS: FaultInfo[] = [
  OFFLINE,
  { statusCode: 5, faultTypeName: "设备忙", repairTypeDesc: "请稍后再试" },
  { statusCode: 7, faultTypeName: "分组已满", repairTypeDesc: "请先将设备移出其他分组" },
];

const { lamp: LAMP, key: KEY } = MESH_GROUP_TYPE;

/** Who listens to a light group, and which wall keys drive a lamp or group. */
export const lampGroups: Area = {
  "GET /v1/devices/faults": () => FAULTS,

  "GET /v2/devices/:iotId/lamp/bindable": (request, world) => {
    const group = deviceOf(request, world);
    const address = world.meshGroups.addressOf(group);
    const isFitting = (device: Device) =>
      device.product.part === "lamp" && (device.product.bundle === group.product.bundle || loopsOf(device).length > 0);
    return {
      rooms: byRoom(group.home, group.home.devices.filter(isFitting), "devices", (lamp) => lampEntry(lamp, address)),
      lightGroupSwitches: world.meshGroups.members(address, KEY).map(({ device, elementId }) => ({
        deviceName: device.deviceName,
        element: elementId,
        nickName: device.element(elementId).name,
      })),
    };
  },
  "POST /v2/devices/:iotId/lightGroup/member": ({ body }, world) => {
    const { groupAddress, devices, cloudOnLine } = body as MemberRequest;
    return eachOf(world, devices, cloudOnLine, (device, elementId) =>
      world.meshGroups.join(Number(groupAddress), device, elementId, LAMP),
    );
  },
  "POST /v2/devices/:iotId/manual/group/members/remove": (request, world) => {
    const { memberIotIds, elementId, cloudOnLine } = request.body as RemoveRequest;
    const address = world.meshGroups.addressOf(deviceOf(request, world));
    const members = memberIotIds.map((iotId) => ({ iotId, elementId }));
    return eachOf(world, members, cloudOnLine, (device) => world.meshGroups.leave(address, device, elementId));
  },

  "GET /v2/devices/:iotId/switch/bindable": (request, world) => {
    const lamp = deviceOf(request, world);
    const address = world.meshGroups.addressOf(lamp);
    const switches = lamp.home.devices.filter(({ properties, elements }) =>
      properties.has(getKeyElement(elements[0]?.id)),
    );
    const rooms = byRoom(lamp.home, switches, "devices", (device) => keyEntries(device, address));
    return {
      groupAddress: String(address),
      lightGroupIotId: lamp.iotId,
      rooms: rooms.map((room) => ({ ...room, devices: (room.devices as unknown[][]).flat() })),
    };
  },
  "POST /v2/devices/:iotId/bind": (request, world) => {
    const { switchList, cloudOnLine } = request.body as BindRequest;
    const { meshGroups } = world;
    const lamp = deviceOf(request, world);
    const address = meshGroups.addressOf(lamp);
    if (lamp.product.part === "lamp") meshGroups.join(address, lamp, "", LAMP);
    const keys = switchList.map((key) => ({ iotId: key.switchIotId, elementId: key.switchElement }));
    const outcome = eachOf(world, keys, cloudOnLine, (device, key) => {
      meshGroups.join(address, device, key, KEY);
      device.report({ [getKeyElement(key)]: 1 });
    });
    return { ...outcome, iotId: lamp.iotId };
  },
  "POST /v2/devices/:iotId/switch/:switchIotId/:elementId/remove": (request, world) => {
    const { switchIotId = "", elementId = "" } = request.params;
    const { cloudOnLine } = request.body as { cloudOnLine: boolean };
    const { meshGroups } = world;
    const lamp = deviceOf(request, world);
    const address = meshGroups.addressOf(lamp);
    const { part, record } = lamp.product;
    const isOfKeys = part === "lamp" || record?.singleLightGroup === true;
    return eachOf(world, [{ iotId: switchIotId, elementId }], cloudOnLine, (device, key) => {
      const keys = meshGroups.members(address, KEY);
      // a group that exists for its keys goes with the last two
      const isOver = isOfKeys && keys.length <= 2;
      for (const one of isOver ? keys : [{ device, elementId: key }]) {
        one.device.report({ [getKeyElement(one.elementId)]: 0 });
        meshGroups.leave(address, one.device, one.elementId);
      }
      if (isOver) meshGroups.dissolve(address);
    });
  },
};

/** `cloudOnLine`: the phone has no link to the mesh and leaves the work to the cloud; else it has done it already. */
interface GroupChange {
  cloudOnLine: boolean;
}
interface MemberRequest extends GroupChange {
  groupAddress: string;
  devices: ElementRef[];
}
interface RemoveRequest extends GroupChange {
  memberIotIds: string[];
  elementId: string;
}
interface BindRequest extends GroupChange {
  switchList: { switchIotId: string; switchElement: string }[];
}

/** Changes each element, and tells what became of it: the cloud alone doesn't get to a device that is offline. */
function eachOf(
  world: World,
  elements: ElementRef[],
  cloudOnLine: boolean,
  change: (device: Device, elementId: string) => unknown,
): { detail: DeviceOutcome[] } {
  const detail = elements.map(({ iotId, elementId }) => {
    const device = deviceOf({ params: { iotId } }, world);
    const isReached = !cloudOnLine || device.canBeReachedByCloud;
    if (isReached) change(device, elementId);
    return { nickName: device.nickName, fault: isReached ? { statusCode: 0, faultTypeName: "" } : OFFLINE };
  });
  return { detail };
}

const find = (elementId: string) => ({ name: getTestElement(elementId), value: 2 });

/** Loops of a track-light controller: each is a lamp of its own to a group. */
const loopsOf = ({ properties }: Device) =>
  ["PowerSwitch_2", "PowerSwitch_3", "PowerSwitch_4"].filter((loop) => properties.has(loop));

function lampEntry(lamp: Device, address: number) {
  const { meshGroups } = lamp.home.world;
  const entry = {
    iotId: lamp.iotId,
    elementId: lamp.element().id,
    deviceName: lamp.deviceName,
    deviceNickName: lamp.nickName,
    icon: picture(`small/${lamp.product.pictures.open}`),
    roomName: placeOf(lamp).roomName,
    selected: meshGroups.has(address, lamp, lamp.element().id),
    lookingDeviceThingProperty: find(lamp.element().id),
  };
  const loops = loopsOf(lamp);
  if (loops.length === 0) return entry;
  const subSmartLamps = loops.map((elementId, i) => ({
    ...entry,
    elementId,
    deviceNickName: `回路${i + 1}`,
    selected: meshGroups.has(address, lamp, elementId),
    lookingDeviceThingProperty: find(elementId),
    kelvo: true,
    kelvoLightNum: 4 + i,
  }));
  return { ...entry, selected: false, kelvo: true, subSmartLamps };
}

const keyEntries = (device: Device, address: number) =>
  device.elements.map(({ id, name, roomId }) => ({
    iotId: device.iotId,
    elementId: id,
    deviceName: device.deviceName,
    nickName: name,
    image: picture(`small/${device.picturesOf(device.element(id)).open}`),
    roomName: device.home.room(roomId).name,
    selected: device.home.world.meshGroups.has(address, device, id),
    lookingDeviceThingProperty: find(id),
  }));
