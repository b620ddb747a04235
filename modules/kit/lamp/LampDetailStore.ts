import { action, observable, reaction } from "mobx";
import * as BaseApi from "../../base/cloud/Api";
import type { ApiFailure } from "../../base/cloud/HttpHelper";
import type { DevicePurposeInfo, Id } from "../../base/cloud/records";
import { withLoading } from "../../base/dialog/withLoading";
import type { ThingValue } from "../../base/host/types";
import type { MeshPropertyReport, MqttPropertyReport } from "../../base/notice/messages";
import { MeshNotice } from "../../base/notice/MeshNotice";
import { MQTTNotice } from "../../base/notice/MQTTNotice";
import { CommonModal } from "../../base/plugin/CommonModal";
import { getByMesh, getGroupMessage } from "../../base/plugin/meshCommands";
import { Burst } from "../../base/util/Burst";
import { sameDevice } from "../../base/util/sameDevice";
import { hsvTo16String, hsvTo16StringToInt, int10ToHsv } from "../light/hsv";
import type { BuiltInMode, CustomModal, CustomModalBody } from "../light/modes";
import { color_absToPer, color_deviceToPer, light_deviceToPer } from "../light/scales";
import * as Api from "./Api";
import { ConfigClearing } from "./ConfigClearing";
import type { LampDefinition } from "./definition";
import { LampLightStore } from "./LampLightStore";
import type { LampCommands } from "./LampStore";

interface LampRecord extends DevicePurposeInfo {
  isLightGroup?: boolean;
  singleLightGroup?: boolean;
  thousandthAdjust?: boolean;
}

interface LampGroupState {
  GroupAddress?: { address: number | string }[];
  State?: number;
}

/** Read in this order, after the light. */
const SETTINGS = ["ThreeDimmerEnable", "PowerSwitchSave", "OnRampTime", "OffRampTime"];

const SAVING = "开始保存";
const SAVED = "收藏成功 ";
const NOT_SAVED = "收藏失败";

/** The cloud tells the light in bursts while it changes. */
const BURST_MS = 5000;

/** A lamp's panel and settings: its light as record, cloud and mesh report it, and the modes that the user saves. */
export class LampDetailStore extends LampLightStore {
  /** A group's state comes from any of its lamps. */
  readonly GETALLMESHNOTICE = true;

  /** Off while a finger is on a control. */
  @observable accessor scrollEnable = true;
  /** The user is asked for the name of a new light mode. */
  @observable accessor showSaveModal = false;
  @observable accessor onRampTimeModal = false;
  @observable accessor offRampTimeModal = false;
  @observable accessor rgbGuideModalVisible = false;

  readonly clearing = new ConfigClearing(this);
  /** Kept while a saved mode is edited, which the lamp shows at once. */
  private lastColorLight = { isRGBMode: false, hsv: this.hsvColor, light: 0, color: 0 };

  /** The properties that make the light. */
  private readonly lightProperties: string[];
  private readonly pushes: Map<string, Burst<ThingValue>>;
  /** Properties told to the lamp since they were last asked for: the answer is old then. */
  private readonly told = new Set<string>();

  constructor(definition: LampDefinition) {
    super(definition);
    const { hasColor, temperature } = definition;
    this.lightProperties = [...(hasColor ? ["ColorMode", "ColorHSV"] : []), "BrightValue", temperature];
    this.pushes = new Map(
      this.lightProperties
        .filter((identifier) => identifier !== "ColorMode")
        .map((identifier) => [identifier, new Burst((value) => this.take(identifier, value), BURST_MS)]),
    );
    reaction(
      () => [this.isRGBMode, this.hsvColor, this.lightPer, this.colorPer, this.lightScene, this.customModals],
      () => this.onSceneIsSelect(),
    );
    MQTTNotice.addStoreNotice(this);
    MeshNotice.addStoreNotice(this);
  }

  // The lamp's own word

  protected override dealMeshChildrenApiSuccessData(record: LampRecord): void {
    const { properties } = record;
    this.takeRecord(record);
    for (const identifier of [record.elementId, ...this.lightProperties, ...SETTINGS])
      this.take(identifier, properties[identifier]);
    void this.getLightModals();
    void this.getFaults();
  }

  @action private takeRecord({ properties, ...record }: LampRecord): void {
    this.wishedPower = undefined;
    this.cctLowerLimit = Math.trunc(Number(properties.cctLowerLimit)) || this.definition.COLOR_MIN;
    this.cctUpperLimit = Math.trunc(Number(properties.cctUpperLimit)) || this.definition.COLOR_MAX;
    this.thousandthAdjust = record.thousandthAdjust === true;
    this.singleLightGroup = record.singleLightGroup === true;
    this.lightScene = (properties.lightModels ?? []) as unknown as BuiltInMode[];
    this.setIsLightGroup(record.isLightGroup === true);
  }

  /** One property, whichever road it came by; a missing one counts as 0. */
  @action private take(identifier: string, value?: ThingValue): void {
    const number = Number(value) || 0;
    switch (identifier) {
      case this.elementId:
        return this.setPowerSwitch(number);
      case "ColorMode":
        this.isRGBMode = number !== 0;
        this.isShowRGBMode = this.isRGBMode;
        return;
      case "ColorHSV":
        this.hsvColor = int10ToHsv(number) ?? this.hsvColor;
        this.initHsvColor = this.hsvColor;
        return;
      case "BrightValue":
        this.lightPer = light_deviceToPer(number);
        this.initLightPer = this.lightPer;
        return;
      case "AbsCtValue":
      case "ColorTemperature":
        this.colorPer = value === undefined ? 0 : this.temperatureOf(number);
        this.initColorPer = this.colorPer;
        return;
      case "OnRampTime":
        return this.setOnRampTime(number);
      case "OffRampTime":
        return this.setOffRampTime(number);
      case "ThreeDimmerEnable":
        return this.setThreeDimmerEnable(number);
      case "PowerSwitchSave":
        return this.setPowerSwitchSave(number);
    }
  }

  private temperatureOf(value: number): number {
    return this.definition.temperature === "AbsCtValue"
      ? color_absToPer(value, this.kelvinRange)
      : color_deviceToPer(value);
  }

  protected override onMeshChildrenConnectSuccessNotice(): void {
    if (this.isLightGroup) getGroupMessage(this.deviceName);
    else void this.readLamp();
  }

  /** A lamp answers for one property at a time. */
  private async readLamp(): Promise<void> {
    const { visit, deviceName } = this;
    for (const identifier of [this.elementId, ...this.lightProperties, ...SETTINGS]) {
      this.told.delete(identifier);
      const value = await getByMesh(deviceName, identifier);
      if (visit.over) return;
      if (value !== undefined && !this.told.has(identifier)) this.take(identifier, value);
    }
  }

  protected override onMeshChildrenPropertiesNotice({ mac, result }: MeshPropertyReport): void {
    if (this.isLightGroup) {
      const { GroupAddress = [], State } = (result.LampGroupState ?? {}) as unknown as LampGroupState;
      const isOwn = GroupAddress.some(({ address }) => Number(address) === Number(this.deviceName));
      if (isOwn) this.setPowerSwitch(State ? 1 : 0);
    } else if (this.elementId in result && sameDevice(mac, this.deviceName)) {
      this.setPowerSwitch(result[this.elementId]);
    }
  }

  protected override onMeshMqttChildrenPropertiesNotice({ items }: MqttPropertyReport): void {
    for (const [identifier, item] of Object.entries(items)) {
      if (!item) continue;
      if (identifier === this.elementId) this.setPowerSwitch(item.value);
      else if (!this.isEcho(identifier, item.value)) this.pushes.get(identifier)?.add(item.value);
    }
  }

  /** Kelvin are told to the lamp in whole hundreds: what comes back is a little beside what the finger set. */
  private isEcho(identifier: string, value: ThingValue): boolean {
    return identifier === "AbsCtValue" && Math.abs(this.temperatureOf(Number(value)) - this.colorPer) <= 0.01;
  }

  /** Whatever the lamp said before a command is old: no control jumps back to it. */
  override sendCmd<Key extends keyof LampCommands>(key: Key, value: LampCommands[Key]): Promise<void> {
    const isMode = key === "Lighting" || key === "CustomModal";
    for (const identifier of isMode ? this.lightProperties : [key === "PowerSwitch" ? this.elementId : key]) {
      this.pushes.get(identifier)?.cancel();
      this.told.add(identifier);
    }
    return super.sendCmd(key, value);
  }

  /** Without them a fault has no words. */
  private async getFaults(): Promise<void> {
    const { visit } = this;
    const reply = await BaseApi.getFaults().catch(() => undefined);
    if (reply && !visit.over) this.faults = reply.result ?? [];
  }

  // Saved light modes

  async getLightModals(): Promise<true> {
    const { visit } = this;
    const reply = await Api.getModals(this.iotId).catch(() => undefined);
    if (reply && !visit.over) this.setCustomModals(reply.result ?? []);
    return true;
  }

  /** Leaves out what this lamp can't show. */
  @action private setCustomModals(modes: CustomModal[]): void {
    const { lower, upper } = this.kelvinRange;
    this.customModals = modes.filter(({ rgbValue, colorTemperature }) => {
      if (rgbValue) return this.definition.hasColor;
      return Number(colorTemperature) >= lower && Number(colorTemperature) <= upper;
    });
  }

  /** True when the present light is saved under that name. */
  async saveLightModal(name: string): Promise<boolean> {
    const { visit, iotId } = this;
    const body: CustomModalBody = this.isShowRGBMode
      ? { rgbValue: hsvTo16String(this.hsvColor), name }
      : { colorTemperature: this.kelvin, brightness: this.lightPer, name };
    try {
      const { result } = await withLoading(SAVING, () => Api.recordModal(iotId, body));
      CommonModal.showShort(SAVED);
      if (visit.over) return true;
      await this.getLightModals();
      if (!visit.over) this.setSaved(result.id);
      return true;
    } catch (failure) {
      CommonModal.showShort((failure as ApiFailure).message || NOT_SAVED);
      return false;
    }
  }

  @action private setSaved(id: Id): void {
    this.setRunLight(id);
    this.canSave = false;
  }

  saveLastColorLight(): void {
    const { isRGBMode, hsvColor: hsv, lightPer: light, colorPer: color } = this;
    this.lastColorLight = { isRGBMode, hsv, light, color };
  }

  async restoreColorLight(): Promise<void> {
    const { isRGBMode, hsv, light, color } = this.lastColorLight;
    if (isRGBMode) return this.sendCmd("ColorHSV", hsvTo16StringToInt(hsv));
    await this.sendCmd("BrightValue", light);
    await this.sendCmd(this.definition.temperature, color);
  }

  // The panel and its dialogs

  @action setCanScroll(canScroll: boolean): void {
    this.scrollEnable = canScroll;
  }

  @action setIsSaveLightModal(isShown: boolean): void {
    this.showSaveModal = isShown;
  }

  @action setOnRampTimeModal(isShown: boolean): void {
    this.onRampTimeModal = isShown;
  }

  @action setOffRampTimeModal(isShown: boolean): void {
    this.offRampTimeModal = isShown;
  }

  @action setRgbGuideModalVisible(isShown: boolean): void {
    this.rgbGuideModalVisible = isShown;
  }

  @action override clearData(): void {
    super.clearData();
    for (const push of this.pushes.values()) push.cancel();
    this.scrollEnable = true;
    this.showSaveModal = false;
    this.onRampTimeModal = false;
    this.offRampTimeModal = false;
    this.rgbGuideModalVisible = false;
    this.clearing.setClearMsg("");
  }
}
