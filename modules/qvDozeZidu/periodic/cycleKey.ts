import { refuse } from "../../base/util/Outcome";
import type { CycleKeyRecord } from "../cloud/records";
import { CMD } from "../constant/commands";
import { KEYROLE, REPEATNAME } from "../constant/keys";
import type { askInTurn } from "../core/BleCmd";
import type { Lock } from "../core/Lock";
import type { askOverCloud } from "../core/overCloud";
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

/** Stores it on the lock by either road. The message names no slot: digits that the lock holds already are updated. */
export async function sendCycleKey(ask: typeof askInTurn | typeof askOverCloud, lock: Lock, key: CycleKey) {
  const { password, circleTime, enable } = key;
  if (!isPassword(password)) refuse();
  const [start, end] = [getTime(key.startTime), getTime(key.endTime)];
  const { identifier, params } = CMD.AddCyclePassword;
  const hours = [start.hour, start.min, end.hour, end.min] as const;
  const fields = params(KEYROLE.user, ...hours, transformRepeat(circleTime), enable, password.length, password);
  return ask<{ Result: unknown; KeyID: unknown }>(lock, identifier, fields);
}
