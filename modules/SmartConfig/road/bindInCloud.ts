import { isSuccess } from "../../base/host/reply";
import type { MeshNode } from "../../base/notice/messages";
import { attempt } from "../../base/util/Outcome";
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
  blacklisted: 0,
  configComplete: false,
  security: "",
  elements: [],
};

/** A reported node as the cloud wants it: every field, and the UUID under both of its names. */
export function nodeInfoOf(node?: Partial<MeshNode> | null): MeshNodeInfo {
  const fields = Object.entries(UNKNOWN).map(([field, absent]) => [field, node?.[field as keyof MeshNode] ?? absent]);
  return { ...(Object.fromEntries(fields) as MeshNode), uuid: node?.deviceUUID ?? "" };
}

/** Binds a device to the user. It has failed unless the answer has an `iotId`; `message` may say why. */
export async function bindInCloud(device: BindRecord): Promise<Partial<BindAnswer>> {
  const { value: reply, failure } = await attempt(() => bindCloud([device]));
  if (!reply) return { code: failure?.code, message: failure?.message };
  const answer = reply.result?.[0] ?? { code: reply.code, message: reply.message };
  return isSuccess(answer) ? answer : { ...answer, iotId: "" };
}
