/*
 * Opens a lamp's settings by the same taps as a user and compares what the rows show with what the
 * lamp holds. A test that needs another home passes a function that changes it at the start of the
 * phone, before the page is opened.
 */
import { startPhone } from "../../../../simulator/driver";
import type { Home } from "../../../../simulator/home/Home";

async function openSettings(name: string, prepare?: (home: Home) => void) {
  const phone = await startPhone({ home: prepare });
  const lamp = phone.home.device(name);
  await phone.open("SingleLamp", { iotId: lamp.iotId });
  await phone.tap("更多");
  return { phone, lamp };
}

test("fades and memory show what the lamp has taken", async () => {
  const { phone, lamp } = await openSettings("客厅灯");
  await phone.tap("开启渐变");
  await phone.set("开启渐变", 5);
  await phone.tap("确认");
  // Seconds on the wheel, milliseconds in the property: 5 becomes 5000.
  expect([phone.in("开启渐变").sees("5秒"), lamp.properties.get("OnRampTime")]).toEqual([true, 5000]);

  await phone.tap("亮度色温记忆"); // on while the property is 0
  expect([phone.value("亮度色温记忆"), lamp.properties.get("ThreeDimmerEnable")]).toEqual([false, 1]);

  phone.answer("PUT /v1/dc/setDeviceProperty/:iotId", { code: 9201, message: "设备离线" });
  // The command is refused, so the switch stays on and a toast tells of it.
  await phone.tap("开关状态记忆");
  expect([phone.value("开关状态记忆"), phone.toasts]).toEqual([true, ["发送失败"]]);
});

test("a fade that isn't in the list is kept until the wheel is turned", async () => {
  const { phone } = await openSettings("客厅灯", (home) => {
    home.device("客厅灯").properties.set("OffRampTime", 15_000);
  });
  expect(phone.in("关闭渐变").sees("15秒")).toBe(true);
  await phone.tap("关闭渐变");
  // The wheel hasn't been turned, so confirming writes nothing and the 15 s survive.
  await phone.tap("确认");
  expect(phone.requests("PUT /v1/dc/setDeviceProperty/:iotId")).toEqual([]);
});

test("a visitor only finds out which device it is", async () => {
  const { phone } = await openSettings("客厅灯", (home) => void (home.role = 2));
  const hidden = ["它的名称", "光色模式", "断电记忆", "网关连接", "清除配置数据"];
  // Keeps the texts that are seen, so a failure names them.
  expect(hidden.filter((text) => phone.sees(text))).toEqual([]);
  await phone.tap("设备管理");
  expect(["设备识别码", "设备替换", "删除设备"].map((text) => phone.sees(text))).toEqual([true, false, false]);
});
