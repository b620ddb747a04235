import { HttpHelper } from "../base/cloud/HttpHelper";
import { path } from "../base/cloud/path";
import type { Id, OnlineStatus } from "../base/cloud/records";
import type { ThingValue } from "../base/host/types";

// The cloud calls of the tabs. Each returns the request's own promise: see `HttpHelper`.

/** What lists tell of a device's properties. `status` is no property of the device: "ONLINE" or "OFFLINE". */
export type ListedProperties = Record<string, { value?: ThingValue } | undefined>;

export interface ListedProduct {
  productKey?: string;
  globalProductId?: string | number;
  netType?: string | number;
  /** The bundle that shows the device's panel. */
  skipConfig?: string;
}

/** A device, or one element of it, as its card shows it. */
export interface RoomDevice {
  iotId: string;
  nickName: string;
  /** For a switchable element the identifier of its on/off property. */
  elementIdentifier?: string;
  property?: ListedProperties;
  product?: ListedProduct;
  openIconUrl?: string;
  closeIconUrl?: string;
  isOwner?: number;
  /** The card stands for a device of several elements as a whole. */
  deviceEntity?: boolean;
}

export interface DeviceRoom<Card = RoomDevice> {
  roomName: string;
  deviceList: Card[];
  /** Only in the room of all devices: a device can have several cards. */
  realDeviceNum?: number;
}

/** A scene that a person runs, or an automation. */
export interface SceneBrief {
  id: Id;
  name: string;
  icon: string;
  /** 2: edited on a device's own control panel. */
  mode: number;
  /** 1: likewise. */
  editStatus: number;
  /** Of a scene that was made from a light-box template. */
  templateSceneId?: Id;
  /** An automation that is switched on. */
  enable?: boolean;
  imageUrls?: string[];
}

export interface LightingScene {
  id: Id;
  name: string;
  onOffState: "ON" | "OFF";
  onIcon: string;
  offIcon: string;
}

export interface RoomLightDevice {
  iotId: string;
  nickName: string;
  status: OnlineStatus;
  elementIdentifier: string;
  property: ListedProperties;
  product?: ListedProduct;
  isOwner?: number;
}

export interface RoomLight {
  roomId: Id;
  roomName: string;
  /** Number of lamps. */
  lightNum?: number;
  status: 0 | 1;
  deviceList: readonly RoomLightDevice[];
}

export interface HomeData {
  sceneList: readonly SceneBrief[];
  roomLightList: readonly RoomLight[];
}

export interface CommonScene {
  id: Id;
  name: string;
  /** The address of its picture. */
  url: string;
}

export interface LightEffectItem {
  id: Id;
  customLightEffectName: string;
  /** One of `SCENETYPE`. */
  lightEffectType: number;
  sceneTemplateId?: Id;
  icon: string;
}

// Devices

/** The rooms with their cards, first the room of all devices. */
export const getApiDeviceList = () => HttpHelper.BASEGET<DeviceRoom[]>("/v3/home/rooms?apiVersion=4");

// The home's scenes and lighting

export const getHomeData = () => HttpHelper.BASEGET<Partial<HomeData> | null>("/kavo/v1/home");

export const getLightSceneList = () => HttpHelper.BASEGET<LightingScene[]>("/kavo/v2/home/findLightEffectScenes");

export const executeLightScene = (sceneId: Id, state: "ON" | "OFF") =>
  HttpHelper.BASEPUT(path`/v1/light/scenes/fire/${sceneId}/${state}`);

/** Switches every lamp of a room. */
export const spaceLightControl = (body: { roomId: Id; status: 0 | 1 }) =>
  HttpHelper.BASEPOST("/kavo/v1/switch/device_by_room", body);

// Scenes

export const getManualList = () => HttpHelper.BASEGET<SceneBrief[]>("/kavo/v1/scenes/list/manual");

export const executeSceneNew = (sceneId: Id) => HttpHelper.BASEPUT(path`/kavo/v1/scenes/execute/${sceneId}`);

export const getCustomSceneListNew = (sceneKind: "AUTO", pageNo = 1, pageSize = 300) =>
  HttpHelper.BASEGET<{ data?: SceneBrief[] }>(path`/kavo/v7/scenes/${sceneKind}`, { pageNo, pageSize });

/** Answers 0 when the change was not made. */
export const controlAutoScene = (sceneId: Id, state: "ENABLE" | "DISABLE") =>
  HttpHelper.BASEPOST<number>(path`/v2/scenes/new/auto/control/${sceneId}/${state}`);

/** Starting points for a scene of one's own. */
export const getCommonSceneList = () => HttpHelper.BASEGET<CommonScene[]>("/v2/scenes/commonList");

// Effects from the light box

export const getLightEffect = () => HttpHelper.BASEGET<LightEffectItem[]>("/kavo/v2/lightEffect");
export const runLightEffect = (effectId: Id) => HttpHelper.BASEPOST(path`/kavo/v1/lightEffect/${effectId}`);
