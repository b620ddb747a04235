import type { ApiResult } from "../../base/cloud/HttpHelper";
import type { ActionOptions } from "../../base/dialog/runAction";
import { strings } from "./resource/strings";

/** The cloud's answer to a change; none where the user has thought better of it. */
export type Reply = ApiResult | undefined;

/** The toasts of a change, for `runAction`: the answer's own message, else these texts. */
export const toasts = (done: string, failed: string): ActionOptions<Reply> => ({
  success: (reply) => reply && (reply.message || done),
  failure: failed,
});

/** How the deleting of a schedule runs. */
export const deleting = (scheduleId: string): ActionOptions<Reply> => ({
  key: `deleteSchedule ${scheduleId}`,
  loading: strings.deleting,
  ...toasts(strings.deleted, strings.deleteFailed),
});
