import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { Visit } from "../../base/store/Visit";
import { inQueue } from "../../base/util/inQueue";
import { attempt, refuse } from "../../base/util/Outcome";
import { pause } from "../../base/util/pause";
import * as Api from "../cloud/Api";
import type { LockUserKey } from "../cloud/records";
import { CMD, type LockKeyRef } from "../constant/commands";
import { strings } from "../resource";
import { wholeNumber } from "../util/values";
import { askOverBluetooth, REPLY_TIME } from "./BleCmd";
import type { Lock } from "./Lock";
import { inLockQueue } from "./inLockQueue";

// Steps that work on the lock's keys. Those that fail are meant to run inside `changeLock` or `runAction`.

/** The queue of whatever adds, changes or deletes a key. */
export const KEYS = "keys";

/** A lock needs this long for each key that it deletes. */
const DELETES_MS = 500;

const recordOfKey = (iotId: string, { KeyType, KeyID }: LockKeyRef, lockUserNickname = ""): LockUserKey => ({
  iotId,
  lockUserType: KeyType,
  lockUserId: KeyID,
  lockUserNickname,
  lockUserNo: KeyID,
});

async function askForKeys(lock: Lock): Promise<LockKeyRef[]> {
  if (lock.visit.over) refuse();
  const { key, params } = CMD.GetKeyList;
  const { GetKeyList } = await askOverBluetooth<{ GetKeyList: LockKeyRef[] | null }>(lock, key, params(0));
  // no list is not an empty one, which would wipe the mirror
  return listOf(GetKeyList ?? refuse());
}

/** What the lock holds now. It waits for a late reply, too. */
export const heldKeys = (lock: Lock): Promise<LockKeyRef[]> =>
  inQueue(`${KEYS} ${lock.iotId}`, () => askForKeys({ ...lock, patience: new Visit() }));

/** Visits of locks that may hold keys of which the cloud doesn't know. Each new link tells it of all. */
const untold = new WeakSet<Visit>();

/** The lock may hold a key of which the cloud doesn't know. */
export const outdateKeys = ({ visit }: Lock): void => void untold.add(visit);

/** Unless it has been done meanwhile. */
async function follow(lock: Lock): Promise<void> {
  const { iotId, visit } = lock;
  if (!untold.delete(visit)) return;
  try {
    const keys = await askForKeys(lock);
    await Api.bleSyncKey(
      iotId,
      keys.map((held) => recordOfKey(iotId, held)),
    );
  } catch (error) {
    outdateKeys(lock);
    throw error;
  }
}

/**
 * Reads the lock's keys over Bluetooth, and lets the cloud's mirror follow them. Answers whether both have worked. It
 * queues, and so must not run inside a change of keys: that would wait for itself.
 */
export async function getKeyList(lock: Lock): Promise<boolean> {
  outdateKeys(lock);
  return (await attempt(() => inLockQueue(KEYS, lock, follow))).ok;
}

/** Makes up for a `getKeyList` that has failed. Whoever awaits it waits no longer than for one reply of the lock. */
export async function makeUpForKeys(lock: Lock): Promise<void> {
  if (untold.has(lock.visit)) await Promise.race([getKeyList(lock), pause(REPLY_TIME)]);
}

/** Records a key that the lock has just taken: for a user, or without one for the administrator. */
export async function bindKey({ iotId }: Lock, key: LockKeyRef, name: string, virtualUserId?: Id): Promise<void> {
  const record = recordOfKey(iotId, key, name);
  if (virtualUserId === undefined) await Api.adminAllocateKeys(iotId, false, [record]);
  else await Api.addAndAllocate(virtualUserId, record);
}

/** Fails, with the reason as its message, unless the `Result` of a command that adds a key says that it is stored. */
export function dealResult(result: unknown): void {
  if (wholeNumber(result) !== 0) refuse(strings.addRefusals[wholeNumber(result)]);
}

export interface DeleteKeyReply {
  DeleteKeyItem?: ({ SynDeleteStatus?: unknown } | null)[] | null;
}

/** Fails for a record that doesn't say which key it is: the lock would find none, and answer that it is gone. */
export function refOf(type: unknown, slot: unknown): LockKeyRef {
  const [KeyType, KeyID] = [wholeNumber(type), wholeNumber(slot)];
  return KeyType >= 0 && KeyID >= 0 ? { KeyType, KeyID } : refuse();
}

/** Fails if a reply to `DeleteKey` says of any key that it is still there. */
export function needDeleted({ DeleteKeyItem }: DeleteKeyReply): void {
  const stays = (status: unknown) => status !== undefined && ![0, 1].includes(wholeNumber(status));
  if (listOf(DeleteKeyItem).some(({ SynDeleteStatus }) => stays(SynDeleteStatus))) refuse();
}

/** Deletes keys on the lock over Bluetooth; fails if any of them stays. The cloud's records are the caller's. */
export async function deleteKeys(lock: Lock, DeleteKeyItem: LockKeyRef[]): Promise<DeleteKeyReply> {
  const timeout = Math.max(REPLY_TIME, DELETES_MS * DeleteKeyItem.length);
  const reply = await askOverBluetooth<DeleteKeyReply>(lock, CMD.DeleteKey.key, { DeleteKeyItem }, timeout);
  needDeleted(reply);
  return reply;
}
