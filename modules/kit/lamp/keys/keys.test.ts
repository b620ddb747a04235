/*
 * Drives the page that ties wall keys to a lamp or light group, on a simulated phone and home.
 * Tests open it through openKeys, with bound preparing keys that drive the lamp already, and then
 * check the mesh calls, the cloud requests and the marks on the page. They cover both ways of
 * working, over the mesh and through the cloud alone, and the point at which releasing a key ends
 * the whole group.
 */
import { startPhone } from "../../../../simulator/driver";
import type { Home } from "../../../../simulator/home/Home";
import { isScreenGateway } from "../../../../simulator/home/products/gateway";

const BIND = "POST /v2/devices/:iotId/bind";
const RELEASE = "POST /v2/devices/:iotId/switch/:switchIotId/:elementId/remove";

/** The page with the keys that can drive a lamp. One that the cloud doesn't reach is linked to the phone's mesh. */
async function openKeys(name: string, isOnline: boolean, prepare: (home: Home) => void = () => {}) {
  const phone = await startPhone({
    home(home) {
      home.device(name).online = isOnline;
      // a list that nobody scrolls draws ten rows: the gateways' keys would push the switches' out
      for (const gateway of home.gateways.filter(isScreenGateway)) home.remove(gateway);
      // Runs before the panel opens, so the first list already shows the prepared keys as chosen.
      prepare(home);
    },
  });
  const lamp = phone.home.device(name);
  await phone.open("mine"); // the first bundle never closes
  await phone.open(lamp.product.bundle as "SingleLamp", { iotId: lamp.iotId });
  await phone.pass(1000);
  await phone.tap("绑定智能开关");
  return { phone, lamp, hall: phone.home.device("玄关开关"), address: phone.world.meshGroups.addressOf(lamp) };
}

/** So many keys drive it already. */
const bound = (name: string, keys: 2 | 3) => (home: Home) => {
  // Keys are taken in order, the hall switch's before the kitchen's: 2 gives both hall keys, 3
  // adds the first kitchen key. Each joins the lamp's group and gets its mode set, so
  // PowerSwitch_1 sets KeyMode_1.
  const { meshGroups } = home.world;
  const all = ["玄关开关", "厨房开关"].flatMap((one) =>
    home.device(one).elements.map((key) => [home.device(one), key.id] as const),
  );
  for (const [device, key] of all.slice(0, keys)) {
    meshGroups.join(meshGroups.addressOf(home.device(name)), device, key, 1);
    device.properties.set(key.replace("PowerSwitch", "KeyMode"), 1);
  }
};

test("over the mesh a lamp joins with its first key, and the cloud takes note", async () => {
  const { phone, lamp, hall, address } = await openKeys("客厅灯", false);
  await phone.tap("玄关灯");
  await phone.tap("客厅筒灯");
  // The lamp joins once, ahead of the first key. The second tap finds a key chosen already and
  // adds just its own.
  expect(phone.calls("Qvmesh.groupAddElement")).toEqual([
    [lamp.deviceName, address, "PowerSwitch", 2],
    [hall.deviceName, address, "PowerSwitch_1", 1],
    [hall.deviceName, address, "PowerSwitch_2", 1],
  ]);
  expect(phone.calls("Qvmesh.setDeviceProperties")).toEqual([
    [hall.deviceName, { KeyMode_1: 1 }],
    [hall.deviceName, { KeyMode_2: 1 }],
  ]);
  // Each key is told to the cloud in a request of its own, marked as done without the cloud's
  // reach.
  expect(phone.requests(BIND).map(({ body }) => body)).toEqual(
    ["PowerSwitch_1", "PowerSwitch_2"].map((switchElement) => ({
      switchList: [{ switchIotId: hall.iotId, switchElement }],
      groupAddress: String(address),
      cloudOnLine: false,
    })),
  );
  expect([phone.value("玄关灯"), phone.value("厨房顶灯")]).toEqual([true, false]);

  // Shows that the binding works and wasn't just recorded: the key's press travels through the
  // group to the lamp.
  hall.report({ PowerSwitch_2: 1 }); // somebody presses the key
  expect(lamp.properties.get("PowerSwitch")).toBe(1);
});

test("without a link the cloud does it all", async () => {
  const { phone, hall } = await openKeys("客厅灯", true);
  await phone.tap("玄关灯");
  expect(phone.requests(BIND).map(({ body }) => (body as { cloudOnLine: boolean }).cloudOnLine)).toEqual([true]);
  // The phone makes no mesh call, yet the key's mode is set, so that came from the cloud's side.
  expect([phone.calls("Qvmesh.groupAddElement"), hall.properties.get("KeyMode_1")]).toEqual([[], 1]);
});

test("a key that refuses is named with its fault, and can be tried again", async () => {
  const { phone } = await openKeys("客厅灯", false);
  // Setting the mode is the last mesh step of a binding. Its refusal keeps the cloud from being
  // told and leaves the key unmarked.
  phone.hostAnswers("Qvmesh.setDeviceProperties", { code: 100, result: { code: 5 } });
  await phone.tap("玄关灯");
  expect([phone.toasts, phone.value("玄关灯"), phone.requests(BIND)]).toEqual([["玄关灯设备忙"], false, []]);
  await phone.tap("玄关灯");
  // No loading sign may be left over from either attempt.
  expect([phone.value("玄关灯"), phone.loading]).toEqual([true, undefined]);
});

test("one of three keys is released by itself; the last two go together, and the panel with them", async () => {
  const { phone, lamp, hall, address } = await openKeys("客厅灯", false, bound("客厅灯", 3));
  // Three keys are bound, so one can go without a question.
  await phone.tap("厨房顶灯");
  expect(phone.dialog).toBeUndefined();
  expect(phone.requests(RELEASE).map(({ body }) => body)).toEqual([{ cloudOnLine: false }]);

  // Two are left, so this tap would end the group. Cancelling must leave the key chosen.
  await phone.tap("玄关灯");
  await phone.press("取消");
  expect(phone.value("玄关灯")).toBe(true);
  await phone.tap("玄关灯");
  await phone.press("确认");
  expect(phone.calls("Qvmesh.resetGroupSetting")).toEqual([[address]]);
  // Both keys are released, although only one of them was tapped.
  expect([hall.properties.get("KeyMode_1"), hall.properties.get("KeyMode_2")]).toEqual([0, 0]);
  expect([phone.front, phone.world.meshGroups.members(address)]).toEqual(["mine", []]);
  expect(lamp.properties.get("PowerSwitch")).toBe(0);
});

test("a page that was opened again while a key was released shows it as released", async () => {
  const { phone } = await openKeys("客厅灯", true, bound("客厅灯", 3));
  // The page is left and opened again before the cloud answers, so its new list still has the key.
  // The late release must make the store reload it.
  const late = phone.hold(RELEASE);
  await phone.tap("厨房顶灯");
  await phone.back();
  await phone.tap("绑定智能开关");
  late.release();
  await phone.pass(100);
  expect([phone.value("厨房顶灯"), phone.value("玄关灯")]).toEqual([false, true]);
});

test("a light group keeps its lamps without any key", async () => {
  const { phone } = await openKeys("客餐厅灯组", true, bound("客餐厅灯组", 2));
  // The same two taps on a lamp's keys would ask to dissolve the group. A light group doesn't
  // exist for its keys alone, so both are released one by one and the panel stays.
  for (const key of ["玄关灯", "客厅筒灯"]) await phone.tap(key);
  expect([phone.dialog, phone.front, phone.value("玄关灯")]).toEqual([undefined, "SingleLamp", false]);
});
