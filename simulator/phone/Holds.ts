export interface Hold {
  release: () => void;
}

/** Answers that a test keeps back. */
export class Holds {
  private readonly holds = new Set<{ name: string; calls: "next" | "all"; released: Promise<void> }>();

  add(name: string, calls: "next" | "all"): Hold {
    let resolve = () => {};
    const hold = { name, calls, released: new Promise<void>((done) => (resolve = done)) };
    this.holds.add(hold);
    return {
      release: () => {
        this.holds.delete(hold);
        resolve();
      },
    };
  }

  /** The answer as it is, or as late as its hold says. */
  delay(name: string, answer: unknown): unknown {
    const hold = [...this.holds].find((one) => one.name === name);
    if (!hold) return answer;
    if (!(answer instanceof Promise)) throw new Error(`${name} answers at once or never: there is nothing to hold`);
    if (hold.calls === "next") this.holds.delete(hold);
    return answer.finally(() => hold.released);
  }
}
