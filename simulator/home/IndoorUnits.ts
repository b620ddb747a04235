import { action, observableRef } from "mobx";
import type { ThingPropertyMap } from "../../modules/base/host/types";
import type { Device } from "./Device";

/** By the number with which the cloud names each kind. */
export const UNIT_KINDS = ["air-conditioner", "fresh-air", "floor-heating"] as const;
export type IndoorKind = (typeof UNIT_KINDS)[number];

export interface IndoorUnit {
  /** Its element on the gateway, with which the names of its properties end. */
  number: number;
  kind: IndoorKind;
}

export const FITTED_UNITS: readonly IndoorUnit[] = [
  { number: 1, kind: "air-conditioner" },
  { number: 2, kind: "air-conditioner" },
  { number: 3, kind: "fresh-air" },
  { number: 4, kind: "floor-heating" },
];

export const elementIdOf = ({ number }: Pick<IndoorUnit, "number">) => `PowerSwitch_${number}`;

/** Off; set to cool to 26 degrees, with the wind left to the unit. */
export function propertiesOf({ number, kind }: IndoorUnit): ThingPropertyMap {
  const values = {
    PowerSwitch: 0,
    Temperature: 26,
    DeviceMode: 1,
    DeviceWindSpeed: 0,
    ...(kind === "fresh-air" && { RoomTemperature: 24 }),
    ...(kind === "floor-heating" && { AntifreezeSwitch: 1 }),
  };
  return Object.fromEntries(Object.entries(values).map(([name, value]) => [`${name}_${number}`, value]));
}

/** The indoor units that are wired to one gateway. The cloud hears of a change only from a phone. */
class IndoorUnits {
  @observableRef accessor wired = FITTED_UNITS;
  /** Also those that were removed: a number is never given twice. */
  private known = FITTED_UNITS;

  constructor(private readonly gateway: Device) {}

  kindOf(elementId: string): IndoorKind | undefined {
    return this.known.find((unit) => elementIdOf(unit) === elementId)?.kind;
  }

  @action connect(kind: IndoorKind): void {
    const unit = { number: this.known.length + 1, kind };
    this.known = [...this.known, unit];
    this.wired = [...this.wired, unit];
    this.gateway.properties.merge(propertiesOf(unit));
  }

  @action remove(number: number): void {
    this.wired = this.wired.filter((unit) => unit.number !== number);
  }

  /** As the gateway tells it: air conditioners first, then fresh air, then floor heating. */
  get topology() {
    const byKind = UNIT_KINDS.map((kind) => this.wired.filter((unit) => unit.kind === kind));
    return {
      AirCondSubNumber: byKind[0]!.length,
      FreshAirSubNumber: byKind[1]!.length,
      AllSubElementID: byKind.flat().map(({ number }) => ({ id: number })),
    };
  }
}

const ofGateways = new WeakMap<Device, IndoorUnits>();

export function indoorUnitsOf(gateway: Device): IndoorUnits {
  if (!ofGateways.has(gateway)) ofGateways.set(gateway, new IndoorUnits(gateway));
  return ofGateways.get(gateway)!;
}
