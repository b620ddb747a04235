import { action, observable } from "mobx";
import { observer } from "mobx-react";
import * as React from "react";
import { type NativeScrollEvent, type NativeSyntheticEvent, View } from "react-native";
import { dimens } from "./resource";

const { screenHeight: SCREEN } = dimens;
/** Screens that are drawn beyond the one in sight: more than a fling passes while the next are made. */
const AHEAD = 2;
/** Cards are added in small portions, so that no frame of a fling waits long for them. */
const STEP = SCREEN / 4;

/** How far down the user has ever scrolled a `ScrollView`, which takes `scrollProps`. */
export class ScrollDepth {
  @observable accessor deepest = 0;

  readonly scrollProps = {
    scrollEventThrottle: 16,
    onScroll: action(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      this.deepest = Math.max(this.deepest, Math.ceil(nativeEvent.contentOffset.y / STEP) * STEP);
    }),
  };
}

interface DrawnAheadProps<Item> {
  list: readonly Item[];
  depth: ScrollDepth;
  /** The least that an item adds to the page's height, its gap included: half a line where two share one. */
  heightOf: (item: Item) => number;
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
  const { list, depth, heightOf, isAside, including, children: draw } = props;
  // cards out of sight follow when nothing more urgent waits, such as a finger
  const limit = React.useDeferredValue(depth.deepest + SCREEN * (isAside ? 1 : 1 + AHEAD), SCREEN);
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
