/*
 * Serves the catalogue of lighting schemes and fits a scheme's slots to the devices of the current
 * home. A scheme has rooms, and each room has slots that ask for a type of device and carry values
 * to set. spacesOf builds that frame, and its callers fill the slots: from match for a fresh
 * scheme, or from savedIn for a scene saved earlier. Schemes that move share schemeOf and
 * picturesOf, but are fitted elsewhere.
 */
import { groupBy } from "es-toolkit/array/groupBy";
import type {
  InvolveProduct,
  LightBoxBanner,
  LightBoxScheme,
  LightBoxSpace,
  LightBoxSubject,
  SchemeConfig,
  VirtualDeviceAction,
} from "../../modules/base/cloud/api/lightBox";
import { SCENETYPE } from "../../modules/base/constant/light";
import { hsv2Hex } from "../../modules/kit/light/hsv";
import type { Home } from "../home/Home";
import { BANNERS, iconOf, type Scheme, schemeNamed, SUBJECTS } from "../home/lightBox/schemes";
import { ROOMS, type Slot, slotsIn, slotsOf } from "../home/lightBox/slots";
import { type DeviceElement, isSame } from "../home/MeshGroups";
import type { Scene } from "../home/Scene";
import { photo, picture } from "../pictures";
import { type Area, Refusal } from "./area";
import { sceneOf } from "./scenes";
import { fitting, roomDevices, slotDevice } from "./slotDevices";

/**
 * Takes undefined too, as path parameters may be missing, and refuses with 404 so that callers get
 * a scheme for certain.
 */
export function schemeOf(id: string | undefined): Scheme {
  const scheme = schemeNamed(id);
  if (!scheme) throw new Refusal(404, "方案不存在");
  return scheme;
}

const coverOf = ({ id }: Scheme) => photo(`shop/${id}-cover`);
export const picturesOf = ({ id, rooms }: Scheme) => rooms.map((room) => photo(`shop/${id}-${room}`));
const roomNames = ({ rooms }: Scheme) => rooms.map((room) => ROOMS[room].name);

/**
 * The background is a pale shade of the scheme's first tint: its hue with saturation 10 and value
 * 98. Without tints there is none. The area is that of the first room alone.
 */
const listed = (scheme: Scheme): LightBoxScheme => ({
  id: scheme.id,
  name: scheme.name,
  desc: scheme.desc,
  coverImage: coverOf(scheme),
  largeCoverImage: picturesOf(scheme)[0],
  backgroundColor: scheme.tints && hsv2Hex({ h: scheme.tints[0][0], s: 10, v: 98 }),
  spaces: roomNames(scheme),
  surfaceArea: ROOMS[scheme.rooms[0]!].area,
  sceneType: scheme.moves ? SCENETYPE.TRENDS : SCENETYPE.STATIC,
});

/**
 * Slots with the same product name become one entry with a count, so three slots for one lamp give
 * count 3. The entry is necessary as soon as one of its slots is; otherwise the field is absent.
 */
function productsOf(scheme: Scheme): InvolveProduct[] {
  const products = Object.values(groupBy(slotsOf(scheme), ({ product }) => product)).map((slots) => ({
    productName: slots[0]!.product,
    productImage: picture(`small/${slots[0]!.picture}`),
    count: slots.length,
    ...(slots.some(({ isNecessary }) => isNecessary) && { necessary: true }),
  }));
  // A scheme that moves also needs a screen, which no slot stands for, so it is put in front by
  // hand.
  const screen = { productName: "中控大屏", productImage: picture("small/gateway-screen"), count: 1, necessary: true };
  return scheme.moves ? [screen, ...products] : products;
}

/**
 * What fill returns is spread last and overrides the slot's own fields. A fill that gives only
 * slotDevices leaves the scheme's values in place, while savedIn replaces them as well.
 */
function spacesOf(scheme: Scheme, fill: (slot: Slot) => Partial<VirtualDeviceAction>): LightBoxSpace[] {
  return scheme.rooms.map((room) => ({
    spaceId: room,
    spaceName: ROOMS[room].name,
    virtualDeviceActions: slotsIn(scheme, room).map((slot) => ({
      virtualDeviceId: slot.id,
      virtualDeviceName: slot.name,
      virtualDeviceType: slot.type,
      deviceThingProperties: slot.values,
      ...fill(slot),
    })),
  }));
}

/** One device for each slot, none twice: the very product in the very room, else what fits there, else from any room. */
function match(scheme: Scheme, home: Home): Map<string, DeviceElement> {
  const isInRoom = (slot: Slot, element: DeviceElement) => slotDevice(element).roomName === slot.roomName;
  // From strict to loose. The last round ignores the room and serves necessary slots only, so an
  // optional slot stays empty rather than take a device from another room.
  const rounds = [
    (slot: Slot, element: DeviceElement) => isInRoom(slot, element) && element.device.product.name === slot.product,
    isInRoom,
    (slot: Slot) => slot.isNecessary,
  ];
  const chosen = new Map<string, DeviceElement>();
  const isFree = (element: DeviceElement) => ![...chosen.values()].some((other) => isSame(other, element));
  // Each round passes over all open slots before the next, looser one begins. If slot A finds only
  // a similar lamp in its room and slot B finds its exact product there, B is served in round one
  // and A gets what is left in round two. With the loops swapped, A could take B's lamp.
  for (const suits of rounds)
    for (const slot of slotsOf(scheme).filter(({ id }) => !chosen.has(id))) {
      const found = fitting(home, slot.type).find((element) => isFree(element) && suits(slot, element));
      if (found) chosen.set(slot.id, found);
    }
  // A slot for which nothing was found has no entry in the map.
  return chosen;
}

/** A slot as the scene's actions tell it. Devices that have left the home since are left out. */
function savedIn({ actions, home }: Scene, slot: Slot): Partial<VirtualDeviceAction> {
  const own = actions.map(({ params }) => params).filter(({ virtualDeviceId }) => virtualDeviceId === slot.id);
  // Fetched once, so that several actions on one lamp find the same object. The set below compares
  // by identity and could not drop the repeats if each action fetched its own.
  const all = fitting(home, slot.type);
  const elements = own.flatMap(({ iotId, elementId }) =>
    all.filter((element) => element.device.iotId === iotId && element.elementId === elementId),
  );
  return {
    slotDevices: [...new Set(elements)].map(slotDevice),
    deviceThingProperties: slot.values.map((property) => {
      // Property names of numbered elements end in their number: BrightValue_2 is cut to
      // BrightValue and so matches the slot's property. The first matching action gives the value;
      // a property without one keeps the scheme's value.
      const action = own.find(({ propertyName }) => propertyName?.split("_")[0] === property.identifier);
      return action ? { ...property, value: Number(action.propertyValue) } : property;
    }),
  };
}

/** The light shop: its catalogue, and static schemes fitted to the current home. They are saved like any scene. */
export const lightBox: Area = {
  "GET /v2/lightbox/schemes": (): LightBoxSubject[] =>
    SUBJECTS.map(({ name: firstSubject, groups }) => ({
      firstSubject,
      boxSubjectVos: groups.map(({ name: secondarySubject, desc, schemes }) => ({
        secondarySubject,
        desc,
        sceneCount: schemes.length,
        boxSceneBasicVos: schemes.map(listed),
      })),
    })),
  "GET /v1/lightbox/banners": (): LightBoxBanner[] =>
    BANNERS.map(({ scheme, ...texts }) => ({ url: photo(`shop/${scheme}-banner`), ...texts })),

  "GET /v1/lightbox/schemes/:schemeId": ({ params }, { homes }) => {
    const scheme = schemeOf(params.schemeId);
    // Counts scenes in all homes, not just the current one. For template-3 with two saved scenes
    // the number is 800 + 8193 + 2 = 8995.
    const saved = homes.flatMap(({ scenes }) => scenes.filter(({ templateSceneId }) => templateSceneId === scheme.id));
    // other people's downloads are made up, but differ from scheme to scheme
    const downloadNum = 800 + ((Number(scheme.id.split("-")[1]) * 2731) % 9000) + saved.length;
    return { name: scheme.name, downloadNum, spaces: roomNames(scheme), involveProducts: productsOf(scheme) };
  },

  "GET /v1/lightbox/schemes/:schemeId/spaces": ({ params }, { home }): SchemeConfig => {
    const scheme = schemeOf(params.schemeId);
    const chosen = match(scheme, home);
    // Refused only when no slot at all found a device. A partial match is answered, with empty
    // lists for the open slots.
    if (chosen.size === 0) throw new Refusal(400, "当前家庭没有适合该方案的设备");
    return {
      spaceVos: spacesOf(scheme, ({ id }) => ({ slotDevices: chosen.has(id) ? [slotDevice(chosen.get(id)!)] : [] })),
      sceneName: scheme.name,
      icon: iconOf(scheme),
      iconId: scheme.id,
      effectPictures: picturesOf(scheme),
    };
  },
  "GET /v1/lightbox/schemes/:schemeId/spaces/:sceneId": (request, { home }): SchemeConfig => {
    // Both lookups come first, since the scheme gives the rooms and slots and the scene gives the
    // devices and values in them.
    const [scheme, scene] = [schemeOf(request.params.schemeId), sceneOf(request, home)];
    return {
      spaceVos: spacesOf(scheme, (slot) => savedIn(scene, slot)),
      userSceneVo: { name: scene.name, icon: scene.iconUrl, iconId: scheme.id },
      effectPictures: picturesOf(scheme),
    };
  },

  "GET /v1/lightbox/devices/:type": ({ params }, { home }) => ({
    roomDevices: roomDevices(home, params.type!, { withGroups: true }),
  }),
};
