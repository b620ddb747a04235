import dayjs from "dayjs";
import { isPlainObject } from "es-toolkit/predicate/isPlainObject";
import { dayLabel } from "../../base/util/dayLabel";
import { twoDigits } from "../../base/util/twoDigits";
import type { Option } from "../constant/options";

/** The lock's numbers also come as text. NaN for anything else. */
export const wholeNumber = (value: unknown): number =>
  typeof value === "number" || typeof value === "string" ? parseInt(String(value), 10) : NaN;

/** Empty for a value that is none of the options. */
export const getName = (value: unknown, options: readonly Option[]): string =>
  options.find((option) => option.value === wholeNumber(value))?.name ?? "";

/** Blanks count as text here, and the text "null" doesn't. */
export const isNull = (value: unknown): boolean =>
  !value || value === "null" || ((Array.isArray(value) || isPlainObject(value)) && Object.keys(value).length === 0);

/** Day codes joined by "/" to the lock's mask: bit 0 is once, bits 1 to 7 are Monday to Sunday. */
export function transformRepeat(repeat: unknown): number {
  if (typeof repeat !== "string") return 1;
  const codes = repeat.split("/").map(wholeNumber);
  return codes.reduce((mask, code) => (code >= 0 && code <= 7 ? mask | (1 << code) : mask), 0);
}

/** `names` by day code. */
export function transformRepeatName(repeat: unknown, names: readonly string[]): string {
  const codes = (typeof repeat === "string" ? repeat : "").split("/").map(wholeNumber);
  if (codes.length === 7) return "每天";
  if (codes.length === 1 && !codes[0]) return "仅一次";
  return codes.map((code) => names[code]).join(",");
}

/** The heading of a day "YYYY-MM-DD". */
export const dealDate = (date: unknown): string =>
  typeof date === "string" && dayjs(date).isValid() ? dayLabel(date, undefined, dayjs(date).format("MM月DD")) : "";

/** "HH:mm:ss" without its seconds. */
export const dealTime = (time: unknown): string => (typeof time === "string" && /^\d\d:\d\d/.exec(time)?.[0]) || "";

/** A length of time as "HH:mm:ss"; the hours begin again after a day. */
export const durationText = (seconds: number): string =>
  [(seconds / 3600) % 24, (seconds / 60) % 60, seconds % 60].map((part) => twoDigits(Math.floor(part))).join(":");
