/*
 * Builds the events that the simulated phone hands to the program: plain objects with an event
 * name, a type and a message. What comes over MQTT shares one envelope, with the method and its
 * params under `message.data`; the mesh builders share another, and the rest write theirs out. The
 * builders send nothing, they only return the object for a caller to emit. The one state kept here
 * is a counter, from which status pushes draw their times.
 */
import type { HostEvent } from "../../modules/base/host/events";
import type { NativeEvent, ThingPropertyMap } from "../../modules/base/host/types";
import type {
  BleConfigMessage,
  BleScanMessage,
  FyProvisionMessage,
  FyProvisionStep,
  MeshEventMessage,
  WLinkDeviceMessage,
} from "../../modules/base/notice/messages";
import type { Device } from "../home/Device";
import type { UpgradeStep } from "../home/World";

const push = (method: string, params: object): HostEvent => ({
  event: "qv_mqtt_event",
  type: "LISTENER_TOPIC_MESSAGE",
  message: { data: { method, params } },
});

/**
 * Turns the plain values into the cloud's form: `{ PowerSwitch: 1 }` becomes `{ PowerSwitch: {
 * value: 1, time } }`. The time is taken once, so all properties of one push carry the same.
 */
export function propertiesPush({ iotId }: Device, properties: ThingPropertyMap): HostEvent {
  const time = Date.now();
  const items = Object.entries(properties).map(([identifier, value]) => [identifier, { value, time }]);
  return push("thing.properties", { iotId, items: Object.fromEntries(items) });
}

/**
 * The step's fields lie flat beside the device's ids. They are spread last, so a field of the same
 * name in the step would win.
 */
export const upgradePush = ({ iotId, product }: Device, step: UpgradeStep): HostEvent =>
  push("ota.device.forward", { iotId, productKey: product.productKey, ...step });

/**
 * Shared by all devices and never set back, so that no two pushes get the same count.
 */
let statusCount = 0;

/** Each later than the last, also within one millisecond: the program drops a status that isn't newer. */
export function statusPush({ iotId, deviceName, product, canBeReachedByCloud }: Device): HostEvent {
  // The factor 1000 makes room for the count below the milliseconds: the first two pushes within
  // millisecond 5 get the times 5001 and 5002.
  const status = { value: canBeReachedByCloud ? 1 : 3, time: Date.now() * 1000 + ++statusCount };
  return push("thing.status", { productKey: product.productKey, deviceName, iotId, status });
}

export const eventPush = ({ iotId }: Device, identifier: string, value: object): HostEvent =>
  push("thing.events", { iotId, identifier, value });

/** The user taps the notification of a new message. */
export const messagePush = ({ type, title }: { type: number | string; title?: string }): HostEvent => ({
  event: "CLOUD_PUSH_EVENT",
  type: "CLOUD_PUSH_EVENT",
  message: JSON.stringify({ routeName: "base&MessageList", params: JSON.stringify({ type, title }) }),
});

export const meshEvent = (message: MeshEventMessage): HostEvent => ({ event: "qv_mesh_event", type: "", message });

/** Property reports write addresses with colons, the cloud and every other event without. */
const withColons = (mac: string) => mac.match(/../g)!.join(":");

/**
 * The device's name serves as its address here: "a4c138000001" goes out as "a4:c1:38:00:00:01".
 */
export const meshReport = ({ deviceName }: Device, properties: ThingPropertyMap): HostEvent =>
  meshEvent({ type: "propertie", mac: withColons(deviceName), result: properties });

export const linkReport = (data: "connected" | "disconnected" | "timeout"): HostEvent =>
  meshEvent({ type: "connectStatus", result: { data } });

export const bundleEvent = (type: "bundle_didappear" | "bundle_diddisappear", name: string): HostEvent => ({
  event: "qv_bundle_event",
  type,
  message: { name },
});

export const appEvent = (
  type: "app_didBecomeActive" | "app_didEnterBackground",
  currentBundleName: string,
): HostEvent => ({ event: "qv_app_event", type, message: { currentBundleName } });

/** Links, replies and upgrades of single devices. */
export const bluetoothEvent = (message: object): NativeEvent => ({
  event: "qv_bluetooth_event",
  type: "LANBLE_BLUEOOTHT_MESSAGE",
  message,
});

export const scanEvent = (message: BleScanMessage): HostEvent => ({
  event: "qv_bluetooth_event",
  type: "LANBLE_SCAN_MESSAGE",
  message,
});

export const wifiStepEvent = (message: BleConfigMessage): HostEvent => ({
  event: "qv_bluetooth_event",
  type: "LANBLE_BLE_CONFIG_MESSAGE",
  message,
});

export const fastBindEvent = (message: WLinkDeviceMessage | (BleScanMessage & { type: "scan" })): HostEvent => ({
  event: "qv_wlink_event",
  type: "LANBLE_WLINK_MESSAGE",
  message,
});

export const provisionEvent = (type: FyProvisionStep, message: FyProvisionMessage = {}): HostEvent => ({
  event: "qv_feiyan_event",
  type,
  message,
});
