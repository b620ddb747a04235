import { BUNDLE_NAMES } from "../../modules/base/constant/bundleNames";
import type { BundleManagerHost } from "../../modules/base/host/bundleManager";
import { bundleEvent } from "./events";
import type { Phone } from "./Phone";

/** Bundles lie over each other; all run in one runtime, and those below stay mounted. */
export class BundleManager implements BundleManagerHost {
  constructor(private readonly phone: Phone) {}

  /** A name that the program doesn't know opens nothing: names come from the cloud, too. */
  openBundle(name: string, params: string): void {
    if (!(BUNDLE_NAMES as readonly string[]).includes(name)) return;
    const below = this.phone.front;
    this.phone.screen.open(name, { params });
    if (below) this.phone.raise(bundleEvent("bundle_diddisappear", below));
    this.phone.raise(bundleEvent("bundle_didappear", name));
  }

  openOnlyBundle(name: string, params: string): void {
    this.openBundle(name, params);
  }

  /** The last one stays: a phone without a bundle would be out of the app. */
  closeBundle(): void {
    if (this.phone.screen.bundles.length > 1) this.close(1);
  }

  closeAllBundle(): void {
    this.close(this.phone.screen.bundles.length - 1);
  }

  private close(count: number): void {
    if (count === 0) return;
    for (let i = 0; i < count; i++) this.phone.screen.close();
    this.phone.raise(bundleEvent("bundle_didappear", this.phone.front));
  }
}
