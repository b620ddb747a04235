import { action, observable } from "mobx";
import { Store } from "../../base/store/Store";
import { countdown } from "../../base/util/countdown";

/** The seconds of a countdown that runs in the cloud, as the phone follows them. A part of a store, with which it stops. */
export class RunningCountdown extends Store {
  @observable accessor leftTime = 0;
  @observable accessor totalTime = 0;

  /** In place of the one that runs. Both times are whole seconds; with none left, `onEnd` is called at once. */
  @action start(leftTime: number, totalTime: number | undefined, onEnd: () => void): void {
    this.visit = this.visit.next();
    this.totalTime = Math.max(totalTime || 0, leftTime);
    const stop = countdown(leftTime, this.setLeftTime, () => {
      this.setLeftTime(0);
      onEnd();
    });
    this.visit.onEnd(stop);
  }

  private readonly setLeftTime = action((seconds: number) => {
    this.leftTime = seconds;
  });
}
