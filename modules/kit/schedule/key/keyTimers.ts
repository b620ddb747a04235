import { CustomDaysPage } from "../CustomDaysPage";
import type { KeyTimerStores } from "./stores";
import { TimingDetailPage } from "./TimingDetailPage";
import { TimingListPage } from "./TimingListPage";

export { keyTimerStores } from "./stores";

class TimingCondition extends CustomDaysPage<KeyTimerStores> {
  protected override get repeat() {
    return this.props.keyTimers.TimerDetailStore.repeat;
  }
}

/** The timer pages of a key, of a wall switch or a gateway. The way in is "TimingListPage", with `iotId` and `elementId`. */
export const keyTimerPages = { TimingListPage, TimingDetailPage, TimingCondition };

declare module "../../../base/page/routes" {
  interface RouteTables {
    keyTimers: typeof keyTimerPages;
  }
}
