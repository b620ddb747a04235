/*
 * Checks what cards tell a screen reader, which callback a tap reaches, and how high they are.
 * Taps are recorded by name in `said`, so one comparison shows both their order and that no other
 * callback ran. Heights are read from the flattened styles of all rendered views, since no real
 * layout takes place.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { CardSwitch } from "./CardSwitch";
import { CardText } from "./CardText";
import { CardTick } from "./CardTick";

test("a tap on a card's control reaches the control alone", () => {
  const said: string[] = [];
  render(
    <CardSwitch
      leftTitle="指示灯"
      title="客厅"
      onPressEvent={() => said.push("card")}
      onLongPressEvent={() => said.push("card, long")}
      switchOnPressEvent={() => said.push("switch")}
    />,
  );
  // With a callback on the card, the card is the button named 指示灯 and its switch goes by 开关;
  // without one, the switch takes over the card's title, as the next test shows.
  fireEvent.press(screen.getByRole("switch", { name: "开关" }));
  fireEvent.press(screen.getByRole("button", { name: "指示灯" }));
  fireEvent(screen.getByText("客厅"), "longPress");
  expect(said).toEqual(["switch", "card", "card, long"]);
});

test("a card with nothing to call is no button, and its switch bears its name", () => {
  render(<CardSwitch leftTitle="指示灯" />);
  expect(screen.queryByRole("button")).toBeNull();
  expect(screen.getByRole("switch", { name: "指示灯" })).toBeTruthy();
});

test.each([
  ["small", undefined, 50],
  ["middle", undefined, 60],
  ["big", undefined, 72],
  ["big", { height: 90 }, 90],
] as const)("a %s card with %o is %d high, and its row gives up one unit for each line", (size, viewStyle, height) => {
  render(<CardText leftTitle="设备分享" size={size} viewStyle={viewStyle} borderTop borderBottom />);
  // Both heights are looked for among all views: a small card of 50 with two borders must also
  // hold a row of 48. A height in `viewStyle` goes before that of the size, so 90 leaves 88.
  const heights = screen.UNSAFE_getAllByType(View).map((view) => StyleSheet.flatten(view.props.style)?.height);
  expect(heights).toContain(height);
  expect(heights).toContain(height - 2);
});

test("a card whose name may take two lines is as high as they are, and never lower than others", () => {
  render(<CardText leftTitle="客厅南窗边沙发旁的落地阅读灯" leftTitleLines={2} size="big" />);
  const sizes = screen.UNSAFE_getAllByType(View).map((view) => StyleSheet.flatten(view.props.style) ?? {});
  // No view may keep a fixed height that would cut off the second line; views without a height
  // count as 0. The card and its row, with no borders to subtract, both get 72 as a minimum
  // instead.
  expect(sizes.filter(({ height = 0 }) => Number(height) > 40)).toEqual([]);
  expect(sizes.filter(({ minHeight }) => minHeight === 72)).toHaveLength(2);
});

test("a card that can be chosen says whether it is, and its button is a thing apart", () => {
  const said: string[] = [];
  const card = (isTick: boolean) => (
    <CardTick
      leftTitle="落地灯"
      isTick={isTick}
      onPressEvent={() => said.push("card")}
      buttonText="寻找"
      buttonOnPressEvent={() => said.push("button")}
    />
  );
  render(card(true));
  expect(screen.getByRole("checkbox", { name: "落地灯" })).toBeChecked();
  // The tick follows the property alone, so it takes a new rendering to clear it.
  screen.rerender(card(false));
  expect(screen.getByRole("checkbox", { name: "落地灯" })).not.toBeChecked();
  fireEvent.press(screen.getByRole("button", { name: "寻找" }));
  fireEvent.press(screen.getByText("落地灯"));
  expect(said).toEqual(["button", "card"]);
});
