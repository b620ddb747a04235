/*
 * Runs the app on a simulated phone whose network and sleep the tests switch, and checks what it
 * asks, shows and toasts once the network is back.
 */
import { act } from "@testing-library/react-native";
import { startPhone } from "../../../simulator/driver";

const RECORD = "GET /v3/devices/:iotId/purpose";

async function openLamp() {
  const phone = await startPhone();
  const lamp = phone.home.device("客厅灯");
  await phone.open("SingleLamp", { iotId: lamp.iotId });
  return { phone, lamp };
}

// The same report serves both tabs: `BrightValue` 600 must show as 60 under one, `PowerSwitch` 1
// as true under the other.
test.each([
  ["家庭", "餐厅吊灯", 60],
  ["设备", "餐厅吊灯", true],
])("the tab %s tells what has happened at home while the phone had no network", async (tab, lamp, value) => {
  const phone = await startPhone();
  await phone.open("main");
  await phone.tap(tab);
  phone.state.network = false;
  phone.home.device(lamp).report({ PowerSwitch: 1, BrightValue: 600 });
  await phone.pass(10_000);
  // Without this the last check could pass on a report that got through in spite of the lost
  // network.
  expect(phone.value(lamp)).not.toBe(value);
  phone.state.network = true;
  await phone.pass(1000);
  expect([phone.value(lamp), phone.toasts, phone.loading]).toEqual([value, [], undefined]);
});

test("a phone that wakes without a network, though it counts as connected, asks once more", async () => {
  const { phone, lamp } = await openLamp();
  const asked = () => phone.requests(RECORD).length;
  const sleep = async () => {
    act(() => phone.background());
    phone.state.network = false;
    lamp.report({ PowerSwitch: 1 });
    await phone.pass(10_000);
    phone.state.network = true;
    await phone.pass(1000);
    act(() => phone.foreground());
  };
  const before = asked();
  phone.answer(RECORD, { code: 1004 });
  await sleep();
  // The request on waking fails, and its repeat comes `REPEAT_MS`, 5 s, later: 6 s cover both.
  await phone.pass(6000);
  expect([phone.value("开关"), asked() - before]).toEqual([true, 2]);

  phone.answer(RECORD, () => ({ code: 1004 }));
  await sleep();
  await phone.pass(600_000);
  // The count goes on from 2: this waking and its single repeat both fail, which makes 4 requests
  // and, with the first sleep's toast, 3 toasts.
  expect([phone.toasts, asked() - before]).toEqual([Array(3).fill("网络不给力"), 4]);
});

test("a page whose requests all find no network says so once", async () => {
  const phone = await startPhone();
  phone.state.network = false;
  await phone.open("main");
  await phone.pass(10_000);
  expect(phone.toasts).toEqual(["网络不给力"]);
});

test("a phone that goes from Wi-Fi to mobile data has missed nothing", async () => {
  const { phone } = await openLamp();
  const { length } = phone.history;
  phone.state.wifi = "";
  await phone.pass(10_000);
  expect(phone.sequence().slice(length)).toEqual([]);
});
