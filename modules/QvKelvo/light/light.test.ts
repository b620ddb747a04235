/*
 * Drives the light sheet of a loop on a simulated phone and checks both what reaches the simulated
 * device and what the phone shows. `start` opens the sheet of the first card; the tests then tap,
 * set controls and let time pass, and refuse or hold chosen requests to bring about failures and
 * late answers. A hold or a prepared answer has to be in place before the tap whose request it is
 * meant for. The device counts to 1000 where the sheet counts in percent, so 800 there is 80 on
 * the ring.
 */
import { meshReport } from "../../../simulator/phone/events";
import { HALL, startAtTrack } from "../../../simulator/trackDriver";

const WRITE = "PUT /v1/dc/setDeviceProperty/:iotId";
const COLORS = "GET /v1/devices/color/record/:iotId/:elementId";
const SAVE = "POST /v1/devices/color/record";
const NAME = "请输入收藏光色名称";

/** The light sheet of the first loop, for which one colour is saved. */
async function start(name?: string) {
  // On the sheet this colour is 35 and 20 percent, on the device 350 and 200: the loop starts at
  // 3900 K, which is 40 percent, and 600 K less at 30 K to the percent makes 20. It belongs to
  // PowerSwitch_2, the first card, so the second card must not list it.
  const track = await startAtTrack(name, (_, { savedLights }) =>
    savedLights.push({
      id: "tea",
      elementId: "PowerSwitch_2",
      name: "下午茶",
      colorTemperature: 3300,
      brightness: 0.35,
    }),
  );
  const open = async (card: number) => {
    await track.phone.nth(card).tap("调整光色");
    await track.phone.pass(1000);
  };
  const light = () => ["BrightValue_2", "ColorTemperature_2"].map((id) => track.device.properties.get(id));
  await open(0);
  return { ...track, open, light };
}

test.each(["客厅轨道灯", HALL])("ring, slider, modes and switch set one loop of %s", async (name) => {
  const { phone, device, tap, light } = await start(name);
  // Brightness set to 0 ends at 10 on the device, which is 1 percent; the slider doesn't turn the
  // loop dark.
  await phone.set("亮度", 0);
  await phone.set("色温", 100);
  expect(light()).toEqual([10, 1000]);
  await tap("阅读");
  expect([light(), phone.value("亮度")]).toEqual([[800, 600], 80]);
  await tap("下午茶", "收藏灯光");
  expect([light(), phone.toasts]).toEqual([
    [350, 200],
    ["执行成功", "执行成功", "该灯光模式已存在"],
  ]);

  // While the loop is off a mode changes nothing on the device, the ring stands at 1% and the
  // light can't be saved. Switched on again, it has its 35 percent back.
  await tap("开关", "阅读");
  expect([light(), phone.seesExactly("1%"), phone.count("收藏灯光")]).toEqual([[350, 200], true, 0]);
  await tap("开关", "关闭");
  expect([phone.seesExactly("35%"), phone.seesExactly("3300K"), phone.sees("调整色光")]).toEqual([true, true, false]);
  expect(device.properties.get("BrightValue_4")).toBe(700);
});

test("what is refused goes back to the loop's own light", async () => {
  const { phone, tap } = await start();
  await tap("阅读");
  // A function answers every write from here on; a plain object, as in the next test, answers one
  // and the following request succeeds.
  phone.answer(WRITE, () => ({ code: 400 }));
  await phone.set("亮度", 20);
  await phone.set("色温", 10);
  await tap("夜灯", "下午茶");
  expect([phone.value("亮度"), phone.value("色温"), phone.value("阅读"), phone.value("下午茶")]).toEqual([
    80,
    60,
    true,
    false,
  ]);
  expect(phone.toasts).toEqual(["执行成功"]);
});

test("a saved colour of which one write is refused has failed", async () => {
  const { phone, tap } = await start();
  phone.answer(WRITE, { code: 400 });
  await tap("下午茶");
  expect([phone.requests(WRITE).length, phone.toasts, phone.value("亮度")]).toEqual([2, [], 70]);
});

test("the light of now is saved under its name; after a failure the question stays", async () => {
  const { phone, device, tap } = await start();
  await tap("收藏灯光");
  phone.answer(SAVE, { code: 400 });
  // The name is still empty, is sent as it is, and this request is the one refused. The dialog has
  // to survive that, since the next step types into it.
  await tap("确认");
  await phone.type(NAME, "晚饭");
  await tap("确认");
  expect(phone.requests(SAVE).map(({ body }) => body)).toEqual(
    ["", "晚饭"].map((name) => ({
      name,
      colorTemperature: 3900,
      brightness: 0.7,
      iotId: device.iotId,
      elementId: "PowerSwitch_2",
    })),
  );
  expect([phone.toasts, phone.value("晚饭"), phone.sees("收藏光色名称")]).toEqual([
    ["收藏失败", "收藏成功 "],
    true,
    false,
  ]);
});

test("a loop never shows the colours of the one before; while its own have failed its modes run, and nothing is saved", async () => {
  const { phone, tap, open, device } = await start();
  await tap("关闭");
  // Held before the sheet opens again, so that the first loop's list is still under way when the
  // second loop is shown. The refusal is set after that request, and thus falls to the second
  // loop's own.
  const late = phone.holdNext(COLORS);
  await open(0);
  await tap("关闭");
  phone.answer(COLORS, { code: 400 });
  await open(1);
  late.release();
  await phone.pass(1000);
  await tap("阅读");
  expect([phone.sees("下午茶"), phone.count("收藏灯光"), device.properties.get("BrightValue_3")]).toEqual([
    false,
    0,
    800,
  ]);
  await tap("加载失败 重新加载");
  expect([phone.sees("下午茶"), phone.sees("阅读"), phone.count("收藏灯光")]).toEqual([false, true, 1]);
});

test("a colour that is saved counts as a mode also when the list can't be loaded again", async () => {
  const { phone, tap } = await start();
  await tap("收藏灯光");
  await phone.type(NAME, "晚饭");
  // Refuses the reload that follows the save, not the save itself. The new colour must then be
  // known from the save alone, or the second tap would ask for a name again.
  phone.answer(COLORS, { code: 400 });
  await tap("确认", "收藏灯光");
  expect([phone.toasts, phone.value("晚饭")]).toEqual([["收藏成功 ", "该灯光模式已存在"], true]);
});

/**
 * A string is tapped, a pair sets a control, and a record is reported by the device itself.
 */
type Step = string | [control: string, value: number] | Record<string, number>;
const TRANSPORTS = {
  cloud: { name: "客厅轨道灯", write: WRITE },
  mesh: { name: HALL, write: "Qvmesh.setDeviceProperties" },
  // the phone is linked still
  "mesh, though the cloud is back": { name: HALL, write: "Qvmesh.setDeviceProperties" },
};

// The last two columns are the percentages that must remain. The loop starts at 70 and 40, so what
// neither step touches keeps that; after 下午茶 and a temperature of 100, brightness stays at the
// mode's 35.
test.each<[older: Step, newer: Step, by: keyof typeof TRANSPORTS, brightness: number, temperature: number]>([
  [["亮度", 35], ["亮度", 60], "cloud", 60, 40],
  [["亮度", 35], ["亮度", 60], "mesh, though the cloud is back", 60, 40],
  ["开关", "开关", "cloud", 70, 40],
  [["亮度", 90], { BrightValue_2: 100 }, "cloud", 10, 40],
  [["亮度", 35], "阅读", "cloud", 80, 60],
  [["亮度", 35], "阅读", "mesh", 80, 60],
  ["下午茶", "阅读", "cloud", 80, 60],
  ["下午茶", "阅读", "mesh", 80, 60],
  ["下午茶", ["色温", 100], "cloud", 35, 100],
  ["下午茶", ["色温", 100], "mesh", 35, 100],
])("a late answer to %j undoes nothing of %j, by the %s", async (older, newer, by, ...expected) => {
  const { name, write } = TRANSPORTS[by];
  const { phone, device, tap, light } = await start(name);
  const take = async (step: Step) => {
    if (typeof step === "string") await phone.tap(step);
    else if (Array.isArray(step)) await phone.set(...step);
    else device.report(step);
    await phone.pass(400);
  };
  if (by !== "mesh") device.setOnline(true);
  await phone.pass(1000);
  const answers = [phone.holdNext(write)];
  await take(older);
  // over the mesh the older answer comes last, else they come in turn
  if (by !== "mesh") answers.push(phone.holdNext(write));
  await take(newer);
  // Checked after every release and not just at the end: with 35 and then 60, the ring must not
  // fall back to 35 between the two answers.
  for (const answer of answers) {
    answer.release();
    await phone.pass(1000);
    expect([phone.value("亮度"), phone.value("色温")]).toEqual(expected);
  }
  expect(light()).toEqual(expected.map((percent) => percent * 10));
  // With the sheet closed, the first text that ends in % is the brightness on the first card.
  await tap("关闭");
  expect(phone.texts.find((text) => text.endsWith("%"))).toBe(`${expected[0]}%`);
});

test.each(["cloud", "mesh"] as const)("nor does it when the sheet has closed by then, by the %s", async (by) => {
  const { name, write } = TRANSPORTS[by];
  const { phone, tap, light } = await start(name);
  // Holds one write, the first that 下午茶 sends; those of 阅读 go through, so the older answer arrives
  // last and finds the sheet gone.
  const late = phone.holdNext(write);
  await tap("下午茶", "阅读", "关闭");
  late.release();
  await phone.pass(1000);
  expect([light(), phone.texts.find((text) => text.endsWith("%"))]).toEqual([[800, 600], "80%"]);
});

test("over the mesh a report says nothing, not even while a command waits: it may be an older one's", async () => {
  const { phone, device, tap } = await start(HALL);
  await tap("温馨");
  const late = phone.holdNext(TRANSPORTS.mesh.write);
  await tap("阅读");
  // If the report counted, the ring would go to 50. By the cloud one does count: in the table
  // above, 100 reported after 90 was set gives 10.
  phone.raise(meshReport(device, { BrightValue_2: 500 }));
  late.release();
  await phone.pass(1000);
  expect(phone.value("亮度")).toBe(80);
});
