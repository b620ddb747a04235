/*
 * Fits the shared login page for signing in with a password, by supplying its texts, links, field
 * and request.
 */
import { CODELOGIN, FORGETPASSWORDLOGIN } from "../constant";
import { strings } from "../resource";
import { LoginPage } from "./LoginPage";

export class PasswordLogin extends LoginPage {
  readonly heading = strings.pwd_login;
  readonly button = strings.login_page_btn;
  readonly links = [
    [strings.forgot_password, FORGETPASSWORDLOGIN],
    [strings.sms_code_login, CODELOGIN],
  ] as const;

  /**
   * loginWithPassword goes in as a callback, so it runs only once afterVersionCheck calls it.
   */
  login(): Promise<void> {
    const { LoginStore: store } = this.props;
    return store.afterVersionCheck("password login", () => store.loginWithPassword());
  }

  renderFields() {
    return this.renderPassword();
  }
}
