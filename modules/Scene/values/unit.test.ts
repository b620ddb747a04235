/*
 * Plays the editing of air conditioning, fresh air and floor heating units in the simulator, from
 * the picker to the saved scene. The saved actions are compared with the descriptions and with
 * what was written to the device meanwhile.
 */
import type { Home } from "../../../simulator/home/Home";
import { MODEL, startAtNewScene, valuesOf, WRITE } from "../../../simulator/sceneDriver";

const ROOM = "设备间";

/** In a full room the picker would draw them only after scrolling. */
function gatherUnits(home: Home): void {
  for (const unit of home.device("中央空调").elements) unit.roomId = home.room(ROOM).id;
}

test.each([
  ["客厅空调", ["调高温度", "制热", "低"], ["电源开关开启", "温度17℃", "模式：制热", "风速：低"]],
  ["全屋新风", ["高"], ["电源开关开启", "风速：高"]],
  ["儿童房地暖", ["调高温度"], ["电源开关开启", "温度17℃"]],
])("%s is shown each change, and saves what its kind has", async (name, controls, descriptions) => {
  const { phone, add, edit, save, writes } = await startAtNewScene(gatherUnits);
  await add(ROOM, name);
  // A unit gets its first action without loading a thing model, unlike the other kinds.
  expect(phone.requests(MODEL)).toEqual([]);
  await edit();
  expect([phone.value("开关"), phone.seesExactly("防冻模式")]).toEqual([false, false]);
  for (const control of ["开关", ...controls, "确认"]) await phone.tap(control);
  await edit();
  await phone.tap("确认");

  const { actions } = await save();
  expect(actions.map(({ params }) => params.description)).toEqual(descriptions);
  // Equality in order also shows that the second opening, confirmed untouched, neither wrote nor
  // changed anything.
  expect(valuesOf(actions)).toEqual(writes().flatMap(Object.entries));
});

test("a unit keeps a value whose preview failed, and hands nothing on to the next unit", async () => {
  const { phone, add, edit, save } = await startAtNewScene(gatherUnits);
  await add(ROOM, "客厅空调", "主卧空调");
  // Each write is refused from here on, yet the values must stay in the draft.
  phone.answer(WRITE, () => ({ code: 9201, message: "设备离线" }));
  await edit(0);
  await phone.tap("开关");
  await phone.set("温度调节", 23);
  await phone.tap("确认");

  await edit(1);
  expect([phone.value("开关"), phone.value("温度调节"), phone.sees("送风")]).toEqual([false, 16, true]);
  // The unit is switched on, set to heating and switched off again, so only its power item is
  // left: PowerSwitch_2 with 0.
  for (const control of ["开关", "制热", "开关", "确认"]) await phone.tap(control);

  expect(phone.toasts).toEqual([]);
  expect(valuesOf((await save()).actions)).toEqual([
    ["PowerSwitch_1", 1],
    ["Temperature_1", 23],
    ["DeviceMode_1", 1],
    ["DeviceWindSpeed_1", 0],
    ["PowerSwitch_2", 0],
  ]);
});
