import { isEqual } from "es-toolkit/predicate/isEqual";
import type { ElementRef } from "../../../../base/cloud/records";
import type { ThingPropertyMap } from "../../../../base/host/types";
import type { SavedItem, StoredItem } from "./model";

// Only the elements whose values have changed cost a message on the mesh.

/** What one element of a device holds for a scene. */
export interface ElementPropertyGroup {
  /** Its first identifier: the mesh knows the element by that. */
  elementId: string;
  /** From 0. */
  index: number;
  /** One map for each identifier. */
  properties: ThingPropertyMap[];
}

/** The elements that didn't take their new values, and those that didn't give up their old ones. */
export interface Failures {
  notAdded: ElementRef[];
  notRemoved: ElementRef[];
}

/** "PowerSwitch" and "PowerSwitch_1" are element 0, "PowerSwitch_3" is element 2. */
export function getElement(identifier: string): number {
  const number = Number(identifier.split("_")[1]);
  return Number.isNaN(number) ? 0 : number - 1;
}

/** What a device holds for the stored scene; a lamp holds the values of its group too. */
export function getActionsByDn(stored: readonly StoredItem[], deviceName: string): ThingPropertyMap {
  const isItsOwn = ({ params }: StoredItem) =>
    params.deviceName === deviceName ||
    (params.lightGroupId && params.lights?.some((lamp) => lamp.deviceName === deviceName));
  return Object.fromEntries(stored.filter(isItsOwn).map(({ params }) => [params.propertyName, params.propertyValue]));
}

function groupsOf(values: ThingPropertyMap): ElementPropertyGroup[] {
  const groups = new Map<number, ElementPropertyGroup>();
  for (const [identifier, value] of Object.entries(values)) {
    const index = getElement(identifier);
    if (!groups.has(index)) groups.set(index, { elementId: identifier, index, properties: [] });
    groups.get(index)!.properties.push({ [identifier]: value });
  }
  return [...groups.values()].filter(({ index }) => index >= 0).sort((a, b) => a.index - b.index);
}

const merged = (group?: ElementPropertyGroup): ThingPropertyMap => Object.assign({}, ...(group?.properties ?? []));

/** The elements to write, and those to clear. */
export function compareActions(before: ThingPropertyMap, after: ThingPropertyMap) {
  const [old, wanted] = [groupsOf(before), groupsOf(after)];
  const sameIn = (groups: ElementPropertyGroup[], { index }: ElementPropertyGroup) =>
    groups.find((group) => group.index === index);
  return {
    addArr: wanted.filter((group) => !isEqual(merged(sameIn(old, group)), merged(group))),
    deleteArr: old.filter((group) => !sameIn(wanted, group)),
  };
}

/** A light fails as a whole, any other device by the element. */
const hasFailed = (failed: readonly ElementRef[], { iotId, propertyName }: SavedItem["params"], isLight?: boolean) =>
  failed.some((element) => element.iotId === iotId && (isLight || element.elementId === propertyName));

/** The actions as the devices really hold them: what has failed stays as it was stored. */
export function putBackFailed(
  wanted: readonly SavedItem[],
  stored: readonly StoredItem[],
  { notAdded, notRemoved }: Failures,
): SavedItem[] {
  const asStored = ({ params: { iotId, propertyName } }: SavedItem) =>
    stored.find(({ params }) => params.iotId === iotId && params.propertyName === propertyName) ?? [];
  return [
    ...wanted.flatMap((item) => (hasFailed(notAdded, item.params, item.lightFlag) ? asStored(item) : item)),
    ...stored.filter(({ params }) => hasFailed(notRemoved, params, params.lightFlag)),
  ];
}
