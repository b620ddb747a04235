import { action, computed, observable, runInAction } from "mobx";
import { setTimeout } from "../timers";

export interface OpenBundle {
  id: number;
  name: string;
  unmount: () => void;
}

/** Any dialog of the host's: an alert, a prompt with a text field, or a sheet of choices. */
export interface Dialog {
  kind: "alert" | "prompt" | "sheet";
  title: string;
  message: string;
  /** The message may hold line breaks and coloured spans. */
  hasMarkup?: boolean;
  buttons: { text: string; press: (typed: string) => void }[];
  /** What a prompt's field shows first. */
  initialText?: string;
  placeholder?: string;
  /** It was left without a choice. */
  onDismiss?: () => void;
}

export interface OpenDialog extends Dialog {
  id: number;
}

export interface Toast {
  id: number;
  text: string;
  mark?: "success" | "failure";
}

/** Mounts a bundle on the screen; the browser and the tests each have their own way. */
export type Mount = (name: string, properties: object) => () => void;

const SHORT_TOAST = 2000;
const LONG_TOAST = 3500;

/** What the host has on screen: bundles, and its own dialogs, toasts and loading indicator over them. */
export class Screen {
  readonly bundles = observable.array<OpenBundle>([], { deep: false });
  readonly dialogs = observable.array<OpenDialog>([], { deep: false });
  readonly toasts = observable.array<Toast>([], { deep: false });
  /** Every toast so far. */
  readonly shownToasts: string[] = [];
  /** The indicator's text while it is shown. */
  @observable accessor loading: string | undefined;
  private count = 0;

  constructor(private readonly mount: Mount) {}

  @computed get front(): string {
    return this.bundles.at(-1)?.name ?? "";
  }

  /** `component` is what shows the bundle, where it isn't registered under the bundle's own name. */
  open(name: string, properties: object, component = name): void {
    // listed before it is mounted: a bundle may open the next one, or close, while it opens
    const bundle: OpenBundle = { id: ++this.count, name, unmount: () => {} };
    runInAction(() => this.bundles.push(bundle));
    bundle.unmount = this.mount(component, properties);
  }

  close(): void {
    runInAction(() => this.bundles.pop())?.unmount();
  }

  @action show(dialog: Dialog): void {
    this.dialogs.push({ ...dialog, id: ++this.count });
  }

  /** Closes the dialog first: its action may open the next one. */
  @action answer(dialog: OpenDialog, button: number, typed = ""): void {
    this.dialogs.remove(dialog);
    dialog.buttons[button]?.press(typed);
  }

  /** The back key, or a tap beside the dialog: a sheet or prompt closes without an answer; an alert stays. */
  @action dismiss(dialog: OpenDialog): void {
    if (dialog.kind === "alert") return;
    this.dialogs.remove(dialog);
    dialog.onDismiss?.();
  }

  @action toast(text: string, { long = false, mark }: { long?: boolean; mark?: Toast["mark"] } = {}): void {
    this.shownToasts.push(text);
    if (this.toasts.some((shown) => shown.text === text)) return;
    const toast = { id: ++this.count, text, mark };
    this.toasts.push(toast);
    setTimeout(
      action(() => this.toasts.remove(toast)),
      long ? LONG_TOAST : SHORT_TOAST,
    );
  }
}
