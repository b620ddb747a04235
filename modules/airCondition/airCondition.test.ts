/*
 * Drives the air-conditioner bundle on a simulated phone, from the card that opens it to the
 * writes that leave it. `open` brings the gateway into a known state, opens the bundle and hands
 * out helpers: `report` plays a change at the device, `written` lists what went to the cloud. The
 * first group opens a single unit, the second the gateway with its tiles. With `online: false` the
 * cloud can't reach the gateway, and commands take the phone's mesh link instead.
 */
import { startPhone } from "../../simulator/driver";
import { indoorUnitsOf } from "../../simulator/home/IndoorUnits";
import { linkReport } from "../../simulator/phone/events";
import type { ThingPropertyMap } from "../base/host/types";

const WRITE = "PUT /v1/dc/setDeviceProperty/:iotId";
const UNITS = "GET /v1/ac/:iotId/unit";
/**
 * The path is that of `UNITS`; only the method tells reading the list from posting the wiring.
 */
const TOPOLOGY = "POST /v1/ac/:iotId/unit";
const SCALE = "温度调节";
/**
 * The tests start with the four units running, because a unit that is off takes nothing but its
 * power.
 */
const ALL_ON = { PowerSwitch_1: 1, PowerSwitch_2: 1, PowerSwitch_3: 1, PowerSwitch_4: 1 };

type Phone = Awaited<ReturnType<typeof startPhone>>;

/** Opens the card of a unit, or without one that of the gateway. */
async function open(unit?: number, { online = true, before = (_phone: Phone): unknown => undefined } = {}) {
  const phone = await startPhone();
  const gateway = phone.home.device("中央空调");
  gateway.report(ALL_ON);
  gateway.setOnline(online);
  await phone.open("mine");
  // Runs before the bundle opens, so that changed answers, roles or wiring already hold for its
  // first requests.
  before(phone);
  // Unit 2 gives `PowerSwitch_2`. Without a unit the identifier is empty, and `deviceEntity` leads
  // to the gateway's page.
  const card = unit ? { elementIdentifier: `PowerSwitch_${unit}` } : { elementIdentifier: "", deviceEntity: true };
  await phone.open("airCondition", { iotId: gateway.iotId, ...card });
  // Offline, the mesh link gets a second to come up before a test goes on.
  await phone.pass(online ? 0 : 1000);
  const report = async (properties: ThingPropertyMap) => {
    gateway.report(properties);
    await phone.pass(50);
  };
  // Takes the first property of each request body, so one string such as `Temperature_1 24` stands
  // for one request.
  const written = () => phone.requests(WRITE).map(({ body: [{ identifier, value }] }) => `${identifier} ${value}`);
  return { phone, gateway, report, written };
}

describe("a unit", () => {
  const CONTROLS = [SCALE, "模式调节", "风速调节", "防冻模式"];

  // The columns are the unit, its status line, the controls it shows and the properties it reads
  // besides its power. Unit 3 has no temperature scale and reads the room's temperature instead.
  test.each([
    [1, "制冷 ｜ 自动风", [SCALE, "模式调节", "风速调节"], ["Temperature_1", "DeviceMode_1", "DeviceWindSpeed_1"]],
    [3, "24°C ｜ 自动风", ["风速调节"], ["RoomTemperature_3", "DeviceWindSpeed_3"]],
    [4, "防冻模式：开启", [SCALE, "防冻模式"], ["Temperature_4", "AntifreezeSwitch_4"]],
  ])("number %i says %s, has the controls of its kind and reads their values", async (unit, line, controls, reads) => {
    const { phone } = await open(unit, { online: false });
    expect(phone.seesExactly(line)).toBe(true);
    // Filtering keeps the order of `CONTROLS`, so the expected lists must follow it too.
    expect(CONTROLS.filter((title) => phone.seesExactly(title))).toEqual(controls);
    const asked = phone.calls("Qvmesh.getDeviceProperties").flatMap(([, query]) => Object.keys(query as object));
    expect(asked).toEqual([`PowerSwitch_${unit}`, ...reads]);
  });

  test.each([true, false])("takes each control's value and follows its remote control; online: %s", async (online) => {
    const { phone, gateway, report, written } = await open(1, { online });
    for (const control of ["制热", "低", "调高温度", "开关"]) await phone.tap(control);
    const values = { DeviceMode_1: 8, DeviceWindSpeed_1: 4, Temperature_1: 27, PowerSwitch_1: 0 };
    expect(Object.fromEntries(gateway.properties)).toMatchObject(values);
    // Offline the gateway's properties change just the same, yet no request goes to the cloud.
    expect(written()).toHaveLength(online ? 4 : 0);

    // The mode comes as the text "4" and must count like the number. `Temperature_2` belongs to
    // another unit and must leave the 19 degrees of this one alone.
    await report({ PowerSwitch_1: 1, DeviceMode_1: "4", DeviceWindSpeed_1: 1, Temperature_1: 19, Temperature_2: 30 });
    expect([phone.sees("送风 ｜ 高风"), phone.value(SCALE), phone.value("开关")]).toEqual([true, 19, true]);
    // A reported 0 lies below the scale, which then stands at its lower end, 16.
    await report({ DeviceMode_1: 3, Temperature_1: 0 });
    expect([phone.value("制冷"), phone.value(SCALE)]).toEqual([true, 16]);
  });

  test("offers its own lists where it has some", async () => {
    const { phone, written } = await open(2);
    expect(phone.sees("送风")).toBe(false);
    // The names differ by unit, not the values: 1 is 强 here, while unit 1 shows 高风 for it.
    await phone.tap("强");
    expect([phone.sees("制冷 ｜ 强风"), written()]).toEqual([true, ["DeviceWindSpeed_2 1"]]);
  });

  test("shows each degree of a drag, whatever it reports meanwhile, and writes the last one", async () => {
    const { phone, report, written } = await open(1);
    // Touching at x 80 already shows 20 degrees, before any move.
    const finger = await phone.touch(SCALE, { x: 80, y: 20 });
    // The 29 arrives while the finger is down, so it must not replace the 20 on screen.
    await report({ Temperature_1: 29 });
    expect([phone.sees("当前温度 20°C"), written()]).toEqual([true, []]);
    await finger.move({ x: 120, y: 20 }, { x: 160, y: 20 });
    await finger.lift();
    // Both ends of the scale: x 10 gives 16 and x 270 gives 30. The drag before passed x 120 and
    // ended at x 160, and only its last value, 24, was written.
    for (const x of [10, 270]) await phone.drag(SCALE, [{ x, y: 20 }]);
    expect(written()).toEqual(["Temperature_1 24", "Temperature_1 16", "Temperature_1 30"]);
  });

  test("that is off takes nothing but its power, also not the drag that it has ended", async () => {
    const { phone, report, written } = await open(1);
    const finger = await phone.touch(SCALE, { x: 80, y: 20 });
    // Switching off in the middle of the touch ends the drag, so lifting the finger writes nothing
    // and the scale is back at 26. Of the four taps after it only the power switch gets through.
    await report({ PowerSwitch_1: 0 });
    await finger.lift();
    for (const control of ["制热", "低", "调高温度", "开关"]) await phone.tap(control);
    expect([written(), phone.value(SCALE), phone.toasts]).toEqual([["PowerSwitch_1 1"], 26, []]);
  });

  // At an end of the range a button writes nothing and says so. A reading outside the range is
  // brought to the nearest end instead: 35 becomes 30 and 10 becomes 16, and that is written
  // without a toast.
  test.each([
    [30, "调高温度", [], ["已调到最大温度"]],
    [16, "调低温度", [], ["已调到最小温度"]],
    [35, "调高温度", ["Temperature_1 30"], []],
    [10, "调低温度", ["Temperature_1 16"], []],
  ])("at %i degrees, %s writes %j", async (Temperature_1, button, writes, toasts) => {
    const { phone, report, written } = await open(1);
    await report({ Temperature_1 });
    await phone.tap(button);
    expect([written(), phone.toasts]).toEqual([writes, toasts]);
  });

  test.each([
    [true, []],
    [false, ["发送失败"]],
  ])("goes back to its last report when a write is refused; online: %s", async (online, toasts) => {
    const { phone } = await open(1, { online });
    // Both ways are made to fail, the cloud here and the mesh link in the next line; `online`
    // decides which one the write takes. Only the failure over the mesh link shows 发送失败.
    phone.answer(WRITE, () => ({ code: 9201, message: "设备离线" }));
    phone.hostAnswers("Qvmesh.setDeviceProperties", () => ({ code: 100 }));
    await phone.set(SCALE, 18);
    expect([phone.value(SCALE), phone.toasts]).toEqual([26, toasts]);
    // Each of these is refused as well, so mode, wind and power must read as they did at the
    // start.
    for (const control of ["制热", "低", "开关"]) await phone.tap(control);
    expect([phone.sees("制冷 ｜ 自动风"), phone.value("开关")]).toEqual([true, true]);
  });

  test("asks before it changes the anti-freeze protection, but not while it is off", async () => {
    const { phone, report, written } = await open(4);
    // After 取消 the second round asks the same question again, which shows that nothing had
    // changed. Only 确定 leads to a write, hence one entry for two taps.
    for (const answer of ["取消", "确定"]) {
      await phone.tap("防冻模式");
      expect(phone.dialog?.title).toBe("确定关闭防冻模式吗？");
      await phone.press(answer);
    }
    expect([written(), phone.sees("防冻模式：关闭")]).toEqual([["AntifreezeSwitch_4 0"], true]);
    // With the unit off, the tap must not even bring up the question.
    await report({ PowerSwitch_4: 0 });
    await phone.tap("防冻模式");
    expect(phone.dialog).toBeFalsy();
  });

  test("that was opened alone drops the link and closes the bundle", async () => {
    const { phone } = await open(1, { online: false });
    await phone.tap("返回");
    // No gateway page lies below to need the link, so it goes down together with the bundle.
    expect([phone.front, phone.state.mesh]).toEqual(["mine", false]);
  });
});

describe("the gateway", () => {
  test("keeps its link while a unit is visited, and shows the name that the unit got there", async () => {
    const { phone, gateway } = await open(undefined, { online: false });
    await phone.tap("主卧空调");
    await phone.pass(1000);
    await phone.tap("更多");
    await phone.tap("主卧空调");
    await phone.press("确认", "卧室空调");
    await phone.tap("返回");
    await phone.tap("返回");
    await phone.pass(1000);
    // The way back ends on the gateway's page with the link still up, since the visit took place
    // inside one bundle.
    expect([phone.route.name, phone.state.mesh, phone.sees("卧室空调")]).toEqual(["DeviceDetailPage", true, true]);
    // The new name belongs to the element; the gateway's own name must stay.
    expect([gateway.element("PowerSwitch_2").name, gateway.nickName]).toEqual(["卧室空调", "中央空调"]);
  });

  test("keeps a unit's tile as it was after a visit that changed nothing", async () => {
    // Name and room differ from those the simulated home has for this unit, so a tile overwritten
    // during the visit would show.
    const slave = { elementId: "PowerSwitch_2", nickName: "二号内机", roomName: "北面" };
    const { phone } = await open(undefined, {
      before(it) {
        const { iotId } = it.home.device("中央空调");
        it.answer(UNITS, { code: 200, result: { slaves: [{ iotId, ...slave }] } });
      },
    });
    await phone.tap("二号内机");
    await phone.pass(1000);
    await phone.tap("返回");
    expect([phone.route.name, phone.sees("二号内机"), phone.sees("北面")]).toEqual(["DeviceDetailPage", true, true]);
  });

  test("shows a unit's old name again when the user has gone back to it before he left the unit", async () => {
    const { phone } = await open(undefined);
    await phone.tap("主卧空调");
    await phone.pass(1000);
    // Two renamings in one visit, there and back. The second round has to look for the name that
    // the first one gave.
    for (const [before, name] of [
      ["主卧空调", "卧室空调"],
      ["卧室空调", "主卧空调"],
    ] as const) {
      await phone.tap("更多");
      await phone.tap(before);
      await phone.press("确认", name);
      await phone.tap("返回");
    }
    await phone.tap("返回");
    await phone.pass(1000);
    expect([phone.route.name, phone.sees("主卧空调"), phone.sees("卧室空调")]).toEqual([
      "DeviceDetailPage",
      true,
      false,
    ]);
  });

  test("tells the cloud once which units are wired to it; their cards follow on demand", async () => {
    const rewire = (phone: Phone) => {
      const units = indoorUnitsOf(phone.home.device("中央空调"));
      // Unit 2 goes and a new one takes its place in the order as element 5, which gives the
      // posted elements 1, 5, 3 and 4.
      units.remove(2);
      units.connect("air-conditioner");
    };
    const { phone, gateway } = await open(undefined, { online: false, before: rewire });
    // Reports the link once more after it has come up; the store must not post the wiring a second
    // time.
    phone.raise(linkReport("connected"));
    await phone.pass(50);
    const posted = phone.requests(TOPOLOGY).map(({ body }) => body);
    // The types are sent as text, one character of "0012" per unit: 5 gets "0" and 4 gets "2".
    expect(posted).toEqual([[1, 5, 3, 4].map((element, i) => ({ element, type: "0012"[i] }))]);
    expect([phone.toasts, phone.sees("空调5"), phone.sees("主卧空调")]).toEqual([["同步成功"], true, false]);

    await phone.tap("更多");
    // A double tap must refresh once, so 已更新 appears a single time. Only now does the gateway's
    // element carry the name 空调5.
    await phone.doubleTap("设备卡片刷新");
    expect(phone.toasts).toEqual(["同步成功", "已更新"]);
    expect(gateway.elements.map(({ name }) => name)).toEqual(["客厅空调", "空调5", "全屋新风", "儿童房地暖"]);
  });

  // Either answer makes the sync give up before it posts, and a failed sync shows no toast.
  test.each([
    ["another device answers", { code: 200, mac: "A1", result: { DeviceTopoInfo: {} } }],
    ["it doesn't answer", { code: 100 }],
  ])("posts nothing when %s", async (_how, answer) => {
    const before = (phone: Phone) => phone.hostAnswers("Qvmesh.invokeService", answer);
    const { phone } = await open(undefined, { online: false, before });
    expect([phone.requests(TOPOLOGY), phone.toasts]).toEqual([[], []]);
  });

  test("lets a visitor operate its units, but neither sync nor refresh", async () => {
    // Role 2 makes the user a visitor of this home.
    const before = (phone: Phone) => Object.assign(phone.home, { role: 2 });
    const { phone, gateway } = await open(undefined, { online: false, before });
    await phone.tap("更多");
    expect([phone.sees("设备卡片刷新"), phone.requests(TOPOLOGY)]).toEqual([false, []]);
    await phone.tap("返回");
    await phone.tap("全屋新风");
    await phone.pass(1000);
    await phone.tap("高");
    expect(gateway.properties.get("DeviceWindSpeed_3")).toBe(1);
  });

  test("offers a retry when its units didn't load", async () => {
    const before = (phone: Phone) => phone.answer(UNITS, { code: 400, message: "稍后再试" });
    const { phone } = await open(undefined, { before });
    expect(phone.toasts).toEqual(["稍后再试"]);
    // The answer to the retry has no name and no room, so the tile shows its default texts.
    phone.answer(UNITS, { code: 200, result: { slaves: [{ elementId: "PowerSwitch_1" }] } });
    await phone.tap("加载失败 重新加载");
    expect([phone.seesExactly("空调"), phone.seesExactly("次卧")]).toEqual([true, true]);
  });
});
