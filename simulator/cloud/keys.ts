/*
 * Resolves the key or device that a request names and then reads or changes the bindings kept in
 * world.keyBindings. A key can be bound to a lamp or group, or linked with keys of other devices,
 * and the offer of free keys leaves out those that already have either. Changes go through
 * changeGroups, which is given the elements that join or leave and a function that makes the
 * change. Group addresses leave here as text or null when a binding is prepared, and come back in
 * the request that makes the change, where Number reads them.
 */
import type { ElementRef } from "../../modules/base/cloud/records";
import { nameOf } from "../home/KeyBindings";
import { type DeviceElement, isKey, isSame, keysOf } from "../home/MeshGroups";
import type { World } from "../home/World";
import { type Area, type CloudRequest, deviceOf, Refusal } from "./area";
import { deviceRecord, statusOf } from "./facts";
import { changeGroups, elementOf, keysByRoom, lampEntry } from "./groupChanges";
import { byRoom } from "./rooms";

/**
 * The three routes below are put together from this prefix and OF_KEY. In OF_KEY the words without
 * a colon are fixed parts of the path, each behind the parameter it names.
 */
const LINKS = "/v1/devices/multiControlAssociation";
const OF_KEY = ":iotId/iotId/:elementId/elementId";

/** Keys of wall switches and gateways: the lamp that a key drives, and the keys that switch together with it. */
export const keys: Area = {
  "GET /v2/devices/:iotId": (request, world) => {
    const device = deviceOf(request, world);
    // A device without a gateway gets no gatewayInfo and cannot change gateways. With one, the
    // home needs at least two, since one of them is the gateway in use.
    const { gateway, home } = device;
    return {
      status: statusOf(device),
      properties: deviceRecord(device).property,
      supportChangeGateway: gateway !== undefined && home.gateways.length > 1,
      gatewayInfo: gateway && { iotId: gateway.iotId, nickName: gateway.nickName },
    };
  },
  "GET /v1/deviceGroup/:iotId/lamp": (request, world) =>
    keysOf(deviceOf(request, world)).map((key) => ({ element: key.elementId, nickName: nameOf(key) })),

  "GET /v2/devices/:iotId/elements/:elementId/lamp/bindable": (request, world) => {
    const key = keyOf(request, world);
    const { home } = key.device;
    const binding = world.keyBindings.bindingOf(key);
    // startsWith lets both "lamp" and "lamp group" through, so a key can be offered a single lamp
    // or a whole group. A product without a part fails the test.
    const lamps = home.devices.filter(({ product, isShared }) => product.part?.startsWith("lamp") && !isShared);
    const isBound = (lamp: DeviceElement) => binding !== undefined && isSame(binding.target, lamp);
    // A key that already drives a single lamp keeps its address. A key that drives a group, or
    // nothing, is given a new one. As a const, this test also tells TypeScript that binding is
    // defined where its address is read.
    const drivesOneLamp = binding?.target.device.product.part === "lamp";
    return {
      groupAddress: String(drivesOneLamp ? binding.address : world.meshGroups.newAddress()),
      lightGroupIotId: binding ? world.keyBindings.groupOf(binding).iotId : null,
      rooms: byRoom(home, lamps, "devices", (lamp) => lampEntry(lamp, isBound)),
    };
  },
  "POST /v2/devices/:iotId/elements/:elementId/bind": (request, world) => {
    // One target is bound at a time, so the first of iotIds counts and the list must not be empty.
    const { iotIds, elementId, groupAddress, isCloudOnLine } = request.body as BindRequest;
    const key = keyOf(request, world);
    const target = elementOf({ iotId: iotIds[0]!, elementId }, world);
    // A single lamp has to join the address together with the key. For any other target, such as a
    // lamp group, only the key joins.
    const joining = target.device.product.part === "lamp" ? [target, key] : [key];
    return changeGroups(world, { cloudOnLine: isCloudOnLine, joining }, () => {
      const binding = world.keyBindings.bind(key, target, Number(groupAddress));
      return { iotId: world.keyBindings.groupOf(binding).iotId };
    });
  },
  "POST /v2/devices/:iotId/group/members/:memberIotId/remove": (request, world) => {
    // The key to release is named in the body; the memberIotId of the path is not read.
    const { powerswitchIotId: iotId, powerswitchElementId: elementId, isCloudOnLine } = request.body as ReleaseRequest;
    if (deviceOf(request, world).product.part !== "lamp group") throw new Refusal(404, "灯组不存在");
    const key = elementOf({ iotId, elementId }, world);
    return changeGroups(world, { cloudOnLine: isCloudOnLine, leaving: [key] }, () => world.keyBindings.release(key));
  },

  [`GET ${LINKS}/list/${OF_KEY}`]: (request, world) => {
    const { keyBindings } = world;
    const key = keyOf(request, world);
    const { home } = key.device;
    // Partners already have a link, so isFree turns them down. They are let in separately and
    // shown as selected.
    const isPartner = (other: DeviceElement) => keyBindings.partnersOf(key).some((one) => isSame(one, other));
    // Free means on another device, bound to no lamp and linked with no other key.
    const isFree = (other: DeviceElement) =>
      other.device !== key.device && !keyBindings.bindingOf(other) && keyBindings.linkOf(other) === undefined;
    const offered = home.devices.flatMap(keysOf).filter((other) => isPartner(other) || isFree(other));
    return { groupAddress: keyBindings.linkOf(key) ?? null, rooms: keysByRoom(home, offered, isPartner) };
  },
  [`POST ${LINKS}/${OF_KEY}`]: (request, world) => {
    const { groupAddress, devices, cloudOnLine } = request.body as LinkRequest;
    // The key of the path comes first, then the others. The same list goes to changeGroups and to
    // link, so both see the same members.
    const joining = [keyOf(request, world), ...devices.map((other) => elementOf(other, world))];
    return changeGroups(world, { cloudOnLine, joining }, () => world.keyBindings.link(joining, Number(groupAddress)));
  },
  [`POST ${LINKS}/delete/${OF_KEY}`]: ({ body }, world) => {
    const { devices, cloudOnLine } = body as LinkRequest;
    // Only the keys in the body leave. The key in the path has to be listed there too if it is to
    // go.
    const leaving = devices.map((other) => elementOf(other, world));
    return changeGroups(world, { cloudOnLine, leaving }, () => world.keyBindings.unlink(leaving));
  },
};

/** What the record of an element says more if that is a key. */
export function groupInfoOf(key: DeviceElement) {
  if (!isKey(key)) return undefined;
  const { keyBindings } = key.device.home.world;
  // The name shown is that of the binding's group, or that of the target itself when the group's
  // name is empty.
  const binding = keyBindings.bindingOf(key);
  return {
    groupInfo: {
      isExistLightGroup: binding !== undefined,
      isExistMultiControl: keyBindings.linkOf(key) !== undefined,
      boundDeviceName: binding ? keyBindings.groupOf(binding).nickName || nameOf(binding.target) : null,
    },
  };
}

/**
 * Refuses with 404 when the element is not a key, so the handlers that call it can go on without a
 * check. A missing elementId becomes an empty string and goes through the same test.
 */
function keyOf(request: CloudRequest, world: World): DeviceElement {
  const key = { device: deviceOf(request, world), elementId: request.params.elementId ?? "" };
  if (!isKey(key)) throw new Refusal(404, "按键不存在");
  return key;
}

interface BindRequest {
  iotIds: string[];
  elementId: string;
  groupAddress: string;
  isCloudOnLine: boolean;
}
interface ReleaseRequest {
  powerswitchIotId: string;
  powerswitchElementId: string;
  isCloudOnLine: boolean;
}
/**
 * Serves both linking and unlinking; unlinking does not read groupAddress.
 */
interface LinkRequest {
  groupAddress: string;
  devices: ElementRef[];
  cloudOnLine: boolean;
}
