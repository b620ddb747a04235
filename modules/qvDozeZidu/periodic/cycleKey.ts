import { refuse } from "../../base/util/Outcome";
import type { CycleKeyRecord } from "../cloud/records";
import { CMD } from "../constant/commands";
import { KEYROLE, REPEATNAME } from "../constant/keys";
import { askInTurn } from "../core/BleCmd";
import type { Road } from "../core/changeLock";
import type { Lock } from "../core/Lock";
import { askOverCloud } from "../core/overCloud";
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

export interface CycleReply {
  Result?: unknown;
  KeyID?: unknown;
}

/**
 * Stores it on the lock by either road. The message names no slot: digits that the lock holds already are updated.
 * `follow` judges the reply and writes the cloud's copy, also after a reply that comes too late: no list of the lock's
 * keys names a periodic password, so without its copy it would open the door unseen.
 */
export async function sendCycleKey<Value>(
  road: Road,
  lock: Lock,
  key: CycleKey,
  follow: (reply: CycleReply) => Promise<Value>,
) {
  const { password, circleTime, enable } = key;
  if (!isPassword(password)) refuse();
  const [start, end] = [getTime(key.startTime), getTime(key.endTime)];
  const { identifier, params } = CMD.AddCyclePassword;
  const hours = [start.hour, start.min, end.hour, end.min] as const;
  const fields = params(KEYROLE.user, ...hours, transformRepeat(circleTime), enable, password.length, password);
  if (road === "cloud") return follow(await askOverCloud<CycleReply>(lock, identifier, fields));
  return follow(await askInTurn<CycleReply>(lock, identifier, fields, lock.visit, follow));
}
