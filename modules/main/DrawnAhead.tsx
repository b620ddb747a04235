import { action, observable } from "mobx";
import { observer } from "mobx-react";
import * as React from "react";
import { type NativeScrollEvent, type NativeSyntheticEvent, View } from "react-native";
import { dimens } from "./resource";

const { screenHeight: SCREEN } = dimens;
/** Kept ready below the screen while the list rests: a usual fling ends within it, and so has nothing to draw. */
const AHEAD_AT_REST = 2.5 * SCREEN;
/** Kept ready while the list moves, when drawing costs frames. */
const AHEAD_IN_MOTION = SCREEN / 2;
/** Cards are added in portions, not for every pixel. */
const STEP = SCREEN / 4;
/** The list rests when it hasn't moved for so long. */
const REST_MS = 150;

/** How far down the cards of a `ScrollView` are to be drawn. The view takes `scrollProps`. */
export class ScrollDepth {
  @observable accessor needed = SCREEN + AHEAD_AT_REST;
  /** A list that the user has left somewhere in its middle shows that place again. */
  hasMoved = false;
  private resting?: ReturnType<typeof setTimeout>;

  readonly scrollProps = {
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const bottom = nativeEvent.contentOffset.y + SCREEN;
      this.hasMoved = true;
      this.reach(bottom + AHEAD_IN_MOTION);
      clearTimeout(this.resting);
      this.resting = setTimeout(() => this.reach(bottom + AHEAD_AT_REST), REST_MS);
    },
  };

  @action private reach(depth: number): void {
    if (depth > this.needed) this.needed = depth + STEP;
  }
}

interface DrawnAheadProps<Item> {
  list: readonly Item[];
  depth: ScrollDepth;
  /** The least that an item adds to the page's height, its gap included: half a line where two share one. */
  heightOf: (item: Item) => number;
  /** How much of the list the first screen has room for, if not all of the screen: that is drawn before the rest. */
  inSight?: number;
  /** Beside the page in sight, where a swipe uncovers only the first screen. */
  isAside?: boolean;
  /** Drawn however far down it stands. */
  including?: Item;
  children: (item: Item) => React.ReactNode;
}

/**
 * The cards of a long list, drawn as the user scrolls towards them; empty space keeps the place of the others, so a
 * fling never runs into a false end. What was drawn stays: `FlatList`, which takes cards away again, stutters in a fling.
 */
export const DrawnAhead = observer(function DrawnAhead<Item>(props: DrawnAheadProps<Item>) {
  const { list, depth, heightOf, inSight = SCREEN, isAside, including, children: draw } = props;
  // cards out of sight follow when nothing more urgent waits, such as a finger
  const limit = React.useDeferredValue(isAside && !depth.hasMoved ? SCREEN : depth.needed, inSight);
  const lastNeeded = including ? list.indexOf(including) : -1;
  let count = 0;
  for (let height = 0; count < list.length && (height < limit || count <= lastNeeded); count++)
    height += heightOf(list[count]!);
  const rest = list.slice(count).reduce((height, item) => height + heightOf(item), 0);
  return (
    <>
      {list.slice(0, count).map(draw)}
      {rest > 0 && <View style={{ width: "100%", height: rest }} />}
    </>
  );
});
