/*
 * Drives the app against a simulated lock, phone and cloud, and checks how passwords, faces and
 * fingers are added. A test opens the page by `startAdding`, acts through the phone and
 * `lock.hand`, lets simulated time pass, and then compares toasts, dialog, sent messages and
 * records. Many tests turn on replies that come late: they raise `lock.replyMs` before an action
 * and put it back right after, so that just this action's reply is delayed.
 */
import { act } from "@testing-library/react-native";
import { PASSWORDS } from "../../../simulator/home/lock/furnishLocks";
import type { Lock } from "../../../simulator/home/lock/Lock";
import {
  leaks,
  LINKED,
  lockNamed,
  sentTo,
  showLock,
  startAtLock,
  tapAll,
  type TestPhone,
  typeTwice,
} from "../../../simulator/lockDriver";
import { bluetoothEvent } from "../../../simulator/phone/events";
import { BleCmd } from "../core/BleCmd";

/**
 * The request that records a key with its name and owner. Tests refuse it, hold it back or count
 * it.
 */
const BIND = "PUT /v4/doorlocks/addAndAllocate/keys/:userId";
/**
 * The message must not reach the user: `bind` has its own text for a failure, so the tests expect
 * 添加失败 instead.
 */
const refusal = { code: 400, message: "不行" };
/**
 * Twelve digits, the longest password that the page takes.
 */
const DIGITS = "318640275991";
/**
 * The order is that of the groups on the user's page: the index picks which 添加 button is tapped.
 */
const GROUPS = ["finger", "password", "face"] as const;

/** On the page that adds a key of that kind for a user. */
async function startAdding(kind: (typeof GROUPS)[number], options?: Parameters<typeof startAtLock>[0], user = "儿子") {
  const started = await startAtLock(options);
  await tapAll(started.phone, "用户管理", user);
  await started.phone.nth(GROUPS.indexOf(kind)).tap("添加");
  return started;
}

/**
 * With `replyMs` at 30 the lock's answer is in when this returns; with 4000 the app is still
 * waiting for it.
 */
async function enterPassword(phone: TestPhone, digits = DIGITS) {
  await typeTwice(phone, digits);
  await phone.tap("开始添加");
  await phone.pass(100);
}

/**
 * Six accepted presses complete a finger. The pause lets each be answered before the next, unless
 * a test has raised `replyMs`.
 */
async function press(phone: TestPhone, { hand }: Lock, times: number) {
  for (let i = 0; i < times; i++) {
    hand.presentFinger("儿子的食指");
    await phone.pass(100);
  }
}

/**
 * The parameters of each message that carries the command, in the order sent; other messages add
 * nothing.
 */
const sent = (phone: TestPhone, lock: Lock, command: string) => sentTo(phone, lock).flatMap((it) => it[command] ?? []);
/**
 * Counts the cloud's records without an owner, not what the lock holds. There are three to begin
 * with, so 4 means that the key under test has joined them, and 3 that it hasn't.
 */
const unassigned = ({ records }: Lock) => records.keys.filter(({ owner }) => !owner).length;

test("a new password stays hidden while it is typed, unless the eye shows it", async () => {
  const { phone } = await startAdding("password");
  await phone.tap("开始添加");
  // A string type marks a host element; without that check the components around a field, which
  // pass the same prop on, would be counted too.
  const hidden = () => phone.view.findAll(({ type, props }) => typeof type === "string" && props.secureTextEntry);
  expect(hidden()).toHaveLength(2);
  await phone.nth(0).tap("显示密码");
  expect(hidden()).toHaveLength(1);
});

test("a password is checked, stored on the lock, named and listed", async () => {
  const { phone, lock } = await startAdding("password");
  await phone.tap("开始添加");
  // One digit short of the least length: the first toast, and nothing goes to the lock.
  await enterPassword(phone, "12345");
  await typeTwice(phone, DIGITS);
  await phone.type("请再次输入密码", "123456");
  // The letter isn't taken, so the field still holds 123456. That differs from the first field,
  // hence the second toast.
  await phone.type("请再次输入密码", "123456a");
  await phone.tap("开始添加");
  expect([phone.value("请再次输入密码"), sent(phone, lock, "AddPassword")]).toEqual(["123456", []]);

  await enterPassword(phone);
  // For an empty name `showNameInput` shows a toast and waits for `pause` before it asks again: no
  // dialog at once, but one after 500 ms.
  await phone.press("确定", "");
  expect(phone.dialog).toBeUndefined();
  await phone.pass(500);
  await phone.press("确定", "放学用");
  await phone.pass(100);
  expect(sent(phone, lock, "AddPassword")).toEqual([{ KeyRole: 0, Password: DIGITS, PasswordLen: 12 }]);
  expect(phone.toasts).toEqual(["请输入6-12位密码", "两次输入的密码不一致，请重新输入", "名称不可以为空", "添加成功"]);
  expect([phone.sees("放学用"), lock.hand.typePassword(DIGITS), leaks(phone)]).toEqual([true, true, []]);
});

// In the last row the lock obeys, but already holds these digits as another person's password;
// that earns a toast of its own before the general one.
test.each([
  ["refuses", DIGITS, ["添加失败"]],
  ["silent", DIGITS, ["添加失败"]],
  ["obeys", PASSWORDS.mother, ["钥匙已存在", "添加失败"]],
] as const)("a password that the lock doesn't take (%s) stays in its fields", async (course, digits, toasts) => {
  const { phone, lock } = await startAdding("password");
  lock.nextChange = course;
  await phone.tap("开始添加");
  await enterPassword(phone, digits);
  await phone.pass(3000);
  expect([phone.toasts, phone.loading, phone.dialog]).toEqual([toasts, undefined, undefined]);
  // The digits stay for another try, and the cloud isn't asked to record a key that the lock
  // hasn't confirmed.
  expect([phone.value("请再次输入密码"), phone.requests(BIND)]).toEqual([digits, []]);
});

test("a password whose reply comes too late has failed, and is listed among the unassigned keys", async () => {
  const { phone, lock } = await startAdding("password");
  await phone.tap("开始添加");
  lock.replyMs = 4000;
  await enterPassword(phone);
  // Put back at once, so that the later listing of the lock's keys is answered quickly.
  lock.replyMs = 30;
  await phone.pass(5000);
  // The late key isn't offered for naming: the app has already reported a failure, so it just
  // joins the unassigned ones.
  expect([phone.toasts, phone.dialog, unassigned(lock)]).toEqual([["添加失败"], undefined, 4]);
});

test("the late reply about one password doesn't pass for that of the next", async () => {
  const { phone, lock } = await startAdding("password");
  await phone.tap("开始添加");
  lock.replyMs = 4000;
  await enterPassword(phone);
  lock.replyMs = 30;
  await phone.pass(3200);
  // The first reply is due 4 s after its password was sent, about 0.7 s after the second is
  // entered. The lock says nothing of the second, so a success could only be the first one's reply
  // mistaken for it.
  lock.nextChange = "silent";
  await enterPassword(phone, "775310864229");
  await phone.pass(5000);
  expect([phone.toasts, phone.dialog, phone.loading]).toEqual([["添加失败", "添加失败"], undefined, undefined]);
  expect([sent(phone, lock, "AddPassword").length, unassigned(lock)]).toEqual([2, 4]);
});

test("a start that can't be sent says so once, and its view stays", async () => {
  const { phone } = await startAdding("face");
  // Fails one message, the start. `Reader.start` then takes its listener away and answers false.
  jest.spyOn(BleCmd, "post").mockResolvedValueOnce(false);
  await phone.tap("开始添加");
  // Longer than the 16 s of silence that end an enrolment: a wait left running by the failed start
  // would add a second toast.
  await phone.pass(20_000);
  expect([phone.toasts, phone.sees("注视门锁摄像头")]).toEqual([["添加失败"], true]);
});

/**
 * Brings each kind to the point where the lock has stored the key and the cloud has no record of
 * its owner yet.
 */
const STORE = {
  async password(phone: TestPhone) {
    await phone.tap("开始添加");
    await enterPassword(phone);
  },
  async face(phone: TestPhone, lock: Lock) {
    await phone.tap("开始添加");
    lock.hand.presentFace("儿子的脸");
    await phone.pass(100);
  },
  async finger(phone: TestPhone, lock: Lock) {
    await phone.tap("开始录入");
    await press(phone, lock, 6);
    // The last reply about a finger stays on show for `FINGER.pause`, 500 ms, before the page goes
    // on.
    await phone.pass(500);
  },
};

/**
 * Ways in which naming ends without a record. The refused ones rely on the test having answered
 * `BIND` with a refusal.
 */
const ENDINGS = {
  cancelled: (phone: TestPhone) => phone.press("取消"),
  refused: (phone: TestPhone) => phone.press("确定", "新的"),
  // A prompt closed from outside gives no answer, so the key is still waiting for its name.
  // Leaving the page ends the visit, and that gives the key up.
  async "closed unanswered"(phone: TestPhone) {
    await phone.tapOutside();
    expect(phone.loading).toBeUndefined();
    await phone.back();
  },
  // After a refusal `bind` keeps the key for another try, so 下一步 stays; it is leaving that gives
  // the key up and has it listed.
  async "refused, then left"(phone: TestPhone) {
    await phone.tap("下一步");
    expect([phone.toasts, phone.sees("下一步")]).toEqual([["添加失败"], true]);
    await phone.back();
  },
};

test.each([
  ["password", "cancelled"],
  ["password", "refused"],
  ["password", "closed unanswered"],
  ["face", "cancelled"],
  ["face", "refused"],
  ["face", "closed unanswered"],
  ["finger", "refused, then left"],
] as const)("a %s whose naming is %s is listed among the unassigned keys", async (kind, ending) => {
  const { phone, lock } = await startAdding(kind);
  phone.answer(BIND, refusal);
  await STORE[kind](phone, lock);
  await ENDINGS[ending](phone);
  await phone.pass(500);
  // `showNameInput` shows no toast once the visit is over, so closing without an answer stays
  // silent.
  expect([unassigned(lock), phone.toasts]).toEqual([4, ending === "closed unanswered" ? [] : ["添加失败"]]);
});

test("a finger is counted press by press, named, and opens the door", async () => {
  const { phone, lock } = await startAdding("finger");
  await phone.tap("开始录入");
  await press(phone, lock, 2);
  // A repeated press is answered but not accepted: the progress stays at 2, and the four presses
  // below bring it to 6.
  lock.hand.presentFinger("儿子的食指", "same");
  await phone.pass(100);
  expect([phone.value("指纹录入进度"), phone.sees("指纹区域重复")]).toEqual([2, true]);
  await press(phone, lock, 4);
  expect([phone.value("指纹录入进度"), phone.sees("指纹区域重复")]).toEqual([6, false]);
  await phone.pass(500);
  expect(phone.sees("左手小指")).toBe(true);
  // Holds the first request open while 下一步 is tapped again. `bind` answers false as long as one
  // try is under way, so a single request goes out.
  const late = phone.holdNext(BIND);
  await tapAll(phone, "右手", "右手食指", "下一步", "下一步");
  late.release();
  await phone.pass(100);
  expect([phone.requests(BIND).length, phone.route.name]).toEqual([1, "DozeZiduUserDetailPage"]);
  expect([phone.sees("右手食指"), lock.hand.presentFinger("儿子的食指")]).toEqual([true, true]);
  // No stop follows: the lock has told the enrolment's end itself, so its reader is already off.
  expect(sent(phone, lock, "AddFp")).toEqual([{ KeyRole: 0, flagStartExit: 0 }]);
});

test("only the lock's own replies keep an enrolment alive; after 16 silent seconds it ends, and the lock's reader stops", async () => {
  const { phone, lock } = await startAdding("face");
  // Raises a lock message by hand. `more` is spread last and can replace any field. Result 5 has
  // no meaning for a face, so the reply shows just that the lock is still at it.
  const reply = (more: object) =>
    phone.raise(
      bluetoothEvent({
        type: "properties",
        code: 200,
        mac: lock.device.deviceName,
        result: { AddFace: { Result: 5 } },
        ...more,
      }),
    );
  await phone.tap("开始添加");
  await phone.pass(10_000);
  reply({});
  await phone.pass(10_000);
  // Another lock's address, a failed code and another command: none of them may prolong the wait.
  for (const other of [{ mac: "AABBCCDDEEFF" }, { code: 500 }, { result: { AddFp: {} } }]) reply(other);
  // The reply at 10 s starts the 16 s anew, so the end is due at 26 s: at 25.9 s the view still
  // stands, at 26.1 s it is gone.
  await phone.pass(5900);
  expect(phone.sees("注视门锁摄像头")).toBe(true);
  await phone.pass(200);
  expect([phone.sees("录入人脸"), lock.task]).toEqual([true, undefined]);

  await phone.tap("开始添加");
  lock.hand.presentFace("儿子的脸", "bad");
  await phone.pass(100);
  expect([phone.sees("录入人脸"), phone.dialog]).toEqual([true, undefined]);
  expect(phone.toasts).toEqual(["添加失败", "添加失败"]); // for the silence, and for the bad face
});

// Three presses store nothing, so the three unassigned keys stay three; six store a finger, which
// becomes the fourth when the user leaves before going on.
test.each([
  [3, 3],
  [6, 4],
])("leaving after %i presses stops the lock's reader", async (presses, keys) => {
  const { phone, lock } = await startAdding("finger");
  await phone.tap("开始录入");
  await press(phone, lock, presses);
  await phone.back();
  await phone.pass(1000);
  expect(sent(phone, lock, "AddFp").at(-1)).toEqual({ KeyRole: 0, flagStartExit: 1 });
  expect([lock.task, unassigned(lock)]).toEqual([undefined, keys]);
});

test("without a link nothing starts, also once it is up; the administrator is verified first", async () => {
  const { phone, lock } = await startAdding("finger", { before: (it) => it.set({ AdminAuthorize: 1 }) });
  lock.dropLink();
  await phone.pass(100);
  // This tap only brings the link back. The enrolment doesn't begin by itself afterwards: the user
  // has to tap again.
  await tapAll(phone, "开始录入", "确定");
  await phone.pass(LINKED);
  // Declines to verify the administrator, so `mayStart` answers false and no start is sent.
  await tapAll(phone, "开始录入", "取消");
  expect([phone.toasts, sent(phone, lock, "AddFp")]).toEqual([["连接成功"], []]);
  await tapAll(phone, "开始录入", "确定");
  lock.hand.verifyAdministrator();
  await phone.pass(200);
  expect(lock.task?.kind).toBe("finger");
});

test("a name that is given while another lock is open is recorded for the first", async () => {
  const { phone, lock: a } = await startAdding("face");
  const b = lockNamed(phone, "邻居家门锁");
  await STORE.face(phone, a);
  await showLock(phone, b);
  await phone.press("确定", "新的");
  await phone.pass(100);
  const has = ({ records }: Lock) => records.keys.some(({ name }) => name === "新的");
  // `bind` records for the lock kept by `take`, not for the one now open. The user, who has moved
  // on, sees no toast.
  expect([has(a), has(b), phone.toasts, phone.loading]).toEqual([true, false, [], undefined]);
});

test("the administrator's missing finger goes into his slot", async () => {
  // Takes the finger, type 2, out of the administrator's slot 1. The new one must land in that
  // slot, and needs no `BIND` request.
  const { phone, lock } = await startAdding("finger", { before: ({ keys }) => keys.remove(2, 1) }, "管理员");
  await STORE.finger(phone, lock);
  await phone.tap("下一步");
  expect([lock.keys.find("儿子的食指", 2)?.slot, phone.count("(管理员)"), phone.requests(BIND)]).toEqual([1, 2, []]);
});

test("the administrator's password is replaced after he has shown the old key", async () => {
  const { phone, lock } = await startAtLock();
  await tapAll(phone, "用户管理", "管理员", "管理员密码的操作", "修改密码", "开始验证");
  // Opens the door but isn't the administrator's, so the verification must fail.
  lock.hand.typePassword(PASSWORDS.mother);
  await phone.pass(100);
  await phone.tap("开始验证");
  lock.hand.verifyAdministrator();
  await phone.pass(100);
  await typeTwice(phone, DIGITS, "请输入6-12位新密码");
  // The same form goes through a refusal, a silence and a success, so it must stay usable after
  // each failure.
  for (const course of ["refuses", "silent", "obeys"] as const) {
    lock.nextChange = course;
    await phone.tap("完成");
    await phone.pass(3500);
  }
  await phone.pass(3500); // the last try waits for a late reply to the one before
  expect(phone.toasts).toEqual(["验证失败", "添加失败", "保存失败", "保存失败", "保存成功"]);
  expect([lock.hand.typePassword(PASSWORDS.administrator), lock.hand.typePassword(DIGITS)]).toEqual([false, true]);
  expect(phone.route.name).toBe("DozeZiduUserDetailPage");
});

test("a key that is recorded while another lock is open is on its user's page afterwards", async () => {
  const { phone, lock } = await startAdding("face");
  await STORE.face(phone, lock);
  await showLock(phone, lockNamed(phone, "邻居家门锁"));
  await phone.press("确定", "新的");
  await tapAll(phone, "返回", "返回");
  expect([phone.sees("新的"), lock.hand.presentFace("儿子的脸")]).toEqual([true, true]);
});

/** The lock stores a face, and tells of it only after the app has given up. */
async function storeTooLate(phone: TestPhone, lock: Lock, replyMs: number) {
  await phone.tap("开始添加");
  await phone.pass(15_900);
  // The face is stored at 15.9 s, but the lock's word of it comes `replyMs` later, when the app
  // has given up at 16 s. With 500 it is due at 16.4 s.
  lock.replyMs = replyMs;
  lock.hand.presentFace("陌生人");
  lock.replyMs = 30;
  await phone.pass(200);
  expect(phone.toasts).toEqual(["添加失败"]);
}

test("a face that the lock tells of after the app has given up opens the door, and so is listed", async () => {
  const { phone, lock } = await startAdding("face");
  await storeTooLate(phone, lock, 500);
  await phone.pass(500);
  // A "done" heard after the end isn't handed on, so no name is asked; `start` just has the lock's
  // keys listed.
  expect([lock.hand.presentFace("陌生人"), unassigned(lock), phone.dialog]).toEqual([true, 4, undefined]);
});

test("another lock stops the reader while the link still stands", async () => {
  const { phone, lock } = await startAdding("finger");
  await phone.tap("开始录入");
  const before = phone.history.length;
  await showLock(phone, lockNamed(phone, "邻居家门锁"));
  const toLock = phone.history.slice(before).filter(({ args }) => args[0] === lock.device.deviceName);
  // The stop must go out before the link is cut: afterwards it couldn't reach the lock, whose
  // reader would stay on.
  expect(toLock.map(({ name }) => name)).toEqual(["Qvbluetooth.sendMessageWithMac", "Qvbluetooth.disconnectDevice"]);
});

test("after a prompt that is closed unanswered the next face can begin, and the first is listed", async () => {
  const { phone, lock } = await startAdding("face");
  await STORE.face(phone, lock);
  await phone.back();
  expect(phone.sees("录入人脸")).toBe(true);
  await phone.tap("开始添加");
  lock.hand.presentFace("女儿的脸");
  await phone.pass(100);
  // Beginning anew gives up the first face, which becomes the fourth. The second isn't counted
  // yet: it still waits for its name.
  expect(unassigned(lock)).toBe(4);
  await phone.press("确定", "女儿");
  await phone.pass(100);
  expect([phone.sees("女儿"), phone.toasts]).toEqual([true, ["添加成功"]]);
});

/** Leaves an enrolment whose last reply is on its way for 2.5 seconds, and begins the next. */
async function beginAnew(phone: TestPhone, lock: Lock, kind: "finger" | "face", name: string, replyMs = 30) {
  lock.replyMs = 2500;
  if (kind === "face") lock.hand.presentFace(name);
  else lock.hand.presentFinger(name);
  lock.replyMs = replyMs;
  // The reply has 1.9 s to go when the user leaves, so it falls into the time of the next
  // enrolment.
  await phone.pass(600);
  await phone.back();
  await phone.nth(GROUPS.indexOf(kind)).tap("添加");
  await phone.tap(kind === "face" ? "开始添加" : "开始录入");
}

test.each([
  ["overtaken by others", 30],
  ["as late as all others", 2500],
])(
  "a reply about a face that comes after the user has left (%s) doesn't end the next enrolment",
  async (_case, replyMs) => {
    const { phone, lock } = await startAdding("face");
    await phone.tap("开始添加");
    await beginAnew(phone, lock, "face", "客人的脸", replyMs);
    await phone.pass(6000);
    // The guest's face was stored before the next start asked for the lock's keys, so its slot
    // counts as the earlier enrolment's. The key is listed, and the reader stays on for the new
    // one.
    expect([phone.dialog, lock.task?.kind, unassigned(lock)]).toEqual([undefined, "face", 4]);
    lock.hand.presentFace("儿子的脸");
    await phone.pass(3000);
    await phone.press("确定", "儿子");
    await phone.pass(3000);
    const record = lock.records.keys.find(({ name }) => name === "儿子");
    // The name must belong to the slot of the face shown last, not to that of the guest.
    expect([record?.slot, record?.owner?.name]).toEqual([lock.keys.find("儿子的脸", 4)!.slot, "儿子"]);
    expect([unassigned(lock), phone.toasts, lock.task]).toEqual([4, ["添加成功"], undefined]);
  },
);

test("nor does one that comes after the app has given up", async () => {
  const { phone, lock } = await startAdding("face");
  // The word is due at 18.4 s, while the next enrolment begins at 16.1 s.
  await storeTooLate(phone, lock, 2500);
  await phone.tap("开始添加");
  await phone.pass(3000);
  expect([phone.dialog, lock.task?.kind, unassigned(lock)]).toEqual([undefined, "face", 4]);
});

test("nor, on a new link, does a reader that has missed its stop", async () => {
  const { phone, lock } = await startAdding("face");
  await phone.tap("开始添加");
  const { task } = lock;
  await showLock(phone, lockNamed(phone, "邻居家门锁"));
  await phone.back();
  await phone.pass(LINKED);
  // Puts the reader back on, as if the stop had been lost. `unanswered` goes by the lock's
  // address, so the new link doesn't make the app forget that a reply may be due.
  act(() => lock.setTask(task));
  lock.replyMs = 2500;
  lock.hand.presentFace("陌生人");
  lock.replyMs = 30;
  await phone.tap("开始添加");
  await phone.pass(3000);
  expect([phone.dialog, lock.task?.kind, unassigned(lock)]).toEqual([undefined, "face", 4]);
});

test("a late refusal never leaves the reader on while the app says that it is over", async () => {
  const { phone, lock } = await startAdding("face");
  await phone.tap("开始添加");
  await beginAnew(phone, lock, "face", "妈妈的脸");
  await phone.pass(3000);
  // A failure names no key, so it can't be told whose it is. `judge` calls it unsure: the app
  // reports it, and sends a stop in case the reader is still on for the new enrolment.
  expect([phone.toasts, phone.sees("录入人脸"), lock.task]).toEqual([["添加失败"], true, undefined]);
});

test("the administrator's finger is stored twice in his slot, and each reply counts once", async () => {
  const { phone, lock } = await startAdding("finger", { before: ({ keys }) => keys.remove(2, 1) }, "管理员");
  await phone.tap("开始录入");
  await press(phone, lock, 5);
  // The sixth press completes the first finger, but its "done" comes after the next start. No
  // press of the new enrolment has been accepted by then, so slot 1 counts as the earlier one's.
  await beginAnew(phone, lock, "finger", "客人的拇指");
  await phone.pass(3000);
  expect([phone.sees("下一步"), lock.task?.kind]).toEqual([false, "finger"]);
  // The late reply has taken slot 1 out of `earlier`, so this second "done" for the same slot is
  // the new enrolment's.
  await press(phone, lock, 6);
  await phone.pass(500);
  expect([phone.sees("下一步"), lock.keys.find("儿子的食指", 2)?.slot]).toEqual([true, 1]);
});

test("the administrator's finger can replace the one in his slot, also after an enrolment that was left", async () => {
  const { phone, lock } = await startAdding("finger", { before: ({ keys }) => keys.remove(2, 1) }, "管理员");
  await phone.tap("开始录入");
  await phone.back();
  // from another phone
  lock.keys.put({ type: 2, slot: 1, secret: "右手拇指" });
  await phone.nth(0).tap("添加");
  await phone.tap("开始录入");
  // Lets the lock's key list come in before the first press; it already contains slot 1.
  await phone.pass(100);
  await press(phone, lock, 6);
  await phone.pass(500);
  // Slot 1 is still among the earlier keys, but five presses were accepted before the "done": 5 >=
  // 6 - 1, so it is taken as this enrolment's.
  expect([phone.sees("下一步"), lock.keys.find("儿子的食指", 2)?.slot]).toEqual([true, 1]);
});

test("after an enrolment that was left, only the next one asks the lock for its keys first", async () => {
  const { phone, lock } = await startAdding("face");
  await phone.tap("开始添加");
  await phone.back();
  const told = [];
  for (const name of ["儿子的脸", "女儿的脸"]) {
    const before = sentTo(phone, lock).length;
    await phone.nth(2).tap("添加");
    await phone.tap("开始添加");
    await phone.pass(100);
    told.push(sentTo(phone, lock).slice(before).flatMap(Object.keys));
    lock.hand.presentFace(name);
    await phone.pass(100);
    await phone.press("确定", name);
    await phone.pass(100);
  }
  // The enrolment that was left is still unanswered, so the first start asks for the keys. Its own
  // "done" settles that, and the second start goes out directly.
  expect(told).toEqual([["GetKeyList", "AddFace"], ["AddFace"]]);
});

test("a start that was left, and turns out not to have been sent, leaves the next enrolment alone", async () => {
  const { phone, lock } = await startAdding("face");
  let answer = (_isSent: boolean) => {};
  // Keeps the answer to the first start open until the next enrolment is running.
  jest.spyOn(BleCmd, "post").mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await phone.tap("开始添加");
  await phone.back();
  await phone.nth(2).tap("添加");
  await phone.tap("开始添加");
  await phone.pass(100);
  // The failed start may take away its own listener, not the one that `stopListening` holds by
  // now; otherwise the next face would go unheard.
  answer(false);
  await phone.pass(100);
  lock.hand.presentFace("儿子的脸");
  await phone.pass(100);
  expect(phone.dialog?.title).toBe("人脸名称");
});

test.each([
  ["a user's", "儿子", "finger"],
  // who can't be told from the next one: he is asked for a name, and the reader is off
  ["the administrator's", "管理员", undefined],
])("the replies about %s finger that all come late leave no reader on for a stranger", async (_whose, user, task) => {
  const { phone, lock } = await startAdding("finger", { before: ({ keys }) => keys.remove(2, 1) }, user);
  await phone.tap("开始录入");
  // All six replies come after the next start, so its listener hears the five presses as well as
  // the "done".
  lock.replyMs = 6000;
  await press(phone, lock, 6);
  lock.replyMs = 30;
  await phone.back();
  await phone.nth(0).tap("添加");
  await phone.tap("开始录入");
  await phone.pass(7000);
  // A user's slot is among the keys held before, so the "done" is the earlier enrolment's and the
  // reader stays on. For the administrator's slot the five late presses speak for the new one: it
  // is taken as stored, but as unsure, and a stop is sent.
  expect([phone.sees("下一步"), lock.task?.kind, unassigned(lock)]).toEqual([!task, task, task ? 4 : 3]);
});

test("a lock that answers a stop, and late, doesn't end the enrolments that follow", async () => {
  const { phone, lock } = await startAdding("face");
  lock.stopReplyMs = 1000;
  await phone.tap("开始添加");
  for (let i = 0; i < 2; i++) {
    await phone.back();
    // The lock's answer comes 1 s after leaving, when no enrolment is open, so `judge` gives it to
    // nobody.
    await phone.pass(1500);
    await phone.nth(2).tap("添加");
    await phone.tap("开始添加");
    await phone.pass(1500);
    expect([phone.toasts, lock.task?.kind]).toEqual([[], "face"]);
  }
});

test("a lock that has fallen silent is told to stop, once", async () => {
  const { phone, lock } = await startAdding("face");
  for (let i = 0; i < 2; i++) {
    await phone.tap("开始添加");
    await phone.pass(16_100);
  }
  const flags = () => sent(phone, lock, "AddFace").map((it) => (it as { flagStartExit: number }).flagStartExit);
  expect([phone.toasts, flags(), lock.task]).toEqual([["添加失败", "添加失败"], [0, 1, 0, 1], undefined]);
  // The stop went out when the app gave up; neither leaving the page nor opening another lock may
  // repeat it.
  await phone.back();
  await showLock(phone, lockNamed(phone, "邻居家门锁"));
  expect(flags()).toHaveLength(4);
});

test.each<[string, (phone: TestPhone, lock: Lock) => Promise<void>]>([
  ["after a silence", (phone) => phone.pass(16_100)],
  [
    "when leaving, while the word of a face is on its way",
    async (phone, lock) => {
      lock.replyMs = 500;
      lock.hand.presentFace("儿子的脸");
      lock.replyMs = 30;
      await phone.back();
      // The word of the face is in after 500 ms, but the stop's answer needs 1000 ms and so meets
      // the next enrolment.
      await phone.pass(500);
      await phone.nth(2).tap("添加");
    },
  ],
])("the answer to a stop that is sent %s leaves no reader on", async (_when, stop) => {
  const { phone, lock } = await startAdding("face");
  lock.stopReplyMs = 1000;
  await phone.tap("开始添加");
  await stop(phone, lock);
  await phone.tap("开始添加");
  await phone.pass(3000);
  // The failure may be the stop's answer or the new enrolment's own end. The app reports it and
  // stops the reader again, so that both agree that it is over.
  expect([phone.toasts.at(-1), phone.sees("录入人脸"), lock.task]).toEqual(["添加失败", true, undefined]);
});

test("nor does one that comes after the next face was stored", async () => {
  const { phone, lock } = await startAdding("face");
  lock.stopReplyMs = 3000;
  await phone.tap("开始添加");
  await phone.pass(16_100);
  // This "done" settles what was due, so the next start asks for no keys and `judge` is sure of
  // any failure. What remains is the time since the last stop: its answer comes after 3 s, within
  // `STOP_ANSWER_MS`, and so a stop is sent.
  await STORE.face(phone, lock);
  await phone.press("取消");
  await phone.tap("开始添加");
  await phone.pass(4000);
  // One toast for the silence, one for the cancelled name, one for the late answer.
  expect([phone.toasts.length, phone.sees("录入人脸"), lock.task]).toEqual([3, true, undefined]);
});

test("a stop that couldn't be sent goes out before the next start, ahead of the question for the lock's keys", async () => {
  const { phone, lock } = await startAdding("face");
  await phone.tap("开始添加");
  const { task } = lock;
  // Without a link the stop for the page that is left can't be sent, and `stops` remembers that.
  lock.dropLink();
  await phone.back();
  await phone.pass(5000);
  // the lock has gone on waiting
  act(() => lock.setTask(task));
  const before = sentTo(phone, lock).length;
  lock.replyMs = 300;
  await phone.nth(2).tap("添加");
  await phone.tap("开始添加");
  await phone.pass(100);
  // Shown while the key list, which takes 300 ms, is awaited. The stop sent ahead of it has turned
  // the reader off, so the stranger's face isn't stored.
  lock.hand.presentFace("陌生人");
  await phone.pass(2000);
  expect(sentTo(phone, lock).slice(before).flatMap(Object.keys)).toEqual(["AddFace", "GetKeyList", "AddFace"]);
  expect([lock.keys.find("陌生人", 4), lock.task?.kind]).toEqual([undefined, "face"]);
});

test("a start that fails because the lock doesn't say which keys it holds leaves no reader on", async () => {
  const { phone, lock } = await startAdding("face");
  await phone.tap("开始添加");
  const { task } = lock;
  await phone.back();
  // the lock has missed the stop
  act(() => lock.setTask(task));
  // The key list isn't answered in time, so `start` fails before sending a start of its own; the
  // reader put back on above still has to be stopped.
  lock.replyMs = 20_000;
  await phone.nth(2).tap("添加");
  await phone.tap("开始添加");
  await phone.pass(12_000);
  expect([phone.toasts, lock.task]).toEqual([["添加失败"], undefined]);
});

test("who may no longer manage the lock leaves no reader on", async () => {
  const { phone, lock } = await startAdding("face");
  await phone.tap("开始添加");
  phone.background();
  // The right to manage the lock is lost while the app is in the background, in the midst of an
  // enrolment. On return the page gives way to 暂无权限, and the reader must go off with it.
  Object.assign(lock.device, { isShared: true });
  act(() => phone.foreground());
  await phone.pass(500);
  expect([phone.sees("暂无权限"), lock.task]).toEqual([true, undefined]);
});

/**
 * The request that tells the cloud which keys the lock holds. Until it succeeds, a key without a
 * record can't show among the unassigned ones.
 */
const TELL = "PUT /v4/doorlocks/:iotId/bleSyncKeys/keys";

test("a key that the lock tells of late, and the cloud refuses to hear of, is listed when the user looks", async () => {
  const { phone, lock } = await startAdding("password");
  await phone.tap("开始添加");
  lock.replyMs = 4000;
  phone.answer(TELL, refusal);
  await enterPassword(phone);
  await phone.pass(15_000);
  // The lock has the key, but the cloud has refused the list, so the count is still three.
  expect([phone.toasts, unassigned(lock)]).toEqual([["添加失败"], 3]);
  lock.replyMs = 30;
  for (let i = 0; i < 2; i++) await phone.back();
  await phone.pass(500);
  expect([phone.route.name, phone.sees("4个")]).toEqual(["LockUserManagePage", true]);
});

test("a key keeps its name and owner though the cloud hears late what the lock held before", async () => {
  const late: { release(): void }[] = [];
  const { phone, lock } = await startAdding("face", { before: (_lock, it) => late.push(it.hold(TELL)) });
  await STORE.face(phone, lock);
  await phone.press("确定", "新的");
  await phone.pass(500);
  // This list was made before the face was stored and lacks it. It has to be settled before the
  // key is recorded; coming afterwards, it would speak of a lock without that key.
  late[0]!.release();
  await phone.pass(500);
  expect([lock.records.keys.find(({ name }) => name === "新的")?.owner?.name, phone.toasts]).toEqual([
    "儿子",
    ["添加成功"],
  ]);
});

test("a key that is stored while the phone has no network is listed as soon as it has one", async () => {
  const { phone, lock } = await startAdding("face");
  await STORE.face(phone, lock);
  phone.state.network = false;
  await phone.press("确定", "新的");
  await phone.pass(10_000);
  // The key can't be recorded or listed without a network; the lock holds it all the same.
  expect([phone.toasts[0], unassigned(lock)]).toEqual(["网络不给力", 3]);
  phone.state.network = true;
  await phone.pass(500);
  // The listing is made up for once the network is back, without anything done by the user.
  expect(unassigned(lock)).toBe(4);
});

test("a user's newest key is deleted with him, though the cloud takes 16 seconds for each change", async () => {
  const late: { release(): void }[] = [];
  const { phone, lock } = await startAdding("face", {
    before: (_lock, it) => late.push(it.hold(TELL), it.hold(BIND)),
  });
  await STORE.face(phone, lock);
  await phone.press("确定", "新的");
  expect(phone.loading).toBe("正在添加");
  await phone.back();
  await tapAll(phone, "删除", "确认");
  // Released in the order in which they are awaited: the list of the lock's keys first, then the
  // record of the new one.
  for (const { release } of late) {
    await phone.pass(16_000);
    release();
  }
  await phone.pass(10_000);
  // The deletion has to wait for the record that is still under way: without it the newest key
  // wouldn't count as the user's, and his face would go on opening the door.
  expect([phone.route.name, lock.hand.presentFace("儿子的脸")]).toEqual(["LockUserManagePage", false]);
});
