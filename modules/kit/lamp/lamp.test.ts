import { startPhone } from "../../../simulator/driver";

const openLamp = async (...options: Parameters<typeof startPhone>) => {
  const phone = await startPhone(...options);
  const lamp = phone.home.device("客厅灯");
  await phone.open("SingleLamp", { iotId: lamp.iotId });
  return { phone, lamp };
};

test("a tap switches the lamp through the cloud, and the panel follows what the lamp reports", async () => {
  const { phone, lamp } = await openLamp();
  await phone.tap("开灯");
  expect(phone.requests("PUT /v1/dc/setDeviceProperty/:iotId")[0]).toMatchObject({
    params: { iotId: lamp.iotId },
    body: [{ identifier: "PowerSwitch", value: 1 }],
  });
  expect(lamp.properties.get("PowerSwitch")).toBe(1);
  expect(phone.sees("关灯")).toBe(true);

  lamp.report({ PowerSwitch: 0 }); // somebody presses the switch on the wall
  await phone.pass(100);
  expect(phone.sees("开灯")).toBe(true);
});

test("a lamp that the cloud can't reach is switched over the phone's own mesh", async () => {
  const { phone, lamp } = await openLamp({ home: (home) => void (home.device("客厅灯").online = false) });
  expect(phone.sees("设备连接中")).toBe(true);
  await phone.pass(1000);
  expect(phone.sees("设备连接中")).toBe(false);

  await phone.tap("开灯");
  expect(phone.calls("Qvmesh.setDeviceProperties")).toEqual([[lamp.deviceName, { PowerSwitch: 1 }]]);
  expect(phone.sees("关灯")).toBe(true);
});

test("the plug is pulled: the panel says that the device isn't connected", async () => {
  const { phone, lamp } = await openLamp();
  lamp.setPower(false);
  await phone.pass(100);
  expect(phone.sees("设备未连接")).toBe(true);
});
