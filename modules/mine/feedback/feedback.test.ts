/*
 * Drives the feedback pages on a simulated phone by their visible texts, then checks the screen,
 * the toasts and the requests. Each test starts its own phone through openFeedback. Answers are
 * held back or replaced beforehand to bring about overlapping, refused and empty requests.
 */
import { startPhone } from "../../../simulator/driver";
import { picture } from "../../../simulator/pictures";

/**
 * These texts are written out rather than imported, so a new wording in strings.ts has to be
 * repeated here.
 */
const FIELD = "请描述你遇到的问题(不超过200字)";
const ADD = "添加图片";
const SUBMIT = "POST /v2/feedback";
const PRODUCTS = "GET /v1/devices/products";
const RECORDS = "GET /v1/feedback";
const DELETE = "POST /v1/feedback/delete";
/**
 * The content of a record that the simulated world holds from the start.
 */
const WISH = "希望首页可以调整场景的顺序";

/**
 * The centre is opened on top of main, so going back from it ends there. An entry names a row of
 * the centre to tap next.
 */
async function openFeedback(entry?: string) {
  const phone = await startPhone();
  await phone.open("main");
  await phone.open("mine", { firstPage: "FeedbackCenterPage" });
  if (entry) await phone.tap(entry);
  const addPicture = async (name: string) => {
    await phone.tap(ADD);
    await phone.press("相册");
    await phone.press(name);
  };
  return { phone, addPicture, sent: () => phone.requests(SUBMIT).map(({ body }) => body) };
}

test("feedback on a product goes out once with its pictures, and is found among the records", async () => {
  const { phone, addPicture, sent } = await openFeedback("智能门锁");
  expect(phone.sees("智能门锁反馈")).toBe(true);
  await phone.type(FIELD, " 打不开");
  const hasLabel = [];
  // After the third picture the caption is gone, though the tile can still be tapped by its label;
  // after the fourth the tile is gone too, hence the count of 0.
  for (const name of ["自拍", "爸爸", "奶奶", "吊灯"]) {
    await addPicture(name);
    hasLabel.push(phone.sees(ADD));
  }
  expect([hasLabel, phone.count(ADD)]).toEqual([[true, true, false, false], 0]);
  // Takes out 爸爸, the second; the stored imageList must then hold the other three in their order.
  await phone.tap("删除图片2");
  // Holding the answer keeps the first submission pending during the second tap, and only one body
  // may go out.
  const late = phone.hold(SUBMIT);
  await phone.tap("提交");
  await phone.tap("提交");
  expect(phone.loading).toBe("提交中...");
  late.release();
  await phone.pass(50);
  const { globalProductId: productId } = phone.home.device("入户门锁").product;
  expect(sent()).toMatchObject([{ type: "saas-user-icon", content: " 打不开", productId, feedbackType: 1 }]);
  expect(phone.world.feedback[0]?.imageList).toEqual(
    ["person/friend", "person/grandmother", "pendant-on"].map(picture),
  );

  await phone.tap("反馈记录");
  await phone.tap("打不开");
  expect(phone.texts[2]).toMatch(/^智能门锁 \| \d{4}年/);
  // The pictures' data must not end up in the log.
  expect(phone.log.join()).not.toContain("base64");
});

test("the kinds of problem write themselves into the text; a refusal keeps the form, the next one begins empty", async () => {
  const { phone, addPicture, sent } = await openFeedback("APP相关");
  // The text is still empty, so this tap must send nothing; the single body expected below proves
  // it.
  await phone.tap("提交");
  await phone.tap("其它");
  await phone.type(FIELD, "其它，其它");
  await phone.tap("设备故障");
  // The field's text contains 其它 as well, so the last match is taken, which is the chip.
  // Unchoosing turns "其它，其它设备故障" into "，其它设备故障".
  await phone.nth(-1).tap("其它");
  expect([phone.value(FIELD), phone.value("设备故障"), phone.value("其它")]).toEqual(["，其它设备故障", true, false]);
  phone.answer(SUBMIT, { code: 400 });
  await phone.tap("提交");
  expect(sent()).toEqual([{ type: "saas-user-icon", multipartFiles: [], content: "，其它设备故障", feedbackType: 0 }]);
  expect([phone.toasts, phone.value(FIELD)]).toEqual([["未知错误"], "，其它设备故障"]);

  // A picture is added so that the reopened form can show that pictures are cleared along with
  // text and kinds.
  await addPicture("爸爸");
  await phone.tap("返回");
  await phone.tap("APP相关");
  expect([phone.value(FIELD), phone.value("设备故障"), phone.count("删除图片1")]).toEqual(["", false, 0]);
});

test("the centre: a failure, no products, the log, and back", async () => {
  const { phone } = await openFeedback();
  await phone.tap("返回");
  expect(phone.front).toBe("main");
  phone.answer(PRODUCTS, { code: 400 });
  await phone.open("mine", { firstPage: "FeedbackCenterPage" });
  // A success without a result stands for no products, so the heading 我的设备 must be missing after
  // the reload.
  phone.answer(PRODUCTS, { code: 200 });
  await phone.tap("重新加载");
  expect(phone.texts).toEqual(["用户反馈", "更多", "APP相关", "上传日志"]);
  await phone.tap("上传日志");
  // The first upload succeeds and the second fails without a network; the toasts are expected in
  // that order, after the one from the failed loading.
  phone.state.network = false;
  await phone.tap("上传日志");
  expect([phone.toasts, phone.loading]).toEqual([["未知错误", "上传日志成功", "上传日志失败"], undefined]);
});

test("quick deletions each take their own record, a refused one none; a reload ends delete mode", async () => {
  const { phone } = await openFeedback();
  // Id and content are equal, so the rows can be tapped and compared by one short text.
  phone.world.feedback.unshift(
    ...["甲", "乙", "丙"].map((id) => ({ id, content: id, type: 0 as const, createTime: 0 })),
  );
  const shown = () => phone.texts.filter((text) => ["甲", "乙", "丙", WISH].includes(text));
  const remove = async (content: string) => {
    await phone.tap(content);
    await phone.press("确认");
  };
  await phone.tap("反馈记录");
  await phone.tap("编辑");
  const late = phone.hold(DELETE);
  // While the answers are held, the second 丙 repeats a pending deletion. That makes two requests,
  // and the refused one for 乙 is the third.
  for (const content of ["甲", "丙", "丙"]) await remove(content);
  late.release();
  await phone.pass(50);
  phone.answer(DELETE, { code: 400, message: "不能删除" });
  await remove("乙");
  expect([shown(), phone.toasts, phone.requests(DELETE).length]).toEqual([["乙", WISH], ["不能删除"], 3]);

  // An empty answer to the refresh must show the empty view, with the button back at 编辑.
  phone.answer(RECORDS, { code: 200 });
  await phone.refresh();
  expect(phone.texts).toEqual(["反馈记录", "编辑", "暂无反馈消息"]);
});

test("the records of the last visit aren't shown in the next, and a failure isn't shown as none", async () => {
  const { phone } = await openFeedback("反馈记录");
  expect(phone.sees(WISH)).toBe(true);
  // The first step leads from the records to the centre, the second out of it.
  for (let i = 0; i < 2; i++) await phone.back();
  phone.answer(RECORDS, { code: 400 });
  await phone.open("mine", { firstPage: "FeedbackCenterPage" });
  await phone.tap("反馈记录");
  // Neither the old record nor the text for an empty list may appear, as a failure has to look
  // different from having no records.
  expect([phone.sees(WISH), phone.sees("暂无反馈消息")]).toEqual([false, false]);
  await phone.tap("重新加载");
  expect(phone.sees(WISH)).toBe(true);
});
