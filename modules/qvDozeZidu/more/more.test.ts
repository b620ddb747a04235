/*
 * Drives the simulated phone through the lock's further settings and its deletion, and checks what
 * is seen, which page or bundle is in front and which requests went out. `askToDelete` stops at
 * the open question, so a test can still set the platform's answer before it presses "确定".
 */
import { addLock, showLock, startAtLock } from "../../../simulator/lockDriver";

const ROWS = ["门锁设置", "连接方式", "说明书", "设备共享", "固件升级"];

test.each([
  ["入户门锁", ROWS],
  ["邻居家门锁", ["说明书"]],
  ["后门门锁", ["门锁设置", "连接方式", "说明书"]],
])("the rows of %s", async (name, rows) => {
  const { phone } = await startAtLock({ name, transport: "cloud", before: ({ records }) => (records.isNew = false) });
  await phone.tap("更多");
  // The filter keeps the order of `ROWS`, so this proves which rows are there, not how they are
  // arranged.
  expect(ROWS.filter((row) => phone.seesExactly(row))).toEqual(rows);
  expect(phone.seesExactly("1.0.2")).toBe(rows.includes("固件升级"));
});

test("the manual stays while a push opens another lock above it", async () => {
  const { phone } = await startAtLock();
  for (const text of ["更多", "说明书"]) await phone.tap(text);
  // The second lock opens above the manual, so a single "返回" has to uncover the manual with its
  // parameters intact.
  await showLock(phone, addLock(phone));
  await phone.tap("返回");
  expect(phone.route).toMatchObject({ name: "H5Page", params: { title: "说明书" } });
});

test("a visitor gets to none of the lock's settings, also not by a push", async () => {
  const { phone, lock } = await startAtLock({ name: "工作室门锁" });
  await phone.tap("更多");
  for (const row of ["门锁设置", "连接方式", "设备共享"]) await phone.tap(row);
  // One refusal for each of the three taps, and the page hasn't moved.
  expect([phone.toasts, phone.route.name]).toEqual([Array(3).fill("暂无权限"), "LockMorePage"]);
  // A push goes past the rows and their check, so the target page has to refuse by itself.
  await phone.open("qvDozeZidu", { targetPage: "LockSetPage", iotId: lock.device.iotId });
  expect([phone.sees("暂无权限"), phone.sees("防拆检测")]).toEqual([true, false]);
});

async function askToDelete(options?: Parameters<typeof startAtLock>[0]) {
  const started = await startAtLock(options);
  for (const text of ["更多", "设备管理", "删除设备"]) await started.phone.tap(text);
  return started;
}

// An undefined answer leaves the simulator's own. "family" in front means that the lock's bundle
// has closed; after a refusal it stays open.
test.each([
  ["the cloud drops it", undefined, "family", ["删除成功"]],
  ["the cloud goes on listing it", { code: 200 }, "family", []],
  ["the platform refuses", { code: 460 }, "qvDozeZidu", ["删除失败"]],
])("a bound lock is unbound on the platform, and %s", async (_what, answer, front, toasts) => {
  const { phone } = await askToDelete();
  if (answer) phone.hostAnswers("Qvaliiot.unbindDevice", answer);
  await phone.press("确定");
  // Long enough for the second case to stop waiting for the cloud, which then closes the bundle
  // without a toast.
  await phone.pass(3500);
  expect([phone.front, phone.toasts, phone.loading]).toEqual([front, toasts, undefined]);
  // The platform's way must not also send a deletion to the cloud.
  expect(phone.requests("DELETE /v3/devices/:iotId")).toEqual([]);
});

test("a lock that isn't bound is deleted in the cloud; one of which that isn't known is tried on the platform", async () => {
  const { phone, lock } = await askToDelete({ before: ({ records }) => (records.isBound = false) });
  await phone.press("确定");
  await phone.pass(500);
  expect([phone.world.device(lock.device.iotId), phone.calls("Qvaliiot.unbindDevice")]).toEqual([undefined, []]);

  // With the platform's request failing, the app can't learn whether the lock is bound, and the
  // deletion then goes to the platform.
  const next = await askToDelete({ before: (_lock, it) => it.hostAnswers("Qvaliiot.request", new Error("超时")) });
  await next.phone.press("确定");
  expect(next.phone.calls("Qvaliiot.unbindDevice")).toEqual([[next.lock.device.iotId]]);
  // Lets the unbinding that was started come to its end within the test.
  await next.phone.pass(3500);
});
