/*
 * Adds an air-conditioner gateway on a simulated phone and checks which units the success page
 * lists and what is sent to the cloud. Each test goes through addGateway and varies the answers of
 * the cloud or the mesh.
 */
import { startPhone } from "../../../simulator/driver";
import { aircon } from "../../../simulator/home/products/aircon";

const JOINED = 4000;
const UNITS = "GET /v1/ac/:iotId/unit";

/**
 * `prepare` runs before the gateway is unpacked and any page opens, so its answers are in place
 * for the first request. Success is expected here already, thus in every test.
 */
const addGateway = async (prepare?: (phone: Awaited<ReturnType<typeof startPhone>>) => void) => {
  const phone = await startPhone();
  prepare?.(phone);
  const { device } = phone.world.unpack(aircon);
  await phone.open("main");
  await phone.open("SmartConfig");
  await phone.pass(1100);
  await phone.tap(aircon.name);
  await phone.pass(JOINED);
  expect(phone.sees("添加成功!")).toBe(true);
  return { phone, gateway: device };
};

test("a gateway comes with its units, and they can be folded away", async () => {
  const { phone } = await addGateway();
  expect(phone.sees("成功添加如下设备（04）")).toBe(true);
  await phone.tap("4个设备");
  expect(phone.sees("空调网关4")).toBe(false);
});

test("a unit's kind comes as number or text; a unit of another kind isn't shown", async () => {
  // Of the five, 2, "1" and 0 are known kinds, which gives the count of 03; 9 is unknown, and null
  // must not pass for 0.
  const slaves = [2, "1", 9, null, 0].map((unitType) => ({
    elementId: `${unitType}`,
    unitType,
    nickName: `种类${unitType}`,
  }));
  const { phone } = await addGateway((fresh) => fresh.answer(UNITS, { code: 200, message: "", result: { slaves } }));
  expect(phone.sees("成功添加如下设备（03）")).toBe(true);
  expect(phone.sees("种类9")).toBe(false);
});

test("a gateway that doesn't tell its units is added all the same", async () => {
  const { phone } = await addGateway((fresh) => fresh.hostAnswers("Qvmesh.invokeService", { code: 100 }));
  expect(phone.sees("成功添加如下设备")).toBe(false);
  // Without units from the mesh there is nothing to save, and the cloud isn't asked for them
  // either.
  expect(phone.requests(UNITS)).toEqual([]);
});

test.each([[null], [[null]]])("units of %j are none", async (slaves) => {
  const { phone } = await addGateway((fresh) => fresh.answer(UNITS, { code: 200, result: { master: null, slaves } }));
  expect(phone.sees("成功添加如下设备")).toBe(false);
});

test.each([
  [null, []],
  [
    [{ id: null }, null],
    [0, 0],
  ],
])("ids of %j are saved as %j", async (AllSubElementID, elements) => {
  // The counts are null in both rows. An entry that is null, or whose id is null, is still saved,
  // as element 0 with type 2.
  const result = { DeviceTopoInfo: { AirCondSubNumber: null, FreshAirSubNumber: null, AllSubElementID } };
  const { phone } = await addGateway((fresh) => fresh.hostAnswers("Qvmesh.invokeService", { code: 200, result }));
  expect(phone.requests("POST /v1/ac/:iotId/unit")[0]!.body).toEqual(elements.map((element) => ({ element, type: 2 })));
});
