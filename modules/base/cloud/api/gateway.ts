import { HttpHelper } from "../HttpHelper";
import * as Urls from "../Urls";

export interface GatewayRecord {
  iotId: string;
  nickName: string;
  iconUrl: string;
  roomName: string;
}

/** A device that could move under a gateway. */
export interface AvailableDevice {
  iotId: string;
  deviceNickName: string;
  overview: string;
  productImageUrl: string;
}

/** The gateways that can carry a mesh device to the cloud. */
export const getGateways = (iotId: string) =>
  HttpHelper.BASEGET<{ roomName: string; roomId: number; gateways: GatewayRecord[] }[]>(Urls.GET_GATEWAYS(iotId));

export const changeGateway = (deviceIotId: string, gatewayIotId: string) =>
  HttpHelper.BASEPOST(Urls.CHANGE_GATEWAY(deviceIotId, gatewayIotId), {});

export const getAvailableDevices = (gatewayIotId: string) =>
  HttpHelper.BASEGET<AvailableDevice[]>(Urls.GET_AVAILABLE_DEVICES(gatewayIotId));
