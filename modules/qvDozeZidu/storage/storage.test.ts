/*
 * Plays the purchase of cloud storage on a simulated phone, with a simulated cloud and Alipay
 * whose answers can be changed, held back or released. Most of the cases are about timing: slow
 * orders, late answers, a sleeping phone, and a second order begun before the first has its
 * result. The phone's time moves by phone.pass, so the numbers given to it decide which step of
 * the purchase has been reached.
 */
import { act } from "@testing-library/react-native";
import dayjs from "dayjs";
import { leaks, lockNamed, showLock, startAtLock, type TestPhone } from "../../../simulator/lockDriver";
import { pause } from "../../base/util/pause";

const ORDER = "POST /payment/order/createOrder/v1";
const ORDER_STATUS = "GET /payment/order/queryOrderStatus/:outTradeNo/v1";
const STATUS = "GET /payment/living/checkStorageStatus/:iotId/v1";
const ALIPAY = "RTNQVUtil.alipay";
const RESULT = "DozeZiduPayResultPage";

async function choosePlan(options?: Parameters<typeof startAtLock>[0], plan = "月卡套餐1") {
  const { phone, lock } = await startAtLock(options);
  await phone.tap("云存储");
  await phone.tap(plan);
  return { phone, lock };
}

test("a plan is ordered, paid and waited for; then the storage is longer and the order is listed", async () => {
  const { phone, lock } = await startAtLock();
  // Worked out before the purchase, from the end that the lock has now: the yearly plan must add
  // to it and not start from today.
  const until = dayjs(lock.records.storageUntil).add(1, "year").format("有效期：YYYY年MM月DD日");
  await phone.tap("云存储");
  await phone.tap("立即购买");
  // Without a chosen plan the button orders nothing. The monthly tab has no fourth plan.
  expect([phone.requests(ORDER), phone.count("月卡套餐4")]).toEqual([[], 0]);
  await phone.tap("年卡");
  await phone.tap("年卡套餐2");
  await phone.tap("立即购买");
  await phone.pass(1700);
  await phone.back();
  // The wait began at 30 and has ticked once. The back key before this must not have closed it.
  expect(phone.sees("29S倒计时...")).toBe(true);
  await phone.pass(2500);
  expect([phone.sees("成功购买"), phone.sees(until)]).toEqual([true, true]);
  const { iotId } = lock.device;
  expect(phone.requests(ORDER)[0]?.body).toEqual({
    iotId,
    productName: "入户门锁",
    comboId: "year-30",
    paymentType: 1,
  });
  // The page below must have loaded its status again by itself.
  await phone.back();
  expect(phone.sees(until)).toBe(true);
  await phone.tap("订单");
  expect([phone.sees("30天循环云存储年卡"), leaks(phone)]).toEqual([true, []]);
});

// The columns are the simulated checkout's settings, the text seen at the end, the toasts and the
// number of status queries. A cancelled or rejected payment starts no wait, hence 0. A pending
// order is asked for at each of the 30 ticks, the last one included, and a failed one ends the
// wait at the third.
test.each([
  [{ payment: "cancelled" }, "立即购买", [], 0],
  [{ payment: "rejected" }, "立即购买", ["未成功购买"], 0],
  [{ orderEnd: "pending" }, "立即购买", ["未成功购买"], 30],
  [{ orderEnd: "failed" }, "请联系客服: 400-000-0000", [], 3],
])("a purchase with %j ends at %s", async (levers, text, toasts, queries) => {
  const { phone } = await choosePlan({ before: (_, { world }) => Object.assign(world.checkout, levers) });
  await phone.tap("立即购买");
  await phone.pass(40_000);
  expect([phone.sees(text), phone.toasts, phone.requests(ORDER_STATUS).length]).toEqual([true, toasts, queries]);
  expect(leaks(phone)).toEqual([]);
});

test("a phone that sleeps during the wait goes on asking when it is back, though its network comes later", async () => {
  const { phone } = await choosePlan();
  await phone.tap("立即购买");
  await phone.pass(1000);
  act(() => phone.background());
  phone.state.network = false;
  // An hour asleep must not use up the 30 seconds, which are counted in ticks and not by the
  // clock.
  await phone.pass(3_600_000);
  act(() => phone.foreground());
  await phone.pass(3000);
  expect(phone.sees("S倒计时...")).toBe(true);
  phone.state.network = true;
  await phone.pass(2000);
  expect(phone.sees("成功购买")).toBe(true);
  expect(phone.toasts).not.toContain("未成功购买");
});

// The first column is part of the test's name and also the switch for the empty answer. Neither
// order has a text to pay with, so Alipay must not be opened.
test.each([
  ["", "成功购买"],
  ["and an empty answer ", "第三方服务异常"],
])("a plan with nothing to pay %shas its result at once: %s", async (isEmpty, title) => {
  const { phone } = await choosePlan({}, "月卡套餐3");
  if (isEmpty) phone.answer(ORDER, { code: 200, result: null });
  await phone.tap("立即购买");
  expect([phone.sees(title), phone.calls(ALIPAY)]).toEqual([true, []]);
});

test("a slow order is made once, and not paid after the page has closed", async () => {
  const { phone } = await choosePlan();
  const slow = phone.hold(ORDER);
  await phone.tap("立即购买");
  await phone.pass(2000);
  // Two seconds on, the button's throttle has passed, so it is the order still under way that must
  // stop this tap.
  await phone.tap("立即购买");
  await phone.back();
  slow.release();
  await phone.pass(2000);
  expect([phone.requests(ORDER).length, phone.calls(ALIPAY)]).toEqual([1, []]);
});

test.each([
  ["from its result", 4000],
  ["from the storage page", 0],
])("a late final answer opens nothing after the user has gone back %s", async (_, wait) => {
  const { phone } = await choosePlan();
  await phone.tap("立即购买");
  await phone.pass(3000);
  // In the first case a single query is held and a later one brings the result, so the held one
  // comes second. In the other, all are held until the wait has run out.
  const late = wait ? phone.holdNext(ORDER_STATUS) : phone.hold(ORDER_STATUS);
  await phone.pass(wait || 30_000);
  expect(phone.route.name === RESULT).toBe(wait > 0);
  await phone.back();
  late.release();
  await phone.pass(1000);
  expect(phone.route.name).not.toBe(RESULT);
});

// The first order's wait runs out, and its final answer comes during the second order. If it was
// bought, a second one not yet in Alipay must not get there, so there is 1 payment. If it failed,
// that no longer counts and the second goes ahead, which makes 2.
test.each([
  ["bought", "is being made", "成功购买", 1],
  ["bought", "is about to be paid", "成功购买", 1],
  ["bought", "is in Alipay", "成功购买", 2],
  ["failed", "is being made", "立即购买", 2],
] as const)("an order that turns out %s while a second one %s: %s", async (orderEnd, moment, text, payments) => {
  const { phone } = await choosePlan({ before: (_, { world }) => (world.checkout.orderEnd = orderEnd) });
  await phone.tap("立即购买");
  await phone.pass(1000);
  const late = phone.hold(ORDER_STATUS);
  await phone.pass(30_000);
  phone.world.checkout.payment = "cancelled";
  const second = phone.hold(ORDER);
  await phone.tap("立即购买");
  if (moment !== "is being made") second.release();
  // A new order waits up to 3000 ms for word on earlier ones. After 3100 ms it has gone on to
  // Alipay; after 100 ms it is still waiting.
  await phone.pass(moment === "is in Alipay" ? 3100 : 100);
  late.release();
  await phone.pass(100);
  second.release();
  await phone.pass(40_000);
  expect([phone.sees(text), phone.calls(ALIPAY).length]).toEqual([true, payments]);
  // The one toast belongs to the first order's wait; the second is cancelled and leaves none.
  expect(phone.toasts).toEqual(["未成功购买"]);
});

test.each<[string, (phone: TestPhone) => unknown, string[]]>([
  ["Alipay never tells", (phone) => phone.holdNext(ALIPAY), []],
  ["the cloud hears of it after the wait", () => {}, ["未成功购买"]],
])("who has paid, but %s, reads so on his next tap, and buys again only after that", async (_, arrange, toasts) => {
  const { phone } = await choosePlan();
  const { checkout } = phone.world;
  checkout.orderEnd = "pending";
  arrange(phone);
  await phone.tap("立即购买");
  await phone.pass(40_000);
  checkout.orderEnd = "bought";
  checkout.pay(String(phone.calls(ALIPAY)[0]?.[0]));
  await phone.pass(3000);
  // This tap makes a new order, which first asks about the earlier one. That turns out to be
  // bought, so its result opens and Alipay isn't called again.
  await phone.tap("立即购买");
  expect([phone.sees("成功购买"), phone.calls(ALIPAY).length, phone.toasts]).toEqual([true, 1, toasts]);
  await phone.back();
  await phone.pass(1000);
  await phone.tap("立即购买");
  expect(phone.calls(ALIPAY).length).toBe(2);
});

test("of two orders that went to a slow Alipay, the one that was paid has its result", async () => {
  const { phone } = await choosePlan();
  const result = JSON.stringify({ alipay_trade_app_pay_response: { code: 10000 } });
  // Alipay takes five seconds, so the second tap comes while the first payment is still open.
  phone.hostAnswers(ALIPAY, () => pause(5000).then(() => ({ result })));
  await phone.tap("立即购买");
  await phone.pass(1000);
  await phone.tap("立即购买");
  expect(phone.calls(ALIPAY).length).toBe(2);
  // The earlier order is the one paid. Both are asked about during the wait, so its result counts
  // although it isn't the latest.
  phone.world.checkout.pay(String(phone.calls(ALIPAY)[0]?.[0]));
  await phone.pass(10_000);
  expect(phone.sees("成功购买")).toBe(true);
});

test("a status that fails shows a retry, and never that of the lock before", async () => {
  const { phone } = await choosePlan();
  await showLock(phone, lockNamed(phone, "邻居家门锁"));
  phone.answer(STATUS, { code: 400, message: "查询失败" });
  await phone.tap("云存储");
  // The end date of the first lock must be gone, and the toast carries the cloud's own message.
  expect([phone.sees("有效期"), phone.toasts]).toEqual([false, ["查询失败"]]);
  await phone.tap("重新加载");
  expect(phone.sees("有效期")).toBe(true);
});

// The user is only a visitor in the home of this lock: he may choose a plan, but the tap ends in a
// toast and no order is sent.
test("a visitor of the home buys nothing", async () => {
  const { phone } = await choosePlan({ name: "工作室门锁" });
  await phone.tap("立即购买");
  expect([phone.toasts, phone.requests(ORDER)]).toEqual([["暂无权限"], []]);
});
