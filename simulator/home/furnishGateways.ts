import type { Home } from "./Home";
import { isLargeScreen, largeScreenGateway, smallScreenGateway, socketGateway } from "./products/gateway";
import { doorSensor } from "./products/sensors";
import { singleLamp } from "./products/singleLamp";

/** The other models with a screen, a gateway that has lost its Wi-Fi, and one where the user is a visitor. */
export function furnishGateways(home: Home, visited: Home): void {
  home.add(largeScreenGateway, {
    name: "餐厅大屏",
    room: "餐厅",
    elements: [{ name: "餐边柜灯" }, { name: "吧台灯" }],
    properties: { WifiRssi: -65, WifiIpAddress: "192.168.1.22" },
  });
  home.add(smallScreenGateway, {
    name: "书房中控屏",
    room: "书房",
    elements: [{ name: "书房筒灯" }, { name: "展示柜灯" }],
    properties: { WifiRssi: -78, WifiIpAddress: "192.168.1.23" },
  });

  const gateway = home.add(socketGateway, {
    name: "储物间网关",
    room: "阳台",
    online: false,
    properties: { SSID: "Old-Router", WifiIpAddress: "192.168.1.24" },
  });
  home.add(singleLamp, { name: "储物间灯", room: "阳台", gateway });
  home.add(doorSensor, { name: "储物间门", room: "阳台", gateway });

  visited.device("工作室射灯").gateway = visited.add(smallScreenGateway, { name: "工作室中控屏", room: "工作区" });
}

/** Leaves the home with so many large screens: the newest go, or new ones are hung up. */
export function setLargeScreens(home: Home, count: number): void {
  const screens = home.gateways.filter(isLargeScreen);
  for (const screen of screens.slice(count)) {
    home.world.keyBindings.forget(screen);
    home.remove(screen);
  }
  for (const room of ["餐厅", "主卧"].slice(screens.length, count))
    home.add(largeScreenGateway, { name: `${room}大屏`, room });
}
