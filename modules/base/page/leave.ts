import { BundlePlugin } from "../plugin/BundlePlugin";
import type { Navigation } from "./Navigation";

/** For a page that can be the first of its bundle: goes back one page, or there closes the bundle. */
export function leave(navigation: Navigation): void {
  if (navigation.canGoBack()) navigation.goBack();
  // a page that slides away still takes taps, and the one below it may be the first
  else if (navigation.isFocused()) BundlePlugin.closeBundle();
}
