/*
 * Tests the double-tap guard first on bare touches given to `isSecondHalf`, then with whole taps
 * on a simulated lamp panel.
 */
import { startPhone } from "../../../simulator/driver";
import { everyTap, isSecondHalf } from "../util/doubleTap";

const WRITE = "PUT /v1/dc/setDeviceProperty/:iotId";

test.each([
  ["in one place", [100, 3, 4], true],
  ["in one place, after a pause", [300, 0, 0], false],
  ["on the next row", [100, 0, 50], false],
])("a second touch %s", (_, [later, right, down], isSecond) => {
  everyTap(() => {})();
  const touch = { timestamp: performance.now(), pageX: 10, pageY: 10 };
  const second = { timestamp: touch.timestamp + later!, pageX: 10 + right!, pageY: 10 + down! };
  // Each touch is asked about twice, since a repeated question must not turn a touch into its own
  // second half. 100 ms and 5 units away counts as a double tap; 300 ms or 50 units doesn't.
  expect([touch, touch, second, second].map(isSecondHalf)).toEqual([false, false, isSecond, isSecond]);
});

test("the second half of a double tap reaches no control, neither the same one nor one of the page that has come", async () => {
  const phone = await startPhone();
  const lamp = phone.home.device("客厅灯");
  await phone.open("mine");
  await phone.open("SingleLamp", { iotId: lamp.iotId });
  await phone.pass(1000);
  await phone.doubleTap("开关");
  expect(phone.sequence(WRITE)).toEqual([WRITE]);

  await phone.doubleTap("更多", "设备名称");
  expect([phone.route.name, phone.dialog]).toEqual(["SingleLampMorePage", undefined]);
});
