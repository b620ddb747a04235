import { WEEK } from "../../modules/base/util/days";
import { SCHEDULE_KIND, type ScheduleJob } from "../../modules/kit/schedule/record";
import type { Home } from "./Home";
import { socket } from "./products/socket";

export const clockJob = (element: string, triggerTime: string, days: readonly number[], onoff: 0 | 1): ScheduleJob => ({
  triggerTime,
  days,
  jobParam: { element, onoff },
});

/** A socket and a key with timers, and a socket that only the mesh reaches. */
export function addTimers(home: Home): void {
  const { schedules } = home.world;
  home.add(socket, { name: "书房插座", room: "书房", online: false });

  const heater = home.add(socket, { name: "热水器插座", room: "卫生间" });
  const heat = (scheduleName: string, from: string, to: string, days: readonly number[], status: number) =>
    schedules.add(heater, {
      scheduleType: SCHEDULE_KIND.socketClock,
      scheduleName,
      status,
      jobList: [clockJob("PowerSwitch", from, days, 1), clockJob("PowerSwitch", to, days, 0)],
    });
  heat("晚上洗澡", "19:30", "22:30", WEEK, 1);
  heat("周末早晨", "08:00", "10:00", [6, 7], 0);

  const air = (time: string, days: readonly number[], onoff: 0 | 1, status: number) =>
    schedules.add(home.device("厨房开关"), {
      scheduleType: SCHEDULE_KIND.key,
      scheduleName: "",
      status,
      jobList: [clockJob("PowerSwitch_3", time, days, onoff)],
    });
  air("18:00", [1, 2, 3, 4, 5], 1, 0);
  air("23:00", WEEK, 0, 1);
}
