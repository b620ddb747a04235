import { action, observable } from "mobx";
import { listOf, recordOf } from "../../../base/cloud/answers";
import * as Api from "../../../base/cloud/api/lightBox";
import type { EffectStage, SchemeConfig, SlotDevice } from "../../../base/cloud/api/lightBox";
import { deleteScene, saveScene, updateScene } from "../../../base/cloud/api/scene";
import type { Id, SceneRecord } from "../../../base/cloud/records";
import { SCENETYPE } from "../../../base/constant/light";
import { runAction } from "../../../base/dialog/runAction";
import { setByLine } from "../../../base/store/command";
import { createStore, kept } from "../../../base/store/Store";
import { Visit } from "../../../base/store/Visit";
import { attempt, refuse } from "../../../base/util/Outcome";
import { findSlotDevice } from "../slots";
import { numberedElement, propertyMap } from "./actions";
import { SchemeDraft } from "./SchemeDraft";
import { strings } from "./strings";

/** What the configuration page is opened with. Only a new light effect has a stage. */
export interface SchemeParams extends EffectStage {
  /** The static scheme. */
  templateSceneId?: Id;
  /** What was saved, scene or light effect; for a new light effect its scheme. */
  sceneId?: Id;
  /** One of `SCENETYPE`; static without it. */
  sceneType?: number | string;
  isEdit?: boolean;
}

/** Reads every list once, so that an answer which can't be drawn fails its load. */
function configOf({ result }: { result?: SchemeConfig | null }): SchemeConfig {
  const config = recordOf(result);
  const spaceVos = listOf(config.spaceVos);
  for (const slot of spaceVos.flatMap((space) => listOf(space.virtualDeviceActions))) {
    listOf(slot.slotDevices);
    for (const holder of [slot, ...listOf(slot.deviceFunctions)]) listOf(holder.deviceThingProperties);
  }
  return { ...config, spaceVos, effectPictures: listOf(config.effectPictures) };
}

/** Loads a scheme, and saves it: a static one as a scene, a dynamic one as a light effect. */
export class LightBoxConfigSource extends SchemeDraft {
  // what the page was opened with: see `SchemeParams`
  @observable accessor sceneType: SchemeParams["sceneType"] = undefined;
  @observable accessor isEdit = false;
  sceneId?: Id = undefined;
  templateSceneId?: Id = undefined;
  largeScreenIotId?: string = undefined;
  lightGroupTemplateSource?: string = undefined;
  lightGroupTemplateId?: Id = undefined;

  /** The title bar lies on the pictures, without a ground of its own. */
  @observable accessor hiddenBg = true;
  /** As it was last typed: a failed save offers it again. */
  @observable private accessor typedName: string | undefined = undefined;

  /** The detail page asks for the matching. The configuration page clears the store as it opens, and then takes it. */
  @kept private matching = new Visit();
  @kept private matched?: { schemeId: Id; config: SchemeConfig } = undefined;

  get isLoading(): boolean {
    return this.config.isUnderWay;
  }

  get sceneName(): string {
    return this.userSceneVo.name ?? this.config.value.sceneName ?? "";
  }

  /** The cover of a new scene. */
  get icon(): string | undefined {
    return this.config.value.icon;
  }

  get iconId(): Id | undefined {
    return this.config.value.iconId;
  }

  /** Name and cover of a saved scene. */
  get userSceneVo(): NonNullable<SchemeConfig["userSceneVo"]> {
    return this.config.value.userSceneVo ?? {};
  }

  get lightEffectName(): string {
    return this.typedName ?? this.sceneName;
  }

  isTrendScene(): boolean {
    return parseInt(String(this.sceneType), 10) === SCENETYPE.TRENDS;
  }

  @action initData(params: SchemeParams): void {
    this.sceneType = params.sceneType;
    this.isEdit = !!params.isEdit;
    this.sceneId = params.sceneId;
    this.templateSceneId = params.templateSceneId;
    this.largeScreenIotId = params.largeScreenIotId;
    this.lightGroupTemplateSource = params.lightGroupTemplateSource;
    this.lightGroupTemplateId = params.lightGroupTemplateId;
  }

  @action setHiddenBg(hiddenBg: boolean): void {
    this.hiddenBg = hiddenBg;
  }

  @action setLightEffectName(name: string): void {
    this.typedName = name;
  }

  /** Lets the cloud fill the slots of a static scheme, for the page that opens next. Only the newest matching answers. */
  async getSceneConfig(schemeId: Id, onSuccess?: () => void, onFailure?: (text: string) => void): Promise<void> {
    const matching = (this.matching = this.matching.next());
    const outcome = await attempt(async () => configOf(await Api.getLightBoxConfig(schemeId)));
    if (matching.over) return;
    if (!outcome.ok) return onFailure?.(outcome.failure.message || strings.matchFailed);
    this.matched = { schemeId, config: outcome.value };
    onSuccess?.();
  }

  /** Loads the scheme, scene or light effect that the page was opened with. */
  async load(): Promise<void> {
    const { matched, isEdit, templateSceneId } = this;
    this.matched = undefined;
    if (this.isTrendScene()) return isEdit ? this.getEffectDetail() : this.getSpacesConfig();
    if (isEdit) return this.getSceneDetail();
    if (matched && matched.schemeId === templateSceneId) return this.config.recall(matched.config);
    return this.loadFrom(() => Api.getLightBoxConfig(templateSceneId ?? refuse()));
  }

  getSceneDetail(): Promise<void> {
    return this.loadFrom(() => Api.getLightBoxConfigByScene(this.templateSceneId ?? refuse(), this.requiredId));
  }

  getSpacesConfig(): Promise<void> {
    return this.loadFrom(() => Api.getSpacesConfig(this.requiredId, this.stage));
  }

  getEffectDetail(): Promise<void> {
    return this.loadFrom(() => Api.getEffectDetail(this.requiredId));
  }

  sendTest(isLinked: boolean, device: SlotDevice): Promise<void> {
    return findSlotDevice(device, isLinked);
  }

  /** Sets every device as the scene would, one after the other. One that fails doesn't hold up the rest. */
  async previewEffect(): Promise<void> {
    for (const { slotDevices, deviceThingProperties } of this.getAllConfig())
      for (const device of listOf(slotDevices))
        await setByLine(device.iotId, propertyMap(deviceThingProperties, numberedElement(device)));
  }

  /** Answers the id of the new scene. */
  async save(): Promise<Id | false> {
    const { value } = await this.saving(() => saveScene(this.sceneOf(this)));
    return value?.result?.id ?? false;
  }

  /** Answers the id of the scene. */
  async edit(): Promise<Id | false> {
    const { value } = await this.saving(() => updateScene({ ...this.sceneOf(this.userSceneVo), id: this.requiredId }));
    return value?.result ?? false;
  }

  async saveLightEffect(lightEffectName: string, isEdit = false): Promise<boolean> {
    const { ok } = await this.saving(() =>
      Api.saveAndCreate({
        ...this.stage,
        lightEffectTemplateId: isEdit ? null : this.requiredId,
        lightEffectName,
        deviceFunctions: this.getAllConfig(),
        lightEffectId: isEdit ? this.requiredId : null,
      }),
    );
    return ok;
  }

  async delete(): Promise<boolean> {
    const remove = this.isTrendScene() ? Api.deleteLightEffect : deleteScene;
    const { ok } = await runAction(
      {
        ...this.change,
        loading: strings.deleting,
        success: ({ message }) => message || strings.deleted,
        failure: strings.deleteFailed,
      },
      () => remove(this.requiredId),
    );
    return ok;
  }

  /** `sceneId`; without one, the load or the action that needs it fails. */
  private get requiredId(): Id {
    return this.sceneId ?? refuse();
  }

  private get stage(): EffectStage {
    const { largeScreenIotId, lightGroupTemplateSource, lightGroupTemplateId } = this;
    return { largeScreenIotId, lightGroupTemplateSource, lightGroupTemplateId };
  }

  /** One change of a scheme at a time, be it a save or a deletion. */
  private get change() {
    const { templateSceneId, sceneId } = this;
    return { key: `changeScheme ${templateSceneId} ${sceneId}`, visit: this.visit };
  }

  private async loadFrom(ask: () => Promise<{ result?: SchemeConfig | null }>): Promise<void> {
    await this.config.load(async () => configOf(await ask()), { failure: "" });
  }

  private saving<Reply>(send: () => Promise<Reply>) {
    const options = { ...this.change, loading: strings.saving, failure: strings.saveFailed };
    return runAction(options, () => (this.config.isLoaded ? send() : refuse()));
  }

  private sceneOf({ icon, iconId }: Pick<SchemeConfig, "icon" | "iconId">): SceneRecord {
    return {
      actions: this.getActions(),
      conditions: [],
      icon: icon ?? "",
      iconId,
      mode: 1,
      name: this.sceneName,
      rule: 1,
      templateSceneId: this.templateSceneId,
    };
  }
}

export const LightBoxConfigStore = createStore(LightBoxConfigSource);
