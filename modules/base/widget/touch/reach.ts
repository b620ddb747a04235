import type { Insets } from "react-native";

/** What a finger needs. */
export const FINGER = 44;

/** How far above and below a control of this height a finger may land. Heights that follow the screen's are low on a short phone. */
export function reachOf(height: number): Insets {
  const beyond = Math.max(0, (FINGER - height) / 2);
  return { top: beyond, bottom: beyond };
}
