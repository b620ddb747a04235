import { observable, reaction, runInAction } from "mobx";
import { type ActionOptions, runAction } from "../../base/dialog/runAction";
import type { Navigation } from "../../base/page/Navigation";
import { CommonModal } from "../../base/plugin/CommonModal";
import { iotIdOf } from "./launch";

// Which page of the lock the user really sees. Whatever stands further right covers the rest, and a push may open the
// lock's bundle a second time, above itself:
//
//   main | lock A: home > users > fingerprint | a lamp | lock B: home > call
//
// What covers its bundle, each page's `isInSight` knows; this file adds the stores that all of these pages share.

const CALL = "DozeZiduLiveBellPage";
/** A push opens these by themselves: they need no more of their lock than its id, and leave the stores alone. */
const STANDALONE = [CALL, "DozeZiduVisitorPage"];

/** `LockPage` says when each hook runs. */
interface Watched {
  props: {
    navigation: Pick<Navigation, "isInSight" | "addListener">;
    route: { name: string; params?: object };
  };
  takeLock(): void;
  onShow?(): void;
  onHide?(): void;
}

/** In order of opening, those of every lock: a push opens this bundle a second time, above itself. */
const openPages = observable.array<Watched>([], { deep: false });
const shown = observable.box<Watched | undefined>(undefined, { deep: false });

export const isInSight = (page: Watched): boolean => shown.get() === page;

export const isStandalone = (page: Watched): boolean => STANDALONE.includes(page.props.route.name);

/** Whatever the stores hold: the call and the visitor page of another lock leave them alone. */
export function isOtherLockOnTop(iotId: string): boolean {
  const last = openPages.at(-1);
  return last !== undefined && iotIdOf(last) !== iotId;
}

export const isCallOnTop = (): boolean => openPages.at(-1)?.props.route.name === CALL;

/** Tells of a lock over whatever is in front, unless that is the page of another lock. */
export function tellOfLock(iotId: string, text: string): void {
  if (!isOtherLockOnTop(iotId)) CommonModal.showShort(text);
}

/** As `runAction`, but its toast never shows over the page of another lock. */
export const runForLock = <Value>(iotId: string, options: ActionOptions<Value>, work: () => Promise<Value>) =>
  runAction({ ...options, isSilent: () => isOtherLockOnTop(iotId) }, work);

const findShown = (): void => show(openPages.at(-1)?.props.navigation.isInSight() ? openPages.at(-1) : undefined);

function show(next: Watched | undefined): void {
  const before = shown.get();
  if (next === before) return;
  runInAction(() => shown.set(next));
  before?.onHide?.();
  next?.takeLock();
  next?.onShow?.();
}

/**
 * Every page that reads the lock's stores calls it when it mounts: else the page below counts as in sight, and takes the
 * stores for its own lock. `open` runs once the stores hold this page's lock.
 */
export function watchPage(page: Watched, open?: () => void): void {
  const { navigation } = page.props;
  // a question of a page below would cover the call, and "open the lock?" would seem to mean the door that rings
  if (page.props.route.name === CALL) CommonModal.closeAllAlert();
  runInAction(() => openPages.push(page));
  // the page below lets go first: both may use one store
  show(undefined);
  page.takeLock();
  open?.();
  for (const event of ["focus", "blur"] as const) navigation.addListener(event, findShown);
  findShown();
}

export function forgetPage(page: Watched): void {
  runInAction(() => openPages.remove(page));
  if (isInSight(page)) show(undefined);
  soon(findShown);
}

/** The other pages of a closing bundle go in the same moment. */
const soon = (run: () => void): void => void Promise.resolve().then(run);

reaction(() => openPages.at(-1)?.props.navigation.isInSight(), findShown, { scheduler: soon });
