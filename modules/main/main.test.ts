/*
 * Runs the main bundle on a simulated phone and checks what holds across its tabs: signing in, the
 * set-up of the native modules, the menu for adding things, and the end of a login. The tests tap
 * visible texts and then compare the recorded calls. Where order matters they look at the sequence
 * of calls or hold one of them open.
 */
import { startPhone } from "../../simulator/driver";

type Phone = Awaited<ReturnType<typeof startPhone>>;

const openTabs = async (options?: Parameters<typeof startPhone>[0]) => {
  const phone = await startPhone(options);
  await phone.open("main");
  return phone;
};

/**
 * Both parts are needed: another bundle may be in front while the login page already lies below
 * it.
 */
const isAtLogin = (phone: Phone) => phone.front === "main" && phone.sees("登录/注册");

test("signs in by code, and finds the home's devices", async () => {
  const phone = await openTabs({ signedIn: false });
  await phone.tap("获取验证码");
  expect(phone.sees("未输入手机号码")).toBe(true);
  await phone.type("手机号码", phone.world.user.mobileNo);
  await phone.tap("获取验证码");
  await phone.type("请输入验证码", phone.state.smsCode);
  await phone.tap("我已阅读并同意");
  await phone.tap("登录/注册");
  await phone.tap("设备");
  expect(phone.sees(`全部设备（${phone.home.devices.length}）`)).toBe(true);
});

test("the home, its mesh and the user's part in it are known to the app while it runs", async () => {
  const phone = await openTabs();
  expect(phone.calls("Qvmesh.createMeshNetWithOrderID")).toEqual([[phone.home.id]]);
  expect(phone.calls("Qvspeech.initializeSpeech")).toHaveLength(1);
  expect(phone.calls("Qvaliiot.loginALBBAccount")).toHaveLength(1);
});

// The first tap picks the menu entry and the second falls on the same spot, where a card lies
// below. No request may go out, or the user would run a scene or switch a lamp unawares.
test.each([
  ["家庭", "回家", "PUT /v1/scenes/execute/:sceneId"],
  ["设备", "客厅灯", "PUT /v1/dc/setDeviceProperty/:iotId"],
])("on the tab %s, a double tap in the menu reaches no card below it", async (tab, card, request) => {
  const phone = await openTabs();
  for (const target of [tab, "添加"]) await phone.tap(target);
  phone.hostAnswers("RTNQVBundleManager.openBundle", null); // it takes its time
  await phone.doubleTap("创建场景", card);
  expect([phone.sees("创建场景"), phone.requests(request)]).toEqual([false, []]);
});

test("the menu has gone before the host is asked for the bundle that it opens", async () => {
  const phone = await openTabs();
  await phone.tap("添加");
  const seen: boolean[] = [];
  // The callback runs at the moment of the host call, so it records whether the menu was still on
  // the screen then, and not afterwards.
  phone.hostAnswers("RTNQVBundleManager.openBundle", () => void seen.push(phone.sees("创建场景")));
  await phone.tap("添加设备");
  expect(seen).toEqual([false]);
});

test("when the cloud says that the login has ended, whatever is open gives way to the login, once", async () => {
  const phone = await openTabs();
  for (const target of ["设备", "添加", "创建设备组"]) await phone.tap(target);
  // Three layers are now open: the tab, the page or dialog of the menu entry, and a device panel
  // on top. One refused request has to clear them all.
  await phone.open("SingleLamp", { iotId: phone.home.device("客厅灯").iotId });
  phone.state.signedIn = false;
  await phone.tap("开关");
  expect(isAtLogin(phone)).toBe(true);
  // Exactly one clean-up, even if several requests learn of the ended login.
  expect(phone.calls("RTNQVUtil.clearCache")).toHaveLength(1);
  await phone.back();
  expect(isAtLogin(phone)).toBe(true);
});

const logins = (phone: Phone) => phone.sequence("Qvaliiot.loginALBBAccount", "Qvaliiot.logoutALBBAccount");

test("nobody goes on with the last user's login at the IoT platform, which opens his door", async () => {
  // Starting without a login already logs out at the platform, in case an earlier login was left
  // there.
  expect(logins(await openTabs({ signedIn: false }))).toEqual(["Qvaliiot.logoutALBBAccount"]);

  const phone = await openTabs();
  for (const target of ["我的", "小林", "退出登录"]) await phone.tap(target);
  await phone.pass(500);
  expect(logins(phone)).toEqual(["Qvaliiot.loginALBBAccount", "Qvaliiot.logoutALBBAccount"]);
});

test("a login at that platform which is still under way is waited for: it would outlast the logout", async () => {
  const phone = await startPhone();
  const login = phone.hold("Qvaliiot.loginALBBAccount");
  await phone.open("main");
  // each return to the Home tab asks for a login, and they make no queue
  for (const target of ["设备", "家庭", "设备", "家庭", "我的", "小林", "退出登录"]) await phone.tap(target);
  await phone.pass(500);
  // The login page doesn't wait for the platform: it shows while the first login there is still
  // held, and no logout has been sent yet.
  expect([isAtLogin(phone), logins(phone)]).toEqual([true, ["Qvaliiot.loginALBBAccount"]]);
  login.release();
  await phone.pass(100);
  // The first login is cut off by the slice. The two returns to the Home tab have left one more
  // login, not two, and the logout comes last, so nothing can sign in after it.
  expect(logins(phone).slice(1)).toEqual(["Qvaliiot.loginALBBAccount", "Qvaliiot.logoutALBBAccount"]);
});
