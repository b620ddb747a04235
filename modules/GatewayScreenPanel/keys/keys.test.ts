/*
 * Drives the pages about keys through a simulated phone and home, by tapping texts and labels as a
 * user would. Each test opens the list through openKeys, then compares what the phone shows, which
 * requests and host calls went out, and what state the simulated devices are in. Time is simulated
 * too, so waiting is done with phone.pass. An answer set with phone.answer serves one request,
 * after which the simulated cloud answers by itself again.
 */
import { startAtGateway } from "../../../simulator/gatewayDriver";

const KEYS = "GET /v2/devices/:iotId/screen/elements";
const BINDABLE = "GET /v2/devices/:iotId/elements/:elementId/lamp/bindable";
const BIND = "POST /v2/devices/:iotId/elements/:elementId/bind";
const EDIT_TIMER = "PUT /v2/schedule/:iotId/schedules/:scheduleId";
const [JOIN, LEAVE] = ["Qvmesh.groupAddElement", "Qvmesh.groupDeleteDevice"];
const REFUSED = { code: 400, message: "" };
const KEY = "PowerSwitch_2";

/** The list of keys. The second, "沙发壁灯", drives `lamp`. */
async function openKeys(lamp?: string) {
  const opened = await startAtGateway("客厅中控屏", (device) => {
    const { home } = device;
    if (lamp)
      home.world.keyBindings.bind({ device, elementId: KEY }, { device: home.device(lamp), elementId: "PowerSwitch" });
  });
  const { phone, gateway, tap } = opened;
  await tap("按键配置");
  const goOffline = async () => {
    gateway.setOnline(false);
    // Gives the panel time to learn that the gateway is gone before the next tap.
    await phone.pass(2000);
  };
  // the row says it twice
  const openBinding = () => phone.nth(0).tap("绑定智能设备");
  return {
    ...opened,
    goOffline,
    openBinding,
    powerOf: (name: string) => phone.home.device(name).properties.get("PowerSwitch"),
  };
}

test("a key's button switches it, and with it the lamp that it drives; offline nothing opens or switches", async () => {
  const { phone, tap, goOffline, powerOf } = await openKeys("客厅灯");
  await tap("开关沙发壁灯");
  expect(powerOf("客厅灯")).toBe(1);
  await tap("开关沙发壁灯");
  expect(powerOf("客厅灯")).toBe(0);
  await goOffline();
  // The three ways to act on a key: the card's button, the card itself and the drawn key. Each is
  // turned down with a toast of its own, hence three of them below.
  await tap("开关沙发壁灯", "沙发壁灯", "沙发壁灯: 客厅灯");
  expect([powerOf("客厅灯"), phone.route.name]).toEqual([0, "KeyConfigPage"]);
  expect(phone.toasts).toEqual(Array(3).fill("设备已离线"));
});

test("keys that can't be loaded give the failure view", async () => {
  const { phone, tap } = await openKeys();
  phone.answer(KEYS, REFUSED);
  await tap("返回", "按键配置");
  expect(phone.sees("沙发壁灯")).toBe(false);
  // The refusal has been used up by now, so this reload gets the real list.
  await tap("加载失败 重新加载");
  expect(phone.sees("沙发壁灯")).toBe(true);
});

test("a key takes a name and a room, also offline, and the gateway keeps its own", async () => {
  const { phone, gateway, tap, goOffline } = await openKeys();
  await tap("沙发壁灯");
  await goOffline();
  await tap("它的名称");
  await phone.type("请输入...", "阅读灯");
  await tap("确认", "所在房间", "书房", "保存", "定时");
  // The new name is seen twice, in the title and in the row. The toast comes from "定时", which
  // needs the gateway online, while name and room went through without it.
  expect([phone.count("阅读灯"), phone.sees("书房"), phone.toasts.at(-1)]).toEqual([2, true, "设备已离线"]);
  expect([gateway.nickName, phone.home.room(gateway.element(KEY).roomId).name]).toEqual(["客厅中控屏", "书房"]);
  await tap("返回");
  // One request in all: the list shows the new name because the editor wrote it there, not because
  // it was loaded again.
  expect([phone.sees("阅读灯"), phone.requests(KEYS).length]).toEqual([true, 1]);
});

test("a list that was asked for before a key got its name doesn't take the name back", async () => {
  const { phone, tap, openBinding } = await openKeys();
  await tap("沙发壁灯");
  await openBinding();
  // Holds back the reload that follows the binding. It was asked for before the renaming and is
  // answered after it.
  const late = phone.holdNext(KEYS);
  await tap("客厅灯", "返回", "它的名称");
  await phone.type("请输入...", "阅读灯");
  await tap("确认");
  late.release();
  await phone.pass(1000);
  // Both changes have to survive: the name given on the phone, and the lamp that the late list
  // brings.
  expect([phone.count("阅读灯"), phone.sees("客厅灯")]).toEqual([2, true]);
});

test("saving a binding returns to the one list of keys, which shows its name", async () => {
  const { phone, tap, openBinding } = await openKeys();
  await tap("沙发壁灯");
  await openBinding();
  await tap("客厅灯", "下一步", "灯组名称");
  await phone.press("确认", "沙发边");
  await tap("保存");
  expect([phone.route.name, phone.count("沙发壁灯: 沙发边")]).toEqual(["KeyConfigPage", 1]);
  // With the gateway online the binding goes through the cloud alone, without a call to the mesh.
  expect([phone.requests(BIND)[0]!.body.isCloudOnLine, phone.calls(JOIN)]).toEqual([true, []]);
  // One step back leaves the keys, which shows that saving returned to the page already open
  // instead of putting a second one on top.
  await tap("返回");
  expect(phone.route.name).toBe("DeviceDetailPage");
});

test("a key has a lamp or partners, never both; one whose lamp is removed is free at once", async () => {
  const { phone, gateway, tap, openBinding, powerOf } = await openKeys("客厅灯");
  await tap("沙发壁灯", "多控关联");
  expect(phone.toasts).toEqual(["已绑定智能灯，不支持多控关联"]);
  await openBinding();
  await tap("下一步", "移除", "返回", "返回");
  expect(phone.sees("客厅灯")).toBe(false);

  await tap("多控关联", "玄关灯", "确认", "返回");
  await openBinding();
  expect(phone.toasts.at(-1)).toBe("已多控关联，不支持绑定智能灯");
  // The key is switched on at the gateway: the partner follows to 1, and the lamp that was removed
  // before stays at 0.
  gateway.report({ [KEY]: 1 });
  expect([phone.home.device("玄关开关").properties.get("PowerSwitch_1"), powerOf("客厅灯")]).toEqual([1, 0]);
  await tap("返回", "沙发壁灯: 玄关灯");
  expect(phone.route.name).toBe("MultiControlPage");
});

test("a reload that failed after a binding is made up for on return", async () => {
  const { phone, tap } = await openKeys();
  await tap("沙发壁灯: 未配置");
  phone.answer(KEYS, REFUSED);
  await tap("客厅灯", "返回");
  // The reload after the binding was refused, so the lamp's name can only come from the retry when
  // the list is in sight again.
  expect(phone.count("沙发壁灯: 客厅灯")).toBe(1);
});

test("a bind answer without an id keeps the group's, and a list without an address asks for one", async () => {
  const { phone, gateway, tap } = await openKeys("客厅灯");
  const lamp = phone.home.device("电视灯带");
  const entry = { iotId: lamp.iotId, elementId: "PowerSwitch", deviceNickName: "电视灯带" };
  const rooms = [{ roomId: 1, roomName: "餐厅", devices: [entry] }];
  // This list names a group but no multicast address, so the page has to ask for one. The first
  // request is refused and nothing is bound; the second try gets an address.
  phone.answer(BINDABLE, { code: 200, result: { lightGroupIotId: "old-group", rooms } });
  phone.answer("GET /v1/blemesh/multicast_address", REFUSED);
  await tap("沙发壁灯: 客厅灯", "电视灯带");
  expect([phone.toasts, phone.requests(BIND)]).toEqual([["组播地址获取失败"], []]);
  phone.answer(BIND, { code: 200, result: {} });
  await tap("电视灯带", "下一步", "保存");
  expect(phone.requests(BIND)[0]!.params.iotId).toBe(gateway.iotId);
  // The bind answer held no id, so the extras are saved under "old-group", the id that came with
  // the list. The bind request itself went to the gateway's id.
  expect(phone.requests("PUT /v1/device_extras/:iotId/:elementId")[0]!.params.iotId).toBe("old-group");
});

// With 333 as its own code, the answer means that the lamp was no member, and the joining follows.
// In the second row the outer code is 400, and the 133 inside its result doesn't help: nothing is
// joined or bound.
test.each([
  [{ code: 333 }, 1],
  [{ code: 400, result: { code: 133 } }, 0],
])(
  "a gateway that goes offline binds over the mesh, where a removal answered %j lets it go on",
  async (answer, sent) => {
    const { phone, tap, goOffline } = await openKeys("客厅灯");
    await tap("沙发壁灯: 客厅灯");
    await goOffline();
    phone.hostAnswers(LEAVE, answer);
    await tap("电视灯带");
    expect(phone.calls(JOIN)).toHaveLength(sent);
    expect(phone.requests(BIND).map(({ body }) => body.isCloudOnLine)).toEqual(Array(sent).fill(false));
  },
);

test("the day of a once-only timer is none of its custom days, and a timer whose last day is unticked isn't saved", async () => {
  const { phone, tap } = await openKeys();
  await tap("沙发壁灯", "定时", "去创建", "开", "确定", "08:30", "自定义", "周三", "确定");
  await tap("自定义", "周三", "返回", "确定");
  // "周三" was ticked and then unticked, which leaves no day, so saving is turned down before any
  // request.
  expect([phone.toasts.at(-1), phone.requests(EDIT_TIMER)]).toEqual(["请先勾选时间", []]);
  await tap("自定义", "周一", "确定", "确定");
  // Monday goes out alone, as 1: neither the unticked Wednesday nor the day on which the once-only
  // timer would have run is among the days.
  expect(phone.requests(EDIT_TIMER).map(({ body }) => body.jobList[0].days)).toEqual([[1]]);
});

test("a key's timer is listed in the gateway's way, and switches the key at its time", async () => {
  const { phone, gateway, tap } = await openKeys();
  // Half an hour before the timer's 08:30. The 1,800,000 ms passed below are those 30 minutes.
  jest.setSystemTime(new Date(2037, 0, 5, 8));
  await tap("沙发壁灯", "定时", "去创建", "开", "自定义", "确定");
  // Custom days without a single tick are refused at once.
  expect(phone.toasts).toEqual(["请先勾选时间"]);
  await tap("返回", "每天", "确定");
  expect(phone.in("08:30").texts).toEqual(["08:30", "周一,周二,周三,周四,周五,周六,周日"]);
  expect(phone.requests("GET /v2/schedule/:iotId/schedules")[0]!.query).toEqual({ elementIdentifier: KEY });
  expect(gateway.properties.get(KEY)).toBe(0);
  await phone.pass(1_800_000);
  expect(gateway.properties.get(KEY)).toBe(1);
});
