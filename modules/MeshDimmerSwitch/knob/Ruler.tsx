import { clamp } from "es-toolkit/math/clamp";
import * as React from "react";
import {
  type AccessibilityActionEvent,
  Animated,
  Easing,
  type StyleProp,
  StyleSheet,
  Vibration,
  View,
  type ViewStyle,
} from "react-native";
import { APPStateNotice } from "../../base/notice/AppNotices";
import { dimens } from "../../base/resource/dimens";
import { useNativeDriver } from "../../base/widget/layout/nativeDriver";
import { type Point, TouchSurface } from "../../base/widget/touch/TouchSurface";
import { strings } from "../resource/strings";

interface RulerProps {
  /** The ticks. They repeat after `period`, and the ruler comes to rest only there: so nobody sees it jump back. */
  ticks: React.ReactNode;
  period: number;
  /** How far it can be pulled to either side. */
  reach: number;
  /** It has come to rest, `way` to the right of where it began. The next turn begins anew. */
  onRest: (way: number) => void;
  style?: StyleProp<ViewStyle>;
  /** What stands still, in front of the ticks. */
  children?: React.ReactNode;
}

/** A thrown ruler goes as far as it would in this time at the finger's speed. */
const THROW_MS = 120;
/** The finger's speed is that of this last stretch of time. */
const SPEED_MS = 100;
const COAST_MS = { least: 100, most: 400 };

const ACTIONS = [{ name: "increment" }, { name: "decrement" }];

/** The click of the knob. An iPhone knows no length, and would buzz for 0.4 s. */
export const click = (): void => {
  if (dimens.isAndroid) Vibration.vibrate(1);
};

/** A row of ticks that is turned like a knob: it follows the finger, coasts, and reports once. Nothing is drawn anew. */
export class Ruler extends React.Component<RulerProps> {
  private readonly shift = new Animated.Value(0);
  /** Where the finger came down. */
  private origin: number | undefined;
  private trail: { way: number; time: number }[] = [];
  private coasting?: { goal: number; timer: ReturnType<typeof setTimeout> };
  /** A sleeping phone runs no timer: the turn would dim the lamps hours later. */
  private readonly listener = { onAppBackground: () => this.comeToRest() };

  private readonly follow = ({ x }: Point): void => {
    // a finger that catches the ruler ends the turn before
    this.comeToRest();
    this.origin ??= x;
    const time = Date.now();
    const way = clamp(x - this.origin, -this.props.reach, this.props.reach);
    this.trail = [...this.trail.filter((point) => time - point.time <= SPEED_MS), { way, time }];
    this.shift.setValue(way);
  };

  private readonly release = (hasLifted: boolean): void => {
    const { period, reach } = this.props;
    const way = this.trail.at(-1)?.way ?? 0;
    const thrown = clamp(way + this.speed * THROW_MS, -reach, reach);
    this.origin = undefined;
    this.trail = [];
    if (!hasLifted) return this.shift.setValue(0);

    const goal = Math.round(thrown / period) * period;
    const duration = clamp(Math.abs(goal - way) * 3, COAST_MS.least, COAST_MS.most);
    Animated.timing(this.shift, { toValue: goal, duration, easing: Easing.out(Easing.cubic), useNativeDriver }).start();
    this.coasting = { goal, timer: setTimeout(() => this.comeToRest(), duration) };
  };

  /** In units per millisecond; 0 for a finger that has paused. */
  private get speed(): number {
    const now = Date.now();
    const first = this.trail.find(({ time }) => now - time <= SPEED_MS);
    const last = this.trail.at(-1);
    return first && last && last.time > first.time ? (last.way - first.way) / (now - first.time) : 0;
  }

  private comeToRest(): void {
    if (!this.coasting) return;
    const { goal, timer } = this.coasting;
    clearTimeout(timer);
    this.coasting = undefined;
    this.shift.setValue(0);
    this.props.onRest(goal);
  }

  private readonly nudge = ({ nativeEvent }: AccessibilityActionEvent): void =>
    this.props.onRest(nativeEvent.actionName === "increment" ? this.props.period : -this.props.period);

  override componentDidMount(): void {
    APPStateNotice.addStoreNotice(this.listener);
  }

  override componentWillUnmount(): void {
    APPStateNotice.removeStoreNotice(this.listener);
    clearTimeout(this.coasting?.timer);
  }

  override render() {
    const { ticks, style, children } = this.props;
    return (
      <View
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={strings.lightSet}
        aria-valuemin={-1}
        aria-valuenow={0}
        aria-valuemax={1}
        accessibilityActions={ACTIONS}
        onAccessibilityAction={this.nudge}
        style={[styles.frame, style]}
      >
        <Animated.View style={[styles.ticks, { transform: [{ translateX: this.shift }] }]}>{ticks}</Animated.View>
        {children}
        <TouchSurface
          enabled
          isOnScrollingPage
          onTouch={this.follow}
          onEnd={this.release}
          style={StyleSheet.absoluteFill}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  frame: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
  ticks: { flexDirection: "row", alignItems: "center" },
});
