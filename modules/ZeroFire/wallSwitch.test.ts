/*
 * Drives the wall switch bundle on a simulated phone in a simulated home. Each test opens a switch
 * by its card, taps the texts a user would see, and compares the screen with the state of the
 * device and with the requests and host calls made. `openSwitch` is the common start, and
 * `phone.pass` lets time go by so that loads and links can settle.
 */
import { startPhone } from "../../simulator/driver";
import type { Home } from "../../simulator/home/Home";
import { panelOf } from "../../simulator/launcher";

const INFORMATION = "GET /v1/dc/deviceInfo/:iotId/get";
const KEYS = "GET /v1/deviceGroup/:iotId/lamp";
const TIPS = "GET /v1/moduleVersionTips/getTips/:iotId";
const WRITE = "PUT /v1/dc/setDeviceProperty/:iotId";
const CLEAN = "POST /v1/devices/:iotId/config/clean";

/** A switch as its card opens it: the grid for "厨房开关" and "书房开关", which only the mesh reaches; else the first key. */
async function openSwitch(name: string, prepare?: (home: Home) => void) {
  const phone = await startPhone({ home: prepare });
  // `params` come last and win over those of the card, so `{ deviceEntity: false }` opens a key's
  // panel where the card would open the grid.
  const open = async (other: string, params?: object) => {
    await phone.open("ZeroFire", { ...panelOf(phone.home.device(other)).params, ...params });
    await phone.pass(1000);
  };
  await phone.open("mine"); // the first bundle never closes
  await open(name);
  return { phone, open, device: phone.home.device(name) };
}

/**
 * Gives a `prepare` for `openSwitch`, so the device is already offline when its panel first loads.
 */
const offline = (name: string) => (home: Home) => home.device(name).setOnline(false);

test.each([
  ["卫生间开关", "PowerSwitch_1", true],
  ["床边开关", "PowerSwitch", true],
  ["床边开关", "PowerSwitch", false],
])("%s switches %s and follows the hand; online: %s", async (name, element, isOnline) => {
  const { phone, device } = await openSwitch(name, isOnline ? undefined : offline(name));
  await phone.tap("开关");
  expect([device.properties.get(element), phone.value("开关")]).toEqual([1, true]);
  // Online the command is one cloud request. Offline it goes over the mesh, and the count is
  // `Number(false)`, 0.
  expect(phone.requests(WRITE)).toHaveLength(Number(isOnline));
  // The hand at the switch: the device reports 0 by itself, and the button has to follow.
  device.report({ [element]: 0 });
  await phone.pass(500);
  expect(phone.value("开关")).toBe(false);

  // Both ways are made to fail, so the same lines serve the online and the offline rows. The
  // button falls back to off without a toast.
  phone.answer(WRITE, { code: 9201, message: "设备离线" });
  phone.hostAnswers("Qvmesh.setDeviceProperties", { code: 100 });
  await phone.tap("开关");
  expect([phone.value("开关"), phone.toasts]).toEqual([false, []]);
});

test("a key has either a lamp or partners, and its timers need the cloud", async () => {
  // This key has a lamp and is offline, which gives the first two toasts. The bedside switch has
  // partners and is online: it gives the third, and its timer page opens.
  const { phone, open } = await openSwitch("主卧门口开关", offline("主卧门口开关"));
  expect(phone.sees("主卧吊灯")).toBe(true);
  for (const row of ["多控关联", "定时"]) await phone.tap(row);
  await phone.tap("返回");
  await open("床边开关");
  await phone.tap("绑定智能灯");
  expect(phone.toasts).toEqual(["已绑定智能灯，不支持多控关联", "设备已离线", "已多控关联，不支持绑定智能灯"]);
  await phone.tap("定时");
  expect(phone.route).toMatchObject({ name: "TimingListPage", params: { elementId: "PowerSwitch" } });
});

test("a visitor switches a key, and finds nothing else but '设备管理'", async () => {
  const { phone, device } = await openSwitch("厨房开关", (home) => (home.role = 2));
  // Keeps the order of its own list, so the expected arrays follow that and not the layout of the
  // page.
  const offered = () =>
    ["它的名称", "设备管理", "网关连接", "指示灯管理", "固件升级", "清除配置数据", "定时"].filter((text) =>
      phone.sees(text),
    );
  await phone.tap("更多");
  expect(offered()).toEqual(["设备管理"]);
  await phone.back();
  await phone.tap("排气扇");
  await phone.tap("开关");
  // On the key's panel even the timer row is gone, yet the power button still writes 1.
  expect([offered(), device.properties.get("PowerSwitch_3")]).toEqual([[], 1]);
  await phone.tap("更多");
  expect(offered()).toEqual(["设备管理"]);
});

test("the grid doesn't ask how to wake the switch: only a change of room needs that, and the whole switch has none", async () => {
  const { phone } = await openSwitch("厨房开关");
  // The grid's store overrides `getActivationTips` with an empty method, so no request goes out
  // until a key's panel opens.
  expect([phone.route.name, phone.requests(TIPS)]).toEqual(["ZeroFireDevicePage", []]);
  await phone.tap("排气扇");
  expect(phone.requests(TIPS)).toHaveLength(1);
});

test("the grid shows new names, of a key and of the switch", async () => {
  const { phone, device } = await openSwitch("厨房开关", (home) => (home.device("厨房开关").elements[0]!.name = ""));
  // The first key has an empty name, which the grid shows as "未设置". The taps lead through its
  // panel and settings to the name dialog.
  for (const target of ["未设置", "更多", "它的名称"]) await phone.tap(target);
  await phone.press("确认", "吸顶灯");
  // Two steps back, from settings to panel to grid, where the focus reloads the keys.
  for (const target of ["返回", "返回"]) await phone.tap(target);
  expect([phone.route.name, phone.sees("吸顶灯")]).toEqual(["ZeroFireDevicePage", true]);

  await phone.tap("更多");
  await phone.tap("它的名称");
  // An empty name brings the toast and isn't saved, so the dialog is opened again for a real one.
  await phone.press("确认", "");
  await phone.tap("它的名称");
  await phone.press("确认", "灶台开关");
  expect([phone.toasts, device.nickName, phone.count("灶台开关")]).toEqual([["请输入设备名称"], "灶台开关", 2]);
  // The second way to rename, through the manage page, has to reach the same texts as the first.
  for (const target of ["设备管理", "它的名称"]) await phone.tap(target);
  await phone.press("确认", "门边开关");
  await phone.back();
  expect(phone.count("门边开关")).toBe(2);
});

test("a load of the grid that began before a rename was saved doesn't bring the old name back", async () => {
  const { phone } = await openSwitch("厨房开关");
  for (const target of ["更多", "它的名称"]) await phone.tap(target);
  // The load asks for the device information first and for the keys after it. Held at the keys, it
  // has already read the old name while the save is still waiting. The save is then released
  // first, so the stale load is the last to arrive.
  const [saving, loading] = [phone.hold("PUT /v1/dc/deviceInfo/:iotId/set"), phone.hold(KEYS)];
  await phone.press("确认", "灶台开关");
  await phone.back();
  for (const late of [saving, loading]) {
    late.release();
    await phone.pass(100);
  }
  expect([phone.sees("灶台开关"), phone.sees("厨房开关")]).toEqual([true, false]);
});

test.each([
  ["厨房开关", "the grid, through the cloud"],
  ["书房开关", "the grid, over the mesh"],
  ["玄关开关", "a key"],
])("the indicator light of %s is set from %s", async (name) => {
  const { phone, device } = await openSwitch(name);
  await phone.tap("更多");
  await phone.tap("指示灯管理");
  // The light starts on, so one tap takes it to 0.
  expect([device.properties.get("IndicatorLight"), phone.value("指示灯管理")]).toEqual([0, false]);
  // Without power neither cloud nor mesh gets through, so the second tap has to fall back to off,
  // without a toast.
  device.setPower(false);
  await phone.tap("指示灯管理");
  expect([phone.value("指示灯管理"), phone.toasts]).toEqual([false, []]);
});

test("the light stays as it was set when the grid learns nothing of it on return; unknown, the switch counts as offline", async () => {
  const { phone, open } = await openSwitch("厨房开关");
  // Given as a function because the failure has to last for the reload on return and for the
  // opening at the end.
  phone.answer("GET /v2/devices/:iotId", () => ({ code: 400 }));
  await phone.tap("更多");
  await phone.tap("指示灯管理");
  await phone.tap("返回");
  await phone.tap("更多");
  // The failed reload keeps the online status known before, so no link is started. A fresh opening
  // has no such status, begins as "OFFLINE" and links over the mesh.
  expect([phone.value("指示灯管理"), phone.state.mesh]).toEqual([false, false]);
  await open("厨房开关");
  expect([phone.sees("排气扇"), phone.state.mesh]).toEqual([true, true]);
});

test.each(["返回", "the back key"])(
  "%s keeps the link for the grid below a key, and drops it with the bundle",
  async (way) => {
    const { phone, open } = await openSwitch("书房开关");
    const goBack = async () => {
      await (way === "返回" ? phone.tap(way) : phone.back());
      await phone.pass(50);
    };
    await phone.tap("壁灯");
    await phone.pass(1000);
    await goBack();
    // Going back from the key must not even call for a disconnect; a link dropped and made again
    // would pass a check of the state alone.
    expect([phone.route.name, phone.calls("Qvmesh.disConnectMeshDevice")]).toEqual(["ZeroFireDevicePage", []]);
    await phone.pass(1000);
    await goBack();
    expect([phone.front, phone.state.mesh]).toEqual(["mine", false]);

    // Now the key's panel is the first page, with no grid below it, so its own back ends the link.
    await open("书房开关", { deviceEntity: false });
    expect([phone.route.name, phone.state.mesh]).toEqual(["ZeroFireDetailPage", true]);
    await goBack();
    expect([phone.front, phone.state.mesh]).toEqual(["mine", false]);
  },
);

test("saving a binding's name closes key and grid, and with them the link", async () => {
  const { phone } = await openSwitch("书房开关");
  await phone.tap("壁灯");
  await phone.pass(1000);
  for (const target of ["绑定智能灯", "客厅灯"]) await phone.tap(target);
  await phone.pass(1000);
  for (const target of ["下一步", "保存"]) await phone.tap(target);
  // Two pages close at once here, and the link must still end although nobody pressed back on the
  // grid.
  expect([phone.front, phone.state.mesh]).toEqual(["mine", false]);
});

test("a link that doesn't come ends after 30 s, and can be tried again", async () => {
  const { phone } = await openSwitch("书房开关");
  await phone.tap("更多");
  // The link is lost while the settings page covers the grid. The host then gives no result for
  // the next attempt, so the grid is found connecting on return.
  phone.raise({
    event: "qv_mesh_event",
    type: "",
    message: { type: "connectStatus", result: { data: "disconnected" } },
  });
  phone.hostAnswers("Qvmesh.connectMeshDevice", undefined);
  await phone.back();
  expect(phone.sees("设备连接中...")).toBe(true);
  // Just past the 30 s limit, after which the banner offers the retry.
  await phone.pass(31_000);
  await phone.tap("去重试");
  await phone.pass(1000);
  expect(phone.sees("设备连接")).toBe(false);
});

// These two requests are the ones the record can't do without. A failure of the third, for status
// and properties, is caught in `askRecord` and wouldn't bring up the retry.
test.each([INFORMATION, KEYS])(
  "when %s fails, the grid offers a retry and nothing of the switch before",
  async (request) => {
    const { phone, open } = await openSwitch("厨房开关");
    await phone.tap("返回");
    phone.answer(request, { code: 400 });
    await open("书房开关");
    // Has no effect, as the settings open only once the record is loaded; the route below proves
    // it.
    await phone.tap("更多");
    expect([phone.route.name, phone.sees("厨房开关")]).toEqual(["ZeroFireDevicePage", false]);
    await phone.tap("重新加载");
    expect(phone.sees("书架灯")).toBe(true);
  },
);

describe("clearing", () => {
  const clear = async (phone: Awaited<ReturnType<typeof startPhone>>) => {
    for (const target of ["更多", "清除配置数据"]) await phone.tap(target);
    expect(phone.sees("1、绑定的智能灯")).toBe(true);
    await phone.tap("确认");
    await phone.pass(4000);
  };

  test.each([
    [false, false],
    [true, false],
    [true, true],
  ])("frees the keys and removes the timers; linked: %s, from the grid: %s", async (isLinked, deviceEntity) => {
    const { phone, open, device } = await openSwitch("主卧门口开关");
    await phone.tap("返回");
    // Borrows the first timer found on another device, so that this switch has one to lose.
    const [timer] = phone.home.devices.flatMap((other) => phone.world.schedules.of(other));
    phone.world.schedules.add(device, timer!.record);
    // Taking the switch offline forces the way over the mesh, where the clearing is a property
    // write instead of a cloud request.
    device.setOnline(!isLinked);
    await open("主卧门口开关", { deviceEntity });
    await clear(phone);
    expect([phone.toasts, phone.loading, phone.world.schedules.of(device)]).toEqual([["清除数据成功"], undefined, []]);
    expect(phone.calls("Qvmesh.setDeviceProperties")).toEqual(
      isLinked ? [[device.deviceName, { RecoveryMode: 4 }]] : [],
    );
    // Both keys are pressed by hand after the clearing: the lamp and the former partner must stay
    // at 0, as nothing ties them to the switch now.
    device.report({ PowerSwitch_1: 1, PowerSwitch_2: 1 });
    const followers = ["主卧吊灯", "床边开关"].map((name) => phone.home.device(name).properties.get("PowerSwitch"));
    expect([followers, device.properties.get("KeyMode_1")]).toEqual([[0, 0], 0]);
    await phone.back();
    expect(phone.sees("主卧吊灯")).toBe(false);
  });

  // The mesh is the only way to this switch, and with all devices out of range that is gone too.
  // Confirming then sends nothing and shows no toast.
  test("does nothing while neither cloud nor phone reaches the switch", async () => {
    const { phone } = await openSwitch("书房开关", (home) =>
      home.devices.forEach((device) => (device.inRange = false)),
    );
    await clear(phone);
    expect([phone.toasts, phone.requests(CLEAN)]).toEqual([[], []]);
  });
});
