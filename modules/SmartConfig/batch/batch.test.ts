/*
 * Plays the adding of a batch from end to end on a simulated phone: devices are unpacked with
 * levers that decide how they behave, the app's own buttons are tapped and simulated time passes.
 * A shared helper brings a test to the tap that starts the batch; from there it checks texts,
 * toasts, native calls and which devices the home holds. Where the order of things matters, a
 * cloud request is held and released, or a fast bind report is raised by hand. A lever can change
 * midway, so that a device that failed joins at the next attempt.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { startPhone } from "../../../simulator/driver";
import type { Newcomer } from "../../../simulator/home/Newcomer";
import { socketGateway } from "../../../simulator/home/products/gateway";
import type { Product } from "../../../simulator/home/Product";
import { pendant, singleLamp } from "../../../simulator/home/products/singleLamp";
import { fastBindEvent } from "../../../simulator/phone/events";
import { RestingFinger } from "../../../simulator/RestingFinger";

/**
 * Milliseconds that are enough to add one device, or all that blink together, since those go in
 * one call. Tests with several rounds pass a multiple of it.
 */
const ADDED = 5000;
const BIND = "POST /v2/devices";
const SENT = "Qvmesh.sendWiFiPasswordToDevice";

type Unpacked = [Product, Partial<Newcomer>?];

/** Unpacks devices and adds all at once. */
const addTogether = async (...unpacked: Unpacked[]) => {
  const phone = await startPhone();
  // The levers are set before the app opens, so the first scan already meets the devices in that
  // state. The order of the arguments is kept, and `added()` answers in it.
  const newcomers = unpacked.map(([product, lever]) => Object.assign(phone.world.unpack(product), lever));
  await phone.open("main");
  await phone.open("SmartConfig");
  await phone.pass(1100);
  await phone.tap("一键添加");
  const isHome = ({ device }: Newcomer) => phone.home.devices.includes(device);
  return { phone, newcomers, added: () => newcomers.map(isHome) };
};

const blinking = { isBlinking: true };

test("what blinks is added first, the nearest before the others and all in one go; then one device after the other", async () => {
  const near = { ...singleLamp, advert: { rssi: -40 } };
  const { phone, newcomers, added } = await addTogether(
    [singleLamp, blinking],
    [pendant],
    [near, blinking],
    [singleLamp],
  );
  const [blinker, , nearest] = newcomers.map(({ device }) => device.deviceName);
  // One call with one argument, the list of both names. The lamp at -40 was unpacked third and
  // still comes first.
  expect(phone.calls("Qvwlink.addDevices")).toEqual([[[nearest, blinker]]]);
  expect(phone.sees("正在快速添加设备")).toBe(true);
  expect(phone.sees("剩余4台设备")).toBe(true);
  await phone.pass(ADDED);
  expect(phone.sees("正在添加筒灯")).toBe(true);
  expect(phone.state.screenStaysOn).toBe(true);
  // By place of unpacking: the two that blink are at 0 and 2, while the pendant at 1 has only
  // begun.
  expect(added()).toEqual([true, false, true, false]);

  // nothing disturbs what is being added
  await phone.in("查找").tap("设置");
  // Two of four devices have no result yet, so `checkIsFree` shows this toast and the naming page
  // stays shut.
  expect(phone.toasts).toEqual(["其他设备正在添加，请稍候"]);
  await phone.pass(2 * ADDED);
  expect(phone.sees("添加成功!")).toBe(true);
  expect(added()).toEqual([true, true, true, true]);
  await phone.tap("完成");
  expect(phone.front).toBe("main");
  expect(phone.state.screenStaysOn).toBe(false);
});

test.each([
  ["is silent", "silent"],
  ["says that it is on its way and then nothing more", "stalls"],
  ["refuses", "fails"],
] as const)(
  "a device that %s fails alone, blinking or not, and all that failed are added again",
  async (_what, whenAdded) => {
    const { phone, newcomers, added } = await addTogether(
      [singleLamp, { ...blinking, whenAdded }],
      [singleLamp, blinking],
      [pendant, { whenAdded }],
      [pendant],
    );
    // Room for the blinking pair to run into its limit of 60 seconds, then for the first pendant
    // to do the same, and for the last one to join.
    await phone.pass(140_000);
    expect(added()).toEqual([false, true, false, true]);
    expect(phone.sees("添加成功!")).toBe(true);
    expect(phone.sees("2台设备添加失败")).toBe(true);

    for (const newcomer of newcomers) newcomer.whenAdded = "joins";
    await phone.tap("批量重新添加");
    // Starting again drops the failures from the ended devices and keeps the successes: 4 - 2
    // leaves two.
    expect(phone.sees("剩余2台设备")).toBe(true);
    await phone.pass(2 * ADDED);
    expect(added()).toEqual([true, true, true, true]);
    expect(phone.sees("添加失败设备")).toBe(false);
  },
);

test("each report of a blinking device gives new time to those that are left; then they fail, and the next device begins", async () => {
  const silent = { ...blinking, whenAdded: "silent" } as const;
  const { phone, newcomers, added } = await addTogether(
    [singleLamp, silent],
    [singleLamp, silent],
    [singleLamp, silent],
    [pendant],
  );
  const [first] = newcomers;
  const { deviceName: mac, iotId } = first!.device;
  await phone.pass(50_000);
  // Joining is no result yet, so the count stays at four, but the time starts anew for all three.
  phone.raise(fastBindEvent({ type: "addDevice", mac, code: 200 }));
  await phone.pass(50_000);
  phone.raise(fastBindEvent({ type: "bindCloud", mac, result: { code: 200, iotId } }));
  await phone.pass(59_000);
  // 159 seconds have gone by since the start, but only 59 since the last report. One of four has
  // its result, hence three; the next second completes the 60 and fails the two silent ones.
  expect(phone.sees("剩余3台设备")).toBe(true);
  await phone.pass(1000);
  expect(phone.sees("正在添加吊灯")).toBe(true);
  expect(phone.calls("Qvwlink.cancelAddDevices")).toHaveLength(2);
  await phone.pass(ADDED);
  expect(phone.sees("2台设备添加失败")).toBe(true);
  expect(added()[3]).toBe(true);
});

test("a page that is still sliding out doesn't disturb the adding that has begun since, on another road", async () => {
  const fails = { whenAdded: "fails" } as const;
  const { phone, newcomers, added } = await addTogether([singleLamp, { ...blinking, ...fails }], [pendant, fails]);
  await phone.pass(2 * ADDED);
  // Taken while the batch page is in front, because it is pressed later, when the road's page has
  // not gone yet.
  const retryAll = screen.getByText("批量重新添加");
  // The retry has to be still running when the user goes back; a device that fails at once would
  // leave nothing to call off.
  for (const newcomer of newcomers) newcomer.whenAdded = "stalls";
  await phone.in("吊灯").tap("重新添加");
  await phone.pass(2000);
  await phone.tap("返回");

  for (const newcomer of newcomers) newcomer.whenAdded = "joins";
  // in tests a page is gone with the next drawing: both taps come before that
  await act(async () => {
    // The second button of the dialog confirms the leaving. Awaiting a promise afterwards lets its
    // handlers run before the batch is started again.
    phone.screen.answer(phone.dialog!, 1);
    await Promise.resolve();
    fireEvent.press(retryAll);
  });
  await phone.pass(500);
  // The closing page may end its own adding only. If its cleanup reached the new run, the screen
  // could go dark or a device drop out of the count.
  expect([phone.state.screenStaysOn, phone.sees("剩余2台设备")]).toEqual([true, true]);
  await phone.pass(2 * ADDED);
  expect(added()).toEqual([true, true]);
});

test("a device that failed is added again by itself, on its road's pages, and named there", async () => {
  const { phone, newcomers, added } = await addTogether([singleLamp], [pendant, { whenAdded: "fails" }]);
  const [, failed] = newcomers;
  await phone.pass(2 * ADDED);

  // the user thinks better of it
  failed!.whenAdded = "stalls";
  await phone.tap("重新添加");
  await phone.pass(2000);
  await phone.tap("返回");
  await phone.press("确定");
  // An attempt that is called off leaves the earlier failure in place, so the row still offers to
  // add the device again.
  expect(phone.sees("1台设备添加失败")).toBe(true);

  failed!.whenAdded = "joins";
  await phone.pass(1000);
  await phone.tap("重新添加");
  await phone.pass(ADDED);
  await phone.tap("去设置");
  await phone.pass(1000);
  await phone.type("请输入设备名称", "餐桌灯");
  await phone.tap("餐厅");
  await phone.tap("确定");
  await phone.pass(500);
  expect(phone.toasts).toEqual(["更新成功"]);
  expect(phone.sees("添加失败")).toBe(false);
  // The saved name and room reach the row through `DeviceInfoUpdateEvent`, which the batch matches
  // by `devicename`.
  expect(phone.in("餐桌灯").sees("餐厅")).toBe(true);

  await phone.tap("已设置");
  await phone.pass(500);
  expect(phone.value("请输入设备名称")).toBe("餐桌灯");
  expect(phone.value("餐厅")).toBe(true);
  expect(added()).toEqual([true, true]);
});

test("a device that is named again is told its new room, and its row shows what was saved", async () => {
  const { phone, newcomers } = await addTogether([singleLamp]);
  const { device } = newcomers[0]!;
  await phone.pass(2 * ADDED);
  await phone.tap("设置");
  await phone.pass(1000);
  await phone.tap("餐厅");
  await phone.tap("确定");
  await phone.pass(500);

  // With the device's record held back, the user picks a room and confirms before the page knows
  // the present one. The late record must not undo that choice.
  const record = phone.hold("POST /v2/query/devices");
  await phone.tap("已设置");
  await phone.pass(500);
  await phone.tap("书房");
  await phone.tap("确定");
  record.release();
  await phone.pass(500);
  const save = phone.hold("PUT /v1/devices/update/extras/:iotId");
  await phone.tap("确定");
  // Tapped while the save is on its way. Both the device and the row must end up with 书房, which
  // was sent, and not with this later choice.
  await phone.tap("玄关");
  save.release();
  await phone.pass(500);
  expect(device.properties.get("Position")).toBe(phone.home.room("书房").position);
  expect(phone.in("筒灯").sees("书房")).toBe(true);
});

test("a row shows what was saved also to whom leaves the naming page before the answer", async () => {
  const { phone } = await addTogether([singleLamp]);
  await phone.pass(2 * ADDED);
  await phone.tap("设置");
  await phone.pass(1000);
  await phone.type("请输入设备名称", "餐桌灯");
  await phone.tap("餐厅");
  const save = phone.hold("PUT /v1/devices/update/extras/:iotId");
  await phone.tap("确定");
  // The naming page is gone when the answer comes. The row still changes, since the batch itself
  // listens for the saved record.
  await phone.back();
  save.release();
  await phone.pass(500);
  expect(phone.in("餐桌灯").sees("餐厅")).toBe(true);
});

test("a second tap while the page slides in doesn't give one device the name of another", async () => {
  const { phone } = await addTogether([singleLamp], [pendant]);
  await phone.pass(3 * ADDED);
  // The newest result stands first, so the pendant, which was added last, has the upper button.
  const [ofPendant, ofLamp] = screen.getAllByText("设置");
  await act(async () => {
    new RestingFinger().tap(ofPendant!);
    await Promise.resolve();
    new RestingFinger().tap(ofLamp!);
  });
  await phone.pass(1000);
  expect([phone.sees("添加吊灯"), phone.value("请输入设备名称")]).toEqual([true, "吊灯"]);
});

test("a double tap on the way back from a road's page stays with the batch", async () => {
  const { phone } = await addTogether([singleLamp, { whenAdded: "fails" }]);
  await phone.pass(ADDED);
  await phone.tap("重新添加");
  await phone.pass(ADDED);
  // The second tap lands when the batch page may already be in front; it must not close that one
  // too.
  await phone.doubleTap("返回");
  expect(phone.sees("批量添加设备")).toBe(true);
});

const leave = async (phone: Awaited<ReturnType<typeof startPhone>>) => {
  await phone.back();
  await phone.press("确定");
  await phone.pass(1100);
};

test.each([
  ["", {}],
  ["blinking ", blinking],
])("who leaves while a %slamp is on its way finds it again, and the others too", async (_kind, kind) => {
  const { phone, added } = await addTogether([singleLamp, kind], [pendant, kind]);
  // Less than `ADDED`, so the first device is still on its way when the user goes back.
  await phone.pass(1700);
  await phone.back();
  await phone.press("取消");
  // Cancelling the dialog lets the adding go on undisturbed.
  expect(phone.sees("正在")).toBe(true);
  await leave(phone);
  await phone.pass(60_000);
  expect(phone.sees("发现2个设备")).toBe(true);
  // The end of the visit drops the mesh link as well. Both devices can be found again only because
  // neither was left half added.
  expect(phone.state.mesh).toBe(false);
  expect(added()).toEqual([false, false]);
});

test("what the cloud refuses after the user has left isn't shown, and no further device begins", async () => {
  const { phone } = await addTogether([singleLamp], [pendant]);
  phone.answer(BIND, { code: 500100, message: "设备数量已达上限" });
  // Holding the request makes the refusal arrive after the batch has closed. By then its listeners
  // are removed, so the failure counts as no result and starts nothing.
  const cloud = phone.hold(BIND);
  await phone.pass(ADDED);
  await leave(phone);
  cloud.release();
  await phone.pass(ADDED);
  expect(phone.toasts).toEqual([]);
  expect(phone.calls("Qvmesh.addMeshDeviceWithMac")).toHaveLength(1);
});

test("the home Wi-Fi is asked for once, and only told to those that join it", async () => {
  const { phone, newcomers } = await addTogether(
    [socketGateway, { whenAdded: "fails" }],
    [singleLamp],
    [socketGateway],
  );
  await phone.type("请输入WiFi密码", "home2026");
  await phone.tap("下一步");
  await phone.pass(4 * ADDED);
  const [failed, , gateway] = newcomers;
  // The lamp needs no Wi-Fi, and the first gateway fails before the password is handed over. That
  // leaves a single call, for the second gateway.
  expect(phone.calls(SENT)).toEqual([[gateway!.device.deviceName, "Home-2.4G", "home2026"]]);

  // added again by itself, it asks again; who goes back from there can still add all that failed
  failed!.whenAdded = "joins";
  await phone.tap("重新添加");
  await phone.tap("返回");
  await phone.pass(500);
  // No password is typed this time: the batch still has the one from the beginning, although the
  // user turned back from the page that asked again.
  await phone.tap("批量重新添加");
  await phone.pass(2 * ADDED);
  expect(phone.calls(SENT)).toHaveLength(2);
  expect(phone.sees("添加失败")).toBe(false);
});

describe("fast bind", () => {
  const silent = { ...blinking, whenAdded: "silent" } as const;
  const joined = ({ device }: Newcomer) => fastBindEvent({ type: "addDevice", mac: device.deviceName, code: 200 });
  const bound = ({ device: { deviceName: mac, iotId } }: Newcomer) =>
    fastBindEvent({ type: "bindCloud", mac, result: { code: 200, iotId } });

  test("the time limit spares who only waits for the cloud, and a late success replaces a failure", async () => {
    const { phone, newcomers } = await addTogether([singleLamp, silent], [pendant, silent]);
    const [waiting, late] = newcomers as [Newcomer, Newcomer];
    phone.raise(joined(waiting));
    await phone.pass(120_000);
    // The silent one has failed and can be retried, while the one that joined is still counted as
    // left.
    expect([phone.sees("剩余1台设备"), phone.count("重新添加")]).toEqual([true, 1]);
    // calling off the silent one would call off the other too
    expect(phone.calls("Qvwlink.cancelAddDevices")).toHaveLength(1);
    phone.raise(bound(waiting));
    await phone.pass(100);
    expect(phone.sees("1台设备添加失败")).toBe(true);
    expect(phone.calls("Qvwlink.cancelAddDevices")).toHaveLength(2);
    // The run is over by now, but the store of fast bind still listens. The success moves the
    // device out of the failures, so both rows offer naming.
    phone.raise(bound(late));
    await phone.pass(100);
    expect([phone.sees("添加失败设备"), phone.count("设置")]).toEqual([false, 2]);
  });

  // Counts the devices that the mesh road has taken up. What fast bind adds doesn't show here.
  const begun = (phone: Awaited<ReturnType<typeof startPhone>>) => phone.calls("Qvmesh.addMeshDeviceWithMac").length;

  test("the next device begins once, after the report that ends the last one, also while the phone sleeps", async () => {
    const { phone, newcomers } = await addTogether([singleLamp, silent], [pendant]);
    const [first] = newcomers as [Newcomer];
    phone.background();
    phone.raise(fastBindEvent({ type: "addDevice", mac: first.device.deviceName, code: 100 }));
    phone.raise(bound(first));
    // Still none right after the success, because the next device begins in a promise callback and
    // not within the event. A timer would not fire while the phone is in the background.
    expect(begun(phone)).toBe(0);
    await phone.pass(100);
    expect(begun(phone)).toBe(1);
  });

  test("a batch that closes with a result begins no further device", async () => {
    const { phone, newcomers } = await addTogether([singleLamp, silent], [pendant]);
    // Result and closing come in one go, before the promise callback runs. It then finds the visit
    // over and begins nothing.
    act(() => {
      phone.raise(bound(newcomers[0]!));
      phone.screen.close();
    });
    await phone.pass(100);
    expect(begun(phone)).toBe(0);
  });

  test("a device that is added again by itself may wait for the cloud as long", async () => {
    const { phone, newcomers } = await addTogether([singleLamp, silent]);
    // One second beyond the limit of 60, so the silent lamp has failed and can be added by itself.
    await phone.pass(61_000);
    await phone.tap("重新添加");
    phone.raise(joined(newcomers[0]!));
    await phone.pass(120_000);
    expect(phone.sees("就快好了")).toBe(true);
  });

  test("leaving drops the mesh link also while it is still being made", async () => {
    const { phone, newcomers } = await addTogether([singleLamp, silent]);
    // The last result is in and there is no link, so the batch starts to connect. Leaving has to
    // disconnect even though the link isn't up yet.
    phone.raise(bound(newcomers[0]!));
    await phone.pass(100);
    await phone.back();
    const [connect, disconnect] = ["Qvmesh.connectMeshDevice", "Qvmesh.disConnectMeshDevice"];
    expect(phone.sequence(connect, disconnect)).toEqual([connect, disconnect]);
  });
});
