import type { ImageSourcePropType } from "react-native";
import { colorAt } from "../../../base/util/color";
import { clampProgress, roundTo, toStep } from "../../../base/util/progress";
import type { Hsv } from "../../light/hsv";
import { color_perToDevice, getColorStep, WHITES } from "../../light/scales";
import ring from "./ring.json";
import { strings } from "./strings";
import { type EditParam, getRangeAndStep, isRGB, shadeOf } from "./translate";

/** A place on the ring: degrees clockwise from the top, and the way from the inner edge, 0, to the rim, 1. */
export interface Place {
  angle: number;
  depth: number;
}

/** Where the knob stands, and what that means. */
export interface Choice extends Place {
  shade: string;
  /** What the editor hands back. */
  value: Hsv | number | undefined;
  /** Hue or kelvin. */
  number: number;
  text: string;
}

export interface RingFace {
  picture: ImageSourcePropType;
  start: Choice;
  choose: (place: Place) => Choice;
  /** Of a choice's `number`. */
  min: number;
  max: number;
  /** The place one step of a screen reader further on, or back. */
  turned: (choice: Choice, by: number) => Place;
}

/** The inner edge, as a fraction of the radius. */
export const HOLE = 1 - ring.width / (ring.size / 2);

/** A 360th of a turn to four decimals: the hues 63, 189 and 315 fall between two steps. */
const HUE_STEP = 0.0028;
const SATURATION_STEP = 0.01;

function colorFace({ initHsv = { h: 40, s: 50, v: 100 } }: EditParam): RingFace {
  const choice = (value: Hsv, place: Place): Choice => ({
    ...place,
    value,
    shade: shadeOf(value),
    number: value.h,
    text: strings.hueAndSaturation(value.h, value.s),
  });
  return {
    picture: require("./images/rgb_on.png"),
    start: choice(initHsv, { angle: initHsv.h, depth: clampProgress(initHsv.s / 100) }),
    choose({ angle, depth }) {
      const snapped = 360 * roundTo(toStep(angle / 360, HUE_STEP), 5);
      const s = Math.round(100 * toStep(depth, SATURATION_STEP));
      return choice({ h: Math.round(snapped), s, v: 100 }, { angle: snapped, depth });
    },
    min: 0,
    max: 360,
    turned: ({ angle, depth }, by) => ({ angle: (angle + 9 * by + 360) % 360, depth }),
  };
}

/** Warm at the top, cold at the bottom, alike on both sides. */
function whiteFace(param: EditParam): RingFace {
  const { min, max, step } = { ...getRangeAndStep("light"), ...param };
  const { initValue, needReal } = param;
  const fractionOf = (kelvin: number) => (kelvin - min) / (max - min);
  const choice = (kelvin: number, place: Place): Choice => ({
    ...place,
    value: needReal ? color_perToDevice(fractionOf(kelvin)) : kelvin,
    shade: colorAt(WHITES, fractionOf(kelvin)),
    number: kelvin,
    text: `${kelvin}K`,
  });
  const placeOf = (kelvin: number): Place => ({ angle: 180 * clampProgress(fractionOf(kelvin)), depth: 1 });
  const start = choice(initValue ?? min, placeOf(initValue ?? min));
  return {
    picture: require("./images/cw-wheel.png"),
    start: initValue === undefined ? { ...start, value: undefined } : start,
    choose(place) {
      const fraction = toStep(Math.min(place.angle, 360 - place.angle) / 180, getColorStep({ lower: min, upper: max }));
      return choice(min + toStep(fraction * (max - min), step), place);
    },
    min,
    max,
    turned: ({ number }, by) => placeOf(number + by * step),
  };
}

export const faceOf = (param: EditParam): RingFace => (isRGB(param.identifier) ? colorFace : whiteFace)(param);
