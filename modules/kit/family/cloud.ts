import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { Id } from "../../base/cloud/records";

/** One of the homes that the user can choose. */
export interface Family {
  familyId: Id;
  familyName?: string;
  /** 1 the user's first home, which stays for ever; 2 one that the user added; 3 and 4 somebody else's. */
  type?: number;
  /** The one in which the user acts. */
  selected?: boolean;
  roomCount?: number;
  deviceCount?: number;
  /** What the user is there: 0 or nothing its owner, 1 a member, 2 a visitor. */
  roleType?: number;
  isOwner?: boolean;
}

export const getFamilies = () => HttpHelper.BASEGET<Family[] | null>("/v2/families");

export const selectFamily = (familyId: Id, body: object = {}) =>
  HttpHelper.BASEPOST<{ familyId?: Id } | null>(path`/v1/families/${familyId}/switch`, body);

/** The user's answer to an invitation, also later: 0 leaves the home. */
export const confirmFamilyShare = (body: { familyId: Id; agree: 0 | 1; roleType?: number }) =>
  HttpHelper.BASEPOST("/v1/families/share/confirm", body);
