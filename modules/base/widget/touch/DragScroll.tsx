import * as React from "react";
import {
  Animated,
  AppState,
  type NativeEventSubscription,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { Gesture, GestureDetector, State } from "react-native-gesture-handler";
import { scale } from "../../resource/dimens";
import { useNativeDriver } from "../layout/nativeDriver";
import { holdTouches } from "./holdTouches";
import { swallowClick } from "./swallowClick";

const HOLD_MS = 500;
/** A finger as near as this to the upper or lower edge makes the content scroll. */
const EDGE = scale(50);
const TICK_MS = 10;

/** Every `top` here is a distance from the top of the scrolled content. */
interface DragScrollProps<Item> {
  /** The copy of a row that floats under the finger. It takes no touch. */
  renderCarried: (item: Item) => React.ReactNode;
  onPick?: (item: Item) => void;
  /** At each move of the finger, and at each step by which the content scrolls under it. Draw nothing anew for it. */
  onCarry: (item: Item, top: number, hasFingerMoved: boolean) => void;
  /** Once for each `onPick`. Without `hasLifted` the finger was taken away, which is no decision of the user's. */
  onDrop: (item: Item, top: number, hasLifted: boolean) => void;
  /** How far the content scrolls in 10 ms while the finger is at an edge. */
  edgeStep: number;
  /** Content that scrolls when the finger lifts goes on to its end. */
  runsOn?: boolean;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children: React.ReactNode;
}

interface Grip<Item> {
  item: Item;
  /** Of the finger, below the row's top. */
  offset: number;
  /** Of the scrolling area's top, in the window. */
  origin: number;
  /** Of the finger, below the area's top. */
  finger: number;
}

const Around = React.createContext<DragScroll<unknown> | undefined>(undefined);

/**
 * Content that scrolls as usual, until one of its `DragHandle`s is held: then a copy of that row follows the finger, and
 * the content scrolls only while the finger is at an edge. What a drop means is the owner's to say.
 */
export class DragScroll<Item> extends React.Component<DragScrollProps<Item>, { carried?: { item: Item } }> {
  static readonly defaultProps = { edgeStep: scale(10) };

  override state: { carried?: { item: Item } } = {};
  private readonly scrollView = React.createRef<ScrollView>();
  private readonly floating = new Animated.Value(0, { useNativeDriver });
  private readonly area = { height: 0, contentHeight: 0, scrolled: 0 };
  private grip?: Grip<Item>;
  private scrolling?: ReturnType<typeof setInterval>;
  private appState?: NativeEventSubscription;

  /** For a handle. Answers whether the row was taken: one is carried at a time. */
  pick(item: Item, top: number, at: { y: number; absoluteY: number }): boolean {
    if (this.grip) return false;
    this.stopScrolling();
    const finger = top + at.y - this.area.scrolled;
    this.grip = { item, offset: at.y, origin: at.absoluteY - finger, finger };
    this.floating.setValue(finger - at.y);
    // the system doesn't take the finger away from an app that it sends to the background
    this.appState = AppState.addEventListener("change", () => this.drop(false));
    this.setState({ carried: { item } });
    this.props.onPick?.(item);
    return true;
  }

  /** For a handle. */
  follow(absoluteY: number): void {
    const { grip } = this;
    // a row that is picked up at an edge waits for the finger to move
    if (!grip || absoluteY - grip.origin === grip.finger) return;
    grip.finger = absoluteY - grip.origin;
    this.floating.setValue(grip.finger - grip.offset);
    this.scrolling ??= setInterval(() => this.scrollAtEdge(grip), TICK_MS);
    this.props.onCarry(grip.item, this.topOf(grip), true);
  }

  /** Also for the owner, to end a drag that has lost its meaning. */
  drop(hasLifted: boolean): void {
    const { grip } = this;
    if (!grip) return;
    this.letGo(hasLifted && this.props.runsOn);
    this.setState({ carried: undefined });
    this.props.onDrop(grip.item, this.topOf(grip), hasLifted);
  }

  override componentWillUnmount(): void {
    this.letGo();
  }

  private letGo(runsOn = false): void {
    this.grip = undefined;
    this.appState?.remove();
    if (!runsOn) this.stopScrolling();
  }

  private topOf({ finger, offset }: Grip<Item>): number {
    return finger - offset + this.area.scrolled;
  }

  private scrollAtEdge(grip: Grip<Item>): void {
    const { height, contentHeight, scrolled } = this.area;
    const way = grip.finger < EDGE ? -1 : grip.finger >= height - EDGE ? 1 : 0;
    const y = Math.max(0, Math.min(scrolled + way * this.props.edgeStep, contentHeight - height));
    if (y === scrolled) return this.stopScrolling();
    this.area.scrolled = y;
    this.scrollView.current?.scrollTo({ y, animated: false });
    if (this.grip) this.props.onCarry(grip.item, this.topOf(grip), false);
  }

  private stopScrolling(): void {
    clearInterval(this.scrolling);
    this.scrolling = undefined;
  }

  override render() {
    const { renderCarried, style, contentContainerStyle, children } = this.props;
    const { carried } = this.state;
    const { area } = this;
    return (
      <View style={[styles.frame, style]}>
        <ScrollView
          ref={this.scrollView}
          scrollEnabled={!carried}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => {
            // reports of our own steps come late, and would take the newer ones back
            if (this.scrolling === undefined) area.scrolled = nativeEvent.contentOffset.y;
          }}
          onLayout={({ nativeEvent }) => (area.height = nativeEvent.layout.height)}
          onContentSizeChange={(_, height) => (area.contentHeight = height)}
          contentContainerStyle={contentContainerStyle}
        >
          <Around.Provider value={this as DragScroll<unknown>}>{children}</Around.Provider>
        </ScrollView>
        {carried && (
          <Animated.View aria-hidden style={[styles.floating, { transform: [{ translateY: this.floating }] }]}>
            {renderCarried(carried.item)}
          </Animated.View>
        )}
      </View>
    );
  }
}

interface DragHandleProps<Item> {
  item: Item;
  /** Asked when the row is picked up. */
  top: () => number;
  children: React.ReactNode;
}

/** A row in a `DragScroll` that a long press picks up. Keep its place in the tree meanwhile: a moved node loses its finger. */
export class DragHandle<Item> extends React.Component<DragHandleProps<Item>> {
  static override readonly contextType = Around;
  private isHeld = false;
  private readonly holdTouches = holdTouches(() => this.isHeld);

  private readonly pan = Gesture.Pan()
    .runOnJS(true)
    .maxPointers(1)
    .activateAfterLongPress(HOLD_MS)
    .onStart((finger) => {
      this.isHeld = this.scroll.pick(this.props.item, this.props.top(), finger);
    })
    .onUpdate(({ absoluteY }) => {
      if (this.isHeld) this.scroll.follow(absoluteY);
    })
    .onFinalize(({ state }) => this.end(state === State.END));

  private get scroll(): DragScroll<Item> {
    return this.context as DragScroll<Item>;
  }

  private end(hasLifted: boolean): void {
    if (!this.isHeld) return;
    this.isHeld = false;
    swallowClick();
    this.scroll.drop(hasLifted);
  }

  override componentWillUnmount(): void {
    this.end(false);
  }

  override render() {
    return (
      <GestureDetector gesture={this.pan} touchAction="pan-y">
        <View ref={this.holdTouches} collapsable={false}>
          {this.props.children}
        </View>
      </GestureDetector>
    );
  }
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: "hidden" },
  floating: { position: "absolute", top: 0, left: 0, right: 0, pointerEvents: "none" },
});
