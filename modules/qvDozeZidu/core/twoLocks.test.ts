/*
 * Checks that two locks that are open at once keep their data, commands and notices apart,
 * although their pages share one set of stores. Lock B comes above lock A, often while something
 * of A is still under way: a change, a held answer, a question or a deletion. The tests then
 * compare the values of both locks, the calls that the phone has made and what stands in front.
 * Several go back as well, since the page below has to take the stores for A again.
 */
import { lock as product } from "../../../simulator/home/products/lock";
import { lockOf } from "../../../simulator/home/lock/Lock";
import {
  addLock,
  LINKED,
  lockNamed,
  sentTo,
  showLock,
  startAtLock,
  tapAll,
  WOKEN,
} from "../../../simulator/lockDriver";

// A push opens lock B above lock A.

test("a change that waits for A to wake reaches only A, and B shows nothing of it", async () => {
  const { phone, lock: a } = await startAtLock({ transport: "cloud", before: (it) => (it.isDeaf = true) });
  const b = addLock(phone);
  b.device.report({ BatteryReport: 31 });
  b.device.inRange = false;
  await phone.navigate("LockSetPage");
  await phone.tap("省电模式");
  await showLock(phone, b);
  expect([phone.sees("电量 31%"), phone.loading]).toEqual([true, undefined]);

  // Waking B is the counter-check: the change that waits for A must not go out on it. Only
  // `a.wake()` sends it, and with A's id.
  b.wake();
  await phone.pass(100);
  expect(phone.calls("Qvaliiot.setProperties")).toEqual([]);
  a.wake();
  await phone.pass(10_000);
  expect(phone.calls("Qvaliiot.setProperties")).toEqual([[a.device.iotId, { PowerSaveMode: 1 }]]);
  await phone.navigate("LockSetPage");
  expect([phone.toasts, phone.value("省电模式"), b.value("PowerSaveMode")]).toEqual([[], false, 0]);
});

test("the page below loads its own lock again, and commands that one", async () => {
  const { phone, lock: a } = await startAtLock();
  const b = lockNamed(phone, "邻居家门锁");
  await phone.navigate("LockSetPage");
  await phone.pass(LINKED);
  await showLock(phone, b);
  // The Bluetooth link follows the lock in front: A's is dropped when B opens, and after the
  // return B has none.
  expect([a.link, b.link]).toEqual([undefined, expect.anything()]);
  await phone.tap("返回");
  await phone.pass(LINKED);
  await phone.tap("防拆检测");
  expect([a.value("DismantleCheck"), b.value("DismantleCheck"), b.link]).toEqual([0, 1, undefined]);
});

test("late answers about A, and its key list, never become B's", async () => {
  const held: { release(): void }[] = [];
  const { phone, lock: a } = await startAtLock({
    before(it, itsPhone) {
      // A is made unlike B: it lacks two keys and has no live video. Were its held answers stored
      // for B, 实时查看 would vanish from B's page and 添加管理员 would appear there.
      it.keys.all.splice(0, 2);
      it.records.extendInfo.realTimeVideo = 0;
      for (const request of ["GET /v4/doorlocks/queryExtendInfo/:iotId", "GET /v4/doorlocks/checkHasAdminKey/:iotId"])
        held.push(itsPhone.holdNext(request));
    },
  });
  const b = addLock(phone);
  await showLock(phone, b);
  for (const answer of held) answer.release();
  await phone.pass(WOKEN);
  expect([phone.sees("实时查看"), phone.sees("添加管理员"), b.records.keys.length]).toEqual([true, false, 1]);
  // `synchronise` looks at the visit before each step. A's visit ended early, so its later steps,
  // such as setting the clock, never reached A.
  expect(sentTo(phone, a).flatMap(Object.keys)).toEqual(["GetKeyList"]);
});

test("a question that was asked for A opens neither lock once B is in front", async () => {
  const { phone, lock: a } = await startAtLock();
  const b = lockNamed(phone, "邻居家门锁");
  await phone.tap("开锁");
  await showLock(phone, b);
  await phone.press("确定");
  expect([a.isLocked, b.isLocked]).toEqual([true, true]);
});

test("a push that names a page of B, without its home page, shows and changes B", async () => {
  const { phone, lock: a } = await startAtLock();
  // B starts with 0 where A has 1. Had the page shown A's value, the tap would have sent 0; the 1
  // that B ends with proves that it was switched from its own value.
  const b = lockOf(phone.home.add(product, { properties: { DismantleCheck: 0 } }));
  await phone.open("qvDozeZidu", { targetPage: "LockSetPage", iotId: b.device.iotId });
  await phone.pass(LINKED);
  await phone.tap("防拆检测");
  expect([a.value("DismantleCheck"), b.value("DismantleCheck")]).toEqual([1, 1]);
  await phone.tap("返回");
  await phone.pass(LINKED);
  // The push opened B without a home page, so the way back leads to A's.
  expect([phone.route.name, phone.sees("蓝牙直连")]).toEqual(["DozeZiduDetailPage", true]);
});

test.each([
  ["LockMorePage", ["设备管理", "删除设备"]],
  ["LockManagePage", ["删除设备"]],
])("B's %s, named by a push, stays B's when the app returns, and deletes B", async (targetPage, taps) => {
  const { phone } = await startAtLock();
  const b = addLock(phone);
  b.records.isBound = true;
  await phone.open("qvDozeZidu", { targetPage, iotId: b.device.iotId });
  await phone.pass(LINKED);
  phone.background();
  phone.foreground();
  await phone.pass(LINKED);
  expect(phone.sees("车库门锁")).toBe(true);
  await tapAll(phone, ...taps, "确定");
  expect(phone.calls("Qvaliiot.unbindDevice")).toEqual([[b.device.iotId]]);
  await phone.pass(3500);
});

test("a change of A neither covers B's call nor is told over it, and shows on the return", async () => {
  const { phone } = await startAtLock({ transport: "cloud" });
  await tapAll(phone, "分享密码", "周期密码", "保洁阿姨");
  // The answer to the save is held back, so the change is still running when B's call opens. The
  // call must remove the loading view at once, and the late answer may bring no toast over it.
  const late = phone.holdNext("PUT /v4/doorlocks/saveCircleKey/:iotId");
  await phone.tap("确定");
  await phone.pass(WOKEN);
  expect(phone.loading).toBe("正在保存");
  const { iotId } = lockNamed(phone, "邻居家门锁").device;
  await phone.open("qvDozeZidu", { targetPage: "DozeZiduLiveBellPage", iotId });
  expect(phone.loading).toBeUndefined();
  late.release();
  await phone.pass(LINKED);
  expect([phone.route.name, phone.toasts]).toEqual(["DozeZiduLiveBellPage", []]);
  await phone.tap("挂断");
  expect(phone.route.name).toBe("CyclePassword");
});

test("a lock that is gone while B rings doesn't hang up on B, and its pages close afterwards", async () => {
  const { phone } = await startAtLock();
  const { iotId } = lockNamed(phone, "邻居家门锁").device;
  await tapAll(phone, "更多", "设备管理", "删除设备", "确定");
  await phone.open("qvDozeZidu", { targetPage: "DozeZiduLiveBellPage", iotId, pushTime: Date.now() });
  // A's pages get time to close themselves while B rings. That must not take the call from the
  // front; they go after it is hung up.
  await phone.pass(3500);
  expect(phone.route.name).toBe("DozeZiduLiveBellPage");
  await phone.tap("挂断");
  await phone.pass(LINKED);
  expect(phone.front).toBe("family");
});

test("B doesn't show what A's camera records, and A's firmware is back on its page", async () => {
  const { phone } = await startAtLock({ before: ({ records }) => (records.triggerType = 1) });
  await phone.tap("更多");
  // B's own answer never comes, so its page has nothing to show for this setting. If 视频 appeared
  // there, it would be left over from A, whose `triggerType` is 1.
  phone.hold("GET /v2/doorlocks/:iotId/triggerType");
  await showLock(phone, addLock(phone));
  await phone.navigate("LockSetPage");
  await phone.pass(LINKED);
  await phone.tap("人体感应设置");
  expect([phone.sees("逗留侦测"), phone.seesExactly("视频")]).toEqual([true, false]);
  await tapAll(phone, "返回", "返回");
  await phone.pass(LINKED);
  expect([phone.route.name, phone.seesExactly("1.0.2")]).toEqual(["LockMorePage", true]);
});
