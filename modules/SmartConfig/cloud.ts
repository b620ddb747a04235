import { batchQueryDevices } from "../base/cloud/api/device";
import { HttpHelper } from "../base/cloud/HttpHelper";
import { path } from "../base/cloud/path";
import type { Id } from "../base/cloud/records";
import type { RoomRecord } from "../base/cloud/api/user";
import type { MeshNode } from "../base/notice/messages";
import type { CatalogueProduct } from "./product";

// The cloud calls of the bundle. Each returns the request's own promise: see `HttpHelper`.

export interface CatalogueSubCategory {
  iiCategoryName: string;
  /** The address of its picture. */
  iiCategoryImage?: string;
  products?: CatalogueProduct[] | null;
}

export interface CatalogueCategory {
  iCategoryName?: string;
  iiCategories?: CatalogueSubCategory[] | null;
}

/** Where the phone is, as the host tells it. */
export type Coordinate = { longitude?: number; latitude?: number } & Record<string, unknown>;

/** The node of a device in the mesh. It holds keys: never log it. */
export type MeshNodeInfo = MeshNode & { uuid: string };

export interface BindRecord {
  globalProductId: Id;
  /** In upper case. */
  deviceName: string;
  bindData: MeshNodeInfo & Coordinate;
}

export interface BindAnswer {
  code: number | string;
  iotId?: string;
  message?: string;
}

/** A device that was just bound, as the naming page needs it. */
export interface BoundDevice {
  iotId: string;
  defaultName?: string;
  roomId?: Id;
  guideIconUrl?: string;
  openIconUrl?: string;
  deviceName: string;
  /** The property that holds its room position. */
  positionLabel?: string | null;
}

export const getCategoryList = () => HttpHelper.BASEGET<CatalogueCategory[] | null>("/v2/products/categories");

/** One answer for each device, in their order. */
export const bindCloud = (devices: BindRecord[]) =>
  HttpHelper.BASEPOST<BindAnswer[] | null>("/v2/devices", { devices });

/** Whether the cloud's record of the device belongs to the user. `sessionId` 1: the device still holds a configuration. */
export const getHistory = (productId: Id, deviceName: string, query: { sessionId: 0 | 1 }) =>
  HttpHelper.BASEGET<{ belongCurrentUser?: boolean } | null>(
    path`/v1/devices/history/${productId}/${deviceName}`,
    query,
  );

export const deleteHistory = (productId: Id, deviceName: string) =>
  HttpHelper.BASEDELETE(path`/v1/devices/history/${productId}/${deviceName}`);

export const reportDeviceVersion = (iotId: string, versions: { module: string; version: string }[]) =>
  HttpHelper.BASEPOST(path`/v1/ota/devices/${iotId}/version`, { versions });

/** Makes the code by which a lock is found: six characters. */
export const getBleRandomCode = (pid: Id) =>
  HttpHelper.BASEPOST<{ random?: string } | null>("/v1/ble/bleRandomForCustom", {
    pid,
    randomLength: 6,
    deviceRandom: "",
  });

export const addMeshNode = (node: { deviceName: string; productId: Id } & MeshNodeInfo) =>
  HttpHelper.BASEPOST("/kavo/v1/blemesh/meshNode", node);

export const saveDeviceLocation = (iotId: string, coordinate: Coordinate) =>
  HttpHelper.BASEPOST(path`/v1/dc/saveDeviceLocation/${iotId}`, coordinate);

// Name and room

export const getDeviecsInfo = batchQueryDevices<BoundDevice>;

/** The rooms in which the product can stand. */
export const getRoomList = (query: { productId: Id }) =>
  HttpHelper.BASEGET<RoomRecord[] | null>("/v2/default_rooms", query);

export const addRoom = (body: { roomName: string }) => HttpHelper.BASEPOST("/v1/rooms", body);

export const updateDeviceInfo = (iotId: string, body: { roomId: Id; nickName: string }) =>
  HttpHelper.BASEPUT(path`/kavo/v1/devices/update/extras/${iotId}`, body);
