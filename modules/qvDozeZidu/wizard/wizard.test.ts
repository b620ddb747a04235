/*
 * Plays the administrator wizard on a simulated lock, from the notice on its home page to the page
 * the user ends on. `startAtWizard` opens it for a bound or an unbound lock, which decides whether
 * the sharing step exists, and `givePassword` gets past the step that can't be skipped. The tests
 * then enrol, skip or leave, and compare the route with the keys the lock has recorded.
 */
import { sentTo, startAtLock, tapAll, type TestPhone, typeTwice } from "../../../simulator/lockDriver";

const DIGITS = "640318275991";
const NOTICE = "1.日常开锁";

async function startAtWizard(isBound: boolean) {
  const started = await startAtLock({
    name: "后门门锁",
    before: ({ records }) => Object.assign(records, { isBound, isNew: false }),
  });
  // Answers the notice on the lock's home page, which opens the wizard.
  await started.phone.tap("确定");
  return started;
}

async function givePassword(phone: TestPhone) {
  await phone.tap("开始添加");
  await typeTwice(phone, DIGITS);
  await phone.tap("开始");
  await phone.pass(100);
  // Answers the prompt for the password's name; the wizard then stands at the fingerprint.
  await phone.press("确定", "主人密码");
}

test("a new lock gets its administrator's password, finger and face", async () => {
  const { phone, lock } = await startAtWizard(true);
  await givePassword(phone);
  await phone.tap("开始录入");
  // One fingerprint takes several touches; the six here end up as a single key, in slot 1.
  for (let i = 0; i < 6; i++) lock.hand.presentFinger("拇指");
  await phone.pass(600);
  await tapAll(phone, "下一步", "开始录入");
  lock.hand.presentFace("脸");
  await phone.pass(100);
  await phone.press("确定", "");
  // A single space is accepted as a name, and the record below shows that it is kept untrimmed.
  await phone.press("确定", " ");
  expect(lock.records.keys.map(({ slot, name, owner }) => [slot, name, owner?.name])).toEqual([
    [0, "主人密码", "管理员"],
    [1, "左手小指", "管理员"],
    [2, " ", "管理员"],
  ]);
  expect([phone.route.name, phone.sees(NOTICE), lock.hand.typePassword(DIGITS)]).toEqual([
    "DozeZiduDetailPage",
    false,
    true,
  ]);
});

test("the home page asks again until the password is set; leaving stops the reader", async () => {
  const { phone, lock } = await startAtWizard(false);
  // Leaves before a password is set, so the notice has to be there again.
  await phone.back();
  expect(phone.sees(NOTICE)).toBe(true);
  await phone.tap("确定");
  await givePassword(phone);
  await phone.tap("开始录入");
  // Leaves in the middle of the enrolment; the last message to the lock must then be the one that
  // ends it.
  await phone.back();
  expect([phone.sees(NOTICE), sentTo(phone, lock).at(-1)]).toEqual([
    false,
    { AddFp: { KeyRole: 1, flagStartExit: 1 } },
  ]);
});

test("a face whose name was never given is listed as soon as it is skipped", async () => {
  const { phone, lock } = await startAtWizard(true);
  await givePassword(phone);
  await tapAll(phone, "跳过", "开始录入");
  lock.hand.presentFace("脸");
  await phone.pass(100);
  // Closes the name prompt and not the wizard: the face is already in the lock, but has no name.
  await phone.back();
  await phone.tap("跳过");
  await phone.pass(500);
  // Slots 0 and 2 hold password and face; slot 1, where the first test has its fingerprint, stays
  // empty.
  expect([phone.sees("去分享"), lock.records.keys.map(({ slot }) => slot)]).toEqual([true, [0, 2]]);
});

test("skipping finger and face ends the wizard of a lock that can't be shared", async () => {
  const { phone } = await startAtWizard(false);
  expect(phone.sees("用户分享")).toBe(false);
  await givePassword(phone);
  // The first tap skips the finger, the second the face. Without a sharing step the second one
  // closes the wizard.
  await tapAll(phone, "跳过", "跳过");
  expect(phone.route.name).toBe("DozeZiduDetailPage");
});

test("on a bound lock it leads to the share page, which takes the wizard's place; a double tap skips one step", async () => {
  const { phone } = await startAtWizard(true);
  await givePassword(phone);
  // Both taps belong to the fingerprint step, so the face is still to be skipped on the next line.
  await phone.doubleTap("跳过");
  await tapAll(phone, "跳过", "去分享");
  expect(phone.route.name).toBe("DeviceSharePage");
  await phone.back();
  expect(phone.route.name).toBe("DozeZiduDetailPage");
});

test("a face whose prompt is closed unanswered can be skipped", async () => {
  const { phone, lock } = await startAtWizard(false);
  await givePassword(phone);
  await tapAll(phone, "跳过", "开始录入");
  lock.hand.presentFace("脸");
  await phone.pass(100);
  await phone.back();
  await phone.tap("跳过");
  expect([phone.route.name, phone.toasts]).toEqual(["DozeZiduDetailPage", ["添加成功"]]);
});

test("a check that began before the password was set, and is answered after the wizard, asks for no administrator", async () => {
  const { phone, lock } = await startAtWizard(false);
  const check = "GET /v4/doorlocks/checkHasAdminKey/:iotId";
  const late = phone.holdNext(check);
  // Losing the link, with the time to get it back, leads to a check while the lock has no password
  // yet; its answer is the one held.
  lock.dropLink();
  await phone.pass(5000);
  await givePassword(phone);
  await tapAll(phone, "跳过", "跳过");
  // By now the answer is out of date: it was asked for before the password existed, and must not
  // bring the notice back.
  late.release();
  await phone.pass(500);
  expect([phone.requests(check).length > 1, phone.route.name, phone.sees(NOTICE)]).toEqual([
    true,
    "DozeZiduDetailPage",
    false,
  ]);
});
