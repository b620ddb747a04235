import { action, actionBound, observable, runInAction } from "mobx";
import { SCENETYPE } from "../../base/constant/light";
import { runAction } from "../../base/dialog/runAction";
import { createStore, Store } from "../../base/store/Store";
import { refuse } from "../../base/util/Outcome";
import {
  type CommonScene,
  controlAutoScene,
  getCommonSceneList,
  getCustomSceneListNew,
  getLightEffect,
  getManualList,
  type LightEffectItem,
  type SceneBrief,
} from "../cloud";
import { strings } from "../resource";
import { executeSceneWithId, onRunLightEffect } from "../runScene";
import { SceneList } from "../SceneList";

/** Pages of the tab. */
const RECOMMENDED = 0;
export const OWN = 1;

/** The scenes of the home that a person runs, and those that run by themselves. */
class SceneTabStore extends Store {
  /** Until the first answer about recommended scenes, whatever it is. */
  @observable accessor isPageLoading = true;
  @observable accessor pageIndex = RECOMMENDED;
  readonly recommendSceneList = new SceneList<CommonScene>({ name: "" });
  readonly customSceneList = new SceneList<SceneBrief>({ name: "" });
  readonly autoSceneList = new SceneList<SceneBrief>({ name: "" });
  /** From the light shop. */
  readonly lightSceneList = new SceneList<LightEffectItem>({ customLightEffectName: "" });
  /** The user left to add something: a scene that is new after that may be worth a first-use guide. */
  @observable accessor isAddShow = false;

  async getRecommendSceneList(): Promise<void> {
    const { isDropped } = await this.recommendSceneList.loadFrom(getCommonSceneList);
    if (!isDropped) runInAction(() => (this.isPageLoading = false));
  }

  /** Loads the scenes run by hand, and only once they have come the automations. */
  getCustomSceneList(onNewScene: () => void, onNewAutomation: () => void): void {
    const manual = this.customSceneList.loadFrom(getManualList, onNewScene);
    const getAutomations = async () => {
      const { failure } = await manual;
      if (failure) refuse(failure);
      return { result: (await getCustomSceneListNew("AUTO")).result?.data };
    };
    void this.autoSceneList.loadFrom(getAutomations, onNewAutomation);
  }

  getLightEffectList(): void {
    void this.lightSceneList.loadFrom(getLightEffect);
  }

  readonly runScene = ({ id }: SceneBrief) => executeSceneWithId(id);

  /** What stands still runs as a scene. */
  readonly runLightScene = ({ id, lightEffectType }: LightEffectItem) =>
    lightEffectType === SCENETYPE.STATIC ? executeSceneWithId(id) : onRunLightEffect(id);

  /** Shows what the user wants at once, and falls back if the cloud refuses. */
  @actionBound async onCardAutoSceneSwitchChanged(enable: boolean, { id }: SceneBrief): Promise<void> {
    const { visit, autoSceneList: automations } = this;
    const options = { key: `automation ${id}`, visit, failure: strings.executeFail };
    const { ok, isDropped } = await runAction(options, async () => {
      automations.change(id, { enable });
      const { result } = await automations.runChange(() => controlAutoScene(id, enable ? "ENABLE" : "DISABLE"));
      if (result === 0) refuse();
    });
    // a load that began meanwhile may have brought the old state
    if (!isDropped) automations.change(id, { enable: ok ? enable : !enable });
  }

  @actionBound setPageIndex(pageIndex: number): void {
    this.pageIndex = pageIndex;
  }

  @action setIsAddShow(isAddShow: boolean): void {
    this.isAddShow = isAddShow;
  }
}

export const SceneStore = createStore(SceneTabStore);
