/*
 * Supplies the SMS code variant of the login page and, on opening, prepares the store that the
 * login pages share.
 */
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PASSWORDLOGIN } from "../constant";
import { strings } from "../resource";
import { LoginPage } from "./LoginPage";

/** Sign in, or register, by SMS code. */
export class CodeLogin extends LoginPage {
  readonly heading = strings.sms_code_login;
  readonly button = strings.sms_code_login_page_btn;
  readonly links = [[strings.pwd_login, PASSWORDLOGIN]] as const;

  override navigationOptions(): NavigationBarProps {
    return { hidden: true };
  }

  override onOpen(): void {
    super.onOpen();
    const { LoginStore: store, navigation } = this.props;
    // The store holds on to this navigation through later clearing, since `loginSuccess` needs it
    // to put the tabs in place of the login pages.
    store.SETNATIGATION(navigation);
    store.clearPageJumpData();
    void store.getCachePhoneNum();
  }

  login(): Promise<void> {
    return this.props.LoginStore.loginWithSmsCode();
  }

  renderFields() {
    return this.renderCode("login");
  }
}
