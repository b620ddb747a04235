/*
 * Carries the app's requests to the simulated cloud and handles login, captcha and password change
 * against the world's accounts. Both logins end in signIn, which makes the account the world's
 * current user; request then depends on that state. Answers are JSON text, and a refusal is a
 * resolved answer with another code, whereas a missing network rejects.
 */
import { runInAction } from "mobx";
import type { NetworkHost } from "../../modules/base/host/network";
import { isSuccess } from "../../modules/base/host/reply";
import type { User } from "../home/User";
import type { Phone } from "./Phone";

const ok = (result: unknown = null) => Promise.resolve(JSON.stringify({ code: 200, message: "", result }));
const refuse = (message: string, code = 400) => Promise.resolve(JSON.stringify({ code, message, result: null }));

/** The host's way to the cloud; it keeps the login. */
export class Network implements NetworkHost {
  constructor(private readonly phone: Phone) {}

  async request(
    path: string,
    query: string | null,
    body: string | null,
    method: string,
    headers: string,
  ): Promise<string> {
    this.needNetwork();
    const isKnown = this.isLogin() && this.phone.world.user.isRegistered;
    // Paths under /auth/ pass without a login; the rest need both a login and a registered user.
    if (!isKnown && !path.startsWith("/auth/")) return refuse("登录已失效", 9008);
    // The body is sent just when the query is null.
    return this.phone.cloud.request(method, path, query ?? body, headers);
  }

  async getCaptcha(phone: string, _action: string): Promise<string> {
    this.needNetwork();
    if (!this.accountOf(phone)) return refuse("该手机号未注册");
    // Gives four digits, from 1000 to 9999: a random 0.5 makes 1000 + 4500 = 5500. A new code
    // replaces the last.
    runInAction(() => (this.phone.state.smsCode = String(1000 + Math.floor(Math.random() * 9000))));
    return ok();
  }

  async loginWithCaptcha(phone: string, code: string): Promise<string> {
    // signIn empties the stored code after use, so without the first test an empty input would
    // match it.
    return this.signIn(phone, code !== "" && code === this.phone.state.smsCode, "验证码错误");
  }

  async loginWithPassword(phone: string, passwordHash: string): Promise<string> {
    return this.signIn(phone, passwordHash === this.accountOf(phone)?.passwordHash, "账号或密码错误");
  }

  async forgetPassword(phone: string, code: string, passwordHash: string): Promise<string> {
    const reply = await this.loginWithCaptcha(phone, code);
    // The order matters: world.user is the account of this phone number only once the login has
    // succeeded.
    if (isSuccess(JSON.parse(reply))) runInAction(() => (this.phone.world.user.passwordHash = passwordHash));
    return reply;
  }

  private async signIn(phone: string, isProved: boolean, refusal: string): Promise<string> {
    this.needNetwork();
    const account = this.accountOf(phone);
    if (!isProved || !account) return refuse(refusal);
    // One action for all three, so observers don't see the new login paired with the previous
    // user.
    runInAction(() => {
      this.phone.world.user = account;
      this.phone.state.signedIn = true;
      this.phone.state.smsCode = "";
    });
    return ok();
  }

  private accountOf(phone: string): User | undefined {
    return this.phone.world.accounts.find((account) => account.hasNumber(phone));
  }

  async signOut(): Promise<string> {
    this.needNetwork();
    runInAction(() => (this.phone.state.signedIn = false));
    return ok();
  }

  isLogin(): boolean {
    return this.phone.state.signedIn;
  }

  private needNetwork(): void {
    // oxlint-disable-next-line typescript/only-throw-error -- the host rejects with a record
    if (!this.phone.state.network) throw { code: 1004, message: "网络不可用" };
  }
}
