import { CommonModal } from "../plugin/CommonModal";
import { confirm } from "./confirm";

/** Dialogs to wait for. A dialog that the host closes by itself never answers. */
export const ModalUtil = {
  showLoading: (text: string) => CommonModal.showLoading(text),

  /** `text` tells in a toast what has come of it. */
  closeLoading(text?: string): void {
    CommonModal.dismissLoading();
    if (text) CommonModal.showShort(text);
  },

  /** True when the user confirms. */
  onTip: (title = "", message = "") => confirm({ title, message }),

  /** The text that the user confirms. */
  onInputTip: (initialText: string, placeholder: string, confirm: string) =>
    new Promise<string>((resolve) => {
      CommonModal.showSinglePrompt(initialText, placeholder, confirm, resolve);
    }),
};
