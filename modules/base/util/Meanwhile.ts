/** What is told while something else is under way, and so is newer than what that brings. */
export class Meanwhile<News> {
  private readonly listeners = new Set<News[]>();

  add(news: News): void {
    for (const heard of this.listeners) heard.push(news);
  }

  /** What `work` brings, and what was told meanwhile. */
  async during<Value>(work: () => Promise<Value>): Promise<{ value: Value; heard: News[] }> {
    const heard: News[] = [];
    this.listeners.add(heard);
    try {
      return { value: await work(), heard };
    } finally {
      this.listeners.delete(heard);
    }
  }
}
