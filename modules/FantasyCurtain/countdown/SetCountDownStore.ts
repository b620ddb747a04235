import { action, observable, observableRef } from "mobx";
import { listOf } from "../../base/cloud/answers";
import { runAction } from "../../base/dialog/runAction";
import { withLoading } from "../../base/dialog/withLoading";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import type { CurtainAction } from "../../kit/curtain/angle";
import type { CurtainStore } from "../../kit/curtain/CurtainStore";
import { strings as kit } from "../../kit/curtain/resource/strings";
import { actionOf, jobParamOf } from "../../kit/curtain/timing/action";
import { addCountDownTime, addTime, getCountDownList } from "../../kit/schedule/Api";
import { type CountdownPreset, SCHEDULE_KIND } from "../../kit/schedule/record";
import { type HourAndMinute, SecondToHour } from "../../kit/schedule/times";
import { strings } from "../strings";

const texts = strings.countDown;
const scheduleType = SCHEDULE_KIND.curtainCountdown;
const LAST_MINUTE = 24 * 60 - 1;

/** A length in hours and minutes; seconds are dropped. */
export const secGetZh = (seconds: number) => (seconds >= 60 ? SecondToHour(seconds) : texts.noMinutes);

/** The countdown that is about to be started. */
export class SetCountDownSource extends Store {
  /** The common countdowns. */
  readonly timeList = new Loadable<CountdownPreset[]>([]);
  @observable accessor secondTime = 0;
  @observableRef accessor action = actionOf();

  constructor(private readonly curtain: CurtainStore) {
    super();
  }

  /** A common countdown may be longer than the wheels can show. */
  get wheels(): HourAndMinute {
    const minutes = Math.min(Math.round(this.secondTime / 60), LAST_MINUTE);
    return { hour: Math.floor(minutes / 60), min: minutes % 60 };
  }

  @action setSecondTime(seconds: number): void {
    this.secondTime = seconds;
  }

  @action setAction(chosen: CurtainAction): void {
    this.action = chosen;
  }

  getCountdowns(): void {
    const read = async () => {
      const presets = listOf((await withLoading("", getCountDownList)).result);
      return presets.filter(({ secondTime }) => Number.isFinite(secondTime) && secondTime >= 0);
    };
    void this.timeList.load(read, { failure: texts.getListFail });
  }

  async addCountDown(secondTime: number): Promise<void> {
    const { addCommonSuccess: success, addCommonFail: failure } = texts;
    const options = { key: "addCommonCountdown", loading: "", success, failure, visit: this.visit };
    const { ok } = await runAction(options, () => addCountDownTime({ secondTime, scheduleType }));
    if (ok) this.getCountdowns();
  }

  /** True when it runs. */
  async actionCountDown(): Promise<boolean> {
    const { curtain, secondTime } = this;
    const { iotId, visit } = curtain.device;
    if (secondTime === 0) {
      CommonModal.showShort(texts.noTime);
      return false;
    }
    const jobList = [{ secondTime, jobParam: jobParamOf(this.action, curtain.definition) }];
    const { categoryId } = curtain;
    const { ok } = await runAction(
      { key: `startCountdown ${iotId}`, loading: "", success: kit.saveSuccess, failure: kit.saveFail, visit },
      () => addTime(iotId, { categoryId, scheduleType, status: 1, recommend: 0, scheduleName: texts.title, jobList }),
    );
    if (ok) curtain.timers.hasCountDown.set(true);
    return ok;
  }
}
