import { FLOWTYPE, PROPERTYPAGEUI } from "../model/constants";
import { type DeviceKind, kindOf } from "../model/devices";
import type { Item } from "../model/items";
import { SceneAirConditionPropertyStore } from "./SceneAirConditionPropertyStore";
import { SceneFantasyCurtainPropertyStore } from "./SceneFantasyCurtainPropertyStore";
import { SceneLightPropertyStore } from "./SceneLightPropertyStore";
import { ScenePropertyListStore } from "./ScenePropertyListStore";
import type { ThingElement } from "./ThingElement";

/** The values of one element in one editing. Each editing makes its own, so nothing passes from device to device. */
export interface Draft {
  readonly element: ThingElement;
  /** The user has set nothing. A sheet shows a value also where the scene has none, and mustn't add it unasked. */
  readonly isUntouched: boolean;
  /** The values of now. */
  items(): Item[];
}

export interface SheetProps<OfKind extends Draft> {
  draft: OfKind;
  visible: boolean;
  onSure: () => void;
  onCancel: () => void;
}

const DRAFTS: Record<DeviceKind, new (element: ThingElement) => Draft> = {
  plain: ScenePropertyListStore,
  light: SceneLightPropertyStore,
  rgbLight: SceneLightPropertyStore,
  sheerCurtain: SceneFantasyCurtainPropertyStore,
  unit: SceneAirConditionPropertyStore,
};

/** Decides draft and sheet. A condition is one value from a list, or white light. */
export function editorKindOf({ device, flow }: ThingElement): DeviceKind {
  if (flow === FLOWTYPE.ACTION) return kindOf(device) ?? "plain";
  return Number(device.speFlag) === PROPERTYPAGEUI.DEFAULT ? "plain" : "light";
}

/** Refuses a thing model that has nothing to set. */
export const draftOf = (element: ThingElement): Draft => new DRAFTS[editorKindOf(element)](element);
