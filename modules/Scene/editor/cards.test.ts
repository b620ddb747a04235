/*
 * Checks that loading a scene into the editor and saving it loses and changes nothing, and that
 * its cards show the expected texts. A table supplies scenes of many kinds; each is put into the
 * simulated home, saved twice untouched and compared with a copy taken beforehand. A last test
 * opens the scenes that the furnished home already has, to see that real-looking content gets its
 * cards too.
 */
import type { SceneOptions } from "../../../simulator/home/Scene";
import { at, between, lit, setTo, whenAlarmed } from "../../../simulator/home/sceneItems";
import {
  automation,
  type Named,
  oneLamp,
  savesOf,
  startInApp,
  startWithScene,
  when,
} from "../../../simulator/sceneDriver";
import { LogOutNotice } from "../../base/notice/LogOutNotice";
import type { Item, ItemParams } from "../model/items";

afterEach(() => LogOutNotice.emitEvent(""));

/**
 * Fields in `more` win over those of the item. `novelty` stands for a field that the editor has no
 * knowledge of and still has to send back.
 */
const changed = ({ uri, params }: Item, more: ItemParams & { novelty?: object }): Item => ({
  uri,
  params: { ...params, ...more },
});
const actions = (make: (named: Named) => Item[]) => (named: Named) => ({ actions: make(named) });

// A row holds a title, a function that builds the scene from the home's devices, and texts that
// must be on screen once it is opened.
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
      // The same white is given twice, as 5400K and as 5401K. The card may show it only once,
      // hence the expected "5400K 70%".
      const whites = [setTo(strip, "ColorTemperature", 900, "5400K"), setTo(strip, "AbsCtValue", 5401, "5401K")];
      return [...lit(strip, 700), ...whites, changed(setTo(strip, "ColorMode", 0), { description: "颜色模式0" })].map(
        when,
      );
    }),
    ["5400K 70%"],
  ],
  ["an unknown rule", (named) => ({ ...automation(() => [at("07:00", [6, 7])])(named), rule: undefined }), ["周末"]],
])("a scene with %s comes back as it was saved", async (_, content, shown) => {
  const { phone, scene, edit } = await startWithScene(content);
  const { mode, rule, iconUrl: icon } = scene;
  // Copied before the editor runs, so that later changes to the simulated scene can't reach the
  // expected value. The trip through JSON also drops undefined fields, such as the rule of the
  // last row.
  const saved = JSON.parse(JSON.stringify({ mode, rule, icon, conditions: scene.conditions, actions: scene.actions }));
  // The second round loads what the first one saved, so a change that creeps in by saving would
  // show in the second body.
  for (let i = 0; i < 2; i++) {
    await edit();
    await phone.tap("保存");
    // Saving an automation closes the editor by itself; the other kinds stay open and need the
    // back key.
    if (mode !== 3) await phone.back();
  }
  const body = { ...saved, id: scene.id, name: "测试", iconId: "", updateFlag: 2 };
  expect(savesOf(phone, "update")).toEqual([body, body]);

  await edit();
  // Only the presence of the texts is checked, neither their order nor what else is on screen.
  expect(phone.texts).toEqual(expect.arrayContaining(shown));
  await phone.back();
  // Nothing was edited, so leaving must not ask.
  expect([phone.dialog, phone.front === "Scene"]).toEqual([undefined, false]);
});

test("every scene of the furnished home that is edited here opens with its cards", async () => {
  const phone = await startInApp();
  for (const { id, mode, name } of phone.home.scenes.filter(
    (it) => it.mode !== 2 && !it.templateSceneId && !it.lightEffect,
  )) {
    await phone.open("Scene", { firstPage: mode === 3 ? "CreatAutoScenePage" : "CreatManualScenePage", sceneId: id });
    // The name is compared with itself only so that a failure tells which scene it was.
    expect([name, phone.sees(name), phone.sees("动作"), phone.sees("选择设备")]).toEqual([name, true, true, false]);
    await phone.back();
  }
});
