import { listOf } from "../../base/cloud/answers";
import { roundTo } from "../../base/util/progress";
import { DATATYPE, EVENTIDENTIFIER } from "../model/constants";
import { parseNumber, textOf, type Value } from "../model/items";
import type { TslOption, TslProperty } from "./tsl";

/** Keeps a thing model with absurd limits from freezing the app. */
const MOST_OPTIONS = 10_000;

export const isEvent = (identifier: string) => identifier.includes(EVENTIDENTIFIER);

const decimalsOf = (number: number) => number.toFixed(10).replace(/0+$/, "").split(".")[1]?.length ?? 0;

function stepsOf(specs: TslProperty["dataSpecs"]): TslOption[] {
  const read = (field: unknown) => parseNumber(field) ?? NaN;
  const [min, max, given] = [read(specs?.min), read(specs?.max), read(specs?.step)];
  if (!(min <= max)) return [];
  const step = given > 0 ? given : 0;
  // 0.3 / 0.1 is a little under 3
  const count = step ? Math.floor(roundTo((max - min) / step, 6)) + 1 : 1;
  const decimals = Math.max(decimalsOf(min), decimalsOf(step));
  return Array.from({ length: Math.min(count, MOST_OPTIONS) }, (_, k) => {
    const value = roundTo(min + k * step, decimals) || 0; // never -0
    return { name: `${value}${textOf(specs?.unit)}`, dataType: DATATYPE.INT, value };
  });
}

/** The values of a property or an event. */
export function optionsOf({ identifier, dataType, dataSpecs, dataSpecsList }: TslProperty): TslOption[] {
  if (isEvent(identifier) || dataType === DATATYPE.ENUM || dataType === DATATYPE.BOOL) return listOf(dataSpecsList);
  return dataType === DATATYPE.INT ? stepsOf(dataSpecs) : [];
}

/** The place of the option with a value, of a number that of the nearest; -1 if there is none. */
export function indexOfValue({ dataType }: TslProperty, options: readonly TslOption[], value?: Value): number {
  const distances = options.map((option) =>
    option.value === value ? 0 : Math.abs(Number(option.value) - Number(value)),
  );
  return distances.indexOf(dataType === DATATYPE.INT ? Math.min(...distances) : 0);
}
