/*
 * Plays the account pages through on a simulated phone, by the labels a user would tap, and checks
 * what is seen, what was sent and what the stores hold. `openProfile` takes the long way from the
 * main bundle, `openPage` goes straight to one page of the mine bundle, and `openForm` builds on
 * that for the password. A prepared answer or a hold has to be set before the tap that sends the
 * request.
 */
import { sha256 } from "js-sha256";
import { startPhone } from "../../../simulator/driver";
import type { PhoneOptions } from "../../../simulator/phone/Phone";
import { LogOutNotice } from "../../base/notice/LogOutNotice";
import { UserStore } from "../../base/store/UserStore";
import { MineMainStore } from "./MineMainStore";

type Phone = Awaited<ReturnType<typeof startPhone>>;

/**
 * Cloud requests are named by method and path, calls to the host by module and method.
 */
const SAVE = "PUT /v1/users";
const UPLOAD = "POST /v1/file/upload";
const RESET = "RTNQVNetwork.forgetPassword";
/**
 * Without a message the refusal makes the pages fall back on a text of their own.
 */
const refusal = (message = "") => ({ code: 400, message, result: null });

// Both stores are module-wide and outlive a test, so a user left in them would show up in the next
// one.
afterEach(() => [UserStore, MineMainStore].forEach((store) => store.clearData()));

/** From the Mine tab, as a user gets there: only the tabs answer a sign-out. */
async function openProfile() {
  const phone = await startPhone();
  await phone.open("main");
  await phone.pass(3000);
  await phone.tap("我的");
  await phone.tap("小林");
  return phone;
}

async function openPage(firstPage: string, options?: PhoneOptions, params = {}) {
  const phone = await startPhone(options);
  // `params` reach the first page as its route params, which is how a test gives the profile a
  // user it already knows.
  await phone.open("mine", { firstPage, ...params });
  return phone;
}

async function chooseAvatar(phone: Phone, photo: string) {
  // The avatar's button is debounced, so time has to pass before a second choice is taken.
  await phone.pass(1000);
  await phone.tap("修改头像");
  await phone.press("相册");
  await phone.press(photo);
}

describe("the profile", () => {
  test("a name is saved as it was typed, and the Mine tab shows it; blanks are no name", async () => {
    const phone = await openProfile();
    expect(phone.sees("13800000000")).toBe(true);
    await phone.tap("用户名");
    await phone.press("确认", "   ");
    // The prepared refusal is used up by one save; the next one gets through.
    phone.answer(SAVE, refusal("名称不可用"));
    await phone.tap("用户名");
    await phone.press("确认", "管理员");
    expect([phone.toasts, phone.sees("小林")]).toEqual([["请输入名称", "名称不可用"], true]);

    await phone.tap("用户名");
    await phone.press("确认", " 大林");
    // Two bodies for three prompts: the blanks were stopped before any request.
    expect(phone.requests(SAVE).map(({ body }) => body)).toEqual([{ userName: "管理员" }, { userName: " 大林" }]);
    expect([phone.sees("大林"), UserStore.userInfo.userName]).toEqual([true, " 大林"]);
    await phone.tap("返回");
    expect([phone.front, phone.sees("大林")]).toEqual(["main", true]);
  });

  test("of two pictures the last choice becomes the avatar, and no picture reaches the log", async () => {
    const phone = await openPage("MineUserInfoPage");
    // Just the first upload is held. The second overtakes it and is saved, and when the first
    // comes in late it must not save its picture over the newer one.
    const first = phone.holdNext(UPLOAD);
    await chooseAvatar(phone, "爸爸");
    // No loading dialog covers the page during an upload, or a second picture couldn't be chosen.
    expect(phone.loading).toBeUndefined();
    await chooseAvatar(phone, "奶奶");
    first.release();
    await phone.pass(100);
    const avatar = "/pictures/person/grandmother.png";
    expect(phone.requests(SAVE).map(({ body }) => body)).toEqual([{ avatar }]);
    expect([MineMainStore.avatarLink, UserStore.userInfo.avatar]).toEqual([avatar, avatar]);
    expect(phone.log.filter((line) => line.includes("base64"))).toEqual([]);
  });

  // A refused upload and one that returns no file both end without a toast and never reach the
  // save. A save refused without a message shows the store's unknown error.
  test.each([
    { request: UPLOAD, answer: refusal("太大"), toasts: [], saves: 0 },
    { request: UPLOAD, answer: { code: 200, result: { fileUrlList: [] } }, toasts: [], saves: 0 },
    { request: SAVE, answer: refusal(), toasts: ["未知错误"], saves: 1 },
  ])("the avatar stays when $request answers $answer", async ({ request, answer, toasts, saves }) => {
    const phone = await openPage("MineUserInfoPage", {}, { avatar: "old.png" });
    phone.answer(request, answer);
    await chooseAvatar(phone, "爸爸");
    expect([phone.toasts, phone.requests(SAVE).length, MineMainStore.avatarLink]).toEqual([toasts, saves, "old.png"]);
  });

  test("the page for the name goes back only once it is saved", async () => {
    const phone = await openPage("MineMainPage");
    // The empty `loginName` makes the page use its stock placeholder, by which the next line finds
    // the input. A real name would stand there as the placeholder itself.
    await phone.navigate("MineUpdateNamePage", { editName: "小林", loginName: "" });
    await phone.type("请输入名称", "大林");
    phone.answer(SAVE, refusal());
    await phone.tap("确认");
    expect(phone.route.name).toBe("MineUpdateNamePage");
    await phone.tap("确认");
    expect([phone.route.name, phone.world.user.userName]).toEqual(["MineMainPage", "大林"]);
  });

  test("the phone's next user finds nothing of the last one on the main page", async () => {
    const phone = await openPage("MineMainPage");
    expect(phone.sees("13800000000")).toBe(true);
    phone.screen.close();
    LogOutNotice.emitEvent("");
    await UserStore.getUserInfo();
    // Held after UserStore has loaded, so the new page has no answer yet and would show whatever
    // MineMainStore had kept of the last user.
    phone.hold("GET /v1/users");
    await phone.open("mine");
    expect([phone.sees("一键升级"), phone.sees("13800000000")]).toEqual([true, false]);
  });
});

describe("the ways out", () => {
  test("one tap signs out; a failure leaves the user where he is", async () => {
    const phone = await openProfile();
    // The host fails once, so the same button works on the second tap.
    phone.hostAnswers("RTNQVNetwork.signOut", JSON.stringify(refusal("忙")));
    await phone.tap("退出登录");
    expect([phone.toasts, phone.front]).toEqual([["退出登录失败"], "mine"]);
    await phone.tap("退出登录");
    await phone.pass(3000);
    expect([phone.front, phone.state.signedIn, phone.sees("获取验证码")]).toEqual(["main", false, true]);
  });

  test("an account is deleted after one question, and can't sign in again", async () => {
    const phone = await openProfile();
    const ask = () => phone.nth(0).tap("注销账号");
    await phone.tap("账号与安全 ");
    // The first tap follows the row to the exit page, the second raises the question there, which
    // is then cancelled.
    await ask();
    await ask();
    await phone.press("取消");
    phone.answer("POST /v1/unregister", refusal("忙"));
    await ask();
    await phone.press(" 确认");
    expect([phone.toasts, phone.front]).toEqual([["注销失败"], "mine"]);

    const signedInAtEvent: boolean[] = [];
    const spy = jest.spyOn(LogOutNotice, "eventCallback");
    // Notes at each notice whether the phone is still signed in. The first entry must be false:
    // the sign-out has to be done before the pages hear of it.
    spy.mockImplementation(() => void signedInAtEvent.push(phone.state.signedIn));
    await ask();
    await phone.press(" 确认");
    await phone.pass(3000);
    // One request was refused and one accepted; the cancelled question sent none.
    expect(phone.requests("POST /v1/unregister").map(({ body }) => body)).toEqual([{}, {}]);
    expect([signedInAtEvent[0], phone.front]).toEqual([false, "main"]);
    await phone.type("请输入手机号码", "13800000000");
    await phone.tap("获取验证码");
    expect(phone.sees("该手机号未注册")).toBe(true);
  });
});

describe("a new password", () => {
  async function openForm(options?: PhoneOptions) {
    const phone = await openPage("MineSecurityPage", options);
    await phone.tap("账号密码");
    return phone;
  }

  test("needs the code, six characters and the consent, and leaves the phone as its hash", async () => {
    const phone = await openForm();
    await phone.tap("获取验证码");
    expect(phone.calls("RTNQVNetwork.getCaptcha")).toEqual([["13800000000", "resetPwd"]]);
    const code = phone.state.smsCode;
    // Each row breaks one rule and keeps the other two: a code of three digits, a password of five
    // characters, no consent. None may reach the host.
    for (const [typed, password, agrees] of [
      ["000", "246810", true],
      ["0000", "24681", true],
      ["0000", "246810", false],
    ] as const) {
      await phone.type("请输入验证码", typed);
      await phone.type("6-12位新密码", password);
      // A tap toggles the consent, and it lasts from row to row, so it is tapped only where it
      // differs.
      if (phone.value("我已阅读并同意") !== agrees) await phone.tap("我已阅读并同意");
      await phone.tap("保存");
    }
    expect(phone.calls(RESET)).toEqual([]);

    // With consent back, "0000" has the right form but isn't the code that was sent. The host
    // refuses it and the old password stays.
    await phone.tap("我已阅读并同意");
    await phone.tap("保存");
    expect([phone.sees("验证码错误"), phone.world.user.passwordHash]).toEqual([true, sha256("home2026")]);
    await phone.type("请输入验证码", code);
    // Typing into a field is enough to take the error away.
    expect(phone.sees("验证码错误")).toBe(false);
    await phone.tap("保存");
    // The refused attempt was recorded too, hence the last call.
    expect(phone.calls(RESET).at(-1)).toEqual(["13800000000", code, sha256("246810"), true]);
    expect([phone.route.name, phone.world.user.passwordHash]).toEqual(["MineSecurityPage", sha256("246810")]);
    expect(phone.log.filter((line) => line.includes("246810") || line.includes(sha256("246810")))).toEqual([]);
  });

  test.each([
    ["", false],
    [", though the page was left meanwhile", true],
  ])("for another person's number signs the phone out, and the sign-in page comes%s", async (_when, isLeft) => {
    const phone = await openProfile();
    await phone.tap("账号与安全 ");
    await phone.tap("账号密码");
    // The number isn't the signed-in user's, so the store signs out after the reset and sends the
    // notice.
    await phone.type("手机号码", "13811112222");
    await phone.tap("获取验证码");
    await phone.type("请输入验证码", phone.state.smsCode);
    await phone.type("6-12位新密码", "246810");
    await phone.tap("我已阅读并同意");
    // Keeps the reset under way while the page is left; the sign-out must follow even then.
    const late = phone.hold(RESET);
    await phone.tap("保存");
    if (isLeft) await phone.back();
    late.release();
    await phone.pass(3000);
    expect([phone.front, phone.sees("获取验证码"), phone.state.signedIn]).toEqual(["main", true, false]);
  });

  test("a number of another area keeps its area when it is edited", async () => {
    // Changes the simulated user before the form opens, so the form begins with this area and
    // number.
    const home: PhoneOptions["home"] = (_, { user }) =>
      Object.assign(user, { mobileNoArea: "+852", mobileNo: "61234567" });
    const phone = await openForm({ home });
    expect(phone.sees("+852")).toBe(true);
    await phone.type("手机号码", "");
    await phone.tap("获取验证码");
    expect(phone.sees("未输入手机号码")).toBe(true);
    await phone.type("手机号码", "61234567");
    await phone.tap("获取验证码");
    // The area is joined to the number without its plus. The single call also shows that the empty
    // number was never sent.
    expect(phone.calls("RTNQVNetwork.getCaptcha")).toEqual([["85261234567", "resetPwd"]]);
  });

  test("a failed request for a code locks the button for a minute too, but not on the next visit", async () => {
    const phone = await openForm();
    const asked = () => phone.calls("RTNQVNetwork.getCaptcha").length;
    phone.hostAnswers("RTNQVNetwork.getCaptcha", JSON.stringify(refusal("发送太频繁")));
    await phone.tap("获取验证码");
    await phone.tap("获取验证码");
    await phone.pass(1000);
    // The second tap came while the button was locked, so one call was made. A second later 59 of
    // the 60 are left.
    expect([asked(), phone.sees("发送太频繁"), phone.sees("59秒后重发")]).toEqual([1, true, true]);
    // Completes the 60 seconds, and the next tap is the second call, which locks the button again.
    await phone.pass(59_000);
    await phone.tap("获取验证码");
    await phone.type("6-12位新密码", "246810");
    await phone.back();
    await phone.tap("账号密码");
    await phone.pass(2000);
    expect(phone.value("6-12位新密码")).toBe("");
    // Goes through at once as the third call, because the countdown ended with the visit before.
    await phone.tap("获取验证码");
    expect(asked()).toBe(3);
  });
});
