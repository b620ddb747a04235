import { holdStore, isHolder } from "../../base/page/holders";
import type { OwnBundle } from "../../base/store/ownBundle";
import { DozeZiduBleStore } from "./DozeZiduBleStore";
import { iotIdOf, launchOf } from "./launch";
import { type HomePage, LockDetailStore } from "./LockDetailStore";

interface Page {
  props: { navigation: OwnBundle; route: { params?: object } };
}

/**
 * Loads the page's lock into the stores and links to it, until the page closes. A later page may take the stores for its
 * own lock; when that one closes, this one's is loaded again.
 */
export function holdLock(page: Page, home?: HomePage): void {
  const { elementIdentifier, globalProductId } = launchOf(page);
  const pageDataBack = () => {
    const { lock, productInfo } = LockDetailStore;
    DozeZiduBleStore.initData(lock, String(globalProductId ?? productInfo.globalProductId ?? ""));
    void DozeZiduBleStore.startConnect();
    home?.pageDataBack();
  };
  holdStore(page, LockDetailStore, () => {
    LockDetailStore.initData({ pageDataBack, doorBellEvent: () => home?.doorBellEvent() });
    void LockDetailStore.initGetApiData(iotIdOf(page), elementIdentifier);
  });
  // the link ends last: what ends with the lock's visit may still have to tell the lock
  holdStore(page, DozeZiduBleStore, () => {});
}

/** Mostly the home page below has loaded the lock. But a push may name any page, while the stores hold another lock. */
export function needLock(page: Page): void {
  const isHeld = LockDetailStore.iotId !== "" && LockDetailStore.iotId === iotIdOf(page);
  if (!isHeld && !isHolder(page, LockDetailStore)) holdLock(page);
}
