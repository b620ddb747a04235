/*
 * Checks the order in which a simulated iPhone disconnects, scans and starts an upgrade.
 */
import { startPhone } from "../../../simulator/driver";
import { simulated } from "../../base/phone/index.web";

test("an iPhone drops its links before it scans, but never under a running upgrade", async () => {
  const phone = await startPhone({ platform: "ios" });
  const radio = () => phone.sequence("Qvbluetooth.disconnectDevice", "Qvbluetooth.startScan", "Qvbluetooth.startOTA");
  await phone.open("mine", { firstPage: "UpgradeListPage" });
  const scan = ["Qvbluetooth.disconnectDevice", "Qvbluetooth.startScan"];
  expect(radio()).toEqual(scan);

  // back in the app, the next scan waits for the system's answer while the user wakes a device
  let answer = () => {};
  // Holding the permission's answer keeps the second scan waiting until the woken door's upgrade
  // has begun.
  jest.spyOn(simulated.permissions, "ask").mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  phone.foreground();
  phone.home.device("入户门").awake = true;
  await phone.tap("去激活");
  await phone.press("确认");
  await phone.pass(300);
  await phone.press("已激活");
  answer();
  await phone.pass(500);
  // A late scan that went on would add another disconnect, after or before startOTA.
  expect(radio()).toEqual([...scan, "Qvbluetooth.startOTA"]);
});
