import { CommonModal } from "../plugin/CommonModal";
import { strings } from "../resource/strings";
import { Util } from "../util/nameRules";
import { runAction } from "./runAction";

const NO_EMOJI = "不能输入emoji哦";

/** Asks for a name, and saves it unless it is empty. What fails is told to the user. */
export function askName(current: string, hint: string, save: (name: string) => Promise<unknown>): void {
  CommonModal.showSinglePrompt(current, hint, strings.sure_string, (name) => {
    if (!name) return CommonModal.showShort(hint);
    void runAction({}, () => save(name));
  });
}

/** Asks for a name that isn't blank. `save` gets it as it was typed. */
export function askFilledName(current: string, hint: string, save: (name: string) => unknown): void {
  CommonModal.showSinglePrompt(current, hint, strings.sure_string, (name) => {
    if (Util.isNull(name)) CommonModal.showShort(hint);
    else save(name);
  });
}

/** As `askFilledName`, and the name may hold no emoji. */
export function askPlainName(current: string, hint: string, save: (name: string) => unknown): void {
  askFilledName(current, hint, (name) => (Util.isEmojiCharacter(name) ? CommonModal.showShort(NO_EMOJI) : save(name)));
}
