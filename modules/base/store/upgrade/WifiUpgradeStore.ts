/*
 * Sends the user's consent for one cloud task, then follows it through pushes, which set the
 * progress or end the upgrade. `onCatchUp` reads the tasks from the cloud again and replaces the
 * held state with what it finds. Both go by the `taskId` of the held task, and `upgrading` tells
 * whether an end is still awaited.
 */
import { action } from "mobx";
import { listOf } from "../../cloud/answers";
import { getOTAInfo, type OTATask } from "../../cloud/api/upgrade";
import { UPGRADE_RESULT, UPGRADE_STATUS } from "../../constant/upgrade";
import type { MqttOtaProgress } from "../../notice/messages";
import { APPStateNotice } from "../../notice/AppNotices";
import { MQTTNotice } from "../../notice/MQTTNotice";
import { attempt } from "../../util/Outcome";
import { createStore } from "../Store";
import { readPush, sendTasks } from "./cloudTasks";
import { UpgradeProvider } from "./UpgradeProvider";

/** The product's cloud upgrades the device, whether a page looks on or not. */
class CloudUpgrade extends UpgradeProvider<OTATask> {
  /** It may have been under way before the page opened. */
  @action override setTask(task: Partial<OTATask>): void {
    super.setTask(task);
    if (task.upgradeStatus === UPGRADE_STATUS.IN_PROGRESS) this.upgrading = true;
  }

  async confirmTasks(): Promise<void> {
    const { visit, iotId, task } = this;
    const { taskId } = task;
    if (!taskId) return;
    const isSent = await sendTasks([{ iotId, taskId }]);
    if (isSent && !visit.over) this.setUpgrading(true);
  }

  /** What has ended meanwhile is offered again, or gone. */
  async onCatchUp(): Promise<void> {
    const { visit, task } = this;
    if (!this.upgrading) return;
    const { value: tasks } = await attempt(async () => listOf((await getOTAInfo(this.iotId)).result?.tasks));
    // a push may have told the end first
    if (!tasks || visit.over || !this.upgrading) return;
    const now = tasks.find(({ taskId }) => taskId === task.taskId);
    // Cleared before `setTask`, which sets it again if the task is still in progress: one at 40
    // percent ends up with `upgrading` true and 40, one no longer listed with false, 0 and an
    // empty task.
    this.setUpgrading(false);
    this.setProgress(now?.progress ?? 0);
    this.setTask(now ?? {});
  }

  @action onMqttOTANotice(push: MqttOtaProgress): void {
    // A push with neither status nor step reads as in progress at 0.
    const { taskId, step, status } = readPush(push);
    if (!taskId || taskId !== this.task.taskId) return;
    if (status === UPGRADE_RESULT.IN_PROGRESS) return this.setProgress(step);
    if (status === UPGRADE_RESULT.FAILED) {
      this.upgrading = false;
      this.progress = 0;
      this.failCallback?.(push);
    } else if (status === UPGRADE_RESULT.SUCCEEDED) {
      this.upgrading = false;
      // Told while the task is still held; after a failure the task stays, so it can be confirmed
      // again.
      this.successCallback?.(push);
      this.task = {};
    }
  }
}

export const WifiUpgradeStore = createStore(CloudUpgrade);
MQTTNotice.addStoreNotice(WifiUpgradeStore);
APPStateNotice.addStoreNotice(WifiUpgradeStore);
