import type { NativeEvent } from "../host/types";

/** A scan's `code` opens the device; everywhere else `code` is an outcome and may be logged. */
export function withoutVerificationCode(event: NativeEvent): NativeEvent {
  return { ...event, message: { ...(event.message as object), code: undefined } };
}
