import { LockDetailStore } from "../core/LockDetailStore";
import { LINKED, sentTo, startAtLock, type TestPhone, WOKEN } from "../../../simulator/lockDriver";

const EXTEND = "GET /v4/doorlocks/queryExtendInfo/:iotId";
const SAVE = "POST /v4/doorlocks/saveExtendInfo/:iotId";
const refusal = { code: 400, message: "不行" };
const TRANSPORTS = ["bluetooth", "cloud"] as const;

async function startAtSettings(options?: Parameters<typeof startAtLock>[0]) {
  const started = await startAtLock(options);
  await started.phone.tap("更多");
  await started.phone.tap("门锁设置");
  await started.phone.pass(1000);
  return started;
}

const steps =
  (...taps: string[]) =>
  async (phone: TestPhone) => {
    for (const text of taps) await phone.tap(text);
  };

const isOn = (row: string) => (phone: TestPhone) => phone.value(row);

/** Each kind of change: how it is made, what the screen says of it, and the lock's property before and after. */
const CHANGES = [
  ["a switch", steps("防拆检测"), isOn("防拆检测"), "DismantleCheck", 1, 0],
  ["double verification", steps("双重验证"), isOn("双重验证"), "DoubleVerification", 0, 1],
  ["the administrator's gate", steps("管理员密码验证"), isOn("管理员密码验证"), "AdminAuthorize", 0, 1],
  ["the night mode", steps("夜间模式", "确定"), isOn("夜间模式"), "NightMode", 0, 1],
  ["a volume", steps("声音与音量", "门铃音音量", "低音"), isOn("低音"), "DoorbellVolume", 3, 1],
  [
    "a time on a wheel",
    async (phone: TestPhone) => {
      await phone.tap("自动上锁时间设置");
      await phone.set("自动上锁时间设置", 3);
      await phone.tap("确认");
    },
    (phone: TestPhone) => phone.in("自动上锁时间设置").texts.join(),
    "AutoLockSet",
    5,
    15,
  ],
] as const;

describe.each(TRANSPORTS)("over %s", (transport) => {
  test.each(CHANGES)(
    "%s shows as changed only once the lock has taken it",
    async (_what, make, shown, id, old, wanted) => {
      const { phone, lock } = await startAtSettings({ transport });
      const tries = [];
      for (const course of ["refuses", "silent", "obeys"] as const) {
        if (tries.length > 0) {
          // from the top again
          await phone.navigate("LockMorePage");
          await phone.pass(LINKED);
          await phone.tap("门锁设置");
          await phone.pass(LINKED);
        }
        lock.nextChange = course;
        const toasts = phone.toasts.length;
        await make(phone);
        await phone.pass(WOKEN + 6000);
        expect(phone.loading).toBeUndefined();
        tries.push({ shown: shown(phone), held: lock.value(id), toast: phone.toasts.slice(toasts).join() });
      }
      const [refused, unanswered, obeyed] = tries;
      expect(refused).toMatchObject({ held: old, toast: expect.stringMatching(/^设置失败/) });
      expect(unanswered).toEqual({ shown: refused!.shown, held: old, toast: "设置失败" });
      expect(obeyed).toMatchObject({ held: wanted, toast: transport === "cloud" ? "设置成功" : "" });
      expect(obeyed!.shown).not.toEqual(refused!.shown);
    },
  );
});

test("a linked lock's settings are read from it, and not from the cloud's old copy", async () => {
  const { phone } = await startAtSettings({
    before({ device }) {
      device.online = false;
      device.report({
        AntiTouchMode: 1,
        NightMode: 1,
        NightModeStartAndEndTime: { StartTime: "23:00", EndTime: "05:00" },
      });
    },
  });
  expect([phone.value("防误触模式"), phone.sees("23:00-05:00"), phone.loading]).toEqual([true, true, undefined]);
});

test("the administrator is verified once a link, and nothing goes out without him", async () => {
  const { phone, lock } = await startAtSettings({ before: ({ device }) => device.report({ AdminAuthorize: 1 }) });
  const writes = () => sentTo(phone, lock).filter(({ AntiTouchMode = 255 }) => AntiTouchMode !== 255);
  await steps("防误触模式", "取消", "防误触模式", "确定")(phone);
  expect(phone.loading).toBe("开始验证管理员");
  lock.hand.presentFinger("妈妈的食指");
  await phone.pass(100);
  expect([phone.toasts, writes(), lock.isLocked]).toEqual([["验证失败"], [], true]);

  await steps("防误触模式", "确定")(phone);
  lock.hand.verifyAdministrator();
  await phone.pass(200);
  await phone.tap("防误触模式");
  expect(writes()).toEqual([{ AntiTouchMode: 1 }, { AntiTouchMode: 0 }]);

  lock.dropLink();
  await phone.pass(3000 + LINKED);
  await phone.tap("防误触模式");
  expect(phone.dialog?.title).toBe("验证管理员");

  // the transport was chosen with the gate: the cloud is no way around it
  lock.dropLink();
  await phone.pass(100);
  await phone.press("确定");
  await phone.pass(WOKEN);
  expect([writes().length, phone.calls("Qvaliiot.invokeService")]).toEqual([2, []]);
});

test("through the cloud the lock is woken first; one that stays silent is tried after ten seconds, and only once", async () => {
  const { phone, lock } = await startAtSettings({ transport: "cloud", before: (it) => (it.isDeaf = true) });
  await steps("省电模式", "省电模式")(phone);
  lock.device.report({ LowPowerState: "0" });
  await phone.pass(9000);
  expect([phone.loading, phone.calls("Qvaliiot.setProperties")]).toEqual(["正在设置", []]);
  await phone.pass(2000);
  expect(phone.calls("Qvaliiot.setProperties")).toEqual([[lock.device.iotId, { PowerSaveMode: 1 }]]);
  expect([phone.toasts, phone.value("省电模式")]).toEqual([["设置失败"], false]);

  lock.device.setOnline(false);
  await phone.tap("省电模式");
  expect([phone.toasts.length, phone.calls("Qvaliiot.setProperties").length]).toEqual([2, 1]);
});

test("a lock with one kind of key says why it refuses double verification", async () => {
  const { phone } = await startAtSettings({ transport: "cloud", before: ({ keys }) => keys.all.splice(1) });
  await phone.tap("双重验证");
  await phone.pass(WOKEN);
  expect(phone.toasts).toEqual(["设置失败，请添加新开锁方式"]);
});

test("switches that are on without known hours show none, and a value outside its list starts the wheel on the first", async () => {
  const { phone, lock } = await startAtSettings({
    transport: "cloud",
    before({ device, records }) {
      device.report({ NightMode: 1, AutoLockSet: 7 });
      device.properties.delete("NightModeStartAndEndTime");
      records.extendInfo.messagePush = 1;
    },
  });
  await phone.tap("消息通知");
  expect([phone.value("夜间模式"), phone.value("消息推送"), phone.sees("-")]).toEqual([true, true, false]);
  await steps("自动上锁时间设置", "确认")(phone);
  await phone.pass(WOKEN);
  expect(lock.value("AutoLockSet")).toBe(0);
});

test("what only the cloud keeps: no switch before it is loaded, and none that moves without the cloud", async () => {
  const { phone, lock } = await startAtSettings({ before: (_lock, it) => it.answer(EXTEND, refusal) });
  expect([phone.sees("实时查看"), phone.sees("防拆检测")]).toEqual([false, true]);
  await phone.tap("加载失败 重新加载");

  phone.answer(SAVE, refusal);
  await steps("实时查看", "确定")(phone);
  expect([phone.value("实时查看"), phone.toasts]).toEqual([true, ["设置失败"]]);

  await steps("消息通知", "消息推送")(phone);
  await phone.set("开始时间", 8);
  await phone.tap("确定");
  await phone.pass(500);
  expect(phone.requests(SAVE).map(({ body }) => body)).toEqual([
    { realTimeVideo: 0 },
    { messagePush: 1, messagePushStartTime: "08:00", messagePushEndTime: "23:00" },
  ]);
  expect(phone.sees("08:00-23:00")).toBe(true);

  await steps("人体感应设置", "报警模式")(phone);
  await phone.set("报警模式", 0);
  await phone.tap("确认");
  await phone.pass(500);
  expect([lock.records.triggerType, phone.sees("照片")]).toEqual([0, true]);
});

test("two changes that the cloud accepts at once both stay", async () => {
  const { phone } = await startAtSettings();
  await phone.tap("消息通知");
  const late = phone.hold(SAVE);
  await steps("门铃消息通知", "逗留录像通知")(phone);
  late.release();
  await phone.pass(500);
  expect([phone.value("门铃消息通知"), phone.value("逗留录像通知")]).toEqual([false, true]);
});

test("a refusal is told also of a setting whose value wasn't known; a double tap asks for the administrator once", async () => {
  const { phone, lock } = await startAtLock({
    before({ device }) {
      device.properties.delete("AntiTouchMode");
      device.report({ AdminAuthorize: 1 });
    },
  });
  await steps("更多", "门锁设置")(phone);
  await phone.pass(1000);
  lock.device.properties.set("AntiTouchMode", 0);
  await phone.doubleTap("防误触模式");
  await phone.press("确定");
  lock.nextChange = "refuses";
  lock.hand.verifyAdministrator();
  await phone.pass(500);
  expect([phone.dialog, phone.toasts, phone.value("防误触模式")]).toEqual([undefined, ["设置失败"], false]);
});

test("the late reply about a setting doesn't pass for that of the next try", async () => {
  const { phone, lock } = await startAtSettings();
  lock.replyMs = 4000;
  await phone.tap("双重验证");
  lock.replyMs = 30;
  await phone.pass(3200);
  lock.nextChange = "silent";
  await phone.tap("双重验证");
  await phone.pass(5000);
  expect([phone.toasts, phone.value("双重验证"), lock.value("DoubleVerification")]).toEqual([
    ["设置失败", "设置失败"],
    true,
    1,
  ]);
});

test("the night mode stays off once the user was told that its hours have failed", async () => {
  const { phone, lock } = await startAtSettings();
  lock.replyMs = 4000;
  await steps("夜间模式", "确定")(phone);
  await phone.pass(10_000);
  expect([phone.toasts, phone.value("夜间模式"), lock.value("NightMode")]).toEqual([["设置失败"], false, 0]);
});

test("a setting that a lock without Wi-Fi has taken late shows, and the next change asks for the administrator", async () => {
  const { phone, lock } = await startAtSettings({ before: ({ device }) => device.setOnline(false) });
  lock.replyMs = 4000;
  await phone.tap("管理员密码验证");
  await phone.pass(5000);
  expect([phone.toasts, phone.value("管理员密码验证")]).toEqual([["设置失败"], true]);
  lock.replyMs = 30;
  await phone.tap("防拆检测");
  expect(phone.dialog?.title).toBe("验证管理员");
});

test("reading the lock's settings draws no row anew if the lock says nothing new", async () => {
  const { phone, lock } = await startAtSettings();
  const { properties } = LockDetailStore;
  await phone.back();
  await phone.tap("门锁设置");
  await phone.pass(1000);
  expect(sentTo(phone, lock).at(-1)).toEqual({ GetNightModeStartAndEndTime: {} });
  expect(LockDetailStore.properties).toBe(properties);
});
