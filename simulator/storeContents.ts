// For the tests that hold for all stores, whatever their fields.
import { isPlainObject } from "es-toolkit/predicate/isPlainObject";
import { fieldsOf, Store } from "../modules/base/store/Store";

export function storesIn(value: unknown): Store[] {
  if (value instanceof Store) return [value];
  return isPlainObject(value) ? Object.values(value).flatMap(storesIn) : [];
}

/** The data of a store and its parts. Its neighbours and owners stand for themselves. */
export function contentOf(value: unknown, others: unknown[]): unknown {
  if (typeof value !== "object" || value === null) return typeof value === "function" ? "function" : value;
  const inner = (part: unknown) => (others.includes(part) ? "another store" : contentOf(part, [...others, value]));
  if (Symbol.iterator in value) return [...(value as Iterable<unknown>)].map(inner);
  if (!(value instanceof Store) && !isPlainObject(value)) return value.constructor.name;
  const names = value instanceof Store ? fieldsOf(value) : Object.keys(value);
  return Object.fromEntries(names.map((name) => [name, inner((value as Record<string, unknown>)[name])]));
}
