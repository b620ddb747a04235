import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { CountdownPreset, DeviceSchedule, ScheduleBody, ScheduleTip } from "./record";

// The versions in these paths differ on purpose.

type Listed = DeviceSchedule[] | null;

/** Clock schedules of a device, or of one of its elements. */
export const getSchedules = (iotId: string, query: { elementIdentifier?: string } = {}) =>
  HttpHelper.BASEGET<Listed>(path`/v2/schedule/${iotId}/schedules`, query);

/** The same, with the element inside the path. */
export const getElementSchedules = (iotId: string, elementId: string) =>
  HttpHelper.BASEGET<Listed>(path`/v2/schedule/${iotId}/schedules?elementIdentifier=${elementId}`);

/** An element's schedules of one kind. */
export const getTime = (iotId: string, query: { elementIdentifier: string; scheduleType: number }) =>
  HttpHelper.BASEGET<Listed>(path`/v3/schedule/${iotId}/schedules`, query);

export const addTime = (iotId: string, body: ScheduleBody) =>
  HttpHelper.BASEPOST(path`/v2/schedule/${iotId}/schedules`, body);

/** Fields that the body lacks stay as they are. */
export const editTime = (iotId: string, scheduleId: string, body: ScheduleBody) =>
  HttpHelper.BASEPUT(path`/v2/schedule/${iotId}/schedules/${scheduleId}`, body);

/** Edits the schedule of that id; without one, adds a new one. */
export const saveTime = (iotId: string, scheduleId: string | undefined, body: ScheduleBody) =>
  scheduleId ? editTime(iotId, scheduleId, body) : addTime(iotId, body);

export const deleteTime = (iotId: string, scheduleId: string) =>
  HttpHelper.BASEDELETE(path`/v1/schedule/${iotId}/schedules/${scheduleId}`);

/** Answers null when nothing is pending. */
export const getTimeTip = (iotId: string, query: { elementIdentifier: string }) =>
  HttpHelper.BASEGET<ScheduleTip | null>(path`/v1/schedule/${iotId}/offlineScheduleTips`, query);

/** The same, with the element inside the path. */
export const getElementTimeTip = (iotId: string, elementId: string) =>
  HttpHelper.BASEGET<ScheduleTip | null>(
    path`/v1/schedule/${iotId}/offlineScheduleTips?elementIdentifier=${elementId}`,
  );

/** The lengths that the user keeps at hand; they belong to no device. */
export const getCountDownList = () => HttpHelper.BASEGET<CountdownPreset[] | null>("/v1/commonUse/schedule/list");

export const addCountDownTime = (preset: CountdownPreset) => HttpHelper.BASEPOST("/v1/commonUse/schedule/add", preset);
