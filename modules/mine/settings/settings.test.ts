/*
 * Checks the settings page's update row while the version answer is pending, after it fails, and
 * once it arrives with or without a newer app.
 */
import { startPhone } from "../../../simulator/driver";

const VERSION = "GET /v3/app/version";

test("the app is called the newest only once the cloud has said so", async () => {
  const phone = await startPhone();
  // Holding the request keeps the page in its waiting state, where the host's version already
  // shows.
  const late = phone.hold(VERSION);
  await phone.open("mine", { firstPage: "MineSettingPage" });
  expect([phone.sees("3.2.0"), phone.sees("当前为最新版本")]).toEqual([true, false]);
  // Set before the release, so that the held request fails; the retry below then succeeds.
  phone.answer(VERSION, { code: 400, message: "" });
  late.release();
  await phone.pass(50);
  expect(phone.sees("当前为最新版本")).toBe(false);
  await phone.tap("重新加载");
  // With nothing to update the row has no press handler, so no dialog may appear.
  await phone.tap("版本更新");
  expect([phone.sees("当前为最新版本"), phone.dialog]).toEqual([true, undefined]);

  await phone.tap("隐私政策");
  expect(phone.route.params).toMatchObject({ title: "隐私政策", url: expect.stringContaining("privacyPolicy.html") });
});

test.each(["offered", "forced"] as const)("an update that is %s leads to the host's dialog", async (newerApp) => {
  const phone = await startPhone({ home: (_, { user }) => (user.newerApp = newerApp) });
  await phone.open("mine", { firstPage: "MineSettingPage" });
  expect(phone.sees("当前为最新版本")).toBe(false);
  await phone.tap("版本更新");
  expect(phone.dialog?.title).toBe("发现新版本");
});
