import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { Id, OnlineStatus } from "../../base/cloud/records";

/** A mesh device that a gateway carries to the cloud. */
export interface GatewaySubDevice {
  iotId: string;
  globalProductId?: Id;
  nickName?: string;
  deviceName?: string;
  /** A line about it, in the cloud's words. */
  overview?: string;
  status?: OnlineStatus;
  /** It can show itself, by blinking or clicking. */
  canLookUp?: boolean;
  productImageUrl?: string;
}

interface SubDeviceRecord extends Omit<GatewaySubDevice, "globalProductId" | "nickName"> {
  deviceDetailTemplatId?: Id;
  deviceNickName?: string;
}

interface VoiceSkillInfo {
  skillProductId: string;
  /** Absent for a product that the assistant doesn't know. */
  skillId?: string;
  skillVersion: string;
  clientId: string;
}

export const getSubDevices = (iotId: string) =>
  HttpHelper.BASEGET<SubDeviceRecord[] | null>(path`/v2/gateways/${iotId}/subDevices`);

export const lookUpDevice = (iotId: string) => HttpHelper.BASEPOST(path`/kavo/v1/dc/lookUpDevice/${iotId}`, {});

/** Takes a device off its gateway; it stays in the home. */
export const deleteSubDevices = (iotId: string) => HttpHelper.BASEDELETE(path`/kavo/v1/devices/${iotId}/topology`);

export const getSkillInfo = (productId: Id) =>
  HttpHelper.BASEGET<VoiceSkillInfo | null>(path`/v1/skill_info?productId=${productId}`);
