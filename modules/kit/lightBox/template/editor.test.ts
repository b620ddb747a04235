/*
 * Drives the template editor from the list page against a simulated phone, home and cloud. The
 * tests check what the user sees as well as which cloud requests and mesh calls go out, and in
 * which order. Answers can be replaced or held back, which lets a test remove lamps, save or leave
 * the page in the middle of a bind. Most of the expectations concern SlotGroup's rules: lamps join
 * one at a time, the first one makes the group, and the mesh comes before the cloud.
 */
import { startTemplates, withoutGateway } from "../../../../simulator/templateDriver";
import type { Home } from "../../../../simulator/home/Home";

const DETAIL = "GET /v1/lightbox/template/group/:id";
const LAMPS = "GET /v1/lightbox/template/device/bindable/:type";
const ADDRESS = "GET /v1/blemesh/multicast_address";
const BIND = "POST /v1/lightbox/template/device/bind";
const REMOVE = "DELETE /v1/lightbox/template/group/:groupId/device/:iotId/:elementId";
const SAVE = "POST /v1/lightbox/template/group";
const MESH_JOIN = "Qvmesh.addGroupWithType";
const MESH_LEAVE = "Qvmesh.groupDeleteDevice";
/** Its first slot has a lamp, its second none. */
const OWN = "主卧夜色";

/**
 * Starts the app, opens the list and taps the target: OWN for the existing template, or \"添加模板\"
 * for a new one. The returned driver is what each test works with.
 */
async function open(target: string, prepare?: (home: Home) => void) {
  const started = await startTemplates(prepare);
  await started.openList();
  await started.phone.tap(target);
  return started;
}

test("a new template: a lamp fails among others and is retried, and only the slots with a group are saved", async () => {
  const { phone, add, lampsOf, meshOf } = await open("添加模板");
  const lamp = phone.home.device("主卧吊灯");
  // Without power the lamp is offline, so the second of the three binds fails while the third
  // still goes ahead.
  lamp.setPower(false);
  await add("餐桌照明", "餐厅吊灯", "主卧吊灯", "客厅灯");
  expect(phone.texts.filter((text) => /添加成功|失败/.test(text))).toEqual([
    "添加成功",
    "失败原因, 设备离线",
    "添加成功",
  ]);
  // The second body, of the lamp that failed, is skipped.
  const [first, , third] = phone.requests(BIND).map(({ body }) => body);
  const { multicastAddress } = first;
  const common = { groupName: "餐桌照明", multicastAddress, onlineFlag: true, virtualDeviceType: "light" };
  // The first body has no groupId yet, and toEqual disregards an undefined one; the third carries
  // the group that the first answer brought.
  expect(first).toEqual({ ...common, iotId: phone.home.device("餐厅吊灯").iotId, elementId: "PowerSwitch" });
  expect(third).toMatchObject({ ...common, groupId: expect.any(String) });
  // One address request serves all three lamps, since the slot keeps its address. There is no
  // save, as the template doesn't exist yet, and no mesh call from the phone, as the gateway does
  // that work.
  expect([phone.sequence(ADDRESS, SAVE, MESH_JOIN), phone.toasts, phone.loading]).toEqual([[ADDRESS], [], undefined]);

  lamp.setPower(true);
  phone.world.meshGroups.refusals.set(lamp, "分组已满");
  await phone.tap("重试");
  expect([phone.toasts, phone.sees("失败原因, 分组已满")]).toEqual([["分组已满"], true]);
  phone.world.meshGroups.refusals.clear();
  await phone.tap("重试");
  // Three rows have succeeded: the two from the first run and the retried lamp.
  expect([phone.toasts.at(-1), phone.count("添加成功")]).toEqual(["绑定成功", 3]);

  const save = async (name?: string) => {
    await phone.pass(1000);
    await phone.tap("保存");
    await phone.press("确认", name);
    return [phone.toasts.at(-1), phone.route.name];
  };
  // An empty name is turned down on the page, before any request.
  expect([await save(""), phone.requests(SAVE)]).toEqual([["名称不可以为空", "CreateGroupTemplate"], []]);
  phone.answer(SAVE, { code: 400 });
  expect(await save("晚餐")).toEqual(["保存失败", "CreateGroupTemplate"]);
  expect(await save()).toEqual(["保存成功", "GroupTemplateList"]);
  const slot = { groupId: third.groupId, groupName: "餐桌照明", multicastAddress };
  // Index 1, because the save that was answered with 400 is request 0. Of the three slots only the
  // one with a group is sent.
  expect(phone.requests(SAVE)[1]!.body).toEqual({
    templateName: "晚餐",
    spaceId: "dining",
    virtualDeviceVos: [{ ...slot, virtualDeviceId: "dining-1", virtualDeviceCode: "DINING-1" }],
  });
  // The retried lamp comes last, as it joined the group after the other two.
  const lamps = ["餐厅吊灯", "客厅灯", "主卧吊灯"];
  expect([phone.sees("晚餐"), lampsOf("晚餐"), meshOf("晚餐", 0).names()]).toEqual([true, [lamps, [], []], lamps]);
});

test.each([
  ["through a gateway", undefined, [BIND, SAVE, BIND, REMOVE]],
  ["while linked", withoutGateway, [MESH_JOIN, BIND, SAVE, MESH_JOIN, BIND, MESH_LEAVE, REMOVE]],
])("lamps join and leave a template that exists %s; its first group is saved at once", async (_, prepare, steps) => {
  const { phone, add, lampsOf, meshOf } = await open(OWN, prepare);
  await add("床头氛围灯", "床头灯带", "电视灯带");
  await phone.in("主卧吊灯").tap("移除");
  // SAVE stands between the two binds because the first lamp's success triggers it before the next
  // lamp begins; the second finds a group and causes none. While linked, each mesh call precedes
  // its cloud request.
  expect(phone.sequence(MESH_JOIN, BIND, SAVE, MESH_LEAVE, REMOVE)).toEqual(steps);
  // The flag is a boolean in the body of a bind but 1 or 0 in the query of a removal.
  expect([phone.requests(BIND)[0]!.body.onlineFlag, phone.requests(REMOVE)[0]!.query]).toEqual(
    prepare ? [false, { onlineFlag: 0 }] : [true, { onlineFlag: 1 }],
  );
  expect([phone.toasts, phone.sees("主卧吊灯")]).toEqual([["移除成功"], false]);
  // The first slot's mesh group can still be looked up after its last lamp has left; it is merely
  // empty.
  expect([lampsOf(OWN), meshOf(OWN, 0).names()]).toEqual([[[], ["床头灯带", "电视灯带"]], []]);

  await phone.in("床头灯带").tap("查找");
  // Finding a lamp goes through the phone only while it is linked. The toast count stays at the
  // removal's 1.
  expect([phone.calls("Qvmesh.setDeviceProperties").length, phone.toasts.length]).toEqual([prepare ? 1 : 0, 1]);

  // they have joined as keys do, and yet obey their address and switch nobody
  const { address } = meshOf(OWN, 1);
  const power = () => ["床头灯带", "电视灯带"].map((name) => phone.home.device(name).properties.get("PowerSwitch"));
  expect(phone.world.meshGroups.members(address).map(({ type }) => type)).toEqual([1, 1]);
  // A write to the group's address must switch both lamps, whereas a report from one lamp, below,
  // must leave the other at 0.
  phone.world.meshGroups.write(address, { PowerSwitch: 0 }, () => true);
  await phone.pass(1000);
  expect(power()).toEqual([0, 0]);
  phone.home.device("床头灯带").report({ PowerSwitch: 1 });
  await phone.pass(1000);
  expect(power()).toEqual([1, 0]);
});

// The verdict and the group are both needed. Without detail, parseInt gives NaN, which isn't 0, so
// the bind fails; with status 0 but no groupId it fails as well. The text \"0\" parses to 0 and
// passes.
test.each<[string, string, object, string]>([
  ["no address", ADDRESS, { code: 400 }, "失败原因, 组播地址获取失败"],
  ["a refusal", BIND, { code: 400, message: "家庭维护中" }, "失败原因, 家庭维护中"],
  ["no verdict", BIND, { code: 200, result: { groupId: 7 } }, "失败原因, 绑定失败"],
  ["no group", BIND, { code: 200, result: { detail: { statusCode: 0 } } }, "失败原因, 绑定失败"],
  ["a verdict as text", BIND, { code: 200, result: { groupId: 7, detail: { statusCode: "0" } } }, "添加成功"],
])("what the row says after %s", async (_, path, reply, state) => {
  const { phone, add } = await open("添加模板");
  phone.answer(path, reply);
  await add("餐桌照明", "客厅灯");
  // Without an address the bind request isn't sent at all, since the address is fetched first.
  expect([phone.sees(state), phone.requests(BIND).length]).toEqual([true, path === BIND ? 1 : 0]);
});

test("what the mesh refuses isn't told to the cloud; a failed lamp only leaves the list", async () => {
  const { phone, add } = await open(OWN, withoutGateway);
  phone.world.meshGroups.refusals.set(phone.home.device("客厅灯"), "设备忙");
  await add("顶灯", "客厅灯");
  expect(phone.sees("失败原因, 设备忙")).toBe(true);
  // This lamp never joined, so its removal sends nothing and just drops the row.
  await phone.in("客厅灯").tap("移除");
  phone.home.device("主卧吊灯").setPower(false);
  await phone.tap("移除");
  expect([phone.toasts, phone.sees("主卧吊灯")]).toEqual([["移除成功", "解绑失败"], true]);
  // The single mesh call is the attempt to take out the lamp without power. It fails, so the cloud
  // isn't told and the row stays.
  expect(phone.sequence(BIND, MESH_LEAVE, REMOVE)).toEqual([MESH_LEAVE]);
});

test("a double tap that drops a failed lamp spares the one below it", async () => {
  const { phone, add } = await open("添加模板");
  phone.home.device("主卧吊灯").setPower(false);
  await add("餐桌照明", "主卧吊灯", "客厅灯");
  // The first tap drops the top row and the next lamp moves up into its place; the second tap must
  // not remove that one.
  await phone.nth(0).doubleTap("移除");
  expect([phone.sees("主卧吊灯"), phone.sees("客厅灯"), phone.requests(REMOVE)]).toEqual([false, true, []]);
});

test("lamps that are removed or retried during a run: each row ends as its lamp does, and the group is kept", async () => {
  const { phone, add, lampsOf } = await open(OWN);
  const late = phone.hold(BIND);
  await add("床头氛围灯", "床头灯带", "电视灯带", "阳台洗墙灯");
  // All three rows say they are being added, though only the first has a request under way and the
  // other two wait for it.
  expect([phone.count("添加中..."), phone.loading]).toEqual([3, "正在绑定"]);
  await phone.in("阳台洗墙灯").tap("重试");
  // A waiting lamp leaves the list at once, and its turn later passes because it is no longer a
  // member.
  await phone.in("电视灯带").tap("移除");
  // The lamp at work has to wait for its answer. Once the held bind succeeds, the removal sends a
  // request of its own.
  await phone.in("床头灯带").tap("移除");
  expect(phone.toasts).toEqual(["正在下发指令", "移除成功"]);
  late.release();
  await phone.pass(100);
  // Two binds, for the first and the third lamp: the removed one isn't bound, and the retry of the
  // waiting one hasn't bound it twice.
  expect([phone.requests(BIND).length, phone.requests(REMOVE).length, phone.loading]).toEqual([2, 1, undefined]);
  // The third lamp joins the group that the first one made, although that lamp has left again.
  expect(lampsOf(OWN)).toEqual([["主卧吊灯"], ["阳台洗墙灯"]]);
  expect([phone.count("添加成功"), phone.sees("阳台洗墙灯")]).toEqual([2, true]);
});

test("the lamp at work when the page closes is saved with its own template, and the next page sees nothing of it", async () => {
  const { phone, add, lampsOf } = await open(OWN);
  const late = phone.hold(BIND);
  await add("床头氛围灯", "床头灯带", "电视灯带");
  await phone.back();
  await phone.tap("添加模板");
  late.release();
  await phone.pass(100);
  // The held bind ends after its page has closed, and its save still goes to the old template. The
  // second lamp isn't started, because closing empties the slot's list.
  expect([lampsOf(OWN), phone.home.templates.all.length]).toEqual([[["主卧吊灯"], ["床头灯带"]], 2]);
  expect([phone.sees("床头灯带"), phone.loading]).toEqual([false, undefined]);
});

test.each<[string, string, (editor: Awaited<ReturnType<typeof open>>) => Promise<void>, string[]]>([
  ["joins shows", BIND, ({ add }) => add("床头氛围灯", "床头灯带"), ["主卧吊灯", "床头灯带"]],
  ["leaves no longer lists", REMOVE, ({ phone }) => phone.in("主卧吊灯").tap("移除"), []],
])("a template that is opened again while a lamp %s that lamp", async (_, request, change, lamps) => {
  const editor = await open(OWN);
  const { phone } = editor;
  const answer = phone.hold(request);
  await change(editor);
  await phone.back();
  // The template is opened again while the old page's request is still held, so what it shows in
  // the end must include that request's outcome.
  await phone.tap(OWN);
  await phone.pass(500);
  answer.release();
  await phone.pass(500);
  expect(phone.route.name).toBe("CreateGroupTemplate");
  expect(["主卧吊灯", "床头灯带"].filter((lamp) => phone.sees(lamp))).toEqual(lamps);
});

test("a template opens again though the host never tells whether its lamp has joined", async () => {
  const { phone, add } = await open(OWN);
  const never = phone.hold(BIND);
  await add("床头氛围灯", "床头灯带");
  await phone.back();
  await phone.tap(OWN);
  // Waiting for the old page's lamps must have an end: after 31 seconds without an answer the
  // template is shown all the same.
  await phone.pass(31_000);
  expect(phone.sees("主卧吊灯")).toBe(true);
  // Lets the held request finish, so that it doesn't outlast the test.
  never.release();
  await phone.pass(500);
});

test("a failed save after the first bind is told, and the page's own save makes up for it", async () => {
  const { phone, add, lampsOf } = await open(OWN);
  phone.answer(SAVE, { code: 400, message: "繁忙" });
  await add("床头氛围灯", "床头灯带");
  // The bind itself has succeeded, so both rows say so, while the stored template still lacks the
  // second slot's lamp. The page's own save then adds it.
  expect([phone.toasts, phone.count("添加成功"), lampsOf(OWN)![1]]).toEqual([["保存失败"], 2, []]);
  await phone.tap("保存");
  await phone.press("确认");
  expect(lampsOf(OWN)![1]).toEqual(["床头灯带"]);
});

test("a template that didn't load can't be saved; a failed picker offers a retry and starts nothing", async () => {
  const { phone, openList } = await startTemplates();
  await openList();
  phone.answer(DETAIL, { code: 400 });
  await phone.tap(OWN);
  expect(phone.sees("保存")).toBe(false);
  await phone.tap("重新加载");
  phone.answer(LAMPS, { code: 400 });
  await phone.in("顶灯").tap("添加设备");
  // A failed load must offer a retry and not pass for a home without lamps.
  expect([phone.sees("重新加载"), phone.sees("暂无数据")]).toEqual([true, false]);
  await phone.tap("下一步");
  expect([phone.sees("保存"), phone.requests(BIND)]).toEqual([true, []]);
  await phone.tap("顶灯");
  // The tap on the title folds the first slot away with its lamp and add button, leaving the other
  // slot's button as the only one.
  expect([phone.sees("主卧吊灯"), phone.count("添加设备")]).toEqual([false, 1]);
});

test.each([
  ["餐桌照明", []],
  ["墙面彩光", ["阳台洗墙灯"]],
  ["点缀彩光", ["电视灯带", "床头灯带"]],
])("of the lamps in use, %s may take %j", async (slot, free) => {
  const { phone, add } = await open("添加模板");
  const used = { 餐桌照明: "电视灯带", 墙面彩光: "床头灯带", 点缀彩光: "阳台洗墙灯" };
  for (const [name, lamp] of Object.entries(used)) await add(name, lamp);
  await phone.pass(1000);
  await phone.in(slot).tap("添加设备");
  for (const lamp of Object.values(used)) {
    await phone.nth(0).tap(phone.home.room(phone.home.device(lamp).element().roomId).name);
    await phone.tap(lamp);
  }
  await phone.tap("下一步");
  // The first three binds belong to the setup above; what follows is what the slot under test
  // accepted of the three lamps ticked.
  const added = phone.requests(BIND).slice(3);
  expect(added.map(({ body }) => phone.home.device(body.iotId).nickName)).toEqual(free);
});

test("a controller hands over its free loops, in the order of ticking", async () => {
  const { phone, add } = await open("添加模板");
  await phone.in("餐桌照明").tap("添加设备");
  await phone.in("客厅轨道灯").tap("展开");
  // This takes a single loop, PowerSwitch_3, out of the controller beforehand. Ticking the whole
  // controller later must add its other loops and leave this one out.
  await phone.tap("回路2");
  await phone.tap("下一步");
  await phone.pass(1000);
  await add("餐桌照明", "客厅灯", "客厅轨道灯");
  // After the loop from the first round comes 客厅灯, which was ticked first, and then the
  // controller's two remaining loops.
  expect(phone.requests(BIND).map(({ body }) => body.elementId)).toEqual([
    "PowerSwitch_3",
    "PowerSwitch",
    "PowerSwitch_2",
    "PowerSwitch_4",
  ]);
  expect(phone.count("添加成功")).toBe(4);
});

test("a save during a run waits for the lamps, and names the group that they bring", async () => {
  const { phone, add, lampsOf } = await open("添加模板");
  const late = phone.hold(BIND);
  await add("餐桌照明", "客厅灯", "餐厅吊灯");
  await phone.tap("保存");
  await phone.press("确认", "晚餐");
  // The name is confirmed, yet nothing is sent while a lamp is joining: a save now would lack the
  // group that the first bind is about to bring.
  expect(phone.requests(SAVE)).toEqual([]);
  late.release();
  await phone.pass(100);
  expect([lampsOf("晚餐"), phone.route.name, phone.loading]).toEqual([
    [["客厅灯", "餐厅吊灯"], [], []],
    "GroupTemplateList",
    undefined,
  ]);
});

test("a template that is saved after its page has closed appears in the list", async () => {
  const { phone } = await open("添加模板");
  // The save is held until the user is back on the list, which has to take in the new template
  // without being opened again.
  const late = phone.hold(SAVE);
  await phone.tap("保存");
  await phone.press("确认", "晚餐");
  await phone.back();
  late.release();
  await phone.pass(100);
  expect([phone.route.name, phone.sees("晚餐")]).toEqual(["GroupTemplateList", true]);
});
