/*
 * Runs actions against a simulated phone and compares what the user would see with the outcome the
 * caller gets. The phone starts first, then its answer is held or set where a case needs one.
 * `pass` then lets time go by, so that the request and the timers behind it can finish.
 */
import { startPhone } from "../../../simulator/driver";
import { HttpHelper } from "../cloud/HttpHelper";
import { Visit } from "../store/Visit";
import { type FailureText, runAction } from "./runAction";

const request = () => HttpHelper.BASEGET("/v1/users");

test("an action runs once under the indicator, and toasts its success", async () => {
  const phone = await startPhone();
  const late = phone.hold("GET /v1/users");
  const tap = () => runAction({ key: "save", loading: "保存中", success: "保存成功" }, request);
  // Both taps come before the answer, so the second finds "save" under way and is dropped.
  const taps = [tap(), tap()] as const;
  await phone.pass(100);
  expect(phone.loading).toBeTruthy();
  late.release();
  // `withLoading` closes the indicator in a timer after the work ends, so `loading` is falsy only
  // after more time.
  await phone.pass(1000);
  expect([(await taps[0]).ok, (await taps[1]).isDropped]).toEqual([true, true]);
  expect([phone.requests("GET /v1/users").length, phone.toasts, !!phone.loading]).toEqual([1, ["保存成功"], false]);
});

// With 1004 the request layer toasts the message itself; `showFailure` finds the same words and
// adds no second toast.
test.each<[object, FailureText | undefined, string[]]>([
  [{ code: 400, message: "名称重复" }, undefined, ["名称重复"]],
  [{ code: 400, message: "名称重复" }, "保存失败", ["名称重复"]],
  [{ code: 400, message: "" }, "保存失败", ["保存失败"]],
  [{ code: 400, message: "名称重复" }, () => "保存失败", ["保存失败"]],
  [{ code: 400, message: "名称重复" }, false, []],
  [{ code: 1004 }, "保存失败", ["网络不给力"]],
])("the answer %j with the text %p toasts %j", async (answer, failure, toasts) => {
  const phone = await startPhone();
  phone.answer("GET /v1/users", answer);
  void runAction({ success: "保存成功", failure }, request);
  await phone.pass(1000);
  expect(phone.toasts).toEqual(toasts);
});

test("the text of a programming error goes to the log, not to the user", async () => {
  const phone = await startPhone();
  const logged = jest.spyOn(console, "error").mockImplementation(() => {});
  const error = new TypeError("undefined is not a function");
  await runAction({ failure: "保存失败" }, () => Promise.reject(error));
  expect(phone.toasts).toEqual(["保存失败"]);
  expect(logged).toHaveBeenCalledWith(error);
});

test("an action that outlives its visit shows nothing, and tells its caller to do nothing", async () => {
  const phone = await startPhone();
  const visit = new Visit();
  const outcome = runAction({ visit, success: "保存成功" }, request);
  // `over` is read only after the work has settled, so ending the visit mid-request is enough.
  visit.next();
  await phone.pass(1000);
  expect([(await outcome).ok, phone.toasts]).toEqual([false, []]);
});
