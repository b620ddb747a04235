/*
 * Drives the upgrades that the phone carries out over Bluetooth, on a simulated phone with
 * simulated devices. openList reduces the home to the devices a test needs and opens the page; the
 * tests then tap, raise Bluetooth events and let time pass. They judge by the texts on the screen
 * and by the native calls and requests recorded in order. Many hold an answer back and leave the
 * page meanwhile, since a late answer must not start a scan or a dialog.
 */
import { startPhone } from "../../../simulator/driver";
import type { Home } from "../../../simulator/home/Home";
import { bluetoothEvent, scanEvent } from "../../../simulator/phone/events";
import { UserStore } from "../../base/store/UserStore";

type Phone = Awaited<ReturnType<typeof startPhone>>;

const TASKS = "GET /v1/ota/ble/family/:familyId";
const REPORT = "POST /v1/OTAResult";
const SEARCHING = "正在扫描附近的蓝牙设备...";
/** A transfer, and the restart of its device. */
const UPGRADE_MS = 4500;
/**
 * Left to themselves, LAMP, GAS and SWITCH come into range, DOOR sleeps until it is woken, and FAR
 * stays out of range. SWITCH has new firmware for two modules and so gives two tasks.
 */
const [LAMP, GAS, SWITCH, DOOR, FAR] = ["主卧吊灯", "燃气报警器", "厨房开关", "入户门", "露台警号"];

afterEach(() => UserStore.clearData());

/** Only these devices have new firmware; `before` runs before the page opens. */
async function openList(names: string[], before?: (phone: Phone) => unknown) {
  const keepOnly = (home: Home) => {
    // Loops over a copy, because removing from a list while looping over it can skip the next
    // device. Devices without new firmware or outside the mesh stay in the home.
    for (const device of home.devices.slice())
      if (device.newFirmware && device.product.netType === "mesh" && !names.includes(device.nickName))
        home.remove(device);
  };
  const phone = await startPhone({ home: keepOnly });
  await phone.open("family");
  // Runs after the home is open and before the upgrade page is, so that an answer set or held here
  // already meets the page's first request.
  before?.(phone);
  await phone.open("mine", { firstPage: "UpgradeListPage" });
  return phone;
}

/** What stands at the end of a device's row. */
const stateOf = ({ texts }: Phone, name: string, row = 0) => texts[texts.indexOf(name) + 1 + 2 * row];
/**
 * The later of the two calls tells the state. If neither was made, the last entry is undefined and
 * the result is false.
 */
const isScanning = (phone: Phone) =>
  phone.sequence("Qvbluetooth.startScan", "Qvbluetooth.stopScan").at(-1) === "Qvbluetooth.startScan";
/**
 * Names come in the order of the starts, one for each transfer, so a device with two modules
 * appears twice.
 */
const started = (phone: Phone) =>
  phone.calls("Qvbluetooth.startOTA").map(([mac]) => phone.home.device(`${mac as string}`).nickName);

async function upgrade(phone: Phone, name: string, button = "升级") {
  // A device may have a button for each module; this takes the first.
  await phone.in(name).nth(0).tap(button);
  await phone.press("确认");
}

test("devices come into range, and one tap upgrades all of them in turn, module by module", async () => {
  const phone = await openList([LAMP, GAS, SWITCH, DOOR, FAR]);
  // Before any signal has come in, LAMP is out of range, while DOOR offers to be woken regardless
  // of signals.
  expect([LAMP, DOOR].map((name) => stateOf(phone, name))).toEqual(["超出连接范围", "去激活"]);
  await phone.tap("一键升级");
  // With nothing in range the button gives this hint instead of a question.
  expect(phone.toasts).toEqual(["设备超出范围，请确认设备是否通电，靠近设备后重试"]);
  await phone.pass(1000);
  // The second module's state stands two texts after the first's: at the name's index plus 3
  // instead of plus 1.
  expect([stateOf(phone, SWITCH), stateOf(phone, SWITCH, 1), stateOf(phone, FAR)]).toEqual([
    "升级",
    "升级",
    "超出连接范围",
  ]);

  await phone.tap("一键升级");
  await phone.press("确认");
  // One device is upgraded at a time, the others wait, and the scan rests meanwhile.
  expect([stateOf(phone, LAMP), stateOf(phone, GAS), isScanning(phone)]).toEqual(["升级中", "等待中", false]);
  const lamp = phone.home.device(LAMP);
  expect(phone.calls("Qvbluetooth.startOTA")[0]![1]).toMatchObject({
    iotId: lamp.iotId,
    version: "1.0.5",
    sign: 3735928559,
    upgradeMode: "0",
    pid: lamp.product.globalProductId,
  });
  await phone.pass(1500);
  expect([stateOf(phone, LAMP), phone.state.screenStaysOn]).toEqual(["40%", true]);
  await phone.pass(2200);
  expect(stateOf(phone, LAMP)).toBe("安装中");
  // This makes 8.2 s since the start. The lamp was done after 4.5 s, and the switch's first module
  // needs until 9 s, so both its rows still stand; one second later one has gone.
  await phone.pass(UPGRADE_MS);
  expect([phone.count(LAMP), phone.count(SWITCH)]).toEqual([0, 2]);
  await phone.pass(1000);
  expect(phone.count(SWITCH)).toBe(1);

  // Four transfers of 4.5 s take 18 s, and 9.2 s plus 9 s is just beyond that.
  await phone.pass(2 * UPGRADE_MS);
  expect([started(phone), phone.state.screenStaysOn]).toEqual([[LAMP, SWITCH, SWITCH, GAS], false]);
  expect(phone.requests(REPORT)[0]!.body).toEqual({
    iotId: lamp.iotId,
    upgradeResult: 1,
    currentVersion: "1.0.5",
    moduleName: "default",
  });
  expect([lamp.firmwareVersion, phone.home.device(SWITCH).firmwareVersion]).toEqual(["1.0.5", "1.0.6"]);
  // With the queue empty the scan runs again, and the mesh link was never cut for any of it.
  expect([isScanning(phone), phone.calls("Qvmesh.disConnectMeshDevice")]).toEqual([true, []]);
});

test("a signal counts down to -80, is forgotten after 20 s, and the scan ends when all are seen", async () => {
  const phone = await openList([LAMP, FAR], ({ home }) => (home.device(LAMP).inRange = false));
  const see = async (name: string, rssi: number) => {
    // The name is sent in lower case, so finding the device must not depend on the case.
    phone.raise(scanEvent({ devicename: phone.home.device(name).deviceName.toLowerCase(), pid: "1", rssi }));
    await phone.pass(0);
  };
  await see(FAR, -81);
  expect(stateOf(phone, FAR)).toBe("超出连接范围");
  await see(FAR, -80);
  // The signal isn't dropped the moment it is 20 s old: after 21 s the row is still ready, after
  // 41 s it no longer is.
  await phone.pass(21_000);
  expect(stateOf(phone, FAR)).toBe("升级");
  await phone.pass(20_000);
  expect(stateOf(phone, FAR)).toBe("超出连接范围");
  await see(FAR, -50);
  // FAR alone isn't enough to end the scan, as LAMP hasn't been seen.
  expect(isScanning(phone)).toBe(true);
  await see(LAMP, -50);
  // Once the scan has ended no signal can be renewed, so the old ones must not expire: FAR is
  // still ready after 60 s.
  await phone.pass(60_000);
  expect([isScanning(phone), stateOf(phone, FAR)]).toEqual([false, "升级"]);
});

test("a room shows its own tasks; one without a room stands under all only", async () => {
  const task = { deviceName: "AA", moduleName: "default", lowPowerDevice: 1 };
  const tasks = [
    { ...task, iotId: "a", deviceNickName: "甲", room: { roomId: 7, roomName: "阁楼" } },
    { ...task, iotId: "b", deviceNickName: "乙", room: null },
  ];
  const phone = await openList([], (it) => it.answer(TASKS, { code: 200, result: { tasks } }));
  // Both tasks belong to sleeping devices, so there is neither a button for all nor a scan.
  expect([phone.count("去激活"), phone.count("一键升级"), isScanning(phone)]).toEqual([2, 0, false]);
  await phone.tap("阁楼");
  expect([phone.count("甲"), phone.count("乙")]).toEqual([1, 0]);
});

test("a failure is reported and a time-out isn't; the queue goes on, and both tasks wait again", async () => {
  const phone = await openList([LAMP, GAS], ({ home }) => {
    home.device(LAMP).whenUpgraded = "fails";
    home.device(GAS).whenUpgraded = "silent";
  });
  await phone.pass(1000);
  await upgrade(phone, LAMP);
  await upgrade(phone, GAS);
  // Both tasks are upgrading or queued, which leaves nothing for the button to take.
  expect(phone.count("一键升级")).toBe(0);
  await phone.pass(UPGRADE_MS);
  // A result with code 200 doesn't end the task by itself: the row still says it is upgrading 590
  // s later.
  const result = { code: 200, deviceName: phone.home.device(GAS).deviceName.toLowerCase() };
  phone.raise(bluetoothEvent({ key: "BLE_OTA_MESSAGE", type: "result", mac: "", result }));
  await phone.pass(590_000);
  // LAMP failed long ago, but its signal expired while GAS was being upgraded without a scan. It
  // is ready again once GAS has been given up after about 600 s.
  expect([stateOf(phone, LAMP), stateOf(phone, GAS)]).toEqual(["超出连接范围", "升级中"]);
  await phone.pass(10_000);
  expect(phone.toasts).toEqual(["升级失败", "升级失败"]);
  // Only LAMP's failure is reported, with its error code. The time-out shows the same toast but
  // leads to a cancelOTA instead of a report.
  expect(phone.requests(REPORT).map(({ body }) => body)).toMatchObject([{ upgradeResult: 2, errorCode: 105 }]);
  expect([phone.calls("Qvbluetooth.cancelOTA").length, stateOf(phone, LAMP)]).toEqual([1, "升级"]);
});

test("a device that sleeps is woken first, and never queues", async () => {
  const phone = await openList([LAMP, DOOR]);
  await phone.pass(1000);
  await upgrade(phone, LAMP);
  await phone.tap("去激活");
  // A sleeping device doesn't join the queue: the tap is turned down with a toast, and no question
  // is asked.
  expect([phone.toasts, phone.dialog]).toEqual([["当前有其他任务正在升级，请稍候重试"], undefined]);
  await phone.pass(UPGRADE_MS);
  await upgrade(phone, DOOR, "去激活");
  // The instructions for waking follow shortly after the first confirmation, and the transfer
  // starts when the user says that the device is awake.
  await phone.pass(300);
  expect(phone.dialog).toMatchObject({ title: "提示", message: expect.stringContaining("短按设备上任一按键三下") });
  phone.home.device(DOOR).awake = true;
  await phone.press("已激活");
  await phone.pass(UPGRADE_MS);
  expect([started(phone), phone.count("暂无可升级设备")]).toEqual([[LAMP, DOOR], 1]);
});

test.each(["云端升级", "升级记录", "返回"])("%s warns during an upgrade, and then calls all off", async (way) => {
  const phone = await openList([LAMP, GAS]);
  await phone.pass(1000);
  await phone.tap("一键升级");
  await phone.press("确认");
  await phone.tap(way);
  // A no must leave the transfer untouched: one second later it stands at 20%.
  await phone.press("取消");
  await phone.pass(1000);
  expect(stateOf(phone, LAMP)).toBe("20%");
  await phone.tap(way);
  await phone.press("确认");
  // Both transfers would need 9 s, so 13.5 s would show GAS starting or a result being reported if
  // the queue had gone on.
  await phone.pass(3 * UPGRADE_MS);
  expect([started(phone), phone.requests(REPORT), isScanning(phone)]).toEqual([[LAMP], [], false]);
  expect(phone.home.device(LAMP).firmwareVersion).toBe("1.0.2");
});

test("however quickly the records are opened and left, the scan runs exactly while the list is in front", async () => {
  const phone = await openList([FAR]);
  for (let i = 0; i < 2; i++) {
    await phone.tap("升级记录");
    expect(isScanning(phone)).toBe(false);
    await phone.back();
    expect(isScanning(phone)).toBe(true);
  }
});

test("below another bundle nothing is looked for, not even when the list comes or the app returns", async () => {
  const phone = await openList([FAR]);
  await phone.open("mine", { firstPage: "MineSettingPage" });
  expect(isScanning(phone)).toBe(false);
  // The app's return asks for a scan, but the page is covered by the other bundle and must wait
  // until it is in front.
  phone.foreground();
  await phone.pass(1000);
  expect(isScanning(phone)).toBe(false);
  await phone.back();
  await phone.pass(1000);
  expect(isScanning(phone)).toBe(true);

  // The list is held until another bundle lies above, so its arrival happens while the page is
  // covered.
  const late = phone.hold(TASKS);
  await phone.tap("云端升级");
  await phone.tap("本地升级");
  await phone.open("family");
  late.release();
  await phone.pass(1000);
  expect(isScanning(phone)).toBe(false);
});

describe.each(["云端升级", "返回"])("after %s", (way) => {
  test("a late list starts no scan", async () => {
    // The placeholder is replaced inside openList, before the page opens, so the held request is
    // the page's own first one.
    let late = { release() {} };
    const phone = await openList([LAMP], (it) => (late = it.hold(TASKS)));
    await phone.tap(way);
    late.release();
    await phone.pass(1000);
    expect(phone.calls("Qvbluetooth.startScan")).toEqual([]);
  });

  // With the location on, the answer would lead to a scan, and with it off to a dialog. Neither
  // may come once the user has left.
  test.each([true, false])("a late answer about the location (%s) starts no scan and no dialog", async (isOn) => {
    let late = { release() {} };
    const phone = await openList([LAMP], (it) => {
      it.state.location = isOn;
      late = it.hold("RTNQVUtil.isGPSEnabled");
    });
    await phone.tap(way);
    late.release();
    await phone.pass(1000);
    expect([phone.calls("Qvbluetooth.startScan"), phone.dialog]).toEqual([[], undefined]);
  });

  test("the dialog that was about to come stays away", async () => {
    const phone = await openList([LAMP], ({ state }) => (state.bluetooth = false));
    await phone.tap(way);
    // The dialog about Bluetooth takes no more than 300 ms to come, so a second without it shows
    // that it was called off.
    await phone.pass(1000);
    expect(phone.dialog).toBeUndefined();
  });
});

test("a scan that still waits for its permissions doesn't disturb an upgrade that was confirmed meanwhile", async () => {
  let late = { release() {} };
  // The scan waits for the answer about the location while DOOR is confirmed and woken. Released
  // during the transfer, that answer must not start the scan any more.
  const phone = await openList([LAMP, DOOR], (it) => (late = it.hold("RTNQVUtil.isGPSEnabled")));
  phone.home.device(DOOR).awake = true;
  await upgrade(phone, DOOR, "去激活");
  await phone.pass(300);
  await phone.press("已激活");
  late.release();
  await phone.pass(500);
  expect([started(phone), phone.calls("Qvbluetooth.startScan")]).toEqual([[DOOR], []]);
});

test("Bluetooth that is off is offered, and the scan begins when the user is back from the settings", async () => {
  const phone = await openList([LAMP], ({ state }) => (state.bluetooth = false));
  await phone.pass(300);
  expect(phone.dialog).toMatchObject({ title: "提示", message: "当前手机蓝牙关闭，是否打开以扫描附近设备?" });
  expect(phone.count(SEARCHING)).toBe(0);
  await phone.press("开启");
  await phone.press("打开");
  // Coming back to the app is what asks for the scan again; no tap on the page is needed.
  phone.foreground();
  await phone.pass(100);
  expect(phone.count(SEARCHING)).toBe(1);
  await phone.pass(1000);
  expect([stateOf(phone, LAMP), phone.count(SEARCHING)]).toEqual(["升级", 0]);
});

test("a list that fails offers a retry; a row confirmed while the list loads anew goes on", async () => {
  const phone = await openList([LAMP], (it) => it.answer(TASKS, { code: 400, message: "" }));
  // A failed list must not look like an empty one.
  expect(phone.count("暂无可升级设备")).toBe(0);
  await phone.tap("重新加载");
  await phone.pass(1000);
  await phone.tap("云端升级");
  // The rows of the earlier list stay usable while the new one is held. When it arrives it must
  // not displace the transfer, which goes on to 20%.
  const late = phone.hold(TASKS);
  await phone.tap("本地升级");
  await upgrade(phone, LAMP);
  late.release();
  await phone.pass(1000);
  expect(stateOf(phone, LAMP)).toBe("20%");
});

test("the system's back key warns during an upgrade too, but not from a bundle that lies above", async () => {
  const phone = await openList([LAMP]);
  await phone.pass(1000);
  await upgrade(phone, LAMP);
  await phone.open("mine", { firstPage: "MineSettingPage" });
  // This closes the bundle above, so the page below must not take the key for its own and ask.
  await phone.back();
  await phone.pass(500);
  expect([phone.route.name, phone.dialog]).toEqual(["UpgradeListPage", undefined]);
  await phone.back();
  await phone.press("取消");
  await phone.pass(UPGRADE_MS);
  expect(phone.toasts).toEqual(["升级成功"]);
  await phone.back();
  await phone.pass(1000);
  // The transfer has ended, so the same key now leaves without a question.
  expect([phone.front, phone.dialog]).toEqual(["family", undefined]);
});
