/*
 * Gathers the pages and stores of the shop, with those of the configuration result, in two records
 * keyed by their own names.
 */
import { LightBoxConfigResultPage } from "../result/LightBoxConfigResultPage";
import { LightBoxConfigResultStore } from "../result/LightBoxConfigResultStore";
import { LightBoxDetailPage } from "./LightBoxDetailPage";
import { LightBoxDetailStore } from "./LightBoxDetailStore";
import { LightBoxListPage } from "./LightBoxListPage";
import { LightBoxStore } from "./LightBoxStore";

/**
 * The shorthand makes each import's name its key, "LightBoxListPage" for example, so renaming an
 * import renames the key as well.
 */
export const shopPages = { LightBoxListPage, LightBoxDetailPage, LightBoxConfigResultPage };
export const shopStores = { LightBoxStore, LightBoxDetailStore, LightBoxConfigResultStore };
