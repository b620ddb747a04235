/*
 * Turns a device's schedules into readable lines with their next due time, and rings the alarm of
 * the soonest on request. `scheduleText` builds a line from the record and its jobs, using
 * `jobText` for each job.
 */
import dayjs from "dayjs";
import { observer } from "mobx-react";
import * as React from "react";
import { transformDay } from "../../../modules/base/util/days";
import type { ScheduleJob } from "../../../modules/kit/schedule/record";
import { SecondToHour } from "../../../modules/kit/schedule/times";
import { type Schedule, soonest } from "../../home/Schedules";
import { Action } from "../controls";
import { DevicePicture } from "../DevicePicture";
import trayStyles from "../tray.module.css";
import styles from "./schedules.module.css";
import type { TrayProps } from "./TrayProps";

function jobText({ triggerTime, secondTime, cycleTime, jobParam }: ScheduleJob): string {
  // Compared with undefined, not by truth, so that 0 reads "to 0%" and not "off".
  const what = jobParam?.percent === undefined ? (jobParam?.onoff ? "on" : "off") : `to ${jobParam.percent}%`;
  // A cycle time outranks the other two. Next comes a clock time, and a countdown in seconds is
  // the fallback.
  if (cycleTime) return `${what} for ${SecondToHour(cycleTime)}`;
  return triggerTime ? `${what} at ${triggerTime}` : `${what} after ${SecondToHour(secondTime)}`;
}

function scheduleText({ device, record, jobs }: Schedule): string {
  // The element and the days are taken from the first job alone. With no jobs both are missing,
  // and the filter below drops empty parts together with their separators.
  const element = device.elements.find(({ id }) => id === jobs[0]?.jobParam?.element);
  const parts = [record.scheduleName || element?.name, jobs.map(jobText).join(", "), transformDay(jobs[0]?.days)];
  return parts.filter(Boolean).join(" · ");
}

/** What the cloud will do to the device in hand, and a lever for those who don't want to wait. */
export const SchedulesTray = observer(({ phone, device }: TrayProps) => {
  const schedules = phone.world.schedules.of(device);
  // Serves the button and, compared by identity, the mark on its row.
  const next = soonest(schedules);
  return (
    <>
      <DevicePicture device={device} />
      <div className={trayStyles.actions}>
        <p>
          {device.nickName} {schedules.length === 0 && <span>{"has no schedules"}</span>}
        </p>
        {next && <Action onPress={() => next.alarm.ring()}>{"Run the next one now"}</Action>}
      </div>
      <ul className={styles.schedules}>
        {schedules.map((schedule) => (
          <li key={schedule.record.scheduleId} data-next={schedule === next}>
            {scheduleText(schedule)}
            <span>{schedule.alarm.dueAt ? dayjs(schedule.alarm.dueAt).format("ddd HH:mm:ss") : "disabled"}</span>
          </li>
        ))}
      </ul>
    </>
  );
});
