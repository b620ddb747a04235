import { getKeyElement, getTestElement } from "../../../modules/base/util/elements";
import { onOff, type Product, showItself } from "../Product";

const FORGET = 4;

/** Of keys that are off, drive nothing and keep still. */
export const keyProperties = (keys: string[]) =>
  Object.fromEntries(keys.flatMap((id) => [id, getKeyElement(id), getTestElement(id)]).map((id) => [id, 0]));

/** Each key drives a load of its own. */
const wallSwitch = (
  name: string,
  keys: 1 | 2 | 3,
  elements = Array.from({ length: keys }, (_, i) => `PowerSwitch_${i + 1}`),
): Product => ({
  name,
  model: `WS-${keys}K`,
  productKey: `a1WallSwitch${keys}`,
  globalProductId: `1002${keys}`,
  bundle: "ZeroFire",
  netType: "mesh",
  elements,
  properties: { ...keyProperties(elements), IndicatorLight: 1, RecoveryMode: 0 },
  react(device, written) {
    showItself(device, written);
    if (written.RecoveryMode !== FORGET) return;
    device.home.world.meshGroups.forget(device);
    device.report(Object.fromEntries(["RecoveryMode", ...elements.map(getKeyElement)].map((id) => [id, 0])));
  },
  pictures: onOff(`switch-${keys}`),
  elementPictures: Object.fromEntries(elements.map((id) => [id, onOff("switch-1")])),
});

export const oneKeySwitch = wallSwitch("单键开关", 1);
/** An older make, whose properties have no number. */
export const plainSwitch = wallSwitch("单键开关", 1, ["PowerSwitch"]);
export const twoKeySwitch = wallSwitch("双键开关", 2);
/** Has one card for all its keys. */
export const threeKeySwitch: Product = { ...wallSwitch("三键开关", 3), cards: "device" };
