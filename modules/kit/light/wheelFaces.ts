import { clamp } from "es-toolkit/math/clamp";
import type { ImageSourcePropType } from "react-native";
import { colorAt } from "../../base/util/color";
import { clampProgress } from "../../base/util/progress";
import { hex2Hsv, type Hsv, hsv2Hex } from "./hsv";
import { images } from "./resource/images";
import { strings } from "./resource/strings";
import { color_perToControl, hToProgress, type KelvinRange, WHITES } from "./scales";

/** What a place on the wheel means. */
export interface WheelFace {
  picture: ImageSourcePropType;
  /** The light of a place, in whole numbers. */
  light: (place: Hsv) => Hsv;
  isSame: (a: Hsv, b: Hsv) => boolean;
  /** As it is drawn. */
  shade: (light: Hsv) => string;
  /** Stands above the wheel while a finger moves. */
  readOut: (light: Hsv) => string;
  /** For screen readers: the light's name and value, and the next light when they turn it. */
  spoken: (light: Hsv) => object;
  turned: (light: Hsv, turn: number, deepen: number) => Hsv;
}

export const colorFace: WheelFace = {
  picture: images.rgb_wheel(),
  // the paler a colour, the fewer hues a screen has for it
  light: (place) => hex2Hsv(hsv2Hex(place)),
  isSame: (a, b) => a.h === b.h && a.s === b.s,
  shade: hsv2Hex,
  readOut: () => "",
  spoken: ({ h, s }) => ({
    accessibilityLabel: strings.color,
    "aria-valuemin": 0,
    "aria-valuemax": 360,
    "aria-valuenow": h,
    "aria-valuetext": strings.hueAndSaturation(h, s),
  }),
  turned: ({ h, s, v }, turn, deepen) => ({ h: (h + turn + 360) % 360, s: clamp(s + deepen, 0, 100), v }),
};

/** White light from warm at the top, hue 0, to cold at the bottom, hue 180, alike on both sides; saturation says nothing. */
export const whiteFace = (range: KelvinRange): WheelFace => ({
  picture: images.cw_wheel(),
  light: ({ h, s, v }) => ({ h: Math.round(h), s: Math.round(s), v }),
  // the thumb stays on the side that a finger chose
  isSame: (a, b) => hToProgress(a.h, range) === hToProgress(b.h, range),
  shade: ({ h }) => colorAt(WHITES, hToProgress(h, range)),
  readOut: ({ h }) => `${color_perToControl(hToProgress(h, range), { ...range, step: 100 })}K`,
  spoken: ({ h }) => ({
    accessibilityLabel: strings.colorTemp,
    "aria-valuemin": 0,
    "aria-valuemax": 100,
    "aria-valuenow": Math.round(100 * hToProgress(h, range)),
  }),
  turned: ({ h }, turn) => hsvOfWhite((Math.min(h, 360 - h) + turn) / 180),
});

/** The place of a colour temperature, 0 to 1, on the white face; `hToProgress` leads back. */
export const hsvOfWhite = (progress: number): Hsv => ({ h: clampProgress(progress) * 180, s: 50, v: 100 });
