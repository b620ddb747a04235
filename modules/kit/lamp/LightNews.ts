import type { ThingValue } from "../../base/host/types";
import { Store } from "../../base/store/Store";
import type { Outcome } from "../../base/util/Outcome";

/** A lamp that fades tells its light all the way. */
const BURST_MS = 5000;

/** Colour and white are one property: a lamp shines in what was set last. */
const COLORS = ["ColorMode", "ColorHSV", "AbsCtValue", "ColorTemperature"];
const propertyOf = (identifier: string) => (COLORS.includes(identifier) ? "color" : identifier);

/** Something that the user has done, in one write or several. */
export interface LightCommand {
  readonly number: number;
  /** A light mode shows once the lamp has taken it; what a finger sets shows at once. */
  readonly isMode: boolean;
}

interface Write extends LightCommand {
  readonly properties: readonly string[];
  isTaken: boolean;
}

interface Report {
  readonly value: ThingValue;
  /** Of the last command before it. */
  readonly number: number;
  isDue: boolean;
}

/**
 * Whose word counts for a lamp's light: for each property the newest. Commands don't wait for each other, and an older
 * one gives way. Of a burst of reports the last one shows, five seconds after the first, but none while a command for the
 * same waits for its answer, and none from before a command that the lamp has taken.
 */
export class LightNews extends Store {
  /** The number of the last command. */
  now = 0;
  /** Those that were refused are gone. */
  private writes: readonly Write[] = [];
  /** The last of each identifier, until it shows. */
  private readonly reports = new Map<string, Report>();

  constructor(private readonly show: (identifier: string, value: ThingValue) => void) {
    super();
  }

  begin(isMode = false): LightCommand {
    return { number: (this.now += 1), isMode };
  }

  /** Runs one write of a command, until its answer. */
  async runWrite<Result extends Outcome>(
    command: LightCommand,
    identifiers: string[],
    send: () => Promise<Result>,
  ): Promise<Result> {
    const write: Write = { ...command, properties: identifiers.map(propertyOf), isTaken: false };
    this.writes = [...this.writes, write];
    const outcome = await send();
    write.isTaken = outcome.ok;
    if (!outcome.ok) this.writes = this.writes.filter((other) => other !== write);
    this.showDue();
    return outcome;
  }

  /** A newer command sets the same: the older one doesn't send it any more. */
  isOvertaken(identifier: string, number: number): boolean {
    return this.writesOf(identifier).some((write) => write.number > number);
  }

  /** The panel shows something newer. */
  isHidden(identifier: string, number: number): boolean {
    return this.writesOf(identifier).some((write) => write.number > number && (write.isTaken || !write.isMode));
  }

  /** An answer of lamp or cloud is no news: a command has changed the property since they were asked, or is about to. */
  isOutdated(identifier: string, asked = this.now): boolean {
    return this.isWaiting(identifier) || this.isOvertaken(identifier, asked);
  }

  /** The lamp has told a value. Its mode alone shows nothing: it comes with the next light. */
  report(identifier: string, value: ThingValue): void {
    const last = this.reports.get(identifier);
    const news = { value, number: this.now };
    if (last && !this.isOvertaken(identifier, last.number)) return void Object.assign(last, news);
    const report = { ...news, isDue: false };
    this.reports.set(identifier, report);
    if (identifier === "ColorMode") return;
    this.visit.after(BURST_MS, () => {
      report.isDue = true;
      this.showDue();
    });
  }

  private showDue(): void {
    for (const [due, { isDue }] of this.reports) {
      if (isDue && !this.isWaiting(due)) for (const identifier of ["ColorMode", due]) this.showReport(identifier);
    }
  }

  private showReport(identifier: string): void {
    const report = this.reports.get(identifier);
    if (!report || this.isWaiting(identifier)) return;
    this.reports.delete(identifier);
    if (!this.isOvertaken(identifier, report.number)) this.show(identifier, report.value);
  }

  private isWaiting(identifier: string): boolean {
    return this.writesOf(identifier).some(({ isTaken }) => !isTaken);
  }

  private writesOf(identifier: string): readonly Write[] {
    return this.writes.filter(({ properties }) => properties.includes(propertyOf(identifier)));
  }
}
