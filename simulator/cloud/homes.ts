import type { Device, Element } from "../home/Device";
import type { Product } from "../home/Product";
import { picture } from "../pictures";
import type { Area } from "./area";
import { deviceRecord } from "./facts";

/** The signed-in user, the homes, and what stands in them. */
export const homes: Area = {
  "GET /v2/user_extras": (_, world) => {
    if (world.homes.length === 0) return null;
    const { id, name, role } = world.home;
    const newMessage = world.inbox.unread.size > 0;
    return { familyId: id, familyName: name, roleType: role, newMessage, isOwner: role === 0 };
  },
  // an empty answer: the other user's app, or this one, is new enough
  "POST /auth/checkMosShare": () => null,

  "GET /v2/devices": (_, { home }) =>
    home.devices.map(({ iotId, nickName, product }) => ({
      iotId,
      deviceNickName: nickName,
      globalProductId: product.globalProductId,
    })),
  "GET /v3/home/rooms": (_, { home }) => {
    const cards = home.devices.flatMap(cardsOf);
    const all = { roomName: "全部", realDeviceNum: home.devices.length, deviceList: cards.map(({ card }) => card) };
    const rooms = home.rooms.map(({ id, name }) => ({
      roomName: name,
      deviceList: cards.filter(({ roomId }) => roomId === id).map(({ card }) => card),
    }));
    return [all, ...rooms];
  },
};

/** The device's own card first, if it has one, then those of its elements. */
export function cardsOf(device: Device) {
  const { cards } = device.product;
  const element = device.element();
  const whole = { ...element, name: device.nickName };
  return [
    ...(cards ? [{ roomId: element.roomId, card: card(device, whole, device.product.pictures, true) }] : []),
    ...(cards === "device"
      ? []
      : device.elements
          .filter((one) => !one.lacksCard)
          .map((one) => ({ roomId: one.roomId, card: card(device, one, device.picturesOf(one), false) }))),
  ];
}

/** A whole device is no switch: its card only leads to its panel. */
function card(device: Device, { id, name }: Element, { open, close }: Product["pictures"], deviceEntity: boolean) {
  return {
    ...deviceRecord(device),
    nickName: name,
    elementIdentifier: deviceEntity ? "" : id,
    openIconUrl: picture(`small/${open}`),
    closeIconUrl: picture(`small/${close}`),
    deviceEntity,
  };
}
