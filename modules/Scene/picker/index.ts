import { PlainPage } from "../../base/page/PlainPage";

export const pages = { SceneIntelligentRoomListPage: PlainPage, SceneIntelligentListPage: PlainPage };

export const stores = {};
