/*
 * Plays the settings of a sensor in which a device changes its room or its gateway. The checks
 * compare three places that must agree: what the page shows, what was sent to the cloud, and what
 * was written to the device over the mesh. Many tests hold a cloud answer back, act in the
 * meantime and then release it, to show that late answers neither save twice nor move or alter a
 * page that the user has since opened.
 */
import { startPhone } from "../../../../simulator/driver";
import type { Device } from "../../../../simulator/home/Device";
import { gasSensor } from "../../../../simulator/home/products/sensors";

const NAME = "阁楼报警器";
const SAVE = "PUT /v1/device_extras/:iotId/:elementId";
const CHANGE = "POST /v1/devices/:iotId/gateway/:gatewayId";

/** The settings of a sensor in the living room. */
async function openSettings(prepare: (device: Device) => void = () => {}, product = gasSensor) {
  // The device can be altered before the app starts, for instance taken offline.
  const phone = await startPhone({ home: (home) => prepare(home.add(product, { name: NAME, room: "客厅" })) });
  const device = phone.home.device(NAME);
  await phone.open("main");
  await phone.open("Sensor", { iotId: device.iotId });
  await phone.pass(1000);
  await phone.tap("更多");
  // Looked up anew at each call, so after a move it gives the new room.
  const room = () => phone.home.room(device.element().roomId);
  return { phone, device, room };
}

const offTheCloud = (device: Device) => void (device.online = false);
/**
 * Goes as far as the tap on save; what follows is left to the test.
 */
const moveToStudy = async ({ phone }: Awaited<ReturnType<typeof openSettings>>) => {
  await phone.tap("所在房间");
  await phone.tap("书房");
  await phone.tap("保存");
};

describe("a device moves into another room", () => {
  test("and its settings show the new one; quick taps save once", async () => {
    const settings = await openSettings();
    const { phone, room } = settings;
    await phone.tap("所在房间");
    expect(phone.value("客厅")).toBe(true);
    await phone.tap("保存");
    // The room that is already ticked is no change, so nothing is sent.
    expect(phone.requests(SAVE)).toEqual([]);

    await phone.tap("书房");
    // While the answer is held the first save is still under way, and the second tap has to be
    // ignored.
    const cloud = phone.hold(SAVE);
    await phone.tap("保存");
    await phone.tap("保存");
    cloud.release();
    await phone.pass(50);
    // Matching against a list of one also proves that there was just one request.
    expect(phone.requests(SAVE)).toMatchObject([{ body: { roomId: room().id } }]);
    expect(phone.sees("更多设置")).toBe(true);
    expect(phone.in("所在房间").sees("书房")).toBe(true);
    expect(room().name).toBe("书房");
    // The cloud reaches this device, so the phone writes nothing to it.
    expect(phone.calls("Qvmesh.setDeviceProperties")).toEqual([]);
  });

  test("one that the cloud can't reach gets its new position over the mesh first", async () => {
    const settings = await openSettings(offTheCloud);
    await moveToStudy(settings);
    const { phone, device, room } = settings;
    // The position that is written belongs to the new room, since room() is read after the move.
    expect(phone.calls("Qvmesh.setDeviceProperties")).toEqual([[device.deviceName, { Position: room().position }]]);
    expect(room().name).toBe("书房");
    expect(phone.loading).toBeUndefined();
  });

  // Each row names the obstacle, the toast it causes and the function that sets it up.
  test.each<[string, string, (settings: Awaited<ReturnType<typeof openSettings>>) => void]>([
    ["without Bluetooth", "请先打开蓝牙", ({ phone }) => void (phone.state.bluetooth = false)],
    [
      "without the room's position",
      "获取设备位置失败",
      ({ phone }) => phone.answer("GET /v1/rooms/:roomId/position", { code: 404, message: "" }),
    ],
    ["out of the phone's reach", "设备写入位置失败", ({ device }) => void (device.inRange = false)],
  ])("%s it stays where it is, also in the cloud", async (_what, toast, hinder) => {
    const settings = await openSettings(offTheCloud);
    // The obstacle comes after the settings have opened, so it is met during the save and not on
    // the way there.
    hinder(settings);
    await moveToStudy(settings);
    const { phone, room } = settings;
    expect(phone.toasts).toContain(toast);
    expect(phone.loading).toBeUndefined();
    // The write to the device comes first; when it fails, the cloud must not learn of a room that
    // the device doesn't know.
    expect(phone.requests(SAVE)).toEqual([]);
    expect(room().name).toBe("客厅");
    expect(phone.sees("保存")).toBe(true);
  });

  test("a page that a push has opened writes nothing to the device", async () => {
    const phone = await startPhone({ home: (home) => offTheCloud(home.add(gasSensor, { name: NAME, room: "客厅" })) });
    const { iotId, deviceName, properties } = phone.home.device(NAME);
    const device = { iotId, elementId: "PowerSwitch", deviceName, isMeshDevice: true, status: "OFFLINE" };
    // The push names RecoveryMode as the property for the position. If the page trusted that,
    // saving a room would write to a quite different property of the device.
    await phone.open("qvDozeZidu", { ...device, PositionId: "RecoveryMode", targetPage: "ChangeDeviceUseRoom" });
    for (const step of ["书房", "保存"]) await phone.tap(step);
    // The room is still saved in the cloud, once, but the property stays unset.
    expect([phone.requests(SAVE).length, properties.has("RecoveryMode")]).toEqual([1, false]);
    expect(phone.calls("Qvmesh.setDeviceProperties")).toEqual([]);
  });

  test("one that sleeps must be woken, and found", async () => {
    const settings = await openSettings(offTheCloud, { ...gasSensor, isLowPower: true });
    const { phone, device, room } = settings;
    await moveToStudy(settings);
    expect(phone.dialog).toMatchObject({ title: "激活设备" });
    // The button is pressed though the device still sleeps, so the search runs out and the save
    // fails.
    await phone.press("已激活");
    await phone.pass(1000);
    expect(phone.toasts).toContain("设备连接失败");

    device.awake = true;
    await phone.tap("保存"); // the phone hears it now, and asks no more
    expect(phone.dialog).toBeUndefined();
    await phone.pass(1000);
    expect(room().name).toBe("书房");
  });

  // One step back ends at the settings and three at the home page. If the finished save went back
  // by itself as well, the text expected here would be gone.
  test.each([
    [1, "更多设置"],
    [3, "家庭"],
  ])("whoever goes back meanwhile is taken no further back: %s pages, to %s", async (pages, text) => {
    const { phone, room } = await openSettings();
    await phone.tap("所在房间");
    await phone.tap("书房");
    const cloud = phone.hold(SAVE);
    await phone.tap("保存");
    for (let i = 0; i < pages; i++) await phone.back();
    // The save ends after its page has been left; the move still counts.
    cloud.release();
    await phone.pass(50);
    expect(room().name).toBe("书房");
    expect(phone.sees(text)).toBe(true);
  });
});

test("what was saved for one device isn't shown for the next", async () => {
  const { phone } = await openSettings();
  await phone.tap("所在房间");
  await phone.tap("书房");
  // The save for the first sensor is still open when the settings of the second appear.
  const cloud = phone.hold(SAVE);
  await phone.tap("保存");
  for (let i = 0; i < 3; i++) await phone.back();
  await phone.open("Sensor", { iotId: phone.home.device("烟雾报警器").iotId });
  await phone.tap("更多");
  cloud.release();
  await phone.pass(50);
  // The second sensor keeps its own room, although the answer for the first named another.
  expect(phone.in("所在房间").sees("餐厅")).toBe(true);
});

describe("a device moves under another gateway", () => {
  test("the present one is ticked, and the settings show the new one", async () => {
    const { phone, device } = await openSettings();
    await phone.tap("网关连接");
    // The tick marks the gateway that the device has now.
    expect(phone.value("客厅中控屏")).toBe(true);
    await phone.tap("主卧网关");
    await phone.tap("切换");
    expect(phone.toasts).toContain("更新成功");
    expect(device.gateway?.nickName).toBe("主卧网关");
    await phone.back();
    expect(phone.in("网关连接").sees("主卧网关")).toBe(true);
  });

  test("what the cloud refuses changes nothing", async () => {
    const { phone } = await openSettings();
    await phone.tap("网关连接");
    await phone.tap("主卧网关");
    // The cloud's own message is expected as the toast.
    phone.answer(CHANGE, { code: 9201, message: "网关离线" });
    await phone.tap("切换");
    expect(phone.toasts).toContain("网关离线");
    await phone.back();
    expect(phone.in("网关连接").sees("客厅中控屏")).toBe(true);
  });

  test("without a ticked gateway nothing is sent", async () => {
    const { phone } = await openSettings();
    // An empty list leaves nothing ticked, so the tap on the button has no gateway to send.
    phone.answer("GET /v1/devices/:iotId/gateway", { code: 200, message: "", result: [] });
    await phone.tap("网关连接");
    expect(phone.sees("暂无数据")).toBe(true);
    await phone.tap("切换");
    expect(phone.requests(CHANGE)).toEqual([]);
  });

  test("a gateway takes devices one by one", async () => {
    const phone = await startPhone();
    const { iotId } = phone.home.device("主卧网关");
    await phone.open("SocketGateWayMesh", { iotId });
    await phone.tap("子设备管理");
    await phone.tap("添加更多");
    // This refusal has no message, so the page's own text is expected. It serves one request; the
    // next one goes through.
    phone.answer(CHANGE, { code: 9201, message: "" });
    await phone.tap("客厅灯");
    expect(phone.toasts).toContain("添加失败");
    // The first tap removes the lamp from the list and the second lands on the row that took its
    // place. That row must still be there afterwards, as nobody chose it.
    await phone.doubleTap("客厅灯", "餐厅吊灯"); // which moves up into its place
    expect(phone.toasts).toContain("添加成功");
    expect(phone.sees("客厅灯")).toBe(false);
    expect(phone.sees("餐厅吊灯")).toBe(true);
    expect(phone.home.device("客厅灯").gateway?.nickName).toBe("主卧网关");
  });
});
