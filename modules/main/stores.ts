import { UserStore } from "../base/store/UserStore";
import { DeviceStore } from "./device/DeviceStore";
import { LoginStore } from "./login/LoginStore";

/** What every page of the bundle, and every tab, finds in its properties. */
export const stores = { DeviceStore, LoginStore, UserStore };

export type Stores = typeof stores;
