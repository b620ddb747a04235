import { LogOutNotice } from "../notice/LogOutNotice";
import { Store } from "./Store";

/** A store, or stores by name, as a bundle gives them to its pages. */
type Stores = Store | { [name: string]: Stores };

function clear(stores: Stores): void {
  if (stores instanceof Store) stores.clearData();
  else Object.values(stores).forEach(clear);
}

/** Stores outlive a login, and the phone's next user must find nothing of the last one in them. */
export function clearAtSignOut(stores: Stores): void {
  LogOutNotice.addStoreListener({ onSystemEvent: () => clear(stores) });
}
