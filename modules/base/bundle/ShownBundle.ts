import { action, observable, reaction } from "mobx";
import { APPStateNotice, BundleNotice } from "../notice/AppNotices";
import { BundlePlugin } from "../plugin/BundlePlugin";
import { CommonModal } from "../plugin/CommonModal";

/** Longer than a host takes to unmount a bundle: until then a second request would close the one below. */
const CLOSING_MS = 1000;
/** Longer than a host takes to mount a bundle that it has announced. */
const OPENING_MS = 3000;

/** The mounted bundles, the one in front last. */
const stack = observable.array<ShownBundle>([], { deep: false });

/** What only the host knows, as it last told it. */
const host = observable({
  /** Which bundle it shows: it may not have mounted yet. A name tells nothing of a bundle that lies above itself. */
  shown: undefined as string | undefined,
  isInBackground: false,
});
let forgetting: ReturnType<typeof setTimeout> | undefined;

/** The host is bound to tell it only of a return, so a bundle that never comes must not keep the one below waiting. */
const setShown = action((name?: string): void => {
  host.shown = name;
  clearTimeout(forgetting);
  if (name !== undefined) forgetting = setTimeout(setShown, OPENING_MS);
});

BundleNotice.addStoreNotice({ onBundleOpen: ({ name }) => setShown(name) });
APPStateNotice.addStoreNotice({
  onAppActive: action(() => (host.isInBackground = false)),
  onAppBackground: action(() => (host.isInBackground = true)),
});

/** One opening of a bundle. This is the one place that knows which of them is in front. */
export class ShownBundle {
  /** What cancels each window that its pages show. */
  readonly windows = new Set<() => void>();
  private isCloseDue = false;
  private askedAt = -Infinity;
  private farewell = "";

  constructor(readonly name?: string) {}

  get isInFront(): boolean {
    return stack.at(-1) === this && (!host.shown || !this.name || host.shown === this.name);
  }

  /** The user sees it. */
  get isInSight(): boolean {
    return this.isInFront && !host.isInBackground;
  }

  /** Before its pages open. It begins in front, whatever was last heard. */
  @action mount(): void {
    stack.push(this);
    host.isInBackground = false;
    setShown();
  }

  @action unmount(): void {
    stack.remove(this);
    // bundles that close in turn tell it once
    for (const bundle of stack) if (bundle.farewell === this.farewell) bundle.farewell = "";
  }

  /**
   * The host closes whichever bundle is in front, so this one asks only while it is, and else waits until it is. A bundle
   * that has closed does nothing.
   */
  readonly close = (farewell = this.farewell): void => {
    this.isCloseDue = !this.isInFront;
    if (!this.isCloseDue && Math.abs(Date.now() - this.askedAt) < CLOSING_MS) return;
    this.farewell = farewell;
    if (this.isCloseDue) return;
    this.askedAt = Date.now();
    if (farewell) {
      CommonModal.closeAllAlert();
      CommonModal.showShort(farewell);
    }
    BundlePlugin.closeBundle();
  };

  closeIfDue(): void {
    if (this.isCloseDue && this.isInFront) this.close();
  }
}

// later, not while React unmounts; and the host may be closing all bundles at once
reaction(
  () => [stack.at(-1), host.shown],
  () => setTimeout(() => stack.at(-1)?.closeIfDue()),
);

/** The bundles between the first one and the one in front close, each when it is uncovered. */
export function closeCoveredBundles(): void {
  for (const bundle of stack.slice(1, -1)) bundle.close();
}
