import { BlueToothPlugin } from "../plugin/BlueToothPlugin";
import { CommonModal } from "../plugin/CommonModal";

/** Whether the phone's Bluetooth is on; the user is told when it isn't. */
export function needBluetooth(): boolean {
  const isOn = BlueToothPlugin.blueToothIsEnable();
  if (!isOn) CommonModal.showShort("请先打开蓝牙");
  return isOn;
}
