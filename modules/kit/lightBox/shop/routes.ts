import { LightBoxConfigResultPage } from "../result/LightBoxConfigResultPage";
import { LightBoxConfigResultStore } from "../result/LightBoxConfigResultStore";
import { LightBoxListPage } from "./LightBoxListPage";
import { LightBoxStore } from "./LightBoxStore";

export const shopPages = { LightBoxListPage, LightBoxConfigResultPage };
export const shopStores = { LightBoxStore, LightBoxConfigResultStore };
