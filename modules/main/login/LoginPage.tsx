/*
 * Lays out the parts that the login pages have in common and leaves the heading, links, fields and
 * login request to the subclasses. What is typed goes straight into the shared `LoginStore` and
 * comes back from there as props, so a page keeps no input itself. Leaving a page, by a link or by
 * removal, clears that store except for the phone number and area code.
 */
import type * as React from "react";
import { Keyboard, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { AccountForm, FormError } from "../../base/widget/input/AccountForm";
import { AreaPhoneInput } from "../../base/widget/input/AreaPhoneInput";
import { BigButton } from "../../base/widget/button/BigButton";
import type { CODELOGIN, FORGETPASSWORDLOGIN, PASSWORDLOGIN } from "../constant";
import { colors, dimens, scale, scaleHeight } from "../resource";
import type { LoginStore } from "./LoginStore";
import { PasswordInput } from "../../base/widget/input/PasswordInput";
import { VerficationCode } from "../../base/widget/input/VerficationCode";

/**
 * Built from type-only imports, so a link can name nothing but a login route and the constants are
 * not loaded for it.
 */
type LoginRoute = typeof CODELOGIN | typeof PASSWORDLOGIN | typeof FORGETPASSWORDLOGIN;

interface Stores {
  LoginStore: typeof LoginStore;
}

/** The frame of the three login pages. A page says what is typed, and what its button does. */
export abstract class LoginPage extends BasePage<Stores> {
  protected override readonly pageColor = colors.white;

  abstract readonly heading: string;
  abstract readonly button: string;
  /** Links to other login pages: their text and route. */
  abstract readonly links: readonly (readonly [text: string, route: LoginRoute])[];

  /**
   * Started without being awaited; the implementations report a refused login through the store's
   * `errorTint`, which the form shows.
   */
  abstract login(): Promise<void>;

  /** The fields below the phone number. */
  abstract renderFields(): React.ReactNode;

  /**
   * A subclass with its own `onOpen` has to call this one, as `CodeLogin` does, or a removed page
   * leaves its code and password in the shared store.
   */
  override onOpen(): void {
    const { LoginStore: store, navigation } = this.props;
    // when it is left, not when it closes: by then the user may have begun something on the next page
    navigation.addListener("beforeRemove", () => store.clearPageJumpData());
  }

  /**
   * Clears before navigating, because a page that stays on the stack below the next one is not
   * removed and `beforeRemove` does not fire for it. The next page then starts with the phone
   * number filled in but without the code, password, error and tick.
   */
  private goTo(route: LoginRoute): void {
    this.props.LoginStore.clearPageJumpData();
    this.props.navigation.navigate(route);
  }

  /**
   * An arrow function, so that `this` still is the page when the button calls it.
   */
  private readonly pressLogin = () => {
    Keyboard.dismiss();
    void this.login();
  };

  /**
   * `use` tells the cloud what the code is for. The countdown and the disabled state live in the
   * store: after a code is sent the button stays disabled for 60 seconds, even if the phone number
   * is edited meanwhile.
   */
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

  /**
   * The visibility toggle is kept in the store too, so clearing the page data hides the password
   * again.
   */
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
    // The route's name decides what the button waits for: `CODELOGIN` needs a phone number and a
    // code, `PASSWORDLOGIN` a phone number and a password, `FORGETPASSWORDLOGIN` all three. A page
    // registered under another name would be enabled by the phone number alone. The agreement is
    // not part of this test; the store asks for it when the button is pressed.
    const { LoginStore: store, route } = this.props;
    return (
      <>
        {this.navigationOptions().hidden && <View style={styles.noBar} />}
        <AccountForm
          title={this.heading}
          isAgreed={store.isAgree}
          onAgree={() => store.setIsAgree()}
          onRead={(page) => this.props.navigation.navigate("H5Page", page)}
        >
          <AreaPhoneInput
            areaCode={store.areaCodeNum}
            defaultValue={store.phoneNumber}
            onChangeAreaText={(code) => store.setAreaCodeNum(code)}
            onChangeTelPhoneText={(phone) => store.setPhoneNumber(phone)}
          />
          {this.renderFields()}
          <FormError text={store.errorTint} />
          <BigButton
            title={this.button}
            isCanClick={store.getLoginBtnAble(route.name)}
            onPressEvent={this.pressLogin}
          />
          <View style={styles.links}>
            {this.links.map(([text, to]) => (
              <TouchableOpacity key={to} accessibilityRole="link" style={styles.link} onPress={() => this.goTo(to)}>
                <Text style={styles.linkText}>{text}</Text>
              </TouchableOpacity>
            ))}
          </View>
          <View style={styles.space} />
        </AccountForm>
      </>
    );
  }
}

const styles = StyleSheet.create({
  // titles stand at one height, with and without a bar above
  noBar: { height: scale(44) },
  links: { flexDirection: "row", justifyContent: "space-between", width: scale(298), marginTop: scaleHeight(8) },
  link: { height: scaleHeight(44), justifyContent: "center" },
  linkText: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  space: { flex: 1 },
});
