/*
 * Raises host events on a simulated phone and checks which registered stores the hubs call, in
 * which order, and what gets into the log. Stores made by `store()` answer to every callback name
 * and write each call into `heard`, so a call too many shows up as well as a missing one. The hubs
 * are shared by the tests and emptied after each.
 */
import { Phone } from "../../../simulator/phone/Phone";
import type { NativeEvent } from "../host/types";
import {
  APPStateNotice,
  type BaseNotice,
  BluetoothNotice,
  BluetoothWLinkNotice,
  BundleNotice,
  CloudPushNotice,
  FyNotice,
  MeshNotice,
  MeshWLinkNotice,
  MQTTNotice,
  WLinkNotice,
} from ".";
import type { NoticeFilters, Registrant } from "./registrant";

const hubs: BaseNotice[] = [
  MeshNotice,
  MQTTNotice,
  BluetoothNotice,
  BundleNotice,
  APPStateNotice,
  FyNotice,
  WLinkNotice,
  CloudPushNotice,
];

let phone: Phone;
/** Who was called, in order: "name onCallback". */
let heard: string[];
beforeEach(() => {
  jest.useFakeTimers();
  phone = new Phone(() => () => {}).install();
  heard = [];
});
// The hubs live as long as the module: a store left in one would hear the next test's events.
afterEach(() => hubs.forEach(({ stores }) => stores.clear()));

/** A store that defines every callback. */
const store = (name: string, filters: NoticeFilters = {}): Registrant =>
  new Proxy(filters as Registrant, {
    // A field that starts with "on" gives a recorder, whether the store has it or not. The rest,
    // such as `iotId` or `GETALLNOTICE`, comes from the filters and is undefined when not given,
    // as on a real store.
    get: (own, field: string) =>
      field.startsWith("on") ? () => void heard.push(`${name} ${field}`) : Reflect.get(own, field),
  });

const mesh = (message: object): NativeEvent => ({ event: "qv_mesh_event", type: "", message });
const mqtt = (method: string, params?: object): NativeEvent => ({
  event: "qv_mqtt_event",
  type: "LISTENER_TOPIC_MESSAGE",
  message: { data: { method, params } },
});
const bluetooth = (type: string, message?: object): NativeEvent => ({ event: "qv_bluetooth_event", type, message });
const ota = (message: object) => bluetooth("LANBLE_BLUEOOTHT_MESSAGE", { key: "BLE_OTA_MESSAGE", ...message });

const MAC = "A4C138000001";
const status = (value: number | string, time: number | string, iotId = "a") =>
  mqtt("thing.status", { productKey: "p", deviceName: MAC, iotId, status: { value, time } });

// Each row gives an event and, after the callback's name, the stores that must hear it, in the
// order of registration. An empty text means nobody.
test.each<[string, NativeEvent, string]>([
  ["properties", mqtt("thing.properties", { iotId: "a", items: {} }), "onMqttPropertiesNotice: a all"],
  ["status", status(1, 1), "onMqttStatusNotice: a all"],
  ["an event", mqtt("thing.events", { iotId: "a", identifier: "SOS", value: {} }), "onMqttEventNotice: a events"],
  ["a sub-device", mqtt("thing.topo.add.status", { iotId: "a" }), "onMqttTopoNotice: topo"],
  ["an upgrade", mqtt("ota.device.forward", { iotId: "a" }), "onMqttOTANotice: a tasks"],
  ["another push", mqtt("thing.other", { iotId: "a" }), ""],

  [
    "mesh values",
    mesh({ type: "propertie", mac: "A4:C1:38:00:00:01", result: {} }),
    "onMeshPropertiesNotice: a meshes",
  ],
  ["a link", mesh({ type: "connectStatus", result: { data: "connected" } }), "onMeshConnectSuccessNotice: a b"],
  ["a lost link", mesh({ type: "connectStatus", result: { data: "timeout" } }), "onMeshConnectFailureNotice: a b"],
  ["another link state", mesh({ type: "connectStatus", result: { data: "busy" } }), ""],
  ["a mesh step", mesh({ type: "addFlow", mac: MAC }), "onAddMeshDevice: a b all events topo meshes tasks task"],

  ["firmware by phone", ota({ type: "progress", mac: MAC, result: {} }), "onOTAUpdate: a tasks task"],
  ["a lock's message", bluetooth("LANBLE_BLUEOOTHT_MESSAGE", { type: "progress", mac: MAC }), ""],
  ["an unknown step", bluetooth("LANBLE_BLE_CONFIG_MESSAGE", { type: "config_other", mac: MAC }), ""],
  ["an empty scan", bluetooth("LANBLE_SCAN_MESSAGE"), ""],
])("%s reaches whom it concerns, and nobody else", (_, event, expected) => {
  // b has the MAC of a in lower case. Mesh values must reach a and not b, so there the case of
  // `deviceName` counts, though the colons in the report's `mac` do not; the firmware task in
  // lower case still gets its progress.
  const stores = {
    a: { iotId: "a", deviceName: MAC },
    b: { iotId: "b", deviceName: MAC.toLowerCase() },
    all: { GETALLNOTICE: true },
    events: { GETALLEVENTNOTICE: true },
    topo: { GETTOPONOTICE: true },
    meshes: { GETALLMESHNOTICE: true },
    tasks: { taskList: [] },
    task: { task: { deviceName: MAC.toLowerCase() } },
  };
  // Every store joins every hub, so what keeps one silent is never a missing registration.
  for (const [name, filters] of Object.entries(stores)) {
    const registrant = store(name, filters);
    for (const hub of hubs) hub.addStoreNotice(registrant);
  }
  phone.raise(event);
  // An empty expectation splits into one empty text, so `names` is undefined and the list to
  // compare is empty.
  const [callback, names] = expected.split(": ");
  expect(heard).toEqual(names?.split(" ").map((name) => `${name} ${callback}`) ?? []);
});

test("only a newer status of a device counts, and only online or offline", () => {
  const online: string[] = [];
  MQTTNotice.addStoreNotice({
    GETALLNOTICE: true,
    onMqttStatusNotice: (r) => void online.push(`${r.iotId} ${r.online}`),
  });
  // Value 0 is neither online nor offline, and its time 900 must not be remembered, else the later
  // statuses of x, at 100 and 101, would be too old.
  phone.raise(status(0, 900, "x"));
  // Texts count like numbers: "1" gives ONLINE, and 100 becomes the last time of x.
  phone.raise(status("1", "100", "x"));
  phone.raise(status(3, 100, "x"));
  phone.raise(status(3, 99, "x"));
  // Times are kept for each device: 5 is below the 100 of x, yet it is the first of y and counts.
  phone.raise(status(3, 5, "y"));
  phone.raise(status(3, 101, "x"));
  expect(online).toEqual(["x ONLINE", "y OFFLINE", "x OFFLINE"]);
});

test("stores hear in the order in which they came; one may join or leave meanwhile, one that fails ends the round", () => {
  const last = store("last");
  const leaves: Registrant = {
    onAppActive() {
      APPStateNotice.removeStoreNotice(leaves);
      APPStateNotice.removeStoreNotice(gone);
      APPStateNotice.addStoreNotice(last);
    },
  };
  const gone = store("gone");
  const stays = store("stays");
  // `stays` comes twice but holds one place, its first, and hears each event once.
  for (const one of [stays, leaves, gone, stays]) APPStateNotice.addStoreNotice(one);
  const active: NativeEvent = {
    event: "qv_app_event",
    type: "app_didBecomeActive",
    message: { currentBundleName: "main" },
  };
  phone.raise(active);
  // `leaves` removes itself and `gone`, whose turn has not come yet, and adds `last`, which still
  // hears the same event. `splice` empties `heard` for the second part.
  expect(heard.splice(0)).toEqual(["stays onAppActive", "last onAppActive"]);

  const logged = jest.spyOn(console, "error").mockImplementation();
  APPStateNotice.removeStoreNotice(last);
  APPStateNotice.addStoreNotice({
    onAppActive() {
      throw new Error("a store fails");
    },
  });
  APPStateNotice.addStoreNotice(last);
  phone.raise(active);
  phone.raise(active);
  // Two events, two calls of `stays`: the failure ends each round before `last`, but does not keep
  // the next event from arriving.
  expect(heard).toEqual(["stays onAppActive", "stays onAppActive"]);
  expect(logged).toHaveBeenCalledWith(expect.objectContaining({ message: "a store fails" }));
});

test.each<[string, NativeEvent]>([
  ["a push without its data", { event: "qv_mqtt_event", type: "LISTENER_TOPIC_MESSAGE", message: {} }],
  ["an event push without parameters", mqtt("thing.events")],
  ["a status without a time", mqtt("thing.status", { iotId: "a", status: { value: 1 } })],
  ["a status whose time is null", mqtt("thing.status", { iotId: "a", status: { value: 1, time: null } })],
  ["a bundle without a name", { event: "qv_bundle_event", type: "bundle_didappear", message: undefined }],
  ["a route that is no record", { event: "CLOUD_PUSH_EVENT", type: "CLOUD_PUSH_EVENT", message: "[]" }],
  ["a route that is no JSON", { event: "CLOUD_PUSH_EVENT", type: "CLOUD_PUSH_EVENT", message: "mine&" }],
])("%s reaches nobody and is logged, and the next event arrives", (_, broken) => {
  const logged = jest.spyOn(console, "error").mockImplementation();
  const registrant = store("a", { iotId: "a", GETALLNOTICE: true, GETALLEVENTNOTICE: true });
  for (const hub of hubs) hub.addStoreNotice(registrant);
  phone.raise(broken);
  expect(heard).toEqual([]);
  expect(logged).toHaveBeenCalled();
  phone.raise({ event: "CLOUD_PUSH_EVENT", type: "CLOUD_PUSH_EVENT", message: '{"routeName":"mine&MineMainPage"}' });
  phone.raise({ event: "qv_bundle_event", type: "bundle_diddisappear", message: { name: "main" } });
  expect(heard).toEqual(["a onCloudPushMesh", "a onBundleClose"]);
});

test("a step of the IoT platform needs its message only where that says something", () => {
  FyNotice.addStoreNotice(store("adding"));
  const raise = (type: string) => phone.raise({ event: "qv_feiyan_event", type, message: undefined });
  // The first two steps need their message and the third is unknown, so none is handed on.
  // `qvProvisionPrepare` goes out without one, which is why `FyProvisionEvent` allows undefined.
  ["qvProvisionQR", "qvProvisionedResult", "unknown"].forEach(raise);
  expect(heard).toEqual([]);
  raise("qvProvisionPrepare");
  expect(heard).toEqual(["adding onFyBindStatus"]);
});

test("scans of both kinds reach a store that registered once for both, until it leaves", () => {
  const registrant = store("search");
  const scans = () => {
    phone.raise(bluetooth("LANBLE_SCAN_MESSAGE", { devicename: MAC }));
    phone.raise({ event: "qv_wlink_event", type: "LANBLE_WLINK_MESSAGE", message: { type: "scan", devicename: MAC } });
    return heard.splice(0);
  };
  BluetoothWLinkNotice.addStoreNotice(registrant);
  expect(scans()).toEqual(["search onBlutoothScanResult", "search onWLinkScanResult"]);
  BluetoothWLinkNotice.removeStoreNotice(registrant);
  expect(scans()).toEqual([]);

  MeshWLinkNotice.addStoreNotice(registrant, true);
  // Without the flag the store is taken from `MeshNotice`, where it never was, and stays with
  // `WLinkNotice`: the `addMesh` below passes it by, the `addDevice` reaches it.
  MeshWLinkNotice.removeStoreNotice(registrant);
  phone.raise(mesh({ type: "addMesh", mac: MAC, code: 200 }));
  phone.raise({ event: "qv_wlink_event", type: "LANBLE_WLINK_MESSAGE", message: { type: "addDevice", mac: MAC } });
  expect(heard).toEqual(["search onAddWLinkDevice"]);
});

test("keys, tokens, codes and QR texts stay out of the log", () => {
  phone.log.length = 0;
  const secret = "hush-hush";
  const node = { networkKey: secret, appKey: secret, deviceKey: secret, name: "told" };
  phone.raise(mesh({ type: "addMesh", mac: MAC, code: 200, result: node }));
  phone.raise(bluetooth("LANBLE_SCAN_MESSAGE", { devicename: "told", code: secret }));
  phone.raise(
    bluetooth("LANBLE_BLE_CONFIG_MESSAGE", { type: "config_setWIFI", mac: "told", result: { token: secret } }),
  );
  const scan = { type: "scan", devicename: "told", code: secret };
  phone.raise({ event: "qv_wlink_event", type: "LANBLE_WLINK_MESSAGE", message: scan });
  phone.raise({ event: "qv_feiyan_event", type: "qvProvisionQR", message: { qrcode: secret, told: 1 } });
  const data = { productKey: "told", deviceName: MAC, token: secret };
  phone.raise({ event: "qv_feiyan_event", type: "qvProvisionedResult", message: { data } });
  // Six events leave seven lines with the mark "told", so at least one event is logged more than
  // once. The count also fails if logging stops, when the check for the secret would prove
  // nothing.
  expect(phone.log.filter((line) => line.includes("told"))).toHaveLength(7);
  expect(phone.log.join()).not.toContain(secret);
});
