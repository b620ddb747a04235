import type { RefObject } from "react";
import type { HostInstance, ScrollView, View } from "react-native";
import { pause } from "../../base/util/pause";

/** In the coordinates of a modal window, which on Android may begin below the status bar. */
export interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Until then the system has scrolled, and knows where things have come to lie. */
const SCROLL_MS = 100;
const scrolled = () => pause(SCROLL_MS);

/** A screen that exists only in tests never answers. */
const placeOf = (view: HostInstance | null | undefined) =>
  new Promise<Place | undefined>((resolve) => {
    view?.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
    setTimeout(resolve);
  });

const bottomOf = ({ y, height }: Place) => y + height;

/**
 * Scrolls a page, no further than it must from its top, until a card is in sight; answers where on the screen it is.
 * The card may be about to be drawn.
 */
export async function bringIntoSight(
  scroll: ScrollView | null,
  card: RefObject<View | null>,
): Promise<Place | undefined> {
  scroll?.scrollTo({ y: 0, animated: false });
  await scrolled();
  const [view, place] = await Promise.all([placeOf(scroll?.getNativeScrollRef()), placeOf(card.current)]);
  if (!scroll || !view || !place || bottomOf(place) <= bottomOf(view)) return place;
  scroll.scrollTo({ y: bottomOf(place) - bottomOf(view) + place.height, animated: false });
  await scrolled();
  return placeOf(card.current);
}
