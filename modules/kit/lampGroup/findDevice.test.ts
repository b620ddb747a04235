/*
 * Runs searches against a simulated phone: one that succeeds without a toast, then three that each
 * add the same one. Toasts and calls pile up on that one phone, so the order of the steps matters.
 */
import { Phone } from "../../../simulator/phone/Phone";
import { findDevice } from "./findDevice";

test("a device that names no way to show itself, or doesn't hear, can't be found", async () => {
  jest.useFakeTimers();
  const phone = new Phone(() => () => {}).install();
  const [lamp, far] = [phone.home.device("客厅灯"), phone.home.device("书桌灯")];
  const blink = { name: "TestMode", value: 2 };
  await findDevice({ isLinked: false }, lamp, blink);
  expect([lamp.properties.get("TestMode"), phone.toasts]).toEqual([2, []]);
  await findDevice({ isLinked: true }, lamp);
  await findDevice({ isLinked: false }, far, blink);
  await findDevice({ isLinked: true }, far, blink);
  expect(phone.toasts).toEqual(["查找失败", "查找失败", "查找失败"]);
  expect(phone.calls("Qvmesh.setDeviceProperties")).toHaveLength(1);
});
