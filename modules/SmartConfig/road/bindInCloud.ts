import type { ApiFailure } from "../../base/cloud/HttpHelper";
import { isSuccess } from "../../base/host/reply";
import type { MeshNode } from "../../base/notice/messages";
import { type BindAnswer, type BindRecord, bindCloud, type MeshNodeInfo } from "../cloud";

const UNKNOWN: MeshNode = {
  networkKey: "",
  appKey: "",
  deviceUUID: "",
  name: "",
  unicastAddress: "",
  deviceKey: "",
  cid: 0,
  vid: 0,
  blacklisted: false,
  configComplete: false,
  security: "",
  elements: [],
};

/** A reported node as the cloud wants it: every field, and the UUID under both of its names. */
export function nodeInfoOf(node: Partial<MeshNode> = {}): MeshNodeInfo {
  const fields = Object.entries(UNKNOWN).map(([field, absent]) => [field, node[field as keyof MeshNode] ?? absent]);
  return { ...(Object.fromEntries(fields) as MeshNode), uuid: node.deviceUUID ?? "" };
}

/** Binds a device to the user. It has failed unless the answer has an `iotId`; `message` may say why. */
export async function bindInCloud(device: BindRecord): Promise<Partial<BindAnswer>> {
  try {
    const { code, message, result } = await bindCloud([device]);
    const answer = result?.[0] ?? { code, message };
    return isSuccess(answer) ? answer : { ...answer, iotId: "" };
  } catch (failure) {
    const { code, message } = failure as ApiFailure;
    return { code, message };
  }
}
