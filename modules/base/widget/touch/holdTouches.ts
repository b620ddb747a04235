import { Platform, type View } from "react-native";

/**
 * A browser takes a quick drag for scrolling, even where nothing scrolls, and for a second swallows every tap, wherever
 * that is. Give this to a view as its `ref`: while a control holds the finger, the browser doesn't get it.
 */
export const holdTouches = (isHeld: () => boolean) => (view: View | null) => {
  if (Platform.OS !== "web" || view === null) return;
  // in a browser a view is the element that draws it
  const element = view as unknown as HTMLElement;
  const hold = (move: TouchEvent) => {
    if (isHeld() && move.cancelable) move.preventDefault();
  };
  element.addEventListener("touchmove", hold, { passive: false });
  return () => element.removeEventListener("touchmove", hold);
};
