/*
 * Checks where the entries of the Mine tab lead and what the tab shows to whom. The entry tests
 * compare the call to the host with the simulated user's data, and the last one changes that data
 * while another tab is open.
 */
import { startPhone } from "../../../simulator/driver";

const openMine = async (options?: Parameters<typeof startPhone>[0]) => {
  const phone = await startPhone(options);
  await phone.open("main");
  await phone.tap("我的");
  return phone;
};

test.each([
  ["个人中心", "mine", "MineUserInfoPage"],
  ["设备管理", "mine", "MineDevicesPage"],
  ["一键升级", "mine", "UpgradeListPage"],
  ["订单管理", "mine", "OrderList"],
  ["用户反馈", "mine", "FeedbackCenterPage"],
  ["设置", "mine", "MineSettingPage"],
  ["家庭管理", "family", "FamilyManagementPage"],
])("%s opens %s on %s", async (entry, bundle, firstPage) => {
  const phone = await openMine();
  await phone.tap(entry);
  const { userName, mobileNo, mobileNoArea, avatar } = phone.world.user;
  // The mobile number is expected twice, as loginName too; the family bundle gets no user data.
  const user = bundle === "mine" ? { userName, loginName: mobileNo, mobileNo, mobileNoArea, avatar } : {};
  const [[name, params] = []] = phone.calls("RTNQVBundleManager.openBundle");
  expect([name, JSON.parse(String(params))]).toEqual([bundle, { firstPage, ...user }]);
});

test("help is a page of the app, and support a call away", async () => {
  const phone = await openMine();
  await phone.tap("技术支持");
  expect(phone.dialog?.message).toBe("tel:01000000000");
  await phone.press("返回");
  await phone.tap("设备答疑");
  expect(phone.front).toBe("main");
  expect(phone.sees("设备答疑")).toBe(true);
});

test("the tab follows the user, and shows a visitor no light shop", async () => {
  const phone = await openMine();
  expect(phone.sees("灯光商城")).toBe(true);
  await phone.tap("设备");
  phone.world.user.userName = "林晓";
  // Role 2 makes the user a visitor. Only the return to the tab fetches the new name and role, so
  // the detour through another tab is part of the test.
  phone.home.role = 2;
  await phone.tap("我的");
  expect(phone.sees("林晓")).toBe(true);
  expect(phone.sees("灯光商城")).toBe(false);
});
