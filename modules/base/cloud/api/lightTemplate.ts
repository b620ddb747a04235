import type { FaultInfo } from "../../dialog/ErrorCode";
import { HttpHelper } from "../HttpHelper";
import type { ElementRef, Id } from "../records";
import * as Urls from "../Urls";

// Light groups of a room by template: slots of virtual devices that the user fills with lamps. `onlineFlag` is 1 or true
// when the phone has no link to the mesh, so that the cloud must do the work.

export interface TemplateSlot {
  groupId?: Id;
  groupName?: string;
  multicastAddress?: Id;
  virtualDeviceId?: Id;
  virtualDeviceCode?: string;
}

export interface TemplateDetail<Slot extends TemplateSlot = TemplateSlot> {
  spaceRoomPictureVos?: { pictureUrl: string }[];
  virtualDeviceVos?: Slot[];
}

/** A template of the cloud's own, or one made here: see `GROUPSOURCE`. */
interface TemplateQuery {
  templateSource: string;
}

export const getScreenList = () =>
  HttpHelper.BASEGET<{ iotId: string; nickName: string; roomName: string }[]>(Urls.GETSCREENLIST());

export const getSpacesList = <Space extends { lightGroupTemplateVos?: unknown[] }>() =>
  HttpHelper.BASEGET<Space[]>(Urls.GETSPECELIST());

export const getSpaceDetail = <Detail extends TemplateDetail>(spaceId: Id) =>
  HttpHelper.BASEGET<Detail>(Urls.GETSPACEDETAIL(spaceId));

export const getTempDetail = <Detail extends TemplateDetail>(templateId: Id, query: TemplateQuery & { spaceId: Id }) =>
  HttpHelper.BASEGET<Detail>(Urls.GETTEMPDETAIL(templateId), query);

/** Whether it can be deleted, and which mesh groups go with it. */
export const getTempStatus = (templateId: Id, query: TemplateQuery) =>
  HttpHelper.BASEGET<{ canBeDeleted: boolean; canNotDeleteMsg?: string; virtualDeviceVos?: TemplateSlot[] }>(
    Urls.GETTEMPSATUS(templateId),
    query,
  );

/** Names every slot that has a group; `templateId` for a template that exists. */
export const saveLightGroup = (body: {
  templateName: string;
  spaceId: Id;
  virtualDeviceVos: TemplateSlot[];
  templateId?: Id;
}) => HttpHelper.BASEPOST(Urls.SVAELIGHTGROUP(), body);

export const deleteTempGroup = (templateId: Id, query: TemplateQuery & { onlineFlag: 0 | 1 }) =>
  HttpHelper.BASEDELETE(Urls.DETELETEMPGROUP(templateId), query);

/** Lamps that fit a slot; bus controllers stand in the first room. */
export const getBindAbleDevice = <Room>(virtualDeviceType: string) =>
  HttpHelper.BASEGET<{ roomDevices?: Room[] }>(Urls.GETBINDABLEDEVICE(virtualDeviceType));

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
