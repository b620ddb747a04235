import { HttpHelper } from "../base/cloud/HttpHelper";
import { path } from "../base/cloud/path";
import type { Id } from "../base/cloud/records";

// The cloud calls of the bundle's own; those for choosing and leaving a home stand in the kit.

export interface FamilyRoom {
  id: Id;
  roomName?: string;
  deviceCount?: number;
}

/** An invitation, and what has become of it. */
export interface ShareEntry {
  userPhoneNo: string;
  dateTime: string;
  /** A key of `SHARESTATUS`. */
  statusCode: number | string;
}

export interface ShareList {
  MEMBERS_FAMILY_ROLE?: ShareEntry[] | null;
  VISITOR_ROLE?: ShareEntry[] | null;
}

export interface Invitation {
  familyId: Id;
  mobileNo: string;
  /** What the invited person will be: see `ROLELIST`. */
  roleType: number;
}

// Homes

export const addFamily = (body: { familyName: string }) => HttpHelper.BASEPOST("/v1/families", body);

export const updateFamily = (familyId: Id, body: { familyName: string }) =>
  HttpHelper.BASEPUT(path`/v1/families/${familyId}`, body);

export const deleteFamily = (familyId: Id) => HttpHelper.BASEDELETE(path`/v1/families/${familyId}`);

// Rooms

export const getRooms = (query: { familyId: string }) => HttpHelper.BASEGET<FamilyRoom[] | null>("/v2/rooms", query);

export const addRoom = (body: { familyId: Id; roomName: string }) => HttpHelper.BASEPOST("/v1/rooms", body);

export const updateRoom = (id: Id, body: { roomName: string }) => HttpHelper.BASEPUT(path`/v1/rooms/${id}`, body);

export const deleteRoom = (id: Id) => HttpHelper.BASEDELETE(path`/v1/rooms/${id}`);

// People

/** Succeeds when the home may be shared now. */
export const validateFamilyShare = (body: { familyId: Id }) => HttpHelper.BASEPOST("/v1/families/share/validate", body);

export const familyShare = (body: Invitation) => HttpHelper.BASEPOST("/v1/families/share", body);

/** Invites by text message somebody who doesn't have the app. */
export const familyShareSendMsg = (body: Invitation) => HttpHelper.BASEPOST("/v1/families/share/sendMsg", body);

export const getShareList = (query: { familyId: string }) =>
  HttpHelper.BASEGET<ShareList | null>("/kavo/messageCenter/v1/shareMessage", query);

export const cancelFamilyShare = (body: { familyId: Id; mobileNoList: string[] }) =>
  HttpHelper.BASEPOST("/v1/families/share/cancel", body);
