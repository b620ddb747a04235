import { path } from "./path";

// Paths of the cloud's REST service. The leading "/kavo" stays here; the request layer removes it.

export const SETDEVICEPROPERTY = (iotId: string) => path`/v1/dc/setDeviceProperty/${iotId}`;
export const INVOKETHINGSERVICE = (iotId: string) => path`/v3/devices/${iotId}/invokeThingService`;
export const GETDEVICEPURPOSEINFO = (iotId: string) => path`/v3/devices/${iotId}/purpose`;
export const GET_ACTIVATION_TIPS = (iotId: string) => path`/kavo/v1/moduleVersionTips/getTips/${iotId}`;
