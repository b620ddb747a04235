/*
 * Checks the text inputs from outside, by typing, pressing and rerendering with other props. The
 * cases turn on who holds the text, the owner or the field, and on what the callbacks report.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import * as React from "react";
import { StyleSheet } from "react-native";
import { AreaPhoneInput } from "./AreaPhoneInput";
import { CardInput } from "../row/CardInput";
import { JumpInput } from "./JumpInput";
import { RowInput } from "../row/RowInput";

test("the phone number comes without white space, after its area code, and as long as the area has it", () => {
  // Both callbacks write into this one list, so it also shows their order: first the area code,
  // then the number.
  const said: string[] = [];
  const report = (text: string) => said.push(text);
  const input = (shown?: string) => (
    <AreaPhoneInput defaultValue={shown} onChangeAreaText={report} onChangeTelPhoneText={report} />
  );
  render(input());
  const field = screen.getByPlaceholderText("请输入手机号码");
  // Taking the entries out with `splice` leaves the list empty, so each expectation sees the calls
  // of its own change alone.
  const numberOf = (text: string) => {
    fireEvent.changeText(field, text);
    return said.splice(0);
  };
  // a field with a limit of its own would cut a number from the contacts before the blanks are out
  expect(field.props.maxLength).toBeUndefined();
  // Without blanks this is 138000000012, twelve digits, of which the first eleven stay. The next
  // line wraps the number in invisible marks of writing direction, which have to go too.
  expect(numberOf("138 0000\t00012")).toEqual(["+86", "13800000001"]);
  expect(numberOf("\u202d138 0000 0001\u202c")).toEqual(["+86", "13800000001"]);
  // the owner hasn't taken the number
  expect(field).toHaveDisplayValue("");

  // Now the owner shows a full number. A 7 typed into its middle makes twelve digits, and the old
  // number is reported: cutting the end off would have given 13870000000. One digit less is taken
  // as it is.
  screen.rerender(input("13800000001"));
  expect(numberOf("138700000001")).toEqual(["+86", "13800000001"]);
  expect(numberOf("1380000001")).toEqual(["+86", "1380000001"]);

  fireEvent.press(screen.getByRole("button", { name: "+86" }));
  expect(screen.getAllByRole("radio")).toHaveLength(4);
  expect(screen.getByRole("radio", { name: "中国大陆" })).toBeChecked();
  fireEvent.press(screen.getByText("中国香港"));
  expect(said.splice(0)).toEqual(["+852"]);
  expect(screen.queryByRole("radio")).toBeNull();
  // The limit goes with the area: of these nine digits, eight stay for +852.
  expect(numberOf("5123 45678")).toEqual(["+852", "51234567"]);
});

test("a card holds its text from the first default value on, and can be cleared", () => {
  const onChangeEvent = jest.fn();
  render(<CardInput onChangeEvent={onChangeEvent} />);
  expect(screen.queryByRole("button", { name: "清空" })).toBeNull();
  fireEvent.changeText(screen.getByPlaceholderText("请输入..."), "落地灯");
  // A default value that comes after typing must not replace the typed text, nor be reported as a
  // change. Clearing is reported, as an empty string.
  screen.rerender(<CardInput defaultValue="吊灯" onChangeEvent={onChangeEvent} />);
  expect(screen.getByDisplayValue("落地灯")).toBeTruthy();
  fireEvent.press(screen.getByRole("button", { name: "清空" }));
  expect(screen.getByDisplayValue("")).toBeTruthy();
  expect(onChangeEvent.mock.calls).toEqual([["落地灯"], [""]]);
});

test("further settings reach a row's field, but never replace the row's own", () => {
  render(
    <RowInput defaultValue="灯" textInputProps={{ placeholder: "名称", maxLength: 3, keyboardType: "numeric" }} />,
  );
  // The field is found by the default placeholder because "名称" loses to it. The limit of 3 is
  // dropped as well, though the row sets none itself.
  const { props } = screen.getByPlaceholderText("请输入...");
  expect(props).toMatchObject({ defaultValue: "灯", keyboardType: "numeric" });
  expect(props.maxLength).toBeUndefined();
});

test("a label makes room while its field has the focus or a text", () => {
  const label = () => {
    // The scale is the second entry of the label's transform, so this depends on the order there.
    // Anything below 1 counts as raised.
    const { transform } = StyleSheet.flatten(screen.getByText("抬头").props.style);
    return transform[1].scale < 1 ? "raised" : "at rest";
  };
  render(<JumpInput label="抬头" />);
  const field = screen.getByLabelText("抬头");
  const seen = [label()];
  for (const [event, data] of [
    ["focus"],
    ["blur"],
    ["focus"],
    ["change", { nativeEvent: { text: "张三" } }],
    ["blur"],
  ]) {
    fireEvent(field, event as string, data);
    seen.push(label());
  }
  expect(seen).toEqual(["at rest", "raised", "at rest", "raised", "raised", "raised"]);

  // from here on the owner holds the text
  screen.rerender(<JumpInput label="抬头" value="" />);
  // The empty string from the owner wins over "张三", which was typed before, so the label goes
  // down.
  expect(label()).toBe("at rest");
  screen.rerender(<JumpInput label="抬头" value="李四" />);
  expect(label()).toBe("raised");
});
