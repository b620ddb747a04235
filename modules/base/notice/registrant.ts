import type { NativeEvent } from "../host/types";
import type {
  AppStateMessage,
  BleConfigMessage,
  BleOtaMessage,
  BleScanMessage,
  BundleMessage,
  CloudPushRoute,
  FyProvisionEvent,
  MeshAddReport,
  MeshConnectReport,
  MeshPropertyReport,
  MqttEventReport,
  MqttOtaProgress,
  MqttPropertyReport,
  MqttStatusReport,
  MqttTopicData,
  WLinkDeviceMessage,
} from "./messages";

/** What the hubs call on a registered store. A store defines those that it wants. */
export interface NoticeCallbacks {
  onMeshConnectSuccessNotice(report: MeshConnectReport): void;
  onMeshConnectFailureNotice(report: MeshConnectReport): void;
  onMeshPropertiesNotice(report: MeshPropertyReport): void;
  onAddMeshDevice(report: MeshAddReport): void;

  onMqttPropertiesNotice(report: MqttPropertyReport): void;
  onMqttStatusNotice(report: MqttStatusReport): void;
  onMqttEventNotice(report: MqttEventReport): void;
  onMqttTopoNotice(data: MqttTopicData): void;
  onMqttOTANotice(data: MqttOtaProgress): void;

  onBlutoothStatus(state: unknown): void;
  onBlutoothScanResult(event: NativeEvent<BleScanMessage>): void;
  onBleBindStatusChange(message: BleConfigMessage): void;
  onOTAUpdate(message: BleOtaMessage): void;

  onBundleOpen(message: BundleMessage): void;
  onBundleClose(message: BundleMessage): void;
  onAppActive(message: AppStateMessage): void;
  onAppBackground(message: AppStateMessage): void;
  /** The app has woken, or its lost network is back: time to ask, or to tell, what was missed meanwhile. */
  onCatchUp(): void;
  onFyBindStatus(event: FyProvisionEvent): void;
  onWLinkScanResult(event: NativeEvent<BleScanMessage>): void;
  onAddWLinkDevice(message: WLinkDeviceMessage): void;
  onCloudPushMesh(route: CloudPushRoute): void;
}

/** What the hubs' filters read, afresh for each event, so a store can change it at any time. */
export interface NoticeFilters {
  /** The cloud's id of the device that the store follows; empty while it follows none. True: connect reports alone. */
  iotId?: string | boolean;
  /** The device's MAC address without colons. */
  deviceName?: string;
  /** Every device's property and status pushes. */
  GETALLNOTICE?: boolean;
  /** Every device's event pushes. */
  GETALLEVENTNOTICE?: boolean;
  /** Pushes about sub-devices of gateways; nobody gets them without this flag. */
  GETTOPONOTICE?: boolean;
  /** Every device's mesh property reports. */
  GETALLMESHNOTICE?: boolean;
  /** A list of firmware tasks, also an empty one: the progress of every upgrade. */
  taskList?: unknown;
  /** The firmware task in hand. */
  task?: { deviceName?: string } | null;
}

export type Registrant = NoticeFilters & Partial<NoticeCallbacks>;
