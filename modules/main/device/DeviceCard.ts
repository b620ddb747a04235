import { isEqual } from "es-toolkit/predicate/isEqual";
import { action, observable, observableRef } from "mobx";
import type { ThingValue } from "../../base/host/types";
import type { RoomDevice } from "../cloud";

export const BRIGHTNESS = "BrightValue";
/** Of the device itself, whatever it is: "ONLINE" or "OFFLINE". */
export const STATUS = "status";
/** A kind of product whose brightness says nothing to its user. */
const WITHOUT_BRIGHTNESS = 10000;
/** A device that hasn't reported by then won't. */
const REPORT_MS = 5000;

export const isPowerSwitch = (identifier = "") => identifier.toLowerCase().includes("powerswitch");

/** One card of the device list, in whatever rooms it stands. It redraws for itself alone. */
export class DeviceCard {
  /** As the card shows it; replaced whole. */
  @observableRef accessor data: RoomDevice;
  /** A command is on its way, and the device hasn't reported yet. */
  @observable accessor isSwitching = false;

  /** With what was pushed since. */
  private latest: RoomDevice;
  private patience?: ReturnType<typeof setTimeout>;

  constructor(
    readonly key: string,
    data: RoomDevice,
  ) {
    this.data = data;
    this.latest = data;
  }

  get isOnline(): boolean {
    return this.valueOf(STATUS) === "ONLINE";
  }

  get canSwitch(): boolean {
    return this.isOnline && isPowerSwitch(this.data.elementIdentifier);
  }

  /** Undefined where there is nothing to switch, or nothing known. */
  get isOn(): boolean | undefined {
    const { elementIdentifier } = this.data;
    const value = isPowerSwitch(elementIdentifier) ? this.valueOf(elementIdentifier) : undefined;
    return value === undefined || value === null ? undefined : Number(value) === 1;
  }

  /** Percent; 0 where the card shows none. */
  get brightness(): number {
    const isShown = this.isOn && Number(this.data.product?.globalProductId) !== WITHOUT_BRIGHTNESS;
    return isShown ? Number(this.valueOf(BRIGHTNESS) ?? 0) / 10 : 0;
  }

  private valueOf(identifier = ""): ThingValue | undefined {
    return this.data.property?.[identifier]?.value;
  }

  /** The list was loaded again. A card that says the same as before isn't drawn anew. */
  @action reload(data: RoomDevice): void {
    this.latest = isEqual(this.data, data) ? this.data : data;
    this.data = this.latest;
  }

  /** Takes a pushed value, and keeps it for `show`; only the answer to a tap is shown at once. */
  note(identifier: string, value: ThingValue): void {
    const { property } = this.latest;
    if (property?.[identifier]?.value !== value)
      this.latest = { ...this.latest, property: { ...property, [identifier]: { ...property?.[identifier], value } } };
    if (this.isSwitching && identifier === this.data.elementIdentifier) {
      this.show();
      this.stopWaiting();
    }
  }

  @action show(): void {
    this.data = this.latest;
  }

  @action waitForReport(onSilence: () => void): void {
    this.isSwitching = true;
    this.patience = setTimeout(() => {
      this.stopWaiting();
      onSilence();
    }, REPORT_MS);
  }

  @action stopWaiting(): void {
    clearTimeout(this.patience);
    this.isSwitching = false;
  }
}
