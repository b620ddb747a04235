/*
 * Answers the app's requests about the schedules of one device. The handlers resolve the device
 * from the request and leave the work to `world.schedules`, so no state is kept here. Reads,
 * changes and removals all start from the same list, which is asked for with the
 * `elementIdentifier` of the query; reads then filter it by kind, while changes and removals pick
 * one entry by its id.
 */
import { SCHEDULE_KIND, type ScheduleTip } from "../../modules/kit/schedule/record";
import { type Schedule, soonest } from "../home/Schedules";
import type { World } from "../home/World";
import { type Area, type CloudRequest, deviceOf, Refusal } from "./area";

const asked = (request: CloudRequest, world: World) =>
  world.schedules.of(deviceOf(request, world), request.query.elementIdentifier);

const recordsOf = (request: CloudRequest, world: World) => asked(request, world).map(({ record }) => record);

/**
 * An id that is not in the asked list ends in a 404, so `change` and `remove` are never handed
 * `undefined`.
 */
function scheduleOf(request: CloudRequest, world: World): Schedule {
  const found = asked(request, world).find(({ record }) => record.scheduleId === request.params.scheduleId);
  if (!found) throw new Refusal(404, "该定时不存在");
  return found;
}

/** Timers and countdowns of devices. */
export const schedules: Area = {
  "GET /v2/schedule/:iotId/schedules": (request, world) =>
    recordsOf(request, world).filter(({ scheduleType }) => scheduleType !== SCHEDULE_KIND.curtainCountdown),
  "GET /v3/schedule/:iotId/schedules": (request, world) =>
    recordsOf(request, world).filter(({ scheduleType }) => scheduleType === Number(request.query.scheduleType)),
  "POST /v2/schedule/:iotId/schedules": (request, world) => {
    world.schedules.add(deviceOf(request, world), request.body);
  },
  "PUT /v2/schedule/:iotId/schedules/:scheduleId": (request, world) =>
    world.schedules.change(scheduleOf(request, world), request.body),
  "DELETE /v1/schedule/:iotId/schedules/:scheduleId": (request, world) =>
    world.schedules.remove(scheduleOf(request, world)),

  "GET /v1/schedule/:iotId/offlineScheduleTips": (request, world): ScheduleTip | null => {
    const kinds = deviceOf(request, world).product.schedules?.tipKinds;
    // A product that names no `tipKinds` lets every kind through, because the missing list makes
    // the test fall back to `true`.
    const next = soonest(asked(request, world).filter(({ record }) => kinds?.includes(record.scheduleType) ?? true));
    if (!next) return null;
    return {
      scheduleTime: next.alarm.dueAt!,
      systemTime: Date.now(),
      onoff: next.nextJob?.jobParam?.onoff,
      delayDuration: next.nextJob?.secondTime,
      scheduleId: next.record.scheduleId,
    };
  },
};
