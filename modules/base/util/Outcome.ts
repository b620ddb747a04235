import { logUncaught } from "./uncaught";

/** Why something failed: the answer of the cloud or the host. `message` is meant for the user. */
export interface Failure {
  code?: number | string;
  message?: string;
  result?: unknown;
}

/**
 * What has come of a load, an action or a command. `isDropped`: it counts for nothing, because the same was under way
 * already, a newer one has overtaken it, or its visit is over. Whoever awaited it then leaves store and screen alone.
 */
export type Outcome<Value = unknown> =
  | { ok: true; value: Value; failure?: undefined; isDropped?: undefined }
  | { ok: false; value?: undefined; failure: Failure; isDropped?: boolean };

export const DROPPED: Outcome<never> = { ok: false, failure: {}, isDropped: true };

/** Ends a load or an action as failed, with a text for the user or with the answer that refused it. */
export function refuse(reason?: string | Failure | null): never {
  // oxlint-disable-next-line typescript/only-throw-error -- the same shape as a refused request
  throw typeof reason === "string" ? { message: reason } : (reason ?? {});
}

/** The host rejects with plain `Error`s; a `TypeError` and its kin are our own fault. */
const isProgrammingError = (error: unknown) => error instanceof Error && error.name !== "Error" && !("code" in error);

/** What was thrown, as a failure. The text of a programming error goes to the log, never to the user. */
export function failureOf(error: unknown): Failure {
  if (isProgrammingError(error)) {
    logUncaught(error);
    return {};
  }
  const { code, message, result } = (error ?? {}) as Failure;
  return { code, message: typeof message === "string" ? message : undefined, result };
}

/** Never rejects. */
export async function attempt<Value>(work: () => Value | Promise<Value>): Promise<Outcome<Value>> {
  try {
    return { ok: true, value: await work() };
  } catch (error) {
    return { ok: false, failure: failureOf(error) };
  }
}
