import { clamp } from "es-toolkit/math/clamp";
import type { ThingValue } from "../../base/host/types";
import { images } from "./resource/images";
import { strings } from "./resource/strings";

/** Strength of a Wi-Fi signal in dBm; nothing without a reading. */
export type Rssi = number | undefined;

/** A gateway reports a number or its text. The number 0 says that it has no reading. */
export function rssiOf(reported: ThingValue | undefined): Rssi {
  if (!reported || typeof reported === "object" || !String(reported).trim()) return undefined;
  const rssi = Number(reported);
  return Number.isFinite(rssi) ? rssi : undefined;
}

const WEAK = { text: strings.network.weakSignal, picture: images.WIFIPIC1 };
const GRADES = [
  { from: -60, text: strings.network.goodSignal, picture: images.WIFIPIC },
  { from: -70, text: strings.network.mediumSignal, picture: images.WIFIPIC2 },
];
const gradeOf = (rssi: number) => GRADES.find(({ from }) => rssi >= from) ?? WEAK;

export const getWIFIQuality = (rssi: Rssi): string => (rssi === undefined ? "" : `${clamp(2 * (rssi + 100), 0, 100)}%`);

export const getWIFIQualityText = (rssi: Rssi): string => (rssi === undefined ? "" : gradeOf(rssi).text);

export const getWIFIQualityImage = (rssi: Rssi) => (rssi === undefined ? WEAK : gradeOf(rssi)).picture();
