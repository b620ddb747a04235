import type { DevicePurposeInfo } from "../base/cloud/records";
import type { ThingPropertyMap } from "../base/host/types";
import { BaseMeshDeviceDetailStore } from "../base/store/BaseMeshDeviceDetailStore";
import { DeviceValue } from "../base/store/DeviceValue";
import { throttle } from "../base/util/throttle";
import { TimerSummary } from "./timers/TimerSummary";

const INDICATOR = "IndicatorLight";

/** A plug socket. Its on/off value and its indicator light change when the device has taken a write, not at the tap. */
export class MeshSocketDetailSource extends BaseMeshDeviceDetailStore {
  readonly timers = new TimerSummary();
  private readonly indicator = new DeviceValue(0);

  get powerSwitch(): number {
    return this.PowerSwitchValue;
  }

  get indicatorLight(): number {
    return this.indicator.confirmed;
  }

  switchPower(): void {
    void this.sendPower(this.powerSwitch ? 0 : 1);
  }

  switchIndicator(): void {
    const value = this.indicatorLight ? 0 : 1;
    void this.indicator.send(value, () => this.write({ [INDICATOR]: value }));
  }

  protected override takeProperties(values: ThingPropertyMap): void {
    if (INDICATOR in values) this.indicator.report(Number(values[INDICATOR]) || 0);
  }

  protected override dealMeshChildrenApiSuccessData(record: DevicePurposeInfo): void {
    super.dealMeshChildrenApiSuccessData(record);
    if (this.elementId) this.timers.initData({ iotId: this.iotId, elementId: this.elementId });
  }

  /** Of a mesh report only on/off counts, which the base has taken. */
  protected override onMeshChildrenPropertiesNotice(): void {}

  protected override onMeshChildrenConnectSuccessNotice(): void {
    const { visit } = this;
    void this.searchMeshPropertyByDNNew(this.elementId).then(() => visit.over || this.readOverMesh([INDICATOR]));
  }

  private readonly refreshTimers = throttle(() => this.timers.refresh(), 1000);

  override onAppActive(): Promise<void> {
    if (this.record.isLoaded) this.refreshTimers();
    return super.onAppActive();
  }
}
