import { phone } from "../phone";
import { platform } from "../phone/platform";
import { hostModule } from "../host/modules";
import { ANDROID_APP_URL, IOS_APP_URL } from "../util/settings";

/** Nobody waits for `onPress`, so it may be asynchronous. */
export interface Button {
  text: string;
  onPress?: () => unknown;
}

export interface PromptButton {
  text: string;
  onPress?: (text: string) => unknown;
}

/** Where the app can be had, as the cloud answers with it. */
export interface AppLinks {
  androidPackageUrl?: string;
  iosPackageUrl?: string;
}

const host = () => hostModule("QVCommon");
const isAndroid = () => platform === "android";

/** See `onceClosed`. */
const waiting = new Set<() => void>();

/** The host wants an action for every button; a dialog's actions get no arguments. */
const press = (button?: Button) => () => void button?.onPress?.();
const enter = (button?: PromptButton) => (text: string) => void button?.onPress?.(text);

/**
 * Every toast and dialog of the app: the host draws them all. Dialogs take the cancelling button first, then the
 * confirming one; their actions may run after the page that opened them has closed.
 */
export class CommonModal {
  /** `onSelect` gets the index of the chosen item; it isn't called when the sheet is dismissed. */
  static showActionSheet(title: string, items: string[], onSelect: (index: number) => void): void {
    host().showActionSheet(title, items, onSelect);
  }

  static showAlert(title: string, message: string, [first, second]: Button[]): void {
    const texts = [first?.text ?? "", second?.text ?? ""] as const;
    if (isAndroid()) host().showDialog(title, message, ...texts, "", press(first), press(second));
    else host().showAlert(title, message, ...texts, press(first), press(second));
  }

  /** `markup` may hold line breaks and coloured spans. */
  static showCustomDialog(title: string, markup: string, [first, second]: Button[]): void {
    host().showCustomDialog(title, markup, first?.text ?? "", second?.text ?? "", press(first), press(second));
  }

  static singleAlert(title: string, message: string, text: string, onPress?: () => void): void {
    host().singleAlert(title, message, text, isAndroid() ? onPress : (onPress ?? press()));
  }

  static closeAlert(): void {
    CommonModal.closeAllAlert();
  }

  static closeAllAlert(): void {
    host().closeAllAlert();
    for (const giveUp of waiting) giveUp();
    waiting.clear();
  }

  /** Runs `giveUp` when the program next takes the dialogs away: none of them answers then. */
  static onceClosed(giveUp: () => void): void {
    waiting.add(giveUp);
  }

  /** Asks for a text. Of any number of buttons but two, only the first is shown. */
  static showPrompt(title: string, message: string, buttons: PromptButton[]): void {
    const [first, second] = buttons.length === 2 ? buttons : [undefined, buttons[0]];
    host().showPrompt(title, message, first?.text ?? "", second?.text ?? "", enter(first), enter(second));
  }

  /** Asks for a text, beginning with `initialText`. */
  static showSinglePrompt(
    initialText: string,
    placeholder: string,
    text: string,
    onPress: (text: string) => void,
  ): void {
    host().showSinglePrompt(initialText, placeholder, text, onPress);
  }

  static showUpdateAlert(message: string, [first, second]: Button[]): void {
    const module = hostModule(isAndroid() ? "QVCommon" : "SystemAgent");
    module.showUpdateAlert("", message, first?.text ?? "", second?.text ?? "", press(first), press(second));
  }

  /** Looks for a newer version of the app and offers it. */
  static showUpdateDialogForKavo(): void {
    host().showUpdateDialogForKavo();
  }

  static showShort(text: string): void {
    host().showMessage(text, false);
  }

  static showLong(text: string): void {
    host().showMessage(text, true);
  }

  /** Blocks touches until `dismissLoading`. */
  static showLoading(text: string): void {
    host().showLoading(text);
  }

  /** Hides whatever indicator is shown when the delay, in milliseconds, is over. */
  static dismissLoading(delay = 20): void {
    setTimeout(() => host().dismissLoading(), delay);
  }

  static showSuccessMessage(text: string): void {
    host().showSuccessMessage(1, text);
  }

  static showErrorMessage(text: string): void {
    host().showSuccessMessage(0, text);
  }

  /** Tells that the cloud wants a newer app, and leads to it. */
  static showShareTip(title = "", links?: AppLinks): void {
    const address = isAndroid() ? links?.androidPackageUrl || ANDROID_APP_URL : links?.iosPackageUrl || IOS_APP_URL;
    CommonModal.showAlert(title, "", [{ text: "去升级", onPress: () => phone.openAddress(address) }, { text: "取消" }]);
  }
}
