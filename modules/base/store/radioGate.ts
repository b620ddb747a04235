import { CommonModal } from "../plugin/CommonModal";
import { UtilPlugin } from "../plugin/UtilPlugin";
import { Permission } from "../plugin/Permission";

interface GateTexts {
  title: string;
  /** No location permission, or the phone's location service is off. */
  location: string;
  /** No Bluetooth permission, or the adapter is off. */
  ble: string;
  cancel: string;
  confirm: string;
}

/**
 * Whether the phone may look for devices near it: location first, then Bluetooth. What is missing is offered in an
 * alert that leads to the phone's settings; the answer doesn't wait for it.
 */
export async function passRadioGate(texts: GateTexts): Promise<boolean> {
  const offer = (message: string, request: () => Promise<unknown>, setting: "LOCATION" | "BLE") => {
    const open = async () => {
      await request();
      UtilPlugin.openSystemSetting(setting);
    };
    CommonModal.showAlert(texts.title, message, [{ text: texts.cancel }, { text: texts.confirm, onPress: open }]);
    return false;
  };
  if (!(await Permission.checkLocation())) return offer(texts.location, Permission.requestLocation, "LOCATION");
  if (!(await Permission.checkBle())) return offer(texts.ble, Permission.requestBle, "BLE");
  return true;
}
