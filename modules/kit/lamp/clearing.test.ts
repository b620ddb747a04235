/*
 * Runs the clearing of a lamp's configuration against a simulated phone and home, and checks the
 * host calls, cloud requests and messages that come of it. Each test starts from a lamp whose
 * group two keys of a wall switch have joined, and moves the fake clock by hand. Whether the lamp
 * is online decides the path: offline it is written to over the mesh, online only the cloud is
 * asked.
 */
import { Phone } from "../../../simulator/phone/Phone";
import { createStore } from "../../base/store/Store";
import { LampDetailStore } from "./LampDetailStore";

const definition = {
  name: "SingleLamp",
  hasColor: false,
  COLOR_MIN: 3000,
  COLOR_MAX: 5700,
  temperature: "ColorTemperature",
  kelvinStep: 50,
  modePause: 0,
  isAlike: () => false,
} as const;

/** A lamp that two wall keys drive, with the phone linked to the mesh. */
async function start(isOnline: boolean) {
  jest.useFakeTimers();
  const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);
  const phone = new Phone(() => () => {}).install();
  const [device, wallSwitch] = [phone.home.device("客厅灯"), phone.home.device("玄关开关")];
  device.online = isOnline;
  const address = phone.world.meshGroups.addressOf(device);
  // Each key joins the lamp's own group, which is why a clearing over the mesh has two keys to
  // release.
  for (const { id } of wallSwitch.elements) phone.world.meshGroups.join(address, wallSwitch, id, 1);
  const lamp = createStore(LampDetailStore, definition);
  await lamp.initGetApiData(device.iotId);
  await pass(1000);
  return { phone, lamp, device, wallSwitch, address, pass };
}

test("over the mesh the lamp forgets everything and its keys are released, then the cloud forgets too", async () => {
  const { phone, lamp, device, wallSwitch, address, pass } = await start(false);
  void lamp.clearing.getClearConfig();
  await pass(10);
  expect(lamp.clearing.clearMsg).toBe("1、灯光参数\n2、所在灯组\n3、关联的开关\n");

  void lamp.clearing.startClearConfig();
  await pass(100);
  // The list is compared in order: the lamp comes first, then one write of 0 for each key,
  // addressed to the switch and not to the lamp.
  expect(phone.calls("Qvmesh.setDeviceProperties")).toEqual([
    [device.deviceName, { RecoveryMode: 4 }],
    [wallSwitch.deviceName, { KeyMode_1: 0 }],
    [wallSwitch.deviceName, { KeyMode_2: 0 }],
  ]);
  expect(phone.calls("Qvmesh.resetGroupSetting")).toEqual([[address]]);
  // After 100 ms the mesh calls are out but the loading text still stands; success is announced
  // only within the next 3000 ms.
  expect([phone.loading, phone.toasts]).toEqual(["开始清除数据", []]);
  await pass(3000);
  expect([phone.loading, phone.toasts]).toEqual([undefined, ["清除数据成功"]]);
});

test("a lamp that refuses is named with its fault, and the cloud keeps its configuration", async () => {
  const { phone, lamp, pass } = await start(false);
  // The lamp's refusal arrives as an answer with a fault code inside its result. The toast puts
  // the lamp's name before the words for that fault.
  phone.hostAnswers("Qvmesh.setDeviceProperties", { code: 100, result: { code: 5 } });
  void lamp.clearing.startClearConfig();
  await pass(100);
  expect(phone.toasts).toEqual(["客厅灯设备忙"]);
  expect(phone.requests("POST /v1/devices/:iotId/config/clean")).toEqual([]);
});

test("through the cloud alone nothing is written to the lamp", async () => {
  const { phone, lamp, pass } = await start(true);
  void lamp.clearing.startClearConfig();
  await pass(4000);
  expect(phone.calls("Qvmesh.setDeviceProperties")).toEqual([]);
  expect(phone.toasts).toEqual(["清除数据成功"]);
});

test("a clearing that outlives its panel ends on its own lamp, and spares the keys of the next", async () => {
  const { phone, lamp, device, wallSwitch, pass } = await start(false);
  const [next, nextSwitch] = [phone.home.device("主卧吊灯"), phone.home.device("主卧门口开关")];
  // The first write is held, so the panel can be emptied and the same store filled with the next
  // lamp while the clearing is still under way.
  const answer = phone.holdNext("Qvmesh.setDeviceProperties");
  void lamp.clearing.startClearConfig();
  lamp.clearData();
  await lamp.initGetApiData(next.iotId);
  answer.release();
  await pass(4000);
  expect(phone.requests("POST /v1/devices/:iotId/config/clean").map(({ params }) => params.iotId)).toEqual([
    device.iotId,
  ]);
  expect(phone.calls("Qvmesh.setDeviceProperties").map(([deviceName]) => deviceName)).toEqual(
    [device, wallSwitch, wallSwitch].map(({ deviceName }) => deviceName),
  );
  // The next lamp's key keeps its 1, and the old clearing leaves neither a loading text nor a
  // toast on the new panel.
  expect([nextSwitch.properties.get("KeyMode_1"), phone.loading, phone.toasts]).toEqual([1, undefined, []]);
});
