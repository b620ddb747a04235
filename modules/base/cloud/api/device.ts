import type { ThingPropertyMap, ThingValue } from "../../host/types";
import { HttpHelper } from "../HttpHelper";
import type { DeviceInformation, DeviceLogRecord, DevicePurposeInfo, Id } from "../records";
import * as Urls from "../Urls";

export interface ThingServiceCall {
  identifier: string;
  args: Record<string, ThingValue>;
}

/** Fails with 9017 or 9201 when the device is offline. */
export const setDeviceProperties = (iotId: string, properties: ThingPropertyMap) =>
  HttpHelper.BASEPUT(
    Urls.SETDEVICEPROPERTY(iotId),
    Object.entries(properties).map(([identifier, value]) => ({ identifier, value })),
  );

/** The service's output is the JSON text in `data.result`. */
export const invokeThingService = (iotId: string, call: ThingServiceCall) =>
  HttpHelper.BASEPUT<{ data?: { result?: string } }>(Urls.INVOKETHINGSERVICE(iotId), call);

/** Tells the cloud a value that the phone has read from a device which the cloud can't reach; nothing is written to it. */
export const onlySetDeviceProperty = (iotId: string, identifier: string, value: ThingValue) =>
  HttpHelper.BASEPOST(Urls.ONLYSETDEVICEPROPERTY(iotId), { iotId, identifier, value });

/** Fails with 403 when the user has no right to the device. */
export const getDevicePurposeInfo = (iotId: string, query: { elementId?: string }) =>
  HttpHelper.BASEGET<DevicePurposeInfo>(Urls.GETDEVICEPURPOSEINFO(iotId), query);

/** How to wake a device that sleeps. */
export const getActivationTips = (iotId: string) =>
  HttpHelper.BASEGET<{ showTips?: boolean; tips?: string }>(Urls.GET_ACTIVATION_TIPS(iotId));

export const getDeviceInformation = (iotId: string, query?: object) =>
  HttpHelper.BASEGET<DeviceInformation>(Urls.GETDEVICEINFORMATION(iotId), query);

export const setUpdateDeviceInformation = (iotId: string, body: { nickName: string }) =>
  HttpHelper.BASEPUT(Urls.UPDATEDEVICEINFORMATION(iotId), body);

/** Changes what one element is called, where it is, or what it is used for. */
export const setDeviceUseExtras = (
  iotId: string,
  elementId: string,
  body: { nickName: string } | { roomId: Id } | { purposeId: Id | undefined },
) => HttpHelper.BASEPUT(Urls.SETDEVICEUSEEXTRAS(iotId, elementId), body);

/** Also dissolves a lamp group, and gives back a shared device. */
export const deleteDevice = (iotId: string, query?: object) => HttpHelper.BASEDELETE(Urls.DELETEDEVICE(iotId), query);

/** The records of those among the devices that the cloud has. */
export const batchQueryDevices = <Found>(iotIds: string[]) =>
  HttpHelper.BASEPOST<Found[] | null>(Urls.BATCH_QUERY_DEVICES(), { iotIds });

/** The server's time, for a device with a clock: in seconds or in milliseconds. */
export const clockSync = (iotId: string) =>
  HttpHelper.BASEGET<{ timestamp?: number | string | null } | null>(Urls.CLOCKSYNC(iotId));

/** Pages count from 1. */
export const getDeviceLogActionList = (iotId: string, pageNum: number, pageSize: number, element = "") =>
  HttpHelper.BASEGET<{ data?: (DeviceLogRecord | null)[] | null } | null>(Urls.GETDEVICELOGACTIONLIST(iotId), {
    pageNum: String(pageNum),
    pageSize: String(pageSize),
    element,
  });

/** What `cleanConfigs` would remove, in words. */
export const getConfigs = (iotId: string) => HttpHelper.BASEGET<string[]>(Urls.CONFIGS(iotId));

export const cleanConfigs = (iotId: string) => HttpHelper.BASEPOST(Urls.CLEAN(iotId));
