// Rules for every device panel. A bundle is walked as soon as a device of the furnished home opens it.
import "../simulator/slidingPages"; // first: React Native asks once
import { act, fireEvent } from "@testing-library/react-native";
import type { ReactTestInstance } from "react-test-renderer";
import { cardsOf } from "../simulator/cloud/homes";
import { startPhone } from "../simulator/driver";
import type { Device } from "../simulator/home/Device";
import { propertiesPush, statusPush } from "../simulator/phone/events";
import { Phone } from "../simulator/phone/Phone";
import { RestingFinger } from "../simulator/RestingFinger";
import { contentOf, storesIn } from "../simulator/storeContents";
import type { BundleName } from "./base/constant/bundleNames";
import { BaseDeviceDetailStore } from "./base/store/BaseDeviceDetailStore";
import type { HostEvent } from "./base/host/events";
import type { Store } from "./base/store/Store";
import { bundles } from "./bundles";

type TestPhone = Awaited<ReturnType<typeof startPhone>>;

/** React draws at the end of each step: what a page begins when it has slid in, it begins in time. */
async function startInSteps(options: Parameters<typeof startPhone>[0]): Promise<TestPhone> {
  const phone = await startPhone(options);
  // Bound before it is replaced below, or the new `pass` would call itself without end.
  const pass = phone.pass.bind(phone);
  phone.pass = async (milliseconds) => {
    // 250 becomes 100, 100 and 50. The loop tests after the step, so `pass(0)` still runs once.
    let left = milliseconds;
    do await pass(Math.min(left, 100));
    while ((left -= 100) > 0);
  };
  return phone;
}

interface Panel {
  bundle: BundleName;
  name: string;
  /** Which of the device's cards opens it. */
  card: number;
}

/** For each bundle its first device; where the whole device and its elements have cards, both. */
const panels = new Map<string, Panel>();
// This phone serves only to read the furnished home. The table is filled while the module loads,
// because `describe.each` needs it before any test runs.
for (const device of new Phone(() => () => {}).home.devices) {
  const bundle = device.product.bundle as BundleName;
  for (const [card, { card: record }] of cardsOf(device).entries()) {
    // The title is also the key of the map, so a later device of the same bundle, or a further
    // element, is passed over.
    const title = record.deviceEntity ? `${bundle}, the whole device` : bundle;
    if (bundle in bundles && !panels.has(title)) panels.set(title, { bundle, name: device.nickName, card });
  }
}

async function open(phone: TestPhone, device: Device, { bundle, card }: Panel): Promise<void> {
  // The cards are read anew at each opening, so what a test has changed in the home since then
  // counts.
  const { iotId, product, elementIdentifier, isOwner, deviceEntity } = cardsOf(device)[card]!.card;
  await phone.open(bundle, { iotId, ...product, elementIdentifier, isOwner, deviceEntity });
  await phone.pass(2000);
}

/** A phone with the panel's device, and another of its kind. */
async function start(panel: Panel, { online = true } = {}) {
  const phone = await startInSteps({
    home(home) {
      home.device(panel.name).online = online;
      // It has the same product and the same connection as the first, so whatever it shows
      // differently comes from its own data or has leaked from the other.
      home.add(home.device(panel.name).product, { name: "另一台", online });
    },
  });
  await phone.open("mine"); // the first bundle never closes
  return { phone, first: phone.home.device(panel.name), second: phone.home.device("另一台") };
}

/**
 * Needs "mine" to have been opened before, or the loop would have no end. A dialog is answered
 * first, with its first button.
 */
async function leave(phone: TestPhone): Promise<void> {
  while (phone.dialog) await phone.press(phone.dialog.buttons[0]!.text);
  while (phone.front !== "mine") {
    act(() => phone.bundles.closeBundle());
    await phone.pass(500);
  }
}

/**
 * Only host elements, whose type is a string, are taken; otherwise a control would be found again
 * in the components that wrap it and pass the role down.
 */
const controlsOf = (view: ReactTestInstance) =>
  view.findAll(({ type, props }) => typeof type === "string" && (props.role ?? props.accessibilityRole));

/**
 * Labels and plain texts in the order of the tree, the control's own first. The double tap test
 * takes the first word as the control's name.
 */
const wordsOf = (control: ReactTestInstance) =>
  control
    .findAll(() => true)
    .flatMap(({ props }) => [props.accessibilityLabel, props.children])
    .filter((word) => typeof word === "string");

/** Presses and nudges all that the front bundle shows, but for the way out. */
async function useControls(phone: TestPhone, spared = /返回/): Promise<void> {
  const { root } = phone.screens.at(-1)!;
  for (const control of controlsOf(root)) {
    // A press may have closed the bundle, and then there is nothing left to use.
    if (!phone.screens.some((screen) => screen.root === root)) return;
    // The list was made before the first press, so a control on it may be gone by now.
    if (!controlsOf(root).includes(control)) continue;
    if (wordsOf(control).some((word) => spared.test(word))) continue;
    // A control with accessibility actions, such as a slider, is moved by one step instead of
    // pressed.
    if (control.props.onAccessibilityAction)
      fireEvent(control, "accessibilityAction", { nativeEvent: { actionName: "increment" } });
    else fireEvent.press(control);
    await phone.pass(50);
  }
}

/** Keeps back every answer of cloud and host to what is asked until `stop`. */
function holdAnswers(phone: TestPhone) {
  let release = () => {};
  // The executor runs at once, so `release` is already the real one when it is returned below.
  const released = new Promise<void>((resolve) => (release = resolve));
  const run = phone.run.bind(phone);
  const spy = jest.spyOn(phone, "run").mockImplementation((...call) => {
    const answer = run(...call);
    // `finally` only delays: the answer or the error comes through unchanged after the release.
    // Answers that are no promise pass straight on. After `stop` new calls are answered in time,
    // while those already held go on waiting for `release`.
    return answer instanceof Promise ? answer.finally(() => released) : answer;
  });
  return { stop: () => spy.mockRestore(), release };
}

/** The page on which the device can be deleted, with its question: most panels have one. */
async function askToDelete(phone: TestPhone): Promise<void> {
  // Each tap may bring up the next way, so they are counted one by one; a way that isn't there is
  // skipped.
  for (const way of ["更多", "设备管理", "删除设备"]) if (phone.count(way) > 0) await phone.tap(way);
}

async function wake(phone: TestPhone): Promise<void> {
  act(() => (phone.background(), phone.foreground()));
  await phone.pass(2000);
}

/** Words, values and pictures of the front bundle. */
const shownBy = (phone: TestPhone) =>
  phone.screens
    .at(-1)!
    .root.findAll(({ type }) => typeof type === "string")
    .flatMap(({ props: { children, source, accessibilityValue, accessibilityState } }) => [
      ...[children].flat().filter((child) => typeof child === "string"),
      ...[source, accessibilityValue, accessibilityState].filter(Boolean),
    ]);

/** An alarm begins, a lamp is switched, a battery loses charge ... Answers the cloud's push of it, to be told again. */
function changeValues(device: Device): () => HostEvent {
  // Turns 0 into 1 and 1 into 0, and takes a tenth off others: 80 becomes 72. The values 2 to 5
  // round back to themselves.
  const next = (value: number) => (value === 0 || value === 1 ? 1 - value : Math.round(value * 0.9));
  // Texts and other properties that are no numbers stay as they are.
  const numbers = [...device.properties].filter((entry): entry is [string, number] => typeof entry[1] === "number");
  const values = Object.fromEntries(numbers.map(([identifier, value]) => [identifier, next(value)]));
  device.report(values);
  return () => propertiesPush(device, values);
}

function changeConnection(device: Device): () => HostEvent {
  // Flips the connection at once; the push is made only when the returned function is called, from
  // the device's state at that time.
  device.setOnline(!device.online);
  return () => statusPush(device);
}

/**
 * Matched against the names in the phone's history, which hold both cloud requests and calls to
 * the host.
 */
const COMMANDS =
  /setDeviceProperty|invokeThingService|device_extras|\.(set(Device)?Properties|invokeService|sendGroupMessage)/;

/** Services that only read, and that a panel calls by itself when it opens; and a gateway's clock. */
const OWN_QUESTIONS = /TrackLightLoop(NumReq|Info)|DeviceTopoInfo|SyncTime/;

/** "−" and "+", on which every tap counts. */
const STEPPERS = /^(调亮|调暗|调高|调低|增大|减小)/;

// If the table lost panels, the tests below would merely become fewer and still pass.
test("the table finds the panels", () => {
  expect([...panels.keys()]).toEqual(expect.arrayContaining(["RGBLamp", "Sensor", "SingleLamp"]));
});

describe.each([...panels])("%s", (_, panel) => {
  const stores = storesIn(bundles[panel.bundle].definition.stores);
  const details = stores.filter((store) => store instanceof BaseDeviceDetailStore);
  const contents = (some: Store[]) => some.map((store) => contentOf(store, stores));
  // Taken while the tests are collected, before any panel has opened. The stores outlive a single
  // test, so this is the measure for all of them.
  const fresh = { stores: contents(stores), details: contents(details) };

  test.each([
    ["its record", { isUsed: false, online: true }],
    ["its commands through the cloud", { isUsed: true, online: true }],
    ["its commands over the mesh", { isUsed: true, online: false }],
  ])(
    "the next device shows and receives nothing of the one before, whose answers come late: %s",
    async (_answers, { isUsed, online }) => {
      const { phone, first, second } = await start(panel, { online });
      // For the commands the first panel opens undisturbed and only then are answers held. For the
      // record the hold comes first, so that the opening itself is left without answers.
      if (isUsed) await open(phone, first, panel);
      const answers = holdAnswers(phone);
      // The second round also reaches controls that the first has brought up. “更多” is spared, to
      // stay on the panel itself.
      if (isUsed) for (let round = 0; round < 2; round++) await useControls(phone, /返回|更多/);
      else await open(phone, first, panel);
      await leave(phone);
      // From here the second device is answered in time, while the answers owed to the first are
      // still kept back.
      answers.stop();
      const left = phone.history.length;

      await open(phone, second, panel);
      await phone.pass(6000);
      const state = () => ({
        front: phone.front,
        texts: phone.texts,
        toasts: [...phone.toasts],
        details: contents(details),
      });
      // Taken once the second panel has settled, so that any later difference stems from the
      // released answers.
      const before = state();
      answers.release();
      await phone.pass(6000);

      expect(state()).toEqual(before);
      // A command counts if its arguments mention the second device by either of its names, unless
      // it is one of the panel's own questions.
      const isForSecond = (args: unknown) =>
        !OWN_QUESTIONS.test(JSON.stringify(args)) &&
        [second.iotId, second.deviceName].some((id) => JSON.stringify(args).includes(id));
      expect(phone.history.slice(left).filter(({ name, args }) => COMMANDS.test(name) && isForSecond(args))).toEqual(
        [],
      );
    },
  );

  test("the second half of a double tap does nothing, neither on the same control nor on one that has come", async () => {
    const { phone, first } = await start(panel);
    // Each round puts these values back, since the tap of the round before may have changed them.
    const furnished = Object.fromEntries(first.properties);
    // Holds the page, the calls made and the texts, so a second tap shows up even if it only sends
    // something.
    const state = () => [phone.route.name, ...phone.sequence(), ...phone.texts].join();
    const tappedTwice: string[] = [];
    // One control per round, each on a newly opened panel. The loop ends when there is no control
    // at position `i`.
    for (let i = 0; ; i++) {
      first.report(furnished);
      await open(phone, first, panel);
      const controls = controlsOf(phone.view);
      const control = controls[i];
      if (!control) break;
      const [name] = wordsOf(control);
      const finger = new RestingFinger();
      finger.tap(control);
      await phone.pass(100);
      const before = state();
      // The second tap goes to a control that has appeared since the first, as it might under a
      // resting finger, and otherwise to the same one.
      finger.tap(controlsOf(phone.view).find((one) => !controls.includes(one)) ?? control);
      await phone.pass(0);
      if (state() !== before) tappedTwice.push(name!);
      await leave(phone);
    }
    expect(tappedTwice.filter((name) => !STEPPERS.test(name))).toEqual([]);
  });

  test("a closed panel leaves its store fresh, and any other is fresh once it is cleared", async () => {
    const { phone, first } = await start(panel);
    await open(phone, first, panel);
    // Shows that the comparison can tell a used store from a fresh one, without which the checks
    // below would prove nothing.
    expect(contents(stores)).not.toEqual(fresh.stores);
    await useControls(phone);
    await leave(phone);
    await phone.pass(6000);
    // The device's own stores must be fresh just from closing; the others are cleared by hand
    // before they are compared.
    expect(contents(details)).toEqual(fresh.details);
    act(() => stores.forEach((store) => store.clearData()));
    expect(contents(stores)).toEqual(fresh.stores);
  });

  test.each([
    ["fails", { code: 500, message: "" }],
    ["can't be read", { code: 200, result: null }],
  ])("a record that %s gives the failure view, where nothing is sent until the retry", async (_how, answer) => {
    const { phone, first } = await start(panel);
    // Every cloud request gets this answer until the spy is restored, not just the one for the
    // record.
    const spy = jest.spyOn(phone.cloud, "request").mockResolvedValue(JSON.stringify(answer));
    await open(phone, first, panel);
    const { name: page } = phone.route;
    expect(phone.sees("加载失败")).toBe(true);
    // The retry is spared here, since it is the one control that is allowed to do something.
    await useControls(phone, /返回|重新加载/);
    expect([phone.route.name, phone.sequence().filter((name) => COMMANDS.test(name))]).toEqual([page, []]);

    // The real cloud has to be back before the retry, or that would fail as well.
    spy.mockRestore();
    await phone.tap("加载失败 重新加载");
    await phone.pass(2000);
    expect([phone.sees("加载失败"), phone.sees("加载中")]).toEqual([false, false]);
  });

  test("who has lost the device while the app slept is told so, and its bundle closes", async () => {
    const { phone, first } = await start(panel);
    await open(phone, first, panel);
    // The question is left open on purpose: it must outlast a failed check and go away with the
    // bundle.
    await askToDelete(phone);
    const state = () => [phone.route.name, phone.dialog, ...shownBy(phone)];
    const before = state();
    // Such an answer alone must change nothing, as the device is still in the home. Only its real
    // removal below closes the panel.
    const spy = jest.spyOn(phone.cloud, "request").mockResolvedValue(JSON.stringify({ code: 460, message: "" }));
    await wake(phone);
    expect(state()).toEqual(before);

    spy.mockRestore();
    phone.home.remove(first);
    await wake(phone);
    // Exactly one toast, although several requests may learn of the loss.
    expect([phone.front, phone.toasts, phone.dialog]).toEqual(["mine", ["当前已没有权限"], undefined]);
  });

  test("who has become a visitor while the app slept sees at once what a visitor sees", async () => {
    const { phone, first } = await start(panel);
    await open(phone, first, panel);
    await askToDelete(phone);
    // Holds what is asked while the user still has the old role. Those answers are released after
    // the new ones and must not bring the old rights back.
    const old = holdAnswers(phone);
    await wake(phone);
    old.stop();
    phone.home.role = 2;
    await wake(phone);
    old.release();
    await phone.pass(2000);
    expect(phone.dialog).toBeUndefined();
    const { name } = phone.route;
    const shown = shownBy(phone);
    // The measure is the same page opened afresh by a visitor.
    await leave(phone);
    await open(phone, first, panel);
    // Walks on only until the page is reached on which the first look was taken.
    for (const way of ["更多", "设备管理"]) if (phone.route.name !== name) await phone.tap(way);
    expect(shown).toEqual(shownBy(phone));
  });

  test.each([
    ["in the user's hand", false],
    ["asleep, and awake a second before its network", true],
  ])("what the device does while the phone has no network shows when that is back: %s", async (_where, sleeps) => {
    const { phone, first } = await start(panel);
    await open(phone, first, panel);
    // The connection changes in the same run, after the values, so it starts from a panel that has
    // already caught up once.
    for (const change of [changeValues, changeConnection]) {
      phone.state.network = false;
      if (sleeps) act(() => phone.background());
      const push = change(first);
      await phone.pass(10_000);
      if (sleeps) act(() => phone.foreground());
      // With the app awake but the network still off, a first attempt to catch up fails; the panel
      // has to manage it later.
      await phone.pass(1000);
      phone.state.network = true;
      await phone.pass(6000);
      const shown = shownBy(phone);
      // told now, it is no news to the panel
      act(() => phone.raise(push()));
      await phone.pass(6000);
      // The name of the change stands in both lists, so that a failure tells which one it was.
      expect([change.name, ...shownBy(phone)]).toEqual([change.name, ...shown]);
    }
  });

  test.each<[string, (device: Device) => () => HostEvent]>([
    ["its values", changeValues],
    ["its connection", changeConnection],
  ])("what is told of %s while a record is on its way outlasts that older answer", async (_news, change) => {
    const { phone, first } = await start(panel);
    // The three occasions on which a panel asks for the record. They run on one phone in this
    // order, as the last two need the panel open.
    const asks: [string, () => unknown][] = [
      ["the panel opens", () => open(phone, first, panel)],
      ["the record is loaded again", () => act(() => details.forEach((store) => void store.reloadDevice()))],
      ["the app wakes", () => act(() => (phone.background(), phone.foreground()))],
    ];
    for (const [when, ask] of asks) {
      const answers = holdAnswers(phone);
      await ask();
      // Happens after the question and before its answer, which the hold keeps back until the news
      // has been shown.
      const push = change(first);
      await phone.pass(6000);
      answers.stop();
      answers.release();
      await phone.pass(6000);
      const shown = shownBy(phone);
      // told once more, it is no news to the panel
      act(() => phone.raise(push()));
      await phone.pass(6000);
      expect([when, ...shownBy(phone)]).toEqual([when, ...shown]);
    }
  });

  // the door lock has rules of its own
  if (panel.bundle !== "qvDozeZidu")
    test("nothing in a visitor's settings sends a command to the device", async () => {
      // over the mesh no cloud refuses it
      const { phone, first } = await start(panel, { online: false });
      phone.home.role = 2;
      await open(phone, first, panel);
      // The controls of the panel itself count as tried from the start, so only those that the
      // settings bring are pressed.
      const tried = controlsOf(phone.view);
      await phone.tap("更多");
      await phone.pass(1000);
      const left = phone.history.length;
      const isNew = (control: ReactTestInstance) => !tried.includes(control) && !wordsOf(control).includes("返回");
      // Looks again after each press, because a press may open a page with more controls. Each is
      // noted before it is pressed, so none comes twice.
      for (let control; (control = controlsOf(phone.view).find(isNew));) {
        tried.push(control);
        fireEvent.press(control);
        await phone.pass(1000);
        while (phone.dialog) await phone.press(phone.dialog.buttons.at(-1)!.text);
      }
      expect(phone.sequence().slice(left)).not.toContainEqual(expect.stringMatching(COMMANDS));
    });

  test("linked over the mesh, the panel shows what the device holds, and not what the cloud last knew", async () => {
    const { phone, first } = await start(panel, { online: false });
    // one that sleeps can't be asked for its battery
    act(() => void (first.awake = true));
    // Done while the device is off the cloud, whose copy therefore stays behind.
    changeValues(first);
    const shown: unknown[] = [];
    for (const copy of ["old", "new"]) {
      // Going online for a moment brings the cloud's copy up to date, and going offline leads back
      // to the mesh.
      if (copy === "new") act(() => (first.setOnline(true), first.setOnline(false)));
      await open(phone, first, panel);
      await phone.pass(6000);
      const pages = [shownBy(phone)];
      // in a gateway's settings only the cloud's word counts
      if (phone.count("更多") > 0 && !phone.home.gateways.includes(first)) {
        await phone.tap("更多");
        await phone.pass(1000);
        pages.push(shownBy(phone));
      }
      shown.push(pages);
      await leave(phone);
    }
    // With the old copy the panel must look as it does with the new one, so the device's own
    // values have won.
    expect(shown[0]).toEqual(shown[1]);
  });
});

test.each([
  ["电视灯带", "收藏灯光"],
  ["客厅轨道灯", "更多设置"],
  ["洗衣机插座", "定时"],
  ["入户门锁", "自动上锁时间设置", "更多", "门锁设置"],
])("a window of %s closes with the rights with which it was opened", async (name, opener, ...way) => {
  const phone = await startInSteps({});
  const device = phone.home.device(name);
  await phone.open("mine");
  await open(phone, device, { name, bundle: device.product.bundle as BundleName, card: 0 });
  for (const target of way) {
    await phone.tap(target);
    await phone.pass(1000);
  }
  // The owner opens the window, the change to visitor must close it, and the owner can then open
  // it again. “取消” is seen only while the window is open.
  for (const role of [0, 2, 0] as const) {
    phone.home.role = role;
    await wake(phone);
    if (role === 0) await phone.nth(0).tap(opener);
    expect([role, phone.sees("取消")]).toEqual([role, role === 0]);
  }
});
