import { action, actionBound, observable, observableRef } from "mobx";
import type { ApiFailure } from "../../base/cloud/HttpHelper";
import type { Id } from "../../base/cloud/records";
import { SCENETYPE } from "../../base/constant/light";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Visit } from "../../base/store/Visit";
import { once } from "../../base/util/once";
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
import { keepUnchanged } from "../keepUnchanged";
import { Load } from "../Load";
import { strings } from "../resource";
import { executeSceneWithId, onRunLightEffect } from "../runScene";

/** Pages of the tab. */
export const RECOMMENDED = 0;
export const OWN = 1;

/**
 * The scenes of the home that a person runs, and those that run by themselves. Before the first answer a list is missing;
 * a load that fails leaves it as it was.
 */
class SceneTabStore {
  /** Until the first answer about recommended scenes, whatever it is. */
  @observable accessor isPageLoading = true;
  @observable accessor pageIndex = RECOMMENDED;
  @observableRef accessor recommendSceneList: readonly CommonScene[] | undefined;
  @observableRef accessor customSceneList: readonly SceneBrief[] | undefined;
  @observableRef accessor autoSceneList: readonly SceneBrief[] | undefined;
  /** From the light shop. */
  @observableRef accessor lightSceneList: readonly LightEffectItem[] | undefined;
  /** The user's own scenes could not be loaded: if they are missing, they won't come by themselves. */
  @observable accessor hasFailed = false;
  /** The user left to add something: a scene that is new after that may be worth a first-use guide. */
  @observable accessor isAddShow = false;

  private visit = new Visit();
  private readonly ownLoad = new Load(() => this.getCustomSceneList());

  async getRecommendSceneList(): Promise<void> {
    const { visit } = this;
    const reply = await getCommonSceneList().catch(() => undefined);
    if (!visit.over) this.showRecommended(reply && (reply.result ?? []));
  }

  /** Scenes run by hand, then automations. Tells of which there are more than before. */
  async getCustomSceneList(): Promise<{ modeAdd: boolean; autoAdd: boolean }> {
    const load = this.ownLoad.begin();
    const nothing = { modeAdd: false, autoAdd: false };
    try {
      const { result: manual } = await getManualList();
      const { result: automations } = await getCustomSceneListNew("AUTO");
      return this.ownLoad.end(load) ? this.showOwn(manual ?? [], automations?.data ?? []) : nothing;
    } catch {
      if (this.ownLoad.end(load)) this.setHasFailed(true);
      return nothing;
    }
  }

  async getLightEffectList(): Promise<void> {
    const { visit } = this;
    const reply = await getLightEffect().catch(() => undefined);
    if (reply && !visit.over) this.setLightSceneList(reply.result ?? []);
  }

  readonly runScene = ({ id }: SceneBrief) => executeSceneWithId(id);

  /** What stands still runs as a scene. */
  readonly runLightScene = ({ id, lightEffectType }: LightEffectItem) =>
    lightEffectType === SCENETYPE.STATIC ? executeSceneWithId(id) : onRunLightEffect(id);

  /** Shows what the user wants at once, and falls back if the cloud refuses. */
  @actionBound async onCardAutoSceneSwitchChanged(enable: boolean, { id }: SceneBrief): Promise<void> {
    await once(`automation ${id}`, async () => {
      this.recoverAutoSceneSwitch(id, enable);
      const control = () =>
        controlAutoScene(id, enable ? "ENABLE" : "DISABLE").then(
          ({ result }) => (result === 0 ? strings.executeFail : undefined),
          ({ message }: ApiFailure) => message || strings.executeFail,
        );
      const fault = await this.ownLoad.command(control);
      if (fault) CommonModal.showShort(fault);
      // a load that began meanwhile may have brought the old state
      this.recoverAutoSceneSwitch(id, fault ? !enable : enable);
    });
  }

  @action private recoverAutoSceneSwitch(sceneId: Id, enable: boolean): void {
    this.autoSceneList = this.autoSceneList?.map((scene) => (scene.id === sceneId ? { ...scene, enable } : scene));
  }

  @action private showRecommended(scenes: CommonScene[] | undefined): void {
    this.isPageLoading = false;
    if (scenes) this.recommendSceneList = keepUnchanged(this.recommendSceneList, scenes);
  }

  @action private showOwn(manual: SceneBrief[], automations: SceneBrief[]) {
    const { customSceneList = [], autoSceneList = [] } = this;
    this.hasFailed = false;
    this.customSceneList = keepUnchanged(customSceneList, manual);
    this.autoSceneList = keepUnchanged(autoSceneList, automations);
    return { modeAdd: manual.length > customSceneList.length, autoAdd: automations.length > autoSceneList.length };
  }

  @action private setLightSceneList(scenes: LightEffectItem[]): void {
    this.lightSceneList = keepUnchanged(this.lightSceneList, scenes);
  }

  @action private setHasFailed(hasFailed: boolean): void {
    this.hasFailed = hasFailed;
  }

  @actionBound setPageIndex(pageIndex: number): void {
    this.pageIndex = pageIndex;
  }

  @action setIsAddShow(isAddShow: boolean): void {
    this.isAddShow = isAddShow;
  }

  @action clearData(): void {
    this.visit = this.visit.next();
    this.ownLoad.clear();
    this.isPageLoading = true;
    this.pageIndex = RECOMMENDED;
    this.recommendSceneList = undefined;
    this.customSceneList = undefined;
    this.autoSceneList = undefined;
    this.lightSceneList = undefined;
    this.hasFailed = false;
    this.isAddShow = false;
  }
}

export const SceneStore = new SceneTabStore();
