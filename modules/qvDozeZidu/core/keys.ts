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

/** Asks the lock what it holds now. */
async function readKeys(lock: Lock): Promise<LockKeyRef[]> {
  if (lock.visit.over) refuse();
  const { key, params } = CMD.GetKeyList;
  const { GetKeyList } = await askOverBluetooth<{ GetKeyList: LockKeyRef[] | null }>(lock, key, params(0));
  // no list is not an empty one, which would wipe the mirror
  return listOf(GetKeyList ?? refuse());
}

/** The same after all changes that were begun. It waits for a late reply, too. */
export const readKeysInQueue = (lock: Lock): Promise<LockKeyRef[]> =>
  inQueue(`${KEYS} ${lock.iotId}`, () => readKeys({ ...lock, patience: new Visit() }));

// The cloud has a mirror of the lock's keys. What changes over Bluetooth it learns only from the phone.

/**
 * Whatever the cloud is told of a lock's keys and users, in the order in which the lock has changed. A slow cloud holds up
 * none of the lock's own commands: the key that is to be deleted opens the door until then.
 */
export const inCloudQueue = <Value>({ iotId }: Pick<Lock, "iotId">, work: () => Promise<Value>): Promise<Value> =>
  inQueue(`cloud ${iotId}`, work);

/**
 * Call it right before a change of which the cloud must hear after all others. The wait has a place of its own in the lock's
 * queue: in the change's, a slow cloud would use up the time for which that place holds up the next change.
 */
export const letCloudCatchUp = (lock: Lock): void =>
  void inLockQueue(KEYS, lock, () => inCloudQueue(lock, async () => {}));

/** Visits of locks that may hold keys of which the cloud doesn't know. Each new link tells it of all. */
const outdated = new WeakSet<Visit>();

/** The lock may hold a key of which the cloud doesn't know, or hold one no longer. */
export const outdateMirror = ({ visit }: Lock): void => void outdated.add(visit);

/** By lock: whether the cloud takes the last list of its keys. */
const lists = new Map<string, Promise<boolean>>();

async function sendList(lock: Lock, keys: LockKeyRef[]): Promise<boolean> {
  const { iotId } = lock;
  const records = keys.map((held) => recordOfKey(iotId, held));
  const { ok } = await attempt(() => inCloudQueue(lock, () => Api.bleSyncKey(iotId, records)));
  if (!ok) outdateMirror(lock);
  return ok;
}

/**
 * Reads the lock's keys over Bluetooth, and lets the cloud's mirror follow them. Answers whether both have worked. It
 * queues, and so must not run inside a change of keys: that would wait for itself.
 */
export async function mirrorKeys(lock: Lock): Promise<boolean> {
  outdateMirror(lock);
  // a list that was read any sooner would wait for a slow cloud, and be old by then
  await inCloudQueue(lock, async () => {});
  const { ok } = await attempt(() =>
    inLockQueue(KEYS, lock, async (given) => {
      // it has been done meanwhile
      if (!outdated.delete(lock.visit)) return;
      try {
        const keys = await readKeys(given);
        lists.set(lock.iotId, sendList(lock, keys));
      } catch (error) {
        outdateMirror(lock);
        throw error;
      }
    }),
  );
  return ok && (await lists.get(lock.iotId)) === true;
}

/** Makes up for a `mirrorKeys` that has failed. Whoever awaits it waits no longer than for one reply of the lock. */
export async function renewMirror(lock: Lock): Promise<void> {
  if (outdated.has(lock.visit)) await Promise.race([mirrorKeys(lock), pause(REPLY_TIME)]);
}

/** Records a key that the lock has just taken: for a user, or without one for the administrator. */
export async function bindKey(lock: Lock, key: LockKeyRef, name: string, virtualUserId?: Id): Promise<void> {
  const { iotId } = lock;
  const record = recordOfKey(iotId, key, name);
  await inCloudQueue(lock, () =>
    virtualUserId === undefined
      ? Api.adminAllocateKeys(iotId, false, [record])
      : Api.addAndAllocate(virtualUserId, record),
  );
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
  const { value: reply, failure } = await attempt(() =>
    askOverBluetooth<DeleteKeyReply>(lock, CMD.DeleteKey.key, { DeleteKeyItem }, timeout),
  );
  if (!reply) {
    // they may be gone all the same
    outdateMirror(lock);
    refuse(failure);
  }
  needDeleted(reply);
  return reply;
}
