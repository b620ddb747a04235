import type { FaultInfo } from "../base/dialog/ErrorCode";
import { ConfigClearing } from "../base/store/ConfigClearing";
import { FaultTable } from "../base/store/FaultTable";
import { IndicatorStore } from "../kit/indicator/IndicatorStore";

/** What the settings of one key and those of the whole switch share: the indicator light, and the clearing. */
export abstract class WallSwitchStore extends IndicatorStore {
  readonly clearing = new ConfigClearing(this);
  protected readonly faultTable = new FaultTable();

  get faults(): FaultInfo[] {
    return this.faultTable.value;
  }
}
