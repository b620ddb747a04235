/*
 * Plays the user's way through the pages for choosing and managing homes on a simulated phone, and
 * checks texts, toasts, dialogs and the requests sent. Many tests hold an answer back and release
 * it later, to prove that a late answer doesn't overwrite newer state or pull the user off a page.
 * The simulated world is the cloud's side, so a test can compare what has changed there with what
 * the screen shows.
 */
import { startPhone } from "../../../simulator/driver";
import type { Home } from "../../../simulator/home/Home";

/**
 * This answer brings up a dialog, while the message of the plain failure below is shown as a
 * toast.
 */
const UNDER_REPAIR = { code: "10300009", message: "正在维修", result: null };
const failure = { code: 1, message: "稍后再试", result: null };

/** The homes that its owner, a member and a visitor find, and a second own one. */
const start = async (firstPage?: string) => {
  const phone = await startPhone();
  await phone.open("family", { firstPage });
  // Looks the home up anew at each call, so it gives undefined once the home is gone from the
  // cloud.
  const home = (name: string) => phone.world.homes.find((each) => each.name === name);
  return { phone, home };
};

test.each([
  ["no parameters", undefined, "切换家庭"],
  ["nothing in particular", "{}", "切换家庭"],
  ["an empty name", '{"firstPage": ""}', "切换家庭"],
  ["null", "null", "切换家庭"],
  ["no JSON", "firstPage=FamilyManagementPage", "切换家庭"],
  ["the other page", '{"firstPage": "FamilyManagementPage"}', "新建家庭"],
])("asked for %s, the bundle opens on its page, and closes from there", async (_, params, seen) => {
  const phone = await startPhone();
  await phone.open("main");
  // The parameters go in as raw text here, so that broken JSON and "null" can be tried too. Each
  // of them must lead to the default page.
  await phone.mount("family", { params });
  expect(phone.sees(seen)).toBe(true);
  await phone.tap("返回");
  expect(phone.front).toBe("main");
});

test("a tap switches the home; the tick moves when the cloud's new list is there", async () => {
  const { phone, home } = await start();
  // The value of a row is its tick.
  const ticked = () => phone.world.homes.map(({ name }) => name).filter((name) => phone.value(name) === true);
  expect(ticked()).toEqual(["我的家"]);
  await phone.tap("我的家");
  expect(phone.requests("POST /v1/families/:familyId/switch")).toEqual([]);

  // With the list held, the cloud already has the new home while the tick still stands at the old
  // one.
  const list = phone.hold("GET /v2/families");
  await phone.tap("新房");
  expect(phone.world.home).toBe(home("新房"));
  expect(ticked()).toEqual(["我的家"]);
  list.release();
  await phone.pass(50);
  expect(ticked()).toEqual(["新房"]);

  // A refused switch must leave the tick where it was.
  phone.answer("POST /v1/families/:familyId/switch", UNDER_REPAIR);
  await phone.tap("爸妈家");
  expect(phone.dialog).toMatchObject({ title: "工单维修提醒", message: "正在维修" });
  await phone.press("切换家庭");
  expect(ticked()).toEqual(["新房"]);
});

test("a list that comes after the bundle has closed isn't shown to the next visit", async () => {
  const phone = await startPhone();
  await phone.open("main");
  await phone.open("family");
  const late = phone.hold("GET /v2/families");
  await phone.tap("新房");
  await phone.back();
  late.release();
  await phone.pass(50);
  // This list is held as well, so that the loading state can be seen. Had the late list of the
  // closed visit been taken over, the homes would show instead.
  const next = phone.hold("GET /v2/families");
  await phone.open("family");
  expect(phone.sees("加载中")).toBe(true);
  next.release();
  await phone.pass(50);
  expect(phone.sees("4个家庭")).toBe(true);
});

test("the list of the last visit stands until the new one comes, but not for another user", async () => {
  const phone = await startPhone();
  await phone.open("main");
  const openAgain = async () => {
    await phone.open("family", { firstPage: "FamilyManagementPage" });
    const seen = phone.sees("爸妈家");
    await phone.back();
    return seen;
  };
  expect(await openAgain()).toBe(true);
  // From here on loading fails, so a home that is still seen can only come from the list kept from
  // before. Signing out clears that list, and the last visit finds nothing.
  phone.answer("GET /v2/families", () => ({ code: 1, message: "", result: null }));
  expect(await openAgain()).toBe(true);
  phone.state.signedIn = false;
  await phone.tap("我的");
  phone.state.signedIn = true;
  expect(await openAgain()).toBe(false);
});

test("a new home needs a real name, which is sent as it was typed, and stands in both lists", async () => {
  const { phone } = await start();
  await phone.tap("家庭管理");
  // Only spaces, an emoji, and a real name with spaces around it: the first two end in a toast
  // each, and only the third is sent, with its spaces.
  for (const name of ["   ", "海边😀", " 海边 "]) {
    await phone.tap("新建家庭");
    await phone.press("确认", name);
  }
  expect(phone.toasts).toEqual(["请输入新家庭名", "不能输入emoji哦"]);
  expect(phone.requests("POST /v1/families").map(({ body }) => body)).toEqual([{ familyName: " 海边 " }]);
  expect(phone.sees("0个房间  |  0个设备")).toBe(true);
  await phone.back();
  // The four homes of the start and the new one.
  expect(phone.sees("5个家庭")).toBe(true);
});

const FOR_MANAGERS = ["房间管理", "分享管理", "添加家庭成员"];
test.each([
  ["its owner", "我的家", [...FOR_MANAGERS, "删除家庭"]],
  ["a member", "爸妈家", [...FOR_MANAGERS, "退出家庭"]],
  ["a visitor", "小周的工作室", ["退出家庭"]],
])("a home offers %s what they may do", async (_, name, offers) => {
  const { phone } = await start("FamilyManagementPage");
  await phone.tap(name);
  expect([...FOR_MANAGERS, "删除家庭", "退出家庭"].filter((text) => phone.sees(text))).toEqual(offers);
  // The name row opens the rename dialog for those who may manage the home. A visitor has a single
  // offer, and for them the tap must do nothing.
  await phone.tap("家庭名称");
  expect(phone.dialog === undefined).toBe(offers.length === 1);
});

test("a renamed home has its new name at once, also in the list", async () => {
  const { phone } = await start("FamilyManagementPage");
  await phone.tap("爸妈家");
  // Meets only the first new name. The second dialog must therefore still start from the old name,
  // and just one toast appears.
  phone.answer("PUT /v1/families/:familyId", failure);
  for (const name of ["外婆家", "爷爷家"]) {
    await phone.tap("家庭名称");
    expect(phone.dialog?.initialText).toBe("爸妈家");
    await phone.press("确认", name);
  }
  expect(phone.toasts).toEqual(["稍后再试"]);
  expect(phone.sees("爷爷家")).toBe(true);
  await phone.back();
  expect(phone.sees("爷爷家")).toBe(true);
});

test("of two new names for a home the later one shows, whichever is answered last", async () => {
  const { phone } = await start("FamilyManagementPage");
  await phone.tap("新房");
  // Holds the request for the first name while the second goes through. When the first is answered
  // at last, its name is outdated and must not show.
  const first = phone.holdNext("PUT /v1/families/:familyId");
  for (const name of ["甲", "乙"]) {
    await phone.tap("家庭名称");
    await phone.press("确认", name);
  }
  first.release();
  await phone.pass(50);
  expect(phone.in("家庭名称").sees("乙")).toBe(true);
});

test.each([
  ["the first home stays for ever", "我的家", "删除家庭", [], ["默认家庭不可以删除"], true],
  ["a further one is deleted", "新房", "删除家庭", [], ["删除家庭成功"], false],
  ["somebody else's is left", "爸妈家", "退出家庭", [], ["删除家庭成功", "移除家庭成功"], false],
  ["one under repair can't be left", "爸妈家", "退出家庭", [UNDER_REPAIR], ["删除家庭失败"], true],
  ["what the cloud refuses is told", "爸妈家", "退出家庭", [failure], ["稍后再试", "删除家庭失败"], true],
])("%s", async (_, name, button, answers, toasts, stays) => {
  const { phone, home } = await start("FamilyManagementPage");
  // The answers are for the request that leaves a home; a row without any uses the simulated
  // cloud's own.
  for (const answer of answers) phone.answer("POST /v1/families/share/confirm", answer);
  await phone.tap(name);
  await phone.tap(button);
  // The first home is refused before the question, so there is no dialog to confirm. Leaving a
  // home gives two toasts, one from the action and one from the store.
  if (phone.dialog) await phone.press("确认");
  expect(phone.dialog?.title).toBe(answers[0] === UNDER_REPAIR ? "工单维修提醒" : undefined);
  expect(phone.toasts).toEqual(toasts);
  expect(home(name) !== undefined).toBe(stays);
  // A home that stays leaves the user on its page with the same button; otherwise they are back at
  // the list, with its button for a new home.
  expect(phone.sees(stays ? button : "新建家庭")).toBe(true);
  expect(phone.sees(name)).toBe(stays);
});

test("when a home is gone at last, the user stays on the page that was opened meanwhile", async () => {
  const { phone } = await start();
  await phone.tap("家庭管理");
  await phone.tap("新房");
  const late = phone.hold("DELETE /v1/families/:familyId");
  // The second round comes while the first deletion is still unanswered, and both have the same
  // key. The single toast below shows that it counted once.
  for (let i = 0; i < 2; i++) {
    await phone.tap("删除家庭");
    await phone.press("确认");
  }
  await phone.back();
  // Another home is now in the store, so the finished deletion must not navigate, though it still
  // reloads the list below.
  await phone.tap("我的家");
  late.release();
  await phone.pass(50);
  expect(phone.toasts).toEqual(["删除家庭成功"]);
  expect(phone.sees("全部设备数量")).toBe(true);
  await phone.back();
  expect(phone.sees("新房")).toBe(false);
});

test("the tabs show the home that was chosen", async () => {
  const phone = await startPhone();
  await phone.open("main");
  await phone.tap("设备");
  await phone.open("family");
  await phone.tap("爸妈家");
  // Read after the tap, so this is the newly chosen home, and the device count expected below is
  // its own.
  const { home }: { home: Home } = phone;
  await phone.back();
  expect(phone.sees(`全部设备（${home.devices.length}）`)).toBe(true);
  expect(phone.sees("爸妈客厅灯")).toBe(true);
});
