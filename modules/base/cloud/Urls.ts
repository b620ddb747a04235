import { path } from "./path";

// Paths of the cloud's REST service. The leading "/kavo" stays here; the request layer removes it.

export const SETDEVICEPROPERTY = (iotId: string) => path`/v1/dc/setDeviceProperty/${iotId}`;
export const INVOKETHINGSERVICE = (iotId: string) => path`/v3/devices/${iotId}/invokeThingService`;
export const GETDEVICEPURPOSEINFO = (iotId: string) => path`/v3/devices/${iotId}/purpose`;
export const GET_ACTIVATION_TIPS = (iotId: string) => path`/kavo/v1/moduleVersionTips/getTips/${iotId}`;
export const GETDEVICEINFORMATION = (iotId: string) => path`/kavo/v1/dc/deviceInfo/${iotId}/get`;
export const UPDATEDEVICEINFORMATION = (iotId: string) => path`/v1/dc/deviceInfo/${iotId}/set`;
export const SETDEVICEUSEEXTRAS = (iotId: string, elementId: string) => path`/v1/device_extras/${iotId}/${elementId}`;
export const DELETEDEVICE = (iotId: string) => path`/v3/devices/${iotId}`;
export const GETDEVICELOGACTIONLIST = (iotId: string) => path`/v1/devices/${iotId}/log`;
export const ONLYSETDEVICEPROPERTY = (iotId: string) => path`/v1/dc/devices/${iotId}/thing/property`;
export const CHECKMOBILE = () => path`/kavo/auth/checkMosShare`;
