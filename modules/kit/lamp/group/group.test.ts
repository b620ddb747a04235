/*
 * Drives a light group's settings and its page for adding lamps on a simulated phone, with a
 * simulated home, cloud and mesh behind it. Each test opens the panel through openGroup, taps as a
 * user would, then compares the calls to the mesh, the requests to the cloud and what the screen
 * shows. Several tests hold or spoil one answer to check what happens when it comes late or fails.
 */
import { startPhone } from "../../../../simulator/driver";

const MEMBERS = "GET /v2/devices/:iotId/lamp/bindable";
const ADD = "POST /v2/devices/:iotId/lightGroup/member";
const REMOVE = "POST /v2/devices/:iotId/manual/group/members/remove";

/** The settings of a group of 客厅灯, 餐厅吊灯 and one loop of a track light. Offline, it is linked to the phone's mesh. */
async function openGroup({ isOnline = true, role = 0 as 0 | 2 } = {}) {
  const phone = await startPhone({
    home(home) {
      home.role = role;
      home.device("客餐厅灯组").online = isOnline;
    },
  });
  // A group is a device of the home as well; its deviceName is its mesh address, which the tests
  // need as a number.
  const { iotId, deviceName } = phone.home.device("客餐厅灯组");
  await phone.open("mine"); // the first bundle never closes
  await phone.open("SingleLamp", { iotId });
  await phone.pass(1000);
  await phone.tap("更多");
  return { phone, address: Number(deviceName), device: (name: string) => phone.home.device(name) };
}

test("settings reach all lamps of the group", async () => {
  const { phone, device } = await openGroup();
  await phone.tap("亮度色温记忆");
  // Choice 1 is off, and this property counts the other way round, so both lamps end up with 1.
  await phone.set("亮度色温记忆", 1);
  await phone.tap("确认");
  expect(["客厅灯", "餐厅吊灯"].map((name) => device(name).properties.get("ThreeDimmerEnable"))).toEqual([1, 1]);
});

test("a lamp leaves over the mesh before the cloud takes note, and the last two only together", async () => {
  const { phone, address, device } = await openGroup({ isOnline: false });
  const track = device("客厅轨道灯");
  // The two lamps and the loop make three. The track light itself is neither counted nor listed.
  expect([phone.sees("3个"), phone.sees("客厅轨道灯")]).toEqual([true, false]);

  // The first attempt is refused by the mesh: the toast names the loop with its fault, the cloud
  // hears nothing and the count stays at three.
  phone.hostAnswers("Qvmesh.groupDeleteDevice", { code: 400, result: { code: 5 } });
  await phone.in("回路1").tap("移除");
  await phone.press("确认");
  expect([phone.toasts, phone.requests(REMOVE), phone.sees("3个")]).toEqual([["回路1设备忙"], [], true]);

  await phone.in("回路1").tap("移除");
  await phone.press("确认");
  // The refused attempt is among the calls too, so the last one is compared.
  expect(phone.calls("Qvmesh.groupDeleteDevice").at(-1)).toEqual([track.deviceName, address, "PowerSwitch_2"]);
  expect(phone.requests(REMOVE).map(({ body }) => body)).toEqual([
    { memberIotIds: [track.iotId], force: 0, cloudOnLine: false, elementId: "PowerSwitch_2" },
  ]);
  expect([phone.toasts.at(-1), phone.sees("2个")]).toEqual(["移除成功", true]);

  // Two lamps are left now, so removing one asks about the whole group instead.
  await phone.in("客厅灯").tap("移除");
  expect(phone.dialog?.message).toBe("您确定要解散灯组吗？");
  await phone.press("确认");
  expect(phone.calls("Qvmesh.resetGroupSetting")).toEqual([[address]]);
  // Closing the panel uncovers the bundle that was opened first.
  expect([phone.toasts.at(-1), phone.front]).toEqual(["解绑成功", "mine"]);
});

test("keys are released before their group goes; the first that refuses ends it", async () => {
  const { phone, address, device } = await openGroup({ isOnline: false });
  const hall = device("玄关开关");
  // The keys join behind the panel's back, after it has read the members. Leaving the settings and
  // opening them again reads the list anew, this time with the keys.
  for (const { id } of hall.elements) phone.world.meshGroups.join(address, hall, id, 1);
  await phone.tap("返回");
  await phone.tap("更多");
  // Answers are used up in order: the first key accepts, the second refuses. The steps stop there,
  // so the group isn't reset and the panel stays open.
  phone.hostAnswers("Qvmesh.setDeviceProperties", { code: 200 });
  phone.hostAnswers("Qvmesh.setDeviceProperties", { code: 100 });
  await phone.tap("解散灯组");
  await phone.press("确认");
  expect(phone.calls("Qvmesh.setDeviceProperties")).toEqual([
    [hall.deviceName, { KeyMode_1: 0 }],
    [hall.deviceName, { KeyMode_2: 0 }],
  ]);
  expect([phone.toasts, phone.calls("Qvmesh.resetGroupSetting"), phone.front]).toEqual([
    ["解绑失败"],
    [],
    "SingleLamp",
  ]);
});

test("a tap adds a lamp or takes it out, and the settings count it", async () => {
  const { phone, address, device } = await openGroup();
  const lamp = device("儿童房吊灯");
  await phone.tap("添加更多");
  await phone.tap("儿童房吊灯");
  expect(phone.requests(ADD).map(({ body }) => body)).toEqual([
    {
      groupAddress: String(address),
      devices: [{ iotId: lamp.iotId, elementId: "PowerSwitch" }],
      cloudOnLine: true,
    },
  ]);
  // The group has four lamps after the addition, so the loop can leave without a question.
  await phone.tap("回路1(4)");
  expect([phone.value("儿童房吊灯"), phone.value("回路1(4)")]).toEqual([true, false]);

  await phone.tap("书桌灯"); // out of the cloud's reach
  expect([phone.value("书桌灯"), phone.toasts]).toEqual([false, ["书桌灯设备离线"]]);
  await phone.in("儿童房吊灯").tap("查找");
  expect(lamp.properties.get("TestMode")).toBe(2);
  await phone.tap("返回");
  // Three again: one lamp was added and the loop went. The settings were read anew after each
  // change, though another page lay over them.
  expect([phone.sees("3个"), phone.sees("儿童房吊灯")]).toEqual([true, true]);

  await phone.tap("添加更多");
  // The answer is held until the user is back in the settings. Their panel is still open, so the
  // late addition must still refresh the count.
  const answer = phone.hold(ADD);
  await phone.tap("主卧吊灯");
  await phone.back(); // the user doesn't wait for it
  answer.release();
  await phone.pass(100);
  expect([phone.sees("4个"), phone.sees("主卧吊灯")]).toEqual([true, true]);

  await phone.tap("添加更多");
  const removal = phone.hold(REMOVE);
  await phone.tap("主卧吊灯");
  await phone.back();
  // The list is read while the removal is pending, so it shows the lamp as chosen. Once the
  // removal is done, the store reloads the list instead of marking an entry in it.
  await phone.tap("添加更多"); // the cloud's list still has it
  removal.release();
  await phone.pass(100);
  expect(phone.value("主卧吊灯")).toBe(false);
});

test("a double tap adds a lamp and leaves it there, and asks once before the group goes", async () => {
  const { phone } = await openGroup();
  await phone.doubleTap("解散灯组");
  // One cancel must be enough; a second dialog from the second tap would still be there.
  await phone.press("取消");
  expect(phone.dialog).toBeUndefined();
  await phone.tap("添加更多");
  await phone.doubleTap("儿童房吊灯");
  // The second tap would take the lamp out again if it counted, and a REMOVE would follow the ADD.
  expect([phone.sequence(ADD, REMOVE), phone.value("儿童房吊灯")]).toEqual([[ADD], true]);
});

test("a visitor may find the lamps, no more", async () => {
  const { phone } = await openGroup({ role: 2 });
  // Filters the texts down to those on the screen, so a failure names what a visitor was wrongly
  // offered.
  const offered = ["它的名称", "光色模式", "移除", "添加更多", "解散灯组", "查找"].filter((text) => phone.sees(text));
  expect(offered).toEqual(["查找"]);
});

test("a list that didn't come again after a removal isn't acted on", async () => {
  const { phone } = await openGroup();
  await phone.in("回路1").tap("移除");
  // Set after the dialog has opened, so that it meets the reload that follows the removal. The
  // removal itself succeeds, hence the toast.
  phone.answer(MEMBERS, { code: 1004 });
  await phone.press("确认");
  expect([phone.toasts.at(-1), phone.sees("回路1"), phone.sees("解散灯组")]).toEqual(["移除成功", false, false]);
  await phone.tap("加载失败 重新加载");
  expect(phone.sees("2个")).toBe(true);
});

test("the keys are released with the group, though the settings have lost their list meanwhile", async () => {
  const { phone, address, device } = await openGroup({ isOnline: false });
  const hall = device("玄关开关");
  phone.world.meshGroups.join(address, hall, "PowerSwitch_1", 1);
  await phone.tap("添加更多");
  // Set once the page for adding has its list, so it hits the settings' reading after the first
  // lamp is taken out.
  phone.answer(MEMBERS, { code: 1004 });
  await phone.tap("餐厅吊灯");
  // This lamp is one of the last two, so the group is to go. The members are unknown by now and
  // are read again first, which brings the key to light.
  await phone.tap("客厅灯");
  // The mesh has done its part by the time the cloud refuses. The key is released, but the panel
  // stays open.
  phone.answer("DELETE /v3/devices/:iotId", { code: 500 });
  await phone.press("确认");
  expect(phone.calls("Qvmesh.setDeviceProperties")).toEqual([[hall.deviceName, { KeyMode_1: 0 }]]);
  expect([phone.toasts.at(-1), phone.front]).toEqual(["解绑失败", "SingleLamp"]);
});

test("a dissolved group's panel closes, and spares a bundle that a push has opened meanwhile", async () => {
  const { phone } = await openGroup();
  const cloud = phone.hold("DELETE /v3/devices/:iotId");
  await phone.tap("解散灯组");
  await phone.press("确认");
  // The other bundle comes to the front while the cloud's answer is still pending.
  await phone.open("family");
  cloud.release();
  await phone.pass(1000);
  expect(phone.front).toBe("family");
  await phone.back();
  await phone.pass(100);
  // Going back leads straight to the first bundle, so the lamp's panel did close underneath.
  expect(phone.front).toBe("mine");
});
