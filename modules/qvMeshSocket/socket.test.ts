/*
 * Operates the socket panel on a simulated phone, with sockets reached through the cloud or over
 * the mesh. `openSocket` opens the panel and hands back the phone and the device, so a test can
 * compare what the card shows with what the socket really holds. Writes and reads are held back,
 * refused or answered late, to see which value the card ends up with.
 */
import { startPhone } from "../../simulator/driver";

const WRITE = "PUT /v1/dc/setDeviceProperty/:iotId";

async function openSocket(name: string, options?: Parameters<typeof startPhone>[0]) {
  const phone = await startPhone(options);
  const socket = phone.home.device(name);
  await phone.open("qvMeshSocket", { iotId: socket.iotId, elementIdentifier: "PowerSwitch" });
  // Leaves time for the panel to load and, with a mesh socket, for the link; without it the writes
  // over the mesh couldn't be expected.
  await phone.pass(3000);
  return { phone, socket };
}

test.each([
  ["through the cloud", "洗衣机插座", WRITE],
  ["over the mesh", "书房插座", "Qvmesh.setDeviceProperties"],
])("socket and indicator light are switched %s, and a press by hand shows", async (_, name, transport) => {
  const { phone, socket } = await openSocket(name);
  // Reports on and then off, as if the button had been pressed by hand. It ends with off, so the
  // tap that follows must give 1.
  for (const PowerSwitch of [1, 0]) {
    socket.report({ PowerSwitch });
    await phone.pass(100);
    expect(phone.value("开关")).toBe(PowerSwitch === 1);
  }
  await phone.tap("开关");
  expect([socket.properties.get("PowerSwitch"), phone.value("开关")]).toEqual([1, true]);

  await phone.tap("更多");
  await phone.tap("指示灯管理");
  expect([socket.properties.get("IndicatorLight"), phone.value("指示灯管理")]).toEqual([0, false]);
  // One entry for the power and one for the light: both writes took the expected way, and none was
  // sent twice.
  expect(phone.sequence(WRITE, "Qvmesh.setDeviceProperties")).toEqual([transport, transport]);
  await phone.tap("设备管理");
  expect(phone.sees("SK-10A")).toBe(true);
});

test("the card keeps its state until the write is confirmed; a refusal says nothing", async () => {
  const { phone } = await openSocket("洗衣机插座");
  // The refusal is prepared while the write is held, so the card can be looked at both before and
  // after the answer.
  const write = phone.hold(WRITE);
  phone.answer(WRITE, { code: 9201, message: "设备离线" });
  await phone.tap("开关");
  expect(phone.value("开关")).toBe(true);
  write.release();
  await phone.pass(100);
  expect([phone.value("开关"), phone.toasts]).toEqual([true, []]);
});

test("once linked, the panel reads what the cloud's stale copy lacks; timers need the cloud", async () => {
  const { phone } = await openSocket("书房插座", {
    // Set on the device before the panel opens; the card can learn it only by asking the socket.
    home: (home) => home.device("书房插座").report({ PowerSwitch: 1, IndicatorLight: 0 }),
  });
  expect(phone.value("开关")).toBe(true);
  await phone.tap("定时");
  // The mesh link is enough for switching, but the status isn't `ONLINE`, so the timer card
  // answers with the offline toast and opens no sheet.
  expect([phone.toasts, phone.sees("倒计时")]).toEqual([["设备已离线"], false]);
  await phone.tap("更多");
  expect(phone.value("指示灯管理")).toBe(false);
});

test("what the socket answers late to a question from before a tap doesn't take the tap back", async () => {
  const phone = await startPhone();
  const socket = phone.home.device("书房插座");
  // Held before the panel opens, so its first question to the socket stays unanswered until after
  // the tap.
  const late = phone.hold("Qvmesh.getDeviceProperties");
  await phone.open("qvMeshSocket", { iotId: socket.iotId, elementIdentifier: "PowerSwitch" });
  await phone.pass(3000);
  // The starting state is read and not assumed; the expectation is its opposite, both on the card
  // and in the socket.
  const wasOn = phone.value("开关");
  await phone.tap("开关");
  late.release();
  await phone.pass(1000);
  expect([phone.value("开关"), socket.properties.get("PowerSwitch")]).toEqual([!wasOn, wasOn ? 0 : 1]);
});

test("a visitor may switch, and read what is pending, but no more", async () => {
  // Role 2 makes the user a visitor.
  const { phone, socket } = await openSocket("热水器插座", { home: (home) => (home.role = 2) });
  await phone.tap("开关");
  expect(socket.properties.get("PowerSwitch")).toBe(1);
  // The card names a pending timer here, as 去设置 would stand there without one.
  expect(phone.sees("去设置")).toBe(false);
  await phone.tap("定时");
  expect([phone.toasts, phone.sees("倒计时")]).toEqual([["暂无权限"], false]);
  await phone.tap("更多");
  expect(phone.sees("指示灯管理")).toBe(false);
});

test("the timer card is loaded again when the app returns, at most once a second", async () => {
  const { phone, socket } = await openSocket("洗衣机插座");
  expect(phone.sees("去设置")).toBe(true);
  // 25 × 3600 + 30 = 90030 s. The extra half minute keeps the time left above 25 hours while the
  // test runs, so the card reads 25小时关闭.
  const job = { secondTime: 25 * 3600 + 30, jobParam: { element: "PowerSwitch", onoff: 0 } };
  phone.world.schedules.add(socket, { scheduleType: 4, jobList: [job] });
  const asked = () => phone.requests("GET /v1/schedule/:iotId/offlineScheduleTips").length;
  const before = asked();
  // Two returns in a row must lead to one request, which also brings the timer added meanwhile.
  phone.foreground();
  phone.foreground();
  await phone.pass(100);
  expect([asked() - before, phone.seesExactly("25小时关闭")]).toEqual([1, true]);
});
