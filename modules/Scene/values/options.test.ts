/*
 * Checks the option names that numeric limits give: a span the step doesn't divide, decimal steps,
 * a step that is missing or not positive, and limits that are reversed or unreadable.
 */
import { optionsOf } from "./options";

test.each([
  [{ min: "0", max: "20", step: "10", unit: "%" }, ["0%", "10%", "20%"]],
  [{ min: 0, max: 10, step: 3 }, ["0", "3", "6", "9"]],
  [{ min: 0, max: 0.3, step: 0.1 }, ["0", "0.1", "0.2", "0.3"]],
  [{ min: -0.25, max: 1.8, step: 1 }, ["-0.25", "0.75", "1.75"]],
  [{ min: 5, max: 9, step: 0 }, ["5"]],
  [{ min: 5, max: 9, step: -1 }, ["5"]],
  [{ min: 5, max: 9 }, ["5"]],
  [{ min: 9, max: 5, step: 1 }, []],
  [{ min: "", max: 5, step: 1 }, []],
  [undefined, []],
])("a number with %j has the options %j", (dataSpecs, names) => {
  expect(optionsOf({ identifier: "Level", dataType: "INT", dataSpecs }).map(({ name }) => name)).toEqual(names);
});
