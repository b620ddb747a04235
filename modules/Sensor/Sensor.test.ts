/*
 * Drives the sensor panel through a simulated phone and home, and checks what the user sees and
 * which requests go out. Most tests begin with openSensor, which walks from the main page to one
 * sensor's panel; then they change the sensor, the network or the answers, let simulated time
 * pass, and look at the texts. The later tests turn to the log, its pages and its reloading after
 * sleep. Order matters throughout: an answer or a hold has to be set before the step that sends
 * the request, and time must pass before a result is looked for.
 */
import dayjs from "dayjs";
import { runInAction } from "mobx";
import { startPhone } from "../../simulator/driver";
import { propertiesPush } from "../../simulator/phone/events";
import type { ThingPropertyMap } from "../base/host/types";

/**
 * Reaches the panel the way a user does, by tapping. The options go to startPhone, so a home can
 * be arranged before the panel opens.
 */
const openSensor = async (name: string, options?: Parameters<typeof startPhone>[0]) => {
  const phone = await startPhone(options);
  await phone.open("main");
  await phone.tap("设备");
  await phone.tap(`${name}详情`);
  const sensor = phone.home.device(name);
  // Lets 50 ms pass after the report, so that a caller can look at the panel at once.
  const report = async (properties: ThingPropertyMap) => {
    sensor.report(properties);
    await phone.pass(50);
  };
  return { phone, sensor, report };
};

/**
 * One key serves both to replace the answer to this request and to hold it back.
 */
const RECORD = "GET /v3/devices/:iotId/purpose";
const TAMPERED = "触发防拆报警";

// Each row is a sensor and its reports in order, all on one open panel, so a line may depend on
// earlier reports. For the smoke alarm, SmokeStatus 1 outranks tampering, and DismantleStatus 0
// leaves the alarm standing; once SmokeStatus is 0, DismantleStatus decides. The door never
// reports DismantleStatus 0, yet a later DoorStatus of 1 replaces the tamper line, and a report of
// the battery alone changes nothing.
test.each<[string, ...[ThingPropertyMap, string][]]>([
  ["燃气报警器", [{ GasStatus: 1 }, "触发警报"], [{ GasStatus: 0 }, "设备正常"]],
  ["声光报警器", [{ SoundLightSwitch: 1 }, "触发警报"], [{ SoundLightSwitch: 0, DismantleStatus: 1 }, TAMPERED]],
  ["水槽漏水传感器", [{ WatervolumeStatus: 1 }, "检测到漏水"], [{ WatervolumeStatus: 0 }, "无水状态"]],
  [
    "烟雾报警器",
    [{ SmokeStatus: 1, DismantleStatus: 1 }, "触发报警"],
    [{ DismantleStatus: 0 }, "触发报警"],
    [{ SmokeStatus: 0, DismantleStatus: 1 }, TAMPERED],
    [{ DismantleStatus: 0 }, "设备正常"],
  ],
  ["走廊人体传感器", [{ HumanActivity: 1 }, "有人移动"], [{ HumanActivity: 0 }, "无人移动"]],
  [
    "入户门",
    [{ DismantleStatus: 1, DoorStatus: 0 }, TAMPERED],
    [{ DoorStatus: 1 }, "打开"],
    [{ BatteryPercent: 3 }, "打开"],
  ],
])("the panel of %s says how it is", async (name, ...reports) => {
  const { phone, report } = await openSensor(name);
  for (const [properties, text] of reports) {
    await report(properties);
    expect(phone.sees(`当前状态：${text}`)).toBe(true);
  }
});

test("a press of the SOS button is an event that comes and goes", async () => {
  const { phone, sensor } = await openSensor("奶奶的呼叫按钮");
  // StatusCode 1 must bring the line and 0 must take it away; the same text is looked for both
  // times.
  for (const StatusCode of [1, 0]) {
    sensor.raise("SOS", { StatusCode });
    await phone.pass(50);
    expect(phone.sees("当前状态：触发按钮")).toBe(StatusCode === 1);
  }
});

test("a climate sensor has neither a status nor a log", async () => {
  const { phone } = await openSensor("儿童房温湿度");
  expect(phone.sees("电量 74%")).toBe(true);
  expect(phone.sees("当前状态")).toBe(false);
  expect(phone.sees("日志")).toBe(false);
});

test("a sensor that the cloud can't reach tells its state by mesh, and the cloud learns its battery level", async () => {
  // Unreachable for the cloud, but awake, so that it can still answer over the mesh.
  const offline = { online: false, awake: true };
  const { phone, sensor } = await openSensor("入户门", {
    home: (home) => void Object.assign(home.device("入户门"), offline),
  });
  await phone.pass(1000);
  expect(phone.sees("当前状态：关闭")).toBe(true);
  // toMatchObject compares the length of arrays too, so this also proves that the battery level is
  // sent just once.
  expect(phone.requests("POST /v1/dc/devices/:iotId/thing/property")).toMatchObject([
    { params: { iotId: sensor.iotId }, body: { identifier: "BatteryPercent", value: 88 } },
  ]);
});

test("coming back to the app asks an offline sensor over the mesh again, and never replays the cloud's stale copy", async () => {
  const { phone, sensor } = await openSensor("烟雾报警器", {
    home(home) {
      const alarm = home.device("烟雾报警器");
      alarm.awake = true;
      alarm.setOnline(false);
      alarm.report({ SmokeStatus: 1, BatteryPercent: 40 });
    },
  });
  await phone.pass(1000);
  phone.background();
  // no report tells of it while the phone sleeps
  runInAction(() => sensor.properties.set("BatteryPercent", 39));
  phone.foreground();
  await phone.pass(1000);
  // The smoke alarm survives the sleep, and 39 can come only from asking the sensor anew, as 40
  // was the last value reported.
  expect([phone.sees("当前状态：触发报警"), phone.sees("电量 39%")]).toEqual([true, true]);
  const told = phone.requests("POST /v1/dc/devices/:iotId/thing/property");
  // One message for each mesh answer, in order: 40 from opening the panel, 39 from coming back.
  expect(told).toMatchObject([40, 39].map((value) => ({ body: { value } })));
});

test("a door contact that is asked over the mesh tells of tampering, though the door's state is answered later", async () => {
  const { phone } = await openSensor("入户门", {
    home(home) {
      const door = home.device("入户门");
      door.awake = true;
      door.setOnline(false);
      door.report({ DismantleStatus: 1 });
    },
  });
  // Unlike a door state that is pushed later, one that arrives in the same round of mesh answers
  // must not replace the tamper line.
  await phone.pass(1000);
  expect(phone.sees(`当前状态：${TAMPERED}`)).toBe(true);
});

test("the record that is loaded on coming back to the app takes back nothing that was pushed meanwhile", async () => {
  const { phone, sensor, report } = await openSensor("烟雾报警器");
  // Contradicts what happens in both halves of the test: SmokeStatus 0 against a pushed 1, and
  // ONLINE against a sensor that has gone offline.
  const stale = { code: 200, result: { status: "ONLINE", properties: { SmokeStatus: 0, DismantleStatus: 0 } } };
  phone.answer(RECORD, stale);
  // The hold must be in place before the phone comes to the foreground, or the record would arrive
  // ahead of the push and prove nothing.
  const cloud = phone.hold(RECORD);
  phone.background();
  phone.foreground();
  await report({ SmokeStatus: 1 });
  cloud.release();
  await phone.pass(100);
  expect(phone.sees("当前状态：触发报警")).toBe(true);

  // Second half: now the connection changes while the record is held. The late ONLINE must not
  // hide that the sensor is offline, and the alarm must stay.
  phone.answer(RECORD, stale);
  const again = phone.hold(RECORD);
  phone.background();
  phone.foreground();
  sensor.setOnline(false);
  await phone.pass(100);
  again.release();
  await phone.pass(100);
  expect([phone.sees("当前状态：触发报警"), phone.sees("设备未连接")]).toEqual([true, true]);
});

test("a record whose properties are null gives a panel without a status", async () => {
  // Opens the panel directly by its route, since the answer has to be replaced before the record
  // is first loaded. The log entry still shows, though there is no status.
  const phone = await startPhone();
  phone.answer(RECORD, { code: 200, result: { status: "ONLINE", properties: null } });
  await phone.open("Sensor", { iotId: phone.home.device("入户门").iotId, globalProductId: 68 });
  expect([phone.sees("日志"), phone.sees("当前状态")]).toEqual([true, false]);
});

test("a value of null is no value: it ends no alarm", async () => {
  const { phone, report } = await openSensor("燃气报警器");
  await report({ GasStatus: 1 });
  // Pushes the null straight to the phone. Only a real 0 would turn the line to normal, so the
  // alarm must still show.
  phone.raise(propertiesPush(phone.home.device("燃气报警器"), { GasStatus: null }));
  await phone.pass(50);
  expect(phone.sees("当前状态：触发警报")).toBe(true);
});

test("the next sensor shows no battery badge of the one before", async () => {
  const { phone } = await openSensor("入户门");
  // Makes sure that there is a badge to leave behind; the gas alarm's kind, 61, lists no
  // BatteryPercent of its own.
  expect(phone.sees("电量")).toBe(true);
  await phone.tap("返回");
  await phone.tap("燃气报警器详情");
  expect([phone.sees("设备正常"), phone.sees("电量")]).toEqual([true, false]);
});

test("a line of the log may lack its time", async () => {
  const { phone } = await openSensor("入户门");
  const data = [{ dateStr: null, timeStr: null, content: "门已打开" }];
  phone.answer("GET /v1/devices/:iotId/log", { code: 200, result: { data } });
  await phone.tap("日志");
  expect(phone.sees("门已打开")).toBe(true);
});

test("the log grows while it is scrolled, and begins anew when it is pulled down", async () => {
  const { phone, sensor, report } = await openSensor("入户门");
  await phone.tap("日志");
  expect(phone.sees("今天")).toBe(true);
  expect(phone.sees("正在加载")).toBe(true);
  await phone.scrollToEnd();
  await phone.scrollToEnd();
  expect(phone.sees("已加载完全部数据")).toBe(true);
  await phone.scrollToEnd();
  // The page numbers of all log requests so far, as texts, because they come from the query.
  const pages = () => phone.requests("GET /v1/devices/:iotId/log").map(({ query }) => query.pageNum);
  // 47 lines at 20 a page make three pages: 20, 20 and 7. Opening loads the first and two scrolls
  // the others; the third scroll finds the log complete and asks for nothing.
  expect(sensor.log).toHaveLength(47);
  expect(pages()).toEqual(["1", "2", "3"]);

  await report({ DoorStatus: 1 });
  await phone.refresh();
  // Pulling down asks for page 1 alone and brings back the loading footer, so the log can grow
  // again.
  expect(pages()).toEqual(["1", "2", "3", "1"]);
  expect(phone.sees("正在加载")).toBe(true);
});

test("after a night's sleep the log tells the new day, and the user finds his place in it", async () => {
  const { phone } = await openSensor("入户门");
  // Counts log lines by their HH:mm texts.
  const rows = () => phone.texts.filter((text) => /^\d\d:\d\d$/.test(text)).length;
  await phone.tap("日志");
  await phone.scrollToEnd();
  phone.background();
  await phone.pass(24 * 3_600_000);
  phone.foreground();
  await phone.pass(100);
  // A full day later, the lines of today stand under yesterday. Both loaded pages are still there,
  // 2 × 20 = 40 lines, so the scroll position keeps its meaning.
  expect([phone.sees("今天"), phone.sees("昨天"), rows()]).toEqual([false, true, 40]);
});

const PAGE = "GET /v1/devices/:iotId/log";

type Phone = Awaited<ReturnType<typeof startPhone>>;

// Each row has the end of a sentence, the steps, and the page numbers expected in the order of
// asking. The leading 1 is the opening of the log. In the second row, page 2 is lost in sleep and
// asked for again, then pages 1 and 2 are loaded afresh: 1, 2, 2, 1, 2.
test.each<[string, (phone: Phone, sleep: () => Promise<void>) => Promise<void>, number[]]>([
  [
    "asked for on waking goes before the news, whose first answer comes too late",
    async (phone, sleep) => {
      // Holds are taken in the order of the requests: the first catches page 1, asked for on
      // waking, the second the page that scrolling asks for.
      const [news, page] = [phone.holdNext(PAGE), phone.holdNext(PAGE)];
      await sleep();
      await phone.scrollToEnd();
      news.release();
      await phone.pass(50);
      page.release();
    },
    [1, 1, 2, 1, 2],
  ],
  [
    "under way when the phone fell asleep is asked for again, before the news",
    async (phone, sleep) => {
      const lost = phone.holdNext(PAGE);
      await phone.scrollToEnd();
      await sleep();
      lost.release();
    },
    [1, 2, 2, 1, 2],
  ],
  [
    "that had failed follows the news",
    async (phone, sleep) => {
      phone.answer(PAGE, { code: 500 });
      await phone.scrollToEnd();
      await sleep();
    },
    [1, 2, 1, 2],
  ],
])("a page of a log %s", async (_, scrollAndSleep, pages) => {
  const { phone, sensor } = await openSensor("入户门");
  await phone.tap("日志");
  await scrollAndSleep(phone, async () => {
    phone.background();
    // Tampering is reported during the sleep, so the log has news when the phone wakes.
    sensor.report({ DismantleStatus: 1 });
    await phone.pass(60_000);
    phone.foreground();
    await phone.pass(50);
  });
  await phone.pass(100);
  const times = sensor.log.slice(0, 40).map(({ time }) => dayjs(time).format("HH:mm"));
  // The lines shown must be the first 40 of the sensor's log in the same order, so none is doubled
  // or missing where two pages meet.
  expect(phone.texts.filter((text) => /^\d\d:\d\d$/.test(text))).toEqual(times);
  expect(phone.requests(PAGE).map(({ query }) => Number(query.pageNum))).toEqual(pages);
});

const failure = { code: 500 };
/**
 * Twenty lines fill a page; their time matches the pattern by which lines are counted.
 */
const full = { code: 200, result: { data: Array(20).fill({ dateStr: "2024-05-01", timeStr: "08:00", content: "" }) } };

test("a page that the user has asked for ends the log by failing", async () => {
  const { phone } = await openSensor("入户门");
  await phone.tap("日志");
  // The failure is set after the first page has come, so it meets the page that scrolling asks
  // for.
  phone.answer(PAGE, failure);
  await phone.scrollToEnd();
  expect(phone.sees("已加载完全部数据")).toBe(true);
});

test.each([
  ["the news fails too", [failure, failure]],
  ["it fails once more after the news", [failure, full, failure]],
])("a page that the log asks for again by itself doesn't end it by failing, also if %s", async (_, answers) => {
  const { phone } = await openSensor("入户门");
  await phone.tap("日志");
  // Page 2 is never released, so it is still under way when the phone falls asleep and has to be
  // asked for again.
  phone.holdNext(PAGE);
  await phone.scrollToEnd();
  phone.background();
  await phone.pass(60_000);
  for (const answer of answers) phone.answer(PAGE, answer);
  phone.foreground();
  await phone.pass(100);
  // Two requests precede the sleep, pages 1 and 2; after it, each prepared answer is used by one
  // request. With three answers that makes five. The footer still promises more.
  expect([phone.requests(PAGE).length, phone.sees("正在加载")]).toEqual([2 + answers.length, true]);
  // The log must still be able to go on: one more scroll brings page 2, and 40 lines stand there.
  await phone.scrollToEnd();
  expect(phone.texts.filter((text) => /^\d\d:\d\d$/.test(text))).toHaveLength(40);
});

test("a log that didn't come isn't an empty one, and comes when asked again", async () => {
  const { phone } = await openSensor("入户门");
  phone.state.network = false;
  await phone.tap("日志");
  // A failed load must not claim that there is no data; it offers to load again instead.
  expect(phone.sees("暂无数据")).toBe(false);
  phone.state.network = true;
  await phone.tap("加载失败 重新加载");
  expect(phone.sees("今天")).toBe(true);
});
