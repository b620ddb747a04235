import { action, computed, observable, observableRef, when } from "mobx";
import { DeviceEventEmitter } from "react-native";
import type { Id } from "../../base/cloud/records";
import type { BaseNotice } from "../../base/notice/BaseNotice";
import { CommonModal } from "../../base/plugin/CommonModal";
import { keepScreenOn } from "../../base/plugin/keepScreenOn";
import { UserStore } from "../../base/store/UserStore";
import type { Visit } from "../../base/store/Visit";
import { countdown } from "../../base/util/countdown";
import { attempt, refuse } from "../../base/util/Outcome";
import { sameDevice } from "../../base/util/sameDevice";
import { presentStay } from "../../kit/family/stay";
import type { WifiInfo } from "../../kit/wifi/lastWifi";
import type { BindAnswer } from "../cloud";
import {
  BIND_RESULT,
  BIND_TIME_LIMIT_NORMAL,
  BINDING_STATUS,
  BINDING_STATUS_TEXT,
  type BindingStatus,
  type BindResult,
  type BindView,
  DeviceBindResultEvent,
  ENDINGS,
  FAILURES,
} from "../constant";
import { log } from "../log";
import { linesOf, type NewDevice } from "../product";
import { strings } from "../resource/strings";
import type { BaseBindDeviceStore } from "./BaseBindDeviceStore";
import { RoadStore } from "./RoadStore";

const { BINDING, BIND_FAIL, BIND_SUCCESS, NOT_START } = BIND_RESULT;
const { searchingDevice, bindingDevice, bindingDeviceSuccess, bindingDeviceFailure } = BINDING_STATUS;

/** What has come of a device, as `DeviceBindResultEvent` carries it. */
export interface DeviceBindResult {
  result: BindResult;
  detail: Partial<NewDevice>;
}

/**
 * Makes the device the user's, with `bindInCloud` or `bindOnPlatform`. An answer without `iotId` is a refusal, whose
 * `message` is for the user.
 */
export type BindRequest = () => Promise<Partial<BindAnswer>>;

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
 * Adds one device. The base takes the steps in their order, and a road fills in what is its own:
 *
 * 1. `startAdding` asks the host for the device. Its reports arrive at the road's callbacks, such as `onAddMeshDevice`:
 *    those of `NoticeCallbacks` that the store defines. They show how far it is with `setBindingStatus`, and go on with
 *    `deviceJoined`, or fail with `end`.
 * 2. `bind` prepares the request that makes the device the user's. The base sends it.
 * 3. `finish` does what else the device needs before it counts as added.
 *
 * There is one store for all devices, and while `bind` or `finish` waits, the user may leave and add the next one. So read
 * the store's fields before the first `await`. After it, change them only while the `visit` from before isn't over.
 */
export abstract class BaseConnectDeviceStore<
  Report = unknown,
  Road extends BaseBindDeviceStore = BaseBindDeviceStore,
> extends RoadStore<Road> {
  /** The device's MAC without colons, in upper case; empty until the first report, where any device of the product will do. */
  @observable accessor deviceName = "";
  @observable accessor bindingStatus: BindingStatus = searchingDevice;
  @observable accessor bindResult: BindResult = NOT_START;
  /** Seconds; 0 while no countdown runs. */
  @observable accessor countDownLeftTime = 0;
  /** What the road was begun with. */
  @observableRef accessor deviceInfo: Partial<NewDevice> = {};
  /** Takes the place of the catalogue's tips on a failure. */
  @observable accessor failTip = "";
  globalProductId: Id = "";
  wifiInfo?: WifiInfo;
  iotId = "";
  /** A device is being bound, or is bound: what it reports again counts for nothing. */
  protected isTaken = false;
  private endCountdown?: () => void;

  // What a road fills in

  /** They bring the device's reports, until the page closes: the road's callbacks ask whether one still counts. */
  protected abstract readonly hubs: readonly BaseNotice[];
  /** Seconds. */
  protected readonly bindTimeLimit: number = BIND_TIME_LIMIT_NORMAL;
  protected readonly endings = ENDINGS;
  protected readonly failures = FAILURES;

  /** Asks the host for the device `deviceName`, or if that is empty, for any of the product. The countdown runs already. */
  protected abstract startAdding(): void;

  /**
   * Takes that back: the time is over, or the user has left too early. By then the page below may scan again, so end a
   * Bluetooth scan with `stopOwnScan`. A host that goes on after an `end` too is stopped in `visit.onEnd`.
   */
  protected abstract stopAdding(): void;

  /**
   * Does all that must come before the request, and answers the request without sending it. What it throws fails the adding
   * without a toast. A road whose host binds devices by itself has no use for it, nor for `deviceJoined`.
   */
  protected async bind(_report: Report): Promise<BindRequest> {
    return refuse();
  }

  /** The device is the user's. Answers the status with which the adding ends, if it isn't `bindingDeviceSuccess`. */
  protected async finish(): Promise<BindingStatus | void> {}

  /** What isn't added by now has failed. For a road that adds several devices at once. */
  protected fail(): void {
    if (this.bindResult !== BIND_SUCCESS) this.setBindResult(BIND_FAIL);
  }

  /** The page closes. It comes before `stopAdding`. */
  protected onLeave(): void {}

  // What a road calls

  /**
   * Whether a report is about the device that is being added. If that has no name yet, the first report gives it one: so
   * first leave out what a scan hears of other products.
   */
  protected recognise(mac?: string | null): boolean {
    const name = typeof mac === "string" ? mac.toUpperCase() : "";
    if (!this.deviceName) this.setDeviceName(name);
    return sameDevice(name, this.deviceName);
  }

  @action protected setBindingStatus(status: BindingStatus): void {
    log("bindingStatus", status);
    this.bindingStatus = status;
  }

  /**
   * The device has reported that it has joined: it becomes the user's. The countdown goes on: where the cloud may take its
   * time, call `stopCountDown` first.
   */
  protected async deviceJoined(report: Report): Promise<void> {
    if (this.isTaken) return;
    this.isTaken = true;
    const { visit } = this;
    this.setBindingStatus(bindingDevice);
    this.setBindResult(BINDING);
    const { value: answer } = await attempt(() => this.bindAtHome(report));
    log("bindCloud", answer);
    if (visit.over) return;
    if (!answer?.iotId) {
      this.isTaken = false;
      return answer ? this.endRefused(answer) : this.end(bindingDeviceFailure);
    }
    this.iotId = answer.iotId;
    // for the page that names the device
    this.deviceBindStore?.setIotId(answer.iotId);
    // whatever fails from here on, the device is the user's
    const { value: status = bindingDeviceSuccess } = await attempt(() => this.finish());
    if (!visit.over) this.end(status);
  }

  /** The adding has ended; `endings` says whether well. */
  protected end(status: BindingStatus, detail?: Partial<NewDevice>): void {
    this.setBindingStatus(status);
    this.setBindResult(this.view === "success" ? BIND_SUCCESS : BIND_FAIL, detail);
  }

  /** The cloud has refused the device: the user is told why. */
  protected endRefused({ message }: Partial<BindAnswer>): void {
    CommonModal.showShort(message || strings.connectDevicePage.bindFail);
    this.end(bindingDeviceFailure);
  }

  /** Gives new time. It ends with `onEnd`, with the result, or with the visit. */
  protected startCountDown(seconds = this.bindTimeLimit, onEnd = () => this.giveUp()): void {
    this.stopCountDown();
    this.endCountdown = countdown(
      seconds,
      (left) => this.setCountDownLeftTime(left),
      () => {
        this.stopCountDown();
        onEnd();
      },
    );
  }

  protected stopCountDown(): void {
    this.endCountdown?.();
    this.endCountdown = undefined;
    this.setCountDownLeftTime(0);
  }

  // How it runs

  override open(road: Road): void {
    endAddingOfClosingPage();
    // the home may have changed since an earlier try
    road.stay = presentStay();
    this.begin(road);
    onPage = { store: this, visit: this.visit };
    this.visit.onEnd(keepScreenOn());
  }

  override leave(): void {
    this.onLeave();
    if (this.bindResult === BINDING) this.stopAddDevice();
    this.clearData();
  }

  protected override onBegin(road: Road): void {
    const { visit } = this;
    this.setDeviceName(road.dn);
    this.globalProductId = road.globalProductId;
    this.wifiInfo = road.wifiInfo;
    this.deviceInfo = road.deviceInfo;
    log("connectDevice", `${this.deviceName} ${this.globalProductId}`);
    for (const hub of this.hubs) {
      hub.addStoreNotice(this);
      visit.onEnd(() => hub.removeStoreNotice(this));
    }
    this.setBindResult(BINDING);
    this.startCountDown();
    visit.onEnd(() => this.stopCountDown());
    this.startAdding();
    // or the host would go on for the next home, or the next user
    const isOver = () => road.stay !== presentStay();
    visit.onEnd(when(isOver, () => this.giveUp()));
  }

  /**
   * Goes on also when the user has left the page, for a device that has joined belongs in the home. But the cloud takes it
   * into whichever home is the present one, for its present user: so the request goes out only if both are still those for
   * which the road was begun.
   */
  private async bindAtHome(report: Report): Promise<Partial<BindAnswer>> {
    const { stay, navigation } = this.deviceBindStore!;
    const request = await this.bind(report);
    // a user who is elsewhere in the app, or just was, may have changed the home, and only the cloud knows yet
    const isSure = (navigation?.isBundleInFront() && !UserStore.home.isUnderWay) || (await UserStore.home.fetch());
    return isSure && stay === presentStay() ? request() : refuse();
  }

  /** The time is over. */
  protected giveUp(): void {
    this.setBindingStatus(this.failures[this.bindingStatus] ?? this.bindingStatus);
    this.stopAddDevice();
  }

  /** The time is over, the user leaves, or the batch does. */
  stopAddDevice(): void {
    this.stopAdding();
    this.fail();
  }

  /** The one way to change the result. */
  protected setBindResult(
    result: BindResult,
    detail: Partial<NewDevice> = { ...this.deviceInfo, iotId: this.iotId },
  ): void {
    this.keepBindResult(result);
    if (result !== BINDING) this.stopCountDown();
    if (!this.deviceBindStore?.fromMultiBind) return;
    const news: DeviceBindResult = { result, detail: { ...detail, bindResult: result } };
    DeviceEventEmitter.emit(DeviceBindResultEvent, news);
  }

  @action private keepBindResult(result: BindResult): void {
    this.bindResult = result;
  }

  @action private setDeviceName(deviceName: string): void {
    this.deviceName = deviceName.toUpperCase();
  }

  @action private setCountDownLeftTime(seconds: number): void {
    this.countDownLeftTime = seconds;
  }

  // What the page shows

  @computed get view(): BindView {
    return this.endings[this.bindingStatus] ?? "binding";
  }

  /** What the catalogue says to the user of the present status. */
  @computed get tips(): string[] {
    return linesOf(this.deviceBindStore?.categoryInfo.tips?.[BINDING_STATUS_TEXT[this.bindingStatus]]);
  }

  /** Why it failed, and what the user can do. */
  get failTips(): string[] {
    return this.failTip ? [this.failTip] : this.tips.map((tip, i) => `${i + 1}.${tip}`);
  }

  /** Ends the road: the batch's page comes back, or the bundle closes. */
  onClickFinish(): void {
    if (this.deviceBindStore?.fromMultiBind) this.deviceBindStore.navigation?.goBack();
    else this.deviceBindStore?.navigation?.closeBundle();
  }
}
