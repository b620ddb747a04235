import { action, observableRef, reaction } from "mobx";
import { confirm } from "../../base/dialog/confirm";
import { runAction } from "../../base/dialog/runAction";
import { Store } from "../../base/store/Store";
import { deleting } from "../../kit/schedule/actions";
import { deleteTime } from "../../kit/schedule/Api";
import { type ScheduleTip, secondsUntil } from "../../kit/schedule/record";
import { RunningCountdown } from "../../kit/schedule/RunningCountdown";
import { dueTime } from "../../kit/schedule/times";
import type { MeshSocketDetailSource } from "../MeshSocketDetailStore";
import { strings } from "../resource";

/** The socket's running countdown, while its page is open. */
export class CountDownDetailSource extends Store {
  readonly running = new RunningCountdown();
  @observableRef private accessor tip: ScheduleTip | undefined = undefined;

  constructor(private readonly socket: MeshSocketDetailSource) {
    super();
  }

  /** When the socket acts. */
  get remark(): string {
    if (!this.tip) return "";
    const { clock, daysAhead } = dueTime(this.tip);
    return `${daysAhead ? strings.nextDay : ""} ${clock}${strings.runs}`;
  }

  /** `goBack` is called when the countdown has run out, or is gone. */
  initData(tip: ScheduleTip, goBack: () => void): void {
    this.follow(tip, goBack);
    // the socket's store loads the tip whenever the app returns
    const stop = reaction(
      () => this.socket.timers.timing,
      (next) => (next && next.scheduleId === tip.scheduleId ? this.follow(next, goBack) : goBack()),
    );
    this.visit.onEnd(stop);
  }

  @action private follow(tip: ScheduleTip, goBack: () => void): void {
    const exact = secondsUntil(tip);
    const shown = Math.round(exact);
    this.tip = tip;
    // back before the cloud has acted, the socket's page would announce an action in no time
    this.running.start(shown, tip.delayDuration, () => this.visit.after(Math.max(0, exact - shown) * 1000, goBack));
  }

  /** Asks first; true when it is deleted. */
  async cancelTime(): Promise<boolean> {
    const { visit, tip } = this;
    const { iotId } = this.socket;
    if (!tip?.scheduleId || !(await confirm({ title: strings.askCancel })) || visit.over) return false;
    const { ok } = await runAction({ ...deleting(tip.scheduleId), visit }, () => deleteTime(iotId, tip.scheduleId));
    return ok;
  }
}
