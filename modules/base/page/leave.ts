import { BundlePlugin } from "../plugin/BundlePlugin";
import type { Navigation } from "./Navigation";

/** For a page that can be the first of its bundle: goes back one page, or there closes the bundle. */
export function leave(navigation: Navigation): void {
  if (navigation.canGoBack()) navigation.goBack();
  else BundlePlugin.closeBundle();
}
