/*
 * Drives the status page through a simulated phone, home and cloud, from saving a scene in the
 * editor to the end of its push. The helpers build on each other: one opens the editor on a scene
 * with two lamps, the next saves it and waits until the push has failed for the offline lamp. The
 * tests then retry, drop, poll, sleep and refuse replies from there.
 */
import { act } from "@testing-library/react-native";
import { setTo } from "../../../simulator/home/sceneItems";
import { startWithScene } from "../../../simulator/sceneDriver";

const STATUS = "GET /v2/scenes/sinking/:sceneId";
const RETRY = "POST /v2/scenes/sinking/:sceneId/:iotId";

/** The second lamp is off the cloud. */
async function openEditor() {
  const { phone, edit } = await startWithScene((named) => ({
    actions: ["客厅灯", "书桌灯"].map((name) => setTo(named(name), "PowerSwitch", 1)),
  }));
  await edit();
  return phone;
}

/**
 * Checks both stages on the way, so a test that starts here knows that one lamp has succeeded and
 * the other has failed with a reason.
 */
async function failPush() {
  const phone = await openEditor();
  await phone.tap("保存");
  expect(phone.texts).toEqual(expect.arrayContaining(["场景保存中...", "书桌灯配置下发中..."]));
  await phone.pass(5000);
  expect(phone.texts).toEqual(expect.arrayContaining(["配置失败！", "客厅灯配置下发成功", "失败原因:设备已离线"]));
  return phone;
}

test("a device that missed the push is retried, one request at a time", async () => {
  const phone = await failPush();
  // Holding the reply freezes the retry halfway, which makes the row's interim text visible before
  // the outcome replaces it.
  const slow = phone.hold(RETRY);
  await phone.tap("重试");
  expect([phone.sees("书桌灯配置下发中..."), phone.sees("失败原因")]).toEqual([true, false]);
  slow.release();
  await phone.pass(50);
  expect([phone.toasts, phone.sees("书桌灯配置下发失败")]).toEqual([["设备已离线"], true]);

  // Now that the lamp is online the same tap succeeds, and with no failed device left the button
  // for retrying all goes away.
  phone.home.device("书桌灯").setOnline(true);
  await phone.tap("重试");
  expect([phone.sees("配置成功！"), phone.sees("本地场景"), phone.sees("一键重试")]).toEqual([true, true, false]);
});

test("the push succeeds without a device that is dropped", async () => {
  const phone = await failPush();
  await phone.tap("删除");
  expect([phone.sees("配置成功！"), phone.sees("书桌灯")]).toEqual([true, false]);
});

test("polling keeps one timer, and ends when the page closes", async () => {
  const phone = await failPush();
  // A state that stays in progress keeps the polling alive. Two taps on retry could each start a
  // timer; the 10 seconds that follow must bring 2 requests, not twice that, and the 20 seconds
  // after leaving must add none.
  phone.answer(STATUS, () => ({ code: 200, result: { sinkingStatus: "2", canBeRetry: true } }));
  for (let i = 0; i < 2; i++) await phone.tap("一键重试");
  const before = phone.requests(STATUS).length;
  await phone.pass(10_000);
  await phone.back();
  await phone.pass(20_000);
  expect([phone.requests(STATUS).length - before, phone.front === "Scene"]).toEqual([2, false]);
});

test("a phone that wakes a second before its network still learns how the push has ended", async () => {
  const phone = await openEditor();
  await phone.tap("保存");
  // The push ends while the phone sleeps. The first read after waking finds no network, so the
  // page must try again by itself to get from saving to failed.
  act(() => phone.background());
  phone.state.network = false;
  await phone.pass(60_000);
  act(() => phone.foreground());
  await phone.pass(1000);
  expect(phone.sees("场景保存中...")).toBe(true);
  phone.state.network = true;
  await phone.pass(1000);
  expect(phone.sees("配置失败！")).toBe(true);
});

test("a first read that fails offers a retry; a later one leaves what is shown and ends the polling", async () => {
  const phone = await openEditor();
  const refused = { code: 403 };
  // The replies are used up in order: the first load is refused, the reload finds the push in
  // progress, and the next poll is refused. A total of 3 requests after 30 seconds shows that
  // polling has stopped.
  for (const reply of [refused, { code: 200, result: { sinkingStatus: 2 } }, refused]) phone.answer(STATUS, reply);
  await phone.tap("场景详情");
  await phone.tap("加载失败 重新加载");
  await phone.pass(30_000);
  expect([phone.requests(STATUS).length, phone.sees("场景保存中...")]).toEqual([3, true]);
  await phone.back();
  expect([phone.route.name, phone.sees("书桌灯")]).toEqual(["CreatManualScenePage", true]);
});
