/*
 * Answers the IoT platform's camera queries: events by page, clips, a clip's file, and the days of
 * a month with recordings. Each handler finds the lock by iotId and reads its camera's events,
 * which listed and clipOf turn into the platform's records. A clip's file name is derived from its
 * event's id, and the file query finds the event again by that name. That query also counts on the
 * event how often it was asked, so its answer changes from call to call.
 */
import dayjs from "dayjs";
import type { EventQuery } from "../../../modules/qvDozeZidu/cloud/platform";
import type { EventClip, VisitorEvent } from "../../../modules/qvDozeZidu/cloud/records";
import { type CameraEvent, CLIP_SECONDS, clipAddress, frameOf } from "../../home/lock/Camera";
import { lockOf } from "../../home/lock/Lock";
import type { World } from "../../home/World";
import { deviceOf, Refusal } from "../area";

/**
 * All fields are optional because one type serves every path, and the handlers supply the
 * defaults.
 */
type Query = Partial<EventQuery & { eventId: string; fileName: string; month: string }>;

/** A clip's file is ready at this query. */
const READY_AT = 3;

const textOf = (time: number) => dayjs(time).format("YYYY-MM-DD HH:mm:ss");

function listed(event: CameraEvent): VisitorEvent {
  // Without a picture this is false, and spreading false adds no fields.
  const pictures = event.hasPicture && { eventPicUrl: frameOf(event), eventPicThumbUrl: frameOf(event) };
  return { eventId: event.id, eventType: event.type, eventTime: textOf(event.time), ...pictures };
}

const clipOf = (event: CameraEvent): EventClip => ({
  vodUrl: clipAddress(event),
  fileName: `${event.id}.ts`,
  beginTime: textOf(event.time),
  endTime: textOf(event.time + CLIP_SECONDS * 1000),
});

/** The IoT platform's service for cameras, by path. */
export function platformVision(world: World): Record<string, (query: Query) => unknown> {
  const eventsOf = (iotId = "") => lockOf(deviceOf({ params: { iotId } }, world)).camera.events;
  return {
    "/vision/customer/event/query"({ iotId, beginTime = 0, endTime = 0, eventType, pageStart = 0, pageSize = 0 }) {
      // Both time limits are inclusive, and the event type "0" stands for all types. A missing
      // endTime counts as 0 and so shuts out all events after the epoch.
      const found = eventsOf(iotId).filter(
        ({ time, type }) => time >= beginTime && time <= endTime && (eventType === "0" || eventType === String(type)),
      );
      // Pages count from 0: pageStart 1 with pageSize 10 gives end 20 and the events at 10 to 19.
      // There is a next page only from 21 events on.
      const end = (pageStart + 1) * pageSize;
      return { nextValid: end < found.length, eventList: found.slice(end - pageSize, end).map(listed) };
    },
    "/vision/customer/vod/getbyeventid": ({ iotId, eventId }) => ({
      vodList: eventsOf(iotId).flatMap((event) => (event.id === eventId && event.hasClip ? [clipOf(event)] : [])),
    }),
    "/vision/customer/vod/cloudfile/get"({ iotId, fileName }) {
      const event = eventsOf(iotId).find((each) => each.hasClip && clipOf(each).fileName === fileName);
      if (!event) throw new Refusal(9116, "录像不存在");
      // Starting from 0, the first query reports 40, the second 80, and the third falls through to
      // 100 with the address. The count stays on the event, so later queries find the file ready
      // at once.
      if (++event.asked < READY_AT) return { progress: event.asked * 40, status: 1 };
      return { progress: 100, status: 0, url: `/clips/${event.id}.mp4` };
    },
    "/vision/customer/monthrecord/query"({ iotId, month = "" }) {
      // The month comes as six digits: "202403" becomes 2024-03-01.
      const first = dayjs(`${month.slice(0, 4)}-${month.slice(4)}-01`);
      // Here day counts from 0, so 0 is the first of the month. The answer has one digit per day,
      // 31 for March.
      const has = (day: number) => eventsOf(iotId).some(({ time }) => first.add(day, "day").isSame(time, "day"));
      return { recordFlags: Array.from({ length: first.daysInMonth() }, (_, day) => Number(has(day))).join("") };
    },
  };
}
