/*
 * Lists the devices that can take over from a chosen one, names what can be carried over, and then
 * carries it over. The list comes from the source's own home, grouped by room through `byRoom`.
 * The ids of the second answer, "place" and "scenes", are what the last request sends back in
 * `configIds`. That request writes to the target and to the scenes of the source's home; the
 * source's own name and room are only read.
 */
import { getTestElement } from "../../modules/base/util/elements";
import type { Device } from "../home/Device";
import { picture } from "../pictures";
import { type Area, deviceOf } from "./area";
import { byRoom, placeOf } from "./rooms";

/** Another device of the same kind takes over what a broken one did. */
export const replacement: Area = {
  "GET /v1/replace/devices": ({ query }, world) => {
    // `deviceOf` looks for the id among route parameters, so an id from the query or the body is
    // wrapped in that shape.
    const source = deviceOf({ params: { iotId: query.sourceIotId ?? "" } }, world);
    const { home, product } = source;
    // a group of lamps is of the same product, but nothing that can be screwed in
    const isFitting = (device: Device) =>
      device.product.globalProductId === query.productId && device.product.part === product.part;
    // The source passes its own test when its product is the one asked for, so it is taken out by
    // identity.
    const candidates = home.devices.filter((device) => isFitting(device) && device !== source);
    return byRoom(home, candidates, "roomDeviceVos", (device) => ({
      ...placeOf(device),
      purposeImageUrl: picture(`small/${device.product.pictures.open}`),
      searchProperty: { identifier: getTestElement(device.element().id), value: 2 },
    }));
  },
  "GET /v1/replace/configList": () => [
    { configId: "place", configName: "名称和房间" },
    { configId: "scenes", configName: "场景和自动化" },
  ],
  "POST /v1/replace/devices/replaceDevice": ({ body }, world) => {
    const { sourceIotId, targetIotId, configIds } = body as Record<"sourceIotId" | "targetIotId", string> & {
      configIds: ("place" | "scenes")[];
    };
    const source = deviceOf({ params: { iotId: sourceIotId } }, world);
    const target = deviceOf({ params: { iotId: targetIotId } }, world);
    // The two parts are independent: with only "scenes" in `configIds`, the target keeps its own
    // name and room.
    if (configIds.includes("place")) {
      target.rename(source.nickName);
      target.element().roomId = source.element().roomId;
    }
    if (configIds.includes("scenes")) for (const scene of source.home.scenes) scene.replaceDevice(source, target);
  },
};
