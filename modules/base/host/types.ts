/** What most host operations resolve to, whatever the outcome; `code` 200 is success. */
export interface NativeResult<T = unknown> {
  code: number | string;
  message?: string;
  result?: T;
}

/** The form of every event of the host; `event` names its family. `HostEvent` lists them. */
export interface NativeEvent<T = unknown> {
  event: string;
  type: string;
  message: T;
}

export const HOST_EVENT_CHANNEL = "qv_event";

export type ThingValue = string | number | boolean | null | ThingValue[] | { [key: string]: ThingValue };

/** A device write: property identifiers to their new values. */
export type ThingPropertyMap = Record<string, ThingValue>;
