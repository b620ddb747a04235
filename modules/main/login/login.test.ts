/*
 * Drives the login through a simulated phone: by password, by code, with a forgotten password, and
 * through the edge cases of time and order. The tests act on visible texts, then check the screen,
 * the calls to the host and what the phone has stored. Several hold an answer back, act meanwhile
 * and release it, which makes races repeatable. Time moves on through phone.pass, so a countdown
 * can be checked to the second.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { startPhone } from "../../../simulator/driver";

/** The phone remembers who signed in last. */
const openLogin = async (areaNumber = "+86", phoneNumber = "") => {
  // LOGINPHONENUM holds JSON text with the area and the number apart, the same form that a login
  // writes back.
  const phone = await startPhone({
    signedIn: false,
    stored: { LOGINPHONENUM: JSON.stringify({ areaNumber, phoneNumber }) },
  });
  await phone.open("main");
  return phone;
};
type Phone = Awaited<ReturnType<typeof openLogin>>;

const AGREE = "我已阅读并同意";
const CHECK = "POST /auth/checkMosShare";
/**
 * One entry per native call, each the list of its arguments, so the length counts the codes asked
 * for.
 */
const codes = (phone: Phone) => phone.calls("RTNQVNetwork.getCaptcha");
const logins = (phone: Phone) => phone.calls("RTNQVNetwork.loginWithPassword");

/**
 * Starts from the code login page and switches to the password page itself. It returns after the
 * last tap, which doesn't mean that the login is through: a test may be holding the answer.
 */
const signIn = async (phone: Phone) => {
  await phone.tap("密码登录");
  await phone.type("手机号码", phone.world.user.mobileNo);
  await phone.type("请输入密码", phone.world.user.password);
  await phone.tap(AGREE);
  await phone.tap("登录");
};

test("a password signs in; what else stays is the number, for the next time", async () => {
  const phone = await openLogin("+852", "61234567");
  // The account's number differs from the remembered one in its last digit, so a login that used
  // the remembered number instead of the typed one would show.
  Object.assign(phone.world.user, { mobileNoArea: "+852", mobileNo: "61234568" });
  await phone.tap("密码登录");
  expect(phone.value("手机号码")).toBe("61234567");
  await phone.type("手机号码", "61234568");
  await phone.type("请输入密码", phone.world.user.password);
  await phone.tap("登录");
  // Without the tick the tap ends in a toast, and no login reaches the native side.
  expect([phone.toasts, logins(phone)]).toEqual([["请先阅读并同意"], []]);

  await phone.tap(AGREE);
  await phone.tap("登录");
  expect(phone.sees("家庭")).toBe(true);
  // The area loses its plus and is joined to the number: "+852" and "61234568" go out as
  // "85261234568", with the password's hash in place of its text.
  expect(logins(phone)).toEqual([["85261234568", phone.world.user.passwordHash]]);
  expect(JSON.parse(phone.stored.get("LOGINPHONENUM")!)).toEqual({ areaNumber: "+852", phoneNumber: "61234568" });
  // Going back from the home must not uncover the login page.
  await phone.back();
  expect(phone.sees("家庭")).toBe(true);
});

test("a new password comes with a code", async () => {
  const phone = await openLogin();
  await phone.type("手机号码", phone.world.user.mobileNo);
  await phone.tap("密码登录");
  await phone.tap("忘记密码");
  await phone.tap("获取验证码");
  await phone.type("请输入验证码", phone.state.smsCode);
  await phone.type("6-12位新密码", "secret7");
  await phone.tap(AGREE);
  await phone.tap("登录");
  expect([codes(phone), phone.sees("家庭")]).toEqual([[["13800000000", "resetPwd"]], true]);
});

// The agreement is left unticked, so its toast proves that the button was active, and no toast
// that the input was refused. Mainland numbers need 11 digits, so the 10 of the first row fail; a
// code of three digits fails too. The 7 digits for +853 are refused, while 8 for +852 and 10 for
// +886 pass.
test.each([
  ["+86", "1380000000", "1234", false],
  ["+86", "13800000000", "123", false],
  ["+86", "13800000000", "1234", true],
  ["+852", "61234567", "1234", true],
  ["+853", "6123456", "1234", false],
  ["+886", "0912345678", "1234", true],
])("%s %s with the code %s: login possible is %s", async (area, number, code, isPossible) => {
  const phone = await openLogin(area);
  await phone.type("手机号码", number);
  await phone.type("请输入验证码", code);
  await phone.tap("登录/注册");
  expect(phone.toasts).toEqual(isPossible ? ["请先阅读并同意"] : []);
});

test("a code is asked for once a minute, and never for a page that was left", async () => {
  const phone = await openLogin();
  await phone.type("手机号码", phone.world.user.mobileNo);
  // The version check comes before the code. Held here, it leaves the first request open while the
  // second tap arrives, and that tap must not lead to a second code.
  const gate = phone.hold(CHECK);
  await phone.tap("获取验证码");
  await phone.tap("获取验证码");
  gate.release();
  await phone.pass(1000);
  expect([codes(phone).length, phone.sees("59秒后重发")]).toEqual([1, true]);
  // One second has brought the count to 59, so 58 more leave 1; the second after that ends it and
  // makes the button usable again.
  await phone.pass(58_000);
  expect(phone.sees("1秒后重发")).toBe(true);
  await phone.pass(1000);

  // The check is still open when the user moves on to the forgotten password page. Its late answer
  // must neither send a code, so the count stays 1, nor start a countdown on the page now shown.
  const late = phone.hold(CHECK);
  await phone.tap("获取验证码");
  await phone.tap("密码登录");
  await phone.tap("忘记密码");
  late.release();
  await phone.pass(1000);
  expect([codes(phone).length, phone.sees("获取验证码")]).toEqual([1, true]);
});

test("what the user does on the next page outlives the closing of the last, which slides away", async () => {
  const phone = await openLogin();
  await phone.type("手机号码", phone.world.user.mobileNo);
  // Both controls are taken while the code page is in front, so that the presses below reach that
  // very page and not whichever one a later query would find.
  const [tick, getCode] = [screen.getByLabelText(AGREE), screen.getByText("获取验证码")];
  await phone.tap("密码登录");
  // in tests a page is gone with the next drawing: all taps come before that
  await act(async () => {
    fireEvent.press(screen.getByRole("link", { name: "验证码登录" }));
    // Lets work already queued by the link's press run before the next presses, while still inside
    // the same act.
    await Promise.resolve();
    fireEvent.press(tick);
    fireEvent.press(getCode);
  });
  await phone.pass(1000);
  expect([phone.value(AGREE), phone.sees("59秒后重发")]).toEqual([true, true]);
});

test("a version that is too old gets no code, and its user the way to a new one", async () => {
  const phone = await openLogin();
  await phone.type("手机号码", phone.world.user.mobileNo);
  // A successful answer that carries a loginMessage means refusal: the message becomes the
  // dialog's title and no code is sent.
  phone.answer(CHECK, { code: 200, result: { loginMessage: "请升级" } });
  await phone.tap("获取验证码");
  expect([phone.dialog?.title, codes(phone)]).toEqual(["请升级", []]);
  await phone.press("取消");

  // A check that itself fails must not lock the user out: the code is asked for all the same.
  phone.answer(CHECK, { code: 500 });
  await phone.tap("获取验证码");
  expect(codes(phone)).toHaveLength(1);
});

test("what went wrong stands on the page, until something else is typed", async () => {
  const phone = await openLogin();
  await phone.type("手机号码", phone.world.user.mobileNo);
  await phone.type("请输入验证码", "0000");
  await phone.tap(AGREE);
  await phone.tap("登录/注册");
  expect(phone.sees("验证码错误")).toBe(true);
  // The second failure replaces the text of the first, and the edit that follows clears it without
  // another attempt.
  phone.state.network = false;
  await phone.tap("登录/注册");
  expect(phone.sees("网络异常")).toBe(true);
  await phone.type("请输入验证码", "000");
  expect(phone.sees("网络异常")).toBe(false);
});

test("a password login checks the version once, however often it is tapped, and ends when its page is left", async () => {
  const phone = await startPhone({ signedIn: false });
  await phone.open("main");
  await phone.tap("密码登录");
  await phone.type("手机号码", phone.world.user.mobileNo);
  await phone.type("请输入密码", phone.world.user.password);
  const check = phone.hold("POST /auth/checkMosShare");
  // With the check held, both login taps fall into the same wait, and the last tap leaves the page
  // before the answer. The result is one check, no toast and no login.
  for (const target of ["我已阅读并同意", "登录", "登录", "验证码登录"]) await phone.tap(target);
  check.release();
  await phone.pass(50);
  expect([phone.sequence("POST /auth/checkMosShare").length, phone.toasts, phone.state.signedIn]).toEqual([
    1,
    [],
    false,
  ]);
});

// The simulated user signs in with 13800000000. The first row remembers the same number and keeps
// the stored Wi-Fi entry; the second remembers 13900000000, so the entry of that other user must
// go.
test.each([
  ["the same user", "13800000000", "the Wi-Fi"],
  ["another one", "13900000000", ""],
])("after %s the phone still knows the Wi-Fi's password: %s", async (_who, phoneNumber, left) => {
  const last = JSON.stringify({ areaNumber: "+86", phoneNumber });
  const phone = await startPhone({ signedIn: false, stored: { LOGINPHONENUM: last, WIFI_INFO: "the Wi-Fi" } });
  await phone.open("main");
  await signIn(phone);
  expect([phone.sees("家庭"), phone.stored.get("WIFI_INFO")]).toEqual([true, left]);
});

test("who has signed in is known by the number with which he did, whatever is typed until the answer comes", async () => {
  const last = JSON.stringify({ areaNumber: "+86", phoneNumber: "13900000000" });
  const phone = await startPhone({ signedIn: false, stored: { LOGINPHONENUM: last, WIFI_INFO: "the Wi-Fi" } });
  await phone.open("main");
  const late = phone.hold("RTNQVNetwork.loginWithPassword");
  await signIn(phone);
  // This is the remembered number, typed while the login is under way. If the field were read
  // again when the answer comes, the user would pass for the last one: the Wi-Fi entry would stay
  // and the wrong number would be stored.
  await phone.type("手机号码", "13900000000");
  late.release();
  await phone.pass(100);
  expect([phone.sees("家庭"), phone.stored.get("WIFI_INFO")]).toEqual([true, ""]);
  expect(JSON.parse(phone.stored.get("LOGINPHONENUM")!)).toMatchObject({ phoneNumber: phone.world.user.mobileNo });
});

test("what the cloud says late of the last login doesn't end the present one", async () => {
  const phone = await startPhone();
  // Held from the first session on, so that its answer can arrive in the second.
  const late = phone.hold("GET /v1/home");
  await phone.open("main");
  // Code 9008 ends the session: after the return to the foreground the login page shows.
  phone.answer("GET /v2/user_extras", { code: 9008, message: "" });
  phone.foreground();
  await phone.pass(3000);
  expect(phone.sees("获取验证码")).toBe(true);
  await signIn(phone);
  // The old request now brings the same code 9008, but it belongs to the session before and must
  // not sign the new one out.
  phone.answer("GET /v1/home", { code: 9008, message: "" });
  late.release();
  await phone.pass(1000);
  expect([phone.sees("获取验证码"), phone.state.signedIn]).toEqual([false, true]);
});
