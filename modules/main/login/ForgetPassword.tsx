/*
 * Combines the code and password fields of the base page, and has the store set the password and
 * sign in with one request.
 */
import { CODELOGIN } from "../constant";
import { strings } from "../resource";
import { LoginPage } from "./LoginPage";

/** Sign in by SMS code, with a new password. */
export class ForgetPassword extends LoginPage {
  readonly heading = strings.pwd_login;
  readonly button = strings.login_page_btn;
  readonly links = [[strings.sms_code_login, CODELOGIN]] as const;

  login(): Promise<void> {
    return this.props.LoginStore.loginWithSMSPassword();
  }

  renderFields() {
    // `resetPwd` is passed on to the code request, where `CodeLogin` passes `login`.
    return (
      <>
        {this.renderCode("resetPwd")}
        {this.renderPassword(strings.forgot_password_placeholder)}
      </>
    );
  }
}
