/** Of two changes of a thing the later one stays, whichever is accepted last. */
export class LatestWins {
  private changes = 0;
  private readonly accepted = new Map<string, number>();

  /** The number of a change that begins now. */
  next(): number {
    return (this.changes += 1);
  }

  /** Whether this accepted change of `thing` is news: false when a later one was accepted before. */
  accepts(thing: string, change: number): boolean {
    const isNews = change >= (this.accepted.get(thing) ?? 0);
    if (isNews) this.accepted.set(thing, change);
    return isNews;
  }
}

const changes = new LatestWins();

/** Sends a change of `thing`, and then shows it if it is news. */
export async function latestWins(thing: string, send: () => Promise<unknown>, show: () => void): Promise<void> {
  const change = changes.next();
  await send();
  if (changes.accepts(thing, change)) show();
}
