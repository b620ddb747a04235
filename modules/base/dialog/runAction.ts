import { hasCode } from "../host/reply";
import { CommonModal } from "../plugin/CommonModal";
import { once } from "../util/once";
import { attempt, DROPPED, type Failure, type Outcome } from "../util/Outcome";
import { withLoading } from "./withLoading";

/**
 * What a failure toasts. Nothing given: the answer's own message, if it has one. A text: that message, else the text.
 * A function: what it answers, so `() => "保存失败"` for a fixed text. `false`: nothing.
 */
export type FailureText = string | false | ((failure: Failure) => string | undefined);

export interface ActionOptions<Value> {
  /** Names action and target, as `deleteRoom ${roomId}`: a second tap does nothing while the first is under way. */
  key?: string;
  /** The text of the host's indicator; without it none is shown. */
  loading?: string;
  /** The toast of success. */
  success?: string | ((value: Value) => string | undefined);
  failure?: FailureText;
  /** Once it is over, the work still runs to its end, but shows no toast, and its outcome is dropped. */
  visit?: { readonly over: boolean };
  /** Asked at the end. True: no toast, because it would pass for that of the page in front. The outcome stays. */
  isSilent?: () => boolean;
}

/**
 * Runs what the user has asked for: once, under the indicator, with the toast of success or failure. `work` fails by a
 * refused request or by `refuse`. Never rejects: change fields, go back or close the bundle only when it is `ok`.
 */
export async function runAction<Value>(
  { key, loading, success, failure, visit, isSilent }: ActionOptions<Value>,
  work: () => Promise<Value>,
): Promise<Outcome<Value>> {
  const run = () => attempt(() => (loading === undefined ? work() : withLoading(loading, work)));
  const outcome = await (key === undefined ? run() : once(key, run));
  if (!outcome || visit?.over) return DROPPED;
  if (isSilent?.()) return outcome;
  if (outcome.ok) toast(typeof success === "function" ? success(outcome.value) : success);
  else showFailure(outcome.failure, failure);
  return outcome;
}

export function showFailure(failure: Failure, text?: FailureText): void {
  if (text === false) return;
  const words = typeof text === "function" ? text(failure) : failure.message || text;
  // for these codes the request layer has shown the message already
  if (!(hasCode(failure, 500, 1004) && words === failure.message)) toast(words);
}

function toast(text?: string): void {
  if (text) CommonModal.showShort(text);
}
