import { action, observable } from "mobx";
import { setTimeout } from "../timers";
import type { Device } from "./Device";

/** Between two results of the network check. */
const CHECK_MS = 1500;
/** Below this many dBm a gateway calls its signal weak. */
const WEAK = -70;

/** What a gateway with a screen measures, and how that comes out at a signal that lacks so many dB. */
export const CHECKS = [
  { checkItem: "RouterLossRate", describeText: "路由器丢包率", unit: "%", at: (lack: number) => Math.floor(lack / 6) },
  { checkItem: "RouterDelay", describeText: "路由器延迟", unit: "ms", at: (lack: number) => 3 + lack },
  { checkItem: "CloudLossRate", describeText: "云端丢包率", unit: "%", at: (lack: number) => Math.floor(lack / 4) },
  { checkItem: "CloudDelay", describeText: "云端延迟", unit: "ms", at: (lack: number) => 28 + 3 * lack },
];

/** What goes on inside a gateway, beside its properties. */
class Gateway {
  /** When the home's data last arrived on its large screen. */
  @observable accessor syncedAt: number | undefined;
  adaptiveLight: object = { id: 1, adaptiveLightId: 1, gears: 3, enabled: 0 };
  private nextResult: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly device: Device) {}

  /** A lamp group is no device of its own. */
  get subDevices(): Device[] {
    return this.device.home.devices.filter(
      ({ gateway, product }) => gateway === this.device && product.part !== "lamp group",
    );
  }

  private get rssi(): number {
    return Number(this.device.properties.get("WifiRssi"));
  }

  /** The end of its attempt at a network. One that fails leaves it where it was. */
  join(SSID: string, { isLetIn, is5G }: { isLetIn: boolean; is5G: boolean }): void {
    const { device } = this;
    if (!isLetIn || (is5G && !device.product.joins5G)) return device.report({ setNetStatus: 0 });
    if (!device.online) device.setOnline(true);
    device.report({ SSID, setNetStatus: this.rssi < WEAK ? 2 : 1 });
  }

  /** Reports one result after the other. */
  startCheck([check, ...rest] = CHECKS): void {
    this.stopCheck();
    if (!check) return;
    this.nextResult = setTimeout(() => {
      this.device.report({ [check.checkItem]: check.at(Math.max(0, -50 - this.rssi)) });
      this.startCheck(rest);
    }, CHECK_MS);
  }

  stopCheck(): void {
    clearTimeout(this.nextResult);
  }

  @action takeHomeData(): void {
    this.syncedAt = Date.now();
  }
}

const gateways = new WeakMap<Device, Gateway>();

export function gatewayOf(device: Device): Gateway {
  if (!gateways.has(device)) gateways.set(device, new Gateway(device));
  return gateways.get(device)!;
}
