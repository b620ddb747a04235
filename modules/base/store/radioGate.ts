import { CommonModal } from "../plugin/CommonModal";
import { Permission } from "../plugin/Permission";
import { UtilPlugin } from "../plugin/UtilPlugin";
import type { Visit } from "./Visit";

export interface GateTexts {
  title: string;
  /** No location permission, or the phone's location service is off. */
  location: string;
  /** No Bluetooth permission, or the adapter is off. */
  ble: string;
  cancel: string;
  confirm: string;
  /** The user has pressed a button of the alert. */
  onAnswer?: (opensSettings: boolean) => void;
  /** What the alert is about to offer. */
  onMissing?: (what: "location" | "ble") => void;
}

/** The system's own prompt needs this long to go; an alert shown before would go with it. */
const PROMPT_CLOSES_MS = 300;

/**
 * Whether the phone may look for devices near it: location first, then Bluetooth. What is missing is offered in an
 * alert that leads to the phone's settings; the answer doesn't wait for it. Once the visit is over, the answer is no and
 * nothing is shown. `asksFirst`: the user is asked for the permissions at once, not only from the alert.
 */
export async function passRadioGate(texts: GateTexts, visit: Visit, asksFirst = false): Promise<boolean> {
  if (asksFirst) {
    await Permission.requestBle();
    if (visit.over) return false;
    await Permission.requestLocation();
  }
  const hasLocation = await Permission.checkLocation();
  const isOpen = hasLocation && (await Permission.checkBle());
  if (visit.over || isOpen) return !visit.over;
  texts.onMissing?.(hasLocation ? "ble" : "location");

  const open = async () => {
    texts.onAnswer?.(true);
    if (!asksFirst) await (hasLocation ? Permission.requestBle() : Permission.requestLocation());
    UtilPlugin.openSystemSetting(hasLocation ? (asksFirst ? "" : "BLE") : "LOCATION");
  };
  const offer = () =>
    CommonModal.showAlert(texts.title, hasLocation ? texts.ble : texts.location, [
      { text: texts.cancel, onPress: () => texts.onAnswer?.(false) },
      { text: texts.confirm, onPress: open },
    ]);
  if (asksFirst) visit.after(PROMPT_CLOSES_MS, offer);
  else offer();
  return false;
}
