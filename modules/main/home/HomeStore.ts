import { action, actionBound, computed, observable } from "mobx";
import { setDeviceProperties } from "../../base/cloud/api/device";
import type { Id } from "../../base/cloud/records";
import { runAction } from "../../base/dialog/runAction";
import { SceneSavedNotice } from "../../base/notice/SceneSavedNotice";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import type { Visit } from "../../base/store/Visit";
import { readHome } from "../answers";
import {
  executeLightScene,
  getHomeData,
  getLightSceneList,
  type HomeData,
  type LightingScene,
  type RoomLight,
  type RoomLightDevice,
  type SceneBrief,
  spaceLightControl,
} from "../cloud";
import { keepUnchanged } from "../keepUnchanged";
import { commandsFor, dimmed, switched } from "../lampLight";
import { strings } from "../resource";
import { executeSceneWithId } from "../runScene";
import { SceneList } from "../SceneList";

/** The cloud shows so many scenes here, the newest first: one more then pushes the oldest out. */
const SCENES_SHOWN = 4;
/** A scene's devices have told the cloud by then what they do. */
const SETTLE_MS = 1000;

const toasts = { success: strings.executeSuccess, failure: strings.executeFail };

/**
 * The home at a glance, from sign-in to sign-out: scenes, lighting scenes, and the lamps of each room. Lists and records
 * are replaced, never changed, and only where they say something new. What the user switches shows at once, and falls
 * back if the cloud refuses.
 */
class HomeTabStore extends Store {
  readonly home = new Loadable<HomeData>({ sceneList: [], roomLightList: [] });
  readonly lighting = new SceneList<LightingScene>({ name: "" });
  /** Off while a finger holds a slider. */
  @observable accessor scrollEnable = true;
  /** The user left to add something: a scene that is new after that may be worth a first-use guide. */
  @observable accessor isAddShow = false;

  /** The scene editor has saved a scene since the last load. */
  private isSceneAddSuccess = false;
  private stopSettling?: () => void;
  /** Lamps as they were shown after a change that the cloud has refused, each with the lamp before it. */
  private readonly refused = new WeakMap<RoomLightDevice, RoomLightDevice>();

  constructor() {
    super();
    SceneSavedNotice.addStoreListener(this);
  }

  @computed get sceneList(): readonly SceneBrief[] {
    return this.home.value.sceneList;
  }

  @computed get roomLightList(): readonly RoomLight[] {
    return this.home.value.roomLightList;
  }

  get lightEffectList(): readonly LightingScene[] {
    return this.lighting.value;
  }

  onSystemEvent(savedScene: number | string): void {
    if (Number(savedScene) === 1) this.isSceneAddSuccess = true;
  }

  /** Loads scenes and rooms. */
  getHomeData(onNewScene?: () => void): void {
    let before = 0;
    const read = async () => {
      const home = readHome((await getHomeData()).result);
      before = this.sceneList.length;
      return this.withKnownRecords(home);
    };
    const onLoaded = ({ sceneList }: HomeData) => {
      if (sceneList.length > before || (this.isSceneAddSuccess && before >= SCENES_SHOWN)) onNewScene?.();
      this.isSceneAddSuccess = false;
    };
    void this.home.load(read, { onLoaded });
  }

  private withKnownRecords({ sceneList, roomLightList }: HomeData): HomeData {
    const lamps = new Map(this.roomLightList.map(({ roomId, deviceList }) => [roomId, deviceList]));
    const rooms = roomLightList.map((room) => ({
      ...room,
      deviceList: keepUnchanged(lamps.get(room.roomId) ?? [], room.deviceList),
    }));
    return {
      sceneList: keepUnchanged(this.sceneList, sceneList),
      roomLightList: keepUnchanged(this.roomLightList, rooms),
    };
  }

  getLightSceneList(onNewScene?: () => void): void {
    void this.lighting.loadFrom(getLightSceneList, onNewScene);
  }

  /** A scene moves many devices: looks what the home is like once they have reported. */
  private lookAgain(visit: Visit): void {
    if (visit.over) return;
    this.stopSettling?.();
    this.stopSettling = visit.after(SETTLE_MS, () => {
      this.getHomeData();
      this.getLightSceneList();
    });
  }

  @actionBound async runScene({ id }: SceneBrief): Promise<void> {
    const { visit } = this;
    if ((await executeSceneWithId(id)).ok) this.lookAgain(visit);
  }

  /** 1 switches the lighting scene on. */
  @actionBound async onLightingSceneSwitchChanged({ id }: LightingScene, value: 0 | 1): Promise<void> {
    const [wanted, other] = value === 1 ? (["ON", "OFF"] as const) : (["OFF", "ON"] as const);
    const { visit, lighting } = this;
    const { ok, isDropped } = await runAction({ key: `lighting ${id}`, visit, ...toasts }, () => {
      lighting.change(id, { onOffState: wanted });
      return lighting.runChange(() => executeLightScene(id, wanted));
    });
    if (isDropped) return;
    // a load that began meanwhile may have brought the old state
    lighting.change(id, { onOffState: ok ? wanted : other });
    if (ok) this.lookAgain(visit);
  }

  /** 1 switches all lamps of the room on. */
  @actionBound async onSpaceLightSwitchChanged({ roomId }: RoomLight, status: 0 | 1): Promise<void> {
    const { ok, isDropped } = await runAction({ key: `room light ${roomId}`, visit: this.visit, ...toasts }, () => {
      this.changeRoom(roomId, (room) => ({ ...room, status }));
      return this.home.runChange(() => spaceLightControl({ roomId, status }));
    });
    if (isDropped) return;
    this.changeRoom(roomId, (room) => {
      if (!ok) return { ...room, status: status === 0 ? 1 : 0 };
      const follow = (lamp: RoomLightDevice) => (lamp.status === "ONLINE" ? switched(lamp, status) : lamp);
      return { ...room, status, deviceList: room.deviceList.map(follow) };
    });
  }

  /** A finger holds a lamp's slider: the page keeps still until `onLightSliderChanged`. */
  @actionBound onLightSliderStart(): void {
    this.scrollEnable = false;
  }

  @actionBound onLightSliderAbort(): void {
    this.scrollEnable = true;
  }

  /** The lamp's slider was let go; `brightness` as the device counts, 0 for off. */
  @actionBound async onLightSliderChanged(lamp: RoomLightDevice, brightness: number): Promise<void> {
    this.scrollEnable = true;
    const changed = dimmed(lamp, brightness);
    this.replaceLamp(lamp, changed);
    const send = () =>
      Promise.all(commandsFor(lamp, brightness).map((properties) => setDeviceProperties(lamp.iotId, properties)));
    await this.home.runChange(send).catch(() => {
      this.refused.set(changed, lamp);
      this.replaceLamp(changed, this.heldBefore(changed));
    });
  }

  /** Two quick changes may both be refused: the second had begun from what the first showed. */
  private heldBefore(lamp: RoomLightDevice): RoomLightDevice {
    const before = this.refused.get(lamp);
    return before ? this.heldBefore(before) : lamp;
  }

  private changeRooms(change: (room: RoomLight) => RoomLight): void {
    this.home.set({ ...this.home.value, roomLightList: this.roomLightList.map(change) });
  }

  private changeRoom(roomId: Id, change: (room: RoomLight) => RoomLight): void {
    this.changeRooms((room) => (room.roomId === roomId ? change(room) : room));
  }

  /** Nothing happens if the list has a newer record of the lamp. */
  private replaceLamp(old: RoomLightDevice, lamp: RoomLightDevice): void {
    const replace = (one: RoomLightDevice) => (one === old ? lamp : one);
    this.changeRooms((room) =>
      room.deviceList.includes(old) ? { ...room, deviceList: room.deviceList.map(replace) } : room,
    );
  }

  @action setIsAddShow(isAddShow: boolean): void {
    this.isAddShow = isAddShow;
  }
}

export const HomeStore = createStore(HomeTabStore);
