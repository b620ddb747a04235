/*
 * Leads the user through the calibration of a curtain's rail in three pages that share one store.
 * The start page fills the store, sends the command and opens the wait; the wait page hands the
 * store a callback, which puts the result page in its place; the result page reads the outcome
 * from the store. The start page must stay open below the others, since it holds the store.
 */
import * as React from "react";
import { confirm } from "../../../base/dialog/confirm";
import { BasePage } from "../../../base/page/BasePage";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { once } from "../../../base/util/once";
import { FootButton } from "../../../base/widget/button/FootButton";
import { strings } from "../resource/strings";
import type { CurtainStores } from "../stores";
import { CalibrationView } from "./CalibrationView";

const { curtainInit, curtainIniting, curtainInitResult } = strings;

class CalibrationPage extends BasePage<CurtainStores> {
  protected override readonly pageTitle = curtainInit.title;

  protected readonly curtain = this.props.bundleModal.DeviceDetailStore;

  protected readonly store = this.props.bundleModal.CurtainInitingStore;
}

/** The start. It stays open under the two other pages, and holds the store for them. */
export class CurtainInit extends CalibrationPage {
  override onOpen(): void {
    this.holdStore(this.store, () => this.store.initData(this.curtain));
  }

  private async startSetDistance(): Promise<void> {
    const { curtain } = this;
    const { navigation } = this.props;
    const { iotId, visit } = curtain.device;
    // Asked again after each await, because the user may have left the page or closed the device
    // meanwhile.
    const isHere = () => !visit.over && navigation.isFocused();
    const question = { title: curtainInit.hasSet, message: curtainInit.isSureToReset };
    // A curtain that was never calibrated skips the question. The check of the page comes last, so
    // that it also covers the time the dialog was open.
    if ((curtain.isCalibrated && !(await confirm(question))) || !isHere()) return;
    const sent = await once(`calibrate ${iotId}`, () => curtain.changeCurtainDistance());
    // A refused command, or no answer at all, leaves the user on the start page, and no wait
    // begins.
    if (sent?.ok && isHere()) navigation.navigate("CurtainIniting");
  }

  override renderContent() {
    return (
      <>
        <CalibrationView curtain={this.curtain} remark={curtainInit.tip} />
        <FootButton title={curtainInit.startSet} onPress={() => void this.startSetDistance()} />
      </>
    );
  }
}

/** The wait. The result takes its place. */
export class CurtainIniting extends CalibrationPage {
  /**
   * The back key has to ask the same question as the arrow, or it would leave the page with the
   * wait still running.
   */
  protected override readonly takesBackKey = true;

  override onOpen(): void {
    const { navigation } = this.props;
    this.store.startSetDistanceData(() => {
      if (!navigation.isFocused()) return;
      // The question about quitting may still be open when the result comes; it would otherwise
      // lie over the result page.
      if (navigation.isBundleInFront()) CommonModal.closeAllAlert();
      navigation.replace("CurtainInitResult");
    });
  }

  override onLeftPress(): void {
    const { navigation } = this.props;
    void confirm({ title: curtainIniting.isQuit, message: curtainIniting.quitMessage }).then((quits) => {
      // The wait goes on behind the question. If it has ended meanwhile, the result page is in
      // front, and going back would close that one.
      if (!quits || !navigation.isFocused()) return;
      this.store.clearSource();
      navigation.goBack();
    });
  }

  override renderContent() {
    const { initing, initTip } = curtainIniting;
    return <CalibrationView curtain={this.curtain} isRunning text={initing} remark={initTip} />;
  }
}

export class CurtainInitResult extends CalibrationPage {
  override renderContent() {
    const { initSuccess, initFail, done, tryAgain } = curtainInitResult;
    // Read in the render, so a success reported after the time-out changes the text and the button
    // of the open page.
    const isDone = this.store.distanceSetResult;
    return (
      <>
        <CalibrationView curtain={this.curtain} text={isDone ? initSuccess : initFail} />
        <FootButton
          title={isDone ? done : tryAgain}
          onPress={() => this.props.navigation.navigate(isDone ? "DeviceDetailPage" : "CurtainInit")}
        />
      </>
    );
  }
}
