/*
 * Drives the home page on a simulated phone with a simulated lock and cloud. A test usually starts
 * at a lock, with a before hook that changes the world ahead of the page's opening, then taps,
 * lets time pass and looks at texts, toasts, requests and the messages that reached the lock.
 * Holding an answer and releasing it later creates the races; switching network, range and online
 * state decides which transport can carry a report.
 */
import { PASSWORDS } from "../../../simulator/home/lock/furnishLocks";
import { startPhone } from "../../../simulator/driver";
import {
  LINKED,
  lockNamed,
  sentTo,
  showLock,
  startAtLock,
  tapAll,
  type TestPhone,
} from "../../../simulator/lockDriver";

/**
 * The request behind the lock's record: held, the page stays without content; refused, the page
 * shows a failed load.
 */
const PURPOSE = "GET /v3/devices/:iotId/purpose";
const HAS_ADMIN = "GET /v4/doorlocks/checkHasAdminKey/:iotId";
const CLOCK = "GET /v1/devices/:iotId/screen/clockSync";
const TRIGGER = "POST /v2/doorlocks/:iotId/triggerType";
/**
 * Merged into a lock's records to put the free plan on offer; the undefined value removes any
 * storage it already has.
 */
const OFFERED = { isNew: true, hasFreePlan: true, storageUntil: undefined };
const refusal = { code: 400, message: "不行" };

test("a linked lock is synchronised, opens once after the question, and the page follows it", async () => {
  // The lock starts one hour behind: 3,600,000 milliseconds. After the synchronisation less than
  // one second may remain.
  const { phone, lock } = await startAtLock({ before: (it) => (it.clockAhead = -3_600_000) });
  // Joining the keys into one string checks the order and the completeness of the messages at
  // once.
  expect(sentTo(phone, lock).flatMap(Object.keys).join(" ")).toBe(
    "GetKeyList UnixTime LockState BatteryReport AdminAuthorize PowerSaveMode",
  );
  expect(Math.abs(lock.clockAhead)).toBeLessThan(1000);
  expect(phone.texts).toEqual(
    expect.arrayContaining(["电量 76%", "已上锁", "点击上方图标开锁", "蓝牙直连", "云端在线"]),
  );

  // Cancelling comes first, to show that the question alone sends nothing.
  await phone.tap("开锁");
  await phone.press("取消");
  expect(lock.isLocked).toBe(true);
  await phone.tap("开锁");
  await phone.press("确定");
  // The empty list of toasts matters: the changed state on the page is the only sign of success.
  expect([lock.isLocked, phone.sees("已开锁"), phone.toasts]).toEqual([false, true, []]);
  // The lock closes again by itself within this time, and the page has to follow without a tap.
  await phone.pass(6000);
  expect(phone.sees("已上锁")).toBe(true);
  // Two questions were asked, but only the confirmed one may have produced a message.
  expect(sentTo(phone, lock).filter((message) => "Remoteunlock" in message)).toEqual([{ Remoteunlock: {} }]);

  // A wrong password is refused and a furnished one accepted; the door left open afterwards is a
  // third state beside locked and unlocked.
  expect([lock.hand.typePassword("123456"), lock.hand.typePassword(PASSWORDS.mother)]).toEqual([false, true]);
  lock.hand.leaveDoorOpen();
  await phone.pass(100);
  expect(phone.sees("门未关")).toBe(true);
});

test.each([
  ["is now", true],
  ["was when the cloud lost it", false],
])("whoever comes back to the app far from home sees how the lock %s", async (_when, online) => {
  const { phone, lock } = await startAtLock({ transport: "cloud" });
  phone.background();
  // Without a network the phone misses the report, so only a fresh query at the return can show
  // it. In the second case the lock is offline by then, and the cloud's last copy has to do.
  phone.state.network = false;
  lock.hand.leaveDoorOpen();
  lock.device.setOnline(online);
  await phone.pass(60_000);
  phone.state.network = true;
  phone.foreground();
  await phone.pass(1000);
  expect([phone.sees("门未关"), phone.sees("已上锁")]).toEqual([true, false]);
});

test.each([
  ["before the app wakes", true],
  ["while that copy is on its way", false],
])(
  "the cloud's copy of a lock that it can't reach takes back nothing told over Bluetooth %s",
  async (_when, isKnown) => {
    // Offline from the start, so the cloud's copy is out of date and Bluetooth is the only source
    // of news.
    const { phone, lock } = await startAtLock({ before: ({ device }) => (device.online = false) });
    if (isKnown) lock.hand.leaveDoorOpen();
    await phone.pass(100);
    // Holds the copy requested at the return. Released after the Bluetooth report, it arrives last
    // although it is older, and must not win.
    const copy = phone.holdNext(PURPOSE);
    phone.background();
    phone.foreground();
    if (!isKnown) lock.hand.leaveDoorOpen();
    await phone.pass(100);
    copy.release();
    await phone.pass(1000);
    // A second return fetches the old copy once more, which must not win either.
    phone.background();
    phone.foreground();
    await phone.pass(1000);
    expect([phone.sees("蓝牙直连"), phone.sees("门未关")]).toEqual([true, true]);
  },
);

test("a door that was left open while the phone slept is open at each return, though its lock is offline by then", async () => {
  const { phone, lock } = await startAtLock();
  phone.background();
  phone.state.network = false;
  // The order counts: out of range first, so that Bluetooth can't tell; then the report, which
  // reaches the cloud; only then does the lock go offline.
  lock.device.inRange = false;
  lock.hand.leaveDoorOpen();
  lock.device.setOnline(false);
  await phone.pass(60_000);
  phone.state.network = true;
  // Two rounds, because the state must also survive a return that brings nothing new.
  for (let waking = 1; waking <= 2; waking++) {
    phone.background();
    phone.foreground();
    await phone.pass(2000);
    expect([waking, phone.sees("门未关"), phone.sees("已上锁")]).toEqual([waking, true, false]);
  }
});

test("what the cloud has told since counts more than what was heard over Bluetooth before", async () => {
  // The cloud hears 0, then loses the lock, so the following 1 can be heard over Bluetooth only.
  // The page shows locked at first.
  const { phone, lock } = await startAtLock({
    before({ device }) {
      device.report({ LockState: 0 });
      device.online = false;
      device.report({ LockState: 1 });
    },
  });
  expect(phone.sees("已上锁")).toBe(true);
  // Now the roles change: Bluetooth is gone and the cloud hears a newer 0 before it loses the lock
  // again. A rule that always preferred Bluetooth while offline would still show locked.
  lock.device.inRange = false;
  lock.device.setOnline(true);
  lock.device.report({ LockState: 0 });
  await phone.pass(100);
  lock.device.setOnline(false);
  phone.background();
  phone.foreground();
  await phone.pass(1000);
  expect([phone.sees("已开锁"), phone.sees("已上锁")]).toEqual([true, false]);
});

test("an unlock whose link drops during the question goes out by no transport, then or later", async () => {
  const { phone, lock } = await startAtLock();
  await phone.tap("开锁");
  lock.dropLink();
  await phone.pass(100);
  await phone.press("确定");
  // Long enough for the link to come back, as the last expectation confirms, so a message kept for
  // it would have gone out by now.
  await phone.pass(4000);
  // a host might keep the message for the next link
  expect(sentTo(phone, lock).flatMap(Object.keys)).not.toContain("Remoteunlock");
  // The last item rules out the detour through the cloud.
  expect([phone.sees("蓝牙直连"), lock.isLocked, phone.calls("Qvaliiot.invokeService")]).toEqual([true, true, []]);
});

test("nothing is said of a lock before its record has come, nor after that has failed", async () => {
  // Started without the helper for locks, because the record's answer must be held before the page
  // opens.
  const phone = await startPhone();
  const { iotId, properties } = lockNamed(phone, "入户门锁").device;
  // Bluetooth is off, so the page raises its alert, which is cancelled before the texts are
  // checked.
  phone.state.bluetooth = false;
  const late = phone.hold(PURPOSE);
  phone.answer(PURPOSE, refusal);
  await phone.open("qvDozeZidu", { iotId });
  await phone.press("取消");
  const saysSomething = () => ["已开锁", "已上锁", "电量", "云端在线"].filter((text) => phone.sees(text));
  expect(saysSomething()).toEqual([]);
  late.release();
  await phone.pass(100);
  // The tap must do nothing: without a loaded record the page doesn't open the next one.
  await phone.tap("更多");
  expect([saysSomething(), phone.route.name]).toEqual([[], "DozeZiduDetailPage"]);

  // The reload succeeds, but state and battery are now unreported. Only the online mark may
  // appear, with no default for the other two.
  for (const identifier of ["LockState", "BatteryReport"]) properties.delete(identifier);
  await phone.tap("加载失败 重新加载");
  expect(saysSomething()).toEqual(["云端在线"]);
});

/**
 * Sends the app away for two seconds, brings it back and gives the number of dialogs then open.
 */
async function relock(phone: TestPhone) {
  phone.background();
  await phone.pass(2000);
  phone.foreground();
  await phone.pass(100);
  return phone.screen.dialogs.length;
}

test("an unanswered alert about Bluetooth isn't repeated when the app returns, only when the page opens anew", async () => {
  const { phone, lock } = await startAtLock({ before: (_, { state }) => (state.bluetooth = false) });
  const alerts = () => phone.screen.dialogs.length;
  // The elements are evaluated from left to right, so this is the count at the start, after one
  // return and after a second.
  expect([alerts(), await relock(phone), await relock(phone)]).toEqual([1, 1, 1]);
  await phone.press("取消");
  // Once answered, the alert may come back at the next return, since the permission is still
  // missing.
  expect([alerts(), await relock(phone)]).toEqual([0, 1]);
  // Removes the repeated alert without an answer, so the new page must not inherit a state of
  // waiting.
  phone.screen.dialogs.clear();
  await phone.back();
  await showLock(phone, lock);
  expect(alerts()).toBe(1);
});

test("an alert about Bluetooth that the lock's bell has taken away is back when the app returns", async () => {
  const { phone, lock } = await startAtLock({ before: (_, { state }) => (state.bluetooth = false) });
  lock.hand.pressBell();
  await phone.pass(1000);
  await phone.tap("挂断");
  // The call took the alert away unanswered. That has to count as closed, or the page would wait
  // forever and stay silent at the return below.
  expect(phone.dialog).toBeUndefined();
  await relock(phone);
  expect(phone.dialog?.message).toBe("当前手机蓝牙关闭，是否打开以连接设备?");
});

test("an unknown target opens the home page, which fails without an id and sends nothing", async () => {
  const phone = await startPhone();
  // No iotId is given, so there is nothing to ask the cloud for, and the count of requests must be
  // 0.
  await phone.open("qvDozeZidu", { targetPage: "NoSuchPage" });
  expect([phone.route.name, phone.sees("加载失败"), phone.cloud.requests.length]).toEqual([
    "DozeZiduDetailPage",
    true,
    0,
  ]);
});

test("the link is tried again after each failure, until the page closes", async () => {
  // Neither transport reaches the lock: it is out of Bluetooth range and offline in the cloud.
  const { phone, lock } = await startAtLock({ transport: "cloud", before: ({ device }) => (device.online = false) });
  expect(phone.sees("蓝牙连接失败")).toBe(true);
  lock.device.inRange = true;
  // The wait before the next try, plus the time that linking takes.
  await phone.pass(3000 + LINKED);
  expect(phone.texts).toEqual(expect.arrayContaining(["蓝牙直连", "当前为蓝牙模式，请连接WIFI"]));
  await phone.tap("实时查看");
  expect(phone.toasts).toEqual(["请连接WiFi"]);

  await phone.tap("返回");
  await phone.pass(10_000);
  // Two calls in all: the failed one and the one that linked. Ten seconds after closing, no third
  // may have followed.
  expect([lock.link, phone.calls("Qvbluetooth.connectDevice").length]).toEqual([undefined, 2]);
});

test.each([
  ["its record", PURPOSE],
  ["the permissions", "RTNQVUtil.isGPSEnabled"],
])("a page that closes while it waits for %s links nothing, and drops no other link", async (_what, awaited) => {
  let late = { release() {} };
  const { phone } = await startAtLock({ before: (_lock, it) => (late = it.hold(awaited)) });
  await phone.tap("返回");
  // The answer arrives after the page has closed; whatever waited for it must notice that and
  // stop.
  late.release();
  await phone.pass(10_000);
  expect(phone.calls("Qvbluetooth.connectDevice")).toEqual([]);
  expect(phone.calls("Qvbluetooth.disconnectDevice")).not.toContainEqual([""]);
});

test("a failed check asks for no administrator, and a clock answer without a time sets no clock", async () => {
  const { phone, lock } = await startAtLock({
    before(_lock, it) {
      it.answer(HAS_ADMIN, refusal);
      // The answer succeeds but carries no time, which is a different case from the refusal above.
      it.answer(CLOCK, { code: 200, result: {} });
    },
  });
  expect(phone.sees("添加管理员")).toBe(false);
  expect(sentTo(phone, lock).flatMap(Object.keys)).toEqual(expect.not.arrayContaining(["UnixTime"]));
  // The sequence goes on past the skipped clock to its last query.
  expect(sentTo(phone, lock).at(-1)).toEqual({ PowerSaveMode: 255 });
});

test("a new lock offers free storage until it is claimed, and asks for an administrator", async () => {
  const { phone, lock } = await startAtLock({ name: "后门门锁" });
  expect(phone.sees("6个月的7天循环存储套餐")).toBe(true);
  // The outer code reports success while the result, a JSON string, holds a failure. The first tap
  // must therefore fail and leave the offer open; the second gets the simulator's own answer and
  // succeeds.
  phone.answer("POST /v1/doorlocks/living/setFreeCloudStorage/:iotId", { code: 200, result: '{"code":500}' });
  await phone.tap("免费领取");
  await phone.tap("免费领取");
  await phone.pass(500);
  expect(phone.toasts).toEqual(["领取失败", "领取成功"]);
  // Trigger type 1 is video, which a claimed plan switches on. The administrator tips show only
  // now that the offer has gone.
  expect([lock.records.triggerType, phone.sees("免费领取"), phone.sees("1.日常开锁")]).toEqual([1, false, true]);
});

test("a visitor unlocks, but manages nothing, and gets neither notice nor offer", async () => {
  const { phone, lock } = await startAtLock({
    name: "工作室门锁",
    before({ keys, records, device }) {
      // No keys means no administrator, offline brings up the card for the Wi-Fi setup, and the
      // plan is on offer: an owner would see all of it.
      keys.all.clear();
      device.online = false;
      Object.assign(records, OFFERED);
    },
  });
  expect([phone.sees("添加管理员"), phone.sees("免费领取")]).toEqual([false, false]);
  for (const entry of ["分享密码", "用户管理", "去连接"]) await phone.tap(entry);
  // Each of the three taps gives its own refusal, and none leaves the page.
  expect([phone.toasts, phone.route.name]).toEqual([Array(3).fill("暂无权限"), "DozeZiduDetailPage"]);
  await phone.tap("开锁");
  await phone.press("确定");
  expect(lock.isLocked).toBe(false);
});

test("the bell opens the call only while the home page is in sight", async () => {
  const { phone, lock } = await startAtLock();
  const ring = async () => {
    lock.hand.pressBell();
    await phone.pass(100);
    return phone.route.name;
  };
  // Three ways to be out of sight follow: the app in the background, a page of the same bundle
  // above, and another bundle above.
  phone.background();
  expect(await ring()).toBe("DozeZiduDetailPage");
  phone.foreground();
  await phone.tap("更多");
  expect(await ring()).toBe("LockMorePage");
  await phone.back();
  await phone.open("mine");
  await ring();
  // Checked after coming back, since a call opened behind the other bundle would show only now.
  await phone.back();
  expect(phone.route.name).toBe("DozeZiduDetailPage");
  expect([await ring(), phone.route.params]).toMatchObject(["DozeZiduLiveBellPage", { fromIndex: true }]);
});

test.each(["refuses", "doesn't answer"])("the offer closes and frees the door while the cloud %s", async (course) => {
  const { phone, lock } = await startAtLock({ before: ({ records }) => Object.assign(records, OFFERED) });
  // A refusal answers at once, a held request not at all; the door must open in both cases.
  if (course === "refuses") phone.answer(TRIGGER, refusal);
  else phone.hold(TRIGGER);
  await phone.tap("关闭");
  await phone.pass(500);
  await tapAll(phone, "开锁", "确定");
  expect([lock.isLocked, phone.requests(TRIGGER).length]).toEqual([false, 1]);
  // Silence gives no toast here, because no answer has come in the half second that passed.
  expect(phone.toasts).toEqual(course === "refuses" ? ["设置失败"] : []);
});

test("a double tap asks once, and opens once", async () => {
  const { phone, lock } = await startAtLock();
  await phone.doubleTap("开锁");
  await phone.press("确定");
  // An undefined dialog proves that the second tap left no further question behind the confirmed
  // one.
  expect([phone.dialog, sentTo(phone, lock).filter((message) => "Remoteunlock" in message).length]).toEqual([
    undefined,
    1,
  ]);
});

test("an unlock waits for nothing: neither for a setting without an answer, nor for the unlock before it", async () => {
  const { phone, lock } = await startAtLock();
  const unlocks = () => sentTo(phone, lock).filter((message) => "Remoteunlock" in message).length;
  await tapAll(phone, "更多", "门锁设置");
  await phone.pass(LINKED);
  // The lock won't answer the next change, so the setting is still pending when the user goes back
  // to the home page.
  lock.nextChange = "silent";
  await phone.tap("防拆检测");
  await phone.pass(3000);
  await tapAll(phone, "返回", "返回");
  for (const count of [1, 2]) {
    lock.nextChange = "silent";
    await tapAll(phone, "开锁", "确定");
    // Counted directly after the confirmation, without passing time, so a message that waited in a
    // queue would be missing.
    expect(unlocks()).toBe(count);
    await phone.pass(3000);
  }
  // Time enough for a late repetition, yet the count stays at 2. The lock is still closed because
  // it ignored both messages.
  await phone.pass(20_000);
  expect([unlocks(), lock.isLocked]).toEqual([2, true]);
});
