import { action, computed, observable } from "mobx";
import type { UserInfo } from "../../base/cloud/api/user";
import { AREACODENORMAL, fullNumber, isPassword, isPhoneNumber, isSmsCode } from "../../base/constant/account";
import { runAction } from "../../base/dialog/runAction";
import { LogOutNotice } from "../../base/notice/LogOutNotice";
import { CacheTool } from "../../base/plugin/CacheTool";
import { strings as base } from "../../base/resource/strings";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { UserStore } from "../../base/store/UserStore";
import { countdown } from "../../base/util/countdown";
import { attempt, type Outcome } from "../../base/util/Outcome";
import * as Api from "./cloud";
import { strings } from "./strings";

const RESEND_SECONDS = 60;

type Entries = Pick<PasswordStore, "phoneNumber" | "areaCodeNum" | "verifyCodeNumber" | "password" | "isAgree">;

/** A new password, proved by a code that is sent to the user's phone. */
class PasswordStore extends Store {
  /** Whose number the form begins with. */
  readonly user = new Loadable<UserInfo>({});
  /** As typed, without the area code. */
  @observable accessor phoneNumber = "";
  @observable accessor areaCodeNum = AREACODENORMAL;
  @observable accessor verifyCodeNumber = "";
  @observable accessor password = "";
  @observable accessor isAgree = false;
  @observable accessor showPassword = false;
  @observable accessor errorTint = "";
  /** Until a new code can be asked for. */
  @observable private accessor secondsLeft = 0;

  get codeBtnDisabled(): boolean {
    return this.secondsLeft > 0;
  }

  /** What the button counts down; it begins after the first second. */
  get codeCountDown(): number {
    return this.secondsLeft % RESEND_SECONDS;
  }

  @computed get loginBtnAble(): boolean {
    const { isAgree, areaCodeNum, phoneNumber, verifyCodeNumber, password } = this;
    return isAgree && isPhoneNumber(areaCodeNum, phoneNumber) && isSmsCode(verifyCodeNumber) && isPassword(password);
  }

  private get ownNumber() {
    const { mobileNo, mobileNoArea } = this.user.value;
    return { phoneNumber: String(mobileNo ?? ""), areaCodeNum: mobileNoArea || AREACODENORMAL };
  }

  async begin(): Promise<void> {
    await this.user.load(() => UserStore.user.need(), { onLoaded: () => this.enter(this.ownNumber) });
  }

  /** Any entry takes the last error away. */
  @action enter(entries: Partial<Entries>): void {
    Object.assign(this, entries);
    this.errorTint = "";
  }

  @action setShowPassword(showPassword: boolean): void {
    this.showPassword = showPassword;
  }

  @action private setErrorHint(text: string): void {
    this.errorTint = text;
  }

  @action private setSecondsLeft(seconds: number): void {
    this.secondsLeft = seconds;
  }

  /** A request that fails locks the button too. */
  async getSmsCode(): Promise<void> {
    if (this.phoneNumber === "") return this.setErrorHint(strings.EditPassword.noPhoneNumber);
    const { isDropped } = await this.ask("code for a new password", (phone) => Api.getSmsCode(phone, "resetPwd"));
    if (isDropped) return;
    const show = (seconds = 0) => this.setSecondsLeft(seconds);
    this.visit.onEnd(countdown(RESEND_SECONDS, show, show));
  }

  /** Whether the password is set. It leaves the phone only as its hash. */
  async resetPassword(): Promise<boolean> {
    const { verifyCodeNumber: code, password, ownNumber } = this;
    const reset = async (phone: string) => {
      await Api.resetPassword(phone, code, CacheTool.encryptShaPwd(password));
      if (phone === fullNumber(ownNumber.areaCodeNum, ownNumber.phoneNumber)) return;
      // the host has signed in the one whose password it is, while all pages still show the user
      await attempt(Api.signOut);
      LogOutNotice.emitEvent("");
    };
    return (await this.ask("new password", reset)).ok;
  }

  /** A failure stands in the form, not in a toast. */
  private async ask(key: string, request: (phone: string) => Promise<unknown>): Promise<Outcome> {
    const phone = fullNumber(this.areaCodeNum, this.phoneNumber);
    const options = { key, loading: base.loading_text, failure: false, visit: this.visit } as const;
    const outcome = await runAction(options, () => request(phone));
    if (!outcome.ok && !outcome.isDropped) this.setErrorHint(outcome.failure.message || strings.UserInfo.unknownError);
    return outcome;
  }
}

export const MineUpdatePwdStore = createStore(PasswordStore);
