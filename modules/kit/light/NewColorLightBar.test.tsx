/*
 * Puts a simulated finger on either arc of the rendered bar and checks the value shown while it is
 * down, then the callbacks after it lifts. The callbacks write into one shared list, `said`, so
 * their order is checked along with their values.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { touch } from "../../../simulator/finger";
import { NewColorLightBar } from "./NewColorLightBar";

const said: string[] = [];
beforeEach(() => void (said.length = 0));

const bar = (isOn = true) => (
  <NewColorLightBar
    kelvinRange={{ lower: 3000, upper: 5700 }}
    initLight={0.3}
    initColor={0.3}
    switchValue={isOn}
    onSwitch={() => said.push("switch")}
    onStart={() => said.push("start")}
    onLightEnd={(light) => said.push(`light ${light}`)}
    onColorEnd={(color) => said.push(`colour ${color}`)}
  />
);

/** From the middle of the circle, on the tests' phone. */
const at = (name: string, across: number, up: number) => ({
  x: 375 / 2 + across,
  y: name === "亮度" ? 135 - up : -up,
});

// The far left of the brightness arc reports 0 but reads 1%, as only the reading is raised to the
// minimum. For 3000 to 5700 K a step is 0.01852, so halfway is 27 steps, 0.50004, which reads
// 4350k.
test.each([
  ["亮度", "left", -110, 0, "light 0", "1%"],
  ["亮度", "up and to the left", -50, 50, "light 0.25", "25%"],
  ["亮度", "up", 0, 20, "light 0.5", "50%"],
  ["亮度", "right, below the middle", 60, -30, "light 1", "100%"],
  ["色温", "left, above the middle", -60, 30, "colour 0", "3000k"],
  ["色温", "down", 0, -110, "colour 0.50004", "4350k"],
  ["色温", "right", 110, 0, "colour 1", "5700k"],
])("%s: a finger %s of the switch", (name, _, across, up, value, readOut) => {
  render(bar());
  const finger = touch(screen.getByRole("adjustable", { name }), at(name, across, up));
  expect(screen.getByText(readOut)).toBeVisible();
  finger.lift();
  expect(screen.queryByText(readOut)).toBeNull();
  expect(said).toEqual(["start", value]);
});

test("a light that is off takes no finger, but its switch does", () => {
  render(bar(false));
  touch(screen.getByRole("adjustable", { name: "亮度" }), at("亮度", 0, 110)).lift();
  fireEvent.press(screen.getByRole("switch", { name: "开关", checked: false }));
  expect(said).toEqual(["switch"]);
});
