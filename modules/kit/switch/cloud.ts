import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { Id } from "../../base/cloud/records";
import type { MeshCommandEntry, SavedItem, StoredItem, SwitchSceneDevice } from "./spare/ownScene/model";

export interface SwitchSceneSummary {
  id: Id;
  name?: string;
  icon?: string;
  /** Its number on the mesh. */
  shortId?: Id | null;
}

export interface AllCloseRoom {
  roomId: Id;
  roomName?: string;
  /** The tag by which devices know the room. */
  position: number;
  selected?: boolean;
}

/** The scene of the all-close key has rooms; a key's own scene has the rest. */
export interface SwitchSceneDetail {
  roomList?: AllCloseRoom[] | null;
  shortId?: number | null;
  name?: string | null;
  icon?: string | null;
  actions?: StoredItem[] | null;
}

export interface KeyRef {
  iotId: string;
  identifier: string;
}

export interface SceneContent {
  id: Id;
  actions: SavedItem[];
  multicastAddress?: number;
}

export interface SceneLightMode {
  name?: string;
  icon?: string;
  /** Kelvin. */
  ColorTemperature?: number;
  /** Percent. */
  BrightValue?: number;
}

export interface ThingModelProperty {
  identifier?: string;
  name?: string;
  dataSpecs?: { ui_min?: string; ui_max?: string } | null;
  dataSpecsList?: SceneLightMode[] | null;
}

/** What a device does in a scene, not what it waits for. */
const AS_ACTION = 2;

export const getSceneInfo = (id: Id) => HttpHelper.BASEGET<SwitchSceneDetail>(path`/v2/device/scenes/info/${id}`);

/** The home's manual scenes that a key can run. */
export const getCustomSceneListNew = () =>
  HttpHelper.BASEGET<{ data?: SwitchSceneSummary[] | null } | null>("/kavo/v7/scenes/MODE", {
    pageNo: 1,
    pageSize: 300,
    sinkFlag: 3,
    filterLightScene: "true",
  });

export const bindSinkScene = (body: KeyRef & { sceneId: Id; pId: Id }) => HttpHelper.BASEPOST("/v5/scenes/bind", body);

/** `selectRoomIds` holds the positions of the rooms, not their ids. */
export const updateScene = (body: { id: Id; selectRoomIds: number[] }) =>
  HttpHelper.BASEPOST("/v5/scenes/update", body);

export const executeSceneByCloud = (id: Id) => HttpHelper.BASEPUT(path`/v2/scenes/fire/${id}`);

/** Makes an empty scene that is run by hand, and answers its id. */
export const createSwitchScene = (scene: KeyRef & { name: string; icon: string }) =>
  HttpHelper.BASEPOST<Id | null>("/v2/scenes/switch/save", { ...scene, mode: 1, rule: 1, actions: [] });

export const getMeshCommand = (body: SceneContent) =>
  HttpHelper.BASEPOST<{ commandList?: MeshCommandEntry[] | null } | null>("/v3/scenes/meshCommand", body);

export const editScene = (body: KeyRef & SceneContent & { name: string; icon: string }) =>
  HttpHelper.BASEPOST("/v6/scenes/update", body);

/** What can act in a scene of that switch. */
export const getDeviceList = (iotId: string) =>
  HttpHelper.BASEGET<SwitchSceneDevice[] | null>("/v3/scenes/device", {
    flowType: AS_ACTION,
    roomIdList: "",
    categoryIds: "",
    iotId,
    sceneType: "Manual",
  });

export const getThingTsl = ({ pId, pid, specifiedIdentifier, iotId }: SwitchSceneDevice) =>
  HttpHelper.BASEGET<{ abilityTsl?: { properties?: ThingModelProperty[] | null } | null } | null>(
    "/v3/scenes/device/thing/tsl",
    { flowType: AS_ACTION, productId: pId ?? pid, specifiedIdentifier, sceneType: "2", iotId },
  );
