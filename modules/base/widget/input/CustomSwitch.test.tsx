/*
 * Checks both ways of using the switch: led by its owner, or turning by itself until the owner
 * redraws.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import * as React from "react";
import { CustomSwitch } from "./CustomSwitch";

const tap = () => fireEvent.press(screen.getByRole("switch"));

test("a switch reports what it shows, and turns when its owner gives the new value", () => {
  const onPressEvent = jest.fn();
  render(<CustomSwitch value={1} onPressEvent={onPressEvent} />);
  tap();
  // Without isAutoChange the press reports the value shown, not its opposite, and the switch stays
  // on.
  expect(onPressEvent).toHaveBeenLastCalledWith(1);
  expect(screen.getByRole("switch")).toBeChecked();

  // true and 1 are the same value: the form that the owner gave first stays
  screen.rerender(<CustomSwitch value onPressEvent={onPressEvent} />);
  tap();
  // Still 1 and not true, as the state is replaced only when on and off differ.
  expect(onPressEvent).toHaveBeenLastCalledWith(1);

  screen.rerender(<CustomSwitch value={0} onPressEvent={onPressEvent} />);
  expect(screen.getByRole("switch")).not.toBeChecked();
});

test("a switch that turns by itself reports its new value, and turns back with an owner that didn't take it over", () => {
  const onPressEvent = jest.fn();
  const owner = () => <CustomSwitch value={0} isAutoChange onPressEvent={onPressEvent} />;
  render(owner());
  tap();
  tap();
  tap();
  // The owner isn't redrawn between the taps, so each one turns the switch's own state: 0 to true,
  // to false, to true.
  expect(onPressEvent.mock.calls).toEqual([[true], [false], [true]]);
  expect(screen.getByRole("switch")).toBeChecked();

  // A new element brings a new props object, so the switch follows value 0 again although that
  // value never changed.
  screen.rerender(owner());
  expect(screen.getByRole("switch")).not.toBeChecked();
});
