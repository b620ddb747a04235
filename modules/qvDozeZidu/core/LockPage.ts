import { observable, runInAction } from "mobx";
import { APPStateNotice, BundleNotice } from "../../base/notice/AppNotices";
import { BasePage } from "../../base/page/BasePage";
import type { FromLaunch } from "../../base/page/routes";
import { CURRENT_BUNDLE } from "../constant/link";
import type { DozeZiduBleSource } from "./DozeZiduBleStore";
import { iotIdOf, type LockLaunch, needLock } from "./holdLock";
import type { LockDetailSource } from "./LockDetailStore";

/** A push opens these by themselves: they need no more of their lock than its id, and leave the stores alone. */
const STANDALONE = ["DozeZiduLiveBellPage", "DozeZiduVisitorPage"];

/** What every page finds under `DozeZiduStore`, beside the stores that it names itself. */
export interface CoreStores {
  LockDetailStore: LockDetailSource;
  DozeZiduBleStore: DozeZiduBleSource;
}

type Watched = Pick<LockPage, "takeLock" | "onShow" | "onHide" | "onAppActive"> & {
  props: { navigation: { isFocused(): boolean } };
};

/** In order of opening, those of every lock: a push opens this bundle a second time, above itself. */
const openPages: Watched[] = [];
const shown = observable.box<Watched | undefined>(undefined, { deep: false });
let isCovered = false;
let isInBackground = false;

/** The navigator's focus doesn't tell of other bundles or of the app, so the page in sight is found here. */
function findShown(): void {
  const last = openPages.at(-1);
  show(last?.props.navigation.isFocused() && !isCovered && !isInBackground ? last : undefined);
}

function show(next: Watched | undefined): void {
  const before = shown.get();
  if (next === before) return;
  runInAction(() => shown.set(next));
  before?.onHide();
  next?.takeLock();
  next?.onShow();
}

// "disappeared" says nothing where the bundle lies above itself: both have one name
BundleNotice.addStoreNotice({
  onBundleOpen({ name }) {
    isCovered = name !== CURRENT_BUNDLE;
    findShown();
  },
});

APPStateNotice.addStoreNotice({
  onAppActive({ currentBundleName }) {
    isInBackground = false;
    findShown();
    if (currentBundleName === CURRENT_BUNDLE) shown.get()?.onAppActive();
  },
  onAppBackground({ currentBundleName }) {
    isInBackground = currentBundleName === CURRENT_BUNDLE;
    findShown();
  },
});

/** A page of the lock. It knows when the user really sees it. `Stores` names what it takes from `DozeZiduStore`. */
export class LockPage<
  Stores extends object = object,
  Params extends object = object,
  State = unknown,
  Others extends object = object,
> extends BasePage<{ DozeZiduStore: CoreStores & Stores } & Others, Params & FromLaunch<LockLaunch>, State> {
  /** The lock for which this page was opened, whatever the stores hold. */
  protected get iotId(): string {
    return iotIdOf(this);
  }

  /** Nothing covers the page, and the app is in front. */
  protected get isShown(): boolean {
    return shown.get() === this;
  }

  /** Sees to it that the stores hold the page's own lock: before `onOpen`, and before each `onShow`. */
  takeLock(): void {
    if (!STANDALONE.includes(this.props.route.name)) needLock(this);
  }

  /** The page comes into sight: after `onOpen`, when what covered it has closed, and when the app returns. */
  onShow(): void {}

  /** Follows each `onShow`: a page or bundle covers it, the app goes to the background, or it closes, before `onClose`. */
  onHide(): void {}

  /** The app has become active with this page in sight, also after a dialog of the system. */
  onAppActive(): void {}

  // oxlint-disable-next-line house/lifecycle-hooks -- a base class itself: the hooks stay free for its pages
  override componentDidMount(): void {
    // a bundle begins in front, whatever was last heard of the one before it
    if (openPages.length === 0) isInBackground = false;
    if (!this.props.navigation.canGoBack()) isCovered = false;
    openPages.push(this);
    // the page below lets go first: both may use one store
    show(undefined);
    this.takeLock();
    super.componentDidMount();
    for (const event of ["focus", "blur"] as const) this.props.navigation.addListener(event, findShown);
    findShown();
  }

  // oxlint-disable-next-line house/lifecycle-hooks -- as above
  override componentWillUnmount(): void {
    openPages.splice(openPages.indexOf(this), 1);
    if (this.isShown) show(undefined);
    super.componentWillUnmount();
    // the other pages of a closing bundle go in the same moment
    void Promise.resolve().then(findShown);
  }
}
