import type { ApiFailure, ApiResult } from "../../base/cloud/HttpHelper";
import { type FaultInfo, meshFaultOf, type Refusal, refusalOf } from "../../base/dialog/ErrorCode";
import { runAction } from "../../base/dialog/runAction";
import { isSuccess } from "../../base/host/reply";
import type { NativeResult } from "../../base/host/types";
import { refuse } from "../../base/util/Outcome";

/** The phone's link to the mesh, as the store of a panel or page knows it. */
export interface MeshLink {
  readonly isLinked: boolean;
  /** What the codes of refusals mean. */
  readonly faults: FaultInfo[];
}

/** A command to one device over the phone's own link. */
export interface MeshStep {
  /** Whom a refusal names. */
  nickName: string;
  take: () => Promise<NativeResult>;
}

/** Something new about who belongs to a mesh group. */
export interface GroupChange<Result = unknown> {
  steps: readonly MeshStep[];
  /** `cloudOnLine`: the cloud must do the work; else it takes note of what the phone has done. */
  tellCloud: (cloudOnLine: boolean) => Promise<Partial<ApiResult<Result>>>;
  /** The verdict on the cloud's answer, where that is no list of devices. */
  judge?: (reply: ApiFailure) => Refusal | undefined;
}

type Outcome<Result> = { done: { result: Result }; refusal?: undefined } | { done?: undefined; refusal: Refusal };

/**
 * Step by step over the mesh while the phone is linked, then in the cloud; without a link in the cloud alone. The first
 * refusal ends it. What was done before stays: the next try goes over it again.
 */
export async function changeGroup<Result>(link: MeshLink, change: GroupChange<Result>): Promise<Outcome<Result>> {
  const { isLinked } = link;
  for (const { nickName, take } of isLinked ? change.steps : []) {
    const answer = await take();
    if (isSuccess(answer)) continue;
    const fault = meshFaultOf(answer, link.faults);
    return { refusal: { nickName: fault && (nickName ?? ""), fault } };
  }
  const reply = await change.tellCloud(!isLinked).catch((failure: ApiFailure) => failure);
  const refusal = (change.judge ?? refusalOf)(reply);
  return refusal ? { refusal } : { done: { result: reply.result as Result } };
}

/**
 * The same as a step of an action or a bind loop, which it fails. The message is the fault alone, for a row that names its
 * device already; where nobody says why, it is empty and the caller's own text stands in. `namesDevice`: the device's name
 * stands before the fault.
 */
export async function changeOrRefuse<Result>(
  link: MeshLink,
  change: GroupChange<Result>,
  { namesDevice = false } = {},
): Promise<Result> {
  let code: ApiFailure["code"];
  const judge = (reply: ApiFailure) => {
    code = reply.code;
    if (isSuccess(reply) || namesDevice) return (change.judge ?? refusalOf)(reply);
    return { nickName: "", fault: reply.message ?? "" };
  };
  const { done, refusal } = await changeGroup(link, { ...change, judge });
  return done ? done.result : refuse({ code, message: (namesDevice ? refusal.nickName : "") + refusal.fault });
}

/** Changes a group before the user's eyes, and answers with nothing when it was refused. One change at a time for each device. */
export async function showGroupChange<Result>(
  { doing: loading, failed: failure }: { doing: string; failed: string },
  link: MeshLink & { iotId: string },
  change: GroupChange<Result>,
): Promise<{ result: Result } | undefined> {
  const options = { key: `change a mesh group ${link.iotId}`, loading, failure };
  const { ok, value } = await runAction(options, () => changeOrRefuse(link, change, { namesDevice: true }));
  return ok ? { result: value } : undefined;
}
