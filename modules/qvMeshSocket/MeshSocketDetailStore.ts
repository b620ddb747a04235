import type { DevicePurposeInfo } from "../base/cloud/records";
import { IndicatorStore } from "../kit/indicator/IndicatorStore";
import { TimerSummary } from "./timers/TimerSummary";

/** A plug socket. Its on/off value and its indicator light change when the device has taken a write, not at the tap. */
export class MeshSocketDetailSource extends IndicatorStore {
  readonly timers = new TimerSummary();

  get powerSwitch(): number {
    return this.PowerSwitchValue;
  }

  switchPower(): void {
    void this.sendPower(this.powerSwitch ? 0 : 1);
  }

  protected override dealMeshChildrenApiSuccessData(record: DevicePurposeInfo): void {
    super.dealMeshChildrenApiSuccessData(record);
    if (this.elementId) this.timers.initData({ iotId: this.iotId, elementId: this.elementId });
  }

  override onCatchUp(): Promise<void> {
    if (this.record.isLoaded) this.timers.refresh();
    return super.onCatchUp();
  }
}
