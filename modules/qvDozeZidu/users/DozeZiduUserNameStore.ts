/*
 * Keeps the name being edited and sends it to the cloud, as a new user or as a change to an
 * existing one. initData must run before save, since it sets what kind of change it is and whose
 * name it is.
 */
import { action, observable } from "mobx";
import type { Id } from "../../base/cloud/records";
import { CommonModal } from "../../base/plugin/CommonModal";
import { createStore } from "../../base/store/Store";
import { refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import { LockBoundStore } from "../core/LockBoundStore";
import { strings as common } from "../resource";
import { isNull } from "../util/values";
import { strings } from "./strings";

export const PAGETYPE = { EDITUSER: 1, ADDUSER: 2 } as const;

export interface Naming {
  /** A new user, if not told otherwise. */
  pageType?: number;
  userId?: Id;
  userName?: string;
}

/** Makes a user under a name, or renames one. */
export class DozeZiduUserNameSource extends LockBoundStore {
  @observable accessor value = "";
  private naming: Naming = {};

  @action initData({ pageType, userId, userName }: Naming): void {
    this.naming = { pageType, userId };
    // Anything but a string becomes an empty text, so the input has a string to show.
    this.value = typeof userName === "string" ? userName : "";
  }

  @action setValue(value: string): void {
    this.value = value;
  }

  async save(): Promise<boolean> {
    const { pageType, userId } = this.naming;
    const body = { virtualUserNickname: this.value };
    if (isNull(this.value)) {
      CommonModal.showShort(strings.enterName);
      return false;
    }
    // Only EDITUSER renames; any other pageType, undefined included, adds a user. A rename with an
    // empty id ends in refuse() before the request is made, and so counts as a failure.
    const { ok } = await this.saveInCloud(
      { key: "userName", loading: common.saving, failure: strings.nameError },
      (iotId) =>
        pageType === PAGETYPE.EDITUSER
          ? Api.UpdateLockUserInfo(iotId, userId || refuse(), body)
          : Api.AddMemberUser(iotId, body),
    );
    return ok;
  }
}

export const DozeZiduUserNameStore = createStore(DozeZiduUserNameSource);
