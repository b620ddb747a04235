const withoutColons = (address: string) => address.replaceAll(":", "");

/** Device addresses come with colons in reports and without in records. Letter case counts. */
export const sameDevice = (a?: string | null, b?: string | null): boolean =>
  Boolean(a && b) && withoutColons(a!) === withoutColons(b!);
