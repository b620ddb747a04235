/*
 * Gathers the two picker pages and their three stores in the tables `pages` and `stores`, with
 * each store class passed through `createStore`. `FilterListStore` is the one key that differs
 * from its class, `FilterListSource`.
 */
import { createStore } from "../../base/store/Store";
import { SceneIntelligentListPage } from "./SceneIntelligentListPage";
import { SceneIntelligentRoomListPage } from "./SceneIntelligentRoomListPage";
import { SceneIntelligentRoomListStore } from "./SceneIntelligentRoomListStore";
import { FilterListSource, SceneIntelligentListStore } from "./spareStores";

export const pages = { SceneIntelligentListPage, SceneIntelligentRoomListPage };
export const stores = {
  SceneIntelligentRoomListStore: createStore(SceneIntelligentRoomListStore),
  SceneIntelligentListStore: createStore(SceneIntelligentListStore),
  FilterListStore: createStore(FilterListSource),
};
