import { APPStateNotice } from "../../base/notice/AppNotices";
import type { Navigation } from "../../base/page/Navigation";
import { holdStore } from "../../base/page/holders";
import { BaseDeviceDetailStore } from "../../base/store/BaseDeviceDetailStore";
import { createStore } from "../../base/store/Store";
import type { Outcome } from "../../base/util/Outcome";
import { onWifiChange } from "../../kit/wifi/onWifiChange";
import { iotIdOf } from "./launch";
import { LockDetailStore } from "./LockDetailStore";

/** The lock of a page that a push has opened by itself, whichever lock the other stores hold. */
class PushedLockSource extends BaseDeviceDetailStore {
  /** A phone that the bell has woken may have no network yet: it asks again as soon as it may have one. */
  override initGetApiData(iotId: string): Promise<Outcome> {
    this.visit.onEnd(onWifiChange(() => this.record.hasFailed && void this.record.reload()));
    return super.initGetApiData(iotId);
  }
}

const PushedLockStore = createStore(PushedLockSource);
APPStateNotice.addStoreNotice(PushedLockStore);

interface Page {
  props: { navigation: Navigation; route: { params?: object } };
}

/**
 * For a page that needs no record of its lock: loads it beside all that the page does. The answer signs out a user whose
 * login has ended, and closes the bundle to one who has lost the lock.
 */
export function askForRights(page: Page): void {
  const iotId = iotIdOf(page);
  // the lock's home page lies below, in this bundle or under it
  if (iotId && iotId === LockDetailStore.iotId) void LockDetailStore.onAppActive();
  if (iotId && !page.props.navigation.canGoBack())
    holdStore(page, PushedLockStore, () => void PushedLockStore.initGetApiData(iotId));
}
