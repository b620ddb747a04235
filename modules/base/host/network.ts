/**
 * The host's way to the cloud. It adds base address, login token and signature. Promises resolve with the answer's
 * body as JSON text {code, message, result}, or reject with {code, message}: 1004 when there is no network.
 */
export interface NetworkHost {
  /** `query` and `body` are JSON texts of records; the one that the method doesn't use is null. */
  request(
    path: string,
    query: string | null,
    body: string | null,
    method: "GET" | "POST" | "PUT" | "DELETE",
    headers: string,
  ): Promise<string>;
  getCaptcha(phone: string, action: "login" | "resetPwd"): Promise<string>;
  loginWithCaptcha(phone: string, code: string): Promise<string>;
  loginWithPassword(phone: string, passwordHash: string): Promise<string>;
  /** Sets a new password and signs in. */
  forgetPassword(phone: string, code: string, passwordHash: string, signIn: true): Promise<string>;
  signOut(): Promise<string>;
  /** Answers at once. */
  isLogin(): boolean;
}
