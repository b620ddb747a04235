import { omit } from "es-toolkit/object/omit";
import { action, observable } from "mobx";
import type { ThingPropertyMap } from "../../modules/base/host/types";
import { CONTROL, MODE } from "../../modules/kit/curtain/properties";
import { setInterval } from "../timers";
import type { Device } from "./Device";

const STEP_MS = 100;
/** It tells where it is at every so many steps. */
const REPORT_STEPS = 5;
/** The whole rail, by `MoveSpeed`. */
const RAIL_MS: Record<number, number> = { 1: 7000, 2: 5000, 3: 3500 };
const PAIRING_MS = 10_000;
/** How far a hand moves a curtain whose motor doesn't take over, in percent. */
const TUG = 10;

/** What moves a curtain. It takes seconds to get anywhere. */
export class Motor {
  /** 1 parts in the middle, 2 gathers at the left, 3 at the right. The cloud keeps this, and whether it was chosen. */
  @observable accessor style = 1;
  isStyleChosen = true;
  /** Something stands in the way: every run stops half way, and a calibration never ends. */
  @observable accessor isBlocked = false;
  @observable accessor hasRemote = true;
  /** The exact opening while it runs; its reports lag behind. */
  @observable private accessor onTheWay: number | undefined;
  private timer: ReturnType<typeof setInterval> | undefined;
  private pairsUntil = 0;

  constructor(private readonly device: Device) {}

  /** The opening in percent. */
  get position(): number {
    return this.onTheWay ?? Number(this.device.properties.get("CurtainPosition"));
  }

  get isRunning(): boolean {
    return this.onTheWay !== undefined;
  }

  /** Carries out the commands of a write, and answers the rest: the values that it only keeps. */
  @action obey(written: ThingPropertyMap): ThingPropertyMap {
    const { CurtainPosition, CurtainConrtol, Mode, RemoteAlignment, RecoveryMode, ...kept } = written;
    if (CurtainPosition !== undefined) this.runTo(Number(CurtainPosition));
    if (CurtainConrtol !== undefined) this.control(Number(CurtainConrtol));
    if (Mode === MODE.calibrate) this.calibrate();
    if (Mode === MODE.reverse) this.device.report({ CurtainTripStatus: 0 });
    if (RemoteAlignment === 1) this.pairsUntil = Date.now() + PAIRING_MS;
    if (RemoteAlignment === 0) this.hasRemote = false;
    if (RecoveryMode === 4) this.forget();
    return kept;
  }

  /** Back to the maker's settings, and out of its groups. The curtain hangs as it did, on the rail that it knows. */
  @action forget(): void {
    const { device } = this;
    this.hasRemote = false;
    device.home.world.meshGroups.forget(device);
    device.report(
      omit(device.product.properties, ["CurtainPosition", "CurtainConrtol", "CurtainTripStatus", "FlipAngle"]),
    );
  }

  // By hand

  pull(way: "open" | "close"): void {
    const { hasPower, properties } = this.device;
    if (hasPower && properties.get("CurtainPull") === 1) this.control(CONTROL[way]);
    else this.stop(within(this.position + (way === "open" ? TUG : -TUG)));
  }

  @action setBlocked(isBlocked: boolean): void {
    this.isBlocked = isBlocked;
    if (isBlocked && this.isRunning) this.stop();
  }

  pressRemote(key: keyof typeof CONTROL): void {
    if (this.hasRemote && this.device.hasPower) this.control(CONTROL[key]);
  }

  /** The key on the back of a remote control. */
  @action pressPairingKey(): void {
    if (Date.now() < this.pairsUntil && this.device.hasPower) this.hasRemote = true;
  }

  onPower(): void {
    const { hasPower, properties } = this.device;
    const wanted = hasPower ? properties.get("CurtainPowerOnStatus") : undefined;
    if (this.isRunning) this.stop();
    if (wanted) this.runTo(wanted === 1 ? 100 : 0);
  }

  // Running

  private control(command: number): void {
    if (command === CONTROL.pause) this.stop();
    else this.runTo(command === CONTROL.open ? 100 : 0);
  }

  private calibrate(): void {
    this.device.report({ CurtainTripStatus: 0 });
    this.runTo(100, () => this.runTo(0, () => this.device.report({ CurtainTripStatus: 1 })));
  }

  /** In place of the run that is under way, and of what was to follow it. */
  @action private runTo(wanted: number, onArrival?: () => void): void {
    const { device, isBlocked, position } = this;
    const target = within(isBlocked ? (position + wanted) / 2 : wanted);
    const CurtainConrtol = target > position ? CONTROL.open : CONTROL.close;
    let steps = 0;
    clearInterval(this.timer);
    this.onTheWay = position;
    const step = action(() => {
      const stride = (100 * STEP_MS) / (RAIL_MS[Number(device.properties.get("MoveSpeed"))] ?? RAIL_MS[2]!);
      const left = target - this.position;
      if (Math.abs(left) <= stride) {
        this.stop(target);
        if (!isBlocked) onArrival?.();
        return;
      }
      this.onTheWay = this.position + Math.sign(left) * stride;
      if (steps++ % REPORT_STEPS === 0) device.report({ CurtainPosition: Math.round(this.position), CurtainConrtol });
    });
    this.timer = setInterval(step, STEP_MS);
  }

  @action private stop(position = this.position): void {
    clearInterval(this.timer);
    this.onTheWay = undefined;
    this.device.report({ CurtainPosition: Math.round(position), CurtainConrtol: CONTROL.pause });
  }
}

const within = (percent: number) => Math.max(0, Math.min(percent, 100));

const motors = new WeakMap<Device, Motor>();

export const isCurtain = ({ properties }: Device) => properties.has("CurtainPosition");

export function motorOf(device: Device): Motor {
  if (!isCurtain(device)) throw new Error(`${device.nickName} is no curtain`);
  if (!motors.has(device)) motors.set(device, new Motor(device));
  return motors.get(device)!;
}
