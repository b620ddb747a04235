/*
 * Drives both pickers on a simulated phone, from the taps to the scene that is saved. The first
 * block opens the picker of acting devices from a new scene and checks ticks, room tabs, drawing
 * and failed loads. The second opens the condition picker directly, sets a value on a wheel or
 * ring, and adds an action so that the scene can be saved. The waits matter throughout: lists and
 * rows appear only after fixed delays.
 */
import { startPhone } from "../../../simulator/driver";
import { thingModelOf } from "../../../simulator/home/thingModel";
import { DEVICES, MODEL, startAtNewScene, valuesOf, WRITE } from "../../../simulator/sceneDriver";
import { CardBase } from "../../base/widget/row/CardBase";

describe("the devices that act", () => {
  test("a group is ticked by its lamps, in every room, and only the lamps act", async () => {
    const { phone, openPicker, showRoom, save } = await startAtNewScene();
    await openPicker();
    // The picker opens on the first tab, for which `selectAllTip` answers undefined.
    expect(phone.count("全选")).toBe(0);
    await phone.tap("氛围灯组");
    await showRoom("主卧");
    // The lamp has the same key in the group and in its room, so ticking the group shows here too.
    expect(phone.value("床头灯带")).toBe(true);
    await phone.tap("床头灯带");
    await showRoom("客厅");
    // With one of its lamps unticked the group no longer counts as ticked, while the other lamp
    // keeps its tick.
    expect([phone.value("氛围灯组"), phone.value("电视灯带")]).toEqual([false, true]);
    await phone.tap("确认");
    // `SelectedDevices` keeps entries of kind "element" only, so the group is not saved beside its
    // lamp.
    expect((await save()).devices.map(({ nickName }) => nickName)).toEqual(["电视灯带"]);
  });

  test("a room is ticked and unticked whole; its rows come half a second after its own tab", async () => {
    const { phone, openPicker } = await startAtNewScene();
    await openPicker();
    await phone.nth(0).tap("主卧");
    await phone.pass(300);
    await phone.tap("厨房");
    await phone.pass(300);
    // By now 600 ms have gone since the tap on 主卧 but only 300 since the one on 厨房, so a wait that
    // ran on from the first tap would show the rows too early.
    expect(phone.sees("厨房设备列表")).toBe(false);
    await phone.pass(200);
    await phone.tap("全选");
    expect([phone.value("厨房顶灯"), phone.value("排气扇")]).toEqual([true, true]);
    await phone.tap("取消全选");
    expect(phone.value("排气扇")).toBe(false);
  });

  test("a tick draws only its own row", async () => {
    const { phone, openPicker, showRoom } = await startAtNewScene();
    await openPicker();
    await showRoom("厨房");
    // Counts the draws of all cards, so a tick that redrew its neighbours as well would give more
    // than one.
    const draws = jest.spyOn(CardBase.prototype, "render");
    await phone.tap("排气扇");
    expect(draws).toHaveBeenCalledTimes(1);
    draws.mockRestore();
  });

  test("nothing is handed back while the list loads or after it failed; the retry brings the scene's ticks", async () => {
    const { phone, add, openPicker, showRoom, save } = await startAtNewScene();
    await add("厨房", "排气扇");
    // The scene holds this switch element as 排气扇. After the renaming its tick can no longer be
    // found by name.
    phone.home.device("厨房开关").rename("油烟机", phone.home.device("厨房开关").elements[2]);
    // Keeps the request waiting, so that the first 确认 falls into the loading and the second comes
    // after the 403.
    const held = phone.hold(DEVICES);
    phone.answer(DEVICES, { code: 403 });
    await openPicker();
    await phone.tap("确认");
    held.release();
    await phone.pass(1000);
    await phone.tap("确认");
    // Both taps on 确认 left the page open, and a failed load is not passed off as an empty list.
    expect([phone.route.name, phone.sees("没有符合条件的设备")]).toEqual(["SceneIntelligentRoomListPage", false]);
    await phone.tap("重新加载");
    // The store holds the rooms back for 300 ms after the answer.
    await phone.pass(300);
    await showRoom("厨房");
    expect([phone.value("油烟机"), phone.value("厨房顶灯")]).toEqual([true, false]);
    await phone.tap("确认");
    expect(valuesOf((await save()).actions)).toEqual([["PowerSwitch_3", 1]]);
  });
});

describe("the device that an automation waits for", () => {
  async function start(room?: string) {
    const phone = await startPhone();
    await phone.open("Scene");
    await phone.navigate("SceneIntelligentListPage", { sceneType: "Auto", scene_type: 3 });
    // The first wait lets the list arrive, the second lets the rows of the tapped room appear.
    await phone.pass(300);
    if (room) await phone.nth(0).tap(room);
    await phone.pass(500);
    // Gives the automation something to do, 回路1, then saves it and answers the first scene of the
    // home.
    const saveWithAnAction = async () => {
      await phone.tap("添加设备");
      await phone.pass(300);
      await phone.tap("回路1");
      await phone.tap("确认");
      await phone.tap("保存");
      return phone.home.scenes[0]!;
    };
    return { phone, saveWithAnAction };
  }

  test("it is one device, never a group; a group is found by its own id", async () => {
    const { phone } = await start("客厅");
    await phone.tap("确认");
    await phone.tap("氛围灯组");
    await phone.in("氛围灯组").tap("查找");
    // One toast for each step, in order: confirming with nothing chosen, tapping a group, and
    // finding that group.
    expect(phone.toasts).toEqual(["选择设备", "只可以选择单个设备", "查找成功"]);
    expect(phone.requests(WRITE)[0]?.params.iotId).toBe(phone.home.device("氛围灯组").iotId);
    await phone.tap("回路1");
    await phone.tap("回路2");
    // `selectOnly` clears the earlier choice before it ticks the new one.
    expect([phone.value("回路1"), phone.value("回路2")]).toEqual([false, true]);
  });

  test.each([
    ["玄关", "入户门", "门窗", 1, { identifier: "DoorStatus", realIdentifier: "DoorStatusEvents", compareValue: 0 }],
    ["儿童房", "儿童房温湿度", "温度", 3, { propertyName: "Temperature", compareType: "==", compareValue: -8.5 }],
    ["客厅", "客厅梦幻帘", "窗帘打开位置", 2, { propertyName: "CurtainPosition", compareValue: 10 }],
    ["厨房", "操作台灯", "电源开关", 0, { propertyName: "PowerSwitch_2", elementId: "PowerSwitch_2", compareValue: 1 }],
  ])("in %s, %s gives one condition from the wheel %s", async (room, name, wheel, index, params) => {
    const { phone, saveWithAnAction } = await start(room);
    await phone.tap(name);
    await phone.tap("确认");
    await phone.set(wheel, index);
    await phone.tap("确认");
    // Only the 入户门 row has a `realIdentifier`, so it expects "c_event" and the other three
    // "c_device".
    const uri = "realIdentifier" in params ? "c_event" : "c_device";
    expect((await saveWithAnAction()).conditions).toMatchObject([{ uri, params }]);
  });

  test.each([
    ["", "Nothing"],
    [" that knows its white in kelvin alone", "ColorTemperature"],
  ])(
    "a colour lamp%s is set on the ring within its own limits, follows it, and fulfils the condition",
    async (_, lack) => {
      const { phone, saveWithAnAction } = await start("阳台");
      const result = thingModelOf({ device: phone.home.device("阳台洗墙灯"), elementId: "PowerSwitch" });
      // No property is called "Nothing", so the first row leaves the model whole; the second takes
      // `ColorTemperature` out of it.
      result.abilityTsl.properties = result.abilityTsl.properties.filter(({ identifier }) => identifier !== lack);
      phone.answer(MODEL, { code: 200, result });
      await phone.tap("阳台洗墙灯");
      await phone.tap("确认");
      expect(phone.seesExactly("6000K")).toBe(true);
      await phone.set("色温", 50);
      // Moving the ring writes to the lamp itself, before the condition is confirmed.
      expect(phone.home.device("阳台洗墙灯").properties.get("AbsCtValue")).toBe(4500);
      await phone.set("亮度", 40);
      await phone.tap("确认");
      const scene = await saveWithAnAction();
      phone.home.device("阳台洗墙灯").write({ PowerSwitch: 1 });
      await phone.pass(1000);
      expect(scene.lastRun).toBeDefined();
    },
  );

  test.each([
    ["儿童房", "儿童房吊灯", 33, { ColorTemperature: 333 }],
    ["客厅", "电视灯带", 90, { AbsCtValue: 5400 }],
    ["客厅", "电视灯带", 90, {}],
  ])(
    "in %s, %s at %d %% of the ring is waited for as its panel or the ring sets it",
    async (room, name, warmth, white) => {
      const { phone, saveWithAnAction } = await start(room);
      await phone.tap(name);
      await phone.tap("确认");
      await phone.set("色温", warmth);
      await phone.set("亮度", 40);
      await phone.tap("确认");
      const scene = await saveWithAnAction();
      // Off comes before on, so the switch changes to 1 whatever its state was. An empty `white`
      // leaves the lamp at what the ring gave it.
      for (const PowerSwitch of [0, 1]) phone.home.device(name).write({ ...white, PowerSwitch });
      await phone.pass(1000);
      expect(scene.lastRun).toBeDefined();
    },
  );
});
