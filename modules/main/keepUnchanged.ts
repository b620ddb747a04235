import { isEqual } from "es-toolkit/predicate/isEqual";

/**
 * The fresh list, with the last one's records where they say the same, and the last list itself if all do: what shows
 * them is then not drawn anew.
 */
export function keepUnchanged<T>(last: readonly T[], fresh: readonly T[]): readonly T[] {
  const known = (record: T) => last.find((one) => isEqual(one, record)) ?? record;
  // most stand where they stood
  const list = fresh.map((record, i) => (isEqual(last[i], record) ? last[i]! : known(record)));
  return list.length === last.length && list.every((record, i) => record === last[i]) ? last : list;
}
