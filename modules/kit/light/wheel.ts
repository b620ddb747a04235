import { clampProgress } from "../../base/util/progress";
import type { Point } from "../../base/widget/touch/TouchSurface";
import type { Hsv } from "./hsv";
import ring from "./ring.json";

// The wheel is a ring: hue 0 at the top and clockwise, saturation 0 at the hole and 100 at the rim.
// Points count from the corner of the square around it.

const RING = 1 - ring.hole;

/** How far from the middle a point lies; the rim is at 1. */
const distance = ({ x, y }: Point, radius: number): number => Math.hypot(x - radius, y - radius) / radius;

/** The colour at a point, not rounded; none in the hole and beyond the rim. */
export function colorAtPoint(point: Point, radius: number): Hsv | undefined {
  const far = distance(point, radius);
  if (far < ring.hole || far > 1) return undefined;
  const fromTop = Math.atan2(point.x - radius, radius - point.y);
  return { h: (360 + (fromTop * 180) / Math.PI) % 360, s: 100 * clampProgress((far - ring.hole) / RING), v: 100 };
}

export function pointOfColor({ h, s }: Hsv, radius: number): Point {
  const far = radius * (ring.hole + (RING * s) / 100);
  const fromTop = (h * Math.PI) / 180;
  return { x: radius + far * Math.sin(fromTop), y: radius - far * Math.cos(fromTop) };
}

/** The colour when a finger lifts at a point: the full one near the rim, white in the middle of the hole. */
export function snapped(color: Hsv, point: Point, radius: number): Hsv {
  const far = distance(point, radius);
  if (far <= 0.1) return { h: 0, s: 0, v: 100 };
  return far >= 0.95 && far <= 1 ? { ...color, s: 100 } : color;
}
