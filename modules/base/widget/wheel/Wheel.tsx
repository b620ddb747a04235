import { clamp } from "es-toolkit/math/clamp";
import * as React from "react";
import { Animated, Easing, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scaleHeight } from "../../resource/dimens";
import { useNativeDriver } from "../layout/nativeDriver";
import { type Point, TouchSurface } from "../touch/TouchSurface";
import { listenInBrowser } from "./wheelInBrowser";
import { WheelRow } from "./WheelRow";

/** How far a thrown wheel runs on, in seconds at the speed of the lifting finger. */
const THROW = 0.3;
/** Entries are drawn by the block, and so many beyond it: three to either side can be seen, the others await a quick turn. */
const BLOCK = 4;
const BEYOND = 6;

/** A finger that moves less than this taps. */
const TREMOR = 4;

export interface WheelProps {
  items: readonly string[];
  /** The entry in the band. The wheel goes there whenever this changes; outside the list the band stays empty. */
  index?: number;
  /** The user has turned the wheel to another entry: once for each turn, as the finger lifts. */
  onTurn?: (index: number) => void;
  /** What is being chosen, for those who can't see it. */
  label?: string;
  itemHeight?: number;
  /** The wheel is five entries high unless this says otherwise. */
  style?: StyleProp<ViewStyle>;
  itemTextStyle?: StyleProp<TextStyle>;
  /** Laid over the style of the band behind the chosen entry. */
  bandStyle?: StyleProp<ViewStyle>;
}

interface WheelState {
  /** The chosen entry: the one in the band, or the one to which the wheel is running. */
  at: number;
  /** `index` as last given. */
  given: number;
  /** The block of entries near the band. */
  block: number;
}

/**
 * A column of entries, turned by finger, mouse, keys or screen reader. Without entries there is nothing to see.
 *
 * Where a thrown wheel will stop is known as the finger lifts, and is reported then: a tap on "save" while it still runs
 * saves the entry at which it stops.
 */
export class Wheel extends React.Component<WheelProps, WheelState> {
  static getDerivedStateFromProps({ index = 0 }: WheelProps, { given }: WheelState) {
    return Object.is(index, given) ? null : { given: index, at: index };
  }

  /** In entries: 2.5 stands between the third and the fourth. */
  private readonly position: Animated.Value;
  private now: number;
  /** Where it rests, or will come to rest. */
  private goal: number;
  private running = false;
  /** Position at which the finger took hold. */
  private held: number | null = null;
  /** It took hold of a running wheel. */
  private caught = false;
  /** Where it came down, and whereto it has led the wheel since. */
  private finger = 0;
  private trail: { place: number; time: number }[] = [];
  private height = 0;

  constructor(props: WheelProps) {
    super(props);
    const index = props.index ?? 0;
    this.goal = this.now = this.placeOf(index);
    this.state = { at: index, given: index, block: Math.floor(this.now / BLOCK) };
    this.position = new Animated.Value(this.now, { useNativeDriver });
    this.position.addListener(({ value }) => {
      // a phone also reports, late, where a finger has led the wheel
      if (this.held === null) this.pass(value);
    });
  }

  override componentDidUpdate() {
    const place = this.placeOf(this.state.at);
    if (this.held === null && place !== this.goal) this.runTo(place);
  }

  override componentWillUnmount() {
    this.position.stopAnimation();
    this.position.removeAllListeners();
  }

  private pass(place: number) {
    this.now = place;
    const block = Math.floor(place / BLOCK);
    if (block !== this.state.block) this.setState({ block });
  }

  /** The chosen entry. Outside the list only as long as `index` is and nobody has turned the wheel. */
  get index() {
    return this.state.at;
  }

  private get itemHeight() {
    return this.props.itemHeight ?? scaleHeight(42);
  }

  /** Before the first entry or after the last for an index outside the list, which may also be no number. */
  private placeOf(index: number) {
    const { length } = this.props.items;
    if (index >= 0 && index < length) return index;
    return index > 0 ? length : -1;
  }

  /** `speed` in entries per second: the wheel runs on at the speed of the finger and slows down evenly. */
  private runTo(place: number, speed = 0) {
    this.goal = place;
    if (place === this.now) return;
    const distance = Math.abs(place - this.now);
    const duration = speed === 0 ? 250 : clamp((3000 * distance) / Math.abs(speed), 180, 800);
    this.running = true;
    const motion = { toValue: place, duration, easing: Easing.out(Easing.cubic), useNativeDriver };
    Animated.timing(this.position, motion).start(({ finished }) => {
      if (finished) this.running = false;
    });
  }

  private turnTo(index: number, speed?: number) {
    const at = Math.max(0, Math.min(index, this.props.items.length - 1));
    this.runTo(at, speed);
    if (at === this.state.at) return;
    this.setState({ at });
    this.props.onTurn?.(at);
  }

  private takeHold() {
    this.caught = this.running;
    this.running = false;
    this.held = this.now;
    this.trail = [];
    // a phone tells a little later where the wheel has stopped
    this.position.stopAnimation((place) => {
      if (this.held !== null && this.trail.length === 0) this.pass((this.held = place));
    });
  }

  private drag(entries: number) {
    if (this.held === null) return;
    const place = this.held + entries;
    // a browser repeats the last place as the finger lifts
    if (place === this.trail.at(-1)?.place) return;
    this.trail.push({ place, time: Date.now() });
    // beyond either end the wheel follows ever more reluctantly
    const end = Math.max(Math.min(0, this.held), Math.min(place, Math.max(this.props.items.length - 1, this.held)));
    this.pass(end + Math.tanh((place - end) / 3));
    this.position.setValue(this.now);
  }

  /** Of the finger, in entries per second: none if it rested before it lifted. */
  private get speed() {
    const now = Date.now();
    const recent = this.trail.filter(({ time }) => now - time < 100);
    const [first, last] = [recent[0], recent.at(-1)];
    return first && last ? (1000 * (last.place - first.place)) / Math.max(30, now - first.time) : 0;
  }

  private letGo(speed = 0) {
    this.held = null;
    this.turnTo(Math.round(this.now + speed * THROW), speed);
  }

  private readonly onTouch = ({ y }: Point) => {
    if (this.held === null) {
      this.takeHold();
      this.finger = y;
    } else if (this.trail.length > 0 || Math.abs(y - this.finger) > TREMOR) {
      this.drag((this.finger - y) / this.itemHeight);
    }
  };

  private readonly onEnd = (hasLifted: boolean) => {
    if (this.trail.length > 0 || this.caught) return this.letGo(hasLifted ? this.speed : 0);
    this.held = null;
    // a tap chooses the entry under the finger
    if (hasLifted) this.turnTo(this.goal + Math.round((this.finger - this.height / 2) / this.itemHeight));
    else this.runTo(this.placeOf(this.state.at));
  };

  private readonly listen = (view: View | null) =>
    listenInBrowser(view, {
      takeHold: () => this.takeHold(),
      drag: (distance) => this.drag(distance / this.itemHeight),
      letGo: () => this.letGo(),
      step: (by) => this.turnTo(this.goal + by),
    });

  override render() {
    const { items, label, style, itemTextStyle, bandStyle } = this.props;
    if (items.length === 0) return null;
    const { at, block } = this.state;
    const height = this.itemHeight;
    const first = Math.max(0, block * BLOCK - BEYOND);
    return (
      <View
        ref={this.listen}
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={label || "选择"}
        aria-valuemin={0}
        aria-valuemax={items.length - 1}
        aria-valuenow={at}
        aria-valuetext={items[at] ?? ""}
        accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
        onAccessibilityAction={(e) => this.turnTo(this.goal + (e.nativeEvent.actionName === "increment" ? 1 : -1))}
        tabIndex={0}
        onLayout={(e) => (this.height = e.nativeEvent.layout.height)}
        style={[styles.wheel, { height: 5 * height }, style]}
      >
        <View style={[styles.band, { height, marginTop: -height / 2 }, bandStyle]} />
        {items.slice(first, (block + 1) * BLOCK + BEYOND).map((text, i) => (
          <WheelRow
            key={first + i}
            text={text}
            index={first + i}
            position={this.position}
            height={height}
            textStyle={itemTextStyle}
          />
        ))}
        <TouchSurface enabled onTouch={this.onTouch} onEnd={this.onEnd} style={StyleSheet.absoluteFill} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  wheel: { overflow: "hidden" },
  band: {
    position: "absolute",
    top: "50%",
    left: 0,
    right: 0,
    borderTopWidth: dimens.hairlineWidth,
    borderBottomWidth: dimens.hairlineWidth,
    borderColor: colors.colorBorder,
  },
});
