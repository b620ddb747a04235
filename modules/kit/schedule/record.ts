/** The values of `scheduleType`. */
export const SCHEDULE_KIND = {
  /** Switches a key at a time of day. */
  key: 1,
  socketClock: 2,
  socketCycle: 3,
  socketCountdown: 4,
  curtainOpens: 6,
  curtainCloses: 7,
  curtainCountdown: 13,
} as const;

/** What a job does. */
export interface JobParam {
  element: string;
  /** 1 switches on, 0 off. */
  onoff: number;
  /** Curtains only: the opening, and the angle of the vanes in degrees. */
  percent?: number;
  flipAngle?: number;
}

/** A clock job has `triggerTime` and `days`, a countdown `secondTime`, a phase of a cycle `cycleTime` and `cycleCount`. */
export interface ScheduleJob {
  /** "HH:mm". */
  triggerTime?: string;
  /** 1 to 7 are Monday to Sunday; [0] is a single run. */
  days?: readonly number[];
  /** Seconds from the saving. */
  secondTime?: number;
  /** Seconds. */
  cycleTime?: number;
  /** 0 is without end. */
  cycleCount?: number;
  jobParam?: JobParam;
}

/** A schedule as it is written. */
export interface ScheduleBody {
  scheduleType: number;
  scheduleName?: string;
  /** 1 enabled, 0 not. Left out, a new schedule is enabled and an edited one stays as it is. */
  status?: number;
  jobList?: readonly ScheduleJob[];
  categoryId?: number;
  recommend?: number;
}

/** A schedule as the cloud lists it. The cloud keeps and runs it. */
export interface DeviceSchedule extends ScheduleBody {
  scheduleId: string;
  iotId?: string;
}

/** The next action of an element. Both times are the cloud's, in milliseconds: the phone's clock may be wrong. */
export interface ScheduleTip {
  scheduleTime: number;
  systemTime: number;
  onoff?: number;
  /** The whole length of a countdown, in seconds. */
  delayDuration?: number;
  scheduleId: string;
}

/** A common countdown. */
export interface CountdownPreset {
  secondTime: number;
  scheduleType: number;
}

/** With its fraction; an action that is overdue has none left. */
export const secondsUntil = ({ scheduleTime, systemTime }: ScheduleTip) =>
  Math.max(0, (scheduleTime - systemTime) / 1000);

/** What enables a listed schedule, or disables it: the whole record, also the fields that the program doesn't know. */
export const turnedOver = (schedule: DeviceSchedule): DeviceSchedule => ({
  ...schedule,
  status: schedule.status ? 0 : 1,
});
