/*
 * Puts fingers, switches and screen reader actions to the colour wheel, and checks both what it
 * reports and where its thumb ends up. `Lamp` plays the page: it writes each report into `said`
 * and makes a chosen colour the light at once, as the wheel demands of its owner. Places are given
 * by `at` and read back by `thumb` in the same measure, with the middle at 0 and the rim at 1.
 * Both `said` and `light` are shared by the tests and set back before each.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { action, observable } from "mobx";
import { observer } from "mobx-react";
import { Animated, StyleSheet } from "react-native";
import { pick, slide, touch } from "../../../simulator/finger";
import { HSVPicker, type HSVPickerProps } from "./HSVPicker";
import type { Hsv } from "./hsv";
import { hsvOfWhite } from "./wheelFaces";

/** Of the ring on the tests' phone. */
const RADIUS = 136;
const red = { h: 0, s: 100, v: 100 };
const cyan = { h: 180, s: 100, v: 100 };

const said: string[] = [];
/**
 * Kept by reference, so that even a copy with equal values counts as a change and draws the lamp
 * anew; `thumb` relies on that.
 */
const light = observable.box<Hsv>(red, { deep: false });
const shine = action((color: Hsv) => light.set(color));
beforeEach(() => {
  said.length = 0;
  shine(red);
});

const Lamp = observer(function Lamp(props: Partial<HSVPickerProps>) {
  return (
    <HSVPicker
      isRGBMode
      switchValue
      kelvinRange={{ lower: 2700, upper: 5700 }}
      color={light.get()}
      onInteractionStart={() => said.push("start")}
      onColorChangeComplete={(chosen) => {
        said.push(chosen ? `${chosen.h} ${chosen.s} ${chosen.v}` : "no colour");
        if (chosen) shine(chosen);
      }}
      {...props}
    />
  );
});

const wheel = () => screen.getByRole("adjustable");
/**
 * For example, `at(1, 0)` is x 272, y 136: the right end of the rim.
 */
const at = (across: number, down: number) => ({ x: RADIUS * (1 + across), y: RADIUS * (1 + down) });

/** Where it stands, in the words of `at`. */
function thumb() {
  act(() => shine({ ...light.get() })); // where an animation has ended is only seen in the next drawing
  // The thumb is the wheel's only animated view, and is drawn only while the lamp is on; with the
  // lamp off this throws.
  const drawn = wheel()
    .findByType(Animated.View)
    .find(({ type }) => typeof type === "string");
  const [across, down] = StyleSheet.flatten(drawn.props.style).transform;
  // Undoes `at`: 272 / 136 - 1 = 1. Adding 0 turns -0 into 0, which `toEqual` tells apart.
  return [across.translateX, down.translateY].map((place) => Number((place / RADIUS - 1).toFixed(3)) + 0);
}

// Hue runs clockwise from the top, saturation from the hole's edge at 0.43 to the rim at 1. So
// 0.715, half-way between them, gives 50. The corner is about 1.27 from the middle, beyond the
// rim.
test.each([
  ["top of the rim", 0, -1, "0 100 100"],
  ["right of the rim", 1, 0, "90 100 100"],
  ["bottom of the rim", 0, 1, "180 100 100"],
  ["left of the rim", -1, 0, "270 100 100"],
  ["middle of the ring", 0.715, 0, "90 50 100"],
  ["edge of the hole", 0, -0.4301, "0 0 100"],
  ["hole", 0, -0.42, "no colour"],
  ["corner", 0.9, 0.9, "no colour"],
])("a touch at the %s", (_, across, down, chosen) => {
  render(<Lamp />);
  touch(wheel(), at(across, down)).lift();
  expect(said).toEqual(["start", chosen]);
});

test.each<[string, (finger: ReturnType<typeof touch>) => void, string, number[]]>([
  [
    "lifts beyond the ring chose the last colour on it",
    (finger) => finger.move(at(0, 2)).lift(),
    "180 100 100",
    [0, 1],
  ],
  ["is taken away chose nothing", (finger) => finger.takeAway(), "no colour", [0, -1]],
  [
    "is on a lamp that goes out and on chose nothing",
    () => [false, true].forEach((isOn) => screen.rerender(<Lamp switchValue={isOn} />)),
    "no colour",
    [0, -1],
  ],
])("a finger that %s", (_, end, chosen, place) => {
  render(<Lamp />);
  // Each finger has chosen 90 and then 180 before it ends. If that comes to nothing, the thumb
  // returns to the light, which is still red at the top.
  end(touch(wheel(), at(1, 0)).move(at(0, 1)));
  expect(said).toEqual(["start", chosen]);
  expect(thumb()).toEqual(place);
});

test("the thumb follows the light, but not from under a finger", () => {
  render(<Lamp />);
  pick(wheel(), cyan);
  expect(thumb()).toEqual([0, 1]);
  act(() => shine(red));
  expect(thumb()).toEqual([0, -1]);
  const finger = touch(wheel(), at(1, 0));
  // The light changes while the thumb is held. Nothing moves until the finger is gone, and then
  // the thumb goes to this newer light, not to the one from before the touch.
  act(() => shine(cyan));
  expect(thumb()).toEqual([1, 0]);
  finger.takeAway();
  expect(thumb()).toEqual([0, 1]);
});

test("on the white face the angle alone counts, also beside the hole, and the finger's side stays", () => {
  render(<Lamp isRGBMode={false} />);
  const finger = touch(wheel(), at(-0.44, 0));
  // Left is half-way between the ends: 2700 + 0.5 × 3000 = 4200.
  expect(screen.getByText("4200K")).toBeVisible();
  finger.lift();
  expect(screen.queryByText(/K$/)).toBeNull();
  expect(wheel().props["aria-valuenow"]).toBe(49);
  // Nearly the same white as the finger chose. Were it taken for a new light, the thumb would jump
  // to the right, where the next test finds a white of 0.5.
  act(() => shine(hsvOfWhite(0.493)));
  expect(thumb()).toEqual([-0.44, 0]);
});

test("a turn from colour to white puts the thumb half-way across the ring, also when its angle stays", () => {
  // Hue 90 and a white of 0.5 both lie to the right. Only the distance from the middle differs, 1
  // against 0.715, so the change of face itself must move the thumb.
  shine({ h: 90, s: 100, v: 100 });
  render(<Lamp />);
  screen.rerender(<Lamp isRGBMode={false} color={hsvOfWhite(0.5)} />);
  expect(thumb()).toEqual([0.715, 0]);
});

test("a finger finds every colour temperature", () => {
  render(<Lamp isRGBMode={false} />);
  slide(wheel(), 80);
  expect(wheel().props["aria-valuenow"]).toBe(80);
});

test("a wheel that snaps takes the full colour near the rim, and white in the middle", () => {
  render(<Lamp snaps />);
  touch(wheel(), at(0.96, 0)).lift();
  // The finger last touched the ring at 0.8, a saturation of about 65, but lifts in the hole.
  // Snapping goes by where it lifts, and so gives white.
  touch(wheel(), at(0.8, 0)).move(at(0.05, 0)).lift();
  expect(said).toEqual(["start", "90 100 100", "start", "0 0 100"]);
});

test("a lamp that is off takes no finger, but its switch does", () => {
  const onSwitchPressed = jest.fn();
  render(<Lamp switchValue={false} onSwitchPressed={onSwitchPressed} />);
  pick(wheel(), cyan);
  expect(said).toEqual([]);
  fireEvent.press(screen.getByRole("switch", { name: "开关", checked: false }));
  expect(onSwitchPressed).toHaveBeenCalledTimes(1);
});

test("a screen reader turns the hue and deepens the colour, in whole numbers", () => {
  shine({ h: 355, s: 47, v: 100 });
  render(<Lamp />);
  // Each action starts from the light that the one before has set. The hue passes the full circle,
  // 355 + 9 = 364, which is 4, and the last step from 97 stops at 100.
  const ask = (actionName: string) => fireEvent(wheel(), "accessibilityAction", { nativeEvent: { actionName } });
  ask("increment");
  for (let i = 0; i < 6; i++) ask("moreColor");
  const chosen = [47, 57, 67, 77, 87, 97, 100].map((s) => `4 ${s} 100`);
  expect(said.filter((word) => word !== "start")).toEqual(chosen);
});
