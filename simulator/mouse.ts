import { isSecondHalf } from "../modules/base/util/doubleTap";
import { OVERLAY_ID } from "./phone/view/Overlay";

const isInProgram = (target: Element) => !document.getElementById(OVERLAY_ID)?.contains(target);

const listen = (type: "pointerdown" | "click", listener: (event: PointerEvent, target: Element) => void) =>
  window.addEventListener(
    type,
    (event) => {
      const target = event.target as Element;
      if (isInProgram(target)) listener(event as PointerEvent, target);
    },
    true,
  );

/**
 * react-native-web presses at the click, whoever has taken the touch, and asks no bundle about a touch in its modal
 * windows. So the shell's rule about double taps is applied to clicks too, and a field keeps its click from what it
 * stands on.
 */
export function mendClicks(): void {
  let isSecond = false;
  listen("pointerdown", ({ timeStamp: timestamp, pageX, pageY }) => {
    isSecond = isSecondHalf({ timestamp, pageX, pageY });
  });
  listen("click", (click, target) => {
    if (target.matches("input, textarea")) click.stopPropagation();
    if (!isSecond || click.detail === 0) return; // a screen reader's click has no touch
    click.stopPropagation();
    click.preventDefault();
  });
}
