import { action, observable, observableRef, observe, runInAction } from "mobx";
import type { ThingPropertyMap } from "../../../modules/base/host/types";
import { LOCK_STATE } from "../../../modules/qvDozeZidu/constant/commands";
import { setTimeout } from "../../timers";
import type { Device, LogEntry } from "../Device";
import { Camera } from "./Camera";
import { Hand } from "./Hand";
import { Keys } from "./Keys";
import { LockRecords } from "./LockRecords";

const WAKES_MS = 1500;
const AWAKE_MS = 30_000;
/** The bolt returns after this long where no time is set for it. */
const RELOCKS_MS = 5000;

/** What the lock does with the next change of a setting or key, by whatever transport it comes. */
export const CHANGE_COURSES = ["obeys", "refuses", "silent"] as const;
export type ChangeCourse = (typeof CHANGE_COURSES)[number];

/** The phone's end of a Bluetooth link. */
export interface Link {
  receive(result: object): void;
  /** The link is gone. */
  end(): void;
}

/** What the lock waits for at its reader, instead of a key that opens the door. */
export type Task =
  | { kind: "administrator" }
  | { kind: "finger"; slot: number; presses: number }
  | { kind: "face"; slot: number };

type Timer = ReturnType<typeof setTimeout>;

/** A door lock: one model behind Bluetooth and the IoT platform. Its settings are the properties of its device. */
export class Lock {
  readonly keys: Keys;
  /** What a person at the door can do. */
  readonly hand = new Hand(this);
  readonly camera = new Camera(this);
  /** What the product's cloud keeps of it. */
  readonly records = new LockRecords(this);

  @observableRef accessor link: Link | undefined = undefined;
  /** Holds until the link ends. */
  @observable accessor isAdminVerified = false;
  @observableRef accessor task: Task | undefined = undefined;
  /** How long a reply over Bluetooth takes. */
  @observable accessor replyMs = 30;
  /** How long it takes to answer that an enrolment was stopped, as some do with a failure. Absent: it says nothing. */
  stopReplyMs?: number;
  @observable accessor nextChange: ChangeCourse = "obeys";
  /** Takes `WakeUp` and sleeps on. */
  @observable accessor isDeaf = false;
  /** A running stream keeps it awake. */
  @observable accessor isStreaming = false;
  /** How far its clock is ahead, in milliseconds. */
  @observable accessor clockAhead = 0;

  private sleepTimer?: Timer;
  private boltTimer?: Timer;
  private taskTimer?: Timer;

  constructor(readonly device: Device) {
    this.keys = new Keys(device.home.world.secrets);
    // what it tells a linked phone unasked
    observe(device.properties, ({ name }) => {
      if (name === "LockState" || name === "BatteryReport") this.reply({ [name]: device.properties.get(name) });
    });
    for (const name of ["inRange", "hasPower"] as const) observe(device, name, () => device[name] || this.dropLink());
  }

  get now(): number {
    return Date.now() + this.clockAhead;
  }

  get isLocked(): boolean {
    return this.value("LockState") === LOCK_STATE.LOCKCLOSE;
  }

  value(identifier: string): number {
    return Number(this.device.properties.get(identifier));
  }

  /** How the change that has just arrived goes. The one after it is obeyed again. */
  @action takeCourse(): ChangeCourse {
    const course = this.nextChange;
    this.nextChange = "obeys";
    return course;
  }

  // Bluetooth

  @action takeLink(link: Link): void {
    this.link = link;
  }

  @action dropLink(): void {
    const { link } = this;
    this.link = undefined;
    this.isAdminVerified = false;
    this.setTask(undefined);
    link?.end();
  }

  /** A message for the linked phone; it is lost if the link ends on its way. */
  reply(result: object, afterMs = this.replyMs): void {
    const { link } = this;
    if (link) setTimeout(() => link === this.link && link.receive(result), afterMs);
  }

  /** It gives a task up without a word after `limitMs`. */
  @action setTask(task: Task | undefined, limitMs = 30_000): void {
    clearTimeout(this.taskTimer);
    this.task = task;
    if (task) this.taskTimer = setTimeout(() => this.setTask(undefined), limitMs);
  }

  // Sleep, which concerns only the transport through the cloud

  /** It reports that it is awake also when it has been. */
  hearWakeUp(): void {
    if (!this.isDeaf) setTimeout(() => this.wake(), WAKES_MS);
  }

  @action wake(): void {
    this.device.awake = true;
    this.device.report({ LowPowerState: 0 });
    this.sleepLater();
  }

  private sleepLater(): void {
    clearTimeout(this.sleepTimer);
    this.sleepTimer = setTimeout(() => {
      if (this.isStreaming) return this.sleepLater();
      runInAction(() => (this.device.awake = false));
      this.device.report({ LowPowerState: 1 });
    }, AWAKE_MS);
  }

  // The door

  /** Draws the bolt back, and locks again some seconds later. */
  open(entry: Omit<LogEntry, "time">): void {
    this.setState(LOCK_STATE.LOCKOPEN);
    this.note(entry);
    this.boltTimer = setTimeout(
      () => this.setState(LOCK_STATE.LOCKCLOSE),
      this.value("AutoLockSet") * 1000 || RELOCKS_MS,
    );
  }

  setState(LockState: number): void {
    clearTimeout(this.boltTimer);
    this.device.report({ LockState });
  }

  /** Writes the log, which the user hasn't read then. */
  @action note(entry: Omit<LogEntry, "time">): void {
    this.device.log.unshift({ time: Date.now(), ...entry });
    this.records.extendInfo.readMark = 1;
  }

  /** Takes the values that lie in the range of their settings. */
  set(values: ThingPropertyMap): void {
    const fits = ([identifier, value]: [string, unknown]) => !identifier.endsWith("Volume") || Number(value) <= 3;
    this.device.write(Object.fromEntries(Object.entries(values).filter(fits)));
  }
}

const locks = new WeakMap<Device, Lock>();

export const isLock = (device: Device): boolean => device.product.netType === "lock";

export function lockOf(device: Device): Lock {
  if (!isLock(device)) throw new Error(`${device.nickName} is no lock`);
  if (!locks.has(device)) locks.set(device, new Lock(device));
  return locks.get(device)!;
}
