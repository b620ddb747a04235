import { isPlainObject } from "es-toolkit/predicate/isPlainObject";

/** JSON text to its record; undefined for any other text. */
export function parseRecord<T extends object = Record<string, unknown>>(
  text: string | null | undefined,
): T | undefined {
  try {
    const value: unknown = JSON.parse(text ?? "");
    return isPlainObject(value) ? (value as T) : undefined;
  } catch {
    return undefined;
  }
}
