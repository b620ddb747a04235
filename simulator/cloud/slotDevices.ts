/*
 * Finds the elements of a home that can fill a slot of a given type, and describes them for the
 * app. `fitting` chooses by a table of rules, one for each slot type, and `slotDevice` turns an
 * element into a record. `roomDevices` joins the two: it sorts the fitting elements into plain
 * devices, loops under their controllers and members under their groups, and then spreads the
 * plain devices over the rooms.
 */
import type { SlotDevice } from "../../modules/base/cloud/api/lightBox";
import { NORMAL_RGB_TYPE, SPECIAL_RGB_TYPE } from "../../modules/base/constant/light";
import { MESH_GROUP_TYPE } from "../../modules/base/host/mesh";
import { getTestElement } from "../../modules/base/util/elements";
import { loopsOf } from "../home/Bus";
import type { Device } from "../home/Device";
import type { Home } from "../home/Home";
import { nameOf } from "../home/KeyBindings";
import { type DeviceElement, isKey, isSame, keysOf } from "../home/MeshGroups";
import { isCurtain } from "../home/Motor";
import { mainElement } from "../home/sceneItems";
import { picture } from "../pictures";
import { Refusal } from "./area";

const isLamp = ({ product }: Device) => product.part === "lamp";
/**
 * A lamp without loops is not a controller and is treated as a single light.
 */
const isController = (device: Device) => isLamp(device) && loopsOf(device).length > 0;

/**
 * A controller counts once for each loop, so one with three loops gives three elements. Any other
 * lamp gives its main element if its colour temperature can be set, and nothing otherwise.
 */
function lights(device: Device): DeviceElement[] {
  if (isController(device)) return loopsOf(device).map((elementId) => ({ device, elementId }));
  return isLamp(device) && device.properties.has("ColorTemperature") ? [mainElement(device)] : [];
}
const colourLights = (device: Device) => (device.properties.has("ColorHSV") ? lights(device) : []);

/** By the type of a slot: the elements of a device that have all its properties. */
const FITTING: Record<string, (device: Device) => DeviceElement[]> = {
  light: lights,
  [NORMAL_RGB_TYPE]: colourLights,
  [SPECIAL_RGB_TYPE]: colourLights,
  switch: keysOf,
  // An empty list, not undefined, means that nothing fits, since `fitting` flattens the results.
  curtain: (device) => (isCurtain(device) ? [mainElement(device)] : []),
};

/**
 * Devices shared with this home are left out, and a type without a rule is refused with 400.
 */
export function fitting(home: Home, type: string): DeviceElement[] {
  const elementsOf = FITTING[type];
  if (!elementsOf) throw new Refusal(400, "设备类型不存在");
  return home.devices.filter(({ isShared }) => !isShared).flatMap(elementsOf);
}

/** An element as templates and the light box list it. */
export function slotDevice({ device, elementId }: DeviceElement): SlotDevice {
  // a loop stands where its controller does
  const element = device.elements.find(({ id }) => id === elementId) ?? device.element();
  const room = device.home.room(element.roomId);
  const test = getTestElement(elementId);
  const isGroup = device.product.part === "lamp group";
  return {
    iotId: device.iotId,
    elementId,
    deviceName: device.deviceName,
    productKey: device.product.productKey,
    productId: device.product.globalProductId,
    nickName: nameOf({ device, elementId }),
    purposeImage: picture(`small/${device.picturesOf(element).open}`),
    roomId: room.id,
    roomName: room.name,
    hasSearchButton: device.properties.has(test),
    ...(device.properties.has(test) && { searchProperty: { identifier: test, value: 2 } }),
    kelvoFlag: isController(device),
    switchFlag: isKey({ device, elementId }),
    lightGroup: isGroup,
    ...(isGroup && { lightGroupFlag: true, groupAddress: device.deviceName }),
  };
}

/** What fits a slot, by room. The first entry is the whole home, and only it lists controllers and groups. */
export function roomDevices(home: Home, type: string, { withGroups = false } = {}) {
  const all = fitting(home, type);
  // A controller or group without fitting members gives an empty list, so `flatMap` drops it from
  // the answer.
  const whole = (device: Device, members: readonly DeviceElement[]) =>
    members.length > 0 ? [{ ...slotDevice(mainElement(device)), boxLightMembers: members.map(slotDevice) }] : [];
  // The name of a group device is its mesh address, hence the conversion to a number. Members that
  // do not fit the slot are dropped: of a group of four lamps with two that have colour, a colour
  // slot lists two.
  const membersOf = (group: Device) =>
    home.world.meshGroups
      .members(Number(group.deviceName), MESH_GROUP_TYPE.lamp)
      .filter((member) => all.some((one) => isSame(one, member)));
  const loopsIn = (controller: Device) => all.filter(({ device }) => device === controller);

  const groups = home.devices.filter(({ product }) => product.part === "lamp group");
  const kelvo = home.devices.filter(isController).flatMap((controller) => whole(controller, loopsIn(controller)));
  // Loops are taken out here because they are already listed as members of their controller.
  const devices = all.filter(({ device }) => !isController(device)).map(slotDevice);
  const lightGroups = withGroups ? groups.flatMap((group) => whole(group, membersOf(group))) : undefined;
  // Built from the plain devices alone, so a room that holds nothing but a controller has no entry
  // of its own.
  const rooms = home.rooms
    .map(({ id, name }) => ({ roomName: name, roomId: id, devices: devices.filter(({ roomId }) => roomId === id) }))
    .filter((room) => room.devices.length > 0);
  return [{ roomName: "全屋", roomId: -1, lightGroups, kelvo, devices }, ...rooms];
}
