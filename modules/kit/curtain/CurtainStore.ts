import { mapValues } from "es-toolkit/object/mapValues";
import { omit } from "es-toolkit/object/omit";
import { action, observable, observableRef } from "mobx";
import type { DevicePurposeInfo, Id } from "../../base/cloud/records";
import type { ThingPropertyMap } from "../../base/host/types";
import type { MqttPropertyReport } from "../../base/notice/messages";
import { BaseMeshDeviceDetailStore } from "../../base/store/BaseMeshDeviceDetailStore";
import { BLUETOOTH_OFF, type Device } from "../../base/store/command";
import { ConfigClearing } from "../../base/store/ConfigClearing";
import type { Outcome } from "../../base/util/Outcome";
import { presentValues } from "../../base/util/presentValues";
import { SQUARE } from "./angle";
import type { CurtainDefinition } from "./definition";
import { CONTROL, type CurtainType, MODE, PROPERTY_NAME, typeOfStyle } from "./properties";
import { strings } from "./resource/strings";
import { TimerFlags } from "./timing/TimerFlags";
import { type SendOptions, Travel } from "./Travel";

/** What the motor keeps beside opening and angle, each with the value that counts where its record has none. */
const SETTINGS = {
  CurtainTripStatus: 0,
  CurtainOpenBorderSet: 0,
  CurtainPull: 1,
  IndicatorLight: 0,
  CurtainPowerOnStatus: 0,
  MoveSpeed: 1,
};
export type Setting = keyof typeof SETTINGS;
/** What counts where a push names a setting without a value. */
const PUSHED_EMPTY: ThingPropertyMap = { ...SETTINGS, CurtainPull: 0 };

interface CurtainRecord extends DevicePurposeInfo {
  curtainStyleType?: number | null;
  curtainStyleName?: string | null;
  purposeId?: Id | null;
  /** 1: the style is still to be chosen. */
  setFlag?: number | null;
}

/** The pages to which the owner of a new curtain is led. */
interface FirstUse {
  goToSetStyle(): void;
  goToSetDistance(): void;
}

const numberOf = (value: unknown) => (value != null && Number.isFinite(Number(value)) ? Number(value) : undefined);

/** The opening to which an open or close leads. */
function endOf({ CurtainConrtol }: ThingPropertyMap): number | undefined {
  const control = numberOf(CurtainConrtol);
  if (control === CONTROL.open) return 100;
  return control === CONTROL.close ? 0 : undefined;
}

const isOnTheWay = (values: ThingPropertyMap) => values.CurtainPosition !== undefined && endOf(values) !== undefined;

/** A curtain motor, as all pages of its bundle see and command it. */
export class CurtainStore extends BaseMeshDeviceDetailStore {
  readonly travel: Travel = new Travel(this);
  readonly timers = new TimerFlags();
  readonly clearing = new ConfigClearing(this, { ignoresMeshAnswer: true, isSilent: true });
  /** As the motor has last reported or accepted them. Until its record is there, it counts as calibrated. */
  @observableRef accessor settings = { ...SETTINGS, CurtainTripStatus: 1 };
  /** False while a finger lies on the picture or on a slider. */
  @observable accessor scrollEnabled = true;
  /** Set by the panel; used once, by the first record. */
  firstUse: FirstUse | undefined = undefined;

  constructor(readonly definition: CurtainDefinition) {
    super();
  }

  private get curtainRecord(): CurtainRecord | undefined {
    return this.record.value;
  }

  get type(): CurtainType {
    return typeOfStyle(this.curtainRecord?.curtainStyleType);
  }

  get curtainStyleName(): string {
    return this.curtainRecord?.curtainStyleName ?? "";
  }

  /** Of the chosen style: -1 before the record is there, nothing where that has none. */
  get purposeId(): Id | undefined {
    return this.curtainRecord ? (this.curtainRecord.purposeId ?? undefined) : -1;
  }

  /** Every schedule carries it. */
  get categoryId(): number {
    return this.productInfo.categoryId ?? -1;
  }

  get isCalibrated(): boolean {
    return this.settings.CurtainTripStatus === 1;
  }

  override get device(): Device {
    return { ...super.device, keepsLink: true };
  }

  @action setScrollEnabled(isEnabled: boolean): void {
    this.scrollEnabled = isEnabled;
  }

  /** A timer that ends when the panel closes. */
  after(ms: number, work: () => void): void {
    this.visit.after(ms, work);
  }

  override onCatchUp(): Promise<void> {
    if (this.record.isLoaded && this.definition.tellsTimers) this.timers.load(this.device, false);
    return super.onCatchUp();
  }

  /** While the phone sleeps nothing is sent, and on its return the curtain would move by itself. */
  onAppBackground(): void {
    this.travel.sendWaiting();
  }

  override clearData(): void {
    this.travel.sendWaiting();
    super.clearData();
  }

  // Commands

  sendDeviceProperties(properties: ThingPropertyMap, { refused, onDone }: SendOptions = {}): Promise<Outcome<void>> {
    return this.write(properties, {
      onDone,
      toast: ({ code }) => (code === BLUETOOTH_OFF ? strings.pleaseOpenBT : refused),
    });
  }

  /** The setting changes when the motor has accepted it. */
  sendSetting(name: Setting, value: number, refused?: string): Promise<Outcome<void>> {
    const values = { [name]: value };
    return this.sendDeviceProperties(values, { refused, onDone: () => this.takeValues(values) });
  }

  toggle(name: "CurtainPull" | "IndicatorLight"): void {
    void this.sendSetting(name, this.settings[name] === 1 ? 0 : 1);
  }

  changeCurtainOpenBorderStatus(value: number): Promise<Outcome<void>> {
    return this.sendDeviceProperties({ [PROPERTY_NAME.CURTAIN_OPEN_BORDER_SET]: value });
  }

  changeCurtainDirection(): Promise<Outcome<void>> {
    return this.sendDeviceProperties({ [PROPERTY_NAME.MODE]: MODE.reverse });
  }

  /** Starts the calibration. */
  changeCurtainDistance(): Promise<Outcome<void>> {
    return this.sendDeviceProperties({ [PROPERTY_NAME.MODE]: MODE.calibrate });
  }

  // Reports

  /** The record names the last command, which doesn't tell whether the motor still runs. */
  protected override async askRecord(...device: [iotId: string, elementId?: string]): Promise<DevicePurposeInfo> {
    const record = await super.askRecord(...device);
    return { ...record, properties: omit(record.properties, [PROPERTY_NAME.CURTAIN_CONRTOL]) };
  }

  protected override dealMeshChildrenApiSuccessData(record: CurtainRecord): void {
    const values = { CurtainPosition: 0, FlipAngle: SQUARE, ...SETTINGS, ...record.properties };
    const end = endOf(values);
    // that command was heard since the record was asked for: the picture is on its own way there
    const isOld = end !== undefined && end !== numberOf(values.CurtainPosition);
    this.takeValues(isOld ? omit(values, [PROPERTY_NAME.CURTAIN_POSITION]) : values);
    this.leadThroughFirstUse(record.setFlag ?? 0);
    if (this.definition.tellsTimers) this.timers.load(this.device);
  }

  private leadThroughFirstUse(setFlag: number): void {
    const { firstUse } = this;
    this.firstUse = undefined;
    if (!this.isDeviceOwner || this.isVisitor()) return;
    if (setFlag === 1) firstUse?.goToSetStyle();
    else if (setFlag === 0 && this.settings.CurtainTripStatus === 0) firstUse?.goToSetDistance();
  }

  protected override onMeshMqttChildrenPropertiesNotice({ items }: MqttPropertyReport): void {
    this.takeProperties(presentValues(mapValues(items, (item, identifier) => item?.value ?? PUSHED_EMPTY[identifier])));
  }

  protected override onMeshChildrenConnectSuccessNotice(): void {
    this.readOverMesh(this.definition.meshReads);
  }

  /** What a running motor reports is dropped whole: the picture is on its own way there. */
  protected override takeProperties(values: ThingPropertyMap): void {
    if (!isOnTheWay(values)) this.takeValues(values);
  }

  @action private takeValues(values: ThingPropertyMap): void {
    const [position, angle] = [values.CurtainPosition, values.FlipAngle].map(numberOf);
    if (position !== undefined) this.travel.takePosition(position);
    if (angle !== undefined) this.travel.takeAngle(angle);
    this.settings = mapValues(this.settings, (before, name) => numberOf(values[name]) ?? before);
  }
}
