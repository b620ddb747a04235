/*
 * Reports blinking newcomers once a second while exploring, and adds chosen ones through a chain
 * of timed events: "addFlow", "addDevice", then "bindCloud". How far a device gets depends on its
 * `whenAdded`, and the last step also on the network. The outcome reaches the program only as
 * raised events, not as return values.
 */
import type { WLinkHost } from "../../modules/base/host/wlink";
import type { Newcomer } from "../home/Newcomer";
import { setInterval, setTimeout } from "../timers";
import { fastBindEvent } from "./events";
import type { Phone } from "./Phone";

const SCAN_MS = 1000;
const ADD_MS = 1500;
const STEP_MS = 600;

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
      // Checked at each tick, so the scan falls silent and resumes without being started again.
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
    // With three devices the chains start at 1500, 3000 and 4500 ms. A device that joins needs two
    // steps of 600 ms more, so the first is bound at 2700 ms, before the second starts.
    this.adding = deviceNames.map((mac, i) => setTimeout(() => this.add(mac), ADD_MS * (i + 1)));
  }

  cancelAddDevices(): void {
    this.adding.forEach(clearTimeout);
  }

  private add(mac: string): void {
    const newcomer = this.phone.world.newcomer(mac);
    if (!newcomer?.isInReach || newcomer.whenAdded === "silent") return;
    this.phone.raise(fastBindEvent({ type: "addFlow", mac }));
    if (newcomer.whenAdded === "stalls") return;
    const joins = newcomer.whenAdded === "joins";
    this.next(() => {
      this.phone.raise(fastBindEvent({ type: "addDevice", mac, code: joins ? 200 : 100 }));
      if (joins) this.next(() => this.bind(newcomer));
    });
  }

  private bind(newcomer: Newcomer): void {
    const { state, world } = this.phone;
    const result = state.network
      ? { code: 200, iotId: world.bind(newcomer).iotId, message: "" }
      : { code: 1004, message: "网络不可用" };
    const mac = newcomer.device.deviceName;
    this.phone.raise(fastBindEvent({ type: "bindCloud", mac, code: result.code, result }));
  }

  private next(step: () => void): void {
    // Later steps join the same list, so that cancelling also stops a device that is halfway
    // through.
    this.adding.push(setTimeout(step, STEP_MS));
  }
}
