import type { TextStyle } from "react-native";
import { dimens as base } from "../../base/resource/dimens";

export const dimens = {
  ...base,
  /** How a text looks, in one line. */
  Font: (fontSize: number, color?: string, lineHeight?: number, fontFamily?: string): TextStyle => ({
    fontSize,
    color,
    lineHeight,
    fontFamily,
  }),
};
