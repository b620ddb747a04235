/*
 * Renders a bundle of two pages and reads from the last gesture handler whether a swipe may leave
 * the upper one, which only `false` forbids.
 */
import { render } from "@testing-library/react-native";
import * as React from "react";
import { PanGestureHandler } from "react-native-gesture-handler";
import { MainBundle } from "./MainBundle";
import type { PageProps } from "../page/Navigation";

function First({ navigation }: PageProps) {
  // Moves on at once, so that there is a page to swipe back to.
  React.useEffect(() => navigation.navigate("Second" as string), [navigation]);
  return null;
}

test.each([
  [undefined, true],
  [null, true],
  [true, true],
  [false, false],
])("with gesturesEnabled %s a swipe leaves a page, also on Android: %s", (gesturesEnabled, leaves) => {
  jest.useFakeTimers();
  const pages = { First, Second: () => null };
  const { root } = render(<MainBundle navigateList={pages} firstPage="First" gesturesEnabled={gesturesEnabled} />);
  expect(root.findAllByType(PanGestureHandler).at(-1)!.props.enabled).toBe(leaves);
});
