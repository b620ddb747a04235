import { BUNDLE_MANAGER } from "../host/bundleManager";
import { hostModule } from "../host/modules";
import { System } from "../util/System";

const log = (operation: string, payload: unknown) => System.SystemPrintf("RTNQVBundleAdapter", operation, payload);

/** Opens and closes bundles. The opened bundle gets `params` as its pages' parameters; `firstPage` chooses among several. */
export class BundlePlugin {
  static openBundle(name: string, params: object = {}): void {
    log("openBundle", [name, params]);
    hostModule(BUNDLE_MANAGER).openBundle(name, JSON.stringify(params));
  }

  /**
   * Closes whichever bundle is in front; a delay, in milliseconds, can't be taken back. After an `await` that may be
   * another one: use `navigation.closeBundle`, or in a store `ownBundleOf`.
   */
  static closeBundle(delay?: number): void {
    log("closeBundle", "close");
    const close = () => hostModule(BUNDLE_MANAGER).closeBundle();
    if (delay === undefined) close();
    else setTimeout(close, delay);
  }

  static closeAllBundle(): void {
    log("closeAllBundle", "closeAll");
    hostModule(BUNDLE_MANAGER).closeAllBundle();
  }

  /** For the target of a cloud push. */
  static openOnlyBundle(name: string, params: object = {}): void {
    log("openOnlyBundle", [name, params]);
    hostModule(BUNDLE_MANAGER).openOnlyBundle(name, JSON.stringify(params));
  }
}
