import { isSecondHalf } from "../modules/base/util/doubleTap";
import { OVERLAY_ID } from "./phone/view/Overlay";

const FIELD = "input, textarea";
/** Way after which a press has become a drag: shorter than that of any gesture of the program. */
const DRAG_PX = 5;

/** Hears a touch or click in the program before the program does. */
const listen = (
  type: "pointerdown" | "mousedown" | "pointermove" | "click",
  listener: (event: PointerEvent, target: Element) => void,
) =>
  window.addEventListener(
    type,
    (event) => {
      const target = event.target as Element;
      if (!document.getElementById(OVERLAY_ID)?.contains(target)) listener(event as PointerEvent, target);
    },
    true,
  );

/** The row around an element that scrolls sideways. */
function rowAround(element: Element | null): Element | undefined {
  for (let row = element; row; row = row.parentElement)
    if (row.scrollWidth > row.clientWidth && getComputedStyle(row).overflowX === "auto") return row;
  return undefined;
}

/** Chromium sends a field's cursor to the front when its password is shown or hidden. */
function keepCursor(field: Element | null): void {
  if (!(field instanceof HTMLInputElement)) return;
  const { type, selectionStart, selectionEnd } = field;
  setTimeout(() => field.type !== type && field.setSelectionRange(selectionStart, selectionEnd));
}

/**
 * Makes a mouse do what a finger does on a phone. react-native-web presses at the click, whoever has taken the touch, and
 * asks no bundle about a touch in its modal windows.
 */
export function followMouse(): void {
  /**
   * The press taps nothing: it is the second half of a double tap, has drawn a row, or began in a field, which keeps it
   * from what it stands on, also when it marks text beyond the field's edge.
   */
  let isSpent = false;
  let drawn: { row: Element; from: number; scrolled: number } | undefined;

  listen("pointerdown", ({ timeStamp: timestamp, pageX, pageY, pointerType }, target) => {
    const isInField = target.matches(FIELD);
    isSpent = isSecondHalf({ timestamp, pageX, pageY }) || isInField;
    const row = pointerType === "mouse" && !isInField ? rowAround(target) : undefined;
    drawn = row && { row, from: pageX, scrolled: row.scrollLeft };
  });
  listen("mousedown", (press, target) => {
    // a field keeps the focus while one presses a button
    if (document.activeElement?.matches(FIELD) && target.closest("button, [tabindex='0']") && !target.matches(FIELD))
      press.preventDefault();
  });
  listen("click", () => keepCursor(document.activeElement));
  listen("pointermove", (move) => {
    if (!drawn || move.buttons === 0) return;
    const way = move.pageX - drawn.from;
    if (!isSpent && Math.abs(way) < DRAG_PX) return;
    isSpent = true;
    drawn.row.scrollLeft = drawn.scrolled - way;
    move.stopPropagation(); // else the page around the row takes the drag too
  });
  listen("click", (click, target) => {
    // a screen reader's click has no touch
    if (click.detail === 0 ? !target.matches(FIELD) : !isSpent) return;
    click.stopPropagation();
    click.preventDefault();
  });
}
