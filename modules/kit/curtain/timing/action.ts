import { dayNames, REPEATCUSTOMKEY, repeatOf } from "../../../base/util/days";
import type { JobParam } from "../../schedule/record";
import { type CurtainAction, SQUARE } from "../angle";
import type { CurtainDefinition } from "../definition";
import { PROPERTY_NAME } from "../properties";
import { strings } from "../resource/strings";

const { closes, opensTo, turnsTo } = strings.curtainTiming;

/** What a job does; a new one, or one that doesn't say, opens the curtain fully. */
export const actionOf = (jobParam?: Partial<JobParam> | null): CurtainAction => ({
  percent: jobParam?.percent ?? 100,
  flipAngle: jobParam?.flipAngle ?? SQUARE,
});

export const jobParamOf = ({ percent, flipAngle }: CurtainAction, { hasVanes }: CurtainDefinition): JobParam => ({
  ...(hasVanes && { flipAngle }),
  percent,
  element: PROPERTY_NAME.CURTAIN_POSITION,
  onoff: percent === 0 ? 0 : 1,
});

export const showTimingAction = ({ percent, flipAngle }: CurtainAction, { hasVanes }: CurtainDefinition) =>
  (percent === 0 ? closes : opensTo(percent)) + (hasVanes ? turnsTo(flipAngle) : "");

/** The name of the repeat choice with just these days, else the days in their order. */
export function showTimingDay(given: readonly number[] | null | undefined, { timing }: CurtainDefinition): string {
  const days = Array.isArray(given) ? given : [];
  const { key, name } = repeatOf(days);
  return key === REPEATCUSTOMKEY ? dayNames(days, timing.betweenDays) : name;
}
