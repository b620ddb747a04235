/*
 * Touches a rendered LightSlider with a simulated finger and rerenders it with new values, to pin
 * down which gestures reach the lamp and which values move the light.
 */
import { render, screen } from "@testing-library/react-native";
import * as React from "react";
import { touch } from "../../../simulator/finger";
import { LightSlider } from "./LightSlider";

const heard = jest.fn();
const slider = (initProgress: number) => (
  <LightSlider
    accessibilityLabel="灯"
    enabled
    initProgress={initProgress}
    renderTop={() => null}
    onStart={() => heard("start")}
    onRelease={heard}
  />
);
const shown = () => screen.getByLabelText("灯").props["aria-valuenow"];
/**
 * The track is 303 wide on the test's screen, so a touch at half of that reports 0.5.
 */
const finger = () => touch(screen.getByLabelText("灯"), { x: 303 / 2, y: 15 });

test("a finger that scrolls the page leaves the lamp alone; a tap and a drag sideways don't", () => {
  render(slider(0.2));
  finger().takeAway();
  expect(heard).not.toHaveBeenCalled();
  finger().lift();
  expect(heard.mock.calls).toEqual([["start"], [0.5]]);
  finger().move({ x: 303, y: 15 }).takeAway();
  expect(heard.mock.calls.slice(2)).toEqual([["start"], [1]]);
});

// 0.51 lies 0.01 from 0.5, under the slider's limit of 0.0199, and is ignored; 0.55 lies 0.05 away
// and is taken.
test("what the lamp makes of the user's value doesn't move the slider, other news do", () => {
  render(slider(0.5));
  screen.rerender(slider(0.51));
  expect(shown()).toBe(50);
  screen.rerender(slider(0.55));
  expect(shown()).toBe(55);
});
