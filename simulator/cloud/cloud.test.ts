/*
 * Runs the program's own `Api` and `HttpHelper` against the simulated cloud and compares the
 * replies with the state of the phone's home. Each test installs a new phone through `start`,
 * changes the world directly or by a request, and then looks at the other side.
 */
import * as Api from "../../modules/base/cloud/Api";
import { HttpHelper } from "../../modules/base/cloud/HttpHelper";
import { Phone } from "../phone/Phone";

/**
 * The real file system, even if the module is mocked for the tests.
 */
const { existsSync } = jest.requireActual<{ existsSync(path: string): boolean }>("node:fs");

/**
 * Timers are faked before the phone is made, so that those it sets while starting are under Jest's
 * control too.
 */
const start = () => {
  jest.useFakeTimers();
  return new Phone(() => () => {}).install();
};

test("every device has its cards under all devices, and each of them again in its room", async () => {
  const phone = start();
  type Room = { roomName: string; deviceList: { iotId: string; nickName: string }[] };
  const { result } = await HttpHelper.BASEGET<Room[]>("/v3/home/rooms?apiVersion=4");
  // The first entry holds all devices, the others are the rooms.
  const [all, ...rooms] = result;
  const names = (cards: Room["deviceList"]) => cards.map(({ nickName }) => nickName).sort();
  // Ids are counted once, as one device may have several cards.
  expect(new Set(all!.deviceList.map(({ iotId }) => iotId)).size).toBe(phone.home.devices.length);
  // Sorted lists, not sets: a card that stood in two rooms would make them differ.
  expect(names(rooms.flatMap(({ deviceList }) => deviceList))).toEqual(names(all!.deviceList));
  // a key with a room of its own
  expect(names(rooms.find(({ roomName }) => roomName === "客厅")!.deviceList)).toContain("客厅筒灯");
});

test("a user who has left every home is answered without one, and refused what stands in one", async () => {
  const phone = start();
  phone.world.homes.clear();
  expect(await Api.getUserExtras()).toMatchObject({ code: 200, result: null });
  // `NoHome` from the world reaches the program as a refusal with code 403.
  await expect(HttpHelper.BASEGET("/v3/home/rooms")).rejects.toMatchObject({ code: 403 });
});

test("the pictures that the cloud names exist", async () => {
  start();
  const paths = ["/v3/home/rooms", "/v1/home", "/v2/home/findLightEffectScenes", "/v2/lightEffect", "/v1/users"];
  const replies = await Promise.all(
    [...paths, "/v2/scenes/commonList", "/v7/scenes/AUTO?pageNo=1&pageSize=9"].map((path) => HttpHelper.BASEGET(path)),
  );
  // In the JSON text a picture's path runs up to the closing quote.
  const named = replies.map((reply) => JSON.stringify(reply).match(/\/pictures\/[^"]+/g) ?? []);
  // Without this, a reply that names no picture at all would pass the check for files unnoticed.
  expect(named.map((list) => list.length > 0)).not.toContain(false);
  // The path is relative, so the tests must run from the folder that holds `public`.
  expect(named.flat().filter((picture) => !existsSync(`public${picture}`))).toEqual([]);
});

test("a scene switches the lamps that the cloud reaches, and the rooms' lights tell", async () => {
  const phone = start();
  const leave = phone.home.scenes.find(({ name }) => name === "离家")!;
  await HttpHelper.BASEPUT(`/v1/scenes/execute/${leave.id}`);
  const { result } = await HttpHelper.BASEGET<{ roomLightList: { status: number }[] }>("/v1/home");
  expect(result.roomLightList.map(({ status }) => status)).not.toContain(1);
  expect(phone.home.device("电视灯带").properties.get("PowerSwitch")).toBe(0);
});

test("without its gateway a device is offline in the cloud, and a write is refused", async () => {
  const phone = start();
  const lamp = phone.home.device("主卧吊灯");
  // The lamp itself is untouched; the cloud loses it because its gateway is off. Under another
  // gateway the same write goes through.
  phone.home.device("主卧网关").setPower(false);
  await expect(Api.setDeviceProperties(lamp.iotId, { PowerSwitch: 1 })).rejects.toMatchObject({ code: 9201 });
  await Api.changeGateway(lamp.iotId, phone.home.device("客厅中控屏").iotId);
  await Api.setDeviceProperties(lamp.iotId, { PowerSwitch: 1 });
  expect(lamp.properties.get("PowerSwitch")).toBe(1);
});

test("of an offline device the cloud knows what it heard last, until the device is back", async () => {
  const phone = start();
  const lamp = phone.home.device("客厅灯");
  // Asks the cloud anew at each call, while `lamp.properties` would show the device's own state.
  const known = async () =>
    (await HttpHelper.BASEGET<{ properties: { PowerSwitch: number } }>(`/v3/devices/${lamp.iotId}/purpose`)).result
      .properties.PowerSwitch;
  lamp.setOnline(false);
  // The lamp changes while it is cut off: the cloud still says 0, and learns of the 1 when the
  // lamp is online again.
  lamp.report({ PowerSwitch: 1 });
  expect(await known()).toBe(0);
  lamp.setOnline(true);
  expect(await known()).toBe(1);
});
