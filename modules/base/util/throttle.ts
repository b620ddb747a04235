/** Lets the first call through and drops those that follow within `milliseconds` of it. */
export function throttle<Arguments extends unknown[]>(work: (...args: Arguments) => void, milliseconds: number) {
  let last = -Infinity;
  return (...args: Arguments): void => {
    // by the clock, for a sleeping phone runs no timer; set back, it begins anew
    const passed = Date.now() - last;
    if (passed >= 0 && passed < milliseconds) return;
    last = Date.now();
    work(...args);
  };
}
