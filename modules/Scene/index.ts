/*
 * Gathers the scene pages and stores into one bundle and passes it to defineBundle. The pages
 * listed here and those of the pickers form one table, keyed by names such as the menu passes to
 * `navigate`; the stores are merged the same way. The type of that table is also added to the
 * shared route tables, so what is registered and what is typed come from one object.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import { CreatAutoScenePage } from "./editor/CreatAutoScenePage";
import { CreatManualScenePage } from "./editor/CreatManualScenePage";
import { CreatAutoSceneStore, CreatManualSceneStore } from "./editor/stores";
import { SceneAddIntelligentPage } from "./menu/SceneAddIntelligentPage";
import { SceneAddIntelligentStore } from "./menu/SceneAddIntelligentStore";
import * as pickers from "./picker";
import { ChooseIconPage, IconListStore } from "./pictures/ChooseIconPage";
import { SceneRecommendEditPage } from "./recommend/SceneRecommendEditPage";
import { SceneRecommendEditStore } from "./recommend/SceneRecommendEditStore";
import { CreatLightIntelligentStore } from "./spare/CreatLightIntelligentStore";
import { SceneSaveStatePage } from "./status/SceneSaveStatePage";
import { SceneSaveStateStore } from "./status/SceneSaveStateStore";
import { CreatChooseAutoTimePage } from "./time/CreatChooseAutoTimePage";
import { CreatChooseTimePage } from "./time/CreatChooseTimePage";
import { CreatChooseTimeStore, SceneWeekListStore } from "./time/CreatChooseTimeStore";
import { SceneWeekListPage } from "./time/SceneWeekListPage";

/**
 * The pickers are spread last, so a picker's page would replace one listed above under the same
 * key.
 */
const pages = {
  SceneAddIntelligentPage,
  CreatManualScenePage,
  CreatAutoScenePage,
  CreatChooseAutoTimePage,
  CreatChooseTimePage,
  SceneWeekListPage,
  ChooseIconPage,
  SceneSaveStatePage,
  SceneRecommendEditPage,
  ...pickers.pages,
};

declare module "../base/page/routes" {
  // This merges with the interface of the base module. Because it takes `typeof pages`, a page
  // added to the table is typed without an edit here.
  interface RouteTables {
    Scene: typeof pages;
  }
}

export const Scene = defineBundle({
  firstPage: "SceneAddIntelligentPage",
  askedPage: (params) => params.firstPage,
  gesturesEnabled: false,
  pages,
  stores: {
    SceneAddIntelligentStore,
    CreatManualSceneStore,
    CreatAutoSceneStore,
    CreatChooseTimeStore,
    SceneWeekListStore,
    IconListStore,
    SceneSaveStateStore,
    SceneRecommendEditStore,
    CreatLightIntelligentStore,
    ...pickers.stores,
  },
});
