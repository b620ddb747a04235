import { NativeModules } from "react-native";
import { simulated } from "../device/index.web";
import * as phone from "../device/platform";
import { CacheTool } from "./CacheTool";
import { CommonModal } from "./CommonModal";
import * as plugins from "./index";

const { BlueToothPlugin, BlueToothWLinkPlugin, BundlePlugin, FyPlugin, MeshPlugin, MeshWLinkPlugin, UtilPlugin } =
  plugins;

/** What reached the host, and the lines of the log. */
let calls: unknown[][];
let lines: unknown[][];

beforeEach(() => {
  calls = [];
  lines = [];
  jest.spyOn(console, "log").mockImplementation((...line: unknown[]) => void lines.push(line));
  const record = new Proxy(
    {},
    {
      get:
        (_, name) =>
        (...args: unknown[]) =>
          void calls.push([name, ...args]),
    },
  );
  for (const name of ["RTNQVBundleManager", "QVCommon", "Qvmesh", "Qvbluetooth", "Qvwlink", "RTNQVUtil", "Qvaliiot"])
    NativeModules[name] = record;
});

test.each<[string, () => unknown, unknown[][]]>([
  [
    "a home without id has no mesh network of its own",
    () => MeshPlugin.creatMeshNetWithOrderID(),
    [["createMeshNetWithOrderID", ""]],
  ],
  ["a home's id goes as text", () => MeshPlugin.creatMeshNetWithOrderID(7), [["createMeshNetWithOrderID", "7"]]],
  ["linking accepts weak signals", () => MeshPlugin.connectMeshDevice(), [["connectMeshDevice", -90]]],
  [
    "numbers of keys and scenes go as text",
    () => MeshPlugin.setRulesToSceneSwitch("A1", "E", 2, 5, [65535]),
    [["setRulesToSceneSwitch", "A1", "E", "2", "5", [65535]]],
  ],
  [
    "all arguments are passed on",
    () => MeshPlugin.addSceneWithTimeout(1, 2, 3, 4, 5),
    [["setDeviceSceneWithTimeout", 1, 2, 3, 4, 5]],
  ],
  ["Android keeps no scans to clear", () => BlueToothPlugin.clearScanCache(), []],
  [
    "a product id goes as text",
    () => BlueToothPlugin.sendWifiWithMac("A1", 148, "home"),
    [["sendWifiWithMac", "A1", "148", "home", ""]],
  ],
  [
    "a key comes after its value",
    () => CacheTool.storageInfoSave("isFirstOpenRGB", "NO"),
    [["saveString", "NO", "isFirstOpenRGB"]],
  ],
  ["the screen goes dark unless told otherwise", () => UtilPlugin.SetScreenAlwaysOn(), [["setScreenAlwaysOn", false]]],
  [
    "a share is accepted unless told otherwise",
    () => FyPlugin.confirmALBBShare("b1"),
    [["request", "/uc/confirmShare", "1.0.7", { batchId: "b1", agree: 1 }]],
  ],
  [
    "a bundle without parameters gets an empty record",
    () => BundlePlugin.openBundle("family"),
    [["openBundle", "family", "{}"]],
  ],
  [
    "a device joins by fast bind alone",
    () => MeshWLinkPlugin.addMeshDeviceWithMac("A1", "9", true),
    [["addDevices", ["A1"]]],
  ],
  [
    "or by the mesh alone",
    () => MeshWLinkPlugin.addMeshDeviceWithMac("A1", "9"),
    [["addMeshDeviceWithMac", "A1", "9"]],
  ],
  ["stopping fast bind stops every adding", () => MeshWLinkPlugin.stopAddMeshDevice(true), [["cancelAddDevices", []]]],
  [
    "a search starts on both roads",
    () => BlueToothWLinkPlugin.startScan(true),
    [
      ["startScan", true],
      ["exploreProductId", "32769", 3, 9],
      ["subscribeDiscover", "", ""],
    ],
  ],
  ["and ends on both", () => BlueToothWLinkPlugin.stopScan(), [["stopScan"], ["stopExplore"], ["unSubscribe", "", ""]]],
])("%s", (_rule, call, expected) => {
  call();
  expect(calls).toEqual(expected);
});

test("on an iPhone the system's settings open by address, and only a missing location service counts as off", async () => {
  jest.replaceProperty(phone, "platform", "ios");
  UtilPlugin.openSystemSetting("WIFI");
  expect(simulated.opened).toEqual(["App-Prefs:root=WIFI"]);
  simulated.permissions.location = "denied";
  expect(await UtilPlugin.isGPSEnabled()).toBe(true);
  simulated.permissions.location = "unavailable";
  expect(await UtilPlugin.isGPSEnabled()).toBe(false);
  expect(calls).toEqual([]);
});

test("a bundle closes at once, or once after a delay", () => {
  jest.useFakeTimers();
  BundlePlugin.closeBundle();
  expect(calls).toHaveLength(1);
  BundlePlugin.closeBundle(150);
  jest.advanceTimersByTime(149);
  expect(calls).toHaveLength(1);
  jest.advanceTimersByTime(1000);
  expect(calls).toEqual([["closeBundle"], ["closeBundle"]]);
});

test("no secret that passes through a plugin reaches the log", () => {
  const answers = [
    BundlePlugin.openBundle("mine", { firstPage: "MinePage", mobileNo: "SECRET" }),
    BlueToothPlugin.sendWifiWithMac("A1", 148, "home", "SECRET"),
    BlueToothPlugin.sendMessageWithMac("A1", "penetrate", { AddPassword: "SECRET" }),
    MeshPlugin.sendWiFiPasswordToDevice("A1", "home", "SECRET"),
    MeshPlugin.addMeshDeviceByPIdsWithVCode("SECRET", ["9"]),
    FyPlugin.startAddALBBDeviceWithProvisionMode(6, "p1", "SECRET"),
    FyPlugin.toggleALBBProvision("p1", "home", "SECRET"),
    FyPlugin.checkALBBDeviceToken("SECRET", "A1", "p1"),
    FyPlugin.bindALBBDevice("p1", "A1", "SECRET"),
    FyPlugin.invokeALBBService("i1", "AddKey", { key: "SECRET" }),
    FyPlugin.requestALBBService("/vision/customer/x", "1.0.0", { key: "SECRET" }),
    CacheTool.encryptShaPwd("SECRET"),
  ];
  expect(JSON.stringify(calls).match(/SECRET/g)).toHaveLength(answers.length);
  expect(lines).toHaveLength(10);
  expect(JSON.stringify(lines)).not.toContain("SECRET");
});

describe("dialogs", () => {
  const pressed = jest.fn();
  const last = () => calls.at(-1)!;
  const press = (index: number, ...args: unknown[]) => (last()[index] as (...args: unknown[]) => void)(...args);

  test("an alert has an action for each button, on either platform", () => {
    CommonModal.showAlert("t", "m", [{ text: "取消" }, { text: "确定", onPress: pressed }]);
    expect(last()).toEqual(["showDialog", "t", "m", "取消", "确定", "", expect.any(Function), expect.any(Function)]);
    press(6);
    expect(pressed).not.toHaveBeenCalled();
    press(7, "ignored");
    expect(pressed.mock.lastCall).toEqual([]);

    jest.replaceProperty(phone, "platform", "ios");
    CommonModal.showAlert("t", "m", []);
    expect(last()).toEqual(["showAlert", "t", "m", "", "", expect.any(Function), expect.any(Function)]);
  });

  test("a prompt's only button is the confirming one, and gets the text", () => {
    CommonModal.showPrompt("t", "m", [{ text: "确定", onPress: pressed }]);
    expect(last().slice(0, 5)).toEqual(["showPrompt", "t", "m", "", "确定"]);
    press(6, "typed");
    expect(pressed.mock.lastCall).toEqual(["typed"]);
  });

  test("who must upgrade is led to the link of the answer, or to the usual one", () => {
    simulated.opened = [];
    for (const links of [{ androidPackageUrl: "https://x.test/a.apk" }, { androidPackageUrl: "" }, undefined]) {
      CommonModal.showShareTip("t", links);
      press(6);
    }
    expect(simulated.opened).toEqual([
      "https://x.test/a.apk",
      "https://app.example.com/latest.apk",
      "https://app.example.com/latest.apk",
    ]);
  });
});
