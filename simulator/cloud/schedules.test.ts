/*
 * Checks timers, cycles and countdowns by sending them through the schedule calls and watching a
 * simulated socket while a fake clock moves. `start` gives each test a new phone and helpers that
 * share this clock: `settled` spends one second on each call, and `after` moves on by hours. The
 * checks look well away from switching times, so these seconds do not matter.
 */
import { addTime, editTime, getTime, getTimeTip } from "../../modules/kit/schedule/Api";
import type { ScheduleJob } from "../../modules/kit/schedule/record";
import { clockJob } from "../home/timers";
import { Phone } from "../phone/Phone";

const HOUR = 3_600_000;
const element = "PowerSwitch";

/** A socket that is off, on a Monday at six in the morning. */
function start() {
  // Months count from 0, so this is 4 January. The clock is replaced before the phone is made, so
  // that timers set up by the simulation are fake as well.
  jest.useFakeTimers({ now: new Date(2027, 0, 4, 6) });
  const socket = new Phone(() => () => {}).install().home.device("洗衣机插座");
  socket.report({ [element]: 0 });
  // The call is already under way when it arrives here. Time has to move before it is awaited,
  // since an answer that waits for a fake timer would otherwise never come.
  const settled = async <T>(call: Promise<{ result: T }>) => {
    await jest.advanceTimersByTimeAsync(1000);
    return (await call).result;
  };
  // The hours given to `after` add up: `after(2, 24)` looks 2 and then 26 hours on.
  return {
    socket,
    settled,
    add: (scheduleType: number, ...jobList: ScheduleJob[]) => settled(addTime(socket.iotId, { scheduleType, jobList })),
    list: async (scheduleType: number) =>
      (await settled(getTime(socket.iotId, { elementIdentifier: element, scheduleType })))!,
    /** Whether it is on after each of these many hours more. */
    after: (...hours: number[]) =>
      hours.map((hour) => (jest.advanceTimersByTime(hour * HOUR), socket.properties.get(element))),
  };
}

test("a clock timer runs on its days only", async () => {
  const { add, after } = start();
  await add(2, clockJob(element, "07:00", [2], 1), clockJob(element, "09:00", [2], 0));
  // The looks fall on Monday 8:00, Tuesday 8:00 (on since 7:00), Tuesday 10:00 (off since 9:00),
  // Wednesday 8:00, and Tuesday 8:00 a week later.
  expect(after(2, 24, 2, 22, 6 * 24)).toEqual([0, 1, 0, 0, 1]);
});

test("a single run does each of its jobs once, and is disabled then", async () => {
  const { add, after, list } = start();
  // The day list [0] makes this a single run instead of a weekly one.
  await add(2, clockJob(element, "22:00", [0], 1), clockJob(element, "23:00", [0], 0));
  // Looks at 22:30, at 23:30, and at 22:30 the next day, when the job for 22:00 must not have run
  // again.
  expect(after(16.5, 1, 23)).toEqual([1, 0, 0]);
  expect(await list(2)).toMatchObject([{ status: 0 }]);
});

test("a cycle alternates as often as it is told", async () => {
  const { add, after } = start();
  const phase = (onoff: number) => ({ cycleTime: 3600, cycleCount: 2, jobParam: { element, onoff } });
  await add(3, phase(1), phase(0));
  // Each phase lasts an hour, on first. The looks at 0.5, 1.5, 2.5 and 3.5 hours see the two
  // cycles; at 4.5 hours a third would have switched the socket on again.
  expect(after(0.5, 1, 1, 1, 1)).toEqual([1, 0, 1, 0, 0]);
});

test("a socket's countdown and its clock timers disable each other, and the tip follows", async () => {
  const { socket, settled, add, list } = start();
  const tip = () => settled(getTimeTip(socket.iotId, { elementIdentifier: element }));
  await add(2, clockJob(element, "07:00", [1], 1));
  await add(4, { secondTime: 7200, jobParam: { element, onoff: 0 } });
  const [timer] = await list(2);
  // Adding the countdown has disabled the clock timer, and the tip now announces switching off
  // after 7200 seconds, which is two hours.
  expect([timer!.status, await tip()]).toMatchObject([0, { onoff: 0, delayDuration: 7200 }]);

  // Enabling the clock timer again works the other way round: the countdown gets status 0 and the
  // tip names this timer.
  await settled(editTime(socket.iotId, timer!.scheduleId, { scheduleType: 2, status: 1 }));
  expect([await list(4), await tip()]).toMatchObject([[{ status: 0 }], { onoff: 1, scheduleId: timer!.scheduleId }]);
});

test("a device off the cloud misses its time", async () => {
  const { socket, add, after } = start();
  await add(4, { secondTime: 60, jobParam: { element, onoff: 1 } });
  socket.setOnline(false);
  // The countdown was due after a minute, while the socket was offline; an hour later it is still
  // off.
  expect(after(1)).toEqual([0]);
});
