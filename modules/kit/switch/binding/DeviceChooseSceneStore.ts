/*
 * Loads the scenes, remembers the ticked one by its id and binds it to a key. The tick is set
 * before the list is asked for, so it can exist without a list, or name a scene that the list
 * lacks. Binding therefore looks the record up first. It then writes the rule to a linked switch,
 * tells the cloud and reloads the device, in that order.
 */
import { action, observable } from "mobx";
import { listOf } from "../../../base/cloud/answers";
import type { Id } from "../../../base/cloud/records";
import { runAction } from "../../../base/dialog/runAction";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { Loadable } from "../../../base/store/Loadable";
import { Store } from "../../../base/store/Store";
import { DROPPED, type Outcome, refuse } from "../../../base/util/Outcome";
import {
  bindSinkScene,
  executeSceneByCloud,
  getCustomSceneListNew,
  type KeyRef,
  type SwitchSceneSummary,
} from "../cloud";
import { ALL_POSITIONS, keyNumberOf } from "../keys";
import { needTransport, programSwitch, writeRule } from "../program";
import { strings } from "../resource/strings";
import type { SwitchStore } from "../SwitchStore";

const texts = strings.deviceChooseScene;

/** Gives a key one of the home's manual scenes. */
export class DeviceChooseSceneStore extends Store {
  readonly sinkSceneList = new Loadable<SwitchSceneSummary[]>([]);
  @observable accessor selectedSceneId: Id = "";

  constructor(private readonly panel: SwitchStore) {
    super();
  }

  /** `sceneId`: what the key runs now. */
  initData(sceneId?: Id | null): void {
    this.onCardTickPress(sceneId ?? "");
    // Entries without an id are dropped, since ticking, row keys and binding all go by it.
    void this.sinkSceneList.load(async () =>
      listOf((await getCustomSceneListNew()).result?.data).filter(({ id }) => id != null),
    );
  }

  isTicked({ id }: SwitchSceneSummary): boolean {
    // Compared as text, so that 12 and "12" are the same scene.
    return String(id) === String(this.selectedSceneId);
  }

  @action onCardTickPress(sceneId: Id): void {
    this.selectedSceneId = sceneId;
  }

  /** Always through the cloud: no key holds the scene yet. */
  async onCardTestPress(sceneId: Id): Promise<void> {
    const toasts = { success: strings.executeSuccess, failure: strings.executeFail };
    await runAction({ key: `try ${sceneId}`, visit: this.visit, ...toasts }, () => executeSceneByCloud(sceneId));
  }

  async bindSinkScene(key: KeyRef & { pId: Id }): Promise<Outcome> {
    const { panel, visit } = this;
    // With nothing ticked no job starts: the user gets a hint, and the outcome keeps the page
    // open.
    if (this.selectedSceneId === "") {
      CommonModal.showShort(texts.tickFirst);
      return DROPPED;
    }
    // Looked up before the job, so moving the tick while it runs doesn't change what is bound. A
    // miss isn't handled here: `refuse()` inside the job turns it into the failure toast.
    const scene = this.sinkSceneList.value.find((one) => this.isTicked(one));
    const toasts = { success: texts.bindSceneSuccess, failure: () => texts.bindSceneFail };
    return programSwitch(panel, { name: "bindScene", visit, ...toasts }, async (device) => {
      needTransport(device);
      const { id: sceneId, shortId } = scene ?? refuse();
      // The rule goes first, so that a switch that refuses it leaves the cloud's binding
      // untouched. The rule names the scene by `shortId`, the cloud by `id`.
      if (device.isLinked) {
        const rule = { key: keyNumberOf(key.identifier), scene: shortId ?? refuse(), positions: [ALL_POSITIONS] };
        await writeRule(panel, device, rule);
      }
      await bindSinkScene({ sceneId, ...key });
      await panel.reloadDevice(device);
    });
  }
}
