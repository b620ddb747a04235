import type { IsAlike } from "../light/modes";

/** What differs between the kinds of lamp that share this kit's stores and pages. */
export interface LampDefinition {
  /** The bundle; names of its own pages begin with it. */
  name: "RGBLamp" | "SingleLamp";
  /** Shines in colours too, not in white alone. */
  hasColor: boolean;
  /** Kelvin limits of a lamp whose record tells none. */
  COLOR_MIN: number;
  COLOR_MAX: number;
  /** Holds the colour temperature of its white light: kelvin, or 0 to 1000 between the limits. */
  temperature: "AbsCtValue" | "ColorTemperature";
  /** Colour temperatures are written, saved and compared as multiples of it, in kelvin. */
  kelvinStep: 50 | 100;
  /** Milliseconds between two light modes that quick taps run; the last tap counts. */
  modePause: number;
  /** Whether a light mode counts as the white light of now. */
  isAlike: IsAlike;
}
