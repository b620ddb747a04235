import { act } from "@testing-library/react-native";
import { DeviceEventEmitter, type DimensionValue, StyleSheet, type ViewStyle } from "react-native";
import { GestureDetector, type GestureType, State } from "react-native-gesture-handler";
import type { ReactTestInstance } from "react-test-renderer";
import type { Hsv } from "../modules/kit/light/hsv";
import { pointOfColor } from "../modules/kit/light/wheel";

export interface Point {
  x: number;
  y: number;
}

/** Hue and saturation. */
export type Color = Pick<Hsv, "h" | "s">;

const styleOf = (view: { props: { style?: ViewStyle } }) => StyleSheet.flatten(view.props.style) ?? {};
const units = (length?: DimensionValue) => (typeof length === "number" ? length : 0);

/**
 * Tests only: puts a finger on a control, at a place in the control's own coordinates, and answers what the finger can
 * do next. The control hears what a phone would tell it.
 */
export function touch(control: ReactTestInstance, at: Point) {
  const detector = control.findAllByType(GestureDetector)[0];
  if (!detector) throw new Error("Nothing there takes a drag");
  const gesture: GestureType = detector.props.gesture;
  const { left, top } = styleOf(detector.props.children);
  let last = at;
  let state: State = State.UNDETERMINED;

  const emit = (next: State, velocityX = 0) => {
    const event = {
      handlerTag: gesture.handlerTag,
      x: last.x - units(left),
      y: last.y - units(top),
      translationX: last.x - at.x,
      translationY: last.y - at.y,
      absoluteX: last.x,
      absoluteY: last.y,
      velocityX,
      velocityY: 0,
      state: next,
      ...(next !== state && { oldState: state }),
    };
    if (gesture.config.enabled !== false)
      act(() => DeviceEventEmitter.emit("onGestureHandler" + (next === state ? "Event" : "StateChange"), event));
    state = next;
  };
  const finger = {
    move(...path: Point[]) {
      for (last of path) {
        if (state === State.BEGAN) emit(State.ACTIVE);
        emit(State.ACTIVE);
      }
      return finger;
    },
    /** A finger that never moved never became a drag, however long it lay. The speed is what the system makes of it. */
    lift: (speed?: number) => emit(state === State.ACTIVE ? State.END : State.FAILED, speed),
    /** By a scrolling page, another gesture or the system. */
    takeAway: () => emit(State.CANCELLED),
  };
  emit(State.BEGAN);
  return finger;
}

/** Tests only: puts a finger on a slider or ring, leads it to `value`, and lifts it. */
export function slide(control: ReactTestInstance, value: number) {
  const finger = touch(control, { x: 0, y: 0 });
  lead(finger, control, value);
  finger.lift();
}

/** Leads a finger round the edge of a slider or ring, then round again nearer to the middle, until it shows `value`. */
export function lead(finger: ReturnType<typeof touch>, control: ReactTestInstance, value: number) {
  const { width, height } = styleOf(control);
  const [w, h] = [units(width), units(height)];
  const round = 2 * (w + h);
  for (let way = 0; control.props["aria-valuenow"] !== value; way++) {
    if (way > 2 * round) throw new Error(`${control.props.accessibilityLabel} never shows ${value}`);
    const gone = way % round;
    const x = Math.max(0, Math.min(gone, w, 2 * w + h - gone));
    const y = Math.max(0, Math.min(gone - w, h, round - gone));
    const inwards = way > round ? 0.15 : 0;
    finger.move({ x: x + inwards * (w - 2 * x), y: y + inwards * (h - 2 * y) });
  }
}

/** Tests only: touches a colour wheel at a colour. */
export function pick(wheel: ReactTestInstance, color: Color) {
  touch(wheel, pointOfColor({ ...color, v: 100 }, units(styleOf(wheel).width) / 2)).lift();
}
