/*
 * Brings a simulated phone into the middle of some work on a lock, lets a doorbell call open above
 * it, and checks what the user then finds on the screen. The start helpers return while their work
 * is still unfinished, and `ring` goes on as far as the opened call. Indicator, dialogs and toasts
 * are compared after chosen spans of passed time, so the order of bell, hand and `pass` decides
 * which case is covered. The last test starts inside a call and unlocks from there.
 */
import { PLAYS, startTalk, tapNotice } from "../../../simulator/cameraDriver";
import type { Lock } from "../../../simulator/home/lock/Lock";
import { LINKED, lockNamed, startAtLock, tapAll, type TestPhone, typeTwice } from "../../../simulator/lockDriver";

// A call opens above whatever the user is doing.

async function ring(phone: TestPhone, { hand }: Lock = lockNamed(phone, "邻居家门锁")) {
  // Without a second argument this is another lock's bell; tests of the lock's own call pass the
  // lock they started at.
  hand.pressBell();
  await tapNotice(phone);
  await phone.pass(PLAYS);
}

/**
 * The lock reports `AdminAuthorize` before the start, so the changed setting meets the
 * administrator's gate. It returns with nobody verified yet.
 */
async function startVerifying() {
  const started = await startAtLock({ before: ({ device }) => device.report({ AdminAuthorize: 1 }) });
  await started.phone.navigate("LockSetPage");
  await started.phone.pass(LINKED);
  await started.phone.tap("省电模式");
  await started.phone.press("确定");
  return started;
}

async function startAddingFace() {
  const started = await startAtLock();
  await tapAll(started.phone, "用户管理", "儿子");
  await started.phone.nth(2).tap("添加");
  await started.phone.tap("开始添加");
  return started;
}

async function startLinking() {
  const started = await startAtLock({ transport: "cloud" });
  await tapAll(started.phone, "用户管理", "儿子");
  await started.phone.nth(2).tap("添加");
  await started.phone.press("确定");
  return started;
}

// The third column is the indicator's text before the bell; enrolment shows none.
test.each([
  ["link", startLinking, "正在连接蓝牙"],
  ["verification", startVerifying, "开始验证管理员"],
  ["enrolment", startAddingFace, undefined],
])("B's call can be answered during A's %s, and isn't told of its failure", async (_what, start, loading) => {
  const { phone } = await start();
  expect(phone.loading).toBe(loading);
  await ring(phone);
  expect(phone.loading).toBeUndefined();
  await phone.tap("接听");
  await phone.pass(1000);
  expect([phone.loading, phone.sees("远程开门")]).toEqual([undefined, true]);
  // Long enough for the verification to fail, which takes at most 15 seconds in the next test. The
  // empty toasts below therefore mean a failure kept quiet, not one still to come.
  await phone.pass(30_000);
  await phone.tap("挂断");
  expect([phone.loading, phone.toasts]).toEqual([undefined, []]);
});

test("an indicator gives way to the lock's own call too, and is back after it while its work lasts", async () => {
  const { phone, lock } = await startVerifying();
  await ring(phone, lock);
  expect(phone.loading).toBeUndefined();
  await phone.tap("挂断");
  // The indicator was only set aside: a standalone `LockPage` keeps what `setLoadingAside`
  // returned and calls it on unmounting.
  expect(phone.loading).toBe("开始验证管理员");
  await phone.pass(15_000);
  expect([phone.loading, phone.toasts]).toEqual([undefined, ["验证失败"]]);
});

test("the question whether to open A doesn't stay over B's call", async () => {
  const { phone } = await startAtLock();
  await phone.tap("开锁");
  await ring(phone);
  expect(phone.dialog).toBeUndefined();
});

test.each(["before", "during"])("a face that is stored %s a call is named after it", async (time) => {
  const { phone, lock } = await startAddingFace();
  if (time === "during") await ring(phone);
  lock.hand.presentFace("儿子的脸");
  await phone.pass(100);
  if (time === "before") await ring(phone);
  // Whether the face was stored before or during the call, the prompt for its name waits until the
  // user hangs up.
  expect(phone.dialog).toBeUndefined();
  await phone.tap("挂断");
  await phone.press("确定", "放学用");
  await phone.pass(100);
  expect([phone.sees("放学用"), phone.dialog]).toEqual([true, undefined]);
});

test("a finger that is stored just before the lock's own call is named after it", async () => {
  const { phone, lock } = await startAtLock();
  await tapAll(phone, "用户管理", "儿子");
  await phone.nth(0).tap("添加");
  await phone.tap("开始录入");
  for (let i = 0; i < 6; i++) lock.hand.presentFinger("儿子的食指");
  await phone.pass(100);
  lock.hand.pressBell();
  await tapNotice(phone);
  await phone.pass(PLAYS);
  await phone.tap("挂断");
  expect(phone.sees("下一步")).toBe(true);
});

test("who rings while the lock waits for a face isn't enrolled", async () => {
  const { phone, lock } = await startAddingFace();
  lock.hand.pressBell();
  await phone.pass(100);
  // Checked before the notice is tapped: the bell alone must end the lock's wait for a face.
  expect([lock.hand.presentFace("快递员"), lock.hand.presentFace("快递员")]).toEqual([false, false]);
  await tapNotice(phone);
  await phone.pass(PLAYS);
  await phone.tap("挂断");
  expect([phone.dialog, phone.sees("录入人脸")]).toEqual([undefined, true]);
});

test.each(["before", "after"])(
  "nor is who rings %s the administrator is asked for, and is answered then",
  async (time) => {
    const { phone, lock } = await startAtLock({ before: ({ device }) => device.report({ AdminAuthorize: 1 }) });
    await tapAll(phone, "用户管理", "儿子");
    await phone.nth(2).tap("添加");
    if (time === "before") lock.hand.pressBell();
    await phone.pass(100);
    await tapAll(phone, "开始添加", "确定");
    if (time === "after") lock.hand.pressBell();
    await tapNotice(phone);
    await phone.pass(PLAYS);
    // The administrator verifies only now, with the call open. That must not start the enrolment,
    // or the lock would take the visitor's face.
    lock.hand.verifyAdministrator();
    await phone.pass(1000);
    expect(lock.task).toBeUndefined();
  },
);

test("a name that is given after the prompt was closed and a call has ended still counts, unless another key has begun", async () => {
  const { phone, lock } = await startAtLock();
  await tapAll(phone, "用户管理", "儿子");
  await phone.nth(1).tap("添加");
  await phone.tap("开始添加");
  // Each round stores a password and closes the prompt for its name, so two keys are left unnamed.
  for (const digits of ["318640275991", "775310864229"]) {
    await typeTwice(phone, digits);
    await phone.tap("开始添加");
    await phone.pass(100);
    await phone.back();
  }
  await ring(phone, lock);
  await phone.tap("挂断");
  // One prompt, not two: the second password has replaced the first as the key to be named.
  expect(phone.screen.dialogs.map(({ title }) => title)).toEqual(["密码名称"]);
  await phone.press("确定", "放学用");
  await phone.pass(100);
  expect([phone.sees("放学用"), phone.dialog]).toEqual([true, undefined]);
});

test("an unlock without an answer fails and can be repeated; a door that opens later is told of", async () => {
  const { phone, lock } = await startTalk("call");
  const late = phone.holdNext("Qvaliiot.invokeService");
  await tapAll(phone, "远程开门", "确认");
  await phone.pass(15_000);
  expect(phone.toasts).toEqual(["发送失败"]);
  // The held command goes out after its failure was told, so the success is toasted as well.
  late.release();
  await phone.pass(500);
  expect(phone.toasts).toEqual(["发送失败", "开锁成功"]);

  // This call is never released. The repeated unlock still gets through, because unlocks don't
  // queue behind one another.
  phone.holdNext("Qvaliiot.invokeService");
  await tapAll(phone, "远程开门", "确认");
  await phone.pass(15_000);
  await tapAll(phone, "远程开门", "确认");
  await phone.pass(500);
  expect([phone.toasts.slice(2), lock.isLocked]).toEqual([["发送失败", "开锁成功"], false]);
});
