/*
 * Plays the two binding pages through on simulated switches and compares toasts, mesh rules and
 * cloud requests. Most tests tap their way from the panel by visible text, so a changed label
 * breaks them as well as changed behaviour.
 */
import { act } from "@testing-library/react-native";
import { TRANSPORTS, startAtSwitch } from "../../../../simulator/switchDriver";

const RULE = "Qvmesh.setRulesToSceneSwitch";
const BIND = "POST /v5/scenes/bind";
const SAVE_ROOMS = "POST /v5/scenes/update";

describe.each([
  ["进门情景面板", "按键二"],
  ["客厅旋钮", "场景键"],
])("%s", (name, secondKey) => {
  test.each(["cloud", "mesh"] as const)("a scene and a room reach their keys by the %s", async (transport) => {
    const { phone, keys, tap, valueOf } = await startAtSwitch(name, TRANSPORTS[transport]);
    await tap(secondKey, "海边日落", "绑定");
    expect([phone.toasts.at(-1), phone.route.name, phone.sees("海边日落")]).toEqual([
      "绑定场景成功",
      "DeviceDetailPage",
      true,
    ]);
    await tap("全关键", "儿童房", "确认");
    // Over the mesh there is one rule for the scene and one for the rooms; through the cloud there
    // is none.
    expect([phone.toasts.at(-1), phone.calls(RULE).length]).toEqual(["更新场景成功", transport === "mesh" ? 2 : 0]);

    act(() => keys.press(2));
    expect([valueOf("客厅灯"), valueOf("客厅灯", "BrightValue"), valueOf("儿童房吊灯")]).toEqual([1, 300, 1]);
    // This light is outside the ticked room. It is switched on first, so that its 1 after the
    // press shows that the key spares it.
    act(() => phone.home.device("阳台洗墙灯").report({ PowerSwitch: 1 }));
    act(() => keys.press(1));
    expect([valueOf("儿童房吊灯"), valueOf("阳台洗墙灯")]).toEqual([0, 1]);
  });

  // Two different guards are at work: the dimmer, which may save no rooms, is stopped by
  // `canSave`, the scene switch by its check for an empty choice.
  test("rooms that failed to load are never saved", async () => {
    const { phone, tap } = await startAtSwitch(name);
    phone.answer("GET /v2/device/scenes/info/:sceneId", { code: 400 });
    await tap("全关键", "确认");
    expect([phone.sees("加载失败"), phone.requests(SAVE_ROOMS)]).toEqual([true, []]);
  });
});

test("the scene switch needs a room, and its rule has the number 11", async () => {
  const { phone, tap } = await startAtSwitch("进门情景面板", TRANSPORTS.mesh);
  await tap("全关键", "确认");
  expect([phone.toasts, phone.calls(RULE)]).toEqual([["请先勾选房间"], []]);
  await tap("儿童房", "客厅", "确认");
  // From the third argument on, a rule has the key's number, the scene's number and the room
  // positions.
  expect(phone.calls(RULE)[0]!.slice(2)).toEqual(["1", "11", [1, 3]]);
});

test("the dimmer saves an empty choice, and its rule has the scene's id", async () => {
  const { phone, keys, tap } = await startAtSwitch("客厅旋钮", TRANSPORTS.mesh);
  // Both rooms start out ticked, so these taps untick them and leave the empty list.
  await tap("全关键", "客厅", "餐厅", "确认");
  expect(phone.calls(RULE)[0]!.slice(2)).toEqual(["1", keys.allCloseId, []]);
});

test("a refused rule never reaches the cloud, and the page stays for another try", async () => {
  const { phone, tap } = await startAtSwitch("进门情景面板", TRANSPORTS.mesh);
  phone.hostAnswers(RULE, { code: 100 });
  // The first tap on the button comes before any tick and earns the hint; the second sends the
  // rule that is refused.
  await tap("按键二", "绑定", "回家", "绑定");
  expect([phone.toasts, phone.requests(BIND)]).toEqual([["请选择场景后绑定", "绑定场景失败"], []]);
  // The tick has outlived the failure, so the button alone is enough.
  await tap("绑定");
  expect(phone.toasts.at(-1)).toBe("绑定场景成功");
});

test("a battery switch must be woken, and a connection that is rejected counts as failed", async () => {
  const { phone, device, keys, tap } = await startAtSwitch("床头情景开关");
  expect(phone.sees("电量 82%")).toBe(true);
  phone.hostAnswers("Qvmesh.connectMeshDeviceWithMac", new Error("gone"));
  await tap("按键二", "回家");
  // Two quick taps must still end in a single toast, with no dialog or loading indicator left
  // behind.
  await phone.doubleTap("绑定");
  await phone.press("已激活");
  await phone.pass(1000);
  expect([phone.dialog, phone.toasts, phone.loading]).toEqual([undefined, ["设备连接失败"], undefined]);
  expect(keys.rules.has(2)).toBe(false);
  // Pulling the lever wakes the switch, and the same tick now goes through.
  act(() => device.product.levers![0]!.pull(device));
  await tap("绑定");
  expect([phone.toasts.at(-1), keys.rules.has(2)]).toEqual(["绑定场景成功", true]);
});

test("a ticked scene that isn't in the list sends nothing", async () => {
  // The switch is awake, so the failure can't come from the connection. The key's present scene is
  // ticked on opening but has no record in the list, so the job refuses before it writes anything.
  const { phone, tap } = await startAtSwitch("床头情景开关", (device) => (device.awake = true));
  await tap("按键四", "绑定");
  expect([phone.toasts, phone.calls(RULE), phone.requests(BIND)]).toEqual([["绑定场景失败"], [], []]);
});
