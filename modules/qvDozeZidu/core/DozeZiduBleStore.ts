import { action, observable, when } from "mobx";
import { MESHBLUTOOTHLINKSTATUS, type MeshLinkStatus } from "../../base/constant/link";
import { confirm } from "../../base/dialog/confirm";
import { isSuccess } from "../../base/host/reply";
import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";
import { Permission } from "../../base/plugin/Permission";
import { createStore, Store } from "../../base/store/Store";
import { whileOpen } from "../../base/store/Visit";
import { attempt, refuse } from "../../base/util/Outcome";
import { CMD } from "../constant/commands";
import { BLUETOOTH_LINK_TIME, PASSTHROUGH, RECONNECTTIME, REQUESTADMIN } from "../constant/link";
import { strings } from "../resource";
import { wholeNumber } from "../util/values";
import { askOverBluetooth } from "./BleCmd";
import { type Lock, sameMac } from "./Lock";
import { LockDetailStore } from "./LockDetailStore";
import { type LockBleReply, onLockMessage } from "./lockMessages";
import { log } from "./log";
import { runForLock } from "./sight";
import { synchronise } from "./synchronise";

const { no_link, link_success, link_linking, link_error } = MESHBLUTOOTHLINKSTATUS;

const mayUseRadio = async () =>
  (await attempt(async () => (await Permission.checkLocation()) && Permission.checkBle())).value === true;

/** The phone's Bluetooth link to the lock. It is kept up for as long as the lock's home page is open. */
export class DozeZiduBleSource extends Store {
  @observable accessor bluetoothStatus: MeshLinkStatus = no_link;
  /** The product's id, which the host needs to find the lock. */
  pid = "";
  /** The administrator has shown his key on this link. */
  isAdmin = false;
  private lock?: Lock;
  private stopReconnect?: () => void;

  get IsConnect(): boolean {
    return this.bluetoothStatus === link_success;
  }

  /** A lock without an address is never linked. */
  initData(lock: Lock, pid: string): void {
    if (this.lock || !lock.mac) return;
    this.lock = lock;
    this.pid = pid;
    this.visit.onEnd(onLockMessage((message) => sameMac(message.mac, lock.mac) && this.handleMessage(lock, message)));
    this.visit.onEnd(() => BlueToothPlugin.disconnectDevice(lock.mac));
  }

  /** One attempt; the host tells later how it has gone. Whatever fails leads to the next. */
  async startConnect(): Promise<void> {
    const { lock, visit } = this;
    if (!lock) return;
    this.stopReconnect?.();
    const mayLink = await mayUseRadio();
    if (visit.over || this.IsConnect) return;
    if (!mayLink) return this.reConnectDevice();
    this.setBluetoothLinkStatus(link_linking);
    log("开始蓝牙连接");
    const { ok } = await attempt(() => BlueToothPlugin.connectDevice(lock.mac, this.pid, PASSTHROUGH));
    if (!ok && !visit.over) this.lose();
  }

  /** True while linked. Else it offers to link and answers false: the user repeats what he wanted once the link is up. */
  async needLinkSuccess(): Promise<boolean> {
    if (this.IsConnect) return true;
    const { visit } = this;
    if ((await confirm({ title: strings.askConnect, sure: strings.sure })) && !visit.over)
      void this.startConnectDevice();
    return false;
  }

  /** Links while the user waits, and tells him how it has gone. */
  async startConnectDevice(): Promise<boolean> {
    const { lock, visit } = this;
    const texts = { loading: strings.connecting, success: strings.netOk, failure: () => strings.netError };
    const { ok } = await runForLock(LockDetailStore.iotId, { ...texts, key: `link ${lock?.mac}`, visit }, async () => {
      if (!lock || !(await mayUseRadio()) || visit.over) refuse();
      void this.startConnect();
      const linked = when(() => this.IsConnect, { timeout: BLUETOOTH_LINK_TIME * 1000 });
      visit.onEnd(() => linked.cancel());
      if ((await attempt(() => linked)).ok || visit.over) return;
      BlueToothPlugin.disconnectDevice(lock.mac);
      this.lose();
      refuse();
    });
    return ok;
  }

  /** Whether a change may go over the link. A lock that demands it has its administrator verified first, once a link. */
  async isNeedRequestAdmin(lock: Lock): Promise<boolean> {
    const isNeeded = () => LockDetailStore.isOn(CMD.AdminAuthorize.key) && !this.isAdmin;
    if (!this.IsConnect || !isNeeded()) return true;
    const agrees = await confirm({
      title: strings.verifyAdmin,
      message: strings.verifyAdminTip,
      sure: strings.sure,
    });
    return agrees && !lock.visit.over && (!isNeeded() || this.requestAdmin(lock));
  }

  /** The lock waits for the administrator's finger or password. */
  async requestAdmin(lock: Lock): Promise<boolean> {
    const { key, params } = CMD.RequestAdminAuthorize;
    const texts = { loading: strings.verifying, failure: () => strings.verifyError };
    const { ok } = await runForLock(
      lock.iotId,
      { ...texts, key: `${key} ${lock.iotId}`, visit: lock.visit },
      async () => {
        const reply = await whileOpen(
          lock.visit,
          askOverBluetooth<{ Result: unknown }>(lock, key, params(), REQUESTADMIN),
        );
        if (wholeNumber(reply?.Result) !== 1) refuse();
      },
    );
    if (ok) this.isAdmin = this.IsConnect;
    return ok;
  }

  private handleMessage(lock: Lock, message: LockBleReply): void {
    const { type, result } = message;
    if (type === "connect" && isSuccess(message)) {
      if (this.IsConnect) return;
      this.stopReconnect?.();
      this.setBluetoothLinkStatus(link_success);
      void synchronise(lock);
    } else if (type === "connect" || type === "disconnect") this.lose();
    // a report of the lock's own; replies are left to those who wait for them
    else if (type === "properties" && (result?.LockState !== undefined || result?.BatteryReport !== undefined))
      LockDetailStore.setProperties(lock, result);
  }

  private lose(): void {
    this.setBluetoothLinkStatus(link_error);
    this.reConnectDevice();
  }

  private reConnectDevice(): void {
    this.stopReconnect?.();
    this.stopReconnect = this.visit.after(RECONNECTTIME, () => {
      log("开始蓝牙重新连接");
      void this.startConnect();
    });
  }

  @action private setBluetoothLinkStatus(status: MeshLinkStatus): void {
    this.bluetoothStatus = status;
    if (status !== link_success) this.isAdmin = false;
  }
}

export const DozeZiduBleStore = createStore(DozeZiduBleSource);
