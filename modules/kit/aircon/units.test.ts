/*
 * Checks that a unit's place in the list tells its kind: with counts 2 and 1, the first two are
 * air conditioners, the third fresh air, the rest floor heating.
 */
import { unitsOf } from "./units";

test.each([
  [2, 1, [2, 3, 4, 5, 6], [0, 0, 1, 2, 2]],
  [3, 1, [2], [0]],
  [undefined, undefined, [2, 3], [2, 2]],
  [undefined, undefined, undefined, []],
])("of %s air conditioners, %s fresh-air units and the elements %j, the kinds are %j", (ac, fresh, ids, types) => {
  const AllSubElementID = ids?.map((id) => ({ id }));
  const units = unitsOf({ AirCondSubNumber: ac, FreshAirSubNumber: fresh, AllSubElementID });
  // The ids in each row start at 2 and have no gaps, hence i + 2.
  expect(units).toEqual(types.map((type, i) => ({ element: i + 2, type })));
});
