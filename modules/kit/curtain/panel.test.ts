/*
 * Plays the panel of a curtain motor against the simulator: first the plain calculations of the
 * picture, then buttons, drags and reports for both kinds of curtain, over the cloud and over the
 * mesh. The tests compare three things that can drift apart: what the panel shows, where the
 * simulated motor stands, and what was written to the cloud. Answers are held back or refused to
 * fix the order in which commands, reports and records meet.
 */
import { openedTo, PLAIN, REFUSED, SHEER, startAtCurtain, WRITE } from "../../../simulator/curtainDriver";
import { draggedOpening, drawnAngle } from "./picture/geometry";

const at = (x: number) => ({ x, y: 100 });

// Each row holds type, start of the finger, its way and the expected opening, from 50. On a double
// curtain 30 to the right closes by 20 when it starts on the left (60) and opens by 20 on the
// right (140); in the middle (100) nothing moves. A one-sided curtain changes by 15 for the same
// way. Long ways stop at 0 or 100.
test.each([
  ["normal", 60, 30, 30],
  ["normal", 140, 30, 70],
  ["normal", 100, 30, 50],
  ["normal", 60, -300, 100],
  ["left", 150, 30, 35],
  ["right", 150, 30, 65],
  ["right", 150, -300, 0],
] as const)("on a half open %s curtain a finger from %d that goes %d leads to %d", (type, x0, dx, opening) => {
  expect(draggedOpening(type, { gain: 1.5, oneSidedGain: 1.5, addsUp: false }, 50, x0, dx)).toBeCloseTo(opening);
});

test("vanes are never drawn square to the window", () => {
  // Turned by exactly 90° a flat vane would be seen edge-on and vanish. Angles between 80 and 100
  // move to the nearer of these two, and 90 itself goes to 80.
  expect([80, 85, 90, 95, 100, 180].map(drawnAngle)).toEqual([80, 80, 80, 100, 100, 180]);
});

describe.each([SHEER, PLAIN])("$name", ({ name, open, pause, close }) => {
  const start = () => startAtCurtain(name, { before: openedTo(60) });

  test("it opens, and is paused while it closes: panel and curtain end on the same opening", async () => {
    const { phone, motor, written } = await start();
    await phone.tap(open);
    await phone.pass(1000);
    // what it reports on the way is dropped
    expect([motor.isRunning, phone.value("窗帘")]).toEqual([true, 60]);
    await phone.pass(2000);
    expect(phone.sees("窗帘开至 100%")).toBe(true);

    // The panel says that the curtain is fully open, but still sends the command: that is the
    // second 1 in the list of writes.
    await phone.tap(open);
    await phone.tap(close);
    await phone.pass(2000);
    await phone.tap(pause);
    await phone.pass(6000);
    // With -1 digits the two values may differ by less than 5, enough for the spread of a run that
    // is halted by time.
    expect(motor.position).toBeCloseTo(60, -1);
    expect(phone.sees(`窗帘开至 ${motor.position}%`)).toBe(true);
    expect(phone.toasts).toEqual(["开启中", "已经开到最大", "关闭中"]);
    expect(written()).toEqual([1, 1, 0, 2].map((CurtainConrtol) => ({ CurtainConrtol })));
  });

  test("a curtain that is closing from fully open isn't said to be open", async () => {
    const { phone } = await startAtCurtain(name, { before: openedTo(100) });
    await phone.tap(close);
    await phone.pass(2000);
    await phone.tap(open);
    expect(phone.toasts).toEqual(["关闭中", "开启中"]);
  });

  test("an answer that comes after the motor's last report starts no run", async () => {
    const { phone } = await start();
    // The motor obeys at once and only the answer is held. By 4 s it has reported its end, so a
    // run started by the answer would never be ended by a report.
    const answer = phone.holdNext(WRITE);
    await phone.tap(open);
    await phone.pass(4000);
    answer.release();
    await phone.pass(100);
    expect(phone.sees("窗帘开至 100%")).toBe(true);
    await phone.tap(open);
    expect(phone.toasts).toEqual(["开启中", "已经开到最大"]);
  });

  test("with Bluetooth off every command says so, and none goes to the cloud instead", async () => {
    const { phone, motor, written } = await startAtCurtain(name, { before: (curtain) => curtain.setOnline(false) });
    await phone.pass(3000);
    phone.state.bluetooth = false;
    await phone.tap(open);
    await phone.pass(3000);
    await phone.tap(pause);
    // The panel announces the opening before it finds Bluetooth off; a pause has no such
    // announcement, hence three toasts for two taps.
    expect([phone.toasts, written(), motor.isRunning]).toEqual([["开启中", "请先打开蓝牙", "请先打开蓝牙"], [], false]);
  });

  test("a drag sends one value at its end, and no report moves the picture from under the finger", async () => {
    const { phone, curtain, motor, written } = await start();
    // To the right from the left half means closing, so the opening falls from 60.
    const finger = await phone.touch("窗帘", at(60));
    await finger.move(at(75), at(90));
    // the sheer curtain follows the finger; the plain one adds up its steps
    const dragged = name === SHEER.name ? 40 : 55;
    // With the finger still down, this 5 must not show, and the second that follows must not send
    // the value either.
    curtain.report({ CurtainPosition: 5 });
    await phone.pass(1000);
    expect([phone.sees(`窗帘开至 ${dragged}%`), written()]).toEqual([true, []]);
    await finger.lift();
    await phone.pass(6000);
    expect([written(), motor.position]).toEqual([[{ CurtainPosition: dragged }], dragged]);
  });

  test("a tap, and a drag that is taken away, send nothing; the picture returns", async () => {
    const { phone, written } = await start();
    await (await phone.touch("窗帘", at(60))).lift();
    const finger = await phone.touch("窗帘", at(60));
    await finger.move(at(120));
    // The system takes the touch away, as when another view claims it. This must not count as
    // lifting the finger, which would send the opening.
    await finger.takeAway();
    await phone.pass(2000);
    expect([phone.value("窗帘"), written()]).toEqual([60, []]);
  });

  test("a refused opening goes back to the last reported one, without a word; a refused button says so", async () => {
    const { phone, curtain } = await start();
    const write = phone.hold(WRITE);
    phone.answer(WRITE, () => REFUSED);
    // Far beyond the track, so the opening stops at 0 and the panel says closed while the write is
    // pending.
    await phone.drag("窗帘", [at(60), at(600)]);
    await phone.pass(1000);
    // Arrives while the write is open: the picture stays closed for now, but the refusal must lead
    // back to this 70 and not to the 60 from before the drag.
    curtain.report({ CurtainPosition: 70 });
    await phone.pass(500);
    expect(phone.sees("窗帘关闭")).toBe(true);
    write.release();
    await phone.pass(100);
    expect([phone.value("窗帘"), phone.toasts]).toEqual([70, []]);
    await phone.tap(pause);
    expect(phone.toasts).toEqual(["发送失败"]);
  });

  test("a report of a moving curtain is dropped whole, and an opening stays within its range", async () => {
    const { phone, curtain } = await start();
    // The command comes as text here and still marks a moving motor. Neither the 40 nor the
    // CurtainPull in the same report may be taken over.
    curtain.report({ CurtainPosition: 40, CurtainConrtol: "1", CurtainPull: 0 });
    await phone.pass(500);
    expect(phone.value("窗帘")).toBe(60);
    // Null names no command, so this report counts, and its 130 is cut to 100.
    curtain.report({ CurtainPosition: 130, CurtainConrtol: null });
    await phone.pass(500);
    expect(phone.value("窗帘")).toBe(100);
    await phone.tap("更多");
    // Still on, though the dropped report carried CurtainPull: 0.
    expect(phone.value(name === SHEER.name ? "手拉启动" : "手动启动窗帘")).toBe(true);
  });

  test.each([
    [60, 0],
    [100, 100],
  ])("a record of %d%% that comes after the command to open counts only at that end", async (position, shown) => {
    let record: { release(): void } | undefined;
    const { phone } = await startAtCurtain(name, {
      before(curtain, phone) {
        openedTo(position)(curtain);
        record = phone.hold("GET /v3/devices/:iotId/purpose");
        // a motor that doesn't report
        phone.answer(WRITE, { code: 200 });
      },
    });
    // The tap comes before the record. A late 60 is where the curtain stood before the command and
    // is ignored, so the panel keeps its 0; a late 100 agrees with the end of the run and is
    // taken.
    await phone.tap(open);
    await phone.pass(500);
    record?.release();
    await phone.pass(500);
    expect(phone.value("窗帘")).toBe(shown);
  });

  test("back in the app it is where it went meanwhile, though the motor still names its last command", async () => {
    const { phone, curtain } = await start();
    phone.background();
    // Reported while the app is away, so the panel has to learn the 20 from what it reads on its
    // return.
    curtain.report({ CurtainPosition: 20, CurtainConrtol: 0 });
    await phone.pass(1000);
    phone.foreground();
    await phone.pass(1000);
    expect(phone.value("窗帘")).toBe(20);
  });

  test("off the cloud it is read and moved over the mesh; a waiting value leaves before the link ends", async () => {
    const { phone, motor, written } = await startAtCurtain(name, {
      before(curtain) {
        curtain.setOnline(false);
        curtain.report({ CurtainPosition: 25 });
      },
    });
    await phone.pass(3000);
    expect(phone.value("窗帘")).toBe(25);
    // The number of reads depends on the kind, as each definition has its own meshReads.
    expect(phone.calls("Qvmesh.getDeviceProperties")).toHaveLength(name === SHEER.name ? 8 : 5);
    await phone.tap(open);
    await phone.pass(5000);
    expect(phone.value("窗帘")).toBe(100);
    await phone.drag("窗帘", [at(60), at(1000)]);
    // Left at once, before the delay that gathers new openings is over. The value must still go
    // out while the mesh link stands, or the motor would stay at 100.
    await phone.tap("返回");
    await phone.pass(6000);
    // The motor has reached 0 with nothing in written(): that list holds only what went through
    // the cloud.
    expect([motor.position, written()]).toEqual([0, []]);
  });

  test("over the mesh it goes on opening on its picture, when an answer from before comes", async () => {
    const { phone, motor } = await startAtCurtain(name, {
      before(curtain) {
        curtain.setOnline(false);
        curtain.report({ CurtainPosition: 25 });
      },
    });
    await phone.pass(3000);
    phone.background();
    // Holds the reads made on return, so that their answer, which still says 25, arrives in the
    // middle of the run.
    const answer = phone.hold("Qvmesh.getDeviceProperties");
    phone.foreground();
    await phone.pass(100);
    await phone.tap(open);
    await phone.pass(1500);
    answer.release();
    await phone.pass(100);
    expect([motor.isRunning, phone.value("窗帘")]).toEqual([true, 25]);
  });

  test("a visitor moves it, but sees neither schedules nor settings", async () => {
    const { phone, motor } = await startAtCurtain(name, { home: (home) => (home.role = 2) });
    await phone.tap(open);
    await phone.pass(6000);
    expect([motor.position, phone.sees("定时")]).toEqual([100, false]);
    await phone.tap("更多");
    // The filter keeps the texts that are visible, so a failure names the entry that a visitor
    // shouldn't see.
    expect(["定时", "窗帘样式", "清空"].filter((text) => phone.sees(text))).toEqual([]);
  });
});

test("the plain curtain hides its text in a run, and keeps the opening at which a pause halts it", async () => {
  const { phone, curtain } = await startAtCurtain(PLAIN.name);
  // a motor that doesn't report
  phone.answer(WRITE, () => ({ code: 200 }));
  await phone.tap("拉开");
  await phone.pass(2400);
  await phone.tap("暂停");
  await phone.pass(5000);
  // No report has come, so this opening is the panel's own reckoning: about half the way after 2.4
  // s of opening.
  expect(phone.value("窗帘")).toBeCloseTo(50, -1);
  // The picture keeps its place, but the text stays hidden, because the reckoned opening hasn't
  // been confirmed by the motor.
  expect([phone.sees("窗帘关闭"), phone.sees("窗帘开至")]).toEqual([false, false]);
  await phone.tap("拉开");
  // The first report of the motor brings the text back, with the reported 48 and not the end of
  // the run just started.
  curtain.report({ CurtainPosition: 48 });
  await phone.pass(6000);
  expect(phone.sees("窗帘开至 48%")).toBe(true);
});
