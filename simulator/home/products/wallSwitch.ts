import { getKeyElement, getTestElement } from "../../../modules/base/util/elements";
import { onOff, type Product } from "../Product";

/** Each key drives a load of its own. */
const wallSwitch = (name: string, keys: 1 | 2 | 3): Product => {
  const elements = Array.from({ length: keys }, (_, i) => `PowerSwitch_${i + 1}`);
  return {
    name,
    model: `WS-${keys}K`,
    productKey: `a1WallSwitch${keys}`,
    globalProductId: `1002${keys}`,
    bundle: "ZeroFire",
    netType: "mesh",
    elements,
    properties: Object.fromEntries([
      ...elements.flatMap((id) => [id, getKeyElement(id), getTestElement(id)]).map((id) => [id, 0]),
      ["IndicatorLight", 1],
    ]),
    pictures: onOff(`switch-${keys}`),
    elementPictures: Object.fromEntries(elements.map((id) => [id, onOff("switch-1")])),
  };
};

export const oneKeySwitch = wallSwitch("单键开关", 1);
export const twoKeySwitch = wallSwitch("双键开关", 2);
/** Has one card for all its keys. */
export const threeKeySwitch: Product = { ...wallSwitch("三键开关", 3), cards: "device" };
