import { mapValues } from "es-toolkit/object/mapValues";
import { isEqual } from "es-toolkit/predicate/isEqual";
import { action, observable, observableRef, runInAction } from "mobx";
import { recordOf } from "../../base/cloud/answers";
import type { DevicePurposeInfo } from "../../base/cloud/records";
import type { ActionOptions } from "../../base/dialog/runAction";
import { isSuccess } from "../../base/host/reply";
import type { ThingPropertyMap, ThingValue } from "../../base/host/types";
import { APPStateNotice } from "../../base/notice/AppNotices";
import type { MqttEventReport, MqttPropertyReport } from "../../base/notice/messages";
import { MQTTNotice } from "../../base/notice/MQTTNotice";
import { CommonModal } from "../../base/plugin/CommonModal";
import { FyPlugin } from "../../base/plugin/FyPlugin";
import { BaseDeviceDetailStore } from "../../base/store/BaseDeviceDetailStore";
import { Loadable } from "../../base/store/Loadable";
import { createStore } from "../../base/store/Store";
import { attempt, type Outcome, refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import type { LockExtendInfo } from "../cloud/records";
import { DOORBELL } from "../constant/options";
import { strings } from "../resource";
import { presentValues } from "../../base/util/presentValues";
import { wholeNumber } from "../util/values";
import { renewMirror } from "./keys";
import type { Lock } from "./Lock";
import { runForLock } from "./sight";

export interface HomePage {
  /** The record has come. */
  pageDataBack(): void;
  doorBellEvent(): void;
}

const SETTING = { success: strings.setOk, failure: () => strings.setError };

/** The lock whose home page is open: its record, what it reports by either transport, and what the cloud keeps for it. */
export class LockDetailSource extends BaseDeviceDetailStore {
  /** By identifier, as the lock delivered them. */
  @observableRef accessor properties: ThingPropertyMap = {};
  readonly extend = new Loadable<LockExtendInfo>({});
  readonly trigger = new Loadable(0);
  /** Bound to the user's account on the IoT platform. So it is taken to be, until the platform says otherwise. */
  private readonly binding = new Loadable(true);
  /** Newly added. */
  @observable accessor newFlag = false;
  /** Whether the cloud knows an administrator's key. So it is taken to be, until it says otherwise. */
  private readonly admin = new Loadable(true);
  /** Grows when somebody rings, and again when his call opens: the phone may have missed the bell. */
  @observable accessor rings = 0;
  /** When the last one-time password was made, in seconds. */
  @observable accessor timestamp = 0;
  private page?: HomePage;
  /** The firmware that the IoT platform knows, and upgrades. The record's version is another. */
  private platformVersion = "";

  /** Take it at the start of an action. */
  get lock(): Lock {
    return { iotId: this.iotId, mac: this.deviceName, visit: this.visit };
  }

  get isShareDevice(): boolean {
    return Number(this.shareType) === 1;
  }

  /** The home page asks for an administrator. */
  get showAddAdmin(): boolean {
    return !this.admin.value;
  }

  get isBindFy(): boolean {
    return this.binding.value;
  }

  get extendInfo(): LockExtendInfo {
    return this.extend.value;
  }

  /** What the camera records of an event: 0 a photo, 1 a video. */
  get triggerType(): number {
    return this.trigger.value;
  }

  /** False for a visitor of the home, who is told so. */
  mayManage(): boolean {
    if (this.isVisitor()) CommonModal.showShort(strings.noPermission);
    return !this.isVisitor();
  }

  /**
   * Whether the user gets to what changes the lock, or who opens it. Somebody to whom only the lock is shared makes
   * one-time passwords, and no more.
   */
  admits(isForShared = false): boolean {
    return !this.isVisitor() && (isForShared || !this.isShareDevice);
  }

  initData(page: HomePage): void {
    this.page = page;
  }

  /** Without an id the load fails, and nothing goes out. */
  override initGetApiData(iotId: string, elementIdentifier?: string): Promise<Outcome> {
    return iotId ? super.initGetApiData(iotId, elementIdentifier) : this.record.load(async () => refuse());
  }

  override async onCatchUp(): Promise<void> {
    void renewMirror(this.lock);
    await super.onCatchUp();
  }

  protected override dealApiSuccessData(record: DevicePurposeInfo & { newFlag?: unknown }): void {
    const { iotId } = this;
    this.newFlag = !!record.newFlag;
    this.properties = record.properties;
    this.firewareVersion = this.platformVersion;
    void this.trigger.load(async () => wholeNumber((await Api.getTriggerType(iotId)).result?.pictureVideoSelect) || 0);
    void this.extend.load(async () => recordOf((await Api.queryExtendInfo(iotId)).result ?? {}));
    void this.getByAccountAndDev();
    this.page?.pageDataBack();
  }

  // What the lock reports

  getProperties(identifier: string): ThingValue | undefined {
    return this.properties[identifier] ?? undefined;
  }

  /** Whether a switch of the lock is on. */
  isOn(identifier: string): boolean {
    return !!wholeNumber(this.properties[identifier]);
  }

  /** Takes values of `lock`, unless the store has gone on to another. */
  setProperties(lock: Pick<Lock, "visit">, values: ThingPropertyMap): void {
    if (lock.visit.over) return;
    this.news.fromDevice(values);
    this.show(values);
  }

  override onMqttPropertiesNotice({ items }: MqttPropertyReport): void {
    const properties = presentValues(mapValues(items ?? {}, (item) => item?.value));
    this.news.fromCloud({ properties });
    this.show(properties);
  }

  /** Each change draws all that shows the lock anew, and reading its settings brings twenty answers. */
  @action private show(values: ThingPropertyMap): void {
    const properties = { ...this.properties, ...values };
    if (!isEqual(properties, this.properties)) this.properties = properties;
  }

  onMqttEventNotice({ identifier, value }: MqttEventReport): void {
    const events = value?.EventList as { AlarmType?: unknown }[] | undefined;
    if (identifier !== "IntelligentAlarm" || events?.[0]?.AlarmType !== DOORBELL) return;
    this.takeRing(this.iotId);
    this.page?.doorBellEvent();
  }

  /** Another lock's bell changes nothing here. */
  @action takeRing(iotId: string): void {
    if (iotId === this.iotId) this.rings += 1;
  }

  // What the cloud keeps

  /** Saves only the given fields. */
  saveExtendInfo(changes: LockExtendInfo, showsTexts = true): Promise<Outcome> {
    const texts = showsTexts ? { ...SETTING, loading: strings.setting } : { failure: false as const };
    const request = (iotId: string) => Api.saveExtendInfo(iotId, changes);
    const saved = () => ({ ...this.extendInfo, ...changes });
    return this.save(this.extend, Object.keys(changes).join(), texts, request, saved);
  }

  saveTriggerType(
    type: number,
    texts: ActionOptions<void> = { ...SETTING, loading: strings.saving },
  ): Promise<Outcome> {
    const request = (iotId: string) => Api.saveTriggerType(iotId, { type });
    return this.save(this.trigger, "triggerType", texts, request, () => type);
  }

  /** `saved`: the value after this change, laid over whatever another one has brought meanwhile. */
  private save<Value>(
    kept: Loadable<Value>,
    name: string,
    texts: ActionOptions<void>,
    request: (iotId: string) => Promise<unknown>,
    saved: () => Value,
  ): Promise<Outcome> {
    const { iotId, visit } = this;
    return runForLock(iotId, { ...texts, key: `save ${name} ${iotId}`, visit }, () =>
      kept.runChange(async () => {
        await request(iotId || refuse());
        if (!visit.over) kept.set(saved());
      }),
    );
  }

  /** A failure changes nothing: the notice would cover the page of a lock that has its administrator. */
  async checkHasAdmin({ iotId }: Lock): Promise<void> {
    await this.admin.load(async () => !!(await Api.checkHasAdmin(iotId)).result);
  }

  async getByAccountAndDev(): Promise<void> {
    const { iotId } = this;
    await this.binding.load(async () => {
      const reply = await FyPlugin.getByAccountAndDev({ iotId });
      return isSuccess(reply) ? Object.hasOwn(reply.result ?? {}, "owned") : refuse(reply);
    });
  }

  /** After a bind. It counts at once, so that a failed query can't let a deletion pass the platform by. */
  takeBinding({ iotId }: Lock): void {
    if (iotId !== this.iotId) return;
    this.binding.set(true);
    void this.getByAccountAndDev();
  }

  /** A failure leaves the last one. */
  async loadFirmware(): Promise<void> {
    const { iotId, visit } = this;
    if (!iotId) return;
    const { value } = await attempt(() => FyPlugin.getALBBOTAFirmware<{ currentVersion?: string }>(iotId));
    if (isSuccess(value) && !visit.over)
      runInAction(() => (this.firewareVersion = this.platformVersion = value?.result?.currentVersion ?? ""));
  }

  setShowAdmin(isShown: boolean): void {
    this.admin.set(!isShown);
  }

  @action setTimeStamp(seconds: number): void {
    this.timestamp = seconds;
  }
}

export const LockDetailStore = createStore(LockDetailSource);
MQTTNotice.addStoreNotice(LockDetailStore);
APPStateNotice.addStoreNotice(LockDetailStore);
