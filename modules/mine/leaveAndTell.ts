import { leave } from "../base/page/leave";
import type { PageProps } from "../base/page/Navigation";

export interface ToldParams {
  /** Runs when the bar's back button leads back to the opener. A bundle's first page has none. */
  callBack?: () => void;
}

/** Goes back and tells the opener; as the bundle's first page, closes the bundle. */
export function leaveAndTell({ navigation, route }: PageProps<ToldParams>): void {
  const { callBack } = route.params;
  // launch parameters come from outside, and may hold anything under that name
  if (navigation.canGoBack() && typeof callBack === "function") callBack();
  leave(navigation);
}
