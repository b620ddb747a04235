import { Visit } from "../base/store/Visit";

/**
 * Keeps a list that the cloud answers and what the user commands apart. The latest load counts. One that is under way
 * during a command may tell of the time before it, and would take back what the command shows: it begins anew after it.
 */
export class Load {
  private underWay?: Visit;
  private session = new Visit();

  constructor(private readonly load: () => Promise<unknown>) {}

  begin(): Visit {
    this.underWay?.next();
    return (this.underWay = new Visit());
  }

  /** False when the load counts no more. */
  end(load: Visit): boolean {
    if (load.over) return false;
    this.underWay = undefined;
    return true;
  }

  async command<T>(work: () => Promise<T>): Promise<T> {
    const { underWay, session } = this;
    underWay?.next();
    try {
      return await work();
    } finally {
      if (underWay && !session.over) void this.load();
    }
  }

  /** Nothing that has begun counts any more. */
  clear(): void {
    this.underWay?.next();
    this.underWay = undefined;
    this.session = this.session.next();
  }
}
