import { APPStateNotice } from "../../base/notice/AppNotices";
import type { Navigation } from "../../base/page/Navigation";
import { holdStore } from "../../base/page/holders";
import { BaseDeviceDetailStore } from "../../base/store/BaseDeviceDetailStore";
import { createStore } from "../../base/store/Store";
import { iotIdOf } from "./launch";
import { LockDetailStore } from "./LockDetailStore";

/** The lock of a page that a push has opened by itself, whichever lock the other stores hold. */
class PushedLockSource extends BaseDeviceDetailStore {
  /** A phone that the bell has woken may have no network yet, and the call has no button to ask again. */
  override async onCatchUp(): Promise<void> {
    await (this.record.hasFailed ? this.record.reload() : super.onCatchUp());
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
  if (iotId && iotId === LockDetailStore.iotId) void LockDetailStore.onCatchUp();
  if (iotId && !page.props.navigation.canGoBack())
    holdStore(page, PushedLockStore, () => void PushedLockStore.initGetApiData(iotId));
}
