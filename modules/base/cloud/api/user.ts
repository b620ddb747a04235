import type { AppLinks } from "../../plugin/CommonModal";
import { dimens } from "../../resource/dimens";
import { HttpHelper } from "../HttpHelper";
import type { Id } from "../records";
import * as Urls from "../Urls";

export interface UserInfo {
  /** The address of the picture. */
  avatar?: string;
  loginName?: string;
  userName?: string;
  mobileNo?: string;
  mobileNoArea?: string;
}

/** The home in which the user acts, and as what. */
export interface UserExtrasInfo {
  familyId?: Id;
  familyName?: string;
  /** 0 owner, 1 member, 2 visitor; sometimes as text. */
  roleType?: number | string;
  /** There are unread messages. */
  newMessage?: boolean;
  isOwner?: boolean;
}

/** What the cloud says to a version of the app that it no longer lets in. */
export interface VersionRefusal extends AppLinks {
  loginMessage?: string;
}

export interface RoomRecord {
  id: Id;
  roomName: string;
}

/** An empty `familyId` means the current home. */
export const getRoomListByfamilyId = (query: { familyId: Id }) =>
  HttpHelper.BASEGET<RoomRecord[]>(Urls.GETROOMLISTURL(), query);

/** The tag by which devices know the room. */
export const getRoomPositionTag = (roomId: Id) => HttpHelper.BASEGET<Id>(Urls.GETROOMPOSITION(roomId));

export const getUsers = () =>
  HttpHelper.BASEGET<UserInfo | null>(Urls.GETUSERS(), {}, { "content-type": "application/x-www-form-urlencoded" });

export const getUserExtras = () => HttpHelper.BASEGET<UserExtrasInfo | null>(Urls.GETUSEREXTRAS());

/** Empty when the owner of the number has a new enough app. */
export const checkMobile = (body: { mobileNo: string }) =>
  HttpHelper.BASEPOST<VersionRefusal | null>(Urls.CHECKMOBILE(), body, dimens.isAndroid ? {} : { Authorization: "" });
