import { action, observable, observableRef } from "mobx";
import type { OTATask } from "../../cloud/api/upgrade";
import { Visit } from "../Visit";

/** What a page shows of a task, whoever keeps it. */
export type ShownTask = Pick<OTATask, "deviceName" | "deviceNickName" | "productImage" | "provider"> &
  Partial<Pick<OTATask, "lowPowerDevice" | "lowPowerMessageV2">>;

/** One device's upgrade. A store derives from it for each road by which firmware reaches a device. */
export abstract class UpgradeProvider<Task extends ShownTask = ShownTask> {
  @observable accessor iotId = "";
  /** An empty record when there is none. */
  @observableRef accessor task: Partial<Task> = {};
  /** Percent. */
  @observable accessor progress = 0;
  @observable accessor upgrading = false;

  successCallback?: (message?: unknown) => void;
  failCallback?: (message?: unknown) => void;

  protected visit = new Visit();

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

  /** Extend it to end what still runs. */
  @action clearData(): void {
    this.visit = this.visit.next();
    this.successCallback = undefined;
    this.failCallback = undefined;
    this.iotId = "";
    this.task = {};
    this.upgrading = false;
    this.progress = 0;
  }
}

/** What the page works with; each road has a form of task that its own store takes. */
export type UpgradeProviderStore = Omit<UpgradeProvider, "setTask">;
