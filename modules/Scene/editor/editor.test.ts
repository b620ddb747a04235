/*
 * Drives the editor through the simulated phone as a user would: creating, changing, saving,
 * deleting and leaving scenes. Answers of the cloud are refused with `answer` or delayed with
 * `hold`, to reach failures and late replies that a quick run would miss. The results are read
 * from three places: the screen with its toasts, the requests that went out, and the scenes of the
 * simulated home. Each test starts its own phone.
 */
import { runInAction } from "mobx";
import { lit, setTo, whenAlarmed } from "../../../simulator/home/sceneItems";
import {
  automation,
  DEVICES,
  MODEL,
  oneLamp,
  savesOf,
  startInApp,
  startWithScene,
  tickDevices,
  when,
  WRITE,
} from "../../../simulator/sceneDriver";
import { LogOutNotice } from "../../base/notice/LogOutNotice";
import { UserStore } from "../../base/store/UserStore";

const DETAIL = "GET /v1/scenes/detail/:sceneId";
const REFUSED = { code: 403, message: "不行" };
const QUESTION = "是否放弃所做的修改？";

afterEach(() => LogOutNotice.emitEvent(""));

test("a new scene gets a name, a picture and a device, is saved once, and runs", async () => {
  const phone = await startInApp();
  await phone.open("Scene", { firstPage: "nowhere" });
  await phone.tap("手动场景");
  await phone.tap("保存");
  await phone.tap("场景名称");
  await phone.press("确认", "  ");
  // Saving without a device was refused first, then a name of blanks alone.
  expect(phone.toasts).toEqual(["请至少选择一个设备", "请输入场景名称"]);
  await phone.tap("场景名称");
  await phone.press("确认", "洗澡");
  await phone.tap("场景图片");
  await phone.tap("浪漫");
  await tickDevices(phone, "卫生间开关");
  await phone.tap("确认");

  phone.answer("POST /v2/scenes/new/save", REFUSED);
  await phone.tap("保存");
  // A refused save leaves the editor open with its content, so the user can try again.
  expect([phone.toasts.at(-1), phone.sees("卫生间开关")]).toEqual(["不行", true]);
  await phone.pass(1000);
  // With the answer held back, the first of the two taps is still being saved when the second
  // arrives.
  const slow = phone.hold("POST /v2/scenes/new/save");
  await phone.tap("保存");
  await phone.tap("保存");
  expect(phone.toasts.at(-1)).toBe("操作频繁");
  slow.release();
  await phone.pass(50);
  // One request was refused and one was held; the repeated tap sent none. The entry at index 1 is
  // therefore the one that succeeded.
  expect(savesOf(phone, "save")).toHaveLength(2);
  const icon = "/pictures/scene/romance.png";
  expect(savesOf(phone, "save")[1]).toMatchObject({ name: "洗澡", icon, iconId: 9, mode: 1, rule: 1, conditions: [] });
  expect(phone.sees("场景保存中...")).toBe(true);
  await phone.back();
  expect(phone.front).not.toBe("Scene");

  phone.home.scenes[0]!.run();
  // Running the scene must have switched the device on, which proves that the saved action is
  // usable and not just well formed.
  expect(phone.home.device("卫生间开关").properties.get(phone.home.device("卫生间开关").element().id)).toBe(1);
});

test("leaving asks when something would be lost, also by the back key of the bundle's first page", async () => {
  const { phone, edit } = await startWithScene(oneLamp);
  await edit();
  await phone.tap("客厅灯");
  // Confirms the removal of the lamp's card, which leaves an unsaved change behind.
  await phone.press("确认");
  await phone.back();
  expect(phone.dialog?.title).toBe(QUESTION);
  await phone.press("取消");
  await phone.tap("场景图片");
  await phone.back();
  // Going back from the picture page loses nothing, so it returns to the editor without a
  // question, although the scene has changed.
  expect([phone.dialog, phone.route.name]).toEqual([undefined, "CreatManualScenePage"]);
  await phone.back();
  await phone.press("确认");
  expect(phone.front).not.toBe("Scene");

  // Opened without a first page, the bundle starts at its menu. Here the editor lies above that
  // menu, and leaving leads back to it.
  await phone.open("Scene");
  await phone.tap("照明场景");
  expect(phone.sees("输入场景名称")).toBe(true);
  await phone.tap("返回");
  await phone.press("确认");
  expect(phone.route.name).toBe("SceneAddIntelligentPage");
});

test("a scene that failed to load can't be saved; an id may come as a number", async () => {
  const phone = await startInApp();
  phone.answer(DETAIL, REFUSED);
  await phone.open("Scene", { firstPage: "CreatManualScenePage", sceneId: 42 });
  expect([phone.toasts, phone.sees("保存"), phone.sees("添加设备")]).toEqual([["不行"], false, false]);
  // The id comes as a string while the page was opened with the number 42, and the actions are
  // null. Both must load.
  phone.answer(DETAIL, { code: 200, result: { id: "42", name: "旧场景", mode: 1, actions: null } });
  await phone.tap("加载失败 重新加载");
  expect(phone.sees("旧场景")).toBe(true);
});

test("a late answer never reaches the next scene", async () => {
  const { phone, edit } = await startWithScene(oneLamp);
  // Held before the editor opens, so its request for the detail is still unanswered when the user
  // leaves.
  const late = phone.hold(DETAIL);
  await edit();
  await phone.back();
  await phone.open("Scene", { firstPage: "CreatManualScenePage", name: "起床" });
  late.release();
  await phone.pass(50);
  // The released answer belongs to the first scene; its lamp must not turn up among the devices of
  // the new one.
  expect([phone.sees("起床"), phone.sees("客厅灯")]).toEqual([true, false]);
});

test("a new choice keeps the devices that stay, and goes on past one whose thing model fails", async () => {
  const { phone, scene, edit } = await startWithScene((named) => ({
    actions: [{ uri: "a_delay", params: { seconds: 5 } }, ...lit(named("客厅灯"), 300), ...lit(named("主卧吊灯"), 100)],
  }));
  // The delay and the values of 客厅灯, which stays ticked. They must come through unchanged and in
  // front of what is added.
  const kept = scene.actions.slice(0, 3);
  phone.answer(DEVICES, REFUSED);
  await edit();
  // 主卧吊灯 was ticked already, so this tap takes it out; the other two are new.
  await tickDevices(phone, "主卧吊灯", "卫生间开关", "洗衣机插座");
  phone.answer(MODEL, REFUSED);
  await phone.tap("确认");
  // Two thing models were asked for and one was refused: a single toast, and the other device is
  // still added.
  expect([phone.toasts, phone.requests(MODEL).length]).toEqual([["不行"], 2]);
  await phone.tap("保存");
  expect(scene.actions).toEqual([
    ...kept,
    { uri: "a_device", params: expect.objectContaining({ purposeName: "洗衣机插座" }) },
  ]);
});

test("deleting a condition removes the tapped one, and of a light all its values", async () => {
  const { phone, scene, edit } = await startWithScene(
    automation((named) => [
      whenAlarmed(named("入户门")),
      whenAlarmed(named("烟雾报警器")),
      ...lit(named("餐厅吊灯"), 700).map(when),
    ]),
  );
  // Taken before the edit, as the save replaces the conditions of the simulated scene.
  const [door] = scene.conditions;
  await edit();
  for (const card of ["餐厅烟雾报警器烟雾报警", "餐厅餐厅吊灯"]) {
    await phone.tap(card);
    await phone.press("确认");
  }
  await phone.tap("保存");
  expect(scene.conditions).toEqual([door]);
});

test("the condition of a device that has left is dropped, but only on the word of the list", async () => {
  const { phone, edit } = await startWithScene(
    automation((named) => [when(setTo(named("洗衣机插座"), "PowerSwitch", 1))]),
  );
  phone.home.remove(phone.home.device("洗衣机插座"));
  for (let i = 0; i < 2; i++) phone.answer(DEVICES, REFUSED);
  await edit();
  // A refused list doesn't prove that the device is gone, so its condition stays.
  expect(phone.sees("洗衣机插座")).toBe(true);
  await phone.back();

  await edit();
  await phone.tap("保存");
  // Now the list has loaded without the device. Its condition is dropped, which leaves nothing
  // that could trigger the scene, and the save is refused.
  expect([phone.sees("洗衣机插座"), phone.toasts]).toEqual([false, ["请至少选择一个设备条件"]]);
  await phone.back();
  // The dropped condition counts as a change, so leaving asks.
  expect(phone.dialog?.title).toBe(QUESTION);
});

test("a scene is deleted after a question, but not by a visitor", async () => {
  const { phone, edit } = await startWithScene(oneLamp);
  const remove = async (role: 0 | 2) => {
    runInAction(() => (phone.home.role = role));
    // Asks for the user's data anew, so that the app learns of the role just set in the simulated
    // home.
    void UserStore.getUserInfo();
    await phone.tap("删除");
    await phone.press("确认");
  };
  await edit();
  await remove(2);
  await phone.tap("保存");
  // Role 2 is turned away from deleting and from saving alike, and no update is sent.
  expect([phone.toasts, savesOf(phone, "update")]).toEqual([["暂无权限", "暂无权限"], []]);
  await remove(0);
  expect([phone.home.scenes.length, phone.front === "Scene"]).toEqual([0, false]);
});

test.each([
  ["a deletion", "CreatAutoScenePage", "删除", "DELETE /v2/scenes/:sceneId"],
  ["an automation's save", "CreatAutoScenePage", "保存", "POST /v2/scenes/new/update"],
  ["a recommendation's save", "SceneRecommendEditPage", "添加到我的场景", "POST /v2/scenes/new/save"],
])("%s that ends under a pushed bundle closes the editor, not that bundle", async (_, firstPage, button, request) => {
  const { phone, scene } = await startWithScene((named) => ({
    ...oneLamp(named),
    mode: 3,
    conditions: [whenAlarmed(named("入户门"))],
  }));
  await phone.open("Scene", { firstPage, sceneId: scene.id, flag: 2, familyId: phone.home.id });
  // The request is held until another bundle lies on top, so its end finds the editor no longer in
  // front.
  const late = phone.hold(request);
  await phone.tap(button);
  // Only a deletion asks first; the saves go out at once.
  if (phone.dialog) await phone.press("确认");
  await phone.open("SmartConfig");
  late.release();
  await phone.pass(50);
  expect(phone.front).toBe("SmartConfig");
  await phone.back();
  // One step back from the pushed bundle skips the editor, so that had been closed underneath.
  expect(phone.front).toBe("family");
});

test("查找 makes a card's device show itself, or says why it can't", async () => {
  const { phone, edit } = await startWithScene(oneLamp);
  await edit();
  await phone.tap("查找");
  phone.answer(WRITE, { code: 9017, message: "不行" });
  await phone.tap("查找");
  // The code 9017 gets a text of its own instead of the message that came with it.
  expect(phone.toasts).toEqual(["查找成功", "设备已离线"]);
});

test("menu and pictures say when they failed to load", async () => {
  const phone = await startInApp();
  for (const path of ["menu", "lightEffect/picture"]) phone.answer(`GET /v2/scenes/${path}`, REFUSED);
  await phone.open("Scene");
  // Each page is loaded again after its failure. The picture page is then opened a second time to
  // see which picture is marked.
  for (const step of ["加载失败 重新加载", "照明场景", "场景图片", "加载失败 重新加载", "夜灯", "场景图片"])
    await phone.tap(step);
  expect([phone.value("夜灯"), phone.value("明亮")]).toEqual([true, false]);
});
