/*
 * Drives the user pages on a simulated phone and compares three things: what the screen shows,
 * what the lock opens to and what the cloud's records hold. Taps go by the visible text, and
 * phone.pass moves the time on. Trouble is arranged by refusing or holding a cloud call, or by
 * making the lock slow, silent or unreachable. The deletion tests check that a late, lost or
 * repeated answer neither brings a deleted key back nor hides one that still opens the door.
 */
import { act } from "@testing-library/react-native";
import { PASSWORDS } from "../../../simulator/home/lock/furnishLocks";
import type { Lock } from "../../../simulator/home/lock/Lock";
import {
  addLock,
  lockNamed,
  sentTo,
  showLock,
  startAtLock,
  tapAll,
  type TestPhone,
  typeTwice,
  WOKEN,
} from "../../../simulator/lockDriver";

/**
 * Patterns with placeholders for the ids; answer, hold, holdNext and requests use them to pick the
 * cloud call that is refused, delayed or counted.
 */
const PORTAL = "GET /v3/doorlocks/:iotId/virtual/user/portal/get";
const DETAIL = "GET /v1/doorlocks/:iotId/virtual/userinfo/get/:userId";
const ALLOCATE = "PUT /v1/doorlocks/allocate/keys/:userId";
const SET_USER = "PUT /v1/doorlocks/:iotId/virtual/userinfo/set/:userId";
/**
 * Held back wherever a test needs a cloud that is slow to hear of the lock's keys.
 */
const TELL = "PUT /v4/doorlocks/:iotId/bleSyncKeys/keys";
/**
 * The allocation test expects this message itself as a toast, while a refused picture gives the
 * page's own "保存失败".
 */
const refusal = { code: 400, message: "不行" };

/**
 * Further taps follow in order once the list of users is open, so a last argument of "妈妈" starts
 * the test on her page.
 */
async function startAtUsers(options?: Parameters<typeof startAtLock>[0], ...taps: string[]) {
  const started = await startAtLock(options);
  await tapAll(started.phone, "用户管理", ...taps);
  return started;
}

/**
 * Tries her keys on the lock itself, whatever the app shows. The order is password, finger, card,
 * so index 1 is the finger.
 */
const mothersKeysOpen = ({ hand }: Lock) => [
  hand.typePassword(PASSWORDS.mother),
  hand.presentFinger("妈妈的食指"),
  hand.presentCard("妈妈的卡"),
];

describe.each(["bluetooth", "cloud"] as const)("over %s", (transport) => {
  // The booleans are what her keys do once the lock has obeyed: deleting the password leaves
  // finger and card working, deleting the user leaves none. The last column is the page that the
  // app ends on.
  test.each([
    ["a key", ["妈妈的密码的操作", "删除"], [false, true, true], "DozeZiduUserDetailPage"],
    ["a user, with his cards,", ["删除", "确认"], [false, false, false], "LockUserManagePage"],
  ])("%s is shown as deleted only once the lock has deleted it", async (_what, taps, opens, route) => {
    const { phone, lock } = await startAtUsers({ transport }, "妈妈");
    const records = lock.records.keys.length;
    for (const course of ["refuses", "silent", "obeys"] as const) {
      // Checked before each course, so the second and third rounds prove that a refusal and a
      // silence have left the list, the records and the keys alone.
      expect([phone.sees("妈妈的密码"), lock.records.keys.length]).toEqual([true, records]);
      expect(mothersKeysOpen(lock)).toEqual([true, true, true]);
      lock.nextChange = course;
      await tapAll(phone, ...taps);
      // Long enough for the silent course to be given up as well, so that the loading sign has
      // gone in all three.
      await phone.pass(WOKEN + 6000);
      expect(phone.loading).toBeUndefined();
    }
    // Two toasts for three courses: the deletion that succeeds shows none.
    expect([phone.toasts, phone.route.name, phone.sees("妈妈的密码")]).toEqual([
      ["删除失败", "删除失败"],
      route,
      false,
    ]);
    expect(mothersKeysOpen(lock)).toEqual(opens);
  });

  test("a key that was added on the lock itself is listed after a synchronisation", async () => {
    const { phone, lock } = await startAtUsers({ transport });
    // Added by hand on the lock, so the cloud has no record of it yet. The synchronisation brings
    // the three unassigned keys to the four expected below.
    lock.hand.addKey(2, "邻居的拇指");
    await phone.tap("与锁端信息同步");
    await phone.pass(WOKEN);
    expect([phone.toasts, phone.sees("4个")]).toEqual([["同步成功"], true]);
    expect(phone.calls("Qvaliiot.invokeService").length).toBe(transport === "cloud" ? 1 : 0);

    // With replies after 4000 ms and the device offline, the failure has to be reported within
    // five seconds over either transport.
    lock.replyMs = 4000;
    lock.device.setOnline(false);
    await phone.tap("与锁端信息同步");
    await phone.pass(5000);
    expect(phone.toasts.at(-1)).toBe("同步失败");
  });
});

test("a lock that answers without its keys leaves their records as they are", async () => {
  const { phone, lock } = await startAtUsers();
  const records = lock.records.keys.length;
  // The slow reply leaves time to slip in an answer without a list. Null mustn't pass for an empty
  // list, which would wipe the records of keys that the lock still has.
  lock.replyMs = 2000;
  await phone.tap("与锁端信息同步");
  act(() => lock.link!.receive({ GetKeyList: null }));
  await phone.pass(WOKEN);
  expect([phone.toasts, lock.records.keys.length]).toEqual([["同步失败"], records]);
});

test("a lock that demands its administrator deletes nothing without him", async () => {
  const { phone, lock } = await startAtUsers({ before: (it) => it.set({ AdminAuthorize: 1 }) }, "妈妈");
  await tapAll(phone, "删除", "确认", "取消");
  // Cancelling the request for the administrator sends no DeleteKey and isn't reported as a
  // failure.
  expect([sentTo(phone, lock).filter((it) => "DeleteKey" in it), phone.toasts]).toEqual([[], []]);
  await tapAll(phone, "删除", "确认", "确定");
  // The deletion goes through only after the administrator has shown himself on the lock.
  lock.hand.verifyAdministrator();
  await phone.pass(500);
  expect([phone.route.name, phone.sees("妈妈")]).toEqual(["LockUserManagePage", false]);
});

test("a deletion that waits for A to wake reaches only A, and B shows nothing of it", async () => {
  // A doesn't react yet, so the deletion is still waiting when the phone turns to B.
  const { phone, lock: a } = await startAtUsers({ transport: "cloud", before: (it) => (it.isDeaf = true) }, "妈妈");
  const b = lockNamed(phone, "邻居家门锁");
  await tapAll(phone, "删除", "确认");
  await showLock(phone, b);
  a.wake();
  await phone.pass(WOKEN);
  // Both locks are tried with the same password: only A may have lost it.
  expect([mothersKeysOpen(a)[0], mothersKeysOpen(b)[0]]).toEqual([false, true]);
  expect([phone.toasts, phone.loading, phone.route.params.iotId]).toEqual([[], undefined, b.device.iotId]);
});

test("a page that a push names shows its own lock's keys, and a visitor's shows none", async () => {
  const { phone } = await startAtUsers();
  const b = addLock(phone);
  // Without an owner as the last argument the key counts as unassigned, which puts it on the page
  // opened next.
  b.records.putKey(0, b.keys.add(0, "668102935574").slot, "车库的密码");
  // The key list is opened directly, so it has to load the members itself instead of relying on
  // the list of users.
  await phone.open("qvDozeZidu", { targetPage: "LockKeyListPage", iotId: b.device.iotId });
  await phone.pass(WOKEN);
  expect(phone.sees("车库的密码")).toBe(true);

  const { iotId } = lockNamed(phone, "工作室门锁").device;
  await phone.open("qvDozeZidu", { targetPage: "LockUserManagePage", iotId });
  await phone.pass(WOKEN);
  expect([phone.sees("暂无权限"), phone.sees("妈妈"), phone.count("添加用户")]).toEqual([true, false, 0]);
});

test("a load that fails offers a retry, and no deletion", async () => {
  // One refusal for the list here and one for the details below; each retry then gets a proper
  // answer.
  const { phone } = await startAtUsers({ before: (_lock, it) => it.answer(PORTAL, refusal) });
  expect(phone.sees("未分配")).toBe(false);
  phone.answer(DETAIL, refusal);
  await tapAll(phone, "加载失败 重新加载", "妈妈");
  // Until her details have loaded, the page doesn't offer to delete her.
  expect(phone.sees("删除")).toBe(false);
  await phone.tap("加载失败 重新加载");
  expect([phone.sees("删除"), phone.sees("右手食指"), phone.sees("门卡")]).toEqual([true, true, false]);
});

test("users are added and renamed; a refused name stays in its field", async () => {
  // The first save finds an empty field and the second a name that is taken, hence the two
  // messages. Tapping a suggested name fills the field.
  const { phone, lock } = await startAtUsers({}, "添加用户", "保存", "妈妈", "保存");
  expect([phone.toasts, phone.value("请输入名称")]).toEqual([["请输入名称", "用户名已存在"], "妈妈"]);
  await tapAll(phone, "阿姨", "保存", "阿姨", "用户");
  expect([phone.sees("修改用户名"), phone.value("请输入名称")]).toEqual([true, "阿姨"]);
  await phone.type("请输入名称", " 王姨 ");
  await phone.tap("保存");
  // The record keeps the spaces just as they were typed.
  expect([phone.sees("王姨"), lock.records.users.at(-1)?.name]).toEqual([true, " 王姨 "]);
});

describe("allocation", () => {
  // Says whether the rows of mother and son are ticked, in that order.
  const ticked = (phone: TestPhone) => ["妈妈", "儿子"].map((name) => phone.value(name));

  test("goes out once, leaves no tick when refused, and returns to the keys that are left", async () => {
    // The first "下一步" comes before any tick and only brings up the message; the second one follows
    // the tick on key 7.
    const { phone, lock } = await startAtUsers({}, "未分配", "下一步", "密码7", "下一步");
    phone.answer(ALLOCATE, refusal);
    await phone.tap("儿子");
    expect(ticked(phone)).toEqual([false, false]);

    const late = phone.holdNext(ALLOCATE);
    // The second tap comes while the first allocation is still unanswered. It must neither move
    // the tick nor send anything.
    await tapAll(phone, "儿子", "妈妈");
    expect(ticked(phone)).toEqual([false, true]);
    late.release();
    await phone.pass(500);
    // Two requests in all: the refused one and the one that was held. The tap on the mother added
    // none.
    expect([phone.requests(ALLOCATE).length, lock.records.ownerOf(7)?.name]).toEqual([2, "儿子"]);
    expect(phone.toasts).toEqual(["请先选择要分配的开锁方式", "不行", "分配成功"]);
    // Keys 8 and 9 are left, so the app returns to them, and the tick of the finished allocation
    // isn't carried over.
    expect([phone.route.name, phone.sees("密码7"), phone.value("指纹8")]).toEqual(["LockKeyListPage", false, false]);

    // The last two keys go out together, which leads to the list of users. With none left, the
    // unassigned row answers with a message instead of a page.
    await tapAll(phone, "指纹8", "卡片9", "下一步", "妈妈");
    await phone.pass(500);
    await phone.tap("未分配");
    expect([phone.sees("0个"), phone.toasts.at(-1)]).toEqual([true, "请先与锁端信息同步"]);
  });

  test("that is answered after the user has gone back closes no other page", async () => {
    const { phone } = await startAtUsers({}, "未分配", "密码7", "指纹8", "卡片9", "下一步");
    const late = phone.holdNext(ALLOCATE);
    await phone.tap("儿子");
    // Two steps back lead past the key list to the users, and from there the mother's page is
    // opened. The late success must leave that page standing.
    await phone.back();
    await phone.back();
    await phone.tap("妈妈");
    late.release();
    await phone.pass(500);
    expect(phone.route.name).toBe("DozeZiduUserDetailPage");
  });
});

test("a picture that isn't saved gives way to the old one", async () => {
  const { phone, lock } = await startAtUsers({}, "妈妈");
  // Takes the last picture with an address on the topmost screen, as text, so that two states can
  // be compared.
  const shown = () =>
    JSON.stringify(
      phone.screens
        .at(-1)!
        .root.findAll(({ props }) => props.source?.uri)
        .at(-1)?.props.source,
    );
  const old = shown();
  phone.answer(SET_USER, refusal);
  await tapAll(phone, "头像", "头像1");
  await phone.pass(500);
  // The refused picture was chosen on the screen but not saved, so the old one has to be back.
  expect([shown(), phone.toasts]).toEqual([old, ["保存失败"]]);
  await tapAll(phone, "头像", "头像1");
  await phone.pass(500);
  // The picture labelled 1 is the first of the row, whose file carries the number 5.
  expect(lock.records.users[0]?.avatar).toMatch(/\/doorlock\/%E5%A4%B4%E5%83%8F5\.png$/);
  expect(shown()).toContain(lock.records.users[0]?.avatar);
});

test("a key is renamed, and given back to the unassigned ones without leaving the lock", async () => {
  const { phone, lock } = await startAtUsers({}, "妈妈");
  // The empty name is refused and changes nothing, so the second round still finds the key under
  // its old name, also in the field.
  for (const name of ["", "门口密码"]) {
    await phone.tap("妈妈的密码");
    expect(phone.value("修改名称")).toBe("妈妈的密码");
    await phone.type("修改名称", name);
    await phone.tap("确认");
    await phone.pass(500);
  }
  // the list can't be loaded again, and still lacks the key
  phone.answer(DETAIL, refusal);
  await tapAll(phone, "门口密码的操作", "恢复到未分配组");
  expect([phone.toasts, phone.sees("门口密码")]).toEqual([["名称不可以为空", "保存成功", "恢复成功"], false]);
  await phone.back();
  // The three unassigned keys have become four, and the password still opens the door: only its
  // owner has changed.
  expect([phone.sees("4个"), mothersKeysOpen(lock)[0]]).toEqual([true, true]);
});

test("the administrator and his own keys can't be deleted", async () => {
  const { phone } = await startAtUsers({}, "管理员");
  expect([phone.sees("删除"), phone.count("(管理员)"), phone.count("右手拇指的操作")]).toEqual([false, 2, 0]);
  await phone.tap("管理员密码的操作");
  // The menu of the administrator's password holds this one entry, so there is no deletion to tap.
  expect(phone.texts).toEqual(["修改密码"]);
});

test("a user is deleted with the keys that he has by then, not those that his page has loaded", async () => {
  const { phone, lock } = await startAtUsers({}, "妈妈");
  const { keys, records, hand } = lock;
  // from another phone: she gets a new password, and her old one goes to her son
  records.putKey(0, keys.add(0, "664422880011").slot, "新密码", records.users[0]);
  records.keys.find(({ name }) => name === "妈妈的密码")!.owner = records.users[1];
  await tapAll(phone, "删除", "确认");
  await phone.pass(500);
  // Her new password is deleted although the page never listed it. The old one belongs to her son
  // by now and keeps working, while finger and card are gone.
  expect([hand.typePassword("664422880011"), mothersKeysOpen(lock)]).toEqual([false, [true, false, false]]);
});

test("the late reply about one key doesn't pass for the deletion of the next", async () => {
  const { phone, lock } = await startAtUsers({}, "妈妈");
  lock.replyMs = 4000;
  await tapAll(phone, "右手食指的操作", "删除");
  // The app has given up on the finger by now, but the lock's reply to it is due at 4000 ms, in
  // the middle of the next deletion.
  await phone.pass(3200);
  lock.nextChange = "refuses";
  await tapAll(phone, "妈妈的密码的操作", "删除");
  await phone.pass(5000);
  // The lock refused to delete the password. Were the finger's late success taken for it, the
  // password would vanish from the list and still open the door.
  expect([mothersKeysOpen(lock)[0], phone.sees("妈妈的密码")]).toEqual([true, true]);
  expect(phone.toasts).toEqual(["删除失败", "删除失败"]);
});

test("a user whose keys the lock deletes after the app has given up is gone all the same", async () => {
  const { phone, lock } = await startAtUsers({}, "妈妈");
  lock.replyMs = 4000;
  await tapAll(phone, "删除", "确认");
  // The reply comes at 4000 ms, after the failure has been shown. It still has to remove the user
  // and lead back to the list.
  await phone.pass(5000);
  expect([phone.toasts, phone.route.name, phone.sees("妈妈")]).toEqual([["删除失败"], "LockUserManagePage", false]);
});

test("a key whose record names no slot can't be deleted on the lock, and stays listed", async () => {
  const { phone, lock } = await startAtUsers();
  // Without a slot there is nothing to name to the lock, so the deletion must fail before any
  // DeleteKey is sent.
  Object.assign(
    lock.records.keys.find(({ name }) => name === "妈妈的密码")!,
    { slot: null },
  );
  await tapAll(phone, "妈妈", "妈妈的密码的操作", "删除");
  await phone.pass(500);
  expect([phone.toasts, phone.sees("妈妈的密码")]).toEqual([["删除失败"], true]);
  expect(sentTo(phone, lock).filter((it) => "DeleteKey" in it)).toEqual([]);
});

test.each([
  ["a key", ["右手食指的操作", "删除"], "DozeZiduUserDetailPage"],
  ["a user", ["删除", "确认"], "LockUserManagePage"],
])("%s that is deleted once more, while the lock still answers, is gone", async (_what, taps, route) => {
  const { phone, lock } = await startAtUsers({}, "妈妈");
  lock.replyMs = 4000;
  await tapAll(phone, ...taps);
  await phone.pass(3200);
  // The second attempt gets a quick reply while the first, due at 4000 ms, is still open. The key
  // may already be gone from the lock by then, and that has to count as deleted.
  lock.replyMs = 30;
  await tapAll(phone, ...taps);
  await phone.pass(2000);
  expect([phone.toasts, phone.route.name, phone.sees("右手食指")]).toEqual([["删除失败"], route, false]);
  expect(mothersKeysOpen(lock)[1]).toBe(false);
});

test("the lists follow a deletion that the lock answers after the user has gone back", async () => {
  const { phone, lock } = await startAtUsers({}, "妈妈");
  lock.replyMs = 4000;
  await tapAll(phone, "右手食指的操作", "删除");
  // At 3200 ms the reply is still to come, so the reopened page lists the finger; 1000 ms later
  // the 4000 have passed and it must drop out without a tap.
  await phone.pass(3200);
  await phone.back();
  await phone.tap("妈妈");
  expect(phone.sees("右手食指")).toBe(true);
  await phone.pass(1000);
  expect(phone.sees("右手食指")).toBe(false);

  await tapAll(phone, "删除", "确认");
  await phone.pass(3200);
  await phone.back();
  // The same for a whole user: the list first shows her and then follows the late reply.
  expect(phone.sees("妈妈")).toBe(true);
  await phone.pass(1000);
  expect([phone.sees("妈妈"), phone.toasts]).toEqual([false, ["删除失败", "删除失败"]]);
});

test("a key that is deleted on the lock while the phone has no network is listed no longer once it has one", async () => {
  const { phone, lock } = await startAtUsers({}, "妈妈");
  phone.state.network = false;
  await tapAll(phone, "右手食指的操作", "删除");
  await phone.pass(500);
  // The lock has obeyed, but the cloud couldn't be told, so the app reports a failure and goes on
  // listing the finger until the network is back.
  expect([mothersKeysOpen(lock)[1], phone.toasts.at(-1), phone.sees("右手食指")]).toEqual([false, "删除失败", true]);
  phone.state.network = true;
  await phone.pass(500);
  await phone.back();
  await phone.tap("妈妈");
  expect([phone.sees("妈妈的密码"), phone.sees("右手食指")]).toEqual([true, false]);
});

test("a key that is deleted while the cloud is still hearing of it opens the door no longer, and doesn't come back", async () => {
  const late: { release(): void }[] = [];
  // The hold is set before the app starts, so that it also catches the call made on first linking
  // to the lock. Its handle is kept for the release.
  const { phone, lock } = await startAtUsers({ before: (_lock, it) => late.push(it.hold(TELL)) }, "妈妈");
  await tapAll(phone, "右手食指的操作", "删除");
  await phone.pass(200);
  // The lock is asked to delete without waiting for the held call.
  expect(mothersKeysOpen(lock)[1]).toBe(false);
  late[0]!.release();
  await phone.pass(500);
  expect([phone.toasts, phone.loading, phone.sees("右手食指")]).toEqual([[], undefined, false]);
  // The released call carries the keys from before the deletion, and mustn't create the record
  // anew.
  expect(lock.records.keys.some(({ name }) => name === "右手食指")).toBe(false);
});

test("nor does one that is deleted through the cloud meanwhile", async () => {
  const late: { release(): void }[] = [];
  const { phone, lock } = await startAtUsers({ before: (_lock, it) => late.push(it.hold(TELL)) }, "妈妈");
  // Out of Bluetooth range the deletion has to take the way through the cloud, while the older
  // call is still held.
  act(() => void (lock.device.inRange = false));
  await tapAll(phone, "右手食指的操作", "删除");
  await phone.pass(WOKEN + 500);
  late[0]!.release();
  await phone.pass(WOKEN + 500);
  expect([mothersKeysOpen(lock)[1], phone.toasts, phone.sees("右手食指")]).toEqual([false, [], false]);
  // No record may name a slot that the lock no longer has a key in.
  expect(lock.records.keys.filter(({ slot }) => !lock.keys.all.some((key) => key.slot === slot))).toEqual([]);
});

test("a slow cloud is told of one deletion after the other", async () => {
  const DELETE = "DELETE /v1/doorlocks/:iotId/virtual/user/key/delete/:userId/:keyId";
  const { phone, lock } = await startAtUsers({ before: (_lock, it) => void it.hold(TELL) }, "妈妈");
  act(() => void (lock.device.inRange = false));
  const late = phone.hold(DELETE);
  await tapAll(phone, "右手食指的操作", "删除");
  await phone.back();
  await tapAll(phone, "妈妈", "妈妈的密码的操作", "删除");
  // After 55 seconds the first call is still unanswered, and the second must not have gone out
  // beside it.
  await phone.pass(55_000);
  expect(phone.requests(DELETE)).toHaveLength(1);
  late.release();
  await phone.pass(WOKEN + 500);
  // The release lets the second call follow. Password and finger are deleted, and the card, which
  // nobody touched, still works.
  expect([mothersKeysOpen(lock), phone.requests(DELETE).length]).toEqual([[false, false, true], 2]);
});

test("a cloud that never answers holds a deletion up no longer for each new link", async () => {
  const { phone, lock } = await startAtUsers({ before: (_lock, it) => it.hold(TELL) }, "妈妈");
  // Four new links are made while the cloud never answers. If each added a wait of its own, the
  // deletion below wouldn't be through within its 60 seconds.
  for (let links = 1; links < 5; links++) {
    act(() => lock.dropLink());
    await phone.pass(4000);
  }
  await tapAll(phone, "右手食指的操作", "删除");
  await phone.pass(60_000);
  expect([phone.loading, phone.toasts, phone.sees("右手食指")]).toEqual([undefined, [], false]);
});

test("a key whose deletion was told as failed, because the lock's reply was lost, is listed no longer", async () => {
  const { phone, lock } = await startAtUsers({}, "妈妈");
  lock.replyMs = 20_000;
  await tapAll(phone, "右手食指的操作", "删除");
  await phone.pass(11_000);
  // The lock deleted the finger at once, but its reply takes 20 seconds, so the app has reported a
  // failure and still lists it.
  expect([mothersKeysOpen(lock)[1], phone.toasts, phone.sees("右手食指")]).toEqual([false, ["删除失败"], true]);
  // Quick replies again, so that going back can bring the list into line with the lock.
  lock.replyMs = 30;
  await phone.back();
  await phone.pass(500);
  await phone.tap("妈妈");
  expect([phone.sees("妈妈的密码"), phone.sees("右手食指")]).toEqual([true, false]);
});

test("a deletion doesn't wait for a lock that has lost its reply to the one before", async () => {
  const { phone, lock } = await startAtUsers({}, "妈妈");
  lock.replyMs = 20_000;
  await tapAll(phone, "右手食指的操作", "删除");
  await phone.pass(13_000);
  // The reply to the first deletion is still 7 seconds away; the second has to reach the lock
  // within 200 ms all the same.
  await tapAll(phone, "妈妈的密码的操作", "删除");
  await phone.pass(200);
  expect(mothersKeysOpen(lock).slice(0, 2)).toEqual([false, false]);
});

test("who synchronises while the cloud is slow isn't told of a failure because a new link synchronises too", async () => {
  // Only the next call is held, and it is never released; later ones are answered.
  const { phone, lock } = await startAtUsers({ before: (_lock, it) => void it.holdNext(TELL) });
  await phone.tap("与锁端信息同步");
  await phone.pass(500);
  // The dropped link is made again and synchronises by itself, beside the one that the user asked
  // for. He must see one success and no failure.
  act(() => lock.dropLink());
  await phone.pass(35_000);
  expect(phone.toasts).toEqual(["同步成功"]);
});

test("a key that comes from another phone while this one sleeps keeps its owner, though the cloud had been slow", async () => {
  const { phone, lock } = await startAtUsers({ before: (_lock, it) => void it.holdNext(TELL) }, "儿子");
  await phone.nth(2).tap("添加");
  await phone.tap("开始添加");
  // The face is enrolled while the cloud is still slow, and the dialog is then cancelled, which
  // leaves a change that the cloud may not have heard of.
  lock.hand.presentFace("儿子的脸");
  await phone.pass(100);
  await phone.press("取消");
  await phone.pass(200);
  phone.background();
  const { keys, records } = lock;
  // The key comes with its owner while this phone is in the background. What the phone still has
  // to tell the cloud is older than this record.
  records.putKey(0, keys.add(0, "664422880011").slot, "阿姨的密码", records.users[0]);
  await phone.pass(2 * 3_600_000);
  act(() => phone.foreground());
  await phone.pass(5000);
  // Waking up must not overwrite the newer record and turn the password into an unassigned one.
  expect(records.keys.find(({ name }) => name === "阿姨的密码")?.owner).toBe(records.users[0]);
});

test("a new password doesn't take the name of a deleted one, of which the cloud hasn't heard", async () => {
  const { phone, lock } = await startAtUsers({}, "妈妈");
  const { slot } = lock.records.keys.find(({ name }) => name === "妈妈的密码")!;
  // The cloud refuses to drop the old record, so the mother's name still stands against a slot
  // that the lock has emptied.
  phone.answer("DELETE /v4/doorlocks/:iotId/virtual/user/key/delete/:userId/:keyId", refusal);
  await tapAll(phone, "妈妈的密码的操作", "删除");
  await phone.pass(500);
  await phone.nth(1).tap("添加");
  await phone.tap("开始添加");
  await typeTwice(phone, "318640275991");
  await phone.tap("开始添加");
  await phone.pass(100);
  await phone.press("取消");
  await phone.pass(2000);
  expect(lock.hand.typePassword("318640275991")).toBe(true);
  // The new password is recorded in the freed slot. It has to get the default name made from the
  // slot number, and no owner, instead of inheriting both from the deleted key.
  expect(lock.records.keys.find((key) => key.slot === slot)).toMatchObject({ name: `密码${slot}`, owner: undefined });
});
