/*
 * Keeps the draft of one key's scene and carries out its save. Loading a stored scene fills the
 * name, the picture and the device list; pages and sheets then replace single values, with devices
 * matched by keyOf. A save runs inside programSwitch in a fixed order: the scene gets its id and
 * mesh number, the switch and the devices are written if the switch is linked, then the cloud gets
 * the resulting actions. `stored` is the base for telling changed elements from unchanged ones, so
 * no save starts before it has loaded.
 */
import { action, actionBound, observable, observableRef, runInAction } from "mobx";
import { listOf, recordOf } from "../../../../base/cloud/answers";
import type { Id } from "../../../../base/cloud/records";
import { isSuccess } from "../../../../base/host/reply";
import { MeshPlugin } from "../../../../base/plugin/MeshPlugin";
import type { Device } from "../../../../base/store/command";
import { Loadable } from "../../../../base/store/Loadable";
import { Store } from "../../../../base/store/Store";
import { attempt, DROPPED, type Failure, type Outcome, refuse } from "../../../../base/util/Outcome";
import type { KelvinRange } from "../../../light/scales";
import {
  createSwitchScene,
  editScene,
  getMeshCommand,
  getSceneInfo,
  type KeyRef,
  type SceneContent,
} from "../../cloud";
import { ALL_POSITIONS, keyNumberOf } from "../../keys";
import { needTransport, programSwitch, stop, writeRule } from "../../program";
import { strings } from "../../resource/strings";
import type { SwitchStore } from "../../SwitchStore";
import { type Failures, putBackFailed } from "./diff";
import { sendRuleToDevices } from "./fanOut";
import { LightDraft, readLightModel, USUAL_RANGE } from "./LightDraft";
import {
  devicesOf,
  itemsOf,
  keyOf,
  kindOf,
  type SwitchSceneAction,
  type SwitchSceneDevice,
  usualActionsOf,
} from "./model";

const texts = strings.deviceCreateScene;

/**
 * Missing fields become 0 or an empty string, so a StoredScene has no undefined parts to check for
 * later.
 */
async function readScene(id: Id) {
  const { shortId, name, icon, actions } = recordOf((await getSceneInfo(id)).result);
  return { shortId: shortId ?? 0, name: name ?? "", icon: icon ?? "", initActions: listOf(actions) };
}

type StoredScene = Awaited<ReturnType<typeof readScene>>;

/** A key's own scene while it is edited. A save writes it into the switch, into its devices and into the cloud. */
export class DeviceCreateSceneStore extends Store {
  /** As the cloud had it when the editor opened; nothing for a new scene. */
  readonly stored = new Loadable<StoredScene | undefined>(undefined);
  /** Once the cloud has the scene, also when the rest of that save has failed: the next save makes no second one. */
  @observable accessor sceneId: Id | undefined = undefined;
  @observable accessor sceneName = "";
  @observable accessor sceneIconUrl = "";
  /**
   * Observed by reference: a change has to put a new array here, as a push into the old one would
   * draw nothing anew.
   */
  @observableRef accessor deviceList: readonly SwitchSceneDevice[] = [];

  /** The device of the sheet that is shown, or was shown last. */
  @observableRef accessor edited: SwitchSceneDevice | undefined = undefined;
  @observable accessor sheet: "light" | "switch" | undefined = undefined;
  readonly light = new LightDraft();
  /**
   * Keyed by keyOf and filled lamp by lamp as the models arrive; see rangeOf for a lamp without an
   * entry.
   */
  private readonly ranges = observable.map<string, KelvinRange>([], { deep: false });

  constructor(private readonly panel: SwitchStore) {
    super();
  }

  get isEdit(): boolean {
    // Turns true during a first save, as soon as needScene has kept the id. A later failure of
    // that same save then falls back to the update text, not the bind text.
    return this.sceneId !== undefined;
  }

  /** Without an id, a new scene. */
  @action initData(sceneId?: Id): void {
    this.sceneId = sceneId;
    if (sceneId === undefined) return this.stored.recall(undefined);
    void this.stored.load(() => readScene(sceneId), {
      onLoaded: (scene) => {
        this.sceneName = scene!.name;
        this.sceneIconUrl = scene!.icon;
        // Goes the same way as a choice by hand, so the lamps of a stored scene get their ranges
        // loaded too.
        this.chooseDeviceCallback(devicesOf(scene!.initActions));
      },
    });
  }

  @actionBound onChangeSceneName(name: string): void {
    this.sceneName = name;
  }

  @actionBound chooseIconCallback(url: string): void {
    this.sceneIconUrl = url;
  }

  /** Those that are in the scene already keep their actions. */
  @actionBound chooseDeviceCallback(picked: readonly SwitchSceneDevice[]): void {
    // The result follows `picked`, in its order: with A edited in the list and A and B picked, A
    // stays the edited object and B comes in with its own actions or the usual ones. A device that
    // isn't picked drops out.
    const known = new Map(this.deviceList.map((device) => [keyOf(device), device]));
    this.deviceList = picked.map(
      (device) => known.get(keyOf(device)) ?? { ...device, actions: device.actions ?? usualActionsOf(device) },
    );
    // `known` dates from before the list was replaced, so it still tells new lamps from old ones,
    // and a lamp that stays isn't asked for again.
    for (const device of picked) if (device.lightFlag && !known.has(keyOf(device))) void this.loadRange(device);
  }

  @actionBound onDeviceChangeAction(device: SwitchSceneDevice, actions: SwitchSceneAction[]): void {
    this.deviceList = this.deviceList.map((one) => (keyOf(one) === keyOf(device) ? { ...one, actions } : one));
  }

  @action onDeleteDevice(device: SwitchSceneDevice): void {
    this.deviceList = this.deviceList.filter((one) => keyOf(one) !== keyOf(device));
  }

  rangeOf(device: SwitchSceneDevice): KelvinRange {
    // The usual range serves while the model is on its way, and also after reading it has failed.
    return this.ranges.get(keyOf(device)) ?? USUAL_RANGE;
  }

  private async loadRange(device: SwitchSceneDevice): Promise<void> {
    // Taken before the wait: an answer that comes after this visit has ended is then dropped, not
    // written into a later one.
    const { visit } = this;
    const { value: model } = await attempt(() => readLightModel(device));
    if (model && !visit.over) runInAction(() => this.ranges.set(keyOf(device), model.range));
  }

  @action openSheet(device: SwitchSceneDevice): void {
    this.edited = device;
    this.sheet = kindOf(device) === "light" ? "light" : "switch";
    // The draft has to hold this lamp's values before the sheet draws; the action makes both
    // changes show at once.
    if (this.sheet === "light") this.light.take(device);
  }

  @actionBound closeSheet(): void {
    this.sheet = undefined;
  }

  /** Succeeds with the number of elements that didn't take their part. */
  async bindScene(key: KeyRef): Promise<Outcome<number>> {
    // Name, picture and devices are all read before the first wait, so edits made during the save
    // don't get mixed into it.
    const { panel, visit, sceneName: name, sceneIconUrl: icon } = this;
    if (!this.stored.isLoaded) return DROPPED;
    const wanted = itemsOf(this.deviceList);
    const multicastAddress = panel.definition.groupsOwnScene ? panel.multicastAddress : undefined;
    // A failure's own message goes first. isEdit is read when the failure happens, not when the
    // save starts.
    const failure = ({ message }: Failure) => message || (this.isEdit ? texts.updateFail : texts.bindFail);

    return programSwitch(panel, { name: "ownScene", visit, success: texts.updateSuccess, failure }, async (device) => {
      // Both checks come before needScene, so an incomplete draft leaves no empty scene in the
      // cloud.
      if (!name) stop(texts.pleaseInputSceneName);
      if (!icon) stop(texts.pleaseInputSceneIcon);
      needTransport(device);
      const { id, scene } = await this.needScene({ name, icon, ...key });
      const content = { id, actions: wanted, multicastAddress };
      // A switch that isn't linked gets no mesh messages: the wanted actions go to the cloud as
      // they are, and the save reports 0.
      const failures = device.isLinked ? await this.writeOverMesh(device, key, scene, content) : undefined;
      const actions = failures ? putBackFailed(wanted, scene.initActions, failures) : wanted;
      // Comes after the mesh, because only then is it known which elements failed. `actions`
      // stands behind the spread of `content` and so replaces the wanted list in it: if one of
      // three changed elements refuses, its stored action is sent in place of the new one.
      await editScene({ name, icon, ...key, ...content, actions });
      await panel.reloadDevice(device);
      // One element not added and two not removed give 3; the save still counts as a success.
      return failures ? failures.notAdded.length + failures.notRemoved.length : 0;
    });
  }

  /** A new scene is made in the cloud first, empty: only the cloud can give it its number on the mesh. */
  private async needScene(newScene: Parameters<typeof createSwitchScene>[0]): Promise<{ id: Id; scene: StoredScene }> {
    const { visit } = this;
    const { value: stored } = this.stored;
    // An answer without an id ends the save here, before anything is written to the switch.
    const id = this.sceneId ?? ((await createSwitchScene(newScene)).result || refuse());
    if (!visit.over) runInAction(() => (this.sceneId = id));
    // A scene that was just created has to be read back, since its shortId goes into the switch's
    // rule. If that fails, the save stops with the id already kept.
    const scene = stored ?? (await attempt(() => readScene(id))).value ?? stop(texts.updateFail);
    if (!visit.over) this.stored.set(scene);
    return { id, scene };
  }

  /**
   * The order matters: commands are fetched first, then the switch gets its rule and group, and
   * the devices come last. A refusal before the devices ends the save, so editScene isn't reached;
   * elements that fail in the last step are returned instead.
   */
  private async writeOverMesh(
    device: Device,
    key: KeyRef,
    scene: StoredScene,
    content: SceneContent,
  ): Promise<Failures> {
    const { shortId, initActions: stored } = scene;
    const { actions: wanted, multicastAddress: groupAddress } = content;
    const commands = listOf((await getMeshCommand(content)).result?.commandList);
    await writeRule(this.panel, device, {
      key: keyNumberOf(key.identifier),
      scene: shortId,
      positions: [ALL_POSITIONS],
    });
    if (groupAddress !== undefined) {
      // Here the switch itself joins the group, through its own element; the devices are dealt
      // with in sendRuleToDevices.
      const answer = await MeshPlugin.groupAddDevice(device.deviceName, groupAddress, device.elementId, true);
      this.panel.log("groupAddDevice", answer);
      if (!isSuccess(answer)) refuse();
    }
    const failures = await sendRuleToDevices({ commands, shortId, groupAddress, stored, wanted });
    this.panel.log("sendRuleToDevices", { commands, ...failures });
    return failures;
  }
}
