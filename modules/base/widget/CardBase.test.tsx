/*
 * Presses a rendered CardSwitch by role and by text. Each callback writes its own word into one
 * list, so a press that reached two of them would show as an extra entry.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import * as React from "react";
import { CardSwitch } from "./CardSwitch";

test("a tap on a card's control reaches the control alone, and either is found by the card's name", () => {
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
  fireEvent.press(screen.getByRole("switch", { name: "指示灯" }));
  fireEvent.press(screen.getByRole("button", { name: "指示灯" }));
  // The title is only text; fireEvent climbs from it to the nearest ancestor that handles a long
  // press.
  fireEvent(screen.getByText("客厅"), "longPress");
  expect(said).toEqual(["switch", "card", "card, long"]);
});

test("a card with nothing to call is no button", () => {
  render(<CardSwitch leftTitle="指示灯" />);
  expect(screen.queryByRole("button")).toBeNull();
});
