/*
 * Runs the device tab on a simulated phone with a simulated home and cloud. The tests open the
 * tab, then tap, let devices report or raise pushes, and read the result from the screen. Requests
 * that are held back and time that is passed by hand put answers and pushes into a definite order.
 * One table needs no phone and renders a single card directly.
 */
import { render, screen } from "@testing-library/react-native";
import * as React from "react";
import { startPhone } from "../../../simulator/driver";
import type { Home } from "../../../simulator/home/Home";
import { singleLamp } from "../../../simulator/home/products/singleLamp";
import { propertiesPush } from "../../../simulator/phone/events";
import type { ListedProperties } from "../cloud";
import { dimens, images } from "../resource";
import { DeviceCard } from "./DeviceCard";
import { DeviceItem } from "./DeviceItem";

/**
 * The options have to be given here, since the home must be filled before the tab loads its list.
 */
const openDevices = async (options?: Parameters<typeof startPhone>[0]) => {
  const phone = await startPhone(options);
  await phone.open("main");
  await phone.tap("设备");
  return phone;
};

/**
 * A route pattern: `:iotId` stands for whichever device is addressed, and `requests` returns its
 * value under `params`.
 */
const PUT = "PUT /v1/dc/setDeviceProperty/:iotId";

test("a tap switches the lamp, and its card says so when the lamp does", async () => {
  const phone = await openDevices();
  const lamp = phone.home.device("客厅灯");
  // While the command is held, the card must still say off: it follows the lamp, not the finger.
  const cloud = phone.hold(PUT);
  await phone.tap("客厅灯");
  expect(phone.value("客厅灯")).toBe(false);

  cloud.release();
  await phone.pass(50);
  // `toMatchObject` also compares the length of an array, so a second command from the same tap
  // would fail here.
  expect(phone.requests(PUT)).toMatchObject([
    { params: { iotId: lamp.iotId }, body: [{ identifier: "PowerSwitch", value: 1 }] },
  ]);
  expect(phone.value("客厅灯")).toBe(true);

  await phone.tap("客厅灯");
  expect(lamp.properties.get("PowerSwitch")).toBe(0);
  expect(phone.value("客厅灯")).toBe(false);
});

test("a refused command leaves the card as the lamp is, ready for the next tap", async () => {
  const phone = await openDevices();
  // Refuses the first command alone; the second tap reaches the lamp without another answer being
  // prepared.
  phone.answer(PUT, { code: 9201, message: "设备离线" });
  await phone.tap("客厅灯");
  expect(phone.value("客厅灯")).toBe(false);
  await phone.tap("客厅灯");
  expect(phone.value("客厅灯")).toBe(true);
});

test("a report that got lost doesn't leave the card wrong for long", async () => {
  const phone = await openDevices();
  const cloud = phone.hold(PUT);
  await phone.tap("客厅灯");
  // The command is already on its way when the network goes, so the lamp switches but its report
  // is lost. After 1000 ms lamp and card disagree, and within another 4000 ms the card must have
  // caught up.
  phone.state.network = false;
  cloud.release();
  await phone.pass(1000);
  phone.state.network = true;
  expect([phone.home.device("客厅灯").properties.get("PowerSwitch"), phone.value("客厅灯")]).toEqual([1, false]);
  await phone.pass(4000);
  expect(phone.value("客厅灯")).toBe(true);
});

// The first case opens the tab for the first time; the second has loaded the list before and left
// for another tab, so cards exist already.
test.each([
  ["loads for the first time", []],
  ["loads again", ["设备", "家庭"]],
])("the cards keep what is pushed while the list %s", async (_when, taps) => {
  const phone = await startPhone();
  await phone.open("main");
  for (const tab of taps) await phone.tap(tab);
  // Set after the earlier taps, so that it catches the load which the next tap begins. Both
  // reports then arrive before that list does, and its arrival must not undo them.
  const older = phone.holdNext("GET /v3/home/rooms");
  await phone.tap("设备");
  phone.home.device("客厅灯").report({ PowerSwitch: 1 });
  phone.home.device("餐厅吊灯").setOnline(false);
  await phone.pass(1000);
  older.release();
  await phone.pass(1000);
  const cards = ["客厅灯", "餐厅吊灯"].map((name) => phone.in(name).texts.join());
  expect(cards).toEqual(["客厅灯,开60%", "餐厅吊灯,离线"]);
});

test("a pushed null leaves the card as it was", async () => {
  const phone = await openDevices();
  const lamp = phone.home.device("客厅灯");
  lamp.report({ PowerSwitch: 1 });
  await phone.pass(1000);
  // The cast gets past the type, which allows no null. The lamp was switched on before, so a null
  // taken for 0 would show as off or without its 60%.
  const nothing = null as unknown as number;
  phone.raise(propertiesPush(lamp, { PowerSwitch: nothing, BrightValue: nothing }));
  await phone.pass(1000);
  expect(phone.in("客厅灯").texts.join()).toBe("客厅灯,开60%");
});

test("a card shows at once all that one push tells", async () => {
  const phone = await openDevices();
  // Brightness counts in tenths of a percent, so 370 reads 37%. No time passes before the check,
  // so switch and brightness must appear in the same update.
  phone.raise(propertiesPush(phone.home.device("客厅灯"), { BrightValue: 370, PowerSwitch: 1 }));
  await phone.pass(0);
  expect([phone.value("客厅灯"), phone.in("客厅灯").sees("37%")]).toEqual([true, true]);
});

test("a push redraws the cards of its device alone, and many in a row at most every 400 ms", async () => {
  const phone = await openDevices();
  const drawn = jest.spyOn(images, "moreActionIcon"); // every card asks for its arrow
  const lamp = phone.home.device("客厅灯");
  const draws: number[] = [];
  // Ten reports, at 0 to 900 ms, switch the lamp on and off in turn. Redraws come at about 0, 400,
  // 800 and 1200 ms with two cards each, hence 2, 4, 6, 8. The last steps send nothing: they prove
  // that the final report is still drawn and not dropped by the limit.
  for (let time = 0; time < 1300; time += 100) {
    if (time < 1000) lamp.report({ PowerSwitch: (time / 100 + 1) % 2 });
    await phone.pass(100);
    draws.push(drawn.mock.calls.length);
  }
  // its card among all devices, and the one in its room
  expect(draws).toEqual([2, 2, 2, 2, 4, 4, 4, 4, 6, 6, 6, 6, 8]);
});

const lamp = { nickName: "灯", elementIdentifier: "PowerSwitch", product: { globalProductId: "10001" } };
/**
 * Wraps plain values as the list delivers them: `{ PowerSwitch: 1 }` becomes `{ PowerSwitch: {
 * value: 1 } }`.
 */
const values = (record: Record<string, string | number>): ListedProperties =>
  Object.fromEntries(Object.entries(record).map(([identifier, value]) => [identifier, { value }]));

// Offline wins over everything else. With a switch value the card says on or off, even if the
// value is the string "1"; without one it says just online. The percentage is the brightness
// divided by ten, 555 giving 55.5%, and is left out at 0, when off, and for product 10000.
test.each([
  ["开55.5%", { PowerSwitch: "1", BrightValue: 555, status: "ONLINE" }, {}],
  ["开100%", { PowerSwitch: 1, BrightValue: 1000, status: "ONLINE" }, {}],
  ["开", { PowerSwitch: 1, BrightValue: 0, status: "ONLINE" }, {}],
  ["开", { PowerSwitch: 1, BrightValue: 555, status: "ONLINE" }, { product: { globalProductId: 10000 } }],
  ["关", { PowerSwitch: 0, BrightValue: 555, status: "ONLINE" }, {}],
  ["在线", { BrightValue: 555, status: "ONLINE" }, {}],
  ["在线", { DoorStatus: 1, status: "ONLINE" }, { elementIdentifier: "DoorStatus" }],
  ["离线", { PowerSwitch: 1, BrightValue: 555, status: "OFFLINE" }, {}],
])("says %s of %j %j", (text, properties, rest) => {
  // `rest` is spread last, so a row can replace the fixture's product or element.
  const card = new DeviceCard("", { ...lamp, iotId: "1", property: values(properties), ...rest });
  render(<DeviceItem card={card} controllerEvent={() => {}} />);
  // The pattern matches each text that isn't empty, so an extra label on the card would fail as
  // well.
  expect(screen.getAllByText(/./).map((node) => node.props.children)).toEqual(["灯", text]);
});

test("the arrow opens the panel that the cloud names, if it is one for a card to open", async () => {
  // The names of bundles are compared exactly, so this lower-case one is not on the list of
  // `openDevice`, while "SingleLamp" is.
  const other = { ...singleLamp, bundle: "singlelamp" };
  const phone = await openDevices({ home: (home) => void home.add(other, { name: "未知灯" }) });
  // The parameters cross to the native side as a JSON string, and are parsed here to compare them
  // field by field.
  const opened = () =>
    phone.calls("RTNQVBundleManager.openBundle").map(([name, params]) => [name, JSON.parse(String(params))]);
  await phone.tap("书桌灯详情");
  const { iotId, product } = phone.home.device("书桌灯");
  const { productKey, globalProductId } = product;
  const params = { iotId, productKey, globalProductId, elementIdentifier: "PowerSwitch", isOwner: 1, netType: 10 };
  expect(opened()).toEqual([["SingleLamp", { ...params, deviceEntity: false }]]);

  await phone.back();
  await phone.tap("未知灯详情");
  // Still the one call from before: the tap on the unknown lamp has added none.
  expect(opened()).toHaveLength(1);
});

test("an empty home leads its owner to adding a device, and a visitor nowhere", async () => {
  const phone = await openDevices({ home: (home) => home.devices.clear() });
  await phone.tap("暂未添加设备 去添加");
  await phone.tap("添加设备");
  expect(phone.front).toBe("SmartConfig");
  await phone.back();

  // Changes the role in the simulated home alone; the way over the Home tab lets the app learn
  // that the user is now a visitor.
  phone.home.role = 2;
  await phone.tap("家庭");
  await phone.tap("设备");
  expect(phone.sees("暂未添加设备")).toBe(true);

  expect(phone.sees("去添加")).toBe(false);
  // The "+" in the header must be gone too, not just the invitation on the blank page.
  await expect(phone.tap("添加")).rejects.toThrow("0 × 添加");
});

test("without a network the tab doesn't pass for an empty home, and loads when asked again", async () => {
  const phone = await startPhone();
  // Cut before the page opens, so the first load fails and there is no earlier list to fall back
  // on.
  phone.state.network = false;
  await phone.open("main");
  await phone.tap("设备");
  expect(phone.sees("暂未添加设备")).toBe(false);
  phone.state.network = true;
  await phone.tap("加载失败 重新加载");
  expect(phone.sees("客厅灯")).toBe(true);
});

test("the chosen room stays when the list is loaded again", async () => {
  const phone = await openDevices();
  await phone.tap("厨房");
  // The new name proves that the list was loaded again; without it the test would pass on the old
  // cards.
  phone.home.device("燃气报警器").rename("燃气灶");
  await phone.tap("家庭");
  await phone.tap("设备");
  expect(phone.sees("燃气灶")).toBe(true);
  expect(phone.sees("客厅中控屏")).toBe(false);
});

/**
 * 200 lamps in one room make 100 lines, far more than a screen holds.
 */
const manyLamps = (home: Home) => {
  home.devices.clear();
  for (let i = 0; i < 200; i++) home.add(singleLamp, { name: `灯${i}`, room: "客厅" });
};

test("cards are drawn as the user scrolls towards them, and tell what was pushed meanwhile", async () => {
  const phone = await openDevices({ home: manyLamps });
  // Counts names such as "灯12"; the digit keeps other labels out.
  const drawn = () => phone.texts.filter((text) => /^灯\d/.test(text)).length;
  const atFirst = drawn();
  expect(atFirst).toBeLessThan(70);
  phone.scrollDown(dimens.screenHeight);
  expect(drawn()).toBe(atFirst); // a fling isn't held up
  await phone.pass(200);
  expect(drawn()).toBeGreaterThan(atFirst);
  expect(drawn()).toBeLessThan(100);

  // Lamp 199 has no card on screen yet, so its state must be kept until the card is drawn. After
  // the second scroll all 200 are there without any time passing.
  phone.home.device("灯199").report({ PowerSwitch: 1 });
  await phone.pass(500);
  phone.scrollDown();
  expect([drawn(), phone.value("灯199")]).toEqual([200, true]);
});

test("the first-use guide has its card drawn, however far down it stands", async () => {
  const phone = await openDevices({ home: manyLamps });
  // The new lamp has to appear while the tab is left through its "+", or no guide would be due.
  await phone.tap("添加");
  await phone.tap("添加设备");
  phone.home.add(singleLamp, { name: "新灯" });
  await phone.back();
  await phone.pass(300);
  await phone.tap("知道了");
  expect(phone.sees("新灯")).toBe(true);
});

// Nulls are tolerated at each level: a device with nothing but an id shows as offline, and a null
// list or room content counts as an empty home. A result that is no list at all is a failed load,
// not an empty home.
test.each([
  [[null, { roomName: null, deviceList: [null, { iotId: "1", nickName: null, product: null }] }], "离线"],
  [[{ roomName: "全部", deviceList: null }], "暂未添加设备"],
  [null, "暂未添加设备"],
  ["no list", "加载失败"],
])("the list %j shows %s", async (result, text) => {
  const phone = await startPhone();
  phone.answer("GET /v3/home/rooms", { code: 200, result });
  await phone.open("main");
  await phone.tap("设备");
  expect(phone.sees(text)).toBe(true);
});
