import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { Id } from "../../base/cloud/records";
import type { LockUserKey, LockUserPortal, MemberDetail, VirtualUser } from "./records";

// The cloud keeps the users of a lock, and a mirror of its keys: each belongs to a user, or to nobody yet.

const { BASEGET, BASEPOST, BASEPUT, BASEDELETE } = HttpHelper;

export const getUserManagerMembers = (iotId: string) =>
  BASEGET<LockUserPortal | null>(path`/v3/doorlocks/${iotId}/virtual/user/portal/get`);

/** The users to whom keys can be given. */
export const GetAllocateUserList = (iotId: string) =>
  BASEGET<VirtualUser[] | null>(path`/v2/doorlocks/${iotId}/virtual/user/get`);

export const AllocateKey = (virtualUserId: Id, body: { iotId: string; lockUserIds: Id[] }) =>
  BASEPUT(path`/v1/doorlocks/allocate/keys/${virtualUserId}`, body);

export const AddMemberUser = (iotId: string, body: { virtualUserNickname: string }) =>
  BASEPOST(path`/v1/doorlocks/${iotId}/virtual/user/bind`, body);

export const UpdateLockUserInfo = (
  iotId: string,
  virtualUserId: Id,
  body: { virtualUserNickname: string } | { avatar: string },
) => BASEPUT(path`/v1/doorlocks/${iotId}/virtual/userinfo/set/${virtualUserId}`, body);

export const GetMemberDetail = (iotId: string, virtualUserId: Id) =>
  BASEGET<MemberDetail | null>(path`/v1/doorlocks/${iotId}/virtual/userinfo/get/${virtualUserId}`);

/** The cloud deletes the user's keys on the lock, which must be awake. */
export const DeleteLockUserInfo = (iotId: string, virtualUserId: Id) =>
  BASEDELETE(path`/v1/doorlocks/${iotId}/virtual/user/unbind/${virtualUserId}`);

/** Only the record: for a user whose keys the lock has deleted over Bluetooth. */
export const deleteUser = (iotId: string, virtualUserId: Id) =>
  BASEDELETE(path`/v4/doorlocks/${iotId}/virtual/user/unbind/${virtualUserId}`);

/** The cloud deletes the key on the lock, which must be awake. */
export const DeleteLockKey = (iotId: string, virtualUserId: Id, lockUserId: Id) =>
  BASEDELETE(path`/v1/doorlocks/${iotId}/virtual/user/key/delete/${virtualUserId}/${lockUserId}`);

/** Only the record: for a key that the lock has deleted over Bluetooth. */
export const deleteKey = (iotId: string, virtualUserId: Id, lockUserId: Id) =>
  BASEDELETE(path`/v4/doorlocks/${iotId}/virtual/user/key/delete/${virtualUserId}/${lockUserId}`);

/** The key stays on the lock, and belongs to nobody again. */
export const UnBindLock = (iotId: string, virtualUserId: Id, lockUserId: Id) =>
  BASEDELETE(path`/v4/doorlocks/${iotId}/virtual/user/key/unbind/${virtualUserId}/${lockUserId}`);

export const updateKeyInfo = (iotId: string, keys: Pick<LockUserKey, "lockUserId" | "lockUserNickname" | "iotId">[]) =>
  BASEPUT(path`/v4/doorlocks/${iotId}/updateKeyInfo`, keys);

export const addAndAllocate = (virtualUserId: Id, key: LockUserKey) =>
  BASEPUT(path`/v4/doorlocks/addAndAllocate/keys/${virtualUserId}`, key);

/** Every caller passes false for `flag`. */
export const adminAllocateKeys = (iotId: string, flag: boolean, keys: LockUserKey[]) =>
  BASEPUT(path`/v4/doorlocks/${iotId}/adminAddAndAllocate/keys/${String(flag)}`, keys);

/** `keys`: all that the lock holds. The mirror follows them. */
export const bleSyncKey = (iotId: string, keys: LockUserKey[]) =>
  BASEPUT(path`/v4/doorlocks/${iotId}/bleSyncKeys/keys`, keys);

/** The cloud fetches the keys from the lock, which must be awake. */
export const getDataSync = (iotId: string) => BASEGET(path`/v2/doorlocks/${iotId}/dataSync`);

export const checkHasAdmin = (iotId: string) => BASEGET<boolean | null>(path`/v4/doorlocks/checkHasAdminKey/${iotId}`);
