import { isEqual } from "es-toolkit/predicate/isEqual";
import { action, observable, observableRef } from "mobx";
import { listOf, recordOf } from "../../base/cloud/answers";
import { deleteScene, saveScene, updateScene } from "../../base/cloud/api/scene";
import type { Id, SceneRecord } from "../../base/cloud/records";
import { runAction } from "../../base/dialog/runAction";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import { UserStore } from "../../base/store/UserStore";
import { DROPPED, type Outcome, refuse } from "../../base/util/Outcome";
import type { ScenePicture } from "../../kit/scene/pictures";
import { getConditionOrActionList, getSceneDetailInfo, type SceneDetail } from "../cloud";
import { FLOWTYPE, type FlowType, SCENE_RULE, sceneTypeName } from "../model/constants";
import { devicesIn, isSameElement, isWholeHome, kindOf, type SceneDevice } from "../model/devices";
import { type Item, itemsOf, textOf } from "../model/items";
import { blockOf, type DeviceChoice, newcomersOf, withChoice, withEdited, withoutBlock } from "../model/merge";
import { strings } from "../resource";
import { defaultActionsOf } from "../values/defaultActions";
import { ValueEditor } from "../values/ValueEditor";

/** What an editor is opened with. */
export interface EditorStart {
  /** A saved scene; a push message may give it as a number. */
  sceneId?: Id;
  /** The `mode` of a new scene. */
  scene_type?: number;
  /** Name and picture of a new scene that begins like a recommended one. */
  name?: string;
  url?: string;
  /** What a new automation begins with. */
  firstConditions?: Item[];
}

/** Tells the cloud that the editor was opened on the saved scene, which holds for every update: a save closes it. */
const UPDATE_FLAG = 2;

/** The scene that is being edited. Items that the user doesn't touch are saved exactly as they were loaded. */
export abstract class SceneEditorStore extends Store {
  @observable accessor title = "";
  @observable accessor iconSrc = "";
  @observable accessor sceneType: number;
  /** How far the saved scene has got to its devices, in words. */
  @observable accessor sceneTypeTitle = "";
  @observableRef accessor actionList: readonly Item[] = [];
  /** Newly chosen devices are getting their first actions. */
  @observable accessor isLoading = false;
  /** The scene as the cloud keeps it; nothing for a new one. Until it has loaded, nothing is shown or saved. */
  readonly saved = new Loadable<SceneDetail | undefined>(undefined);
  readonly values = new ValueEditor();

  protected rule: number | undefined = SCENE_RULE[0].value;
  private id = "";
  private iconId: Id = "";
  /** What saving would have sent when the scene had just loaded. */
  private oldPrams?: SceneRecord;
  private isSubmiting = false;
  /** Saved or deleted: the page is on its way out. */
  private isDone = false;
  /** The entries of the device list, which know how the devices are called by now. */
  @observableRef private accessor devices: readonly SceneDevice[] = [];

  constructor(sceneType: number) {
    super();
    this.sceneType = sceneType;
  }

  /** What the kinds of scene send differently. */
  protected abstract get trigger(): Pick<SceneRecord, "rule" | "conditions">;

  /** Override to take more of a saved scene. */
  protected takeDetail(_detail: SceneDetail): void {}

  /** Override to ask for more before saving: the text that says what is missing. */
  protected get lack(): string | undefined {
    return this.actionList.length === 0 ? strings.RecommendSceneEdit.checkDeviceCount : undefined;
  }

  @action getInitData({ sceneId, scene_type, name, url }: EditorStart): void {
    const id = (this.id = textOf(sceneId));
    if (id) {
      const read = async () => recordOf((await getSceneDetailInfo(id)).result);
      return void this.saved.load(read, { onLoaded: (detail) => this.show(detail ?? {}), failure: "" });
    }
    this.sceneType = Number(scene_type) || this.sceneType;
    this.title = textOf(name);
    this.iconSrc = textOf(url);
    this.saved.recall(undefined);
  }

  private show(detail: SceneDetail): void {
    if (textOf(detail.id) !== this.id) refuse();
    this.actionList = itemsOf(detail.actions);
    this.takeDetail(detail);
    this.title = textOf(detail.name);
    this.iconSrc = textOf(detail.icon);
    this.iconId = detail.iconId ?? "";
    this.sceneType = Number(detail.mode) || this.sceneType;
    this.sceneTypeTitle = textOf(detail.sinkingState);
    this.rule = SCENE_RULE.find(({ value }) => value === Number(detail.rule))?.value;
    this.oldPrams = this.body;
    void this.withDevices(FLOWTYPE.ACTION, (devices) => (this.devices = devices));
  }

  /** The scene can be edited without the device list, so a failure only means that `take` isn't called. */
  protected async withDevices(flow: FlowType, take: (devices: SceneDevice[]) => unknown): Promise<void> {
    const { ok, value } = await runAction({ visit: this.visit, failure: false }, async () => {
      const { result } = await getConditionOrActionList(flow, sceneTypeName(this.sceneType));
      return devicesIn(listOf(result).find(isWholeHome) ?? refuse());
    });
    if (ok) action(take)(value);
  }

  deviceOf({ params }: Item): SceneDevice | undefined {
    return this.devices.find((device) => isSameElement(device, params));
  }

  @action setTitle(title: string): void {
    this.title = title;
  }

  @action setPicture({ id, url }: ScenePicture): void {
    this.iconSrc = url;
    this.iconId = id ?? "";
  }

  /** Opens the value sheet of a card. */
  editAction(item: Item): void {
    // each item of a plain device has a card of its own
    const block = kindOf(item.params) === "plain" ? [item] : blockOf(this.actionList, item.params);
    const onDone = (fresh: Item[]) => this.setDataByDataArray(fresh, block);
    this.values.editAction({ item, block, device: this.deviceOf(item), onDone });
  }

  @action private setDataByDataArray(fresh: readonly Item[], old: readonly Item[]): void {
    // the card may have been deleted while its sheet was still loading
    if (this.actionList.some((item) => old.includes(item))) this.actionList = withEdited(this.actionList, old, fresh);
  }

  /** Removes a card: all actions of its element. */
  @action delIntelligentDeviceList(item: Item): void {
    this.actionList = withoutBlock(this.actionList, item);
  }

  /** Devices that stay keep their actions. A new one whose thing model fails to load gets none. */
  @action async setIntelligentDeviceList(choice: DeviceChoice): Promise<void> {
    if (this.isLoading) return;
    const { visit } = this;
    this.isLoading = true;
    const defaults: Item[] = [];
    for (const device of newcomersOf(this.actionList, choice)) {
      const { value = [] } = await runAction({ visit, failure: strings.noThingModel }, () => defaultActionsOf(device));
      if (visit.over) return;
      defaults.push(...value);
    }
    this.takeChoice(choice, defaults);
  }

  @action private takeChoice(choice: DeviceChoice, defaults: readonly Item[]): void {
    this.actionList = withChoice(this.actionList, choice, defaults);
    this.devices = choice.offered;
    this.isLoading = false;
  }

  private get body(): SceneRecord {
    const { title: name, iconSrc: icon, iconId, sceneType: mode } = this;
    return { name, icon, mode, ...this.trigger, actions: [...this.actionList], iconId };
  }

  /** Leaving would lose something. A new scene always counts as changed. */
  checkNeedUpdate(): boolean {
    return this.saved.isLoaded && (this.isLoading || !isEqual(this.body, this.oldPrams));
  }

  /** Answers the scene's id. */
  async saveDataToApi(): Promise<Outcome<Id>> {
    if (!this.saved.isLoaded || this.isLoading) return DROPPED;
    const { id, body } = this;
    return this.submit(strings.saving, this.lack, async () => {
      if (!id) return (await saveScene(body)).result?.id ?? "";
      const update = { ...body, id, updateFlag: UPDATE_FLAG };
      return (await updateScene(update)).result ?? id;
    });
  }

  deleteSceneById(): Promise<Outcome> {
    const { id } = this;
    return id ? this.submit(strings.deleting, undefined, () => deleteScene(id)) : Promise.resolve(DROPPED);
  }

  private async submit<Value>(loading: string, lack: string | undefined, request: () => Promise<Value>) {
    if (this.isDone) return DROPPED;
    const objection = UserStore.isVisitor() ? strings.noPermission : this.isSubmiting ? strings.tooOften : lack;
    if (objection) {
      CommonModal.showShort(objection);
      return DROPPED;
    }
    const { visit } = this;
    this.isSubmiting = true;
    const outcome = await runAction({ loading, visit }, request);
    if (visit.over) return DROPPED;
    this.isSubmiting = false;
    this.isDone = outcome.ok;
    return outcome;
  }
}
