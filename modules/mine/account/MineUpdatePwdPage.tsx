/*
 * Draws the form for a new password and keeps none of its entries itself. What the user types goes
 * to MineUpdatePwdStore through `enter`, and the store's observable fields come back as the
 * inputs' values, the error text and the state of both buttons. The form appears once the store
 * has loaded the user, whose own number it begins with. Saving goes through the store as well, and
 * the page closes when that succeeds.
 */
import type * as React from "react";
import { Keyboard, StyleSheet } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { strings as base } from "../../base/resource/strings";
import { BigButton } from "../../base/widget/button/BigButton";
import { AccountForm, FormError } from "../../base/widget/input/AccountForm";
import { AreaPhoneInput } from "../../base/widget/input/AreaPhoneInput";
import { PasswordInput } from "../../base/widget/input/PasswordInput";
import { VerficationCode } from "../../base/widget/input/VerficationCode";
import { LoadView } from "../../base/widget/state/LoadView";
import { colors, scaleHeight } from "../resource";
import type { MineUpdatePwdStore } from "./MineUpdatePwdStore";
import { strings } from "./strings";

const { EditPassword: texts } = strings;

export class MineUpdatePwdPage extends BasePage<{ MineUpdatePwdStore: typeof MineUpdatePwdStore }> {
  protected override readonly pageColor = colors.white;
  private readonly store = this.props.MineUpdatePwdStore;

  override onOpen(): void {
    // `begin` loads the user and then enters the user's own number and area, so the form has
    // nothing to begin with until it has run.
    this.holdStore(this.store, () => this.store.begin());
  }

  private readonly save = async () => {
    Keyboard.dismiss();
    // `resetPassword` answers false for a failed or dropped request. The page then stays open with
    // its entries, and the message of a failure is already in `errorTint`.
    if (await this.store.resetPassword()) this.goBackOnce();
  };

  override renderContent(): React.ReactNode {
    // The number is passed down as a `defaultValue`, so the form is held back until the user is
    // there to supply it.
    return <LoadView of={this.store.user}>{() => this.renderForm()}</LoadView>;
  }

  /**
   * `getSmsCode` and `save` are voided because the store turns a failed request into `errorTint`,
   * which `FormError` shows between the fields.
   */
  private renderForm() {
    const { store } = this;
    return (
      <AccountForm
        title={texts.title}
        agreementLinks={texts.agreementLinks}
        isAgreed={store.isAgree}
        onAgree={(isAgree) => store.enter({ isAgree })}
        onRead={(page) => this.props.navigation.navigate("H5Page", page)}
      >
        <AreaPhoneInput
          areaCode={store.areaCodeNum}
          defaultValue={store.phoneNumber}
          onChangeAreaText={(areaCodeNum) => store.enter({ areaCodeNum })}
          onChangeTelPhoneText={(phoneNumber) => store.enter({ phoneNumber })}
        />
        <VerficationCode
          value={store.verifyCodeNumber}
          disabled={store.codeBtnDisabled}
          codeCountDown={store.codeCountDown}
          codeChangeTextEvent={(verifyCodeNumber) => store.enter({ verifyCodeNumber })}
          onToGetVerificationCode={() => void store.getSmsCode()}
        />
        {store.errorTint !== "" && <FormError text={store.errorTint} isBetweenFields />}
        <PasswordInput
          value={store.password}
          placeholder={texts.placeholder}
          keyboardType="numeric"
          ShowPassword={store.showPassword}
          codeChangeTextEvent={(password) => store.enter({ password })}
          onShowPwdPressEvent={() => store.setShowPassword(!store.showPassword)}
        />
        <BigButton
          title={base.save}
          viewStyle={styles.save}
          isCanClick={store.loginBtnAble}
          onPressEvent={() => void this.save()}
        />
      </AccountForm>
    );
  }
}

const styles = StyleSheet.create({ save: { marginTop: scaleHeight(48), marginBottom: scaleHeight(16) } });
