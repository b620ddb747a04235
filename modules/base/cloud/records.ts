import type { ThingPropertyMap } from "../host/types";

/** A device element as the cloud describes it to its panel. Device bundles read more fields of the same record. */
export interface DevicePurposeInfo {
  /** For a switchable element also the identifier of its on/off property. */
  elementId: string;
  status: "ONLINE" | "OFFLINE";
  /** The device's MAC address without colons. */
  deviceName: string;
  purposeName: string;
  roomName: string;
  roomId: string;
  deviceNickName: string;
  isOwner: number;
  /** 0 owner, 1 family member, 2 visitor. */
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
}

/** A device as its management page shows it. */
export interface DeviceInformation {
  status: "ONLINE" | "OFFLINE";
  nickName: string;
  productName: string;
  modelName: string;
  deviceName: string;
  firmwareVersion: string;
  upgradePrompt?: unknown;
  shareType: number;
  roleType: number;
  provider?: object;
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
