import { isPlainObject } from "es-toolkit/predicate/isPlainObject";
import { isSuccess } from "../host/reply";
import { ModalUtil } from "./ModalUtil";

/** What a device's fault code means to the user; the cloud keeps the table. */
export interface FaultInfo {
  statusCode: number | string;
  faultTypeName: string;
  /** What the user can do about it. */
  repairTypeDesc?: string;
}

type Faults = (FaultInfo | null)[] | null;

/** What has come of a step for one of many devices; a `statusCode` of 0 is success. */
interface DeviceOutcome {
  nickName?: string;
  fault?: Partial<FaultInfo>;
}

interface BatchReply {
  code?: number | string;
  message?: string;
  result?: unknown;
}

/** Compares by type too: the number 3 isn't the text "3". */
const faultOf = (code: unknown, faults?: Faults) =>
  Array.isArray(faults) ? faults.find((fault) => fault && fault.statusCode === code) : undefined;

/** Who refused, and why, in the user's words; either may be unknown. */
export interface Refusal {
  nickName: string;
  fault: string;
}

/** The verdict on a step that many devices took: the first that failed fails it all. Nothing when all is done. */
export function refusalOf(reply?: BatchReply | null): Refusal | undefined {
  if (!isSuccess(reply)) return { nickName: "", fault: reply?.message || "操作失败" };
  const { detail } = (reply?.result ?? {}) as { detail?: (DeviceOutcome | null)[] };
  const outcomes = Array.isArray(detail) ? detail.map((outcome) => outcome ?? {}) : [];
  const failed = outcomes.find(({ fault }) => parseInt(String(fault?.statusCode), 10) !== 0);
  return failed && { nickName: failed.nickName ?? "", fault: failed.fault?.faultTypeName ?? "" };
}

/** Why a step over the mesh failed; empty for an unknown fault. The device's own verdict names it better than the mesh. */
export function meshFaultOf(answer: BatchReply, faults?: FaultInfo[] | null): string {
  const { code } = (answer.result ?? {}) as { code?: unknown };
  return faultOf(code || answer.code, faults)?.faultTypeName ?? "";
}

const isOmittedFromJson = (value: unknown) => value === undefined || ["function", "symbol"].includes(typeof value);

/** Turns codes into the words that the user sees. */
export const ErrorCode = {
  /** What went wrong. */
  transformCode: (code: unknown, faults?: Faults): string | null => faultOf(code, faults)?.faultTypeName ?? null,

  /** What helps against it. */
  transformCodeV2: (code: unknown, faults?: Faults): string | null => faultOf(code, faults)?.repairTypeDesc ?? null,

  /** Ends the loading indicator with the device's name and its fault, or with the fallback for an unknown one. */
  errorToast(code: unknown, deviceName?: string | null, fallback?: string | null, faults?: Faults): void {
    const fault = ErrorCode.transformCode(code, faults);
    ModalUtil.closeLoading(fault ? (deviceName ?? "") + fault : (fallback ?? ""));
  },

  /** The same verdict as one text. */
  errorToastLine(reply?: BatchReply | null): { code: 100 | 200; msg: string } {
    const refusal = refusalOf(reply);
    if (refusal) return { code: 100, msg: refusal.nickName + refusal.fault };
    return { code: 200, msg: reply?.message || "操作成功" };
  },

  /** Nothing to show: also 0, false, "null", an empty list, and a record that is empty as JSON. */
  isNull(value: unknown): boolean {
    if (!value || value === "null") return true;
    if (Array.isArray(value)) return value.length === 0;
    return isPlainObject(value) && Object.values(value).every(isOmittedFromJson);
  },
};
