import { action, observableRef } from "mobx";
import type { Outcome } from "../util/Outcome";
import { Store } from "./Store";

interface Command<Value> {
  value: Value;
  /** The device has reported the value, or has taken a newer command: this one's answer is no news. */
  isOvertaken: boolean;
}

/**
 * A property that the user sets and the device reports, as a part of a store: `readonly opening = new DeviceValue(0)`.
 * A wish shows at once, no report takes it back while it waits, a refused one goes back to what the device last said,
 * and of two quick commands the older answer never wins.
 */
export class DeviceValue<Value> extends Store {
  /** What the device has last reported or accepted. Draw this where a value changes only after its write. */
  @observableRef accessor confirmed: Value;
  @observableRef private accessor wish: { value: Value } | undefined = undefined;
  /** Those that wait for their answer, the oldest first. */
  private commands: Command<Value>[] = [];

  constructor(initial: Value) {
    super();
    this.confirmed = initial;
  }

  /** The newest wish while it waits to be sent or answered, else the confirmed value. */
  get shown(): Value {
    return this.wish ? this.wish.value : this.confirmed;
  }

  get isWaiting(): boolean {
    return this.wish !== undefined;
  }

  /** The device has told its value, by whichever transport. */
  @action report(value: Value): void {
    this.confirmed = value;
    const position = this.commands.findIndex((command) => !command.isOvertaken && command.value === value);
    this.overtake(position);
    // the wish has come true before its answer: what the device reports next is news
    if (this.wish === this.commands[position]) this.wish = undefined;
  }

  /** Shows a value that is sent later, or never: see `dropWish`. */
  @action want(value: Value): void {
    this.wish = { value };
  }

  @action dropWish(): void {
    this.wish = undefined;
  }

  /** Shows the value while `write` brings it to the device. */
  @action async send<Result extends Outcome>(value: Value, write: () => Promise<Result>): Promise<Result> {
    const { visit } = this;
    const command = { value, isOvertaken: false };
    this.wish = command;
    this.commands = [...this.commands, command];
    const outcome = await write();
    if (!visit.over) this.settle(command, outcome.ok);
    return outcome;
  }

  @action private settle(command: Command<Value>, isDone: boolean): void {
    if (isDone && !command.isOvertaken) this.confirmed = command.value;
    if (isDone) this.overtake(this.commands.indexOf(command));
    this.commands = this.commands.filter((other) => other !== command);
    if (this.wish === command) this.wish = undefined;
  }

  private overtake(position: number): void {
    for (const command of this.commands.slice(0, position + 1)) command.isOvertaken = true;
  }
}
