// a light group's address may come as a number
const withoutColons = (address: string) => String(address).replaceAll(":", "");

/** Device addresses come with colons in reports and without in records. Letter case counts. */
export const sameDevice = (a?: string | null, b?: string | null): boolean =>
  Boolean(a && b) && withoutColons(a!) === withoutColons(b!);
