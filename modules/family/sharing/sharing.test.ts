/*
 * Plays the sharing of homes on a simulated phone: inviting, refusals, the way by text message,
 * cancelling, and answers that come late. `start` leads to the list of shares of the given home,
 * and the tests go on from there. They check both what the user sees and what was posted to the
 * cloud, since a right toast alone wouldn't prove the right request.
 */
import { STRANGER } from "../../../simulator/cloud/families";
import { startPhone } from "../../../simulator/driver";
import { INVITATION } from "../../../simulator/home/Invitation";

const start = async (home = "新房") => {
  const phone = await startPhone();
  await phone.open("family", { firstPage: "FamilyManagementPage" });
  await phone.tap(home);
  await phone.tap("分享管理");
  const shown = phone.world.homes.find(({ name }) => name === home)!;
  // Reduces each posted request to number and role. The path can be changed to look at the text
  // messages instead.
  const sent = (path = "share") =>
    phone.requests(`POST /v1/families/${path}`).map(({ body }) => [body.mobileNo, body.roleType]);
  const invite = async (mobileNo: string) => {
    await phone.type("手机号码", mobileNo);
    await phone.tap("发送邀请");
  };
  return { phone, shown, sent, invite };
};

// The last column is the request expected. A number from +852 is sent with its area code in front,
// 61234567 becoming 85261234567, while one from +86 goes without.
test.each([
  ["an owner invites a member", "新房", "+86", "13700000000", undefined, ["13700000000", 1]],
  ["an owner invites a visitor from elsewhere", "新房", "+852", "61234567", "访客", ["85261234567", 2]],
  ["a member invites visitors only", "爸妈家", "+86", "13700000000", undefined, ["13700000000", 2]],
])("%s, who then waits in the list", async (_, home, area, number, role, request) => {
  const { phone, sent, invite } = await start(home);
  await phone.tap("添加家庭成员");
  // These words belong to the member's role alone, so they show whether that role is on offer. In
  // 爸妈家 the user may invite visitors only.
  expect(phone.sees("管理的权限")).toBe(home === "新房");
  if (area !== "+86") {
    await phone.tap("+86");
    await phone.tap(area);
  }
  if (role) await phone.tap(role);
  await invite(number);
  expect(sent()).toEqual([request]);
  expect(phone.toasts).toEqual(["发送成功"]);
  expect([phone.sees(String(request[0])), phone.sees("等待接收")]).toEqual([true, true]);
});

test("the role that the user has chosen outlasts a late answer to a new name of the home", async () => {
  const { phone, sent, invite } = await start();
  await phone.back();
  // The new name is held back until the role has been chosen. Had the late answer reset the roles,
  // the request below would not carry 2.
  const late = phone.hold("PUT /v1/families/:familyId");
  await phone.tap("家庭名称");
  await phone.press("确认", "海边");
  await phone.tap("添加家庭成员");
  await phone.tap("访客");
  late.release();
  await phone.pass(50);
  await invite("13700000000");
  expect(sent()).toEqual([["13700000000", 2]]);
  expect(phone.sees("海边")).toBe(true);
});

test("an invitation that makes no sense is refused, and its page stays", async () => {
  const { phone, sent, invite, shown } = await start();
  // Put into the home directly, so that inviting the same number later meets an invitation that
  // already exists.
  shown.invite("13711111111", 1);
  await phone.tap("添加家庭成员");
  await invite("");
  // The empty number was stopped on the page itself; the refusals after it come from requests that
  // were really sent.
  expect(sent()).toEqual([]);
  await invite(phone.world.user.mobileNo);
  await invite("13711111111");
  // A failure without a message: the toast then falls back on the app's own "发送失败".
  phone.answer("POST /v1/families/share", { code: 1, message: "", result: null });
  await invite("13722222222");
  expect(phone.toasts).toEqual(["被分享者手机号不能为空", "不能分享给自己", "该用户已被邀请", "发送失败"]);
  expect(phone.value("手机号码")).toBe("13722222222");

  phone.answer("POST /auth/checkMosShare", { code: 200, message: "请对方升级", result: {} });
  await invite("13733333333");
  expect(phone.dialog?.title).toBe("请对方升级");
  // The three are the user's own number, the one already invited and the one that failed. The
  // fourth number stopped at the check before it and was never posted.
  expect(sent()).toHaveLength(3);
});

test("whoever has no account yet can be invited by text message", async () => {
  const { phone, sent, invite } = await start();
  // Both answers close the page, but only the second sends a message, which is why a single one is
  // expected after the loop.
  for (const button of ["取消", "确定"]) {
    await phone.tap("添加家庭成员");
    await phone.tap("访客");
    await invite(STRANGER);
    await phone.press(button);
    expect(phone.sees("分享管理")).toBe(true);
  }
  expect(sent("share/sendMsg")).toEqual([[STRANGER, 2]]);
  expect(phone.sees("等待接收")).toBe(true);
});

test("a user who has gone back before the cloud answers isn't led back further", async () => {
  const { phone, sent, invite } = await start();
  await phone.tap("添加家庭成员");
  const late = phone.hold("POST /auth/checkMosShare");
  await invite("13700000000");
  // A second press while the first is still waiting must not send a second invitation.
  await phone.tap("发送邀请");
  // The user leaves by hand, so the late success finds its page gone. Going back once more would
  // close the list of shares, where the new number has to appear.
  await phone.back();
  late.release();
  await phone.pass(50);
  expect(sent()).toEqual([["13700000000", 1]]);
  expect(phone.sees("13700000000")).toBe(true);
});

test("shares are cancelled one by one, and an invitation that has expired shows so", async () => {
  const { phone, shown } = await start("我的家");
  for (const text of ["等待接收", "已接受邀请", "已取消", "已失效", "只读"]) expect(phone.sees(text)).toBe(true);
  // Outside the cancel mode a tap on a row asks nothing.
  await phone.tap("13833334444");
  expect(phone.dialog).toBeUndefined();
  await phone.tap("管理");
  phone.answer("POST /v1/families/share/cancel", { code: 1, message: "稍后再试", result: null });
  // The first round is refused and the second goes through. The refusal leaves two toasts, our own
  // words and then the cloud's reason; the success leaves one.
  for (let i = 0; i < 2; i++) {
    await phone.tap("13833334444");
    await phone.press("确认");
  }
  expect(phone.toasts).toEqual(["取消分享失败", "稍后再试", "取消分享成功"]);
  const status = shown.invitations.find(({ mobileNo }) => mobileNo === "13833334444")?.status;
  // A cancelled invitation isn't removed but changes its status, so the row for it can remain
  // while "等待接收" disappears.
  expect(status).toBe(INVITATION.cancelled);
  expect(phone.sees("等待接收")).toBe(false);
});

test("a home that may not be shared now says why; one without guests invites the first", async () => {
  const { phone } = await start();
  expect(phone.sees("暂未添加任何成员")).toBe(true);
  await phone.back();
  // The home is checked before the page for inviting opens. A refusal shows its reason and leaves
  // the user where they are.
  phone.answer("POST /v1/families/share/validate", { code: 1, message: "正在维修", result: null });
  await phone.tap("添加家庭成员");
  expect([phone.toasts, phone.sees("发送邀请")]).toEqual([["正在维修"], false]);

  const late = phone.hold("POST /v1/families/share/validate");
  await phone.tap("添加家庭成员");
  // The user has left before the check is answered, and a late yes must not open the page over
  // another one.
  await phone.back();
  late.release();
  await phone.pass(50);
  expect(phone.sees("发送邀请")).toBe(false);
});
