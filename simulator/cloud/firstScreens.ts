/*
 * Reads and changes the widgets on a gateway's first screen, and lists the devices and scenes that
 * can be put there. Changes go through reachedScreen, which gets the gateway from onlineDeviceOf,
 * while the lists only read the home. Devices pass from canBeShown through bindableIn to
 * deviceEntry, and scenes through sceneRecord. widgetRecord draws on the same two helpers, so a
 * bound widget carries the same icon as the entry it was chosen from.
 */
import { getTestElement } from "../../modules/base/util/elements";
import { MESH_GROUP_TYPE } from "../../modules/base/host/mesh";
import {
  ALL_ROOMS,
  type BindableDevice,
  type BindableRoom,
  DEVICE_COMPONENT_TYPE,
  MANUAL_SENCE_COMPONENT_TYPE,
  NEEDSYNC,
  type ScreenWidget,
  type ScreenWidgetsBody,
  SENCE_COMPONENT_TYPE,
  SYNC_FAILED,
  type WidgetSceneGroup,
} from "../../modules/GatewayScreenPanel/screen/records";
import { loopsOf } from "../home/Bus";
import type { Device } from "../home/Device";
import { firstScreenOf, nameOfWidget, type Widget } from "../home/FirstScreen";
import type { Home } from "../home/Home";
import type { DeviceElement } from "../home/MeshGroups";
import type { Scene } from "../home/Scene";
import type { World } from "../home/World";
import { picture } from "../pictures";
import { type Area, type CloudRequest, deviceOf, onlineDeviceOf, Refusal } from "./area";
import { elementOf } from "./groupChanges";

/** The widgets of a gateway's first screen, and what can become one. */
export const firstScreens: Area = {
  "GET /v2/devices/:iotId/screen/bound/components": (request, world): ScreenWidget[] => {
    const gateway = deviceOf(request, world);
    const screen = firstScreenOf(gateway);
    const canBeRead = screen.isReadable && gateway.canBeReachedByCloud;
    // Only a request that asks for a sync is refused over a screen that can't be read. Without
    // needSync the widgets known here are given, even if the gateway is out of reach.
    if (Number(request.query.needSync) === NEEDSYNC.NEED && !canBeRead) throw new Refusal(SYNC_FAILED, "屏端无响应");
    return screen.widgets.map(widgetRecord);
  },
  "POST /v2/devices/:iotId/screen/components": (request, world) =>
    reachedScreen(request, world).remove((request.body as { widget: string[] }).widget),
  "POST /v2/devices/:iotId/screen/components/drag": (request, world) =>
    reachedScreen(request, world).reorder((request.body as { widgetIds: string[] }).widgetIds),
  "POST /v2/devices/:iotId/screen/components/sync": (request, world) => {
    const { deviceWidgets = [], sceneWidgets = [], manualSceneWidgets = [] } = request.body as ScreenWidgetsBody;
    const { home } = deviceOf(request, world);
    const chosen = [...sceneWidgets, ...manualSceneWidgets] as { sceneId?: string; position?: number[] }[];
    const scenes = chosen.map(({ sceneId, position }) => {
      const scene = home.scenes.find(({ id }) => id === sceneId);
      // Thrown before add is called, so one unknown scene keeps the whole request, its devices
      // included, from changing the screen.
      if (!scene) throw new Refusal(400, "场景不存在");
      return { scene, position };
    });
    // The devices go first and the scenes after them, with sceneWidgets ahead of
    // manualSceneWidgets.
    reachedScreen(request, world).add(...deviceWidgets.map((entry) => elementOf(entry, world)), ...scenes);
  },

  "GET /v4/devices/:iotId/screen/bindable/components": (request, world): WidgetSceneGroup[] => {
    const { scenes } = deviceOf(request, world).home;
    const group = (tapName: string, mode: number) => {
      const data = scenes.filter((scene) => scene.mode === mode).map(sceneRecord);
      // Spreading false adds nothing, so a group without scenes keeps its name but has no data
      // field.
      return { tapName, ...(data.length > 0 && { data }) };
    };
    return [group("手动场景", 1), group("灯光场景", 4)];
  },
  "GET /v5/devices/:iotId/screen/bindable/components": (request, world): BindableRoom[] => {
    const { home } = deviceOf(request, world);
    const all = bindableIn(home);
    // If the whole home has nothing to offer, no room has either, so even the entry for all rooms
    // is left out.
    if (!all) return [];
    const rooms = home.rooms.flatMap(({ id: roomId, name: roomName }) => {
      // The same walk, limited to one room. The empty array makes flatMap drop a room that has
      // nothing.
      const lists = bindableIn(home, roomId);
      return lists ? [{ roomId, roomName, ...lists }] : [];
    });
    return [{ roomId: ALL_ROOMS, roomName: "全部", ...all }, ...rooms];
  },
};

/** A change must get to the gateway. */
const reachedScreen = (request: CloudRequest, world: World) => firstScreenOf(onlineDeviceOf(request, world));

function deviceEntry({ device, elementId }: DeviceElement): BindableDevice {
  // a loop has the room and the picture of its controller
  const element = device.elements.find(({ id }) => id === elementId) ?? device.element();
  // Handed out as thingProperty only if it begins with TestMode and the device really has it; else
  // the field is null, and the phone isn't given a property that the device lacks.
  const name = getTestElement(elementId);
  return {
    iotId: device.iotId,
    elementId,
    icon: picture(`small/${device.picturesOf(element).open}`),
    nickName: nameOfWidget({ device, elementId }),
    roomName: device.home.room(element.roomId).name,
    thingProperty: name.startsWith("TestMode") && device.properties.has(name) ? { name, value: 2 } : null,
  };
}

/** A screen has nothing to show of what only reports, or only commands others. */
const CONTROLLABLE = /^(PowerSwitch|CurtainPosition)/;
/**
 * All four conditions must hold, and one matching property is enough for the last. The pattern is
 * bound to the start of the name only, so PowerSwitch_1 passes as well as PowerSwitch.
 */
const canBeShown = ({ isShared, product, properties }: Device) =>
  !isShared &&
  product.part !== "gateway" &&
  !product.record?.singleLightGroup &&
  [...properties.keys()].some((name) => CONTROLLABLE.test(name));

/** Of one room, or of all; nothing where there is nothing. */
function bindableIn(home: Home, roomId?: string) {
  const groups: BindableDevice[] = [];
  const buses: BindableDevice[] = [];
  const others: BindableDevice[] = [];
  for (const device of home.devices.filter(canBeShown)) {
    const entryOf = (elementId: string) => deviceEntry({ device, elementId });
    const loops = device.product.part === "lamp" ? loopsOf(device) : [];
    // A lamp with loops is listed once, with its loops inside the entry. Any other device gives an
    // entry for each element, so a switch with three keys gives three.
    const elements = loops.length > 0 ? [device.element()] : device.elements;
    // The room is the element's own, so the keys of one switch can turn up under different rooms.
    // Without a roomId every element passes.
    for (const { id } of elements.filter((element) => !roomId || element.roomId === roomId)) {
      if (device.product.part === "lamp group") {
        // A lamp group's device name is its mesh group address as text, and Number makes it fit
        // for looking up the members.
        const lamps = home.world.meshGroups.members(Number(device.deviceName), MESH_GROUP_TYPE.lamp);
        groups.push({ ...entryOf(id), lightMembers: lamps.map(deviceEntry) });
      } else if (loops.length > 0) {
        buses.push({ ...entryOf(id), masterLoopNickName: device.nickName, kelvoLoops: loops.map(entryOf) });
      } else others.push(entryOf(id));
    }
  }
  const lists = Object.entries({ lightGroupDevices: groups, kelvoDevices: buses, normalDevices: others });
  // a list that would be empty is left out
  const filled = lists.filter(([, entries]) => entries.length > 0);
  // undefined instead of an empty object lets the caller tell with a plain truth test that there
  // is nothing. A room with only one plain switch gives just normalDevices.
  return filled.length > 0 ? Object.fromEntries(filled) : undefined;
}

/**
 * With positions, the rooms chosen for a widget; without them, the rooms where the scene's devices
 * are. [1, 3] keeps the rooms whose position is 1 or 3. An empty list still counts as a choice and
 * gives no rooms, since an empty array is truthy. The order is that of the home's rooms in both
 * cases.
 */
function roomsOf(scene: Scene, position?: number[]) {
  const used = new Set(scene.devices.map((device) => device.element().roomId));
  return scene.home.rooms.filter((room) => (position ? position.includes(room.position) : used.has(room.id)));
}

const namesOf = (rooms: { name: string }[]) => rooms.map(({ name }) => name).join("、");

/**
 * The rooms here are those of the scene's devices and not a widget's chosen ones, because this
 * record is for choosing. widgetRecord therefore takes only the type and the icon from it and
 * works out the rooms itself.
 */
export const sceneRecord = (scene: Scene) => ({
  sceneId: scene.id,
  componentType: scene.mode === 4 ? SENCE_COMPONENT_TYPE : MANUAL_SENCE_COMPONENT_TYPE,
  icon: scene.iconUrl,
  nickName: scene.name,
  roomName: namesOf(roomsOf(scene)),
  selected: false,
  supportRooms: roomsOf(scene).map(({ name, position }) => ({ roomName: name, position, selected: false })),
});

export function widgetRecord(widget: Widget): ScreenWidget {
  const widgetId = widget.id;
  // A widget without a scene is an element of a device, and the check narrows the type so that
  // deviceEntry can take it as it stands.
  if (!("scene" in widget)) return { widgetId, componentType: DEVICE_COMPONENT_TYPE, ...deviceEntry(widget) };
  const { componentType, icon } = sceneRecord(widget.scene);
  const bindRoom = namesOf(roomsOf(widget.scene, widget.position));
  return { widgetId, componentType, icon, nickName: nameOfWidget(widget), bindRoom, thingProperty: null };
}
