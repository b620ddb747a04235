import { UserStore } from "../base/store/UserStore";
import { LoginStore } from "./login/LoginStore";

/** What every page of the bundle, and every tab, finds in its properties. */
export const stores = { LoginStore, UserStore };

export type Stores = typeof stores;
