/*
 * Turns a sensor's reports into observable state: a status line, climate readings, a volume and
 * the warning view. The cloud record, MQTT events and mesh answers meet in setShowStatusText,
 * which branches by the kind of sensor. For a status, the sensor's own rules are tried first, and
 * tampering is looked at only when they gave no text. The kind has to be set before the first
 * report, as it selects both the properties and the rules. Commands go the other way, through
 * write or callService.
 */
import { pick } from "es-toolkit/object/pick";
import { action, observable, observableRef } from "mobx";
import type { DevicePurposeInfo } from "../base/cloud/records";
import type { ThingPropertyMap, ThingValue } from "../base/host/types";
import type { MqttEventReport, MqttStatusReport } from "../base/notice/messages";
import { BaseMeshDeviceDetailStore } from "../base/store/BaseMeshDeviceDetailStore";
import { meshRefusal } from "../base/store/command";
import { createStore } from "../base/store/Store";
import type { Outcome } from "../base/util/Outcome";
import { ALARM, NORMAL, PROPERTYCONFIG, STATUS_RULES, type StatusLine, TAMPER_LINES, TELLS_TAMPERING } from "./kinds";

const ALARM_LIGHT = "62";
const CLIMATE = "67";
const BATTERY = "BatteryPercent";
/** "高" is 3: the device's own numbers, not a scale. */
const VOLUMES = [
  { text: "高", value: 3, checked: true },
  { text: "中", value: 4, checked: false },
  { text: "低", value: 2, checked: false },
];

/** An alarm sensor: reports of either transport become one property map, and one rule makes the status line of it. */
export class SensorStore extends BaseMeshDeviceDetailStore {
  /** The kind of sensor. */
  globalProductId: number | string = "";

  @observable accessor statusText = "";
  @observable accessor statusType: StatusLine["type"] = NORMAL;
  @observable accessor isShowDairyLog = true;
  @observable accessor isShowTemperatureView = false;
  @observable accessor temperatureValue: number | string = 0;
  @observable accessor humidityValue: number | string = 0;
  /** An alarm that the owner may silence is active. */
  @observable accessor isShowWarnView = false;
  /**
   * Has to agree with the entry that is checked in VOLUMES, which is 3 at the start.
   */
  @observable accessor voiceNumber = 3;
  @observableRef accessor voiceArray = VOLUMES;
  @observable accessor voiceViewShow = false;
  @observable accessor isShowLocalAutoMatic = true;
  /**
   * What silences the latest alarm. It stays when the alarm ends; while it is empty,
   * removeWarnSendData does nothing.
   */
  removeWarnProperty = "";

  private get kind(): string {
    return String(this.globalProductId);
  }

  private get identifiers(): string[] {
    // A kind without a configuration gives an empty list, so nothing is asked of the mesh and no
    // battery is read.
    return Object.values(PROPERTYCONFIG[this.kind] ?? {});
  }

  setGlobalProductId(id: number | string): void {
    // Not observable, and a new kind doesn't reinterpret reports that were already taken.
    this.globalProductId = id;
  }

  // Reports, by whatever transport

  /** An offline record is old news: the mesh tells the state once the phone is linked. */
  @action protected override dealMeshChildrenApiSuccessData({ status, properties }: DevicePurposeInfo): void {
    const isOnline = status === "ONLINE";
    if (isOnline) this.setShowStatusText(properties);
    this.isShowLocalAutoMatic = !isOnline && this.kind !== ALARM_LIGHT && this.kind !== CLIMATE;
    if (this.kind === ALARM_LIGHT) this.voiceViewShow = true;
    if (this.kind !== CLIMATE) return;
    this.isShowTemperatureView = true;
    this.isShowDairyLog = false;
  }

  protected override onMeshMqttChildrenEventNotice({ identifier, value }: MqttEventReport): void {
    // Loose equality skips both null and undefined, while a code of 0 is a state and goes on.
    if (value?.StatusCode == null) return;
    // Filed under the event's identifier, the code has the shape of a property and can pass
    // through the same rules.
    const values = { [identifier]: value.StatusCode };
    this.news.fromCloud({ properties: values });
    this.setShowStatusText(values);
  }

  @action protected override onMeshMqttChildrenStatusNotice({ online }: MqttStatusReport): void {
    this.isShowLocalAutoMatic = online !== "ONLINE" && this.kind !== ALARM_LIGHT && this.kind !== CLIMATE;
  }

  protected override onMeshChildrenConnectSuccessNotice(): void {
    // tampering is answered first, and wins over a door's state only within one map
    let tampering: ThingPropertyMap = {};
    for (const identifier of this.identifiers) {
      void this.searchMeshPropertyByDNNew(identifier, (values) => {
        if (identifier === "DismantleStatus") tampering = pick(values, [identifier]);
        // A door answer on its own could blank the line with an empty text and lose the tampering
        // shown before. With the earlier answer merged in, the tampering is shown again in that
        // case.
        this.setShowStatusText(identifier === "DoorStatus" ? { ...tampering, ...values } : values);
      });
    }
  }

  protected override takeProperties(values: ThingPropertyMap): void {
    this.setShowStatusText(values);
  }

  // What they say

  @action setShowStatusText(values: ThingPropertyMap = {}): void {
    // Comes before the branches, because the climate one returns early.
    if (this.identifiers.includes(BATTERY)) this.takeBattery(values[BATTERY]);
    if (this.kind === CLIMATE) return this.takeClimate(values);
    if (this.kind === ALARM_LIGHT) {
      this.voiceViewShow = true;
      if (values.VolumeLevel !== undefined) this.setVoiceNumberData(Number(values.VolumeLevel));
    }
    // The order matters: a text from the sensor's own state ends the matter, and tampering isn't
    // looked at.
    if (!this.takeStatus(values) && TELLS_TAMPERING.includes(this.kind)) this.getDismantlestatus(values);
  }

  private takeClimate({ Temperature, Humidity }: ThingPropertyMap): void {
    if (Temperature !== undefined) this.setTemperatureValue(Number(Temperature));
    if (Humidity !== undefined) this.setHumidityValue(Number(Humidity));
    if (Temperature !== undefined || Humidity !== undefined) this.setIsShowTemperatureView(true);
  }

  /** True when the sensor's own state gave the line its text. */
  private takeStatus(values: ThingPropertyMap): boolean {
    for (const { identifier, lines, removedBy } of STATUS_RULES[this.kind] ?? []) {
      const value = values[identifier];
      // Number lets 1 and "1" find the same line.
      const line = value === undefined ? undefined : lines[Number(value)];
      // A missing or unknown value leaves the present line alone and gives the next rule its turn.
      // The first rule that finds a line ends the loop.
      if (!line) continue;
      this.showLine(line);
      // Only a rule that names a way to silence touches the warning view: its alarm shows the
      // view, and its other lines hide it.
      if (removedBy) {
        this.setIsShowWarnView(line.type === ALARM);
        if (line.type === ALARM) this.setRemoveWarnProperty(removedBy);
      }
      // An empty text is shown, but counts as no answer, so tampering may fill the line.
      return line.text !== "";
    }
    return false;
  }

  /** Tampering replaces any text but the sensor's own alarm. */
  @action getDismantlestatus({ DismantleStatus }: ThingPropertyMap): void {
    const line = DismantleStatus === undefined ? undefined : TAMPER_LINES[Number(DismantleStatus)];
    // The tampering text is excluded, although its type may be an alarm as well; otherwise a later
    // report that the tampering is over couldn't replace it.
    const isOwnAlarm = this.statusType === ALARM && this.statusText !== TAMPER_LINES[1]?.text && this.statusText !== "";
    if (line && !isOwnAlarm) this.showLine(line);
  }

  private showLine({ text, type }: StatusLine): void {
    this.setStatusText(text);
    this.setStatusType(type);
  }

  @action setStatusText(text = ""): void {
    this.statusText = text;
  }

  @action setStatusType(type: StatusLine["type"]): void {
    this.statusType = type;
  }

  @action setIsShowDairyLog(isShown: boolean): void {
    this.isShowDairyLog = isShown;
  }

  @action setIsShowTemperatureView(isShown: boolean): void {
    this.isShowTemperatureView = isShown;
  }

  @action setTemperatureValue(value: number): void {
    // Becomes a text with one decimal, so 21 is kept as "21.0".
    this.temperatureValue = value.toFixed(1);
  }

  @action setHumidityValue(value: number): void {
    this.humidityValue = value.toFixed(1);
  }

  /** Only the owner may silence an alarm. */
  @action setIsShowWarnView(isShown: boolean): void {
    // For anyone but the owner the view stays hidden even during an alarm.
    this.isShowWarnView = isShown && Number(this.isDeviceOwner) === 1;
  }

  setRemoveWarnProperty(identifier: string): void {
    this.removeWarnProperty = identifier;
  }

  @action setVoiceViewShow(isShown: boolean): void {
    this.voiceViewShow = isShown;
  }

  @action setIsShowLocalAutoMatic(isShown: boolean): void {
    this.isShowLocalAutoMatic = isShown;
  }

  // Commands

  sendPropertyToDevice(identifier: string, value: ThingValue, onDone?: () => void): Promise<Outcome> {
    return this.write({ [identifier]: value }, { toast: meshRefusal, onDone });
  }

  setVoiceNumber(value: number): Promise<Outcome> {
    // The choice moves only when the write reports that it is done, so a refused one leaves the
    // old volume checked.
    return this.sendPropertyToDevice("VolumeLevel", value, () => this.setVoiceNumberData(value));
  }

  @action setVoiceNumberData(value: number): void {
    this.voiceNumber = value;
    // The array is observed by reference, so changing checked in place would go unnoticed; a new
    // array is assigned. A value that isn't in the list leaves no entry checked.
    this.voiceArray = this.voiceArray.map((volume) => ({ ...volume, checked: volume.value === value }));
  }

  /** Silences the alarm. */
  async removeWarnSendData(): Promise<void> {
    const service = this.removeWarnProperty;
    if (!service) return;
    // The alarm light is silenced by writing 0 to the property. For other kinds the same name is
    // both the service and its one argument.
    if (this.kind === ALARM_LIGHT) await this.sendPropertyToDevice(service, 0);
    else await this.callService(service, { [service]: 0 }, { toast: meshRefusal });
  }
}

export const DeviceDetailStore = createStore(SensorStore);
