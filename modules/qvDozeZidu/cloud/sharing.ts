import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { Id } from "../../base/cloud/records";

// A share is made on the IoT platform; the product's cloud keeps a record of each for the list.

const { BASEGET, BASEPOST } = HttpHelper;

export interface DeviceShareRecord {
  /** The platform's id of the share. */
  batchId: string;
  /** The receiver, as the platform knows him. */
  identityId: string;
  userPhoneNo: string;
  /** One of `SHARE_STATUS`, sometimes as text. */
  statusCode: number | string;
  /** Written by the cloud. */
  dateTime?: string | null;
}

/** Who the owner of a phone number is on the platform. */
export const queryIdentityId = (mobileNo: string) =>
  BASEPOST<string | null>(path`/living/v1/devices/${mobileNo}/queryIdentityId`);

export const queryShareList = (query: { iotId: string }) =>
  BASEGET<DeviceShareRecord[] | null>("/living/v1/share", query);

/** Invites by text message somebody who has no account yet. */
export const shareSendMsg = (body: { iotId: string; familyId: Id; mobileNo: string }) =>
  BASEPOST("/v1/devices/share/sendMsg", body);
