import type { BatchResult, RoomOf } from "../../base/cloud/api/meshGroup";
import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { ElementRef, Id } from "../../base/cloud/records";
import type { CustomModal, CustomModalBody } from "../light/modes";
import type { LookingProperty } from "../lampGroup/findDevice";
import type { ListedLamp } from "../lampGroup/members";

// `cloudOnLine`: the phone has no link to the mesh, so the cloud must do the work; false means that the phone has done it.

/** A wall-switch key that can drive a lamp. */
export interface BindableSwitchKey extends ElementRef {
  deviceName: string;
  nickName: string;
  image: string;
  roomName: string;
  /** It drives this one. */
  selected: boolean;
  lookingDeviceThingProperty?: LookingProperty;
}

export interface GroupBindableSwitches {
  /** Where the keys speak and the lamps listen. */
  groupAddress: string;
  lightGroupIotId: string;
  rooms?: RoomOf<BindableSwitchKey>[];
}

/** A lamp that is or could be a member of a light group. */
export interface BindLampEntry extends ListedLamp {
  selected: boolean;
}

export interface LightGroupMembers {
  rooms?: RoomOf<BindLampEntry>[];
  lightGroupSwitches?: { deviceName: string; element: string; nickName: string }[];
}

const records = (iotId: string) => path`/kavo/v1/devices/${iotId}/color/record`;
const record = (iotId: string, id: Id) => path`/kavo/v1/devices/${iotId}/color/record/${id}`;

/** Light modes that the user has saved. */
export const getModals = (iotId: string) => HttpHelper.BASEGET<CustomModal[] | null>(records(iotId));
export const recordModal = (iotId: string, body: CustomModalBody) =>
  HttpHelper.BASEPUT<{ id: Id }>(records(iotId), body);
export const editScene = (iotId: string, id: Id, body: CustomModalBody) => HttpHelper.BASEPOST(record(iotId, id), body);
export const deleteScene = (iotId: string, id: Id) => HttpHelper.BASEDELETE(record(iotId, id));

export const bindAbleSwitch = (iotId: string) =>
  HttpHelper.BASEGET<GroupBindableSwitches>(path`/kavo/v2/devices/${iotId}/switch/bindable`);

/** Answers with the light group that now carries the keys. */
export const lampBindSwitch = (
  iotId: string,
  body: {
    switchList: { switchIotId: string; switchElement: string }[];
    groupAddress: string;
    cloudOnLine: boolean;
  },
) => HttpHelper.BASEPOST<BatchResult & { iotId?: string }>(path`/kavo/v2/devices/${iotId}/bind`, body);

/** Releases a key. */
export const remove = (
  lightGroupIotId: string,
  switchIotId: string,
  elementId: string,
  body: { cloudOnLine: boolean },
) =>
  HttpHelper.BASEPOST<BatchResult>(
    path`/kavo/v2/devices/${lightGroupIotId}/switch/${switchIotId}/${elementId}/remove`,
    body,
  );

export const getDevicesInGroup = (groupIotId: string) =>
  HttpHelper.BASEGET<LightGroupMembers>(path`/kavo/v2/devices/${groupIotId}/lamp/bindable`);
