import * as React from "react";
import { setTimeout } from "../../timers";

/** Time in which dialogs, toasts and the loading indicator fade; the style sheets know it too. */
const FADE_MS = 200;

/** What is shown, and for a moment what no longer is, so that it can fade. */
export function useLingering<Item>(items: readonly Item[]): { item: Item; isGone: boolean }[] {
  const [shown, setShown] = React.useState(items);
  const hasNew = items.some((item) => !shown.includes(item));
  const all = hasNew ? [...shown, ...items.filter((item) => !shown.includes(item))] : shown;
  if (hasNew) setShown(all);
  const hasGone = all.some((item) => !items.includes(item));
  React.useEffect(() => {
    if (!hasGone) return;
    const timer = setTimeout(() => setShown((now) => now.filter((item) => items.includes(item))), FADE_MS);
    return () => clearTimeout(timer);
  });
  return all.map((item) => ({ item, isGone: !items.includes(item) }));
}
