/*
 * Drives the panel's pages on a simulated phone and home, and compares what the phone shows, the
 * requests it sent and the widgets that the simulated gateway holds in `screen.names`. `start`
 * leads each test to the settings page. Failures and late answers are set up for a request path
 * before the step that sends the request.
 */
import { startAtGateway } from "../../../simulator/gatewayDriver";
import { firstScreenOf } from "../../../simulator/home/FirstScreen";
import type { Home } from "../../../simulator/home/Home";

const BOUND = "GET /v2/devices/:iotId/screen/bound/components";
const DELETE = "POST /v2/devices/:iotId/screen/components";
const DRAG = "POST /v2/devices/:iotId/screen/components/drag";
const ADD = "POST /v2/devices/:iotId/screen/components/sync";
const SCENES = "GET /v4/devices/:iotId/screen/bindable/components";
const DEVICES = "GET /v5/devices/:iotId/screen/bindable/components";
const WRITE = "PUT /v1/dc/setDeviceProperty/:iotId";
/**
 * What the gateway's screen holds at the start, in order. Expected lists are built from it.
 */
const FURNISHED = ["回家", "电视灯带", "客厅梦幻帘", "观影"];
const REFUSED = { code: 400, message: "操作失败" };
const RETRY = "重新加载";

/** Few enough for a list to draw them all at once. */
function keepFew(home: Home) {
  const names = ["客厅灯", "电视灯带", "床头灯带", "客厅梦幻帘", "客厅轨道灯", "氛围灯组"];
  // The gateways stay, since the settings page is opened from one of them.
  home.devices.replace([...home.gateways, ...names.map((name) => home.device(name))]);
}

/**
 * `before` runs with the gateway open but the settings page not yet, so what it sets up meets the
 * very first load.
 */
async function start(before?: (phone: Awaited<ReturnType<typeof startAtGateway>>["phone"]) => void) {
  const { phone, gateway, tap } = await startAtGateway("客厅中控屏", ({ home }) => keepFew(home));
  const screen = firstScreenOf(gateway);
  before?.(phone);
  await tap("屏幕设置");
  const choose = (kind: string) => tap("添加", kind);
  // Keeps the texts that name a widget on the simulated gateway. A row that the gateway has
  // already lost can't appear here, even if the phone still draws it.
  const listed = () => phone.texts.filter((text) => screen.names.includes(text));
  // Presses for 500 ms before it moves, then counts 165 for a row: `rows` of -3 moves the finger
  // by -495, which is upward.
  const drag = async (name: string, rows: number) => {
    const finger = await phone.touch(name);
    await phone.pass(500);
    await finger.move({ x: 0, y: rows * 165 });
    await finger.lift();
  };
  return { phone, screen, tap, choose, listed, drag };
}

describe("the list of widgets", () => {
  test("is read back from the screen once; a device that can be found blinks", async () => {
    const { phone, listed } = await start();
    // One request with `needSync` 1: the opening load passes an `onSyncFailed`, and that is what
    // asks for the sync.
    expect([listed(), phone.requests(BOUND).map(({ query }) => query)]).toEqual([FURNISHED, [{ needSync: 1 }]]);
    // No find text in this row, as the widget has no `thingProperty`.
    expect(phone.in("观影").texts).toEqual(["观影", "客厅"]);
    await phone.in("电视灯带").tap("查找");
    await phone.pass(500);
    expect(phone.home.device("电视灯带").properties.get("TestMode")).toBe(2);
  });

  test("closes when the screen can't be read", async () => {
    const { phone } = await start(({ home }) => (firstScreenOf(home.device("客厅中控屏")).isReadable = false));
    expect([phone.toasts, phone.route.name]).toEqual([["同步数据失败，请重试"], "DeviceDetailPage"]);
  });

  test("tells any other failure, and loads again", async () => {
    const { phone, tap, listed } = await start((it) => it.answer(BOUND, REFUSED));
    // A failed load must not pass for an empty screen, so the text for an empty list has to be
    // absent.
    expect([phone.toasts, phone.sees("您还没有设置首屏显示")]).toEqual([["操作失败"], false]);
    await tap(RETRY);
    expect(listed()).toEqual(FURNISHED);
  });

  test("a bin deletes without a question, and a double tap spares the row that moves up", async () => {
    const { phone, screen } = await start();
    await phone.nth(0).doubleTap("删除");
    await phone.pass(1000);
    // One name is gone, not two: the second tap of the pair didn't delete the row that moved up.
    expect([screen.names, phone.toasts]).toEqual([FURNISHED.slice(1), ["删除成功"]]);
    // The reload after a deletion has no `onSyncFailed`, and so goes out with `needSync` 0.
    expect(phone.requests(BOUND).at(-1)?.query).toEqual({ needSync: 0 });
    // One deletion is sent and three rows are left, so four requests empty the screen. The limit
    // ends the loop if a row refuses to go.
    while (screen.names.length > 0 && phone.requests(DELETE).length < 4) {
      await phone.nth(0).tap("删除");
      await phone.pass(1000);
    }
    expect(phone.sees("您还没有设置首屏显示")).toBe(true);
  });

  test("a reload that is answered without a list keeps the rows, and tells the cloud's words", async () => {
    const { phone, listed } = await start();
    // Meets the reload that follows the deletion. Without a `result` the store keeps its present
    // value, from which the deleted row has already been taken.
    phone.answer(BOUND, { code: 200, message: "网关忙", result: null });
    await phone.nth(0).tap("删除");
    await phone.pass(1000);
    expect([listed(), phone.toasts]).toEqual([FURNISHED.slice(1), ["删除成功", "网关忙"]]);
  });

  test("a drop sends one request, none when it is the same; a refused one goes back to the last that was taken", async () => {
    const { phone, screen, listed, drag } = await start();
    // A tenth of a row is a move of 16.5, too little to change the order, so this drag sends
    // nothing.
    await drag("观影", 0.1);
    await drag("观影", -3);
    await phone.pass(1000);
    const rows = ["观影", "回家", "电视灯带", "客厅梦幻帘"];
    expect([screen.names, listed(), phone.toasts]).toEqual([rows, rows, []]);
    // The one `BOUND` request is from the opening: a drop that is taken puts the confirmed order
    // in place without a reload.
    expect([phone.requests(DRAG).length, phone.requests(BOUND).length]).toEqual([1, 1]);

    phone.answer(DRAG, REFUSED);
    await drag("回家", 2);
    await phone.pass(1000);
    // Back to `rows` and not to `FURNISHED`, because the first drop had been confirmed before this
    // one was refused.
    expect([screen.names, listed(), phone.toasts]).toEqual([rows, rows, ["操作失败"]]);
  });

  test("a screen reader moves a row, and quick moves reach the gateway in their order", async () => {
    const { phone, screen, listed } = await start();
    // With the answer held, the list can show the new order only from the store's `wished`; after
    // the release it comes from the confirmed widgets.
    const first = phone.holdNext(DRAG);
    await phone.set("回家的位置", 3);
    await phone.pass(1000);
    // Position 3 counts from one: 回家 goes from the first place to the third.
    const rows = ["电视灯带", "客厅梦幻帘", "回家", "观影"];
    expect([listed(), phone.requests(DRAG).length]).toEqual([rows, 1]);
    first.release();
    await phone.pass(1000);
    expect([screen.names, listed()]).toEqual([rows, rows]);
  });
});

describe("the device chooser", () => {
  test("adds a group, a loop and a lamp that was ticked in its own room, whole and in the list's order", async () => {
    const { phone, screen, tap, choose, listed } = await start();
    await choose("设备");
    await phone.tap("回路2");
    await phone.tap("氛围灯组");
    // Groups start unfolded. Folding notes `show: false` on the entry, and that flag is sent with
    // it below.
    await phone.in("氛围灯组").tap("收起");
    await phone.in("全部").nth(0).tap("客厅");
    await phone.pass(500);
    // The loop was ticked in the room of all devices and is still ticked in this one, since both
    // rows have the same key.
    expect(phone.value("回路2")).toBe(true);
    await phone.tap("客厅灯");
    await tap("完成");
    // 回路2 was ticked first, yet the group leads: the body follows the room of all devices, where
    // groups come before bus controllers and these before plain devices.
    expect(phone.requests(ADD).map(({ body }) => body)).toMatchObject([
      {
        deviceWidgets: [
          { nickName: "氛围灯组", select: true, show: false, isKelvo: false, lightMembers: [{}, {}] },
          { nickName: "回路2", elementId: "PowerSwitch_3", select: true },
          { nickName: "客厅灯", select: true, show: false, isKelvo: false, thingProperty: { name: "TestMode" } },
        ],
        sceneWidgets: [],
        manualSceneWidgets: [],
      },
    ]);
    expect(screen.names).toEqual([...FURNISHED, "氛围灯组", "回路2", "客厅灯"]);
    expect([phone.route.name, listed()]).toEqual(["ScreenSettingPage", screen.names]);
  });

  test("a loop and a group's member are found by themselves, unless their entry can't be", async () => {
    const { phone, choose } = await start();
    await choose("设备");
    await phone.in("回路3").tap("查找");
    await phone.in("床头灯带", 0).tap("查找");
    // The loop is written to under the `iotId` of its controller, and the property's name tells
    // which loop is meant.
    expect(phone.requests(WRITE).map(({ params, body }) => [params.iotId, body])).toEqual([
      [phone.home.device("客厅轨道灯").iotId, [{ identifier: "TestMode_4", value: 2 }]],
      [phone.home.device("床头灯带").iotId, [{ identifier: "TestMode", value: 2 }]],
    ]);
    await phone.back();
    const part = { iotId: "a", elementId: "b", nickName: "灯", thingProperty: { name: "TestMode", value: 2 } };
    // The entry has null where its part has a property. Both parts are drawn, so the name counts
    // 2, while the find button counts 0.
    const entry = { iotId: "c", elementId: "d", thingProperty: null };
    const lists = {
      lightGroupDevices: [{ ...entry, lightMembers: [part] }],
      kelvoDevices: [{ ...entry, kelvoLoops: [part] }],
    };
    // Set after the first visit, so that it answers the load of the second.
    phone.answer(DEVICES, { code: 200, result: [{ roomId: -1, roomName: "全部", ...lists }] });
    await choose("设备");
    expect([phone.count("灯"), phone.count("查找")]).toEqual([2, 0]);
  });

  test("a refusal keeps the ticks, and of a burst of presses only the first counts", async () => {
    const { phone, screen, tap, choose } = await start();
    await choose("设备");
    await phone.tap("客厅灯");
    phone.answer(ADD, REFUSED);
    // Five presses, 500 ms apart, must make one request, though that request is refused.
    for (let i = 0; i < 5; i++) {
      await phone.tap("完成");
      await phone.pass(500);
    }
    expect([phone.requests(ADD).length, phone.toasts, phone.value("客厅灯")]).toEqual([1, ["操作失败"], true]);
    // A further pause, so that the next press no longer belongs to the burst.
    await phone.pass(500);
    await tap("完成");
    expect(screen.names).toContain("客厅灯");
  });

  test("each visit starts empty, also when its load fails; an empty choice is sent", async () => {
    const { phone, tap, choose } = await start();
    await choose("设备");
    await phone.tap("客厅灯");
    await phone.back();
    phone.answer(DEVICES, REFUSED);
    await choose("设备");
    // Neither the devices of the last visit nor the text for an empty list may stand in for a
    // failed load.
    expect([phone.sees("客厅灯"), phone.sees("无设备可添加")]).toEqual([false, false]);
    await tap(RETRY);
    expect(phone.value("客厅灯")).toBe(false);
    await tap("完成");
    expect(phone.requests(ADD)[0]?.body).toEqual({ deviceWidgets: [], sceneWidgets: [], manualSceneWidgets: [] });
  });

  test("an addition that is answered after the chooser was left shows in the list, and closes nothing", async () => {
    const { phone, tap, choose, listed } = await start();
    await choose("设备");
    await phone.tap("客厅灯");
    // Holds the answer back, so that the chooser can be left while the addition is under way.
    const late = phone.hold(ADD);
    await tap("完成");
    await phone.back();
    late.release();
    await phone.pass(1000);
    // The store still has the same gateway, so success reloads the list and the lamp comes last.
    // The late answer must not lead away from the settings page.
    expect([phone.route.name, listed().at(-1)]).toEqual(["ScreenSettingPage", "客厅灯"]);
  });
});

describe("the scene chooser", () => {
  test("wants a choice, and adds each kind of scene in its own list", async () => {
    const { phone, tap, choose, listed } = await start();
    await choose("场景");
    await tap("完成");
    expect([phone.toasts, phone.requests(ADD)]).toEqual([["请先选择场景"], []]);
    await phone.tap("离家");
    await phone.tap("夜灯");
    await tap("完成");
    // 夜灯 has the `componentType` that the chooser asked for; 离家 has another, so `partition` puts
    // it among the manual scenes.
    expect(phone.requests(ADD)[0]?.body).toMatchObject({
      deviceWidgets: [],
      sceneWidgets: [{ nickName: "夜灯", selected: true }],
      manualSceneWidgets: [{ nickName: "离家", selected: true }],
    });
    // 离家 was ticked first but comes last, after the scene from `sceneWidgets`.
    expect(listed()).toEqual([...FURNISHED, "夜灯", "离家"]);
  });

  test("of two sections with one title only the pressed scene is ticked; the cloud's own ticks count", async () => {
    const { phone, choose } = await start();
    // Titles and indexes are alike here, so the rows differ by their group number alone: 甲 is "0
    // 0", 乙 "1 0" and 丙 "3 0", as the group without `data` still counts as number 2.
    const section = (nickName: string, selected?: boolean) => ({ tapName: "场景", data: [{ nickName, selected }] });
    const result = [section("甲"), section("乙"), { tapName: "空" }, section("丙", true)];
    phone.answer(SCENES, { code: 200, result });
    await choose("场景");
    await phone.tap("乙");
    expect(["甲", "乙", "丙"].map((name) => phone.value(name))).toEqual([false, true, true]);
  });

  test("a scene that was made meanwhile is offered on return", async () => {
    const { phone, tap, choose } = await start();
    await choose("场景");
    await phone.tap("离家");
    await tap("创建更多场景");
    expect([phone.front, phone.route.name]).toEqual(["Scene", "CreatManualScenePage"]);
    // Made while the other bundle is in front. The return loads again, which brings the new scene
    // in and takes away the tick that 离家 had.
    phone.home.addScene({ name: "午休", icon: "night" });
    await tap("返回", "确认");
    expect([phone.value("午休"), phone.value("离家")]).toEqual([false, false]);
  });
});

test("a scene is added for the rooms that are ticked, and for one at least", async () => {
  const { phone, tap } = await start();
  const sceneId = phone.home.scenes.find(({ name }) => name === "会客")?.id;
  const supportRooms = phone.home.rooms.slice(0, 2).map(({ name, position }, i) => ({
    roomName: name,
    position,
    selected: i === 0,
  }));
  const [first, second] = supportRooms;
  await phone.navigate("SceneInfoPage", { sceneId, supportRooms });
  // This room came ticked, so the tap clears it and the first press of 完成 finds no room.
  await phone.tap(first!.roomName);
  await tap("完成");
  expect(phone.toasts).toEqual(["请先选择房间"]);
  await phone.tap(second!.roomName);
  await tap("完成");
  // `toEqual` also proves that nothing from the launch was sent, and that `supportRooms` went back
  // with the ticks it came with.
  expect(phone.requests(ADD).map(({ body }) => body)).toEqual([
    { sceneWidgets: [{ sceneId, supportRooms, position: [second!.position] }] },
  ]);
  expect([phone.route.name, phone.in("会客").texts]).toEqual(["ScreenSettingPage", ["会客", second!.roomName]]);
});
