import type { ScheduleOwner } from "../ScheduleListStore";

export interface KeyParams extends ScheduleOwner {
  /** From the bundle's launch: it stands in where a timer page is the bundle's first. */
  elementIdentifier?: string;
}

export const keyOf = ({ iotId, elementId, elementIdentifier = "" }: KeyParams): ScheduleOwner => ({
  iotId,
  elementId: elementId || elementIdentifier,
});
