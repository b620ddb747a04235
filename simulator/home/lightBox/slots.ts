/*
 * Works out from a scheme what the slots of a room are set to, and what a light effect plays on a
 * group of lamps. For still light, the table of rooms gives each slot a kind, whose valuesOf turns
 * the scheme into values, and actionsOf makes scene actions of these for the devices that fill the
 * slots. For moving light, segmentsOf needs no rooms: it builds timed segments from the scheme and
 * the group's type alone.
 */
import type { LightEffectFunction, ThingPropertyValue } from "../../../modules/base/cloud/api/lightBox";
import { NORMAL_RGB_TYPE, SPECIAL_RGB_TYPE } from "../../../modules/base/constant/light";
import { hsvTo16StringToInt } from "../../../modules/kit/light/hsv";
import { color_absToPer, color_perToDevice } from "../../../modules/kit/light/scales";
import type { Item } from "../../../modules/Scene/model/items";
import type { DeviceElement } from "../MeshGroups";
import { setTo } from "../sceneItems";
import type { Scheme, SchemeRoom, Tint } from "./schemes";

/** The shop counts 0 to 1000 over these, whatever a lamp can do. */
const SHOP_WHITES = { lower: 2700, upper: 5700 };

const NAMES = {
  PowerSwitch: "开关",
  BrightValue: "亮度",
  ColorTemperature: "色温",
  AbsCtValue: "色温",
  ColorHSV: "颜色",
  CurtainPosition: "开合度",
  Gradual: "渐变时长",
  Hue: "色相",
  Saturation: "饱和度",
  Value: "明度",
};
export type Values = Partial<Record<keyof typeof NAMES, number>>;

const properties = (values: Values): ThingPropertyValue[] =>
  Object.entries(values).map(([identifier, value]) => {
    const name = NAMES[identifier as keyof Values];
    return { identifier, name, value, dataType: identifier === "PowerSwitch" ? "BOOL" : "INT", desc: name };
  });

/**
 * A white of 4200 kelvin and 70 percent gives a BrightValue of 700 and a temperature halfway
 * between the SHOP_WHITES.
 */
const whiteLight = ({ white: [kelvin, percent] }: Scheme): Values => ({
  PowerSwitch: 1,
  BrightValue: percent * 10,
  ColorTemperature: color_perToDevice(color_absToPer(kelvin, SHOP_WHITES)),
});

const stripLight =
  (which: 0 | 1) =>
  ({ white: [kelvin, percent], tints }: Scheme): Values => {
    // Without tints the kelvin goes out as it is, under AbsCtValue, and not on the scale that
    // whiteLight uses.
    if (!tints) return { PowerSwitch: 1, BrightValue: percent * 10, AbsCtValue: kelvin };
    const [h, s] = tints[which];
    // Coloured strips shine 50 points above the white lamps, at most 100: 30 percent gives 80, and
    // 70 gives 100.
    return { PowerSwitch: 1, ColorHSV: hsvTo16StringToInt({ h, s, v: Math.min(100, percent + 50) }) };
  };

export interface SlotKind {
  type: string;
  /** What the shop would sell for it, and its picture. */
  product: string;
  picture: string;
  valuesOf: (scheme: Scheme) => Values;
}

const kind = (type: string, product: string, picture: string, valuesOf: SlotKind["valuesOf"]): SlotKind => ({
  type,
  product,
  picture,
  valuesOf,
});
const pendant = kind("light", "吊灯", "pendant-on", whiteLight);
const downlight = kind("light", "筒灯", "downlight-on", whiteLight);
const track = kind("light", "磁吸轨道灯", "track-on", whiteLight);
const strip = kind(NORMAL_RGB_TYPE, "彩光灯带", "strip-on", stripLight(0));
/**
 * Takes the second tint where strip takes the first, so living room and bedroom show one colour,
 * and dining room, study and balcony the other.
 */
const washer = kind(NORMAL_RGB_TYPE, "彩光洗墙灯", "strip-on", stripLight(1));
/**
 * On from 50 percent of white light upwards: 50 gives 1, 49 gives 0.
 */
const key = kind("switch", "墙壁开关", "switch-2-on", ({ white }) => ({ PowerSwitch: white[1] >= 50 ? 1 : 0 }));
const curtain = kind("curtain", "窗帘电机", "curtain-on", (scheme) => ({ CurtainPosition: scheme.curtain }));

/** The slots of each room, by name. A room can't do without its first. */
export const ROOMS: Record<SchemeRoom, { name: string; area: string; slots: Record<string, SlotKind> }> = {
  living: {
    name: "客厅",
    area: "20-35㎡",
    slots: { 主灯: downlight, 重点照明: track, 氛围灯带: strip, 辅助灯开关: key, 窗帘: curtain },
  },
  bedroom: { name: "主卧", area: "12-20㎡", slots: { 卧室主灯: pendant, 背景灯带: strip, 遮光帘: curtain } },
  dining: { name: "餐厅", area: "8-15㎡", slots: { 餐桌灯: pendant, 餐边柜灯带: washer } },
  study: { name: "书房", area: "8-12㎡", slots: { 书房主灯: pendant, 桌面照明: downlight, 书架灯带: washer } },
  balcony: { name: "阳台", area: "4-8㎡", slots: { 洗墙灯: washer } },
};

export interface Slot extends SlotKind {
  id: string;
  name: string;
  roomName: string;
  isNecessary: boolean;
  values: ThingPropertyValue[];
}

/**
 * Ids count from 1 in the order of the table, so the second slot of the living room in template-3
 * is template-3-living-2. Scene actions carry these ids, so moving a slot in ROOMS changes which
 * one they point to.
 */
export const slotsIn = (scheme: Scheme, room: SchemeRoom): Slot[] =>
  Object.entries(ROOMS[room].slots).map(([name, slot], i) => ({
    ...slot,
    id: `${scheme.id}-${room}-${i + 1}`,
    name,
    roomName: ROOMS[room].name,
    isNecessary: i === 0,
    values: properties(slot.valuesOf(scheme)),
  }));

export const slotsOf = (scheme: Scheme): Slot[] => scheme.rooms.flatMap((room) => slotsIn(scheme, room));

/** The actions of a scene that was saved with these devices, by the names of their slots. */
export const actionsOf = (scheme: Scheme, devices: Record<string, DeviceElement>): Item[] =>
  slotsOf(scheme).flatMap(({ id: virtualDeviceId, name, values }) => {
    // Found by the slot's name alone, without its room, so names must stay different across all
    // rooms in ROOMS. A slot without a device gives no actions.
    const element = devices[name];
    const actions = element ? values.map(({ identifier, value = 0 }) => setTo(element, identifier, value)) : [];
    return actions.map((action) => ({ ...action, params: { ...action.params, virtualDeviceId } }));
  });

const SEGMENTS = {
  GradientType_On: "缓亮",
  GradientType_Off: "缓灭",
  Curtain_On: "窗帘",
  setProperties: "开关",
  // the app knows nothing of this one
  Breathing: "呼吸",
};
/**
 * PLAYERS in LightEffect is keyed by this type, so a new name here needs a player there before the
 * code compiles.
 */
export type SegmentKind = keyof typeof SEGMENTS;

/**
 * Playback goes by startTime alone: endTime is only passed along, and a segment gives way when the
 * next one of its group starts.
 */
const segment = (functionName: SegmentKind, startTime: number, endTime: number, values: Values = {}) => ({
  functionName,
  functionDesc: SEGMENTS[functionName],
  startTime,
  endTime,
  deviceThingProperties: properties(values),
});

/** What a light effect plays on a template's group of that type. */
export function segmentsOf(scheme: Scheme, type: string): LightEffectFunction[] {
  const [ColorTemperature, percent] = scheme.white;
  // The temperature goes along even with a colour, so that a lamp without ColorHSV can fall back
  // to the scheme's white.
  const fadeIn = (start: number, end: number, BrightValue: number, more?: Values) =>
    segment("GradientType_On", start, end, { BrightValue, ColorTemperature, Gradual: 3, ...more });
  if (type === "curtain") return [segment("Curtain_On", 0, 10, { CurtainPosition: scheme.curtain })];
  // White lamps take this way, and so do coloured ones if the scheme has no tints. At 60 percent
  // they go to 600, then 800, then out or up to 1000; a scheme without moves also ends at 1000.
  if (!scheme.tints || (type !== NORMAL_RGB_TYPE && type !== SPECIAL_RGB_TYPE)) {
    const last = scheme.moves === "out" ? segment("GradientType_Off", 20, 25, { Gradual: 5 }) : fadeIn(20, 25, 1000);
    return [fadeIn(0, 10, percent * 10), fadeIn(10, 20, percent * 10 + 200), last];
  }
  // The player doesn't read Value; how bright the colour gets follows from the BrightValue beside
  // it.
  const colour = ([Hue, Saturation]: Tint): Values => ({ Hue, Saturation, Value: 100 });
  // The two coloured types take the tints in opposite order, so at any stage of the effect one
  // shows the colour that the other doesn't.
  const [first, second] = type === NORMAL_RGB_TYPE ? scheme.tints : [scheme.tints[1], scheme.tints[0]];
  // The lamp is switched on a second ahead, so its first fade starts from the brightness it had
  // stored. Breathing carries no values because it swings around what the lamp has by then: after
  // the fade to 600, between 300 and 600.
  return [
    segment("setProperties", 0, 1, { PowerSwitch: 1 }),
    fadeIn(1, 8, 800, colour(first)),
    fadeIn(8, 16, 600, colour(second)),
    segment("Breathing", 16, 20),
    fadeIn(20, 25, 400, colour(first)),
  ];
}
