/*
 * Plays whole visits to the order list, the invoice form and its result page on a simulated phone,
 * and checks what the user sees and which requests go out. `fillForm` brings the phone to a filled
 * personal form, while the other tests open the list themselves. Many of them hold an answer back
 * and release it later, to fix the order in which answers, taps and page changes meet.
 * `OrderStore` is shared by the lists on top of each other, which is why several tests stack them.
 */
import { startPhone } from "../../../simulator/driver";
import { LogOutNotice } from "../../base/notice/LogOutNotice";
import { OrderStore } from "./OrderStore";

type Phone = Awaited<ReturnType<typeof startPhone>>;

const LIST = "GET /payment/order/queryOrderList/v1";
const INVOICE = "POST /invoice/createInvoice/v1";
/**
 * A reply that counts as a failure, used to make a load of the list fail.
 */
const BUSY = { code: 500, message: "", result: null };

const openList = (phone: Phone, iotId?: string) => phone.open("mine", { firstPage: "OrderList", iotId });

/** The personal form of the one order that is left, with its title and address typed in. */
async function fillForm(email = "lin.a+bill@example.cn") {
  // `splice(1)` cuts away every order but the first. With one order there is one invoice button,
  // so a tap by its text is unambiguous.
  const phone = await startPhone({ home: (_, { orders }) => orders.all.splice(1) });
  await openList(phone);
  await phone.tap("开发票");
  await phone.pass(1000);
  // A single blank is enough for a required field, as the form checks for emptiness alone.
  await phone.type("发票抬头（必填）", " ");
  await phone.type("常用邮箱（必填）", email);
  return { phone, order: phone.world.orders.all[0]! };
}

test("orders show the state of their invoices, and back closes the bundle", async () => {
  const phone = await startPhone();
  await phone.open("family");
  await openList(phone);
  // Without a device the query has no `iotId` at all, not an empty one.
  expect(phone.requests(LIST).map(({ query }) => query)).toEqual([{}]);
  expect(phone.sees("给入户门锁设备购买了7天循环云存储月卡服务，支付了9.9元")).toBe(true);
  expect(["申请中", "已开票", "开票失败"].map((text) => phone.sees(text))).toEqual([true, true, true]);
  // The tap rejects because two rows match, which also counts the buttons: orders whose invoice is
  // under way or issued have none.
  await expect(phone.tap("开发票")).rejects.toThrow("2 × 开发票");
  await phone.tap("返回");
  await phone.pass(1000);
  expect(phone.front).toBe("family");
});

test.each([undefined, null, "", "?"])("an order from %j names no time", async (createTime) => {
  const phone = await startPhone();
  phone.answer(LIST, { code: 200, result: [{ createTime, productName: "门锁", comboName: "月卡", comboPrice: 9.9 }] });
  await openList(phone);
  expect(phone.texts).toContain("给门锁设备购买了月卡服务，支付了9.9元");
});

test("the list of all orders is whole again when one device's list has closed above it", async () => {
  const phone = await startPhone();
  await openList(phone);
  // This load replaces the rows in the store that both lists share. Back on the lower list,
  // `onFocus` loads again without a device, and `turnTo` first clears the device's rows.
  await openList(phone, phone.home.device("入户门锁").iotId);
  await phone.back();
  await phone.pass(1000);
  expect(phone.sees("音乐会员")).toBe(true);
});

test("one device's list stays so, though an invoice of the list of all closes below it", async () => {
  const phone = await startPhone();
  await openList(phone);
  await phone.nth(0).tap("开发票");
  await openList(phone, phone.home.device("入户门锁").iotId);
  await phone.pass(1000);
  expect([phone.sees("云存储年卡"), phone.sees("音乐会员")]).toEqual([true, false]);
});

test("one device's list never shows the orders of all, also when its load fails or theirs comes late", async () => {
  const phone = await startPhone();
  await openList(phone);
  await phone.back();
  const late = phone.hold(LIST);
  await openList(phone);
  // The new answer is still held, so these are the rows of the last visit: the same list was asked
  // for, and `turnTo` kept them.
  expect(phone.sees("音乐会员")).toBe(true);
  await phone.back();

  const { iotId } = phone.home.device("入户门锁");
  const later = phone.hold(LIST);
  await openList(phone, iotId);
  // The answer for all orders arrives while the device's own is still held, and must not fill the
  // device's list.
  late.release();
  await phone.pass(50);
  expect(phone.sees("音乐会员")).toBe(false);
  phone.answer(LIST, BUSY);
  later.release();
  await phone.pass(50);
  // A failed load shows neither the old rows nor the text for an empty list, which would claim
  // that the device has no orders.
  expect([phone.sees("音乐会员"), phone.sees("暂无数据")]).toEqual([false, false]);
  await phone.tap("重新加载");
  expect(phone.requests(LIST).at(-1)!.query).toEqual({ iotId });
  expect([phone.sees("云存储年卡"), phone.sees("音乐会员")]).toEqual([true, false]);
});

test("an invoice is asked for once, and is under way when the user is back at the list", async () => {
  const { phone, order } = await fillForm();
  expect(phone.sees("¥ 9.9")).toBe(true);
  const late = phone.hold(INVOICE);
  await phone.tap("确认提交");
  await phone.pass(1100);
  // The first request is still held, so this tap must not send a second one.
  await phone.tap("确认提交");
  await phone.type("常用邮箱（必填）", "too.late@example.cn");
  await phone.tap("企业单位");
  late.release();
  await phone.pass(1000);
  // The body holds what the form said at the first tap, because `submit` reads `request` once,
  // before it waits. The later address and the switch to a company leave no trace: the type is
  // still 1.
  expect(phone.requests(INVOICE).map(({ body }) => body)).toEqual([
    {
      custBankname: "",
      custBankaccount: "",
      invoiceTitle: " ",
      invoiceType: 1,
      itin: "",
      orderId: order.outTradeNo,
      userAddress: "",
      userMail: "lin.a+bill@example.cn",
      userPhone: "",
      iotId: order.iotId,
    },
  ]);
  // The field was overwritten meanwhile, but `submit` puts the sent address back before the result
  // page opens.
  expect(phone.sees("完成后发票将发送到您的邮箱lin.a+bill@example.cn")).toBe(true);
  await phone.tap("完成");
  await phone.pass(1000);
  expect([phone.sees("申请中"), phone.sees("开发票")]).toEqual([true, false]);
});

test("a company needs its tax number; a failure leads back to the filled form", async () => {
  const { phone } = await fillForm();
  await phone.tap("企业单位");
  // Each kind of invoice keeps its own fields: the blank typed into the personal form isn't here,
  // and is found again at the end.
  expect(phone.value("发票抬头（必填）")).toBe("");
  await phone.type("发票抬头（必填）", "某某公司");
  // The address passes: three characters after the @ are enough, and no dot is needed. What holds
  // the request back is the missing tax number.
  await phone.type("常用邮箱（必填）", "a@bcd");
  await phone.tap("确认提交");
  expect(phone.requests(INVOICE)).toEqual([]);

  await phone.type("纳税人识别号（必填）", "91310000");
  phone.answer(INVOICE, { code: 400, message: "税号有误" });
  await phone.tap("确认提交");
  expect(phone.requests(INVOICE)[0]!.body).toMatchObject({
    invoiceType: 2,
    itin: "91310000",
    invoiceTitle: "某某公司",
  });
  expect([phone.sees("系统异常!"), phone.toasts]).toEqual([true, ["税号有误"]]);
  await phone.tap("重试");
  await phone.pass(1000);
  expect(phone.value("纳税人识别号（必填）")).toBe("91310000");
  await phone.tap("个人/非企业单位");
  expect(phone.value("发票抬头（必填）")).toBe(" ");
});

test("an address that can't be one is refused at once, however long it is", async () => {
  const { phone } = await fillForm();
  // In turn: two characters after the @ where three are needed, a leading blank, two dots in a
  // row, no @, and a blank at the end. The last has 47 letters because a pattern with overlapping
  // parts could try a huge number of ways to split them.
  const refused = ["a@bc", " a@b.cn", "a@b..cn", "ab.cn", `a@${"b".repeat(47)} `];
  for (const email of refused) {
    await phone.type("常用邮箱（必填）", email);
    // The real clock is needed here, since the test's own time doesn't show how long the pattern
    // runs.
    const start = jest.getRealSystemTime();
    await phone.tap("确认提交");
    expect(jest.getRealSystemTime() - start).toBeLessThan(3000);
    await phone.pass(1000);
  }
  expect([phone.toasts, phone.requests(INVOICE)]).toEqual([refused.map(() => "请输入正确的邮箱"), []]);
});

test("an answer that comes after the user went back opens no page, and the list shows it", async () => {
  const { phone } = await fillForm();
  const late = phone.hold(INVOICE);
  await phone.tap("确认提交");
  await phone.back();
  await phone.pass(1000);
  late.release();
  await phone.pass(1000);
  expect([phone.sees("申请成功!"), phone.sees("申请中")]).toEqual([false, true]);
});

test("the phone's next user sees nothing of the last one's orders and forms", async () => {
  const { phone } = await fillForm();
  phone.screen.close();
  LogOutNotice.emitEvent("");
  expect(OrderStore.CreateInvoiceStore.selectedStore.email).toBe("");
  // With the answer held back, any order on the screen could only be a leftover of the last user.
  phone.hold(LIST);
  await openList(phone);
  expect(phone.sees("云存储")).toBe(false);
});

test("orders above close form and result below; each form asks for its own order's invoice", async () => {
  const phone = await startPhone();
  const submit = async (email: string) => {
    await phone.type("发票抬头（必填）", "林");
    await phone.type("常用邮箱（必填）", email);
    await phone.tap("确认提交");
    await phone.pass(1000);
    expect(phone.sees(email)).toBe(true);
  };
  await openList(phone);
  await phone.nth(0).tap("开发票");
  // A second list opens above the first order's form. Once it closes, the user must land on the
  // lower list and not on that form.
  await openList(phone);
  await phone.nth(1).tap("开发票");
  await submit("upper@example.cn");
  await phone.tap("完成");
  await phone.back();
  expect(phone.route.name).toBe("OrderList");
  // No `nth` is needed now: of the two buttons one is gone, as the upper order's invoice is under
  // way.
  await phone.tap("开发票");
  await submit("lower@example.cn");
  expect(new Set(phone.requests(INVOICE).map(({ body }) => body.orderId)).size).toBe(2);

  // The same for a result page: it is in front now, and must be gone when the list above it
  // closes.
  await openList(phone);
  await phone.back();
  expect(phone.route.name).toBe("OrderList");
});
