import { DeviceEventEmitter, type EmitterSubscription, NativeEventEmitter, type NativeModule } from "react-native";
import { platform } from "../phone/platform";
import type {
  AppStateMessage,
  BleAdapterMessage,
  BleConfigMessage,
  BleOtaMessage,
  BleScanMessage,
  BundleMessage,
  FyProvisionMessage,
  FyProvisionStep,
  LockBleReply,
  MeshEventMessage,
  MqttTopicData,
  WLinkDeviceMessage,
} from "./messages";
import { hostModule } from "./modules";
import { HOST_EVENT_CHANNEL } from "./types";

interface Raised<Family, Type, Message> {
  event: Family;
  type: Type;
  message: Message;
}

/** Every event that the program hears, all on the one channel `HOST_EVENT_CHANNEL`. It ignores any other. */
export type HostEvent =
  // the phone's mesh link: only the message's own `type` counts
  | Raised<"qv_mesh_event", string, MeshEventMessage>
  // what the cloud pushes about devices, and the state of that link
  | Raised<"qv_mqtt_event", "LISTENER_TOPIC_MESSAGE", { data: MqttTopicData }>
  | Raised<"qv_mqtt_event", "LISTENER_SUCCESS" | "LISTENER_ERROR" | "LISTENER_UNBIND_SUCCESS", unknown>
  | Raised<"qv_bluetooth_event", "LANBLE_BLUEOOTHT_MESSAGE", BleAdapterMessage | BleOtaMessage | LockBleReply>
  | Raised<"qv_bluetooth_event", "LANBLE_SCAN_MESSAGE", BleScanMessage>
  | Raised<"qv_bluetooth_event", "LANBLE_BLE_CONFIG_MESSAGE", BleConfigMessage>
  // fast bind
  | Raised<"qv_wlink_event", "LANBLE_WLINK_MESSAGE", WLinkDeviceMessage | (BleScanMessage & { type: "scan" })>
  // adding a device through the IoT platform
  | Raised<"qv_feiyan_event", FyProvisionStep, FyProvisionMessage | undefined>
  // "bundle_didappear" comes when a bundle opens, and again when it is uncovered
  | Raised<"qv_bundle_event", "bundle_didappear" | "bundle_diddisappear", BundleMessage>
  | Raised<"qv_app_event", "app_didBecomeActive" | "app_didEnterBackground", AppStateMessage>
  // the user has tapped a notification: the JSON text of a `CloudPushRoute`
  | Raised<"CLOUD_PUSH_EVENT", "CLOUD_PUSH_EVENT", string>;

/** Follows the host's event channel. A listener that fails must not keep the others from the event: catch inside. */
export function listenToHost(listener: (event: HostEvent) => void): EmitterSubscription {
  const emitter =
    platform === "ios" ? new NativeEventEmitter(hostModule("QVEventEmitter") as NativeModule) : DeviceEventEmitter;
  return emitter.addListener(HOST_EVENT_CHANNEL, listener as (event: unknown) => void);
}
