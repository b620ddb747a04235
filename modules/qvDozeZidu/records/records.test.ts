/*
 * Drives the records page, the window of an event and the visitor page through a simulated phone
 * and lock, and checks what the screen shows and which requests went out. A test first fills the
 * lock's camera with events, then opens a page by a tap or by a push, and lets time go by with
 * `phone.pass`. To bring about races it holds back an answer, does something that overtakes it,
 * and only then releases it. The helpers that open a page return the phone, and most of them the
 * lock, for the steps that follow.
 */
import { act } from "@testing-library/react-native";
import dayjs from "dayjs";
import { commands, platformCalls, tapNotice } from "../../../simulator/cameraDriver";
import type { Lock } from "../../../simulator/home/lock/Lock";
import { lockNamed, startAtLock, type TestPhone } from "../../../simulator/lockDriver";
import { DozeZiduEventRecordStore } from "./DozeZiduEventRecordStore";

/**
 * In the events below, type 10001 is counted as BELL and type 1 as PRYING; other types don't add
 * to either count.
 */
const [BELL, PRYING] = ["有人按门铃", "有人在撬锁"];
const [MORE, END] = ["正在加载...", "已加载完全部数据"];
const PLATFORM = "Qvaliiot.request";
/**
 * Reads the clock at each call, so it follows both a night that passes within a test and the
 * system time set for the visitor page.
 */
const daysAgo = (days: number) => dayjs().subtract(days, "day");
const eventQueries = (phone: TestPhone) => platformCalls(phone, "event/query");

/** Gives the lock these events alone, newest first: so many of a type, so many days ago. */
function setEvents({ camera }: Lock, ...groups: [count: number, type: number, daysAgo: number, hasClip?: boolean][]) {
  // Replaces the whole list and doesn't sort the groups, so callers give the latest day first. The
  // group's number in the id keeps ids of different groups apart.
  camera.events = groups.flatMap(([count, type, days, hasClip = true], group) =>
    Array.from({ length: count }, (_, i) => {
      // Counts seconds from midnight, so an event stays on its day whatever the hour is now. A
      // count of 3 gives 00:00:03, 00:00:02 and 00:00:01, newest first.
      const time = daysAgo(days)
        .startOf("day")
        .add(count - i, "second")
        .valueOf();
      return { id: `e${group}-${i}`, type, time, hasPicture: true, hasClip, asked: 0 };
    }),
  );
}

/**
 * `before` goes to `startAtLock`, so that events and answers are in place before the tap that
 * opens the records.
 */
async function openRecords(before?: (lock: Lock, phone: TestPhone) => unknown) {
  const { phone, lock } = await startAtLock({ before });
  await phone.tap("门锁记录");
  return { phone, lock };
}

describe("the records", () => {
  test("events come by days and in pages, over the days that are kept", async () => {
    // The first page of 20 takes the 3 rings and 17 of the 19 pryings. The second brings the other
    // 2 and the event of seven days ago; the one of eight days ago gets no heading, as it lies
    // outside the period.
    const { phone } = await openRecords((lock) => setEvents(lock, [3, 10001, 0], [19, 1, 1], [1, 5, 7], [1, 3, 8]));
    expect([phone.count(BELL), phone.count(PRYING), phone.sees(END)]).toEqual([3, 17, false]);
    await phone.scrollToEnd();
    const days = phone.texts.filter((text) => /^(今天|昨天|\d\d月\d\d)$/.test(text));
    expect(days).toEqual(["今天", "昨天", daysAgo(7).format("MM月DD")]);
    expect([phone.count(PRYING), phone.sees(END)]).toEqual([19, true]);
    expect(eventQueries(phone)).toMatchObject([0, 1].map((pageStart) => ({ pageStart, pageSize: 20, eventType: "0" })));
  });

  test("pages whose events are all dropped are read past; an unreadable storage period is three days", async () => {
    const { phone } = await openRecords((lock, itsPhone) => {
      // The 45 events of type 2 aren't listed, yet fill two pages of 20 and part of a third. The
      // prying of three days ago must appear without a scroll, and the ring of four days ago is
      // too old.
      setEvents(lock, [45, 2, 0], [1, 1, 3], [1, 10001, 4]);
      itsPhone.answer("GET /payment/order/queryStorageLifecycle/:iotId/v1", { code: 200, result: "永久" });
    });
    expect([phone.count(PRYING), phone.count(BELL), phone.sees(END)]).toEqual([1, 0, true]);
  });

  test("a failed load offers a retry on either tab, and the log comes in pages", async () => {
    const { phone } = await startAtLock();
    phone.state.network = false;
    await phone.tap("门锁记录");
    phone.state.network = true;
    // The network is back by now, but neither list may recover by itself: each tab has to offer
    // its own retry.
    for (const [tab, row] of [
      ["告警信息", BELL],
      ["全部消息", "指纹开锁"],
    ] as const) {
      await phone.tap(tab);
      // A failed load must not pass for an empty list.
      expect(phone.sees("暂无数据")).toBe(false);
      await phone.tap("重新加载");
      expect(phone.sees(row)).toBe(true);
    }
    // The 54 rows of the log need two further pages after the first: 20, 20 and 14. Each row is
    // counted by its time of day.
    await phone.scrollToEnd();
    await phone.scrollToEnd();
    expect([phone.texts.filter((text) => /^\d\d:\d\d$/.test(text)).length, phone.sees(END)]).toEqual([54, true]);
  });

  test("a further page of the log is told while it loads, and dropped once a refresh has overtaken it", async () => {
    const { phone } = await openRecords();
    await phone.tap("全部消息");
    expect(phone.sees(MORE)).toBe(false);
    // Only the next request is held: page 2, which the scroll asks for. The refresh then gets page
    // 1 at once, while page 2 is still on its way.
    const late = phone.holdNext("GET /v1/devices/:iotId/log");
    await phone.scrollToEnd();
    expect(phone.sees(MORE)).toBe(true);
    await phone.refresh();
    late.release();
    await phone.pass(50);
    await phone.scrollToEnd();
    // The last request is for page 2 again. Had the late answer been added to the refreshed list,
    // the scroll would have gone on to page 3.
    expect(phone.requests("GET /v1/devices/:iotId/log").map(({ query }) => Number(query.pageNum))).toEqual([
      1, 2, 1, 2,
    ]);
  });
});

test("after a night's sleep both lists load anew, up to the present day", async () => {
  const { phone, lock } = await openRecords((it) => setEvents(it, [1, 1, 0]));
  act(() => phone.background());
  // A full day in milliseconds, so the prying that was listed under today now belongs under
  // yesterday, and the new ring and opening fall on the new day.
  await phone.pass(86_400_000);
  lock.camera.see(10001);
  lock.hand.openFromInside();
  act(() => phone.foreground());
  await phone.pass(50);
  // Loading anew on return must not look like a list that the user pulled.
  expect(phone.isRefreshing).toBe(false);
  await phone.pass(500);
  const days = () => phone.texts.filter((text) => /^(今天|昨天|\d\d月\d\d)$/.test(text)).slice(0, 2);
  expect([days(), phone.count(BELL), phone.count(PRYING)]).toEqual([["今天", "昨天"], 1, 1]);
  await phone.tap("全部消息");
  expect([days(), phone.sees("门内开锁")]).toEqual([["今天", "昨天"], true]);
});

test("a full page of the log with an empty row in it isn't the last", async () => {
  const row = { dateStr: "2024-05-01", timeStr: "08:00:00", content: "指纹开锁" };
  // One empty row and 19 real ones make 20. Whether a page is full has to be judged by the rows
  // answered, not by the 19 shown, or the log would end here.
  const data = [null, ...Array.from({ length: 19 }, () => row)];
  const { phone } = await openRecords((_, it) =>
    it.answer("GET /v1/devices/:iotId/log", { code: 200, result: { data } }),
  );
  await phone.tap("全部消息");
  expect([phone.count("指纹开锁"), phone.sees(END)]).toEqual([19, false]);
});

describe("the window of an event", () => {
  const openClip = async () => {
    // The ring has a clip; the prying has a picture only, for the tests that need an event without
    // one.
    const { phone } = await openRecords((lock) => setEvents(lock, [1, 10001, 0], [1, 1, 0, false]));
    await phone.tap(BELL);
    await phone.pass(600);
    return phone;
  };

  test("a clip plays, pauses, seeks, ends, begins again with its sound, and stops at the back key", async () => {
    const phone = await openClip();
    await phone.pass(3000);
    await phone.tap("暂停");
    await phone.pass(3000);
    // The second three seconds pass while paused, so the position stays at 3 of 12 seconds, which
    // is 25 percent.
    expect([phone.sees("00:03"), phone.sees("00:12"), phone.value("播放进度")]).toEqual([true, true, 25]);
    await phone.tap("静音");
    await phone.drag("播放进度", [{ x: 85, y: 20 }]);
    expect([commands(phone, "seekToDuration"), phone.sees("00:06")]).toEqual([[[6]], true]);
    // From second 6 there are 6 seconds left, so 7000 ms reach the end, and position and length
    // both read 00:12.
    await phone.pass(7000);
    expect(phone.count("00:12")).toBe(2);
    await phone.nth(0).tap("播放");
    // Playing again after the end starts at 0 and undoes the earlier mute, so the button offers to
    // mute once more.
    expect([phone.value("播放进度"), phone.videos.views[0]?.isMuted, phone.count("静音")]).toEqual([0, false, 1]);
    await phone.pass(600);
    phone.videos.breakStreams();
    await phone.pass(50);
    expect(phone.sees("加载失败")).toBe(true);
    await phone.back();
    await phone.pass(500);
    // One stop in all, and no video view left: going back closes the window but stays on the page.
    expect([commands(phone, "stop").length, phone.videos.views.length]).toEqual([1, 0]);
    expect(phone.route.name).toBe("DozeZiduDailyRecord");
  });

  test("in the background the clip stops, and its window offers it again, until something lies above the page", async () => {
    const phone = await openClip();
    await phone.pass(3000);
    act(() => phone.background());
    await phone.pass(1000);
    expect(commands(phone, "stop")).toHaveLength(1);
    act(() => phone.foreground());
    await phone.nth(0).tap("播放");
    // The clip starts over instead of going on from second 3, hence 00:02 after 2600 ms.
    await phone.pass(2600);
    expect(phone.sees("00:02")).toBe(true);

    // A page that opens over this one closes the window for good, whether it comes while the app
    // is in the background or by plain navigation, as further down.
    act(() => phone.background());
    await phone.open("mine");
    await phone.back();
    await phone.pass(500);
    expect([phone.route.name, phone.count("播放进度")]).toEqual(["DozeZiduDailyRecord", 0]);
    await phone.tap(BELL);
    await phone.navigate("LockSetPage");
    await phone.back();
    await phone.pass(500);
    expect([phone.route.name, phone.count("播放进度")]).toEqual(["DozeZiduDailyRecord", 0]);
  });

  test("a clip and a picture go to the album, which on a new Android needs no permission", async () => {
    const phone = await openClip();
    // With the permission denied both files must still reach the album.
    phone.state.permissions.photos = false;
    await phone.tap("下载");
    expect(phone.loading).toBe("正在获取");
    await phone.pass(3100);
    expect(phone.loading).toBe("正在下载");
    // Closing the window doesn't end the download: its toast is among the two expected at the end.
    await phone.tap("关闭");
    await phone.pass(500);
    await phone.tap(PRYING);
    expect([phone.count("抓拍图片"), phone.count("静音")]).toEqual([1, 0]);
    await phone.tap("下载");
    await phone.pass(500);
    expect(phone.videos.album.map((name) => name.split(".")[1])).toEqual(["mp4", "png"]);
    expect([phone.toasts, phone.loading]).toEqual([["保存成功", "保存成功"], undefined]);
  });

  // The last number is how often the file is asked for within 20 seconds. An error ends it at the
  // first query, while a file stuck at 50 is asked for 6 times and a silent platform 15 times.
  // When saving fails the file was there, so the toast is another.
  test.each<[string, (phone: TestPhone) => unknown, string, number]>([
    [
      "is never ready",
      (it) => it.hostAnswers(PLATFORM, () => ({ code: 200, result: { progress: 50 } })),
      "获取失败",
      6,
    ],
    ["can't be asked for", (it) => it.hostAnswers(PLATFORM, new Error("超时")), "获取失败", 1],
    ["gets no answer", (it) => it.hold(PLATFORM), "获取失败", 15],
    ["can't be saved", (it) => it.hostAnswers("Album.save", new Error("满")), "保存失败", 3],
  ])("a clip's file that %s fails", async (_, trouble, toast, queries) => {
    const phone = await openClip();
    // Trouble starts only once the window is open, so the list and the clip themselves load as
    // usual.
    trouble(phone);
    await phone.tap("下载");
    await phone.pass(20_000);
    expect([phone.toasts, phone.loading]).toEqual([[toast], undefined]);
    expect(platformCalls(phone, "cloudfile/get")).toHaveLength(queries);
  });
});

describe("the visitor page", () => {
  const dayName = (days: number) => daysAgo(days).format("M月D日");
  beforeEach(() => {
    // in the middle of a month to come, so that the calendar's three days lie in one
    jest.useFakeTimers();
    // Works only on fake timers, so they are switched on first. With the 15th as today, two and
    // three days ago are the 13th and the 12th.
    jest.setSystemTime(dayjs().add(1, "month").date(15).hour(12).valueOf());
  });

  async function openByPush() {
    const { phone } = await startAtLock();
    const lock = lockNamed(phone, "邻居家门锁");
    // Has to come before `see`, since it replaces the list. Today then holds one ring and the one
    // prying that `see` adds, and two days ago holds 2 rings and 3 pryings.
    setEvents(lock, [1, 10001, 0], [2, 10001, 2], [3, 1, 2]);
    lock.camera.see(1);
    await tapNotice(phone);
    return { phone, lock };
  }

  test("a push shows its own lock's day; day and type combine; back leads to that lock's home page", async () => {
    const { phone, lock } = await openByPush();
    expect([phone.count(BELL), phone.count(PRYING)]).toEqual([1, 1]);
    await phone.tap("全部消息");
    await phone.tap("按门铃");
    await phone.pass(500);
    await phone.tap(daysAgo(0).format("YYYY-MM-DD"));
    await phone.tap(dayName(2));
    // Three days ago has no events, so this tap must leave the 13th chosen, as the heading checked
    // next shows.
    await phone.tap(dayName(3));
    expect(phone.texts).toContain(daysAgo(2).format("YYYY年MM月DD日星期") + "日一二三四五六"[daysAgo(2).day()]);
    await phone.tap("确定");
    expect([phone.count(BELL), phone.count(PRYING)]).toEqual([2, 0]);
    await phone.tap("返回");
    await phone.pass(1000);
    expect(phone.route).toMatchObject({ name: "DozeZiduDetailPage", params: { iotId: lock.device.iotId } });
    expect([phone.sees("已上锁"), phone.state.screenStaysOn]).toEqual([true, false]);
  });

  test("an event without an id is listed with its picture, and no clip is asked for", async () => {
    const { phone } = await openByPush();
    // Opening the page has already asked for clips, so the check compares with this count and not
    // with zero.
    const asked = platformCalls(phone, "getbyeventid").length;
    const eventList = [{ eventId: null, eventType: 1, eventPicUrl: "door.jpg", eventTime: null }];
    phone.hostAnswers(PLATFORM, { code: 200, result: { eventList } });
    await phone.refresh();
    expect([phone.count(PRYING), phone.count(BELL), platformCalls(phone, "getbyeventid").length]).toEqual([
      1,
      0,
      asked,
    ]);
  });

  test("while a pulled list loads, its indicator turns; another type ends the look-up", async () => {
    const { phone } = await openByPush();
    const clipQueries = () => platformCalls(phone, "getbyeventid").length;
    const asked = clipQueries();
    const late = phone.holdNext(PLATFORM);
    await phone.refresh();
    expect(phone.isRefreshing).toBe(true);
    await phone.tap("全部消息");
    await phone.tap("按门铃");
    late.release();
    await phone.pass(500);
    expect([phone.count(BELL), phone.count(PRYING), phone.isRefreshing]).toEqual([1, 0, false]);
    // The one new query is for the ring in the filtered list. The overtaken list held a ring and a
    // prying, and its clips must not be looked up any more.
    expect(clipQueries()).toBe(asked + 1);
  });

  test("late answers for another day or month change nothing", async () => {
    const { phone, lock } = await openByPush();
    // With 25 rings today a second page remains, which the scroll asks for and the first hold
    // keeps back.
    setEvents(lock, [25, 10001, 0], [3, 1, 2]);
    await phone.refresh();
    const late = [phone.holdNext(PLATFORM)];
    await phone.scrollToEnd();
    await phone.tap(daysAgo(0).format("YYYY-MM-DD"));
    // Holds the query for the month before; its answer comes when the present month is on show
    // again and must not replace that month's days.
    late.push(phone.holdNext(PLATFORM));
    await phone.tap("上个月");
    await phone.tap("下个月");
    late[1]!.release();
    await phone.pass(50);
    expect(DozeZiduEventRecordStore.hasVideoTime.value).toEqual(
      [2, 0].map((days) => daysAgo(days).format("YYYY-MM-DD")),
    );
    await phone.tap(dayName(2));
    await phone.tap("确定");
    // Page 2 of today's rings arrives after the 13th was chosen and must add nothing to its 3
    // pryings.
    late[0]!.release();
    await phone.pass(50);
    expect([phone.count(BELL), phone.count(PRYING), phone.sees(END)]).toEqual([0, 3, true]);
  });
});
