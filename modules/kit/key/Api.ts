import type { BatchResult, RoomOf } from "../../base/cloud/api/meshGroup";
import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { Id } from "../../base/cloud/records";
import type { ListedLamp } from "../lampGroup/members";

// `isCloudOnLine`: the phone has no link to the mesh, so the cloud must do the work; false means that the phone has done it.

/** What a key can drive: a lamp, a loop of a bus controller, or a lamp group. */
export interface BindLampEntry extends ListedLamp {
  /** The key drives it. */
  selected: boolean;
  lightGroup?: boolean;
  /** Where a lamp group listens. */
  groupAddress?: Id;
  /** The members of a lamp group, once they have been asked for. */
  subDevices?: ListedLamp[];
}

export interface BindableLamps {
  rooms?: RoomOf<BindLampEntry>[];
  /** Where the key speaks to a single lamp. */
  groupAddress?: Id;
  /** The group that the cloud keeps for the key's binding. */
  lightGroupIotId?: string;
}

export const getBindAble = (iotId: string, elementId: string) =>
  HttpHelper.BASEGET<BindableLamps>(path`/kavo/v2/devices/${iotId}/elements/${elementId}/lamp/bindable`);

/** Replaces the earlier binding. Answers with the group of the new one. */
export const bind = (
  iotId: string,
  elementId: string,
  body: { iotIds: string[]; groupAddress: Id; isCloudOnLine: boolean; elementId: string },
) =>
  HttpHelper.BASEPOST<(BatchResult & { iotId?: string }) | null>(
    path`/kavo/v2/devices/${iotId}/elements/${elementId}/bind`,
    body,
  );

export const remove = (
  lightGroupIotId: string,
  memberIotId: string,
  body: { powerswitchIotId: string; powerswitchElementId: string; isCloudOnLine: boolean; elementId: string },
) => HttpHelper.BASEPOST(path`/kavo/v2/devices/${lightGroupIotId}/group/members/${memberIotId}/remove`, body);

export const getLampMember = (groupIotId: string) =>
  HttpHelper.BASEGET<ListedLamp[] | null>(path`/kavo/v1/devices/${groupIotId}/lamp`);
