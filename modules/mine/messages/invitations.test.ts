/*
 * Plays invitations through on a simulated phone, first those to a home, then those to a device.
 * Requests are held and released to put an answer after some other act of the user, such as
 * leaving the page or deleting a row. The checks look at what the phone shows and at what was
 * sent.
 */
import { notices, openCentre, PAGE, REMOVE } from "../../../simulator/messageDriver";

const CONFIRM = "POST /v1/families/share/confirm";

describe("an invitation to a home", () => {
  test("is accepted once, also while rows above it go; the user may go there", async () => {
    // The extra, expired invitation gives a row that can be deleted while the acceptance of
    // another is still under way.
    const { phone, remove } = await openCentre("家庭消息", ({ inbox }) => inbox.expire(inbox.inviteToHome("甲", "乙")));
    const late = phone.hold(CONFIRM);
    await phone.tap("同意");
    // The first request is still held here, so this tap must not send a second; the check of the
    // bodies below finds one.
    await phone.tap("同意");
    await phone.tap("编辑");
    await remove("甲邀请你加入“乙”");
    late.release();
    await phone.pass(50);
    const { id: familyId, name } = phone.world.homes.at(-1)!;
    expect(phone.requests(CONFIRM).map(({ body }) => body)).toEqual([{ familyId, roleType: 1, agree: 1 }]);
    // No button is left. One of the two accepted rows was accepted before the test began.
    expect([phone.count("同意"), phone.count("已同意"), phone.count("已失效")]).toEqual([0, 2, 1]);
    expect(phone.dialog?.title).toBe("已加入我的家,去看看？");
    await phone.press("查看");
    expect([phone.front, phone.home.name, name]).toEqual(["main", "湖畔小院", "湖畔小院"]);
  });

  test("that has expired meanwhile keeps its button", async () => {
    const { phone, inbox } = await openCentre("家庭消息");
    // Expires in the cloud only after the list was loaded, so the row still offers its button.
    inbox.expire(inbox.of(3)[0]!);
    await phone.tap("同意");
    // The refused action returns before `changeRow`, hence the button stays and no question
    // follows.
    expect([phone.toasts, phone.dialog, phone.count("同意")]).toEqual([["邀请已失效"], undefined, 1]);
  });

  test("to one under repair ends in the alert, and the bundle closes all the same", async () => {
    const { phone } = await openCentre("家庭消息", ({ inbox }) => (inbox.of(3)[0]!.home!.isUnderRepair = true));
    await phone.tap("同意");
    await phone.press("查看");
    // The home stays the old one, yet the bundle closes: the store waits for `selectFamily` but
    // doesn't ask whether the home has changed.
    expect([phone.dialog?.title, phone.front, phone.home.name]).toEqual(["工单维修提醒", "main", "我的家"]);
  });

  test("asks nothing of a user who has left, and closes nothing", async () => {
    const { phone, inbox } = await openCentre("家庭消息", ({ inbox }) => inbox.inviteToHome("甲", "乙"));
    const accepting = phone.hold(CONFIRM);
    await phone.nth(0).tap("同意");
    await phone.back();
    await phone.pass(1000);
    accepting.release();
    await phone.pass(50);
    // Leaving drops the question, not the acceptance: 101 is `SHARE_STATE.accepted`.
    expect([phone.dialog, inbox.of(3)[0]?.status]).toEqual([undefined, 101]);

    // The second half leaves later, during the switch of homes. The visit is then over, so
    // `closeBundle` isn't called and "mine" stays in front.
    await phone.tap("家庭消息");
    await phone.tap("同意");
    const switching = phone.hold("POST /v1/families/:familyId/switch");
    await phone.press("查看");
    await phone.back();
    await phone.pass(1000);
    switching.release();
    await phone.pass(50);
    expect(phone.front).toBe("mine");
  });

  test("closes its own bundle after the switch, and not one that a push has opened meanwhile", async () => {
    const { phone } = await openCentre("家庭消息");
    await phone.tap("同意");
    const switching = phone.hold("POST /v1/families/:familyId/switch");
    await phone.press("查看");
    // Another bundle now lies on top. The store took its own bundle before the first wait, so it
    // closes that one: "family" stays in front, and going back from it leads to "main".
    await phone.open("family");
    switching.release();
    await phone.pass(1000);
    expect(phone.front).toBe("family");
    await phone.back();
    await phone.pass(1000);
    expect(phone.front).toBe("main");
  });

  test("is the only message that the list can accept", async () => {
    const { phone } = await openCentre();
    // Status 100 is enough for the row to draw its button, but type 4 isn't a home invitation, so
    // the store returns without a request although there is a `familyId`.
    const message = { messageId: 1, messageType: 4, statusCode: 100, messageBody: { familyId: 1 } };
    phone.answer(PAGE, { code: 200, result: { data: [message] } });
    await phone.tap("设备通知");
    await phone.tap("同意");
    expect(phone.requests(CONFIRM)).toEqual([]);
  });
});

describe("an invitation to a device", () => {
  const GARDEN = "邻居老王向你分享了“花园灯”";
  const SAVE = "POST /living/v1/share/:iotId";

  test("is confirmed on the platform, then recorded, and brings the device", async () => {
    const { phone, inbox } = await openCentre("设备分享");
    await phone.tap(GARDEN);
    // A tap on the row itself neither leaves the page nor asks anything; only the button does.
    expect([phone.route.name, phone.dialog]).toEqual(["DeviceSharePage", undefined]);
    await phone.in(GARDEN).tap("同意");
    expect(phone.dialog?.title).toBe("是否要同意分享");
    await phone.press("确认");
    const { batchId } = inbox.of(2)[0]!.share!;
    expect(phone.calls("Qvaliiot.request")).toEqual([["/uc/confirmShare", "1.0.7", { batchId, agree: 1 }]]);
    const { mobileNo: userPhoneNo } = phone.world.user;
    // Status 101 is recorded in the cloud under the same `batchId` that the platform was asked to
    // confirm.
    expect(phone.requests(SAVE)[0]?.body).toEqual({
      statusCode: 101,
      batchId,
      identityId: `identity-${batchId}`,
      userPhoneNo,
    });
    expect([phone.toasts, phone.count("已同意"), phone.home.device("花园灯").isShared]).toEqual([
      ["操作成功"],
      2,
      true,
    ]);
  });

  test("stays accepted when a refresh from before answers afterwards", async () => {
    const { phone } = await openCentre("设备分享");
    // Holds the refresh's request only, so that its answer arrives after the acceptance.
    const late = phone.holdNext(PAGE);
    await phone.refresh();
    await phone.in(GARDEN).tap("同意");
    await phone.press("确认");
    late.release();
    await phone.pass(100);
    expect(phone.count("已同意")).toBe(2);
  });

  test.each([
    ["Qvaliiot.loginALBBAccount", 0],
    ["Qvaliiot.request", 1],
    [SAVE, 1],
  ])("stays open when %s refuses", async (step, platformCalls) => {
    const { phone } = await openCentre("设备分享");
    // The cloud's route and the phone's own calls are refused in different ways, hence the two
    // branches.
    if (step === SAVE) phone.answer(step, { code: 400 });
    else phone.hostAnswers(step, { code: 500 });
    await phone.in(GARDEN).tap("同意");
    await phone.press("确认");
    expect([phone.toasts, phone.count("同意"), phone.loading]).toEqual([["同意失败"], 2, undefined]);
    // Shows how far the chain got: a refused login leaves 0 platform requests, while a refusal by
    // the platform or by the cloud comes after 1.
    expect(phone.calls("Qvaliiot.request")).toHaveLength(platformCalls);
    expect(phone.requests(SAVE)).toHaveLength(step === SAVE ? 1 : 0);
  });

  test("can be deleted; an empty list has no edit button, and can be pulled down", async () => {
    const { phone, inbox } = await openCentre("设备分享", (world) => {
      notices(0)(world);
      world.inbox.inviteToDevice("邻居老王", "花园灯");
    });
    await phone.tap("编辑");
    phone.answer(REMOVE, { code: 400, message: "不行" });
    // The refusal serves one request only: the first round fails and keeps the row, the second
    // deletes it.
    for (let i = 0; i < 2; i++) {
      await phone.tap(GARDEN);
      await phone.press("确认");
    }
    expect(phone.toasts).toEqual(["删除失败", "删除成功"]);
    // Just the title and the empty notice are left, so the edit button is gone too.
    expect(phone.texts).toEqual(["设备分享", "暂无消息"]);
    inbox.inviteToDevice("姐姐", "露台灯");
    await phone.refresh();
    // Delete mode has outlasted the empty list: the button comes back as "完成", not as "编辑".
    expect([phone.sees("露台灯"), phone.sees("完成")]).toEqual([true, true]);
  });
});
