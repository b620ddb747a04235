import { action, observable } from "mobx";
import * as Api from "../../base/cloud/Api";
import { type ApiFailure, HttpHelper } from "../../base/cloud/HttpHelper";
import { AREACODELIST, AREACODENORMAL, fullNumber } from "../../base/constant/account";
import { hasCode } from "../../base/host/reply";
import type { Navigation } from "../../base/page/Navigation";
import { CacheTool } from "../../base/plugin/CacheTool";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Visit } from "../../base/store/Visit";
import { countdown } from "../../base/util/countdown";
import { once } from "../../base/util/once";
import { parseRecord } from "../../base/util/parseRecord";
import { System } from "../../base/util/System";
import {
  CLOUD_PUSH_STORAGE,
  CODELOGIN,
  FORGETPASSWORDLOGIN,
  LAST_LOOK,
  LOGINPHONENUM,
  PASSWORDLOGIN,
} from "../constant";
import { strings } from "../resource";

const RESEND_SECONDS = 60;
const CODE_LENGTH = 4;
const isPassword = ({ length }: string) => length >= 6 && length <= 12;

interface StoredPhone {
  areaNumber?: string;
  phoneNumber?: string;
}

/** What the three login pages share: one types, the next shows it. */
class LoginPagesStore {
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

  private navigation?: Navigation;
  private stopCountdown?: () => void;
  private isBusy = false;
  /** Of one login page. */
  private visit = new Visit();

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
    const stored = parseRecord<StoredPhone>(await CacheTool.storageInfoGet(LOGINPHONENUM));
    System.SystemPrintf("LoginStore", "缓存中的数据信息");
    if (!stored) return;
    if (stored.phoneNumber !== undefined) this.setPhoneNumber(stored.phoneNumber);
    if (stored.areaNumber !== undefined) this.setAreaCodeNum(stored.areaNumber);
    callback?.(stored);
  }

  dealSubmitPhoneNumber(): string {
    return fullNumber(this.areaCodeNum, this.phoneNumber);
  }

  /** Whether the login button of a page may be pressed; only lengths are tested. */
  getLoginBtnAble(page: string): boolean {
    const hasPhone = this.phoneNumber.length === AREACODELIST[this.areaCodeNum]?.length;
    const hasCode = this.verifyCodeNumber.length === CODE_LENGTH;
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

  /** The way to a code: nobody gets one for a version that may not log in, or for a page that was left. */
  async sendCode(use: "login" | "resetPwd"): Promise<void> {
    const { visit } = this;
    await once("SMS code", async () => {
      if ((await this.canLogin()) && !visit.over) await this.getSmsCode(use);
    });
  }

  async getSmsCode(use: "login" | "resetPwd" = "login"): Promise<void> {
    if (this.phoneNumber === "") return this.setErrorHint(strings.noPhoneNumber);
    const { visit } = this;
    try {
      await HttpHelper.BASEGetCaptcha(this.dealSubmitPhoneNumber(), use);
      if (!visit.over) this.startCountDownTimer();
    } catch (failure) {
      if (!visit.over) this.showFailure(failure as ApiFailure);
    }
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
    if (this.isBusy) return;
    this.isBusy = true;
    try {
      await request(this.dealSubmitPhoneNumber());
      this.loginSuccess();
    } catch (failure) {
      this.showFailure(failure as ApiFailure);
    } finally {
      this.isBusy = false;
    }
  }

  private showFailure(failure: ApiFailure): void {
    this.setErrorHint(hasCode(failure, 1004) ? strings.networkAnomaly : (failure.message ?? ""));
  }

  /** The tabs take the place of all login pages. */
  loginSuccess(): void {
    const { areaCodeNum: areaNumber, phoneNumber, navigation } = this;
    // a push that came before this login is nobody's any more
    CacheTool.storageInfoSave(CLOUD_PUSH_STORAGE, "");
    // the last user's login may have ended while the app was closed
    CacheTool.storageInfoSave(LAST_LOOK, "");
    CacheTool.storageInfoSave(LOGINPHONENUM, JSON.stringify({ areaNumber, phoneNumber }));
    if (navigation?.canGoBack()) navigation.popToTop();
    navigation?.replace("TabPage");
  }

  clearTimer(): void {
    this.stopCountdown?.();
    this.stopCountdown = undefined;
  }

  /** What one login page leaves behind for the next: the phone number alone. */
  @action clearPageJumpData(): void {
    this.visit = this.visit.next();
    this.clearTimer();
    this.errorTint = "";
    this.verifyCodeNumber = "";
    this.password = "";
    this.codeCountDown = 0;
    this.showPassword = false;
    this.codeBtnDisabled = false;
    this.isAgree = false;
  }

  @action clearData(): void {
    this.clearPageJumpData();
    this.phoneNumber = "";
    this.areaCodeNum = AREACODENORMAL;
    this.codeBtnDisabled = true;
  }
}

export const LoginStore = new LoginPagesStore();
