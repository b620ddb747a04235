import { refuse } from "../../base/util/Outcome";
import type { CycleKeyRecord } from "../cloud/records";
import { CMD } from "../constant/commands";
import { KEYROLE, REPEATNAME } from "../constant/keys";
import type { Lock } from "../core/Lock";
import type { Ask } from "../core/overCloud";
import { transformRepeat, transformRepeatName, wholeNumber } from "../util/values";

/** A periodic password before the lock has given it a slot. */
export type CycleKey = Omit<CycleKeyRecord, "keyId">;

/** Of "HH:mm"; eight o'clock for what is no text. */
export function getTime(time: unknown): { hour: number; min: number } {
  const [hour, min] = (typeof time === "string" ? time : "08:00").split(":").map(wholeNumber);
  return { hour: hour || 0, min: min || 0 };
}

export const repeatName = (circleTime: unknown): string => transformRepeatName(circleTime, REPEATNAME);

export const isPassword = (digits: unknown): digits is string =>
  typeof digits === "string" && /^\d{6,12}$/.test(digits);

/** Stores it on the lock by either transport. The message names no slot: digits that the lock holds already are updated. */
export async function sendCycleKey(
  ask: Ask,
  lock: Lock,
  { password, circleTime, enable, startTime, endTime }: CycleKey,
): Promise<{ Result?: unknown; KeyID?: unknown }> {
  if (!isPassword(password)) refuse();
  const [start, end] = [getTime(startTime), getTime(endTime)];
  const { identifier, params } = CMD.AddCyclePassword;
  const hours = [start.hour, start.min, end.hour, end.min] as const;
  const repeat = transformRepeat(circleTime);
  return ask(lock, identifier, params(KEYROLE.user, ...hours, repeat, enable, password.length, password));
}
