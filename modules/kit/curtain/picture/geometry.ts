import { clamp } from "es-toolkit/math/clamp";
import { dimens, scale } from "../../../base/resource/dimens";
import type { CurtainType } from "../properties";

const { screenWidth } = dimens;

export const WINDOW = { width: scale(200), height: scale(206) };
/** Width of a panel that is fully open. */
export const MIN_GAP = scale(40);

/** Width of a panel that is closed. */
export const trackOf = (type: CurtainType) => (type === "normal" ? WINDOW.width / 2 : WINDOW.width);

/** Where the panels close, from the window's left edge: a finger that goes towards this line closes the curtain. */
const LINES = { normal: WINDOW.width / 2, left: WINDOW.width, right: 0 };

/** How a finger moves the picture. */
export interface DragRule {
  /** By which share of its track a panel moves when the finger crosses the whole screen. */
  gain: number;
  /** The same for a curtain of one panel. */
  oneSidedGain: number;
  /** Each step goes on from the whole percent that the step before has reached, not from where the drag began. */
  addsUp: boolean;
}

/** The opening to which a finger leads a curtain from `opening`, when it came down at `x0` and has gone `dx` since. */
export function draggedOpening(type: CurtainType, rule: DragRule, opening: number, x0: number, dx: number): number {
  const track = trackOf(type);
  const gain = type === "normal" ? rule.gain : rule.oneSidedGain;
  const widening = ((Math.sign(LINES[type] - x0) * gain * dx) / screenWidth) * track;
  return clamp(opening - (100 * widening) / (track - MIN_GAP), 0, 100);
}

/** Vanes that stand square to the window would vanish: they are drawn ten degrees off. */
export const drawnAngle = (angle: number) => (angle > 80 && angle < 100 ? (angle <= 90 ? 80 : 100) : angle);
