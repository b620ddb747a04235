/*
 * Plays one-time passwords through on a simulated phone and lock: made, copied, used, listed,
 * shared, refused, and made while another lock is open. `startGenerating` goes as far as the page
 * with the button. `generate` presses it, lets the lock wake up and returns the secret that the
 * lock itself holds, so the screen is compared with the lock and not with the app's own state.
 */
import { runInAction } from "mobx";
import type { Lock } from "../../../simulator/home/lock/Lock";
import { leaks, lockNamed, showLock, startAtLock, tapAll, type TestPhone, WOKEN } from "../../../simulator/lockDriver";
import { simulated } from "../../base/phone/index.web";

const SAVE = "PUT /v4/doorlocks/saveTempLock/:iotId";
const refusal = { code: 400, message: "不行" };

async function startGenerating(options?: Parameters<typeof startAtLock>[0]) {
  const started = await startAtLock(options);
  await tapAll(started.phone, "分享密码", "一次性密码", "添加");
  return started;
}

async function generate(phone: TestPhone, { keys }: Lock) {
  await phone.tap("点击生成");
  await phone.pass(WOKEN);
  // The last entry is the newest. A lock that holds none gives "", which the tests use as a sign
  // that nothing was made.
  return keys.oneTime.at(-1)?.secret ?? "";
}

test("a one-time password opens the door once, is listed, and the next comes a minute later", async () => {
  const { phone, lock } = await startGenerating();
  const digits = await generate(phone, lock);
  await phone.tap("复制");
  expect([phone.count(digits), simulated.clipboard]).toEqual([1, `汀岚智能门锁，一次性密码:${digits}`]);
  // The lock drops the password after its first use, so the second try must fail.
  expect([lock.hand.typePassword(digits), lock.hand.typePassword(digits)]).toEqual([true, false]);
  const { startTime, endTime } = lock.records.oneTime[0]!;
  // A password is valid for 30 minutes, which is 1,800,000 ms.
  expect(Date.parse(endTime) - Date.parse(startTime)).toBe(30 * 60_000);

  // "取消" keeps the page, so "返回" is needed again before "我已复制" leaves it. The last tap opens the
  // record in the list.
  await tapAll(phone, "返回", "取消", "返回", "我已复制", "有效时间");
  // The first 16 characters run up to the minutes; with slashes for the dashes they match the form
  // of the details page.
  expect([phone.seesExactly(digits), phone.sees(startTime.slice(0, 16).replaceAll("-", "/"))]).toEqual([true, true]);
  await tapAll(phone, "返回", "添加");
  // The first password was used up at the door, so "" shows that the lock got no second one within
  // the minute.
  expect([await generate(phone, lock), phone.toasts.at(-1)]).toEqual(["", "1分钟只能生成一次"]);
  await phone.pass(60_000);
  expect(phone.count(await generate(phone, lock))).toBe(1);
  // The back key leaves without the question, hence no dialog, and the list has grown to two.
  await phone.back();
  expect([phone.dialog, phone.count("有效时间"), leaks(phone)]).toEqual([undefined, 2, []]);
});

// Each row makes another part fail. All have to end alike: one toast, no loading text, no password
// on the screen and no record.
test.each<[string, (lock: Lock, phone: TestPhone) => unknown, string]>([
  ["a lock that refuses", (lock) => (lock.nextChange = "refuses"), "添加失败"],
  ["a silent lock", (lock) => (lock.nextChange = "silent"), "添加失败"],
  ["a lock that is offline", (lock) => lock.device.setOnline(false), "添加失败"],
  ["a full lock", ({ keys }) => (keys.isOneTimeFull = true), "一次性密码已满"],
  ["a cloud that doesn't keep it", (_lock, phone) => phone.answer(SAVE, refusal), "添加失败"],
])("%s shows no password", async (_what, trouble, toast) => {
  const { phone, lock } = await startGenerating();
  // Done only once the page is open, since a lock that is already offline would be stopped one
  // page earlier.
  runInAction(() => trouble(lock, phone));
  await generate(phone, lock);
  // A silent lock never answers, so its failure shows only when the app's wait has run out.
  await phone.pass(6000);
  expect([phone.toasts, phone.loading, phone.sees("复制"), lock.records.oneTime]).toEqual([
    [toast],
    undefined,
    false,
    [],
  ]);
});

test("a password that A makes while B is open is neither shown nor kept for B", async () => {
  // A stays deaf until `wake`, which holds its answer back until B is in front.
  const { phone, lock: a } = await startGenerating({ before: (it) => (it.isDeaf = true) });
  const b = lockNamed(phone, "邻居家门锁");
  await phone.tap("点击生成");
  await showLock(phone, b);
  await tapAll(phone, "分享密码", "一次性密码", "添加");
  a.wake();
  await phone.pass(100);
  // The record is kept for A alone, and B's page shows no password card.
  expect([a.records.oneTime.length, b.records.oneTime.length, phone.sees("复制")]).toEqual([1, 0, false]);
  expect(phone.count(await generate(phone, b))).toBe(1);
});

test("the text message holds the whole text; a share that fails keeps its sheet and logs no password", async () => {
  const { phone, lock } = await startGenerating({ before: ({ device }) => (device.nickName = "A&B #1") });
  const digits = await generate(phone, lock);
  // Both channels are made to fail: QQ isn't installed and no address can be opened. Only QQ has a
  // toast for that.
  runInAction(() => (phone.state.hasQQ = false));
  simulated.servesAddresses = false;
  await tapAll(phone, "分享", "QQ", "短信");
  expect([phone.toasts, phone.sees("分享到"), leaks(phone)]).toEqual([["请先安装QQ"], true, []]);

  simulated.servesAddresses = true;
  await phone.tap("短信");
  await phone.pass(500);
  const text = `正在汀岚APP给您分享了A&B #1设备的一次性类型密码，密码是${digits}，请下载汀岚APP，或直接在设备端操作`;
  // The body is encoded, so the space, `&` and `#` of the nickname don't cut the text short. This
  // time the sheet has closed.
  expect([simulated.opened.at(-1), phone.sees("分享到")]).toEqual([`sms:?body=${encodeURIComponent(text)}`, false]);
});

test("lists that fail to load don't look empty", async () => {
  const { phone } = await startAtLock();
  // Each refusal is used up by the first request, so the retry further down gets the real list.
  phone.answer("GET /v4/doorlocks/queryCircleKey/:iotId", refusal);
  phone.answer("GET /v4/doorlocks/queryTempLock/:iotId", refusal);
  await phone.tap("分享密码");
  // Periodic passwords do exist, as the retry shows, so "未设置" would be wrong here.
  expect(phone.sees("未设置")).toBe(false);
  await phone.tap("加载失败 重新加载");
  expect(phone.sees("已设置")).toBe(true);
  await phone.tap("一次性密码");
  expect(phone.sees("您尚未创建")).toBe(false);
  await phone.tap("加载失败 重新加载");
  expect(phone.sees("您尚未创建一次性密码…")).toBe(true);
});

test("a shared lock has no periodic passwords, and one that is offline makes no one-time password", async () => {
  const { phone } = await startAtLock({ name: "邻居家门锁", before: ({ device }) => device.setOnline(false) });
  await tapAll(phone, "分享密码", "一次性密码");
  // The toast comes from the tap on the one-time row, before any page for generating is reached.
  expect([phone.sees("周期密码"), phone.toasts]).toEqual([false, ["请连接WiFi"]]);
});

test("a password that A makes while B is open is listed on the return", async () => {
  const { phone } = await startGenerating();
  await phone.tap("点击生成");
  await showLock(phone, lockNamed(phone, "邻居家门锁"));
  await phone.pass(WOKEN);
  // The first "返回" leaves B, the second leaves A's page for generating and uncovers the list.
  await tapAll(phone, "返回", "返回");
  expect(phone.count("有效时间")).toBe(1);
});
