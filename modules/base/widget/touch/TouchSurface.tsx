import * as React from "react";
import {
  AppState,
  type GestureResponderEvent,
  type NativeEventSubscription,
  Platform,
  type StyleProp,
  View,
  type ViewStyle,
} from "react-native";
import { Gesture, GestureDetector, State } from "react-native-gesture-handler";
import { holdTouches } from "./holdTouches";
import { swallowClick } from "./swallowClick";

export interface Point {
  x: number;
  y: number;
}

interface TouchSurfaceProps {
  enabled: boolean;
  /**
   * The page under the control scrolls up and down. A finger then counts only once it goes sideways, or lifts where it
   * came down; any other is the page's.
   */
  isOnScrollingPage?: boolean;
  /** Where the finger is, in the surface's own coordinates: as it comes down, and at each move, outside too. */
  onTouch: (point: Point) => void;
  /** A finger has come down; `onTouch` has heard where. */
  onStart?: () => void;
  /**
   * The finger has lifted, or was taken away by another gesture or a call: once for each `onStart`. `isWithdrawn`: the
   * control itself was disabled or unmounted under the finger, so its value must not be written anywhere.
   */
  onEnd: (hasLifted: boolean, isWithdrawn: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The invisible layer over a control that follows one finger or the mouse. Lay it beside what moves, not around it,
 * and give it callbacks that stay the same: then it is never drawn anew, nor its recogniser set up anew, during a drag.
 */
export class TouchSurface extends React.PureComponent<TouchSurfaceProps> {
  private isHeld = false;
  private appState?: NativeEventSubscription;

  private cameDown: Point = { x: 0, y: 0 };
  private readonly holdTouches = holdTouches(() => this.isHeld);

  private readonly pan = Gesture.Pan()
    .maxPointers(1)
    .onUpdate((finger) => this.follow(finger))
    // comes after every beginning, also when the finger never moved
    .onFinalize((finger) => {
      if (this.props.isOnScrollingPage && this.isTap(finger)) this.start(finger);
      this.end(finger.state !== State.CANCELLED);
    });

  constructor(props: TouchSurfaceProps) {
    super(props);
    if (props.isOnScrollingPage)
      this.pan
        .activeOffsetX([-SLOP, SLOP])
        .failOffsetY([-SLOP, SLOP])
        .onBegin((finger) => (this.cameDown = finger))
        .onStart((finger) => this.start(finger));
    else this.pan.minDistance(0).onBegin((finger) => this.start(finger));
    // Until gesture-handler 3.5.1: in a browser it leaves out the move that crosses the edge, which may be the last. So the
    // place where the finger lifts counts, too.
    if (Platform.OS === "web") this.pan.onTouchesUp(({ changedTouches: [finger] }) => finger && this.follow(finger));
  }

  override componentDidUpdate() {
    if (!this.props.enabled) this.end();
  }

  override componentWillUnmount() {
    this.end(false, true);
  }

  private isTap({ state, x, y }: Point & { state: State }) {
    const { cameDown } = this;
    return state === State.FAILED && Math.abs(x - cameDown.x) < SLOP && Math.abs(y - cameDown.y) < SLOP;
  }

  private start({ x, y }: Point) {
    this.isHeld = true;
    // the system doesn't take the finger away from an app that it sends to the background
    this.appState = AppState.addEventListener("change", () => this.end());
    this.props.onTouch({ x, y });
    this.props.onStart?.();
  }

  private follow({ x, y }: Point) {
    if (this.isHeld) this.props.onTouch({ x, y });
  }

  private end(hasLifted = false, isWithdrawn = !this.props.enabled) {
    if (!this.isHeld) return;
    this.isHeld = false;
    this.appState?.remove();
    swallowClick();
    this.props.onEnd(hasLifted, isWithdrawn);
  }

  override render() {
    return (
      <GestureDetector
        gesture={this.pan.enabled(this.props.enabled)}
        touchAction={this.props.isOnScrollingPage ? "pan-y" : undefined}
      >
        <View ref={this.holdTouches} collapsable={false} {...ownPress} style={this.props.style} />
      </GestureDetector>
    );
  }
}

/** Within it a finger hasn't moved. */
const SLOP = 8;

/** A finger that doesn't move is also a press, to whatever button the control lies on: keep it from there. */
const ownPress = {
  onStartShouldSetResponder: () => true,
  ...(Platform.OS === "web" && { onClick: (click: GestureResponderEvent) => click.stopPropagation() }),
};
