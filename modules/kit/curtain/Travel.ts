import { clamp } from "es-toolkit/math/clamp";
import { action, observable, observableRef } from "mobx";
import type { ThingPropertyMap } from "../../base/host/types";
import { CommonModal } from "../../base/plugin/CommonModal";
import { DeviceValue } from "../../base/store/DeviceValue";
import { Store } from "../../base/store/Store";
import type { Outcome } from "../../base/util/Outcome";
import { MAX_ANGLE, SQUARE } from "./angle";
import type { CurtainDefinition } from "./definition";
import type { Cue } from "./picture/CurtainTouch";
import { CONTROL, type CurtainCommand, PROPERTY_NAME } from "./properties";
import { strings } from "./resource/strings";

const { CURTAIN_CONRTOL, CURTAIN_POSITION, FLIP_ANGLE } = PROPERTY_NAME;
const { hasOpenCompletely, opening, hasClosedCompletely, closing } = strings.detailPage;
const ENDS = {
  open: { to: 100, isThere: hasOpenCompletely, goesThere: opening },
  close: { to: 0, isThere: hasClosedCompletely, goesThere: closing },
};

export interface SendOptions {
  /** The toast of a refusal; without it there is none. */
  refused?: string;
  /** Runs as an action once the motor has accepted, unless it has accepted a newer write of the property before. */
  onDone?: () => void;
}

interface Motor {
  readonly definition: CurtainDefinition;
  readonly isCalibrated: boolean;
  sendDeviceProperties(properties: ThingPropertyMap, options?: SendOptions): Promise<Outcome<void>>;
}

const within = (value: number, max: number) => Math.round(clamp(value, 0, max));

/** Where a curtain is, where its user wants it, and what its picture does meanwhile. A part of the motor's store. */
export class Travel extends Store {
  /** Percent. */
  readonly opening = new DeviceValue(0);
  /** Degrees. */
  readonly angle = new DeviceValue(SQUARE);
  @observableRef accessor cue: Cue = { kind: "rest" };
  @observable accessor showScaleText = true;

  /** By identifier, the values that wait to be sent. */
  private readonly waiting = new Map<string, { stop: () => void; send: () => void }>();
  /** Counts the openings that the user has set. */
  private wishes = 0;

  constructor(private readonly motor: Motor) {
    super();
  }

  /** Ends a run of the picture, also where the opening is the old one. */
  @action takePosition(percent: number): void {
    this.opening.report(within(percent, 100));
    this.cue = { kind: "rest" };
    this.showScaleText = true;
  }

  takeAngle(degrees: number): void {
    this.angle.report(within(degrees, MAX_ANGLE));
  }

  @action moveTo(percent: number): void {
    this.wishes += 1;
    this.cue = { kind: "rest" };
    this.sendSoon(CURTAIN_POSITION, this.opening, within(percent, 100));
  }

  turnTo(degrees: number): void {
    this.sendSoon(FLIP_ANGLE, this.angle, within(degrees, MAX_ANGLE));
  }

  /** Open, pause or close. A curtain that seems to be at that end gets the command too. */
  @action control(command: CurtainCommand): void {
    if (this.takeWaiting(CURTAIN_POSITION)) this.opening.dropWish();
    const { wishes, cue } = this;
    // asked when the motor has accepted: the user may have set an opening since, and its last report may have come already
    const isOvertaken = () => wishes !== this.wishes;
    const hasArrived = (end: number) => this.cue !== cue && this.restsAt(end);
    const next = command === "pause" ? () => this.halt() : this.announce(ENDS[command], hasArrived);
    void this.motor.sendDeviceProperties(
      { [CURTAIN_CONRTOL]: CONTROL[command] },
      { refused: strings.sendFail, onDone: () => isOvertaken() || next?.() },
    );
  }

  /** The picture's run has reached its end, or was halted. */
  @action endRun(percent: number): void {
    if (!this.motor.definition.trustsRun || this.cue.kind === "rest") return;
    this.opening.report(percent);
    this.cue = { kind: "rest" };
  }

  /** For a page that closes. */
  sendWaiting(): void {
    for (const identifier of [CURTAIN_POSITION, FLIP_ANGLE]) this.takeWaiting(identifier)?.();
  }

  /** Tells the user what will happen, and answers what starts the picture's run, if there is to be one. */
  private announce(
    { to, isThere, goesThere }: (typeof ENDS)["open"],
    hasArrived: (end: number) => boolean,
  ): (() => void) | undefined {
    const isAtEnd = this.motor.isCalibrated && this.restsAt(to);
    CommonModal.showShort(isAtEnd ? isThere : goesThere);
    if (isAtEnd) return undefined;
    return () => {
      if (hasArrived(to)) return;
      this.cue = { kind: "run", to };
      this.showScaleText = !this.motor.definition.trustsRun;
    };
  }

  /** In a run the opening is still that of its start. */
  private restsAt(percent: number): boolean {
    return this.cue.kind === "rest" && this.opening.shown === percent;
  }

  private halt(): void {
    if (this.cue.kind === "run") this.cue = { kind: "halt" };
  }

  private sendSoon(identifier: string, property: DeviceValue<number>, value: number): void {
    const { sendDelay } = this.motor.definition;
    const send = () => void property.send(value, () => this.motor.sendDeviceProperties({ [identifier]: value }));
    if (!sendDelay) return send();
    this.takeWaiting(identifier);
    property.want(value);
    this.waiting.set(identifier, { send, stop: this.visit.after(sendDelay, () => this.takeWaiting(identifier)?.()) });
  }

  /** Ends the waiting of a value, and answers what would send it. */
  private takeWaiting(identifier: string): (() => void) | undefined {
    const waiting = this.waiting.get(identifier);
    this.waiting.delete(identifier);
    waiting?.stop();
    return waiting?.send;
  }
}
