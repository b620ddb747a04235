/*
 * Drives the button with a fake clock and notes the time of each press that gets through.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import * as React from "react";
import { Text } from "react-native";
import { DebounceTouchableOpacity } from "./DebounceTouchableOpacity";

afterEach(() => jest.useRealTimers());

test("one press in 1000 ms runs, counted from the last one that ran, also when the owner redraws meanwhile", () => {
  jest.useFakeTimers();
  let now = 0;
  const ran: number[] = [];
  const button = () => (
    <DebounceTouchableOpacity onPress={() => ran.push(now)}>
      <Text>支付</Text>
    </DebounceTouchableOpacity>
  );
  render(button());
  // 400 and 900 fall within 1000 ms of the press at 0. 1200 runs and starts a new wait: 2199 is
  // 999 ms later and is dropped, 2200 is exactly 1000 ms later and runs.
  for (const time of [0, 400, 900, 1200, 2199, 2200]) {
    jest.advanceTimersByTime(time - now);
    now = time;
    fireEvent.press(screen.getByText("支付"));
    screen.rerender(button());
  }
  expect(ran).toEqual([0, 1200, 2200]);
});
