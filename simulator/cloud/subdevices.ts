import type { Device } from "../home/Device";
import { picture } from "../pictures";
import { type Area, deviceOf, Refusal } from "./area";

interface Loop {
  loopNum: number;
  lightNum: number;
  lightInfo: { lightType: number; lightId: number }[];
}

interface Topology {
  AirCondSubNumber: number;
  FreshAirSubNumber: number;
  AllSubElementID: { id: number }[];
}

/** The loops of bus controllers as the app has read and saved them. */
const saved = new WeakMap<Device, Loop[]>();

/** What hangs on a track-light controller, and on an air-conditioner gateway. */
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

  "POST /v1/ac/:iotId/unit": (request, world) => {
    const known = unitsOf(deviceOf(request, world));
    const units = request.body as { element: number; type: number | string }[];
    const isRight = known.every(({ type }, i) => units[i]?.element === i + 1 && Number(units[i]?.type) === type);
    if (!isRight || units.length !== known.length) throw new Refusal(400, "网关的子设备不符");
  },
  "GET /v1/ac/:iotId/unit": (request, world) => {
    const device = deviceOf(request, world);
    const master = { nickName: device.nickName, purposeIcon: picture(device.product.pictures.open) };
    const slaves = unitsOf(device).map(({ element, type }) => ({
      iotId: device.iotId,
      elementId: element.id,
      unitType: type,
      nickName: element.name,
      purposeIcon: picture(device.picturesOf(element).open),
      listIcon: picture(`small/${device.picturesOf(element).open}`),
      roomName: device.home.room(element.roomId).name,
    }));
    return { master, slaves };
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

/** 0 air conditioner, 1 fresh air, 2 floor heating. */
function unitsOf(device: Device) {
  const { AirCondSubNumber, FreshAirSubNumber } = device.serve("DeviceTopoInfo", {}) as Topology;
  return device.elements.map((element, i) => ({
    element,
    type: i < AirCondSubNumber ? 0 : i < AirCondSubNumber + FreshAirSubNumber ? 1 : 2,
  }));
}
