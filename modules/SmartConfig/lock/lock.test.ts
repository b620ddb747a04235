/*
 * Adds a lock by its code in the running app, against a simulated phone, home and cloud. Each test
 * starts with `unpackLock`, which leaves the app on the lock's guide; `add` then types the code
 * and passes the Wi-Fi page. Time moves only through `phone.pass`, and the tests then look at the
 * screen, the plugin calls and the cloud requests.
 */
import { startPhone } from "../../../simulator/driver";
import type { Newcomer } from "../../../simulator/home/Newcomer";
import { lock } from "../../../simulator/home/products/lock";

const CODE = "K7Q2X9";
const RANDOM = "POST /v1/ble/bleRandomForCustom";
/**
 * Simulated milliseconds: enough to join the mesh and, without a Wi-Fi, to be bound as well. The
 * way over the Wi-Fi takes longer.
 */
const JOINED = 4000;
const ON_WIFI = 6000;

const unpackLock = async (lever: Partial<Newcomer> = {}) => {
  const phone = await startPhone();
  // Has to be set before the guide opens, because the guide asks for its code as soon as it has
  // focus.
  phone.answer(RANDOM, () => ({ code: 200, message: "", result: { random: CODE } }));
  const newcomer = Object.assign(phone.world.unpack(lock), lever);
  await phone.open("main");
  await phone.open("SmartConfig");
  await phone.pass(1100);
  await phone.tap(lock.name);
  /** Types the code into the lock, and leads the app up to the adding. */
  const add = async (password?: string) => {
    newcomer.code = CODE;
    // Leaves time for a scan result to bring the code, which ticks the box before the next step is
    // tapped.
    await phone.pass(1100);
    await phone.tap("下一步");
    // Without a password the Wi-Fi page is skipped, and the lock is then bound in the product's
    // own cloud.
    if (!password) return phone.tap("跳过");
    await phone.type("请输入WiFi密码", password);
    await phone.tap("下一步");
  };
  // What the lock was told, in order: 1 for added, 0 for failed.
  const told = () => phone.calls("Qvbluetooth.notifyAddBleDeviceResult").map(([, state]) => state);
  return { phone, newcomer, device: newcomer.device, add, told };
};

test("a lock that sends the code ticks the box itself, joins mesh and Wi-Fi, and hears that it was added", async () => {
  const { phone, device, newcomer, add, told } = await unpackLock();
  expect(phone.sees("K")).toBe(true);
  // A code other than the one shown must leave the box unticked.
  newcomer.code = "999999";
  await phone.pass(1100);
  expect(phone.value("已确认上述操作")).toBe(false);
  await add("home2026");
  expect(phone.calls("Qvmesh.addMeshDeviceByPIdsWithVCode")).toEqual([[CODE, ["148"]]]);
  await phone.pass(ON_WIFI);
  expect(phone.sees("添加成功!")).toBe(true);
  expect(phone.calls("Qvaliiot.bindDevice")).toEqual([[lock.productKey, device.deviceName, device.token]]);
  expect(phone.stored.has("WIFI_INFO")).toBe(true);
  expect(told()).toEqual([1]);

  await phone.tap("去设置");
  await phone.tap("玄关");
  await phone.tap("确定");
  await phone.pass(100);
  expect(phone.front).toBe("main");
  expect(phone.home.device(device.iotId).element().roomId).toBe(phone.home.room("玄关").id);
  // The lock's code and the phone's other secrets may not turn up in a single log line.
  const secrets = [CODE, ...phone.secrets];
  expect(phone.log.filter((line) => secrets.some((secret) => line.includes(secret)))).toEqual([]);
});

test("without a Wi-Fi the lock is bound in the product's own cloud", async () => {
  const { phone, device, add, told } = await unpackLock();
  await add();
  await phone.pass(JOINED);
  expect(phone.sees("添加成功!")).toBe(true);
  expect(phone.requests("POST /v2/devices")).toMatchObject([
    { body: { devices: [{ deviceName: device.deviceName, bindData: { uuid: device.deviceName, latitude: 31.23 } }] } },
  ]);
  expect(phone.calls("Qvbluetooth.sendWifiWithMac")).toEqual([]);
  expect(told()).toEqual([1]);
});

test.each([
  ["isn't found", { whenAdded: "silent" }, "home2026", "1.请确认设备已通电，并且正在闪烁"],
  ["is found and doesn't get into the mesh", { whenAdded: "stalls" }, "home2026", "1.请让手机一直靠近设备"],
  ["can't join the Wi-Fi", {}, "wrong", "1.请检查 Wi-Fi 密码"],
  ["is somebody's already", { isUsed: true }, "home2026", "2.设备恢复出厂设置后重新添加"],
] as const)("a lock that %s: the user reads what helps, and tries again", async (_what, lever, password, help) => {
  const { phone, newcomer, add, told } = await unpackLock(lever);
  await add(password);
  // Just past the minute that an adding may take, so that even a lock that never answers has
  // failed by now.
  await phone.pass(61_000);
  expect(phone.sees("添加失败!")).toBe(true);
  expect(phone.sees(help)).toBe(true);
  expect(told()).toEqual([0]);

  Object.assign(newcomer, { whenAdded: "joins", isUsed: false });
  await phone.tap("重新连接");
  // The retry leads back to the guide, whose focus asks for a second code.
  expect(phone.requests(RANDOM)).toHaveLength(2);
  await add("home2026");
  await phone.pass(ON_WIFI);
  expect(phone.sees("添加成功!")).toBe(true);
});

test("a lock that the platform binds after the time is over is added after all", async () => {
  const { phone, add, told } = await unpackLock();
  // The promise below puts its `resolve` here, so the test decides when the sign-in ends.
  let signIn = (_answer: object) => {};
  phone.hostAnswers("Qvaliiot.loginALBBAccount", new Promise((resolve) => (signIn = resolve)));
  await add("home2026");
  await phone.pass(61_000);
  // `bindingDevice` has no failure in the lock's store, so the page asks for patience. The lock
  // has already heard 0, and the late success adds a 1.
  expect(phone.sees("就快好了")).toBe(true);
  expect(told()).toEqual([0]);
  signIn({ code: 200 });
  await phone.pass(100);
  expect(phone.sees("添加成功!")).toBe(true);
  expect(told()).toEqual([0, 1]);
});

test("a lock that is left before the cloud knows it isn't led any further", async () => {
  const { phone, add } = await unpackLock();
  // Keeps `goOn` waiting for the cloud while the user leaves. After the release it finds the visit
  // over and stops before the Wi-Fi is sent.
  const node = phone.hold("POST /v1/blemesh/meshNode");
  await add("home2026");
  await phone.pass(JOINED);
  await phone.tap("返回");
  await phone.press("确定");
  node.release();
  await phone.pass(100);
  expect(phone.calls("Qvbluetooth.sendWifiWithMac")).toEqual([]);
  await phone.pass(1100);
  expect(phone.sees("发现1个设备")).toBe(true);
});

test("a guide that a push has covered still hears the lock's code when it is uncovered", async () => {
  const { phone, newcomer } = await unpackLock();
  await phone.open("mine", { firstPage: "UpgradeListPage" });
  await phone.pass(2000);
  await phone.back();
  // Typed only after the return, so the tick proves that the guide is listening again by then.
  newcomer.code = CODE;
  await phone.pass(2000);
  expect(phone.value("已确认上述操作")).toBe(true);
});

test("without a code the user may still go on", async () => {
  const { phone } = await unpackLock();
  // `unpackLock` has opened the guide with a good code already. Leaving and entering again makes
  // it ask once more, this time in vain.
  await phone.tap("返回");
  await phone.pass(1100);
  phone.answer(RANDOM, () => ({ code: 403, message: "" }));
  await phone.tap(lock.name);
  expect(phone.toasts).toEqual(["获取验证码失败"]);
  // With an empty code no scan result can match, so the user has to tick the box by hand.
  await phone.tap("已确认上述操作");
  await phone.tap("下一步");
  expect(phone.sees("确认Wi-Fi")).toBe(true);
});

// On this way the product key comes from the chosen category, and the platform needs it both for
// the token check and for the binding.
test("a lock picked by hand is bound as its product, too", async () => {
  const { phone, add } = await unpackLock();
  await phone.tap("返回");
  await phone.tap("手动添加");
  await phone.tap("门锁");
  await phone.tap(lock.name);
  await phone.pass(100);
  await add("home2026");
  await phone.pass(ON_WIFI);
  expect(phone.sees("添加成功!")).toBe(true);
});
