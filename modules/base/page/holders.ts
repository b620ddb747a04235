import { action, observable } from "mobx";

export interface Clearable {
  clearData(): void;
}

interface Hold {
  page: object;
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

export const holdStore = action((page: object, store: Clearable, begin: () => void): void => {
  holds.push({ page, store, begin });
  store.clearData();
  begin();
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
    newest(hold.store)?.begin();
  }
});
