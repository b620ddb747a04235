import { action } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { ApiResult } from "../../base/cloud/HttpHelper";
import { type ActionOptions, runAction } from "../../base/dialog/runAction";
import { Loadable, type LoadOptions } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import { type Reply, toasts } from "./actions";
import { editTime } from "./Api";
import { type DeviceSchedule, turnedOver } from "./record";
import { strings } from "./resource/strings";

/** Whose schedules they are. */
export interface ScheduleOwner {
  iotId: string;
  elementId: string;
}

type Telling = Pick<LoadOptions<DeviceSchedule[]>, "failure" | "onLoaded">;

/** The listed schedules of one element, each with its switch. */
export abstract class ScheduleListStore<Owner extends ScheduleOwner = ScheduleOwner> extends Store {
  readonly timeList = new Loadable<DeviceSchedule[]>([]);
  protected owner: Owner | undefined = undefined;

  protected abstract ask(owner: Owner): Promise<ApiResult<DeviceSchedule[] | null>>;

  initData(owner: Owner): void {
    this.owner = owner;
    void this.getTimeList();
  }

  /** Without `showLoading` the rows stay until the new ones are there. Does nothing while no list is open. */
  @action async getTimeList(showLoading = true): Promise<void> {
    const { owner } = this;
    if (!owner) return;
    if (showLoading) this.timeList.clearData();
    // a schedule without an id could be neither switched nor deleted, and an edit would add a second one
    const read = async () => listOf((await this.ask(owner)).result).filter(({ scheduleId }) => scheduleId);
    // the list is loaded again after each change, so the rows from before a failed load are wrong
    await this.timeList.load(read, { ...this.loadOptions, forgetsOnFailure: true });
  }

  /** Override it where a load has more to do, or its failure a toast. */
  protected get loadOptions(): Telling {
    return {};
  }

  /** The row's switch follows the list that is loaded afterwards. */
  changeTimeStatus(schedule: DeviceSchedule): Promise<void> {
    const { scheduleId, status } = schedule;
    const options = { key: `toggleSchedule ${scheduleId}`, loading: strings.saving };
    return this.change({ ...options, ...toasts(strings.edited, strings.editFailed) }, async ({ iotId }) => {
      if (!status && !(await this.mayEnable(schedule))) return undefined;
      return editTime(iotId, scheduleId, turnedOver(schedule));
    });
  }

  /** Override it where enabling a schedule needs a test or a question. */
  protected mayEnable(_schedule: DeviceSchedule): Promise<boolean> {
    return Promise.resolve(true);
  }

  /** Runs a change of one of the rows, and loads the list again before its indicator closes. */
  protected async change(options: ActionOptions<Reply>, work: (owner: Owner) => Promise<Reply>): Promise<void> {
    const { owner, visit, showsLoadingView } = this;
    if (!owner) return;
    await runAction({ ...options, visit, ...(showsLoadingView && { loading: undefined }) }, async () => {
      const reply = await work(owner);
      if (reply) await this.getTimeList(showsLoadingView);
      return reply;
    });
  }

  /** Override it where a change shows no indicator, and the loading view stands for the reload instead. */
  protected get showsLoadingView(): boolean {
    return false;
  }
}
