/*
 * Plays the sharing of a lock on a simulated phone, from the lock's menu to the request that
 * records the share. The tests tap on visible texts, let the phone's time pass, and then compare
 * toasts, requests and the simulated world's shares. Failures are arranged beforehand, either as
 * answers of the cloud or as answers of the phone's host.
 */
import { startAtLock, type TestPhone } from "../../../simulator/lockDriver";

const LIST = "GET /living/v1/share";
const RECORD = "POST /living/v1/share/:iotId";
const FIELD = "请输入手机号码";
/**
 * The simulated lock starts with two shares, one accepted and one still waiting; the third number
 * is unknown to it.
 */
const [ACCEPTED, WAITING, NEW] = ["13811112222", "13833334444", "13912345678"];
const refusal = { code: 400, message: "不行" };

/**
 * `before` runs ahead of the first tap, so an answer that it arranges is in place when the page
 * loads its list.
 */
async function startAt(page: string, before?: (phone: TestPhone) => void) {
  const { phone, lock } = await startAtLock();
  before?.(phone);
  for (const text of ["更多", "设备共享", page]) await phone.tap(text);
  return { phone, lock };
}

async function shareWith(phone: TestPhone, number: string) {
  await phone.type(FIELD, number);
  await phone.tap("确定");
  await phone.pass(1000);
}

test("a new share is listed, also on the list below; its number stays out of the log", async () => {
  const { phone } = await startAt("共享管理");
  await phone.tap("添加共享");
  // Ten of the eleven digits: the page must refuse these itself, without asking the cloud.
  await shareWith(phone, NEW.slice(0, 10));
  expect(phone.requests("POST /auth/checkMosShare")).toEqual([]);
  await shareWith(phone, NEW);
  // Two are waiting now: the one from the start and the new one.
  expect([phone.toasts, phone.count("等待接收")]).toEqual([["发送成功"], 2]);
  await phone.back();
  await phone.pass(1000);
  expect([phone.route.name, phone.sees(NEW), phone.sees(ACCEPTED)]).toEqual(["ShareManagementPage", true, true]);
  expect(phone.log.filter((line) => line.includes(NEW))).toEqual([]);
});

// The last column arranges the trouble before the number is sent; it is null where the number
// itself is the reason.
test.each<[string, string, string, ((phone: TestPhone) => unknown) | null]>([
  ["oneself", "13800000000", "不能分享给自己", null],
  ["no number", "23800000000", "请输入有效的手机号", null],
  ["somebody who is invited", WAITING, "该用户已被邀请", null],
  ["a silent platform", NEW, "设备分享失败", (phone) => phone.hostAnswers("Qvaliiot.request", new Error("超时"))],
  ["a share without its notice", NEW, "设备分享失败", (phone) => phone.hostAnswers("Qvaliiot.request", { code: 200 })],
  ["a refused record", NEW, "设备分享失败", (phone) => phone.answer(RECORD, refusal)],
])("%s: the user reads why, and keeps the number", async (_what, number, toast, trouble) => {
  const { phone } = await startAt("手机号共享");
  trouble?.(phone);
  await shareWith(phone, number);
  // No loading indicator may be left over, and the number stays in its field so that the user can
  // correct it or try again.
  expect([phone.toasts, phone.loading, phone.value(FIELD)]).toEqual([[toast], undefined, number]);
});

test("somebody abroad without an account is invited by text message; somebody with an old app gets no share", async () => {
  const { phone } = await startAt("手机号共享");
  phone.answer("POST /auth/checkMosShare", { code: 200, message: "对方需要升级", result: { iosPackageUrl: "x" } });
  await shareWith(phone, NEW);
  expect([phone.dialog?.title, phone.world.shares.onPlatform.length]).toEqual(["对方需要升级", 2]);
  await phone.press("取消");

  await phone.tap("+86");
  await phone.tap("中国澳门");
  // A change of region empties the field.
  expect(phone.value(FIELD)).toBe("");
  await shareWith(phone, "66669999");
  await phone.press("确认");
  // The invitation has the region's code in front: 853 and 66669999 make 85366669999.
  expect([phone.world.shares.invited, phone.toasts]).toEqual([["85366669999"], ["发送成功"]]);
  expect(phone.route.name).toBe("ShareManagementPage");
});

test.each([WAITING, ACCEPTED])("the share with %s shows as over only once it is", async (number) => {
  const { phone, lock } = await startAt("共享管理");
  await phone.tap("管理");
  const cancel = async () => {
    await phone.tap(number);
    await phone.press("确认");
    return [phone.toasts.at(-1), phone.count("已失效"), phone.world.shares.of(lock.device.iotId).length];
  };
  // Two failed attempts must leave both shares in place; the third goes through and leaves one.
  for (const answer of [{ code: 460 }, new Error("超时")]) {
    phone.hostAnswers("Qvaliiot.request", answer);
    expect(await cancel()).toEqual(["取消分享失败", 0, 2]);
  }
  expect(await cancel()).toEqual(["取消分享成功", 1, 1]);
  // Three attempts, but a single record: the failed ones must not reach the cloud's list.
  expect(phone.requests(RECORD)).toMatchObject([{ body: { statusCode: 102, userPhoneNo: number } }]);
});

test("a list that can't be loaded doesn't look empty", async () => {
  const { phone } = await startAt("共享管理", (it) => it.answer(LIST, refusal));
  expect([phone.sees("添加共享"), phone.seesExactly("管理")]).toEqual([false, false]);
  await phone.tap("加载失败 重新加载");
  expect(phone.sees("已接受邀请")).toBe(true);
});
