import type { FaultInfo } from "../../dialog/ErrorCode";
import { HttpHelper } from "../HttpHelper";
import type { ElementRef, Id, OnlineStatus } from "../records";
import * as Urls from "../Urls";

// Lamps and keys that share a multicast address. `cloudOnLine`: the phone has no link to the mesh, so the cloud must do
// the work; false means that the phone has already done it.

/** What became of one device; a `statusCode` of 0 is success. */
export interface DeviceOutcome {
  nickName: string;
  fault: FaultInfo;
}

export interface BatchResult {
  detail?: DeviceOutcome[];
}

/** Devices by room; what a device record holds beyond its names is its reader's affair. */
export interface RoomOf<Device> {
  roomId: number;
  roomName: string;
  devices: Device[];
}

interface GroupChange {
  groupAddress: Id;
  devices: ElementRef[];
  cloudOnLine: boolean;
}

/** A free multicast address, another each time. */
export const getAddress = () => HttpHelper.BASEGET<{ groupAddress: Id }>(Urls.GETCASTADDREDD());
export const getCastAddress = () => HttpHelper.BASEGET<{ groupAddress: Id }>(Urls.GETCASTADDRESS());

export const getFaults = () => HttpHelper.BASEGET<FaultInfo[]>(Urls.GETFAULTS());

/** The lamps that could form a group, and an address for it. */
export const getDevicesInGroup = <Device extends ElementRef = ElementRef>() =>
  HttpHelper.BASEGET<{
    rooms?: RoomOf<Device>[];
    gatewayStatus?: OnlineStatus;
    groupAddress?: Id;
  }>(Urls.GET_DEVICES_IN_GROUP());

/** Makes a lamp group of its first lamp. */
export const lightGroup = (body: GroupChange) =>
  HttpHelper.BASEPOST<BatchResult & Partial<ElementRef>>(Urls.LIGHTGROUP(), body);

export const addLight = (groupIotId: string, body: GroupChange) =>
  HttpHelper.BASEPOST<BatchResult>(Urls.GROUPADD(groupIotId), body);

export const removeLight = (
  groupIotId: string,
  body: { memberIotIds: string[]; force: 0; cloudOnLine: boolean; elementId: string },
) => HttpHelper.BASEPOST<BatchResult>(Urls.GROUPREMOVE(groupIotId), body);

/** The keys that switch together with this one, and those that could. */
export const getDevicesAssociateControlList = <Device extends ElementRef = ElementRef>(
  iotId: string,
  elementId: string,
) =>
  HttpHelper.BASEGET<{ groupAddress?: Id; rooms?: RoomOf<Device>[] }>(
    Urls.GETDEVICESASSOCIATECONTROLLIST(iotId, elementId),
  );

export const saveAssociateControl = (iotId: string, elementId: string, body: GroupChange) =>
  HttpHelper.BASEPOST<BatchResult>(Urls.SAVEASSOCIATECONTROL(iotId, elementId), body);

export const delAssociateControl = (iotId: string, elementId: string, body: Omit<GroupChange, "groupAddress">) =>
  HttpHelper.BASEPOST<BatchResult>(Urls.DELASSOCIATECONTROL(iotId, elementId), body);
