/*
 * Raises a host event on the phone by hand, without changing the home to cause it. A template
 * makes an event from the device, the JSON field lets a person edit it, and the button raises
 * whatever the state holds then. The name and the event are set together, so that the text shown
 * belongs to the chosen template.
 */
import * as React from "react";
import type { NativeEvent } from "../../../modules/base/host/types";
import type { Device } from "../../home/Device";
import {
  appEvent,
  bluetoothEvent,
  eventPush,
  linkReport,
  meshReport,
  propertiesPush,
  scanEvent,
  statusPush,
} from "../../phone/events";
import { Action, Field } from "../controls";
import { JsonField } from "../JsonField";
import styles from "../tray.module.css";
import type { TrayProps } from "./TrayProps";

/**
 * A small sample for the property templates: the first entry in the map's order, or an empty
 * object if the device has no properties. From a switch at 1 and a brightness of 50, in that
 * order, just the switch remains.
 */
const firstProperty = ({ properties }: Device) => Object.fromEntries([...properties].slice(0, 1));

/** Each makes an event to start from. */
const TEMPLATES: Record<string, (device: Device) => NativeEvent> = {
  "Cloud: properties": (device) => propertiesPush(device, firstProperty(device)),
  "Cloud: online or offline": statusPush,
  "Cloud: device event": (device) => eventPush(device, "SOS", { Status: 1 }),
  "Cloud push opens a page": () => ({
    event: "CLOUD_PUSH_EVENT",
    type: "CLOUD_PUSH_EVENT",
    message: JSON.stringify({ routeName: "mine&MineMainPage", params: "{}" }),
  }),
  "Mesh: properties": (device) => meshReport(device, firstProperty(device)),
  "Mesh: link": () => linkReport("disconnected"),
  "Bluetooth: a device is seen": ({ deviceName, product }) =>
    scanEvent({ devicename: deviceName, pid: product.globalProductId, rssi: -50, isReset: 1 }),
  "Bluetooth: a device's answer": ({ deviceName }) =>
    bluetoothEvent({ type: "properties", mac: deviceName, code: 200, result: {} }),
  "App: active or in background": () => appEvent("app_didBecomeActive", "main"),
};
/**
 * Keeps the order in which the templates are written, so the first of them is the one chosen at
 * the start.
 */
const NAMES = Object.keys(TEMPLATES);

/** Raises any event of the host's, whatever the home's state. */
export function EventsTray({ phone, device }: TrayProps) {
  const [name, setName] = React.useState(NAMES[0]!);
  // Made once, when the tray is mounted. The event is a snapshot: later changes of the device
  // don't reach it until a template is chosen again.
  const [event, setEvent] = React.useState(() => TEMPLATES[name]!(device));
  const choose = (next: string) => {
    setName(next);
    // Drops any edits to the former event. The new name is also the key of `JsonField`, so React
    // mounts that field afresh with this event as its initial value.
    setEvent(TEMPLATES[next]!(device));
  };
  return (
    <>
      <div className={styles.fields}>
        <Field label="Event" value={name} options={NAMES} onChange={choose} />
        <Action onPress={() => phone.raise(event)}>{"Raise it"}</Action>
      </div>
      <JsonField
        key={name}
        label="Sent on the host's channel"
        initial={event}
        onChange={(next) => setEvent(next as NativeEvent)}
      />
    </>
  );
}
