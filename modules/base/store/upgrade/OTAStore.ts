/*
 * Looks for an upgrade for one device and picks the store that will carry it out: the IoT
 * platform's by the product's provider, otherwise the cloud's or the Bluetooth one by the first
 * fitting task. The chosen store is given the device's id and both callbacks, and from then on
 * confirming and clearing are passed to it. The id, the device record and the callbacks must
 * therefore be set before `getTask`.
 */
import { action, observable, observableRef } from "mobx";
import { listOf } from "../../cloud/answers";
import { getOTAInfo, type OTATask } from "../../cloud/api/upgrade";
import { TASK_PROVIDER_MODE, UPGRADE_STATUS } from "../../constant/upgrade";
import { Loadable } from "../Loadable";
import { createStore, Store } from "../Store";
import { BleUpgradeStore } from "./BleUpgradeStore";
import { FyUpgradeStore, type UpgradedDevice } from "./FyUpgradeStore";
import type { UpgradeProviderStore } from "./UpgradeProvider";
import { WifiUpgradeStore } from "./WifiUpgradeStore";

const isByCloud = ({ provider }: OTATask) => provider?.mode === TASK_PROVIDER_MODE.WIFI;
/** One that runs already can't be taken over. */
const isForThisPhone = ({ provider, upgradeStatus }: OTATask) =>
  provider?.mode === TASK_PROVIDER_MODE.BLE && upgradeStatus === UPGRADE_STATUS.CONFIRM;

/** Finds out who upgrades a device, and hands over to that store. */
class UpgradeDispatcher extends Store {
  @observable accessor iotId = "";
  @observableRef accessor deviceInfo: UpgradedDevice = {};
  /** None while there is nothing to upgrade. */
  @observableRef accessor upgradeStore: UpgradeProviderStore | undefined = undefined;

  successCallback?: () => void;
  failCallback?: () => void;

  private readonly tasks = new Loadable<OTATask[]>([]);

  /** The load that tells whether there is something to upgrade. */
  get lookUp(): Pick<Loadable<unknown>, "value" | "isLoading" | "hasFailed" | "reload"> {
    return this.upgradeStore === FyUpgradeStore ? FyUpgradeStore.firmware : this.tasks;
  }

  @action setIotId(iotId: string): void {
    this.iotId = iotId;
  }

  @action setDeviceInfo(device: UpgradedDevice): void {
    this.deviceInfo = device;
  }

  @action setUpgradeStore(store: UpgradeProviderStore): void {
    this.upgradeStore = store;
    store.setIotId(this.iotId);
    // Copied as they are now: a callback set on this store later doesn't reach the chosen one.
    store.successCallback = this.successCallback;
    store.failCallback = this.failCallback;
  }

  async getTask(): Promise<void> {
    if (this.deviceInfo.productInfo?.provider?.type === TASK_PROVIDER_MODE.FEIYAN) {
      // Chosen before the load, which reads the id from that store at once; the device record must
      // be there too, since the task is built from it.
      this.setUpgradeStore(FyUpgradeStore);
      FyUpgradeStore.setDeviceInfo(this.deviceInfo);
      return FyUpgradeStore.getFyTasks();
    }
    const { iotId } = this;
    await this.tasks.load(async () => listOf((await getOTAInfo(iotId)).result?.tasks), {
      onLoaded: (tasks) => {
        // A Bluetooth task that is already in progress is passed over; if no other fits,
        // `upgradeStore` stays as it was.
        const task = tasks.find((each) => isByCloud(each) || isForThisPhone(each));
        if (task) this.takeTask(task);
      },
    });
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

  override clearData(): void {
    // Ends a running Bluetooth transfer or the polling of the platform, which live in the chosen
    // store.
    this.upgradeStore?.clearData();
    super.clearData();
  }
}

export const OTAStore = createStore(UpgradeDispatcher);
