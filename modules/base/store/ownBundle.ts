/** The bundle of a page, as its `navigation` offers it. */
export interface OwnBundle {
  /** Tells this opening of the bundle from every other one: a push may open it a second time, above itself. */
  readonly opening: object;
  /**
   * Closes this bundle and never another: under one that a push has opened it waits until that has gone, and once closed
   * it does nothing. Use it after an `await`, where `BundlePlugin` would close whichever bundle is in front.
   * `farewell` is told as it closes, in place of its questions: toasts and dialogs lie over every bundle.
   */
  closeBundle(farewell?: string): void;
  /**
   * Ends the bundle's questions, cancels its windows, and goes back to its first page unless the one in front has its device
   * from its own route.
   */
  closeInnerPages?(): void;
}

const bundles = new WeakMap<object, OwnBundle>();

/** The bundle whose page has last taken the store with `holdStore`. Take it before an `await`. */
export const ownBundleOf = (store: object): OwnBundle | undefined => bundles.get(store);

export const setOwnBundle = (store: object, bundle: OwnBundle): void => void bundles.set(store, bundle);
