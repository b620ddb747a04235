import type * as React from "react";
import { leave } from "../../base/page/leave";
import type { Visit } from "../../base/store/Visit";
import { LoadingView } from "../../base/widget/state/LoadingView";
import type { LockBoundStore } from "./LockBoundStore";
import { LockDetailStore } from "./LockDetailStore";
import { LockPage } from "./LockPage";
import { WithLock } from "./WithLock";

/** A page on who may open the door. It shows nothing of another lock's, and nothing to whom the lock doesn't admit. */
export abstract class ManagePage<Stores extends object, Params extends object = object> extends LockPage<
  Stores,
  Params
> {
  protected abstract readonly store: LockBoundStore;
  /** A page below has opened the store, and clears it; unless a push has named this page. */
  protected readonly borrowsStore: boolean = false;
  /** Also for somebody to whom only this lock is shared. */
  protected readonly isForShared: boolean = false;

  /** The lock's visit when the page was last in sight. */
  private lastVisit?: Visit;

  /** Sheets and dialogs belong in here too: they must go when another lock comes to the front. */
  protected abstract renderBody(): React.ReactNode;

  /** Fills the store, which is empty and knows its lock. */
  protected begin(): void {}

  /** Another lock has been in front: a change that ended meanwhile was dropped, and isn't on the page. */
  protected onLockBack(): void {}

  override onShow(): void {
    if (this.lastVisit?.over && this.store.iotId === this.iotId) this.onLockBack();
    this.lastVisit = LockDetailStore.lock.visit;
  }

  override onOpen(): void {
    const { store } = this;
    if (!this.borrowsStore || !store.iotId || store.iotId !== this.iotId) this.hold(store, () => this.begin());
  }

  protected hold(store: LockBoundStore, begin: () => void): void {
    this.holdStore(store, () => {
      store.setLock(this.iotId);
      begin();
    });
  }

  /** The body is shown. Ask before offering anything in the title bar. */
  protected get isReady(): boolean {
    const { store, iotId } = this;
    const isOwn = store.iotId === iotId && (this.borrowsStore || this.holds(store));
    return (
      isOwn &&
      LockDetailStore.record.isLoaded &&
      LockDetailStore.iotId === iotId &&
      LockDetailStore.admits(this.isForShared)
    );
  }

  /** Leaves the page unless the user already has: for what ends some time after a tap. */
  protected close(): void {
    const { navigation } = this.props;
    if (navigation.isFocused() && (navigation.canGoBack() || this.isShown)) leave(navigation);
  }

  override renderContent(): React.ReactNode {
    return (
      <WithLock isForShared={this.isForShared}>{() => (this.isReady ? this.renderBody() : <LoadingView />)}</WithLock>
    );
  }
}
