/*
 * Manages the people a lock knows and the keys assigned to them, all kept in lock.records. Each
 * key points to its owner object, or to undefined while unassigned, and the answers are put
 * together by filtering keys on that. Deletion comes in two forms: v1 routes remove the keys on
 * the lock itself before forgetting them here, so the lock must be awake, while the v4 ones change
 * only the records. The records can also be brought in line with a full key list, from the request
 * or from the lock.
 */
import type { KeysByKind, LockUserKey, VirtualUser } from "../../../modules/qvDozeZidu/cloud/records";
import { isAdmin, KEYTYPE } from "../../../modules/qvDozeZidu/constant/keys";
import { keyListOf } from "../../home/lock/commands";
import { KEY_NAMES } from "../../home/lock/Hand";
import type { Lock } from "../../home/lock/Lock";
import type { KeyRecord, LockUser } from "../../home/lock/LockRecords";
import { type Area, Refusal } from "../area";
import { forLock } from "./forLock";

/** The users of a lock, and the cloud's mirror of its keys. */
export const lockUsers: Area = {
  "GET /v3/doorlocks/:iotId/virtual/user/portal/get": forLock((lock) => {
    const { administrator, users } = lock.records;
    // An undefined owner selects the keys that belong to nobody.
    const unassigned = keysOf(lock, undefined);
    return {
      adminInfo: hasAdmin(lock) ? summary(lock, administrator) : null,
      noBindUserKeys: { total: unassigned.length, ...byKind(lock, unassigned) },
      virtualUserInfos: users.map((user) => summary(lock, user)),
    };
  }),
  "GET /v2/doorlocks/:iotId/virtual/user/get": forLock((lock) => everybody(lock).map((user) => summary(lock, user))),
  "GET /v1/doorlocks/:iotId/virtual/userinfo/get/:userId": forLock((lock, { params }) => {
    const user = userOf(lock, params.userId);
    const openLockType = byKind(lock, keysOf(lock, user));
    return { ...summary(lock, user), isAdmin: user === lock.records.administrator, openLockType };
  }),
  "GET /v4/doorlocks/checkHasAdminKey/:iotId": forLock(hasAdmin),

  "POST /v1/doorlocks/:iotId/virtual/user/bind": forLock((lock, { body }) => {
    lock.records.addUser(freeName(lock, body.virtualUserNickname));
  }),
  "PUT /v1/doorlocks/:iotId/virtual/userinfo/set/:userId": forLock((lock, { params, body }) => {
    const user = userOf(lock, params.userId);
    const { virtualUserNickname: name, avatar } = body as Partial<VirtualUser>;
    // Sending the present name again is let through without freeName, which would otherwise find
    // the user's own name and refuse it as taken.
    if (name !== undefined && name !== user.name) user.name = freeName(lock, name);
    // An empty avatar is ignored, so this route cannot clear one.
    if (avatar) user.avatar = avatar;
  }),
  "DELETE /v1/doorlocks/:iotId/virtual/user/unbind/:userId": forLock((lock, { params }) => {
    const user = memberOf(lock, params.userId);
    // The lock comes first: if it is offline, asleep or does not obey, this throws and the user
    // and keys stay on record.
    deleteOnLock(lock, keysOf(lock, user));
    forgetUser(lock, user);
  }),
  "DELETE /v4/doorlocks/:iotId/virtual/user/unbind/:userId": forLock((lock, { params }) =>
    forgetUser(lock, memberOf(lock, params.userId)),
  ),

  "PUT /v4/doorlocks/addAndAllocate/keys/:userId": forLock((lock, { params, body }) =>
    record(lock, body, userOf(lock, params.userId)),
  ),
  "PUT /v4/doorlocks/:iotId/adminAddAndAllocate/keys/:flag": forLock((lock, { body }) => {
    // Goes to the administrator directly instead of through userOf, which does not find the
    // administrator until the lock has an admin key. The first such key can thus be recorded here.
    for (const key of body as LockUserKey[]) record(lock, key, lock.records.administrator);
  }),
  "PUT /v1/doorlocks/allocate/keys/:userId": forLock((lock, { params, body }) => {
    const owner = userOf(lock, params.userId);
    // All ids are resolved before the first owner is set, so one unknown id refuses the request
    // with no key moved.
    for (const key of (body.lockUserIds as string[]).map((id) => keyOf(lock, id))) key.owner = owner;
  }),
  "PUT /v4/doorlocks/:iotId/updateKeyInfo": forLock((lock, { body }) => {
    for (const key of body as LockUserKey[]) keyOf(lock, String(key.lockUserId)).name = key.lockUserNickname;
  }),
  "DELETE /v4/doorlocks/:iotId/virtual/user/key/unbind/:userId/:keyId": forLock((lock, { params }) => {
    const key = keyOf(lock, params.keyId);
    // Whether a key is an admin key depends on its slot, not on its present owner.
    if (isAdmin(key.slot)) throw new Refusal(400, "管理员钥匙不能解绑");
    // The key itself stays on record and from now on shows among the unassigned ones.
    key.owner = undefined;
  }),
  "DELETE /v1/doorlocks/:iotId/virtual/user/key/delete/:userId/:keyId": forLock((lock, { params }) => {
    const key = keyOf(lock, params.keyId);
    // As with deleting a user, the record may go only after the lock has given up the key.
    deleteOnLock(lock, [key]);
    forgetKeys(lock, [key]);
  }),
  "DELETE /v4/doorlocks/:iotId/virtual/user/key/delete/:userId/:keyId": forLock((lock, { params }) =>
    forgetKeys(lock, [keyOf(lock, params.keyId)]),
  ),

  "PUT /v4/doorlocks/:iotId/bleSyncKeys/keys": forLock((lock, { body }) =>
    lock.records.follow((body as LockUserKey[]).map((key) => ({ KeyType: key.lockUserType, KeyID: key.lockUserNo }))),
  ),
  "GET /v2/doorlocks/:iotId/dataSync": forLock((lock) => {
    // The list is read from the lock itself, so it has to be reachable and awake. The Bluetooth
    // route above skips this test, since its list comes with the request.
    needAwake(lock);
    lock.records.follow(keyListOf(lock));
  }),
};

/**
 * One key in an admin slot is enough, whatever its kind.
 */
function hasAdmin({ records }: Lock): boolean {
  return records.keys.some(({ slot }) => isAdmin(slot));
}

/**
 * The administrator comes first, but only if the lock has an admin key. Lookups and name checks
 * built on this list therefore pass over the administrator until then.
 */
const everybody = (lock: Lock) => [...(hasAdmin(lock) ? [lock.records.administrator] : []), ...lock.records.users];
/**
 * Owners are compared as objects, so a copy of a user would match no keys.
 */
const keysOf = ({ records }: Lock, owner: LockUser | undefined) => records.keys.filter((key) => key.owner === owner);

function userOf(lock: Lock, id?: string): LockUser {
  const user = everybody(lock).find((one) => one.id === id);
  if (!user) throw new Refusal(400, "用户不存在");
  return user;
}

/**
 * Finds a user who may be deleted. The administrator is refused, being a fixed part of the records
 * and not an entry in the users list.
 */
function memberOf(lock: Lock, id?: string): LockUser {
  const user = userOf(lock, id);
  if (user === lock.records.administrator) throw new Refusal(400, "管理员不能删除");
  return user;
}

function keyOf({ records }: Lock, id?: string): KeyRecord {
  const key = records.keys.find((one) => one.id === id);
  if (!key) throw new Refusal(400, "钥匙不存在");
  return key;
}

/**
 * Returns the name unchanged if nobody has it, so it can be used in place at the assignment. The
 * comparison is exact, including case.
 */
function freeName(lock: Lock, name: string): string {
  if (everybody(lock).some((user) => user.name === name)) throw new Refusal(400, "用户名已存在");
  return name;
}

function record({ records }: Lock, key: LockUserKey, owner: LockUser): void {
  records.putKey(key.lockUserType, key.lockUserNo, key.lockUserNickname, owner);
}

/**
 * Puts a filtered array in place of the old one, matching the keys as objects.
 */
function forgetKeys({ records }: Lock, keys: KeyRecord[]): void {
  records.keys = records.keys.filter((key) => !keys.includes(key));
}

function forgetUser(lock: Lock, user: LockUser): void {
  // The keys must go with their owner, or they would point to a user no longer listed and show
  // neither under a person nor as unassigned.
  forgetKeys(lock, keysOf(lock, user));
  lock.records.users = lock.records.users.filter((other) => other !== user);
}

/**
 * Tells two failures apart: 9201 when the cloud cannot reach the lock, and 9202 when it can but
 * the lock sleeps.
 */
function needAwake({ device }: Lock): void {
  if (!device.canBeReachedByCloud) throw new Refusal(9201, "设备离线");
  if (!device.awake) throw new Refusal(9202, "设备无响应");
}

/**
 * Both checks precede the loop, so a failure removes nothing. They also run for an empty list:
 * deleting a user without keys still needs a lock that is awake and obeys.
 */
function deleteOnLock(lock: Lock, keys: KeyRecord[]): void {
  needAwake(lock);
  if (lock.takeCourse() !== "obeys") throw new Refusal(9202, "设备无响应");
  for (const { type, slot } of keys) lock.keys.remove(type, slot);
}

function summary(lock: Lock, user: LockUser): VirtualUser {
  // The set names each kind once: two fingerprints and one card give two names, joined by 、.
  const kinds = new Set(keysOf(lock, user).map(({ type }) => KEY_NAMES[type]));
  const { id, name, avatar } = user;
  return { virtualUserId: id, virtualUserNickname: name, avatar, openLockType: [...kinds].join("、") };
}

function byKind({ device }: Lock, keys: KeyRecord[]): KeysByKind {
  // Called once for each of the four kinds, so each list is present in the answer even if empty. A
  // key of another type appears in none of them.
  const ofKind = (kind: number) =>
    keys
      .filter(({ type }) => type === kind)
      .map(({ id, type, slot, name }) => ({
        iotId: device.iotId,
        lockUserType: type,
        lockUserId: id,
        lockUserNickname: name,
        lockUserNo: slot,
      }));
  const { finger, pass, card, face } = KEYTYPE;
  return { fingerprint: ofKind(finger), cipher: ofKind(pass), card: ofKind(card), face: ofKind(face) };
}
