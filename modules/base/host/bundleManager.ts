/** The name under which the host registers its bundle manager. */
export const BUNDLE_MANAGER = "RTNQVBundleManager";

/** Keeps the stack of bundles on screen. `params` is the JSON text that the opened bundle gets as its property `params`. */
export interface BundleManagerHost {
  openBundle(name: string, params: string): void;
  /** As `openBundle`, for the target of a cloud push. */
  openOnlyBundle(name: string, params: string): void;
  /** Closes the bundle in front; then raises "bundle_didappear" for the one below. */
  closeBundle(): void;
  /** Closes what lies over "main". */
  closeAllBundle(): void;
}
