/** Builds a cloud path: every argument is percent-encoded, so that an id can't lead to another path. */
export const path = (parts: TemplateStringsArray, ...args: (string | number)[]): string =>
  parts.reduce((built, part, i) => built + encodeURIComponent(String(args[i - 1])) + part);

/** No encoding disarms the first two, and an id that is missing names nothing. */
const NO_IDS = [".", "..", "undefined", "null"];

/** A request whose path holds such an id is never sent. */
export const leadsAway = (built: string): boolean => built.split("/").some((part) => NO_IDS.includes(part));
