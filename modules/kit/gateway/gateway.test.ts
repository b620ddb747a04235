/*
 * Plays the gateway pages from tap to cloud on a simulated phone, once for each of two gateways.
 * `open` arranges the home before the panel starts, so that either gateway carries the same two
 * devices. The tests then tap texts, let simulated time pass, and compare texts, toasts, requests
 * and routes. `phone.answer` replaces what the cloud would reply.
 */
import { startAtGateway } from "../../../simulator/gatewayDriver";
import type { Device } from "../../../simulator/home/Device";

const LIST = "GET /v2/gateways/:iotId/subDevices";
const FIND = "POST /v1/dc/lookUpDevice/:iotId";
const DELETE = "DELETE /v1/devices/:iotId/topology";
const CONNECT = "Qvmesh.connectMeshDevice";
const REFUSED = { code: 400, message: "" };

describe.each([
  ["主卧网关", "储物间网关"],
  ["书房中控屏", "餐厅大屏"],
])("%s", (name, sibling) => {
  /** It carries a lamp, and a sensor that can't show itself and is out of reach. */
  const open = (prepare?: (gateway: Device) => unknown) =>
    startAtGateway(name, (gateway) => {
      const { home } = gateway;
      // What the gateway carried before goes to the home's first gateway. The counts in the tests
      // rest on the two devices below being all it has.
      for (const device of home.devices) if (device.gateway === gateway) device.setGateway(home.gateways[0]);
      for (const carried of ["客厅灯", "入户门"]) home.device(carried).setGateway(gateway);
      home.device("入户门").setOnline(false);
      // Runs last, so that a test can still change what was set up above.
      prepare?.(gateway);
    });

  test("lists what it carries, and makes a device blink while it is online", async () => {
    const { phone, gateway, tap } = await open();
    await tap("共有2个子设备");
    expect(phone.texts).toEqual(expect.arrayContaining(["客厅灯", "在线", "入户门", "离线"]));
    await tap("查找");
    // `TestMode` at 1 shows that the press has reached the lamp itself, beyond the toast.
    expect([phone.home.device("客厅灯").properties.get("TestMode"), phone.toasts]).toEqual([1, ["发送成功"]]);
    // The gateway goes offline here, not the lamp. The second press must end in a toast, without a
    // request: the count stays at 1.
    gateway.setOnline(false);
    await phone.pass(1000);
    await tap("查找");
    expect([phone.toasts.at(-1), phone.requests(FIND).length]).toEqual(["设备已离线", 1]);
  });

  test("a device that is taken off is offline until it is added again", async () => {
    const { phone, tap } = await open();
    const lamp = phone.home.device("客厅灯");
    // Swipes nothing and picks no name: it presses the first delete button, which is the lamp's,
    // and then `answer` in the dialog. The second that passes leaves time for the reply.
    const remove = async (answer: string) => {
      await phone.nth(0).tap("删除");
      await phone.press(answer);
      await phone.pass(1000);
    };
    await tap("子设备管理");
    await remove("取消");
    // Serves a single request: the first confirmed removal fails and keeps the row, the next one
    // gets through. The cancelled one sent nothing, hence one request so far.
    phone.answer(DELETE, REFUSED);
    await remove("确定");
    expect([phone.sees("客厅灯"), phone.requests(DELETE).length]).toEqual([true, 1]);
    await remove("确定");
    expect(phone.toasts).toEqual(["删除失败", "删除成功"]);
    expect([phone.sees("客厅灯"), lamp.canBeReachedByCloud]).toEqual([false, false]);

    await tap("添加更多");
    // The second tap lands on the row that has taken the lamp's place. It must not be added along
    // with the lamp.
    await phone.doubleTap("客厅灯", "电视灯带"); // which moves up
    await tap("返回");
    expect([phone.sees("客厅灯"), phone.sees("电视灯带"), lamp.canBeReachedByCloud]).toEqual([true, false, true]);
  });

  test("a double tap on a row's delete button asks once", async () => {
    const { phone, tap } = await open();
    await tap("子设备管理");
    await phone.nth(0).doubleTap("删除");
    await phone.press("确定");
    await phone.pass(1000);
    // A second dialog from the double tap would still stand here.
    expect([phone.dialog, phone.toasts]).toEqual([undefined, ["删除成功"]]);
  });

  test("a device that has moved to another gateway is gone on return, also from the count", async () => {
    const { phone, tap } = await open();
    // The tap on the lamp's row opens the choice of another gateway, and the switch is made there.
    await tap("子设备管理", "客厅灯", "客厅中控屏", "切换", "返回");
    expect(phone.sees("客厅灯")).toBe(false);
    await tap("返回");
    expect(phone.sees("共有1个子设备")).toBe(true);
  });

  test("a list that fails is no empty list, and gives no count", async () => {
    const { phone, tap } = await open();
    phone.answer(LIST, REFUSED);
    await tap("子设备管理");
    // The failure has its own text, apart from that of an empty list, and the devices shown before
    // are gone.
    expect([phone.sees("加载失败"), phone.sees("暂无数据"), phone.sees("客厅灯")]).toEqual([true, false, false]);
    await tap("返回");
    expect(phone.sees("个子设备")).toBe(false);
    phone.answer(LIST, REFUSED);
    // The page asks once as it opens, which uses up the refusal; the tap on the retry text asks
    // again and gets the real list.
    await tap("子设备管理", "加载失败 重新加载");
    expect(phone.sees("客厅灯")).toBe(true);
  });

  test("an answer without a list keeps the devices, but brings none back after a failure", async () => {
    const { phone, tap } = await open();
    const NO_LIST = { code: 200, result: null };
    phone.answer(LIST, NO_LIST);
    await tap("子设备管理");
    expect(phone.sees("客厅灯")).toBe(true);
    phone.answer(LIST, REFUSED);
    // The failure in between drops the devices, so the next answer without a list finds nothing to
    // keep.
    await tap("返回", "子设备管理");
    phone.answer(LIST, NO_LIST);
    await tap("加载失败 重新加载");
    expect(phone.sees("客厅灯")).toBe(false);
  });

  test("the next gateway shows none of its devices, not even from a late answer", async () => {
    const { phone, tap, show } = await open();
    // Holds the first gateway's list back until `release`, when the sibling is already on show.
    const late = phone.holdNext(LIST);
    await tap("子设备管理", "返回", "返回");
    // The sibling's own list fails, so a count at the end could only come from the late answer.
    phone.answer(LIST, () => REFUSED);
    await show(phone.home.device(sibling));
    late.release();
    await phone.pass(1000);
    expect([phone.sees("子设备管理"), phone.sees("个子设备")]).toEqual([true, false]);
  });

  test("going offline starts the link once, however often the app wakes", async () => {
    const { phone, gateway } = await open();
    const wake = async () => {
      phone.background();
      await phone.pass(2000);
      phone.foreground();
      await phone.pass(2000);
    };
    await wake();
    expect([phone.sees("设备离线"), phone.calls(CONNECT).length]).toEqual([false, 0]);
    gateway.setOnline(false);
    await phone.pass(2000);
    await wake();
    // Both going offline and waking have come by now, and still there is one call in all.
    expect([phone.sees("设备离线"), phone.calls(CONNECT).length]).toEqual([true, 1]);
    gateway.setOnline(true);
    await phone.pass(1000);
    expect(phone.sees("设备离线")).toBe(false);
  });

  test("the network page follows the gateway, and tells nothing stale", async () => {
    const { phone, gateway, tap } = await open();
    await tap("更多", "网络连接");
    gateway.report({ WifiRssi: -65 });
    await phone.pass(1000);
    // -65 lies between -70 and -60, hence the middle grade, and 2 * (-65 + 100) gives 70%.
    const shown = ["信号一般", "70%", "-65", "Home-2.4G", "广域网连接"];
    expect(phone.texts).toEqual(expect.arrayContaining(shown));
    expect(phone.sees("丢包率")).toBe(name === "书房中控屏");
    gateway.setOnline(false);
    await phone.pass(1000);
    // All five texts must go, even the mode, which is a fixed text and no reading.
    expect([phone.sees("连接失败"), shown.filter((text) => phone.sees(text))]).toEqual([true, []]);
    await tap("返回", "连接失败");
    expect(phone.route.name).toBe("DeviceSetWIFIPage");
  });

  test("a visitor has no way to its devices or its Wi-Fi", async () => {
    const { phone, tap } = await open((gateway) => {
      gateway.home.role = 2;
      gateway.setOnline(false);
    });
    // One of the two shows the banner to a visitor as well. A press on it gives just a toast,
    // since `openWifiPage` checks the role before anything else.
    const hasBanner = name === "书房中控屏";
    expect([phone.sees("子设备管理"), phone.sees("设备离线")]).toEqual([false, hasBanner]);
    if (hasBanner) await tap("去连接");
    expect([phone.route.name, phone.toasts]).toEqual(["DeviceDetailPage", hasBanner ? ["暂无权限"] : []]);
    await tap("更多");
    expect(["网络连接", "麦克风开关", "语音授权"].filter((row) => phone.sees(row))).toEqual([]);
    // Goes there directly, as a visitor sees no row that leads to the page.
    await phone.navigate("SubDeviceManagementPage");
    expect(["查找", "添加更多", "删除"].filter((text) => phone.sees(text))).toEqual(["查找"]);
  });
});
