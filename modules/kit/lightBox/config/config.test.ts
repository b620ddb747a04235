/*
 * Drives the scheme pages through a simulated phone and compares what the user sees with the
 * requests that reach the simulated cloud. The tests open a scheme, scene or light effect, change
 * its slots, and then save, delete or preview it. Several hold an answer back and release it after
 * the page has changed, because the pages share one store and a late answer must not touch what is
 * open by then.
 */
import { act } from "@testing-library/react-native";
import { savesOf, WRITE } from "../../../../simulator/sceneDriver";
import { MATCH, startAtSchemes, thingValues } from "../../../../simulator/schemeDriver";
import type { LightEffectBody } from "../../../base/cloud/api/lightBox";
import { getPropertyByElement } from "./actions";

const SAVE = "POST /v2/scenes/new/save";
const SAVED = "GET /v1/lightbox/schemes/:schemeId/spaces/:sceneId";
const SAVE_EFFECT = "PUT /v2/lightEffect";
/**
 * Carries a message, which the page shows as it is. Tests that answer with a bare `{ code: 400 }`
 * get the app's own text instead, such as "保存失败".
 */
const REFUSED = { code: 400, message: "云端拒绝" };

/** Loaded with the program, which needs a phone first. */
const store = () => (require("./LightBoxConfigStore") as typeof import("./LightBoxConfigStore")).LightBoxConfigStore;

// The element's number replaces the one that the identifier has, so "PowerSwitch_1" on
// "PowerSwitch_2" gives "PowerSwitch_2". "a_b_2" yields no number as an element, and the
// identifier stays whole. "a_b_c" has three parts, so nothing is cut off before "_2" is added.
test.each([
  ["BrightValue", "PowerSwitch_3", "BrightValue_3"],
  ["PowerSwitch_1", "PowerSwitch_2", "PowerSwitch_2"],
  ["BrightValue", "PowerSwitch", "BrightValue"],
  ["PowerSwitch_1", "a_b_2", "PowerSwitch_1"],
  ["a_b_c", "PowerSwitch_2", "a_b_c_2"],
  ["BrightValue", undefined, "BrightValue"],
])("%s of the element %s is %s", (identifier, elementId, name) => {
  expect(getPropertyByElement(identifier, elementId)).toBe(name);
});

// The rows follow the slots, then the devices, then the values: two devices with two values each,
// none for the empty slot, and one for the wall key. The lamp keeps the plain names, while loop
// and key take the number of their element.
test("a new scene sets every value on every device of its slot, under the scheme's name and cover", async () => {
  const { phone, device, configureSlots, save } = await startAtSchemes();
  const [lamp, loop] = [device("客厅灯"), device("客厅轨道灯", "PowerSwitch_2")];
  const key = device("玄关开关", "PowerSwitch_2");
  const deviceThingProperties = thingValues({ PowerSwitch: 1, BrightValue: 400 });
  await configureSlots(
    { slotDevices: [lamp, loop], deviceThingProperties },
    { slotDevices: [] },
    { slotDevices: [key] },
  );
  expect([phone.count("PowerSwitch"), phone.count("配置设备"), phone.count("删除")]).toEqual([1, 1, 0]);
  expect(await save()).toEqual([
    ["客厅灯", "PowerSwitch", 1],
    ["客厅灯", "BrightValue", 400],
    [loop.nickName, "PowerSwitch_2", 1],
    [loop.nickName, "BrightValue_2", 400],
    [key.nickName, "PowerSwitch_2", 1],
  ]);
  const [body] = savesOf(phone, "save");
  expect(body).toMatchObject({ name: "测试", icon: "cover", mode: 1, rule: 1, templateSceneId: "template-1" });
  // The slot's id has to travel with each action, as the cloud uses it to put the device back into
  // its slot when the scene is edited.
  expect(body!.actions[0]!.params).toMatchObject({ virtualDeviceId: "slot-1", iotId: lamp.iotId, pId: lamp.productId });
  expect(phone.route).toMatchObject({
    name: "LightBoxConfigResultPage",
    params: { sceneId: phone.home.scenes[0]!.id },
  });
});

// The matching is made before the page opens and must outlast the clearing of the store. `load`
// takes it because its scheme id equals the page's `templateSceneId`, so the single request is the
// one made here.
test("the page shows the matching that was made for it, and asks for none again", async () => {
  const { phone, configure } = await startAtSchemes();
  await act(async () => void store().getSceneConfig("template-1"));
  await phone.pass(50);
  await configure();
  expect([phone.sees("主灯"), phone.requests(MATCH).length]).toEqual([true, 1]);
});

// The late answer is only put aside as a matching and never written to the open draft, so the
// update still carries "template-3". The next page opens "template-6", whose id differs from the
// matched "template-1", and therefore loads its own scheme.
test("a matching that comes late changes nothing of the scheme that is open", async () => {
  const { phone, configure } = await startAtSchemes();
  const late = phone.hold(MATCH);
  await act(async () => void store().getSceneConfig("template-1"));
  await phone.tap("编辑海边日落");
  late.release();
  await phone.pass(50);
  await phone.tap("保存");
  expect(savesOf(phone, "update")).toMatchObject([{ name: "海边日落", templateSceneId: "template-3" }]);
  await phone.back();
  await configure({ templateSceneId: "template-6" });
  expect(phone.sees("卧室主灯")).toBe(true);
});

// The second tap finds the lamp already gone from the slot, and filtering by element key then
// removes nothing more. The icon expected is the saved scene's own: `edit` takes it from
// `userSceneVo`, not from the scheme's cover.
test("a saved scene keeps its id and name, loses one lamp by a double tap, and leads to its push", async () => {
  const { phone } = await startAtSchemes();
  const scene = phone.home.scenes.find(({ name }) => name === "海边日落")!;
  await phone.tap("编辑海边日落");
  await phone.in("客厅灯").doubleTap("移除");
  await phone.tap("保存");
  expect(savesOf(phone, "update")).toMatchObject([{ id: scene.id, name: "海边日落", icon: scene.iconUrl }]);
  await phone.back();
  await phone.tap("编辑海边日落");
  expect([phone.sees("客厅灯"), phone.sees("回路1")]).toEqual([false, true]);
  await phone.tap("场景详情");
  expect(phone.route).toMatchObject({ name: "LightBoxConfigResultPage", params: { sceneId: scene.id } });
});

// Two loads overlap: the first scene's answer is held until the second scene's load has been
// refused. The late answer must neither fill the second page nor bring back its save button. After
// a reload the update names the second scene.
test("a scene that didn't load shows nothing of the one before, and can't be saved until it has", async () => {
  const { phone } = await startAtSchemes();
  const late = phone.holdNext(SAVED);
  await phone.tap("编辑海边日落");
  await phone.back();
  phone.answer(SAVED, REFUSED);
  await phone.tap("编辑森林清晨");
  late.release();
  await phone.pass(50);
  expect([phone.sees("主灯"), phone.count("保存"), phone.toasts]).toEqual([false, 0, ["云端拒绝"]]);
  await phone.tap("重新加载");
  await phone.tap("保存");
  expect(savesOf(phone, "update")).toMatchObject([{ name: "森林清晨" }]);
});

// The slot's only device is removed, and the check stops the save before any request goes out.
test("nothing is saved without a device", async () => {
  const { phone, configureSlots } = await startAtSchemes();
  await configureSlots({});
  await phone.tap("移除");
  await phone.tap("保存");
  expect([phone.toasts, phone.requests(SAVE)]).toEqual([["请先选择设备"], []]);
});

test("a failed save keeps the page, a second tap doesn't save again, and a late answer leaves the next page alone", async () => {
  const { phone, configure } = await startAtSchemes();
  await configure();
  phone.answer(SAVE, { code: 400 });
  await phone.tap("保存");
  expect([phone.toasts, phone.route.name]).toEqual([["保存失败"], "LightBoxConfigPage"]);
  const late = phone.hold(SAVE);
  await phone.tap("保存");
  await phone.tap("保存");
  // The two requests are the refused one and the held one. The third tap adds none, since a save
  // under the same `changeScheme` key is still under way.
  expect([phone.loading, phone.requests(SAVE).length]).toEqual(["正在保存", 2]);
  await phone.back();
  await phone.tap("编辑海边日落");
  late.release();
  await phone.pass(50);
  // The held save succeeds only after its page was left. Its success would lead on to the result
  // page, but the scene opened since then has to stay.
  expect(phone.route.name).toBe("LightBoxConfigPage");
});

// `isTrendScene` decides which of the two requests is sent. Cancelling sends nothing, so the two
// requests counted at the end are the refused deletion and the one that worked.
test.each([
  ["海边日落", "DELETE /v2/scenes/:sceneId", 1],
  ["流动极光", "DELETE /v1/lightEffect/:sceneId", 0],
])("%s is deleted by %s, after a question", async (name, request, pushIcons) => {
  const { phone } = await startAtSchemes();
  await phone.tap(`编辑${name}`);
  expect(phone.count("场景详情")).toBe(pushIcons);
  await phone.tap("删除");
  await phone.press("取消");
  phone.answer(request, { code: 400 });
  await phone.tap("删除");
  await phone.press("确定");
  expect([phone.toasts, phone.route.name]).toEqual([["删除失败"], "LightBoxConfigPage"]);
  await phone.tap("删除");
  await phone.press("确定");
  await phone.pass(1000);
  expect([phone.requests(request).length, phone.route.name, phone.sees(name)]).toEqual([2, "TabPage", false]);
});

// The question outlives its page, and by the time it is confirmed the shared store holds the id of
// the other scene. `delete` reads that id when it runs, so a confirmation that still counted would
// remove the wrong scene.
test("a question that is answered after its page has gone deletes nothing", async () => {
  const { phone, configure } = await startAtSchemes();
  const scenes = phone.home.scenes.length;
  const other = phone.home.scenes.find(({ name }) => name === "森林清晨")!;
  await phone.tap("编辑海边日落");
  await phone.tap("删除");
  await phone.back();
  await configure({ templateSceneId: other.templateSceneId, sceneId: other.id, isEdit: true });
  await phone.press("确定");
  expect(phone.home.scenes.length).toBe(scenes);
});

// Three writes are expected: the lamp's search property, then the preview's write to the lamp,
// then the one to the loop. The first two are refused. Only the search shows a toast; the preview
// passes over its failure in silence and still reaches the loop.
test("a device is found through the cloud, and a preview goes on past one that fails", async () => {
  const { phone, device, configureSlots } = await startAtSchemes();
  const [lamp, loop] = [device("客厅灯"), device("客厅轨道灯", "PowerSwitch_3")];
  await configureSlots({ slotDevices: [lamp, { ...loop, hasSearchButton: false }] });
  phone.answer(WRITE, { code: 400 });
  await phone.tap("查找");
  phone.answer(WRITE, { code: 400 });
  await act(async () => void store().previewEffect());
  await phone.pass(50);
  expect(phone.toasts).toEqual(["查找失败"]);
  expect(phone.requests(WRITE).map(({ body }) => body)).toMatchObject(
    [lamp.searchProperty, { identifier: "PowerSwitch" }, { identifier: "PowerSwitch_3" }].map((write) => [write]),
  );
});

describe("a light effect", () => {
  const stage = { largeScreenIotId: "screen", lightGroupTemplateSource: "own", lightGroupTemplateId: "lamps" };
  // Builds the same segment for the answer and for the expected body, so that brightness is the
  // only value that may differ: 333 goes in and 0 comes out.
  const fadeIn = (BrightValue: number) => ({
    functionName: "GradientType_On",
    startTime: 0,
    endTime: 5,
    deviceThingProperties: thingValues({ BrightValue, ColorTemperature: 4000, Gradual: 3, Hue: 20 }),
  });
  // Has no values at all, so tapping it only brings up the toast that it can't be edited.
  const breathing = { functionName: "Breathing", functionDesc: "呼吸", startTime: 5, endTime: 9 };

  // The answer lists the later segment first, so the change to 0-5 seconds must land at position 1
  // and leave position 0 alone.
  test("is saved with its stage and its changed segments; after a failure the typed name is offered again", async () => {
    const { phone, schemeOf, configure } = await startAtSchemes();
    const SPACES = "GET /v1/lightbox/dynamic/:schemeId/spaces";
    phone.answer(SPACES, { code: 200, result: schemeOf({ deviceFunctions: [breathing, fadeIn(333)] }) });
    await configure({ sceneType: "3", sceneId: "template-21", ...stage });
    expect(phone.requests(SPACES)[0]!.query).toMatchObject(stage);
    await phone.tap("灯位1");
    await phone.tap("5-9秒");
    expect([phone.count("移除"), phone.toasts]).toEqual([0, ["参数不支持编辑"]]);
    await phone.tap("0-5秒");
    // Zero is the telling value: the draft falls back to the old value only for a missing one, so
    // 0 must replace 333 and not be taken for "nothing set".
    await phone.set("亮度", 0);
    await phone.tap("确认");
    expect(phone.sees("0%,4000K,3秒")).toBe(true);

    phone.answer(SAVE_EFFECT, REFUSED);
    await phone.tap("保存");
    expect(phone.dialog?.initialText).toBe("测试");
    await phone.press("确认", "极光");
    await phone.pass(1000);
    phone.answer(SAVE_EFFECT, { code: 200 });
    // The second dialog is confirmed without typing. The name sent must therefore come from what
    // was typed before the refusal, not from the scheme's "测试".
    await phone.tap("保存");
    await phone.press("确认");
    // Hue isn't on the tile checked above, yet it has to be saved unchanged with the rest of the
    // segment. A new effect sends its scheme as the template id and null as its own id.
    expect(phone.requests(SAVE_EFFECT)[1]!.body).toMatchObject({
      ...stage,
      lightEffectTemplateId: "template-21",
      lightEffectId: null,
      lightEffectName: "极光",
      deviceFunctions: [{ virtualDeviceId: "slot-1", deviceFunctions: [breathing, fadeIn(0)] }],
    });
    expect(phone.route.name).toBe("TabPage");
  });

  test("doesn't play while its large screen is off", async () => {
    const { phone } = await startAtSchemes();
    phone.home.device("客厅中控屏").setPower(false);
    await phone.tap("流动极光");
    expect(phone.toasts).toEqual(["中控大屏已离线"]);
  });

  test("is edited without a stage", async () => {
    const { phone } = await startAtSchemes();
    const effect = phone.home.scenes.find(({ name }) => name === "流动极光")!;
    await phone.tap("编辑流动极光");
    await phone.tap("保存");
    await phone.press("确认", "北极光");
    await phone.pass(1000);
    const { deviceFunctions: _, ...body } = phone.requests(SAVE_EFFECT)[0]!.body as LightEffectBody;
    // The ids swap roles against a new effect: the template id is null and the effect's own id is
    // sent. `toEqual` also fails on any stage field that has a value, which `toMatchObject` would
    // let pass.
    expect(body).toEqual({ lightEffectTemplateId: null, lightEffectId: effect.id, lightEffectName: "北极光" });
    expect([phone.route.name, phone.sees("北极光")]).toEqual(["TabPage", true]);
  });
});
