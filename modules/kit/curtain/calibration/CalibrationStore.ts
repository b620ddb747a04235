import { action, observable } from "mobx";
import type { MeshPropertyReport, MqttPropertyReport } from "../../../base/notice/messages";
import { Store } from "../../../base/store/Store";
import { countdown } from "../../../base/util/countdown";
import type { CurtainStore } from "../CurtainStore";

const LIMIT_SECONDS = 120;

/**
 * The wait for a motor that learns the length of its rail. It hears the hubs itself: the panel's store drops the reports
 * of a running motor, and takes the record's old value for a report when the app returns.
 */
export class CalibrationStore extends Store {
  // What the hubs deliver by.
  iotId = "";
  deviceName = "";
  /** A report that comes after the time-out still makes it true. */
  @observable accessor distanceSetResult = true;

  private wait: { since: number; stop: () => void } | undefined = undefined;
  private onEnd: (() => void) | undefined = undefined;

  @action initData({ iotId, deviceName, isCalibrated }: CurtainStore): void {
    this.iotId = iotId;
    this.deviceName = deviceName;
    this.distanceSetResult = isCalibrated;
  }

  /** A wait that is still under way goes on from its own start. */
  @action startSetDistanceData(onEnd: () => void): void {
    this.onEnd = onEnd;
    if (this.wait) return;
    this.distanceSetResult = false;
    // the last second counts too
    const stop = countdown(LIMIT_SECONDS + 1, undefined, () => this.goToResultDeal(false));
    this.wait = { since: Date.now(), stop };
    this.visit.onEnd(stop);
  }

  /** Gives the wait up. The motor goes on by itself. */
  clearSource(): void {
    this.wait?.stop();
    this.wait = undefined;
    this.onEnd = undefined;
  }

  @action private goToResultDeal(isCalibrated: boolean): void {
    const { onEnd } = this;
    this.distanceSetResult = isCalibrated;
    this.clearSource();
    onEnd?.();
  }

  onAppActive(): void {
    if (this.wait && Date.now() - this.wait.since >= LIMIT_SECONDS * 1000) this.goToResultDeal(false);
  }

  onMqttPropertiesNotice({ items }: MqttPropertyReport): void {
    if (items.CurtainTripStatus?.value === 1) this.goToResultDeal(true);
  }

  onMeshPropertiesNotice({ result }: MeshPropertyReport): void {
    if (result?.CurtainTripStatus === 1) this.goToResultDeal(true);
  }
}
