/*
 * Holds the draft of one schedule and sends it to the cloud as a new, changed or deleted one.
 * `initData` has to run before an edit, since the remembered `edited` decides between adding and
 * changing and supplies the id. Both requests go through `change`, which also tells the list
 * store, so that the list page follows.
 */
import { action, observableRef } from "mobx";
import { confirm } from "../../../base/dialog/confirm";
import { runAction } from "../../../base/dialog/runAction";
import { Store } from "../../../base/store/Store";
import { deleteTime, saveTime } from "../../schedule/Api";
import { ONCE } from "../../../base/util/days";
import { type DeviceSchedule, SCHEDULE_KIND } from "../../schedule/record";
import { clockText, DEFAULT_TIME, type HourAndMinute, SplitTime } from "../../schedule/times";
import type { CurtainAction } from "../angle";
import type { CurtainStore } from "../CurtainStore";
import { strings } from "../resource/strings";
import { actionOf, jobParamOf } from "./action";
import type { TimingListSource } from "./TimingListStore";

/** The one schedule that is added or edited. */
export class TimingActionSource extends Store {
  /**
   * Observed by reference: a new object has to be set, as a change inside the present one would go
   * unnoticed. The same holds for `days`.
   */
  @observableRef accessor action = actionOf();
  @observableRef accessor days: readonly number[] = [ONCE];
  /**
   * Not observable: it is only read when saving, so turning the wheels causes no new render.
   */
  private time = DEFAULT_TIME;
  private edited: DeviceSchedule | undefined = undefined;

  constructor(
    private readonly curtain: CurtainStore,
    private readonly list: TimingListSource,
  ) {
    super();
  }

  /**
   * For a new schedule the initial field values stand. Of an edited one only the first job is
   * read, and a missing job list leaves undefined values for the helpers to turn into defaults.
   */
  @action initData(edited: DeviceSchedule | undefined): void {
    if (!edited) return;
    const { triggerTime, days, jobParam } = edited.jobList?.[0] ?? {};
    this.edited = edited;
    this.time = SplitTime(triggerTime);
    this.days = Array.isArray(days) ? days : [];
    this.action = actionOf(jobParam);
  }

  setTriggerTime(time: HourAndMinute): void {
    this.time = time;
  }

  @action setAction(chosen: CurtainAction): void {
    this.action = chosen;
  }

  @action setDays(days: readonly number[]): void {
    this.days = days;
  }

  /** An edited schedule keeps its kind and its status. True when it is saved. */
  saveTiming(): Promise<boolean> {
    const { edited, days, curtain } = this;
    const jobParam = jobParamOf(this.action, curtain.definition);
    // Only a new schedule gets its kind from the action. An edited one that opened and now closes
    // still goes out with its old `scheduleType`.
    const newKind = jobParam.onoff ? SCHEDULE_KIND.curtainOpens : SCHEDULE_KIND.curtainCloses;
    // `??` replaces only null and undefined, so a status of 0 stays 0 and saving doesn't enable a
    // schedule that was switched off.
    const body = {
      categoryId: curtain.categoryId,
      scheduleType: edited ? (edited.scheduleType ?? -1) : newKind,
      status: edited ? (edited.status ?? 0) : 1,
      jobList: [{ days, triggerTime: clockText(this.time), jobParam }],
    };
    return this.change(strings.saveSuccess, strings.saveFail, (iotId) => saveTime(iotId, edited?.scheduleId, body));
  }

  /** Asks first; true when it is deleted. */
  async deleteTiming(): Promise<boolean> {
    const { visit } = this;
    const scheduleId = this.edited?.scheduleId;
    // The question may be answered after the page was left; `visit` was taken before the wait, and
    // once it is over nothing is deleted.
    if (!scheduleId || !(await confirm({ title: strings.curtainTiming.deleteTitle })) || visit.over) return false;
    return this.change(strings.deleteSuccess, strings.deleteFail, (iotId) => deleteTime(iotId, scheduleId));
  }

  /**
   * Two visits matter here: the request runs under the device's, so it isn't tied to the editor,
   * while the editor's own decides the result.
   */
  private async change(success: string, failure: string, request: (iotId: string) => Promise<unknown>) {
    const { visit } = this;
    const { device } = this.curtain;
    const options = { key: `changeCurtainSchedule ${device.iotId}`, loading: "", success, failure };
    const { ok } = await runAction({ ...options, visit: device.visit }, () => request(device.iotId));
    // The list is told even when the editor has gone, because the cloud has changed all the same.
    // The result is then false, so the caller doesn't go back a second time.
    if (ok) this.list.afterChange(device);
    return ok && !visit.over;
  }
}
