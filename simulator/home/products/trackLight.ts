import { color_perToDevice, controlColorToPer, light_perToDevice } from "../../../modules/kit/light/scales";
import { onOff, type Product, showItself } from "../Product";
import { modesOf, USUAL_WHITES } from "./lamp";

/** Lights on each loop, by their ids. */
const loops = [[1, 2, 3], [], [4, 5]];
const FLASH_MS = 3000;

/** A controller of track lights in three loops. Suffix 1 is the whole, loop n has suffix n + 1. */
export const trackLight: Product = {
  name: "磁吸轨道灯",
  model: "TL-48V",
  productKey: "a1TrackLight",
  globalProductId: "181",
  bundle: "QvKelvo",
  netType: "mesh",
  part: "lamp",
  elements: ["PowerSwitch_1"],
  properties: {
    ...Object.fromEntries(
      [1, 2, 3, 4].flatMap((suffix) => [
        [`PowerSwitch_${suffix}`, 1],
        [`TestMode_${suffix}`, 0],
        [`BrightValue_${suffix}`, 700],
        [`ColorTemperature_${suffix}`, 400],
        [`Lighting_${suffix}`, 0],
      ]),
    ),
    // how many lights hang on each loop; the first entry stands for none
    TrackLightLoopNum: [0, ...loops.map((lights) => lights.length)],
  },
  react(device, written) {
    showItself(device, written);
    // the whole is on while any loop is
    const switches = loops.map((_, i) => `PowerSwitch_${i + 2}`);
    if (switches.some((name) => name in written))
      device.report({ PowerSwitch_1: switches.some((name) => device.properties.get(name) === 1) ? 1 : 0 });
    for (const suffix of [1, 2, 3, 4]) {
      const mode = modesOf(USUAL_WHITES).find(({ lightModeId }) => lightModeId === written[`Lighting_${suffix}`]);
      if (!mode) continue;
      const { BrightValue, ColorTemperature } = mode.details;
      device.report({
        [`BrightValue_${suffix}`]: light_perToDevice(BrightValue.value),
        [`ColorTemperature_${suffix}`]: color_perToDevice(controlColorToPer(ColorTemperature.value, USUAL_WHITES)),
      });
    }
  },
  services: {
    TrackLightLoopInfo: (_, { LoopIndex }: { LoopIndex: number }) => {
      const LightInfo = (loops[LoopIndex - 1] ?? []).map((LightId) => ({ LightType: 1, LightId }));
      return { LoopIndex, LightNum: LightInfo.length, LightInfo };
    },
    /** The light flashes: on the desk, its loop does. */
    TrackLightSearch: (device, { LightId }: { LightId: number }) => {
      const identifier = `TestMode_${loops.findIndex((lights) => lights.includes(LightId)) + 2}`;
      device.report({ [identifier]: 1 });
      setTimeout(() => device.report({ [identifier]: 0 }), FLASH_MS);
      return {};
    },
  },
  pictures: onOff("track"),
};
