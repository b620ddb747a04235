import { action, observable, observableRef } from "mobx";
import type { LoopEntry, LoopRecord } from "../../modules/kit/trackLight/loops";
import { setTimeout } from "../timers";
import type { Device } from "./Device";

export const LOOP_NUMBERS = Array.from({ length: 10 }, (_, i) => i + 1);
/** So many lights a controller can feed. */
export const MOST_LIGHTS = 32;
const MOVE_MS = 400;
const FLASH_MS = 3000;
const EVENT = { moved: 0, clipped: 1, full: 2 };

export interface BusLight {
  LightType: number;
  LightId: number;
}

const [SPOT, FLOOD] = [1, 2];
export const spot = (LightId: number): BusLight => ({ LightType: SPOT, LightId });
export const flood = (LightId: number): BusLight => ({ LightType: FLOOD, LightId });
export const nameOfLight = ({ LightType, LightId }: BusLight) =>
  `${LightType === SPOT ? "轨道灯" : "泛光灯"}${LightId}`;

/** The lights on the ten loops of one track-light controller, and what the cloud has noted about them. */
export class Bus {
  /** Loop n is entry n - 1. */
  @observableRef private accessor loops: BusLight[][] = [[spot(1), spot(2), spot(3)], [], [spot(4), spot(5)]];
  /** The light that was asked to show itself. */
  @observableRef accessor flashing: BusLight | undefined;
  private flash?: ReturnType<typeof setTimeout>;

  /** In the cloud: the names that the user gave, by loop number. */
  private readonly names = observable.map<number, string>();
  /** In the cloud: the loops as the app last saved them. */
  savedLoops?: LoopEntry[];

  constructor(private readonly device: Device) {}

  lightsOf(loopNum: number): BusLight[] {
    return this.loops[loopNum - 1] ?? [];
  }

  nameOf(loopNum: number): string {
    return this.names.get(loopNum) ?? `回路${loopNum}`;
  }

  @action rename(loopNum: number, name: string): void {
    this.names.set(loopNum, name);
  }

  /** Numbers of the loops that have a light. */
  get litLoops(): number[] {
    return LOOP_NUMBERS.filter((loopNum) => this.lightsOf(loopNum).length > 0);
  }

  /** By loop number: the first entry stands for no loop. */
  get counts(): number[] {
    return [0, ...LOOP_NUMBERS.map((loopNum) => this.lightsOf(loopNum).length)];
  }

  recordOf(LoopIndex: number): LoopRecord {
    const lights = this.lightsOf(LoopIndex);
    return { LoopIndex, LightNum: lights.length, ...(lights.length > 0 && { LightInfo: lights }) };
  }

  /** As the electrician leaves it: nobody is told. */
  @action install(...loops: BusLight[][]): void {
    this.loops = loops;
    this.device.properties.set("TrackLightLoopNum", this.counts);
  }

  /** By hand. One light too many stays dark, and the controller says so. */
  clipIn(loopNum: number): void {
    const all = this.loops.flat();
    if (all.length >= MOST_LIGHTS) return this.report(EVENT.full);
    this.put(spot(Math.max(0, ...all.map(({ LightId }) => LightId)) + 1), loopNum);
    this.report(EVENT.clipped);
  }

  takeOut(light: BusLight): void {
    this.put(light);
    this.report(EVENT.clipped);
  }

  /** False for an unknown light or loop. */
  async move(wanted: BusLight, loopNum: number): Promise<boolean> {
    await new Promise((resolve) => setTimeout(resolve, MOVE_MS));
    const light = this.find(wanted);
    if (!light || !LOOP_NUMBERS.includes(loopNum)) return false;
    this.put(light, loopNum);
    this.report(EVENT.moved);
    return true;
  }

  /** False for an unknown light. */
  @action search(wanted: BusLight): boolean {
    this.flashing = this.find(wanted);
    clearTimeout(this.flash);
    this.flash = setTimeout(
      action(() => (this.flashing = undefined)),
      FLASH_MS,
    );
    return this.flashing !== undefined;
  }

  private find({ LightType, LightId }: BusLight): BusLight | undefined {
    return this.loops.flat().find((light) => light.LightType === LightType && light.LightId === LightId);
  }

  /** Into that loop alone; without one, off the track. */
  private put(light: BusLight, target?: number): void {
    const others = (loopNum: number) => this.lightsOf(loopNum).filter((other) => other !== light);
    this.install(...LOOP_NUMBERS.map((loopNum) => [...others(loopNum), ...(loopNum === target ? [light] : [])]));
  }

  /** The mesh carries the event as a property, the cloud as an event. */
  private report(LoopEvent: number): void {
    this.device.report({ TrackLightLoopEvent: LoopEvent });
    this.device.raise("TrackLightLoopEvent", { LoopEvent });
  }
}

const buses = new WeakMap<Device, Bus>();

export const isBus = ({ properties }: Device) => properties.has("TrackLightLoopNum");

export function busOf(device: Device): Bus {
  if (!isBus(device)) throw new Error(`${device.nickName} has no loops`);
  if (!buses.has(device)) buses.set(device, new Bus(device));
  return buses.get(device)!;
}

/** To groups and scenes a loop is the element "PowerSwitch_" and its number plus 1. */
export const loopNumOf = (elementId: string) => Number(elementId.split("_")[1]) - 1;

/** The loops of a track-light controller that have lights: each is a lamp of its own to a group or a scene. */
export const loopsOf = (device: Device): string[] =>
  isBus(device) ? busOf(device).litLoops.map((loopNum) => `PowerSwitch_${loopNum + 1}`) : [];
