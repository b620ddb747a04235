/*
 * Drives the message centre, the paged lists and the scene log on a simulated phone. Many checks
 * compare the page numbers that were requested with the rows that are shown, because deletions and
 * new messages shift what a page number means in the cloud. Held requests bring answers in late,
 * and a prepared answer stands for a failure or an odd reply.
 */
import { startPhone } from "../../../simulator/driver";
import type { World } from "../../../simulator/home/World";
import { notices, openCentre, PAGE, REMOVE } from "../../../simulator/messageDriver";
import { messagePush } from "../../../simulator/phone/events";

/**
 * The list's last line: the first while more may come, the second once everything is loaded.
 */
const [MORE, END] = ["正在加载...", "已加载完全部数据"];

/**
 * The numbers from 1 to `count` but for those left out: `upTo(5, 1, 3)` gives 2, 4, 5.
 */
const upTo = (count: number, ...without: number[]) =>
  Array.from({ length: count }, (_, i) => i + 1).filter((i) => !without.includes(i));

describe("the centre", () => {
  test("shows each category's newest message, and drops its red point when the user has been there", async () => {
    const { phone } = await openCentre(undefined, (world) => {
      notices(0)(world);
      // Months count from 0, so 2 is March, as in the "03月05日" expected below.
      world.inbox.notify("标题", "水开了", new Date(2024, 2, 5, 8, 9).getTime());
    });
    // Required only now: an import at the top would load the store before `openCentre` runs.
    const { MessageCenterStore } = require("./MessageCenterStore") as typeof import("./MessageCenterStore");
    const unread = () => MessageCenterStore.messageTypeList.value.filter((it) => it.redPointFlag).map((it) => it.type);
    expect(phone.texts).toContain("03月05日  08:09  水开了");
    expect([phone.count("暂无消息"), unread()]).toEqual([3, [5, 3, 2]]);

    await phone.tap("设备分享");
    // The point of type 2 is gone as soon as its page is open. That of type 5 is still there after
    // the return from the detail to the list, and goes on the way back to the centre.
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
    // A failed load shows neither the empty notice nor a toast, but the offer to load again, which
    // is tapped next.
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
    // The type comes as text here. The first push has no title, and the page still shows the
    // category's.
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
    // After the refusal the last line still promises more, so scrolling can ask for the same page
    // again.
    expect([phone.sees(MORE), phone.toasts]).toEqual([true, []]);
    const late = phone.hold(PAGE);
    await phone.scrollToEnd();
    // Page 2 is still held, so this scroll must not ask for it a second time.
    await phone.scrollToEnd();
    late.release();
    await phone.pass(50);
    for (let i = 0; i < 2; i++) await phone.scrollToEnd();
    // Page 2 appears twice for its failure and its repeat. Twenty messages fill two pages exactly,
    // so only a third, empty page tells that the end is reached.
    expect([pages(), shown(), phone.sees(END)]).toEqual([[1, 2, 2, 3], upTo(20), true]);
  });

  test("after a deletion the rest can be reached, and none is skipped", async () => {
    const { phone, pages, shown, remove } = await openCentre("设备通知", notices(15));
    await phone.tap("编辑");
    await remove("通知3");
    for (let i = 0; i < 2; i++) await phone.scrollToEnd();
    // With 通知3 gone, 通知11 moves up to the tenth place, onto page 1. Asking for page 2 at once
    // would skip it, so page 1 is read again, then page 2 brings 12 to 15.
    expect([pages(), shown(), phone.sees(END)]).toEqual([[1, 1, 2], upTo(15, 3), true]);
  });

  test("a page that brings nothing new is followed by the next", async () => {
    const { phone, inbox, pages, shown } = await openCentre("设备通知", notices(12));
    // Ten new messages on top push the ten already shown onto page 2.
    for (let i = 0; i < 10; i++) inbox.notify("标题", "新来的");
    await phone.scrollToEnd();
    // Page 2 holds only known rows, so the same scroll goes on to page 3 for 11 and 12. The new
    // ones aren't shown, as page 1 isn't read again.
    expect([pages(), shown()]).toEqual([[1, 2, 3], upTo(12)]);
  });

  test("a page that crosses a deletion skips nothing", async () => {
    const { phone, shown, remove } = await openCentre("设备通知", notices(25));
    await phone.tap("编辑");
    const late = phone.hold(PAGE);
    await phone.scrollToEnd();
    // The deletion happens while page 2 is on its way. In the cloud 通知11 moves up to page 1, and
    // it must still turn up in the list.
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
    // No scroll is needed: once the ten shown rows are gone, the last two come by themselves.
    expect(shown()).toEqual([11, 12]);
  });

  test("quick deletions each take their own row, once; a refused one takes none", async () => {
    const { phone, shown, remove } = await openCentre("设备通知", notices(5));
    await phone.tap("编辑");
    const late = phone.hold(REMOVE);
    // The second tap on 通知3 comes while its deletion is held, so three taps make two requests.
    for (const content of ["通知1", "通知3", "通知3"]) await remove(content);
    late.release();
    await phone.pass(50);
    expect([shown(), phone.requests(REMOVE).length]).toEqual([[2, 4, 5], 2]);
    phone.answer(REMOVE, { code: 400, message: "不能删除" });
    await remove("通知2");
    // The refused row stays, and the toast carries the cloud's own message.
    expect([shown(), phone.toasts]).toEqual([[2, 4, 5], ["不能删除"]]);
  });

  test("a deletion that ends after the list was opened anew takes its row there", async () => {
    const { phone, remove, shown } = await openCentre("设备通知", notices(3));
    const late = phone.hold(REMOVE);
    await phone.tap("编辑");
    await remove("通知2");
    await phone.tap("返回");
    await phone.tap("设备通知");
    // The list has been left and opened again by now, so the deletion has to find its row by id in
    // the newly loaded list.
    late.release();
    await phone.pass(100);
    expect(shown()).toEqual([1, 3]);
  });

  test("a late page of one category doesn't land in the next", async () => {
    const { phone, shown } = await openCentre(undefined, (world) => world.inbox.notify("标题", "通知1"));
    // Holds the page of the first category until the second one is open. Both use the same store,
    // so the late answer could otherwise fill the wrong list.
    const late = phone.holdNext(PAGE);
    await phone.tap("设备通知");
    await phone.tap("返回");
    await phone.tap("家庭消息");
    late.release();
    await phone.pass(1000);
    expect([shown(), phone.sees("湖畔小院")]).toEqual([[], true]);
  });
});

describe("the scene log", () => {
  const DEVICES = "GET /messageCenter/message/:messageId";

  /** One run of each scene, the first on top, four on a day. */
  const runs =
    (...names: string[]) =>
    (world: World) => {
      notices(0)(world);
      // Noted from last to first, so the first name is noted last.
      for (const [i, name] of [...names.entries()].reverse()) {
        // Indexes 0 to 3 fall on 9 March at 23, 22, 21 and 20 o'clock, index 4 on 8 March at 19.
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
    // The 13 runs fall on days of 4, 4, 4 and 1. The first page takes 10 of them, 4 + 4 + 2, which
    // touches three days.
    expect([days().length, phone.count("回家"), phone.sees(MORE)]).toEqual([3, 10, true]);
    for (let i = 0; i < 2; i++) await phone.scrollToEnd();
    // The third day goes on in page 2 without a second heading, and only the fourth adds one.
    expect(days()).toEqual(["2024-03-09", "2024-03-08", "2024-03-07", "2024-03-06"]);
    expect([pages(), phone.count("回家"), phone.sees(END)]).toEqual([[1, 2], 13, true]);
  });

  test("holds every run, also those of which the cloud gives no id", async () => {
    const ids = [undefined, null, "", "", 0, 0, 7, 7];
    const sceneLogDetails = ids.map((messageId) => ({ messageId, sceneName: "回家" }));
    const { phone } = await openCentre();
    phone.answer(PAGE, { code: 200, result: { data: [{ date: "2024-03-09", sceneLogDetails }] } });
    await phone.tap("场景日志");
    // The six entries without a usable id each keep their row, while the two with id 7 become one:
    // 8 - 1 = 7.
    expect(phone.count("回家")).toBe(ids.length - 1);
  });

  test("isn't at its end after a full page with an empty run in it", async () => {
    // One empty run and nine real ones make a full page of 10. `loadPage` passes the empty one on,
    // so the page isn't taken for a short, last one though only nine rows are drawn.
    const sceneLogDetails = [null, ...Array.from({ length: 9 }, () => ({ sceneName: "回家" }))];
    const { phone } = await openCentre();
    phone.answer(PAGE, { code: 200, result: { data: [{ date: "2024-03-09", sceneLogDetails }] } });
    await phone.tap("场景日志");
    expect([phone.count("回家"), phone.sees(END)]).toEqual([9, false]);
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
    // The first tap fetches and opens, the second closes, and the third opens again from the
    // devices already in the row, so one request is enough.
    expect([isOpen, phone.requests(DEVICES).length]).toEqual([[true, false, true], 1]);
  });

  test("waits for devices under the tapped run only; a failure leaves it closed", async () => {
    const { phone } = await openCentre("场景日志", runs("离家", "回家", "夜里十一点关灯"));
    // A run that succeeded isn't pressable, so this tap sends nothing; the single request counted
    // below belongs to 离家.
    await phone.tap("回家");
    phone.answer(DEVICES, { code: 400 });
    await phone.tap("离家");
    expect([phone.count("加载中..."), phone.sees("书桌灯"), phone.requests(DEVICES).length]).toEqual([0, false, 1]);

    phone.answer(DEVICES, { code: 200, result: [{ nickName: "坏灯", failReason: "一二三四五六七八" }] });
    // Only the request for 离家 is held. The other failed run gets its devices meanwhile, so one
    // indicator and 书桌灯 are on screen together.
    const late = phone.holdNext(DEVICES);
    await phone.tap("离家");
    await phone.tap("夜里十一点关灯");
    expect([phone.count("加载中..."), phone.sees("书桌灯")]).toEqual([1, true]);
    late.release();
    await phone.pass(50);
    // The order proves that each device stands under its own run, and the reason is cut to six
    // characters.
    const titles = ["离家", "坏灯", "一二三四五六", "回家", "书桌灯"];
    expect(phone.texts.filter((text) => titles.includes(text))).toEqual(titles);
  });
});
