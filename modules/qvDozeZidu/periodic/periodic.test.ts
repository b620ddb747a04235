/*
 * Drives the periodic password pages on a simulated phone against a simulated lock, and compares
 * three things: what the page shows, what the lock holds and what the cloud has on record. The
 * first tests cover each change over both transports, then the editor's inputs and the opening
 * hours. The later ones delay or withhold replies to check that changes stay in order and that a
 * late answer is credited to the right one. Time moves by `phone.pass`, so the waits are part of
 * each scenario.
 */
import { runInAction } from "mobx";
import { PASSWORDS } from "../../../simulator/home/lock/furnishLocks";
import type { Lock } from "../../../simulator/home/lock/Lock";
import {
  leaks,
  lockNamed,
  sentTo,
  showLock,
  startAtLock,
  tapAll,
  type TestPhone,
  typeTwice,
  WOKEN,
} from "../../../simulator/lockDriver";

const SAVE = "PUT /v4/doorlocks/saveCircleKey/:iotId";
const DIGITS = "275991318640";

async function startAtList(options?: Parameters<typeof startAtLock>[0]) {
  const started = await startAtLock(options);
  await tapAll(started.phone, "分享密码", "周期密码");
  return started;
}

/**
 * Undefined once the lock no longer holds the digits, which is what the deletion case expects.
 */
const periodOf = ({ keys }: Lock, digits = PASSWORDS.cleaner) => keys.find(digits, 6)?.period;

/** How each change is made, how it shows once it is done, what the lock then holds, and its three toasts. */
const CHANGES: [
  string,
  (phone: TestPhone) => Promise<void>,
  (phone: TestPhone) => boolean,
  object | undefined,
  string[],
][] = [
  [
    "switching off",
    (phone) => phone.tap("开关"),
    (phone) => phone.value("开关") === false,
    expect.objectContaining({ isEnabled: false, repeat: 42 }),
    ["保存失败", "保存失败", "保存成功"],
  ],
  [
    "a deletion",
    async (phone) => {
      await phone.longPress("保洁阿姨");
      await phone.press("确定");
    },
    (phone) => phone.sees("您尚未创建周期性密码…"),
    undefined,
    ["删除失败", "删除失败"],
  ],
  [
    "a new end",
    async (phone) => {
      // The first attempt starts from the list and sets the new end. After a failure the editor is
      // still open with 45 minutes chosen, so the later attempts only press its confirm button
      // again.
      if (phone.route.name === "CyclePassword") {
        await tapAll(phone, "保洁阿姨", "结束时间");
        await phone.set("分钟", 45);
        await phone.tap("确定");
        await phone.pass(500);
      }
      await phone.tap("确定");
    },
    (phone) => phone.sees("每周一,每周三,每周五 09:00 - 12:45"),
    expect.objectContaining({ end: 12 * 60 + 45 }),
    ["添加失败", "保存失败", "保存成功"],
  ],
];

describe.each(["bluetooth", "cloud"] as const)("over %s", (transport) => {
  test.each(CHANGES)("%s shows as done only once the lock has taken it", async (_what, make, isShown, held, toasts) => {
    const { phone, lock } = await startAtList({ transport });
    // A copy, since the comparison would prove nothing if these objects were changed in place.
    const before = structuredCopy([periodOf(lock), lock.records.periodic]);
    for (const course of ["refuses", "silent", "obeys"] as const) {
      // Runs before every course, so it also proves that the refused and the silent attempt
      // changed nothing on the page, on the lock or on record.
      expect([isShown(phone), periodOf(lock), lock.records.periodic]).toEqual([false, ...before]);
      lock.nextChange = course;
      await make(phone);
      await phone.pass(WOKEN + 6000);
      expect(phone.loading).toBeUndefined();
    }
    expect([isShown(phone), periodOf(lock), phone.toasts, leaks(phone)]).toEqual([true, held, toasts, []]);
  });
});

/**
 * Defined below its first use, which works because the tests run only after the whole module has
 * been evaluated.
 */
const structuredCopy = (values: unknown[]) => JSON.parse(JSON.stringify(values)) as unknown[];

test("the platform's success without the lock's output switches it; its refusal of a save is told", async () => {
  const { phone } = await startAtList({ transport: "cloud" });
  const answerAfterWakeUp = async (target: string, answer: object) => {
    await phone.tap(target);
    phone.hostAnswers("Qvaliiot.invokeService", answer);
    await phone.pass(WOKEN);
  };
  // The reply carries no `Result`, which the store counts as 0 over the cloud, so the row
  // switches.
  await answerAfterWakeUp("开关", { code: 200 });
  expect(phone.value("开关")).toBe(false);
  await phone.tap("保洁阿姨");
  await answerAfterWakeUp("确定", { code: 9201, message: "device offline" });
  // The platform's own message isn't shown, only the general failure text, and the editor stays
  // open.
  expect([phone.toasts, phone.route.name]).toEqual([["保存成功", "保存失败"], "EditCyclePassword"]);
});

test("a new one is named, given days and hours, and saved", async () => {
  const { phone, lock } = await startAtList();
  await tapAll(phone, "添加", "开始添加");
  await typeTwice(phone, DIGITS);
  await phone.tap("开始添加");
  // Leaves the texts that are not on the page, so a failure names what is missing.
  expect([DIGITS, "周期性密码", "仅一次", "08:00", "22:00"].filter((text) => !phone.seesExactly(text))).toEqual([]);

  // The first two names are turned down with a notice each and close the dialog, so every round
  // has to open it again.
  for (const name of ["null", "😀", "家教"]) {
    await phone.tap("密码名称");
    await phone.type("修改名称", name);
    await phone.tap("确认");
    await phone.pass(500);
  }
  // Monday replaces the initial "once", "once" replaces Monday, and a second tap unticks it. The
  // first confirmation therefore finds no day and only shows a notice; Friday and Tuesday are then
  // accepted.
  await tapAll(phone, "重复", "每周一", "仅一次", "仅一次", "确定", "每周五", "每周二", "确定");
  // a wheel that was turned and cancelled counts for nothing
  for (const [hour, button] of [
    [5, "取消"],
    [undefined, "确定"],
    [23, "确定"],
  ] as const) {
    // Checked ahead of each round: neither the cancelled turn to 5 nor a confirmation with
    // untouched wheels may move the start.
    expect(phone.seesExactly("08:00")).toBe(true);
    await phone.tap("开始时间");
    if (hour) await phone.set("小时", hour);
    await phone.tap(button);
    await phone.pass(500);
  }
  await phone.tap("确定");
  await phone.pass(500);

  expect(phone.toasts).toEqual(["名称不可为空", "不能输入emoji哦", "请先勾选时间", "保存成功"]);
  // Tuesday and Friday give 4 + 32 = 36, one bit per day. Comparing the JSON text fixes the order
  // of the fields too.
  expect(JSON.stringify(sentTo(phone, lock).at(-1))).toBe(
    `{"AddCyclePassword":{"KeyRole":0,"StartHour":23,"StartMinute":0,"EndHour":22,"EndMinute":0,"Repeat":36,"Password":"${DIGITS}","PasswordLen":12,"Enable":1}}`,
  );
  expect([phone.route.name, phone.sees("家教"), phone.sees("每周二,每周五 23:00 - 22:00")]).toEqual([
    "CyclePassword",
    true,
    true,
  ]);
});

test("it opens the door on its days, within its hours, and while it is switched on", async () => {
  const { phone, lock } = await startAtList();
  const opensAt = (time: string) => {
    runInAction(() => (lock.clockAhead = new Date(time).getTime() - Date.now()));
    return lock.hand.typePassword(PASSWORDS.cleaner);
  };
  const [monday, tuesday] = ["2030-01-07", "2030-01-08"];
  // The password began with Monday, Wednesday and Friday, so these taps remove Monday and add
  // Tuesday.
  await tapAll(phone, "保洁阿姨", "重复", "每周一", "每周二", "确定", "确定");
  await phone.pass(500);
  // Monday is no longer ticked, Tuesday at ten fits, and 12:01 lies past the end.
  expect([`${monday}T10:00`, `${tuesday}T10:00`, `${tuesday}T12:01`].map(opensAt)).toEqual([false, true, false]);
  await phone.tap("开关");
  expect(opensAt(`${tuesday}T10:00`)).toBe(false);
});

test("the late reply about one change doesn't pass for that of the next", async () => {
  const { phone, lock } = await startAtList();
  // Slow enough that the app gives up on the first change, and its reply arrives while the second
  // one is waiting.
  lock.replyMs = 4000;
  await phone.tap("开关");
  lock.replyMs = 30;
  await phone.pass(3200);
  lock.nextChange = "silent";
  await tapAll(phone, "保洁阿姨", "确定");
  await phone.pass(5000);
  // The lock did carry out the switching off, but the second save, which would have enabled the
  // password again, never took effect.
  expect([phone.toasts, phone.loading, periodOf(lock)?.isEnabled]).toEqual([
    ["保存失败", "保存失败"],
    undefined,
    false,
  ]);
});

test("what the lock stores after the app has given up is listed as the lock holds it", async () => {
  const { phone, lock } = await startAtList();
  lock.replyMs = 4000;
  await phone.tap("开关");
  await phone.pass(5000);
  // The app has already reported a failure, yet the late reply still brings the row into line with
  // the lock.
  expect([phone.value("开关"), periodOf(lock)?.isEnabled]).toEqual([false, false]);
  await tapAll(phone, "添加", "开始添加");
  await typeTwice(phone, DIGITS);
  await tapAll(phone, "开始添加", "确定");
  await phone.pass(5000);
  await phone.tap("返回");
  expect([phone.toasts, phone.sees("仅一次 08:00 - 22:00")]).toEqual([["保存失败", "保存失败"], true]);
  expect(periodOf(lock, DIGITS)).toBeDefined();
});

test.each([
  [CHANGES[1]![0], CHANGES[1]![1], []],
  [CHANGES[2]![0], CHANGES[2]![1], [true]],
])("%s waits until the late reply to the change before it is on record", async (_what, make, switches) => {
  const { phone, lock } = await startAtList();
  lock.replyMs = 4000;
  await phone.tap("开关");
  lock.replyMs = 30;
  await phone.pass(3200);
  // Holds back the record of the late switching off. If the next change didn't wait for it, this
  // older record could land last and undo the newer one.
  const late = phone.holdNext(SAVE);
  await make(phone);
  await phone.pass(3000);
  late.release();
  await phone.pass(500);
  const shown = phone.sees("您尚未创建周期性密码…") ? [] : [phone.value("开关")];
  // `switches` stands for the rows shown and for the records alike: none after the deletion, one
  // that is on after the save, because saving also enables.
  expect([shown, lock.records.periodic.map(({ enable }) => !!enable)]).toEqual([switches, switches]);
  expect(periodOf(lock)?.isEnabled).toBe(switches[0]);
});

test("a record that is never answered holds up the next change for half a minute, and no longer", async () => {
  const { phone, lock } = await startAtList();
  phone.holdNext(SAVE);
  await phone.tap("开关");
  await tapAll(phone, "保洁阿姨", "确定");
  await phone.pass(25_000);
  // After 25 seconds the save is still queued, so the lock remains switched off; by 35 seconds it
  // has gone out and enabled the password.
  expect(periodOf(lock)?.isEnabled).toBe(false);
  await phone.pass(10_000);
  expect(periodOf(lock)?.isEnabled).toBe(true);
});

test("a change whose turn comes while another lock is open isn't sent", async () => {
  const { phone, lock } = await startAtList();
  const late = phone.holdNext(SAVE);
  await phone.tap("开关");
  await tapAll(phone, "保洁阿姨", "确定");
  await showLock(phone, lockNamed(phone, "邻居家门锁"));
  late.release();
  await phone.pass(5000);
  // The one message is the switching off, which uses the same command as a save; the queued save
  // was dropped.
  expect(sentTo(phone, lock).filter((message) => "AddCyclePassword" in message).length).toBe(1);
});
