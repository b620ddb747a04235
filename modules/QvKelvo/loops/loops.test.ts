/*
 * Drives the track-light panel through a simulated phone, cloud and light bus, and compares what
 * the cards show with what the bus holds. A test starts the panel with startAtTrack, then taps,
 * drags or changes the bus, and reads the cards, the toasts and the bus afterwards. Changes on the
 * bus reach the phone by events, so the tests let time pass before they look. Answers that are
 * held, refused or unreadable have to be set up before the step that asks for them. The default
 * controller works through the cloud, HALL over the mesh.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { ScrollView } from "react-native";
import { busOf, LOOP_NUMBERS, MOST_LIGHTS, spot } from "../../../simulator/home/Bus";
import { trackLight } from "../../../simulator/home/products/trackLight";
import { HALL, startAtTrack } from "../../../simulator/trackDriver";
import { CARD } from "./CardLayout";

const SAVE = "POST /v1/kelvo/saveLoopInfo";
const LIST = "GET /v1/kelvo/getLoopInfo/:iotId";
const SERVICE = "PUT /v3/devices/:iotId/invokeThingService";
const AT_FIRST = ["回路1(4)", "回路2(5)", "回路3(2)"];
/** From the first light of the open first card, in rows. */
const TO = { ownCard: 2, gap: 4.1, second: 5, belowLast: 11 };
/**
 * The controller's own output is a JSON string inside the cloud's answer. Code 200 therefore tells
 * just that the call came through; a StatusCode of 1 in the string is still a failure.
 */
const output = (fields: object) => ({ code: 200, result: { data: { result: JSON.stringify(fields) } } });

test("each loop with lights has a card, which switches that loop alone and finds its lights", async () => {
  const { phone, device, bus, tap, cards } = await startAtTrack();
  expect([cards(), phone.sees("灯具数量(11) | 客厅"), phone.sees("泛光灯1")]).toEqual([AT_FIRST, true, false]);
  await tap("回路2开关", "回路1(4)");
  // A loop's properties end in its number plus one, so the suffixes 2, 3 and 4 belong to loops 1,
  // 2 and 3. The 0 in the middle is loop 2, switched off by the first tap.
  expect([2, 3, 4].map((suffix) => device.properties.get(`PowerSwitch_${suffix}`))).toEqual([1, 0, 1]);
  expect([phone.value("回路1开关"), phone.value("回路2开关")]).toEqual([true, false]);
  await phone.in("泛光灯1").tap("查找");
  expect([bus.flashing, phone.toasts]).toEqual([{ LightType: 2, LightId: 1 }, []]);

  phone.answer(SERVICE, output({ StatusCode: 1 }));
  await phone.in("泛光灯1").tap("查找");
  expect(phone.toasts).toEqual(["查找失败"]);
  // Suffix 1 reaches the whole controller: 456 of 1000 shows as 46% on three cards. Suffix 3 is
  // loop 2 alone, so one card turns to 5700K and the two others stay at 3900K.
  device.write({ BrightValue_1: 456, ColorTemperature_3: 1000 });
  await phone.pass(1000);
  expect([phone.count("46%"), phone.count("5700K"), phone.count("3900K")]).toEqual([3, 1, 2]);
});

test.each([
  ["onto another card", [TO.second], ["回路1(3)", "回路2(6)", "回路3(2)"]],
  ["below the last card", [TO.belowLast], ["回路1(3)", "回路2(5)", "回路3(2)", "回路4(1)"]],
  ["below the last card and back into a gap", [TO.belowLast, TO.gap], ["回路1(3)", "回路2(5)", "回路3(2)", "回路4(1)"]],
  ["below the last card and back onto its own", [TO.belowLast, TO.ownCard], AT_FIRST],
  ["into a gap", [TO.second, TO.gap], AT_FIRST],
  ["nowhere", [], AT_FIRST],
])("a light that is dragged %s", async (_, rows, expected) => {
  const { phone, bus, tap, drag, cards } = await startAtTrack();
  // The rows in TO count from an open first card, so the card has to be opened before the drag.
  await tap("回路1(4)");
  await drag("轨道灯1", ...rows);
  expect(cards()).toEqual(expected);
  // The bus is asked as well, because a list that changed on the phone alone would satisfy the
  // check of the cards.
  expect(bus.litLoops.map((loopNum) => `回路${loopNum}(${bus.counts[loopNum]})`)).toEqual(expected);
  // Compared by identity: a case that ends where it began must pass the AT_FIRST array itself. An
  // equal copy would make the test expect a toast.
  expect(phone.toasts).toEqual(expected === AT_FIRST ? [] : ["同步成功"]);
  expect(phone.sees("轨道灯2")).toBe(true);
});

test.each([
  ["lifts: the list runs on to its end, and the light drops where the finger last moved", "lift", "回路2(6)"],
  ["is taken away: the list stops, and nothing drops", "takeAway", "回路2(5)"],
] as const)("a finger at the lower edge %s", async (_, end, second) => {
  const { phone, tap, carry, cards } = await startAtTrack();
  await tap("回路1(4)");
  const list = screen.UNSAFE_getByType(ScrollView);
  // The window ends 5.5 rows below the head and the finger is carried to row 5, which puts it at
  // the edge where the list scrolls. The content is 3000 longer than the window, so 3000 is the
  // furthest offset.
  const height = CARD.head + (TO.second + 0.5) * CARD.row;
  fireEvent(list, "layout", { nativeEvent: { layout: { height } } });
  fireEvent(list, "contentSizeChange", 375, height + 3000);
  const scrollTo = jest.spyOn(list.instance as ScrollView, "scrollTo");
  const scrolled = () => (scrollTo.mock.lastCall?.[0] as { y: number } | undefined)?.y;
  const finger = await carry("轨道灯1", TO.second);
  await phone.pass(300);
  await finger[end]();
  // Read before more time passes. The list must be caught on its way, past five rows but short of
  // 3000, or running on could not be told from stopping.
  const atRelease = scrolled();
  await phone.pass(5000);
  expect(atRelease).toBeGreaterThan(5 * CARD.row);
  expect(atRelease).toBeLessThan(3000);
  expect(scrolled()).toBeCloseTo(end === "lift" ? 3000 : atRelease!);
  // The drop counts for the second card, over which the finger last moved, although the list has
  // scrolled on since: 5 lights become 6 on a lift and stay 5 otherwise.
  expect(cards()[1]).toBe(second);
});

test("a move takes no light of another type along, and the controller's answer alone decides its toast", async () => {
  const { phone, tap, drag, carry, cards } = await startAtTrack();
  await tap("回路1(4)");
  // A drag that is taken away must leave the light free to be dragged again. The single toast
  // below belongs to the second drag.
  await (await carry("轨道灯1", TO.second)).takeAway();
  phone.answer(SERVICE, output({ StatusCode: 1 }));
  await drag("轨道灯1", TO.second);
  expect([phone.toasts, cards()]).toEqual([["同步失败"], AT_FIRST]);

  // done, by an answer that can't be read; no event follows, so the list is the phone's own work
  phone.answer(SERVICE, { code: 200, result: null });
  // 轨道灯1 and 泛光灯1 share the id 1 and differ in type. withMove lowers the count by one however many
  // lights it filters out, so a match by id alone would still show 回路1(3); the look at 泛光灯1 is
  // what would catch it.
  await drag("轨道灯1", TO.second);
  expect([cards(), phone.sees("泛光灯1")]).toEqual([["回路1(3)", "回路2(6)", "回路3(2)"], true]);
  // The cloud refuses the list here, yet the toast tells of success, because the controller has
  // made the move.
  phone.answer(SAVE, () => ({ code: 400 }));
  await drag("轨道灯2", 4);
  expect(phone.toasts).toEqual(["同步失败", "同步成功", "同步成功"]);
});

test("over the mesh a light moves, and one that is clipped in by hand appears by itself", async () => {
  const { phone, bus, tap, drag, cards } = await startAtTrack(HALL, (_, hall) =>
    hall.report({ BrightValue_2: 100, BrightValue_3: 200 }),
  );
  // BrightValue_2 is loop 1's, so 100 shows as 10%. BrightValue_3 is that of loop 2, which has no
  // lights and no card yet; its 20% appears once the drag has opened it, between loops 1 and 3.
  expect([cards(), phone.seesExactly("10%"), phone.sees("设备未连接")]).toEqual([
    ["过道(3)", "照片墙(2)"],
    true,
    false,
  ]);
  await tap("过道(3)");
  await drag("轨道灯1", 9);
  expect([cards(), bus.lightsOf(2), phone.seesExactly("20%")]).toEqual([
    ["过道(2)", "回路2(1)", "照片墙(2)"],
    [spot(1)],
    true,
  ]);
  bus.clipIn(3);
  await phone.pass(1000);
  expect([cards().at(-1), phone.requests(SERVICE)]).toEqual(["照片墙(3)", []]);
});

test.each(["客厅轨道灯", HALL])("%s shows what was changed on its track while the phone slept", async (name) => {
  const { phone, bus } = await startAtTrack(name);
  phone.background();
  // Installed while the phone is in the background, so the count of 1 after waking has to come
  // from a new read.
  bus.install([spot(1)]);
  phone.foreground();
  await phone.pass(1000);
  expect(phone.sees("灯具数量(1)")).toBe(true);
});

test("a loop that is switched while the phone reads it over the mesh shows what was switched last", async () => {
  const { phone, device, tap } = await startAtTrack(HALL);
  const power = () => device.properties.get("PowerSwitch_2");
  const before = Boolean(power());
  phone.background();
  // Two reads are held in turn. The second hold has to be in place before the first is released,
  // or the read of the light would be through before the switch is tapped.
  const counts = phone.holdNext("Qvmesh.getDeviceProperties");
  phone.foreground();
  await phone.pass(100);
  const light = phone.holdNext("Qvmesh.getDeviceProperties");
  counts.release();
  await phone.pass(1000);
  await tap("过道开关");
  // This answer was asked for before the tap, so it may not overwrite the newer state. The second
  // tap then checks that switching goes on from the state shown.
  light.release();
  await phone.pass(1000);
  expect([Boolean(power()), phone.value("过道开关")]).toEqual([!before, !before]);
  await tap("过道开关");
  expect([Boolean(power()), phone.value("过道开关")]).toEqual([before, before]);
});

test("a controller that neither transport reaches is sent no move", async () => {
  const { phone, tap, drag } = await startAtTrack(HALL);
  phone.state.bluetooth = false;
  await tap("过道开关", "过道(3)");
  await drag("轨道灯1", 4);
  // The empty request list matters as much as the toast: the move isn't handed to the cloud in
  // place of the mesh.
  expect([phone.toasts, phone.requests(SERVICE), phone.sees("去重试")]).toEqual([["同步失败"], [], true]);
});

test.each(["客厅轨道灯", HALL])("%s tells when a light is one too many", async (name) => {
  const { phone, bus } = await startAtTrack(name, (full) =>
    full.install(Array.from({ length: MOST_LIGHTS }, (_, i) => spot(i))),
  );
  // The bus is full already, so this clip brings it to MOST_LIGHTS + 1.
  bus.clipIn(1);
  await phone.pass(1000);
  expect(phone.toasts).toEqual(["灯具数量已达上线，移除部分设备再试"]);
});

test.each([
  ["can't be read", { code: 100 }],
  [
    "has no number",
    { code: 200, result: { TrackLightLoopInfo: { LoopIndex: null, LightNum: 1, LightInfo: [spot(1)] } } },
  ],
])("a loop that %s is left out and never taken for a new one; the next read brings it back", async (_, answer) => {
  const { phone, bus, tap, drag, cards } = await startAtTrack(HALL);
  // The bad answer meets the first loop that is read after the clip, which is loop 1.
  phone.hostAnswers("Qvmesh.invokeService", answer);
  bus.clipIn(3);
  await phone.pass(1000);
  // Loop 1 is missing from the saved list too, which now starts with the empty loop 2.
  expect([cards(), bus.savedLoops?.[0]?.loopNum]).toEqual([["照片墙(3)"], 2]);
  await tap("照片墙(3)");
  await drag("轨道灯4", 6);
  // The drop opens loop 2. Had the unread loop 1 been kept with a count of 0, firstEmptyLoop would
  // have given its number, and the light would have joined the three that are already there.
  expect(cards()).toEqual(["过道(3)", "回路2(1)", "照片墙(2)"]);
});

test("with ten loops in use no light opens another", async () => {
  const { phone, tap, drag } = await startAtTrack(undefined, (bus) =>
    bus.install(...LOOP_NUMBERS.map((id) => [spot(id)])),
  );
  await tap("回路10(1)");
  // The ten numbers have one light each, so firstEmptyLoop finds none and gives -1.
  await drag("轨道灯10", 2);
  expect(phone.toasts).toEqual(["回路数量已达上限, 合并部分回路再试"]);
});

test("only the newest read of the present controller is saved", async () => {
  const { phone, device, bus, show, cards } = await startAtTrack();
  // Holds the read that the first clip starts, while that of the second clip goes through, so the
  // two answers arrive in the wrong order.
  const older = phone.holdNext(SERVICE);
  bus.clipIn(1);
  await phone.pass(1000);
  bus.clipIn(5);
  await phone.pass(1000);
  older.release();
  await phone.pass(1000);
  expect(cards()).toEqual(["回路1(5)", "回路2(5)", "回路3(2)", "回路5(1)"]);

  const left = phone.holdNext(SERVICE);
  bus.clipIn(1);
  await phone.pass(1000);
  await phone.tap("返回");
  await show(phone.home.device(HALL));
  // Counted after the other controller's panel has opened, so that a save from that opening isn't
  // mistaken for one by the late read.
  const saves = phone.requests(SAVE).length;
  left.release();
  await phone.pass(1000);
  expect([phone.requests(SAVE).length, cards()]).toEqual([saves, ["过道(3)", "照片墙(2)"]]);
  // Loop 1 has six lights on the bus by now, but the saved five stand, since the late answer
  // belongs to a panel that was left.
  expect(busOf(device).savedLoops?.[0]?.lightNum).toBe(5);
});

test("a loop is renamed in a dialog that starts from its name and waits for the cloud", async () => {
  const { phone, bus, tap, cards } = await startAtTrack();
  await phone.nth(1).tap("更多设置");
  expect(phone.value("请输入设备名称")).toBe("回路2");
  await phone.type("请输入设备名称", "沙发");
  const late = phone.hold("POST /v1/kelvo/updateLoopInfo");
  // The second tap falls while the first request is held. The one toast at the end shows that it
  // had no effect of its own.
  await tap("确认", "确认");
  expect(phone.sees("修改名称")).toBe(true);
  late.release();
  await phone.pass(1000);
  expect([phone.sees("修改名称"), cards()[1], bus.nameOf(2), phone.toasts.length]).toEqual([
    false,
    "沙发(5)",
    "沙发",
    1,
  ]);
});

test("a list that fails offers a retry; only a controller without lights has no data", async () => {
  const { phone, device, show, tap } = await startAtTrack(undefined, (bus) => bus.install());
  expect([phone.sees("灯具数量(0) | 客厅"), phone.sees("暂无数据")]).toEqual([true, true]);
  await tap("返回");
  let fails = true;
  // A function, so that the flag is read when a request comes in and the retry can succeed. A null
  // result passes for an empty list.
  phone.answer(LIST, () => (fails ? { code: 400 } : { code: 200, result: null }));
  await show(device);
  expect([phone.sees("加载失败"), phone.sees("暂无数据")]).toEqual([true, false]);
  fails = false;
  await tap("加载失败 重新加载");
  expect(phone.sees("暂无数据")).toBe(true);
});

test("a visitor sets the light, but moves, renames, saves and clears nothing", async () => {
  const { phone, show, tap, cards } = await startAtTrack();
  await tap("返回");
  const studio = phone.world.homes.find(({ name }) => name === "小周的工作室")!;
  studio.add(phone.home.device("客厅中控屏").product);
  await show(studio.add(trackLight));
  await tap("回路1(3)");
  const finger = await phone.touch("轨道灯1");
  // The light takes no drag at all from a visitor, so the simulated finger throws; there is no
  // move that would have to be refused later.
  await expect(async () => finger.move({ x: 0, y: 200 })).rejects.toThrow("Nothing there takes a drag");
  expect([cards().length, phone.sees("更多设置")]).toEqual([2, false]);
  await phone.nth(0).tap("调整光色");
  await tap("阅读");
  expect([phone.toasts, phone.count("收藏灯光")]).toEqual([["执行成功"], 0]);
  await tap("关闭", "更多");
  expect(["设备管理", "光色模式", "断电记忆", "清除配置数据"].map((row) => phone.sees(row))).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

test("a controller of which no loop can be read offers a retry, and doesn't pass for one without lights", async () => {
  const { phone, bus, tap, cards } = await startAtTrack(HALL);
  // One bad answer for each loop with lights makes the next reading fail as a whole. They are used
  // up by then, so the retry gets real answers.
  for (const _ of bus.litLoops) phone.hostAnswers("Qvmesh.invokeService", { code: 100 });
  bus.clipIn(1);
  await phone.pass(1000);
  expect([phone.sees("暂无数据"), phone.sees("灯具数量")]).toEqual([false, false]);
  await tap("加载失败 重新加载");
  expect(cards()).toEqual(["过道(4)", "照片墙(2)"]);
});
