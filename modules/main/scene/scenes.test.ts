/*
 * Plays the scenes tab through on a simulated phone with a simulated cloud. Most tests open the
 * tab through openScenes, tap controls by their labels, and then compare what the screen shows
 * with toasts, requests, opened bundles or the state of the home. Tests that need a special answer
 * or a lost network start the phone themselves, because the change has to be in place before the
 * tab loads.
 */
import { startPhone } from "../../../simulator/driver";

/**
 * The options reach startPhone unchanged, so a test can alter the home before anything is loaded
 * from it.
 */
const openScenes = async (options?: Parameters<typeof startPhone>[0]) => {
  const phone = await startPhone(options);
  await phone.open("main");
  await phone.tap("场景");
  return phone;
};
type Phone = Awaited<ReturnType<typeof openScenes>>;

/** Bundles and pages that a tap has led to, with their parameters. */
const opened = (phone: Phone) =>
  phone.calls("RTNQVBundleManager.openBundle").map(([name, params]) => [name, JSON.parse(String(params))]);

/**
 * The route with its placeholders serves as the key for holding, answering and counting requests,
 * whatever scene they are about.
 */
const AUTOMATION = "POST /v2/scenes/new/auto/control/:sceneId/:state";
/**
 * Sent when a test asks the simulated cloud directly, to get a genuine answer that it can replay
 * or alter.
 */
const FIRST_PAGE = JSON.stringify({ pageNo: 1, pageSize: 300 });

test("an automation is switched at once, and goes back if the cloud refuses", async () => {
  const phone = await openScenes();
  await phone.tap("自定义");
  const automation = phone.home.scenes.find(({ name }) => name === "漏水提醒")!;
  // With the answer held back, the test can look at the time between the tap and the reply.
  const cloud = phone.hold(AUTOMATION);
  await phone.tap("漏水提醒开关");
  // The second tap comes while the first request is still open. It must be ignored, or the switch
  // would go back and a second request would be sent.
  await phone.tap("漏水提醒开关");
  // The screen is already on while the home is still off: the switch doesn't wait for the cloud.
  expect([phone.value("漏水提醒开关"), automation.isOn]).toEqual([true, false]);
  cloud.release();
  await phone.pass(50);
  expect([phone.value("漏水提醒开关"), automation.isOn]).toEqual([true, true]);
  expect(phone.requests(AUTOMATION)).toHaveLength(1);

  // Three forms of refusal: a good code with result 0, an error without words, and an error with
  // its own message. The first two fall back to the general text, the third shows what the cloud
  // said.
  const refusals = [
    { code: 200, result: 0 },
    { code: 1, message: "" },
    { code: 1, message: "网关忙" },
  ];
  for (const refusal of refusals) {
    phone.answer(AUTOMATION, refusal);
    await phone.tap("漏水提醒开关");
    // The automation is on by now, so each tap asks for off, and the refusal has to bring on back.
    expect(phone.value("漏水提醒开关")).toBe(true);
  }
  expect(phone.toasts).toEqual(["执行失败", "执行失败", "网关忙"]);
});

test("automations that were read before one was switched don't take that back", async () => {
  const phone = await openScenes();
  await phone.tap("自定义");
  // Read while the automation is still off, this answer is replayed below as the outdated one.
  const now = await phone.cloud.request("GET", "/v7/scenes/AUTO", FIRST_PAGE, "{}");
  phone.answer("GET /v7/scenes/AUTO", JSON.parse(now));
  const late = phone.hold("GET /v7/scenes/AUTO");
  // Leaving the tab and coming back starts a new load, which hangs on the held answer while the
  // switch is tapped.
  await phone.tap("设备");
  await phone.tap("场景");
  await phone.tap("漏水提醒开关");
  late.release();
  // The old list arrives only now and says off; the switch must stay on.
  await phone.pass(50);
  expect(phone.value("漏水提醒开关")).toBe(true);
});

test("an automation whose pictures can't be read stands without them", async () => {
  const phone = await startPhone();
  await phone.open("main");
  const answer = JSON.parse(await phone.cloud.request("GET", "/v7/scenes/AUTO", FIRST_PAGE, "{}"));
  // Only the first automation gets pictures in an unusable form; its name must still appear.
  answer.result.data[0].imageUrls = {};
  phone.answer("GET /v7/scenes/AUTO", answer);
  await phone.tap("场景");
  await phone.tap("自定义");
  expect(phone.sees(answer.result.data[0].name)).toBe(true);
});

test("what comes from the light shop runs as what it is", async () => {
  const phone = await openScenes();
  await phone.tap("自定义");
  await phone.tap("森林清晨");
  await phone.tap("流动极光");
  // Both ways of running end in the same toast, so only the requests below tell them apart.
  expect(phone.toasts).toEqual(["执行成功", "执行成功"]);
  // One request each: the static scene is executed like any other scene, the moving one goes to
  // the light effects.
  expect(phone.requests("PUT /v1/scenes/execute/:sceneId")).toHaveLength(1);
  expect(phone.requests("POST /v1/lightEffect/:sceneId")).toHaveLength(1);
});

test.each([
  ["编辑回家", { firstPage: "CreatManualScenePage" }],
  ["编辑温馨", { firstPage: "CreatManualScenePage" }],
  ["漏水提醒", { firstPage: "CreatAutoScenePage" }],
])("%s opens the scene's editor", async (control, params) => {
  const phone = await openScenes();
  await phone.tap("自定义");
  await phone.tap(control);
  // The label is either the bare name or the name after a word for editing, so comparing the end
  // finds the scene for both: "编辑回家" ends with "回家".
  const { id: sceneId } = phone.home.scenes.find(({ name }) => control.endsWith(name))!;
  expect(opened(phone)).toEqual([["Scene", { ...params, sceneId }]]);
});

test.each([
  ["编辑海边日落", 2],
  ["编辑森林清晨", 2],
  ["编辑流动极光", 3],
])("%s opens the light box, as type %i", async (control, sceneType) => {
  const phone = await openScenes();
  await phone.tap("自定义");
  await phone.tap(control);
  expect(phone.route).toMatchObject({ name: "LightBoxConfigPage", params: { sceneType, isEdit: true } });
  expect([phone.sees("场景配置"), phone.sees("已配置")]).toEqual([true, true]);
});

test("a recommended scene is the beginning of one's own", async () => {
  const phone = await openScenes();
  await phone.tap("起床");
  // No sceneId is expected, since the new scene doesn't exist yet; of the picture's address only a
  // telling part is compared.
  const params = { firstPage: "CreatManualScenePage", name: "起床", url: expect.stringContaining("morning") };
  expect(opened(phone)).toEqual([["Scene", params]]);
});

test("a visitor runs and switches everything, but neither adds nor edits", async () => {
  const phone = await openScenes({ home: (home) => (home.role = 2) });
  expect(phone.sees("灯光商城")).toBe(false);
  // The button isn't merely refused but absent: the label matches nothing.
  await expect(phone.tap("添加")).rejects.toThrow("0 × 添加");
  await phone.tap("起床");
  await phone.tap("自定义");
  for (const control of ["编辑森林清晨", "编辑回家", "编辑温馨", "漏水提醒"]) await phone.tap(control);
  // Five refusals: the recommended scene tapped before, and the four controls of the loop.
  expect(phone.toasts).toEqual(Array(5).fill("暂无权限"));
  for (const control of ["森林清晨", "回家", "温馨"]) await phone.tap(control);
  // Skips the five refusals, so that only the three runs are compared.
  expect(phone.toasts.slice(5)).toEqual(Array(3).fill("执行成功"));
  await phone.tap("漏水提醒开关");
  expect(phone.value("漏水提醒开关")).toBe(true);
  // The main bundle is still in front, so none of the refused taps opened an editor.
  expect(phone.front).toBe("main");
});

test("a home without scenes says so", async () => {
  // The scenes are removed before the tab opens, so that the empty lists are what it first loads.
  const phone = await openScenes({ home: (home) => home.scenes.clear() });
  await phone.tap("自定义");
  for (const text of ["暂无可用场景", "暂无可用照明场景", "暂无可用自动化场景"]) expect(phone.sees(text)).toBe(true);
  expect(phone.sees("灯光商城")).toBe(false);
});

test("one that can't be reached doesn't, and can be asked again", async () => {
  const phone = await startPhone();
  await phone.open("main");
  // The network goes only after the main page is open, so that the failure falls on the loads of
  // this tab.
  phone.state.network = false;
  await phone.tap("场景");
  expect(phone.sees("加载失败")).toBe(true);
  await phone.tap("自定义");
  // A failed load must not pass for an empty list.
  expect(phone.sees("暂无")).toBe(false);
  phone.state.network = true;
  // Several blocks offer to load again, hence the choice of the first. Retrying there brings the
  // automations as well.
  await phone.nth(0).tap("加载失败 重新加载");
  expect(phone.sees("漏水提醒")).toBe(true);
});

test.each([
  ["/v7/scenes/AUTO", "漏水提醒"],
  ["/v2/home/findLightEffectScenes", "温馨"],
  ["/v2/lightEffect", "流动极光"],
])("a failed first load of %s covers its own block alone", async (path, lacking) => {
  const phone = await startPhone();
  let isDown = true;
  const { result } = JSON.parse(await phone.cloud.request("GET", path, FIRST_PAGE, "{}"));
  // As a function, the answer is worked out for every request, so changing isDown later is enough
  // to break or mend the route.
  phone.answer(`GET ${path}`, () => (isDown ? { code: 1, message: "" } : { code: 200, result }));
  await phone.open("main");
  await phone.tap("场景");
  await phone.tap("自定义");
  const missing = () => ["流动极光", "回家", "温馨", "漏水提醒"].filter((name) => !phone.seesExactly(name));
  // The other three names must be there: with the automations down, for example, only "漏水提醒" may
  // be missing.
  expect(missing()).toEqual([lacking]);
  expect(phone.sees("暂无")).toBe(false);
  isDown = false;
  await phone.tap("加载失败 重新加载");
  expect(missing()).toEqual([]);

  // The second half fails a reload after a good load. What was shown before has to stay, without a
  // failure notice.
  isDown = true;
  await phone.tap("设备");
  await phone.tap("场景");
  expect([missing(), phone.sees("加载失败")]).toEqual([[], false]);
});

test("a lighting scene is edited in the Scene editor, wherever it was made", async () => {
  const phone = await startPhone();
  // The two scenes differ in the fields that tell of their origin, yet both must lead to the same
  // editor.
  const result = [
    { id: 1, name: "面板", editStatus: 1 },
    { id: 2, name: "模板", templateSceneId: 7 },
  ];
  phone.answer("GET /v2/home/findLightEffectScenes", () => ({ code: 200, result }));
  await phone.open("main");
  await phone.tap("场景");
  await phone.tap("自定义");
  await phone.tap("编辑面板");
  await phone.back();
  await phone.tap("编辑模板");
  expect(opened(phone)).toEqual([1, 2].map((sceneId) => ["Scene", { firstPage: "CreatManualScenePage", sceneId }]));
});

test("the Home tab's arrows turn to the user's own scenes, once in three seconds", async () => {
  const phone = await startPhone();
  await phone.open("main");
  const follow = async () => {
    await phone.tap("家庭");
    await phone.tap("照明场景");
  };
  // The tab isn't open yet, so the page comes from the route parameter, which the throttle doesn't
  // count.
  await follow();
  expect(phone.sees("漏水提醒")).toBe(true);
  await phone.tap("玩法");
  // Now the tab listens, and this is the first notice the throttle sees, so it turns the page.
  await follow();
  expect(phone.sees("漏水提醒")).toBe(true);
  await phone.tap("玩法");
  // Too soon after the last one: the notice is dropped and the first page stays in view.
  await follow();
  expect(phone.sees("漏水提醒")).toBe(false);
  // Once the three seconds are over, the next request turns the page again.
  await phone.pass(3000);
  await follow();
  expect(phone.sees("漏水提醒")).toBe(true);
});
