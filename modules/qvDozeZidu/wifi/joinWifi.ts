import { BLUETOOTH_CONFIG } from "../../base/constant/link";
import { isSuccess } from "../../base/host/reply";
import { BluetoothNotice } from "../../base/notice/BluetoothNotice";
import type { Registrant } from "../../base/notice/registrant";
import { bindOnPlatform } from "../../base/plugin/bindOnPlatform";
import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";
import { FyPlugin } from "../../base/plugin/FyPlugin";
import type { Visit } from "../../base/store/Visit";
import { attempt } from "../../base/util/Outcome";
import { presentStay } from "../../kit/family/stay";
import { sameMac } from "../core/Lock";
import { log } from "../core/log";

const LIMIT_MS = 60_000;

interface WifiSetting {
  mac: string;
  pid: string;
  productKey: string;
  ssid: string;
  password: string;
  /** Also when the setting has timed out or was left meanwhile. */
  onBound(): void;
}

/**
 * Hands a Wi-Fi to the lock over Bluetooth, binds the lock on the IoT platform once it has taken it, and tells the host
 * how that has gone. The first outcome counts. When the visit ends before it, the answer is no and the host is told nothing.
 */
export function joinWifi(
  { mac, pid, productKey, ssid, password, onBound }: WifiSetting,
  visit: Visit,
): Promise<boolean> {
  return new Promise((resolve) => {
    let isOver = false;
    let isBinding = false;
    const end = (isJoined: boolean) => {
      if (isOver) return;
      isOver = true;
      clearTimeout(limit);
      BluetoothNotice.removeStoreNotice(steps);
      resolve(isJoined);
      if (!visit.over) BlueToothPlugin.notifyAddBleDeviceResult(mac, isJoined ? 1 : 0);
    };
    const steps: Registrant = {
      onBleBindStatusChange(step) {
        if (!sameMac(step.mac, mac)) return;
        if (step.type === BLUETOOTH_CONFIG.config_fail) end(false);
        if (step.type !== BLUETOOTH_CONFIG.config_setWIFI || isBinding) return;
        isBinding = true;
        void attempt(() => bind(mac, productKey)).then(({ value: isBound = false }) => {
          if (isBound) onBound();
          end(isBound);
        });
      },
    };
    const limit = setTimeout(() => end(false), LIMIT_MS);
    BluetoothNotice.addStoreNotice(steps);
    visit.onEnd(() => end(false));
    void attempt(() => BlueToothPlugin.sendWifiWithMac(mac, pid, ssid, password)).then(({ ok }) => ok || end(false));
  });
}

async function bind(mac: string, productKey: string): Promise<boolean> {
  const stay = presentStay();
  const token = BlueToothPlugin.getDeviceToken(mac);
  if (!isSuccess(await FyPlugin.loginALBBAccount())) return false;
  if (!isSuccess(await FyPlugin.checkALBBDeviceToken(token, mac, productKey))) return false;
  // the platform would bind it to the account of the next user
  if (stay !== presentStay()) return false;
  const answer = await bindOnPlatform(productKey, mac, token);
  log("bindALBBDevice", answer);
  return !!answer.iotId;
}
