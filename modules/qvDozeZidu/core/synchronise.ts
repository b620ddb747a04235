import { clockSync } from "../../base/cloud/api/device";
import { attempt } from "../../base/util/Outcome";
import { CMD, type LockIdentifier, READ_ONLY } from "../constant/commands";
import { bleCmd } from "./BleCmd";
import { mirrorKeys } from "./keys";
import type { Lock } from "./Lock";
import { LockDetailStore } from "./LockDetailStore";

const READ_ON_LINK = ["LockState", "BatteryReport", "AdminAuthorize", "PowerSaveMode"] as const;

/** What is done on every new link, a step at a time. One that fails is passed over. */
export async function synchronise(lock: Lock): Promise<void> {
  const steps = [
    () => mirrorKeys(lock),
    () => LockDetailStore.checkHasAdmin(lock),
    () => syncTime(lock),
    ...READ_ON_LINK.map((identifier) => () => SyncDataByBle(lock, identifier)),
  ];
  for (const step of steps) if (!lock.visit.over) await attempt<unknown>(step);
}

/** Reads one value from the lock into the store. Answers whether it has come. */
export async function SyncDataByBle(lock: Lock, identifier: LockIdentifier): Promise<boolean> {
  const { value } = await attempt(() => bleCmd(lock, identifier, READ_ONLY));
  if (value) LockDetailStore.setProperties(lock, value);
  return value !== undefined;
}

/** Temporary passwords depend on the lock's clock: it is set to the server's, and never without that. */
async function syncTime(lock: Lock): Promise<void> {
  const text = String((await clockSync(lock.iotId)).result?.timestamp);
  const seconds = Number(text.length === 13 ? text.slice(0, 10) : text);
  if (seconds > 0 && !lock.visit.over) await bleCmd(lock, CMD.UnixTime.key, seconds);
}
