/*
 * Creates the bundle's stores once, on import, so that its pages share state through the same
 * objects.
 */
import { listenToDevice, panelStores } from "../base/store/panelStores";
import { keyStores } from "../kit/key/keyPages";
import { keyTimerStores } from "../kit/schedule/key/keyTimers";
import { ZeroDeviceStore } from "./ZeroDeviceStore";
import { ZeroFireDetailStore } from "./ZeroFireDetailStore";

const { DeviceManageStore: ZeroFireManageStore } = panelStores(ZeroFireDetailStore);
// The whole switch gets no manage store of its own and is signed up for device notices separately.
listenToDevice(ZeroDeviceStore);

/** What every page of the bundle finds in its properties. */
export const stores = {
  ZeroFire: { ZeroFireDetailStore, ZeroDeviceStore, ZeroFireManageStore },
  keyTimers: keyTimerStores(),
  ...keyStores,
};

export type Stores = typeof stores;
