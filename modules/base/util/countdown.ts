/**
 * Tells the seconds left, at once and then each second, and the end. They come from the clock, for a phone that sleeps
 * misses ticks. Returns what stops it.
 */
export function countdown(
  seconds: number,
  onSecond: ((left: number) => void) | undefined,
  onEnd: () => void,
): () => void {
  const end = Date.now() + seconds * 1000;
  let timer: ReturnType<typeof setTimeout>;
  const tick = () => {
    const left = end - Date.now();
    if (left <= 0) return onEnd();
    timer = setTimeout(tick, left % 1000 || 1000);
    onSecond?.(Math.ceil(left / 1000));
  };
  tick();
  return () => clearTimeout(timer);
}
