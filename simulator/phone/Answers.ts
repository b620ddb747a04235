/** What a test wants answered in place of the simulated phone or cloud. */
export class Answers<Args extends unknown[]> {
  private readonly next = new Map<string, unknown[]>();
  private readonly always = new Map<string, (...args: Args) => unknown>();

  /** The next answer; a function answers from now on. An `Error` is thrown. */
  set(key: string, answer: unknown): void {
    if (typeof answer === "function") this.always.set(key, answer as (...args: Args) => unknown);
    else this.next.set(key, [...(this.next.get(key) ?? []), answer]);
  }

  has(key: string): boolean {
    return !!this.next.get(key)?.length || this.always.has(key);
  }

  take(key: string, ...args: Args): unknown {
    const queue = this.next.get(key);
    const answer = queue?.length ? queue.shift() : this.always.get(key)?.(...args);
    if (answer instanceof Error) throw answer;
    return answer;
  }
}
