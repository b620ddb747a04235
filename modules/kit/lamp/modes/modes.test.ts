/*
 * Drives the modes page through the simulated phone and checks the lamp's properties, its saved
 * modes and the toasts. Every test starts with openModes, which gives the lamp a white light and
 * two modes before the page is opened. While a mode is on the sheet the lamp shines in it, so
 * saving and cancelling both have to bring the earlier light back.
 */
import { startPhone } from "../../../../simulator/driver";
import { hsvTo16StringToInt } from "../../light/hsv";

const dusk = { id: "dusk", name: "黄昏", colorTemperature: 3700, brightness: 0.25 };
const sea = { id: "sea", name: "海", rgbValue: "00c85032" };

/** The modes page of a lamp that shines in white, with two saved modes. */
async function openModes(name: "客厅灯" | "电视灯带") {
  const phone = await startPhone({
    home: (home) => {
      const lamp = home.device(name);
      lamp.properties.merge({ PowerSwitch: 1, BrightValue: 600, ColorTemperature: 500 });
      lamp.savedLights.push(dusk, sea);
    },
  });
  const lamp = phone.home.device(name);
  await phone.open(lamp.product.bundle as "RGBLamp", { iotId: lamp.iotId });
  await phone.tap("更多");
  await phone.tap("光色模式");
  // A function, so that each call sees the writes up to that moment, in the order in which they
  // were sent.
  const written = () =>
    phone.requests("PUT /v1/dc/setDeviceProperty/:iotId").map(({ body }) => {
      const [{ identifier, value }] = body as [{ identifier: string; value: unknown }];
      return [identifier, value];
    });
  return { phone, lamp, written };
}

test("the lamp shows a mode while it is changed, and goes back to its light once that is saved", async () => {
  const { phone, lamp, written } = await openModes("客厅灯");
  await phone.tap("黄昏");
  await phone.set("亮度", 40);
  await phone.set("色温", 50);
  // Nothing is confirmed yet, but the lamp already shines at 40 %, which is 400 in its own count.
  expect(lamp.properties.get("BrightValue")).toBe(400);
  await phone.tap("确认");
  expect(lamp.savedLights[0]).toEqual({ ...dusk, brightness: 0.4, colorTemperature: 4350 });
  expect(phone.toasts).toEqual(["保存成功"]);
  expect(written().slice(-2)).toEqual([
    ["BrightValue", 600],
    ["ColorTemperature", 500],
  ]);
  expect(phone.sees("恢复默认")).toBe(false);
});

test("a second tap while the list is loaded again saves nothing more", async () => {
  const { phone } = await openModes("客厅灯");
  await phone.tap("黄昏");
  // Held only now, when the page has its list: the request that hangs is the one that follows the
  // save, and the second tap falls into that time.
  const list = phone.hold("GET /v1/devices/:iotId/color/record");
  await phone.tap("确认");
  await phone.tap("确认");
  list.release();
  await phone.pass(100);
  expect(phone.toasts).toEqual(["保存成功"]);
});

test("what the cloud refuses stays on the sheet, and a cancel brings the lamp's light back", async () => {
  const { phone, lamp } = await openModes("电视灯带");
  await phone.tap("海");
  await phone.set("颜色", { h: 120, s: 100 });
  // Only hue and saturation have been set; the v of 50 has to stay as it was.
  expect(lamp.properties.get("ColorHSV")).toBe(hsvTo16StringToInt({ h: 120, s: 100, v: 50 }));
  phone.answer("POST /v1/devices/:iotId/color/record/:id", { code: 400, message: "" });
  await phone.tap("确认");
  expect(phone.toasts).toEqual(["保存失败"]);
  await phone.pass(5100); // the panel hears of the colour too
  await phone.tap("取消");
  expect(lamp.properties.get("ColorMode")).toBe(0);
  expect(lamp.savedLights[1]).toEqual(sea);
  await phone.tap("返回");
  await phone.tap("返回");
  // White again, though the panel was told of a colour in between.
  expect(phone.value("色温")).toBe(49);
});

test("a mode is deleted when the user confirms it", async () => {
  const { phone, lamp } = await openModes("电视灯带");
  await phone.tap("编辑");
  await phone.tap("海");
  await phone.press("取消");
  expect(lamp.savedLights).toHaveLength(2);
  await phone.tap("海");
  await phone.press("确认");
  expect([phone.sees("海"), phone.sees("黄昏"), phone.toasts]).toEqual([false, true, ["删除成功"]]);
});
