import { action, observable } from "mobx";
import { type OwnBundle, setOwnBundle } from "../store/ownBundle";

export interface Clearable {
  clearData(): void;
}

interface Holder {
  props: { navigation: OwnBundle };
}

interface Hold {
  page: Holder;
  store: Clearable;
  begin: () => void;
  /** The next page goes on with what is in the store. */
  isHandedOn?: boolean;
}

/** In order of opening. A page unmounts when its closing animation ends: the next may have opened by then. */
const holds = observable.array<Hold>([], { deep: false });

const newest = (store: Clearable): Hold | undefined => holds.filter((hold) => hold.store === store).pop();

/** The store is this page's: the page has opened, and no later one has taken the store. */
export const isHolder = (page: object, store: Clearable): boolean => newest(store)?.page === page;

function start({ page, store, begin }: Hold): void {
  setOwnBundle(store, page.props.navigation);
  begin();
}

const isInOtherBundle = (page: Holder, other?: Holder): boolean =>
  other !== undefined && other.props.navigation.opening !== page.props.navigation.opening;

/** A page of another bundle has one of the page's stores. */
export const isDeprived = (page: object): boolean =>
  holds.some((hold) => hold.page === page && isInOtherBundle(hold.page, newest(hold.store)?.page));

export const holdStore = action((page: Holder, store: Clearable, begin: () => void): void => {
  const hold = { page, store, begin };
  const before = newest(store)?.page;
  // another opening takes it from a page below, whose inner pages know their device from the store alone
  if (isInOtherBundle(page, before)) before?.props.navigation.closeInnerPages?.();
  holds.push(hold);
  store.clearData();
  start(hold);
});

export function handOnStore(page: object, store: Clearable): void {
  for (const hold of holds) if (hold.page === page && hold.store === store) hold.isHandedOn = true;
}

/** Clears the stores that are still the page's. An earlier page that is still open begins again with them. */
export const releaseStores = action((page: object): void => {
  for (const hold of holds.filter((it) => it.page === page)) {
    const wasHolder = newest(hold.store) === hold;
    holds.remove(hold);
    if (!wasHolder || hold.isHandedOn) continue;
    hold.store.clearData();
    const earlier = newest(hold.store);
    if (earlier) start(earlier);
  }
});

/** Hold it in place of a store whose content outlives the page: the page then only learns that it is in front again. */
export const createEmptyStore = (): Clearable => ({ clearData() {} });
