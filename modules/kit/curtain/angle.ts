import { confirm } from "../../base/dialog/confirm";
import { strings } from "./resource/strings";

/** Where a sheer curtain is to go: its opening in percent, and the angle of its vanes in degrees. */
export interface CurtainAction {
  percent: number;
  flipAngle: number;
}

export const MAX_ANGLE = 180;
/** The vanes stand square to the window. */
export const SQUARE = 90;

/** Gathered vanes have no room to turn. */
export const canTurn = (percent: number) => percent < 90;

/** Only the vanes of a closed curtain turn all the way. */
export const angleLimits = (percent: number) => (percent > 0 ? { min: 36, max: 144 } : { min: 0, max: MAX_ANGLE });

/**
 * The action that can be saved. Where the angle doesn't suit the opening, the user is asked whether 90° will do; nothing
 * when he declines.
 */
export async function confirmAngle({ percent, flipAngle }: CurtainAction): Promise<CurtainAction | undefined> {
  const { min, max } = angleLimits(percent);
  if (canTurn(percent) && flipAngle >= min && flipAngle <= max) return { percent, flipAngle };
  const agrees = await confirm({ title: strings.confirmModalTile, message: strings.confirmModalString });
  return agrees ? { percent, flipAngle: SQUARE } : undefined;
}
