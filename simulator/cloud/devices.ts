import type { DevicePurposeInfo } from "../../modules/base/cloud/records";
import type { ThingValue } from "../../modules/base/host/types";
import type { Device } from "../home/Device";
import { picture } from "../pictures";
import { type Area, deviceOf, Refusal } from "./area";

/** Devices as their panels see and command them. */
export const devices: Area = {
  "GET /v3/devices/:iotId/purpose": (request, world) => purpose(deviceOf(request, world), request.query.elementId),

  "PUT /v1/dc/setDeviceProperty/:iotId": (request, world) => {
    const device = deviceOf(request, world);
    if (!device.canBeReachedByCloud) throw new Refusal(9201, "设备离线");
    const list = request.body as { identifier: string; value: ThingValue }[];
    device.write(Object.fromEntries(list.map(({ identifier, value }) => [identifier, value])));
  },

  "GET /v1/moduleVersionTips/getTips/:iotId": () => ({ showTips: false, tips: "" }),
};

function purpose(device: Device, elementId?: string): DevicePurposeInfo {
  const { home, product, iotId: _, ...facts } = device;
  const element = device.element(elementId);
  const room = home.room(element.roomId);
  return {
    elementId: element.id,
    status: device.canBeReachedByCloud ? "ONLINE" : "OFFLINE",
    deviceName: facts.deviceName,
    purposeName: element.name,
    roomName: room.name,
    roomId: room.id,
    deviceNickName: device.nickName,
    isOwner: home.role === 0 ? 1 : 0,
    roleType: home.role,
    shareType: 0,
    controlPanelImages: { open: picture(product.pictures.open), close: picture(product.pictures.close) },
    owningGateway: null,
    supportChangeGateway: false,
    firmwareVersion: "1.0.2",
    upgradePrompt: false,
    product: {
      productKey: product.productKey,
      globalProductId: product.globalProductId,
      provider: { type: "QV" },
      productImage: picture(product.pictures.open),
    },
    properties: Object.fromEntries(device.properties),
    positionId: "Position",
  };
}
