/*
 * Drives the panel's pages by taps on a simulated phone and checks what comes out at the other
 * end: cloud requests, mesh calls, toasts and the positions of the motors. `open` starts a phone
 * and returns helpers bound to it, so each test has a home of its own. Time moves by `phone.pass`,
 * and a stubbed answer has to be in place before the tap that asks for it.
 */
import { startPhone } from "../../simulator/driver";
import { motorOf } from "../../simulator/home/Motor";
import { keepAwake } from "../../simulator/home/sleep";
import { linkReport } from "../../simulator/phone/events";

/**
 * The tests rely on how the home starts: SHEER is bound to the left key of TWO_KEYS, while the key
 * of ONE_KEY has no group yet.
 */
const [ONE_KEY, TWO_KEYS, BATTERY] = ["阳台窗帘面板", "客厅窗帘面板", "床头窗帘面板"];
const [BEDROOM, NURSERY, SHEER] = ["主卧窗帘", "儿童房窗帘", "客厅梦幻帘"];
/**
 * These are the routes of the cloud calls without their first path segment.
 */
const LIST = "GET /v1/devices/:iotId/elements/:elementId/curtainmotor/bindable";
const ADDRESS = "GET /v1/blemesh/multicast_address";
const BIND_KEY = "POST /v1/devices/curtain/bind";
const BIND = "POST /v1/devices/curtainmotors/bind";
const UNBIND = "POST /v1/devices/curtainmotors/unbind";
const BOUND = "POST /v1/devices/:iotId/elements/:elementId/curtainmotors/bound";
const JOIN = "Qvmesh.groupAddDevice";
const LEAVE = "Qvmesh.groupDeleteDevice";
const REFUSED = { code: 400, message: "稍后再试" };

/** A panel that is off the cloud makes the phone link to the mesh. */
async function open(name: string, { isLinked = false, role = 0 } = {}) {
  const phone = await startPhone({ home: (home) => void Object.assign(home, { role }) });
  const panel = phone.home.device(name);
  // This has to come before the page opens, so that the panel is already off the cloud when the
  // page decides how to reach it.
  if (isLinked) panel.setOnline(false);
  await phone.open("curtainPanel", { iotId: panel.iotId });
  await phone.pass(1000);
  const tap = async (...targets: string[]) => {
    for (const target of targets) await phone.tap(target);
  };
  // Without names it only presses the button, which carries out picks that are still there.
  const confirm = async (...motors: string[]) => {
    await tap(...motors, "确定");
    await phone.pass(1000);
  };
  /** The curtains that open on a press by hand. */
  const driven = async (lever = "Open") => {
    // Pulling the lever bypasses the app, so this proves what the group really holds. Six seconds
    // let a curtain run to 100; one that isn't in the group stays short of it.
    panel.product.levers!.find((one) => one.name === lever)!.pull(panel);
    await phone.pass(6000);
    return [BEDROOM, NURSERY, SHEER].filter((motor) => motorOf(phone.home.device(motor)).position === 100);
  };
  return { phone, panel, tap, confirm, driven };
}

/**
 * Only the list's answer is changed: the key still has no group address, which makes a key with a
 * motor but without a group.
 */
function listBedroomAsBound(phone: Awaited<ReturnType<typeof startPhone>>) {
  const result = [BEDROOM, NURSERY].map((nickName) => {
    const motor = phone.home.device(nickName);
    const { iotId, deviceName } = motor;
    return { iotId, deviceName, nickName, element: motor.element().id, bind: nickName === BEDROOM ? 1 : 0 };
  });
  phone.answer(LIST, { code: 200, result });
}

describe("the panel", () => {
  // SHEER hangs on the left key, so the right key's press must leave it still. A position between
  // 20 and 60 shows that the pause caught it halfway. All three presses count as mesh calls when
  // linked, also the one that moves nothing.
  test.each([false, true])("passes each key's buttons on to that key's motors; linked: %s", async (isLinked) => {
    const { phone } = await open(TWO_KEYS, { isLinked });
    const motor = motorOf(phone.home.device(SHEER));
    await phone.in("右键").tap("打开");
    expect(motor.isRunning).toBe(false);
    await phone.in("左键").tap("关闭");
    await phone.pass(1000);
    await phone.in("左键").tap("暂停");
    await phone.pass(5000);
    expect(motor.position).toBeGreaterThan(20);
    expect(motor.position).toBeLessThan(60);
    expect(phone.calls("Qvmesh.setDeviceProperties")).toHaveLength(isLinked ? 3 : 0);
  });

  test.each([
    ["the cloud's push", false, {}, true],
    ["the answer over the mesh", true, { IndicatorLight: 0 }, false],
    ["nothing in an answer without it", true, {}, true],
  ])("moves the indicator's switch on %s", async (_word, isLinked, result, isOn) => {
    // The switch starts on. The first tap meets the stubbed answer, and it moves the switch only
    // if that carries the new value; the second tap meets the simulator's own answer and moves it
    // in all three cases.
    const { phone, tap } = await open(ONE_KEY, { isLinked });
    phone.answer("PUT /v1/dc/setDeviceProperty/:iotId", { code: 200 });
    phone.hostAnswers("Qvmesh.setDeviceProperties", { code: 200, result });
    await tap("更多", "指示灯管理");
    expect(phone.value("指示灯管理")).toBe(isOn);
    await phone.pass(1000);
    await tap("指示灯管理");
    expect(phone.value("指示灯管理")).toBe(!isOn);
  });

  test("on a battery has no buttons and no indicator, and tells the cloud the level that it reads", async () => {
    const { phone, panel, tap } = await open(BATTERY);
    expect([phone.sees("电量 86%"), phone.sees("打开")]).toEqual([true, false]);
    // Zero is the case to watch: it must be shown and sent as a level, not taken for an absent
    // one.
    panel.properties.set("BatteryPercent", 0);
    keepAwake(panel);
    phone.raise(linkReport("connected"));
    await phone.pass(50);
    expect([phone.sees("电量 0%"), panel.cloudCopy.get("BatteryPercent")]).toEqual([true, 0]);
    await tap("更多");
    expect([phone.sees("绑定电机"), phone.sees("指示灯管理")]).toEqual([true, false]);
  });

  test("lets a visitor press its keys, and nothing more", async () => {
    const { phone, tap } = await open(TWO_KEYS, { role: 2 });
    await phone.in("左键").tap("打开");
    expect(motorOf(phone.home.device(SHEER)).isRunning).toBe(true);
    await tap("更多");
    expect([phone.sees("绑定电机"), phone.sees("指示灯管理")]).toEqual([false, false]);
  });
});

describe("binding", () => {
  // Mesh calls and cloud requests go into one sequence, so their order among each other is checked
  // too.
  const steps = (phone: Awaited<ReturnType<typeof startPhone>>) =>
    phone.sequence(ADDRESS, JOIN, LEAVE, BIND_KEY, BIND, UNBIND);

  // The address is asked for once, as the store notes it on the panel's key. Unlinked, BIND_KEY
  // puts the key into the group; linked, the first JOIN does so and BIND_KEY is left out. After
  // that each motor changes over the mesh before the cloud hears of it.
  test.each([
    [false, [ADDRESS, BIND_KEY, BIND, BIND, UNBIND]],
    [true, [ADDRESS, JOIN, JOIN, BIND, JOIN, BIND, LEAVE, UNBIND]],
  ])("sets up a key's group once, and finds it again at the next opening; linked: %s", async (isLinked, expected) => {
    const { phone, tap, confirm, driven } = await open(ONE_KEY, { isLinked });
    await tap("更多", "绑定电机");
    await confirm(BEDROOM);
    await tap("返回", "绑定电机", BEDROOM, NURSERY);
    expect([phone.sees("待解绑"), phone.sees("待绑定")]).toEqual([true, true]);
    await confirm();
    expect(steps(phone)).toEqual(expected);
    // `online` asks the cloud to change the group itself, so it is the opposite of being linked.
    expect(phone.requests(BIND).map(({ body }) => body.online)).toEqual([!isLinked, !isLinked]);
    expect([phone.value(BEDROOM), phone.value(NURSERY), phone.toasts]).toEqual([false, true, []]);
    expect(await driven()).toEqual([NURSERY]);
  });

  // Two taps cancel out: SHEER goes from bound to NEED_UNBIND and back, BEDROOM from no status to
  // NEED_BIND and back. Both lists are then empty, and the store refuses before it asks for an
  // address.
  test("changes only the key that was chosen, and nothing for a motor that was tapped twice", async () => {
    const { phone, tap, confirm, driven } = await open(TWO_KEYS);
    await tap("更多", "左键");
    await confirm(SHEER, SHEER, BEDROOM, BEDROOM);
    expect([phone.toasts, steps(phone), phone.value(SHEER)]).toEqual([["暂无可操作的设备"], [], true]);
    await tap("返回", "右键");
    await confirm(BEDROOM);
    expect(await driven("Open right")).toEqual([BEDROOM]);
  });

  test.each([false, true])("goes on after a motor that refuses, which is retried; linked: %s", async (isLinked) => {
    const { phone, tap, confirm, driven } = await open(ONE_KEY, { isLinked });
    const { refusals } = phone.world.meshGroups;
    refusals.set(phone.home.device(BEDROOM), "设备忙");
    await tap("更多", "绑定电机");
    await confirm(BEDROOM, NURSERY);
    expect([phone.sees("绑定失败, 设备忙"), phone.value(BEDROOM), phone.value(NURSERY)]).toEqual([true, false, true]);
    // When linked, BEDROOM stops at its mesh join and never reaches the cloud, which leaves
    // NURSERY's request alone.
    expect(phone.requests(BIND)).toHaveLength(isLinked ? 1 : 2);
    refusals.clear();
    await tap("重试");
    expect([phone.sees("绑定失败"), await driven()]).toEqual([false, [BEDROOM, NURSERY]]);
  });

  // The code may come as text, so "0" counts as success. An answer without a detail parses to NaN,
  // which is a failure with no reason behind the comma. The row stays ticked after a failure
  // because the motor is still bound.
  test.each([
    [{ detail: { statusCode: "0" } }, undefined],
    [{ detail: { statusCode: 5, faultTypeName: "设备忙" } }, "解绑失败, 设备忙"],
    [{}, "解绑失败, "],
  ])("an unbinding that is answered with %j leaves %s", async (result, line) => {
    const { phone, tap, confirm } = await open(TWO_KEYS);
    phone.answer(UNBIND, { code: 200, result });
    await tap("更多", "左键");
    await confirm(SHEER);
    expect([phone.texts.find((text) => text.includes("失败")), phone.value(SHEER)]).toEqual([line, !!line]);
  });

  // Both faults come before the loop starts, so the motor keeps its pick and can be confirmed
  // again. The key's own failure is told with the panel's name in front.
  test.each([
    [ADDRESS, "组播地址获取失败"],
    [BIND_KEY, "阳台窗帘面板稍后再试"],
  ])("touches no motor when %s fails", async (pattern, toast) => {
    const { phone, tap, confirm } = await open(ONE_KEY);
    phone.answer(pattern, REFUSED);
    await tap("更多", "绑定电机");
    await confirm(BEDROOM);
    expect([phone.toasts, phone.requests(BIND), phone.sees("待绑定")]).toEqual([[toast], [], true]);
  });

  // A bound motor alone isn't enough for a group: without an address the key is set up first. The
  // second confirmation asks for no new address, since the store kept the one from the first try,
  // and NURSERY is still picked.
  test("tries again to give a group to a key that has motors but no address", async () => {
    const { phone, tap, confirm } = await open(ONE_KEY);
    listBedroomAsBound(phone);
    phone.answer(BIND_KEY, REFUSED);
    await tap("更多", "绑定电机");
    await confirm(NURSERY);
    await confirm();
    expect(steps(phone)).toEqual([ADDRESS, BIND_KEY, BIND_KEY, BIND]);
  });

  // The held request belongs to a visit that is over, so its end makes the store load the list
  // again. That brings in BEDROOM as bound and must leave the new pick of NURSERY alone.
  test("knows motor and group also on a page that was opened again while the first motor joined", async () => {
    const { phone, tap, confirm, driven } = await open(ONE_KEY);
    await tap("更多", "绑定电机");
    const late = phone.hold(BIND);
    await confirm(BEDROOM);
    await tap("返回", "绑定电机", NURSERY);
    late.release();
    await phone.pass(1000);
    expect([phone.value(BEDROOM), phone.sees("待绑定")]).toEqual([true, true]);
    await confirm();
    expect(await driven()).toEqual([BEDROOM, NURSERY]);
  });

  test("has a battery panel woken for its first motor only", async () => {
    const { phone, panel, tap, confirm, driven } = await open(BATTERY);
    await tap("更多", "绑定电机", BEDROOM);
    // Cancelling sends nothing and shows no toast; claiming to have woken a panel that still
    // sleeps ends in the one toast expected below.
    for (const answer of ["取消", "已激活"]) {
      await confirm();
      await phone.press(answer);
      await phone.pass(1000);
    }
    expect([phone.toasts, steps(phone)]).toEqual([["设备连接失败"], []]);

    await confirm();
    keepAwake(panel);
    await phone.press("已激活");
    // Long enough for the panel to fall asleep again. NURSERY then needs no waking, because the
    // key is in its group and only the motor has to change.
    await phone.pass(61_000);
    expect(panel.awake).toBe(false);
    await confirm(NURSERY);
    expect(await driven()).toEqual([BEDROOM, NURSERY]);
  });

  // The refusal is used up by the first load, so the tap on the notice gets the real list.
  test.each(["BindListPage", "CurtainListPage"])("%s offers a retry when its list didn't load", async (page) => {
    const { phone, tap } = await open(ONE_KEY);
    phone.answer(LIST, REFUSED);
    await phone.navigate(page, { index: 0 });
    await tap("加载失败 重新加载");
    expect(phone.value(BEDROOM)).toBe(false);
  });
});

describe("the plain list", () => {
  // One inner list for each request, holding the names of the motors that it calls bound.
  const sets = (phone: Awaited<ReturnType<typeof startPhone>>) =>
    phone.requests(BOUND).map(({ body }) => {
      const motors = body.curtainmotors as { curtainmotorIotId: string }[];
      return motors.map(({ curtainmotorIotId }) => phone.home.device(curtainmotorIotId).nickName);
    });

  test.each([false, true])("tells the cloud the whole set; linked: %s", async (isLinked) => {
    const { phone, confirm, driven } = await open(ONE_KEY, { isLinked });
    await phone.navigate("CurtainListPage", { index: 0 });
    await confirm(BEDROOM);
    // The flag is true where the key itself joins and false for a motor; the key has to come
    // first.
    expect(phone.calls(JOIN).map((call) => call[3])).toEqual(isLinked ? [true, false] : []);
    expect([phone.toasts, sets(phone), await driven()]).toEqual([["操作成功"], [[BEDROOM]], [BEDROOM]]);
  });

  test("adds to the group that the key took while the page was opened again", async () => {
    const { phone, tap, confirm, driven } = await open(ONE_KEY, { isLinked: true });
    await phone.navigate("CurtainListPage", { index: 0 });
    // Holds the key's own join, so that the page is opened again before the group is noted.
    const late = phone.holdNext(JOIN);
    await confirm(BEDROOM);
    await tap("返回");
    await phone.navigate("CurtainListPage", { index: 0 });
    late.release();
    await phone.pass(1000);
    await confirm(NURSERY);
    expect(await driven()).toEqual([BEDROOM, NURSERY]);
  });

  // With no address the group is new and thus empty, so BEDROOM has to join as well although the
  // list calls it bound. That gives three joins: the key, then two motors.
  test("brings the key and all its motors into a new group, where the key had motors but no address", async () => {
    const { phone, confirm, driven } = await open(ONE_KEY, { isLinked: true });
    listBedroomAsBound(phone);
    await phone.navigate("CurtainListPage", { index: 0 });
    await confirm(NURSERY);
    expect([phone.toasts, phone.calls(JOIN).map((call) => call[3])]).toEqual([["操作成功"], [true, false, false]]);
    expect(await driven()).toEqual([BEDROOM, NURSERY]);
  });

  test("stops without an address", async () => {
    const { phone, confirm } = await open(ONE_KEY);
    // A function answers every request. The address is asked for on opening and again on
    // confirming, and both must fail.
    phone.answer(ADDRESS, () => REFUSED);
    await phone.navigate("CurtainListPage", { index: 0 });
    await confirm(BEDROOM);
    expect([phone.toasts, sets(phone)]).toEqual([["组播地址获取失败"], []]);
  });

  // Each stub fails one call: SHEER can't leave and BEDROOM can't join, while NURSERY succeeds.
  // The first set therefore names SHEER, which is still bound, and leaves BEDROOM out.
  test("reports motors that failed as they are, and says success only after their retry", async () => {
    const { phone, confirm } = await open(TWO_KEYS, { isLinked: true });
    await phone.navigate("CurtainListPage", { index: 0 });
    phone.hostAnswers(JOIN, { code: 100 });
    phone.hostAnswers(LEAVE, { code: 100 });
    await confirm(SHEER, BEDROOM, NURSERY);
    expect([phone.dialog?.title, phone.toasts]).toEqual(["2个设备发送失败，是否重试", []]);
    expect(phone.requests("POST /v1/curtain/report/mesh/error")[0]!.body.details).toMatchObject([
      { nickName: SHEER, bind: 0, msg: "解绑失败" },
      { nickName: BEDROOM, bind: 1, msg: "绑定失败" },
    ]);
    // This code means that the device had made the change before, which counts as done. SHEER is
    // then gone from the second set and BEDROOM is in it.
    phone.hostAnswers(LEAVE, { code: 60133 });
    await phone.press("重试");
    expect(phone.toasts).toEqual(["操作成功"]);
    expect(sets(phone)).toEqual([
      [SHEER, NURSERY],
      [BEDROOM, NURSERY],
    ]);
  });
});
