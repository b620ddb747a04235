import { action, actionBound, observable, observableRef } from "mobx";
import { setDeviceProperties } from "../../base/cloud/api/device";
import type { Id } from "../../base/cloud/records";
import { SceneSavedNotice } from "../../base/notice/SceneSavedNotice";
import { Visit } from "../../base/store/Visit";
import { once } from "../../base/util/once";
import {
  executeLightScene,
  getHomeData,
  getLightSceneList,
  type LightingScene,
  type RoomLight,
  type RoomLightDevice,
  type SceneBrief,
  spaceLightControl,
} from "../cloud";
import { keepUnchanged } from "../keepUnchanged";
import { Load } from "../Load";
import { commandsFor, dimmed, switched } from "../lampLight";
import { strings } from "../resource";
import { executeSceneWithId, tellOutcome } from "../runScene";

/** The cloud shows so many scenes here, the newest first: one more then pushes the oldest out. */
const SCENES_SHOWN = 4;
/** A scene's devices have told the cloud by then what they do. */
const SETTLE_MS = 1000;

/**
 * The home at a glance: scenes, lighting scenes, and the lamps of each room. Before the first answer a list is missing.
 * Lists and records are replaced, never changed, and only where they say something new. What the user switches shows at
 * once, and falls back if the cloud refuses.
 */
class HomeTabStore {
  @observableRef accessor sceneList: readonly SceneBrief[] | undefined;
  @observableRef accessor lightEffectList: readonly LightingScene[] | undefined;
  @observableRef accessor roomLightList: readonly RoomLight[] | undefined;
  /** The last load failed: a list that is missing won't come by itself. */
  @observable accessor hasFailed = false;
  /** Off while a finger holds a slider. */
  @observable accessor scrollEnable = true;
  /** The user left to add something: a scene that is new after that may be worth a first-use guide. */
  @observable accessor isAddShow = false;

  /** The scene editor has saved a scene since the last load. */
  private isSceneAddSuccess = false;
  private readonly homeLoad = new Load(() => this.getHomeData());
  private readonly lightingLoad = new Load(() => this.getLightSceneList());
  /** From sign-in to sign-out. */
  private visit = new Visit();
  private settling?: ReturnType<typeof setTimeout>;

  constructor() {
    SceneSavedNotice.addStoreListener(this);
  }

  onSystemEvent(savedScene: number | string): void {
    if (Number(savedScene) === 1) this.isSceneAddSuccess = true;
  }

  /** Scenes and rooms. True when a scene is new. */
  async getHomeData(): Promise<boolean> {
    const load = this.homeLoad.begin();
    const reply = await getHomeData().catch(() => undefined);
    if (!this.homeLoad.end(load)) return false;
    this.setHasFailed(!reply);
    if (!reply) return false;
    const { sceneList, roomLightList } = reply.result ?? {};
    const before = this.sceneList?.length ?? 0;
    const isNew = (sceneList?.length ?? 0) > before || (this.isSceneAddSuccess && before >= SCENES_SHOWN);
    this.isSceneAddSuccess = false;
    this.setSceneList(sceneList ?? []);
    this.setRoomLightList(roomLightList ?? []);
    return isNew;
  }

  /** True when there are more than before. */
  async getLightSceneList(): Promise<boolean> {
    const load = this.lightingLoad.begin();
    const reply = await getLightSceneList().catch(() => undefined);
    if (!this.lightingLoad.end(load) || !reply) return false;
    const before = this.lightEffectList?.length ?? 0;
    this.setLightEffectList(reply.result ?? []);
    return this.lightEffectList!.length > before;
  }

  /** A scene moves many devices: looks what the home is like once they have reported. */
  private lookAgain(visit: Visit): void {
    if (visit.over) return;
    clearTimeout(this.settling);
    this.settling = setTimeout(() => {
      void this.getHomeData();
      void this.getLightSceneList();
    }, SETTLE_MS);
  }

  @actionBound async runScene({ id }: SceneBrief): Promise<void> {
    const { visit } = this;
    if (await executeSceneWithId(id)) this.lookAgain(visit);
  }

  /** 1 switches the lighting scene on. */
  @actionBound async onLightingSceneSwitchChanged({ id }: LightingScene, value: 0 | 1): Promise<void> {
    const [wanted, other] = value === 1 ? (["ON", "OFF"] as const) : (["OFF", "ON"] as const);
    const { visit } = this;
    await once(`lighting ${id}`, async () => {
      this.showLighting(id, wanted);
      const execute = () => tellOutcome(executeLightScene(id, wanted), strings.executeFail);
      const isDone = await this.lightingLoad.command(execute);
      // a load that began meanwhile may have brought the old state
      this.showLighting(id, isDone ? wanted : other);
      if (isDone) this.lookAgain(visit);
    });
  }

  /** 1 switches all lamps of the room on. */
  @actionBound async onSpaceLightSwitchChanged({ roomId }: RoomLight, status: 0 | 1): Promise<void> {
    await once(`room light ${roomId}`, async () => {
      this.changeRoom(roomId, (room) => ({ ...room, status }));
      const control = () => tellOutcome(spaceLightControl({ roomId, status }), strings.executeFail);
      const isDone = await this.homeLoad.command(control);
      this.changeRoom(roomId, (room) => {
        if (!isDone) return { ...room, status: status === 0 ? 1 : 0 };
        const follow = (lamp: RoomLightDevice) => (lamp.status === "ONLINE" ? switched(lamp, status) : lamp);
        return { ...room, status, deviceList: room.deviceList.map(follow) };
      });
    });
  }

  /** A finger holds a lamp's slider: the page keeps still until `onLightSliderChanged`. */
  @actionBound onLightSliderStart(): void {
    this.scrollEnable = false;
  }

  /** The lamp's slider was let go; `brightness` as the device counts, 0 for off. */
  @actionBound async onLightSliderChanged(lamp: RoomLightDevice, brightness: number): Promise<void> {
    this.scrollEnable = true;
    const changed = dimmed(lamp, brightness);
    this.replaceLamp(lamp, changed);
    const send = () =>
      Promise.all(commandsFor(lamp, brightness).map((properties) => setDeviceProperties(lamp.iotId, properties)));
    await this.homeLoad.command(send).catch(() => this.replaceLamp(changed, lamp));
  }

  @action private showLighting(sceneId: Id, onOffState: "ON" | "OFF"): void {
    const show = (scene: LightingScene) => (scene.id === sceneId ? { ...scene, onOffState } : scene);
    this.lightEffectList = this.lightEffectList?.map(show);
  }

  @action private changeRoom(roomId: Id, change: (room: RoomLight) => RoomLight): void {
    this.roomLightList = this.roomLightList?.map((room) => (room.roomId === roomId ? change(room) : room));
  }

  /** Nothing happens if the list has a newer record of the lamp. */
  @action private replaceLamp(old: RoomLightDevice, lamp: RoomLightDevice): void {
    const replace = (one: RoomLightDevice) => (one === old ? lamp : one);
    this.roomLightList = this.roomLightList?.map((room) =>
      room.deviceList.includes(old) ? { ...room, deviceList: room.deviceList.map(replace) } : room,
    );
  }

  @action setSceneList(scenes: readonly SceneBrief[]): void {
    this.sceneList = keepUnchanged(this.sceneList, scenes);
  }

  @action setLightEffectList(scenes: readonly LightingScene[]): void {
    this.lightEffectList = keepUnchanged(this.lightEffectList, scenes);
  }

  @action setRoomLightList(rooms: readonly RoomLight[]): void {
    const last = new Map(this.roomLightList?.map(({ roomId, deviceList }) => [roomId, deviceList]));
    const withKnownLamps = rooms.map((room) => {
      const deviceList = keepUnchanged(last.get(room.roomId), room.deviceList);
      return { ...room, deviceList };
    });
    this.roomLightList = keepUnchanged(this.roomLightList, withKnownLamps);
  }

  @action setHasFailed(hasFailed: boolean): void {
    this.hasFailed = hasFailed;
  }

  @action setIsAddShow(isAddShow: boolean): void {
    this.isAddShow = isAddShow;
  }

  @action clearData(): void {
    clearTimeout(this.settling);
    this.visit = this.visit.next();
    this.homeLoad.clear();
    this.lightingLoad.clear();
    this.sceneList = undefined;
    this.lightEffectList = undefined;
    this.roomLightList = undefined;
    this.hasFailed = false;
    this.scrollEnable = true;
    this.isAddShow = false;
    this.isSceneAddSuccess = false;
  }
}

export const HomeStore = new HomeTabStore();
