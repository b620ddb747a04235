import type { NetworkHost } from "../../modules/base/host/network";
import type { Phone } from "./Phone";

const ok = (result: unknown = null) => Promise.resolve(JSON.stringify({ code: 200, message: "", result }));
const refuse = (message: string) => Promise.resolve(JSON.stringify({ code: 400, message, result: null }));

/** The host's way to the cloud; it keeps the login. */
export class Network implements NetworkHost {
  /** The last SMS code, which the desk shows. */
  captcha = "";

  constructor(private readonly phone: Phone) {}

  async request(
    path: string,
    query: string | null,
    body: string | null,
    method: string,
    headers: string,
  ): Promise<string> {
    this.needNetwork();
    return this.phone.cloud.request(method, path, query ?? body, headers);
  }

  async getCaptcha(_phone: string, _action: string): Promise<string> {
    this.needNetwork();
    this.captcha = String(1000 + Math.floor(Math.random() * 9000));
    return ok();
  }

  async loginWithCaptcha(_phone: string, code: string): Promise<string> {
    this.needNetwork();
    if (!code || code !== this.captcha) return refuse("验证码错误");
    this.phone.state.signedIn = true;
    return ok();
  }

  async loginWithPassword(_phone: string, _passwordHash: string): Promise<string> {
    this.needNetwork();
    this.phone.state.signedIn = true;
    return ok();
  }

  async forgetPassword(phone: string, code: string): Promise<string> {
    return this.loginWithCaptcha(phone, code);
  }

  async signOut(): Promise<string> {
    this.phone.state.signedIn = false;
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
