/*
 * Drives the switch pages on a simulated phone and checks what the user sees together with the
 * requests and device properties behind it. `startAtSwitch` opens a named switch and may first
 * change its state, such as its transport. Cases that write to a device run by cloud and by mesh,
 * since the two answer in different forms.
 */
import { act } from "@testing-library/react-native";
import { TRANSPORTS, startAtSwitch } from "../../../simulator/switchDriver";

const WRITE = "PUT /v1/dc/setDeviceProperty/:iotId";
const MESH_WRITE = "Qvmesh.setDeviceProperties";

test.each(["cloud", "mesh"] as const)("the indicator row moves only once the %s has accepted", async (transport) => {
  const { phone, device, tap } = await startAtSwitch("进门情景面板", TRANSPORTS[transport]);
  await phone.navigate("DeviceMoreSet");
  // The refusal has to hold for one write only, as the second tap below expects to succeed.
  if (transport === "cloud") phone.answer(WRITE, { code: 400, message: "不行" });
  else phone.hostAnswers(MESH_WRITE, { code: 100 });
  await tap("指示灯管理");
  expect([phone.value("指示灯管理"), phone.toasts]).toEqual([true, []]);
  await tap("指示灯管理");
  expect([phone.value("指示灯管理"), device.properties.get("IndicatorLight")]).toEqual([false, 0]);
});

test("over the mesh the indicator row tells what the switch has, though the cloud knows of another light", async () => {
  const { phone } = await startAtSwitch("进门情景面板", (panel) => {
    panel.online = false;
    // The cloud's copy is 0 and would turn the row off, so a true row shows that the copy was not
    // used.
    panel.setCloudCopy("IndicatorLight", 0);
  });
  await phone.navigate("DeviceMoreSet");
  expect(phone.value("指示灯管理")).toBe(true);
});

test("a battery switch has no indicator row, and the phone passes its level on to the cloud", async () => {
  const { phone, device } = await startAtSwitch("床边旋钮", (sleeper) => (sleeper.awake = true));
  // Zero is the edge case: a check for truthiness would lose the level on the panel or in the
  // request.
  act(() => device.report({ BatteryPercent: 0 }));
  await phone.pass(1000);
  const passedOn = phone.requests("POST /v1/dc/devices/:iotId/thing/property").at(-1)!.body.value;
  expect([phone.sees("电量 0%"), passedOn]).toEqual([true, 0]);
  await phone.navigate("DeviceMoreSet");
  expect([phone.sees("设备管理"), phone.sees("指示灯管理")]).toEqual([true, false]);
});

test.each([
  ["DeviceChooseScene", "GET /v7/scenes/MODE", "海边日落"],
  ["SceneChooseRoom", "GET /v2/device/scenes/info/:sceneId", "儿童房"],
  ["DimmerChooseDevice", "GET /v2/lightScene/lamps", "儿童房"],
  ["SceneChooseDevice", "GET /v3/scenes/device", "儿童房"],
])("%s drops an answer that comes after it has closed", async (page, request, entry) => {
  const { phone, keys } = await startAtSwitch("客厅旋钮");
  const open = async () => {
    // Held before the page opens, so that the request made on opening is the one caught.
    const answer = phone.holdNext(request);
    await phone.navigate(page, { id: keys.allCloseId });
    return answer;
  };
  const late = await open();
  await phone.back();
  // The page is open again with its own answer still held, so an entry seen after `late` is
  // released could only come from the first visit.
  const own = await open();
  late.release();
  // Gives the late answer time to show; without the wait the false below would prove nothing.
  await phone.pass(1000);
  expect(phone.sees(entry)).toBe(false);
  own.release();
  await phone.pass(1000);
  expect(phone.sees(entry)).toBe(true);
});

describe.each(["cloud", "mesh"] as const)("by the %s", (transport) => {
  test.each([
    ["DimmerChooseDevice", "儿童房", "儿童房吊灯", "儿童房吊灯"],
    ["DimmerChooseDevice", "客厅", "氛围灯组", "床头灯带"],
    ["SceneChooseDevice", "客厅", "氛围灯组", "床头灯带"],
    ["SceneChooseDevice", "客厅", "客厅梦幻帘", "客厅梦幻帘"],
  ])("查找 on %s, %s, %s makes %s show itself", async (page, room, entry, shown) => {
    const { phone, valueOf } = await startAtSwitch("客厅旋钮", TRANSPORTS[transport]);
    await phone.navigate(page);
    await phone.nth(0).tap(room);
    await phone.in(entry).tap("查找");
    // Both ways set TestMode to 2, but the toast is expected by cloud only, in line with
    // `sendTest`, which says nothing for a linked target.
    expect([valueOf(shown, "TestMode"), phone.toasts]).toEqual([2, transport === "cloud" ? ["执行成功"] : []]);
  });
});
