import type { ThingPropertyMap, ThingValue } from "../host/types";
import { HttpHelper } from "./HttpHelper";
import type { DevicePurposeInfo } from "./records";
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
