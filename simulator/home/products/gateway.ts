import { onOff, type Product, still } from "../Product";

/** The home's Wi-Fi as a gateway sees it. */
const network = { WifiRssi: -48, SSID: "Home-2.4G", WifiIpAddress: "192.168.1.20" };

/** A touch screen on the wall, with keys. */
export const screenGateway: Product = {
  name: "中控屏",
  model: "GS-4",
  productKey: "a1GatewayScreen",
  globalProductId: "177",
  bundle: "GatewayScreenPanel",
  netType: "wifi",
  part: "gateway",
  cards: "device",
  elements: ["GatewayScreen"],
  properties: { MicroPhoneSet: 1, ...network },
  pictures: still("gateway-screen"),
};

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
