import { clamp } from "es-toolkit/math/clamp";
import { Platform, type View } from "react-native";

interface Turned {
  takeHold: () => void;
  /** Distance since `takeHold`, in units of the finger. */
  drag: (distance: number) => void;
  letGo: () => void;
  step: (by: 1 | -1) => void;
}

/**
 * In a browser a wheel also turns by the wheel of the mouse and by the arrow keys. Answers how to stop listening.
 */
export function listenInBrowser(view: View | null, turned: Turned) {
  if (Platform.OS !== "web" || view === null) return;
  // in a browser a view is the element that draws it
  const element = view as unknown as HTMLElement;
  let distance: number | null = null;
  let rest: ReturnType<typeof setTimeout>;

  const listeners = {
    wheel: (e: WheelEvent) => {
      e.preventDefault(); // or the page would scroll as well
      if (distance === null) turned.takeHold();
      // one notch of a mouse is a hundred and more, one report of a touch pad a few
      distance = (distance ?? 0) + clamp(e.deltaY, -40, 40);
      turned.drag(distance);
      clearTimeout(rest);
      rest = setTimeout(() => {
        distance = null;
        turned.letGo();
      }, 120);
    },
    keydown: (e: KeyboardEvent) => {
      if (e.key !== "ArrowDown" && e.key !== "ArrowUp") return;
      e.preventDefault();
      turned.step(e.key === "ArrowDown" ? 1 : -1);
    },
  };
  for (const [event, listener] of Object.entries(listeners))
    element.addEventListener(event, listener as EventListener, { passive: false });
  return () => {
    clearTimeout(rest);
    for (const [event, listener] of Object.entries(listeners))
      element.removeEventListener(event, listener as EventListener);
  };
}
