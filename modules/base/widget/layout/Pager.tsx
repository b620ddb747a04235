import { clamp } from "es-toolkit/math/clamp";
import * as React from "react";
import {
  Animated,
  Platform,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { Gesture, GestureDetector, type PanGesture } from "react-native-gesture-handler";
import { useNativeDriver } from "./nativeDriver";
import { holdTouches } from "../touch/holdTouches";
import { swallowClick } from "../touch/swallowClick";

export interface PagerProps {
  children: React.ReactNode;
  /** Of the pager and of each page. */
  width: number;
  /** The page to show. A change turns the pager, the shorter way round if it loops; a distant page comes at once. */
  page: number;
  /** The user turns to this page: take it as the new `page`. Without this, no swipe turns it. */
  onTurn?: (page: number) => void;
  /** The page that was turned to has come to rest, and no other is in sight. */
  onRest?: () => void;
  /** The last page is followed by the first. */
  loops?: boolean;
  style?: StyleProp<ViewStyle>;
}

const countOf = ({ children }: PagerProps) => React.Children.toArray(children).length;

const Swipe = React.createContext<PanGesture | null>(null);

/** A row that scrolls sideways on a page: a finger on it moves the row, and turns no page. */
export function SideScroll(props: ScrollViewProps) {
  const swipe = React.useContext(Swipe);
  const own = React.useMemo(() => Gesture.Native().blocksExternalGesture(...(swipe ? [swipe] : [])), [swipe]);
  return (
    <GestureDetector gesture={own} touchAction="manipulation">
      <ScrollView horizontal showsHorizontalScrollIndicator={false} {...props} />
    </GestureDetector>
  );
}

/** Pages side by side, of which a swipe turns one. Those that loop stand on a ring, so there are no copies. */
export class Pager extends React.Component<PagerProps> {
  /** In pages. On a ring it goes on counting: with three pages, 4 is the second. */
  private readonly position = new Animated.Value(this.props.page, { useNativeDriver });
  private now = this.props.page;
  /** Where it rests, or will come to rest. */
  private goal = this.props.page;
  private held: number | null = null;
  private readonly holdTouches = holdTouches(() => this.held !== null);

  override componentDidMount() {
    this.position.addListener(({ value }) => {
      // a phone also reports, late, where a finger has led the pages
      if (this.held === null) this.now = value;
    });
  }

  override componentDidUpdate(before: PagerProps) {
    const { page, loops } = this.props;
    if (this.count === 0 || this.held !== null) return;
    // pages have come or gone: the old position may lie beyond the last, or mean another page of the ring
    if (countOf(before) !== this.count) return this.jumpTo(page);
    const away = page - this.pageAt(this.goal);
    if (away === 0) return;
    // not past all that lies between
    if (!loops && Math.abs(away) > 1) return this.jumpTo(page);
    const isFar = loops && Math.abs(away) > this.count / 2;
    this.runTo(this.goal + (isFar ? away - Math.sign(away) * this.count : away));
  }

  override componentWillUnmount() {
    this.position.stopAnimation();
    this.position.removeAllListeners();
  }

  private get count() {
    return countOf(this.props);
  }

  private pageAt(position: number) {
    return this.props.loops ? ((position % this.count) + this.count) % this.count : position;
  }

  private jumpTo(page: number) {
    this.goal = page;
    this.position.stopAnimation();
    this.position.setValue(page);
    // a phone moves the pages, but measures them where they were last drawn: buttons there would lose a finger that moves
    if (useNativeDriver) this.forceUpdate();
    this.props.onRest?.();
  }

  private runTo(goal: number) {
    this.goal = goal;
    Animated.spring(this.position, { toValue: goal, bounciness: 0, speed: 16, useNativeDriver }).start(
      ({ finished }) => {
        if (finished) this.props.onRest?.();
      },
    );
  }

  private readonly pan = Gesture.Pan()
    .activeOffsetX([-8, 8])
    .failOffsetY([-12, 12])
    .onStart(() => {
      this.position.stopAnimation();
      this.held = this.now;
    })
    .onUpdate(({ translationX }) => {
      if (this.held === null) return;
      const to = this.held - translationX / this.props.width;
      const inside = this.props.loops ? to : Math.max(0, Math.min(to, this.count - 1));
      this.now = inside + (to - inside) / 4; // the ends give way a little
      this.position.setValue(this.now);
    })
    // comes also when the finger was taken away
    .onFinalize(({ velocityX, translationX }) => {
      if (this.held === null) return;
      const from = this.goal;
      this.held = null;
      swallowClick();
      // guessed from a few last moves, at times the wrong way round
      const speed = velocityX * translationX > 0 ? velocityX : 0;
      const thrown = Math.round(this.now - (speed / this.props.width) * 0.2);
      const next = clamp(thrown, from - 1, from + 1);
      this.runTo(this.props.loops ? next : Math.max(0, Math.min(next, this.count - 1)));
      if (this.goal !== from) this.props.onTurn?.(this.pageAt(this.goal));
    });

  /** How far page `index` has to move from its place in the row. */
  private shift(index: number) {
    const { width, loops } = this.props;
    const half = this.count / 2;
    const away = Animated.subtract(index, this.position);
    // on the ring a page stands at most half a turn to either side
    const near = loops ? Animated.subtract(Animated.modulo(Animated.add(away, half), this.count), half) : away;
    return Animated.multiply(Animated.subtract(near, index), width);
  }

  override render() {
    const { children, width, page, onTurn, style } = this.props;
    const pages = React.Children.toArray(children);
    return (
      <GestureDetector gesture={this.pan.enabled(pages.length > 1 && !!onTurn)} touchAction="pan-y">
        <View ref={this.holdTouches} style={[styles.row, { width }, style]}>
          {pages.map((child, index) => (
            <Animated.View
              key={index}
              aria-hidden={index !== page}
              style={{ width, transform: [{ translateX: this.shift(index) }] }}
            >
              <Swipe.Provider value={this.pan}>{child}</Swipe.Provider>
            </Animated.View>
          ))}
        </View>
      </GestureDetector>
    );
  }
}

// a browser scrolls what is only hidden, towards a field that takes the focus: the pages would stay out of place
const overflow = (Platform.OS === "web" ? "clip" : "hidden") as "hidden";
const styles = StyleSheet.create({ row: { flexDirection: "row", overflow } });
