import { clamp } from "es-toolkit/math/clamp";

/** Keeps a fraction of a way, a scale or a range within 0 to 1; what is no number counts as 0. */
export const clampProgress = (progress: number) => clamp(progress || 0, 0, 1);

/** The nearest multiple of `step`, halves upwards; the product isn't rounded again: 7 steps of 0.05 are a little over 0.35. */
export function toStep(value: number, step: number) {
  const steps = value / step;
  return Number.isFinite(steps) && Number.isFinite(step) ? Math.round(steps) * step : value;
}

/** The nearest number with so many decimal places. */
export const roundTo = (value: number, places: number) => Number(value.toFixed(places));
