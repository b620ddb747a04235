/*
 * Turns the carousel by accessibility actions and by a simulated finger, then compares the texts
 * that can be found on screen. Further cases cover the dots and the view for an empty list.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import * as React from "react";
import { Text } from "react-native";
import { touch } from "../../../../simulator/finger";
import { Carousel } from "./Carousel";

const pages = (...texts: string[]) => texts.map((text) => <Text key={text}>{text}</Text>);
const seen = () => screen.queryAllByText(/./).map((text) => text.props.children);
const turn = (actionName: string) =>
  fireEvent(screen.getByRole("adjustable"), "accessibilityAction", { nativeEvent: { actionName } });

test("pages follow each other in a ring, also when their number changes", () => {
  render(<Carousel>{pages("一", "二", "三")}</Carousel>);
  const steps = [seen()];
  for (const way of ["increment", "decrement", "decrement"]) {
    turn(way);
    steps.push(seen());
  }
  // The second step back goes from the first page to the last. With two pages left, index 2 no
  // longer exists, and 2 % 2 leads to the first.
  expect(steps).toEqual([["一"], ["二"], ["一"], ["三"]]);
  screen.rerender(<Carousel>{pages("一", "二")}</Carousel>);
  expect(seen()).toEqual(["一"]);
});

// Columns are the name, the finger's way, its speed on lifting, and the page expected. On a width
// of 375 the middle is 187.5, so -240 turns the page even against a speed of the other sign, while
// -100 needs a quick lift.
test.each([
  ["beyond the middle", -240, 0, "二"],
  ["beyond the middle, of which the system tells the wrong speed", -240, 3000, "二"],
  ["short and slow", -100, 0, "一"],
  ["short and quick", -100, -2000, "二"],
])("a swipe %s ends on the page that the finger meant", (_, way, speed, page) => {
  render(<Carousel width={375}>{pages("一", "二", "三")}</Carousel>);
  const start = { x: 300, y: 10 };
  touch(screen.root, start)
    .move({ ...start, x: start.x + way })
    .lift(speed);
  expect(seen()).toEqual([page]);
});

test("dots stand for the pages of a list; without pages the owner's own view stands alone", () => {
  render(<Carousel>{pages("一")}</Carousel>);
  // A list of one page still gets its one dot; the lone view further down isn't a list and gets
  // none.
  expect(screen.getByRole("adjustable").children).toHaveLength(1);
  screen.rerender(<Carousel showIndicator={false}>{pages("一", "二")}</Carousel>);
  expect(screen.queryByRole("adjustable")).toBeNull();
  screen.rerender(
    <Carousel>
      <Text>单</Text>
    </Carousel>,
  );
  expect(screen.queryByRole("adjustable")).toBeNull();
  screen.rerender(<Carousel renderEmpty={() => <Text>空</Text>}>{[]}</Carousel>);
  expect(seen()).toEqual(["空"]);
});
