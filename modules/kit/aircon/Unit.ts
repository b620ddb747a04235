import { clamp } from "es-toolkit/math/clamp";
import { action, actionBound, computed, observable } from "mobx";
import type { ThingPropertyMap } from "../../base/host/types";
import { CommonModal } from "../../base/plugin/CommonModal";
import { DeviceValue } from "../../base/store/DeviceValue";
import { Store } from "../../base/store/Store";
import type { Outcome } from "../../base/util/Outcome";
import {
  type AirConditionOption,
  AIRCONDITIONTYPE,
  ANTIFREEZESWITCH,
  DEVICEMODE,
  DEVICEWINDSPEED,
  MODELIST,
  POWERSWITCH,
  ROOMTEMPERATURE,
  SPEEDLIST,
  TEMPERATURE,
  TEMPERATUREOBJ,
  type UnitKind,
} from "./constants";
import { strings } from "./resource/strings";
import { UnitChoice } from "./UnitChoice";

const { ORDINARY, NEWWIND, UNDERFLOORHEATING } = AIRCONDITIONTYPE;
const { min, max } = TEMPERATUREOBJ;

/** Beside its power, what a unit of each kind has. */
const PROPERTIES: Record<UnitKind, readonly string[]> = {
  [ORDINARY]: [TEMPERATURE, DEVICEMODE, DEVICEWINDSPEED],
  [NEWWIND]: [ROOMTEMPERATURE, DEVICEWINDSPEED],
  [UNDERFLOORHEATING]: [TEMPERATURE, ANTIFREEZESWITCH],
};

interface UnitSetup {
  elementId: string;
  kind: UnitKind;
  modes?: readonly AirConditionOption[];
  speeds?: readonly AirConditionOption[];
}

/**
 * One indoor unit as its controls see it, as a part of a store. The owner says how a change gets to the gateway, and hands
 * in the values that it hears. A change whose `write` fails is taken back.
 */
export class Unit extends Store {
  @observable accessor airConditionType: UnitKind = ORDINARY;
  readonly mode = new UnitChoice(DEVICEMODE, MODELIST);
  readonly speed = new UnitChoice(DEVICEWINDSPEED, SPEEDLIST);
  /** False while a finger is on the temperature scale. */
  @observable accessor scrollEnabled = true;

  private elementId = "";
  private readonly power = new DeviceValue(1);
  private readonly degrees = new DeviceValue<number>(min);
  private readonly antifreeze = new DeviceValue(1);

  constructor(private readonly write: (properties: ThingPropertyMap) => Promise<Outcome>) {
    super();
  }

  @action setUp({ elementId, kind, modes, speeds }: UnitSetup): void {
    this.elementId = elementId;
    this.airConditionType = kind;
    this.mode.offer(modes);
    this.speed.offer(speeds);
  }

  /** The unit's own name for a property: "PowerSwitch_3" has "Temperature_3". */
  getRealAttribute(base: string): string {
    const [, number] = this.elementId.split("_");
    return number === undefined ? base : `${base}_${number}`;
  }

  has(base: string): boolean {
    return PROPERTIES[this.airConditionType].includes(base);
  }

  /** All that tell how it is. */
  get identifiers(): string[] {
    return [POWERSWITCH, ...PROPERTIES[this.airConditionType]].map((base) => this.getRealAttribute(base));
  }

  @computed get isOn(): boolean {
    return this.power.shown === 1;
  }

  /** The one that is set; of a fresh-air unit that of the room. */
  @computed get temperature(): number {
    return this.degrees.shown;
  }

  @computed get isAntifreezeOn(): boolean {
    return this.antifreeze.shown === 1;
  }

  /** Takes what is the unit's among values of its gateway. */
  @action dealPostData(values: Readonly<Record<string, unknown>>): void {
    const take = (base: string, into: Pick<DeviceValue<number>, "report">) => {
      const value = values[this.getRealAttribute(base)];
      if (value != null) into.report(Number(value));
    };
    const takeDegrees = (base: string) => {
      const identifier = this.getRealAttribute(base);
      if (identifier in values) this.degrees.report(Number(values[identifier]) || min);
    };
    take(POWERSWITCH, this.power);
    takeDegrees(TEMPERATURE);
    if (this.has(ROOMTEMPERATURE)) takeDegrees(ROOMTEMPERATURE);
    take(DEVICEMODE, this.mode);
    take(DEVICEWINDSPEED, this.speed);
    take(ANTIFREEZESWITCH, this.antifreeze);
  }

  // What the user does. A unit that is off takes nothing but its power.

  @actionBound setPowerSwitch(): void {
    const power = this.isOn ? 0 : 1;
    void this.power.send(power, () => this.write({ [this.elementId]: power }));
  }

  /** Only the final value of a drag is written. */
  @actionBound setTemperature(degrees: number, isFinal: boolean): void {
    if (isFinal) this.change(TEMPERATURE, this.degrees, degrees);
    else this.degrees.want(degrees);
  }

  /** The drag has ended without a final value. */
  @actionBound dropTemperature(): void {
    this.degrees.dropWish();
  }

  @actionBound addReduceTemperature(step: -1 | 1): void {
    if (!this.isOn) return;
    const degrees = clamp(this.temperature + step, min, max);
    if (degrees === this.temperature) CommonModal.showShort(step === 1 ? strings.atMax : strings.atMin);
    else this.setTemperature(degrees, true);
  }

  @action choose(choice: UnitChoice, { value }: AirConditionOption): void {
    this.change(choice.property, choice, value);
  }

  @action setAntifreezeSwitch(isOn: boolean): void {
    this.change(ANTIFREEZESWITCH, this.antifreeze, isOn ? 1 : 0);
  }

  @actionBound setScrollEnabled(isEnabled: boolean): void {
    this.scrollEnabled = isEnabled;
  }

  private change(base: string, shown: Pick<DeviceValue<number>, "send">, value: number): void {
    if (this.isOn) void shown.send(Number(value), () => this.write({ [this.getRealAttribute(base)]: value }));
  }
}
