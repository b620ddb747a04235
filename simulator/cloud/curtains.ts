/*
 * Serves the styles that a curtain can have, and the countdown lengths kept in the world's
 * schedules. A device that isn't a curtain gets an empty list of styles. A style's picture is
 * found by its place counted from 1, so the order of STYLES matters: the first entry asks
 * typeOfStyle for 1.
 */
import { typeOfStyle } from "../../modules/kit/curtain/properties";
import { SCHEDULE_KIND } from "../../modules/kit/schedule/record";
import { isCurtain } from "../home/Motor";
import { STYLES } from "../home/products/curtainMotor";
import { picture } from "../pictures";
import { type Area, deviceOf } from "./area";

/** The styles of a curtain, and the countdowns that its user often needs. */
export const curtains: Area = {
  "GET /v2/devices/:iotId/purposes": (request, world) =>
    (isCurtain(deviceOf(request, world)) ? STYLES : []).map((style, i) => ({
      ...style,
      closeIconUrl: picture(`curtain-style/${typeOfStyle(i + 1)}`),
    })),

  "GET /v1/commonUse/schedule/list": (_request, world) =>
    world.schedules.commonSeconds.map((secondTime) => ({ secondTime, scheduleType: SCHEDULE_KIND.curtainCountdown })),
  "POST /v1/commonUse/schedule/add": ({ body }, world) => {
    // Goes to the end, so the next list call gives it last.
    world.schedules.commonSeconds.push((body as { secondTime: number }).secondTime);
  },
};
