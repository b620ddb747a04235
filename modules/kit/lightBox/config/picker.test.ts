/*
 * Tests choosing devices for the slots of a scheme, on a simulated phone. startWithSlots fills
 * both slots beforehand, so each test starts from a known choice, opens a slot by its label and
 * taps devices. What counts is read from savedDevices, which saves the configuration and lists the
 * device names slot after slot.
 */
import { startAtSchemes } from "../../../../simulator/schemeDriver";

const DEVICES = "GET /v1/lightbox/devices/:type";

/** Two slots: the first holds two lamps, the second a loop of the track lights. */
async function startWithSlots() {
  const { phone, device, configureSlots, save } = await startAtSchemes();
  const loop = device("客厅轨道灯", "PowerSwitch_2");
  await configureSlots({ slotDevices: [device("客厅灯"), device("餐厅吊灯")] }, { slotDevices: [loop] });
  const savedDevices = async () => (await save()).map(([name]) => name);
  // loops[0] already belongs to the second slot; loops[1] and loops[2] are free.
  const loops = [2, 3, 4].map((suffix) => device("客厅轨道灯", `PowerSwitch_${suffix}`).nickName);
  return { phone, savedDevices, loops };
}

test("a slot gets its devices in the order of ticking, and of a controller only the loops that are free", async () => {
  const { phone, savedDevices, loops } = await startWithSlots();
  await phone.tap("灯位1");
  expect(phone.requests(DEVICES)[0]!.path).toContain("/devices/light");
  await phone.tap("客厅灯");
  await phone.tap("客厅轨道灯");
  await phone.tap("客厅灯");
  await phone.tap("下一步");
  // The first tap unticks 客厅灯, the controller then adds its two free loops, and the third tap puts
  // 客厅灯 behind them. The last name is the second slot's.
  expect(await savedDevices()).toEqual(["餐厅吊灯", loops[1], loops[2], "客厅灯", loops[0]]);
});

test("a device of another slot takes no tap, and an empty choice empties the slot", async () => {
  const { phone, savedDevices } = await startWithSlots();
  await phone.tap("灯位2");
  await phone.tap("客厅灯");
  await phone.tap("客厅轨道灯");
  await phone.tap("客厅轨道灯");
  await phone.tap("下一步");
  // Only the first slot's devices are left, so the tap on 客厅灯 didn't move it.
  expect(await savedDevices()).toEqual(["客厅灯", "餐厅吊灯"]);
});

test("going back changes nothing, and a list that didn't load offers only a retry", async () => {
  const { phone, savedDevices, loops } = await startWithSlots();
  await phone.tap("灯位1");
  await phone.tap("客厅灯");
  await phone.back();
  phone.answer(DEVICES, { code: 400 });
  await phone.tap("灯位1");
  expect([phone.count("下一步"), phone.sees("暂无数据")]).toEqual([0, false]);
  await phone.tap("重新加载");
  await phone.tap("下一步");
  expect(await savedDevices()).toEqual(["客厅灯", "餐厅吊灯", loops[0]]);
});
