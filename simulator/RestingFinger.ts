import { fireEvent } from "@testing-library/react-native";
import type { ReactTestInstance } from "react-test-renderer";

/** Each finger comes down far from the last one. */
let fingers = 0;

/** Tests only: a finger that taps again in the same place, and asks the views around a control as a phone does. */
export class RestingFinger {
  private readonly place = { pageX: (fingers++ % 3) * 100, pageY: 0 };

  /** A control that has gone takes no tap. */
  tap(control: ReactTestInstance): void {
    const nativeEvent = { ...this.place, timestamp: performance.now() };
    const around: ReactTestInstance[] = [];
    for (let node = control.parent; node; node = node.parent) if (typeof node.type === "string") around.unshift(node);
    // the outermost is asked first
    if (!around.some(({ props }) => props.onStartShouldSetResponderCapture?.({ nativeEvent })))
      fireEvent.press(control);
  }
}
