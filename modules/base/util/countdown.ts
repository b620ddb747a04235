/**
 * Tells the seconds left, at once and then each second, and the end. They come from the clock, for a phone that sleeps
 * misses ticks. Returns what stops it.
 */
export function countdown(
  seconds: number,
  onSecond: ((left: number) => void) | undefined,
  onEnd: () => void,
): () => void {
  const limit = seconds * 1000;
  let end = Date.now() + limit;
  let timer: ReturnType<typeof setTimeout>;
  const tick = () => {
    // a clock that was set back begins the wait anew
    end = Math.min(end, Date.now() + limit);
    const left = end - Date.now();
    if (left <= 0) return onEnd();
    timer = setTimeout(tick, left % 1000 || 1000);
    onSecond?.(Math.ceil(left / 1000));
  };
  tick();
  return () => clearTimeout(timer);
}
