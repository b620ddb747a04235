/*
 * Gathers the device pages, the replacement pages they lead to and the stores behind them into two
 * objects keyed by name.
 */
import { DeviceReplace } from "../../base/page/device/DeviceReplace";
import { DeviceReplaceResult } from "../../base/page/device/DeviceReplaceResult";
import { DeviceReplaceStore } from "../../base/store/DeviceReplaceStore";
import { MineDeviceInfoPage } from "./MineDeviceInfoPage";
import { MineDeviceInfoStore } from "./MineDeviceInfoStore";
import { MineDevicesPage } from "./MineDevicesPage";
import { MineDevicesStore } from "./MineDevicesStore";
import { MineFamiliesStore } from "./MineFamiliesStore";

export const pages = { MineDevicesPage, MineDeviceInfoPage, DeviceReplace, DeviceReplaceResult };

/**
 * The nested group is a shape that clearAtSignOut accepts: it empties the stores inside.
 */
export const stores = { MineDevicesStore, MineFamiliesStore, MineDeviceInfoStore, common: { DeviceReplaceStore } };
