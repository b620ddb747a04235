import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { AIRCONDITIONTYPE, PRODUCTFLAG, PROPERTYPAGEUI } from "./constants";
import { type DeviceFields, type ItemParams, textOf } from "./items";

/** One element of a device that can act or trigger. */
export type SceneDevice = DeviceFields & {
  /** The property that the entry stands for: the `propertyName` of its main item. */
  identifier?: string;
  /** The product. */
  pid?: Id;
};

export interface SceneLightGroup extends SceneDevice {
  lightGroupName?: string;
  imageUrl?: string;
  lights?: SceneDevice[] | null;
}

/** The controller of a track light, with one entry for each of its loops. */
export interface SceneBusDevice extends SceneDevice {
  imageUrl?: string;
  kelvoLoopVos?: SceneDevice[] | null;
}

export interface SceneDeviceRoom {
  roomId: Id;
  roomName: string;
  normalDevices?: SceneDevice[] | null;
  lightGroups?: SceneLightGroup[] | null;
  kelvoDeviceVos?: SceneBusDevice[] | null;
}

/** The room that lists every device of the home. */
export const isWholeHome = ({ roomId }: Pick<SceneDeviceRoom, "roomId">) => Number(roomId) === -1;

/** Every element of a room, also the lamps of its groups and the loops of its track lights. One may come twice. */
export const devicesIn = ({ normalDevices, lightGroups, kelvoDeviceVos }: SceneDeviceRoom): SceneDevice[] => [
  ...listOf(normalDevices),
  ...listOf(lightGroups).flatMap(({ lights }) => listOf(lights)),
  ...listOf(kelvoDeviceVos).flatMap(({ kelvoLoopVos }) => listOf(kelvoLoopVos)),
];

/** Decides card and value editor. A plain device has one item, the others a block of them. */
export type DeviceKind = "plain" | "light" | "rgbLight" | "unit" | "sheerCurtain";

const UNIT_FLAGS: readonly string[] = Object.values(AIRCONDITIONTYPE);

/** Of an entry, or of an item's `params`. Nothing for flags that this app doesn't know. */
export function kindOf({ speFlag, productFlag }: DeviceFields): DeviceKind | undefined {
  if (UNIT_FLAGS.includes(textOf(productFlag))) return "unit";
  if (Number(speFlag) === PROPERTYPAGEUI.LIGHTUI) return Number(productFlag) === PRODUCTFLAG.RGB ? "rgbLight" : "light";
  if (Number(speFlag) !== PROPERTYPAGEUI.DEFAULT) return undefined;
  return Number(productFlag) === PRODUCTFLAG.SHEER_CURTAIN ? "sheerCurtain" : "plain";
}

export const isLight = (fields: DeviceFields) => kindOf(fields) === "light" || kindOf(fields) === "rgbLight";

/** An entry of the device list, or the `params` of an item. */
export type ElementFields = SceneDevice & Pick<ItemParams, "propertyName" | "realIdentifier">;

const propertyOf = (it: ElementFields) => textOf(it.realIdentifier || it.propertyName || it.identifier);
const idOf = (it: ElementFields) => textOf(it.iotId || it.lightGroupId);

/** "_2" of "BrightValue_2"; empty on a device of one element. */
export const elementNumber = (identifier: unknown): string => /_\d+$/.exec(textOf(identifier))?.[0] ?? "";

/** A device is its id and its element, whatever it is called by now. Other editors leave `specifiedIdentifier` out. */
export function isSameElement(one: ElementFields, other: ElementFields): boolean {
  if (idOf(one) !== idOf(other) || idOf(one) === "") return false;
  if (one.specifiedIdentifier && one.specifiedIdentifier === other.specifiedIdentifier) return true;
  if (kindOf(one) === "plain" || kindOf(other) === "plain") return propertyOf(one) === propertyOf(other);
  return elementNumber(propertyOf(one)) === elementNumber(propertyOf(other));
}
