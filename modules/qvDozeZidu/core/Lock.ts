import type { Visit } from "../../base/store/Visit";

/**
 * The lock as it was when the user started an action. Take it from `LockDetailStore.lock` before any dialog or wake-up,
 * and use it to the last cloud call: a push may open another lock at any time. Its answer belongs in the stores only
 * while `visit` isn't over.
 */
export interface Lock {
  readonly iotId: string;
  /** Empty until the lock's record has come. */
  readonly mac: string;
  readonly visit: Visit;
  /** Of a change that queues. Over once the user has been told that it failed, for want of a reply. */
  readonly patience?: Visit;
}

/** The host writes a lock's address in either case. */
export const sameMac = (a: unknown, b: string): boolean =>
  typeof a === "string" && b !== "" && a.toLowerCase() === b.toLowerCase();
