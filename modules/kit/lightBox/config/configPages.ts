import { LightBoxConfigPage } from "./LightBoxConfigPage";
import { LightBoxConfigStore } from "./LightBoxConfigStore";
import { LightBoxDeviceList } from "./LightBoxDeviceList";
import { LightBoxDeviceStore } from "./LightBoxDeviceStore";

/** For the route table of a bundle, and for its stores. */
export const configPages = { LightBoxConfigPage, LightBoxDeviceList };
export const configStores = { LightBoxConfigStore, LightBoxDeviceStore };
