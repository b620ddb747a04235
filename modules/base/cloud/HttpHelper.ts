import { hostModule } from "../host/modules";
import { hasCode, isSuccess } from "../host/reply";
import { LogOutNotice } from "../notice/LogOutNotice";
import { network } from "../notice/network";
import { CommonModal } from "../plugin/CommonModal";
import { refuse } from "../util/Outcome";
import { parseRecord } from "../util/parseRecord";
import { System } from "../util/System";
import { throttle } from "../util/throttle";
import { logUncaught } from "../util/uncaught";
import { leadsAway } from "./path";

/** What the cloud answers. `code` 200 is success; else `message` says for the user what went wrong. */
export interface ApiResult<T = unknown> {
  code: number | string;
  message: string;
  result: T;
}

/** What a failed request is rejected with: the cloud's answer, or the host's error in the same shape. */
export type ApiFailure = Partial<ApiResult>;

type Method = "GET" | "POST" | "PUT" | "DELETE";

/** A page's requests fail together: a toast for each would stand there for many seconds, and keep later ones waiting. */
const fault = (text: string) => ({ text, toast: throttle(() => CommonModal.showShort(text), 1000) });

const BUSY = fault("系统罢工啦，请稍后再试");
const NO_NETWORK = fault("网络不给力");
const UNREADABLE = "服务器的应答无法识别";

const host = () => hostModule("RTNQVNetwork");

/** Some paths name a user by the phone number, which must stay out of the log. */
const withoutNumbers = (path: string) => path.replace(/(?<![\w-])\d{8,}(?![\w-])/g, "…");

// Parameters and results never reach the log.
const log = (subtag: string, payload: unknown) => System.SystemPrintf("BaseHttpHelper", subtag, payload);
const outcome = ({ code, message }: ApiFailure) => ({ code, message });

/** The cloud's paths begin with the product's name in places; the host's don't. */
const withoutProduct = (path: string) => (path.startsWith("/kavo") ? path.slice("/kavo".length) : path);

/** The text itself may hold secrets, and the user sees the message. */
function parse(text: string): ApiResult {
  const reply = parseRecord<ApiResult>(text);
  if (!reply) throw new Error(UNREADABLE);
  return reply;
}

/** Counts the logins: what the cloud says late of an earlier one must not end the present one. */
let logins = 0;

/**
 * Shows what every caller would show, and signs out when the login with which the request was sent has ended. The caller
 * gets the failure in any case.
 */
function fail(failure: ApiFailure, login: number): Promise<never> {
  if (hasCode(failure, 9008, 109008) && login === logins) {
    try {
      LogOutNotice.emitEvent("");
    } catch (error) {
      logUncaught(error);
    }
  }
  if (hasCode(failure, 1004)) network.miss();
  const known = hasCode(failure, 500) ? BUSY : hasCode(failure, 1004) ? NO_NETWORK : undefined;
  if (known) {
    failure.message = known.text;
    known.toast();
  }
  // oxlint-disable-next-line typescript/prefer-promise-reject-errors -- callers read `code` and `message` of the answer
  return Promise.reject(failure);
}

/** `subject` names the request in the log, `answered` the line that account calls have besides. */
async function settle<T>(
  ask: () => Promise<string>,
  subject: string,
  path = "",
  answered?: string,
): Promise<ApiResult<T>> {
  const logReply = (word: string, reply: ApiFailure) =>
    log(`BASE---${subject}---请求${word}结果${withoutNumbers(path)}`, outcome(reply));
  const login = logins;
  let reply: ApiResult;
  try {
    reply = parse(await ask());
    if (answered) log(answered, outcome(reply));
    logReply("成功", reply);
  } catch (error) {
    logReply("失败", error as ApiFailure);
    return fail(error as ApiFailure, login);
  }
  if (isSuccess(reply)) return reply as ApiResult<T>;
  logReply("失败", reply);
  return fail(reply, login);
}

async function signIn(ask: () => Promise<string>, subject: string, answered: string): Promise<ApiResult> {
  const reply = await settle(ask, subject, "", answered);
  logins += 1;
  return reply;
}

function request<T>(method: Method, fullPath: string, parameters: unknown, headers: object): Promise<ApiResult<T>> {
  const path = withoutProduct(fullPath);
  log(method, withoutNumbers(path));
  const text = JSON.stringify(parameters);
  const [query, body] = method === "GET" || method === "DELETE" ? [text, null] : [null, text];
  const ask = () => (leadsAway(path) ? refuse() : host().request(path, query, body, method, JSON.stringify(headers)));
  return settle(ask, method, path);
}

/**
 * The one way to the cloud. A call resolves with a successful answer; any other answer, and a failure on the way,
 * rejects with {code, message}. Codes 500 and 1004 have shown their toast by then.
 */
export const HttpHelper = {
  BASEGET: <T>(path: string, query: object = {}, headers: object = {}) => request<T>("GET", path, query, headers),
  BASEPOST: <T>(path: string, body: object = {}, headers: object = {}) => request<T>("POST", path, body, headers),
  BASEPUT: <T>(path: string, body: object = {}, headers: object = {}) => request<T>("PUT", path, body, headers),
  BASEDELETE: <T>(path: string, query: object = {}, headers: object = {}) => request<T>("DELETE", path, query, headers),

  // `phone` is the bare number for "+86", else the area code's digits and the number

  BASEGetCaptcha(phone: string, action: "login" | "resetPwd" = "login") {
    log("action", action);
    return settle(() => host().getCaptcha(phone, action), "BASEGetCaptcha", "", "获取验证码请求结果");
  },
  BASELoginWithCaptcha(phone: string, code: string) {
    return signIn(() => host().loginWithCaptcha(phone, code), "BASELoginWithCaptcha", "验证码登录请求结果");
  },
  BASELoginWithPassword(phone: string, passwordHash: string) {
    const ask = () => host().loginWithPassword(phone, passwordHash);
    return signIn(ask, "BASELoginWithPassword", "密码登录请求结果");
  },
  /** Sets the new password and signs in with it. */
  BASELoginWithForgetPassword(phone: string, code: string, passwordHash: string) {
    const ask = () =>
      host()
        .forgetPassword(phone, code, passwordHash, true)
        .catch((error: ApiFailure) => {
          log("忘记密码登录请求结果error", outcome(error));
          throw error;
        });
    return signIn(ask, "BASELoginWithForgetPassword", "忘记密码登录请求结果");
  },
  BASESignOut() {
    log("BASESignOut", "esc");
    return settle(() => host().signOut(), "BASESignOut", "", "退出登录请求结果");
  },
  /** Answers at once. */
  BASEISLOGIN: (): boolean => host().isLogin(),
};
