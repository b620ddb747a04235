import { action, computed, observable, observableRef, runInAction } from "mobx";
import { listOf } from "../../base/cloud/answers";
import { runAction } from "../../base/dialog/runAction";
import { CommonModal } from "../../base/plugin/CommonModal";
import { readByMesh } from "../../base/plugin/meshCommands";
import { callService, type Device } from "../../base/store/command";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import { attempt, refuse } from "../../base/util/Outcome";
import { getLoopInfo, saveLoopInfo } from "../../kit/trackLight/Api";
import { type LoopEntry, type LoopLight, type LoopRecord, readLoops } from "../../kit/trackLight/loops";
import { updateLoopInfo } from "../Api";
import { askController, loopSuffix } from "../commands";
import type { Controller } from "../Controller";
import { strings } from "../strings";
import { firstEmptyLoop, loopsOf, withMove } from "./loopList";

/**
 * The loops of a controller, as a part of its store. The controller knows which light hangs where, the cloud knows the
 * names: so what is read from the one is saved in the other, and the panel shows the cloud's list.
 */
export class LoopsStore extends Store {
  readonly loopInfo = new Loadable<LoopEntry[]>([]);
  /** The loop whose name is being asked for. */
  @observableRef accessor renaming: LoopEntry | undefined = undefined;
  /** `onRefresh` is at work. */
  @observable accessor isRefresh = false;
  /** What the controller itself says; nothing for a loop that can't be read. Of reads that overlap the newest is saved. */
  private readonly survey = new Loadable<(LoopEntry | undefined)[]>([]);

  /** How many lists are on their way to the cloud and back. */
  @observable private accessor saves = 0;

  constructor(private readonly controller: Controller) {
    super();
  }

  @computed get TotalDevice(): number {
    return this.loopInfo.value.reduce((sum, { lightInfo }) => sum + lightInfo.length, 0);
  }

  get canAddLoopIndex(): number {
    return firstEmptyLoop(this.loopInfo.value);
  }

  /** The list as the panel draws it. One without lights proves nothing unless the controller has said so too. */
  get shown() {
    const { loopInfo, survey } = this;
    const isEmpty = this.TotalDevice === 0;
    const isUnread = !!survey.failure || survey.value.some((loop) => !loop || loop.lightInfo.length > 0);
    return {
      value: loopInfo.value,
      isLoading: loopInfo.isLoading || (isEmpty && (survey.isUnderWay || this.saves > 0)),
      hasFailed: loopInfo.hasFailed || (isEmpty && isUnread),
      reload: () => Promise.all([loopInfo.reload(), isEmpty && isUnread && this.readAgain()]),
    };
  }

  // Reading

  async getLoopInfo({ iotId, visit } = this.controller.device): Promise<void> {
    if (iotId && !visit.over) await this.loopInfo.load(async () => loopsOf((await getLoopInfo(iotId)).result));
  }

  /** Reads all loops through the cloud, while that reaches the controller. */
  async getTrackLightLoopInfoByLine(): Promise<void> {
    const { device } = this.controller;
    if (!device.isOnline) return;
    const byLine = { ...device, isLinked: false };
    await this.readAll(
      device,
      async () => (await callService<{ LightNumInfo?: unknown }>(byLine, "TrackLightLoopNumReq")).value?.LightNumInfo,
    );
  }

  /** Reads all loops over the mesh, and the light of those that have lights. */
  async getTrackLightLoopNum(): Promise<void> {
    const { device } = this.controller;
    await this.readAll(
      device,
      () => readByMesh(device.deviceName, "TrackLightLoopNum"),
      (loopNum) => this.controller.getLoopAttribute(device, loopSuffix(loopNum)),
    );
  }

  private readAgain(): Promise<void> {
    return this.controller.device.isLinked ? this.getTrackLightLoopNum() : this.getTrackLightLoopInfoByLine();
  }

  /** Only over the mesh. No control uses it yet. */
  @action async onRefresh(): Promise<void> {
    const { isLinked, visit } = this.controller.device;
    if (!isLinked) return;
    this.isRefresh = true;
    await this.getTrackLightLoopNum();
    if (!visit.over) runInAction(() => (this.isRefresh = false));
  }

  /** A loop that can't be read is left out. When the counts can't be read, the list stays as it is. */
  private readAll(device: Device, readCounts: () => Promise<unknown>, afterLoop?: (loopNum: number) => Promise<void>) {
    const read = async () => {
      const counts = await readCounts();
      if (!Array.isArray(counts)) refuse();
      return readLoops(counts, async (loopNum) => {
        if (device.visit.over) refuse();
        // by the transport that is open now
        const record = await getTrackLightLoopInfo(this.controller.device, loopNum);
        await afterLoop?.(loopNum);
        return record;
      });
    };
    return this.survey.load(read, { onLoaded: (loops) => void this.saveLoopInfo(device, listOf(loops)) });
  }

  /** Whatever the cloud makes of it: what it has afterwards is shown. */
  @action private async saveLoopInfo(device: Device, loopInfo: LoopEntry[]): Promise<void> {
    if (!device.visit.over) this.saves += 1;
    await attempt(() => saveLoopInfo({ iotId: device.iotId, loopInfo }));
    await this.getLoopInfo(device);
    if (!device.visit.over) runInAction(() => (this.saves -= 1));
  }

  // Changing

  async loopMove(light: LoopLight, target: number): Promise<void> {
    const { device } = this.controller;
    const { iotId, visit } = device;
    const before = this.loopInfo.value;
    const texts = { loading: strings.moving, success: strings.moved, failure: () => strings.notMoved };
    await runAction({ key: `move a light of ${iotId}`, visit, ...texts }, () =>
      // a read that began before the move would save the light in its old loop
      this.survey.runChange(async () => {
        await askController(device, "TrackLightLoopModify", { ...namesOf(light), LoopIndex: target });
        await this.saveLoopInfo(device, withMove(visit.over ? before : this.loopInfo.value, light, target));
      }),
    );
  }

  /** Moves a light into the first empty loop. */
  async loopAdd(light: LoopLight): Promise<void> {
    const { device } = this.controller;
    const target = this.canAddLoopIndex;
    if (target < 0) return CommonModal.showShort(strings.tooManyLoops);
    await this.loopMove(light, target);
    if (device.isLinked) await this.controller.getLoopAttribute(device, loopSuffix(target));
  }

  /** The light flashes; the phone says something only when it doesn't. */
  async searchDevice(light: LoopLight): Promise<void> {
    const { device } = this.controller;
    await runAction({ visit: device.visit, failure: () => strings.notFound }, () =>
      askController(device, "TrackLightSearch", namesOf(light)),
    );
  }

  @action setRenaming(loop?: LoopEntry): void {
    this.renaming = loop;
  }

  /** Sends the name as it was typed. The dialog goes when the cloud has answered, whatever it says. */
  async updateLoopName(name: string): Promise<void> {
    const { renaming: loop, loopInfo } = this;
    const { iotId, visit } = this.controller.device;
    if (!loop) return;
    const { loopNum } = loop;
    const { ok, isDropped } = await runAction(
      {
        key: `rename loop ${loopNum} of ${iotId}`,
        success: ({ message }) => message || strings.renamed,
        failure: strings.notRenamed,
        visit,
      },
      () => loopInfo.runChange(() => updateLoopInfo({ iotId, name, loopNum })),
    );
    if (ok) loopInfo.set(loopInfo.value.map((one) => (one.loopNum === loopNum ? { ...one, name } : one)));
    if (!isDropped && this.renaming === loop) this.setRenaming();
  }
}

const namesOf = ({ lightType, lightId }: LoopLight) => ({ LightType: lightType, LightId: lightId });

/** The cloud wraps the record once more than the mesh. One that doesn't name the loop asked for is none. */
async function getTrackLightLoopInfo(device: Device, LoopIndex: number): Promise<LoopRecord | undefined> {
  type Output = LoopRecord & { TrackLightLoopInfo?: LoopRecord };
  const { value } = await attempt(() => askController<Output>(device, "TrackLightLoopInfo", { LoopIndex }));
  const record = device.isLinked ? value : value?.TrackLightLoopInfo;
  return record && Number(record.LoopIndex) === LoopIndex ? { ...record, LoopIndex } : undefined;
}
