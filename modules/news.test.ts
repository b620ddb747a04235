// News while a record is on its way: the answer tells of the time before, and takes nothing back.
import { startPhone } from "../simulator/driver";
import { openLamp } from "../simulator/lampDriver";
import type { Device } from "../simulator/home/Device";
import type { BundleName } from "./base/constant/bundleNames";

type TestPhone = Awaited<ReturnType<typeof startPhone>>;

/**
 * Both groups of tests hold back the next answer to this request.
 */
const RECORD = "GET /v3/devices/:iotId/purpose";

// Each row gives the case, the device's name, what happens to it, and the words the panel must
// then show.
test.each<[string, string, (device: Device) => void, string]>([
  ["a gas alarm begins", "燃气报警器", (sensor) => sensor.report({ GasStatus: 1 }), "当前状态：触发警报"],
  ["somebody calls for help", "奶奶的呼叫按钮", (button) => button.raise("SOS", { StatusCode: 1 }), "触发按钮"],
  ["a front door is opened", "入户门锁", (lock) => lock.report({ LockState: 0 }), "已开锁"],
  ["a gateway loses its Wi-Fi", "主卧网关", (gateway) => gateway.setOnline(false), "设备离线"],
])("%s while its panel opens: the panel says so", async (_what, name, happen, text) => {
  // out of the phone's own reach
  const phone = await startPhone({ home: (home) => void (home.device(name).inRange = false) });
  const device = phone.home.device(name);
  const { iotId, product } = device;
  // Held before the panel opens, so that it is the panel's own first question that waits.
  const older = phone.holdNext(RECORD);
  await phone.open(product.bundle as BundleName, { iotId, globalProductId: product.globalProductId });
  happen(device);
  // Lets the news arrive while the older answer is still held.
  await phone.pass(100);
  older.release();
  await phone.pass(1000);
  expect(phone.texts.join()).toContain(text);
});

describe.each<[string, (phone: TestPhone) => unknown]>([
  [
    "after a key was bound",
    async (phone) => {
      await phone.tap("绑定智能开关");
      await phone.nth(0).tap("玄关");
      // The steps after the switch is chosen: the key, then the confirmation that ends the
      // binding.
      for (const step of ["玄关灯", "完成"]) await phone.tap(step);
    },
  ],
  [
    "when the app wakes",
    (phone) => {
      phone.background();
      phone.foreground();
    },
  ],
])("the lamp's record is loaded again %s", (_when, load) => {
  test.each([
    ["told", true],
    ["accepted, and its report was lost", false],
  ])("a light set meanwhile stays, if the lamp has %s", async (_how, isHeard) => {
    const { phone, lamp } = await openLamp("客厅灯");
    // Held before `load`, so the answer that waits is the one to the repeated question.
    const older = phone.holdNext(RECORD);
    await load(phone);
    // The lamp still obeys, but its report reaches nobody: the panel has only the acceptance of
    // its commands to go by.
    if (!isHeard) phone.world.onReport = () => {};
    await phone.tap("开关");
    await phone.set("亮度", 35);
    older.release();
    // Long enough for the late answer to do its harm, if it can do any.
    await phone.pass(6000);
    expect([phone.value("开关"), phone.value("亮度")]).toEqual([true, 35]);
    // The lamp counts in tenths of a percent, so 35 on the panel is 350 in the device.
    expect(lamp.properties.get("BrightValue")).toBe(350);
  });
});
