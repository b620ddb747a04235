import { UtilPlugin } from "./UtilPlugin";

const needs = new Set<object>();
const apply = () => UtilPlugin.SetScreenAlwaysOn(needs.size > 0);

/** Keeps the screen on. Answers what ends this need of it: the screen goes dark again once nobody has any. */
export function keepScreenOn(): () => void {
  const need = {};
  needs.add(need);
  apply();
  return () => {
    if (needs.delete(need)) apply();
  };
}
