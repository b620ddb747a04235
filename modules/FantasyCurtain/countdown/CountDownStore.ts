import { runAction } from "../../base/dialog/runAction";
import { CommonModal } from "../../base/plugin/CommonModal";
import type { Device } from "../../base/store/command";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import { refuse } from "../../base/util/Outcome";
import type { CurtainStore } from "../../kit/curtain/CurtainStore";
import { deleteTime, getElementTimeTip } from "../../kit/schedule/Api";
import { type ScheduleTip, secondsUntil } from "../../kit/schedule/record";
import { RunningCountdown } from "../../kit/schedule/RunningCountdown";
import { dueTime } from "../../kit/schedule/times";
import { strings } from "../strings";

const texts = strings.countDown;
/** For so long the ring stands at zero before the toast, and the page stays after it. */
const ZERO_MS = 1000;
const LINGER_MS = 2000;

/** The curtain's running countdown, while its page is open. It runs in the cloud; this only mirrors it. */
export class CountDownSource extends Store {
  readonly tip = new Loadable<ScheduleTip | undefined>(undefined);
  readonly running = new RunningCountdown();

  constructor(private readonly curtain: CurtainStore) {
    super();
  }

  /** When the curtain moves. */
  get remark(): string {
    const tip = this.tip.value;
    if (!tip?.scheduleTime || !tip.systemTime) return "";
    const { clock, daysAhead } = dueTime(tip);
    return texts.runsAt(clock, daysAhead);
  }

  /** `goBack` is called when the countdown has run out, or when there is none. */
  getCountDownData(goBack: () => void): void {
    const { device } = this.curtain;
    let whyNone: string | undefined;
    const read = async () => {
      const { result, message } = await getElementTimeTip(device.iotId, device.elementId);
      whyNone = message;
      return result ?? undefined;
    };
    void this.tip.load(read, {
      failure: texts.getFail,
      onLoaded: (tip) => {
        if (tip) return this.follow(tip, device, goBack);
        this.end(device, whyNone || texts.getFail);
        goBack();
      },
    });
  }

  private follow(tip: ScheduleTip, device: Device, goBack: () => void): void {
    this.running.start(Math.floor(secondsUntil(tip)) || 0, tip.delayDuration, () =>
      this.visit.after(ZERO_MS, () => {
        this.end(device, texts.hasRun);
        this.visit.after(LINGER_MS, goBack);
      }),
    );
  }

  private end({ visit }: Device, toast: string): void {
    if (visit.over) return;
    CommonModal.showShort(toast);
    this.curtain.timers.hasCountDown.set(false);
  }

  /** True when it is deleted. */
  async deleteCountDown(): Promise<boolean> {
    const { iotId, visit } = this.curtain.device;
    const scheduleId = this.tip.value?.scheduleId;
    const { cancelSuccess: success, cancelFail: failure } = texts;
    const { ok } = await runAction({ key: `cancelCountdown ${iotId}`, loading: "", success, failure, visit }, () =>
      scheduleId ? deleteTime(iotId, scheduleId) : refuse(),
    );
    if (ok) this.curtain.timers.hasCountDown.set(false);
    return ok;
  }
}
