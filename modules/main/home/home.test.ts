/*
 * Drives the app on a simulated phone with a simulated home and cloud, and judges the Home tab
 * from outside: by what is on screen, the toasts, the requests sent and the properties of the
 * devices. A test can replace an answer of the cloud, or hold it back until `release`, which tells
 * what shows at once from what shows after the answer. Time moves on with `pass`, so the waits of
 * the store and of the stored look can be met exactly.
 */
import { startPhone } from "../../../simulator/driver";
import { singleLamp } from "../../../simulator/home/products/singleLamp";
import { LAST_LOOK } from "../constant";
import { images } from "../resource";

type Home = Awaited<ReturnType<typeof startPhone>>["home"];

/**
 * For tests that are content with the cloud's usual first answers. Those that replace or hold one
 * of these call `startPhone` themselves, and open the bundle afterwards.
 */
const openHome = async (options?: Parameters<typeof startPhone>[0]) => {
  const phone = await startPhone(options);
  await phone.open("main");
  return phone;
};

const FIRE = "PUT /v1/light/scenes/fire/:sceneId/:state";
const ROOM = "POST /v1/switch/device_by_room";
const LAMP = "PUT /v1/dc/setDeviceProperty/:iotId";
/**
 * Reads the devices themselves, not the screen, so it proves that a command has arrived.
 */
const lights = (home: Home, ...names: string[]) => names.map((name) => home.device(name).properties.get("PowerSwitch"));

test("a scene runs once however often it is tapped, and the lamps on screen follow", async () => {
  const phone = await openHome();
  // Held so that the second tap falls into the time when the first command is still under way.
  const cloud = phone.hold("PUT /v1/scenes/execute/:sceneId");
  await phone.tap("回家");
  await phone.tap("回家");
  cloud.release();
  await phone.pass(50);
  // A single toast for two taps: the second was dropped, not queued.
  expect(phone.toasts).toEqual(["执行成功"]);
  expect(phone.home.device("餐厅吊灯").properties.get("BrightValue")).toBe(800);
  // The store looks again 1000 ms after a scene has run. The lamp has had its 800 since the
  // command, but the screen learns of it only now, and shows a tenth of it, 80.
  await phone.pass(1000);
  expect(phone.value("餐厅")).toBe(true);
  expect(phone.value("餐厅吊灯")).toBe(80);
});

test("a lighting scene turns over at once, and falls back alone if the cloud refuses", async () => {
  const phone = await openHome();
  const cloud = phone.hold(FIRE);
  await phone.tap("阅读");
  // The answer is still held here, so the switch shows what the user wants and not what the cloud
  // has confirmed.
  expect(phone.value("阅读")).toBe(true);
  cloud.release();
  await phone.pass(50);

  phone.answer(FIRE, { code: 403, message: "" });
  await phone.tap("观影");
  // The refusal came with an empty message, so the toast is the app's own text for a failure.
  expect(phone.toasts).toEqual(["执行成功", "执行失败"]);
  expect([phone.value("阅读"), phone.value("观影")]).toEqual([true, false]);
  // Falling back is a matter of the screen alone: no OFF is sent to undo the refused ON.
  expect(phone.requests(FIRE).map(({ params }) => params.state)).toEqual(["ON", "ON"]);
});

test("a room's switch takes its lamps with it, unless the cloud refuses", async () => {
  const phone = await openHome();
  await phone.tap("主卧");
  expect(phone.value("主卧吊灯")).toBeGreaterThan(0);
  expect(lights(phone.home, "主卧吊灯", "床头灯带")).toEqual([1, 1]);

  // This refusal has a message of its own, which the toast then shows in place of the general
  // text.
  phone.answer(ROOM, { code: 1, message: "网关忙" });
  await phone.tap("主卧");
  expect(phone.toasts).toEqual(["执行成功", "网关忙"]);
  // The refused tap was to switch the room off, so it falls back to on. The lamps needn't fall
  // back, as the store changes them only after a success.
  expect(phone.value("主卧")).toBe(true);
  expect(phone.value("主卧吊灯")).toBeGreaterThan(0);
});

test("a room out of reach says so, and its lamps can't be dimmed", async () => {
  const phone = await openHome();
  await phone.tap("书房");
  expect(phone.toasts).toEqual(["房间内设备全部离线，无法操作"]);
  // The app turns the tap down by itself, before anything goes to the cloud.
  expect(phone.requests(ROOM)).toEqual([]);
  expect(phone.value("书房")).toBe(false);
  await expect(phone.set("书桌灯", 50)).rejects.toThrow("never shows 50");
});

test("a lamp's slider sends once, when it is let go, and goes back if the cloud refuses", async () => {
  const phone = await openHome();
  const sent = () => phone.requests(LAMP).map(({ body }) => body);
  await phone.set("电视灯带", 30);
  // The switch and the brightness travel as two requests, in this order. A precision of -1 lets
  // the brightness differ from 307 by less than 5.
  expect(sent()).toEqual([
    [{ identifier: "PowerSwitch", value: 1 }],
    [{ identifier: "BrightValue", value: expect.closeTo(307, -1) }],
  ]);
  phone.answer(LAMP, { code: 9201, message: "设备离线" });
  await phone.set("电视灯带", 60);
  // Back to what the first move left, not to the state before it: about 307 on the device, a tenth
  // of which rounds to 31.
  expect(phone.value("电视灯带")).toBe(31);

  // Zero means off, and the brightness isn't sent along.
  await phone.set("电视灯带", 0);
  expect(sent().at(-1)).toEqual([{ identifier: "PowerSwitch", value: 0 }]);
});

test("of two quick moves that the cloud refuses neither stays", async () => {
  const phone = await openHome();
  const before = phone.value("电视灯带");
  // Both moves must be out before the first refusal arrives. The second then starts from a record
  // that is itself refused later, and the store has to go back through both to the lamp as it was.
  const late = phone.hold(LAMP);
  phone.answer(LAMP, () => ({ code: 9201, message: "设备离线" }));
  for (const progress of [30, 60]) await phone.set("电视灯带", progress);
  late.release();
  await phone.pass(100);
  expect(phone.value("电视灯带")).toBe(before);
});

test("lists that were read before the user's commands don't take them back", async () => {
  const phone = await openHome();
  // Asks the cloud for each list as it is now, makes that the answer to come, and holds it back.
  // It is out of date as soon as the user has switched something.
  const late = ["/v1/home", "/v2/home/findLightEffectScenes"].map((path) => {
    void phone.cloud.request("GET", path, null, "{}").then((now) => phone.answer(`GET ${path}`, JSON.parse(now)));
    return phone.hold(`GET ${path}`);
  });
  // Leaving the tab and coming back starts the loads that the commands below overtake.
  await phone.tap("设备");
  await phone.tap("家庭");
  await phone.set("电视灯带", 30);
  for (const name of ["主卧", "夜灯"]) await phone.tap(name);
  for (const answer of late) answer.release();
  await phone.pass(50);
  expect(["电视灯带", "主卧", "夜灯"].map((name) => phone.value(name))).toEqual([30, true, true]);
});

test("fresh data redraws only what it changes", async () => {
  const phone = await openHome();
  const arrowsDrawn = jest.spyOn(images, "iconHomeIlluminationRight"); // sections and lamps have one each
  await phone.tap("我的家");
  // The lamp changes while another page covers the home, and going back brings the new data.
  phone.home.device("电视灯带").report({ BrightValue: 500 });
  await phone.back();
  expect(phone.value("电视灯带")).toBe(50);
  // once with the lamp's new record, and once where the slider has gone
  expect(arrowsDrawn).toHaveBeenCalledTimes(2);
});

test("whoever comes back to the app sees what has happened at home meanwhile", async () => {
  const phone = await openHome();
  const lamp = phone.home.device("餐厅吊灯");
  expect(phone.value("餐厅吊灯")).toBe(0);
  phone.background();
  // The network goes before the lamp reports, so the 60 at the end has to come from the load after
  // waking.
  phone.state.network = false;
  lamp.report({ PowerSwitch: 1, BrightValue: 600 });
  await phone.pass(60_000);
  phone.state.network = true;
  phone.foreground();
  await phone.pass(100);
  expect(phone.value("餐厅吊灯")).toBe(60);
});

test("a visitor runs scenes, but neither adds nor edits", async () => {
  // Role 2 makes the user a visitor.
  const phone = await openHome({ home: (home) => (home.role = 2) });
  expect(phone.sees("消息")).toBe(false);
  await expect(phone.tap("添加")).rejects.toThrow("0 × 添加");
  // The edit button is there for visitors too, but a tap only tells them that they lack the right,
  // and no bundle opens.
  await phone.tap("编辑回家");
  await phone.tap("回家");
  expect(phone.toasts).toEqual(["暂无权限", "执行成功"]);
  expect(phone.front).toBe("main");
});

// Each row has the scene, the bundle in front after the tap, and a text that shows up either on
// the page or as a toast.
test.each([
  ["回家", "Scene", "编辑场景"],
  ["海边日落", "main", "场景配置"],
  ["床头·晚安", "main", "请到控制面板页编辑"],
])("the scene %s is edited where it was made", async (name, bundle, place) => {
  const phone = await openHome();
  await phone.tap(`编辑${name}`);
  expect(phone.front).toBe(bundle);
  expect(phone.sees(place) || phone.toasts.includes(place)).toBe(true);
});

test("an empty home leads its owner to a first scene, and a visitor nowhere", async () => {
  const empty = (home: Home) => {
    home.scenes.clear();
    home.devices.clear();
  };
  const phone = await openHome({ home: empty });
  expect(phone.sees("暂未添加空间照明控制")).toBe(true);
  await phone.tap("暂未添加常用照明，去创建");
  // A single call, with the parameters of a new lighting scene: the hint in the empty section does
  // the same as the page's own way to create one.
  expect(phone.calls("RTNQVBundleManager.openBundle").map(([, params]) => JSON.parse(String(params)))).toEqual([
    { firstPage: "CreatManualScenePage", scene_type: 4, sceneId: "" },
  ]);
  await phone.back();
  await phone.press("确认");
  // The role changes while the app is running, so the tabs are switched to make the page load
  // again.
  phone.home.role = 2;
  await phone.tap("设备");
  await phone.tap("家庭");
  expect(phone.sees("去创建")).toBe(false);
});

test("what the cloud leaves out, or writes as null, is empty", async () => {
  const phone = await startPhone();
  // The room has to survive its missing lamps: its name is expected on screen below.
  const rooms = [{ roomId: 1, roomName: "阁楼", status: 0, deviceList: null }];
  phone.answer("GET /v1/home", { code: 200, message: "", result: { sceneList: null, roomLightList: rooms } });
  for (const path of ["/v2/home/findLightEffectScenes", "/v1/users", "/v2/user_extras"])
    phone.answer(`GET ${path}`, { code: 200, message: "", result: null });
  await phone.open("main");
  for (const text of ["暂无可用场景", "暂未添加常用照明", "阁楼"]) expect(phone.sees(text)).toBe(true);
});

test("a lamp of which the cloud tells next to nothing is off, and its arrow opens the bundle that is named", async () => {
  const phone = await startPhone();
  const lamp = { iotId: "1", status: "ONLINE", elementIdentifier: "PowerSwitch" };
  // One lamp names a bundle, one entry is null, and one lamp has null for all that could be left
  // out. Only the first can have an arrow, hence the single one counted below.
  const deviceList = [
    { ...lamp, nickName: "壁灯", product: { skipConfig: "WiFiLampMainSub" } },
    null,
    { ...lamp, iotId: "2", nickName: null, property: null, product: null },
  ];
  const roomLightList = [null, { roomId: 1, roomName: "阁楼", lightNum: null, status: 1, deviceList }];
  phone.answer("GET /v1/home", { code: 200, result: { sceneList: [null], roomLightList } });
  await phone.open("main");
  expect([phone.value("壁灯"), phone.sees("共0个灯"), phone.count("详情")]).toEqual([0, true, 1]);
  // Keeps the bundle from really opening; the call is still recorded with its name.
  phone.hostAnswers("RTNQVBundleManager.openBundle", () => {});
  await phone.tap("壁灯详情");
  expect(phone.calls("RTNQVBundleManager.openBundle").map(([name]) => name)).toEqual(["WiFiLampMainSub"]);
});

test.each([
  ["/v2/home/findLightEffectScenes", "温馨", "回家"],
  ["/v1/home", "回家", "温馨"],
])("a failed first load of %s leaves the other blocks, and can be tried again", async (path, lacking, other) => {
  const phone = await startPhone();
  phone.answer(`GET ${path}`, { code: 1, message: "" });
  await phone.open("main");
  // The texts for empty sections begin with the third word looked for. A load that has failed must
  // not pass for an empty list.
  expect([lacking, other, "暂"].map((text) => phone.sees(text))).toEqual([false, true, false]);
  // A failed home record shows this in two sections, scenes and rooms, so the first is picked. The
  // refusal was for one request, and the retry gets the usual answer.
  await phone.nth(0).tap("加载失败 重新加载");
  expect([phone.sees(lacking), phone.sees("加载失败")]).toEqual([true, false]);
});

test("rooms far down are drawn when the user scrolls towards them", async () => {
  const phone = await openHome({
    home: (home) => {
      for (let i = 0; i < 60; i++) home.add(singleLamp, { name: `灯${i}`, room: `房间${i}` });
    },
  });
  // Sixty more rooms make the page far longer than the screen: the last one, number 59, isn't
  // drawn until the scroll.
  expect([phone.sees("电视灯带"), phone.sees("房间59")]).toEqual([true, false]);
  phone.scrollDown();
  expect(phone.sees("房间59")).toBe(true);
});

test("the home is there before the cloud answers, as its user left it, and gone after sign-out", async () => {
  const first = await openHome();
  // The look is saved with a delay of 1000 ms, so without this wait there might be nothing to
  // copy.
  await first.pass(1000);
  const stored = Object.fromEntries(first.stored);
  await first.back();

  const phone = await startPhone({ stored });
  // With all three answers held, whatever shows next can only come from the stored look.
  const cloud = ["GET /v1/home", "GET /v2/user_extras", "GET /v2/home/findLightEffectScenes"].map((path) =>
    phone.hold(path),
  );
  await phone.open("main");
  for (const text of ["我的家", "回家", "温馨", "电视灯带"]) expect(phone.sees(text)).toBe(true);

  // The cloud answers that the login has ended. The app then goes to the sign-in page and wipes
  // the look, which the last line checks by a lamp's name.
  phone.answer("GET /v1/home", { code: 9008, message: "" });
  for (const answer of cloud) answer.release();
  await phone.pass(1000);
  expect(phone.sees("获取验证码")).toBe(true);
  expect([...phone.stored.values()].join()).not.toContain("电视灯带");
});

test("nothing of that home stays on a phone whose login has ended while the app was closed", async () => {
  const phone = await startPhone({ signedIn: false, stored: { [LAST_LOOK]: JSON.stringify({ user: {} }) } });
  await phone.open("main");
  expect(phone.stored.get(LAST_LOOK)).toBe("");
});

test("a question that is open at sign-out goes with its page", async () => {
  const phone = await startPhone();
  // Held until the question is open, so that the sign-out comes from the main bundle while another
  // one is in front.
  const late = phone.hold("GET /v1/home");
  await phone.open("main");
  await phone.open("Sensor", { iotId: phone.home.device("燃气报警器").iotId });
  for (const text of ["更多", "设备管理", "删除设备"]) await phone.tap(text);
  expect(phone.dialog).toBeDefined();
  phone.answer("GET /v1/home", { code: 9008, message: "" });
  late.release();
  await phone.pass(1000);
  expect([phone.sees("获取验证码"), phone.dialog]).toEqual([true, undefined]);
});

test("what the phone has stored of the user doesn't make it ask the cloud twice", async () => {
  const phone = await startPhone();
  // The stored home has the id of the real one. With another id the first answer would count as a
  // change of home, and its data would be cleared.
  const look = { user: { userName: "小林" }, extras: { familyId: phone.home.id, familyName: "林家" } };
  phone.stored.set(LAST_LOOK, JSON.stringify(look));
  const requests = ["GET /v1/users", "GET /v2/user_extras"];
  const cloud = requests.map((request) => phone.hold(request));
  await phone.open("main");
  expect(phone.sees("林家")).toBe(true);
  for (const answer of cloud) answer.release();
  await phone.pass(100);
  // The old name has given way to the cloud's, and recalling the stored records has neither
  // replaced nor repeated the requests.
  expect([phone.sees("我的家"), ...requests.map((request) => phone.requests(request).length)]).toEqual([true, 1, 1]);
});
