import type { FaultInfo } from "../../dialog/ErrorCode";
import { HttpHelper } from "../HttpHelper";
import type { ElementRef, Id } from "../records";
import * as Urls from "../Urls";
import type { SlotDevice, SlotDeviceRoom } from "./lightBox";

// Light groups of a room by template: slots of virtual devices that the user fills with lamps. `onlineFlag` is 1 or true
// when the phone has no link to the mesh, so that the cloud must do the work.

export interface LargeScreenGateway {
  iotId: string;
  nickName?: string;
  roomName?: string;
}

export interface LightGroupTemplateEntry {
  lightGroupTemplateId: Id;
  lightGroupTemplateName?: string;
  /** See `GROUPSOURCE`. */
  source: string;
  spaceTemplateId: Id;
}

/** A kind of room, with the templates that were made for it. */
export interface TemplateSpace {
  spaceTemplateId: Id;
  spaceTemplateName?: string;
  lightGroupTemplateVos?: LightGroupTemplateEntry[] | null;
}

/** A slot. Its lamps are one group of the mesh, which it gets with the first of them. */
export interface TemplateVirtualDevice {
  virtualDeviceId: Id;
  virtualDeviceName: string;
  virtualDeviceType: string;
  virtualDeviceCode?: string;
  groupId?: Id | null;
  multicastAddress?: Id | null;
  groupMembers?: readonly SlotDevice[] | null;
}

export interface TemplateDetail {
  spaceRoomPictureVos?: { pictureUrl?: string }[];
  virtualDeviceVos?: TemplateVirtualDevice[];
}

/** A slot that has its group, as a template is saved with it. */
export interface TemplateGroup extends Pick<
  TemplateVirtualDevice,
  "multicastAddress" | "virtualDeviceId" | "virtualDeviceCode"
> {
  groupId: Id;
  groupName: string;
}

export interface TemplateDeleteStatus extends Pick<TemplateDetail, "virtualDeviceVos"> {
  canBeDeleted: boolean;
  canNotDeleteMsg?: string;
}

interface TemplateQuery {
  templateSource?: string;
}

export const getScreenList = () => HttpHelper.BASEGET<LargeScreenGateway[]>(Urls.GETSCREENLIST());
export const getSpacesList = () => HttpHelper.BASEGET<TemplateSpace[]>(Urls.GETSPECELIST());
export const getSpaceDetail = (spaceId: Id) => HttpHelper.BASEGET<TemplateDetail>(Urls.GETSPACEDETAIL(spaceId));

export const getTempDetail = (templateId: Id, query: TemplateQuery & { spaceId: Id }) =>
  HttpHelper.BASEGET<TemplateDetail>(Urls.GETTEMPDETAIL(templateId), query);

/** Whether it can be deleted, and which mesh groups go with it. */
export const getTempStatus = (templateId: Id, query: TemplateQuery) =>
  HttpHelper.BASEGET<TemplateDeleteStatus>(Urls.GETTEMPSATUS(templateId), query);

/** Names every slot that has a group; `templateId` for a template that exists. */
export const saveLightGroup = (body: {
  templateName: string;
  spaceId: Id;
  virtualDeviceVos: TemplateGroup[];
  templateId?: Id;
}) => HttpHelper.BASEPOST(Urls.SVAELIGHTGROUP(), body);

export const deleteTempGroup = (templateId: Id, query: TemplateQuery & { onlineFlag: 0 | 1 }) =>
  HttpHelper.BASEDELETE(Urls.DETELETEMPGROUP(templateId), query);

/** Lamps that fit a slot; bus controllers stand in the first room. */
export const getBindAbleDevice = (virtualDeviceType: string) =>
  HttpHelper.BASEGET<{ roomDevices?: SlotDeviceRoom[] }>(Urls.GETBINDABLEDEVICE(virtualDeviceType));

/** Without a `groupId` it makes the slot's group. */
export const lightBindDevice = (
  body: ElementRef & {
    groupId?: Id;
    groupName: string;
    multicastAddress: Id;
    onlineFlag: boolean;
    virtualDeviceType: string;
  },
) => HttpHelper.BASEPOST<{ groupId?: Id; detail?: FaultInfo }>(Urls.LIGHTBINDDEVICE(), body);

export const lightRemoveDevice = (groupId: Id, iotId: string, elementId: string, query: { onlineFlag: 0 | 1 }) =>
  HttpHelper.BASEDELETE<{ detail?: FaultInfo }>(Urls.LIGHTREMOVEDEVICE(groupId, iotId, elementId), query);

/** Whether any gateway of the home can do the cloud's work. */
export const getGatWayStatus = () => HttpHelper.BASEGET<{ hasOnlineGateway: boolean }>(Urls.GETGATWAYSTATUS());
