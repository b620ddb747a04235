/*
 * Takes new devices from the product catalogue into a home. The app reads the categories, binds
 * devices by name, then fetches the records of the bound ones and the rooms, and finally settles
 * each with a nickname and a room. A device is a newcomer of the world until bind makes it a bound
 * one with an iotId, which the later routes ask for. Each kind in the catalogue needs at least one
 * product, since the first one's picture stands for the kind.
 */
import { catalogue } from "../home/catalogue";
import type { Device } from "../home/Device";
import { type Product, secretOf } from "../home/Product";
import type { World } from "../home/World";
import { picture } from "../pictures";
import { type Area, deviceOf, Refusal } from "./area";
import { netTypeOf } from "./facts";
import { guideOf, tipsOf } from "./guides";

/** New devices on their way into a home. */
export const provisioning: Area = {
  "GET /v2/products/categories": () =>
    Object.entries(catalogue).map(([iCategoryName, kinds]) => ({
      iCategoryName,
      iiCategories: Object.entries(kinds).map(([iiCategoryName, products]) => ({
        iiCategoryName,
        iiCategoryImage: picture(products[0]!.pictures.open),
        products: products.map(productRecord),
      })),
    })),

  "POST /v2/devices": ({ body }, world) =>
    (body.devices as { deviceName: string }[]).map(({ deviceName }) => bind(deviceName, world)),
  // earlier owners are no users of this home
  "GET /v1/devices/history/:productId/:deviceName": () => ({ belongCurrentUser: false }),
  "DELETE /v1/devices/history/:productId/:deviceName": () => null,
  "POST /v1/ota/devices/:iotId/version": (request, world) => void deviceOf(request, world),
  "POST /v1/dc/saveDeviceLocation/:iotId": (request, world) => void deviceOf(request, world),

  "POST /v2/query/devices": ({ body }, world) =>
    (body.iotIds as string[]).flatMap((iotId) => world.device(iotId) ?? []).map(boundRecord),
  "GET /v2/default_rooms": (_, { home }) => home.rooms.map(({ id, name }) => ({ id, roomName: name })),
  "PUT /v1/devices/update/extras/:iotId": (request, world) => {
    // Name and room are set together, so the request has to bring both.
    const { nickName, roomId } = request.body as { nickName: string; roomId: string };
    deviceOf(request, world).settle(nickName, roomId);
  },

  "GET /v1/skill_info": ({ query }) => ({
    skillProductId: query.productId,
    skillId: "skill-home",
    skillVersion: "1",
    clientId: "simulated-client",
  }),
  "POST /v1/ble/bleRandomForCustom": (_, world) => ({ random: world.newVerificationCode() }),
  "POST /v1/blemesh/meshNode": ({ body }, world) => {
    // Only checks that such a newcomer is there. Nothing is bound here, and success has no
    // content.
    if (!world.newcomer(body.deviceName)) throw new Refusal(403, "当前设备不存在");
  },
};

/**
 * An unknown name gives a record with code 403 instead of a throw, so the other devices of the
 * same request are still bound and each gets its own answer.
 */
function bind(deviceName: string, world: World) {
  const newcomer = world.newcomer(deviceName);
  if (!newcomer) return { code: 403, message: "没有找到这个设备" };
  return { code: 200, iotId: world.bind(newcomer).iotId, message: "" };
}

/**
 * Describes a product for the app's search and guides. The search flag is 1 if the product has a
 * property called TestMode, whatever that property holds.
 */
function productRecord(product: Product) {
  const { name, productKey, globalProductId, properties, pictures } = product;
  // The id appears both in the key and on the product itself, and the list of keys has just this
  // one entry.
  const key = { productKey, productSecret: secretOf(product), globalProductId };
  return {
    globalProductId,
    name,
    image: picture(pictures.open),
    netModels: [{ netType: netTypeOf(product), ...guideOf(product) }],
    tips: tipsOf(product),
    keys: [key],
    supportProperty: { search: "TestMode" in properties ? 1 : 0 },
  };
}

/**
 * The room is that of the element which element() gives without an argument. The query that uses
 * this drops unknown ids beforehand, so its answer can be shorter than the list asked for.
 */
const boundRecord = (device: Device) => ({
  iotId: device.iotId,
  defaultName: device.nickName,
  roomId: device.element().roomId,
  openIconUrl: picture(device.product.pictures.open),
  deviceName: device.deviceName,
  positionLabel: "Position",
});
