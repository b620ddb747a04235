import { device } from "../device";
import { CommonModal } from "../plugin/CommonModal";
import { strings } from "../resource/strings";

/** Puts a text on the clipboard, and says so. */
export function copyText(text: string): void {
  device.copy(text);
  CommonModal.showShort(strings.copy_text);
}
