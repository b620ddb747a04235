import { action, observable, observableRef } from "mobx";
import type { OTATask } from "../../cloud/api/upgrade";
import { Store } from "../Store";

/** What a page shows of a task, whoever keeps it. */
export type ShownTask = Pick<OTATask, "deviceName" | "deviceNickName" | "productImage" | "provider"> &
  Partial<Pick<OTATask, "lowPowerDevice" | "lowPowerMessageV2">>;

/** One device's upgrade. A store derives from it for each way in which firmware reaches a device. */
export abstract class UpgradeProvider<Task extends ShownTask = ShownTask> extends Store {
  @observable accessor iotId = "";
  /** An empty record when there is none. */
  @observableRef accessor task: Partial<Task> = {};
  /** Percent. */
  @observable accessor progress = 0;
  @observable accessor upgrading = false;

  successCallback?: (message?: unknown) => void;
  failCallback?: (message?: unknown) => void;

  /** The user wants the upgrade. */
  abstract confirmTasks(): Promise<void>;

  /** Asks how far the upgrade is. Override it where nobody tells. */
  async getOtaProgress(): Promise<void> {}

  @action setIotId(iotId: string): void {
    this.iotId = iotId;
  }

  @action setTask(task: Partial<Task>): void {
    this.task = task;
  }

  @action setProgress(percent: number): void {
    this.progress = Math.trunc(percent);
  }

  @action setUpgrading(isUpgrading: boolean): void {
    this.upgrading = isUpgrading;
  }
}

/** What the page works with. Each way has a form of task that its own store takes. */
export type UpgradeProviderStore = Omit<UpgradeProvider, "setTask">;
