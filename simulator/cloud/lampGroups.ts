/*
 * Creates, fills, lists and dissolves light groups, and binds wall keys to a lamp or group from
 * the lamp's side. A group is a device in the home plus an address in world.meshGroups, under
 * which lamps and keys are members of different types. Handlers turn the ids of a request into
 * elements first, then pass changeGroups a function that does the joining, leaving or binding.
 * Lamp membership lives in meshGroups, while the key handlers work through world.keyBindings.
 */
import type { ElementRef } from "../../modules/base/cloud/records";
import { MESH_GROUP_TYPE } from "../../modules/base/host/mesh";
import { loopsOf } from "../home/Bus";
import type { Device } from "../home/Device";
import { type DeviceElement, keysOf } from "../home/MeshGroups";
import { groupOf } from "../home/products/lamp";
import { singleLamp } from "../home/products/singleLamp";
import { type Area, deviceOf } from "./area";
import { changeGroups, elementOf, FAULTS, keysByRoom, lampEntry } from "./groupChanges";
import { byRoom } from "./rooms";

/**
 * One address holds members of both types, so members() has to be asked for one of them. Counting
 * lamps with the wrong type would keep or dissolve the wrong groups.
 */
const { lamp: LAMP, key: KEY } = MESH_GROUP_TYPE;
/**
 * The number of lamps below which a group is dissolved. Of three lamps one may leave and the group
 * stays with two; when another leaves, one is left and the group goes.
 */
const LEAST_MEMBERS = 2;

/** Who listens to a light group, and which wall keys drive a lamp or group. */
export const lampGroups: Area = {
  "GET /v1/devices/faults": () => FAULTS,
  "GET /v1/blemesh/multicast_address": (_, { meshGroups }) => ({ groupAddress: String(meshGroups.newAddress()) }),

  "GET /v2/devices/ingroup/lamps": (_, { home, meshGroups }) => {
    // The exact comparison keeps lamp groups out, so a group cannot become a member of a new
    // group. None of the lamps is marked as selected, because the group does not exist yet.
    const lamps = home.devices.filter(({ product, isShared }) => product.part === "lamp" && !isShared);
    return {
      rooms: byRoom(home, lamps, "devices", (lamp) => lampEntry(lamp, () => false)),
      gatewayStatus: home.gateways.some((gateway) => gateway.canBeReachedByCloud) ? "ONLINE" : "OFFLINE",
      groupAddress: meshGroups.newAddress(),
    };
  },
  "POST /v2/devices/lamps/ingroup": ({ body }, world) => {
    const { groupAddress, devices, cloudOnLine } = body as MemberRequest;
    const joining = devices.map((lamp) => elementOf(lamp, world));
    return changeGroups(world, { cloudOnLine, joining }, () => {
      // The first lamp gives the home, the room and the product of the group, so the list must
      // hold at least one.
      const [address, { device: first }] = [Number(groupAddress), joining[0]!];
      for (const { device, elementId } of joining) world.meshGroups.join(address, device, elementId, LAMP);
      // a group of loops has the panel of a white lamp
      const product = groupOf(loopsOf(first).length > 0 ? singleLamp : first.product, false);
      const group = first.home.addGroupAt(address, product, { room: first.element().roomId });
      return { iotId: group.iotId, elementId: group.element().id };
    });
  },
  "GET /v2/devices/:iotId/lamp/bindable": (request, world) => {
    const group = deviceOf(request, world);
    const address = world.meshGroups.addressOf(group);
    // Membership is tested for each element, not for the whole device: one loop of a controller
    // may belong to the group while its neighbour does not.
    const isMember = ({ device, elementId }: DeviceElement) => world.meshGroups.has(address, device, elementId);
    // A lamp is offered if it is of the same bundle as the group, if it has loops, or if it is a
    // member already. The last case keeps a present member on the list even when its bundle
    // differs, so that it can still be seen and taken out.
    const isFitting = (device: Device) =>
      device.product.part === "lamp" &&
      (device.product.bundle === group.product.bundle ||
        loopsOf(device).length > 0 ||
        isMember({ device, elementId: device.element().id }));
    // The keys listed beside the lamps are read from the same address, under the key type.
    return {
      rooms: byRoom(group.home, group.home.devices.filter(isFitting), "devices", (lamp) => lampEntry(lamp, isMember)),
      lightGroupSwitches: world.meshGroups.members(address, KEY).map(({ device, elementId }) => ({
        deviceName: device.deviceName,
        element: elementId,
        nickName: device.element(elementId).name,
      })),
    };
  },
  // of a track-light controller only the loops that belong to the group
  "GET /v1/devices/:iotId/lamp": (request, world) => {
    const address = world.meshGroups.addressOf(deviceOf(request, world));
    // A controller is a member once for each of its loops in the group. The set brings it down to
    // one entry: with loops 1 and 3 of three in the group, members gives the device twice, the
    // answer shows it once, and the filter below keeps those two loops.
    const lamps = new Set(world.meshGroups.members(address, LAMP).map(({ device }) => device));
    return [...lamps].map((lamp) => {
      const entry = lampEntry(lamp, ({ device, elementId }) => world.meshGroups.has(address, device, elementId));
      // An entry without loops is a plain lamp and needs no filtering.
      if (!("subSmartLamps" in entry)) return entry;
      return { ...entry, subSmartLamps: entry.subSmartLamps.filter(({ selected }) => selected) };
    });
  },
  "POST /v2/devices/:iotId/lightGroup/member": (request, world) => {
    const { devices, cloudOnLine } = request.body as MemberRequest;
    // The address comes from the group itself; the groupAddress of the body is not used here.
    const address = world.meshGroups.addressOf(deviceOf(request, world));
    const joining = devices.map((lamp) => elementOf(lamp, world));
    return changeGroups(world, { cloudOnLine, joining }, () => {
      for (const { device, elementId } of joining) world.meshGroups.join(address, device, elementId, LAMP);
    });
  },
  "POST /v2/devices/:iotId/manual/group/members/remove": (request, world) => {
    const { memberIotIds, elementId, cloudOnLine } = request.body as RemoveRequest;
    const group = deviceOf(request, world);
    const address = world.meshGroups.addressOf(group);
    // One elementId holds for all the listed members, so lamps that leave together must share it.
    const leaving = memberIotIds.map((iotId) => elementOf({ iotId, elementId }, world));
    return changeGroups(world, { cloudOnLine, leaving }, () => {
      for (const { device } of leaving) world.meshGroups.leave(address, device, elementId);
      // Counted after the lamps have left. With enough of them remaining, the group and its keys
      // stay as they are.
      if (world.meshGroups.members(address, LAMP).length >= LEAST_MEMBERS) return;
      // The bindings are dealt with while the group is still in the home; only then is the group
      // removed.
      world.keyBindings.forget(group);
      group.home.remove(group);
    });
  },

  "GET /v2/devices/:iotId/switch/bindable": (request, world) => {
    const { meshGroups, keyBindings } = world;
    const lamp = deviceOf(request, world);
    // Keys linked with other keys are left out. Keys bound to a different lamp are still offered,
    // only not marked as selected.
    const keys = lamp.home.devices.flatMap(keysOf).filter((key) => keyBindings.linkOf(key) === undefined);
    return {
      groupAddress: String(meshGroups.addressOf(lamp)),
      lightGroupIotId: lamp.iotId,
      rooms: keysByRoom(lamp.home, keys, (key) => keyBindings.bindingOf(key)?.target.device === lamp),
    };
  },
  "POST /v2/devices/:iotId/bind": (request, world) => {
    const { switchList, groupAddress, cloudOnLine } = request.body as BindRequest;
    const device = deviceOf(request, world);
    const joining = switchList.map((key) => elementOf({ iotId: key.switchIotId, elementId: key.switchElement }, world));
    return changeGroups(world, { cloudOnLine, joining }, () => {
      // Every key is bound to the device's own element at the same address, so they all drive the
      // same target.
      for (const key of joining)
        world.keyBindings.bind(key, { device, elementId: device.element().id }, Number(groupAddress));
      return { iotId: device.iotId };
    });
  },
  "POST /v2/devices/:iotId/switch/:switchIotId/:elementId/remove": (request, world) => {
    const { switchIotId: iotId = "", elementId = "" } = request.params;
    const { cloudOnLine } = request.body as { cloudOnLine: boolean };
    const { keyBindings } = world;
    const lamp = deviceOf(request, world);
    const key = elementOf({ iotId, elementId }, world);
    // True for a single lamp and for a product whose record says singleLightGroup. For other
    // groups, a last remaining key stays bound.
    const isOfKeys = lamp.product.part === "lamp" || lamp.product.record?.singleLightGroup === true;
    return changeGroups(world, { cloudOnLine, leaving: [key] }, () => {
      // The release comes before the count, so rest no longer holds this key. With two keys on a
      // lamp, releasing one leaves one, and that is released as well; with three, two remain and
      // nothing more happens.
      keyBindings.release(key);
      const rest = lamp.home.devices
        .flatMap(keysOf)
        .filter((one) => keyBindings.bindingOf(one)?.target.device === lamp);
      // a group that exists for its keys goes with the last two
      if (isOfKeys && rest.length === 1) keyBindings.release(rest[0]!);
    });
  },
};

/**
 * Used for making a group and for adding to one. Only the first reads groupAddress.
 */
interface MemberRequest {
  groupAddress: string;
  devices: ElementRef[];
  cloudOnLine: boolean;
}
interface RemoveRequest {
  memberIotIds: string[];
  elementId: string;
  cloudOnLine: boolean;
}
interface BindRequest {
  switchList: { switchIotId: string; switchElement: string }[];
  groupAddress: string;
  cloudOnLine: boolean;
}
