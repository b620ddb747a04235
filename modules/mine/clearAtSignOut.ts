import { isPlainObject } from "es-toolkit/predicate/isPlainObject";
import { LogOutNotice } from "../base/notice/LogOutNotice";

interface Clearable {
  clearData(): void;
}

/** Stores, and groups of stores. */
type Stores = Record<string, Clearable | Record<string, Clearable>>;

/** Stores outlive a login, and the phone's next user must find nothing of the last one in them. */
export function clearAtSignOut(stores: Stores): void {
  const all = Object.values(stores).flatMap((entry) => (isPlainObject(entry) ? Object.values(entry) : [entry]));
  LogOutNotice.addStoreListener({ onSystemEvent: () => all.forEach((store: Clearable) => store.clearData()) });
}
