import type { FaultInfo } from "../base/dialog/ErrorCode";
import type { ThingPropertyMap } from "../base/host/types";
import { BaseMeshDeviceDetailStore } from "../base/store/BaseMeshDeviceDetailStore";
import { ConfigClearing } from "../base/store/ConfigClearing";
import { DeviceValue } from "../base/store/DeviceValue";
import { FaultTable } from "../base/store/FaultTable";

export const INDICATOR = "IndicatorLight";

/** What the settings of one key and those of the whole switch share: the indicator light, and the clearing. */
export abstract class WallSwitchStore extends BaseMeshDeviceDetailStore {
  readonly clearing = new ConfigClearing(this);
  protected readonly faultTable = new FaultTable();
  private readonly indicator = new DeviceValue(0);

  /** 1 on, 0 off. It changes only once the switch has accepted. */
  get indicatorLight(): number {
    return this.indicator.confirmed;
  }

  get faults(): FaultInfo[] {
    return this.faultTable.value;
  }

  protected override takeProperties(values: ThingPropertyMap): void {
    if (INDICATOR in values) this.indicator.report(Number(values[INDICATOR]) || 0);
  }

  /** Of the mesh's reports only a key's on/off counts, and the base follows that. */
  protected override onMeshChildrenPropertiesNotice(): void {}

  async changeIndicatorLight(value: 0 | 1): Promise<void> {
    await this.indicator.send(value, () => this.write({ [INDICATOR]: value }));
  }
}
