/*
 * Takes the cloud's pushes from the host's MQTT events and passes each to the stores that want it.
 * Link events are only logged; topic messages go to `onMqtt`, which chooses a send method by the
 * push's `method`. Most send methods reach stores that follow the device's `iotId` or have asked
 * for everything by a flag. Status pushes first pass a check of their time, which relies on the
 * map of last times in the hub.
 */
import type { HostEvent } from "../host/events";
import { System } from "../util/System";
import { BaseNotice } from "./BaseNotice";
import type {
  MqttEventReport,
  MqttOtaProgress,
  MqttPropertyReport,
  MqttStatusParams,
  MqttStatusReport,
  MqttTopicData,
} from "./messages";

/**
 * Other status codes have no entry, and `passNewStatus` ignores them.
 */
const ONLINE: Record<number, MqttStatusReport["online"]> = { 1: "ONLINE", 3: "OFFLINE" };

/** What the cloud pushes about devices, through the host's MQTT link. */
class MQTTNoticeHub extends BaseNotice {
  /** When each device's last status that was passed on was reported. */
  readonly allDeviceStatusTimeObj = new Map<string, number>();

  override eventCallback(event: HostEvent): void {
    if (event.event !== "qv_mqtt_event") return;
    const log = (subtag: string, payload: unknown) => System.SystemPrintf("MQTTNotice", subtag, payload);
    switch (event.type) {
      case "LISTENER_TOPIC_MESSAGE":
        log("===============MQTT Result===========", event.message);
        this.onMqtt(event.message);
        break;
      case "LISTENER_ERROR": // the link is the host's to mend
        log("========LISTENER_ERROR======", "link error");
        break;
      case "LISTENER_SUCCESS":
        log("========LISTENER_SUCCESS======", event.message);
        break;
      case "LISTENER_UNBIND_SUCCESS":
        log("=======LISTENER_UNBIND_SUCCESS======", "");
    }
  }

  onMqtt({ data }: { data: MqttTopicData }): void {
    switch (data.method) {
      case "thing.properties":
        return this.sendProperties(data.params as MqttPropertyReport);
      case "thing.status":
        return this.passNewStatus(data.params as MqttStatusParams);
      case "thing.events":
        return this.sendEvent(data.params as MqttEventReport);
      case "thing.topo.add.status":
        return this.sendTopo(data);
      case "ota.device.forward":
        return this.sendOTA(data as MqttOtaProgress);
    }
  }

  sendProperties(report: MqttPropertyReport): void {
    const { iotId, items } = report;
    // A report without items reaches nobody.
    if (!items) return;
    this.dispatch("onMqttPropertiesNotice", report, (s) => s.GETALLNOTICE === true || s.iotId === iotId);
  }

  sendStatus(report: MqttStatusReport): void {
    this.dispatch("onMqttStatusNotice", report, (s) => s.GETALLNOTICE === true || s.iotId === report.iotId);
  }

  sendEvent(report: MqttEventReport): void {
    const { iotId } = report;
    // Events have a flag of their own: `GETALLNOTICE` alone doesn't bring them.
    this.dispatch("onMqttEventNotice", report, (s) => s.GETALLEVENTNOTICE === true || s.iotId === iotId);
  }

  sendTopo(data: MqttTopicData): void {
    // No device is compared here; the flag alone decides.
    this.dispatch("onMqttTopoNotice", data, (store) => store.GETTOPONOTICE === true);
  }

  sendOTA(data: MqttOtaProgress): void {
    const { iotId } = data.params;
    this.dispatch("onMqttOTANotice", data, (store) => store.taskList !== undefined || store.iotId === iotId);
  }

  /** Pushes can overtake each other; only a newer status than the last counts. */
  private passNewStatus({ productKey, deviceName, iotId, status }: MqttStatusParams): void {
    // `Number` lets the code come as text too. An unknown code returns before the time is stored,
    // so it can't hold back a later push.
    const online = ONLINE[Number(status.value)];
    if (!online) return;
    if (status.time == null) throw new Error(`A status push without a time, for ${iotId}`);
    const time = Number(status.time);
    // After a push of time 100, one of 90 and a second one of 100 are dropped, and 110 passes. A
    // device's first push is compared with -Infinity, so any finite time passes; a time that is no
    // number fails the comparison and is dropped.
    if (!(time > (this.allDeviceStatusTimeObj.get(iotId) ?? -Infinity))) return;
    // Stored before the dispatch, so the time stands even if a store fails.
    this.allDeviceStatusTimeObj.set(iotId, time);
    this.sendStatus({ productKey, deviceName, iotId, online });
  }
}

export const MQTTNotice = new MQTTNoticeHub();
