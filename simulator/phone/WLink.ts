import type { WLinkHost } from "../../modules/base/host/wlink";
import { fastBindEvent } from "./events";
import type { Phone } from "./Phone";

const SCAN_MS = 1000;
const ADD_MS = 1500;

type Timer = ReturnType<typeof setTimeout>;

/** Fast bind: finds blinking devices, and takes them into the mesh and the cloud by itself. */
export class WLink implements WLinkHost {
  private isSubscribed = false;
  private scan: Timer | undefined;
  private adding: Timer[] = [];

  constructor(private readonly phone: Phone) {}

  subscribeDiscover(): void {
    this.isSubscribed = true;
  }

  unSubscribe(): void {
    this.isSubscribed = false;
  }

  exploreProductId(): void {
    this.stopExplore();
    this.scan = setInterval(() => {
      if (!this.isSubscribed || !this.phone.state.bluetooth) return;
      for (const { advert } of this.phone.world.newcomers)
        if (advert?.isBlink) this.phone.raise(fastBindEvent({ ...advert, type: "scan" }));
    }, SCAN_MS);
  }

  stopExplore(): void {
    clearInterval(this.scan);
  }

  /** One after the other. */
  addDevices(deviceNames: string[]): void {
    this.adding = deviceNames.map((mac, i) => setTimeout(() => this.add(mac), ADD_MS * (i + 1)));
  }

  cancelAddDevices(): void {
    this.adding.forEach(clearTimeout);
  }

  private add(mac: string): void {
    const { phone } = this;
    const newcomer = phone.world.newcomer(mac);
    if (!newcomer?.isInReach || newcomer.whenAdded === "silent") return;
    phone.raise(fastBindEvent({ type: "addFlow", mac }));
    const joins = newcomer.whenAdded === "joins" && phone.state.network;
    phone.raise(fastBindEvent({ type: "addDevice", mac, code: joins ? 200 : 100 }));
    if (!joins) return;
    const { iotId } = phone.world.bind(newcomer);
    phone.raise(fastBindEvent({ type: "bindCloud", mac, code: 200, result: { code: 200, iotId, message: "" } }));
  }
}
