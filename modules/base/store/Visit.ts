/**
 * One opening of a store for a device or a page. Stores outlive their pages: after an `await`, code that fills fields,
 * goes back or closes the bundle first asks whether its visit is over, so that a late answer never lands on the next.
 */
export class Visit {
  over = false;
  private readonly endings = new Set<() => void>();

  /** Ends this visit and begins the next. */
  next(): Visit {
    this.over = true;
    const endings = [...this.endings];
    this.endings.clear();
    for (const end of endings) end();
    return new Visit();
  }

  /** For timers and listeners that must not outlive the visit. */
  onEnd(end: () => void): void {
    if (this.over) end();
    else this.endings.add(end);
  }

  /** A timer that ends with the visit. Answers the function that stops it sooner. */
  after(ms: number, work: () => unknown): () => void {
    const stop = () => {
      clearTimeout(timer);
      this.endings.delete(stop);
    };
    const timer = setTimeout(() => {
      stop();
      work();
    }, ms);
    this.onEnd(stop);
    return stop;
  }
}

/** As `work`, but ends with nothing when the visit does, so that no indicator stays over the next page. The work goes on. */
export const whileOpen = <Value>(visit: Visit, work: Promise<Value>): Promise<Value | undefined> =>
  Promise.race([work, new Promise<undefined>((resolve) => visit.onEnd(() => resolve(undefined)))]);
