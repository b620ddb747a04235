import { type ElementFields, isSameElement, type SceneDevice } from "./devices";
import type { Item } from "./items";

// How the lists of a scene change. An item that stays is the same object, with every field that it came with.

/** All items of one element: a light's power, brightness and colour, or the one item of a plain device. */
export const blockOf = (items: readonly Item[], element: ElementFields): Item[] =>
  items.filter(({ params }) => isSameElement(params, element));

/** Puts items where the first of the old ones stands, or else at the end. */
export function replaceItems(items: readonly Item[], old: readonly Item[], fresh: readonly Item[]): Item[] {
  const place = items.findIndex((item) => old.includes(item));
  if (place < 0) return [...items, ...fresh];
  return [...items.slice(0, place), ...fresh, ...items.slice(place).filter((item) => !old.includes(item))];
}

/** An edited block takes the place of its element's items. */
export const withBlock = (items: readonly Item[], block: readonly Item[]): Item[] =>
  replaceItems(items, block[0] ? blockOf(items, block[0].params) : [], block);

/**
 * A sheet's items in place of its card's. Where the thing model lacks the card's property, the sheet has set another
 * one: if that has a card of its own, the value goes there, and the tapped card stays.
 */
export function withEdited(actions: readonly Item[], card: readonly Item[], fresh: readonly Item[]): Item[] {
  const isSet = ({ params }: Item) =>
    fresh.some((it) => it.params.propertyName === params.propertyName && isSameElement(it.params, params));
  const others = card.some(isSet) ? [] : actions.filter(isSet);
  return replaceItems(actions, others.length > 0 ? others : card, fresh);
}

export const withoutBlock = (items: readonly Item[], { params }: Item): Item[] =>
  items.filter((item) => item.params !== params && !isSameElement(item.params, params));

/** What the action picker hands back. */
export interface DeviceChoice {
  /** The ticked elements, in the order of the list. Headers of groups and track lights are not among them. */
  chosen: readonly SceneDevice[];
  /** Every element that could be ticked. */
  offered: readonly SceneDevice[];
}

const eachOnce = (devices: readonly SceneDevice[]) =>
  devices.filter((device, i) => devices.findIndex((other) => isSameElement(other, device)) === i);

/** The chosen devices that have no action yet. */
export const newcomersOf = (actions: readonly Item[], { chosen }: DeviceChoice): SceneDevice[] =>
  eachOnce(chosen).filter((device) => blockOf(actions, device).length === 0);

/**
 * The actions after a new choice: the delay, the devices in the order of the choice, those that the list doesn't
 * offer, and last the scenes to run. `defaults` are the actions of the newcomers. An empty choice empties the scene,
 * unless none of its devices could be ticked.
 */
export function withChoice(actions: readonly Item[], choice: DeviceChoice, defaults: readonly Item[]): Item[] {
  const { chosen, offered } = choice;
  const isOffered = ({ params }: Item) => offered.some((device) => isSameElement(device, params));
  const ofKind = (kind: Item["uri"]) => actions.filter(({ uri }) => uri === kind);
  const devices = ofKind("a_device");
  if (chosen.length === 0) return devices.length > 0 && !devices.some(isOffered) ? [...actions] : [];
  const ticked = chosen.flatMap((device) => blockOf([...actions, ...defaults], device));
  const unoffered = actions.filter((item) => item.uri !== "a_scene" && !isOffered(item));
  return [...new Set([...ofKind("a_delay"), ...ticked, ...unoffered, ...ofKind("a_scene")])];
}

/** Without the property conditions of devices that have left the home. */
export const withoutLostDevices = (conditions: readonly Item[], devices: readonly SceneDevice[]): Item[] =>
  conditions.filter(({ uri, params }) => uri !== "c_device" || devices.some(({ iotId }) => iotId === params.iotId));
