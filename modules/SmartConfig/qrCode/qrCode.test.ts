/*
 * Tests the adding by QR code from end to end, on a simulated phone with a simulated home, cloud
 * and IoT platform. `showCode` walks through the pages up to the code. From there a test either
 * lets the socket read the code, with `showQrCode`, or raises the platform's report itself to
 * choose its content. Time moves with `phone.pass`, in milliseconds, and the tests then look at
 * the screen, the toasts and the calls to the host.
 */
import { startPhone } from "../../../simulator/driver";
import type { Newcomer } from "../../../simulator/home/Newcomer";
import { cloudSocket } from "../../../simulator/home/products/socket";
import { provisionEvent } from "../../../simulator/phone/events";

const QR_CODE = 1000;
const JOINED = 3000;
const BIND = "Qvaliiot.bindDevice";

/** Up to the QR code. */
const showCode = async (lever: Partial<Newcomer> = {}, firstPassword = "home2026") => {
  // The lever changes the newcomer before the app opens, so the whole walk sees it that way.
  const phone = await startPhone();
  const newcomer = Object.assign(phone.world.unpack(cloudSocket), lever);
  await phone.open("main");
  await phone.open("SmartConfig");
  await phone.tap("手动添加");
  await phone.tap("插座");
  await phone.tap(cloudSocket.name);
  // Kept apart from the walk through the catalogue, because a retry begins again at the device
  // guide. The last two taps leave the Wi-Fi page and the scan guide.
  const goOn = async (password: string) => {
    await phone.tap("已确认上述操作");
    await phone.tap("下一步");
    // This road requires the Wi-Fi, so its page must not offer to skip it.
    expect(phone.sees("跳过")).toBe(false);
    await phone.type("请输入WiFi密码", password);
    await phone.tap("下一步");
    await phone.tap("下一步");
    await phone.pass(QR_CODE);
  };
  await goOn(firstPassword);
  return { phone, newcomer, goOn };
};

test("a socket reads the home Wi-Fi from the phone's screen, and is then in the home", async () => {
  const { phone, newcomer } = await showCode();
  expect(phone.count("二维码")).toBe(1);
  expect(phone.sees("正在添加设备120s")).toBe(true);
  phone.iotPlatform.showQrCode(newcomer);
  await phone.pass(JOINED);
  expect(phone.sees("添加成功!")).toBe(true);
  expect(phone.requests("POST /v1/dc/saveDeviceLocation/:iotId")).toMatchObject([{ body: { latitude: 31.23 } }]);
  expect(JSON.parse(phone.stored.get("WIFI_INFO")!)).toMatchObject({ ssid: "Home-2.4G", password: "home2026" });
  // The report brought its token along, so `bind` had no reason to ask the platform for one.
  expect(phone.calls("Qvaliiot.getDeviceToken")).toEqual([]);

  await phone.tap("去设置");
  await phone.tap("阳台");
  await phone.tap("确定");
  await phone.pass(100);
  expect(phone.front).toBe("main");
  expect(phone.home.device(newcomer.device.iotId).element().roomId).toBe(phone.home.room("阳台").id);
  // Neither the Wi-Fi's password nor another secret that the phone knows may turn up in the log.
  expect(phone.log.filter((line) => phone.secrets.some((secret) => line.includes(secret)))).toEqual([]);
});

test("a socket that doesn't say what proves the phone beside it is asked for that", async () => {
  const { phone, newcomer } = await showCode();
  const { deviceName, token, product } = newcomer.device;
  // Raised by hand to leave out the token, which `bind` must then fetch: the expected call still
  // holds it.
  phone.raise(provisionEvent("qvProvisionedResult", { data: { productKey: product.productKey, deviceName } }));
  await phone.pass(100);
  expect(phone.calls(BIND)).toEqual([[product.productKey, deviceName, token]]);
  expect(phone.sees("添加成功!")).toBe(true);
});

test("a socket that never reads the code: the time is up, and the next attempt has its own", async () => {
  const { phone, newcomer, goOn } = await showCode({}, "wrong");
  phone.iotPlatform.showQrCode(newcomer);
  // 118 of the 120 seconds are gone, which leaves the 2 on the screen.
  await phone.pass(118_000);
  expect(phone.sees("正在添加设备2s")).toBe(true);
  // a new code is good for as long as the first
  phone.raise(provisionEvent("qvProvisionQR", { qrcode: "new" }));
  // Counted from the new code: 120 less 119 leaves 1. Without a restart the time would have been
  // up long before.
  await phone.pass(119_000);
  expect(phone.sees("正在添加设备1s")).toBe(true);
  await phone.pass(1000);
  expect(phone.sees("添加失败!")).toBe(true);
  // The host must be told to stop when the time is over, and just once.
  expect(phone.calls("Qvaliiot.stopAddDevice")).toHaveLength(1);

  await phone.tap("重新连接");
  await goOn("home2026");
  phone.iotPlatform.showQrCode(newcomer);
  await phone.pass(JOINED);
  expect(phone.sees("添加成功!")).toBe(true);
});

test.each([
  ["another product answers", { data: { productKey: "another", deviceName: "A4C138000001", token: "token" } }, []],
  ["the platform refuses the device", undefined, ["设备已被绑定"]],
])("%s: the adding has failed, and the user may be told why", async (_what, answer, toasts) => {
  const { phone, newcomer } = await showCode({ isUsed: true });
  if (answer) phone.raise(provisionEvent("qvProvisionedResult", answer));
  else phone.iotPlatform.showQrCode(newcomer);
  await phone.pass(JOINED);
  expect(phone.sees("添加失败!")).toBe(true);
  expect(phone.toasts).toEqual(toasts);
  // The number of toasts is also the number of requests: none for the foreign product, which fails
  // before `bind`, and one for the device that the platform refuses.
  expect(phone.calls(BIND)).toHaveLength(toasts.length);
});

test("a socket that reports twice is bound once, though the user has left", async () => {
  const { phone, newcomer } = await showCode();
  let locate = (_fix: string) => {};
  // Holds `bind` at its wait for the place, so that the second report and the user's leaving both
  // fall into that gap.
  phone.hostAnswers("RTNQVUtil.startLocation", new Promise<string>((resolve) => (locate = resolve)));
  const { deviceName, token, product, iotId } = newcomer.device;
  const result = provisionEvent("qvProvisionedResult", {
    data: { productKey: product.productKey, deviceName, token },
  });
  phone.raise(result);
  phone.raise(result);
  await phone.tap("返回");
  await phone.press("确定");
  // Nothing has been sent yet, which shows that the request waits for the place.
  expect(phone.calls(BIND)).toEqual([]);
  locate("{}");
  await phone.pass(100);
  // The second report met `isTaken` and was dropped, while the first went on although its page had
  // closed.
  expect(phone.calls(BIND)).toHaveLength(1);
  expect(phone.home.device(iotId).iotId).toBe(iotId);
});

test("after another product's result the right socket is still bound", async () => {
  const { phone, newcomer } = await showCode();
  // A foreign result ends the adding as failed but leaves `isTaken` false, so the later report
  // still gets through.
  phone.raise(provisionEvent("qvProvisionedResult", { data: { productKey: "other", deviceName: "A4C138AAAAAA" } }));
  await phone.pass(100);
  expect(phone.sees("添加失败!")).toBe(true);
  phone.iotPlatform.showQrCode(newcomer);
  await phone.pass(JOINED);
  expect(phone.sees("添加成功!")).toBe(true);
});
