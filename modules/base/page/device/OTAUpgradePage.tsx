/*
 * Looks up the firmware task of one device, shows it, and starts the upgrade after the questions
 * that the task calls for. The page works on a shared store that may still be busy with an upgrade
 * by the phone, so it first asks whether to break that off and takes the store after a yes. From
 * then on the buttons, the timer and the back arrow check that the page still holds the store
 * before they act on it. Taking the store sets the device, puts the callbacks in place and asks
 * for the task, which the drawing code reads through the task getter.
 */
import * as React from "react";
import { Image, StyleSheet } from "react-native";
import { TASK_PROVIDER_MODE } from "../../constant/upgrade";
import { confirm } from "../../dialog/confirm";
import { CommonModal } from "../../plugin/CommonModal";
import { keepScreenOn } from "../../plugin/keepScreenOn";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { images } from "../../resource/images";
import { strings } from "../../resource/strings";
import type { UpgradedDevice } from "../../store/upgrade/FyUpgradeStore";
import type { OTAStore } from "../../store/upgrade/OTAStore";
import { askToWake, NEXT_DIALOG_MS } from "../../store/upgrade/questions";
import type { ShownTask } from "../../store/upgrade/UpgradeProvider";
import { BigWhiteButton } from "../../widget/button/BigWhiteButton";
import { Caption } from "../../widget/row/Caption";
import { PageScroll } from "../../widget/layout/PageScroll";
import { LoadingView } from "../../widget/state/LoadingView";
import { LoadView } from "../../widget/state/LoadView";
import { BasePage } from "../BasePage";
import { BleUpgradeTip } from "./BleUpgradeTip";
import { TaskView } from "./TaskView";

const { ota: texts } = strings;
const { BLE } = TASK_PROVIDER_MODE;

/**
 * Picks three fields, so a later change of these fields in the opener's store does not reach this
 * page. Without deviceInfo all three are undefined.
 */
const deviceOf = ({ deviceName, deviceUseName, productInfo }: UpgradedDevice = {}): UpgradedDevice => ({
  deviceName,
  deviceUseName,
  productInfo,
});

const ask = (message: string) => confirm({ title: texts.notice, message, cancel: texts.cancel, sure: texts.sure });

interface Stores {
  common: { OTAStore: typeof OTAStore };
}

interface Params {
  iotId: string;
  /** The store of the page that opened this one. */
  deviceInfo?: UpgradedDevice;
}

/** "固件升级" of a device, whoever carries it out. Only an upgrade by the phone ends with the page. */
export class OTAUpgradePage extends BasePage<Stores, Params> {
  protected override readonly pageTitle = texts.firmwareUpgrade;

  private readonly store = this.props.common.OTAStore;

  /**
   * An empty object stands in until there is an upgrade store; its fields read as undefined, so
   * isByPhone is then false.
   */
  private get task(): Partial<ShownTask> {
    return this.store.upgradeStore?.task ?? {};
  }

  private get isByPhone(): boolean {
    return this.task.provider?.mode === BLE;
  }

  static override readonly hasOwnDevice = true;

  protected override readonly takesBackKey = true;
  private letSleep?: () => void;
  /** Taken once: the store that it comes from may have gone on to another device when the page begins again. */
  private readonly device = deviceOf(this.props.route.params.deviceInfo);

  override onOpen(): void {
    // an upgrade that runs below would be broken off
    if (this.isBreakable) void this.askAndHold();
    else this.hold();
  }

  private async askAndHold(): Promise<void> {
    const isSure = await this.askToBreakOff();
    // The answer may come after the user has moved on, and a page out of focus must not take the
    // store from the one in front.
    if (isSure && this.props.navigation.isFocused()) this.hold();
    else this.goBackOnce();
  }

  private hold(): void {
    this.holdStore(this.store, () => this.begin());
  }

  /** The phone itself is upgrading a device, one at a time. */
  private get isBreakable(): boolean {
    return this.isByPhone && Boolean(this.store.upgradeStore?.upgrading);
  }

  private askToBreakOff(): Promise<boolean> {
    return ask(texts.exitBleUpgradeWarning);
  }

  /**
   * The device is set before getTask runs, since the lookup gets no argument and has just the
   * store to go by.
   */
  private begin(): void {
    const { store } = this;
    store.setIotId(this.props.route.params.iotId);
    store.setDeviceInfo(this.device);
    store.successCallback = () => CommonModal.showShort(texts.upgradeSuccess);
    store.failCallback = () => CommonModal.showShort(texts.upgradeFail);
    void store.getTask();
    // A second begin keeps the first lock, so the single release in onClose is enough.
    this.letSleep ??= keepScreenOn();
  }

  /**
   * Asks for the progress again on return to the app, as it may have moved on meanwhile.
   */
  override onAppActive(): void {
    void this.store.upgradeStore?.getOtaProgress();
  }

  override onClose(): void {
    // There is nothing to release if the user refused and the page never began.
    this.letSleep?.();
  }

  override onLeftPress(): void {
    // A page that doesn't hold the store has no upgrade of its own to break off, so it leaves
    // without a question.
    if (!this.holds(this.store) || !this.isBreakable) return super.onLeftPress();
    void this.askToBreakOff().then((isSure) => isSure && this.goBackOnce());
  }

  /** A question may be answered when the store serves another device. */
  private readonly start = (): void => {
    if (this.holds(this.store)) void this.store.confirmTasks();
  };

  private readonly onClickUpgrade = (): void => {
    if (!this.isByPhone) return this.start();
    const { task } = this;
    // Kept from before the question, so the task that was agreed to decides the next step. With
    // lowPowerDevice 0 the upgrade starts at once; any other value, also a missing one, leads to
    // the request to wake the device.
    const goOn = () => (task.lowPowerDevice === 0 ? this.start() : this.onActiveTask(task));
    void ask(texts.bleUpgradeTip).then((isSure) => isSure && goOn());
  };

  private onActiveTask({ lowPowerMessageV2 }: Partial<ShownTask>): void {
    // The wait lets the first dialog go before the next one opens. The page may lose the store in
    // that time, hence the new check.
    setTimeout(() => this.holds(this.store) && askToWake(texts.notice, lowPowerMessageV2, this.start), NEXT_DIALOG_MS);
  }

  override renderContent(): React.ReactNode {
    // not before the user has agreed to break off the upgrade below
    if (!this.holds(this.store)) return <LoadingView />;
    // Shown when the lookup has ended but the task names no device.
    const nothing = <Image source={images.upgradeEmpty()} style={styles.nothing} />;
    return (
      <LoadView of={this.store.lookUp} isEmpty={() => !this.task.deviceName} empty={nothing}>
        {() => this.renderTask()}
      </LoadView>
    );
  }

  private renderTask(): React.ReactNode {
    // Before there is an upgrade store both are undefined: the button reads as ready and TaskView
    // falls back to its defaults.
    const { progress, upgrading } = this.store.upgradeStore ?? {};
    const { task } = this;
    return (
      <PageScroll
        bar={
          <BigWhiteButton
            title={upgrading ? texts.upgrading : texts.upgrade}
            isCanClick={!upgrading}
            onPressEvent={this.onClickUpgrade}
          />
        }
      >
        <Caption text={texts.unUpgradeList} />
        <TaskView task={task} progress={progress} upgrading={upgrading} onClickUpgrade={this.onClickUpgrade} />
        {this.isByPhone && <BleUpgradeTip />}
      </PageScroll>
    );
  }
}

const styles = StyleSheet.create({
  nothing: { width: dimens.screenWidth, height: scale(260), marginTop: scaleHeight(44) },
});
