/*
 * Adds a mesh lamp in the running app, against a simulated phone, home and cloud. Each test starts
 * with `unpackLamp`, which leaves the app on the search page with a lamp nearby, and lets
 * simulated time pass for the rest. Besides the plain way they cover failure and retry, leaving
 * halfway, a lamp with an earlier owner, and reports that lack a node or an address.
 */
import { startPhone } from "../../../simulator/driver";
import type { Newcomer } from "../../../simulator/home/Newcomer";
import { singleLamp } from "../../../simulator/home/products/singleLamp";
import { meshEvent } from "../../../simulator/phone/events";

const BIND = "POST /v2/devices";
/**
 * Simulated milliseconds from the tap on a willing lamp until it is bound.
 */
const JOINED = 5000;

const unpackLamp = async (lever: Partial<Newcomer> = {}) => {
  const phone = await startPhone();
  // The lever is set before the app opens, so the lamp behaves that way from the first scan on.
  const newcomer = Object.assign(phone.world.unpack(singleLamp), lever);
  await phone.open("main");
  await phone.open("SmartConfig");
  await phone.pass(1100);
  return { phone, newcomer, lamp: newcomer.device };
};

test("a lamp near the phone is added, named and put in a room, and is then one of the home's cards", async () => {
  const { phone, lamp } = await unpackLamp();
  expect(phone.sees("发现1个设备")).toBe(true);
  await phone.tap("筒灯");
  expect(phone.state.screenStaysOn).toBe(true);
  expect(phone.sees("正在寻找设备")).toBe(true);
  // a look at another app doesn't start a scan beside the adding
  phone.background();
  phone.foreground();
  await phone.pass(1000);
  expect(phone.sees("正在让它加入您的家")).toBe(true);
  await phone.pass(2000);
  expect(phone.sees("添加成功!")).toBe(true);

  // That one is the search page's own, from before the tap on the lamp.
  expect(phone.calls("Qvbluetooth.startScan")).toHaveLength(1);

  await phone.tap("去设置");
  expect(phone.state.screenStaysOn).toBe(false);
  expect(phone.value("客厅")).toBe(true);
  await phone.type("请输入设备名称", "落地灯");
  await phone.tap("书房");
  await phone.tap("确定");
  await phone.pass(100);
  expect(phone.toasts).toEqual(["更新成功"]);
  expect(phone.front).toBe("main");
  await phone.tap("设备");
  await phone.tap("书房");
  await phone.tap("落地灯");
  expect(lamp.properties.get("PowerSwitch")).toBe(1);
  // the lamp knows its room itself
  expect(lamp.properties.get("Position")).toBe(phone.home.room("书房").position);
});

// Two kinds of lamp with three ways to fail each make six runs.
describe.each([
  ["", {}],
  ["blinking ", { isBlinking: true }],
])("a %slamp", (_kind, kind) => {
  test.each([
    ["isn't found", "silent", "1.请确认设备已通电，并且正在闪烁"],
    ["is found and doesn't get into the mesh", "stalls", "1.请让手机一直靠近设备"],
    ["refuses", "fails", "1.请让手机一直靠近设备"],
  ] as const)("that %s: the user reads what helps, and tries again", async (_what, whenAdded, help) => {
    const { phone, newcomer, lamp } = await unpackLamp({ ...kind, whenAdded });
    await phone.tap("筒灯");
    await phone.pass(59_000);
    // At 59 seconds only the lamp that refuses has ended its adding. The other two fail when the
    // minute is over, within the next two seconds.
    expect(phone.sees("正在添加")).toBe(whenAdded !== "fails");
    await phone.pass(2000);
    expect(phone.sees("添加失败!")).toBe(true);
    expect(phone.sees(help)).toBe(true);

    newcomer.whenAdded = "joins";
    await phone.tap("重新连接");
    // The retry leads back to the guide, and here nothing ticks the box for the user.
    await phone.tap("已确认上述操作");
    await phone.tap("下一步");
    await phone.pass(JOINED);
    expect(phone.sees("添加成功!")).toBe(true);
    await phone.tap("完成");
    expect(phone.front).toBe("main");
    // Who taps "完成" without naming the lamp keeps the product's name.
    expect(phone.home.device(lamp.iotId).nickName).toBe("筒灯");
  });
});

test("the cloud's refusal is shown in its own words", async () => {
  const { phone } = await unpackLamp();
  // The reply as a whole succeeds with 200. The refusal sits in the entry for the one device, so
  // that entry has to be read, too.
  phone.answer(BIND, { code: 200, message: "", result: [{ code: 500100, iotId: "", message: "设备数量已达上限" }] });
  await phone.tap("筒灯");
  await phone.pass(JOINED);
  expect(phone.toasts).toEqual(["设备数量已达上限"]);
  expect(phone.sees("添加失败!")).toBe(true);
});

test("who goes back while a lamp is being added is asked, and may stay", async () => {
  const { phone, lamp } = await unpackLamp({ whenAdded: "stalls" });
  await phone.tap("筒灯");
  await phone.back();
  await phone.press("取消");
  expect(phone.sees("正在添加")).toBe(true);
  await phone.back();
  await phone.press("确定");
  // The search begins anew with an empty list, and finds the lamp again about a second later.
  expect(phone.sees("发现")).toBe(false);
  await phone.pass(1100);
  expect(phone.sees("发现1个设备")).toBe(true);
  expect(phone.state.screenStaysOn).toBe(false);
  expect(() => phone.home.device(lamp.iotId)).toThrow("has no device");
});

test("a lamp that was left on its way still gets into the home, and the next one is added as itself", async () => {
  const { phone, lamp } = await unpackLamp();
  // The lamp is in the mesh by the time the user leaves, and only the cloud's answer is still out.
  const cloud = phone.hold(BIND);
  await phone.tap("筒灯");
  await phone.pass(JOINED);
  await phone.tap("返回");
  await phone.press("确定");

  const next = phone.world.unpack(singleLamp);
  // The second lamp stays on its way into the mesh, so its page is still waiting when the answer
  // for the first arrives.
  next.whenAdded = "stalls";
  await phone.pass(1100);
  await phone.tap("筒灯");
  await phone.pass(JOINED);
  cloud.release();
  await phone.pass(100);
  expect(phone.home.device(lamp.iotId)).toBe(lamp);
  // The first lamp's late success must not end the adding of the second, which runs into its own
  // time limit below.
  expect(phone.sees("正在让它加入您的家")).toBe(true);
  await phone.pass(60_000);
  expect(phone.sees("添加失败!")).toBe(true);
});

test("what an earlier owner left in the lamp is wiped before it is bound, and its firmware reported after", async () => {
  const { phone, newcomer, lamp } = await unpackLamp({ isUsed: true });
  // Runs at the moment the request arrives, and so proves the order: wiped first, bound second.
  phone.answer(BIND, () => {
    expect(newcomer.isUsed).toBe(false);
    return { code: 200, message: "", result: [{ code: "200", iotId: phone.world.bind(newcomer).iotId }] };
  });
  await phone.tap("筒灯");
  await phone.pass(JOINED);
  const { deviceName } = lamp;
  expect(phone.requests(BIND)).toMatchObject([
    {
      body: {
        devices: [
          {
            globalProductId: "10001",
            deviceName,
            bindData: { deviceUUID: deviceName, uuid: deviceName, latitude: 31.23 },
          },
        ],
      },
    },
  ]);
  // The route needs the `iotId`, which only the answer to the binding brings.
  expect(phone.requests("POST /v1/ota/devices/:iotId/version")).toMatchObject([
    { params: { iotId: lamp.iotId }, body: { versions: [{ module: "mesh", version: "1.0.2" }] } },
  ]);
});

test("a lamp that joins without telling its node is bound with the defaults", async () => {
  const { phone, lamp } = await unpackLamp({ whenAdded: "silent" });
  await phone.tap("筒灯");
  // A silent lamp sends no report of its own, so the test raises one, with null in place of the
  // node.
  phone.raise(meshEvent({ type: "addMesh", mac: lamp.deviceName, code: 200, result: null as never }));
  await phone.pass(JOINED);
  const [{ bindData }] = phone.requests(BIND)[0]!.body.devices;
  expect(bindData).toMatchObject({ uuid: "", cid: 0, blacklisted: 0, configComplete: false, elements: [] });
});

test("a report without a readable address isn't taken for that of a lamp which the user has chosen by hand", async () => {
  const { phone, lamp } = await unpackLamp({ whenAdded: "silent" });
  // Picked by hand, the lamp has no known address yet: the app has to learn it from a report.
  for (const target of ["手动添加设备 >", "白光灯", "筒灯", "已确认上述操作", "下一步"]) await phone.tap(target);
  // The unreadable address comes first. Were it accepted, the lamp's own report would come too
  // late and the request would name the wrong device.
  for (const mac of [7 as never, lamp.deviceName])
    phone.raise(meshEvent({ type: "addMesh", mac, code: 200, result: null as never }));
  await phone.pass(JOINED);
  expect(phone.requests(BIND)).toMatchObject([{ body: { devices: [{ deviceName: lamp.deviceName }] } }]);
});
