import type { Device } from "../home/Device";
import { picture } from "../pictures";
import { type Area, deviceOf } from "./area";

interface Loop {
  loopNum: number;
  lightNum: number;
  lightInfo: { lightType: number; lightId: number }[];
}

/** The loops of bus controllers as the app has read and saved them. */
const saved = new WeakMap<Device, Loop[]>();

/** What hangs on a track-light controller. */
export const subdevices: Area = {
  "POST /v1/kelvo/saveLoopInfo": ({ body }, world) => {
    const { iotId, loopInfo } = body as { iotId: string; loopInfo: Loop[] };
    saved.set(deviceOf({ params: { iotId } }, world), loopInfo);
  },
  "GET /v1/kelvo/getLoopInfo/:iotId": (request, world) => {
    const device = deviceOf(request, world);
    return (saved.get(device) ?? loopsOf(device)).map((loop) => ({
      ...loop,
      name: `回路${loop.loopNum}`,
      icon: picture(device.product.pictures.open),
      lightInfo: loop.lightInfo.map((light) => ({ ...light, name: `轨道灯${light.lightId}` })),
    }));
  },
};

function loopsOf(device: Device): Loop[] {
  const [, ...counts] = device.cloudCopy.get("TrackLightLoopNum") as number[];
  return counts.map((lightNum, i) => {
    const { LightInfo } = device.serve("TrackLightLoopInfo", { LoopIndex: i + 1 }) as {
      LightInfo: { LightType: number; LightId: number }[];
    };
    const lightInfo = LightInfo.map(({ LightType, LightId }) => ({ lightType: LightType, lightId: LightId }));
    return { loopNum: i + 1, lightNum, lightInfo };
  });
}
