import { action, observable, observableRef } from "mobx";
import { getOTAInfo, type OTATask } from "../../cloud/api/upgrade";
import { TASK_PROVIDER_MODE, UPGRADE_STATUS } from "../../constant/upgrade";
import { Visit } from "../Visit";
import { BleUpgradeStore } from "./BleUpgradeStore";
import { FyUpgradeStore, type UpgradedDevice } from "./FyUpgradeStore";
import type { UpgradeProviderStore } from "./UpgradeProvider";
import { WifiUpgradeStore } from "./WifiUpgradeStore";

const isByCloud = ({ provider }: OTATask) => provider?.mode === TASK_PROVIDER_MODE.WIFI;
/** One that runs already can't be taken over. */
const isForThisPhone = ({ provider, upgradeStatus }: OTATask) =>
  provider?.mode === TASK_PROVIDER_MODE.BLE && upgradeStatus === UPGRADE_STATUS.CONFIRM;

/** Finds out who upgrades a device, and hands over to that store. */
class UpgradeDispatcher {
  @observable accessor iotId = "";
  @observableRef accessor deviceInfo: UpgradedDevice = {};
  /** None while there is nothing to upgrade. */
  @observableRef accessor upgradeStore: UpgradeProviderStore | undefined;
  /** Whether there is something to upgrade couldn't be learned. */
  @observable accessor hasFailed = false;

  successCallback?: () => void;
  failCallback?: () => void;

  private visit = new Visit();

  @action setIotId(iotId: string): void {
    this.iotId = iotId;
  }

  @action setDeviceInfo(device: UpgradedDevice): void {
    this.deviceInfo = device;
  }

  @action setUpgradeStore(store: UpgradeProviderStore): void {
    this.upgradeStore = store;
    store.setIotId(this.iotId);
    store.successCallback = this.successCallback;
    store.failCallback = this.failCallback;
  }

  async getTask(): Promise<void> {
    if (this.deviceInfo.productInfo?.provider?.type === TASK_PROVIDER_MODE.FEIYAN) {
      this.setUpgradeStore(FyUpgradeStore);
      FyUpgradeStore.setDeviceInfo(this.deviceInfo);
      return FyUpgradeStore.getFyTasks();
    }
    const { visit } = this;
    const reply = await getOTAInfo(this.iotId).catch(() => undefined);
    const task = reply?.result?.tasks?.find((each) => isByCloud(each) || isForThisPhone(each));
    if (visit.over) return;
    this.setHasFailed(!reply);
    if (task) this.takeTask(task);
  }

  @action private setHasFailed(hasFailed: boolean): void {
    this.hasFailed = hasFailed;
  }

  @action private takeTask(task: OTATask): void {
    const store = isByCloud(task) ? WifiUpgradeStore : BleUpgradeStore;
    if (isByCloud(task)) store.setProgress(task.progress ?? 0);
    this.setUpgradeStore(store);
    store.setTask(task);
  }

  confirmTasks(): Promise<void> | undefined {
    return this.upgradeStore?.confirmTasks();
  }

  @action clearData(): void {
    this.visit = this.visit.next();
    this.iotId = "";
    this.deviceInfo = {};
    this.upgradeStore?.clearData();
    this.upgradeStore = undefined;
    this.hasFailed = false;
    this.successCallback = undefined;
    this.failCallback = undefined;
  }
}

export const OTAStore = new UpgradeDispatcher();
