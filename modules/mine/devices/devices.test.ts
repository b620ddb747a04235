/*
 * Drives the device pages on a simulated phone, with taps as a user would make them, and checks
 * texts, toasts, routes and the calls to cloud and host. openDevices brings a test to the list or
 * to one device and returns helpers for switching home and deleting. The tests then replace, fail
 * or hold single answers to reach the cases where order or failure matters.
 */
import { startPhone } from "../../../simulator/driver";
import { UserStore } from "../../base/store/UserStore";
import { selectFamily } from "../../kit/family/cloud";
import { MineFamiliesStore } from "./MineFamiliesStore";

const LIST = "GET /v2/devices";
const SWITCH = "POST /v1/families/:familyId/switch";
const DELETE = "DELETE /v3/devices/:iotId";
const RENAME = "PUT /v1/dc/deviceInfo/:iotId/set";
const MESH = "Qvmesh.createMeshNetWithOrderID";
/**
 * Positions, not ids: the sheet is set by them and phone.world.homes is indexed by them.
 */
const [PARENTS, STUDIO] = [1, 2];

async function openDevices(device?: string) {
  const phone = await startPhone();
  await phone.open("main");
  await phone.open("mine", { firstPage: "MineDevicesPage" });
  if (device) await phone.tap(device);
  // Opening may call the mesh as well; meshes() leaves those calls out.
  const meshBefore = phone.calls(MESH).length;
  return {
    phone,
    meshes: () => phone.calls(MESH).slice(meshBefore).flat(),
    switchTo: async (home: number) => {
      await phone.tap("我的家");
      await phone.set("切换家庭", home);
      await phone.tap("确认");
    },
    remove: async () => {
      await phone.tap("删除设备");
      await phone.press("确认");
    },
  };
}

describe("the switch of home", () => {
  test("brings its devices, its mesh and the user's rights there", async () => {
    const { phone, meshes, switchTo } = await openDevices();
    await switchTo(STUDIO);
    expect(phone.texts).toEqual(["设备管理", "小周的工作室", ...phone.home.devices.map(({ nickName }) => nickName)]);
    // The same home may be announced more than once. What counts is that no other home's id is
    // among the calls.
    expect([...new Set(meshes())]).toEqual([phone.home.id]);
    await phone.tap("工作室射灯");
    // The model shows that the record has loaded, so the missing delete and replace rows come from
    // the user's rights.
    expect([phone.sees("型号"), phone.sees("删除设备"), phone.sees("设备替换")]).toEqual([true, false, false]);
    await phone.tap("它的名称");
    expect([phone.toasts, phone.dialog]).toEqual([["暂无权限"], undefined]);
  });

  test("shows no device until the user's rights there are known", async () => {
    const { phone, switchTo } = await openDevices();
    let isDown = true;
    // The answer looks at isDown on each request, so setting it to false later lets the retry
    // through.
    phone.answer("GET /v2/user_extras", () =>
      isDown ? { code: 400 } : { code: 200, result: { familyId: phone.home.id, roleType: 2 } },
    );
    await switchTo(STUDIO);
    // Neither home's lamp may show: selectFamily has cleared the old list, and the new one waits
    // for UserStore.home.need().
    expect([phone.sees("客厅灯"), phone.sees("工作室射灯")]).toEqual([false, false]);
    isDown = false;
    await phone.tap("重新加载");
    await phone.tap("工作室射灯");
    expect([phone.sees("型号"), phone.sees("删除设备")]).toEqual([true, false]);
  });

  test("isn't taken back by a late answer about the home before", async () => {
    const { phone, switchTo } = await openDevices();
    const late = phone.holdNext("GET /v2/user_extras");
    // Asked before the switch, so its held answer is about the old home. Released after the
    // switch, it must not bring back the delete button.
    void UserStore.getUserInfo();
    await phone.pass(100);
    await switchTo(STUDIO);
    late.release();
    await phone.tap("工作室射灯");
    expect([phone.sees("型号"), phone.sees("删除设备")]).toEqual([true, false]);
  });

  test("that was made elsewhere shows in the name, also when the homes can't be loaded", async () => {
    const { phone } = await openDevices();
    // Calls the cloud directly, past MineDevicesStore, so MineFamiliesStore isn't told of the
    // switch.
    void selectFamily(phone.world.homes[STUDIO]!.id);
    await phone.pass(100);
    await phone.back();
    await phone.pass(1000);
    // With this load failing, the new name can only come from the familyId in UserExtrasInfo,
    // which getFamilies takes over before it loads.
    phone.answer("GET /v2/families", { code: 400 });
    await phone.open("mine", { firstPage: "MineDevicesPage" });
    expect(phone.texts.slice(1, 3)).toEqual(["小周的工作室", phone.home.devices[0]!.nickName]);
  });

  // The columns are the code, the title of the dialog and the toasts. Only the 403 row shows the
  // message that came with the answer.
  test.each([
    [10300009, "工单维修提醒", []],
    [403, undefined, ["不行"]],
    [1004, undefined, ["网络不给力"]],
  ])("that is refused with %i leaves the mesh alone", async (code, alert, toasts) => {
    const { phone, meshes, switchTo } = await openDevices();
    phone.answer(SWITCH, { code, message: "不行" });
    await switchTo(PARENTS);
    expect([phone.dialog?.title, phone.toasts, meshes()]).toEqual([alert, toasts, []]);
    // Two list requests: one from opening the page, one because selectFamily loads again after a
    // refusal too.
    expect([phone.sees("我的家"), phone.sees("客厅灯"), phone.requests(LIST).length]).toEqual([true, true, 2]);
  });
});

test("a failure looks neither like an empty home nor like an empty record", async () => {
  const phone = await startPhone();
  // The store is shared by the whole file and keeps its homes, so it is emptied to start with no
  // known name.
  MineFamiliesStore.clearData();
  for (const request of ["GET /v2/families", LIST]) phone.answer(request, { code: 400 });
  await phone.open("mine", { firstPage: "MineDevicesPage" });
  await phone.pass(50);
  expect([phone.sees("暂无数据"), phone.loading]).toEqual([false, undefined]);
  // A single tap has to bring back both lists: the home's name is checked next, and a device is
  // tapped after that.
  await phone.tap("重新加载");
  expect(phone.sees("我的家")).toBe(true);
  phone.answer("GET /v1/dc/deviceInfo/:iotId/get", { code: 200, result: null });
  await phone.tap("客厅灯");
  expect(phone.sees("删除设备")).toBe(false);
  await phone.tap("重新加载");
  expect(phone.sees("删除设备")).toBe(true);

  // Null in a successful answer counts as an empty list, so here the empty text is right.
  phone.answer(LIST, { code: 200, result: null });
  await phone.open("mine", { firstPage: "MineDevicesPage" });
  expect(phone.sees("暂无数据")).toBe(true);
});

test("a new name shows on both pages, but only when the cloud has taken it", async () => {
  const { phone } = await openDevices("客厅灯");
  phone.answer(RENAME, { code: 400, message: "名称重复" });
  // The first two names are turned down before any request, so the prepared refusal meets the
  // third, and the fourth succeeds. The check at the top of each round shows that the failed try
  // before it left the old name.
  for (const name of ["  ", "灯😀", "重名灯", "阅读灯"]) {
    expect(phone.sees("客厅灯")).toBe(true);
    await phone.tap("它的名称");
    await phone.press("确认", name);
  }
  await phone.tap("设备识别码");
  expect(phone.toasts).toEqual(["请输入设备名称", "不能输入emoji哦", "名称重复", "修改成功", "已复制"]);
  expect(phone.sees("阅读灯")).toBe(true);
  await phone.tap("返回");
  // Still one list request: the name reached the list through takeName, not through a reload.
  expect([phone.sees("阅读灯"), phone.requests(LIST).length]).toEqual([true, 1]);
});

describe("a deletion", () => {
  test("goes to the cloud, and back to the list only when it has succeeded", async () => {
    const { phone, remove } = await openDevices("客厅灯");
    phone.answer(DELETE, { code: 400, message: "不能删除" });
    await remove();
    expect([phone.toasts, phone.route.name]).toEqual([["不能删除"], "MineDeviceInfoPage"]);
    // The reload after the deletion fails, so the lamp can only vanish through takeDeletion, which
    // leaves the other devices in place.
    phone.answer(LIST, { code: 400 });
    await remove();
    expect([phone.route.name, phone.seesExactly("客厅灯"), phone.sees("电视灯带")]).toEqual([
      "MineDevicesPage",
      false,
      true,
    ]);
  });

  test("of a platform device unbinds it once, and waits for the cloud", async () => {
    const { phone, remove } = await openDevices("入户门锁");
    const asking = phone.hold("Qvaliiot.request");
    await remove();
    // Comes while the first deletion is still held. Both share the key "delete" plus iotId, and
    // only one unbinding may result.
    await remove();
    asking.release();
    // The store asks the cloud every 1000 ms, so after 500 ms the indicator must still be there.
    await phone.pass(500);
    expect(phone.loading).toBe("加载中...");
    await phone.pass(2000);
    expect([phone.calls("Qvaliiot.unbindDevice").length, phone.requests(DELETE)]).toEqual([1, []]);
    expect([phone.route.name, phone.sees("入户门锁"), phone.loading]).toEqual(["MineDevicesPage", false, undefined]);
  });

  // The columns are the failing step, the final page and the number of DELETE requests. A failed
  // ownership query makes isFeiYanDevice false, so the cloud deletes the device; a failed
  // unbinding ends the deletion, without a toast.
  test.each([
    ["Qvaliiot.request", "MineDevicesPage", 1],
    ["Qvaliiot.unbindDevice", "MineDeviceInfoPage", 0],
  ])("of a platform device, when %s fails, ends on %s", async (step, page, deletions) => {
    const { phone, remove } = await openDevices("入户门锁");
    phone.hostAnswers(step, { code: 500, message: "error" });
    await remove();
    expect([phone.route.name, phone.requests(DELETE).length, phone.toasts]).toEqual([page, deletions, []]);
  });

  test("that ends late leaves the next device's page open", async () => {
    const { phone, remove } = await openDevices("入户门锁");
    const asking = phone.hold("Qvaliiot.request");
    await remove();
    await phone.tap("返回");
    await phone.tap("客厅灯");
    asking.release();
    // Long enough for the unbinding to finish while the other device's page is open.
    await phone.pass(3000);
    expect([phone.route.name, phone.sees("客厅灯")]).toEqual(["MineDeviceInfoPage", true]);
    expect(phone.home.devices.map(({ nickName }) => nickName)).not.toContain("入户门锁");
  });
});
