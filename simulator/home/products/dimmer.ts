/*
 * Adds a knob to a switch with scene keys. The knob is turned by the LightingAdjust service or by
 * two levers, and both call `turn` on the device's scene keys, where the bound lamp is noted too.
 * The record extends that of the keys with the knob and its lamp.
 */
import { picture } from "../../pictures";
import type { Device } from "../Device";
import { type Product, still } from "../Product";
import { sceneKeysOf } from "../SceneKeys";
import { onBattery, withSceneKeys } from "./sceneSwitch";

const KNOB = "Knob_4";
const BRIGHTNESS = 33;

const keys = withSceneKeys("dimmer", [
  ["全关键", "关闭所选房间的灯"],
  ["场景键", "中间"],
  ["开关键", "右侧"],
]);

/** Scene keys, and a knob that dims the lamps bound to it. */
export const dimmer: Product = {
  ...keys,
  name: "旋钮开关",
  model: "DS-K1",
  productKey: "a1DimmerSwitch",
  globalProductId: "10032",
  bundle: "MeshDimmerSwitch",
  knob: KNOB,
  pictures: still("dimmer-on"),
  recordOf(device) {
    const record = keys.recordOf(device);
    const iconVo = { iconImage: picture("keys/dimmer-4"), iconName: "旋钮", iconDesc: "旋转调节亮度" };
    // Looks for the noted lamp among the home's present devices, so a lamp that has left the home,
    // or none noted, gives an empty list.
    const lamps = device.home.devices.filter((lamp) => lamp === sceneKeysOf(device).noted.lamp);
    return {
      ...record,
      sceneVoList: [...record.sceneVoList, { iotId: device.iotId, identifier: KNOB, iconVo }],
      bindDevices: lamps.map(({ iotId, nickName }) => ({ iotId, nickName })),
    };
  },
  services: {
    LightingAdjust(device, { AttrType, Step }: { AttrType: number; Step: number }) {
      // Only this one attribute can be stepped; another one throws before the knob turns.
      if (AttrType !== BRIGHTNESS) throw new Error(`The knob can't step ${AttrType}`);
      sceneKeysOf(device).turn(Step);
    },
  },
  levers: [
    ...keys.levers,
    { name: "Turn it down", pull: (device: Device) => sceneKeysOf(device).turn(-2) },
    { name: "Turn it up", pull: (device: Device) => sceneKeysOf(device).turn(2) },
  ],
};

/**
 * Built from the finished dimmer, so it keeps the knob, the service and the turning levers, and
 * gains the wake and drain levers around them.
 */
export const batteryDimmer: Product = {
  ...onBattery(dimmer, 17),
  name: "无线旋钮开关",
  model: "DS-K1B",
  productKey: "a1DimmerSwitchB",
  globalProductId: "10034",
};
