/*
 * Names a lamp that has just been added and gives it a room, and checks what reaches the cloud,
 * the mesh and the screen. Each test starts from `nameLamp`, then breaks the link, holds a request
 * or plants an answer, and acts on the page. A held request shows what the user may do before the
 * answer comes; a planted one shows how the page takes a failure.
 */
import { startPhone } from "../../../simulator/driver";
import { singleLamp } from "../../../simulator/home/products/singleLamp";

/**
 * Saves the name; tests hold it, fail it or check that it was never sent.
 */
const SAVE = "PUT /v1/devices/update/extras/:iotId";

/**
 * Stops with the lamp added but the naming page unopened. The tests open it with 去设置 themselves,
 * so they can first plant what the page will load.
 */
const nameLamp = async () => {
  const phone = await startPhone();
  const { device } = phone.world.unpack(singleLamp);
  await phone.open("main");
  await phone.open("SmartConfig");
  await phone.pass(1100);
  await phone.tap("筒灯");
  await phone.pass(5000);
  return { phone, lamp: device };
};

test("while the phone has no link to the mesh the page waits for it, and then tells the lamp its room", async () => {
  const { phone, lamp } = await nameLamp();
  await phone.tap("去设置");
  phone.state.mesh = false;
  await phone.tap("玄关");
  await phone.tap("确定");
  await phone.pass(100);
  expect(phone.toasts).toEqual(["正在连接mesh网络，请稍候"]);
  // The wait doesn't cover the page with a loading sign. It doesn't save by itself later either:
  // 确定 is tapped again once the link is back.
  expect(phone.loading).toBeUndefined();
  await phone.pass(1000);
  await phone.tap("确定");
  await phone.pass(100);
  expect(phone.front).toBe("main");
  expect(lamp.properties.get("Position")).toBe(phone.home.room("玄关").position);
});

// With Bluetooth off the link stays broken, so the page keeps trying: three times within two
// seconds. The same total two seconds after leaving shows that the attempts end with the page.
test("a link that breaks while the lamp is named is made again, and only then", async () => {
  const { phone } = await nameLamp();
  phone.state.bluetooth = false;
  phone.state.mesh = false;
  await phone.tap("去设置");
  await phone.pass(2000);
  expect(phone.calls("Qvmesh.connectMeshDevice")).toHaveLength(3);
  await phone.tap("返回");
  await phone.pass(2000);
  expect(phone.calls("Qvmesh.connectMeshDevice")).toHaveLength(3);
});

// The refusal doesn't keep the user on the page: it closes with a toast, and the cloud still has
// the default name.
test("a lamp whose name can't be saved keeps its own, and the user is sent to its panel", async () => {
  const { phone, lamp } = await nameLamp();
  await phone.tap("去设置");
  phone.answer(SAVE, { code: 403, message: "" });
  await phone.tap("确定");
  await phone.pass(100);
  expect(phone.toasts).toEqual(["房间更新失败，请至设备控制面板重新设置"]);
  expect(phone.front).toBe("main");
  expect(phone.home.device(lamp.iotId).nickName).toBe("筒灯");
});

test("a name that is saved under a bundle which a push has opened doesn't close that bundle", async () => {
  const { phone } = await nameLamp();
  await phone.tap("去设置");
  await phone.pass(1000);
  const save = phone.hold(SAVE);
  await phone.tap("确定");
  // `mine` is now in front while the save waits. Closing whatever is in front after the answer
  // would close the wrong bundle.
  await phone.open("mine");
  save.release();
  await phone.pass(1000);
  expect(phone.front).toBe("mine");
  await phone.back();
  await phone.pass(1000);
  // The naming bundle doesn't stay behind: going back from `mine` ends at `main`.
  expect(phone.front).toBe("main");
});

test("a room can be added, and the cloud says why not", async () => {
  const { phone } = await nameLamp();
  await phone.tap("去设置");
  // The first name is taken and the second is free, so just one toast is expected. The new room is
  // listed but not selected.
  for (const name of ["客厅", "地下室"]) {
    await phone.tap("新建房间");
    await phone.press("确定", name);
  }
  expect(phone.toasts).toEqual(["房间名称重复"]);
  expect(phone.value("客厅")).toBe(true);
  expect(phone.value("地下室")).toBe(false);
});

// The lamp's own room is 客厅. Its late record mustn't override a tap, whereas making a room does
// drop the earlier choice.
test("a room that was tapped early stays when the lamp's record comes; a new room selects the lamp's own again", async () => {
  const { phone } = await nameLamp();
  const devices = phone.hold("POST /v2/query/devices");
  await phone.tap("去设置");
  await phone.tap("玄关");
  devices.release();
  await phone.pass(50);
  expect([phone.value("玄关"), phone.value("客厅")]).toEqual([true, false]);
  await phone.tap("新建房间");
  await phone.press("确定", "地下室");
  expect([phone.value("玄关"), phone.value("客厅")]).toEqual([false, true]);
});

test("a room that is tapped while a new one is made stays", async () => {
  const { phone } = await nameLamp();
  await phone.tap("去设置");
  // Unlike in the test above, the tap comes after the request for the new room, so it is the later
  // choice and wins over the reset.
  const making = phone.hold("POST /v1/rooms");
  await phone.tap("新建房间");
  await phone.press("确定", "地下室");
  await phone.tap("玄关");
  making.release();
  await phone.pass(50);
  expect([phone.sees("地下室"), phone.value("玄关"), phone.value("客厅")]).toEqual([true, true, false]);
});

test("without a name or a room nothing can be saved", async () => {
  const { phone } = await nameLamp();
  // While the record is held the page has neither name nor room, so the first 确定 has nothing to
  // save.
  const devices = phone.hold("POST /v2/query/devices");
  await phone.tap("去设置");
  await phone.tap("确定");
  devices.release();
  await phone.pass(50);
  // The room is there now, so the second attempt can fail only for the cleared name.
  expect(phone.value("客厅")).toBe(true);
  await phone.tap("清空");
  await phone.tap("确定");
  expect(phone.requests(SAVE)).toEqual([]);
});

// Beside each failing request stands a text of the other block, which must stay visible. The
// planted answer serves one request, so the reload succeeds.
test.each([
  ["POST /v2/query/devices", "书房"],
  ["GET /v2/default_rooms", "设备名称"],
])("a failure of %s covers only its own block, which loads again", async (request, other) => {
  const { phone } = await nameLamp();
  phone.answer(request, { code: 500 });
  await phone.tap("去设置");
  expect([phone.count("重新加载"), phone.sees(other)]).toEqual([1, true]);
  await phone.tap("重新加载");
  expect([phone.value("请输入设备名称"), phone.value("客厅")]).toEqual(["筒灯", true]);
});

// A successful answer with an empty list is treated like a failure: the block offers to load
// again.
test("a lamp that the cloud doesn't list yet is asked for again", async () => {
  const { phone } = await nameLamp();
  phone.answer("POST /v2/query/devices", { code: 200, result: [] });
  await phone.tap("去设置");
  await phone.tap("重新加载");
  expect([phone.value("请输入设备名称"), phone.value("客厅")]).toEqual(["筒灯", true]);
});

// The results are functions because a record must carry the lamp's `deviceName`, known only after
// unpacking. In both cases the name and room are still saved; only the mesh command is left out.
test.each([
  ["the room has no tag", "GET /v1/rooms/:roomId/position", () => null],
  [
    "the device has no property for it",
    "POST /v2/query/devices",
    (deviceName: string) => [{ deviceName, defaultName: "筒灯", positionLabel: null }],
  ],
])("no room tag is written when %s", async (_why, request, result) => {
  const { phone, lamp } = await nameLamp();
  phone.answer(request, { code: 200, result: result(lamp.deviceName) });
  await phone.tap("去设置");
  await phone.pass(1000);
  await phone.tap("玄关");
  await phone.tap("确定");
  await phone.pass(100);
  expect([phone.toasts, phone.calls("Qvmesh.setDeviceProperties")]).toEqual([["更新成功"], []]);
});
