// An element is named by its on/off property, such as "PowerSwitch" or "PowerSwitch_2"; others of its properties end alike.

/** "_2" of "PowerSwitch_2"; empty for an element without a number. */
export const suffixOf = (elementId?: string | null): string => {
  const [, number, ...rest] = (elementId ?? "").split("_");
  return number === undefined || rest.length > 0 ? "" : `_${number}`;
};

/** The property that makes an element show itself, by blinking or clicking. */
export const getTestElement = (elementId?: string): string => `TestMode${suffixOf(elementId)}`;

/** The property that says whether a wall key drives a lamp group, 1, or its own load, 0. */
export const getKeyElement = (elementId?: string): string => `KeyMode${suffixOf(elementId)}`;
