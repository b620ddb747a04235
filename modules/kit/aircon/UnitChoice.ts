import { action, computed, observableRef } from "mobx";
import { DeviceValue } from "../../base/store/DeviceValue";
import type { AirConditionOption } from "./constants";

/** The mode or the wind speed of a unit: a value of the device that names one entry of a list. */
export class UnitChoice extends DeviceValue<number | undefined> {
  @observableRef accessor options: readonly AirConditionOption[];

  constructor(
    readonly property: string,
    private readonly usualOptions: readonly AirConditionOption[],
  ) {
    super(undefined);
    this.options = usualOptions;
  }

  /** Without a list of its own, a unit has the usual one. */
  @action offer(options = this.usualOptions): void {
    this.options = options;
  }

  /** A value that the list lacks counts as its first entry. */
  @computed get position(): number {
    return Math.max(0, this.options.map(({ value }): unknown => Number(value)).lastIndexOf(this.shown));
  }

  get current(): AirConditionOption | undefined {
    return this.options[this.position];
  }

  get title(): string {
    return this.current?.title ?? "";
  }
}
