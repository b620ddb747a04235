/*
 * Checks each permission verdict against native modules stubbed by hand. One `service` flag stands
 * behind both stubs, so location and Bluetooth switch off together, while permissions and the
 * Android version are set through `simulated`.
 */
import { NativeModules } from "react-native";
import { simulated } from "../device/index.web";
import { Permission } from "./Permission";

test("device work needs the permission and the service behind it; old systems need fewer permissions", async () => {
  let service = true;
  NativeModules.RTNQVUtil = { isGPSEnabled: () => Promise.resolve(service) };
  NativeModules.Qvbluetooth = { blueToothIsEnable: () => service };
  // Verdicts come in a fixed order: location, Bluetooth, photos, camera.
  const verdicts = async () => [
    await Permission.checkLocation(),
    await Permission.checkBle(),
    await Permission.checkPhotoPermission(),
    await Permission.checkCameraPermission(),
  ];

  expect(await verdicts()).toEqual([true, true, true, true]);
  service = false;
  expect(await verdicts()).toEqual([false, false, true, true]);
  service = true;
  simulated.permissions = {
    location: "denied",
    bluetooth: "denied",
    photos: "denied",
    camera: "blocked",
    microphone: "denied",
  };
  expect(await verdicts()).toEqual([false, false, true, false]); // Android 14
  // Release 11 is below 12, so Bluetooth passes although denied; API level 29 is below 30, so
  // photos now need their permission.
  simulated.android = { release: 11, apiLevel: 29 };
  expect(await verdicts()).toEqual([false, true, false, false]);
  await Permission.requestPhotoPermission();
  expect(await Permission.checkPhotoPermission()).toBe(true);
});
