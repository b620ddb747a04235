/** The name under which the host registers its bundle manager. */
export const BUNDLE_MANAGER = "RTNQVBundleManager";

/**
 * Keeps the stack of bundles on screen. `params` is the JSON text that the opened bundle gets as its property `params`.
 *
 * A bundle opens above the one in front, not above a modal window of its page, which may be closing just then.
 */
export interface BundleManagerHost {
  openBundle(name: string, params: string): void;
  /** As `openBundle`, for the target of a cloud push. */
  openOnlyBundle(name: string, params: string): void;
  /**
   * Closes the bundle in front; then raises "bundle_didappear" for the one below. The host must unmount the closed bundle:
   * until then the program takes it to be in front.
   */
  closeBundle(): void;
  /** Closes what lies over "main". */
  closeAllBundle(): void;
}

/** What the host offers besides and no page has asked for so far. */
export interface SpareBundleManagerHost {
  getCurrentBundleName(): unknown;
}
