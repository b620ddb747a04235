/*
 * Guards scenes whose items are incomplete, unusual or carry fields that the editor doesn't know.
 * Each test saves such a scene in the simulated home, opens sheets or pickers on it and confirms
 * them, mostly without a change. Then it checks either that leaving raises no question, which
 * means that nothing counts as changed, or that the saved actions differ only where the user chose
 * something. The last two tests deal with automations: one chosen anew and saved twice, one opened
 * in the wrong editor.
 */
import { startPhone } from "../../../simulator/driver";
import { at, between, lit, setTo } from "../../../simulator/home/sceneItems";
import { type Named, savesOf, startInApp, startWithScene, tickDevices, valuesOf } from "../../../simulator/sceneDriver";
import type { Item, ItemParams } from "../model/items";

// Scenes as other editors save them: what the user doesn't change stays, however little or odd it is.

const changed = (item: Item, more: ItemParams & { remark?: string }): Item => ({
  ...item,
  params: { ...item.params, ...more },
});
const unitOf = (named: Named) => named("中央空调", "PowerSwitch_1");

// Each row lacks a value that the sheet can set, or has one that it can't show. Confirming must
// neither fill the gap nor drop the odd value.
test.each<[string, (named: Named) => Item[]]>([
  ["a lamp that is only switched on", (named) => [setTo(named("客厅灯"), "PowerSwitch", 1)]],
  ["a colour lamp with a brightness alone", (named) => lit(named("电视灯带"), 300)],
  ["a lamp with a light mode", (named) => [...lit(named("客厅灯"), 300), setTo(named("客厅灯"), "Lighting", 2)]],
  [
    "a unit in a mode that the sheet lacks",
    (named) => [setTo(unitOf(named), "PowerSwitch", 1), setTo(unitOf(named), "DeviceMode", 16)],
  ],
  ["a sheer curtain without an angle", (named) => [setTo(named("客厅梦幻帘"), "CurtainPosition", 50)]],
])("an untouched 确认 changes nothing of %s", async (_, actions) => {
  const { phone, edit } = await startWithScene((named) => ({ actions: actions(named) }));
  await edit();
  for (const step of ["动作", "确认"]) await phone.tap(step);
  await phone.back();
  // No dialog and a closed editor: what the sheet gave back was equal to what had been saved.
  expect([phone.dialog, phone.front === "Scene"]).toEqual([undefined, false]);
});

test("a value that is set is saved, also when the sheet had opened on it", async () => {
  // Only the switch is saved, so the scene has no brightness yet, whatever the sheet shows at
  // first.
  const { phone, scene, edit } = await startWithScene((named) => ({
    actions: [setTo(named("儿童房吊灯"), "PowerSwitch", 1)],
  }));
  await edit();
  await phone.tap("动作");
  await phone.set("亮度", 100);
  for (const step of ["确认", "保存"]) await phone.tap(step);
  // The 100 percent of the sheet is saved as 1000. Choosing the value already shown still counts
  // as setting it, unlike a mere confirmation.
  expect(valuesOf(scene.actions)).toContainEqual(["BrightValue", 1000]);
});

test("an untouched 下一步 changes neither timer nor effective time", async () => {
  const { phone, edit } = await startWithScene((named) => ({
    mode: 3,
    conditions: [at("07:00", [], "workdays"), between("06:00", "09:00", { type: undefined })],
    actions: lit(named("客厅灯"), 300),
  }));
  await edit();
  for (const step of ["定时", "下一步", "06:00-09:00", "下一步"]) await phone.tap(step);
  await phone.back();
  expect([phone.dialog, phone.front === "Scene"]).toEqual([undefined, false]);
});

test("a value from a list replaces its own item, with all unknown fields, and no other of the device", async () => {
  const { phone, scene, edit } = await startWithScene((named) => {
    const sound = setTo(named("声光报警器"), "SoundLightSwitch", 1);
    const volume = changed(sound, { propertyName: "VolumeLevel", dataType: "INT", description: "音量3" });
    // `id` lies beside `params`, outside what an Item declares, hence the cast. It must survive as
    // well.
    return { actions: [{ ...sound, id: 7 } as Item, volume] };
  });
  const [sound, volume] = scene.actions;
  await edit();
  await phone.nth(0).tap("动作");
  await phone.nth(1).tap("关闭");
  await phone.tap("保存");
  // Built from the old item, so the expected action still has its id and all its other fields;
  // only value and wording differ. The volume, a second action of the same device, stays as it
  // was.
  const silence = changed(sound!, { propertyValue: 0, description: "声光报警关闭", showValue: "关闭" });
  expect(scene.actions).toEqual([silence, volume]);
});

test("a card whose property the thing model lacks is not lost, and doubles no other action", async () => {
  const { phone, scene, edit } = await startWithScene((named) => {
    const sound = setTo(named("声光报警器"), "SoundLightSwitch", 1);
    // Two actions of one device, the second on a property for which the sheet has no values.
    return { actions: [sound, changed(sound, { propertyName: "VolumeLevel", dataType: "INT", propertyValue: 3 })] };
  });
  await edit();
  await phone.nth(1).tap("动作");
  await phone.nth(1).tap("关闭");
  await phone.tap("保存");
  // The sheet was opened from the volume's card, but the chosen value belongs to SoundLightSwitch.
  // It goes into the action that already exists for that property, so there are still two actions
  // and the volume keeps its 3.
  expect(valuesOf(scene.actions)).toEqual([
    ["SoundLightSwitch", 0],
    ["VolumeLevel", 3],
  ]);
});

test("the further items of a unit carry the unknown fields of its first", async () => {
  const { phone, scene, edit } = await startWithScene((named) => ({
    actions: [changed(setTo(unitOf(named), "PowerSwitch", 0), { remark: "from elsewhere" })],
  }));
  await edit();
  for (const step of ["动作", "开关", "确认", "保存"]) await phone.tap(step);
  // Switching the unit on turns its single item into four, and the remark has to be on each of
  // them, not just on the one that had it.
  expect(scene.actions).toMatchObject(Array(4).fill({ params: { remark: "from elsewhere" } }));
});

test("a scene whose devices the picker doesn't offer outlives its 确认", async () => {
  const { phone, edit } = await startWithScene((named) => ({
    actions: [changed(setTo(named("客厅灯"), "PowerSwitch", 1), { iotId: "", lightGroupId: 9 })],
  }));
  await edit();
  // No names are passed, so nothing is ticked or unticked before the choice is confirmed.
  await tickDevices(phone);
  await phone.tap("确认");
  expect(phone.count("动作")).toBe(1);
});

test("a condition that is chosen anew gets one sheet, and the automation goes out the same at its next save", async () => {
  const phone = await startInApp();
  // Used twice, for the first choice and for the one after the condition was deleted. The waits
  // give the page time to settle before and after the room is chosen.
  const chooseDoor = async () => {
    await phone.pass(300);
    await phone.nth(0).tap("玄关");
    await phone.pass(500);
    for (const step of ["入户门", "确认"]) await phone.tap(step);
  };
  await phone.open("Scene");
  await phone.tap("设备状态变化时");
  await chooseDoor();
  for (const step of ["确认", "设置生效时间", "下一步", "玄关入户门门窗打开"]) await phone.tap(step);
  // Confirms the deletion of the door's condition, so that it can be chosen again.
  await phone.press("确认");
  await phone.tap("选择设备");
  await chooseDoor();
  await phone.tap("取消");
  // One 取消 must have closed everything; a second sheet lying underneath would still show the word.
  expect(phone.count("取消")).toBe(0);
  for (const step of ["确认", "确认"]) await phone.tap(step);
  await tickDevices(phone, "卫生间开关");
  for (const step of ["确认", "保存"]) await phone.tap(step);

  await phone.open("Scene", { firstPage: "CreatAutoScenePage", sceneId: phone.home.scenes[0]!.id });
  await phone.tap("保存");
  // The update may hold more fields than the first save, such as the scene's id, but all that was
  // saved must be in it unchanged.
  expect(savesOf(phone, "update")).toMatchObject(savesOf(phone, "save"));
});

test("the manual editor, named by a push, doesn't open an automation: it would save it without its conditions", async () => {
  const phone = await startPhone();
  const { id: sceneId } = phone.home.scenes.find(({ mode }) => mode === 3)!;
  await phone.open("Scene", { firstPage: "CreatManualScenePage", sceneId });
  // Loading ends in the failure view, and without a save button the conditions can't be
  // overwritten.
  expect([phone.sees("加载失败"), phone.seesExactly("保存")]).toEqual([true, false]);
});
