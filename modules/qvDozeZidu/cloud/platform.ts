import type { ThingPropertyMap } from "../../base/host/types";
import { FyPlugin } from "../../base/plugin/FyPlugin";
import type { LockIdentifier } from "../constant/commands";
import type { EventClip, VisitorEvent } from "./records";

// The IoT platform, on which the lock is bound. Its calls resolve whatever their `code`: the caller judges it.

export interface LockServiceCall {
  identifier: LockIdentifier;
  args: object;
}

export const setProperty = (iotId: string, properties: ThingPropertyMap) =>
  FyPlugin.setALBBProperties(iotId, properties);

/** The service's output stands in `result.data`. */
export const invokeThingService = <Output>(iotId: string, { identifier, args }: LockServiceCall) =>
  FyPlugin.invokeALBBService<Output>(iotId, identifier, args);

export interface EventQuery {
  iotId: string;
  /** Milliseconds since 1970, as is `endTime`. */
  beginTime: number;
  endTime: number;
  /** A value of `VISITORTYPE`. */
  eventType: string;
  /** From 0. */
  pageStart: number;
  pageSize: number;
}

/** `nextValid`: more pages follow. */
export const getEventList = (query: EventQuery) =>
  FyPlugin.requestALBBService<{ nextValid?: boolean; eventList?: VisitorEvent[] | null }>(
    "/vision/customer/event/query",
    "2.1.2",
    query,
  );

export const getVideoByEventId = (query: { iotId: string; eventId: string }) =>
  FyPlugin.requestALBBService<{ vodList?: EventClip[] | null }>("/vision/customer/vod/getbyeventid", "2.1.1", query);

/** The clip can be fetched from `url` once `progress` is 100 and `status` 0. */
export const getRecordDown = (query: { iotId: string; fileName: string }) =>
  FyPlugin.requestALBBService<{ progress?: number; status?: number; url?: string }>(
    "/vision/customer/vod/cloudfile/get",
    "2.1.0",
    query,
  );

/** `month` is YYYYMM. `recordFlags` has a character for each day, "1" where there are recordings. */
export const getMonthRecord = (query: { iotId: string; month: string }) =>
  FyPlugin.requestALBBService<{ recordFlags?: string | null }>("/vision/customer/monthrecord/query", "2.0.1", query);
