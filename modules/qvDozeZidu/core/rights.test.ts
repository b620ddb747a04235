/*
 * Drives a simulated phone through the ways into a lock's bundle (a tapped push, the app's return,
 * the network's return, an inner page named by a push) and checks that a user without rights ends
 * outside it. A test takes the device from the home or ends the login, lets time pass, and reads
 * `phone.front` and `phone.toasts` for where the user stands and what he was told. The last test
 * looks at commands instead: `pressAll` works each inner page, and `toldSince` reads from the
 * phone's history what has gone to the lock meanwhile.
 */
import { act, fireEvent } from "@testing-library/react-native";
import { PLAYS, tapNotice } from "../../../simulator/cameraDriver";
import { startPhone } from "../../../simulator/driver";
import { PASSWORDS } from "../../../simulator/home/lock/furnishLocks";
import { LINKED, lockNamed, startAtLock, tapAll, type TestPhone, WOKEN } from "../../../simulator/lockDriver";
import { qvDozeZidu } from "..";

// Nobody gets to the lock who doesn't belong, whichever way he comes.

const RECORD = "GET /v3/devices/:iotId/purpose";
const NO_RIGHT = "当前已没有权限";

describe("a doorbell call", () => {
  /** Above the tabs, as the host opens it for a tapped push. */
  async function answer(prepare: (phone: TestPhone) => void, signedIn = true) {
    // The bell rings while the home still has the lock, then `prepare` changes the world, and only
    // then is the notice tapped. So the call opens on a state that may have changed since the push
    // was made.
    const phone = await startPhone({ signedIn });
    await phone.open("main");
    lockNamed(phone, "入户门锁").hand.pressBell();
    await phone.pass(50);
    prepare(phone);
    await tapNotice(phone);
    return phone;
  }

  test("closes at once where nobody is signed in", async () => {
    const phone = await answer(() => {}, false);
    expect([phone.front, phone.route.name, phone.sequence().filter((name) => /^Qvaliiot.invoke/.test(name))]).toEqual([
      "main",
      "CodeLogin",
      [],
    ]);
  });

  test("closes when the cloud says that the login has ended, or the lock is no longer the user's", async () => {
    // The phone itself stays signed in, as `signedIn` is true by default. Only the cloud's answer
    // can show that the login has ended.
    const ended = await answer(({ world }) => (world.user.isRegistered = false));
    await ended.pass(500);
    expect([ended.front, ended.route.name]).toEqual(["main", "CodeLogin"]);

    const lost = await answer((phone) => phone.home.remove(phone.home.device("入户门锁")));
    await lost.pass(500);
    expect([lost.front, lost.toasts]).toEqual(["main", [NO_RIGHT]]);
  });

  test("asks again when a phone that the bell has woken finds its network, or when the app wakes", async () => {
    // Without a network the question about the login gets no answer, so the call stays in front
    // although the login has ended. It closes only when the network returns and the question is
    // put again.
    const late = await answer(({ state, world }) => {
      state.network = false;
      world.user.isRegistered = false;
    });
    expect(late.front).toBe("qvDozeZidu");
    act(() => void (late.state.network = true));
    await late.pass(500);
    expect([late.front, late.route.name]).toEqual(["main", "CodeLogin"]);

    // A record that fails with 500 says nothing about rights, so the call stays open although the
    // device is gone. The app's return is what brings the question up again.
    const asleep = await answer((phone) => {
      phone.answer(RECORD, { code: 500 });
      phone.home.remove(phone.home.device("入户门锁"));
    });
    expect(asleep.front).toBe("qvDozeZidu");
    act(() => (asleep.background(), asleep.foreground()));
    await asleep.pass(500);
    expect([asleep.front, asleep.toasts.at(-1)]).toEqual(["main", NO_RIGHT]);
  });

  test("waits neither for the record nor for its failure", async () => {
    // The first phone never gets the record, the second gets a failure. On both the user must
    // still be able to take the call and find the button that opens the door.
    for (const prepare of [(it: TestPhone) => it.hold(RECORD), (it: TestPhone) => it.answer(RECORD, { code: 460 })]) {
      const phone = await answer(prepare);
      await phone.pass(PLAYS);
      await phone.tap("接听");
      await phone.pass(1000);
      expect(phone.sees("远程开门")).toBe(true);
    }
  });
});

describe("who has lost the lock", () => {
  // The device goes while the app is in the background, so its return to the foreground is the
  // first occasion to notice the loss.
  const lose = async (phone: TestPhone) => {
    phone.background();
    phone.home.remove(phone.home.device("入户门锁"));
    act(() => phone.foreground());
    await phone.pass(500);
  };

  test.each<[string, (phone: TestPhone) => Promise<void>]>([
    ["a user of it", (phone) => tapAll(phone, "用户管理", "妈妈")],
    [
      "its call",
      async (phone) => {
        lockNamed(phone, "入户门锁").hand.pressBell();
        await phone.pass(PLAYS);
      },
    ],
    ["its live view", (phone) => phone.tap("实时查看")],
  ])("is out when the app wakes with %s in front", async (_page, goTo) => {
    const { phone } = await startAtLock();
    await goTo(phone);
    await lose(phone);
    // The whole list of toasts is compared: the pages that lie above one another may tell of the
    // loss once between them, not once each.
    expect([phone.front, phone.toasts]).toEqual(["family", [NO_RIGHT]]);
  });

  test("is out when the phone, in his hand, finds its network again", async () => {
    const { phone, lock } = await startAtLock();
    // The network goes first, so the loss can't be learnt yet. Ten seconds later the bundle must
    // still be in front: being offline doesn't count as having no right.
    phone.state.network = false;
    phone.home.remove(lock.device);
    await phone.pass(10_000);
    expect(phone.front).toBe("qvDozeZidu");
    phone.state.network = true;
    await phone.pass(500);
    expect([phone.front, phone.toasts]).toEqual(["family", [NO_RIGHT]]);
  });

  test("is out of its home page too when a pushed call says so", async () => {
    const { phone, lock } = await startAtLock();
    // The stack is now the lock's home page, `mine`, and then the call. The closing call uncovers
    // `mine`, and the way back from there must skip the lock's page and reach `family`.
    await phone.open("mine");
    lock.hand.pressBell();
    phone.home.remove(lock.device);
    await tapNotice(phone);
    await phone.pass(500);
    expect(phone.front).toBe("mine");
    await phone.back();
    expect(phone.front).toBe("family");
  });

  // The last entry of a row is what holds while the call is open, as toasts and front. `lose`
  // takes away the first lock in both rows, so in the second row the ringing lock is still the
  // user's, and its call has to be ended by hand.
  test.each([
    ["once when its own call lies above its home page", "入户门锁", [[NO_RIGHT], "family"]],
    ["not before another lock's call has ended", "邻居家门锁", [[], "qvDozeZidu"]],
  ])("is told %s", async (_when, ringing, whileRinging) => {
    const { phone } = await startAtLock();
    const { iotId } = lockNamed(phone, ringing).device;
    await phone.open("qvDozeZidu", { targetPage: "DozeZiduLiveBellPage", iotId, pushTime: Date.now() });
    await lose(phone);
    expect([phone.toasts, phone.front]).toEqual(whileRinging);
    if (phone.front !== "family") await phone.tap("挂断");
    await phone.pass(1000);
    expect([phone.toasts, phone.front]).toEqual([[NO_RIGHT], "family"]);
  });

  test("is told also when he has just hung up, and the host is still closing the call", async () => {
    const { phone, lock } = await startAtLock();
    const { iotId } = lock.device;
    await phone.open("qvDozeZidu", { targetPage: "DozeZiduLiveBellPage", iotId, pushTime: Date.now() });
    // The host closes the bundle 700 ms late, while `lose` waits only 500 ms. The loss is thus
    // noticed while the call that was hung up is still on the screen.
    const closeLate = () => void setTimeout(() => act(() => phone.bundles.closeBundle()), 700);
    phone.hostAnswers("RTNQVBundleManager.closeBundle", closeLate);
    await phone.tap("挂断");
    await lose(phone);
    // Two bundles have to go, the call and then the home page. At 700 ms each that takes more than
    // one second.
    for (let closed = 0; closed < 2; closed++) await phone.pass(1000);
    expect([phone.toasts, phone.front]).toEqual([[NO_RIGHT], "family"]);
  });
});

test("who has a lock only shared to him can't put it on his own Wi-Fi", async () => {
  const { phone } = await startAtLock({ name: "邻居家门锁", before: ({ device }) => (device.online = false) });
  expect([phone.sees("蓝牙直连"), phone.sees("去连接")]).toEqual([true, false]);
});

/** Presses all that the front page shows, but for the way out. Answers the texts that have stood on it. */
async function pressAll(phone: TestPhone): Promise<string[]> {
  const texts = phone.texts;
  // Only native elements count, whose type is a string. A component that hands its role down to
  // its native view would otherwise be found twice.
  const controls = () => phone.view.findAll(({ type, props }) => typeof type === "string" && props.accessibilityRole);
  // The loop runs over the controls of the first moment, but looks each one up again before
  // pressing it, since an earlier press may have removed it. The way back is left out because it
  // would leave the page under test.
  for (const control of controls())
    if (controls().includes(control) && control.props.accessibilityLabel !== "返回") {
      fireEvent.press(control);
      await phone.pass(50);
      if (phone.dialog) await phone.press(phone.dialog.buttons[0]!.text);
      texts.push(...phone.texts);
    }
  return texts;
}

/** What the phone has told a lock since, by either transport. */
const toldSince = (phone: TestPhone, start: number) =>
  phone.history.slice(start).flatMap(({ operation, args: [, service, message] }) => {
    // A service is told by its name, properties and Bluetooth messages by their keys: `{
    // PowerSaveMode: 1 }` becomes `PowerSaveMode`. Other operations give an empty list, which
    // `flatMap` drops.
    if (operation === "Qvaliiot.invokeService") return [String(service)];
    if (operation === "Qvaliiot.setProperties") return Object.keys(service as object);
    return operation === "Qvbluetooth.sendMessageWithMac" ? Object.keys(message as object) : [];
  });

/** For the camera, which everybody may use. */
const FOR_ALL = ["WakeUp", "StreamVideoQuality"];

test.each([
  ["a visitor", "工作室门锁", FOR_ALL],
  ["somebody to whom it is only shared", "邻居家门锁", [...FOR_ALL, "SetTempPassword"]],
])("no inner page that a push names lets %s command the lock, or shows its passwords", async (_who, name, allowed) => {
  const { phone, lock } = await startAtLock({ name });
  const { iotId } = lock.device;
  const [user] = lock.records.users;
  const findings: unknown[] = [];
  // The pages come from the bundle's own definition, so a page that is added there is tested
  // without a change here.
  const { DozeZiduDetailPage: _home, ...inner } = qvDozeZidu.definition.pages;
  const depth = phone.screens.length;
  for (const targetPage of Object.keys(inner)) {
    const start = phone.history.length;
    await phone.open("qvDozeZidu", { targetPage, iotId, userId: user!.id, CmdValue: "Volume" });
    await phone.pass(LINKED);
    const texts = await pressAll(phone);
    await phone.pass(WOKEN);
    const told = toldSince(phone, start).filter((command) => !allowed.includes(command));
    const secrets = Object.values(PASSWORDS).filter((secret) => texts.includes(secret));
    // Findings are gathered rather than thrown at once, so a failure names every page at fault
    // with its commands and passwords.
    if (told.length + secrets.length > 0) findings.push([targetPage, ...told, ...secrets]);
    // A page may have closed itself already. Closing without this comparison would then take away
    // the lock's own bundle below, which the next round needs.
    if (phone.screens.length > depth) act(() => phone.bundles.closeBundle());
  }
  expect(findings).toEqual([]);
});
