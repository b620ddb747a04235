import { createStore } from "../../base/store/Store";
import { SceneIntelligentListPage } from "./SceneIntelligentListPage";
import { SceneIntelligentRoomListPage } from "./SceneIntelligentRoomListPage";
import { SceneIntelligentRoomListStore } from "./SceneIntelligentRoomListStore";

export const pages = { SceneIntelligentListPage, SceneIntelligentRoomListPage };
export const stores = { SceneIntelligentRoomListStore: createStore(SceneIntelligentRoomListStore) };
