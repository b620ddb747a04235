import { CommonModal } from "../plugin/CommonModal";
import { strings } from "../resource/strings";

/** Asks for a name, and saves it unless it is empty. What fails is told to the user. */
export function askName(current: string, hint: string, save: (name: string) => Promise<unknown>): void {
  CommonModal.showSinglePrompt(current, hint, strings.sure_string, (name) => {
    if (!name) return CommonModal.showShort(hint);
    save(name).catch(showMessage);
  });
}

/** A failed answer's own explanation, where it has one. */
export const showMessage = (failure: { message?: string } | undefined): void => {
  if (failure?.message) CommonModal.showShort(failure.message);
};
