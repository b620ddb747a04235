/*
 * Drives the Wi-Fi setup of a simulated lock, from the typed password to the binding on the IoT
 * platform. `startAtWifi` brings the phone to the page; a test then lets a host call fail or holds
 * its answer back, taps 下一步 and moves the clock on. Results are read from the toasts, the recorded
 * host calls and the state given to `notifyAddBleDeviceResult`, 1 for success and 0 for failure.
 * Several tests release an answer only after the page, the minute or the login it belonged to is
 * over.
 */
import { LogOutNotice } from "../../base/notice/LogOutNotice";
import { LINKED, startAtLock, type TestPhone } from "../../../simulator/lockDriver";

const FIELD = "请输入WiFi密码";
/**
 * Milliseconds from the tap on 下一步 within which the tests expect joining and binding to be done.
 */
const JOINED = 2500;

/** On the Wi-Fi page of a lock that has none yet, with the password typed. */
async function startAtWifi(password = "home2026", before: (phone: TestPhone) => unknown = () => {}) {
  const { phone, lock } = await startAtLock({
    before({ device, records }, it) {
      // The caller's hook runs first, so the lines after it decide: the lock starts offline and
      // unbound whatever the hook has set.
      before(it);
      device.online = false;
      records.isBound = false;
    },
  });
  await phone.tap("去连接");
  await phone.type(FIELD, password);
  // Evaluated anew at each call, so it lists the states reported up to that moment.
  const told = () => phone.calls("Qvbluetooth.notifyAddBleDeviceResult").map(([, state]) => state);
  return { phone, lock, told };
}

test("the lock joins the Wi-Fi and is bound; the password reaches neither log nor storage", async () => {
  const { phone, lock, told } = await startAtWifi();
  await phone.tap("下一步");
  expect(phone.loading).toBe("连接中...");
  await phone.pass(JOINED);
  expect(phone.calls("Qvbluetooth.sendWifiWithMac")).toEqual([
    [lock.device.deviceName, "148", "Home-2.4G", "home2026"],
  ]);
  expect([phone.toasts, told(), phone.sees("云端在线"), phone.sees("去连接")]).toEqual([
    ["连接成功"],
    [1],
    true,
    false,
  ]);
  // The binding shows on this page: 设备共享 is what the next lines look for.
  await phone.tap("更多");
  expect(phone.sees("设备共享")).toBe(true);
  // Collects the log and the stored values, then keeps those containing one of `phone.secrets`; a
  // failing run thus prints the very text that gave the password away.
  const kept = [...phone.log, ...phone.stored.values()];
  expect(kept.filter((line) => phone.secrets.some((secret) => line.includes(secret)))).toEqual([]);
});

test("a platform that was asked earlier, and answers late, doesn't undo the binding", async () => {
  // The hook replaces this stub while `startAtWifi` is still running, so the request held back is
  // one from before the binding.
  let older = { release() {} };
  const { phone } = await startAtWifi("home2026", (it) => (older = it.holdNext("Qvaliiot.request")));
  await phone.tap("下一步");
  await phone.pass(JOINED);
  // The old answer comes in last, after the success toast, and must not turn the lock back into an
  // unbound one.
  older.release();
  await phone.pass(100);
  await phone.tap("更多");
  expect([phone.toasts, phone.sees("设备共享")]).toEqual([["连接成功"], true]);
});

// Each row gives the reason, the password typed, the host call to override and its answer. The
// last row answers with code 200 but an empty result: the code alone doesn't count as a binding.
test.each([
  ["the password is wrong", "wrong", "", undefined],
  ["the login fails", "home2026", "Qvaliiot.loginALBBAccount", new Error("超时")],
  ["the token is refused", "home2026", "Qvaliiot.checkDeviceToken", { code: 460 }],
  ["it is somebody else's", "home2026", "Qvaliiot.bindDevice", { code: 2064 }],
  ["the bind names no device", "home2026", "Qvaliiot.bindDevice", { code: 200, result: {} }],
])("it fails at once when %s, and keeps what was typed", async (_why, password, operation, answer) => {
  const { phone, told } = await startAtWifi(password);
  // The wrong password needs no override, since the lock itself can't join with it.
  if (operation) phone.hostAnswers(operation, answer);
  await phone.tap("下一步");
  await phone.pass(JOINED);
  expect([phone.toasts, told(), phone.loading, phone.value(FIELD)]).toEqual([["连接失败"], [0], undefined, password]);
});

test("after a minute it has failed, whatever comes later", async () => {
  const { phone, told } = await startAtWifi();
  // With the bind call held, the setting can neither succeed nor fail by itself, so only the time
  // limit can end it.
  const late = phone.hold("Qvaliiot.bindDevice");
  await phone.tap("下一步");
  await phone.pass(60_000);
  // The bind answer arrives after the failure has been told; a second toast or a second report
  // would show up below.
  late.release();
  await phone.pass(100);
  expect([phone.toasts, told(), phone.route.name]).toEqual([["连接失败"], [0], "ConnectSetPage"]);
});

test("leaving the page ends the setting without a word, closes the indicator and forgets the password", async () => {
  const { phone, told } = await startAtWifi("wrong");
  await phone.tap("下一步");
  await phone.back();
  await phone.pass(1000);
  expect(phone.loading).toBeUndefined();
  // Runs past the one-minute limit, to show that a setting that was left doesn't report its
  // failure later.
  await phone.pass(60_000);
  await phone.tap("去连接");
  expect([phone.toasts, told(), phone.value(FIELD)]).toEqual([[], [], ""]);
});

test("the way there needs the phone's Wi-Fi and the link; the wait for that ends after 30 s, or with the page", async () => {
  const { phone, lock } = await startAtLock({ transport: "cloud" });
  const connect = async () => {
    await phone.tap("连接方式");
    await phone.press("确定");
  };
  await phone.tap("更多");
  phone.state.wifi = "";
  await phone.tap("连接方式");
  expect(phone.dialog?.title).toBe("请开启手机Wi-Fi");
  await phone.press("取消");
  phone.state.wifi = "Home-5G";

  await connect();
  // 29 s is just inside the limit, so the indicator still shows; the 1.1 s further down make it
  // 30.1 s, and the first 连接失败 appears.
  await phone.pass(29_000);
  expect(phone.loading).toBe("正在连接蓝牙");
  await phone.pass(1100);
  lock.device.inRange = true;
  await connect();
  await phone.pass(LINKED);
  expect([phone.toasts, phone.route.name]).toEqual([["连接失败", "连接成功"], "LockMorePage"]);
  // The link exists by now, so this tap opens the Wi-Fi page without another wait.
  await phone.tap("连接方式");
  expect(phone.sees("请在2.4G WiFi中连接配网")).toBe(true);

  await phone.back();
  lock.device.inRange = false;
  await phone.pass(1000);
  await connect();
  // Leaves while the wait for the link is still on. The two toasts counted below are the earlier
  // failure and success; this attempt adds none.
  await phone.back();
  await phone.back();
  await phone.pass(100);
  expect([phone.front, phone.loading, phone.toasts.length]).toEqual(["family", undefined, 2]);
});

test("a lock that is bound after the page has closed isn't left on the platform when it is deleted", async () => {
  const { phone, lock } = await startAtWifi();
  const late = phone.hold("Qvaliiot.bindDevice");
  await phone.tap("下一步");
  await phone.pass(JOINED);
  // The page closes while the bind call is under way, and the release then completes the binding
  // without it. Deleting the lock has to know of that binding, or `unbindDevice` would not be
  // called.
  await phone.back();
  late.release();
  await phone.pass(100);
  for (const text of ["更多", "设备管理", "删除设备", "确定"]) await phone.tap(text);
  expect(phone.calls("Qvaliiot.unbindDevice")).toEqual([[lock.device.iotId]]);
  await phone.pass(3500);
});

test("a lock whose user signs out before it is bound isn't bound to the next one's account", async () => {
  const { phone } = await startAtWifi();
  // The token check comes before the bind call, so holding it stops the setting at the last point
  // where signing out can still prevent the binding.
  const late = phone.hold("Qvaliiot.checkDeviceToken");
  await phone.tap("下一步");
  await phone.pass(JOINED);
  LogOutNotice.emitEvent("");
  late.release();
  await phone.pass(100);
  expect(phone.calls("Qvaliiot.bindDevice")).toEqual([]);
});
