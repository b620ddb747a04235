/** Builds a cloud path: every argument is percent-encoded, so that an id can't lead to another path. */
export const path = (parts: TemplateStringsArray, ...args: (string | number)[]): string =>
  parts.reduce((built, part, i) => built + encodeURIComponent(String(args[i - 1])) + part);

/** No encoding disarms an id of "." or "..": a request whose path holds one is never sent. */
export const leadsAway = (built: string): boolean => built.split("/").some((part) => part === "." || part === "..");
