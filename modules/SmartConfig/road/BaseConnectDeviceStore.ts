import { action, computed, observable, observableRef } from "mobx";
import { DeviceEventEmitter } from "react-native";
import type { Id } from "../../base/cloud/records";
import { CommonModal } from "../../base/plugin/CommonModal";
import { UtilPlugin } from "../../base/plugin/UtilPlugin";
import type { Visit } from "../../base/store/Visit";
import { countdown } from "../../base/util/countdown";
import { parseRecord } from "../../base/util/parseRecord";
import { sameDevice } from "../../base/util/sameDevice";
import type { BindAnswer, Coordinate } from "../cloud";
import {
  BIND_RESULT,
  BIND_TIME_LIMIT_NORMAL,
  BINDING_STATUS,
  BINDING_STATUS_TEXT,
  type BindingStatus,
  type BindResult,
  DeviceBindResultEvent,
} from "../constant";
import { log } from "../log";
import type { WifiInfo } from "../../kit/wifi/lastWifi";
import { linesOf, type NewDevice } from "../product";
import { strings } from "../resource/strings";
import type { BaseBindDeviceStore } from "./BaseBindDeviceStore";
import { RoadStore } from "./RoadStore";

const { BINDING, BIND_FAIL, BIND_SUCCESS, NOT_START } = BIND_RESULT;

/** What the connect page shows. */
type BindView = "binding" | "success" | "failure";

/** Statuses at which the adding has ended; at any other the page shows that it runs. */
export const ENDINGS: Partial<Record<BindingStatus, BindView>> = {
  bindingDeviceSuccess: "success",
  searchDeviceFailed: "failure",
  setupNetFailure: "failure",
  bindingDeviceFailure: "failure",
};

/** What a status becomes when the time is over. */
const FAILURES: Partial<Record<BindingStatus, BindingStatus>> = {
  searchingDevice: "searchDeviceFailed",
  setupNet: "setupNetFailure",
  deviceVerifyWifiPwd: "deviceVerifyWifiPwdFailure",
  bindingDevice: "bindingDeviceFailure",
};

/** What has come of a device, as `DeviceBindResultEvent` carries it. */
export interface DeviceBindResult {
  result: BindResult;
  detail: Partial<NewDevice>;
}

/** The store that a page has opened last. */
let onPage: { store: BaseConnectDeviceStore; visit: Visit } | undefined;

/**
 * The host adds one device at a time. A page that is still sliding out would end its adding when it is gone, and with it
 * the next: so whoever begins one ends that first.
 */
export function endAddingOfClosingPage(): void {
  if (onPage && !onPage.visit.over) onPage.store.leave();
}

/**
 * Adds one device: how far it is (`bindingStatus`), and what has come of it (`bindResult`). A road fills these hooks, each
 * after calling the base's:
 *
 * - `connectDevice`: begin, and start the countdown; `stopAddDevice`: end what began, *before* calling the base's
 * - `childrenBindResultChange`: hear the device's reports as long as the result is `BINDING`
 *
 * Of its own, a road calls `deviceBindSuccess` or `deviceBindFail` when the device has reported, `locate` and then the
 * cloud, and `bindCloudSuccess` or `bindCloudFail` when the cloud has answered.
 */
export class BaseConnectDeviceStore extends RoadStore {
  /** The device's MAC without colons, in upper case; empty until the first report, where any device of the product will do. */
  @observable accessor deviceName = "";
  @observable accessor bindingStatus: BindingStatus = BINDING_STATUS.searchingDevice;
  @observable accessor bindResult: BindResult = NOT_START;
  /** Seconds; 0 while no countdown runs. */
  @observable accessor countDownLeftTime = 0;
  /** What the road was begun with. */
  @observableRef accessor deviceInfo: Partial<NewDevice> = {};
  globalProductId: Id = "";
  wifiInfo?: WifiInfo;
  iotId = "";

  protected readonly bindTimeLimit: number = BIND_TIME_LIMIT_NORMAL;
  protected readonly endings = ENDINGS;
  private endCountdown?: () => void;

  @computed get view(): BindView {
    return this.endings[this.bindingStatus] ?? "binding";
  }

  /** What the catalogue says to the user of the present status. */
  @computed get tips(): string[] {
    return linesOf(this.deviceBindStore?.categoryInfo.tips?.[BINDING_STATUS_TEXT[this.bindingStatus]]);
  }

  /** Why it failed, and what the user can do. */
  get failTips(): string[] {
    return this.tips.map((tip, i) => `${i + 1}.${tip}`);
  }

  override open(road: BaseBindDeviceStore): void {
    endAddingOfClosingPage();
    super.open(road);
    onPage = { store: this, visit: this.visit };
    this.connectDevice();
    UtilPlugin.SetScreenAlwaysOn(true);
  }

  override leave(): void {
    const { visit } = this;
    if (this.bindResult === BINDING) this.stopAddDevice();
    // a batch may have begun the next device by now
    if (!visit.over) super.leave();
    UtilPlugin.SetScreenAlwaysOn(false);
  }

  @action override initData(road: BaseBindDeviceStore): void {
    super.initData(road);
    this.setDeviceName(road.dn);
    this.globalProductId = road.globalProductId;
    this.wifiInfo = road.wifiInfo;
    this.deviceInfo = road.deviceInfo;
  }

  connectDevice(): void {
    log("connectDevice", `${this.deviceName} ${this.globalProductId}`);
    this.setBindingStatus(BINDING_STATUS.searchingDevice);
    this.setBindResult(BINDING);
  }

  /** The time is over, the user leaves, or the batch does. */
  stopAddDevice(): void {
    if (this.bindResult !== BIND_SUCCESS) this.setBindResult(BIND_FAIL);
  }

  /** Whether a report is about the device that is being added. If that has no name yet, the first report gives it one. */
  protected recognise(mac?: string | null): boolean {
    if (!this.deviceName) this.setDeviceName(mac ?? "");
    return sameDevice((mac ?? "").toUpperCase(), this.deviceName);
  }

  /** The device has reported that it was added. */
  deviceBindSuccess(_report?: unknown): void {
    this.setBindingStatus(BINDING_STATUS.setupNetSuccess);
  }

  deviceBindFail(): void {
    this.setBindingStatus(BINDING_STATUS.setupNetFailure);
    this.setBindResult(BIND_FAIL);
  }

  /** The first step in the cloud. Answers where the phone is, if it knows. */
  protected async locate(): Promise<Coordinate> {
    this.setBindingStatus(BINDING_STATUS.bindingDevice);
    const fix = await UtilPlugin.startLocation().catch(() => undefined);
    const coordinate = parseRecord<Coordinate>(fix);
    log("startLocation", coordinate ?? "获取定位失败");
    return coordinate?.longitude && coordinate.latitude ? coordinate : {};
  }

  /** The device is the user's. A road sets the result after this. */
  bindCloudSuccess(answer: Partial<BindAnswer>): void {
    log("bindCloudSuccess", answer.iotId);
    this.setBindingStatus(BINDING_STATUS.bindingDeviceSuccess);
  }

  bindCloudFail({ code, message }: Partial<BindAnswer>): void {
    log("bindCloudFail", { code, message });
    this.setBindingStatus(BINDING_STATUS.bindingDeviceFailure);
    this.setBindResult(BIND_FAIL);
  }

  /** The same, and the user is told why. */
  protected bindCloudRefused(answer: Partial<BindAnswer>): void {
    CommonModal.showShort(answer.message || strings.connectDevicePage.bindFail);
    this.bindCloudFail(answer);
  }

  /** Hook, called at each change of the result. */
  protected childrenBindResultChange(_result: BindResult): void {}

  /** Ends with `onEnd`, with the result, or with the visit. */
  startCountDown(seconds = this.bindTimeLimit, onEnd = () => this.giveUp()): void {
    this.stopCountDown();
    const end = () => {
      this.stopCountDown();
      onEnd();
    };
    this.endCountdown = countdown(seconds, (left) => this.setCountDownLeftTime(left), end);
  }

  /** The time is over. */
  protected giveUp(): void {
    this.countDownTimeout();
    this.stopAddDevice();
  }

  /** The countdown is over. `stopAddDevice` follows. */
  protected countDownTimeout(): void {
    this.setBindingStatus(FAILURES[this.bindingStatus] ?? this.bindingStatus);
  }

  stopCountDown(): void {
    this.endCountdown?.();
    this.endCountdown = undefined;
    this.setCountDownLeftTime(0);
  }

  /** The one way to change the result. It comes last in whatever a road does: a batch begins the next device within it. */
  setBindResult(result: BindResult, detail: Partial<NewDevice> = { ...this.deviceInfo, iotId: this.iotId }): void {
    this.keepBindResult(result);
    if (result === BIND_FAIL || result === BIND_SUCCESS) this.stopCountDown();
    this.childrenBindResultChange(result);
    if (!this.deviceBindStore?.fromMultiBind || result === NOT_START) return;
    const news: DeviceBindResult = { result, detail: { ...detail, bindResult: result } };
    DeviceEventEmitter.emit(DeviceBindResultEvent, news);
  }

  /** Ends the road: the batch's page comes back, or the bundle closes. */
  onClickFinish(): void {
    if (this.deviceBindStore?.fromMultiBind) this.deviceBindStore.navigation?.goBack();
    else this.deviceBindStore?.navigation?.closeBundle();
  }

  @action setDeviceName(deviceName: string): void {
    this.deviceName = deviceName.toUpperCase();
  }

  /** The page that names the device gets it from the descriptor. */
  setIotId(iotId: string): void {
    this.iotId = iotId;
    this.deviceBindStore?.setIotId(iotId);
  }

  @action setBindingStatus(status: BindingStatus): void {
    log("bindingStatus", status);
    this.bindingStatus = status;
  }

  @action private keepBindResult(result: BindResult): void {
    this.bindResult = result;
  }

  @action private setCountDownLeftTime(seconds: number): void {
    this.countDownLeftTime = seconds;
  }

  @action override clearData(): void {
    this.setBindResult(NOT_START);
    this.stopCountDown();
    super.clearData();
  }
}
