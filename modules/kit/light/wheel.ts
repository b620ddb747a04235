import { clampProgress } from "../../base/util/progress";
import type { Point } from "../../base/widget/touch/TouchSurface";
import type { Hsv } from "./hsv";
import ring from "./ring.json";

// The wheel is a ring: hue 0 at the top and clockwise, saturation 0 at the hole and 100 at the rim.
// Points count from the corner of the square around it.

const RING = 1 - ring.hole;

/** How far from the middle a point lies; the rim is at 1. */
export const distance = ({ x, y }: Point, radius: number): number => Math.hypot(x - radius, y - radius) / radius;

/** Degrees clockwise from the top, from 0 to below 360. */
export const angleOf = ({ x, y }: Point, radius: number): number =>
  (360 + (Math.atan2(x - radius, radius - y) * 180) / Math.PI) % 360;

/** The point that has this `angleOf` and this `distance`. */
export function pointAt(angle: number, far: number, radius: number): Point {
  const fromTop = (angle * Math.PI) / 180;
  return { x: radius + radius * far * Math.sin(fromTop), y: radius - radius * far * Math.cos(fromTop) };
}

/** The colour at a point, not rounded; none in the hole and beyond the rim. */
export function colorAtPoint(point: Point, radius: number): Hsv | undefined {
  const far = distance(point, radius);
  if (far < ring.hole || far > 1) return undefined;
  return { h: angleOf(point, radius), s: 100 * clampProgress((far - ring.hole) / RING), v: 100 };
}

export const pointOfColor = ({ h, s }: Hsv, radius: number): Point => pointAt(h, ring.hole + (RING * s) / 100, radius);

/** The colour when a finger lifts at a point: the full one near the rim, white in the middle of the hole. */
export function snapped(color: Hsv, point: Point, radius: number): Hsv {
  const far = distance(point, radius);
  if (far <= 0.1) return { h: 0, s: 0, v: 100 };
  return far >= 0.95 && far <= 1 ? { ...color, s: 100 } : color;
}
