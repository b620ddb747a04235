import { MODEL, startAtNewScene, valuesOf, WRITE } from "../../../simulator/sceneDriver";

test.each([
  ["客厅", "客厅空调", ["调高温度", "制热", "低"], ["电源开关开启", "温度17℃", "模式：制热", "风速：低"]],
  ["客厅", "全屋新风", ["高"], ["电源开关开启", "风速：高"]],
  ["儿童房", "儿童房地暖", ["调高温度"], ["电源开关开启", "温度17℃"]],
])("in %s, %s is shown each change, and saves what its kind has", async (room, name, controls, descriptions) => {
  const { phone, add, edit, save, writes } = await startAtNewScene();
  await add(room, name);
  expect(phone.requests(MODEL)).toEqual([]);
  await edit();
  expect([phone.value("开关"), phone.seesExactly("防冻模式")]).toEqual([false, false]);
  for (const control of ["开关", ...controls, "确认"]) await phone.tap(control);
  await edit();
  await phone.tap("确认");

  const { actions } = await save();
  expect(actions.map(({ params }) => params.description)).toEqual(descriptions);
  expect(valuesOf(actions)).toEqual(writes().flatMap(Object.entries));
});

test("a unit keeps a value whose preview failed, and hands nothing on to the next unit", async () => {
  const { phone, add, edit, save } = await startAtNewScene();
  await add("客厅", "客厅空调");
  await add("主卧", "主卧空调");
  phone.answer(WRITE, () => ({ code: 9201, message: "设备离线" }));
  await edit(0);
  await phone.tap("开关");
  await phone.set("温度调节", 23);
  await phone.tap("确认");

  await edit(1);
  expect([phone.value("开关"), phone.value("温度调节"), phone.sees("送风")]).toEqual([false, 16, true]);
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
