import type * as React from "react";
import { Keyboard, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { BasePage, type InitProps } from "../../base/page/BasePage";
import { USER_AGRERMENT_URL, USER_PRIVACY_URL } from "../../base/util/h5";
import { AreaPhoneInput } from "../../base/widget/input/AreaPhoneInput";
import { BigButton } from "../../base/widget/button/BigButton";
import { Ground } from "../../base/widget/layout/Ground";
import type { CODELOGIN, FORGETPASSWORDLOGIN, PASSWORDLOGIN } from "../constant";
import { colors, dimens, strings } from "../resource";
import { AgreementView } from "../../base/widget/input/AgreementView";
import type { LoginStore } from "./LoginStore";
import { PasswordInput } from "../../base/widget/input/PasswordInput";
import { VerficationCode } from "../../base/widget/input/VerficationCode";

type LoginRoute = typeof CODELOGIN | typeof PASSWORDLOGIN | typeof FORGETPASSWORDLOGIN;

interface Stores {
  LoginStore: typeof LoginStore;
}

/** The frame of the three login pages. A page says what is typed, and what its button does. */
export abstract class LoginPage extends BasePage<Stores> {
  abstract readonly title: string;
  abstract readonly button: string;
  /** Links to other login pages: their text and route. */
  abstract readonly links: readonly (readonly [text: string, route: LoginRoute])[];

  abstract login(): Promise<void>;

  /** The fields below the phone number. */
  abstract renderFields(): React.ReactNode;

  override getInitProps(): InitProps {
    return { SafeAreaViewBackgroundColor: colors.white };
  }

  private goTo(route: LoginRoute): void {
    this.props.LoginStore.clearPageJumpData();
    this.props.navigation.navigate(route);
  }

  private openWeb(title: string, url: string): void {
    this.props.navigation.navigate("H5Page", { title, url });
  }

  private readonly pressLogin = () => {
    Keyboard.dismiss();
    void this.login();
  };

  protected renderCode(use: "login" | "resetPwd"): React.ReactNode {
    const { LoginStore: store } = this.props;
    return (
      <VerficationCode
        value={store.verifyCodeNumber}
        codeCountDown={store.codeCountDown}
        disabled={store.codeBtnDisabled}
        codeChangeTextEvent={(code) => store.setVerifyCodeNumber(code)}
        onToGetVerificationCode={() => void store.sendCode(use)}
      />
    );
  }

  protected renderPassword(placeholder?: string): React.ReactNode {
    const { LoginStore: store } = this.props;
    return (
      <PasswordInput
        value={store.password}
        placeholder={placeholder}
        ShowPassword={store.showPassword}
        codeChangeTextEvent={(password) => store.setPassword(password)}
        onShowPwdPressEvent={() => store.setShowPassword()}
      />
    );
  }

  override renderContent(): React.ReactNode {
    const { LoginStore: store, route } = this.props;
    return (
      <Ground style={styles.page} onPress={Keyboard.dismiss}>
        {this.navigationOptions().hidden && <View style={styles.noBar} />}
        <Text accessibilityRole="header" style={styles.title}>
          {this.title}
        </Text>
        <AreaPhoneInput
          areaCode={store.areaCodeNum}
          defaultValue={store.phoneNumber}
          onChangeAreaText={(code) => store.setAreaCodeNum(code)}
          onChangeTelPhoneText={(phone) => store.setPhoneNumber(phone)}
        />
        {this.renderFields()}
        <Text accessibilityLiveRegion="polite" style={styles.error}>
          {store.errorTint}
        </Text>
        <BigButton title={this.button} isCanClick={store.getLoginBtnAble(route.name)} onPressEvent={this.pressLogin} />
        <View style={styles.links}>
          {this.links.map(([text, to]) => (
            <TouchableOpacity key={to} accessibilityRole="link" style={styles.link} onPress={() => this.goTo(to)}>
              <Text style={styles.linkText}>{text}</Text>
            </TouchableOpacity>
          ))}
        </View>
        <View style={styles.space} />
        <AgreementView
          value={store.isAgree}
          onChange={() => store.setIsAgree()}
          userAgreementOnPressEvent={() => this.openWeb(strings.userAgreement, USER_AGRERMENT_URL)}
          privacyAgreementOnPressEvent={() => this.openWeb(strings.privacyPolicy, USER_PRIVACY_URL)}
          viewStyle={styles.agreement}
        />
      </Ground>
    );
  }
}

const { scale, scaleHeight } = dimens;
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center" },
  // titles stand at one height, with and without a bar above
  noBar: { height: scale(44) },
  title: {
    width: scale(298),
    marginTop: scaleHeight(28),
    marginBottom: scaleHeight(32),
    fontSize: dimens.fontSize28,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  error: {
    width: scale(298),
    minHeight: scaleHeight(20),
    marginTop: scaleHeight(8),
    marginBottom: scaleHeight(20),
    fontSize: dimens.fontSize12,
    lineHeight: scaleHeight(20),
    color: colors.red,
  },
  links: { flexDirection: "row", justifyContent: "space-between", width: scale(298), marginTop: scaleHeight(8) },
  link: { height: scaleHeight(44), justifyContent: "center" },
  linkText: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  space: { flex: 1 },
  agreement: { marginBottom: scaleHeight(24) },
});
