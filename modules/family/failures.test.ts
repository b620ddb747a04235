/*
 * Checks through the simulated phone what the pages of the family bundle show when a list fails,
 * comes malformed, comes empty or comes late. A failed load must look different from an empty
 * list, and neither an outdated answer nor a removed row may stay on screen.
 */
import { startPhone } from "../../simulator/driver";

/**
 * Each row holds a name, the request that fails, the way to the page, a text of the empty page and
 * a text of the loaded one.
 */
const LISTS = [
  ["the homes", "GET /v2/families", [], "个家庭", "4个家庭"],
  ["the homes to manage", "GET /v2/families", ["家庭管理"], "新建家庭", "爸妈家"],
  ["the rooms", "GET /v2/rooms", ["家庭管理", "我的家", "房间管理"], "新增房间", "书房"],
  [
    "the shares",
    "GET /messageCenter/v1/shareMessage",
    ["家庭管理", "我的家", "分享管理"],
    "暂未添加任何成员",
    "已共享至",
  ],
] as const;

const FAILURES = [
  ["no network", { code: 1004, message: "网络不可用", result: null }],
  ["a text for a list", { code: 200, message: "", result: "x" }],
] as const;

describe.each(FAILURES)("with %s", (name, failure) => {
  test.each(LISTS)("%s say that they failed, never that they are empty, and load again", async (...row) => {
    const [, request, way, empty, content] = row;
    const phone = await startPhone();
    // the list of an earlier visit would stand in
    await phone.open("mine");
    await phone.open("family");
    await phone.back();
    // The shares come as an object of lists, so the malformed text has to stand in one of its
    // fields. Without a network their answer is the same as for the other lists.
    const isShares = request.endsWith("shareMessage") && name !== "no network";
    phone.answer(request, isShares ? { ...failure, result: { VISITOR_ROLE: "x" } } : failure);
    // The first step of a way is replaced by opening the bundle on the management page, hence the
    // `slice(1)` below. An empty way means the page that opens by default.
    await phone.open("family", way.length > 0 ? { firstPage: "FamilyManagementPage" } : {});
    for (const step of way.slice(1)) await phone.tap(step);
    expect([phone.sees("加载失败"), phone.sees(empty)]).toEqual([true, false]);
    await phone.tap("重新加载");
    expect([phone.sees("加载失败"), phone.sees(content)]).toEqual([false, true]);
  });
});

// A null result and a list without a usable home both end as an empty list, not as a failure: the
// store drops a home that has no id.
test.each([[null], [[null, { familyName: "无名" }]]])("homes of %j are none", async (result) => {
  const phone = await startPhone();
  phone.answer("GET /v2/families", { code: 200, message: "", result });
  await phone.open("family");
  expect(phone.texts).toEqual(["切换家庭", "0个家庭", "家庭管理"]);
});

test("of two lists under way the newer counts, in whatever order they come", async () => {
  const phone = await startPhone();
  await phone.open("family");
  // Only the list after the first tap is held. The one after the second tap arrives first, and the
  // older one, released last, must not move the tick back.
  const older = phone.holdNext("GET /v2/families");
  await phone.tap("新房");
  await phone.tap("爸妈家");
  older.release();
  await phone.pass(50);
  expect([phone.value("新房"), phone.value("爸妈家")]).toEqual([false, true]);
});

test.each([
  ["GET /v2/rooms", ["房间管理", "编辑"], "书房"],
  ["GET /messageCenter/v1/shareMessage", ["分享管理", "管理"], "13833334444"],
])("when %s fails after a removal, the removed row doesn't stay", async (request, way, row) => {
  const phone = await startPhone();
  await phone.open("family", { firstPage: "FamilyManagementPage" });
  for (const step of ["我的家", ...way, row]) await phone.tap(step);
  // Set just before the confirmation, so that the removal itself succeeds and the loading of the
  // list after it fails.
  phone.answer(request, { code: 1, message: "", result: null });
  await phone.press("确认");
  expect([phone.sees(row), phone.sees("加载失败")]).toEqual([false, true]);
});
