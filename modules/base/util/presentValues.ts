import type { ThingPropertyMap, ThingValue } from "../host/types";

/** The properties that have a value. Null counts as missing: as a number it would read 0, which means "off" or "no alarm". */
export const presentValues = (values?: Record<string, ThingValue | undefined> | null): ThingPropertyMap =>
  Object.fromEntries(Object.entries(values ?? {}).filter(([, value]) => value != null)) as ThingPropertyMap;
