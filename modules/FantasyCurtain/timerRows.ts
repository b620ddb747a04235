import type { Navigation } from "../base/page/Navigation";
import type { CurtainStore } from "../kit/curtain/CurtainStore";
import { needOnline } from "../kit/curtain/needOnline";
import { strings } from "./strings";

/** Text and press of the two cards that lead to schedules and countdown, on the panel and in the settings alike. */
export function timerRows(store: CurtainStore, navigation: Navigation) {
  const { hasTiming, hasCountDown } = store.timers;
  const row = (isSet: boolean, route: "TimingList" | "CountDownPage" | "SetCountDown") => ({
    title: isSet ? strings.isSet : strings.isNotSet,
    onPressEvent: () => needOnline(store) && navigation.navigate(route),
  });
  return {
    timing: row(hasTiming.value, "TimingList"),
    countDown: row(hasCountDown.value, hasCountDown.value ? "CountDownPage" : "SetCountDown"),
  };
}
