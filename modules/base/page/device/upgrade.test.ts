/*
 * Tests the firmware upgrade page over the three ways an upgrade can run: from the phone over
 * Bluetooth, by the cloud with pushes, and by Alibaba's platform, which the page has to ask. The
 * product's `netType` selects between the latter two, and the simulated device's `whenUpgraded`
 * decides how the upgrade ends. The tests then let simulated time pass and compare the page, the
 * toasts, the calls to the host and the device's firmware version. Many of them break the usual
 * order, with a page left, a phone asleep or an answer that comes late.
 */
import { startPhone } from "../../../../simulator/driver";
import type { Device } from "../../../../simulator/home/Device";
import type { UpgradeCourse } from "../../../../simulator/home/upgrade";
import { gasSensor } from "../../../../simulator/home/products/sensors";
import { upgradePush } from "../../../../simulator/phone/events";

const NAME = "阁楼报警器";

/** The upgrade page of a device, opened as a user opens it. */
async function openUpgrade(prepare: (device: Device) => void = () => {}, product = gasSensor) {
  const phone = await startPhone({
    home: (home) => prepare(home.add(product, { name: NAME, newFirmware: "1.0.3" })),
  });
  const device = phone.home.device(NAME);
  await phone.open("Sensor", { iotId: device.iotId });
  await phone.tap("更多");
  await phone.tap("固件升级");
  return { phone, device };
}

/**
 * Makes a `prepare` for `openUpgrade` that fixes the outcome in advance; a test may still change
 * `whenUpgraded` later, for a second attempt.
 */
const goes = (course: UpgradeCourse) => (device: Device) => void (device.whenUpgraded = course);

describe("by the phone", () => {
  // Returns right after the confirmation, with the upgrade under way, so that the tests decide how
  // much time passes next.
  const openStarted = async (course: UpgradeCourse = "succeeds") => {
    const { phone, device } = await openUpgrade(goes(course));
    await phone.in(NAME).tap("升级");
    await phone.press("确定");
    return { phone, device };
  };

  test("the page follows the firmware to its device, and tells the cloud what has come of it", async () => {
    const { phone, device } = await openStarted();
    expect(phone.calls("Qvmesh.disConnectMeshDevice")).toHaveLength(1);
    expect(phone.calls("Qvbluetooth.startOTA")).toMatchObject([
      [device.deviceName, { iotId: device.iotId, version: "1.0.3", sign: 3735928559, upgradeMode: 0 }],
    ]);
    // A set keeps the order in which texts were first seen, so the comparison below checks their
    // sequence as well as their presence. The loop looks 45 times at steps of 100 ms, 4.5 seconds
    // in all.
    const seen = new Set<string>();
    for (let i = 0; i < 45; i++) {
      for (const text of ["升级中", "50%", "安装中"]) if (phone.in(NAME).sees(text)) seen.add(text);
      await phone.pass(100);
    }
    expect([...seen]).toEqual(["升级中", "50%", "安装中"]);
    expect(phone.toasts).toContain("升级成功");
    expect(phone.sees(NAME)).toBe(false);
    expect(device.firmwareVersion).toBe("1.0.3");
    expect(phone.requests("POST /v1/OTAResult").map(({ body }) => body)).toEqual([
      { iotId: device.iotId, upgradeResult: 1, currentVersion: "1.0.3", moduleName: "default" },
    ]);
  });

  test("after a failure the user can try again", async () => {
    const { phone, device } = await openStarted("fails");
    await phone.pass(5000);
    expect(phone.toasts).toContain("升级失败");
    expect(phone.requests("POST /v1/OTAResult").map(({ body }) => body)).toEqual([
      { iotId: device.iotId, upgradeResult: 2, errorCode: 105, message: "固件校验失败", moduleName: "default" },
    ]);
    // The same page is used for the second attempt, so nothing left over from the failure may
    // block it.
    device.whenUpgraded = "succeeds";
    await phone.in(NAME).tap("升级");
    await phone.press("确定");
    await phone.pass(5000);
    expect(device.firmwareVersion).toBe("1.0.3");
  });

  test("a device that says nothing more is given up when its time is over", async () => {
    const { phone, device } = await openStarted("silent");
    // Brackets the limit: after 599 seconds nothing is cancelled, one second later, at ten
    // minutes, the phone gives up. The user is told of a failure, but no result goes to the cloud.
    await phone.pass(599_000);
    expect(phone.calls("Qvbluetooth.cancelOTA")).toEqual([]);
    await phone.pass(1000);
    expect(phone.calls("Qvbluetooth.cancelOTA")).toEqual([[device.deviceName]]);
    expect(phone.toasts).toContain("升级失败");
    expect(phone.requests("POST /v1/OTAResult")).toEqual([]);
  });

  test("leaving ends it, so the back key and the back arrow ask first", async () => {
    const { phone, device } = await openStarted();
    // The two ways out are tested with opposite answers: the back key is refused and the upgrade
    // runs on, the arrow is confirmed and the upgrade is cancelled.
    await phone.back();
    await phone.press("取消");
    expect(phone.calls("Qvbluetooth.cancelOTA")).toEqual([]);
    await phone.tap("返回");
    await phone.press("确定");
    await phone.pass(5000);
    expect(phone.sees("更多设置")).toBe(true);
    expect(phone.calls("Qvbluetooth.cancelOTA")).toEqual([[device.deviceName]]);
    expect(device.firmwareVersion).toBe("1.0.2");
  });

  // Refusing lets the first device finish at 1.0.3 and keeps the second from being offered an
  // upgrade. Agreeing leaves the first at 1.0.2 and opens the way for the second.
  test.each([
    ["取消", "1.0.3", false],
    ["确定", "1.0.2", true],
  ])(
    "it runs on below another panel; who would upgrade that device too is asked first, and answers %s",
    async (answer, version, opens) => {
      const { phone, device } = await openStarted();
      const other = "燃气报警器";
      await phone.open("Sensor", { iotId: phone.home.device(other).iotId });
      await phone.tap("更多");
      await phone.tap("固件升级");
      expect(phone.calls("Qvbluetooth.cancelOTA")).toEqual([]);
      expect(phone.dialog?.message).toBe("正在升级中，请不要切换其他页面，否则会导致升级失败");
      expect(phone.sees(NAME)).toBe(false);
      await phone.press(answer);
      await phone.pass(5000);
      expect([device.firmwareVersion, phone.in(other).seesExactly("升级")]).toEqual([version, opens]);

      // Goes back until one screen is left, the first device's upgrade page. It offers the upgrade
      // again if that was broken off, and no longer if it succeeded, so `opens` serves for both
      // devices.
      while (phone.screens.length > 1) await phone.tapSlowly("返回");
      expect([phone.route.name, phone.in(NAME).seesExactly("升级")]).toEqual(["OTAUpgradePage", opens]);
    },
  );

  test("who has left before he agrees to break it off breaks nothing off", async () => {
    const { phone, device } = await openStarted();
    await phone.open("Sensor", { iotId: phone.home.device("燃气报警器").iotId });
    await phone.tap("更多");
    await phone.tap("固件升级");
    await phone.back();
    // The question outlives the page that asked it. Agreeing now must have no effect, and the
    // first device's upgrade reaches 1.0.3.
    await phone.press("确定");
    await phone.pass(5000);
    expect([phone.route.name, device.firmwareVersion]).toEqual(["DeviceMoreSet", "1.0.3"]);
  });

  test("the panel of a device that the phone reached over the mesh offers to link again", async () => {
    // With the device offline for the cloud, the second that passes next gives the phone time to
    // link over the mesh. The upgrade ends that link, and the panel must offer to restore it.
    const { phone } = await openUpgrade((device) => void (device.online = false));
    await phone.pass(1000);
    await phone.in(NAME).tap("升级");
    await phone.press("确定");
    await phone.pass(5000);
    await phone.tapSlowly("返回", "返回");
    expect([phone.route.name, phone.sees("去重试")]).toEqual(["DeviceDetailPage", true]);
  });

  test("a device that sleeps is woken first", async () => {
    const { phone, device } = await openUpgrade(undefined, { ...gasSensor, isLowPower: true });
    await phone.tap("去激活");
    await phone.press("确定");
    await phone.pass(300);
    expect(phone.dialog).toMatchObject({ title: "提醒", message: expect.stringContaining("短按设备上任一按键三下") });
    // The device has to be awake before the user says so, as the upgrade goes on from that answer.
    device.awake = true;
    await phone.press("已激活");
    await phone.pass(5000);
    expect(device.firmwareVersion).toBe("1.0.3");
  });

  test.each([
    ["location", "当前未授权定位权限，是否打开以扫描附近设备?", "LOCATION"],
    ["bluetooth", "当前手机蓝牙关闭，是否打开以扫描附近设备?", ""],
  ] as const)("without %s nothing begins, and an alert leads to the settings", async (service, message, setting) => {
    const { phone } = await openUpgrade();
    // Switched off after the page has opened, so that the attempt to upgrade is what runs into it.
    phone.state[service] = false;
    await phone.in(NAME).tap("升级");
    await phone.press("确定");
    await phone.pass(300);
    expect(phone.dialog).toMatchObject({ title: "提醒", message });
    await phone.press("开启");
    expect(phone.calls("RTNQVUtil.openSystemSetting")).toEqual([[setting]]);
    expect(phone.calls("Qvbluetooth.startOTA")).toEqual([]);
    expect(phone.in(NAME).sees("升级中")).toBe(false);
  });
});

test("who leaves while the system asks for permissions starts nothing", async () => {
  const { phone } = await openUpgrade();
  phone.state.permissions.bluetooth = false;
  await phone.in(NAME).tap("升级");
  await phone.press("确定");
  // Kept before the user goes back, because the title is compared afterwards. The permission is
  // then granted when the page that asked for it has gone.
  const system = phone.dialog;
  await phone.back();
  expect(system?.title).toBe("允许使用蓝牙吗？");
  await phone.press("允许");
  await phone.pass(1000);
  expect(phone.calls("Qvbluetooth.startOTA")).toEqual([]);
});

test("a late list of tasks doesn't land on the next device", async () => {
  const TASKS = "GET /v3/ota/devices/:iotId";
  const phone = await startPhone({ home: (home) => void home.add(gasSensor, { name: NAME, newFirmware: "1.0.3" }) });
  await phone.open("Sensor", { iotId: phone.home.device(NAME).iotId });
  await phone.tap("更多");
  // Holds the first device's list until the second device's page is open. The two requests counted
  // below show that both pages asked, and the first list must not put its device on the second
  // page.
  const late = phone.hold(TASKS);
  await phone.tap("固件升级");
  await phone.back();
  await phone.open("Sensor", { iotId: phone.home.device("烟雾报警器").iotId });
  await phone.tap("更多");
  await phone.tap("固件升级");
  late.release();
  await phone.pass(100);
  expect(phone.requests(TASKS)).toHaveLength(2);
  expect(phone.sees(NAME)).toBe(false);
});

describe("by the cloud", () => {
  // This `netType` hands the upgrade to the cloud: the tap starts it without a confirmation, and a
  // toast says that the task was handed out.
  const byCloud = { ...gasSensor, netType: "wifi" as const };

  test.each([
    ["succeeds", "升级成功", "1.0.3"],
    ["fails", "升级失败", "1.0.2"],
  ] as const)("pushes tell how far it is, and whether it %s", async (course, toast, version) => {
    const { phone, device } = await openUpgrade(goes(course), byCloud);
    await phone.in(NAME).tap("升级");
    expect(phone.toasts).toContain("任务已分发");
    await phone.pass(1500);
    expect(phone.value("升级进度")).toBe(40);
    await phone.pass(5000);
    expect(phone.toasts).toContain(toast);
    expect(device.firmwareVersion).toBe(version);
    // A device that was upgraded leaves the page, while one whose upgrade failed stays there to be
    // tried again.
    expect(phone.sees(NAME)).toBe(course === "fails");
  });

  test.each([
    ["succeeds", "sleeps", "1.0.3"],
    ["fails", "sleeps", "1.0.2"],
    ["succeeds", "has no network", "1.0.3"],
  ] as const)(
    "it %s while the phone %s and hears nothing: right after that the page knows",
    async (course, gap, version) => {
      const { phone, device } = await openUpgrade(goes(course), byCloud);
      await phone.in(NAME).tap("升级");
      await phone.pass(1000);
      // The network is off in all three cases, so no push gets through during the minute in which
      // the upgrade ends. Where the phone doesn't sleep, the return of the network is the one sign
      // that the page has to ask again.
      if (gap === "sleeps") phone.background();
      phone.state.network = false;
      await phone.pass(60_000);
      phone.state.network = true;
      if (gap === "sleeps") phone.foreground();
      await phone.pass(100);
      expect(device.firmwareVersion).toBe(version);
      expect(phone.sees("升级中")).toBe(false);
      expect(phone.sees(NAME)).toBe(course === "fails");
    },
  );

  test("a push whose status is null tells of progress", async () => {
    const { phone, device } = await openUpgrade(goes("silent"), byCloud);
    await phone.in(NAME).tap("升级");
    // The push must name the task that the page started, so its id is taken from the confirming
    // request.
    const [{ taskId }] = (phone.requests("POST /v2/ota/confirm")[0]!.body as { devices: [{ taskId: string }] }).devices;
    // The cast lets a null status past the types; the step of 57 must still reach the progress
    // bar.
    phone.raise(upgradePush(device, { taskId, step: 57, status: null } as never));
    await phone.pass(0);
    expect(phone.value("升级进度")).toBe(57);
  });

  test("it goes on without the page, which finds it again", async () => {
    const { phone, device } = await openUpgrade(undefined, byCloud);
    await phone.in(NAME).tap("升级");
    await phone.tap("返回");
    // Long enough for some progress but too short for the end, so the reopened page must find a
    // running upgrade, not a finished one.
    await phone.pass(1400);
    await phone.tap("固件升级");
    expect(phone.value("升级进度")).toBeGreaterThan(0);
    await phone.pass(5000);
    expect(device.firmwareVersion).toBe("1.0.3");
  });
});

describe("by Alibaba's platform", () => {
  const byPlatform = { ...gasSensor, netType: "cloud" as const };
  // All requests to the platform go through one host function, whose first argument is the path;
  // this picks out the calls to one path.
  const calls = (phone: Awaited<ReturnType<typeof startPhone>>, path: string) =>
    phone.calls("Qvaliiot.request").filter(([asked]) => asked === path);
  const PROGRESS = "/living/ota/progress/get";
  const CANCEL = "/living/ota/cancel";

  test.each([
    ["succeeds", "升级成功", "1.0.3"],
    ["fails", "升级失败", "1.0.2"],
  ] as const)("it is asked each second, and the page shows whether it %s", async (course, toast, version) => {
    const { phone, device } = await openUpgrade(goes(course), byPlatform);
    // Here the cloud's list of tasks isn't asked for, as the platform is the source.
    expect(phone.requests("GET /v3/ota/devices/:iotId")).toEqual([]);
    await phone.in(NAME).tap("升级");
    expect(phone.toasts).toContain("任务已分发");
    await phone.pass(2000);
    expect(phone.value("升级进度")).toBeGreaterThan(0);
    await phone.pass(5000);
    // Exactly one toast, although the page asks repeatedly: a result that was seen must end the
    // questions.
    expect(phone.toasts.filter((text) => text === toast)).toHaveLength(1);
    expect(device.firmwareVersion).toBe(version);
    // what has failed is offered again
    expect(phone.in(NAME).sees("升级中")).toBe(false);
    expect(phone.sees(NAME)).toBe(course === "fails");
  });

  test("its page knows the device also after another one's has closed above it", async () => {
    const { phone, device } = await openUpgrade(undefined, byPlatform);
    await phone.open("Sensor", { iotId: phone.home.device("燃气报警器").iotId });
    // Opens the other device's upgrade page and leaves its whole panel again. The tap that follows
    // must still reach the first device, as its version proves.
    await phone.tapSlowly("更多", "固件升级", "返回", "返回", "返回");
    await phone.in(NAME).tap("升级");
    await phone.pass(6000);
    expect(device.firmwareVersion).toBe("1.0.3");
  });

  test("an upgrade that doesn't begin is called off after two minutes, and the user can try again", async () => {
    const { phone } = await openUpgrade(goes("silent"), byPlatform);
    await phone.in(NAME).tap("升级");
    await phone.pass(119_000);
    expect(phone.sees("升级中")).toBe(true);
    // what it says from now on comes too late
    phone.hostAnswers("Qvaliiot.request", () => ({ code: 200, result: { status: "UPGRADING", step: 5 } }));
    await phone.pass(1000);
    expect(calls(phone, CANCEL)).toHaveLength(1);
    expect(phone.toasts).toContain("升级失败");
    expect(phone.sees("升级中")).toBe(false);
  });

  test.each([
    ["rejects each question", () => Promise.reject(new Error("超时"))],
    ["answers no question", () => new Promise(() => {})],
  ])("it is called off when its time is over, too, if the platform %s", async (_, answer) => {
    const { phone } = await openUpgrade(undefined, byPlatform);
    await phone.in(NAME).tap("升级");
    phone.hostAnswers("Qvaliiot.request", answer);
    await phone.pass(119_000);
    expect(phone.sees("升级中")).toBe(true);
    await phone.pass(1000);
    expect([phone.toasts.at(-1), phone.sees("升级中")]).toEqual(["升级失败", false]);
  });

  test("a platform that was silent before a sleep is asked again after it", async () => {
    const { phone } = await openUpgrade(undefined, byPlatform);
    await phone.in(NAME).tap("升级");
    // The original platform is kept, so that the replacement can pass questions on to it once
    // `isSilent` is false.
    const { iotPlatform } = phone;
    let isSilent = true;
    phone.hostAnswers("Qvaliiot.request", (...question: Parameters<typeof iotPlatform.request>) =>
      isSilent ? new Promise(() => {}) : iotPlatform.request(...question),
    );
    // The 70 seconds awake stay below the two minutes, but with the 300 asleep the clock is far
    // past them. The page must ask again before it judges the upgrade by the time gone by.
    await phone.pass(70_000);
    phone.background();
    await phone.pass(300_000);
    isSilent = false;
    // Delays the first answers after waking by 1.5 seconds, during which the upgrade must not be
    // given up.
    const answers = phone.hold("Qvaliiot.request");
    phone.foreground();
    await phone.pass(1500);
    answers.release();
    await phone.pass(1000);
    expect(phone.toasts.at(-1)).toBe("升级成功");
  });

  test("one that was only looked at is called off in silence", async () => {
    const { phone } = await openUpgrade(undefined, byPlatform);
    // Five seconds past the limit. The user didn't start anything, so the cancelling request goes
    // out without a toast and the device is still offered.
    await phone.pass(125_000);
    expect(calls(phone, CANCEL)).toHaveLength(1);
    expect(phone.toasts).toEqual([]);
    expect(phone.sees(NAME)).toBe(true);
  });

  test.each([5, 40])("one that has ended while the phone slept for %d minutes has succeeded", async (minutes) => {
    const { phone } = await openUpgrade(undefined, byPlatform);
    await phone.in(NAME).tap("升级");
    phone.background();
    // The sleep is far longer than the limit: 5 minutes are 300,000 ms, 40 are 2,400,000.
    await phone.pass(minutes * 60_000);
    // The page wakes to 1.5 seconds without a network and then as long without an answer. Neither
    // may count as a failure, so the test expects the success and no cancelling request.
    phone.state.network = false;
    phone.foreground();
    await phone.pass(1500);
    phone.state.network = true;
    const answers = phone.hold("Qvaliiot.request");
    await phone.pass(1500);
    answers.release();
    await phone.pass(1000);
    expect([phone.toasts.at(-1), calls(phone, CANCEL)]).toEqual(["升级成功", []]);
  });

  test("back in the app, the page asks at once, but only once a second", async () => {
    const { phone } = await openUpgrade(undefined, byPlatform);
    const asked = calls(phone, PROGRESS).length;
    // No time passes between the two returns to the app, so the second falls within the same
    // second and must add no question: the count rises by one, not two.
    for (let i = 0; i < 2; i++) {
      phone.background();
      phone.foreground();
    }
    expect(calls(phone, PROGRESS)).toHaveLength(asked + 1);
  });
});
