import { LoginStore } from "./login/LoginStore";

/** What every page of the bundle, and every tab, finds in its properties. */
export const stores = { LoginStore };

export type Stores = typeof stores;
