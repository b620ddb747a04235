/*
 * Tests the search for devices, first through its pure functions and then as a user meets it on a
 * simulated phone. The tables check which advertisements count, how products are indexed and which
 * road a device takes. The later tests open the bundle, press what is on the screen and let
 * simulated time pass before they look. Many of them follow one question through the store: when
 * it is asked, and when it is not asked again.
 */
import { startPhone } from "../../../simulator/driver";
import { singleLamp } from "../../../simulator/home/products/singleLamp";
import { meshEvent } from "../../../simulator/phone/events";
import { NET_TYPE } from "../constant";
import { stores } from "../stores";
import { canBeAdded, productsOf } from "./findings";

type Options = Parameters<typeof startPhone>[0];

/**
 * `prepare` runs before the bundle opens, so the page meets the changed phone at its very first
 * check. The main page is opened first and lies beneath, which is where a closed bundle leads back
 * to.
 */
const search = async (options?: Options, prepare?: (phone: Awaited<ReturnType<typeof startPhone>>) => void) => {
  const phone = await startPhone(options);
  prepare?.(phone);
  await phone.open("main");
  await phone.open("SmartConfig");
  return phone;
};

/**
 * Passes as it stands, so a row of the table changes just the field it is about.
 */
const LAMP = { devicename: "A4C138000001", pid: "10001", rssi: -50, isReset: 1 };
/**
 * Has neither a code nor a set flag, so it is refused until a row adds them.
 */
const LOCK = { ...LAMP, pid: "148", isReset: 0 };
const product = (netType: number) => ({ globalProductId: "", name: "", netModels: [{ netType: netType as 10 }] });

// The limit itself is refused: -79 passes and -80 doesn't, and a missing strength fails the
// comparison as well. A lamp is judged by isReset alone. A lock needs isSetNet, and besides it
// either a code or isReset, so a code with isReset but without isSetNet isn't enough.
test.each([
  [true, LAMP, 10],
  [true, { ...LAMP, isReset: "1" }, 10],
  [false, { ...LAMP, isReset: 0 }, 10],
  [true, { ...LAMP, rssi: -79 }, 10],
  [false, { ...LAMP, rssi: -80 }, 10],
  [false, { ...LAMP, rssi: undefined }, 10],
  [false, { ...LAMP, devicename: undefined }, 10],
  [false, { ...LAMP, devicename: "" }, 10],
  [false, { ...LAMP, devicename: 138000001 }, 10],
  [true, { ...LOCK, code: "", isSetNet: 1 }, 8],
  [false, { ...LOCK, isSetNet: 1 }, 8],
  [true, { ...LOCK, isReset: 1, isSetNet: 1 }, 8],
  [false, { ...LOCK, code: "123456", isReset: 1 }, 8],
  [true, { ...LOCK, code: "", isSetNet: 1, supportMesh: 1 }, 16],
  [false, { ...LOCK, code: "", isSetNet: 1, supportMesh: 0 }, 16],
])("%s: %j of net type %i can be added", (expected, message, netType) => {
  expect(canBeAdded(message as never, product(netType))).toBe(expected);
});

// The fields of a key are spread over those of the product and win. The other way round, both
// entries would carry the product's own id, and the second would replace the first.
test("a product that is sold under several ids is found by each, with the keys of that one", () => {
  const keys = ["7", "8"].map((id) => ({ globalProductId: id, productKey: `key${id}`, productSecret: "" }));
  const products = productsOf([
    { iiCategories: [{ iiCategoryName: "", products: [{ ...product(10), name: "灯", keys }] }] },
  ]);
  expect(products).toMatchObject({ 7: { name: "灯", productKey: "key7" }, 8: { globalProductId: "8" } });
});

// Neither the net type nor the product decides alone: type 10 leads to three different roads, and
// product 181 to two. Where no road fits, both sides of the comparison are undefined.
test.each([
  ["Mesh", 10, "10001", false],
  ["KELVO", 10, "181", false],
  ["AC", 10, "190", false],
  ["WifiMesh", 9, "181", false],
  ["FyQrcode", 15, "1", false],
  ["CodeMeshFy", 16, "148", false],
  ["WLink", 9, "177", true],
  [undefined, NET_TYPE.ZIGBEE, "1", false],
])("road %s adds a device of net type %i, product %s, blinking: %s", (road, netType, globalProductId, isBlink) => {
  const found = stores.bundleModal.BindDeviceStoreManager.roadOf({ ...product(netType), globalProductId, isBlink });
  expect(found?.storeConfig.connectDeviceStore).toBe(road && `${road}ConnectDeviceStore`);
});

// The first text comes from the count of all found devices, the second from the size of the group.
// A repeat is recognised by its device name and updates the known entry, so neither number grows.
test("devices of one product share a tile, and each is counted once however often it is heard", async () => {
  const phone = await search(undefined, ({ world }) => {
    world.unpack(singleLamp);
    world.unpack(singleLamp);
  });
  await phone.pass(5000);
  expect(phone.sees("发现2个设备")).toBe(true);
  expect(phone.sees("（2个）")).toBe(true);
});

// Both permissions are asked for before the scan, location first. Only then does the scan check
// again, find Bluetooth still off and offer the settings. Cancelling that leaves the state at
// "bluetooth", which is where the tip comes from.
test("a phone that may not look for devices is asked first, and told what it lacks after that", async () => {
  const phone = await search(undefined, ({ state }) => {
    state.permissions.location = false;
    state.bluetooth = false;
  });
  expect(phone.dialog?.message).toBe("获取位置权限：用于扫描附近设备");
  await phone.press("开启");
  await phone.press("允许");
  expect(phone.dialog?.message).toBe("获取蓝牙权限：用于扫描附近设备");
  await phone.press("开启");
  expect(phone.dialog?.message).toBe("当前手机蓝牙关闭，是否打开以扫描附近设备?");
  await phone.press("取消");
  expect(phone.sees("请授权蓝牙权限，以扫描附近设备")).toBe(true);

  // the user switches it on outside of the app
  phone.background();
  phone.state.bluetooth = true;
  phone.foreground();
  await phone.pass(100);
  expect(phone.sees("正在扫描附近的蓝牙设备")).toBe(true);
});

/** Answers how many questions stand afterwards. */
async function relock(phone: Awaited<ReturnType<typeof search>>, isLocationOn = true) {
  // The two seconds exceed the 1000 ms by which the store throttles returns of the app, so calls
  // in a row don't swallow one another.
  phone.background();
  phone.state.location = isLocationOn;
  await phone.pass(2000);
  phone.foreground();
  await phone.pass(100);
  return phone.screen.dialogs.length;
}

// The store remembers a question until it is answered, and a return of the app respects that. A
// tap and a new opening don't, so they ask even though the cleared dialog was never answered.
// After a cancel the question is forgotten, and the next return asks it again.
test("an unanswered question isn't asked again when the app returns, only by a tap, or when the page opens anew", async () => {
  const phone = await search(undefined, ({ state }) => void (state.bluetooth = false));
  await phone.press("开启");
  const questions = () => phone.screen.dialogs.length;
  expect([questions(), await relock(phone), await relock(phone)]).toEqual([1, 1, 1]);
  phone.screen.dialogs.clear();
  await phone.tap("请授权蓝牙权限，以扫描附近设备");
  expect(questions()).toBe(1);
  await phone.press("取消");
  expect(await relock(phone)).toBe(1);
  phone.screen.dialogs.clear();
  await phone.back();
  await phone.open("SmartConfig");
  await phone.press("开启");
  expect(questions()).toBe(1);
});

/** The question about location stands, and Bluetooth is off, too. */
async function askForLocation() {
  const phone = await search(
    undefined,
    ({ state }) => void Object.assign(state, { location: false, bluetooth: false }),
  );
  // Two presses for the two permission questions. The scan then asks about the first thing
  // lacking, which is location.
  for (let i = 0; i < 2; i++) await phone.press("开启");
  return phone;
}

// Traced: location is asked (1). With location on, Bluetooth is what's lacking and is asked too
// (2). The second return finds that question standing, and the third, with location off again,
// finds the first one still unanswered, so the count stays at 2.
test("who switches one thing on in place of an answer is asked about the other, and about neither twice", async () => {
  const phone = await askForLocation();
  const questions = [phone.screen.dialogs.length];
  for (const isLocationOn of [true, true, false]) questions.push(await relock(phone, isLocationOn));
  expect(questions).toEqual([1, 2, 2, 2]);
});

// The call closes the dialogs, and with them the store forgets what it had asked. With location
// on, the question cancelled here is the one about Bluetooth. Had location still been remembered,
// the last return would have stayed silent.
test("a question that a call has taken away is no longer one without an answer", async () => {
  const phone = await askForLocation();
  const { iotId } = phone.lock("邻居家门锁").device;
  await phone.open("qvDozeZidu", { targetPage: "DozeZiduLiveBellPage", iotId, pushTime: Date.now() });
  await phone.pass(500);
  phone.state.location = true;
  await phone.tap("挂断");
  await phone.pass(1500);
  await phone.press("取消");
  await relock(phone, false);
  expect(phone.dialog?.message).toBe("当前未授权定位权限，是否打开以扫描附近设备?");
});

// The refusal comes before the system is asked: the opening ends there and closes the bundle
// without a scan.
test("who doesn't allow it leaves", async () => {
  const phone = await search(undefined, ({ state }) => void (state.permissions.location = false));
  await phone.press("取消");
  expect(phone.front).toBe("main");
});

// The opening still waits for an answer that won't come, so it never reaches its own scan. The
// focus after the way back starts one, because the permissions count as checked before the first
// question is put.
test("after a question that the host closed unanswered, the page still looks anew whenever it comes back", async () => {
  const phone = await search(undefined, ({ state }) => void (state.permissions.location = false));
  phone.screen.dialogs.clear();
  phone.state.permissions.location = true;
  await phone.tap("手动添加");
  await phone.back();
  await phone.pass(100);
  expect(phone.sees("正在扫描附近的蓝牙设备")).toBe(true);
});

test("of a product picked by hand, the first device that reports is the one that is added", async () => {
  const phone = await search();
  await phone.tap("手动添加");
  await phone.tap("白光灯");
  await phone.tap("筒灯");
  await phone.tap("下一步");
  expect(phone.sees("让灯进入待添加状态")).toBe(true);
  await phone.tap("已确认上述操作");
  await phone.tap("下一步");
  // This report ties the page to the first mac. The success of the other one leaves it waiting,
  // and only the same event with the first mac ends the wait.
  phone.raise(meshEvent({ type: "addFlow", mac: "A4C138AAAAAA" }));
  phone.raise(meshEvent({ type: "addMesh", mac: "A4C138BBBBBB", code: 100 }));
  await phone.pass(100);
  expect(phone.sees("正在让它加入您的家")).toBe(true);
  phone.raise(meshEvent({ type: "addMesh", mac: "A4C138AAAAAA", code: 100 }));
  await phone.pass(100);
  expect(phone.sees("添加失败!")).toBe(true);
  expect(phone.calls("Qvmesh.addMeshDeviceByPids")).toEqual([[["10001"]]]);
});

// The lamp is there from the start, but its advertisements are dropped while no product is known.
// The reload on the second page fills the catalogue that the first page uses, too, so the lamp
// appears after the way back.
test("without the catalogue nothing can be found: both pages say so, and load it again", async () => {
  const phone = await search({ home: (_, world) => void world.unpack(singleLamp) }, (fresh) =>
    fresh.answer("GET /v2/products/categories", { code: 1004 }),
  );
  expect(phone.sees("加载失败")).toBe(true);
  await phone.tap("手动添加");
  await phone.tap("重新加载");
  expect(phone.sees("插座")).toBe(true);
  await phone.back();
  await phone.pass(1100);
  expect(phone.sees("发现1个设备")).toBe(true);
});

test("a search that a push has covered goes on when it is uncovered", async () => {
  const phone = await search();
  await phone.open("mine", { firstPage: "UpgradeListPage" });
  await phone.pass(2000);
  await phone.back();
  // Unpacked only now, so the lamp can't come from the search before the cover: finding it proves
  // that a scan runs again.
  phone.world.unpack(singleLamp);
  await phone.pass(2000);
  expect([phone.front, phone.sees("发现1个设备")]).toEqual(["SmartConfig", true]);
});
