import { action, observable, observableRef } from "mobx";
import { isWeekday } from "../../modules/base/util/days";
import type { DeviceSchedule, JobParam, ScheduleBody, ScheduleJob } from "../../modules/kit/schedule/record";
import { Alarm, nextClockTime } from "./Alarm";
import type { Device } from "./Device";

/** What schedules mean for a kind of device. */
export interface ScheduleRules {
  /** What a job does; else it switches its element. */
  run?(device: Device, action: JobParam): void;
  /** The kinds of schedule of which the tip tells; else all. */
  tipKinds?: number[];
  /** Enabling a schedule disables those of other kinds. */
  hasOneKindAtATime?: boolean;
}

const switchElement = (device: Device, { element, onoff }: JobParam) => device.write({ [element]: onoff });

/** One schedule of a device, which the cloud runs. */
export class Schedule {
  @observableRef accessor record: DeviceSchedule;
  /** Countdowns, cycles and single runs count from here. */
  private savedAt = 0;
  readonly alarm = new Alarm(
    (after) => {
      const times = this.jobs.flatMap((job) => this.timeOf(job, after) ?? []);
      return times.length > 0 ? Math.min(...times) : undefined;
    },
    (time) => this.run(time),
  );

  constructor(
    readonly device: Device,
    record: DeviceSchedule,
  ) {
    this.record = record;
  }

  get jobs(): readonly ScheduleJob[] {
    return this.record.jobList ?? [];
  }

  get nextJob(): ScheduleJob | undefined {
    const { dueAt } = this.alarm;
    return dueAt === undefined ? undefined : this.jobsAt(dueAt)[0];
  }

  /** Takes the fields over, and begins anew. */
  @action change(fields: Partial<ScheduleBody>): void {
    this.record = { ...this.record, ...fields };
    this.savedAt = Date.now();
    if (!this.record.status) this.alarm.stop();
    // a cycle switches on at once
    else this.alarm.start(this.savedAt - 1);
  }

  private jobsAt(time: number): ScheduleJob[] {
    return this.jobs.filter((job) => this.timeOf(job, time - 1) === time);
  }

  private timeOf(job: ScheduleJob, after: number): number | undefined {
    const { triggerTime, days = [], secondTime = 0 } = job;
    if (job.cycleTime) return this.phaseStart(job, after);
    if (triggerTime && days.some(isWeekday)) return nextClockTime(triggerTime, days, after);
    const once = triggerTime ? nextClockTime(triggerTime, [], this.savedAt) : this.savedAt + secondTime * 1000;
    return once > after ? once : undefined;
  }

  private phaseStart(job: ScheduleJob, after: number): number | undefined {
    const lengthOf = (jobs: readonly ScheduleJob[]) => jobs.reduce((sum, one) => sum + (one.cycleTime ?? 0) * 1000, 0);
    const first = this.savedAt + lengthOf(this.jobs.slice(0, this.jobs.indexOf(job)));
    const period = lengthOf(this.jobs);
    const done = Math.floor((after - first) / period) + 1;
    return job.cycleCount && done >= job.cycleCount ? undefined : first + done * period;
  }

  /** A device that the cloud can't reach misses its time. */
  private run(time: number): void {
    const { device } = this;
    const run = device.product.schedules?.run ?? switchElement;
    if (device.canBeReachedByCloud && device.home.devices.includes(device))
      for (const { jobParam } of this.jobsAt(time)) if (jobParam) run(device, jobParam);
    if (this.alarm.dueAt === undefined) this.change({ status: 0 });
  }
}

/** The schedules of all devices, oldest first. */
export class Schedules {
  /** The lengths of the countdowns that the user keeps at hand, for any device. */
  readonly commonSeconds = [600, 1800, 3600, 5400];
  private readonly all = observable.array<Schedule>([], { deep: false });

  /** Without an element, those of the whole device. */
  of(device: Device, elementId?: string): Schedule[] {
    const isMeant = ({ jobs }: Schedule) => !elementId || jobs.some(({ jobParam }) => jobParam?.element === elementId);
    return this.all.filter((schedule) => schedule.device === device && isMeant(schedule));
  }

  @action add(device: Device, body: ScheduleBody): Schedule {
    const scheduleId = device.home.world.newId("schedule");
    const schedule = new Schedule(device, { status: 1, ...body, iotId: device.iotId, scheduleId });
    this.all.push(schedule);
    this.change(schedule, {});
    return schedule;
  }

  @action change(schedule: Schedule, fields: Partial<ScheduleBody>): void {
    schedule.change(fields);
    const { device, record } = schedule;
    if (!record.status || !device.product.schedules?.hasOneKindAtATime) return;
    for (const other of this.of(device))
      if (other.record.scheduleType !== record.scheduleType) other.change({ status: 0 });
  }

  @action remove(...schedules: Schedule[]): void {
    for (const schedule of schedules) {
      schedule.alarm.stop();
      this.all.remove(schedule);
    }
  }
}

/** Of several schedules, the one that runs first. */
export const soonest = (schedules: Schedule[]): Schedule | undefined =>
  schedules.filter(({ alarm }) => alarm.dueAt !== undefined).sort((a, b) => a.alarm.dueAt! - b.alarm.dueAt!)[0];
