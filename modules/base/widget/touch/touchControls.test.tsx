/*
 * Drives a slider and a ring with a simulated finger and compares the progress they report with
 * the progress they show. Reports are caught by mock callbacks or by the list `said`; what is
 * shown is read back from a text that the control draws through `readOut`, or from its aria value.
 * The first two tests turn places into values, the group in the middle covers how a gesture begins
 * and ends, and the rest cover values that come from the owner and a finger that slides to a
 * wanted value.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import * as React from "react";
import { AppState, Text } from "react-native";
import { slide, touch } from "../../../../simulator/finger";
import { ColorCircle } from "./ColorCircle";
import { LightSlider } from "./LightSlider";

/**
 * Throws unless exactly one element bears the label, so two controls in one test must differ in
 * it.
 */
const control = (label: string) => screen.getByLabelText(label);
const readOut = (progress: number) => <Text testID="read-out">{progress}</Text>;
const shown = () => Number(screen.getByTestId("read-out").props.children);

// Places count along a track of 272: one before it gives 0, one beyond it gives 1. Between them
// the nearest step wins: 0.4567 is 9.13 steps of 0.05, so 9 steps, which make 0.45.
test.each([
  ["left of the track", -20, 0.01, 0],
  ["on the track", 0.4567 * 272, 0.01, 0.46],
  ["with wide steps", 0.4567 * 272, 0.05, 0.45],
  ["right of the track", 300, 0.05, 1],
])("the slider takes a finger %s", (_, x, step, progress) => {
  const onRelease = jest.fn();
  render(<LightSlider step={step} renderTop={readOut} onRelease={onRelease} />);
  touch(control("亮度"), { x, y: 15 }).lift();
  // `closeTo` accepts a difference below 0.005, which forgives floating point but not a missing
  // step: 0.4567 left as it is would be 0.0067 away from 0.45.
  expect(onRelease).toHaveBeenCalledWith(expect.closeTo(progress));
  expect(shown()).toBeCloseTo(progress);
});

// Progress is the angle from the top divided by 180°, alike on both sides: 45° to the right or
// left gives 0.25. The place near the bottom lies at about 179.4°, or 0.997, and the nearest step
// is the 54th of 0.01852. The centre has no angle, so the initial 0.7 stays.
test.each([
  ["above the centre", 0, -100, 0.01, 0],
  ["up and to the right", 50, -50, 0.01, 0.25],
  ["up and to the left", -50, -50, 0.01, 0.25],
  ["level with the centre", 200, 0, 0.01, 0.5],
  ["near the bottom, with steps that don't divide 1", -1, 100, 0.01852, 1],
  ["right on the centre, which lies in no direction", 0, 0, 0.01, 0.7],
])("the ring takes a finger %s", (_, across, down, step, progress) => {
  const onEnd = jest.fn();
  render(<ColorCircle initProgress={0.7} step={step} renderInner={readOut} onEnd={onEnd} />);
  // The ring's centre is at 118, 118; the table counts from there, with negative values above it.
  touch(control("色温"), { x: 118 + across, y: 118 + down }).lift();
  expect(onEnd).toHaveBeenCalledWith(expect.closeTo(progress));
  expect(shown()).toBeCloseTo(progress);
});

describe("one gesture is one report", () => {
  // One list for the three callbacks, so that their order and any surplus call show, too.
  const said: string[] = [];
  const slider = (enabled = true) => (
    <LightSlider
      enabled={enabled}
      onStart={() => said.push("start")}
      onAbort={() => said.push("abort")}
      onRelease={(p) => said.push(p.toFixed(2))}
    />
  );
  beforeEach(() => {
    // The list outlives a test, so it is emptied before the next control is drawn.
    said.length = 0;
    render(slider());
  });

  // The text at the end of a row is the one report expected after "start". To leave the screen,
  // the row calls the listener that was last given to `AppState`, which is the one added as the
  // finger came down.
  test.each<[string, (finger: ReturnType<typeof touch>) => void, string]>([
    ["the finger lifts", () => {}, "1.00"],
    ["another gesture takes it away", (finger) => finger.takeAway(), "0.50"],
    ["the control is switched off", () => screen.rerender(slider(false)), "abort"],
    ["the page closes", () => screen.unmount(), "abort"],
    [
      "the app leaves the screen",
      () => jest.spyOn(AppState, "addEventListener").mock.lastCall![1]("background"),
      "0.50",
    ],
  ])("when %s", (_, happen, end) => {
    // Only x counts for the slider: 136 of 272 is 0.50, although the finger has strayed to y 40.
    const finger = touch(control("亮度"), { x: 0, y: 15 }).move({ x: 68, y: 15 }, { x: 136, y: 40 });
    expect(said).toEqual(["start"]);
    happen(finger);
    // Where the gesture is already over, this move and lift must add nothing. In the first row it
    // is still on, and the finger ends at 272, hence 1.00.
    finger.move({ x: 272, y: 15 }).lift();
    expect(said).toEqual(["start", end]);
  });

  test("when the finger only lay there", () => {
    touch(control("亮度"), { x: 136, y: 15 }).lift();
    expect(said).toEqual(["start", "0.50"]);
  });

  // No finger is involved, yet the owner hears the same pair of reports: one step up from 0.
  test("when a screen reader moves it", () => {
    fireEvent(control("亮度"), "accessibilityAction", { nativeEvent: { actionName: "increment" } });
    expect(said).toEqual(["start", "0.01"]);
  });
});

test("the owner's value is shown at once, but not taken from under a finger", () => {
  const onEnd = jest.fn();
  const ring = (value: number) => <ColorCircle initProgress={value} renderInner={readOut} onEnd={onEnd} />;
  render(ring(1.5));
  expect(shown()).toBe(1);
  screen.rerender(ring(-0.2));
  expect(shown()).toBe(0);
  // Level with the centre, so the ring goes to 0.5 and is held there while the owner's 0.9
  // arrives.
  const finger = touch(control("色温"), { x: 0, y: 118 });
  screen.rerender(ring(0.9));
  expect(shown()).toBe(0.5);
  finger.lift();
  expect(onEnd.mock.calls).toEqual([[0.5]]);
  screen.rerender(ring(0.2));
  expect(shown()).toBe(0.2);
});

// An initial value given while the slider is off isn't shown, so it starts at 0; switching it on
// brings the 0.8. Switched off again it keeps that 0.8 against a new 0.3, until `followsWhileOff`
// lets the 0.4 through.
test("a slider that is off keeps its read-out until it is on, unless it is to follow", () => {
  const slider = (enabled: boolean, value: number, follows = false) => (
    <LightSlider enabled={enabled} initProgress={value} followsWhileOff={follows} renderTop={readOut} />
  );
  render(slider(false, 0.8));
  expect(shown()).toBe(0);
  screen.rerender(slider(true, 0.8));
  expect(shown()).toBe(0.8);
  screen.rerender(slider(false, 0.3));
  expect(shown()).toBe(0.8);
  screen.rerender(slider(false, 0.4, true));
  expect(shown()).toBe(0.4);
});

test("a finger finds every value", () => {
  render(
    <>
      <LightSlider />
      <ColorCircle />
    </>,
  );
  slide(control("亮度"), 35);
  slide(control("色温"), 80);
  expect(control("亮度").props["aria-valuenow"]).toBe(35);
  expect(control("色温").props["aria-valuenow"]).toBe(80);
});
