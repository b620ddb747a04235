/*
 * Loads a socket's timers of one kind and lets the socket's shared timer summary decide whether
 * one of them may be enabled.
 */
import { getTime } from "../../kit/schedule/Api";
import type { DeviceSchedule } from "../../kit/schedule/record";
import { ScheduleListStore, type ScheduleOwner } from "../../kit/schedule/ScheduleListStore";
import type { MeshSocketDetailSource } from "../MeshSocketDetailStore";

type OfOneKind = ScheduleOwner & { timeType: number };

/** The socket's timers of one kind. */
export class TimeListSource extends ScheduleListStore<OfOneKind> {
  constructor(private readonly socket: MeshSocketDetailSource) {
    super();
  }

  protected override ask({ iotId, elementId, timeType }: OfOneKind) {
    return getTime(iotId, { elementIdentifier: elementId, scheduleType: timeType });
  }

  protected override mayEnable(schedule: DeviceSchedule): Promise<boolean> {
    // This list's own visit is the asker, so nobody is questioned after the list has been left.
    return this.socket.timers.handleConflict(schedule, this.visit);
  }
}
