/*
 * Drives the simulated phone's radio and provisioning modules through the same `hostModule` calls
 * that the program makes, and checks which messages come back and in what order. Each test gets a
 * new phone on a fake clock, so nothing timed happens until `pass` moves the time on. One listener
 * for the whole run collects the types of the messages in `heard`. Newcomers come from
 * `phone.world.unpack`, while devices that already belong to the home come from `phone.home.add`.
 */
import { HttpHelper } from "../../modules/base/cloud/HttpHelper";
import { listenToHost } from "../../modules/base/host/events";
import { hostModule } from "../../modules/base/host/modules";
import { aircon } from "../home/products/aircon";
import { lock } from "../home/products/lock";
import { singleLamp } from "../home/products/singleLamp";
import { cloudSocket } from "../home/products/socket";
import { trackLight } from "../home/products/trackLight";
import { oneKeySwitch } from "../home/products/wallSwitch";
import { Phone } from "./Phone";

let phone: Phone;
/** Types of the messages that the program hears, in order. */
let heard: string[];

// The fake clock has to be in place before the phone is made, or timers that it sets at its start
// would run in real time.
beforeEach(() => {
  jest.useFakeTimers();
  phone = new Phone(() => () => {}).install();
  heard = [];
});

// Registered once, not for each test. It reads the variable `heard` at every message, so it
// follows when `beforeEach` puts in a new list.
listenToHost(({ type, message }) => {
  // The message's own type says more than the event's: a mesh message gives "addFlow", whereas a
  // scan message without a type falls back to "LANBLE_SCAN_MESSAGE".
  heard.push((message as { type?: string })?.type ?? type);
});

/**
 * The async variant also lets promises settle between the timers, which chains of awaits and
 * timeouts need.
 */
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

test("a new lamp is heard, joins the mesh, and answers before the cloud knows it", async () => {
  // a scan also hears those that stand in the home
  phone.home.devices.clear();
  const { device } = phone.world.unpack(singleLamp);
  hostModule("Qvbluetooth").startScan(true);
  await pass(2000);
  hostModule("Qvbluetooth").stopScan();
  // With the home emptied, both messages are the lamp's: a device is reported again and again
  // while the scan runs.
  expect(heard).toEqual(["LANBLE_SCAN_MESSAGE", "LANBLE_SCAN_MESSAGE"]);

  hostModule("Qvmesh").addMeshDeviceByPids([singleLamp.globalProductId]);
  await pass(5000);
  // The first two entries are those of the scan above.
  expect(heard.slice(2)).toEqual(["addFlow", "addMesh"]);
  expect(await hostModule("Qvmesh").existUserConfig(device.deviceName)).toMatchObject({ result: { exist: 0 } });
  // Joining the mesh is not binding: the home learns of the lamp only by a separate step.
  expect(() => phone.home.device(device.iotId)).toThrow("has no device");
});

test("no report follows once the adding is stopped", async () => {
  phone.world.unpack(singleLamp);
  hostModule("Qvmesh").addMeshDeviceByPids([singleLamp.globalProductId]);
  // Long enough for "addFlow", too short for "addMesh", so the stop falls between the two.
  await pass(1500);
  hostModule("Qvmesh").stopAddMeshDevice();
  await pass(5000);
  expect(heard).toEqual(["addFlow"]);
});

// Here the binding needs no call of its own: after `addDevices` the messages run through to
// "bindCloud", and the home has the device.
test("fast bind takes blinking devices into the cloud by itself", async () => {
  const newcomer = phone.world.unpack(singleLamp);
  const { deviceName, iotId } = newcomer.device;
  hostModule("Qvwlink").subscribeDiscover("", "");
  hostModule("Qvwlink").exploreProductId("32769", 3, 9);
  await pass(1500);
  // The search is running, yet a device that doesn't blink isn't reported. It is found by the same
  // search as soon as it does.
  expect(heard).toEqual([]);
  newcomer.isBlinking = true;
  await pass(1000);
  hostModule("Qvwlink").stopExplore();
  hostModule("Qvwlink").addDevices([deviceName]);
  await pass(5000);
  expect(heard).toEqual(["scan", "addFlow", "addDevice", "bindCloud"]);
  expect(phone.home.device(iotId).canBeReachedByCloud).toBe(true);
});

// The three members join in different ways: one by its element, one as a whole device with the
// address as a string, and the key's element with `true` as the last argument.
test("a group's lamps follow its address, its keys don't, and who has left hears nothing", async () => {
  const mesh = hostModule("Qvmesh");
  const [lamp, other] = ["a", "b"].map((name) => phone.home.add(singleLamp, { name }));
  const key = phone.home.add(oneKeySwitch, { properties: { PowerSwitch_1: 0 } });
  mesh.connectMeshDevice(-90);
  await pass(1000);
  const address = phone.world.meshGroups.newAddress();
  await mesh.groupAddElement(lamp!.deviceName, address, "PowerSwitch", 2);
  await mesh.groupAddDevice(other!.deviceName, String(address), "", false);
  await mesh.groupAddDevice(key.deviceName, address, "PowerSwitch_1", true);
  mesh.sendGroupMessage("", address, { PowerSwitch: 1, BrightValue: 10 });
  // Reads afresh at each call, in the order lamp, other, key.
  const states = () => [lamp!, other!, key].map((device) => device.properties.get(device.element().id));
  expect(states()).toEqual([1, 1, 0]);

  expect(await mesh.groupDeleteDevice(lamp!.deviceName, address, "PowerSwitch")).toMatchObject({ code: 200 });
  // The lamp has already left, so the second removal fails with a code inside the result.
  expect(await mesh.groupDeleteDevice(lamp!.deviceName, address, "PowerSwitch")).toMatchObject({
    result: { code: 133 },
  });
  mesh.sendGroupMessage("", address, { PowerSwitch: 0 });
  // The lamp keeps its 1 from the first message, the other still follows to 0, and the key was
  // never moved.
  expect(states()).toEqual([1, 0, 0]);
});

test("the IoT platform binds a device once, with the device's own token", async () => {
  const platform = hostModule("Qvaliiot");
  // The spread makes a product of its own, so the `singleLamp` that other tests use keeps its net
  // type.
  const { deviceName, iotId, token } = phone.world.unpack({ ...singleLamp, netType: "cloud" }).device;
  platform.startAddDeviceWithProvisionMode(6, singleLamp.productKey, "secret");
  await pass(100);
  platform.toggleProvision(singleLamp.productKey, "Home", "pw", "120");
  await pass(1000);
  expect(heard).toEqual(["qvProvisionPrepare", "qvProvisionQR"]);
  // A wrong token doesn't use up the one binding: the right one still works after it, and is then
  // refused the second time with 2064.
  expect(await platform.bindDevice(singleLamp.productKey, deviceName, "wrong")).toMatchObject({ code: 100 });
  expect(await platform.bindDevice(singleLamp.productKey, deviceName, token)).toMatchObject({ data: { iotId } });
  expect(await platform.bindDevice(singleLamp.productKey, deviceName, token)).toMatchObject({ code: 2064 });
});

// Each row holds how the device behaves, the password in the QR code, and what is heard after the
// code was shown. With a wrong password the device starts but never reports a result; a silent one
// doesn't even start.
test.each([
  ["joins", "home2026", ["qvProvisioning", "qvProvisionedResult"]],
  ["joins", "wrong", ["qvProvisioning"]],
  ["silent", "home2026", []],
] as const)("a device that %s reads the QR code with the password %s", async (whenAdded, password, answers) => {
  const platform = hostModule("Qvaliiot");
  // `Object.assign` changes the unpacked newcomer itself and answers the same object, so the
  // phone's world sees the new behaviour too.
  const newcomer = Object.assign(phone.world.unpack(cloudSocket), { whenAdded });
  const { productKey } = cloudSocket;
  platform.startAddDeviceWithProvisionMode(6, productKey, "secret");
  await pass(100);
  platform.toggleProvision(productKey, phone.state.wifi, password, "120");
  await pass(1000);
  phone.iotPlatform.showQrCode(newcomer);
  await pass(5000);
  // The two entries left out are those of preparing and of showing the code, which the test above
  // checks.
  expect(heard.slice(2)).toEqual(answers);
});

test("a lock takes the code that the cloud gave out, and the mesh finds it by that", async () => {
  const newcomer = phone.world.unpack(lock);
  const { result } = await HttpHelper.BASEPOST<{ random: string }>("/v1/ble/bleRandomForCustom", { pid: "148" });
  hostModule("Qvmesh").addMeshDeviceByPIdsWithVCode(result.random, ["148"]);
  await pass(5000);
  // The lock doesn't carry the code yet. The search goes on meanwhile, so setting the code below
  // is enough, without a second call.
  expect(heard).toEqual([]);
  newcomer.code = phone.world.verificationCode;
  await pass(5000);
  expect(heard).toEqual(["addFlow", "addMesh"]);
});

// Neither device is bound at any point: the answers come over the mesh alone.
test("a bus controller and an air-conditioner gateway tell what hangs on them before the cloud knows them", async () => {
  const mesh = hostModule("Qvmesh");
  const [bus, gateway] = [trackLight, aircon].map((product) => phone.world.unpack(product).device.deviceName);
  mesh.addMeshDeviceWithMac(bus!, "181");
  await pass(5000);
  // The position in the list is the loop's index: loop 1 has 3 lights and loop 3 has 2, which the
  // question about loop 3 below confirms.
  expect(await mesh.getDeviceProperties(bus!, { TrackLightLoopNum: "" })).toMatchObject({
    result: { TrackLightLoopNum: [0, 3, 0, 2, 0, 0, 0, 0, 0, 0, 0] },
  });
  expect(await mesh.invokeService(bus!, "PowerSwitch", "TrackLightLoopInfo", { LoopIndex: 3 })).toMatchObject({
    result: { TrackLightLoopInfo: { LightNum: 2, LightInfo: [{ LightId: 4 }, { LightId: 5 }] } },
  });
  expect(await mesh.invokeService(gateway!, "PowerSwitch", "DeviceTopoInfo", {})).toMatchObject({
    result: { DeviceTopoInfo: { AirCondSubNumber: 2, FreshAirSubNumber: 1 } },
  });
});
