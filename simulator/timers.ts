type Timer = ReturnType<typeof globalThis.setTimeout>;
type Start = (work: (...args: unknown[]) => unknown, milliseconds?: number, ...args: unknown[]) => Timer;
type Stop = (timer?: Timer) => void;

/** The timer that is being started belongs to home, cloud or host. */
let isOutside = false;

const goingOn =
  (name: "setTimeout" | "setInterval"): Start =>
  (...timer) => {
    isOutside = true;
    try {
      return globalThis[name](...timer);
    } finally {
      isOutside = false;
    }
  };

/** The simulated home, cloud and host take their timers from here: these go on while the phone sleeps. */
export const setTimeout = goingOn("setTimeout");
export const setInterval = goingOn("setInterval");

const FRAME_MS = 16;

/**
 * The global timers are the program's. While the phone sleeps the clock goes on, but they don't run: what has come due does
 * so in the first frame after the return, an interval once.
 */
export class ProgramTimers {
  private isAsleep = false;
  private readonly due = new Map<Timer, () => unknown>();
  private waking?: Timer;

  install(): void {
    // proxies, for jest keeps notes on its own timers
    const sleeping = (start: Start) =>
      new Proxy(start, {
        apply: (_, __, [work, milliseconds, ...args]: Parameters<Start>) => {
          if (isOutside) return start(work, milliseconds, ...args);
          const run = () => work(...args);
          const timer = start(() => (this.isAsleep ? this.due.set(timer, run) : run()), milliseconds);
          return timer;
        },
      });
    const forgetting = (stop: Stop) =>
      new Proxy(stop, {
        apply: (_, __, [timer]: Parameters<Stop>) => {
          if (timer) this.due.delete(timer);
          stop(timer);
        },
      });
    Object.assign(globalThis, {
      setTimeout: sleeping(globalThis.setTimeout),
      setInterval: sleeping(globalThis.setInterval),
      clearTimeout: forgetting(clearTimeout),
      clearInterval: forgetting(clearInterval),
    });
  }

  sleep(): void {
    clearTimeout(this.waking);
    this.isAsleep = true;
  }

  wake(): void {
    this.waking = setTimeout(() => {
      this.isAsleep = false;
      for (const [timer, run] of this.due) {
        this.due.delete(timer);
        run();
      }
    }, FRAME_MS);
  }
}
