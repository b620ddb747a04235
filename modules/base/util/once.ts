const running = new Set<string>();

/** Does `work` unless the same is under way: a second tap then does nothing. `key` names action and target. */
export async function once<T>(key: string, work: () => Promise<T>): Promise<T | undefined> {
  if (running.has(key)) return undefined;
  running.add(key);
  try {
    return await work();
  } finally {
    running.delete(key);
  }
}
