/*
 * Drives the mine bundle through a simulated phone. A test starts a phone, replaces or holds cloud
 * answers where it needs to, opens a page, and then checks the texts seen, the route in front or
 * the requests sent. Modules are loaded once for the whole run of these tests, so what they hold
 * outlives a single phone; that is why a log-out is announced before each test. Answers must be
 * set before the page opens, or its first load would miss them.
 */
import { startPhone } from "../../simulator/driver";
import { LogOutNotice } from "../base/notice/LogOutNotice";
import { getMonthDayTime, timestampToTime, timestampToTimeChar } from "./dates";
import { byteCount, byteCountTip, sameLenTip } from "./spare";
import { act } from "@testing-library/react-native";

/**
 * The event makes listeners change state, and act lets React finish the resulting updates before
 * the test goes on.
 */
const signOut = () => act(() => LogOutNotice.emitEvent(""));
beforeEach(signOut);

// Covers no parameters, a JSON null, an object without a page, text that doesn't parse, an empty
// page name and an unknown one.
test.each([undefined, "null", "{}", "no JSON", '{"firstPage":""}', '{"firstPage":"NoSuchPage"}'])(
  "launched with %s, the bundle opens on its main page",
  async (params) => {
    const phone = await startPhone();
    await phone.mount("mine", { params });
    expect(phone.route.name).toBe("MineMainPage");
  },
);

test.each([
  ["设备管理", "mine", "MineDevicesPage"],
  ["设备答疑", "mine", "H5Page"],
  ["家庭管理", "family", "FamilyManagementPage"],
  ["用户反馈", "mine", "FeedbackCenterPage"],
])("the main page's %s leads to its page", async (entry, bundle, page) => {
  const phone = await startPhone();
  await phone.open("mine");
  await phone.tap(entry);
  // The bundle is compared as well as the route, because the family entry leaves mine for another
  // bundle.
  expect([phone.front, phone.route.name]).toEqual([bundle, page]);
});

describe("while the cloud tells neither of the user nor of the home", () => {
  const USER = "GET /v1/users";
  const HOME = "GET /v2/user_extras";

  async function openUnknown(firstPage: string, answer: object = { code: 400 }) {
    const phone = await startPhone();
    // The answer is given as a function so that it holds for repeated requests too, until a test
    // replaces it.
    for (const request of [USER, HOME]) phone.answer(request, () => answer);
    await phone.open("mine", { firstPage });
    return phone;
  }

  test.each([
    ["MineUserInfoPage", "退出登录"],
    ["MineSettingPage", "当前为最新版本"],
    ["OrderList", "开发票"],
    ["FeedbackCenterPage", "上传日志"],
    ["MessageCenterPage", "设备通知"],
  ])("%s, which needs them not, opens all the same", async (firstPage, content) => {
    const phone = await openUnknown(firstPage);
    expect(phone.sees(content)).toBe(true);
  });

  // The third column is a text that must be missing before the retry and present after it.
  test.each([
    ["MineDevicesPage", HOME, "客厅灯"],
    ["UpgradeListPage", HOME, "主卧吊灯"],
    ["UpgradeHistoryPage", HOME, "固件版本更新到"],
    ["MineUpdatePwdPage", USER, "保存"],
    ["MineUserInfoPage", USER, "小林"],
  ])("%s offers to load what it needs of %s", async (firstPage, needed, content) => {
    const phone = await openUnknown(firstPage);
    const result = needed === USER ? { userName: "小林" } : { familyId: phone.home.id, roleType: 0 };
    // Only the needed request is mended. The other one still answers 400, so the content can
    // appear only if the page does without it.
    phone.answer(needed, () => ({ code: 200, result }));
    expect(phone.sees(content)).toBe(false);
    await phone.tap("重新加载");
    expect(phone.sees(content)).toBe(true);
  });

  // Code 200 with a null result is an answer, not a failure: the content stands there at once,
  // without a tap on the reload button.
  test.each([
    ["MineDevicesPage", "客厅灯"],
    ["UpgradeListPage", "暂无可升级设备"],
  ])("%s takes no home for an answer", async (firstPage, content) => {
    const phone = await openUnknown(firstPage, { code: 200, result: null });
    expect(phone.count(content)).toBe(1);
  });
});

test("who had no home finds the devices of the first one that he gets", async () => {
  const phone = await startPhone();
  // The first round must use this answer up: nothing replaces it, yet the second round has to find
  // the home's lamp.
  phone.answer("GET /v2/user_extras", { code: 200, result: null });
  for (const upgrades of ["暂无可升级设备", "主卧吊灯"]) {
    await phone.open("mine", { firstPage: "UpgradeListPage" });
    expect(phone.count(upgrades)).toBe(1);
    await phone.back();
  }
});

test("the phone's next user sees nothing of the last one's homes", async () => {
  const phone = await startPhone({ home: (home) => (home.name = "林家") });
  await phone.open("main");
  await phone.open("mine", { firstPage: "MineDevicesPage" });
  expect(phone.sees("林家")).toBe(true);
  signOut();
  // Gives whatever the sign-out has set going time to end before the next user signs in.
  await phone.pass(100);

  phone.state.signedIn = true;
  // With the list of families held back, a home's name on the page can't come from a fresh answer;
  // the page must fall back to its default name.
  phone.hold("GET /v2/families");
  // Counted before the page opens, so that the last check proves a new request and not the earlier
  // user's.
  const asked = phone.requests("GET /v2/user_extras").length;
  await phone.open("mine", { firstPage: "MineDevicesPage" });
  expect([phone.sees("林家"), phone.sees("我的家")]).toEqual([false, true]);
  expect(phone.requests("GET /v2/user_extras").length).toBeGreaterThan(asked);
});

test("dates, lengths and their hints", () => {
  // Months count from 0, so 2 is March. The hour stays unpadded while the minutes get their zero:
  // 9:05.
  const morning = new Date(2024, 2, 7, 9, 5).getTime();
  expect([timestampToTime(morning), timestampToTimeChar(morning)]).toEqual(["2024.03.07 ", "2024年03月07日 9:05"]);
  expect(getMonthDayTime("2024-12-31 23:59:00")).toBe("12月31日  23:59");
  // The two Latin letters count 1 each and the Chinese character 2, which makes 4; null counts as
  // an empty text.
  expect([byteCount("ab家"), byteCount(null)]).toEqual([4, 0]);
  // Halving 9 gives 4.5 Chinese characters; with equal lengths the 9 stays in both places.
  expect([byteCountTip(9), sameLenTip(9)]).toEqual([
    "长度建议不超过4.5个汉字或9个字符",
    "长度建议不超过9个汉字或9个字符",
  ]);
});

test("the profile shows the user also when the Mine tab couldn't load the record", async () => {
  const phone = await startPhone();
  // The profile is opened directly, with no main page before it, so it has to get the user's
  // record by itself.
  await phone.open("mine", { firstPage: "MineUserInfoPage" });
  expect(phone.sees("13800000000")).toBe(true);
});

test("a user of whom the cloud knows no home can still sign out", async () => {
  const phone = await startPhone();
  phone.answer("GET /v2/user_extras", { code: 200, result: null });
  await phone.open("mine", { firstPage: "MineUserInfoPage" });
  await phone.tap("退出登录");
  expect(phone.state.signedIn).toBe(false);
});

test.each(["UpgradeHistoryPage", "FeedbackListPage", "MineSecurityPage", "MineBindPage", "MineUpdateNamePage"])(
  "%s, when a push makes it the first page, can be left by the bar's button",
  async (firstPage) => {
    const phone = await startPhone();
    // Another bundle has to lie beneath, or there would be nothing to return to. Its being in
    // front at the end shows that the whole mine bundle has closed.
    await phone.open("family");
    await phone.open("mine", { firstPage });
    await phone.tap("返回");
    await phone.pass(1000);
    expect(phone.front).toBe("family");
  },
);
