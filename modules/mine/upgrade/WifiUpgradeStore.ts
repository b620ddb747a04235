import { action, computed, observable } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { UPGRADE_RESULT } from "../../base/constant/upgrade";
import { confirm } from "../../base/dialog/confirm";
import type { MqttOtaProgress } from "../../base/notice/messages";
import { MQTTNotice } from "../../base/notice/MQTTNotice";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { UserStore } from "../../base/store/UserStore";
import { readPush, sendTasks } from "../../base/store/upgrade/cloudTasks";
import { type CloudUpgradeTask, getTaskList, type ProductTasks } from "./cloud";
import { awaitsUser } from "./localTask";
import { texts } from "./strings";

/** A row of the cloud tab. Each task is observed by itself, so that a report redraws its own line only. */
export interface ProductRow extends ProductTasks {
  taskInfoList: CloudUpgradeTask[];
}

const rowOf = (product: ProductTasks): ProductRow => ({
  ...product,
  taskInfoList: listOf(product.taskInfoList).map((task) => observable({ ...task, progress: task.progress ?? 0 })),
});

/** The cloud tells of a task's end before its list knows of it. */
const LIST_FOLLOWS_MS = 3000;

/** The home's upgrades that the cloud carries out, by product. They go on whether the page looks on or not. */
export class CloudUpgrades extends Store {
  readonly products = new Loadable<ProductRow[]>([]);
  readonly unfoldPids = observable.set<Id>();
  /** The ids of the tasks whose confirmation is under way. */
  private readonly sending = new Set<string>();

  /** By this name the hub knows that the store wants the pushes of every upgrade. */
  get taskList(): ProductRow[] {
    return this.products.value;
  }

  @computed get allTasks(): CloudUpgradeTask[] {
    return this.taskList.flatMap(({ taskInfoList }) => taskInfoList);
  }

  get checkAllTasksUpgrading(): boolean {
    return !this.allTasks.some(awaitsUser);
  }

  async getTaskList(): Promise<void> {
    await this.products.load(async () => {
      const { familyId } = await UserStore.home.need();
      return familyId ? listOf((await getTaskList(familyId)).result?.productTasks).map(rowOf) : [];
    });
  }

  @action updateFoldStatus(pid: Id): void {
    if (!this.unfoldPids.delete(pid)) this.unfoldPids.add(pid);
  }

  upgrade({ taskInfoList }: ProductRow): Promise<void> {
    return this.askAndConfirm(taskInfoList, texts.upgradeTip);
  }

  fastUpgrade(): Promise<void> {
    return this.askAndConfirm(this.allTasks, texts.fastUpgradeTip);
  }

  private async askAndConfirm(tasks: CloudUpgradeTask[], question: (count: number) => string): Promise<void> {
    const { visit } = this;
    const ids = tasks.filter(awaitsUser).map(({ taskId }) => taskId);
    if ((await confirm({ title: texts.notice, message: question(ids.length) })) && !visit.over)
      await this.confirmTasks(ids);
  }

  /** No task goes out twice: until the list is loaded anew, a confirmed one still looks as if it waited. */
  private async confirmTasks(ids: string[]): Promise<void> {
    const { visit, sending } = this;
    const devices = this.allTasks
      .filter((task) => awaitsUser(task) && ids.includes(task.taskId) && !sending.has(task.taskId))
      .map(({ iotId, taskId }) => ({ iotId, taskId }));
    if (devices.length === 0 && ids.length > 0) return;
    for (const { taskId } of devices) sending.add(taskId);
    if ((await sendTasks(devices)) && !visit.over) await this.getTaskList();
    for (const { taskId } of devices) sending.delete(taskId);
  }

  @action onMqttOTANotice(push: MqttOtaProgress): void {
    const { taskId, step, status, productKey } = readPush(push);
    const isMeant = (task: CloudUpgradeTask) => task.taskId === taskId;
    if (!this.allTasks.some(isMeant)) return;
    if (!status || status === UPGRADE_RESULT.IN_PROGRESS) {
      const task = this.taskList.find((product) => product.productKey === productKey)?.taskInfoList.find(isMeant);
      if (task) task.progress = step ?? 0;
    } else if (status === UPGRADE_RESULT.SUCCEEDED || status === UPGRADE_RESULT.FAILED) {
      this.visit.after(LIST_FOLLOWS_MS, () => this.getTaskList());
    }
  }
}

export const WifiUpgradeStore = createStore(CloudUpgrades);
MQTTNotice.addStoreNotice(WifiUpgradeStore);
