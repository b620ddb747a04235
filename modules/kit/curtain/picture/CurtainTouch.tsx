import * as React from "react";
import { type AccessibilityActionEvent, Animated, Easing, StyleSheet, Text, View } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { clampProgress } from "../../../base/util/progress";
import { useNativeDriver } from "../../../base/widget/layout/nativeDriver";
import { type Point, TouchSurface } from "../../../base/widget/touch/TouchSurface";
import type { CurtainType } from "../properties";
import { strings } from "../resource/strings";
import { CurtainDrawing } from "./CurtainDrawing";
import { draggedOpening, type DragRule, WINDOW } from "./geometry";

/** What the picture is to do. Each new object is a new command, also where it reads like the last. */
export type Cue = { kind: "rest" } | { kind: "run"; to: number } | { kind: "halt" };

interface CurtainTouchProps {
  type: CurtainType;
  /** Percent: where the picture rests. */
  curtainOpenScale: number;
  /** Degrees, for a curtain with vanes. */
  curtainClipAngle?: number;
  cue: Cue;
  drag: DragRule;
  showsText: boolean;
  /** A finger has come down, or has gone: meanwhile the page had better not scroll. */
  onHold: (isHeld: boolean) => void;
  /** A finger that has moved has lifted. A drag that is taken away reports nothing. */
  onDragged: (percent: number) => void;
  /** A run has reached its end, or was halted. */
  onRunEnd?: (percent: number) => void;
}

/** Whatever the distance. */
const RUN_MS = 5000;
const RUN_DELAY = 10;
const ADJUST = { increment: 5, decrement: -5 };
const actions = Object.keys(ADJUST).map((name) => ({ name }));

/** The drawn curtain with its opening in words. It follows a finger, and runs open or closed; it commands nothing. */
export class CurtainTouch extends React.Component<CurtainTouchProps, { percent: number }> {
  override state = { percent: this.props.curtainOpenScale };

  private readonly drawn = new Animated.Value(this.props.curtainOpenScale, { useNativeDriver });
  /** Where it is drawn; in a run, where that began. */
  private at = this.props.curtainOpenScale;
  private run?: { to: number; since: number; timer: ReturnType<typeof setTimeout> };
  /** `isBehind`: the owner's cue still has to be followed. */
  private finger?: { down: Point; from: number; hasMoved: boolean; isBehind: boolean };

  override componentDidUpdate(old: CurtainTouchProps) {
    const { cue, curtainOpenScale } = this.props;
    const isNews = cue !== old.cue || (cue.kind === "rest" && curtainOpenScale !== old.curtainOpenScale);
    if (!isNews) return;
    if (this.finger) this.finger.isBehind = true;
    else this.follow();
  }

  override componentWillUnmount() {
    clearTimeout(this.run?.timer);
    this.drawn.stopAnimation();
  }

  private follow() {
    const { cue, curtainOpenScale } = this.props;
    if (cue.kind === "rest") this.show(curtainOpenScale);
    else if (cue.kind === "halt") this.endRun();
    else if (cue.to !== this.run?.to) this.startRun(cue.to);
  }

  /** A run is steady, so the clock tells where it is: the native side would answer only after the next touch event. */
  private get position() {
    const { at, run } = this;
    return run ? at + (run.to - at) * clampProgress((Date.now() - run.since - RUN_DELAY) / RUN_MS) : at;
  }

  /** Ends a run. */
  private place(opening: number) {
    clearTimeout(this.run?.timer);
    this.run = undefined;
    this.at = opening;
    this.drawn.setValue(opening);
  }

  private show(opening: number) {
    this.place(opening);
    const percent = Math.round(opening);
    this.setState((shown) => (shown.percent === percent ? null : { percent }));
  }

  private startRun(to: number) {
    this.place(this.position);
    this.run = { to, since: Date.now(), timer: setTimeout(() => this.endRun(to), RUN_DELAY + RUN_MS) };
    const timing = { duration: RUN_MS, delay: RUN_DELAY, easing: Easing.linear, isInteraction: false };
    Animated.timing(this.drawn, { ...timing, toValue: to, useNativeDriver }).start();
  }

  private endRun(opening = this.position) {
    this.place(opening);
    this.props.onRunEnd?.(Math.round(opening));
  }

  private readonly onTouch = (point: Point) => {
    const { finger } = this;
    if (!finger) {
      this.finger = { down: point, from: this.position, hasMoved: false, isBehind: !!this.run };
      return this.place(this.finger.from);
    }
    const { down } = finger;
    if (!finger.hasMoved && point.x === down.x && point.y === down.y) return;
    finger.hasMoved = true;
    const { type, drag } = this.props;
    const from = drag.addsUp ? Math.round(this.at) : finger.from;
    this.show(draggedOpening(type, drag, from, down.x, point.x - down.x));
  };

  private readonly onStart = () => this.props.onHold(true);

  private readonly onEnd = (hasLifted: boolean) => {
    const { finger, props } = this;
    this.finger = undefined;
    props.onHold(false);
    if (!finger) return;
    if (hasLifted && finger.hasMoved) return props.onDragged(Math.round(this.at));
    this.place(finger.from);
    this.setState({ percent: props.curtainOpenScale });
    if (finger.isBehind) this.follow();
  };

  private readonly onAccessibilityAction = ({ nativeEvent }: AccessibilityActionEvent) => {
    const change = ADJUST[nativeEvent.actionName as keyof typeof ADJUST];
    if (change) this.props.onDragged(this.props.curtainOpenScale + change);
  };

  override render() {
    const { type, curtainClipAngle, showsText } = this.props;
    const { percent } = this.state;
    return (
      <View style={styles.column}>
        <View
          accessible
          accessibilityRole="adjustable"
          accessibilityLabel={strings.curtain}
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={percent}
          accessibilityActions={actions}
          onAccessibilityAction={this.onAccessibilityAction}
          style={WINDOW}
        >
          <CurtainDrawing type={type} opening={this.drawn} angle={curtainClipAngle} />
          <TouchSurface enabled onTouch={this.onTouch} onStart={this.onStart} onEnd={this.onEnd} style={styles.touch} />
        </View>
        <Text style={styles.text}>{showsText && (percent === 0 ? strings.isClosed : strings.isOpenTo(percent))}</Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  column: { alignItems: "center" },
  touch: { position: "absolute", ...WINDOW },
  text: {
    height: scale(20),
    lineHeight: dimens.setSpText(20),
    marginTop: scale(12),
    fontSize: dimens.fontSize12,
    fontVariant: ["tabular-nums"],
    color: colors.colorFontSubMain,
  },
});
