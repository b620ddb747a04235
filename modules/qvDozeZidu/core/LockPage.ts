import { setLoadingAside } from "../../base/dialog/withLoading";
import { BasePage } from "../../base/page/BasePage";
import type { FromLaunch } from "../../base/page/routes";
import { askForRights } from "./askForRights";
import type { DozeZiduBleSource } from "./DozeZiduBleStore";
import { needLock } from "./holdLock";
import { iotIdOf, type LockLaunch } from "./launch";
import type { LockDetailSource } from "./LockDetailStore";
import { forgetPage, isInSight, isStandalone, watchPage } from "./sight";

/** What every page finds under `DozeZiduStore`, beside the stores that it names itself. */
export interface CoreStores {
  LockDetailStore: LockDetailSource;
  DozeZiduBleStore: DozeZiduBleSource;
}

/** A page of the lock. It knows when the user really sees it. `Stores` names what it takes from `DozeZiduStore`. */
export class LockPage<
  Stores extends object = object,
  Params extends object = object,
  State = unknown,
  Others extends object = object,
> extends BasePage<{ DozeZiduStore: CoreStores & Stores } & Others, Params & FromLaunch<LockLaunch>, State> {
  static override readonly hasOwnDevice = true;

  private restoreLoading?: () => void;

  /** The lock for which this page was opened, whatever the stores hold. */
  protected get iotId(): string {
    return iotIdOf(this);
  }

  /** Nothing covers the page, and the app is in front. */
  protected get isShown(): boolean {
    return isInSight(this);
  }

  /** A page or a bundle lies above it, whether the app is in front or not. */
  protected get isCovered(): boolean {
    const { navigation } = this.props;
    return !this.isShown && !(navigation.isFocused() && navigation.isBundleInFront());
  }

  /** Sees to it that the stores hold the page's own lock: before `onOpen`, and before each `onShow`. */
  takeLock(): void {
    if (!isStandalone(this)) needLock(this);
  }

  /** The page comes into sight: after `onOpen`, when what covered it has closed, and when the app returns. */
  onShow(): void {}

  /** Follows each `onShow`: a page or bundle covers it, the app goes to the background, or it closes, before `onClose`. */
  onHide(): void {}

  // oxlint-disable-next-line house/lifecycle-hooks -- a base class itself: the hooks stay free for its pages
  override componentDidMount(): void {
    if (isStandalone(this)) this.restoreLoading = setLoadingAside();
    watchPage(this, () => super.componentDidMount());
    if (isStandalone(this)) askForRights(this);
  }

  // oxlint-disable-next-line house/lifecycle-hooks -- as above
  override componentWillUnmount(): void {
    forgetPage(this);
    super.componentWillUnmount();
    this.restoreLoading?.();
  }
}
