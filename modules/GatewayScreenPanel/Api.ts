/*
 * Describes the cloud's records for a gateway with a screen and wraps its requests, each as a
 * function that takes the `iotId` and returns what HttpHelper gives. Nothing is checked or changed
 * here: fields are mostly optional and results may be null, so the callers deal with what is
 * missing.
 */
import { HttpHelper } from "../base/cloud/HttpHelper";
import { path } from "../base/cloud/path";
import type { DevicePurposeInfo, Id } from "../base/cloud/records";

export interface ScreenGatewayRecord extends DevicePurposeInfo {
  /**
   * Boolean or number, so readers pass it through Boolean: 0, false and a missing field all mean
   * no.
   */
  largeScreen?: boolean | number;
  /** The voice assistant may speak for it. */
  isAuthorized?: boolean | number;
}

export interface AdaptiveLightInfo {
  id?: Id;
  adaptiveLightId?: Id;
  gears?: unknown;
  /**
   * Read as a truth value, but sent by AdaptiveLight as 0 or 1.
   */
  enabled?: boolean | number;
}

export interface KeyElementInfo {
  /** Also the identifier of the key's on/off property. Other pages and calls know it as `elementId`. */
  element: string;
  elementName?: string;
  elementIcon?: string;
  elementRoom?: string;
  elementRoomId?: Id;
  belongDeviceName?: string;
  bindLightInfo?: { bindLightName?: string | null; hasBindLight?: boolean } | null;
  existLightGroup?: boolean;
  existMultiControl?: boolean;
  multiControlFirstElementName?: string | null;
}

/**
 * The store drops items with an empty `checkItem`, as no report could be matched to them.
 */
export interface NetworkCheckItem {
  /** The property under which the gateway reports the result. */
  checkItem: string;
  describeText?: string;
  unit?: string;
}

/**
 * One path for both directions: a GET reads the state and a POST changes it.
 */
const ADAPT_LIGHT = (iotId: string) => path`/kavo/v1/devices/${iotId}/screen/adaptiveLight/status`;
/**
 * Also shared by a GET, for the list of checks, and a POST, for the switch. It has `device` in the
 * singular, unlike the path above.
 */
const NETWORK_QUALITY = (iotId: string) => path`/kavo/v1/device/${iotId}/network_quality`;

export const logoutAISpeechAuth = (iotId: string) => HttpHelper.BASEPOST(path`/auth/device/${iotId}/oauth/logout`, {});

export const syncLargeScreenData = (iotId: string) =>
  HttpHelper.BASEPOST(path`/kavo/v1/devices/${iotId}/screen/data/sync`, {});

export const testDevice = (iotId: string) => HttpHelper.BASEPOST(path`/v1/dc/testDevice/${iotId}`, {});

export const getAdaptLight = (iotId: string) => HttpHelper.BASEGET<AdaptiveLightInfo | null>(ADAPT_LIGHT(iotId));

export const setAdaptLight = (iotId: string, info: AdaptiveLightInfo) => HttpHelper.BASEPOST(ADAPT_LIGHT(iotId), info);

export const getElementsInfo = (iotId: string) =>
  HttpHelper.BASEGET<KeyElementInfo[] | null>(path`/v2/devices/${iotId}/screen/elements`);

export const getNetworkQualityList = (iotId: string) =>
  HttpHelper.BASEGET<NetworkCheckItem[] | null>(NETWORK_QUALITY(iotId));

/**
 * 1 starts a run and 0 stops it. The results don't come with this reply but later, as property
 * reports.
 */
export const postNetworkQualitySwitch = (iotId: string, controlSwitch: 0 | 1) =>
  HttpHelper.BASEPOST(NETWORK_QUALITY(iotId), { controlSwitch });
