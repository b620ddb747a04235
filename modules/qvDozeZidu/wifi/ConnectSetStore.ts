/*
 * Fills the Wi-Fi form from the network of the phone and passes the result to joinWifi for the
 * lock in view. runForLock wraps that work with the loading text and the messages at its end.
 */
import { createStore, Store } from "../../base/store/Store";
import { whileOpen } from "../../base/store/Visit";
import { refuse } from "../../base/util/Outcome";
import { HomeWifi } from "../../kit/wifi/HomeWifi";
import { onWifiChange } from "../../kit/wifi/onWifiChange";
import { DozeZiduBleStore } from "../core/DozeZiduBleStore";
import { LockDetailStore } from "../core/LockDetailStore";
import { runForLock } from "../core/sight";
import { strings as common } from "../resource";
import { joinWifi } from "./joinWifi";
import { strings } from "./strings";

/** Gives the lock a Wi-Fi. The password lives only here, and goes with the page. */
export class ConnectSetSource extends Store {
  readonly wifi = new HomeWifi();

  initData(): void {
    const read = () => void this.wifi.getSSID("");
    // Ties the listener to the visit, so that it goes when the page does.
    this.visit.onEnd(onWifiChange(read));
    read();
  }

  /** Answers whether the page is done. */
  async startSendWifi(): Promise<boolean> {
    // Everything is read before the first wait, so a later change of the lock in view can't mix
    // two locks.
    const { lock, productKey } = LockDetailStore;
    const { visit } = this;
    const { ssid, password } = this.wifi;
    const onBound = () => LockDetailStore.takeBinding(lock);
    const setting = { mac: lock.mac, pid: DozeZiduBleStore.pid, productKey, ssid, password, onBound };
    const { ok } = await runForLock(
      lock.iotId,
      {
        key: `wifi ${lock.iotId}`,
        loading: common.loading_text,
        success: strings.connectSuccess,
        failure: () => strings.connectFail,
        visit: {
          // A getter, because either visit may end during the work.
          get over() {
            return visit.over || lock.visit.over;
          },
        },
      },
      async () => {
        // A lock without a mac is refused before any Bluetooth.
        if (!lock.mac || !(await whileOpen(lock.visit, joinWifi(setting, visit)))) refuse();
      },
    );
    return ok;
  }
}

export const ConnectSetStore = createStore(ConnectSetSource);
