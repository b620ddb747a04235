/*
 * Builds switches whose keys run scenes, wired or on battery. A key is pressed by a lever or by
 * writing its number to VirtualClick, and both ways lead to the device's scene keys, which also
 * hold the noted scenes. The record describes each key with its bound scene, except the all-off
 * key, whose binding is fixed.
 */
import { omit } from "es-toolkit/object/omit";
import { ALL_CLOSE_KEY, type SwitchKeyRecord } from "../../../modules/kit/switch/keys";
import { picture } from "../../pictures";
import type { Device } from "../Device";
import { type Product, still } from "../Product";
import { sceneKeysOf } from "../SceneKeys";
import { keepAwake, WAKE_LEVER } from "../sleep";

/**
 * Given as the local scene id of the all-off key; the other keys use their own number.
 */
const ALL_CLOSE_SLOT = 11;

/** A key as the cloud describes it. A scene that was deleted leaves it unbound. */
function keyRecord(device: Device, key: number, drawing: string, [iconName, iconDesc]: string[]): SwitchKeyRecord {
  const { noted, allCloseId } = sceneKeysOf(device);
  const record = {
    iotId: device.iotId,
    identifier: `SceneKey_${key}`,
    iconVo: { iconImage: picture(`keys/${drawing}-${key}`), iconName, iconDesc },
  };
  // Returns before any scene is looked up, so this key counts as configured whatever is noted.
  if (key === ALL_CLOSE_KEY)
    return { ...record, id: allCloseId, name: "全关", hasConfigured: true, localSceneId: ALL_CLOSE_SLOT };
  // Compares the scene objects themselves and searches only the home's present scenes, so a note
  // that outlives its scene finds nothing.
  const scene = device.home.scenes.find((one) => one === noted.scenes.get(key));
  return { ...record, id: scene?.id, name: scene?.name, hasConfigured: !!scene, localSceneId: key };
}

/** What all switches with scene keys share. `keys`: the name and the remark of each. */
export const withSceneKeys = (drawing: string, keys: string[][]) =>
  ({
    netType: "mesh",
    elements: ["SceneSwitch"],
    properties: { IndicatorLight: 1, VirtualClick: 0 },
    recordOf: (device: Device) => ({
      multicastAddress: sceneKeysOf(device).multicastAddress,
      sceneVoList: keys.map((words, i) => keyRecord(device, i + 1, drawing, words)),
    }),
    command(device, written) {
      // Asks the device's product at the time of the command, because `onBattery` copies this same
      // function into products that sleep.
      if (device.product.isLowPower) keepAwake(device);
      // Keys count from 1, so a written 0 presses nothing.
      if (written.VirtualClick) sceneKeysOf(device).press(Number(written.VirtualClick));
      // The click is used up by the press; the other properties go on.
      return omit(written, ["VirtualClick"]);
    },
    levers: keys.map((_, i) => ({
      name: `Press key ${i + 1}`,
      // The index starts at 0 and the keys at 1, as in the record.
      pull: (device: Device) => sceneKeysOf(device).press(i + 1),
    })),
  }) satisfies Partial<Product>;

/** The same switch without wires: it sleeps. */
export const onBattery = (product: Product, BatteryPercent: number): Product => ({
  ...product,
  isLowPower: true,
  properties: { ...product.properties, BatteryPercent },
  levers: [
    WAKE_LEVER,
    ...(product.levers ?? []),
    {
      name: "Drain its battery",
      // Takes 25 points at a time and stops at 0: from 82 to 57, 32, 7 and then 0.
      pull: (device) =>
        device.report({ BatteryPercent: Math.max(0, Number(device.properties.get("BatteryPercent")) - 25) }),
    },
  ],
});

/** Four keys that run scenes. */
export const wiredSceneSwitch: Product = {
  ...withSceneKeys("scene", [
    ["全关键", "关闭所选房间的灯"],
    ["按键二", "右上"],
    ["按键三", "左下"],
    ["按键四", "右下"],
  ]),
  name: "零火情景开关",
  model: "SS-4W",
  productKey: "a1SceneSwitchW",
  globalProductId: "10033",
  bundle: "MeshSceneSwitch",
  pictures: still("scene-switch"),
};

/**
 * Overrides only what names the product; the keys and their record are those of the wired switch.
 */
export const sceneSwitch: Product = {
  ...onBattery(wiredSceneSwitch, 82),
  name: "情景开关",
  model: "SS-4K",
  productKey: "a1SceneSwitch",
  globalProductId: "10031",
};
