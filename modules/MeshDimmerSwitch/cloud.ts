import { HttpHelper } from "../base/cloud/HttpHelper";
import type { Id } from "../base/cloud/records";
import type { SelectableDevice } from "../base/page/device/BaseSelectDeviceList";
import type { LookingProperty } from "../kit/lampGroup/findDevice";

export interface FindableLamp {
  iotId: string;
  /** Of a lamp group: its address, as decimal text. */
  deviceName?: string;
  /** Only a lamp group has one. */
  groupAddress?: Id | null;
  thingProperty?: LookingProperty | null;
}

/** A lamp or a lamp group that the knob can dim. */
export interface DimmerLamp extends SelectableDevice, FindableLamp {
  element?: string;
}

export interface DimmerLampRoom {
  roomId: Id;
  roomName: string;
  devices?: DimmerLamp[] | null;
}

export interface KnobBinding {
  /** The switch and its knob. */
  sceneIotId: string;
  sceneElementId: string;
  /** The lamp or the group. */
  iotId: string;
  /** Always the switch's own, also for a group. */
  multicastAddress: number;
}

export const getDimmerLightList = () => HttpHelper.BASEGET<DimmerLampRoom[] | null>("/kavo/v2/lightScene/lamps");

export const dimmerBindLight = (body: KnobBinding) => HttpHelper.BASEPOST("/kavo/v1/lightScene/bind/lamp", body);
