import { confirmTasks } from "../../cloud/api/upgrade";
import { UPGRADE_RESULT } from "../../constant/upgrade";
import type { MqttOtaProgress } from "../../notice/messages";
import { CommonModal } from "../../plugin/CommonModal";
import { strings } from "../../resource/strings";

/** Has the cloud upgrade these devices. Whether it will. */
export const sendTasks = (devices: { iotId: string; taskId: string }[]): Promise<boolean> =>
  confirmTasks({ devices }).then(
    () => {
      CommonModal.showShort(strings.ota.taskSent);
      return true;
    },
    () => false,
  );

/** What a push says of a task; one without a status tells of progress. */
export const readPush = ({ params }: MqttOtaProgress) => ({
  step: 0,
  status: UPGRADE_RESULT.IN_PROGRESS as string,
  ...params,
});
