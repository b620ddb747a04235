import { BundleNotice } from "../notice/AppNotices";
import { BundlePlugin } from "../plugin/BundlePlugin";

/** Longer than a host takes to cover the page: until then the second tap of a double tap still lands on it. */
const OPENING_MS = 1000;
let opening = { target: "", at: -Infinity };

BundleNotice.addStoreNotice({ onBundleOpen: () => void (opening.target = "") });

/** Opens a bundle for a tap, once however quickly the same thing is tapped again. */
export function openBundle(name: string, params: object = {}): void {
  const target = name + JSON.stringify(params);
  if (target === opening.target && Date.now() - opening.at < OPENING_MS) return;
  BundlePlugin.openBundle(name, params);
  opening = { target, at: Date.now() };
}
