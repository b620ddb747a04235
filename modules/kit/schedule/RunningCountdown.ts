import { action, observable } from "mobx";
import { countdown } from "../../base/util/countdown";

/** The seconds of a countdown that runs in the cloud, as the phone follows them. A part of a store; `CountdownRing` draws it. */
export class RunningCountdown {
  @observable accessor leftTime = 0;
  @observable accessor totalTime = 0;
  private stopTicking = () => {};

  /** In place of the one that runs. Both times are whole seconds; with none left, `onEnd` is called at once. */
  @action start(leftTime: number, totalTime: number | undefined, onEnd: () => void): void {
    this.stop();
    this.totalTime = Math.max(totalTime || 0, leftTime);
    this.stopTicking = countdown(leftTime, this.setLeftTime, () => {
      this.setLeftTime(0);
      onEnd();
    });
  }

  stop(): void {
    this.stopTicking();
  }

  private readonly setLeftTime = action((seconds: number) => {
    this.leftTime = seconds;
  });
}
