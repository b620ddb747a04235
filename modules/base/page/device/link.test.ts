/*
 * Drives device panels on a simulated phone and checks the phone's own link to a device: when it
 * is refused, when it counts as failed, and which page may end it. The later tests open a second
 * panel over the first and check that neither shows or disturbs the other's device. Time passes
 * when a test calls pass, so limits such as the 30 seconds are checked without real waiting.
 */
import * as React from "react";
import { startPhone } from "../../../../simulator/driver";
import { linkReport } from "../../../../simulator/phone/events";
import { strings } from "../../resource/strings";
import { BaseDeviceManage } from "./BaseDeviceManage";

type Phone = Awaited<ReturnType<typeof startPhone>>;

/** The panel of a lamp that has lost its gateway: only the phone's own link reaches it. */
async function openLamp(prepare: (phone: Phone) => void = () => {}) {
  // The lamp goes offline while the home is built and prepare runs before the first page opens, so
  // the app never sees another state.
  const phone = await startPhone({ home: (home) => void (home.device("客厅灯").online = false) });
  prepare(phone);
  await phone.open("main");
  await phone.open("SingleLamp", { iotId: phone.home.device("客厅灯").iotId });
  return phone;
}

const { location, ble } = strings.permissionAlert;
test.each([
  ["the location service", { location: false }, location],
  ["Bluetooth", { bluetooth: false }, ble],
])(
  "without %s there is no link: an alert leads to the settings, the banner to another try",
  async (_, off, message) => {
    // The row's object overwrites one switch of the phone's state, for example location with
    // false.
    const phone = await openLamp(({ state }) => void Object.assign(state, off));
    expect(phone.dialog).toMatchObject({ title: "系统提示", message });
    expect(phone.sees("设备连接失败，")).toBe(true);
    // The link isn't even tried while the switch is off.
    expect(phone.calls("Qvmesh.connectMeshDevice")).toEqual([]);

    await phone.press("开启");
    await phone.press("打开"); // in the system's settings
    await phone.tap("去重试");
    expect(phone.sees("设备连接中...")).toBe(true);
    await phone.pass(1000);
    expect(phone.sees("设备连接")).toBe(false);
  },
);

test("a link of which nothing is heard has failed after 30 seconds, and counts when it comes late", async () => {
  // The host call returns nothing and no report follows, so the time limit alone can end the
  // attempt.
  const phone = await openLamp((it) => it.hostAnswers("Qvmesh.connectMeshDevice", () => undefined));
  await phone.pass(29_000);
  expect(phone.sees("设备连接中...")).toBe(true);
  await phone.pass(1000);
  expect(phone.sees("设备连接失败，")).toBe(true);
  // The report comes after the failure is on the screen, and must still clear the banner.
  phone.raise(linkReport("connected"));
  await phone.pass(0);
  expect(phone.sees("设备连接")).toBe(false);
});

// Columns: the cloud's code, the toasts, the page in front afterwards, and whether the panel says
// that there is no network. Code 403 leads back to the main page; the other two leave the panel
// open.
test.each([
  [403, ["当前已没有权限"], "main", false],
  [1004, ["网络不给力"], "SingleLamp", true],
  [500, ["系统罢工啦，请稍后再试"], "SingleLamp", false],
])("a panel that the cloud answers with %d", async (code, toasts, front, isWithoutNetwork) => {
  const phone = await openLamp((it) => it.answer("GET /v3/devices/:iotId/purpose", { code, message: "" }));
  expect([phone.toasts, phone.front, phone.sees("无网络")]).toEqual([toasts, front, isWithoutNetwork]);
});

test("a panel opened without a network can be loaded again", async () => {
  const phone = await openLamp((it) => void (it.state.network = false));
  phone.state.network = true;
  await phone.tap("重新加载");
  expect(phone.sees("绑定智能开关")).toBe(true);
});

describe("a panel that unmounts after the next has opened, as it does when its closing takes time", () => {
  test.each([
    ["of the same bundle", "SingleLamp", "书桌灯"],
    ["of another bundle", "RGBLamp", "电视灯带"],
  ] as const)("ends neither the link nor the store of one %s", async (_, bundle, name) => {
    // The next device is off the cloud as well, so its command has to go over the link that the
    // closing panel might have ended.
    const phone = await openLamp((it) => it.home.device(name).setOnline(false));
    await phone.pass(1000);
    const closing = phone.screens.at(-1)!;
    const next = phone.home.device(name);
    await phone.open(bundle, { iotId: next.iotId });
    await phone.pass(1000);
    // Drawing an empty fragment in the old screen unmounts its page, now that the next one is
    // already open.
    closing.update(React.createElement(React.Fragment));
    await phone.tap("开关");
    expect(phone.calls("Qvmesh.disConnectMeshDevice")).toEqual([]);
    expect(phone.calls("Qvmesh.setDeviceProperties")).toEqual([[next.deviceName, expect.anything()]]);

    await phone.back();
    // Once the second panel closes too, the link must be gone.
    expect(phone.state.mesh).toBe(false);
  });
});

test("a panel shows its own device again when another of its bundle has closed above it", async () => {
  const phone = await openLamp();
  await phone.open("SingleLamp", { iotId: phone.home.device("餐厅吊灯").iotId });
  await phone.tap("返回");
  expect([phone.seesExactly("客厅灯"), phone.sees("加载中")]).toEqual([true, false]);
});

test("the management page never draws the device of its last visit", async () => {
  const phone = await openLamp();
  // This first visit leaves the lamp's data behind in whatever the management pages share.
  for (const step of ["更多", "设备管理"]) await phone.tap(step);
  await phone.open("SingleLamp", { iotId: phone.home.device("餐厅吊灯").iotId });
  await phone.tap("更多");
  // asked for whenever the rows are drawn, also for a single frame
  const rows = jest.spyOn(BaseDeviceManage.prototype, "getInitPageProps");
  // With the answer held back the page has to stay at loading; a row drawn now could come just
  // from the earlier device.
  phone.hold("GET /v1/dc/deviceInfo/:iotId/get");
  await phone.tap("设备管理");
  expect([phone.sees("加载中"), rows.mock.calls]).toEqual([true, []]);
});
