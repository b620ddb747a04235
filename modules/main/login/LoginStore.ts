import { isEqual } from "es-toolkit/predicate/isEqual";
import { action, observable } from "mobx";
import * as Api from "../../base/cloud/Api";
import { HttpHelper } from "../../base/cloud/HttpHelper";
import { AREACODENORMAL, fullNumber, isPassword, isPhoneNumber, isSmsCode } from "../../base/constant/account";
import { runAction } from "../../base/dialog/runAction";
import { hasCode } from "../../base/host/reply";
import type { Navigation } from "../../base/page/Navigation";
import { CacheTool } from "../../base/plugin/CacheTool";
import { CommonModal } from "../../base/plugin/CommonModal";
import { createStore, kept, Store } from "../../base/store/Store";
import { countdown } from "../../base/util/countdown";
import { once } from "../../base/util/once";
import type { Failure } from "../../base/util/Outcome";
import { parseRecord } from "../../base/util/parseRecord";
import { System } from "../../base/util/System";
import { forgetWifi } from "../../kit/wifi/lastWifi";
import { CLOUD_PUSH_STORAGE, CODELOGIN, FORGETPASSWORDLOGIN, LOGINPHONENUM, PASSWORDLOGIN } from "../constant";
import { strings } from "../resource";

const RESEND_SECONDS = 60;

interface StoredPhone {
  areaNumber?: string;
  phoneNumber?: string;
}

const lastLogin = async () => parseRecord<StoredPhone>(await CacheTool.storageInfoGet(LOGINPHONENUM));

/** The phone's next user must not find the Wi-Fi password of the last one. */
async function keepLogin(login: StoredPhone): Promise<void> {
  if (!isEqual(await lastLogin().catch(() => undefined), login)) forgetWifi();
  CacheTool.storageInfoSave(LOGINPHONENUM, JSON.stringify(login));
}

/** What the three login pages share: one types, the next shows it. A visit is that of one page. */
class LoginPagesStore extends Store {
  /** As typed, without the area code. */
  @observable accessor phoneNumber = "";
  @observable accessor areaCodeNum = AREACODENORMAL;
  @observable accessor codeBtnDisabled = true;
  /** Seconds until a new code can be asked for; 0 while none is awaited. */
  @observable accessor codeCountDown = 0;
  @observable accessor verifyCodeNumber = "";
  @observable accessor errorTint = "";
  @observable accessor isAgree = false;
  @observable accessor password = "";
  @observable accessor showPassword = false;

  /** Stays: the first login page gives it, for all of them. */
  @kept private navigation?: Navigation;
  private stopCountdown?: () => void;

  @action setPhoneNumber(phoneNumber: string): void {
    this.phoneNumber = phoneNumber;
    this.errorTint = "";
    this.codeBtnDisabled = this.stopCountdown !== undefined || phoneNumber === "";
  }

  @action setAreaCodeNum(areaCode: string): void {
    this.areaCodeNum = areaCode;
    this.errorTint = "";
  }

  @action setVerifyCodeNumber(code: string): void {
    this.verifyCodeNumber = code;
    this.errorTint = "";
  }

  @action setIsAgree(): void {
    this.isAgree = !this.isAgree;
    this.errorTint = "";
  }

  @action setPassword(password: string): void {
    this.password = password;
  }

  @action setShowPassword(): void {
    this.showPassword = !this.showPassword;
  }

  @action setErrorHint(text: string): void {
    this.errorTint = text;
  }

  @action setCodeBtnDisabled(isDisabled: boolean): void {
    this.codeBtnDisabled = isDisabled;
  }

  @action setCodeCountDown(seconds: number): void {
    this.codeCountDown = seconds;
  }

  /** Whom to tell when a login has succeeded. */
  SETNATIGATION(navigation: Navigation): void {
    this.navigation = navigation;
  }

  /** Fills in the phone number of the last login. */
  async getCachePhoneNum(callback?: (stored: StoredPhone) => void): Promise<void> {
    const stored = await lastLogin();
    System.SystemPrintf("LoginStore", "缓存中的数据信息");
    if (!stored) return;
    if (stored.phoneNumber != null) this.setPhoneNumber(stored.phoneNumber);
    if (stored.areaNumber != null) this.setAreaCodeNum(stored.areaNumber);
    callback?.(stored);
  }

  dealSubmitPhoneNumber(): string {
    return fullNumber(this.areaCodeNum, this.phoneNumber);
  }

  /** Whether the login button of a page may be pressed; only lengths are tested. */
  getLoginBtnAble(page: string): boolean {
    const hasPhone = isPhoneNumber(this.areaCodeNum, this.phoneNumber);
    const hasCode = isSmsCode(this.verifyCodeNumber);
    const hasPassword = isPassword(this.password);
    switch (page) {
      case CODELOGIN:
        return hasPhone && hasCode;
      case PASSWORDLOGIN:
        return hasPhone && hasPassword;
      case FORGETPASSWORDLOGIN:
        return hasPhone && hasCode && hasPassword;
      default:
        return hasPhone;
    }
  }

  /** Whether the cloud still lets this version of the app in. A check that fails never keeps anybody out. */
  async canLogin(): Promise<boolean> {
    const reply = await Api.checkMobile({ mobileNo: this.dealSubmitPhoneNumber() }).catch(() => undefined);
    const refusal = reply?.result;
    if (!refusal) return true;
    CommonModal.showShareTip(refusal.loginMessage || strings.versionTooOld, refusal);
    return false;
  }

  /** Runs `step` once, unless this version may not log in, or the page was left during the check. */
  async afterVersionCheck(key: string, step: () => Promise<void>): Promise<void> {
    const { visit } = this;
    await once(key, async () => {
      if ((await this.canLogin()) && !visit.over) await step();
    });
  }

  sendCode(use: "login" | "resetPwd"): Promise<void> {
    return this.afterVersionCheck("SMS code", () => this.getSmsCode(use));
  }

  async getSmsCode(use: "login" | "resetPwd" = "login"): Promise<void> {
    if (this.phoneNumber === "") return this.setErrorHint(strings.noPhoneNumber);
    const request = () => HttpHelper.BASEGetCaptcha(this.dealSubmitPhoneNumber(), use);
    const { failure, isDropped } = await runAction({ visit: this.visit, failure: false }, request);
    if (!failure) this.startCountDownTimer();
    else if (!isDropped) this.showFailure(failure);
  }

  @action startCountDownTimer(): void {
    this.clearTimer();
    this.codeBtnDisabled = true;
    this.stopCountdown = countdown(
      RESEND_SECONDS,
      (left) => this.setCodeCountDown(left === RESEND_SECONDS ? 0 : left),
      () => {
        this.clearTimer();
        this.setCodeCountDown(0);
        this.setCodeBtnDisabled(false);
      },
    );
  }

  loginWithSmsCode(): Promise<void> {
    return this.login((phone) => HttpHelper.BASELoginWithCaptcha(phone, this.verifyCodeNumber));
  }

  loginWithPassword(): Promise<void> {
    return this.login((phone) => HttpHelper.BASELoginWithPassword(phone, CacheTool.encryptShaPwd(this.password)));
  }

  /** Sets a new password, and signs in with it. */
  loginWithSMSPassword(): Promise<void> {
    const { verifyCodeNumber: code } = this;
    return this.login((phone) =>
      HttpHelper.BASELoginWithForgetPassword(phone, code, CacheTool.encryptShaPwd(this.password)),
    );
  }

  private async login(request: (phone: string) => Promise<unknown>): Promise<void> {
    if (!this.isAgree) return CommonModal.showShort(strings.agreeFirst);
    // the user may type on until the answer comes
    const { visit, areaCodeNum: areaNumber, phoneNumber } = this;
    const signIn = () => request(fullNumber(areaNumber, phoneNumber));
    // a success counts also when the user has gone on to another login page: the host has signed them in
    const { failure, isDropped } = await runAction({ key: "login", failure: false }, signIn);
    if (!failure) this.loginSuccess({ areaNumber, phoneNumber });
    else if (!isDropped && !visit.over) this.showFailure(failure);
  }

  private showFailure(failure: Failure): void {
    this.setErrorHint(hasCode(failure, 1004) ? strings.networkAnomaly : (failure.message ?? ""));
  }

  /** The tabs take the place of all login pages. */
  loginSuccess(login: StoredPhone): void {
    const { navigation } = this;
    // a push that came before this login is nobody's any more
    CacheTool.storageInfoSave(CLOUD_PUSH_STORAGE, "");
    void keepLogin(login);
    if (navigation?.canGoBack()) navigation.popToTop();
    navigation?.replace("TabPage");
  }

  clearTimer(): void {
    this.stopCountdown?.();
    this.stopCountdown = undefined;
  }

  /** What one login page leaves behind for the next: the phone number alone. */
  @action clearPageJumpData(): void {
    const { phoneNumber, areaCodeNum } = this;
    this.clearData();
    Object.assign(this, { phoneNumber, areaCodeNum, codeBtnDisabled: false });
  }

  override clearData(): void {
    this.clearTimer();
    super.clearData();
  }
}

export const LoginStore = createStore(LoginPagesStore);
