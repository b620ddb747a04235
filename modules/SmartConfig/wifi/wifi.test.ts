/*
 * Takes a simulated phone through adding a gateway and follows the home Wi-Fi from the form to the
 * device. `searchGateway` opens the search and gives an `unpack` that brings a gateway up and taps
 * it, which leads to the Wi-Fi question. Time passes only by `phone.pass`, so the waits decide
 * which stage a test looks at. Phone state set before `unpack` is what the page finds at first;
 * set later, it acts as a change under way.
 */
import { startPhone } from "../../../simulator/driver";
import { screenGateway, socketGateway } from "../../../simulator/home/products/gateway";
import type { Product } from "../../../simulator/home/Product";

/**
 * Milliseconds on the simulated clock: enough to add a gateway that is told no Wi-Fi. `ON_WIFI`
 * also covers joining the network.
 */
const JOINED = 4000;
const ON_WIFI = 6000;
const SENT = "Qvmesh.sendWiFiPasswordToDevice";

const searchGateway = async (product: Product = socketGateway) => {
  const phone = await startPhone();
  await phone.open("main");
  await phone.open("SmartConfig");
  const unpack = async (next = product) => {
    const { device } = phone.world.unpack(next);
    await phone.pass(1100);
    await phone.tap(next.name);
    return device;
  };
  return { phone, unpack };
};

test("a gateway is told the home Wi-Fi, and the next one is offered the same", async () => {
  const { phone, unpack } = await searchGateway();
  const gateway = await unpack();
  await phone.type("请输入WiFi密码", "home2026");
  await phone.tap("下一步");
  await phone.pass(ON_WIFI);
  expect(phone.calls(SENT)).toEqual([[gateway.deviceName, "Home-2.4G", "home2026"]]);
  expect(phone.sees("添加成功!")).toBe(true);
  expect(phone.sees("设备还没有连上Wi-Fi")).toBe(false);
  expect(phone.calls("Qvspeech.openAuth")).toMatchObject([[{ productId: "10061", iotId: gateway.iotId }]]);

  await phone.tap("返回");
  await unpack(screenGateway);
  // The password is filled in because the stored network has the name of the present one and the
  // field is still empty.
  expect(phone.value("请输入WiFi密码")).toBe("home2026");
  expect(phone.log.some((line) => line.includes("home2026"))).toBe(false);
});

test("a gateway that can't join the Wi-Fi is added all the same, and the user reads what helps", async () => {
  const { phone, unpack } = await searchGateway();
  const gateway = await unpack();
  await phone.type("请输入WiFi密码", "wrong");
  await phone.tap("下一步");
  // The device's 10 seconds for the Wi-Fi start only once it is added. So the wait still runs
  // after 12 seconds and is over after 14.
  await phone.pass(12_000);
  expect(phone.sees("正在把 Wi-Fi 告诉设备")).toBe(true);
  await phone.pass(2000);
  expect(phone.sees("添加成功!")).toBe(true);
  expect(phone.sees("1.请检查 Wi-Fi 密码")).toBe(true);
  expect(phone.home.device(gateway.iotId)).toBe(gateway);
  // Only a Wi-Fi that a device has joined is stored, so a wrong password is not offered to the
  // next one.
  expect(phone.stored.has("WIFI_INFO")).toBe(false);
});

// The first row skips with a network name at hand, the second goes on with an empty one. Either is
// enough for the device to be told nothing.
test.each([
  ["who skips the question", "Home-2.4G", ["跳过"]],
  ["who goes on without Wi-Fi", "", ["下一步", "无WiFi模式"]],
])("%s adds the gateway without it", async (_who, wifi, taps) => {
  const { phone, unpack } = await searchGateway();
  phone.state.wifi = wifi;
  await unpack();
  for (const tap of taps) await phone.tap(tap);
  await phone.pass(JOINED);
  expect(phone.sees("添加成功!")).toBe(true);
  expect(phone.calls(SENT)).toEqual([]);
  expect(phone.toasts).toEqual([]);
});

test("who goes on without Wi-Fi does so, also when the phone finds it while the question is open", async () => {
  const { phone, unpack } = await searchGateway();
  phone.state.wifi = "";
  await unpack();
  await phone.type("请输入WiFi密码", "home2026");
  await phone.tap("下一步");
  // The name comes back while the question is open. The page took the empty name before it asked;
  // reading it afterwards would send the typed password to the gateway.
  phone.state.wifi = "Home-2.4G";
  await phone.pass(2000);
  await phone.press("无WiFi模式");
  await phone.pass(JOINED);
  expect([phone.sees("添加成功!"), phone.calls(SENT)]).toEqual([true, []]);
});

test.each([
  [socketGateway, true],
  [screenGateway, false],
])("on a 5 GHz network the user is warned, unless the product knows it: %#", async (product, warns) => {
  const { phone, unpack } = await searchGateway(product);
  await unpack();
  await phone.tap("Home-2.4G");
  await phone.press("Home-5G");
  expect(phone.sees("Home-5G")).toBe(true);
  expect(phone.sees("请在2.4G WiFi中连接配网")).toBe(warns);
  await phone.tap("下一步");
  // No password was typed, so the page asks about that first. The band warning comes after the
  // answer and doesn't stop the adding.
  await phone.press("确定");
  expect(phone.toasts).toEqual(warns ? ["当前Wi-Fi不是2.4G，\n请切换WiFi"] : []);
  expect(phone.sees("正在添加")).toBe(true);
});

test("a phone that may not tell its Wi-Fi asks for the permission, and reads the name once the user is back", async () => {
  const { phone, unpack } = await searchGateway();
  phone.state.permissions.location = false;
  await unpack();
  expect(phone.dialog?.message).toContain("定位权限");
  await phone.press("开启");
  await phone.press("打开");
  // Going to the background and back stands for the visit to the settings; the name is read again
  // after it.
  phone.background();
  phone.foreground();
  await phone.pass(100);
  expect(phone.sees("Home-2.4G")).toBe(true);
});

test("a gateway that is left while it tries the Wi-Fi says nothing of the next one", async () => {
  const { phone, unpack } = await searchGateway();
  await unpack();
  await phone.type("请输入WiFi密码", "wrong");
  await phone.tap("下一步");
  // By now the first gateway is added and waits for the Wi-Fi, so leaving cuts into that wait.
  await phone.pass(JOINED);
  await phone.tap("返回");
  await phone.press("确定");

  await unpack(screenGateway);
  await phone.tap("跳过");
  await phone.pass(500);
  expect(phone.sees("正在添加")).toBe(true);
  await phone.pass(JOINED);
  expect(phone.sees("添加成功!")).toBe(true);
  // Since the first gateway's "next", 4 + 1.1 + 0.5 + 4 + 6 = 15.6 seconds have passed. Its time
  // limit would have run out by now and shown the text on the second one's page.
  await phone.pass(ON_WIFI);
  expect(phone.sees("设备还没有连上Wi-Fi")).toBe(false);
});

test("a change of network without the location permission asks for it, once at a time", async () => {
  const { phone, unpack } = await searchGateway();
  await unpack();
  phone.state.permissions.location = false;
  // Two changes in a row, but the second finds the alert open and asks nothing. One cancel
  // therefore leaves no dialog.
  phone.state.wifi = "";
  phone.state.wifi = "Home-5G";
  await phone.pass(2000);
  expect(phone.dialog?.message).toBe("当前未授权定位权限，是否打开以扫描附近设备?");
  await phone.press("取消");
  expect(phone.dialog).toBeUndefined();
});
