import { runInAction } from "mobx";
import type { SceneOptions } from "../../../simulator/home/Scene";
import { at, between, lit, setTo, whenAlarmed } from "../../../simulator/home/sceneItems";
import {
  DEVICES,
  MODEL,
  type Named,
  savesOf,
  startInApp,
  startWithScene,
  tickDevices,
  WRITE,
} from "../../../simulator/sceneDriver";
import { LogOutNotice } from "../../base/notice/LogOutNotice";
import { UserStore } from "../../base/store/UserStore";
import type { Item, ItemParams } from "../model/items";

const DETAIL = "GET /v1/scenes/detail/:sceneId";
const REFUSED = { code: 403, message: "不行" };
const QUESTION = "是否放弃所做的修改？";

afterEach(() => LogOutNotice.emitEvent(""));

const changed = ({ uri, params }: Item, more: ItemParams & { novelty?: object }): Item => ({
  uri,
  params: { ...params, ...more },
});
const when = ({ params: { propertyValue, ...params } }: Item): Item => ({
  uri: "c_device",
  params: { ...params, compareType: "==", compareValue: propertyValue },
});
const oneLamp = (named: Named) => ({ actions: lit(named("客厅灯"), 300) });
const automation =
  (conditions: (named: Named) => Item[]) =>
  (named: Named): Partial<SceneOptions> => ({
    ...oneLamp(named),
    mode: 3,
    conditions: conditions(named),
  });
const actions = (make: (named: Named) => Item[]) => (named: Named) => ({ actions: make(named) });

test.each<[string, (named: Named) => Partial<SceneOptions>, string[]]>([
  ["a lighting", (named) => ({ ...oneLamp(named), mode: 4, icon: "soft" }), ["客厅灯", "30%", "开"]],
  [
    "a colour lamp",
    actions((named) => [
      setTo(named("电视灯带"), "PowerSwitch", 1),
      setTo(named("电视灯带"), "ColorMode", 1),
      setTo(named("电视灯带"), "ColorHSV", 0x00786428),
    ]),
    ["亮度 40%"],
  ],
  [
    "a colour lamp in white",
    actions((named) => [...lit(named("电视灯带"), 555), setTo(named("电视灯带"), "AbsCtValue", 4000)]),
    ["亮度 55.5%", "4000K"],
  ],
  [
    "two loops of one controller",
    actions((named) => [
      ...lit(named("客厅轨道灯", "PowerSwitch_2"), 200),
      ...lit(named("客厅轨道灯", "PowerSwitch_4"), 900),
    ]),
    ["20%", "90%"],
  ],
  ["a key", actions((named) => [setTo(named("厨房开关", "PowerSwitch_3"), "PowerSwitch", 0)]), ["排气扇", "关"]],
  [
    "a value that is neither on nor off",
    actions((named) => [
      changed(setTo(named("声光报警器"), "SoundLightSwitch", 3), {
        propertyName: "VolumeLevel",
        dataType: "INT",
        description: "音量3",
      }),
    ]),
    ["音量3"],
  ],
  [
    "curtains",
    actions((named) => [
      setTo(named("主卧窗帘"), "CurtainPosition", 35, "35%"),
      setTo(named("客厅梦幻帘"), "CurtainPosition", 50),
      setTo(named("客厅梦幻帘"), "FlipAngle", 60),
    ]),
    ["窗帘打开位置35%", "打开50%", "旋转角度60°"],
  ],
  [
    "an indoor unit",
    actions((named) => [
      setTo(named("中央空调", "PowerSwitch_1"), "PowerSwitch", 1),
      setTo(named("中央空调", "PowerSwitch_1"), "Temperature", 22, "22℃"),
    ]),
    ["客厅空调", "电源开关开启 温度22℃"],
  ],
  [
    "a delay, a scene to run and a field that the editor doesn't know",
    actions((named) => [
      { uri: "a_delay", params: { minutes: "1", seconds: "" } },
      changed(setTo(named("客厅灯"), "PowerSwitch", 0), { novelty: { fade: [1, null] } }),
      { uri: "a_scene", params: { sceneId: 42 } },
    ]),
    ["关"],
  ],
  [
    "a renamed device",
    actions((named) => lit(named("客厅灯"), 300).map((item) => changed(item, { purposeName: "旧名字" }))),
    ["客厅灯", "30%"],
  ],
  ["a timer", automation(() => [at("07:05", [1, 3, 5])]), ["定时", "07:05", "周一、三、五"]],
  [
    "a sensor and an effective time",
    automation((named) => [whenAlarmed(named("入户门")), between("22:00", "06:00", { type: "holidays" })]),
    ["玄关入户门门窗打开", "22:00-06:00", "法定节假日"],
  ],
  [
    "a sensor's property",
    automation((named) => [when(setTo(named("儿童房温湿度"), "Temperature", 28.5, "28.5℃"))]),
    ["儿童房儿童房温湿度温度28.5℃"],
  ],
  [
    "a loop as its condition",
    automation((named) => lit(named("客厅轨道灯", "PowerSwitch_2"), 700).map(when)),
    ["70%", "设置生效时间"],
  ],
  [
    "a colour lamp as its condition",
    automation((named) => {
      const strip = named("电视灯带");
      const whites = ["ColorTemperature", "AbsCtValue"].map((property) => setTo(strip, property, 1000, "5700K"));
      return [...lit(strip, 700), ...whites, changed(setTo(strip, "ColorMode", 0), { description: "颜色模式0" })].map(
        when,
      );
    }),
    ["5700K 70%"],
  ],
  ["an unknown rule", (named) => ({ ...automation(() => [at("07:00", [6, 7])])(named), rule: undefined }), ["周末"]],
])("a scene with %s comes back as it was saved", async (_, content, shown) => {
  const { phone, scene, edit } = await startWithScene(content);
  const { mode, rule, iconUrl: icon } = scene;
  const saved = JSON.parse(JSON.stringify({ mode, rule, icon, conditions: scene.conditions, actions: scene.actions }));
  for (let i = 0; i < 2; i++) {
    await edit();
    await phone.tap("保存");
    if (mode !== 3) await phone.back();
  }
  const body = { ...saved, id: scene.id, name: "测试", iconId: "", updateFlag: 2 };
  expect(savesOf(phone, "update")).toEqual([body, body]);

  await edit();
  expect(phone.texts).toEqual(expect.arrayContaining(shown));
  await phone.back();
  expect([phone.dialog, phone.front === "Scene"]).toEqual([undefined, false]);
});

test("every scene of the furnished home that is edited here opens with its cards", async () => {
  const phone = await startInApp();
  for (const { id, mode, name } of phone.home.scenes.filter(
    (it) => it.mode !== 2 && !it.templateSceneId && !it.lightEffect,
  )) {
    await phone.open("Scene", { firstPage: mode === 3 ? "CreatAutoScenePage" : "CreatManualScenePage", sceneId: id });
    expect([name, phone.sees(name), phone.sees("动作"), phone.sees("选择设备")]).toEqual([name, true, true, false]);
    await phone.back();
  }
}, 30_000);

test("a new scene gets a name, a picture and a device, is saved once, and runs", async () => {
  const phone = await startInApp();
  await phone.open("Scene", { firstPage: "nowhere" });
  await phone.tap("手动场景");
  await phone.tap("保存");
  await phone.tap("场景名称");
  await phone.press("确认", "  ");
  expect(phone.toasts).toEqual(["请至少选择一个设备", "请输入场景名称"]);
  await phone.tap("场景名称");
  await phone.press("确认", "洗澡");
  await phone.tap("场景图片");
  await phone.tap("浪漫");
  await tickDevices(phone, "卫生间开关");
  await phone.tap("确认");

  phone.answer("POST /v2/scenes/new/save", REFUSED);
  await phone.tap("保存");
  expect([phone.toasts.at(-1), phone.sees("卫生间开关")]).toEqual(["不行", true]);
  await phone.pass(1000);
  const slow = phone.hold("POST /v2/scenes/new/save");
  await phone.tap("保存");
  await phone.tap("保存");
  expect(phone.toasts.at(-1)).toBe("操作频繁");
  slow.release();
  await phone.pass(50);
  expect(savesOf(phone, "save")).toHaveLength(2);
  const icon = "/pictures/scene/romance.png";
  expect(savesOf(phone, "save")[1]).toMatchObject({ name: "洗澡", icon, iconId: 9, mode: 1, rule: 1, conditions: [] });
  expect(phone.sees("场景保存中...")).toBe(true);
  await phone.back();
  expect(phone.front).not.toBe("Scene");

  phone.home.scenes[0]!.run();
  expect(phone.home.device("卫生间开关").properties.get(phone.home.device("卫生间开关").element().id)).toBe(1);
});

test("leaving asks when something would be lost, also by the back key of the bundle's first page", async () => {
  const { phone, edit } = await startWithScene(oneLamp);
  await edit();
  await phone.tap("客厅灯");
  await phone.press("确认");
  await phone.back();
  expect(phone.dialog?.title).toBe(QUESTION);
  await phone.press("取消");
  await phone.tap("场景图片");
  await phone.back();
  expect([phone.dialog, phone.route.name]).toEqual([undefined, "CreatManualScenePage"]);
  await phone.back();
  await phone.press("确认");
  expect(phone.front).not.toBe("Scene");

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
  phone.answer(DETAIL, { code: 200, result: { id: "42", name: "旧场景", mode: 1, actions: null } });
  await phone.tap("加载失败 重新加载");
  expect(phone.sees("旧场景")).toBe(true);
});

test("a late answer never reaches the next scene", async () => {
  const { phone, edit } = await startWithScene(oneLamp);
  const late = phone.hold(DETAIL);
  await edit();
  await phone.back();
  await phone.open("Scene", { firstPage: "CreatManualScenePage", name: "起床" });
  late.release();
  await phone.pass(50);
  expect([phone.sees("起床"), phone.sees("客厅灯")]).toEqual([true, false]);
});

test("a new choice keeps the devices that stay, and goes on past one whose thing model fails", async () => {
  const { phone, scene, edit } = await startWithScene((named) => ({
    actions: [{ uri: "a_delay", params: { seconds: 5 } }, ...lit(named("客厅灯"), 300), ...lit(named("主卧吊灯"), 100)],
  }));
  const kept = scene.actions.slice(0, 3);
  phone.answer(DEVICES, REFUSED);
  await edit();
  await tickDevices(phone, "主卧吊灯", "卫生间开关", "洗衣机插座");
  phone.answer(MODEL, REFUSED);
  await phone.tap("确认");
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
  expect(phone.sees("洗衣机插座")).toBe(true);
  await phone.back();

  await edit();
  await phone.tap("保存");
  expect([phone.sees("洗衣机插座"), phone.toasts]).toEqual([false, ["请至少选择一个设备条件"]]);
  await phone.back();
  expect(phone.dialog?.title).toBe(QUESTION);
});

test("a scene is deleted after a question, but not by a visitor", async () => {
  const { phone, edit } = await startWithScene(oneLamp);
  const remove = async (role: 0 | 2) => {
    runInAction(() => (phone.home.role = role));
    void UserStore.getUserInfo();
    await phone.tap("删除");
    await phone.press("确认");
  };
  await edit();
  await remove(2);
  await phone.tap("保存");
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
  const late = phone.hold(request);
  await phone.tap(button);
  if (phone.dialog) await phone.press("确认");
  await phone.open("SmartConfig");
  late.release();
  await phone.pass(50);
  expect(phone.front).toBe("SmartConfig");
  await phone.back();
  expect(phone.front).toBe("family");
});

test("查找 makes a card's device show itself, or says why it can't", async () => {
  const { phone, edit } = await startWithScene(oneLamp);
  await edit();
  await phone.tap("查找");
  phone.answer(WRITE, { code: 9017, message: "不行" });
  await phone.tap("查找");
  expect(phone.toasts).toEqual(["查找成功", "设备已离线"]);
});

test("menu and pictures say when they failed to load", async () => {
  const phone = await startInApp();
  for (const path of ["menu", "lightEffect/picture"]) phone.answer(`GET /v2/scenes/${path}`, REFUSED);
  await phone.open("Scene");
  for (const step of ["加载失败 重新加载", "照明场景", "场景图片", "加载失败 重新加载", "夜灯", "场景图片"])
    await phone.tap(step);
  expect([phone.value("夜灯"), phone.value("明亮")]).toEqual([true, false]);
});
