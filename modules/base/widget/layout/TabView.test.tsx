/*
 * Changes the number of tabs under a mounted TabView and checks that the chosen page ends up on
 * the screen. The place is worked out from the transform that Pager puts on a page, and fake
 * timers let animations run out at once.
 */
import { act, render, screen } from "@testing-library/react-native";
import * as React from "react";
import { StyleSheet, Text } from "react-native";
import { dimens } from "../../resource/dimens";
import { TabView } from "./TabView";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const tabs = (count: number, tab: number) => (
  <TabView titles={["客厅", "主卧", "书房"].slice(0, count)} tab={tab} onTab={() => {}}>
    {(shown) => <Text>{`第${shown}页`}</Text>}
  </TabView>
);

/** Distance of a page from the left edge of the screen, in pages. */
function placeOf(tab: number): number {
  let page = screen.getByText(`第${tab}页`).parent!;
  while (typeof page.type !== "string" || !StyleSheet.flatten(page.props.style)?.transform) page = page.parent!;
  // Pager moves each page by minus its position times the width: at position 2, page 1 gives 1 - 2
  // = -1, one screen to the left.
  return tab + StyleSheet.flatten(page.props.style).transform[0].translateX / dimens.screenWidth;
}

test.each([
  ["the last tab, which was shown, has gone", 3, 2, 2, 0],
  ["a tab before the shown one has gone", 3, 2, 2, 1],
  ["the first tabs have come", 0, 0, 2, 0],
])("the chosen page stands on the screen when %s", (_, count, tab, newCount, newTab) => {
  render(tabs(count, tab));
  screen.rerender(tabs(count, tab));
  screen.rerender(tabs(newCount, newTab));
  act(() => jest.advanceTimersByTime(2000));
  // Drawn once more, so that the transform read next comes from the position after the timers have
  // run.
  screen.rerender(tabs(newCount, newTab));
  expect(placeOf(newTab)).toBeCloseTo(0);
});
