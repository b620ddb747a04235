// Late answers, refusals, failed loads and absent fields on the pages of a lamp.
import { act, fireEvent, screen } from "@testing-library/react-native";
import { ScrollView } from "react-native";
import { startPhone } from "../../../simulator/driver";
import type { Device } from "../../../simulator/home/Device";

type Phone = Awaited<ReturnType<typeof startPhone>>;

/**
 * alter compares these patterns by strict equality. One that is spelt differently would match
 * nothing and leave the answer as it was, without an error.
 */
const WRITE = "PUT /v1/dc/setDeviceProperty/:iotId";
const RECORD = "GET /v3/devices/:iotId/purpose";
const KEYS = "GET /v2/devices/:iotId/switch/bindable";
const MEMBERS = "GET /v2/devices/:iotId/lamp/bindable";
const MODES = "GET /v1/devices/:iotId/color/record";
const REFUSED = { code: 9201, message: "设备离线" };
/**
 * On the white lamp this light is BrightValue 110 and ColorTemperature 259.
 */
const dusk = { id: "dusk", name: "黄昏", colorTemperature: 3700, brightness: 0.11 };

/** The lamp is on, at 60 %. */
async function openLamp(name: string, prepare: (phone: Phone, lamp: Device) => unknown = () => {}) {
  const phone = await startPhone({ home: (home) => void home.device(name).properties.set("PowerSwitch", 1) });
  const lamp = phone.home.device(name);
  // prepare runs before the panel opens, so that altered answers already apply to its first load.
  // The void keeps a result, such as the number that push returns, away from act.
  act(() => void prepare(phone, lamp));
  await phone.open("mine"); // the first bundle never closes
  await phone.open(lamp.product.bundle as "SingleLamp", { iotId: lamp.iotId });
  await phone.pass(1000);
  return { phone, lamp };
}

/** Changes what the cloud answers on one path. */
function alter(phone: Phone, pattern: string, change: (result: never) => unknown) {
  // The real method is taken before the spy replaces it; otherwise the replacement would call
  // itself without end.
  const request = phone.cloud.request.bind(phone.cloud);
  jest.spyOn(phone.cloud, "request").mockImplementation(async (...call) => {
    // The simulated cloud still carries out the request, with all its effects. Only the result in
    // the answer is changed, and its other fields stay.
    const text = await request(...call);
    if (phone.cloud.patternOf(call[0], call[1]) !== pattern) return text;
    const reply = JSON.parse(text);
    return JSON.stringify({ ...reply, result: change(reply.result as never) });
  });
}

test("a saved mode runs to its end on its own lamp, though the next is open by then", async () => {
  const { phone, lamp } = await openLamp("客厅灯", (_, it) => it.savedLights.push(dusk));
  const next = phone.home.device("餐厅吊灯");
  const before = next.properties.get("BrightValue");
  // The mode needs two writes, temperature and brightness. Holding the first means that the second
  // has yet to be sent when the other lamp's panel opens.
  const firstOfTwo = phone.holdNext(WRITE);
  await phone.tap("黄昏");
  await phone.tap("返回");
  await phone.open("SingleLamp", { iotId: next.iotId });
  firstOfTwo.release();
  await phone.pass(100);
  // The brightness of 0.11 arrives as 110 on the mode's own lamp, and the lamp now on show keeps
  // its value.
  expect([lamp, next].map((it) => it.properties.get("BrightValue"))).toEqual([110, before]);
  expect(phone.toasts).toEqual([]);
});

test("the second of two quick modes reaches the lamp before the phone sleeps, and never after it", async () => {
  const sea = { id: "sea", name: "海", rgbValue: "00c85032" };
  const { phone, lamp } = await openLamp("电视灯带", (_, it) => it.savedLights.push(dusk, sea));
  await phone.tap("黄昏");
  await phone.tap("海");
  // The second mode is still waiting at this moment. It has to go out now, not when the phone
  // wakes up.
  act(() => phone.background());
  await phone.pass(3_600_000);
  const sent = phone.requests(WRITE).length;
  expect(lamp.properties.get("ColorHSV")).toBe(0x00c85032);
  act(() => phone.foreground());
  await phone.pass(1000);
  // The same count as before waking shows that the mode wasn't sent a second time.
  expect(phone.requests(WRITE)).toHaveLength(sent);
});

test("of two quick choices of a fade, the older answer never wins", async () => {
  const { phone } = await openLamp("客厅灯");
  await phone.tap("更多");
  // Only the write for 5 seconds is held. The one for 7 is answered first, so the older answer
  // arrives last.
  const older = phone.holdNext(WRITE);
  for (const seconds of [5, 7]) {
    await phone.tap("开启渐变");
    await phone.set("开启渐变", seconds);
    await phone.tap("确认");
    await phone.pass(500);
  }
  older.release();
  await phone.pass(100);
  expect([phone.seesExactly("7秒"), phone.seesExactly("5秒")]).toEqual([true, false]);
});

test.each([
  ["at once", 0],
  ["after the report has fallen due", 6000],
])("a command that is refused %s leaves a waiting report its turn", async (_, delay) => {
  const { phone, lamp } = await openLamp("客厅灯");
  // The command follows while this report is still waiting to be shown. With the delay of 6000,
  // the report falls due before the refusal comes.
  lamp.report({ BrightValue: 300 });
  await phone.pass(100);
  phone.answer(WRITE, REFUSED);
  const answer = phone.holdNext(WRITE);
  await phone.set("亮度", 50);
  await phone.pass(delay);
  // As long as the command has no answer, its 50 stays on show, even when the report has fallen
  // due.
  expect(phone.value("亮度")).toBe(50);
  answer.release();
  await phone.pass(5000);
  // The refusal must bring up the reported 300 as 30, not the 60 from before the report.
  expect(phone.value("亮度")).toBe(30);
});

test.each(["客厅灯", "电视灯带"])(
  "%s goes off under a finger: nothing is written, and the page scrolls again",
  async (name) => {
    const { phone, lamp } = await openLamp(name);
    const isScrolling = () => screen.UNSAFE_getAllByType(ScrollView)[0]!.props.scrollEnabled;
    const before = phone.value("亮度");
    const finger = await phone.touch("亮度");
    await finger.slideTo(20);
    expect(isScrolling()).toBe(false);
    // The finger is never lifted, so the page has to free its scrolling because the lamp went off,
    // not because the touch ended.
    lamp.report({ PowerSwitch: 0 });
    await phone.pass(100);
    expect([phone.requests(WRITE), isScrolling(), phone.value("亮度")]).toEqual([[], true, before]);
  },
);

test("the strip of modes scrolls to its end after a save, not when its last mode happens to shine", async () => {
  const { phone } = await openLamp("客厅灯", (_, lamp) => {
    lamp.savedLights.push(dusk);
    // These are dusk's values on this lamp, so the last mode in the strip shines from the start.
    lamp.properties.merge({ BrightValue: 110, ColorTemperature: 259 });
  });
  const scrollsToEnd = () => {
    const strip = screen.UNSAFE_getAllByType(ScrollView).find(({ props }) => props.horizontal)!;
    // A second spy on the same method is the first one again, with its old calls, so they are
    // cleared before counting.
    const spy = jest.spyOn(strip.instance as ScrollView, "scrollToEnd").mockClear();
    fireEvent(strip, "contentSizeChange", 900, 80);
    return spy.mock.calls.length > 0;
  };
  await phone.tap("收藏灯光");
  // A save that is turned down as a duplicate must not leave a scroll waiting for the next change
  // of size.
  expect([phone.toasts, scrollsToEnd()]).toEqual([["该灯光模式已存在"], false]);
  await phone.set("亮度", 35);
  await phone.tap("收藏灯光");
  await phone.type("请输入收藏光色名称", "夜读");
  await phone.tap("确认");
  expect(scrollsToEnd()).toBe(true);
});

// Each row gives a title, the device, the path that fails, the taps that lead to the list, and a
// text that only a successful load brings.
test.each([
  ["the keys", "客厅灯", KEYS, ["绑定智能开关"], "沙发壁灯"],
  ["the members", "客餐厅灯组", MEMBERS, ["更多"], "灯的数量"],
  ["the saved modes", "客厅灯", MODES, ["更多", "光色模式"], "黄昏"],
  ["the saved modes of the panel", "客厅灯", MODES, ["阅读"], "黄昏"],
  ["the management record", "客厅灯", "GET /v1/dc/deviceInfo/:iotId/get", ["更多", "设备管理"], "删除设备"],
])("when %s didn't come, the page says so and offers a retry", async (_, name, path, way, content) => {
  const { phone } = await openLamp(name, (it, lamp) => {
    lamp.savedLights.push(dusk);
    it.answer(path, { code: 1004 });
  });
  for (const step of way) await phone.tap(step);
  // A failed load must look neither empty nor complete: no "no data", no count of zero and no
  // content.
  expect(["暂无数据", "0个", content].filter((text) => phone.seesExactly(text))).toEqual([]);
  await phone.tap("加载失败 重新加载");
  expect(phone.sees(content)).toBe(true);
});

// The never in the parameter lets each row's function declare the shape of its own result.
test.each<[string, string, string, (result: never) => unknown, string[], string]>([
  ["properties", "客厅灯", RECORD, (record: object) => ({ ...record, properties: null }), [], "绑定智能开关"],
  ["a list of keys", "客厅灯", KEYS, () => null, ["绑定智能开关"], "全部房间"],
  ["rooms of keys", "客厅灯", KEYS, () => ({ rooms: null }), ["绑定智能开关"], "全部房间"],
  ["rooms of members", "客餐厅灯组", MEMBERS, () => ({ rooms: null }), ["更多"], "0个"],
  [
    "a room's lamps",
    "客餐厅灯组",
    MEMBERS,
    () => ({ rooms: [{ roomId: 1, roomName: "阁楼" }] }),
    ["更多", "添加更多"],
    "阁楼",
  ],
])("absent %s count as empty", async (_, name, path, change, way, text) => {
  const { phone } = await openLamp(name, (it) => alter(it, path, change));
  for (const step of way) await phone.tap(step);
  expect(phone.seesExactly(text)).toBe(true);
});

test("a binding that is answered without a result is done", async () => {
  // The binding itself still takes place in the simulated cloud; only its result is replaced by
  // null.
  const { phone } = await openLamp("客厅灯", (it) => alter(it, "POST /v2/devices/:iotId/bind", () => null));
  await phone.tap("绑定智能开关");
  await phone.nth(0).tap("玄关");
  await phone.tap("玄关灯");
  expect([phone.value("玄关灯"), phone.toasts]).toEqual([true, []]);
});

describe("the lamps of a group", () => {
  type Members = { rooms: { devices: { kelvo?: boolean }[] }[] };
  // Adds the fields to the lamps without kelvo and leaves the others untouched.
  const withFields = (fields: object) => (members: Members) => ({
    ...members,
    rooms: members.rooms.map((room) => ({
      ...room,
      devices: room.devices.map((lamp) => (lamp.kelvo ? lamp : { ...lamp, ...fields })),
    })),
  });

  test("a plain lamp with an empty list of loops counts as a member", async () => {
    const { phone } = await openLamp("客餐厅灯组", (it) => alter(it, MEMBERS, withFields({ subSmartLamps: [] })));
    for (const step of ["更多", "添加更多", "餐厅吊灯"]) await phone.tap(step);
    // An empty list must not be taken for a lamp with several loops, so no dialog asks which one
    // is meant. The tap simply takes the lamp out.
    expect([phone.dialog, phone.value("餐厅吊灯")]).toEqual([undefined, false]);
  });

  test("one without a name is told by its fault alone, also when the table of faults has a gap", async () => {
    const { phone } = await openLamp("客餐厅灯组", (it, group) => {
      // With the group offline its lamps are removed over the mesh, where the refusal below is
      // waiting.
      group.setOnline(false);
      alter(it, MEMBERS, withFields({ deviceNickName: null }));
      // The null is the gap. The search for statusCode 3 has to step over it to find the fault's
      // name.
      it.answer("GET /v1/devices/faults", () => ({
        code: 200,
        result: [null, { statusCode: 3, faultTypeName: "离线" }],
      }));
      it.hostAnswers("Qvmesh.groupDeleteDevice", { code: 100, result: { code: 3 } });
    });
    await phone.tap("更多");
    await phone.nth(0).tap("移除");
    await phone.press("确认");
    expect(phone.toasts).toEqual(["离线"]);
  });
});

test("the strip of modes goes back to its start after each load, also of as many modes as before", async () => {
  const { phone } = await openLamp("客厅灯", (_, lamp) => lamp.savedLights.push(dusk));
  const strip = screen.UNSAFE_getAllByType(ScrollView).find(({ props }) => props.horizontal)!;
  for (const step of ["更多", "光色模式", "黄昏"]) await phone.tap(step);
  const scrollTo = jest.spyOn(strip.instance as ScrollView, "scrollTo").mockClear();
  // The save loads the modes again and there is still just one, so a change in their number can't
  // be what triggers the scroll.
  await phone.tap("确认");
  expect(scrollTo.mock.calls).toEqual([[{ x: 0 }]]);
});

test.each<[string, string, (phone: Phone) => Promise<void>, string, number]>([
  ["a brightness", "客餐厅灯组", (phone) => phone.set("亮度", 15), "亮度", 15],
  ["a light mode", "客餐厅灯组", (phone) => phone.tap("阅读"), "亮度", 80],
  [
    "a colour",
    "氛围灯组",
    async (phone) => {
      await phone.tap("切换到彩色盘");
      await phone.set("颜色", { h: 200, s: 80 });
    },
    "颜色",
    200,
  ],
])(
  "after a key was bound over the mesh, the cloud's stale copy doesn't take back %s",
  async (_, name, shine, ...now) => {
    const { phone } = await openLamp(name, (_phone, group) => {
      // The cloud learns that the group is off and then loses touch with it, so its copy stays at
      // off while the mesh changes the lamps.
      group.report({ PowerSwitch: 0 });
      group.setOnline(false);
    });
    if (!phone.value("开关")) await phone.tap("开关");
    await shine(phone);
    await phone.tap("绑定智能开关");
    await phone.nth(0).tap("玄关");
    for (const step of ["玄关灯", "完成"]) await phone.tap(step);
    // The two requests are the one at opening and the one after the binding. The second proves
    // that the stale copy was loaded again, and still the newer light stays.
    expect([phone.requests(RECORD).length, phone.value("开关"), phone.value(now[0])]).toEqual([2, true, now[1]]);
  },
);

test("a mode without a brightness runs as 0", async () => {
  const lightModels = [
    { lightModeId: 3, name: "夜灯", details: { BrightValue: {}, ColorTemperature: { value: 3000 } } },
  ];
  const { phone } = await openLamp("客厅灯", (it) => {
    alter(it, RECORD, (record: object) => ({
      ...record,
      properties: { PowerSwitch: 1, BrightValue: 600, lightModels },
    }));
    it.answer(MODES, { code: 200, result: [{ ...dusk, brightness: undefined }] });
    // The write is accepted with a bare 200, so the 0 on the panel has to come from the mode
    // itself.
    it.answer(WRITE, () => ({ code: 200 }));
  });
  await phone.tap("夜灯");
  expect([phone.toasts, phone.value("亮度")]).toEqual([["执行成功"], 0]);
  await phone.tap("黄昏");
  // Temperature is written before brightness, so the last request is the one that shows the
  // missing brightness as 0.
  expect(phone.requests(WRITE).at(-1)?.body).toEqual([{ identifier: "BrightValue", value: 0 }]);
});
