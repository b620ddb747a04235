import { refuse } from "../util/Outcome";

// Readers for what the cloud answers. What they can't read fails the load or the action that asked.

/** A list that may be absent, and then is empty; so are its null entries left out. */
export function listOf<Item>(list: readonly (Item | null | undefined)[] | null | undefined): Item[] {
  if (list == null) return [];
  if (!Array.isArray(list)) refuse();
  return (list as readonly (Item | null | undefined)[]).filter((item) => item != null);
}

/** A record that must be there. */
export function recordOf<Fields extends object>(record: Fields | null | undefined): Fields {
  if (typeof record !== "object" || record === null || Array.isArray(record)) refuse();
  return record;
}
