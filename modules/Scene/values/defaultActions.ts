import { FLOWTYPE } from "../model/constants";
import { kindOf, type SceneDevice } from "../model/devices";
import type { Item } from "../model/items";
import { draftOf } from "./drafts";
import { defaultUnitAction } from "./SceneAirConditionPropertyStore";
import { loadElement } from "./ThingElement";

/** The first actions of a device that joins a scene; none for an unknown kind. Rejects when its thing model fails. */
export async function defaultActionsOf(device: SceneDevice): Promise<Item[]> {
  if (kindOf(device) === "unit") return [defaultUnitAction(device)];
  return kindOf(device) ? draftOf(await loadElement(device, FLOWTYPE.ACTION)).items() : [];
}
