import { isEqual } from "es-toolkit/predicate/isEqual";

/**
 * The fresh list, with the last one's records where they say the same, and the last list itself if all do: what shows
 * them is then not drawn anew.
 */
export function keepUnchanged<T>(last: readonly T[] = [], fresh: readonly T[] = []): readonly T[] {
  const list = fresh.map((record) => last.find((known) => isEqual(known, record)) ?? record);
  return list.length === last.length && list.every((record, i) => record === last[i]) ? last : list;
}
