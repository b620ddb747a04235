import { phone } from "../phone";
import { CommonModal } from "../plugin/CommonModal";
import { strings } from "../resource/strings";

/** Puts a text on the clipboard, and says so. */
export function copyText(text: string, toast: string = strings.copy_text): void {
  phone.copy(text);
  CommonModal.showShort(toast);
}
