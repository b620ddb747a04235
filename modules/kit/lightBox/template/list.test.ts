/*
 * Drives the template list and the two choosers on a simulated phone and home. A test may alter
 * the home through the function passed to startTemplates, sets or holds back cloud answers by
 * request name, then taps and compares calls, toasts and route. Whether a gateway is in reach
 * decides most expectations: with one the list asks for no mesh link, without one it has to link
 * itself.
 */
import { setLargeScreens } from "../../../../simulator/home/furnishGateways";
import { DEFAULT_TEMPLATE } from "../../../../simulator/home/furnishTemplates";
import type { Home } from "../../../../simulator/home/Home";
import { startTemplates, withoutGateway } from "../../../../simulator/templateDriver";

const SPACES = "GET /v1/lightbox/template/space";
const GATEWAY = "GET /v1/lightbox/template/device/gateway/online";
const STATUS = "GET /v1/lightbox/template/group/:id/status";
const DELETE = "DELETE /v1/lightbox/template/group/:id";
const SCREENS = "GET /v1/lightbox/large_screen_gateway";
const CONNECT = "Qvmesh.connectMeshDevice";
const RESET = "Qvmesh.resetGroupSetting";
const [DEFAULT, OWN] = ["客厅标准布光", "主卧夜色"];

/** Without any device in reach, no link comes about. */
const setPower = (home: Home, hasPower: boolean) => home.devices.forEach((device) => device.setPower(hasPower));

test("a failed list offers a retry; only a space with an empty list invites the first template", async () => {
  const { phone, openList } = await startTemplates();
  // The refusal serves one request only, so the retry below gets the simulated home's own list.
  phone.answer(SPACES, { code: 400 });
  await openList();
  expect(phone.sees("暂无数据")).toBe(false);
  await phone.tap("重新加载");
  expect([phone.count("添加"), phone.count("添加模板"), phone.count("默认"), phone.calls(CONNECT)]).toEqual([
    3,
    1,
    1,
    [],
  ]);

  await phone.back();
  phone.answer(SPACES, { code: 200, result: [{ spaceTemplateId: 1, spaceTemplateName: "影音室" }] });
  await openList();
  expect([phone.sees("影音室"), phone.sees("添加模板")]).toEqual([true, false]);
});

// Each row gives a title, a change to the home, the flag sent to the cloud and the expected order
// of calls. Without a gateway the phone clears the mesh itself, so two resets stand between the
// status check and the deletion.
test.each([
  ["through a gateway", undefined, 1, [STATUS, DELETE]],
  ["while linked", withoutGateway, 0, [STATUS, RESET, RESET, DELETE]],
])("a template is deleted %s, with its groups in the mesh", async (_, prepare, onlineFlag, steps) => {
  const { phone, openList, meshOf } = await startTemplates(prepare);
  // The address is taken while the group still exists; names is a function, called again at the
  // end to read the mesh after the deletion.
  const { address, names } = meshOf(OWN, 0);
  await openList();
  await phone.tap("编辑");
  await phone.tap("删除"); // the only one: a default template has none
  // Set once the list is loaded, so it hits the reload after the deletion. The template must leave
  // the screen even though that reload fails.
  phone.answer(SPACES, { code: 400 });
  await phone.press("确认");
  expect(phone.sequence(STATUS, RESET, DELETE)).toEqual(steps);
  // The order counts: the reset for the group's own address comes first, then the one for 0. With
  // flag 1 the phone sends neither.
  expect(phone.calls(RESET)).toEqual(onlineFlag ? [] : [[address], [0]]);
  expect(phone.requests(DELETE)[0]!.query).toEqual({ templateSource: "smart_app", onlineFlag });
  expect([phone.toasts, phone.loading, phone.sees(OWN), names()]).toEqual([["删除成功"], undefined, false, []]);
  // One request came from opening the list, the other from the reload after the deletion.
  expect(phone.requests(SPACES)).toHaveLength(2);
});

test("a template stays while an effect uses it, or the cloud refuses", async () => {
  const { phone, openList } = await startTemplates(withoutGateway);
  await openList();
  await phone.tap("编辑");
  const tryToDelete = async () => {
    await phone.tap("删除");
    await phone.press("确认");
    return phone.toasts.at(-1);
  };
  // Here the cloud alone refuses, as no effect uses the template yet. The next attempt fails for
  // the other reason, and its toast quotes the effect's name.
  phone.answer(STATUS, { code: 200, result: { canBeDeleted: false } });
  expect(await tryToDelete()).toBe("删除失败");
  phone.home.addScene({ name: "星河", icon: "party" }).effect = {
    templateId: phone.home.templates.find(OWN)!.id,
    largeScreenIotId: "",
    slots: [],
  };
  expect(await tryToDelete()).toBe("光效“星河”正在使用该模板，无法删除");
  // Neither attempt may get as far as a reset, which would empty the mesh groups of a template
  // that stays.
  expect([phone.sequence(RESET, DELETE), phone.sees(OWN), phone.loading]).toEqual([[], true, undefined]);
});

test("without gateway and link only a default template opens, and a cancelled deletion asks for no link", async () => {
  const { phone, openList } = await startTemplates(withoutGateway);
  setPower(phone.home, false);
  await openList();
  // Long enough for the attempt made on opening to run out. It fails without a toast, unlike the
  // attempts that a tap starts below.
  await phone.pass(30_000);
  expect([phone.calls(CONNECT).length, phone.toasts]).toEqual([1, []]);

  await phone.tap("编辑");
  await phone.tap("删除");
  await phone.press("取消");
  // Still the single call from opening, since the question is asked before any link is sought.
  expect(phone.calls(CONNECT)).toHaveLength(1);

  // Changing an own template or adding one needs a link. When the attempt runs out the list is
  // still the current page, and 完成 is not on show although 编辑 was tapped before.
  for (const target of [OWN, "添加模板"]) {
    await phone.tap(target);
    await phone.pass(31_000);
    expect([phone.route.name, phone.toasts.at(-1), phone.sees("完成")]).toEqual([
      "GroupTemplateList",
      "连接失败",
      false,
    ]);
  }
  await phone.tap(DEFAULT);
  await phone.pass(31_000);
  expect(phone.route.name).toBe("CreateGroupTemplate");
  // A default template can be looked at without a link, but nothing that would change it is
  // offered.
  expect(["查找", "添加设备", "移除", "保存"].map((text) => phone.sees(text))).toEqual([true, false, false, false]);
});

test("the list links again when the app returns, and ends the link when it closes", async () => {
  const { phone, openList } = await startTemplates(withoutGateway);
  setPower(phone.home, false);
  await openList();
  await phone.pass(30_000);
  setPower(phone.home, true);
  // setPower reaches every device of the home, so the gateway is taken away once more; with one in
  // reach the list would not ask for a link.
  withoutGateway(phone.home);
  for (let i = 0; i < 2; i++) {
    phone.background();
    phone.foreground();
    await phone.pass(100);
  }
  await phone.pass(1000);
  // Two calls in all: the failed one from opening and one for both returns to the app, which lie
  // 100 ms apart.
  expect([phone.calls(CONNECT).length, phone.state.mesh]).toEqual([2, true]);
  await phone.back();
  expect(phone.state.mesh).toBe(false);
});

test("the list can link again after a lamp group was made in a bundle above", async () => {
  const { phone, openList } = await startTemplates(withoutGateway);
  await openList();
  await phone.pass(1000);
  // These pages lie above the list, which is not opened anew afterwards, so it has to notice by
  // itself that it needs a link again.
  await phone.open("MeshDimmerSwitch", { iotId: phone.home.device("客厅旋钮").iotId });
  await phone.navigate("SelectLampPage");
  await phone.pass(1000);
  while (phone.screens.length > 1) await phone.tapSlowly("返回");
  await phone.tap(OWN);
  await phone.pass(1000);
  expect([phone.route.name, phone.toasts.at(-1)]).toEqual(["CreateGroupTemplate", "连接成功"]);
});

test("a late answer about gateways neither takes over a link that the user waits for, nor links a closed list", async () => {
  const { phone, openList } = await startTemplates(withoutGateway);
  // Holds the answer back until release, here until after the list has closed.
  let late = phone.hold(GATEWAY);
  await openList();
  await phone.back();
  late.release();
  await phone.pass(1000);
  expect(phone.calls(CONNECT)).toEqual([]);

  // This time the tap asks for a link while the gateway answer is pending. The count of 1 shows
  // that the late answer starts no second one.
  late = phone.hold(GATEWAY);
  await openList();
  await phone.tap(OWN);
  late.release();
  await phone.pass(2000);
  expect([phone.route.name, phone.calls(CONNECT).length]).toEqual(["CreateGroupTemplate", 1]);
});

test("the choosers hand screen and template on, and leave no page behind", async () => {
  const { phone } = await startTemplates((home) => setLargeScreens(home, 2));
  const below = phone.route.name;
  const scheme = { sceneId: "template-21", sceneType: 3 };
  phone.answer(SCREENS, { code: 400 });
  await phone.navigate("SelectLargeScreen", scheme);
  await phone.tap("重新加载");
  const choose = async (name: string) => {
    // The second tap on a name undoes the first, so the first 确认 finds nothing chosen and brings a
    // toast. The third tap chooses again, and the second 确认 goes on.
    for (const target of [name, name, "确认", name, "确认"]) await phone.tap(target);
  };
  await choose("主卧大屏");
  expect([phone.sees("餐厅"), phone.count("默认")]).toEqual([false, 1]);
  await choose(DEFAULT);
  expect(phone.toasts).toEqual(["请先选择大屏", "请先选择灯组模版"]);
  // The scheme given to the first chooser must arrive unchanged, joined by what each chooser adds.
  expect(phone.route).toMatchObject({
    name: "LightBoxConfigPage",
    params: {
      ...scheme,
      largeScreenIotId: phone.home.device("主卧大屏").iotId,
      lightGroupTemplateSource: "electric_app",
      lightGroupTemplateId: DEFAULT_TEMPLATE,
    },
  });
  // A single step back from the config page must reach the page from before both choosers.
  await phone.back();
  expect(phone.route.name).toBe(below);
});

test("a failed chooser of templates offers a retry; spaces without any leave nothing to choose", async () => {
  // The spaces remain but hold no templates, so not even a space's name may show up.
  const { phone } = await startTemplates((home) => home.templates.all.clear());
  phone.answer(SPACES, { code: 400 });
  await phone.navigate("SelectGroupTemplate", { sceneId: 1, sceneType: 3, largeScreenIotId: "" });
  expect(phone.sees("暂无数据")).toBe(false);
  await phone.tap("重新加载");
  expect([phone.sees("暂无数据"), phone.sees("客厅")]).toEqual([true, false]);
});
