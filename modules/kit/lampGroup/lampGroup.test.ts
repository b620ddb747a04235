/*
 * Runs the whole way from ticking lamps to naming their group on a simulated phone, and compares
 * what the user sees with what reaches the cloud and the mesh. `start` prepares the home, opens
 * the main bundle and hands out helpers; `make` then ticks lamps in the chooser and goes on to the
 * page that binds them. Faults come either from the home, as a lamp that refuses or is offline, or
 * from answers laid down for a request beforehand. Cloud requests and mesh calls are compared in
 * one common sequence, since their order is part of what is tested.
 */
import { startPhone } from "../../../simulator/driver";
import type { Home } from "../../../simulator/home/Home";
import { CardBase } from "../../base/widget/row/CardBase";

const LIST = "GET /v2/devices/ingroup/lamps";
const ADDRESS = "GET /v1/blemesh/multicast_address";
const CREATE = "POST /v2/devices/lamps/ingroup";
const JOIN = "POST /v2/devices/:iotId/lightGroup/member";
const REMOVE = "POST /v2/devices/:iotId/manual/group/members/remove";
const NAME = "PUT /v1/device_extras/:iotId/:elementId";
const MESH_JOIN = "Qvmesh.addGroupWithType";
/**
 * Also the order in which `make` ticks them and in which they are asked; the expected sequences
 * rest on it.
 */
const THREE = ["客厅灯", "主卧吊灯", "儿童房吊灯"];

const withoutGateway = (home: Home) => home.gateways.forEach((gateway) => (gateway.online = false));
/**
 * The text given here comes back in a row as "失败原因, 设备忙".
 */
const refusing =
  (...names: string[]) =>
  (home: Home) =>
    names.forEach((name) => home.world.meshGroups.refusals.set(home.device(name), "设备忙"));

/**
 * The steps change the home while the phone starts, so a gateway or lamp is in its prepared
 * condition before a page opens.
 */
async function start(...prepare: ((home: Home) => void)[]) {
  const phone = await startPhone({ home: (home) => prepare.forEach((step) => step(home)) });
  await phone.open("main");
  const openChooser = () => phone.navigate("SelectLampPage");
  const make = async (names: string[]) => {
    await openChooser();
    await phone.pass(1000);
    for (const name of names) await phone.tap(name);
    await phone.tap("下一步");
  };
  // Finds groups by the name they have until one is saved. A renamed group drops out, so a test
  // that renames one must take hold of it before.
  const groups = () => phone.home.devices.filter(({ nickName }) => nickName === "灯组");
  return { phone, openChooser, make, groups };
}

test("the first lamp that succeeds makes the group; one that refused joins it at its retry", async () => {
  const { phone, make, groups } = await start(refusing("客厅灯"));
  await make(THREE);
  // The refused lamp used up the first CREATE, the second lamp made the group with another, and
  // the third joined it. With a gateway online the phone itself sends nothing over the mesh.
  expect(phone.sequence(CREATE, JOIN, MESH_JOIN)).toEqual([CREATE, CREATE, JOIN]);
  expect([phone.toasts, phone.loading]).toEqual([["灯组已创建,部分设备写入失败"], undefined]);
  expect([phone.count("失败原因, 设备忙"), phone.count("成功添加到灯组")]).toEqual([1, 2]);

  phone.world.meshGroups.refusals.clear();
  await phone.tap("重试");
  expect([phone.count("成功添加到灯组"), phone.sees("一键重试")]).toEqual([3, false]);
  const [group] = groups();
  // The retry joins the group that exists by now instead of creating a second one. The address
  // goes out as a number, though the group's device name holds it as text.
  expect(phone.requests(JOIN).at(-1)?.body).toEqual({
    groupAddress: Number(group!.deviceName),
    devices: [{ iotId: phone.home.device("客厅灯").iotId, elementId: "PowerSwitch" }],
    cloudOnLine: true,
  });

  await phone.tap("保存");
  expect([phone.toasts.at(-1), phone.requests(NAME)]).toEqual(["请输入灯组名称", []]);
  await phone.tap("灯组名称");
  await phone.press("确认", "夜灯组");
  // Holds for one request only: the first save fails, the second reaches the home and succeeds.
  phone.answer(NAME, { code: 400 });
  await phone.tap("保存");
  expect([phone.toasts.at(-1), phone.sees("夜灯组")]).toEqual(["保存灯组名称失败", true]);
  await phone.tap("保存");
  expect([group!.nickName, phone.route.name]).toEqual(["夜灯组", "TabPage"]);
});

test("without a gateway the phone links, and each lamp joins over the mesh before the cloud takes note", async () => {
  const { phone, make } = await start(withoutGateway, refusing("主卧吊灯"));
  await make(THREE);
  // First lamp: mesh, then CREATE. Second lamp: refused in the mesh, so the cloud hears nothing of
  // it. Third lamp: mesh, then JOIN.
  expect(phone.sequence(CREATE, JOIN, MESH_JOIN)).toEqual([MESH_JOIN, CREATE, MESH_JOIN, MESH_JOIN, JOIN]);
  const { groupAddress, cloudOnLine } = phone.requests(CREATE)[0]!.body;
  // The mesh must get the very address that the cloud is told, or the group would listen elsewhere
  // than its lamps.
  expect(phone.calls(MESH_JOIN)[0]).toEqual([
    phone.home.device("客厅灯").deviceName,
    groupAddress,
    "PowerSwitch",
    0,
    2,
  ]);
  expect([cloudOnLine, phone.sees("失败原因, 设备忙"), phone.state.mesh]).toEqual([false, true, true]);
  // The link was still up on the page of the group; it ends once the flow is left.
  await phone.back();
  await phone.pass(1000);
  expect([phone.route.name, phone.state.mesh]).toEqual(["TabPage", false]);
});

test("a bus controller stands first and is ticked by its loops; select-all takes the room", async () => {
  const { phone, openChooser } = await start();
  await openChooser();
  await phone.tap("下一步");
  expect(phone.toasts).toEqual(["请先勾选设备"]);
  expect(phone.texts.indexOf("客厅轨道灯")).toBeLessThan(phone.texts.indexOf("客厅灯"));
  // The controller itself doesn't count: one tick on it gives 3, one for each loop. Without one of
  // them 2 are left, and the controller loses its own tick.
  await phone.tap("客厅轨道灯");
  expect([phone.sees("已选择3个灯"), phone.value("回路2")]).toEqual([true, true]);
  await phone.tap("回路2");
  expect([phone.sees("已选择2个灯"), phone.value("客厅轨道灯")]).toEqual([true, false]);
  await phone.nth(0).tap("客厅");
  await phone.tap("全选");
  expect(phone.sees("已选择5个灯")).toBe(true);
  await phone.tap("取消全选");
  expect(phone.sees("已选择0个灯")).toBe(true);
  // The controller is told to show the loop, through a property whose suffix is 4 for 回路3.
  await phone.in("回路3").tap("查找");
  expect(phone.home.device("客厅轨道灯").properties.get("TestMode_4")).toBe(2);
});

test("a tick draws its own row anew, and no other", async () => {
  const { phone, openChooser } = await start();
  await openChooser();
  await phone.pass(1000);
  // Spied on only now, so that the first drawing of the rows isn't counted. `contexts` holds the
  // card of each call, hence a second drawing of the same row would fail the test too.
  const draw = jest.spyOn(CardBase.prototype, "render");
  await phone.tap("电视灯带");
  expect((draw.mock.contexts as CardBase[]).map(({ props }) => props.leftTitle)).toEqual(["电视灯带"]);
});

test("a list that fails offers a retry; without an address no lamp is asked, and without a lamp no name is saved", async () => {
  const { phone, openChooser } = await start();
  const lamp = { iotId: phone.home.device("客厅灯").iotId, elementId: "PowerSwitch", deviceNickName: "客厅灯" };
  // Answers to the same request are used up in turn: the first load fails, the reload gets the
  // list. Its second room has neither id nor lamps, and must not stop the first from showing.
  phone.answer(LIST, { code: 400 });
  phone.answer(LIST, { code: 200, result: { gatewayStatus: "ONLINE", rooms: [{ roomId: 1, devices: [lamp] }, {}] } });
  phone.answer(ADDRESS, { code: 200, result: null });
  await openChooser();
  await phone.tap("重新加载");
  await phone.tap("客厅灯");
  await phone.tap("下一步");
  await phone.tap("保存");
  expect([phone.toasts, phone.requests(CREATE)]).toEqual([["灯组创建失败", "请先选择设备"], []]);
  expect(phone.sees("失败原因, 组播地址获取失败")).toBe(true);
  // ADDRESS is no longer answered with nothing, so this retry gets as far as CREATE and fails
  // there, with another reason in the row.
  phone.answer(CREATE, { code: 400, message: "" });
  await phone.tap("一键重试");
  expect(phone.sees("失败原因, 绑定失败")).toBe(true);
  // The lamp never became a member, so its row goes without a request, and with the last row the
  // page.
  await phone.tap("移除");
  expect([phone.route.name, phone.requests(REMOVE)]).toEqual(["TabPage", []]);
});

test("one of three leaves by itself; the last two go together, unless the cloud reports a fault", async () => {
  const { phone, make, groups } = await start();
  const remove = (name: string) => phone.in(name).tap("移除");
  await make(THREE);
  await remove("客厅灯");
  expect([phone.dialog, phone.count("成功添加到灯组")]).toEqual([undefined, 2]);

  // Two members are left, which is `LEAST_MEMBERS`: taking one away would end the group, so a
  // dialog asks first.
  await remove("主卧吊灯");
  await phone.press("取消");
  phone.home.device("主卧吊灯").setOnline(false);
  await remove("主卧吊灯");
  await phone.press("确认");
  expect([phone.toasts.at(-1), phone.route.name, groups().length]).toEqual(["设备离线", "SaveLampPage", 1]);
  // Three requests in all: the first lamp's, the one that failed for the offline lamp, and this
  // one, which ends the group. The cancelled dialog sent none.
  await remove("儿童房吊灯");
  await phone.press("确认");
  expect([phone.route.name, groups(), phone.requests(REMOVE).length]).toEqual(["TabPage", [], 3]);
});

test("a double tap that removes a failed lamp spares the row that moves up", async () => {
  const { phone, make } = await start(refusing("客厅灯"));
  await make([...THREE, "餐厅吊灯"]);
  // The failed lamp stands first. Once its row is gone, the second tap falls where the next lamp
  // has moved to, and all 3 members must still be there.
  await phone.nth(0).doubleTap("移除");
  expect([phone.sees("客厅灯"), phone.count("成功添加到灯组")]).toEqual([false, 3]);
});

test("a failed lamp can't join a group that the cloud has dropped", async () => {
  const { phone, make } = await start(refusing("儿童房吊灯"));
  await make(THREE);
  // Only two of the three lamps are members, so this leaves a single one and the group is dropped.
  // The retry still aims at it.
  await phone.in("客厅灯").tap("移除");
  await phone.tap("重试");
  expect(phone.sees("失败原因, 当前设备不存在")).toBe(true);
});

test("a run that outlives its page finishes the lamp at work, starts no other, and leaves the next flow alone", async () => {
  const { phone, make } = await start();
  // Keeps the first run waiting at its first lamp while the page is left and a second flow makes
  // its own group.
  const late = phone.holdNext(CREATE);
  await make(THREE);
  expect([phone.loading, phone.count("添加中...")]).toEqual(["灯组创建中", 3]);
  await phone.back();
  await make(["餐厅吊灯"]);
  late.release();
  await phone.pass(1000);
  // One CREATE for each flow and no JOIN: the first run went no further than the lamp it was
  // waiting for. The only toast is the second flow's.
  expect(phone.sequence(CREATE, JOIN)).toEqual([CREATE, CREATE]);
  expect([phone.toasts, phone.loading, phone.sees("客厅灯")]).toEqual([["灯组创建成功"], undefined, false]);
  await phone.tap("灯组名称");
  await phone.press("确认", "餐厅");
  await phone.tap("保存");
  // Index 1 is the second flow's request; the name must not land on the group that was finished
  // late.
  expect(phone.home.device("餐厅").deviceName).toBe(String(phone.requests(CREATE)[1]!.body.groupAddress));
});

test.each([
  ["is in front", [], "TabPage"],
  ["has been replaced", ["客厅灯", "下一步"], "SaveLampPage"],
])("a link that fails leads back only from the chooser: it %s", async (_, taps, route) => {
  // No gateway and no lamp within reach: the link has nothing to connect to.
  const { phone, openChooser } = await start(withoutGateway, (home) =>
    home.devices.forEach((device) => (device.inRange = false)),
  );
  await openChooser();
  for (const target of taps) await phone.tap(target);
  await phone.pass(2000);
  expect([phone.toasts.at(-1), phone.route.name, phone.loading]).toEqual(["连接失败", route, undefined]);
});

test("back from the phone's settings, the chooser asks for the link again, once", async () => {
  const { phone, openChooser } = await start(withoutGateway);
  phone.state.bluetooth = false;
  await openChooser();
  await phone.press("开启");
  phone.state.bluetooth = true;
  // The first return finds Bluetooth on and connects. The second must not connect again, hence the
  // single call below.
  for (let i = 0; i < 2; i++) {
    phone.background();
    phone.foreground();
  }
  await phone.pass(1000);
  expect([phone.calls("Qvmesh.connectMeshDevice").length, phone.toasts.at(-1)]).toEqual([1, "连接成功"]);
});

test.each(["SelectLampPage", "SaveLampPage"])(
  "%s is left when a flow in a bundle above has taken over",
  async (page) => {
    const { phone, openChooser, make } = await start();
    await (page === "SaveLampPage" ? make(THREE) : openChooser());
    const { iotId } = phone.home.devices.find(({ product }) => product.bundle === "MeshDimmerSwitch")!;
    await phone.open("MeshDimmerSwitch", { iotId });
    await openChooser();
    // One step back leaves the upper chooser, the next its panel. The page that was open in the
    // main bundle must be gone by then, or it would be the route here.
    await phone.back();
    await phone.back();
    await phone.pass(1000);
    expect([phone.front, phone.route.name]).toEqual(["main", "TabPage"]);
  },
);
