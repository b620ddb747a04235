/*
 * Tests what a user may see and change in a device's settings, and what becomes of the panel when
 * the device goes away. The tests start a simulated phone, act on it through labels shown on the
 * screen, and then compare the screen, the toasts and the recorded requests. Much of the work is
 * about order: an answer is held back, the user moves on, and its release must not undo what has
 * happened since. Time passes where a test calls `pass`.
 */
import { act } from "@testing-library/react-native";
import { startPhone } from "../../../../simulator/driver";
import type { Home } from "../../../../simulator/home/Home";
import { gasSensor } from "../../../../simulator/home/products/sensors";

type Phone = Awaited<ReturnType<typeof startPhone>>;

/**
 * These patterns pick out the requests that the tests answer, hold or count; they have to match
 * the path the app asks for.
 */
const RECORD = "GET /v3/devices/:iotId/purpose";
const RENAME = "PUT /v1/device_extras/:iotId/:elementId";
const DELETE = "DELETE /v3/devices/:iotId";

/** The settings of a sensor that reports to the phone's mesh, too. */
async function openSettings(name: string, options?: Parameters<typeof startPhone>[0]) {
  const phone = await startPhone(options);
  await phone.open("main");
  await phone.tap("设备");
  await phone.tap(`${name}详情`);
  await phone.tap("更多");
  return { phone, device: phone.home.device(name) };
}

/**
 * The outer `void` drops what `add` returns, so that this fits the `home` option and puts the
 * shared device into the simulated home.
 */
const share = (home: Home) => void home.add(gasSensor, { name: "邻居的报警器", isShared: true });
/**
 * Expected lists must follow this order, because the tests filter this array rather than read the
 * rows from the screen.
 */
const rows = ["它的名称", "所在房间", "设备管理", "网关连接", "固件升级"];

test.each([
  ["its owner", "燃气报警器", {}, rows],
  ["a member of the home", "燃气报警器", { home: (home) => void (home.role = 1) }, rows],
  ["a visitor", "燃气报警器", { home: (home) => void (home.role = 2) }, ["设备管理"]],
  ["somebody with whom it is shared", "邻居的报警器", { home: share }, ["设备管理", "网关连接", "固件升级"]],
] satisfies [string, string, Parameters<typeof startPhone>[0], string[]][])(
  "the settings offer %s what may be changed",
  async (_, name, options, expected) => {
    const { phone } = await openSettings(name, options);
    expect(rows.filter((row) => phone.sees(row))).toEqual(expected);
  },
);

test("a new name shows in the settings, on the panel and on the card; an empty one isn't sent", async () => {
  const { phone, device } = await openSettings("燃气报警器");
  await phone.tap("它的名称");
  // The second argument is the text entered in the dialog; an empty one must end in a toast, with
  // no request.
  await phone.press("确认", "");
  expect(phone.toasts).toEqual(["请输入名称"]);
  expect(phone.requests(RENAME)).toEqual([]);

  // The double tap must open one dialog: a second one would still be there after the confirmation.
  // The match against a list of one also fails if two requests were sent.
  await phone.doubleTap("它的名称");
  await phone.press("确认", "灶台报警器");
  expect(phone.dialog).toBeUndefined();
  expect(phone.requests(RENAME)).toMatchObject([{ params: { iotId: device.iotId }, body: { nickName: "灶台报警器" } }]);
  expect(phone.in("它的名称").sees("灶台报警器")).toBe(true);
  await phone.back();
  expect(phone.sees("灶台报警器")).toBe(true);
  await phone.back();
  expect(phone.sees("灶台报警器")).toBe(true);
});

test.each([
  ["所在房间", "书房"],
  ["网关连接", "主卧网关"],
  ["固件升级", "待升级设备列表"],
])("without a network %s doesn't pretend that there is nothing, and can be asked again", async (row, content) => {
  const { phone } = await openSettings("燃气报警器");
  // The network goes after the settings have loaded, so the failure belongs to the page behind the
  // row.
  phone.state.network = false;
  await phone.tap(row);
  expect(phone.sees("加载失败")).toBe(true);
  phone.state.network = true;
  await phone.tap("重新加载");
  expect(phone.sees(content)).toBe(true);
});

test("another device above closes the settings; back on the panel, they open only once its record is there", async () => {
  const { phone } = await openSettings("燃气报警器", { home: (home) => void (home.role = 2) });
  await phone.open("Sensor", { iotId: phone.home.device("入户门").iotId });
  // Set before going back, because the return to the panel asks for the record again. The answer
  // serves one request: the retry below succeeds without another being set.
  phone.answer(RECORD, { code: 500, message: "" });
  await phone.back();
  await phone.tap("更多");
  expect(rows.filter((row) => phone.sees(row))).toEqual([]);
  await phone.tap("加载失败 重新加载");
  await phone.tap("更多");
  expect(rows.filter((row) => phone.sees(row))).toEqual(["设备管理"]);
});

test("a refused name leaves the old one, and the cloud's reason", async () => {
  const { phone } = await openSettings("燃气报警器");
  phone.answer(RENAME, { code: 400, message: "名称已存在" });
  await phone.tap("它的名称");
  await phone.press("确认", "灯");
  expect(phone.toasts).toEqual(["名称已存在"]);
  expect(phone.in("它的名称").sees("燃气报警器")).toBe(true);
});

test.each([
  ["what it is called here", RENAME, []],
  ["what it is called at all", "PUT /v1/dc/deviceInfo/:iotId/set", ["设备管理"]],
])("of two new names for %s the later one shows, whichever is answered last", async (_, request, way) => {
  const { phone } = await openSettings("燃气报警器");
  for (const row of way) await phone.tap(row);
  // Holds the request for "甲" while the one for "乙" goes through. The release then makes the older
  // answer the last to arrive, and "乙" must still show.
  const first = phone.holdNext(request);
  for (const name of ["甲", "乙"]) {
    await phone.tap("它的名称");
    await phone.press("确认", name);
  }
  first.release();
  await phone.pass(50);
  expect(phone.in("它的名称").sees("乙")).toBe(true);
});

test("a new name that the cloud takes after the panel was closed and opened again shows there", async () => {
  const { phone, device } = await openSettings("燃气报警器");
  const late = phone.holdNext(RENAME);
  await phone.tap("它的名称");
  await phone.press("确认", "灶台报警器");
  // Puts the old name back in the simulated home, so the reopened panel loads that one. The new
  // name can then reach the screen through the late answer alone.
  device.elements[0]!.name = "燃气报警器";
  for (let i = 0; i < 2; i++) await phone.back();
  await phone.pass(1000);
  for (const step of ["燃气报警器详情", "更多"]) await phone.tap(step);
  late.release();
  await phone.pass(50);
  expect(phone.sees("燃气报警器")).toBe(false);
});

test.each([
  ["the lamp in its room", "它的名称", []],
  ["the device", "设备管理", ["设备管理"]],
])("a record that was asked for before %s got a new name doesn't bring the old one back", async (_, row, way) => {
  const { phone } = await openSettings("客厅灯");
  await phone.back();
  await phone.tap("绑定智能开关");
  await phone.nth(0).tap("玄关");
  // Set up before the switch is bound, as the steps that follow ask for the record. It arrives
  // after the new name has been confirmed and must not overwrite it.
  const record = phone.holdNext(RECORD);
  for (const step of ["玄关灯", "完成", "更多", ...way, "它的名称"]) await phone.tap(step);
  await phone.press("确认", "沙发灯");
  record.release();
  await phone.pass(1000);
  // Goes back once for each page in `way`: not at all for the lamp's name, once for the device's,
  // whose name is read from the row in the settings.
  for (const _page of way) await phone.back();
  expect(phone.in(row).sees("沙发灯")).toBe(true);
});

test("a shared device is only taken off the user's list", async () => {
  const { phone } = await openSettings("邻居的报警器", { home: share });
  await phone.tap("设备管理");
  await phone.tap("移除分享");
  await phone.press("移除");
  await phone.pass(150);
  expect(phone.front).toBe("main");
  expect(phone.sees("邻居的报警器")).toBe(false);
  expect(phone.calls("Qvmesh.deleteMeshDevice")).toEqual([]);
});

test("a deleted device leaves cloud and mesh, and its panel closes", async () => {
  const { phone, device } = await openSettings("燃气报警器", {
    // The device is offline for the cloud, so the phone reaches it over the mesh, and the deletion
    // has a mesh entry to remove.
    home: (home) => void (home.device("燃气报警器").online = false),
  });
  await phone.pass(1000); // the phone links to the mesh
  await phone.tap("设备管理");
  await phone.doubleTap("删除设备");
  await phone.press("取消");
  expect([phone.dialog, phone.requests(DELETE)]).toEqual([undefined, []]);

  // A refusal must leave the panel open. The single mesh call expected at the end also shows that
  // this attempt didn't touch the mesh.
  phone.answer(DELETE, { code: 400, message: "稍后再试" });
  await phone.tap("删除设备");
  await phone.press("确定");
  await phone.pass(500);
  expect(phone.toasts).toEqual(["稍后再试"]);
  expect(phone.front).toBe("Sensor");

  await phone.tap("删除设备");
  await phone.press("确定");
  await phone.pass(150);
  expect(phone.front).toBe("main");
  expect(phone.sees("燃气报警器")).toBe(false);
  expect(phone.calls("Qvmesh.deleteMeshDevice")).toEqual([[device.deviceName]]);
});

test("a deletion runs once, and closes no panel but that of the deleted device", async () => {
  const { phone } = await openSettings("燃气报警器");
  await phone.tap("设备管理");
  // Keeps the first deletion unanswered while the user confirms a second, which must not send
  // another request.
  const cloud = phone.hold(DELETE);
  for (let i = 0; i < 2; i++) {
    await phone.tap("删除设备");
    await phone.press("确定");
  }
  // Three steps back lead from the device management over the settings and the panel to the main
  // bundle; the lamp's panel is then in front when the answer comes.
  for (let i = 0; i < 3; i++) await phone.back();
  await phone.tap("客厅灯详情");
  cloud.release();
  await phone.pass(500);
  expect([phone.requests(DELETE).length, phone.toasts, phone.front]).toEqual([1, [], "SingleLamp"]);
});

test("who leaves a deleted device before its panel closes keeps the bundle below", async () => {
  const phone = await startPhone();
  await phone.open("main");
  await phone.open("mine");
  await phone.open("Sensor", { iotId: phone.home.device("燃气报警器").iotId });
  for (const label of ["更多", "设备管理", "删除设备"]) await phone.tap(label);
  await phone.press("确定");
  // Closes the panel before the deletion does so itself. A second close, if it went to whatever is
  // in front, would take "mine" away.
  act(() => phone.bundles.closeBundle());
  await phone.pass(500);
  expect(phone.front).toBe("mine");
});

test.each([
  [
    "a deletion",
    async (phone: Phone, open: () => Promise<void>) => {
      await open();
      for (const label of ["更多", "设备管理", "删除设备"]) await phone.tap(label);
      const cloud = phone.hold(DELETE);
      await phone.press("确定");
      return cloud;
    },
  ],
  [
    "the loss of the right to the device",
    async (phone: Phone, open: () => Promise<void>) => {
      // Both the refusal and the hold must be in place before the panel opens, since opening it
      // asks for the record.
      phone.answer(RECORD, { code: 403, message: "" });
      const cloud = phone.hold(RECORD);
      await open();
      return cloud;
    },
  ],
])("%s spares a bundle that a push has opened meanwhile, and closes the panel after it", async (_, begin) => {
  const phone = await startPhone();
  await phone.open("main");
  const cloud = await begin(phone, () => phone.open("Sensor", { iotId: phone.home.device("燃气报警器").iotId }));
  await phone.open("mine");
  cloud.release();
  await phone.pass(2000);
  expect(phone.front).toBe("mine");
  // Going back from "mine" must lead to "main": the panel between them has to close once nothing
  // covers it.
  await phone.back();
  await phone.pass(100);
  expect(phone.front).toBe("main");
});
