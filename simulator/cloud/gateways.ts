import { picture } from "../pictures";
import { type Area, deviceOf, Refusal } from "./area";
import { byRoom, placeOf } from "./rooms";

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
    return gateway.home.devices
      .filter((device) => device.product.netType === "mesh" && device.gateway !== gateway)
      .map((device) => ({
        iotId: device.iotId,
        deviceNickName: device.nickName,
        overview: placeOf(device).roomName,
        productImageUrl: picture(`small/${device.product.pictures.open}`),
      }));
  },
  "POST /v1/devices/:iotId/gateway/:gatewayId": (request, world) => {
    const gateway = world.device(request.params.gatewayId ?? "");
    if (!gateway?.canBeReachedByCloud) throw new Refusal(9201, "网关离线");
    deviceOf(request, world).gateway = gateway;
  },
};
