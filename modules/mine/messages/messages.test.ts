import { startPhone } from "../../../simulator/driver";
import type { World } from "../../../simulator/home/World";
import { messagePush } from "../../../simulator/phone/events";

const PAGE = "GET /messageCenter/message";
const REMOVE = "POST /messageCenter/message";
const CONFIRM = "POST /v1/families/share/confirm";
const [MORE, END] = ["正在加载...", "已加载完全部数据"];

/** Instead of the furnished messages: "通知1" on top, down to the given number. */
const notices = (count: number) => (world: World) => {
  world.inbox.messages.clear();
  for (let i = count; i > 0; i--) world.inbox.tell("标题", `通知${i}`);
};
const upTo = (count: number, ...without: number[]) =>
  Array.from({ length: count }, (_, i) => i + 1).filter((i) => !without.includes(i));

async function openCentre(category?: string, furnish?: (world: World) => void) {
  const phone = await startPhone({ home: (_, world) => furnish?.(world) });
  await phone.open("main");
  await phone.open("mine", { firstPage: "MessageCenterPage" });
  if (category) await phone.tap(category);
  return {
    phone,
    inbox: phone.world.inbox,
    pages: () => phone.requests(PAGE).map(({ query }) => query.currentPage),
    shown: () => phone.texts.flatMap((text) => /^通知(\d+)$/.exec(text)?.[1] ?? []).map(Number),
    remove: async (content: string) => {
      await phone.tap(content);
      await phone.press("删除");
    },
  };
}

describe("the centre", () => {
  test("shows each category's newest message, and drops its red point when the user has been there", async () => {
    const { phone } = await openCentre(undefined, (world) => {
      notices(0)(world);
      world.inbox.tell("标题", "水开了", new Date(2024, 2, 5, 8, 9).getTime());
    });
    const { MessageCenterStore } = require("./MessageCenterStore") as typeof import("./MessageCenterStore");
    const unread = () => MessageCenterStore.messageTypeList.value.filter((it) => it.redPointFlag).map((it) => it.type);
    expect(phone.texts).toContain("03月05日  08:09  水开了");
    expect([phone.count("暂无消息"), unread()]).toEqual([3, [5, 3, 2]]);

    await phone.tap("设备分享");
    expect([phone.route.name, unread()]).toEqual(["DeviceSharePage", [5, 3]]);
    await phone.tap("返回");
    await phone.tap("设备通知");
    await phone.tap("水开了");
    expect(phone.texts).toEqual(["消息详情", "标题", "2024-03-05 08:09:00", "水开了"]);
    await phone.tap("返回");
    expect(unread()).toEqual([5, 3]);
    await phone.tap("返回");
    expect(unread()).toEqual([3]);
    await phone.tap("返回");
    expect(phone.front).toBe("main");
  });

  test.each([
    ["MessageCenterPage", "GET /messageCenter/category", "设备通知"],
    ["MessageListPage", PAGE, "电池"],
    ["DeviceSharePage", PAGE, "花园灯"],
    ["SceneListPage", PAGE, "离家"],
  ])("%s doesn't take a failure for an empty list", async (firstPage, request, content) => {
    const phone = await startPhone();
    phone.answer(request, { code: 400, message: "不行" });
    await phone.open("mine", { firstPage, type: firstPage === "SceneListPage" ? 8 : 5 });
    expect([phone.sees("暂无消息"), phone.toasts]).toEqual([false, []]);
    await phone.tap("重新加载");
    expect(phone.sees(content)).toBe(true);
  });

  test.each([
    [{ type: "2" }, "设备分享", "花园灯"],
    [{ type: "3", title: "家庭消息" }, "家庭消息", "湖畔小院"],
  ])("a push with %j opens its list, from which back closes the bundle", async (params, title, content) => {
    const phone = await startPhone();
    await phone.open("main");
    await phone.pass(3000);
    phone.raise(messagePush(params));
    await phone.pass(100);
    expect([phone.seesExactly(title), phone.sees(content)]).toEqual([true, true]);
    await phone.tap("返回");
    expect(phone.front).toBe("main");
  });
});

describe("a list of messages", () => {
  test("grows page by page; a page goes out once, and again after a failure", async () => {
    const { phone, pages, shown } = await openCentre("设备通知", notices(20));
    expect(phone.requests(PAGE)[0]?.query).toEqual({ currentPage: 1, pageSize: 10, messageType: 5 });
    phone.answer(PAGE, { code: 400, message: "不行" });
    await phone.scrollToEnd();
    expect([phone.sees(MORE), phone.toasts]).toEqual([true, []]);
    const late = phone.hold(PAGE);
    await phone.scrollToEnd();
    await phone.scrollToEnd();
    late.release();
    await phone.pass(50);
    for (let i = 0; i < 2; i++) await phone.scrollToEnd();
    expect([pages(), shown(), phone.sees(END)]).toEqual([[1, 2, 2, 3], upTo(20), true]);
  });

  test("after a deletion the rest can be reached, and none is skipped", async () => {
    const { phone, pages, shown, remove } = await openCentre("设备通知", notices(15));
    await phone.tap("编辑");
    await remove("通知3");
    for (let i = 0; i < 2; i++) await phone.scrollToEnd();
    expect([pages(), shown(), phone.sees(END)]).toEqual([[1, 1, 2], upTo(15, 3), true]);
  });

  test("a page that brings nothing new is followed by the next", async () => {
    const { phone, inbox, pages, shown } = await openCentre("设备通知", notices(12));
    for (let i = 0; i < 10; i++) inbox.tell("标题", "新来的");
    await phone.scrollToEnd();
    expect([pages(), shown()]).toEqual([[1, 2, 3], upTo(12)]);
  });

  test("a page that crosses a deletion skips nothing", async () => {
    const { phone, shown, remove } = await openCentre("设备通知", notices(25));
    await phone.tap("编辑");
    const late = phone.hold(PAGE);
    await phone.scrollToEnd();
    await remove("通知1");
    late.release();
    await phone.pass(50);
    for (let i = 0; i < 2; i++) await phone.scrollToEnd();
    expect(shown()).toEqual(upTo(25, 1));
  });

  test("when all that is shown has been deleted, the rest comes", async () => {
    const { phone, shown, remove } = await openCentre("设备通知", notices(12));
    await phone.tap("编辑");
    for (const i of upTo(10)) await remove(`通知${i}`);
    expect(shown()).toEqual([11, 12]);
  });

  test("quick deletions each take their own row, once; a refused one takes none", async () => {
    const { phone, shown, remove } = await openCentre("设备通知", notices(5));
    await phone.tap("编辑");
    const late = phone.hold(REMOVE);
    for (const content of ["通知1", "通知3", "通知3"]) await remove(content);
    late.release();
    await phone.pass(50);
    expect([shown(), phone.requests(REMOVE).length]).toEqual([[2, 4, 5], 2]);
    phone.answer(REMOVE, { code: 400, message: "不能删除" });
    await remove("通知2");
    expect([shown(), phone.toasts]).toEqual([[2, 4, 5], ["不能删除"]]);
  });

  test("a deletion that ends after the list was opened anew takes its row there", async () => {
    const { phone, remove, shown } = await openCentre("设备通知", notices(3));
    const late = phone.hold(REMOVE);
    await phone.tap("编辑");
    await remove("通知2");
    await phone.tap("返回");
    await phone.tap("设备通知");
    late.release();
    await phone.pass(100);
    expect(shown()).toEqual([1, 3]);
  });

  test("a late page of one category doesn't land in the next", async () => {
    const { phone, shown } = await openCentre(undefined, (world) => world.inbox.tell("标题", "通知1"));
    const late = phone.holdNext(PAGE);
    await phone.tap("设备通知");
    await phone.tap("返回");
    await phone.tap("家庭消息");
    late.release();
    await phone.pass(1000);
    expect([shown(), phone.sees("湖畔小院")]).toEqual([[], true]);
  });
});

describe("an invitation to a home", () => {
  test("is accepted once, also while rows above it go; the user may go there", async () => {
    const { phone, remove } = await openCentre("家庭消息", ({ inbox }) => inbox.expire(inbox.inviteToHome("甲", "乙")));
    const late = phone.hold(CONFIRM);
    await phone.tap("同意");
    await phone.tap("同意");
    await phone.tap("编辑");
    await remove("甲邀请你加入“乙”");
    late.release();
    await phone.pass(50);
    const { id: familyId, name } = phone.world.homes.at(-1)!;
    expect(phone.requests(CONFIRM).map(({ body }) => body)).toEqual([{ familyId, roleType: 1, agree: 1 }]);
    expect([phone.count("同意"), phone.count("已同意"), phone.count("已失效")]).toEqual([0, 2, 1]);
    expect(phone.dialog?.title).toBe("已加入我的家,去看看？");
    await phone.press("查看");
    expect([phone.front, phone.home.name, name]).toEqual(["main", "湖畔小院", "湖畔小院"]);
  });

  test("that has expired meanwhile keeps its button", async () => {
    const { phone, inbox } = await openCentre("家庭消息");
    inbox.expire(inbox.of(3)[0]!);
    await phone.tap("同意");
    expect([phone.toasts, phone.dialog, phone.count("同意")]).toEqual([["邀请已失效"], undefined, 1]);
  });

  test("to one under repair ends in the alert, and the bundle closes all the same", async () => {
    const { phone } = await openCentre("家庭消息", ({ inbox }) => (inbox.of(3)[0]!.home!.isUnderRepair = true));
    await phone.tap("同意");
    await phone.press("查看");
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
    expect([phone.dialog, inbox.of(3)[0]?.status]).toEqual([undefined, 101]);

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
    expect([phone.route.name, phone.dialog]).toEqual(["DeviceSharePage", undefined]);
    await phone.in(GARDEN).tap("同意");
    expect(phone.dialog?.title).toBe("是否要同意分享");
    await phone.press("确认");
    const { batchId } = inbox.of(2)[0]!.share!;
    expect(phone.calls("Qvaliiot.request")).toEqual([["/uc/confirmShare", "1.0.7", { batchId, agree: 1 }]]);
    const { mobileNo: userPhoneNo } = phone.world.user;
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
    if (step === SAVE) phone.answer(step, { code: 400 });
    else phone.hostAnswers(step, { code: 500 });
    await phone.in(GARDEN).tap("同意");
    await phone.press("确认");
    expect([phone.toasts, phone.count("同意"), phone.loading]).toEqual([["同意失败"], 2, undefined]);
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
    for (let i = 0; i < 2; i++) {
      await phone.tap(GARDEN);
      await phone.press("确认");
    }
    expect(phone.toasts).toEqual(["删除失败", "删除成功"]);
    expect(phone.texts).toEqual(["设备分享", "暂无消息"]);
    inbox.inviteToDevice("姐姐", "露台灯");
    await phone.refresh();
    expect([phone.sees("露台灯"), phone.sees("完成")]).toEqual([true, true]);
  });
});

describe("the scene log", () => {
  const DEVICES = "GET /messageCenter/message/:messageId";

  /** One run of each scene, the first on top, four on a day. */
  const runs =
    (...names: string[]) =>
    (world: World) => {
      notices(0)(world);
      for (const [i, name] of [...names.entries()].reverse()) {
        const time = new Date(2024, 2, 9 - Math.floor(i / 4), 23 - i).getTime();
        world.inbox.noteRun(
          world.home.scenes.find((scene) => scene.name === name)!,
          time,
        );
      }
    };

  test("counts runs, not days, and a day goes on in the next page", async () => {
    const { phone, pages } = await openCentre("场景日志", runs(...Array<string>(13).fill("回家")));
    const days = () => phone.texts.filter((text) => text.startsWith("2024"));
    expect([days().length, phone.count("回家"), phone.sees(MORE)]).toEqual([3, 10, true]);
    for (let i = 0; i < 2; i++) await phone.scrollToEnd();
    expect(days()).toEqual(["2024-03-09", "2024-03-08", "2024-03-07", "2024-03-06"]);
    expect([pages(), phone.count("回家"), phone.sees(END)]).toEqual([[1, 2], 13, true]);
  });

  test("holds the scene that the user has run, with the devices that it missed", async () => {
    const phone = await startPhone({ home: (_, world) => notices(0)(world) });
    await phone.open("main");
    await phone.tap("离家");
    await phone.open("mine", { firstPage: "SceneListPage", type: 8 });
    const isOpen = [];
    for (let i = 0; i < 3; i++) {
      await phone.tap("离家");
      isOpen.push(phone.sees("书桌灯"));
    }
    expect([isOpen, phone.requests(DEVICES).length]).toEqual([[true, false, true], 1]);
  });

  test("waits for devices under the tapped run only; a failure leaves it closed", async () => {
    const { phone } = await openCentre("场景日志", runs("离家", "回家", "夜里十一点关灯"));
    await phone.tap("回家");
    phone.answer(DEVICES, { code: 400 });
    await phone.tap("离家");
    expect([phone.count("加载中..."), phone.sees("书桌灯"), phone.requests(DEVICES).length]).toEqual([0, false, 1]);

    phone.answer(DEVICES, { code: 200, result: [{ nickName: "坏灯", failReason: "一二三四五六七八" }] });
    const late = phone.holdNext(DEVICES);
    await phone.tap("离家");
    await phone.tap("夜里十一点关灯");
    expect([phone.count("加载中..."), phone.sees("书桌灯")]).toEqual([1, true]);
    late.release();
    await phone.pass(50);
    const order = ["离家", "坏灯", "一二三四五六", "回家", "书桌灯"];
    expect(phone.texts.filter((text) => order.includes(text))).toEqual(order);
  });
});
