import type { ApiFailure, ApiResult } from "../../base/cloud/HttpHelper";
import { type FaultInfo, meshFaultOf, type Refusal, refusalOf } from "../../base/dialog/ErrorCode";
import { runAction } from "../../base/dialog/runAction";
import { isSuccess } from "../../base/host/reply";
import type { NativeResult } from "../../base/host/types";
import { refuse } from "../../base/util/Outcome";

/** The phone's link to the mesh, as the store of a panel or page knows it. */
export interface GroupLink {
  readonly isLinked: boolean;
  /** What the codes of refusals mean. */
  readonly faults: FaultInfo[];
  /** Whether the home no longer has a device that once joined. */
  readonly isGone?: (deviceName: string) => boolean;
}

/** A command to one device over the phone's own link. */
export interface MeshStep {
  /** Whom a refusal names. */
  nickName: string;
  take: () => Promise<NativeResult>;
  /** Of a device that joins: how it leaves again. */
  undo?: MeshStep;
  /** Of a device that leaves again. */
  deviceName?: string;
}

/** Something new about who belongs to a mesh group. */
export interface GroupChange<Result = unknown> {
  steps: readonly MeshStep[];
  /** Kept from one try to the next until the cloud has accepted one: how those leave who have joined in them. */
  leftovers?: Set<MeshStep>;
  /** `cloudOnLine`: the cloud must do the work; else it takes note of what the phone has done. */
  tellCloud: (cloudOnLine: boolean) => Promise<Partial<ApiResult<Result>>>;
  /** The verdict on the cloud's answer, where that is no list of devices. */
  judge?: (reply: ApiFailure) => Refusal | undefined;
}

/**
 * Step by step over the mesh while the phone is linked, then in the cloud; without a link in the cloud alone. The first
 * refusal fails the action or the bind loop that asks. What was done before stays: the next try goes over it again.
 *
 * The message is the fault alone, for a row that names its device already; where nobody says why, it is empty and the
 * caller's own text stands in. `namesDevice`: the device's name stands before the fault.
 */
export async function changeGroup<Result>(
  { isLinked, faults, isGone }: GroupLink,
  { steps, leftovers = new Set(), tellCloud, judge = refusalOf }: GroupChange<Result>,
  { namesDevice = false } = {},
): Promise<Result> {
  const wordsOf = ({ nickName, fault }: Refusal) => (namesDevice ? (nickName ?? "") : "") + fault;
  for (const step of isLinked ? [...leftovers, ...steps] : []) {
    const answer = await step.take();
    // a deleted device may not hear any more
    if (!isSuccess(answer) && step.deviceName && isGone?.(step.deviceName)) continue;
    const fault = meshFaultOf(answer, faults);
    if (!isSuccess(answer)) refuse({ message: fault && wordsOf({ nickName: step.nickName, fault }) });
    leftovers.delete(step);
    if (step.undo) leftovers.add(step.undo);
  }
  const reply = await tellCloud(!isLinked).catch((failure: ApiFailure) => failure);
  const { code, message = "" } = reply;
  if (!isSuccess(reply) && !namesDevice) refuse({ code, message });
  const refusal = judge(reply);
  if (refusal) refuse({ code, message: wordsOf(refusal) });
  return reply.result as Result;
}

/**
 * Changes a group before the user's eyes, and answers with nothing when it was refused. One change at a time for each
 * device. `afterwards` belongs to the change: the indicator stays until then.
 */
export async function showGroupChange<Result>(
  { doing: loading, failed: failure }: { doing: string; failed: string },
  link: GroupLink & { iotId: string },
  change: GroupChange<Result>,
  afterwards?: () => Promise<unknown>,
): Promise<{ result: Result } | undefined> {
  const { ok, value } = await runAction({ key: `change a mesh group ${link.iotId}`, loading, failure }, async () => {
    const result = await changeGroup(link, change, { namesDevice: true });
    await afterwards?.();
    return result;
  });
  return ok ? { result: value } : undefined;
}
