import { BundlePlugin } from "../plugin/BundlePlugin";

/** Longer than a host takes to unmount a bundle: until then a second request would close the one below. */
const CLOSING_MS = 1000;

/** The mounted bundles, the one in front last. */
const stack: ShownBundle[] = [];

/** One opening of a bundle. The host closes whichever bundle is in front, so this one asks only while it is. */
export class ShownBundle {
  private isCloseDue = false;
  private askedAt = -Infinity;

  mount(): void {
    stack.push(this);
  }

  unmount(): void {
    stack.splice(stack.indexOf(this), 1);
    const below = stack.at(-1);
    // not while React unmounts; and the host may be closing all bundles at once
    if (below?.isCloseDue) setTimeout(below.close);
  }

  /** Under another bundle it waits until that has gone. A bundle that has closed does nothing. */
  readonly close = (): void => {
    this.isCloseDue = stack.at(-1) !== this;
    if (this.isCloseDue || Math.abs(Date.now() - this.askedAt) < CLOSING_MS) return;
    this.askedAt = Date.now();
    BundlePlugin.closeBundle();
  };
}

/** The bundles between the first one and the one in front close, each when it is uncovered. */
export function closeCoveredBundles(): void {
  for (const bundle of stack.slice(1, -1)) bundle.close();
}
