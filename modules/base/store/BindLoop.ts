import { action, observable, observableRef } from "mobx";
import type { ElementRef } from "../cloud/records";
import { DEVICE_STATUS, type DeviceStatus } from "../constant/link";
import { Store } from "./Store";
import { attempt } from "../util/Outcome";
import { elementKey } from "./Selection";

/** A device of a bind loop. */
export type Bound<Entry, Status = DeviceStatus> = Entry & { DEVICE_STATUS?: Status; failureReason?: string };

/** The states through which a run leads a device, and the reason of a failure that names none. */
export interface Course<Status = DeviceStatus> {
  doing: Status;
  done: Status | undefined;
  failed: Status;
  reason: string;
}

export const BINDING: Course = {
  doing: DEVICE_STATUS.NEED_BIND,
  done: DEVICE_STATUS.BIND_SUCCESS,
  failed: DEVICE_STATUS.BIND_FAIL,
  reason: "绑定失败",
};

/**
 * Takes devices one after the other, and keeps a state and a reason for each: a part of a store. A retry is a run over
 * one failed device, or over all.
 */
export class BindLoop<Entry extends ElementRef, Status = DeviceStatus> extends Store {
  @observableRef accessor entries: readonly Bound<Entry, Status>[] = [];
  @observable accessor isRunning = false;

  /** Behind those that are there. One that is there already keeps its place and its state. */
  @action add(entries: readonly Bound<Entry, Status>[], status?: Status): void {
    const added = entries.filter((entry) => !this.entries.some(isSameAs(entry)));
    this.entries = [...this.entries, ...added.map((entry) => ({ DEVICE_STATUS: status, ...entry }))];
  }

  @action drop(entry: Entry): void {
    this.entries = this.entries.filter((other) => !isSameAs(entry)(other));
  }

  /** Only its own record is replaced, so only its row is drawn anew. */
  @action mark(entry: Entry, status: Status | undefined, failureReason?: string): void {
    this.entries = this.entries.map((other) =>
      isSameAs(entry)(other) ? { ...other, DEVICE_STATUS: status, failureReason } : other,
    );
  }

  /** In the order of the list. */
  having(...states: (Status | undefined)[]): Bound<Entry, Status>[] {
    return this.entries.filter((entry) => states.includes(entry.DEVICE_STATUS));
  }

  /**
   * `step` fails by a refused request or by `refuse`, whose message becomes the reason. When the visit ends, the device at
   * work is finished and no further one starts. Answers with nothing then, and while another run is under way.
   */
  async run(
    entries: readonly Entry[],
    course: Course<Status>,
    step: (entry: Entry) => Promise<unknown>,
  ): Promise<{ done: number; failed: number } | undefined> {
    if (this.isRunning) return undefined;
    const { visit } = this;
    const count = { done: 0, failed: 0 };
    this.setIsRunning(true);
    for (const entry of entries) {
      this.mark(entry, course.doing);
      const { ok, failure } = await attempt(() => step(entry));
      if (visit.over) return undefined;
      if (ok) this.mark(entry, course.done);
      else this.mark(entry, course.failed, failure.message || course.reason);
      count[ok ? "done" : "failed"] += 1;
    }
    this.setIsRunning(false);
    return count;
  }

  @action private setIsRunning(isRunning: boolean): void {
    this.isRunning = isRunning;
  }
}

const isSameAs = (entry: ElementRef) => (other: ElementRef) => elementKey(other) === elementKey(entry);
