/** A touch as React Native tells it. */
interface Touch {
  /** Milliseconds, by the touch's own clock: the program may be late. */
  timestamp: number;
  pageX: number;
  pageY: number;
}

const DOUBLE_TAP_MS = 300;
/** Rows are 50 high: quick ticks on two of them stay two. */
const SAME_PLACE = 25;

/** The last touch in any bundle. */
let last: (Touch & { isSecondHalf: boolean }) | undefined;

/** The touch is the second half of a double tap, and means nothing by itself, wherever it lands. */
export function isSecondHalf({ timestamp, pageX, pageY }: Touch): boolean {
  // two views may ask about one touch
  if (timestamp === last?.timestamp) return last.isSecondHalf;
  const isSecond =
    last !== undefined &&
    timestamp - last.timestamp < DOUBLE_TAP_MS &&
    Math.hypot(pageX - last.pageX, pageY - last.pageY) < SAME_PLACE;
  last = { timestamp, pageX, pageY, isSecondHalf: isSecond };
  return isSecond;
}

/** For a control on which quick taps count one by one, such as "+": `onPress={everyTap(this.more)}`. */
export const everyTap = (onPress: () => unknown) => (): void => {
  last = undefined;
  void onPress();
};
