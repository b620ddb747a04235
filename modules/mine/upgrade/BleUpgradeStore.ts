import { uniqBy } from "es-toolkit/array/uniqBy";
import { action, computed, observableRef } from "mobx";
import { listOf } from "../../base/cloud/answers";
import { UPGRADE_STATUS } from "../../base/constant/upgrade";
import { confirm } from "../../base/dialog/confirm";
import type { NativeEvent } from "../../base/host/types";
import { BluetoothNotice } from "../../base/notice/BluetoothNotice";
import type { BleOtaMessage, BleScanMessage } from "../../base/notice/messages";
import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { UserStore } from "../../base/store/UserStore";
import { BleTransfer } from "../../base/store/upgrade/BleTransfer";
import { askToWake, NEXT_DIALOG_MS } from "../../base/store/upgrade/questions";
import { getBleTaskList, type TaskRoom } from "./cloud";
import { awaitsUser, isLowPower, isSameModule, type LocalTask, localTaskOf } from "./localTask";
import { RangeScan } from "./RangeScan";
import { texts } from "./strings";

const ALL_ROOMS: TaskRoom = { roomId: 0, roomName: texts.allRooms };

const askToUpgrade = () => confirm({ title: texts.notice, message: texts.bleUpgradeTip });

/** The home's upgrades that the phone carries out over Bluetooth, one after the other. It scans while none runs. */
export class LocalUpgrades extends Store {
  readonly tasks = new Loadable<LocalTask[]>([]);
  readonly scan = new RangeScan(() => this.taskList);
  private readonly transfer = new BleTransfer(this);
  @observableRef accessor roomList: TaskRoom[] = [];
  @observableRef accessor selectedRoom = ALL_ROOMS;
  @observableRef private accessor running: LocalTask | undefined = undefined;
  /** Confirmed, and waiting for their turn. */
  private taskQueue: LocalTask[] = [];
  /** The local tab is in front: only then may a scan or an upgrade begin. */
  private isShown = false;
  private isCovered = false;

  /** By this name the hub knows that the store wants the messages of every upgrade. */
  get taskList(): LocalTask[] {
    return this.tasks.value;
  }

  get upgradingTask(): Partial<LocalTask> {
    return this.running ?? {};
  }

  get taskIsUpgrading(): boolean {
    return this.running !== undefined;
  }

  @computed get nonLowPowerTasks(): LocalTask[] {
    return this.taskList.filter((task) => !isLowPower(task));
  }

  @computed get checkAllTasksUpgrading(): boolean {
    return !this.nonLowPowerTasks.some(awaitsUser);
  }

  /** The search has no time limit: the user may still walk over to a device, or give it power. */
  @computed get isSearching(): boolean {
    return !this.taskIsUpgrading && !this.scan.isRefused && !this.scan.allDevicesScanned;
  }

  @computed get roomTasks(): LocalTask[] {
    const { selectedRoom, taskList } = this;
    return selectedRoom === ALL_ROOMS ? taskList : taskList.filter(({ room }) => room?.roomId === selectedRoom.roomId);
  }

  @action setSelectedRoom(room = ALL_ROOMS): void {
    this.selectedRoom = room;
  }

  // The page

  open(): void {
    BluetoothNotice.addStoreNotice(this);
    this.visit.onEnd(() => {
      BluetoothNotice.removeStoreNotice(this);
      BlueToothPlugin.clearScanCache();
    });
  }

  /** Shows the tab with a fresh list, and then looks for its devices. */
  async getTaskList(): Promise<void> {
    this.isShown = true;
    const read = async () => {
      const { familyId } = await UserStore.home.need();
      const records = familyId ? listOf((await getBleTaskList(familyId)).result?.tasks) : [];
      // a row of the last list may have been confirmed meanwhile
      const confirmed = this.taskList.filter((task) => !awaitsUser(task));
      return records.map((record) => confirmed.find((task) => isSameModule(task, record)) ?? localTaskOf(record));
    };
    await this.tasks.load(read, { onLoaded: () => this.beginList(), onFailed: () => this.startScan() });
  }

  private beginList(): void {
    const rooms = this.taskList.flatMap(({ room }) => room ?? []);
    this.roomList = [ALL_ROOMS, ...uniqBy(rooms, ({ roomId }) => roomId)];
    this.selectedRoom = ALL_ROOMS;
    this.startScan();
  }

  /** The tab is in front again. */
  show(): void {
    this.isShown = true;
    this.startScan();
  }

  /** The tab is left: the scan stops, the running upgrade is called off, and all tasks wait for the user again. */
  @action hide(): void {
    if (!this.isShown) return;
    this.isShown = false;
    this.scan.stop();
    this.transfer.stopBleDeviceUpgrade();
    this.giveUpRunning();
    for (const task of this.taskQueue.splice(0)) task.upgradeStatus = UPGRADE_STATUS.CONFIRM;
  }

  override clearData(): void {
    this.hide();
    super.clearData();
  }

  startScan(): void {
    if (this.isShown && !this.isCovered && !this.taskIsUpgrading) void this.scan.start();
  }

  /** Another bundle lies above the page: the phone's one scan may be for that now. An upgrade goes on. */
  setIsCovered(isCovered: boolean): void {
    this.isCovered = isCovered;
    if (isCovered) this.scan.stop();
    else this.startScan();
  }

  onBlutoothScanResult({ message }: NativeEvent<BleScanMessage>): void {
    this.scan.see(message);
  }

  // The user

  async upgrade(task: LocalTask): Promise<void> {
    // it would have fallen asleep again by its turn
    if (isLowPower(task) && this.taskIsUpgrading) return CommonModal.showShort(texts.anotherRuns);
    const { visit } = this;
    if (!(await askToUpgrade()) || visit.over) return;
    if (!isLowPower(task)) return this.confirmTasks([task]);
    visit.after(NEXT_DIALOG_MS, () =>
      askToWake(texts.notice, task.lowPowerMessageV2, () => visit.over || this.confirmTasks([task])),
    );
  }

  /** All ordinary devices that are in range when the user confirms. */
  async fastUpgrade(): Promise<void> {
    const inRange = () => this.nonLowPowerTasks.filter((task) => awaitsUser(task) && !task.outOfRange);
    if (inRange().length === 0) return CommonModal.showShort(texts.noneInRange);
    const { visit } = this;
    if (!(await askToUpgrade()) || visit.over) return;
    if (inRange().length === 0) CommonModal.showShort(texts.noneInRange);
    else this.confirmTasks(inRange());
  }

  /** The list may have been loaded anew while the question stood. */
  @action private confirmTasks(chosen: readonly LocalTask[]): void {
    const tasks = this.taskList.filter((task) => awaitsUser(task) && chosen.some((it) => isSameModule(it, task)));
    if (!this.isShown || tasks.length === 0) return;
    for (const task of tasks) Object.assign(task, { upgradeStatus: UPGRADE_STATUS.IN_PROGRESS, progress: 0 });
    this.taskQueue.push(...tasks);
    if (this.taskIsUpgrading) return;
    this.scan.stop();
    this.takeNext();
  }

  // The transfer

  private takeNext(): void {
    const task = (this.running = this.taskQueue.shift());
    if (task) this.transfer.startUpgrade(task, task.upgradeMode);
    else this.startScan();
  }

  onOTAUpdate(message: BleOtaMessage): void {
    this.transfer.onOTAUpdate(message);
  }

  @action updateProgress(percent: number | undefined): void {
    if (this.running && percent !== undefined) this.running.progress = percent;
  }

  @action onOTASuccess(): void {
    const { running } = this;
    this.tasks.set(this.taskList.filter((task) => !(running && isSameModule(task, running))));
    CommonModal.showShort(texts.upgradeSuccess);
    this.takeNext();
  }

  @action onOTAFail(): void {
    this.giveUpRunning();
    CommonModal.showShort(texts.upgradeFail);
    this.takeNext();
  }

  private giveUpRunning(): void {
    if (this.running) Object.assign(this.running, { upgradeStatus: UPGRADE_STATUS.CONFIRM, outOfRange: true });
    this.running = undefined;
  }
}

export const BleUpgradeStore = createStore(LocalUpgrades);
