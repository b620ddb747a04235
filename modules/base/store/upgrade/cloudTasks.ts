import { confirmTasks } from "../../cloud/api/upgrade";
import { UPGRADE_RESULT } from "../../constant/upgrade";
import { runAction } from "../../dialog/runAction";
import type { MqttOtaProgress } from "../../notice/messages";
import { strings } from "../../resource/strings";

/** Has the cloud upgrade these devices. Whether it will; a second tap meanwhile answers no. */
export async function sendTasks(devices: { iotId: string; taskId: string }[]): Promise<boolean> {
  const key = `upgrade ${devices.map(({ iotId }) => iotId).join()}`;
  const { ok } = await runAction({ key, success: strings.ota.taskSent, failure: false }, () =>
    confirmTasks({ devices }),
  );
  return ok;
}

/** What a push says of a task; one without a status tells of progress. */
export const readPush = ({ params }: MqttOtaProgress) => ({
  ...params,
  step: params.step ?? 0,
  status: params.status ?? UPGRADE_RESULT.IN_PROGRESS,
});
