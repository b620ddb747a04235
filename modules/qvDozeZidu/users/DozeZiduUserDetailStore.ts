import { action, observable, observableRef } from "mobx";
import { listOf, recordOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Loadable } from "../../base/store/Loadable";
import { createStore } from "../../base/store/Store";
import { attempt, refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import type { LockUserKey } from "../cloud/records";
import { isAdminFinger, isAdminPass, KEYROLE } from "../constant/keys";
import { changeLock } from "../core/changeLock";
import { deleteKeys, inCloudQueue, KEYS, outdateMirror, refOf } from "../core/keys";
import type { Lock } from "../core/Lock";
import { LockBoundStore } from "../core/LockBoundStore";
import type { KeyOwner } from "../enrolment/NewKey";
import { strings as common } from "../resource";
import { isNull } from "../util/values";
import { DozeZiduUserManagerStore } from "./DozeZiduUserManagerStore";
import { groupsOf, type KeyGroup, type KeyKind, withoutKeys } from "./keyGroups";
import { strings } from "./strings";

interface Member {
  nickName: string;
  avatar?: string | null;
  isAdmin: boolean;
  groups: KeyGroup[];
}

/** What lies over the page. `y`: the height on the screen of the row whose menu it is. */
export type Overlay =
  | { kind: "avatar" }
  | { kind: "delete" }
  | { kind: "name"; key: LockUserKey }
  | { kind: "menu"; key: LockUserKey; y: number };

const refsOf = (keys: LockUserKey[]) => keys.map((key) => refOf(key.lockUserType, key.lockUserNo));
const keysOf = ({ groups }: Member) => groups.flatMap(({ data }) => data);

async function readMember(iotId: string, userId: Id): Promise<Member> {
  const detail = recordOf((await Api.GetMemberDetail(iotId, userId === "" ? refuse() : userId)).result);
  return {
    nickName: detail.virtualUserNickname,
    avatar: detail.avatar,
    isAdmin: !!detail.isAdmin,
    groups: groupsOf(detail.openLockType, ["fingerprint", "cipher", "face", "card"]),
  };
}

async function hasUser(iotId: string, userId: Id): Promise<boolean> {
  const { virtualUserInfos } = recordOf((await Api.getUserManagerMembers(iotId)).result);
  return listOf(virtualUserInfos).some(({ virtualUserId }) => virtualUserId === userId);
}

/** The lock may have answered an earlier try after the app had given it up: what is gone by now counts as deleted. */
async function unlessGone(
  lock: Lock,
  deletion: () => Promise<unknown>,
  isThere: () => Promise<boolean>,
): Promise<void> {
  const { ok, failure } = await attempt(deletion);
  if (ok) return;
  // the cloud may still list keys that the lock has deleted
  outdateMirror(lock);
  if (await isThere()) refuse(failure);
}

/** One user of the lock, and his keys. */
export class DozeZiduUserDetailSource extends LockBoundStore {
  userId: Id = "";
  readonly member = new Loadable<Member>({ nickName: "", isAdmin: false, groups: [] });
  @observableRef accessor overlay: Overlay | undefined = undefined;
  /** The picture that is being saved. */
  @observable private accessor wantedAvatar: string | undefined = undefined;

  get avatar(): string | null | undefined {
    return this.wantedAvatar ?? this.member.value.avatar;
  }

  /** Cards can't be added in the app, and aren't listed. */
  get keyList(): KeyGroup[] {
    return this.member.value.groups.filter(({ kind }) => kind !== "card");
  }

  initData(userId: Id | undefined): void {
    this.userId = userId ?? "";
    void this.getMemberDetail();
  }

  /** Under the loading view what was known is forgotten: a list that lacks a new key must not outlast a failure. */
  getMemberDetail(showLoading = true) {
    const { userId } = this;
    if (showLoading) this.member.clearData();
    return this.load(this.member, (iotId) => readMember(iotId, userId));
  }

  @action show(overlay?: Overlay): void {
    this.overlay = overlay;
  }

  /** The administrator's first password and first finger go into the slots that the lock keeps for them. */
  ownerFor(kind: KeyKind): KeyOwner {
    const isFree = (isSlot: typeof isAdminPass) =>
      this.member.value.isAdmin && !keysOf(this.member.value).some(({ lockUserNo }) => isSlot(lockUserNo));
    if (kind === "cipher" && isFree(isAdminPass)) return { keyRole: KEYROLE.superAdmin };
    if (kind === "fingerprint" && isFree(isAdminFinger)) return { keyRole: KEYROLE.admin };
    return { virtualUserId: this.userId, keyRole: KEYROLE.user };
  }

  changeUserName(userId: Id, nickName: string): void {
    if (userId === this.userId) this.member.set({ ...this.member.value, nickName });
  }

  /** The picture shows at once; the old one returns if it isn't saved. */
  async saveUserIcon(avatar: string): Promise<void> {
    const { userId, visit } = this;
    this.wantAvatar(avatar);
    await this.saveInCloud({ success: common.saveOk, failure: () => common.saveError }, async (iotId) => {
      await Api.UpdateLockUserInfo(iotId, userId, { avatar });
      if (!visit.over) this.member.set({ ...this.member.value, avatar });
    });
    if (!visit.over && this.wantedAvatar === avatar) this.wantAvatar(undefined);
  }

  @action private wantAvatar(avatar: string | undefined): void {
    this.wantedAvatar = avatar;
  }

  updateKeyName({ lockUserId }: LockUserKey, lockUserNickname: string): void {
    if (isNull(lockUserNickname)) return CommonModal.showShort(strings.emptyName);
    const reload = this.reloader();
    const texts = { key: `renameKey ${lockUserId}`, loading: common.saving, failure: common.saveError };
    void this.saveInCloud<string | undefined>({ ...texts, success: (said) => said || common.saveOk }, async (iotId) => {
      const { message } = await Api.updateKeyInfo(iotId, [{ lockUserId, lockUserNickname, iotId }]);
      await reload();
      return message;
    });
  }

  /** The key stays on the lock, and belongs to nobody. */
  unBindLock({ lockUserId }: LockUserKey): void {
    const { userId } = this;
    const reload = this.reloader(lockUserId);
    const texts = { key: `unbindKey ${lockUserId}`, loading: strings.unbinding, failure: () => strings.unbindError };
    void this.saveInCloud<string | undefined>(
      { ...texts, success: (said) => said || strings.unbindOk },
      async (iotId) => {
        const { message } = await Api.UnBindLock(iotId, userId, lockUserId);
        await reload();
        return message;
      },
    );
  }

  deleteKey(key: LockUserKey): void {
    const { userId } = this;
    const { lockUserId } = key;
    const reload = this.reloader(lockUserId);
    void changeLock({
      name: `deleteKey ${lockUserId}`,
      queue: KEYS,
      lock: this.lock,
      loading: common.deleting,
      failure: common.deleteError,
      async overBluetooth(lock) {
        const { iotId } = lock;
        await deleteKeys(lock, refsOf([key]));
        await unlessGone(
          lock,
          () => inCloudQueue(lock, () => Api.deleteKey(iotId, userId, lockUserId)),
          async () => keysOf(await readMember(iotId, userId)).some((held) => held.lockUserId === lockUserId),
        );
        await reload();
      },
      overCloud: ({ iotId }) => Api.DeleteLockKey(iotId, userId, lockUserId).then(reload),
    });
  }

  /** Deletes the user, if the lock gives up every key of his. `onGone`: he is, be it after a failure was told. */
  DeleteLockUserInfo(onGone: () => void): void {
    const { iotId, userId } = this;
    if (!this.member.isLoaded) return;
    const leave = () => (this.shows(iotId, userId) ? onGone() : reloadUsers(iotId));
    void changeLock({
      name: `deleteUser ${userId}`,
      queue: KEYS,
      lock: this.lock,
      loading: strings.deletingUser,
      failure: common.deleteError,
      async overBluetooth(lock) {
        const deletion = async () => {
          // not the page's list: a key that he has got since would lose its record, and still open the door
          const keys = keysOf(await readMember(iotId, userId));
          if (keys.length > 0) await deleteKeys(lock, refsOf(keys));
          await inCloudQueue(lock, () => Api.deleteUser(iotId, userId));
        };
        await unlessGone(lock, deletion, () => hasUser(iotId, userId));
        leave();
      },
      overCloud: () => Api.DeleteLockUserInfo(iotId, userId).then(leave),
    });
  }

  /**
   * What follows a change of a key, also on a page of that user that was opened meanwhile. One that is `gone` leaves the list
   * also if that load fails: its slot may be reused.
   */
  private reloader(...gone: Id[]): () => Promise<void> {
    const { iotId, userId, member } = this;
    return async () => {
      if (!this.shows(iotId, userId)) return reloadUsers(iotId);
      member.set({ ...member.value, groups: withoutKeys(member.value.groups, gone) });
      await this.getMemberDetail(false);
    };
  }

  private shows(iotId: string, userId: Id): boolean {
    return iotId === this.iotId && userId === this.userId;
  }
}

/** For a change that has ended after the user has gone back to them. */
function reloadUsers(iotId: string): void {
  if (iotId === DozeZiduUserManagerStore.iotId) void DozeZiduUserManagerStore.getMemberList();
}

export const DozeZiduUserDetailStore = createStore(DozeZiduUserDetailSource);
