import type { ThingPropertyMap, ThingValue } from "./types";

// The messages of the host's events; `HostEvent` says which event carries which.

// Mesh

export interface MeshConnectReport {
  type: "connectStatus";
  result: { data: "connected" | "disconnected" | "timeout" };
}

export interface MeshPropertyReport {
  type: "propertie";
  /** Six upper-case groups separated by colons. */
  mac: string;
  result: ThingPropertyMap;
}

/** The added node as the mesh knows it; the cloud gets it whole. */
export interface MeshNode {
  networkKey: string;
  appKey: string;
  deviceUUID: string;
  name: string;
  unicastAddress: number | string;
  deviceKey: string;
  cid: number | string;
  vid: number | string;
  /** The mesh's exclusion mark. */
  blacklisted: number;
  configComplete: boolean;
  security: number | string;
  elements: unknown;
}

export interface MeshAddReport {
  type: "addMesh" | "addFlow";
  mac: string;
  /** In "addMesh", 200 means that the device was added. */
  code?: number | string;
  result?: MeshNode;
}

export type MeshEventMessage = MeshConnectReport | MeshPropertyReport | MeshAddReport;

// Cloud pushes

export interface MqttPropertyReport {
  iotId: string;
  items: Record<string, { value: ThingValue; time?: number } | undefined>;
}

export interface MqttStatusParams {
  productKey: string;
  deviceName: string;
  iotId: string;
  /** `value` 1 is online, 3 offline. `time` grows; an older report than the last is dropped. */
  status: { value: number | string; time: number | string };
}

export interface MqttEventReport {
  iotId: string;
  identifier: string;
  value: { [field: string]: ThingValue };
}

export interface MqttTopicData<T = unknown> {
  /**
   * Names the form of `params`: "thing.properties" (`MqttPropertyReport`), "thing.status" (`MqttStatusParams`),
   * "thing.events" (`MqttEventReport`), "ota.device.forward" (`MqttOtaProgress`) or "thing.topo.add.status".
   */
  method: string;
  params: T;
}

export type MqttOtaProgress = MqttTopicData<{
  iotId: string;
  taskId: string;
  /** Percent. */
  step?: number;
  status?: string;
  productKey?: string;
}>;

// Bluetooth, fast bind, provisioning

export interface BleOtaMessage {
  key: "BLE_OTA_MESSAGE";
  type: "status" | "progress" | "result";
  mac?: string;
  result: {
    /** A phase text to show; in a result the reason. */
    message?: string;
    /** 0 to 1. */
    progress?: number;
    /** 200 and 203 are success. */
    code?: number | string;
    deviceName?: string;
    version?: string;
  };
}

/** The phone's Bluetooth was switched on or off. No page reads `result`. */
export interface BleAdapterMessage {
  type: "phone_ble_status";
  result?: unknown;
}

/** A message of a door lock, or of the host about its link. */
export interface LockBleReply {
  /** "connect": an attempt to link has ended. "properties": a reply or a report. */
  type: "connect" | "disconnect" | "properties";
  mac?: string;
  code?: number | string;
  /** Identifiers to values or replies. */
  result?: ThingPropertyMap | null;
}

export interface BleScanMessage {
  /** The device's MAC without colons; letter case varies. */
  devicename: string;
  pid: string;
  /** dBm */
  rssi: number;
  /** 1: reset, may be added. */
  isReset?: number;
  isSetNet?: number;
  isBlink?: boolean;
  supportMesh?: number;
  /** Of a lock: the code that its owner has typed into it, by which the app finds it. */
  code?: string;
}

export interface BleConfigMessage {
  /** One of `BLUETOOTH_CONFIG`. */
  type: string;
  mac: string;
  result?: { token?: string };
}

export type FyProvisionStep =
  | "qvProvisionCheck"
  | "qvProvisionPrepare"
  | "qvProvisionQR"
  | "qvProvisioning"
  | "qvProvisionedResult";

export interface FyProvisionMessage {
  /** With "qvProvisionQR". */
  qrcode?: string;
  /** With "qvProvisionedResult". */
  data?: { productKey?: string; deviceName?: string; token?: string };
}

export interface WLinkDeviceMessage {
  type: "addMesh" | "addDevice" | "bindCloud" | "addFlow";
  mac?: string;
  code?: number | string;
  result?: { code?: number | string; iotId?: string; message?: string } | null;
}

// The app

export interface BundleMessage {
  name: string;
}

export interface AppStateMessage {
  currentBundleName: string;
}

/** Where a tapped cloud push leads. */
export interface CloudPushRoute {
  /** A bundle and its first page, joined by "&". */
  routeName?: string;
  /** JSON text of the page's parameters. */
  params?: string;
}
