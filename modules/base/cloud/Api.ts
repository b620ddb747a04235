import type { ThingPropertyMap, ThingValue } from "../host/types";
import { dimens } from "../resource/dimens";
import { HttpHelper } from "./HttpHelper";
import type { DeviceInformation, DeviceLogRecord, DevicePurposeInfo } from "./records";
import * as Urls from "./Urls";

// The cloud calls that every bundle shares. Each returns the request's own promise: see `HttpHelper`.

// Devices

/** Fails with 9017 or 9201 when the device is offline. */
export const setDeviceProperties = (iotId: string, properties: ThingPropertyMap) =>
  HttpHelper.BASEPUT(
    Urls.SETDEVICEPROPERTY(iotId),
    Object.entries(properties).map(([identifier, value]) => ({ identifier, value })),
  );

export const invokeThingService = (iotId: string, call: { identifier: string; args: Record<string, ThingValue> }) =>
  HttpHelper.BASEPUT<{ data?: { result?: string } }>(Urls.INVOKETHINGSERVICE(iotId), call);

/** Fails with 403 when the user has no right to the device. */
export const getDevicePurposeInfo = (iotId: string, query: { elementId?: string }) =>
  HttpHelper.BASEGET<DevicePurposeInfo>(Urls.GETDEVICEPURPOSEINFO(iotId), query);

export const getActivationTips = (iotId: string) =>
  HttpHelper.BASEGET<{ showTips?: boolean; tips?: string }>(Urls.GET_ACTIVATION_TIPS(iotId));

export const getDeviceInformation = (iotId: string, query = {}) =>
  HttpHelper.BASEGET<DeviceInformation>(Urls.GETDEVICEINFORMATION(iotId), query);

export const setUpdateDeviceInformation = (iotId: string, information: { nickName: string }) =>
  HttpHelper.BASEPUT(Urls.UPDATEDEVICEINFORMATION(iotId), information);

/** Name, room or use of one element of a device. */
export const setDeviceUseExtras = (
  iotId: string,
  elementId: string,
  extras: { nickName?: string; roomId?: string; purposeId?: string },
) => HttpHelper.BASEPUT(Urls.SETDEVICEUSEEXTRAS(iotId, elementId), extras);

/** Deletes an own device, drops a shared one, dissolves a lamp group. */
export const deleteDevice = (iotId: string, query = {}) => HttpHelper.BASEDELETE(Urls.DELETEDEVICE(iotId), query);

export const getDeviceLogActionList = (iotId: string, page: number, size: number, element = "") =>
  HttpHelper.BASEGET<{ data?: DeviceLogRecord[] } | null>(Urls.GETDEVICELOGACTIONLIST(iotId), {
    pageNum: String(page),
    pageSize: String(size),
    element,
  });

/** Changes the cloud's copy alone; nothing reaches the device. */
export const onlySetDeviceProperty = (iotId: string, identifier: string, value: ThingValue) =>
  HttpHelper.BASEPOST(Urls.ONLYSETDEVICEPROPERTY(iotId), { iotId, identifier, value });

/** What the cloud says to a version of the app that it no longer lets in; nothing when all is well. */
export interface VersionRefusal {
  loginMessage?: string;
  androidPackageUrl?: string;
  iosPackageUrl?: string;
}

export const checkMobile = (body: { mobileNo: string }) =>
  HttpHelper.BASEPOST<VersionRefusal | null>(
    Urls.CHECKMOBILE(),
    body,
    dimens.isAndroid ? undefined : { Authorization: "" },
  );
