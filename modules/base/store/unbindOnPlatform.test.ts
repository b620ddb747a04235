/*
 * Unbinds a device on a simulated phone under different cloud answers, and checks the result and
 * how many questions were asked.
 */
import { startPhone } from "../../../simulator/driver";
import { unbindOnPlatform } from "./unbindOnPlatform";

const QUERY = "POST /v2/query/devices";

// At one question per 500 ms, five go out, at 0.5 to 2.5 s, before the limit of 3 s ends the
// asking.
test.each([
  ["at the first answer without the device", undefined, true, 2],
  ["after 3 s if the cloud still has it", { code: 200, result: [{}] }, false, 5],
  ["after 3 s if the cloud says nothing", { code: 200, result: null }, false, 5],
  ["after 3 s if the cloud refuses", { code: 400 }, false, 5],
])("the wait for an unbound device ends %s", async (_, answer, isGone, queries) => {
  const phone = await startPhone();
  const lock = phone.home.device("入户门锁");
  lock.setOnline(false);
  if (answer) phone.answer(QUERY, () => answer);
  const outcome = unbindOnPlatform(lock.iotId, 500);
  await phone.pass(10_000);
  expect([await outcome, phone.requests(QUERY).length]).toEqual([isGone, queries]);
});
