/*
 * Plays the room page on a simulated phone, from the list of homes down to the rooms. The tests
 * read the toasts, dialogs and texts that the user would see, and compare them with the rooms that
 * the simulated home really holds.
 */
import { startPhone } from "../../../simulator/driver";

const start = async () => {
  const phone = await startPhone();
  await phone.open("family", { firstPage: "FamilyManagementPage" });
  await phone.tap("我的家");
  await phone.tap("房间管理");
  const names = () => phone.home.rooms.map(({ name }) => name);
  return { phone, names };
};

test("rooms get real names that no other room has, and no more of them than the cloud allows", async () => {
  const { phone, names } = await start();
  const add = async (name: string) => {
    await phone.tap("新增房间");
    await phone.press("确认", name);
  };
  // Only the last name is accepted. The blank one, the one with an emoji and the one already in
  // use each leave a toast, the first three in the list below.
  for (const name of ["  ", "阁楼😀", "客厅", "阁楼"]) await add(name);
  expect(names().at(-1)).toBe("阁楼");
  expect(phone.sees("阁楼")).toBe(true);

  const rename = async (name: string) => {
    await phone.in("阁楼").tap("重命名");
    await phone.press("确认", name);
  };
  for (const name of ["", "客厅", "画室"]) await rename(name);
  expect(phone.sees("画室")).toBe(true);

  // Fills the home up to 30 rooms without going through the page, so the next one added there
  // meets the limit.
  while (names().length < 30) phone.home.room(`${names().length}`);
  await add("地下室");
  expect(phone.toasts).toEqual([
    "请输入新房间名",
    "不能输入emoji哦",
    "房间已存在",
    "请输入新房间名",
    "该家庭名称已存在，请重新命名",
    "房间数量已上限",
  ]);
});

test("a deleted room leaves its devices to another", async () => {
  const { phone, names } = await start();
  // This room has no devices, unlike 书房, so the two lead to different questions below.
  phone.home.room("阁楼");
  await phone.tap("书房");
  expect(phone.dialog).toBeUndefined();
  await phone.tap("编辑");
  await phone.tap("书房");
  expect(phone.dialog?.message).toBe("删除房间后，设备将移到默认房间");
  await phone.press("确认");
  const lamp = phone.home.device("书桌灯");
  expect(phone.home.room(lamp.element().roomId).name).toBe("客厅");

  await phone.tap("阁楼");
  expect(phone.dialog?.message).toBe("确认删除阁楼吗？");
  await phone.press("取消");
  expect(names()).toContain("阁楼");
  // Leaving delete mode makes the rows deaf again: the next tap must open no dialog.
  await phone.tap("保存");
  await phone.tap("阁楼");
  expect(phone.dialog).toBeUndefined();
});

test("rooms that come late don't stand in the next home", async () => {
  const { phone } = await start();
  await phone.back();
  const late = phone.hold("GET /v2/rooms");
  await phone.tap("房间管理");
  await phone.back();
  await phone.back();
  await phone.tap("爸妈家");
  const next = phone.hold("GET /v2/rooms");
  await phone.tap("房间管理");
  // The first home's answer arrives while the second home's is still held back. The page must go
  // on loading rather than show the wrong rooms.
  late.release();
  await phone.pass(50);
  expect(phone.sees("加载中")).toBe(true);
  next.release();
  await phone.pass(50);
  expect([phone.sees("卧室"), phone.sees("书房")]).toEqual([true, false]);
});
