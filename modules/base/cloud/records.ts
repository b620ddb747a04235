import type { ThingPropertyMap, ThingValue } from "../host/types";

// Records of the cloud that several areas share. Bundles read further fields of the same records.

export type Id = string | number;
export type OnlineStatus = "ONLINE" | "OFFLINE";

/** A device element as the cloud describes it to its panel. */
export interface DevicePurposeInfo {
  /** For a switchable element also the identifier of its on/off property. */
  elementId: string;
  status: OnlineStatus;
  /** The device's MAC address without colons. */
  deviceName: string;
  purposeName: string;
  roomName: string;
  roomId: string;
  deviceNickName: string;
  isOwner: number;
  roleType: number;
  /** 1: shared to the user. */
  shareType: number;
  /** Addresses of the pictures for the element switched on and off. */
  controlPanelImages: ControlPanelImages;
  owningGateway?: { iotId: string; nickName: string } | null;
  supportChangeGateway?: boolean;
  firmwareVersion: string;
  upgradePrompt?: unknown;
  product?: ProductInfo;
  properties: ThingPropertyMap;
  /** The property that holds the device's room position. */
  positionId?: string;
}

export interface ControlPanelImages {
  open?: string;
  close?: string;
}

export interface ProductInfo {
  productKey?: string;
  provider?: { type?: string };
  productImage?: string;
  globalProductId?: string;
  categoryId?: number;
  /** 1: it sleeps to spare its battery. */
  lowPower?: 0 | 1;
}

/** A device element by its two names. */
export interface ElementRef {
  iotId: string;
  elementId: string;
}

/** One condition or action. `uri` names its kind; every field must come back from the cloud as it was sent. */
export interface SceneItem {
  uri: "c_time" | "c_timeRange" | "c_device" | "c_event" | "c_manual" | "a_device" | "a_scene" | "a_delay";
  params: { [field: string]: ThingValue | undefined };
}

/** A scene as it is saved. */
export interface SceneRecord {
  id?: Id;
  name: string;
  /** The address of its picture. */
  icon: string;
  iconId?: Id;
  /** 1 run by hand, 3 an automation, 4 lighting. */
  mode: number;
  /** 1: all conditions must hold; 2: any of them. */
  rule?: number;
  conditions: SceneItem[];
  actions: SceneItem[];
  templateSceneId?: Id;
}

/** A device as its management page shows it. */
export interface DeviceInformation {
  status: OnlineStatus;
  nickName: string;
  productName: string;
  modelName: string;
  deviceName: string;
  firmwareVersion: string;
  upgradePrompt?: unknown;
  shareType: number;
  roleType: number;
  provider?: { type?: string };
  /** Another device can take over its configuration. */
  isSupportReplace?: boolean;
  iotId?: string;
  pk?: string;
}

export interface DeviceLogRecord {
  /** YYYY-MM-DD */
  dateStr: string;
  /** HH:mm:ss */
  timeStr: string;
  content: string;
  /** Truthy for an alarm. */
  type?: unknown;
}
