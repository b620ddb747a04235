/*
 * Turns wheels the way a user would and checks which values reach the callbacks of their owners.
 * Most turns go through the accessibility actions, one step at a time, and a simulated finger
 * covers dragging. Rerenders with new props stand for an owner that changes its mind, so each test
 * can tell a move by the owner from one by the user.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import * as React from "react";
import { touch } from "../../../../simulator/finger";
import { Picker } from "./Picker";
import { TwoWheel } from "./TwoWheel";
import { Wheel } from "./Wheel";
import { WheelPicker, type WheelPickerHandle } from "./WheelPicker";

const letters = ["a", "b", "c", "d", "e", "f"];
const wheel = (label: string) => screen.getByRole("adjustable", { name: label });

/**
 * Fires one action per entry, so `by` gives both the direction and the number of steps, and 0 does
 * nothing. The wheel is looked up again before each action, because the one before may have drawn
 * it anew.
 */
function turn(label: string, by: number) {
  const actionName = by > 0 ? "increment" : "decrement";
  for (let i = 0; i < Math.abs(by); i++)
    fireEvent(wheel(label), "accessibilityAction", { nativeEvent: { actionName } });
}

test("a wheel follows its owner silently, and reports a user's turn once, also when the gesture is taken away", () => {
  const onTurn = jest.fn();
  const at = (index: number) => <Wheel label="字母" items={letters} index={index} itemHeight={40} onTurn={onTurn} />;
  render(at(0));
  screen.rerender(at(1));
  expect(wheel("字母")).toHaveAccessibilityValue({ text: "b" });
  expect(onTurn).not.toHaveBeenCalled();

  // The finger rises from 120 to 50, which is 70 / 40 = 1.75 entries. From index 1 that leads to
  // 2.75, and the wheel has to settle on the nearest entry, 3.
  touch(wheel("字母"), { x: 20, y: 120 }).move({ x: 20, y: 90 }, { x: 20, y: 50 }).takeAway();
  expect(onTurn.mock.calls).toEqual([[3]]);
  expect(wheel("字母")).toHaveAccessibilityValue({ text: "d" });
});

test("two wheels report what both of them show", () => {
  const onChange = jest.fn();
  const at = (hour: number, minute: number) => (
    <TwoWheel initLeftIndex={hour} initRightIndex={minute} onChange={onChange} />
  );
  render(at(8, 30));
  screen.rerender(at(19, 5)); // a record that loads once the wheels are drawn
  // The hour came from the owner and not from a turn, yet its 19 must be in the report, beside the
  // minute 5 + 1 = 6.
  turn("分钟", 1);
  expect(onChange).toHaveBeenLastCalledWith(19, 6, "19 时", "06 分");
  turn("小时", -1);
  expect(onChange).toHaveBeenLastCalledWith(18, 6, "18 时", "06 分");

  screen.rerender(at(NaN, 5)); // a record without a time
  turn("分钟", 1);
  expect(onChange).toHaveBeenLastCalledWith(NaN, 7, undefined, "07 分");
  // With no hour to start from, the first step up has to land on entry 0.
  turn("小时", 1);
  expect(onChange).toHaveBeenLastCalledWith(0, 7, "00 时", "07 分");
});

test("a wheel sheet starts at its index at each opening, and leaves closing to its owner", () => {
  const sheet = React.createRef<WheelPickerHandle>();
  const onSure = jest.fn();
  const picker = (visible: boolean) => (
    <WheelPicker ref={sheet} title="字母" data={letters} index={2} visible={visible} onSure={onSure} />
  );
  render(picker(true));
  turn("字母", 3);
  fireEvent.press(screen.getByText("确认"));
  expect(onSure).toHaveBeenLastCalledWith(5);

  screen.rerender(picker(false));
  expect(screen.queryByText("确认")).toBeNull();
  // Opened through the handle while `visible` stays false. The 5 chosen before must be forgotten,
  // so confirming without a turn gives index 2 again.
  React.act(() => sheet.current?.setVisible(true));
  fireEvent.press(screen.getByText("确认"));
  expect(onSure).toHaveBeenLastCalledWith(2);
});

test.each([
  { rule: "0 is an empty start value", start: [0, "b"], first: [1, "b"] },
  { rule: "so is none at all", start: [], first: [1, "a"] },
  { rule: "a value that stands twice starts at its later place", start: [3, "a"], first: [3, "a"], next: "c" },
  { rule: "a value that is not in its column stands until the column is turned", start: [9, "a"], first: [9, "a"] },
])("picker columns: $rule", ({ start, first, next }) => {
  // Copies the array when called, so the recorded answer can't change along with an array that the
  // picker might go on using.
  const callback = jest.fn((result: unknown[], index: number) => [[...result], index]);
  const columns = [
    [1, 2, 3],
    ["a", "b", "a", "c"],
    ["x", "y"],
  ];
  render(<Picker data={columns} defaultValue={start} callback={callback} />);
  // A turn of the third column makes the picker report, which shows where the first two columns
  // started.
  turn("第3列", 1);
  expect(callback).toHaveLastReturnedWith([[...first, "y"], 1]);
  if (next === undefined) return;
  // The later "a" is at 2, so one step gives "c" at 3. From the earlier one, at 0, it would give
  // "b" at 1.
  turn("第2列", 1);
  expect(callback).toHaveLastReturnedWith([[first[0], next, "y"], 3]);
});
