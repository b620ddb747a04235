import { CommonModal } from "../plugin/CommonModal";

export interface Question {
  title?: string;
  message?: string;
  /** "取消" */
  cancel?: string;
  /** "确认" */
  sure?: string;
}

/**
 * True when the user confirms. A dialog that the host closes by itself never answers, so ask before `runAction`, not
 * inside it. Take the ids first: another page may be open by the time of the answer.
 */
export const confirm = ({ title = "", message = "", cancel = "取消", sure = "确认" }: Question): Promise<boolean> =>
  new Promise((resolve) => {
    CommonModal.showAlert(title, message, [
      { text: cancel, onPress: () => resolve(false) },
      { text: sure, onPress: () => resolve(true) },
    ]);
  });
