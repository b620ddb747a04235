import { HttpHelper } from "../base/cloud/HttpHelper";
import { path } from "../base/cloud/path";
import type { ElementRef, Id } from "../base/cloud/records";
import type { FaultInfo } from "../base/dialog/ErrorCode";
import type { ThingValue } from "../base/host/types";

/** A button of a key, and what it writes to the panel. */
export interface PanelProperty {
  identity: string;
  name?: string;
  value: ThingValue;
}

export interface PanelKey {
  element: string;
  /** Where the key and its motors meet in the mesh; none before the first motor. */
  groupAddress?: Id | null;
  panelPropertyList?: PanelProperty[] | null;
}

export interface BindableMotor extends ElementRef {
  /** The one that joins the group. */
  element: string;
  deviceName: string;
  nickName?: string;
  roomName?: string;
  iconUrl?: string;
  /** 1: the key drives it. */
  bind?: number | boolean;
}

export interface PanelBindRequest {
  curtainIotId: string;
  curtainElementId: string;
  groupAddress: Id;
  /** True: the cloud must change the group. False: the phone has done so over the mesh. */
  online: boolean;
}

export interface MotorBindRequest extends PanelBindRequest {
  curtainmotorIotId: string;
  curtainmotorElementId: string;
}

/** All motors of a key. */
export interface BoundMotorSet {
  curtainmotors: { curtainmotorIotId: string; curtainmotorElementId: null }[];
  groupAddress: Id;
  bind: 1;
}

/** One record, not a list as for lamps; a `statusCode` of 0 is success. */
export type BindResult = { detail?: Partial<FaultInfo> | null } | null;

export const getCurtainListInfo = (iotId: string, elementId: string) =>
  HttpHelper.BASEGET<BindableMotor[] | null>(
    path`/kavo/v1/devices/${iotId}/elements/${elementId}/curtainmotor/bindable`,
  );

export const bindCurtainDevice = (body: PanelBindRequest) =>
  HttpHelper.BASEPOST<BindResult>("/kavo/v1/devices/curtain/bind", body);

export const bindMotor = (body: MotorBindRequest) =>
  HttpHelper.BASEPOST<BindResult>("/kavo/v1/devices/curtainmotors/bind", body);

export const unbindMotor = (body: MotorBindRequest) =>
  HttpHelper.BASEPOST<BindResult>("/kavo/v1/devices/curtainmotors/unbind", body);

export const bindCurtain = (iotId: string, elementId: string, body: BoundMotorSet) =>
  HttpHelper.BASEPOST(path`/kavo/v1/devices/${iotId}/elements/${elementId}/curtainmotors/bound`, body);

/** The motors that didn't take a change over the mesh. */
export const reportBlutooth = (body: { details: (BindableMotor & { msg: string })[] }) =>
  HttpHelper.BASEPOST("/kavo/v1/curtain/report/mesh/error", body);
