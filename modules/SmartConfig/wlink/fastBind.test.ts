/*
 * Adds a blinking lamp through the host's fast bind and checks how its reports move the page.
 * `unpackBlinking` goes as far as the tap that starts the adding. After that either the simulated
 * lamp reports by itself, or the test raises the host's events by hand to choose their order and
 * content.
 */
import { startPhone } from "../../../simulator/driver";
import type { Newcomer } from "../../../simulator/home/Newcomer";
import { singleLamp } from "../../../simulator/home/products/singleLamp";
import { fastBindEvent } from "../../../simulator/phone/events";

const JOINED = 3000;

/**
 * `lever` changes how the lamp behaves and is applied before the search opens.
 */
const unpackBlinking = async (lever: Partial<Newcomer> = {}) => {
  const phone = await startPhone();
  const newcomer = Object.assign(phone.world.unpack(singleLamp), { isBlinking: true, ...lever });
  await phone.open("main");
  await phone.open("SmartConfig");
  await phone.pass(1100);
  await phone.tap("筒灯");
  return { phone, newcomer, lamp: newcomer.device };
};

test("a blinking lamp is added by the host's fast bind, then named", async () => {
  const { phone, lamp } = await unpackBlinking();
  // One cancel comes before the add, to end a bind that may still run in the host.
  expect(phone.calls("Qvwlink.cancelAddDevices")).toEqual([[[]]]);
  expect(phone.calls("Qvwlink.addDevices")).toEqual([[[lamp.deviceName]]]);
  await phone.pass(JOINED);
  expect(phone.sees("添加成功!")).toBe(true);
  // The host binds the lamp in the cloud, so the app sends no request of its own for it.
  expect(phone.requests("POST /v2/devices")).toEqual([]);

  await phone.tap("去设置");
  await phone.pass(1000);
  await phone.tap("书房");
  await phone.tap("确定");
  await phone.pass(100);
  expect(phone.front).toBe("main");
  expect(phone.home.device(lamp.iotId).element().roomId).toBe(phone.home.room("书房").id);
  expect(lamp.properties.get("Position")).toBe(phone.home.room("书房").position);
});

test("the cloud may take its time; what it refuses is shown in its own words", async () => {
  const { phone, lamp } = await unpackBlinking({ whenAdded: "silent" });
  // The address is in lower case because the match ignores case. `message` is spread last and can
  // replace it.
  const report = (message: object) =>
    phone.raise(fastBindEvent({ type: "addFlow", mac: lamp.deviceName.toLowerCase(), ...message }));
  // A failure of a device that isn't being added changes nothing.
  report({ type: "addDevice", mac: "A4C138AAAAAA", code: 100 });
  report({ type: "addDevice", code: "200" });
  // a late word of an earlier step doesn't bring the time limit back
  report({ type: "addFlow" });
  // Once the lamp is in the mesh, no device is left joining and the countdown stops, so two
  // minutes end nothing.
  await phone.pass(120_000);
  expect(phone.sees("就快好了")).toBe(true);
  // Code 200 with an empty `iotId` still counts as refused.
  report({ type: "bindCloud", result: { code: 200, iotId: "", message: "设备数量已达上限" } });
  await phone.pass(100);
  expect(phone.toasts).toEqual(["设备数量已达上限"]);
  expect(phone.sees("添加失败!")).toBe(true);
});

test("a lamp that fails at first and is bound all the same counts as added", async () => {
  const { phone, lamp } = await unpackBlinking({ whenAdded: "fails" });
  await phone.pass(JOINED);
  expect(phone.sees("添加失败!")).toBe(true);
  const mac = lamp.deviceName;
  phone.raise(fastBindEvent({ type: "bindCloud", mac, result: { code: 200, iotId: lamp.iotId } }));
  // "bound" is final: a failure reported after it finds no device to change.
  phone.raise(fastBindEvent({ type: "addDevice", mac, code: 100 }));
  await phone.pass(100);
  expect(phone.sees("添加成功!")).toBe(true);
});
