import type { Navigation } from "./Navigation";

/** Goes back one page; the first page of a bundle closes the bundle. A page that has been left does nothing. */
export function leave(navigation: Navigation): void {
  if (!navigation.isFocused()) return;
  if (navigation.canGoBack()) navigation.goBack();
  else navigation.closeBundle();
}
