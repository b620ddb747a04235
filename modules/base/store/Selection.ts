import { action, computed, observable } from "mobx";
import type { ElementRef } from "../cloud/records";
import { Store } from "./Store";

/** Tells elements apart in every chooser and bind loop. */
export const elementKey = ({ iotId, elementId }: ElementRef): string => `${iotId} ${elementId}`;

export interface SelectionRules<Entry> {
  /** `elementKey`, where the records call their ids so. */
  keyOf: (entry: Entry) => string;
  /** Of an entry that is ticked by its members, as a bus controller by its loops; nothing for any other. */
  membersOf?: (entry: Entry) => readonly Entry[] | null | undefined;
  /** It is in use elsewhere: it shows as ticked, takes no tap, and is never among the chosen. */
  isLocked?: (entry: Entry) => boolean;
}

/**
 * The ticks of a chooser that is saved at the end: a part of a store. An entry that stands in several rooms is ticked in
 * all. Whoever asks about one entry follows that one alone.
 */
export class Selection<Entry> extends Store {
  private readonly ticked = observable.map<string, Entry>([], { deep: false });

  constructor(readonly rules: SelectionRules<Entry>) {
    super();
  }

  /** In the order of ticking; members in place of what they belong to. */
  @computed get chosen(): Entry[] {
    return [...this.ticked.values()];
  }

  get count(): number {
    return this.ticked.size;
  }

  isChosen(entry: Entry): boolean {
    return this.areChosen([entry]);
  }

  /** True also for none. */
  areChosen(entries: readonly Entry[]): boolean {
    return this.freeOf(entries).every((entry) => this.ticked.has(this.rules.keyOf(entry)));
  }

  /** One that has members is locked when all of them are. */
  isLocked(entry: Entry): boolean {
    return this.elementsOf([entry]).length > 0 && this.freeOf([entry]).length === 0;
  }

  toggle(entry: Entry): void {
    this.set([entry], !this.isChosen(entry));
  }

  @action set(entries: readonly Entry[], isChosen: boolean): void {
    for (const entry of this.freeOf(entries)) {
      if (isChosen) this.ticked.set(this.rules.keyOf(entry), entry);
      else this.ticked.delete(this.rules.keyOf(entry));
    }
  }

  private elementsOf(entries: readonly Entry[]): Entry[] {
    return entries.flatMap((entry) => this.rules.membersOf?.(entry) ?? [entry]);
  }

  private freeOf(entries: readonly Entry[]): Entry[] {
    return this.elementsOf(entries).filter((entry) => !this.rules.isLocked?.(entry));
  }
}
