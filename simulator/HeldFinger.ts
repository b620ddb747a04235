import { act } from "@testing-library/react-native";
import { GestureDetector } from "react-native-gesture-handler";
import type { ReactTestInstance } from "react-test-renderer";
import { lead, type Point, touch } from "./finger";

/** What a touchable needs to know of a touch. */
const touchEvent = () => ({
  persist: () => {},
  currentTarget: { measure: () => {} },
  nativeEvent: {},
  dispatchConfig: {},
});

function around(start: ReactTestInstance, isMeant: (node: ReactTestInstance) => unknown) {
  for (let node: ReactTestInstance | null = start; node; node = node.parent) if (isMeant(node)) return node;
  return undefined;
}

/**
 * Tests only: a finger that lies on a control while time passes and other things happen. As on a phone, both a button and
 * a gesture hear it, and the button loses it once it becomes a drag.
 */
export class HeldFinger {
  private readonly drag?: ReturnType<typeof touch>;
  private button?: ReactTestInstance["props"];
  private longPress?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly control: ReactTestInstance,
    at: Point,
    private readonly wait: () => Promise<void>,
  ) {
    const detector =
      control.findAllByType(GestureDetector)[0] ?? around(control, ({ type }) => type === GestureDetector);
    this.button = around(control, ({ props }) => props.onResponderGrant && props.onStartShouldSetResponder?.())?.props;
    this.drag = detector && touch(detector, at);
    act(() => void this.button?.onResponderGrant(touchEvent()));
    const delay: number | undefined = detector?.props.gesture.config?.activateAfterLongPress;
    if (delay) this.longPress = setTimeout(() => this.beginDrag().move(at), delay);
  }

  move(...path: Point[]): Promise<void> {
    if (path.length > 0) this.beginDrag().move(...path);
    return this.wait();
  }

  /** Until the slider or ring shows the value. */
  slideTo(value: number): Promise<void> {
    lead(this.beginDrag(), this.control, value);
    return this.wait();
  }

  lift(): Promise<void> {
    this.leaveButton("onResponderRelease");
    this.drag?.lift();
    return this.wait();
  }

  /** By a scrolling page, another gesture or the system. */
  takeAway(): Promise<void> {
    this.leaveButton("onResponderTerminate");
    this.drag?.takeAway();
    return this.wait();
  }

  private beginDrag() {
    if (!this.drag) throw new Error("Nothing there takes a drag");
    this.leaveButton("onResponderTerminate");
    return this.drag;
  }

  private leaveButton(how: "onResponderRelease" | "onResponderTerminate"): void {
    clearTimeout(this.longPress);
    act(() => void this.button?.[how](touchEvent()));
    this.button = undefined;
  }
}
