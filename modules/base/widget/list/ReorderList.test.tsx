/*
 * Drags rows of a ten-letter list with a simulated finger and checks which sequence the list
 * reports. `hold` renders the list, gives it its size and waits out the long press; a test then
 * moves the finger and ends the touch. Reports gather in `drops`, which the tests share and `hold`
 * empties.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import * as React from "react";
import { ScrollView, Text } from "react-native";
import { Scope } from "../../../../simulator/Scope";
import { ReorderList } from "./ReorderList";

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const drops: string[] = [];
const drawn = jest.fn((letter: string) => <Text>{letter}</Text>);
const list = (letters: string) => (
  <ReorderList
    data={letters.split("")}
    keyOf={String}
    nameOf={String}
    rowHeight={100}
    renderItem={drawn}
    onReorder={(rows) => drops.push(rows.join(""))}
  />
);
const page = () => new Scope({ wait: () => pass(0), view: screen.root }, screen.root);
const scrollView = () => screen.UNSAFE_getByType(ScrollView);

/** Four of ten rows are in sight. */
async function hold(letter: string) {
  jest.useFakeTimers();
  drops.length = 0;
  render(list("abcdefghij"));
  fireEvent(scrollView(), "layout", { nativeEvent: { layout: { height: 400 } } });
  fireEvent(scrollView(), "contentSizeChange", 375, 1000);
  const finger = await page().touch(letter, { x: 0, y: 50 });
  await pass(500);
  return finger;
}

test.each([
  ["less than half a row", 40, []],
  ["up by one", -70, ["bacdefghij"]],
  ["down by one", 110, ["acbdefghij"]],
  ["beyond the top", -900, ["bacdefghij"]],
])("a row that is dragged %s", async (_, way, reported) => {
  const finger = await hold("b");
  drawn.mockClear();
  // Down to place 3 first, then to the final spot: only the last place counts. With 110, b stands
  // at 100 + 110 = 210, which rounds to place 2; with -900 it is held at place 0.
  await finger.move({ x: 0, y: 250 }, { x: 0, y: 50 + way });
  expect([drops, drawn.mock.calls, scrollView().props.scrollEnabled]).toEqual([[], [], false]);
  await finger.lift();
  expect([drops, scrollView().props.scrollEnabled]).toEqual([reported, true]);
});

test.each([
  ["stands still under a finger in the middle", 250, "bcadefghij"],
  ["scrolls to its end under a finger at the edge", 390, "bcdefghija"],
])("the list %s", async (_, y, rows) => {
  const finger = await hold("a");
  await finger.move({ x: 0, y });
  // Time enough to scroll the whole 600 that is out of sight: there a stands at 600 + 340 = 940,
  // which is place 9.
  await pass(3000);
  await finger.lift();
  expect(drops).toEqual([rows]);
});

test("a drag counts for nothing when the finger is taken away, or the list changes under it", async () => {
  let finger = await hold("a");
  await finger.move({ x: 0, y: 250 });
  await finger.takeAway();
  // Not `hold` again: it would empty `drops` and so hide a report from the first drag.
  finger = await page().touch("a", { x: 0, y: 50 });
  await pass(500);
  await finger.move({ x: 0, y: 250 });
  screen.rerender(list("acdefghij"));
  await finger.lift();
  expect([drops, scrollView().props.scrollEnabled]).toEqual([[], true]);
});
