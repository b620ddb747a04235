/*
 * Runs the plugins, permission checks and dialogs against a simulated phone that records each host
 * call, its log and the dialog now open. Most tests make a call and compare the recorded
 * arguments, so they pin what the host receives, including defaults and conversions. Others move
 * the fake clock, change the phone's state or press dialog buttons. The phone is new for each
 * test, while `simulated` is a shared object that tests write to directly.
 */
import { Phone } from "../../../simulator/phone/Phone";
import { simulated } from "../phone/index.web";
import * as system from "../phone/platform";
import { CacheTool } from "./CacheTool";
import { CommonModal } from "./CommonModal";
import * as plugins from "./index";
import { Permission } from "./Permission";

const { BlueToothPlugin, BlueToothWLinkPlugin, BundlePlugin, FyPlugin, MeshPlugin, MeshWLinkPlugin, UtilPlugin } =
  plugins;

let phone: Phone;
// Fake timers are in place before the phone is built, and a new phone starts with no recorded
// calls, which the exact counts below rely on.
beforeEach(() => {
  jest.useFakeTimers();
  phone = new Phone(() => () => {}).install();
  phone.screen.open("main", {});
});
/**
 * The async form also lets promise callbacks run between timers, so work that awaits something
 * gets done.
 */
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

// Each row gives a rule, a call, and for each host operation the list of its calls, each call
// being a list of arguments. So `[]` means never called, `[[]]` called once without arguments, and
// `[[["A1"]]]` called once with the list `["A1"]`.
test.each<[string, () => unknown, Record<string, unknown[][]>]>([
  [
    "a home without id has no mesh network of its own",
    () => MeshPlugin.creatMeshNetWithOrderID(),
    { "Qvmesh.createMeshNetWithOrderID": [[""]] },
  ],
  ["linking accepts weak signals", () => MeshPlugin.connectMeshDevice(), { "Qvmesh.connectMeshDevice": [[-90]] }],
  [
    "numbers of keys and scenes go as text",
    () => MeshPlugin.setRulesToSceneSwitch("A1", "E", 2, 5, [65535]),
    { "Qvmesh.setRulesToSceneSwitch": [["A1", "E", "2", "5", [65535]]] },
  ],
  ["Android keeps no scans to clear", () => BlueToothPlugin.clearScanCache(), { "Qvbluetooth.clearScanCache": [] }],
  [
    "a product id goes as text",
    () => BlueToothPlugin.sendWifiWithMac("A1", 148, "home"),
    { "Qvbluetooth.sendWifiWithMac": [["A1", "148", "home", ""]] },
  ],
  [
    "a key comes after its value",
    () => CacheTool.storageInfoSave("isFirstOpenRGB", "NO"),
    { "RTNQVUtil.saveString": [["NO", "isFirstOpenRGB"]] },
  ],
  [
    "the screen goes dark unless told otherwise",
    () => UtilPlugin.SetScreenAlwaysOn(),
    { "RTNQVUtil.setScreenAlwaysOn": [[false]] },
  ],
  [
    "a share is accepted unless told otherwise",
    () => FyPlugin.confirmALBBShare("b1"),
    { "Qvaliiot.request": [["/uc/confirmShare", "1.0.7", { batchId: "b1", agree: 1 }]] },
  ],
  [
    "a bundle without parameters gets an empty record",
    () => BundlePlugin.openBundle("family"),
    { "RTNQVBundleManager.openBundle": [["family", "{}"]] },
  ],
  [
    "a device joins by fast bind alone",
    () => MeshWLinkPlugin.addMeshDeviceWithMac("A1", "9", true),
    { "Qvwlink.addDevices": [[["A1"]]], "Qvmesh.addMeshDeviceWithMac": [] },
  ],
  [
    "or by the mesh alone",
    () => MeshWLinkPlugin.addMeshDeviceWithMac("A1", "9"),
    { "Qvwlink.addDevices": [], "Qvmesh.addMeshDeviceWithMac": [["A1", "9"]] },
  ],
  [
    "stopping fast bind stops every adding",
    () => MeshWLinkPlugin.stopAddMeshDevice(true),
    { "Qvwlink.cancelAddDevices": [[[]]] },
  ],
  [
    "a search starts on both roads",
    () => BlueToothWLinkPlugin.startScan(true),
    {
      "Qvbluetooth.startScan": [[true]],
      "Qvwlink.exploreProductId": [["32769", 3, 9]],
      "Qvwlink.subscribeDiscover": [["", ""]],
    },
  ],
  [
    "and ends on both",
    () => BlueToothWLinkPlugin.stopScan(),
    { "Qvbluetooth.stopScan": [[]], "Qvwlink.stopExplore": [[]], "Qvwlink.unSubscribe": [["", ""]] },
  ],
])("%s", (_rule, call, expected) => {
  call();
  // The whole list is compared, so a repeated call fails as well as a wrong argument. Operations a
  // row doesn't name go unchecked; that is why the two joining rows list the other road with `[]`.
  for (const [operation, calls] of Object.entries(expected)) expect(phone.calls(operation)).toEqual(calls);
});

test("a bundle closes at once, or once after a delay", async () => {
  // Counts all closings since the test began, so the second one brings it to 2.
  const closed = () => phone.calls("RTNQVBundleManager.closeBundle").length;
  BundlePlugin.closeBundle();
  expect(closed()).toBe(1);
  BundlePlugin.closeBundle(150);
  await pass(149);
  expect(closed()).toBe(1);
  // Time now stands at 1149 ms, well past the 150 ms delay, so a closing that repeated itself
  // would show as more than 2.
  await pass(1000);
  expect(closed()).toBe(2);
});

test("on an iPhone the system's settings open by address, and the location service answers by its permission", async () => {
  // The plugin reads the exported `platform` at each call, so replacing it here takes effect. The
  // simulated phone has its own, which must agree.
  jest.replaceProperty(system, "platform", "ios");
  jest.replaceProperty(phone, "platform", "ios");
  UtilPlugin.openSystemSetting("WIFI");
  expect(simulated.opened).toEqual(["App-Prefs:root=WIFI"]);
  // A refused permission isn't an absent service: only the status "unavailable" counts as switched
  // off, so the answer stays true.
  phone.state.permissions.location = false;
  expect(await UtilPlugin.isGPSEnabled()).toBe(true);
  phone.state.location = false;
  expect(await UtilPlugin.isGPSEnabled()).toBe(false);
  // Neither question may reach the host's own operations on an iPhone.
  expect([phone.calls("RTNQVUtil.openSystemSetting"), phone.calls("RTNQVUtil.isGPSEnabled")]).toEqual([[], []]);
});

test("device work needs a permission and the service behind it; old systems need fewer permissions", async () => {
  const verdicts = async () => [
    await Permission.checkLocation(),
    await Permission.checkBle(),
    await Permission.checkPhotoPermission(),
    await Permission.checkCameraPermission(),
  ];
  expect(await verdicts()).toEqual([true, true, true, true]);
  // With permissions still granted, switching the services off fails location and Bluetooth alone;
  // photos and camera have no service behind them.
  Object.assign(phone.state, { location: false, bluetooth: false });
  expect(await verdicts()).toEqual([false, false, true, true]);
  Object.assign(phone.state, { location: true, bluetooth: true });
  // Photos still pass without permission at first, since from API level 30 the system's picker
  // needs none.
  Object.assign(phone.state.permissions, { location: false, bluetooth: false, photos: false, camera: false });
  expect(await verdicts()).toEqual([false, false, true, false]); // Android 14
  simulated.android = { release: 11, apiLevel: 29 };
  expect(await verdicts()).toEqual([false, true, false, false]);
});

test("no secret that passes through a plugin reaches the log", () => {
  const before = phone.log.length;
  const secret = "SECRET";
  // Each row pairs a call carrying the secret with the host operation that must receive it.
  const calls: [operation: string, call: () => unknown][] = [
    ["RTNQVBundleManager.openBundle", () => BundlePlugin.openBundle("mine", { firstPage: "Mine", mobileNo: secret })],
    ["Qvbluetooth.sendWifiWithMac", () => BlueToothPlugin.sendWifiWithMac("A1", 148, "home", secret)],
    [
      "Qvbluetooth.sendMessageWithMac",
      () => BlueToothPlugin.sendMessageWithMac("A1", "penetrate", { AddPassword: secret }),
    ],
    ["Qvmesh.sendWiFiPasswordToDevice", () => MeshPlugin.sendWiFiPasswordToDevice("A1", "home", secret)],
    ["Qvmesh.addMeshDeviceByPIdsWithVCode", () => MeshPlugin.addMeshDeviceByPIdsWithVCode(secret, ["9"])],
    ["Qvaliiot.startAddDeviceWithProvisionMode", () => FyPlugin.startAddALBBDeviceWithProvisionMode(6, "p1", secret)],
    ["Qvaliiot.toggleProvision", () => FyPlugin.toggleALBBProvision("p1", "home", secret)],
    ["Qvaliiot.checkDeviceToken", () => FyPlugin.checkALBBDeviceToken(secret, "A1", "p1")],
    ["Qvaliiot.bindDevice", () => FyPlugin.bindALBBDevice("p1", "A1", secret)],
    ["Qvaliiot.invokeService", () => FyPlugin.invokeALBBService("i1", "AddKey", { key: secret })],
    ["Qvaliiot.request", () => FyPlugin.shareALBBDevices({ iotIdList: [], targetIdentityId: secret })],
    ["RTNQVUtil.encryptShaPwd", () => CacheTool.encryptShaPwd(secret)],
  ];
  for (const [operation, call] of calls) {
    call();
    // The host must really get the secret; otherwise its absence from the log would prove nothing.
    expect(JSON.stringify(phone.calls(operation))).toContain(secret);
  }
  // Guards against an empty proof: the twelve calls must have written at least eleven lines.
  expect(phone.log.length).toBeGreaterThan(before + 10);
  expect(phone.log.join()).not.toContain(secret);
});

describe("dialogs", () => {
  let pressed: jest.Mock;
  beforeEach(() => (pressed = jest.fn()));
  // Answers the dialog now open, by the button's index from 0; a dialog must be showing, and
  // `typed` is the text for a prompt.
  const press = (button: number, typed?: string) => phone.screen.answer(phone.dialog!, button, typed);

  test.each(["android", "ios"] as const)("on %s an alert's buttons act, or do nothing", (platform) => {
    jest.replaceProperty(system, "platform", platform);
    // The first button has no `onPress`, so pressing it must pass without an error and without
    // calling the other's.
    const buttons = [{ text: "取消" }, { text: "确定", onPress: pressed }];
    CommonModal.showAlert("t", "m", buttons);
    expect(phone.dialog).toMatchObject({ title: "t", message: "m", buttons: [{ text: "取消" }, { text: "确定" }] });
    press(0);
    expect(pressed).not.toHaveBeenCalled();
    CommonModal.showAlert("t", "m", buttons);
    press(1);
    // One call with an empty argument list: an alert's button passes nothing to its handler,
    // unlike a prompt's.
    expect(pressed.mock.calls).toEqual([[]]);
    // The alert was shown twice, and each platform uses a host operation of its own.
    expect(phone.calls(platform === "ios" ? "QVCommon.showAlert" : "QVCommon.showDialog")).toHaveLength(2);
  });

  test("a prompt's only button confirms, and gets the text", () => {
    CommonModal.showPrompt("t", "m", [{ text: "确定", onPress: pressed }]);
    // Only the first four arguments are compared; whatever follows them is left open.
    expect(phone.calls("QVCommon.showPrompt")[0]?.slice(0, 4)).toEqual(["t", "m", "", "确定"]);
    press(0, "typed");
    expect(pressed.mock.lastCall).toEqual(["typed"]);
  });

  test("who must upgrade is led to the link of the answer, or to the usual one", () => {
    // Emptied first, so that the list compared at the end holds only the three addresses opened
    // here.
    simulated.opened = [];
    for (const links of [{ androidPackageUrl: "https://x.test/a.apk" }, { androidPackageUrl: "" }, undefined]) {
      CommonModal.showShareTip("t", links);
      press(0);
    }
    // An empty link and missing links both fall back to this address.
    const usual = "https://app.example.com/latest.apk";
    expect(simulated.opened).toEqual(["https://x.test/a.apk", usual, usual]);
  });
});
