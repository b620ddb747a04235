/** Waits `milliseconds` from the first value of a burst, then tells the last one alone. */
export class Burst<Value> {
  private timer?: ReturnType<typeof setTimeout>;
  private last?: Value;

  constructor(
    private readonly tell: (value: Value) => void,
    private readonly milliseconds: number,
  ) {}

  add(value: Value): void {
    this.last = value;
    this.timer ??= setTimeout(() => {
      this.timer = undefined;
      this.tell(this.last as Value);
    }, this.milliseconds);
  }

  /** What came so far is never told. */
  cancel(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
  }
}
