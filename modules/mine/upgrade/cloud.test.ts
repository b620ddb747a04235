/*
 * Drives the cloud tab and the upgrade history on a simulated phone, from the user's taps to the
 * requests that go out. The first group starts from openCloudTab, confirms tasks and follows them
 * by pushes; the second looks at which page numbers were asked for. The tests let time pass
 * themselves and can hold back or replace an answer, which lets them choose the order of events.
 */
import { startPhone } from "../../../simulator/driver";
import { upgradePush } from "../../../simulator/phone/events";
import { UserStore } from "../../base/store/UserStore";

const TASKS = "GET /v2/ota/family/:familyId";
const CONFIRM = "POST /v2/ota/confirm";
const HISTORY = "GET /v1/ota/family/upgradeRecord";

// UserStore is shared by the tests, so what one phone left in it must go before the next starts.
afterEach(() => UserStore.clearData());

async function openCloudTab() {
  const phone = await startPhone();
  await phone.open("family");
  await phone.open("mine", { firstPage: "UpgradeListPage" });
  await phone.tap("云端升级");
  return { phone, screen: phone.home.device("客厅中控屏"), gateway: phone.home.device("主卧网关") };
}

describe("upgrades by the cloud", () => {
  test("a product is confirmed and followed to its end; the button below takes only what still waits", async () => {
    const { phone, screen, gateway } = await openCloudTab();
    await phone.tap("中控屏");
    await phone.in("中控屏").tap("升级");
    expect(phone.dialog?.message).toMatch(/^该设备共有1个模块需要更新/);
    await phone.press("确认");
    expect(phone.toasts).toEqual(["任务已分发"]);
    expect(phone.texts).toEqual(expect.arrayContaining(["升级中...", "客厅中控屏/主控", "0%"]));
    await phone.pass(1500);
    expect(phone.seesExactly("40%")).toBe(true);

    // Set before the confirmation, so that this upgrade ends in a failure while the screen's
    // succeeds.
    gateway.whenUpgraded = "fails";
    await phone.tap("一键升级");
    expect(phone.dialog?.message).toMatch(/^共有1个模块需要更新/);
    await phone.press("确认");
    expect(phone.requests(CONFIRM).map(({ body }) => body.devices)).toMatchObject([
      [{ iotId: screen.iotId }],
      [{ iotId: gateway.iotId }],
    ]);
    await phone.pass(2000);
    expect([phone.seesExactly("安装中"), phone.count("一键升级")]).toEqual([true, 0]);
    // The list is read again 3 s after the push that ends a task. By now the screen's product has
    // left it, and the gateway, having failed, has its button back.
    await phone.pass(3500);
    expect([screen.firmwareVersion, phone.count("中控屏"), phone.count("升级")]).toEqual(["1.1.0", 0, 1]);
  });

  test("a task goes out once; a refusal leaves it waiting", async () => {
    const { phone } = await openCloudTab();
    // With the first confirmation held open the list still shows both tasks as waiting, so the
    // second tap meets the same task while it is being sent.
    const late = phone.hold(CONFIRM);
    await phone.tap("一键升级");
    await phone.press("确认");
    await phone.in("中控屏").tap("升级");
    await phone.press("确认");
    phone.answer(CONFIRM, { code: 400, message: "不行" });
    late.release();
    await phone.pass(50);
    // Two confirmations, one request. The refusal frees both tasks, which is why the next tap can
    // send them again.
    expect([phone.requests(CONFIRM).length, phone.toasts, phone.count("升级")]).toEqual([1, [], 2]);
    await phone.tap("一键升级");
    await phone.press("确认");
    expect(phone.count("升级中...")).toBe(2);
  });

  test("a push counts only for its own task and product, and only while the page is open", async () => {
    const { phone, screen, gateway } = await openCloudTab();
    screen.whenUpgraded = "silent";
    await phone.tap("中控屏");
    await phone.in("中控屏").tap("升级");
    await phone.press("确认");
    const { taskId } = phone.requests(CONFIRM)[0]!.body.devices[0];
    // A push without a status counts as progress, so 30 is taken. The next one has the right task
    // but the gateway's product, and the third a task that isn't listed; neither may change the
    // 30%.
    phone.raise(upgradePush(screen, { taskId, step: 30, status: undefined as never }));
    phone.raise(upgradePush(gateway, { taskId, step: 50, status: "IN_PROGRESS" }));
    phone.raise(upgradePush(screen, { taskId: "another", step: 70, status: "FAILED" }));
    await phone.pass(3000);
    expect(phone.seesExactly("30%")).toBe(true);
    phone.raise(upgradePush(screen, { taskId, step: 100, status: "SUCCEEDED" }));
    await phone.tap("返回");
    await phone.pass(3000);
    // One request came from opening the tab and one from the confirmation. The third, due 3 s
    // after the success, must not follow once the page is closed.
    expect(phone.requests(TASKS)).toHaveLength(2);
  });
});

describe("the history", () => {
  const asked = (phone: Awaited<ReturnType<typeof startPhone>>) =>
    phone.requests(HISTORY).map(({ query }) => query.pageNum);

  test("comes in pages of twenty; a page that fails is asked for again", async () => {
    const phone = await startPhone({
      home: (home, { firmware }) => {
        firmware.history.pop();
        // Months count from 0, so 4 is May. Noon in local time is formatted in local time again,
        // which gives the same day in any time zone.
        firmware.record(home.device("客厅灯"), "2.0", new Date(2023, 4, 7, 12).getTime(), "调光");
      },
    });
    await phone.open("mine", { firstPage: "UpgradeHistoryPage" });
    expect(phone.requests(HISTORY)[0]!.query).toEqual({ familyId: phone.home.id, pageSize: 20, pageNum: 1 });
    expect(phone.texts.slice(1, 4)).toEqual(["客厅灯", "2023年05月07日", "固件版本更新到V2.0，更新了调光模块。"]);
    phone.answer(HISTORY, { code: 400, message: "忙" });
    // The first scroll meets the refusal of page 2, the second asks for 2 again, the third gets
    // page 3, and the fourth finds the list complete.
    for (let i = 0; i < 4; i++) await phone.scrollToEnd();
    expect([asked(phone), phone.toasts, phone.sees("已加载完全部数据")]).toEqual([[1, 2, 2, 3], [], true]);
  });

  test("a next page that answers during a refresh doesn't skip twenty records", async () => {
    const phone = await startPhone();
    await phone.open("mine", { firstPage: "UpgradeHistoryPage" });
    const next = phone.holdNext(HISTORY);
    await phone.scrollToEnd();
    await phone.refresh();
    // Page 2 of the old list arrives after the refresh went back to page 1. If it counted, the
    // next scroll would ask for page 3 and leave out records 21 to 40.
    next.release();
    await phone.pass(50);
    await phone.scrollToEnd();
    expect(asked(phone)).toEqual([1, 2, 1, 2]);
  });
});
