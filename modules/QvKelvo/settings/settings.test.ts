/*
 * Checks the controller's settings and saved colours by tapping through the pages and reading the
 * device's properties. The start function saves 下午茶 for loop 1, whose properties carry the suffix
 * 2, and opens the page of settings. From there the tests go on to fades, memories or the colours
 * of that loop. Its own light is 700 and 400, the values that must return after a colour was
 * tried.
 */
import type { Device } from "../../../simulator/home/Device";
import { HALL, startAtTrack } from "../../../simulator/trackDriver";

const WRITE = "PUT /v1/dc/setDeviceProperty/:iotId";
const EDIT = "PUT /v1/devices/color/record";
const CLEAN = "POST /v1/devices/:iotId/config/clean";

/** The settings of a controller with one colour saved for its first loop. */
async function start(name?: string, prepare: (device: Device) => unknown = () => {}) {
  const track = await startAtTrack(name, (_, device) => {
    device.savedLights.push({
      id: "tea",
      elementId: "PowerSwitch_2",
      name: "下午茶",
      colorTemperature: 3300,
      brightness: 0.35,
    });
    // Runs after the push, so that a test can build on the saved colour, as the one that copies it
    // into 黄昏 does.
    prepare(device);
  });
  await track.tap("更多");
  const read = (...identifiers: string[]) => identifiers.map((id) => track.device.properties.get(id));
  return { ...track, read };
}

test.each(["客厅轨道灯", HALL])(
  "fades and memories of %s are set, and cleared with its saved colours",
  async (name) => {
    const { phone, device, tap, read } = await start(name, (one) => one.report({ OffRampTime: 2500 }));
    expect(phone.sees("2.5秒")).toBe(true);
    await tap("关闭渐变", "确认", "开启渐变");
    await phone.set("开启渐变", 0);
    await tap("确认", "亮度色温记忆");
    // The closing fade was confirmed untouched and keeps its 2500. The opening fade keeps its 0
    // and isn't replaced by the usual 2 seconds.
    expect(read("OnRampTime", "OffRampTime", "PowerDownSave", "PowerSwitchSave")).toEqual([0, 2500, 0, 1]);
    expect([phone.sees("0秒"), phone.value("亮度色温记忆"), phone.value("开关状态记忆")]).toEqual([true, false, true]);

    await tap("清除配置数据", "确认");
    await phone.pass(5000);
    expect([phone.requests(CLEAN).length, device.savedLights.length, phone.toasts.length]).toEqual([1, 0, 1]);
    expect([phone.count("2秒"), phone.value("亮度色温记忆")]).toEqual([2, true]);
  },
);

test("only the memory of the switches tells a refusal, with the advice for its fault", async () => {
  const { phone, tap } = await start(HALL);
  for (const [row, code] of [
    ["亮度色温记忆", 5],
    ["开关状态记忆", 5],
    ["开关状态记忆", 99],
  ] as const) {
    phone.hostAnswers("Qvmesh.setDeviceProperties", { code: 400, result: { code } });
    await tap(row);
    expect(phone.value(row)).toBe(true);
  }
  // Three refusals give two toasts: the light's memory stays silent, while that of the switches
  // gives one text for fault 5 and another for 99.
  expect(phone.toasts).toEqual(["请稍后再试", "发送失败"]);
});

test("the loop shows a colour while it is changed, and its own light again afterwards", async () => {
  const { phone, device, tap, read } = await start();
  await tap("光色模式");
  expect([phone.count("1 个"), phone.count("0 个")]).toEqual([1, 2]);
  await tap("回路 1");
  expect(phone.sees("4500K 亮度80%")).toBe(true);
  await tap("下午茶");
  await phone.set("亮度", 0);
  await phone.set("色温", 100);
  // The sliders end at 100 and the properties at 1000. The loop has the tried values before
  // anything is saved.
  expect(read("BrightValue_2", "ColorTemperature_2")).toEqual([0, 1000]);
  phone.answer(EDIT, { code: 400 });
  await tap("确认");
  // The sheet keeps the 100 that was set, so the second tap can send the same change again.
  expect([phone.toasts, phone.value("色温")]).toEqual([["保存失败"], 100]);
  await tap("确认");
  expect(device.savedLights).toMatchObject([{ id: "tea", name: "下午茶", colorTemperature: 5700, brightness: 0 }]);
  expect(read("BrightValue_2", "ColorTemperature_2")).toEqual([700, 400]);
});

test("a sheet that opens before the last undo has arrived doesn't take the tried light for the loop's own", async () => {
  const { phone, tap, read } = await start();
  await tap("光色模式", "回路 1", "下午茶");
  await phone.set("色温", 100);
  // The undo writes the brightness first and waits for it. While that write is held, the loop
  // still has the tried colour of 1000; a sheet that noted it now would later restore 1000 instead
  // of 400.
  const undo = phone.holdNext(WRITE);
  await tap("取消", "下午茶");
  undo.release();
  await phone.pass(1000);
  await tap("取消");
  expect(read("BrightValue_2", "ColorTemperature_2")).toEqual([700, 400]);
});

test("a value that was never known isn't written back", async () => {
  const { phone, tap } = await start(undefined, ({ properties }) => properties.delete("BrightValue_2"));
  await tap("光色模式", "回路 1", "下午茶", "取消");
  // The undo skips the brightness, which is undefined, and its single write is for the colour
  // temperature.
  expect(phone.requests(WRITE)).toHaveLength(1);
  expect(JSON.stringify(phone.requests(WRITE)[0]!.body)).toContain("ColorTemperature_2");
});

test("a colour is deleted after a question, which ends the deleting", async () => {
  const { phone, device, tap } = await start(undefined, ({ savedLights }) =>
    savedLights.push({ ...savedLights[0]!, id: "dusk", name: "黄昏" }),
  );
  await tap("光色模式", "回路 1", "编辑", "下午茶");
  // Cancelling leaves the deleting mode on, so the next tap on the colour asks again instead of
  // opening its sheet.
  await phone.press("取消");
  await tap("下午茶");
  await phone.press("确认");
  await phone.pass(1000);
  expect([device.savedLights.length, phone.sees("下午茶")]).toEqual([1, false]);
  await tap("黄昏");
  // Deleting has ended, so this tap opens the sheet and asks nothing.
  expect([phone.dialog, phone.sees("恢复默认")]).toEqual([undefined, true]);
});
