/*
 * Plays whole editings in the simulator: devices are added to a new scene, their sheets are opened
 * and used, and the scene is saved. Two results are compared, the writes that reached the device
 * during the editing and the actions that the scene keeps. Some tests replace or hold back the
 * reply with the thing model, to reach lamps with fewer properties, failures and late answers.
 */
import { thingModelOf } from "../../../simulator/home/thingModel";
import { DEVICES, MODEL, startAtNewScene, valuesOf, WRITE } from "../../../simulator/sceneDriver";
import { hsvTo16StringToInt } from "../../kit/light/hsv";

test("a key is set from a list and a curtain on a wheel; each opens on the scene's value, and neither is written", async () => {
  const { phone, add, edit, save, writes } = await startAtNewScene();
  await add("主卧", "主卧窗帘");
  await add("玄关", "玄关灯");
  // Devices of a later add stand above those of an earlier one, so card 0 is the key and card 1
  // the curtain.
  await edit(0);
  expect(phone.value("开启")).toBe(true);
  // the first is the dimmed area
  await phone.nth(1).tap("关闭");

  await edit(1);
  await phone.set("窗帘打开位置", 7);
  await phone.tap("确认");
  await edit(1);
  // The cancelled place 2 must leave the 35% that place 7 gave, and so must the untouched confirm
  // after it.
  await phone.set("窗帘打开位置", 2);
  await phone.tap("取消");
  await edit(1);
  await phone.tap("确认");

  const { actions } = await save();
  expect(writes()).toEqual([]);
  expect(actions.map(({ params }) => params.description)).toEqual(["电源开关关闭", "窗帘打开位置35%"]);
  const key = phone.home.device("玄关开关");
  // The whole action is compared, so a further param with a defined value fails the test too.
  expect(actions[0]).toEqual({
    uri: "a_device",
    params: {
      iotId: key.iotId,
      deviceName: key.deviceName,
      productKey: "a1WallSwitch2",
      pId: 10022,
      productId: 10022,
      roomId: key.element().roomId,
      roomName: "玄关",
      purposeName: "玄关灯",
      purposeImageUrl: expect.stringContaining("switch-1"),
      speFlag: 1,
      productFlag: 0,
      delete: false,
      specifiedIdentifier: "PowerSwitch_1",
      elementId: "PowerSwitch_1",
      hasSearchBtn: true,
      searchProperty: { identifier: "TestMode_1", value: 2 },
      propertyName: "PowerSwitch_1",
      propertyValue: 0,
      dataType: "BOOL",
      description: "电源开关关闭",
    },
  });
});

test("a white lamp shows each change at once, and its items are power, warmth and brightness", async () => {
  const { phone, add, edit, save, writes } = await startAtNewScene();
  await add("儿童房", "儿童房吊灯");
  await edit();
  expect([phone.seesExactly("5700K"), phone.seesExactly("100%")]).toEqual([true, true]);
  await phone.tap("温馨");
  const finger = await phone.touch("亮度");
  await finger.slideTo(4);
  await finger.lift();
  expect([phone.seesExactly("3500K"), phone.seesExactly("1%")]).toEqual([true, true]);
  await phone.set("色温", 50);
  // Percents are written in thousandths: 1% as 10, and 50 as about 500. The mode goes out as one
  // number, and the slide adds a single write.
  expect(writes()).toEqual([{ Lighting: 3 }, { BrightValue: 10 }, { ColorTemperature: expect.closeTo(500, 0) }]);
  await phone.tap("确认");
  const { actions } = await save();
  // The chosen mode has no item of its own; its effect is saved as warmth and brightness.
  expect(actions.map(({ params }) => params.description)).toEqual(["电源开关开启", "色温4350K", "亮度1%"]);
});

test("a light mode that was chosen is still the chosen one when its card is opened again", async () => {
  const { phone, add, edit } = await startAtNewScene();
  await add("儿童房", "儿童房吊灯");
  await edit();
  await phone.tap("阅读");
  await phone.tap("确认");
  await edit();
  // The first mode must not be taken again on opening, though a lamp that goes on starts with it.
  expect([phone.value("明亮"), phone.value("阅读")]).toEqual([false, true]);
});

test("a lamp that goes on begins with its first mode; one that is off has its power item alone", async () => {
  const { phone, add, edit, save, writes } = await startAtNewScene();
  await add("儿童房", "儿童房吊灯");
  await edit();
  await phone.tap("全关");
  expect([phone.value("开关"), phone.seesExactly("关闭")]).toEqual([false, true]);
  await phone.tap("开关");
  await phone.tap("开关");
  // The first write, of the tap that turned all off, is left out. Switching on sends the first
  // mode's values together with the power, and switching off sends the power alone.
  expect(writes().slice(1)).toEqual([
    { BrightValue: 1000, ColorTemperature: 1000, PowerSwitch: 1 },
    { PowerSwitch: 0 },
  ]);
  await phone.tap("确认");
  expect(valuesOf((await save()).actions)).toEqual([["PowerSwitch", 0]]);
});

test("a colour is saved with its mode and without a brightness; a touch beside the ring writes nothing", async () => {
  const { phone, add, edit, save, writes } = await startAtNewScene();
  await add("阳台", "阳台洗墙灯");
  await edit();
  // A point in the corner of the square lies outside the ring.
  await phone.drag("色温", [{ x: 1, y: 1 }]);
  await phone.tap("切换到彩色盘");
  expect(writes()).toEqual([]);
  await phone.set("颜色", { h: 200, s: 80 });
  await phone.set("亮度", 55);
  await phone.tap("确认");
  await edit();
  // The two writes are the colour and its brightness; opening the sheet again adds none.
  expect([phone.value("亮度"), writes().length]).toEqual([55, 2]);
  await phone.tap("确认");
  // The brightness of 55 is the v of the packed colour, so a BrightValue item would say it twice.
  expect(valuesOf((await save()).actions)).toEqual([
    ["PowerSwitch", 1],
    ["ColorMode", 1],
    ["ColorHSV", hsvTo16StringToInt({ h: 200, s: 80, v: 55 })],
  ]);
});

test("a colour lamp that knows its white in kelvin alone keeps its colour when it is switched off and on", async () => {
  const { phone, add, edit } = await startAtNewScene();
  await add("阳台", "阳台洗墙灯");
  const lamp = phone.home.device("阳台洗墙灯");
  const result = thingModelOf({ device: lamp, elementId: "PowerSwitch" });
  const { abilityTsl } = result;
  // What stays describes the white in kelvin, so the sheet can't rely on ColorTemperature being
  // there.
  abilityTsl.properties = abilityTsl.properties.filter(({ identifier }) => identifier !== "ColorTemperature");
  phone.answer(MODEL, { code: 200, result });
  await edit();
  await phone.tap("切换到彩色盘");
  await phone.set("颜色", { h: 200, s: 80 });
  await phone.tap("开关");
  await phone.tap("开关");
  // Going on again must return to the colour, ColorMode 1, and not to the white.
  expect([lamp.properties.get("PowerSwitch"), lamp.properties.get("ColorMode")]).toEqual([1, 1]);
});

test("nothing of one light stands in the next one's editor, and a cancelled editing leaves the scene alone", async () => {
  const { phone, add, edit, save } = await startAtNewScene();
  await add("阳台", "阳台洗墙灯");
  await add("儿童房", "儿童房吊灯");
  // The white lamp was added last and so stands first.
  const [white, colored] = [0, 1];
  await edit(colored);
  await phone.tap("切换到彩色盘");
  await phone.set("颜色", { h: 120, s: 100 });
  await phone.tap("开关");
  await phone.tap("取消");

  await edit(white);
  expect([phone.value("开关"), phone.value("亮度"), phone.seesExactly("5700K")]).toEqual([true, 100, true]);
  await phone.set("亮度", 30);
  // The preview must go to the lamp whose sheet is open, not to the one edited before.
  expect(phone.requests(WRITE).at(-1)?.params.iotId).toBe(phone.home.device("儿童房吊灯").iotId);
  await phone.tap("确认");

  await edit(colored);
  // The lamp itself was switched off and coloured in the cancelled editing, but the sheet opens on
  // the scene's values: on, full brightness and the white ring.
  expect([phone.value("开关"), phone.value("亮度"), phone.count("颜色")]).toEqual([true, 100, 0]);
  await phone.set("色温", { h: 90, s: 50 });
  await phone.tap("确认");
  // The first three pairs belong to the white lamp, where 30% is 300, and the other five to the
  // coloured one.
  expect(valuesOf((await save()).actions)).toEqual([
    ["PowerSwitch", 1],
    ["ColorTemperature", 1000],
    ["BrightValue", 300],
    ["PowerSwitch", 1],
    ["ColorMode", 0],
    ["ColorTemperature", 1000],
    ["AbsCtValue", 4500],
    ["BrightValue", 1000],
  ]);
});

test("a loop of a track light is written and saved under its own number", async () => {
  const { phone, add, edit, save, writes } = await startAtNewScene();
  await add("客厅", "回路1", "回路3");
  await edit(1);
  await phone.set("亮度", 40);
  await phone.tap("确认");
  // The suffix is one more than the number in the loop's name: 回路3 has BrightValue_4.
  expect(writes()).toEqual([{ BrightValue_4: 400 }]);
  expect(valuesOf((await save()).actions).filter(([name]) => String(name).startsWith("Bright"))).toEqual([
    ["BrightValue_2", 1000],
    ["BrightValue_4", 400],
  ]);
});

test("a light without modes starts at half its brightness and its warmest white", async () => {
  const { phone, add, save } = await startAtNewScene();
  const result = thingModelOf({ device: phone.home.device("阳台洗墙灯"), elementId: "PowerSwitch" });
  result.abilityTsl.properties = result.abilityTsl.properties.filter(({ identifier }) => identifier !== "Lighting");
  // The reply is replaced before the device is added, since the first actions are made from the
  // thing model at that moment.
  phone.answer(MODEL, { code: 200, result });
  await add("阳台", "阳台洗墙灯");
  // In order: power, colour mode, colour temperature, kelvin and brightness, where 500 is half of
  // 1000.
  expect(valuesOf((await save()).actions).map(([, value]) => value)).toEqual([1, 0, 0, 3000, 500]);
});

test("a sheer curtain saves what its sliders show, and asks before it squares the vanes", async () => {
  const { phone, add, edit, save, writes } = await startAtNewScene();
  await add("客厅", "客厅梦幻帘");
  await edit();
  await phone.set("开合度", 0);
  await phone.set("旋转角度", 20);
  await phone.tap("取消");
  await edit();
  // The cancelled values are gone, and the sheet shows the scene's again.
  expect([phone.value("开合度"), phone.value("旋转角度")]).toEqual([100, 90]);
  await phone.set("开合度", 0);
  await phone.set("旋转角度", 20);
  await phone.set("开合度", 50);
  await phone.tap("确认");
  // This press answers the question, not the sheet, which stays open with the position at 50.
  await phone.press("取消");
  expect(phone.value("开合度")).toBe(50);
  await phone.tap("确认");
  await phone.press("确认");
  // Agreeing turns the angle from 20 to 90, as the curtain is no longer at 0. Nothing was written,
  // so the real curtain didn't move during the editing.
  expect([valuesOf((await save()).actions), writes()]).toEqual([
    [
      ["CurtainPosition", 50],
      ["FlipAngle", 90],
    ],
    [],
  ]);
});

test("without the device list a saved scene's sheets go by its items, which keep what the editor doesn't know", async () => {
  const { phone, add, edit, save } = await startAtNewScene();
  await add("主卧", "主卧窗帘");
  await add("儿童房", "儿童房吊灯");
  const scene = await save();
  const odd = { remark: "from elsewhere" };
  // 33 falls between two places of the wheel, 30 and 35, so it shows whether an untouched confirm
  // keeps the exact value. For other names the result is false, which spreads to nothing.
  const between = (name?: string) => name === "CurtainPosition" && { propertyValue: 33 };
  const before = scene.actions.map(({ uri, params }) => ({
    uri,
    params: { ...params, ...odd, ...between(params.propertyName) },
  }));
  scene.take({ name: "夜读", icon: "", actions: before });

  // With no device to look up, the sheet has only the params of the saved items to go by.
  phone.answer(DEVICES, { code: 403 });
  await phone.open("Scene", { firstPage: "CreatManualScenePage", sceneId: scene.id });
  await edit(1);
  await phone.tap("确认");
  await edit(0);
  await phone.set("亮度", 30);
  await phone.tap("确认");
  await phone.tap("保存");
  // Only the value and its two texts change; the unknown remark stays, and so do the other
  // actions.
  const dimmed = { ...before[2]!.params, propertyValue: 300, showValue: "30%", description: "亮度30%" };
  expect(scene.actions).toEqual([before[0], before[1], { uri: "a_device", params: dimmed }, before[3]]);
});

test("only the last card that was tapped opens its sheet, and none opens over another page", async () => {
  const { phone, add, edit, openPicker } = await startAtNewScene();
  await add("主卧", "主卧吊灯", "主卧窗帘");
  // The lamp's reply is held until the curtain's card has been tapped, so the answers arrive in
  // the wrong order.
  const first = phone.holdNext(MODEL);
  await edit(0);
  await edit(1);
  first.release();
  await phone.pass(100);
  expect([phone.count("色温"), phone.value("窗帘打开位置")]).toEqual([0, 0]);
  await phone.tap("取消");

  const late = phone.holdNext(MODEL);
  await edit(0);
  await openPicker();
  late.release();
  await phone.back();
  // A reply that came while the picker was open must not show its sheet after the return either.
  expect([phone.route.name, phone.count("色温")]).toEqual(["CreatManualScenePage", 0]);
});

test.each([
  [{ code: 403, message: "当前设备不存在" }, "当前设备不存在"],
  [{ code: 200, result: { abilityTsl: {} } }, "初始化数据失败"],
])("a thing model %j opens no sheet, and says %s", async (reply, toast) => {
  const { phone, add, edit } = await startAtNewScene();
  await add("主卧", "主卧窗帘");
  // Set after the add, which needs a working thing model for the first actions. The second reply
  // succeeds but has nothing to set, so it must end like a failure.
  phone.answer(MODEL, reply);
  await edit();
  expect([phone.toasts, phone.count("确认")]).toEqual([[toast], 0]);
});
