/*
 * Describes the gateways: wall screens with keys, and a socket. The screens come from one builder
 * and share a bundle, so the large one is told from the others by its product key. Their records
 * list the keys with their rooms and say whether the cloud's copy holds an authorization.
 */
import { CHECKS } from "../Gateway";
import { onOff, type Product, showItself, still } from "../Product";
import { keyProperties } from "./wallSwitch";

/** The home's Wi-Fi as a gateway sees it. */
const network = { WifiRssi: -48, SSID: "Home-2.4G", WifiIpAddress: "192.168.1.20" };

/** A touch screen on the wall, with keys. */
function screen(keyCount: number, model: Pick<Product, "name" | "model" | "productKey" | "globalProductId">): Product {
  // A count of 3 gives PowerSwitch_1 to PowerSwitch_3. These ids serve as elements, as properties
  // and as keys of the pictures, so they must stay the same in all three.
  const keys = Array.from({ length: keyCount }, (_, i) => `PowerSwitch_${i + 1}`);
  return {
    ...model,
    bundle: "GatewayScreenPanel",
    netType: "wifi",
    part: "gateway",
    cards: "device",
    ownElement: "GatewayScreen",
    elements: keys,
    properties: {
      ...keyProperties(keys),
      MicroPhoneSet: 1,
      AiDeAuth: 0,
      SyncTime: 0,
      ...network,
      ...Object.fromEntries(CHECKS.map(({ checkItem }) => [checkItem, 0])),
    },
    // Runs only when a record is asked for. That lets it call `isLargeScreen`, a constant that is
    // set further down, after the first screens are built. The authorization is read from the
    // cloud's copy, not from the device's own properties.
    recordOf: (device) => ({
      elements: device.elements.map(({ id, name, roomId }) => ({
        elementId: id,
        nickName: name,
        roomId,
        roomName: device.home.room(roomId).name,
      })),
      largeScreen: isLargeScreen(device),
      isAuthorized: device.cloudCopy.get("AiDeAuth") === 1,
    }),
    react: showItself,
    pictures: still("gateway-screen"),
    elementPictures: Object.fromEntries(keys.map((id) => [id, onOff("switch-1")])),
  };
}

export const screenGateway: Product = {
  ...screen(3, { name: "中控屏", model: "GS-4", productKey: "a1GatewayScreen", globalProductId: "177" }),
  joins5G: true,
};

export const smallScreenGateway = screen(2, {
  name: "中控屏 Mini",
  model: "GS-3",
  productKey: "a1GatewayScreenMini",
  globalProductId: "10062",
});

/** Arranges its screen by itself, of the data that the cloud sends it. */
export const largeScreenGateway = screen(2, {
  name: "中控大屏",
  model: "GS-10",
  productKey: "a1GatewayScreenLarge",
  globalProductId: "10063",
});

/**
 * Compares the bundle, so it holds for all three screens and not for the socket.
 */
export const isScreenGateway = ({ product }: { product: Product }) => product.bundle === screenGateway.bundle;

/**
 * The bundle can't decide this, because the smaller screens have the same one.
 */
export const isLargeScreen = ({ product }: { product: Product }): boolean =>
  product.productKey === largeScreenGateway.productKey;

export const socketGateway: Product = {
  name: "插座网关",
  model: "GW-S1",
  productKey: "a1SocketGateway",
  globalProductId: "10061",
  bundle: "SocketGateWayMesh",
  netType: "wifi",
  part: "gateway",
  elements: ["SocketGateway"],
  properties: network,
  pictures: onOff("gateway-socket"),
};
