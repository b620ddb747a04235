import type { Id } from "../../../../base/cloud/records";
import type { ThingPropertyMap, ThingValue } from "../../../../base/host/types";
import { CONTROL } from "../../../curtain/properties";
import { strings } from "../../resource/strings";

/** One value that a key's own scene sets. Brightness and colour temperature go from 0 to 1000. */
export interface SwitchSceneAction {
  iotId: string;
  propertyName: string;
  dataType: "BOOL" | "INT" | "ENUM";
  propertyValue: ThingValue;
}

/** An element of a device, or a lamp group, as the cloud offers it for a scene or has stored it in one. */
export interface SwitchSceneDevice {
  iotId: string;
  /** Tells the elements of a device apart. */
  specifiedIdentifier?: string;
  /** Its on/off property. */
  identifier?: string;
  /** Of a lamp group: its address, as decimal text. */
  deviceName?: string;
  nickName?: string;
  purposeName?: string;
  purposeImageUrl?: string;
  roomId?: Id;
  roomName?: string;
  /** The product, by either name. */
  pid?: Id;
  pId?: Id;
  /** How many elements its device has. */
  bleElementNo?: number;
  lightFlag?: boolean;
  /** Only where it comes from a stored scene: the property of its first action. */
  propertyName?: string;
  actions?: SwitchSceneAction[];
}

/** An action as the cloud has stored it, with the fields of its device. */
export interface StoredItem {
  uri: "a_device";
  params: SwitchSceneDevice & {
    propertyName: string;
    propertyValue: ThingValue;
    lightGroupId?: Id;
    lights?: { deviceName: string }[] | null;
  };
}

/** An action as it is sent. The mark of a light stands beside `params` here, and inside them in a stored one. */
export type SavedItem = ({ uri: "a_device"; params: SwitchSceneAction } | StoredItem) & { lightFlag?: boolean };

/** What one device is to hold for the scene, as the cloud works it out. */
export interface MeshCommandEntry {
  deviceName: string;
  iotId: string;
  params?: ThingPropertyMap | null;
  /** The elements that join the switch's group, or leave it. */
  elementBinds?: { key: string; element?: string[] | null }[] | null;
}

/** The product id of a lamp group. */
export const LIGHTGROUP = 10000;

/** What a device does that is new in the scene. */
export const USUAL = { BrightValue: 500, ColorTemperature: 500, CurtainPosition: 100, CurtainConrtol: CONTROL.open };

const DATA_TYPES: Partial<Record<string, SwitchSceneAction["dataType"]>> = {
  BrightValue: "INT",
  ColorTemperature: "INT",
  CurtainPosition: "INT",
  CurtainConrtol: "ENUM",
};

export const keyOf = ({ iotId, specifiedIdentifier }: SwitchSceneDevice): string => iotId + (specifiedIdentifier ?? "");

export function kindOf({ lightFlag, identifier, purposeName }: SwitchSceneDevice): "light" | "curtain" | "switch" {
  if (lightFlag) return "light";
  return identifier === "CurtainPosition" || purposeName === strings.curtain.motor ? "curtain" : "switch";
}

/** In the order of `values`. */
export const actionsOf = ({ iotId }: SwitchSceneDevice, values: ThingPropertyMap): SwitchSceneAction[] =>
  Object.entries(values).map(([propertyName, propertyValue]) => ({
    iotId,
    propertyName,
    dataType: DATA_TYPES[propertyName] ?? "BOOL",
    propertyValue,
  }));

/** By property. */
export const valuesOf = ({ actions = [] }: SwitchSceneDevice): Partial<Record<string, number>> =>
  Object.fromEntries(actions.map(({ propertyName, propertyValue }) => [propertyName, Number(propertyValue)]));

export function usualActionsOf(device: SwitchSceneDevice): SwitchSceneAction[] {
  const { BrightValue, ColorTemperature, CurtainPosition, CurtainConrtol } = USUAL;
  const values = {
    light: { PowerSwitch: 1, BrightValue, ColorTemperature },
    curtain: { CurtainPosition, CurtainConrtol },
    switch: { [device.identifier ?? ""]: 1 },
  };
  return actionsOf(device, values[kindOf(device)]);
}

/** Each element once, where its first action stands. */
export function devicesOf(items: readonly StoredItem[]): SwitchSceneDevice[] {
  const devices = new Map<string, SwitchSceneDevice>();
  for (const { params } of items) {
    const known = devices.get(keyOf(params));
    const actions = [...(known?.actions ?? []), ...actionsOf(params, { [params.propertyName]: params.propertyValue })];
    devices.set(keyOf(params), { ...(known ?? params), actions });
  }
  return [...devices.values()];
}

export const itemsOf = (devices: readonly SwitchSceneDevice[]): SavedItem[] =>
  devices.flatMap(({ actions = [], lightFlag }) =>
    actions.map((params) => ({ uri: "a_device" as const, params, lightFlag })),
  );
