type Action = () => void;
type TextAction = (text: string) => void;

/**
 * The host's toasts, dialogs and loading indicator. A press closes its dialog and calls one action, once; the page that
 * opened the dialog may have closed by then.
 *
 * They stand in a window of their own, above the modal windows of the page. One of those may be closing just then, and on
 * an iPhone it would take along whatever it had been made to present.
 */
export interface CommonHost {
  showMessage(text: string, long: boolean): void;
  /** Blocks touches until `dismissLoading`. */
  showLoading(text: string): void;
  dismissLoading(): void;
  /** iOS. */
  showAlert(title: string, message: string, text1: string, text2: string, action1: Action, action2: Action): void;
  /** Android; `extra` is always empty. */
  showDialog(
    title: string,
    message: string,
    text1: string,
    text2: string,
    extra: string,
    action1: Action,
    action2: Action,
  ): void;
  /** `markup` may hold line breaks and coloured spans. */
  showCustomDialog(title: string, markup: string, text1: string, text2: string, action1: Action, action2: Action): void;
  /** On Android the action may be missing. */
  singleAlert(title: string, message: string, text: string, action: Action | undefined): void;
  closeAllAlert(): void;
  showPrompt(
    title: string,
    message: string,
    text1: string,
    text2: string,
    action1: TextAction,
    action2: TextAction,
  ): void;
  showSinglePrompt(initialText: string, placeholder: string, text: string, action: TextAction): void;
  /** The action gets the index of the chosen item; it isn't called when the sheet is dismissed. */
  showActionSheet(title: string, items: string[], action: (index: number) => void): void;
  /** Android; on iOS `SystemAgentHost` offers it. */
  showUpdateAlert(title: string, message: string, text1: string, text2: string, action1: Action, action2: Action): void;
  /** Looks for a newer version of the app and offers it. */
  showUpdateDialogForKavo(): void;
  /** A toast with a mark: 1 success, 0 failure. */
  showSuccessMessage(kind: 0 | 1, text: string): void;
}

/** What the host offers besides and no page has asked for so far; the arguments are the host's own matter. */
export interface SpareCommonHost {
  openUrlInBrowser(...values: unknown[]): void;
  showForceAlert(...values: unknown[]): void;
}

export type SystemAgentHost = Pick<CommonHost, "showUpdateAlert">;
