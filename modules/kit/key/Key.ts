import type { ElementRef } from "../../base/cloud/records";
import { MESHBLUTOOTHLINKSTATUS, type MeshLinkStatus } from "../../base/constant/link";
import type { MeshElement } from "../lampGroup/steps";

/** A key of a wall switch or a gateway, as its panel hands it to "BindLampPage" and "MultiControlPage". */
export interface Key extends ElementRef {
  deviceName: string;
  /** Of the whole device; a fault of the key begins with it. */
  deviceNickName: string;
  /** The panel's link as it is now. */
  meshBlutoothLink: () => MeshLinkStatus;
  /** What the key does has changed: its panel loads it again, and the change lasts until then. */
  callBack: () => unknown;
}

/** What the cloud's record of a key says of its duties. A key drives a lamp or is linked with others, never both. */
export interface KeyGroupInfo {
  isExistLightGroup?: boolean;
  isExistMultiControl?: boolean;
  boundDeviceName?: string | null;
}

export const isLinked = (key: Key): boolean => key.meshBlutoothLink() === MESHBLUTOOTHLINKSTATUS.link_success;

export const isSameKey = (one: ElementRef | undefined, other: ElementRef): boolean =>
  one?.iotId === other.iotId && one.elementId === other.elementId;

/** A key or a lamp, for a step over the mesh. */
export const meshElementOf = (record: Pick<Key, "deviceName" | "elementId" | "deviceNickName">): MeshElement => ({
  deviceName: record.deviceName,
  elementId: record.elementId,
  nickName: record.deviceNickName ?? "",
});
