import type { BleOtaParams, BluetoothHost } from "../../modules/base/host/bluetooth";
import type { Device } from "../home/Device";
import { isLock } from "../home/lock/Lock";
import { upgrade } from "../home/upgrade";
import { setInterval, setTimeout } from "../timers";
import { bluetoothEvent, scanEvent, wifiStepEvent } from "./events";
import { LockLinks } from "./LockLinks";
import type { Phone } from "./Phone";
import { failed, ok } from "./replies";

const LINK_MS = 600;
const SCAN_MS = 1000;
const WIFI_MS = 2000;

type Timer = ReturnType<typeof setTimeout>;

/** Direct links from the phone to single devices. */
export class Bluetooth implements BluetoothHost {
  private scan: Timer | undefined;
  private readonly locks: LockLinks;
  /** What calls off each upgrade. */
  private readonly upgrades = new Map<Device, () => void>();
  /** Devices that have joined the Wi-Fi. */
  private readonly online = new Set<Device>();

  constructor(private readonly phone: Phone) {
    this.locks = new LockLinks(phone, (mac) => this.near(mac));
  }

  blueToothIsEnable(): boolean {
    return this.phone.state.bluetooth;
  }

  // Scans, and new devices

  startScan(): void {
    this.stopScan();
    this.scan = setInterval(() => {
      if (!this.phone.state.bluetooth) return;
      for (const { advert } of this.phone.world.newcomers) if (advert) this.phone.raise(scanEvent(advert));
      for (const { canBeReachedByMesh, deviceName, product } of this.phone.home.devices) {
        const advert = { devicename: deviceName.toLowerCase(), pid: product.globalProductId, rssi: -60 };
        if (canBeReachedByMesh) this.phone.raise(scanEvent({ ...advert, isReset: 0, isSetNet: 0 }));
      }
    }, SCAN_MS);
  }

  stopScan(): void {
    clearInterval(this.scan);
  }

  clearScanCache(): void {
    // nothing is kept from earlier scans
  }

  /** Known or new; a resting device hears nothing, unless it is a lock. */
  private near(deviceName: string): Device | undefined {
    const { world, state } = this.phone;
    const device = world.newcomer(deviceName)?.device ?? world.device(deviceName.toUpperCase());
    return state.bluetooth && device?.hasPower && device.inRange && (device.awake || isLock(device))
      ? device
      : undefined;
  }

  async switchToGattService(deviceName: string) {
    return this.near(deviceName) ? ok() : failed();
  }

  /** The device tries the Wi-Fi, and hands over its token once it is in. */
  sendWifiWithMac(mac: string, _productId: string, ssid: string, password: string): void {
    const { wifi, wifiPassword } = this.phone.state;
    const device = this.near(mac);
    const joins = device && ssid === wifi && password === wifiPassword;
    const report = (type: string, result?: { token: string }) => this.phone.raise(wifiStepEvent({ type, mac, result }));
    // a lock that is in a home already tells each step, and goes online by itself
    const isOwnLock = device && isLock(device) && !this.phone.world.newcomer(mac);
    if (isOwnLock) this.phone.later(() => ["config_scan", "config_auth"].forEach((step) => report(step)));
    setTimeout(() => {
      if (!joins) return report("config_fail");
      this.online.add(device);
      report("config_setWIFI", { token: device.token });
      if (!isLock(device)) return;
      if (isOwnLock) device.setOnline(true);
      device.report({ WifiApBssid: ssid });
      if (isOwnLock) this.phone.later(() => report("config_success"));
    }, WIFI_MS);
  }

  getDeviceToken(deviceName: string): string {
    const device = this.near(deviceName);
    return device && this.online.has(device) ? device.token : "";
  }

  /** One that hears that it wasn't added waits for the next attempt. */
  notifyAddBleDeviceResult(deviceName: string, state: 0 | 1): void {
    const newcomer = this.phone.world.newcomer(deviceName);
    if (state === 0 && this.near(deviceName)) newcomer?.leave();
  }

  stopAddBleDevice(): void {
    // it is over by then
  }

  // A lock and its messages

  async connectDevice(mac: string) {
    this.locks.connect(mac);
    return ok();
  }

  disconnectDevice(deviceName = ""): void {
    this.locks.disconnect(deviceName);
  }

  async sendMessageWithMac(mac: string, _channel: string, message: Record<string, unknown>) {
    return this.locks.send(mac, message);
  }

  // Firmware

  startOTA(mac: string, { version }: BleOtaParams): void {
    const device = this.near(mac);
    const report = (type: string, result: object) =>
      this.phone.raise(bluetoothEvent({ key: "BLE_OTA_MESSAGE", type, mac, result }));
    const finish = (code: number, message: string) => report("result", { code, deviceName: mac, message, version });
    if (!device) return this.phone.later(() => finish(100, "设备连接失败"));

    this.phone.later(() => report("status", { message: "正在升级" }));
    const isReached = () => this.near(mac) === device;
    const stop = upgrade(device, version, isReached, (percent, isDone) => {
      if (isDone === undefined) return report("progress", { progress: percent / 100 });
      this.upgrades.delete(device);
      if (!isDone) return finish(isReached() ? 105 : 100, isReached() ? "固件校验失败" : "设备连接失败");
      // it restarts, and tells its new version once it is back
      finish(100, "disConnected");
      setTimeout(() => finish(200, ""), LINK_MS);
    });
    this.upgrades.set(device, stop);
  }

  cancelOTA(mac: string): void {
    const device = this.phone.world.device(mac.toUpperCase());
    if (device) this.upgrades.get(device)?.();
  }
}
