import { listOf } from "../../base/cloud/answers";
import { confirm } from "../../base/dialog/confirm";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import type { Visit } from "../../base/store/Visit";
import { attempt, DROPPED, type Outcome, refuse } from "../../base/util/Outcome";
import { getTime, getTimeTip } from "../../kit/schedule/Api";
import { type DeviceSchedule, type ScheduleTip, secondsUntil } from "../../kit/schedule/record";
import type { ScheduleOwner } from "../../kit/schedule/ScheduleListStore";
import { strings } from "../resource";
import { getCountDes, TIMETYPE } from "./kinds";

async function readTip({ iotId, elementId }: ScheduleOwner): Promise<ScheduleTip | null> {
  const { result: tip } = await getTimeTip(iotId, { elementIdentifier: elementId });
  if (!tip || Object.keys(tip).length === 0) return null;
  return Number.isFinite(secondsUntil(tip)) ? tip : refuse();
}

const isEnabled = ({ status }: DeviceSchedule) => !!status;

/** What the socket's timers are about to do, and whether one more would disturb them. A failed load says nothing. */
export class TimerSummary extends Store {
  private readonly tip = new Loadable<ScheduleTip | null>(null);
  private readonly countDowns = new Loadable<DeviceSchedule[]>([]);
  private readonly timeList = new Loadable<DeviceSchedule[]>([]);
  private readonly cycleList = new Loadable<DeviceSchedule[]>([]);
  /** Nothing is asked before the element is known: an empty one would answer for any. */
  private owner: ScheduleOwner | undefined = undefined;

  initData(owner: ScheduleOwner): void {
    this.owner = owner;
    this.refresh();
  }

  /** The next action, as it was last loaded. */
  get timing(): ScheduleTip | null {
    return this.tip.value;
  }

  /** The same in words. It doesn't count down. */
  get timeDes(): string | null {
    return this.timing && getCountDes(secondsUntil(this.timing), this.timing.onoff);
  }

  /** The socket has one countdown, running or not, which every start writes anew. */
  get countDownTime(): DeviceSchedule | undefined {
    return this.countDowns.value[0];
  }

  refresh(): void {
    void this.getTimeTip();
    void this.getCountDown();
  }

  /** The caller gets its own answer, also when a refresh has overtaken it. */
  async getTimeTip(): Promise<Outcome<ScheduleTip | null>> {
    const { owner, visit } = this;
    if (!owner) return DROPPED;
    const asked = readTip(owner);
    void this.tip.load(() => asked);
    const outcome = await attempt(() => asked);
    return visit.over ? DROPPED : outcome;
  }

  readonly getCountDown = () => this.load(this.countDowns, TIMETYPE.COUNTDOWN);
  private readonly getTimeList = () => this.load(this.timeList, TIMETYPE.NORMAL);
  /** The conflict test counts what this has loaded, but doesn't call it. */
  readonly getCycleTime = () => this.load(this.cycleList, TIMETYPE.CYCLE);

  private async load(list: Loadable<DeviceSchedule[]>, scheduleType: number): Promise<void> {
    if (!this.owner) return;
    const { iotId, elementId: elementIdentifier } = this.owner;
    await list.load(async () => listOf((await getTime(iotId, { elementIdentifier, scheduleType })).result));
  }

  /** The countdown's id, and its tip if it runs. Nothing when the cloud doesn't tell: a guess could make a second one. */
  async findCountDown(): Promise<{ scheduleId?: string; tip?: ScheduleTip } | undefined> {
    const { visit } = this;
    // asked anew: a countdown may have been started since the last answer, also on another phone
    const [{ ok, value: tip }] = await Promise.all([this.getTimeTip(), this.getCountDown()]);
    if (!ok || visit.over || !this.countDowns.isLoaded || this.countDowns.failure) return undefined;
    const { scheduleId, status } = this.countDownTime ?? {};
    return { scheduleId, tip: status && tip && tip.scheduleId === scheduleId ? tip : undefined };
  }

  /**
   * Whether a timer may be saved or enabled: the cloud then disables those of other kinds, so the user is asked where
   * there are any. `asker` is the visit of the page that wants to know; nobody is asked once it is over.
   */
  async handleConflict(timer: { scheduleType: number; scheduleId?: string }, asker: Visit): Promise<boolean> {
    const { scheduleType, scheduleId } = timer;
    const { visit } = this;
    if (!(scheduleType in RIVALS)) return false;
    const { countDown, clock } = RIVALS[scheduleType]!;
    if (countDown) await this.getCountDown();
    if (clock && !visit.over) await this.getTimeList();
    if (visit.over) return false;
    const hasConflict =
      (countDown && !!this.countDownTime?.status) ||
      (clock && this.timeList.value.some(isEnabled)) ||
      this.cycleList.value.some((cycle) => isEnabled(cycle) && cycle.scheduleId !== scheduleId);
    return !hasConflict || (!asker.over && conflictTip(asker));
  }
}

/** For each kind, those with which it can't run. */
const RIVALS: Readonly<Record<number, { countDown: boolean; clock: boolean }>> = {
  [TIMETYPE.NORMAL]: { countDown: true, clock: false },
  [TIMETYPE.COUNTDOWN]: { countDown: false, clock: true },
  [TIMETYPE.CYCLE]: { countDown: true, clock: true },
};

/** It is asked under the indicator, which must close also when the dialog goes without an answer: with the page, or for a call. */
const conflictTip = (asker: Visit) =>
  new Promise<boolean>((resolve) => {
    const giveUp = () => resolve(false);
    asker.onEnd(giveUp);
    CommonModal.onceClosed(giveUp);
    void confirm({ message: strings.conflict }).then(resolve);
  });
