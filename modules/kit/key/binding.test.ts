/*
 * Drives the pages of a key through a simulated phone, home and cloud, and checks a tap by its
 * traces: calls over the mesh, requests to the cloud, ticks, toasts and the lamps that a press
 * then lights. Each test opens the panel through openKey, which can prepare a binding before the
 * phone starts and returns the helpers that read those traces. The first group runs with and
 * without a mesh link; the later tests cover refusals, late answers and changes made from other
 * pages.
 */
import { startPhone } from "../../../simulator/driver";
import type { Device } from "../../../simulator/home/Device";
import type { Home } from "../../../simulator/home/Home";

const LIST = "GET /v2/devices/:iotId/elements/:elementId/lamp/bindable";
const BIND = "POST /v2/devices/:iotId/elements/:elementId/bind";
/**
 * The first id is that of the binding's own group; the switch and its key travel in the body.
 */
const RELEASE = "POST /v2/devices/:iotId/group/members/:memberIotId/remove";
const NAME = "PUT /v1/device_extras/:iotId/:elementId";
const ADDRESS = "GET /v1/blemesh/multicast_address";
const [JOIN, LEAVE, WRITE] = [
  "Qvmesh.groupAddElement",
  "Qvmesh.groupDeleteDevice",
  "Qvmesh.setDeviceProperties",
] as const;
const KEY = "PowerSwitch_2";

/**
 * Returns a function for openKey's prepare. The name may be that of a lamp or of a lamp group.
 */
const drives =
  (name: string, elementId = KEY) =>
  (home: Home) =>
    void home.world.keyBindings.bind(
      { device: home.device("玄关开关"), elementId },
      { device: home.device(name), elementId: "PowerSwitch" },
    );

/** The panel of the second key in the hall. Off the cloud, the switch is linked to the phone's mesh. */
async function openKey({ isLinked = false, prepare }: { isLinked?: boolean; prepare?: (home: Home) => void } = {}) {
  const phone = await startPhone({ home: prepare });
  const hall = phone.home.device("玄关开关");
  hall.setOnline(!isLinked);
  await phone.open("mine"); // the first bundle never closes
  await phone.open("ZeroFire", { iotId: hall.iotId, elementIdentifier: KEY });
  // The store asks for the link at the moment of a tap, so the panel needs this time before the
  // first one.
  await phone.pass(1000);
  /** The lamps that a press of a key switches on. */
  const press = (elementId = KEY) => {
    const lamps = phone.home.devices.filter(({ product }) => product.part === "lamp");
    // Every lamp goes off first, so that one found on afterwards was lit by this press and not by
    // an earlier one.
    for (const lamp of lamps) lamp.report({ [lamp.element().id]: 0 });
    hall.report({ [elementId]: 1 });
    // The names keep the order of the home's devices, which expected lists such as MOOD have to
    // follow.
    return lamps.filter((lamp) => lamp.properties.get(lamp.element().id) === 1).map(({ nickName }) => nickName);
  };
  /** The steps over the mesh, in words. An address is that of a lamp group, or the key's own. */
  const steps = () => {
    const nameOf = (id: unknown) => phone.world.device(String(id))?.nickName ?? "own";
    // Copies, because the shifts below use them up; a test may call steps() twice, and the second
    // call must start from the first operation again.
    const calls = {
      [JOIN]: [...phone.calls(JOIN)],
      [LEAVE]: [...phone.calls(LEAVE)],
      [WRITE]: [...phone.calls(WRITE)],
    };
    // The phone gives the order of the operations in one list and the arguments of each kind in
    // others. Taking the first one left of its kind joins them: for join, leave, join that is the
    // first join, the first leave, the second join.
    return phone.sequence(JOIN, LEAVE, WRITE).map((operation) => {
      const [device, second, , role] = calls[operation as keyof typeof calls].shift()!;
      if (operation === WRITE) return `${nameOf(device)} ${JSON.stringify(second)}`;
      return `${nameOf(device)} ${operation === JOIN ? `joins as ${String(role)}` : "leaves"} ${nameOf(second)}`;
    });
  };
  return { phone, hall, press, steps };
}

/**
 * Expected when the key begins to drive something or stops. Replacing one binding by another
 * writes neither, unless the cloud refused the change before; then ON is sent again.
 */
const [ON, OFF] = ['玄关开关 {"KeyMode_2":1}', '玄关开关 {"KeyMode_2":0}'];
const MOOD = ["电视灯带", "床头灯带"];

describe.each([true, false])("linked: %s", (isLinked) => {
  // Columns: what is bound, what is tapped, the lamps that a press then lights, the steps over the
  // mesh. A single lamp joins the key's own address, whereas for a lamp group the key joins the
  // group's address and the members take no step. So from lamp to lamp the key stays where it is,
  // and from group to lamp it leaves the group and joins its own address.
  test.each([
    ["", "客厅灯", ["客厅灯"], ["客厅灯 joins as 2 own", "玄关开关 joins as 1 own", ON]],
    [
      "氛围灯组",
      "客厅灯",
      ["客厅灯"],
      ["玄关开关 leaves 氛围灯组", "客厅灯 joins as 2 own", "玄关开关 joins as 1 own"],
    ],
    ["电视灯带", "客厅灯", ["客厅灯"], ["电视灯带 leaves own", "客厅灯 joins as 2 own"]],
    ["", "氛围灯组", MOOD, ["玄关开关 joins as 1 氛围灯组", ON]],
    ["客餐厅灯组", "氛围灯组", MOOD, ["玄关开关 leaves 客餐厅灯组", "玄关开关 joins as 1 氛围灯组"]],
    ["客厅灯", "氛围灯组", MOOD, ["客厅灯 leaves own", "玄关开关 leaves own", "玄关开关 joins as 1 氛围灯组"]],
    ["客厅灯", "客厅灯", [], ["客厅灯 leaves own", "玄关开关 leaves own", OFF]],
    ["氛围灯组", "氛围灯组", [], ["玄关开关 leaves 氛围灯组", OFF]],
  ])("with '%s' bound, a tap on %s", async (before, tapped, driven, meshSteps) => {
    const { phone, hall, press, steps } = await openKey({ isLinked, prepare: before ? drives(before) : undefined });
    // A tap on what is already bound releases it, as in the last two rows.
    const binds = before !== tapped;
    await phone.tap("绑定智能灯");
    await phone.tap(tapped);
    expect(steps()).toEqual(isLinked ? meshSteps : []);
    // The cloud is told exactly once in both runs, and the flag is the opposite of the mesh link.
    expect(phone.requests(binds ? BIND : RELEASE).map(({ body }) => body.isCloudOnLine)).toEqual([!isLinked]);
    expect([phone.value(tapped), phone.sees(`已选择${Number(binds)}个设备`)]).toEqual([binds, true]);
    expect([press(), hall.properties.get("KeyMode_2"), phone.toasts]).toEqual([driven, Number(binds), []]);
    // The panel was loaded again by the key's callBack, so it names the lamp only if the tap has
    // bound it.
    await phone.back();
    expect(phone.sees(tapped)).toBe(binds);
  });

  test("a device that refuses is named with its fault, and the old binding stays ticked", async () => {
    const { phone } = await openKey({ isLinked, prepare: drives("氛围灯组") });
    phone.world.meshGroups.refusals.set(phone.home.device("客厅灯"), "分组已满");
    await phone.tap("绑定智能灯");
    await phone.tap("客厅灯");
    // The toast is the device's name followed by its fault. The store moves the tick only after
    // success, so the group keeps it.
    expect([phone.toasts, phone.value("氛围灯组"), phone.loading]).toEqual([["客厅灯分组已满"], true, undefined]);
  });

  test("replacing a lamp that two keys drive leaves it to the other key", async () => {
    const { phone, press } = await openKey({
      isLinked,
      prepare(home) {
        const lamp = { device: home.device("客厅灯"), elementId: "PowerSwitch" };
        // Both keys get this one address, which drives doesn't pass. The change to the second key
        // must not cost the first its lamp.
        const address = home.world.meshGroups.addressOf(lamp.device);
        for (const elementId of ["PowerSwitch_1", KEY])
          home.world.keyBindings.bind({ device: home.device("玄关开关"), elementId }, lamp, address);
      },
    });
    await phone.tap("绑定智能灯");
    await phone.tap("电视灯带");
    expect([press("PowerSwitch_1"), press()]).toEqual([["客厅灯"], ["电视灯带"]]);
  });

  test("what is bound, a group and its members show themselves", async () => {
    const { phone } = await openKey({ isLinked, prepare: drives("客厅灯") });
    const shown = async () => {
      const blinking = phone.home.devices.filter(
        ({ product, properties }) => product.part === "lamp" && properties.get("TestMode"),
      );
      // The names are taken before the clock moves. The wait serves the next look, which expects
      // the lamps shown earlier to have stopped.
      await phone.pass(3000);
      return blinking.map(({ nickName }) => nickName);
    };
    await phone.tap("绑定智能灯");
    await phone.in("氛围灯组").tap("查找");
    expect(await shown()).toEqual(MOOD);
    await phone.in("客餐厅灯组").tap("展开");
    await phone.in("回路1").tap("查找");
    // A loop is one element of a larger device and has a property of its own, which shown()
    // doesn't look at.
    expect(phone.home.device("客厅轨道灯").properties.get("TestMode_2")).toBe(2);
    await phone.tap("下一步");
    await phone.tap("测试");
    expect(await shown()).toEqual(["客厅灯"]);
    expect(phone.calls("Qvmesh.sendGroupMessage")).toHaveLength(isLinked ? 2 : 0);
  });
});

test.each([
  ["", "客厅灯"],
  ["电视灯带", "客厅灯"],
  ["氛围灯组", "客厅灯"],
])(
  "with '%s' bound, %s joins over the mesh, and the cloud refuses: it leaves when the next lamp joins, which alone follows",
  async (before, refused) => {
    const { phone, press } = await openKey({ isLinked: true, prepare: before ? drives(before) : undefined });
    await phone.tap("绑定智能灯");
    phone.answer(BIND, { code: 400 });
    await phone.tap(refused);
    // Opening the list again gives the store a new binding record. How the refused lamp must leave
    // has to outlive that, so it is kept outside the store, by key.
    await phone.back();
    await phone.tap("绑定智能灯");
    await phone.tap("书桌灯");
    expect([press(), phone.value("书桌灯")]).toEqual([["书桌灯"], true]);
  },
);

test.each<[string, (lamp: Device) => void, boolean]>([
  ["was deleted, can't hear that it must leave, but the next one joins", (lamp) => lamp.home.remove(lamp), true],
  ["has no power can't hear that it must leave, and no other joins", (lamp) => lamp.setPower(false), false],
])("a lamp that the cloud has refused and that %s", async (_, end, joins) => {
  const { phone, press } = await openKey({ isLinked: true });
  const lamp = phone.home.device("客厅灯");
  await phone.tap("绑定智能灯");
  phone.answer(BIND, { code: 400 });
  await phone.tap("客厅灯");
  await phone.back();
  // This comes before the list is opened again, because the new list decides: a lamp missing from
  // it counts as gone and its silence is passed over, while one still listed stops the change.
  end(lamp);
  await phone.tap("绑定智能灯");
  await phone.tap("书桌灯");
  expect(phone.calls(LEAVE)[0]?.[0]).toBe(lamp.deviceName);
  expect([press(), phone.value("书桌灯")]).toEqual([joins ? ["书桌灯"] : [], joins]);
});

test("a key that has left its address for a group, which the cloud refuses, comes back with the next lamp", async () => {
  const { phone, steps } = await openKey({ isLinked: true, prepare: drives("电视灯带") });
  await phone.tap("绑定智能灯");
  phone.answer(BIND, { code: 400 });
  await phone.tap("氛围灯组");
  // steps() reports from the start of the test, so this count cuts off the refused change.
  const refused = steps().length;
  await phone.tap("书桌灯");
  // First the key undoes its refused join. The store still holds 电视灯带 as bound, so that lamp is
  // told to leave once more, and the key, no longer at its own address, joins it again.
  expect(steps().slice(refused)).toEqual([
    "玄关开关 leaves 氛围灯组",
    "电视灯带 leaves own",
    "书桌灯 joins as 2 own",
    "玄关开关 joins as 1 own",
    ON,
  ]);
});

test("a binding made from the lamp's side shows on the key, and the reverse", async () => {
  const { phone, press } = await openKey({ prepare: drives("客厅灯", "PowerSwitch_1") });
  await phone.open("SingleLamp", { iotId: phone.home.device("客厅灯").iotId });
  await phone.tap("绑定智能开关");
  await phone.nth(0).tap("玄关");
  expect(phone.value("玄关灯")).toBe(true);
  await phone.tap("客厅筒灯");
  for (let pages = 0; pages < 2; pages++) await phone.back();
  await phone.tap("绑定智能灯");
  // This releases the lamp only if the list shows the binding made from the lamp's side. Otherwise
  // the tap would bind, and the press below would light the lamp.
  await phone.tap("客厅灯");
  expect([press(), press("PowerSwitch_1")]).toEqual([[], ["客厅灯"]]);
});

test("a loop is bound like a lamp, and the binding takes a name even when the answer names no group", async () => {
  const { phone } = await openKey({ prepare: drives("客厅灯") });
  await phone.tap("绑定智能灯");
  // Without an id in the answer the store keeps the one it had from the list, and the name is
  // saved under that.
  phone.answer(BIND, { code: 200, result: null });
  await phone.tap("回路2(5)");
  expect([phone.value("回路2(5)"), phone.value("客厅灯")]).toEqual([true, false]);
  await phone.tap("下一步");
  await phone.tap("灯组名称");
  expect(phone.dialog?.initialText).toBe("回路2");
  await phone.press("确认", "射灯");
  await phone.tap("保存");
  expect(phone.requests(NAME).map(({ params }) => phone.world.device(params.iotId!)?.nickName)).toEqual(["射灯"]);
  expect(phone.front).toBe("mine");
});

test("after '移除' the key has no lamp any more, and may be linked", async () => {
  const { phone } = await openKey({ prepare: drives("客厅灯") });
  await phone.tap("绑定智能灯");
  await phone.tap("下一步");
  await phone.tap("移除");
  await phone.tap("保存");
  await phone.back();
  await phone.tap("下一步");
  await phone.back();
  await phone.tap("多控关联");
  // The first toast comes from saving with nothing bound, the second from going on with nothing
  // ticked.
  expect([phone.toasts, phone.route.name]).toEqual([["请先选择设备", "请先勾选设备"], "MultiControlPage"]);
});

test("a key whose record failed to load after a bind asks again when its panel shows", async () => {
  const { phone } = await openKey();
  await phone.tap("绑定智能灯");
  // The bind itself succeeds; what fails is the loading of the key's record that follows it.
  phone.answer("GET /v3/devices/:iotId/purpose", { code: 400 });
  await phone.tap("客厅灯");
  await phone.back();
  await phone.tap("多控关联");
  expect([phone.sees("客厅灯"), phone.toasts]).toEqual([true, ["已绑定智能灯，不支持多控关联"]]);
});

test("a list that fails offers a retry; one without an address asks for it, and no second tap binds again", async () => {
  const { phone, steps } = await openKey({ isLinked: true });
  const { iotId, deviceName } = phone.home.device("客厅灯");
  const devices = [{ iotId, deviceName, elementId: "PowerSwitch", deviceNickName: "客厅灯" }];
  phone.answer(LIST, { code: 400 });
  phone.answer(LIST, { code: 200, result: { rooms: [{ roomId: 1, roomName: "客厅", devices }] } });
  await phone.tap("绑定智能灯");
  await phone.tap("重新加载");
  await phone.tap("查找");
  phone.answer(ADDRESS, { code: 400 });
  await phone.doubleTap("客厅灯");
  // One address toast for two taps: the second is ignored while the first runs. No step was taken,
  // since the address is fetched before anything goes over the mesh.
  expect([phone.toasts, steps()]).toEqual([["查找失败", "组播地址获取失败"], []]);
  const late = phone.hold(BIND);
  for (let taps = 0; taps < 2; taps++) await phone.tap("客厅灯");
  await phone.back(); // the user doesn't wait for it
  late.release();
  await phone.pass(1000);
  expect([phone.requests(BIND).length, phone.sees("客厅灯"), phone.loading]).toEqual([1, true, undefined]);
});

test.each(["返回", "the back key"])("a group made on the way is offered after %s, and the link stays", async (way) => {
  const { phone } = await openKey({ isLinked: true });
  await phone.tap("绑定智能灯");
  await phone.tap("创建灯组");
  for (const target of ["客厅灯", "电视灯带", "下一步"]) await phone.tap(target);
  await (way === "返回" ? phone.tap(way) : phone.back());
  await phone.pass(1000);
  await phone.tap("灯组");
  expect([phone.route.name, phone.value("灯组"), phone.state.mesh]).toEqual(["BindLampPage", true, true]);
  expect(phone.calls("Qvmesh.addGroupWithType")).toHaveLength(2);
});

test("a list that was opened again while a bind was under way shows that bind", async () => {
  const { phone, press } = await openKey({ isLinked: true });
  await phone.tap("绑定智能灯");
  const late = phone.holdNext(BIND);
  const stale = { code: 200, result: { rooms: [] } };
  await phone.tap("客厅灯");
  await phone.back();
  // The reopened list knows nothing of the pending bind. Once that ends, the store sees that its
  // visit is over but the key is the same, and loads again.
  phone.answer(LIST, stale);
  await phone.tap("绑定智能灯");
  late.release();
  await phone.pass(1000);
  expect([phone.value("客厅灯"), press()]).toEqual([true, ["客厅灯"]]);
});

test("another switch above closes the list; back on the key's panel, a bind takes the link and reloads the key", async () => {
  const { phone, steps } = await openKey({ isLinked: true });
  await phone.tap("绑定智能灯");
  await phone.open("ZeroFire", { iotId: phone.home.device("卫生间开关").iotId });
  await phone.back();
  await phone.pass(2000);
  expect(phone.route.name).toBe("ZeroFireDetailPage");
  await phone.tap("绑定智能灯");
  await phone.tap("客厅灯");
  await phone.back();
  // Three steps, as in the first row of the table: the lamp joins, the key joins, the key's mode
  // is written. So the bind went over the mesh.
  expect([steps().length, phone.sees("客厅灯")]).toEqual([3, true]);
});
