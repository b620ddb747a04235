/*
 * Adds two curtain devices to the home it is given, sets a style on each one's motor, and puts two
 * schedules for the first into the home's world.
 */
import { SCHEDULE_KIND } from "../../modules/kit/schedule/record";
import type { Home } from "./Home";
import { motorOf } from "./Motor";
import { curtain, sheerCurtain } from "./products/curtainMotor";

/** Beside the first two: a curtain of one panel with schedules, and one that only the mesh reaches. */
export function furnishCurtains(home: Home): void {
  const nursery = home.add(curtain, { name: "儿童房窗帘", room: "儿童房", properties: { CurtainPosition: 40 } });
  motorOf(nursery).style = 2;
  const study = home.add(sheerCurtain, { name: "书房梦幻帘", room: "书房", online: false });
  motorOf(study).style = 3;

  for (const [triggerTime, days, percent] of [
    ["07:30", [1, 2, 3, 4, 5], 100],
    ["20:30", [1, 3, 5], 0],
  ] as const) {
    // Everything follows from percent: 100 at 07:30 gives the opening kind with status and onoff
    // 1, while 0 at 20:30 is falsy and gives the closing kind with both 0.
    home.world.schedules.add(nursery, {
      scheduleType: percent ? SCHEDULE_KIND.curtainOpens : SCHEDULE_KIND.curtainCloses,
      status: percent ? 1 : 0,
      jobList: [{ triggerTime, days, jobParam: { element: "CurtainPosition", percent, onoff: percent ? 1 : 0 } }],
    });
  }
}
