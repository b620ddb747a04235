import type { RefObject } from "react";
import type { HostInstance, ScrollView, View } from "react-native";

export interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Until then the system has scrolled, and knows where things have come to lie. */
const SCROLL_MS = 100;
const scrolled = () => new Promise((resolve) => setTimeout(resolve, SCROLL_MS));

/** A screen that exists only in tests has no places. */
const placeOf = (view: HostInstance | null | undefined) => view?.getBoundingClientRect?.();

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
  const view = placeOf(scroll?.getNativeScrollRef());
  const place = placeOf(card.current);
  if (!scroll || !view || !place || place.bottom <= view.bottom) return place;
  scroll.scrollTo({ y: place.bottom - view.bottom + place.height, animated: false });
  await scrolled();
  return placeOf(card.current);
}
