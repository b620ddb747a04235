import { action, actionBound, observable, observableRef } from "mobx";
import { type FailureText, showFailure } from "../dialog/runAction";
import { attempt, DROPPED, type Failure, failureOf, type Outcome } from "../util/Outcome";
import { Store } from "./Store";
import { Visit } from "./Visit";

export interface LoadOptions<Value> {
  /** Runs in one action with the new value, only for the load that counts. What it throws fails the load. */
  onLoaded?: (value: Value) => void;
  /** Only for the load that counts. */
  onFailed?: (failure: Failure) => void;
  /** The toast of a failure, as in `runAction`; none if not told otherwise. */
  failure?: FailureText;
  /** For a list that must not be acted on once it may be stale: after a failure there is nothing to show. */
  forgetsOnFailure?: boolean;
}

/**
 * Something that is loaded, as a part of a store: `readonly rooms = new Loadable<Room[]>([])`. Only the newest load of
 * the present visit counts. A load that fails leaves what an earlier one has brought. `LoadView` draws it.
 */
export class Loadable<Value> extends Store {
  @observableRef accessor value: Value;
  /** A load has succeeded in this visit. Before that, `value` is the initial one and says nothing about the home. */
  @observable accessor isLoaded = false;
  /** Of the last load, also of one that came after a success. */
  @observableRef accessor failure: Failure | undefined = undefined;
  @observable accessor isUnderWay = false;

  /** A change has outdated the value, and no load has succeeded since. */
  private isOutdated = false;
  private newest?: Visit;
  private again?: () => Promise<Outcome<Value>>;
  /** Counts the calls of `set`. */
  private changes = 0;

  constructor(private readonly initial: Value) {
    super();
    this.value = initial;
  }

  /** Nothing to show yet. */
  get isLoading(): boolean {
    return !this.isLoaded && !this.failure;
  }

  /** Nothing to show, because the load failed. */
  get hasFailed(): boolean {
    return !this.isLoaded && !!this.failure;
  }

  /** `read` asks and reads the answer, and changes no field: it may be overtaken. Never rejects. */
  @action async load(read: () => Promise<Value>, options: LoadOptions<Value> = {}): Promise<Outcome<Value>> {
    const { visit } = this;
    const load = (this.newest = this.newest?.next() ?? new Visit());
    this.again = () => this.load(read, options);
    this.failure = undefined;
    this.isUnderWay = true;
    for (;;) {
      const { changes } = this;
      const outcome = await attempt(read);
      if (visit.over || load.over) return DROPPED;
      if (changes === this.changes) return this.settle(outcome, options);
    }
  }

  /** The last load once more: a retry, or a refresh. */
  @actionBound reload(): Promise<Outcome<Value>> {
    return this.again?.() ?? Promise.resolve(DROPPED);
  }

  /** After a change of what was loaded: loads it again, and a failure leaves nothing that somebody could still act on. */
  @actionBound renew(): Promise<Outcome<Value>> {
    this.isOutdated = true;
    return this.reload();
  }

  /**
   * Takes a value that a push or a finished action has brought. A load that is under way may tell of the time before:
   * its answer is dropped, and it asks again.
   */
  @action set(value: Value): void {
    this.changes += 1;
    this.value = value;
  }

  /** Shows what the phone has stored of an earlier run, unless a load has succeeded already. */
  @action recall(value: Value): void {
    if (this.isLoaded) return;
    this.value = value;
    this.isLoaded = true;
  }

  /**
   * Runs a change of what was loaded. A load that is under way at its start or at its end may tell of the time before
   * the change, and would take back what it shows: that load begins anew afterwards.
   */
  async runChange<Result>(change: () => Promise<Result>): Promise<Result> {
    const { visit, isUnderWay } = this;
    if (isUnderWay) this.newest?.next();
    try {
      return await change();
    } finally {
      if ((isUnderWay || this.isUnderWay) && !visit.over) void this.reload();
    }
  }

  @action private settle(outcome: Outcome<Value>, options: LoadOptions<Value>): Outcome<Value> {
    this.isUnderWay = false;
    const failure = outcome.ok ? this.take(outcome.value, options) : outcome.failure;
    if (!failure) return outcome;
    this.failure = failure;
    if (options.forgetsOnFailure || this.isOutdated) {
      this.value = this.initial;
      this.isLoaded = false;
    }
    showFailure(failure, options.failure ?? false);
    options.onFailed?.(failure);
    return { ok: false, failure };
  }

  private take(value: Value, { onLoaded }: LoadOptions<Value>): Failure | undefined {
    const before = { value: this.value, isLoaded: this.isLoaded };
    try {
      this.value = value;
      this.isLoaded = true;
      onLoaded?.(value);
      this.isOutdated = false;
      return undefined;
    } catch (error) {
      Object.assign(this, before);
      return failureOf(error);
    }
  }
}
