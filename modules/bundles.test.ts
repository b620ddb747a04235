// A bundle's modules run when it is first opened. The first two tests need a program in which none has run yet.
import { act } from "@testing-library/react-native";
import { startPhone } from "../simulator/driver";
import { contentOf, storesIn } from "../simulator/storeContents";
import { BUNDLE_NAMES } from "./base/constant/bundleNames";
import { bundles } from "./bundles";

/**
 * Tells from the module cache which bundles have run: one counts as soon as the index file of its
 * folder is in there. Entries stay from one test to the next, so the order of the tests matters.
 */
function loadedBundles(): string[] {
  const files = Object.keys((require as unknown as { cache: object }).cache);
  return BUNDLE_NAMES.filter((name) => files.some((file) => file.endsWith(`/modules/${name}/index.ts`)));
}

test("before any bundle has run, the order of a device's status pushes is already kept", async () => {
  const phone = await startPhone();
  const { iotId } = phone.home.device("客厅灯");
  const push = (value: number, time: number) => {
    const data = { method: "thing.status", params: { iotId, status: { value, time } } };
    act(() => phone.raise({ event: "qv_mqtt_event", type: "LISTENER_TOPIC_MESSAGE", message: { data } }));
  };
  // Stamped slightly ahead of the clock and sent with no bundle loaded. The push stamped ten
  // seconds back must later lose against this one, which works only if its time was remembered
  // from here on.
  push(1, Date.now() + 2);
  expect(loadedBundles()).toEqual([]);

  await phone.open("SingleLamp", { iotId });
  await phone.pass(1000);
  const { texts } = phone;
  push(3, Date.now() - 10_000); // "offline", overtaken by the push above
  await phone.pass(1000);
  expect(phone.texts).toEqual(texts);
  push(3, Date.now());
  await phone.pass(1000);
  expect(phone.texts).not.toEqual(texts);
});

test("the tabs run no other bundle's modules", async () => {
  // The test above has already loaded a bundle, so only the difference counts. "main" must not
  // have run before this point, or the difference would be empty.
  const before = loadedBundles();
  const phone = await startPhone();
  await phone.open("main");
  await phone.pass(3000);
  await phone.tap("设备");
  expect(loadedBundles().filter((name) => !before.includes(name))).toEqual(["main"]);
});

// If this fails, something must be imported by the table itself: on a phone it would miss the event.
test("a bundle that isn't open has nothing to hear: no event changes its stores or makes it act", async () => {
  const phone = await startPhone();
  // the host opens "main" first, and never closes it
  const later = BUNDLE_NAMES.filter((name) => name !== "main");
  // Asking the table for a bundle runs its modules and makes its stores, without opening it. This
  // has to come before the first snapshot, as the stores are part of it.
  const stores = later.flatMap((name) => storesIn(bundles[name].definition.stores));
  // Holds the calls made so far as well as the contents of the stores, so a bundle that sends
  // something without changing a store is caught too.
  const state = () => ({ stores: stores.map((store) => contentOf(store, stores)), calls: phone.sequence() });
  const before = state();

  const mesh = (data: string) => ({ type: "connectStatus", result: { data } });
  const bluetooth = { type: "phone_ble_status", result: false };
  act(() => {
    for (const device of phone.home.devices) {
      // Reports the values the device already has, then an error event, then the opposite online
      // state, so that several kinds of device event are raised.
      device.report(Object.fromEntries(device.properties));
      device.raise("Error", {});
      device.setOnline(!device.online);
    }
    for (const message of [mesh("connected"), mesh("disconnected")])
      phone.raise({ event: "qv_mesh_event", type: "LANBLE_MESH_MESSAGE", message });
    phone.raise({ event: "qv_bluetooth_event", type: "LANBLE_BLUEOOTHT_MESSAGE", message: bluetooth });
    for (const type of ["bundle_didappear", "bundle_diddisappear"])
      phone.raise({ event: "qv_bundle_event", type, message: { name: "main" } });
    phone.background();
    phone.foreground();
  });
  // A minute gives work that an event has merely scheduled the time to show up.
  await phone.pass(60_000);
  expect(state()).toEqual(before);
});
