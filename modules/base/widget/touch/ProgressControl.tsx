import * as React from "react";
import type { AccessibilityActionEvent } from "react-native";
import { clampProgress, toStep } from "../../util/progress";
import type { Point } from "./TouchSurface";

export interface ProgressControlProps {
  /** The owner's value, 0 to 1. The control takes it when it changes, but not from under a finger. */
  initProgress: number;
  /** The control's value is always a multiple of it. */
  step: number;
  /** A finger has come down: the page had better not scroll now. */
  onStart?: () => void;
  /** In place of the report, when the control was disabled or unmounted under the finger: let the page scroll again. */
  onAbort?: () => void;
  accessibilityLabel: string;
}

interface State {
  progress: number;
  isHeld: boolean;
}

/**
 * A control that sets a fraction by touch: a thumb that follows the finger freely, and a value that follows in steps.
 * A kind of control says how places and fractions belong together, draws itself, and lays a `TouchSurface` over it.
 */
export abstract class ProgressControl<Props extends ProgressControlProps> extends React.Component<Props, State> {
  /** As `state`, which changes only after the event. */
  private progress: number;

  constructor(props: Props) {
    super(props);
    this.progress = clampProgress(this.given(props) ?? 0);
    this.state = { progress: this.progress, isHeld: false };
  }

  /** Moves the thumb under the finger and answers how far along that is; nothing where the finger has no say. */
  protected abstract follow(finger: Point): number | undefined;
  /** Moves the thumb to a value that didn't come from a finger. */
  protected abstract place(progress: number): void;
  protected abstract isEnabled(): boolean;
  /** Tells the owner the value, at the end of each gesture. */
  protected abstract report(progress: number): void;

  /** Override it where the owner's value doesn't always count. */
  protected given(props: Props): number | undefined {
    return props.initProgress;
  }

  /** Override it where the user can't reach every step: answers the value that counts instead. */
  protected limit(progress: number): number {
    return progress;
  }

  override componentDidUpdate(old: Props) {
    const given = this.given(this.props);
    if (given === undefined || Object.is(given, this.given(old)) || this.state.isHeld) return;
    this.set(given);
    this.place(this.progress);
  }

  private set(progress: number) {
    this.progress = clampProgress(progress);
    this.setState({ progress: this.progress });
  }

  private readonly onTouch = (finger: Point) => {
    const reached = this.follow(finger);
    if (reached === undefined) return;
    const progress = this.limit(clampProgress(toStep(reached, this.props.step)));
    if (progress !== this.progress) this.set(progress);
  };

  private readonly onStart = () => {
    this.setState({ isHeld: true });
    this.props.onStart?.();
  };

  private readonly onEnd = (_hasLifted?: boolean, isWithdrawn = false) => {
    this.setState({ isHeld: false });
    if (!isWithdrawn) return this.report(this.progress);
    this.set(this.given(this.props) ?? this.props.initProgress);
    this.place(this.progress);
    this.props.onAbort?.();
  };

  private readonly onAccessibilityAction = ({ nativeEvent }: AccessibilityActionEvent) => {
    if (!this.isEnabled()) return;
    const steps = nativeEvent.actionName === "increment" ? 1 : -1;
    this.set(this.limit(toStep(this.progress + steps * this.props.step, this.props.step)));
    this.place(this.progress);
    this.onStart();
    this.onEnd();
  };

  /** For the `TouchSurface`. */
  protected get touch() {
    return { enabled: this.isEnabled(), onTouch: this.onTouch, onStart: this.onStart, onEnd: this.onEnd };
  }

  /** For the view around it, which screen readers take for the control. */
  protected get accessibility() {
    return {
      accessible: true,
      accessibilityRole: "adjustable",
      accessibilityLabel: this.props.accessibilityLabel,
      "aria-disabled": !this.isEnabled(),
      "aria-valuemin": 0,
      "aria-valuemax": 100,
      "aria-valuenow": Math.round(this.state.progress * 100),
      accessibilityActions: adjust,
      onAccessibilityAction: this.onAccessibilityAction,
    } as const;
  }
}

const adjust = [{ name: "increment" }, { name: "decrement" }];
