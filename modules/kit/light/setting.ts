import { type Hsv, hsvTo16String, string16ToHsv } from "./hsv";
import type { CustomModal, CustomModalBody } from "./modes";
import { color_perToControl, controlColorToPer, hToProgress, type KelvinRange, light_Min, perToNum } from "./scales";
import { hsvOfWhite } from "./wheelFaces";

/** White light on the controls that set it, in fractions. */
export interface WhiteSetting {
  /** 0 warm, 1 cold. */
  temperature: number;
  brightness: number;
}

/** A light on its controls. A colour's `v` is its brightness. */
export type LightSetting = Hsv | WhiteSetting;

export const brightnessOf = (light: LightSetting): number => ("h" in light ? light.v / 100 : light.brightness);

/** Where it stands on the wheel. */
export const onWheel = (light: LightSetting): Hsv => ("h" in light ? light : hsvOfWhite(light.temperature));

/** With what a finger has chosen on the wheel; the brightness stays. */
export const chosen = (light: LightSetting, { h, s }: Hsv, range: KelvinRange): LightSetting =>
  "h" in light ? { h, s, v: light.v } : { ...light, temperature: hToProgress(h, range) };

/** As a finger on the slider dims it: no darker than the slider says. */
export function dimmed(light: LightSetting, progress: number, hasFloor = true): LightSetting {
  const brightness = light_Min(progress, hasFloor);
  return "h" in light ? { ...light, v: perToNum(brightness) } : { ...light, brightness };
}

/** A saved mode on the controls; white at full brightness if its colour can't be read. */
export function settingOf({ rgbValue, ...white }: CustomModal, range: KelvinRange): LightSetting {
  if (rgbValue) return string16ToHsv(rgbValue) ?? { h: 0, s: 0, v: 100 };
  return {
    temperature: controlColorToPer(Number(white.colorTemperature), range),
    brightness: Number(white.brightness) || 0,
  };
}

/** The cloud's record of it, in kelvin that are multiples of `step`. */
export const modeBodyOf = (light: LightSetting, name: string, range: KelvinRange & { step: number }): CustomModalBody =>
  "h" in light
    ? { rgbValue: hsvTo16String(light), name }
    : { colorTemperature: color_perToControl(light.temperature, range), brightness: light.brightness, name };
