/*
 * Shows which devices hang on which gateway, moves a device to another one or takes it off, and
 * makes a device show itself. The link is read from the device and changed with setGateway, where
 * undefined cuts it. canLookUp and blink both rest on testModeOf, so the list offers finding just
 * for devices that have the property blink writes.
 */
import type { Device } from "../home/Device";
import { gatewayOf } from "../home/Gateway";
import { picture } from "../pictures";
import { type Area, deviceOf, type Handler, onlineDeviceOf, Refusal } from "./area";
import { statusOf } from "./facts";
import { byRoom, placeOf } from "./rooms";

const subDeviceRecord = (device: Device) => ({
  iotId: device.iotId,
  deviceNickName: device.nickName,
  overview: placeOf(device).roomName,
  productImageUrl: picture(`small/${device.product.pictures.open}`),
});

/** The property by which a device shows itself, if it can. */
const testModeOf = ({ properties }: Device) => [...properties.keys()].find((id) => id.startsWith("TestMode"));

const blink: Handler = (request, world) => {
  const device = onlineDeviceOf(request, world);
  // The first property that begins with TestMode is taken, so a device with several shows itself
  // by that one alone.
  const identifier = testModeOf(device);
  if (!identifier) throw new Refusal(400, "该设备不支持查找");
  device.write({ [identifier]: 1 });
};

/** Which gateway carries which device. */
export const gateways: Area = {
  "GET /v1/devices/:iotId/gateway": (request, world) => {
    const { home } = deviceOf(request, world);
    return byRoom(home, home.gateways, "gateways", (gateway) => ({
      ...placeOf(gateway),
      iconUrl: picture(`small/${gateway.product.pictures.open}`),
    }));
  },
  "GET /v1/devices/:iotId/subdevice": (request, world) => {
    const gateway = deviceOf(request, world);
    // What could be moved to this gateway: the home's mesh devices that hang on another gateway or
    // on none. Lamp groups have the mesh type too and must be taken out by their part.
    return gateway.home.devices
      .filter(({ product }) => product.netType === "mesh" && product.part !== "lamp group")
      .filter((device) => device.gateway !== gateway)
      .map(subDeviceRecord);
  },
  "POST /v1/devices/:iotId/gateway/:gatewayId": (request, world) => {
    const gateway = world.device(request.params.gatewayId ?? "");
    // An id that no device has gives undefined, so an unknown gateway gets the same answer as one
    // out of reach. Thrown before setGateway, it leaves the device on the gateway it had.
    if (!gateway?.canBeReachedByCloud) throw new Refusal(9201, "网关离线");
    deviceOf(request, world).setGateway(gateway);
  },
  "GET /v2/gateways/:iotId/subDevices": (request, world) =>
    gatewayOf(deviceOf(request, world)).subDevices.map((device) => ({
      ...subDeviceRecord(device),
      deviceDetailTemplatId: device.product.globalProductId,
      deviceName: device.deviceName,
      status: statusOf(device),
      canLookUp: testModeOf(device) !== undefined,
    })),
  "POST /v1/dc/lookUpDevice/:iotId": blink,
  "POST /v1/dc/testDevice/:iotId": blink,
  "DELETE /v1/devices/:iotId/topology": (request, world) => deviceOf(request, world).setGateway(undefined),
};
