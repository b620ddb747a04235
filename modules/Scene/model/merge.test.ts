/*
 * Checks how a scene's actions change when a block is edited, a card is removed or a new choice of
 * devices is made. The fixtures have short names, and each case is written as strings of those
 * names: `items` and `devices` turn them into objects, and `namesOf` turns the result back into
 * names to compare.
 */
import type { SceneDevice } from "./devices";
import type { Item, ItemParams } from "./items";
import { newcomersOf, withBlock, withChoice, withoutBlock } from "./merge";

/**
 * The default flags 2 and 0 make a "light", where items with the same element number belong
 * together. A `speFlag` of 1 makes a "plain" device, matched by its property, but with
 * `productFlag` 2 it is a "unit" all the same.
 */
const entry = (iotId: string, identifier: string, speFlag = 2, productFlag = 0): SceneDevice => ({
  iotId,
  identifier,
  specifiedIdentifier: identifier,
  purposeName: iotId,
  speFlag,
  productFlag,
});

const DEVICES = {
  lamp: entry("lamp", "PowerSwitch"),
  loop2: entry("track", "PowerSwitch_2"),
  loop3: entry("track", "PowerSwitch_3"),
  key1: entry("switch", "PowerSwitch_1", 1),
  key2: entry("switch", "PowerSwitch_2", 1),
  siren: entry("siren", "SoundLightSwitch", 1),
  volume: entry("siren", "VolumeLevel", 1),
  unit1: entry("aircon", "PowerSwitch_1", 1, 2),
};

/**
 * The entry's `identifier` becomes the action's `propertyName`. `more` is spread last, so it can
 * replace a field or blank it with undefined.
 */
const action = ({ identifier, ...device }: SceneDevice, more: ItemParams = {}): Item => ({
  uri: "a_device",
  params: { ...device, propertyName: identifier, ...more },
});

const ITEMS: Record<string, Item> = {
  ...Object.fromEntries(Object.entries(DEVICES).map(([name, device]) => [name, action(device)])),
  // saved before the lamp got its present name, by an editor that names no element
  lampBright: action(DEVICES.lamp, { propertyName: "BrightValue", purposeName: "old", specifiedIdentifier: undefined }),
  lampOff: action(DEVICES.lamp, { propertyValue: 0 }),
  loop2Bright: action(DEVICES.loop2, { propertyName: "BrightValue_2" }),
  loop2Off: action(DEVICES.loop2, { propertyValue: 0 }),
  unit1Heat: action(DEVICES.unit1, { propertyName: "Temperature_1" }),
  delay: { uri: "a_delay", params: { minutes: 1 } },
  scene: { uri: "a_scene", params: { sceneId: 7 } },
};

/**
 * Splitting an empty string gives one empty word; the filter drops it, so "" stands for an empty
 * list.
 */
const words = (text: string) => text.split(" ").filter(Boolean);
const items = (names: string) => words(names).map((name) => ITEMS[name]!);
const devices = (names: string) => words(names).map((name) => DEVICES[name as keyof typeof DEVICES]);
/**
 * Items are found by identity. A copy, even with equal fields, has no name and leaves a gap in the
 * string, so these cases also check that items which stay are the same objects.
 */
const namesOf = (list: Item[]) => list.map((item) => Object.keys(ITEMS).find((name) => ITEMS[name] === item)).join(" ");

// In the first case the lamp's items stand at index 1 and 3: the new one goes to 1 and both old
// ones leave. In the last, loop2 has no items yet, so its block goes to the end.
test.each([
  ["key1 lamp key2 lampBright", "lampOff", "key1 lampOff key2"],
  ["lamp loop3 loop2 loop2Bright key1", "loop2Off", "lamp loop3 loop2Off key1"],
  ["delay loop3", "loop2 loop2Bright", "delay loop3 loop2 loop2Bright"],
])("in [%s] the block [%s] takes the place of its element's items", (before, block, after) => {
  expect(namesOf(withBlock(items(before), items(block)))).toBe(after);
});

// siren and volume share an `iotId` but are plain entries with different properties, so one can go
// without the other.
test.each([
  ["delay lamp lampBright scene", "lamp", "delay scene"],
  ["loop2 loop2Bright loop3", "loop2", "loop3"],
  ["key1 key2", "key2", "key1"],
  ["siren volume", "siren", "volume"],
  ["unit1 unit1Heat key1", "unit1", "key1"],
])("from [%s] the card of %s goes with all items of its element", (before, card, after) => {
  expect(namesOf(withoutBlock(items(before), ITEMS[card]!))).toBe(after);
});

// After the title come the actions before, the ticked devices, the expected newcomers and the
// actions after. In the third case key2 is ticked twice but comes in once.
test.each([
  ["stays as it is", "lamp lampBright key1", "key1 lamp", "", "key1 lamp lampBright"],
  ["loses only the unticked", "loop2 loop2Bright loop3 key1", "loop3 key1", "", "loop3 key1"],
  ["keeps delay first and scenes last", "scene lamp delay", "key2 lamp key2", "key2", "delay key2 lamp scene"],
  ["keeps what the list doesn't offer", "unit1 unit1Heat lamp", "key1", "key1", "key1 unit1 unit1Heat"],
  ["is emptied by an empty one", "delay lamp unit1 scene", "", "", ""],
])("after a new choice a scene %s", (_, before, chosen, newcomers, after) => {
  // unit1 is left out of `offered`, so it survives a choice that doesn't name it; the empty choice
  // still removes it, because the lamp beside it could be ticked.
  const choice = { chosen: devices(chosen), offered: devices("lamp loop2 loop3 key1 key2") };
  expect(newcomersOf(items(before), choice)).toEqual(devices(newcomers));
  expect(namesOf(withChoice(items(before), choice, items(newcomers)))).toBe(after);
});
