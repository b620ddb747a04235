/*
 * Plays the change of a gateway's Wi-Fi on a simulated phone, from the press through the link and
 * the sending to the gateway's joining. The tests judge by plugin calls, toasts, the loading
 * indicator and the route, and move simulated time to reach the limit of one minute. `openWifi`
 * starts from an offline gateway and its banner; an online one is reached through its network
 * page.
 */
import { startAtGateway } from "../../../simulator/gatewayDriver";
import { linkReport } from "../../../simulator/phone/events";

const SEND = "Qvmesh.sendWiFiPasswordToDevice";
const FIELD = "请输入WiFi密码";
const PASSWORD = "home2026";
const WRONG_BAND = "当前Wi-Fi不是2.4G，请切换WiFi";

/** The Wi-Fi page of a gateway that is offline, with the phone on that network. */
async function openWifi(name: string, wifi = "Home-2.4G") {
  const opened = await startAtGateway(name, (gateway) => {
    gateway.setOnline(false);
    // Another name than the phone's network, so that "Home-2.4G" on the network page later proves
    // a real change.
    gateway.report({ SSID: "Old-Router" });
  });
  // Set before the tap, so that the page finds this network when it opens.
  opened.phone.state.wifi = wifi;
  await opened.tap("去连接");
  return opened;
}

// the second has a weak signal, and says so when it has joined
describe.each(["主卧网关", "书房中控屏"])("%s", (name) => {
  test("a wrong password fails after a minute and stays; the right one brings the gateway back", async () => {
    const { phone, gateway, tap } = await openWifi(name);
    await phone.type(FIELD, "wrong-secret");
    await tap("连接");
    // 58 seconds and then 2 more enclose the limit: still busy just before the minute is up,
    // failed once it is.
    await phone.pass(58_000);
    expect([phone.loading, phone.toasts]).toEqual(["连接中...", []]);
    await phone.pass(2000);
    expect([phone.loading, phone.toasts, phone.value(FIELD)]).toEqual([undefined, ["设置Wi-Fi失败"], "wrong-secret"]);

    await phone.type(FIELD, PASSWORD);
    await tap("连接");
    await phone.pass(3000);
    expect([phone.toasts.at(-1), phone.route.name]).toEqual(["设置Wi-Fi成功", "DeviceDetailPage"]);
    expect([gateway.online, phone.sees("设备离线")]).toEqual([true, false]);
    await tap("更多", "网络连接");
    expect(phone.sees("Home-2.4G")).toBe(true);
    await tap("切换网络");
    expect(phone.value(FIELD)).toBe("");
    // Neither password, wrong or right, may turn up in the phone's log or in what it has stored.
    expect([...phone.log, ...phone.stored.values()].filter((line) => /wrong-secret|home2026/.test(line))).toEqual([]);
  });

  test("an online gateway is linked first; each link sends again and starts the minute anew", async () => {
    const { phone, gateway, tap } = await startAtGateway(name);
    await tap("更多", "网络连接", "切换网络");
    await phone.tap("连接");
    // The gateway is online but not linked yet, so the press alone sends nothing.
    expect(phone.calls(SEND)).toEqual([]);
    await phone.pass(40_000);
    // Another link after 40 seconds causes the second sending. 40 seconds later 80 have passed
    // since the press, yet the indicator still runs, because the minute counts from this link.
    phone.raise(linkReport("connected"));
    await phone.pass(40_000);
    const sent = [gateway.deviceName, "Home-2.4G", ""];
    expect([phone.calls(SEND), phone.loading]).toEqual([[sent, sent], "连接中..."]);
    // A lost link ends the wait at once, without the rest of the minute.
    phone.raise(linkReport("disconnected"));
    await phone.pass(100);
    expect([phone.loading, phone.toasts]).toEqual([undefined, ["设置Wi-Fi失败"]]);
  });

  test("a page that closes takes its indicator along, and nothing follows", async () => {
    const { phone, tap } = await openWifi(name);
    await phone.type(FIELD, PASSWORD);
    await tap("连接");
    await phone.navigate("DeviceDetailPage");
    await phone.pass(100);
    expect(phone.loading).toBeUndefined();
    // Goes past the minute, so a timer that outlived the page would show its failure toast here.
    await phone.pass(70_000);
    expect([phone.toasts, phone.route.name]).toEqual([[], "DeviceDetailPage"]);
  });

  test("without location or Bluetooth the page doesn't open", async () => {
    const { phone, tap } = await startAtGateway(name, (gateway) => gateway.setOnline(false));
    Object.assign(phone.state, { location: false, bluetooth: false });
    await tap("去连接");
    // With both off only location is complained about; once it is on, Bluetooth gets its turn.
    phone.state.location = true;
    await tap("去连接");
    expect([phone.toasts, phone.route.name]).toEqual([["请开启位置权限", "请开启蓝牙权限"], "DeviceDetailPage"]);
  });
});

// The first two end with a toast about the wrong band, while the third joins. The password goes
// out once in each case.
test.each([
  ["主卧网关", [WRONG_BAND]],
  ["书房中控屏", [WRONG_BAND]],
  ["客厅中控屏", ["设置Wi-Fi成功"]],
])("on 5 GHz %s shows the tip, and gets the password all the same", async (name, toasts) => {
  const { phone, tap } = await openWifi(name, "Home-5G");
  expect(phone.sees("请在2.4G WiFi中连接配网")).toBe(true);
  await phone.type(FIELD, PASSWORD);
  await tap("连接");
  await phone.pass(3000);
  expect([phone.toasts, phone.calls(SEND).length]).toEqual([toasts, 1]);
});

test("the gateway gets the Wi-Fi for which the user has pressed, whatever the phone finds while it links", async () => {
  const { phone, gateway, tap } = await startAtGateway("主卧网关");
  await tap("更多", "网络连接", "切换网络");
  await phone.type(FIELD, PASSWORD);
  await phone.tap("连接");
  // The phone loses its network between the press and the sending. The name and password sent must
  // be those from the press.
  phone.state.wifi = "";
  await phone.pass(2000);
  expect(phone.calls(SEND)).toEqual([[gateway.deviceName, "Home-2.4G", PASSWORD]]);
});

test("a network that the user joins in the phone's settings is there on return; only a number means joined", async () => {
  const { phone, gateway, tap } = await openWifi("主卧网关", "");
  await tap("连接");
  expect(phone.calls(SEND)).toEqual([]);
  // The trip to the background and back is what makes the page look at the phone's network again.
  phone.background();
  phone.state.wifi = "Home-2.4G";
  phone.foreground();
  await phone.pass(1000);
  await tap("连接");
  // The text "1" doesn't count as success: no toast and no way back, the indicator goes on.
  gateway.report({ setNetStatus: "1" });
  await phone.pass(1000);
  expect([phone.calls(SEND).length, phone.loading]).toEqual([1, "连接中..."]);
});
