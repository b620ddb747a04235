/*
 * Turns the host's calls for messages into state on the phone's screen: toasts, one loading text
 * and a collection of dialogs. The alert variants all end in the private alert, while prompts and
 * action sheets build their own record for the screen. No method waits for the user; the outcome
 * comes back later through the press callback stored with each button.
 */
import { runInAction } from "mobx";
import type { CommonHost } from "../../modules/base/host/common";
import type { Phone } from "./Phone";
import type { Dialog } from "./Screen";

type Press = Dialog["buttons"][number]["press"];

/** The host's dialogs, toasts and loading indicator; the phone's screen shows them. */
export class Common implements CommonHost {
  constructor(private readonly phone: Phone) {}

  private get screen() {
    return this.phone.screen;
  }

  showMessage(text: string, long: boolean): void {
    this.screen.toast(text, { long });
  }

  showSuccessMessage(kind: 0 | 1, text: string): void {
    this.screen.toast(text, { mark: kind === 1 ? "success" : "failure" });
  }

  /**
   * There is one text and no counter: a second call replaces the first, and a single
   * dismissLoading ends the indicator however many calls came before.
   */
  showLoading(text: string): void {
    runInAction(() => (this.screen.loading = text));
  }

  dismissLoading(): void {
    runInAction(() => (this.screen.loading = undefined));
  }

  private alert(
    texts: Pick<Dialog, "title" | "message" | "hasMarkup">,
    ...buttons: [text: string, press: Press][]
  ): void {
    // An empty text means "no such button": with "" and "确定" the dialog gets one button, and its
    // callback stays paired with its own text.
    const shown = buttons.filter(([text]) => text !== "").map(([text, press]) => ({ text, press }));
    this.screen.show({ kind: "alert", ...texts, buttons: shown });
  }

  showAlert(
    title: string,
    message: string,
    text1: string,
    text2: string,
    press1: () => void,
    press2: () => void,
  ): void {
    // The wrapping arrows call press1 and press2 without arguments, whatever a press is handed.
    this.alert({ title, message }, [text1, () => press1()], [text2, () => press2()]);
  }

  showDialog(
    title: string,
    message: string,
    text1: string,
    text2: string,
    _extra: string,
    press1: () => void,
    press2: () => void,
  ): void {
    this.showAlert(title, message, text1, text2, press1, press2);
  }

  showCustomDialog(
    title: string,
    message: string,
    text1: string,
    text2: string,
    press1: () => void,
    press2: () => void,
  ): void {
    this.alert({ title, message, hasMarkup: true }, [text1, () => press1()], [text2, () => press2()]);
  }

  showUpdateAlert(...args: Parameters<CommonHost["showAlert"]>): void {
    this.showAlert(...args);
  }

  singleAlert(title: string, message: string, text: string, press?: () => void): void {
    this.alert({ title, message }, [text, () => press?.()]);
  }

  closeAllAlert(): void {
    runInAction(() => this.screen.dialogs.clear());
  }

  showPrompt(title: string, message: string, text1: string, text2: string, press1: Press, press2: Press): void {
    const buttons = [
      { text: text1, press: press1 },
      { text: text2, press: press2 },
    ];
    this.screen.show({ kind: "prompt", title, message, buttons: buttons.filter(({ text }) => text !== "") });
  }

  showSinglePrompt(initialText: string, placeholder: string, text: string, press: Press): void {
    const buttons = [{ text, press }];
    this.screen.show({ kind: "prompt", title: "", message: "", initialText, placeholder, buttons });
  }

  showActionSheet(title: string, items: string[], action: (index: number) => void): void {
    // Unlike in alerts, empty texts stay in, so the index is the position in the caller's list:
    // for ["A", "", "C"] a press on C calls action(2).
    const buttons = items.map((text, index) => ({ text, press: () => action(index) }));
    this.screen.show({ kind: "sheet", title, message: "", buttons });
  }

  showUpdateDialogForKavo(): void {
    if (this.phone.world.user.newerApp === "none") return this.singleAlert("检查更新", "当前已是最新版本", "知道了");
    // Installing just marks the user's app as current, so the next check takes the branch above.
    const install = () => runInAction(() => (this.phone.world.user.newerApp = "none"));
    this.alert({ title: "发现新版本", message: "现在更新吗？" }, ["以后再说", () => {}], ["立即更新", install]);
  }
}
