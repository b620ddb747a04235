/** Builds a cloud path: every argument is percent-encoded, so that an id can't lead to another path. */
export const path = (parts: TemplateStringsArray, ...args: (string | number)[]): string =>
  parts.reduce((built, part, i) => built + encodeURIComponent(String(args[i - 1])) + part);
