/*
 * Runs `HttpHelper` against a simulated host and checks both ends: the arguments the host gets,
 * and what the caller receives or is rejected with. It also watches the side effects of a failure,
 * namely toasts, sign-out notices and log lines. `phone.answer` replies for one path of the cloud,
 * while `hostAnswers` replaces the host's own method, which can then reject, throw or return text
 * that is no record.
 */
import { Phone } from "../../../simulator/phone/Phone";
import { LogOutNotice } from "../notice/LogOutNotice";
import { type ApiFailure, HttpHelper } from "./HttpHelper";

let phone: Phone;
beforeEach(() => {
  jest.useFakeTimers();
  phone = new Phone(() => () => {}).install();
});

/** What the host was asked, in its order of arguments. */
const asked = () => phone.calls("RTNQVNetwork.request");

test("parameters travel in the query or the body, and the product's name leaves the start of a path", async () => {
  // The code comes as text here and must still count as success.
  phone.hostAnswers("RTNQVNetwork.request", () => Promise.resolve('{"code":"200","message":"","result":7}'));
  expect(await HttpHelper.BASEGET("/kavo/v1/home")).toEqual({ code: "200", message: "", result: 7 });
  await HttpHelper.BASEDELETE("/v1/kavo/a", { id: 1 });
  await HttpHelper.BASEPOST("/v1/a");
  await HttpHelper.BASEPUT("/v1/a", [{ identifier: "x" }], { "content-type": "text" });
  // Only a leading "/kavo" is cut: "/kavo/v1/home" becomes "/v1/home", while "/v1/kavo/a" stays
  // whole.
  expect(asked()).toEqual([
    ["/v1/home", "{}", null, "GET", "{}"],
    ["/v1/kavo/a", '{"id":1}', null, "DELETE", "{}"],
    ["/v1/a", null, "{}", "POST", "{}"],
    ["/v1/a", null, '[{"identifier":"x"}]', "PUT", '{"content-type":"text"}'],
  ]);
});

const BUSY = "系统罢工啦，请稍后再试";
const NO_NETWORK = "网络不给力";
// The reply says "没有权限" in each row; `message` is what the caller ends up with. Codes 500 and 1004
// replace it by their fixed text, the others keep it. Numbers and text are both accepted as codes.
test.each`
  code         | message       | toasts          | signOuts
  ${403}       | ${"没有权限"} | ${[]}           | ${0}
  ${500}       | ${BUSY}       | ${[BUSY]}       | ${0}
  ${"1004"}    | ${NO_NETWORK} | ${[NO_NETWORK]} | ${0}
  ${9008}      | ${"没有权限"} | ${[]}           | ${1}
  ${"109008"}  | ${"没有权限"} | ${[]}           | ${1}
  ${undefined} | ${"没有权限"} | ${[]}           | ${0}
`(
  "code $code fails the request, whether the cloud or the host says so",
  async ({ code, message, toasts, signOuts }) => {
    const heard = { onSystemEvent: jest.fn() };
    LogOutNotice.addStoreListener(heard);
    const reply = () => ({ code, message: "没有权限" });
    phone.answer("GET /v1/home", reply);
    await expect(HttpHelper.BASEGET("/v1/home")).rejects.toMatchObject({ ...(code && { code }), message });
    expect(phone.toasts).toEqual(toasts);
    expect(heard.onSystemEvent).toHaveBeenCalledTimes(signOuts);

    // Each known fault shows its toast at most once in 1000 ms. Without this pause the rejection
    // below would add none, and the doubled list would not match.
    jest.advanceTimersByTime(1000);
    phone.hostAnswers("RTNQVNetwork.request", () => Promise.reject(reply() as unknown as Error));
    await expect(HttpHelper.BASEGET("/v1/home")).rejects.toMatchObject({ message });
    expect(phone.toasts).toEqual([...toasts, ...toasts]);
    LogOutNotice.removeStoreListener(heard);
  },
);

test("a request settles whatever goes wrong: a failing sign-out, an answer that is no record, a host that fails", async () => {
  // `fail` catches and logs what a listener throws, so the caller still gets the cloud's 9008 and
  // not the listener's error.
  const failing = {
    onSystemEvent() {
      throw new Error("a listener fails");
    },
  };
  LogOutNotice.addStoreListener(failing);
  const logged = jest.spyOn(console, "error").mockImplementation();
  phone.answer("GET /v1/home", { code: 9008, message: "登录已过期" });
  await expect(HttpHelper.BASEGET("/v1/home")).rejects.toEqual({ code: 9008, message: "登录已过期" });
  expect(logged).toHaveBeenCalled();
  LogOutNotice.removeStoreListener(failing);

  // The first isn't JSON; the other two are, but hold no record. The caller gets a fixed message
  // without the text itself, which might hold secrets.
  for (const text of ["<html>", "null", '"ok"']) {
    phone.hostAnswers("RTNQVNetwork.request", () => Promise.resolve(text));
    const failure: ApiFailure = await HttpHelper.BASEGET("/v1/home").catch((error: ApiFailure) => error);
    expect([text, failure.code, failure.message]).toEqual([text, undefined, "服务器的应答无法识别"]);
  }
  // Throws at once instead of returning a rejected promise. `settle` calls the host inside its
  // `try`, so this too becomes a rejection.
  phone.hostAnswers("RTNQVNetwork.request", () => {
    throw new Error("no such operation");
  });
  await expect(HttpHelper.BASEGET("/v1/home")).rejects.toThrow("no such operation");
  expect(phone.toasts).toEqual([]);
});

test("signing in and out goes through the host, and leaves no secret in the log", async () => {
  const { mobileNo, passwordHash } = phone.world.user;
  phone.state.signedIn = false;
  // Emptied so that the check at the end covers just the calls of this test.
  phone.log.length = 0;
  await expect(HttpHelper.BASELoginWithPassword(mobileNo, "wrong")).rejects.toMatchObject({ code: 400 });
  expect(HttpHelper.BASEISLOGIN()).toBe(false);
  await HttpHelper.BASELoginWithPassword(mobileNo, passwordHash);
  expect(HttpHelper.BASEISLOGIN()).toBe(true);
  await HttpHelper.BASESignOut();
  expect(HttpHelper.BASEISLOGIN()).toBe(false);

  await HttpHelper.BASEGetCaptcha(mobileNo);
  expect(phone.calls("RTNQVNetwork.getCaptcha")).toEqual([[mobileNo, "login"]]);
  const { smsCode } = phone.state;
  await HttpHelper.BASELoginWithForgetPassword(mobileNo, smsCode, "new hash");
  expect(phone.calls("RTNQVNetwork.forgetPassword")).toEqual([[mobileNo, smsCode, "new hash", true]]);
  expect(HttpHelper.BASEISLOGIN()).toBe(true);

  // The phone number is part of the path. The log keeps the path's name but shows "…" for a run of
  // eight or more digits, and it leaves out parameters and results.
  phone.answer(`GET /v1/devices/${mobileNo}/queryIdentityId`, { code: 200, message: "", result: "secret result" });
  await HttpHelper.BASEGET(`/v1/devices/${mobileNo}/queryIdentityId`, { mobileNo });
  const log = phone.log.join("\n");
  expect(log).toContain("queryIdentityId");
  for (const secret of [...phone.secrets, smsCode, "new hash", "secret result"]) expect(log).not.toContain(secret);
});
